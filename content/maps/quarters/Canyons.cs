namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Stone that begins at the pavement and ends among the clouds.</summary>
    public static readonly BuiltQuarter Canyons = new CanyonQuarter((46, HouseStyle.Crown), (30, HouseStyle.Block), (24, HouseStyle.Loft))
        { Tallest = 32, Tree = null };

    /// <summary>Where land costs most.</summary>
    public static readonly BuiltQuarter Summits = new CanyonQuarter((80, HouseStyle.Crown), (14, HouseStyle.Block), (6, HouseStyle.Loft))
        { Tallest = 58, Widest = 40, Tree = null };

    /// <summary>Where nobody sleeps.</summary>
    public static readonly BuiltQuarter Theatres = new CanyonQuarter((55, HouseStyle.Theatre), (45, HouseStyle.Showy)) { Tallest = 26, Widest = 30, Tree = null };

    /// <summary>One house that stands alone where all look at it.</summary>
    public static readonly BuiltQuarter Beacon = new CanyonQuarter((100, HouseStyle.Showy)) { Tallest = 44, Widest = 90, Tree = null };

    /// <summary>Works of brick in which people live now.</summary>
    public static readonly BuiltQuarter Lofts = new CanyonQuarter((78, HouseStyle.Loft), (22, HouseStyle.Block)) { Tallest = 10, Widest = 26, Tree = null };

    /// <summary>Brown houses with a few steps up to the door, under trees.</summary>
    public static readonly BuiltQuarter Rows = new HouseQuarter((82, HouseStyle.Row), (18, HouseStyle.Loft)) { Floors = (3, 5), LongestFront = 12 };
}

/// <summary>Towers wall to wall, two rows of them back to back.</summary>
public sealed record CanyonQuarter(params (int Share, HouseStyle Style)[] Mix) : BuiltQuarter
{
    /// <summary>Floors that few of its houses reach.</summary>
    public int Tallest { get; init; } = 30;

    /// <summary>Metres along the street.</summary>
    public float Widest { get; init; } = 34;

    public override void Build(Blocks blocks, Block block) => new Canyon(blocks.Site, this).Fill(block.Area);
}
