using System.Numerics;
using System.Text.RegularExpressions;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public partial class ThingTests
{
    /// <summary>What grows or lies in company, and what is set in rows that meet at corners.</summary>
    [GeneratedRegex("tree \\d|pine|palm|cypress|spruce|bush|scrub|sage|yucca|saguaro|rock|ledge|block|boulder|edging|flower bed")]
    private static partial Regex Natural { get; }

    [GeneratedRegex("fence|gate|hedge|railing|wall|pillar|post|barrier|guard rail|edging")]
    private static partial Regex Row { get; }

    [Fact]
    public void No_neighbours_at_the_kerb_are_alike()
    {
        Site site = new(new(Worlds.Ocean), new(Worlds.Ocean.Plan), 0);
        for (int i = 0; i < 60; i++) site.Park(new(new(6 * i, 0, 0), Quaternion.Identity, Vector3.One));
        var cars = site.Props.Copies;
        Assert.All(cars.Zip(cars.Skip(1)), pair => Assert.True(pair.First.Model != pair.Second.Model && pair.First.Stands.Tint != pair.Second.Stands.Tint
            && Plate(pair.First) != Plate(pair.Second)));

        static int Plate(Copy car) => (int)MathF.Round(car.Stands.Tint.Z * 255) & 7;
    }

    [Theory, InlineData(false, false, Presence.InDry), InlineData(false, true, Presence.InRain), InlineData(true, false, null), InlineData(true, true, null)]
    public void Parasols_are_closed_in_the_rain_and_put_away_in_the_snow(bool inSnow, bool inRain, Presence? cloth)
    {
        foreach (var kind in (PropKind[])[StreetThings.Cafe, PortThings.Sunshade])
        {
            var seen = kind.Parts.Where(part => part.IsThere(inSnow, inRain)).Select(part => part.There).Distinct();
            Assert.Equal(cloth is { } now ? [Presence.WithoutSnow, now] : [], seen.Order());
        }
    }

    /// <summary>Higher on one side, it would seem to cut their feet off at a slant.</summary>
    [Fact]
    public void Snow_lies_equally_high_all_round_the_feet_of_small_things()
    {
        const float low = 0.3f;
        foreach (var kind in (PropKind[])[StreetThings.Mail, StreetThings.Hydrant, StreetThings.Bin, StreetThings.Tub, StreetThings.Cabinet])
        {
            var sides = kind.Parts.Where(part => part.From == 0 && part.There == Presence.InSnow).SelectMany(part => part.Shape.Corners)
                .Select(corner => corner.Position).Where(at => at.Y < low).GroupBy(at => (at.X > 0, at.Z > 0)).Select(side => side.Max(at => at.Y)).ToArray();
            Assert.Equal(4, sides.Length);
            Assert.InRange(sides.Max() - sides.Min(), 0, 0.01f);
        }
    }

    /// <summary>Earth would lie bare on one side.</summary>
    [Fact]
    public void Snow_rolls_down_both_sides_of_a_flower_bed()
    {
        var snow = GardenThings.Bed.Parts.Where(part => part.There == Presence.InSnow).SelectMany(part => part.Shape.Corners).Select(corner => corner.Position).ToArray();
        Assert.Equal(snow.Max(at => at.X), -snow.Min(at => at.X), 0.001f);
    }

    /// <summary>They would hang into the lane of those who come, or hide them.</summary>
    [Theory, InlineData("ocean"), InlineData("urban")]
    public void Bushes_between_two_carriageways_are_low_and_keep_off_the_kerb(string world)
    {
        const float bonnet = 1.1f;
        RoadNetwork network = new(Worlds.Of(world));
        int bushes = 0;
        foreach (var strip in network.Strips.Where(strip => RoadSizes.Median(strip.Edge) > 0 && strip.Edge.Over == Over.Ground))
        {
            Site site = new(network, new(network.Plan), 0);
            new Streetside(site, strip).Build();
            foreach (var copy in site.Props.Copies.Where(copy => ((PropKind)copy.Model).Name.StartsWith("bush ", StringComparison.Ordinal)))
            {
                float off = Lines.Nearest(strip.Path, new(copy.Position.X, copy.Position.Z)).Away, size = copy.Pose.M22;
                if (off > RoadSizes.Median(strip.Edge)) continue;
                bushes++;
                Assert.All(copy.Model.Parts, part =>
                {
                    var reach = size * Vector3.Max(part.Shape.High, -part.Shape.Low);
                    Assert.InRange(off + MathF.Max(reach.X, reach.Z), 0, RoadSizes.Median(strip.Edge));
                    Assert.InRange(RoadSizes.KerbHeight + size * part.Shape.High.Y, 0, bonnet);
                });
            }
        }
        Assert.NotEqual(0, bushes);
    }

    /// <summary>Walks through a whole world and looks at each pair of neighbours.</summary>
    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void Nothing_stands_in_another_thing(string world)
    {
        const float side = 12;
        var all = Worlds.PropsOf(world);
        var copies = all.Where(copy => Kind(copy).Size.Y > 0).ToArray();
        var squares = copies.ToLookup(copy => Square(copy.Position));
        List<string> clashes = [];
        foreach (var copy in all)
            for (int i = 0; i < 9; i++)
            {
                var (x, z) = Square(copy.Position);
                foreach (var other in squares[(x + i / 3 - 1, z + i % 3 - 1)])
                    if (copy.Position != other.Position && Kind(copy).LampAt(copy.Pose) is { } lamp && PropList.Hides(other, lamp.Position))
                        clashes.Add($"{Kind(copy).Name} in the leaves of {Kind(other).Name} at {copy.Position}");
                    else if (Kind(copy) == HouseParts.Awning && Kind(other) == StreetThings.Cafe && PropList.Pierces(other, copy))
                        clashes.Add($"sunshade in an awning at {other.Position}");
                    else if (Kind(copy) == HouseParts.Awning && Kind(other).HasCrown && PropList.HangsInto(other, copy))
                        clashes.Add($"awning in a tree at {copy.Position}");
                    else if (Kind(copy) == CycleThings.Stand && Kind(other).HasCrown && Vector3.Distance(copy.Position, other.Position) < 2.3f)
                        clashes.Add($"bicycles at a trunk at {other.Position}");
                    else if (Kind(copy) == StreetThings.Advert && Kind(other).Size is { X: < 1, Y: > 2.2f } && Vector3.Distance(copy.Position, other.Position) < 3.2f)
                        clashes.Add($"{Kind(other).Name} at an advertising column at {copy.Position}");
            }
        foreach (var copy in copies)
            for (int i = 0; i < 9; i++)
            {
                var (x, z) = Square(copy.Position);
                foreach (var other in squares[(x + i / 3 - 1, z + i % 3 - 1)])
                    if (copy.Position.X < other.Position.X && PropList.Meets(copy, other) && !MayMeet(Kind(copy).Name, Kind(other).Name))
                        clashes.Add($"{Kind(copy).Name} in {Kind(other).Name} at {copy.Position}");
            }
        Assert.True(clashes.Count == 0, string.Join("\n", clashes));

        static PropKind Kind(Copy copy) => (PropKind)copy.Model;
        static (int X, int Z) Square(Vector3 p) => ((int)MathF.Floor(p.X / side), (int)MathF.Floor(p.Z / side));
    }

    /// <summary>Between the roof of a bus stop and the shop behind it one walks on, and no cloth hangs into that way.</summary>
    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void Behind_a_bus_shelter_there_is_room_to_walk(string world)
    {
        const float room = 0.9f, near = 12;
        var (low, high) = HouseParts.Awning.Veil!.Value;
        Copy[] fronts = [.. Worlds.PropsOf(world).Where(copy => copy.Model == HouseParts.Awning || copy.Model == HouseParts.ShopBoard)];
        List<string> tight = [];
        foreach (var shelter in Worlds.PropsOf(world).Where(copy => StopThings.IsShelter(copy.Model)))
        {
            var half = ((PropKind)shelter.Model).Size / 2;
            Matrix4x4.Invert(shelter.Pose, out var back);
            foreach (var front in fronts.Where(front => Vector3.Distance(front.Position, shelter.Position) < near))
                foreach (float x in (ReadOnlySpan<float>)[low.X, 0, high.X])
                {
                    var edge = Vector3.Transform(Vector3.Transform(new(x, 0, front.Model == HouseParts.Awning ? low.Z : 0), front.Pose), back);
                    if (MathF.Abs(edge.X) < half.X && MathF.Abs(edge.Z) < half.Z + room) tight.Add($"{((PropKind)front.Model).Name} at {front.Position}");
                }
        }
        Assert.True(tight.Count == 0, string.Join("\n", tight));
    }

    /// <summary>Trees stand in beds and grow up in hedges, a fence may end at a stone, and signs are bolted to rails.</summary>
    static bool MayMeet(string one, string other) => Natural.IsMatch(one) && Natural.IsMatch(other) || Row.IsMatch(one) && Row.IsMatch(other)
        || $"{one} {other}" is var both && (both.Contains("traffic light") && both.Contains("street name") || Natural.IsMatch(both) && (both.Contains("tree bed") || both.Contains("hedge") || both.Contains("post") || both.Contains("gate")) || Row.IsMatch(both) && (both.Contains("traffic light") || both.Contains("street name")));
}
