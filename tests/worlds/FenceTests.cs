using System.Numerics;
using Quarv.Content;

namespace Quarv.Tests;

public class FenceTests
{
    /// <summary>Corners in metres; a gap is where a way leads through.</summary>
    [Theory]
    [InlineData("0,0 12,0", 1)]
    [InlineData("0,0 12,0 12,9", 1)]
    [InlineData("0,0 12,0 12,9 0,9 0,0", 0)]
    [InlineData("0,0 6,0 | 9,0 15,0", 2)]
    public void Every_rail_ends_at_a_post(string rows, int ends)
    {
        PropList props = new();
        foreach (string row in rows.Split('|'))
        {
            Vector3[] corners = [.. from corner in row.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                                    let at = corner.Split(',') select new Vector3(float.Parse(at[0]), 0.02f * float.Parse(at[0]), float.Parse(at[1]))];
            for (int i = 1; i < corners.Length; i++) props.Row(CountryThings.Paddock, corners[i - 1], corners[i], 2);
        }
        props.CloseRows(_ => true);
        var posts = props.Copies.Where(copy => copy.Model == CountryThings.Paddock.RowEnd).ToArray();
        Assert.Equal(ends, posts.Length);
        foreach (var piece in props.Copies.Where(copy => copy.Model == CountryThings.Paddock))
        {
            var end = Vector3.Transform(new(0, 0, 0.5f), piece.Pose);
            Assert.Contains(props.Copies, other => Vector3.Distance(end, other.Model == CountryThings.Paddock ? Vector3.Transform(new(0, 0, -0.5f), other.Pose) : other.Position) < 0.1f);
        }
    }

    /// <summary>A fence that stops dead and starts again a few metres on would look unfinished.</summary>
    [Theory]
    [InlineData(6, false, 1)]
    [InlineData(6, true, 0)]
    [InlineData(30, false, 0)]
    public void A_short_gap_in_a_fence_has_a_gate(float gap, bool hasRoad, int gates)
    {
        PropList props = new();
        props.Row(CountryThings.Paddock, Vector3.Zero, new(12, 0, 0), 2);
        props.Row(CountryThings.Paddock, new(12 + gap, 0.2f, 0), new(24 + gap, 0.2f, 0), 2);
        props.CloseRows(p => hasRoad && MathF.Abs(p.X - 15) < 2);
        Assert.Equal(gates, props.Copies.Count(copy => copy.Model == Fences.Gate));
    }

    [Fact]
    public void Lamps_hang_between_houses_and_stand_elsewhere()
    {
        PropList props = new();
        foreach (float x in (ReadOnlySpan<float>)[1, 40]) props.Add(StreetLights.Street, new Vector3(x, 0, -6), variant: 6);
        HungLamps.Hang(props, [Houses(-20, -10), Houses(10, 20)]);
        Assert.Equal(new(1, 0, 0), Assert.Single(props.Copies, copy => copy.Model == StreetLights.Hung).Position);
        Assert.Equal(new(40, 0, -6), Assert.Single(props.Copies, copy => copy.Model == StreetLights.Street).Position);
        // Its ropes end in the wall between two windows.
        Assert.Equal([new(0, -10), new(0, 10)], props.Copies.Where(copy => copy.Model == StreetLights.Bracket).Select(copy => new Vector2(copy.Position.X, copy.Position.Z)).OrderBy(end => end.Y));
        Assert.All(props.Copies.Where(copy => copy.Model == StreetLights.Rope), rope => Assert.Equal((10 - StreetLights.BracketDeep) / 2, MathF.Abs(rope.Position.Z), 0.1f));

        static Solid Houses(float from, float to) => new([new(-9, from), new(9, from), new(9, to), new(-9, to)], 0, 15) { Windows = 4.5f };
    }

    [Fact]
    public void Nothing_stands_in_a_wall_or_in_another_thing()
    {
        PropList props = new();
        void Set(PropKind kind, float x, float z = 0, float y = 0) => props.Add(kind, new Vector3(x, y, z));
        Set(StreetThings.Tub, 0);
        Set(StreetThings.Cafe, 0.6f);
        Set(StopThings.All[0], 20);
        Set(StreetThings.Cafe, 21);
        Set(StreetThings.Tub, 2.2f);
        // A lamp through its shade.
        Set(StreetThings.Cafe, 30);
        Set(StreetLights.Street, 31.1f);
        // In a house, on its roof, in its arcade, and before its door.
        Set(StreetLights.Lantern, 50);
        Set(StreetLights.Lantern, 51, y: 9);
        Set(StreetThings.Tub, 52);
        Set(GardenThings.Porch, 50, 4.8f);
        props.Untangle([new([new(45, -5), new(55, -5), new(55, 5), new(45, 5)], 0, 10)], _ => 0);
        Assert.Equal(["café table 0.6", "bus shelter 20", "flower tub 2.2", "street lamp 31.1", "lantern 51", "flower tub 52", "porch 50"],
            props.Copies.Select(copy => FormattableString.Invariant($"{((PropKind)copy.Model).Name} {copy.Position.X:0.#}")));
    }

    [Fact]
    public void Tables_keep_apart_and_tubs_keep_off_posts()
    {
        PropList props = new();
        foreach (var (kind, x) in ((PropKind, float)[])[(StreetThings.Cafe, 0), (StreetThings.Cafe, 2.5f), (StreetThings.Cafe, 5), (StreetThings.Tub, 10), (StreetLights.Lantern, 11), (StreetThings.Tub, 13), (StreetThings.Tub, 14)])
            props.Add(kind, new Vector3(x, 0, 0));
        props.Spread();
        Assert.Equal([0, 5, 11, 14], props.Copies.Select(copy => copy.Position.X));
    }

    /// <summary>The first bench stands at a road, with flowers and a bin in its row; the other one on a square.</summary>
    [Fact]
    public void No_board_or_tub_stands_right_behind_a_bench_at_the_kerb()
    {
        PropList props = new();
        foreach (var (kind, x, z) in ((PropKind, float, float)[])[(StreetThings.Offers, 0.8f, -1.8f), (StreetThings.Menu, -2, -1.8f), (StreetThings.Tub, 0, -2.5f), (StreetThings.Bench, 0, 0), (StreetThings.Tub, 2.3f, 0),
            (StreetThings.Bin, -1.65f, 0), (StreetThings.Offers, 7, -1.8f), (StreetThings.Bench, 30, -9), (StreetThings.Tub, 30, -11),
            (StreetLights.Street, 50, 0), (StreetThings.Menu, 51, -1.8f), (StreetThings.Tub, 52, -1.8f)])
            props.Add(kind, new Vector3(x, 0, z));
        Kerbside.KeepApart(props, p => p.Y > 1);
        Assert.Equal([0, 2.3f, -1.65f, 7, 30, 30, 50, 52], props.Copies.Select(copy => copy.Position.X));
    }

    /// <summary>What rolls over the plain goes round what stands there.</summary>
    [Fact]
    public void Slim_things_are_passed_and_houses_left_alone()
    {
        PropList props = new();
        props.Add(StreetThings.Mail, new Vector3(5, 0, 5));
        PropSquares squares = new([.. props.Copies]);
        Assert.InRange(Vector2.Distance(squares.Beside(new(5.1f, 5), 0.4f), new(5, 5)), 0.4f, 1);
        Assert.Equal(new(8, 5), squares.Beside(new(8, 5), 0.4f));
    }
}
