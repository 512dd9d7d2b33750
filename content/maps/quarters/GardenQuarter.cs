namespace Quarv.Content;

/// <summary>Small houses along the street, each with a garden of its own.</summary>
/// <param name="Style">Gives their colours, and the pitch of their roofs.</param>
public sealed record GardenQuarter(HouseStyle Style) : BuiltQuarter
{
    /// <summary>Metres of street before each, and how far its garden reaches.</summary>
    public float Front { get; init; } = 19;
    public float Deep { get; init; } = 30;

    /// <summary>Metres of garden before them; without any they stand wall to wall at the pavement.</summary>
    public float Back { get; init; }

    /// <summary>Share of the gardens in a row of houses that have none.</summary>
    public float Gaps { get; init; }

    /// <summary>Shares of the houses with gables, with an upper storey, and with a garage.</summary>
    public float Gables { get; init; } = 0.5f;
    public float Upper { get; init; } = 0.5f;
    public float Garages { get; init; } = 0.3f;

    /// <summary>White boards at the corners and between the storeys.</summary>
    public bool IsWooden { get; init; }

    /// <summary>Where much land lies behind the gardens, crops grow there; else fruit trees.</summary>
    public bool HasFields { get; init; }

    public override void Build(Blocks blocks, Block block) => new Homesteads(blocks, this, block.Walls).Build(block.Area);
}
