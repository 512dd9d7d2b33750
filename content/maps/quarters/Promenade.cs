namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Wide walks along the water, under palms.</summary>
    public static readonly BuiltQuarter Promenade = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Promenade);
        new Plazas(blocks.Site).Furnish(area, false);
    }) { IsOpen = true, IsPaved = true, IsMeetingPlace = true, Bank = Bank.Promenade, OnMap = MapInk.Pale };
}
