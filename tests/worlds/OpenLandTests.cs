using System.Numerics;
using Clipper2Lib;
using Quarv.Content;

namespace Quarv.Tests;

/// <summary>Meadows and woods, which are made from the heights.</summary>
public class OpenLandTests
{
    /// <summary>Whole cells and the pieces along their borders leave nothing out.</summary>
    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void Open_land_has_no_holes(string world)
    {
        var layout = Worlds.Of(world);
        List<string> holes = [];
        foreach (var block in new RoadNetwork(layout).Blocks.Where(block => block.Quarter is OpenQuarter))
        {
            OpenLand open = new(layout.Plan, layout.Ground);
            CityMesh mesh = new(128, layout.Ground, layout.Plan.Size);
            open.Lay(mesh, block.Area, Paving.Grass);
            double laid = open.Cells.Count(cell => cell != 0) * OpenLand.Cell * OpenLand.Cell + mesh.Grounds.Values.Sum(ground => Area(ground.Corners)),
                whole = block.Area.Sum(Clipper.Area);
            if (Math.Abs(laid - whole) > 2 + whole / 10000) holes.Add($"{laid:0} of {whole:0} m² at {block.Area[0][0].x:0} {block.Area[0][0].y:0}");
        }
        Assert.Empty(holes);
    }

    /// <summary>They are made from the heights wherever somebody looks or drives, so hardly any of them is kept.</summary>
    [Fact]
    public void Nine_square_kilometres_of_dunes_stay_small()
    {
        const float half = 1500;
        var ring = Draft.Points((-1000, -1000), (1000, -1000), (1000, 1000), (-1000, 1000), (-1000, -1000));
        WorldPlan plan = new("dunes", "Dunes", 3, new(2 * half), (x, z) => 12 + 5 * MathF.Sin(x * 0.07f + 1.6f * MathF.Sin(z * 0.021f)), [new("Ring", RoadKind.Gravel, 80, ring)], [],
            [new("", Quarters.Dunes, Draft.Box(-half, -half, half, half))], [Draft.Box(-half, -half, half, half)], []) { IsBarren = true };
        var built = BuiltWorld.Build(plan, new Progress<float>());
        OpenLand open = new(plan, p => plan.Height(p.X, p.Y), built.Open);
        int kept = built.Tiles.Sum(tile => tile.Full.Sum(chunk => chunk.Indexes.Count / 3)), hard = open.Hard(default, SolidWorld.Side).Sum(piece => piece.Mesh.Corners.Length / 3),
            seen = open.Squares(CityTile.Side).Sum(low => open.Seen(low, CityTile.Side, OpenLand.Far).Sum(chunk => chunk.Indexes.Count / 3));
        // The track alone has most of what is kept.
        Assert.InRange(kept, 10_000, 150_000);
        Assert.InRange(hard, 300, 520);
        Assert.InRange(seen, 100_000, 400_000);
    }

    /// <summary>Also not at the ends of bridges, where it slopes on below them, nor at ramps and at the mouths of tunnels.</summary>
    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void No_land_lies_on_a_road(string world)
    {
        const float under = 0.02f, over = 2.5f, beside = 0.6f;
        var layout = Worlds.Of(world);
        RoadNetwork network = new(layout);
        AreaRows land = new([.. network.Blocks.SelectMany(block => block.Area), .. network.Banks, .. network.Pavements, .. network.KerbStones]);
        List<string> covered = [];
        foreach (var strip in layout.Strips)
            for (float along = 0.5f; along < strip.Length; along += 0.5f)
                for (float right = beside - strip.HalfWidth; right <= strip.HalfWidth - beside; right += 1.2f)
                    if (layout.On(strip, along, right) is var road && new Vector2(road.X, road.Z) is var at
                        && layout.Ground(at) + RoadSizes.KerbHeight - road.Y is > -under and < over and var high && land.Contains(at))
                        covered.Add($"{high:0.00} m on {strip.Edge.Street} at {at:0}, {along:0} of {strip.Length:0}");
        Assert.Empty(covered);
    }

    /// <summary>Also where land is level, and no cell tells what lies there.</summary>
    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void No_grass_grows_on_roads(string world)
    {
        var layout = Worlds.Of(world);
        WildGrass grass = new(layout, Task.FromResult(new OpenLand(layout.Plan, layout.Ground)));
        foreach (var strip in layout.Strips)
        {
            float half = strip.HalfWidth + (strip.Edge.Over == Over.Bridge ? RoadSizes.WalkOf(strip.Edge) : 0);
            for (float along = 0; along < strip.Length; along += 3)
                for (float right = -half; right <= half; right++)
                {
                    var at = strip.At(along, right).Position / WildGrass.Step;
                    if (grass.At((int)at.X, (int)at.Y) is not { } plant) continue;
                    float away = Lines.Nearest(strip.Path, new(plant.Position.X, plant.Position.Z)).Away;
                    Assert.True(away > half, $"{strip.Edge.Street} at {plant.Position}, {away:0.00} of {half:0.00}");
                }
        }
    }

    /// <summary>One that breaks off in the grass, in sight of a road, would lead nowhere.</summary>
    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void No_way_ends_short_of_a_road(string world)
    {
        const float sight = 45;
        var layout = Worlds.Of(world);
        var ends = from node in layout.Graph.Nodes
                   let own = layout.Graph.Meeting(node.Name).ToArray()
                   where own is [{ Kind: var kind }] && kind.IsRural()
                   where layout.Graph.Edges.Any(other => other != own[0] && Lines.Nearest(other.Path, node.Position).Away < sight)
                   select $"{own[0].Street} at {node.Position}";
        Assert.Empty(ends);
    }

    static double Area(List<Vector3> corners)
    {
        double sum = 0;
        for (int i = 0; i < corners.Count; i += 3)
        {
            Vector3 a = corners[i + 1] - corners[i], b = corners[i + 2] - corners[i];
            sum += Math.Abs(a.X * b.Z - a.Z * b.X) / 2;
        }
        return sum;
    }
}
