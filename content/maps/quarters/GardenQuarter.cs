namespace Quarv.Content;

/// <summary>Small houses along the street, each in a garden of its own.</summary>
/// <param name="Walls">Colours of their walls.</param>
/// <param name="Tiles">Colours of their roofs.</param>
public sealed record GardenQuarter(int[] Walls, int[] Tiles) : BuiltQuarter
{
    /// <summary>Metres of street before each, how far its garden reaches, and how far the house stands back.</summary>
    public float Front { get; init; } = 19;
    public float Deep { get; init; } = 30;
    public float Back { get; init; } = 5;

    /// <summary>Shares of the houses with gables, with an upper storey, and with a garage.</summary>
    public float Gables { get; init; } = 0.5f;
    public float Upper { get; init; } = 0.5f;
    public float Garages { get; init; } = 0.3f;

    /// <summary>How far a roof rises on each metre.</summary>
    public float Pitch { get; init; } = 0.75f;

    /// <summary>White boards at the corners and under the eaves.</summary>
    public bool IsWooden { get; init; }

    /// <summary>Where much land lies behind the gardens, crops grow there; else fruit trees.</summary>
    public bool HasFields { get; init; }

    public override void Build(Blocks blocks, Block block) => new Homesteads(blocks, this, block.Walls).Build(block.Area);
}
