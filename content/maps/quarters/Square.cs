namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Paved, with trees round its rim and a free middle.</summary>
    public static readonly BuiltQuarter Square = new OpenQuarter((blocks, area) =>
    {
        Plazas plazas = new(blocks.Site);
        plazas.Pave(area);
        plazas.Furnish(area, true);
    }) { IsOpen = true, IsPaved = true, IsMeetingPlace = true, OnMap = MapInk.Pale };

    /// <summary>The same with shade for those who wait for the market.</summary>
    public static readonly BuiltQuarter VillageSquare = new OpenQuarter((blocks, area) =>
    {
        Plazas plazas = new(blocks.Site);
        plazas.Pave(area);
        plazas.Furnish(area, true);
        plazas.Shade(area);
    }) { IsOpen = true, IsPaved = true, IsMeetingPlace = true, OnMap = MapInk.Pale };
}
