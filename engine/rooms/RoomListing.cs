namespace Quarv.Engine;

/// <summary>A room as the lobby shows it.</summary>
public sealed record RoomListing(string Name, int Players, int Size, bool Open, string Lobby, Dictionary<string, object?> Properties)
{
    internal static RoomListing? Read(string name, object? entry) =>
        entry is object?[] and [int players, int size, bool open, string lobby, Dictionary<string, object?> properties]
            ? new(name, players, size, open, lobby, properties)
            : null;
}
