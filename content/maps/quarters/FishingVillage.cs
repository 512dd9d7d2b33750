namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Low painted houses with white boards, none like its neighbour.</summary>
    public static readonly BuiltQuarter FishingVillage = new GardenQuarter(HouseStyle.Boarded)
        { Back = 5, Gables = 0.7f, Upper = 0.35f, IsWooden = true, AvenueTree = TreeKind.Plane, Tree = TreeKind.Plane, IsGreen = true };

    /// <summary>A church in the middle of its graves, behind a wall with trees along it.</summary>
    public static readonly BuiltQuarter Churchyard = new OpenQuarter((blocks, area) => new GodsAcre(blocks.Site).Build(area))
        { IsOpen = true, IsGreen = true, Tree = null, OnMap = MapInk.Green };
}
