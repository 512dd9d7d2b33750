namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Wide walks along the water, under palms.</summary>
    public static readonly BuiltQuarter Promenade = new OpenQuarter((blocks, area) =>
    {
        Plazas plazas = new(blocks.Site);
        plazas.PaveWalk(area);
        plazas.Furnish(area, false);
    }) { IsOpen = true, IsPaved = true, IsMeetingPlace = true, Bank = Bank.Promenade, OnMap = MapInk.Pale };
}
