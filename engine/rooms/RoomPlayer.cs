namespace Quarv.Engine;

public sealed class RoomPlayer(int actor, string name, Dictionary<string, object?> properties)
{
    /// <summary>Rises with each player who enters the room and is never used twice.</summary>
    public int Actor => actor;
    public string Name => name;
    public Dictionary<string, object?> Properties => properties;

    public T? Get<T>(string property) => properties.GetValueOrDefault(property) is T value ? value : default;
}
