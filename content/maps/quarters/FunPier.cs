namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>A promenade with a fair round its big wheel.</summary>
    public static readonly BuiltQuarter FunPier = new OpenQuarter((blocks, area) =>
    {
        new Plazas(blocks.Site).PaveWalk(area);
        new Fair(blocks.Site).Furnish(area);
    }) { IsOpen = true, IsPaved = true, IsMeetingPlace = true, Bank = Bank.Promenade, OnMap = MapInk.Pale };
}
