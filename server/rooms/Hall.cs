namespace Quarv.Server;

/// <summary>All games of one version and region, and their rooms.</summary>
sealed class Hall
{
    public Dictionary<string, Room> Rooms { get; } = [];
    public Dictionary<string, Member> Members { get; } = [];

    /// <summary>Rooms whose entry in the list changed since it was last sent.</summary>
    public HashSet<string> Changed { get; } = [];
}
