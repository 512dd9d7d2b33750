namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Low houses round green yards into which one looks from the street.</summary>
    public static readonly BuiltQuarter Courtyards = new HouseQuarter((62, HouseStyle.Gable), (38, HouseStyle.Cube))
        { Floors = (2, 3), LongestFront = 17, Gaps = 0.2f, Tree = TreeKind.Plane, AvenueTree = TreeKind.Plane, IsGreen = true, HasCycleWays = true,
        Furniture = [new(CycleThings.Stand, 0.2f), new(CycleThings.Stand, 0.2f), new(StreetThings.Bench, 0.3f), new(StreetThings.Bin), new(StreetThings.Tub), null, null] };

    /// <summary>Sand, swings and things to climb, with benches for whoever watches.</summary>
    public static readonly BuiltQuarter Playground = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Lawn);
        new Playgrounds(blocks.Site).Furnish(area);
    }) { IsOpen = true, IsGreen = true, IsMeetingPlace = true, HasCycleWays = true, OnMap = MapInk.Green };
}
