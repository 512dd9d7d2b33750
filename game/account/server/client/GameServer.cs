namespace Quarv;

/// <summary>Where the game server is. The program says so; it may move while the game runs.</summary>
public static class GameServer
{
    public static Func<Uri?> Address { get; set; } = () => null;
}
