namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Old planes over benches, and a railing towards the river.</summary>
    public static readonly BuiltQuarter Embankment = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Slabs);
        blocks.Rows(area.Grow(-3), 9, 13, foot =>
        {
            if (blocks.Site.Dice.Next(7) == 0) { blocks.Site.Props.Add(StreetLights.Lantern, foot); return; }
            blocks.Site.Props.Add(StreetThings.TreePit, foot);
            blocks.Site.Props.Plant(TreeKind.Plane, foot, 7 + 3 * blocks.Site.Dice.NextSingle(), blocks.Site.Dice);
            if (blocks.Site.Dice.Next(3) == 0) blocks.Site.Props.Add(StreetThings.Bench, foot + new System.Numerics.Vector3(0, 0, 4), -MathF.PI / 2);
        });
    }) { IsOpen = true, IsPaved = true, IsMeetingPlace = true, OnMap = MapInk.Pale };

    /// <summary>Lawns under leaves, as far from the sea as a park can be.</summary>
    public static readonly BuiltQuarter Commons = new OpenQuarter((blocks, area) => blocks.Park(area, TreeKind.Plane, TreeKind.Plane, TreeKind.Plane, TreeKind.Bush))
        { IsOpen = true, IsGreen = true, OnMap = MapInk.Green };

    /// <summary>Woods high over a river, with clearings from which one sees the city.</summary>
    public static readonly BuiltQuarter Bluff = new OpenQuarter((blocks, area) =>
    {
        blocks.Floor(area, Paving.Woods);
        blocks.Scatter(area, 55, TreeKind.Spruce, TreeKind.Plane, TreeKind.Plane, TreeKind.Bush);
    }) { IsOpen = true, IsGreen = true, Land = Paving.Woods, Tree = TreeKind.Plane, Bank = Bank.Bare, OnMap = MapInk.Green };
}
