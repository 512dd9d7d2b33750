using System.Numerics;
using Clipper2Lib;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Nobody drives through what he sees.</summary>
public class HardnessTests
{
    const float Step = 0.35f, Bumper = 1.6f, Near = 0.4f;

    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void Buildings_hold_wherever_a_car_may_touch_them(string world)
    {
        var layout = Worlds.Of(world);
        var (network, signs) = (new RoadNetwork(layout), new SignBook(layout.Plan));
        List<string> open = [];
        foreach (var build in (Action<Site>[])[Landmarks.Build, Premises.Build, site => new CarPark(site).Build(),
            site => new TownWalls(site).Build(), Halls.Build])
        {
            var site = new Site(network, signs, 0);
            build(site);
            Assert.All(site.Solids, solid => Assert.True(Turn(solid.Outline) > 0 && solid.High > solid.Low));
            open.AddRange(site.Mesh.Chunks.Concat(site.Detail.Chunks).Where(chunk => chunk.Matter is Matter.Plain or Matter.Cell).SelectMany(Upright)
                .Where(p => Above(site, p) is > Step and < Bumper && !site.Solids.Exists(solid => Holds(solid, p))).Select(p => $"{p:0.0}"));
        }
        Assert.Empty(open.Take(20));

        float Above(Site site, Vector3 p) => p.Y - site.Mesh.Ground(new(p.X, p.Z)) - RoadSizes.KerbHeight;
    }

    /// <summary>Points all over the faces that one could run into.</summary>
    static IEnumerable<Vector3> Upright(Chunk chunk)
    {
        for (int i = 0; i < chunk.Indexes.Count; i += 3)
        {
            Vector3 a = chunk.Vertices[chunk.Indexes[i]].Position, b = chunk.Vertices[chunk.Indexes[i + 1]].Position,
                c = chunk.Vertices[chunk.Indexes[i + 2]].Position, face = Vector3.Cross(b - a, c - a);
            if (face.Length() < 0.2f || MathF.Abs(face.Y) > 0.7f * face.Length()) continue;
            for (float u = 0.1f; u < 1; u += 0.2f)
                for (float v = 0.1f; u + v < 1; v += 0.2f) yield return a + (b - a) * u + (c - a) * v;
        }
    }

    static bool Holds(Solid solid, Vector3 p)
    {
        Vector2 at = new(p.X, p.Z);
        return p.Y > solid.Low - Near && p.Y < solid.High + Near
            && (Lines.Encloses(solid.Outline, at) || Lines.Nearest([.. solid.Outline, solid.Outline[0]], at).Away < Near);
    }

    static float Turn(Vector2[] outline) => outline.Zip([.. outline[1..], outline[0]], (a, b) => a.X * b.Y - a.Y * b.X).Sum();

    /// <summary>All that stands on the ground in many copies, and is higher than a kerb.</summary>
    [Fact]
    public void Things_hold_or_give_way()
    {
        PropKind[] kinds = [.. Fences.All, .. StreetThings.All, .. StopThings.All, .. StreetLights.All, .. StreetSigns.All, .. Trees.All, .. MarketThings.All, .. FairThings.Booths, FairThings.Balloons,
            .. FairRides.All, .. FairHalls.All, FairThings.Cable, FairThings.Litter, .. HarbourThings.All,
            SeasonThings.ChristmasTree, .. YardThings.All, .. GardenThings.All, .. PlayThings.All, .. CycleThings.All, .. PortThings.All, .. ParkedCars.All, .. DesertThings.All];
        // These hang over the road, and those float.
        PropKind[] apart = [StreetSigns.Board, StreetLights.Hung, PortThings.Launch, PortThings.Yacht, PortThings.Trawler, PortThings.Buoy];
        Assert.Empty(kinds.Except(apart).Where(kind => kind.Size.Y == 0
            && kind.Parts.Max(part => part.Shape.Corners.Max(corner => corner.Position.Y)) > Step).Select(kind => kind.Name));
    }

    [Fact]
    public void What_is_painted_on_a_ramp_lies_on_it()
    {
        const float thick = 0.035f, edge = 0.1f;
        var row = Worlds.Ocean.Plan.Bays.First(row => row is { Kind: "ramp", Heading: 0 });
        Site site = new(new RoadNetwork(Worlds.Ocean), new SignBook(Worlds.Ocean.Plan), 0);
        new CarPark(site).Build();
        Vector2 far = row.First + new Vector2(row.Count * row.Size.X, row.Size.Y / 2), near = row.First - new Vector2(0, row.Size.Y / 2);
        Vector3[] paint = [.. site.Mesh.Chunks.SelectMany(chunk => chunk.Vertices).Where(corner => corner.Colour is { R: 0xE8, G: 0xE6, B: 0xDF }).Select(corner => corner.Position)
            .Where(p => p.X > near.X - edge && p.X < far.X + edge && p.Z > near.Y - edge && p.Z < far.Y + edge)];
        Vector3[][] ground = [.. site.Mesh.Grounds[GroundKind.Concrete.Name].Corners.Chunk(3)];
        Assert.NotEmpty(paint);
        Assert.All(paint, p => Assert.InRange(p.Y - Under(new(Math.Clamp(p.X, near.X + edge, far.X - edge), p.Z)), -0.005f, thick));

        float Under(Vector2 p)
        {
            var face = ground.First(corners => Lines.Encloses([.. corners.Select(corner => new Vector2(corner.X, corner.Z))], p));
            var up = Vector3.Cross(face[1] - face[0], face[2] - face[0]);
            return face[0].Y - (up.X * (p.X - face[0].X) + up.Z * (p.Y - face[0].Z)) / up.Y;
        }
    }

    [Theory, InlineData("urban"), InlineData("desert")]
    public void No_ditch_lies_on_the_way_to_the_pumps(string world)
    {
        const float way = 28, slack = 0.02f;
        Site site = new(new RoadNetwork(Worlds.Of(world)), new SignBook(Worlds.Of(world).Plan), 0);
        foreach (var part in RuralRoads.Parts(site.Network)) part(site);
        var pumps = site.Plan.Anchors.Single(place => place.Kind == "FuelStop").Position;
        var ground = site.Mesh.Grounds.Values.SelectMany(ground => ground.Corners).Where(p => Vector2.Distance(new(p.X, p.Z), pumps) < way).ToList();
        Assert.NotEmpty(ground);
        Assert.DoesNotContain(ground, p => p.Y < site.Mesh.Ground(new(p.X, p.Z)) - slack);
    }

    /// <summary>Between the kerbs lies ground everywhere.</summary>
    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void The_ground_has_no_holes(string world)
    {
        var network = new RoadNetwork(Worlds.Of(world));
        var pieces = network.Junctions.Pieces().Concat(network.KerbStones.Pieces()).Concat(network.Pavements.Pieces())
            .Concat(network.Blocks.Select(block => block.Area));
        Assert.Empty(pieces.Where(piece => MathF.Abs(piece.Triangles().Sum(t => Area(t.A, t.B, t.C)) - (float)Clipper.Area(piece)) > 2)
            .Select(piece => $"{Clipper.Area(piece):0} m² at {piece[0][0].x:0} {piece[0][0].y:0}: {piece.Triangles().Sum(t => Area(t.A, t.B, t.C)):0}"));
    }

    /// <summary>Also in bends that are sharper than their kerbs.</summary>
    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void Between_kerbs_lies_road_everywhere(string world)
    {
        var network = new RoadNetwork(Worlds.Of(world));
        PathsD strips = new(network.Strips.Select(strip => RoadNetwork.Outline(strip.Path, strip.HalfWidth)));
        Assert.Empty(network.Roads.Minus(strips).Minus(network.Junctions).Where(hole => hole.Breadth() > 0.05 && Math.Abs(Clipper.Area(hole)) > 0.01)
            .Select(hole => $"{hole[0].x:0.0} {hole[0].y:0.0}"));
    }

    /// <summary>Two areas follow a hill each in its own steps, and nobody sees below the one that lies higher.</summary>
    [Fact]
    public void No_crack_opens_where_areas_meet()
    {
        const float length = 60;
        CityMesh mesh = new(128, p => 3 * MathF.Sin(p.Y / 6) + 0.1f * p.X, new(500));
        mesh.Floor(Polygons.Area(Draft.Box(-20, 0, 0, length)), Paving.Slabs);
        mesh.Floor(Polygons.Area(Draft.Box(0, 0, 20, length)), Paving.Grass);
        var sides = mesh.Chunks.SelectMany(Triangles).Select(corners => corners.Where(p => MathF.Abs(p.X) < 0.001f).ToArray()).Where(side => side.Length > 1).ToArray();
        for (float z = 0.3f; z < length; z += 0.7f)
        {
            var spans = sides.Select(side => Heights(side, z)).Where(span => span.High >= span.Low).OrderBy(span => span.Low).ToArray();
            float top = spans[0].High;
            foreach (var (low, high) in spans)
            {
                Assert.True(low < top + 0.004f, $"{low - top:0.000} m at {z:0.0}");
                top = MathF.Max(top, high);
            }
        }
    }

    static IEnumerable<Vector3[]> Triangles(Chunk chunk) => chunk.Indexes.Select(i => chunk.Vertices[i].Position).Chunk(3);

    /// <summary>Where a face in the plane between both areas begins and ends.</summary>
    static (float Low, float High) Heights(Vector3[] side, float z)
    {
        float low = float.MaxValue, high = float.MinValue;
        for (int i = 0; i < side.Length; i++)
        {
            Vector3 a = side[i], b = side[(i + 1) % side.Length];
            if (a.Z > z == b.Z > z) continue;
            float y = float.Lerp(a.Y, b.Y, (z - a.Z) / (b.Z - a.Z));
            (low, high) = (MathF.Min(low, y), MathF.Max(high, y));
        }
        return (low, high);
    }

    static float Area(Vector2 a, Vector2 b, Vector2 c) => MathF.Abs((b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y)) / 2;
}
