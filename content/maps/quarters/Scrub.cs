namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Hard dry ground with low bushes far apart.</summary>
    public static readonly BuiltQuarter Scrub = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Flats);
        new Wilds(blocks.Site).Scatter(area, 210, 0.07f, 0.05f);
    }) { IsOpen = true, Land = Paving.Flats, Tree = null, OnMap = new(0xD9A878, 0x2A2420) };

    /// <summary>The floor of a canyon.</summary>
    public static readonly BuiltQuarter Canyon = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.RedEarth);
        new Wilds(blocks.Site).Scatter(area, 150, 0.02f, 0.3f);
    }) { IsOpen = true, Land = Paving.RedEarth, Tree = null, OnMap = new(0xC07A50, 0x2A1E1A) };

    /// <summary>Where the wind has carried red earth out on the plain.</summary>
    public static readonly BuiltQuarter Ruddy = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Ruddy);
        new Wilds(blocks.Site).Scatter(area, 180, 0.04f, 0.15f);
    }) { IsOpen = true, Land = Paving.Ruddy, Tree = null, OnMap = new(0xCD905F, 0x2A221C) };

    public static readonly BuiltQuarter Dunes = new OpenQuarter((blocks, area) => blocks.Floor(area, Paving.Dune))
        { IsOpen = true, Land = Paving.Dune, Tree = null, OnMap = new(0xEBC488, 0x302A20) };

    /// <summary>The bed of a lake that has dried up.</summary>
    public static readonly BuiltQuarter Clay = new OpenQuarter((blocks, area) => blocks.Floor(area, Paving.Clay))
        { IsOpen = true, Land = Paving.Clay, Tree = null, OnMap = new(0xF0E2C4, 0x3A3630) };

    /// <summary>Between the clay and the plain.</summary>
    public static readonly BuiltQuarter Silt = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Silt);
        new Wilds(blocks.Site).Scatter(area, 420, 0, 0.2f);
    }) { IsOpen = true, Land = Paving.Silt, Tree = null, OnMap = new(0xE6CBA0, 0x322C26) };

    /// <summary>Inside a mesa there is nothing to see.</summary>
    public static readonly BuiltQuarter Rock = new OpenQuarter((_, _) => { }) { Land = Paving.RedEarth, Tree = null, OnMap = new(0xA2522E, 0x221512) };

    /// <summary>A few low houses with much room between them.</summary>
    public static readonly BuiltQuarter Adobe = new HouseQuarter((100, HouseStyle.Adobe)) { Floors = (0, 0), LongestFront = 34, Garden = 7, Gaps = 0.8f, Tree = null, IsBare = true, Land = Paving.Flats };
}
