namespace Quarv;

/// A level as its designer writes it; where all of it stands follows from the world.
/// <param name="Via">The junctions that it leads through.</param>
public sealed record Level(string Id, string[] Via)
{
    /// Kinds of the bays to park in, evenly along the way.
    public string[] Stops { get; init; } = [];

    /// Rings to drive through; the last one is the finish.
    public int Rings { get; init; }

    /// Crashes that it forgives; 0 where nobody counts them.
    public int Lives { get; init; }

    /// Times what a good driver needs; 0 where nobody looks at the clock.
    public float Time { get; init; }

    /// From 0 to 1: how exactly one has to park, and how near others stand.
    public float Skill { get; init; }

    /// km/h that the opponent of a race drives at most.
    public int Rival { get; init; }

    /// Points for winning a race.
    public int Reward { get; init; }

    public LevelFlags Flags { get; init; }
}

[Flags]
public enum LevelFlags
{
    None,
    NoTraffic = 1,

    /// One stop after the other, in any order, without an end.
    Endless = 2,
}
