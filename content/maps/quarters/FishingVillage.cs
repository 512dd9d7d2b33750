namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Low painted houses with white boards, none like its neighbour.</summary>
    public static readonly BuiltQuarter FishingVillage = new GardenQuarter(
        [0xF4EDE0, 0x9CC4C0, 0xF1D58C, 0xE7B7A0, 0xF6F1E6, 0x8FA9CE, 0xC9D9A4, 0xD98C84], [0xB0593A, 0xA04F38, 0x8A5646, 0x6F6866])
        { IsWooden = true, Gables = 0.7f, Upper = 0.35f, AvenueTree = TreeKind.Plane, Tree = TreeKind.Plane, IsGreen = true };

    /// <summary>A church in the middle of its graves, behind a wall with trees along it.</summary>
    public static readonly BuiltQuarter Churchyard = new OpenQuarter((blocks, area) => new GodsAcre(blocks.Site).Build(area)) { IsOpen = true, IsGreen = true, Tree = null, OnMap = MapInk.Green };
}
