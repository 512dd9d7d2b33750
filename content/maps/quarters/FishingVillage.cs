using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

public static partial class Quarters
{
    /// <summary>Low houses under tiles beside painted wooden ones, none like its neighbour.</summary>
    public static readonly BuiltQuarter FishingVillage = new HouseQuarter((40, HouseStyle.Cottage), (30, HouseStyle.Gable), (30, HouseStyle.Wooden))
        { Floors = (0, 2), LongestFront = 18, Garden = 3.6f, AvenueTree = TreeKind.Plane, Tree = TreeKind.Plane, IsGreen = true };

    /// <summary>A lawn with trees round a church, open before its door.</summary>
    public static readonly BuiltQuarter Churchyard = new OpenQuarter((blocks, area) =>
    {
        const float beside = 5, apart = 10, aisle = 10;
        var site = blocks.Site;
        blocks.Floor(area, Paving.Grass);
        if (site.Plan.Anchors.FirstOrDefault(place => place.Kind == "Church" && area.Contains(place.Position)) is not { } church) return;
        var (s, c) = MathF.SinCos(church.Heading * MathF.PI / 180);
        foreach (var ring in area.Grow(-beside).Select(path => path.ToVectors()))
            for (float along = 0; along < Lines.Length([.. ring, ring[0]]); along += apart)
                if (Lines.At([.. ring, ring[0]], along).Position is var p && MathF.Abs(Vector2.Dot(p - church.Position, new(c, -s))) > aisle)
                    site.Props.Plant(TreeKind.Plane, site.Mesh.On(p, RoadSizes.KerbHeight), 6 + 3 * site.Dice.NextSingle(), site.Dice);
    }) { IsOpen = true, IsGreen = true, Tree = null, OnMap = MapInk.Green };
}
