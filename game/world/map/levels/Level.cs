namespace Quarv;

/// <summary>A level as its designer writes it; where all of it stands follows from the world.</summary>
/// <param name="Via">The junctions that it leads through.</param>
public sealed record Level(string Id, string[] Via)
{
    /// <summary>Kinds of the bays to park in, evenly along the way.</summary>
    public string[] Stops { get; init; } = [];

    /// <summary>Rings to drive through; the last one is the finish.</summary>
    public int Rings { get; init; }

    /// <summary>Crashes that it forgives; 0 where nobody counts them.</summary>
    public int Lives { get; init; }

    /// <summary>Times what a good driver needs; 0 where nobody looks at the clock.</summary>
    public float Time { get; init; }

    /// <summary>From 0 to 1: how exactly one has to park, and how near others stand.</summary>
    public float Skill { get; init; }

    /// <summary>km/h that the opponent of a race drives at most.</summary>
    public int Rival { get; init; }

    /// <summary>Points for winning a race.</summary>
    public int Reward { get; init; }

    public LevelFlags Flags { get; init; }
}

[Flags]
public enum LevelFlags
{
    None,
    NoTraffic = 1,

    /// <summary>One stop after the other, in any order, without an end.</summary>
    Endless = 2,

    /// <summary>The rules of the road count.</summary>
    Judged = 4,
}
