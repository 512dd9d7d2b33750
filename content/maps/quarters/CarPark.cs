using Clipper2Lib;

namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Asphalt within a frame of kerb stones; its bays stand in the plan.</summary>
    public static readonly BuiltQuarter CarPark = new OpenQuarter((blocks, area) =>
    {
        const double stone = 0.35;
        var inner = area.Grow(-stone, JoinType.Miter);
        blocks.Site.Mesh.Floor(inner, Paving.Asphalt);
        blocks.Site.Mesh.KerbTop(area.Minus(inner), Paving.KerbStone);
    }) { IsOpen = true, IsPaved = true, Bank = Bank.Bare, OnMap = MapInk.Works };
}
