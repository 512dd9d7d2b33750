using System.Numerics;
using Clipper2Lib;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>A stadium as old cities have them: arches of brick outside, steel above, and rows full of people round the grass.</summary>
public sealed class Bowl(Blocks blocks)
{
    const int Parts = 48, Rows = 13;
    const float Near = 1.3f, High = 14.5f, Wall = 18.5f, Tunnel = 5;

    static readonly Vector2 field = new(54, 36), ring = new(84, 66);
    static readonly Facing Brick = Facing.Picture(CellRow.Ground, PictureSheet.BrickCell, Facing.Rgb(0x9C5440)), Steel = Facing.Plain(0x56706A, 0.15f), Concrete = Facing.Plain(0xB4AEA2),
        Step = Facing.Plain(0x8E8A82), Cream = Facing.Plain(0xE8DFC8), Roof = Facing.Plain(0x5E7E78, 0.15f), Dark = Facing.Plain(0x1C1E20), Flood = Facing.Plain(0xFFFBEA, 0, 9),
        Line = Facing.Plain(0xF0F2EA, 0.1f);
    static readonly int[] shirts = [0x2F5FA8, 0x2F5FA8, 0x2F5FA8, 0xF2F0EA, 0xF2F0EA, 0xE2B33A, 0xB8402F, 0x3A3E44, 0xC8B8A0];

    readonly Site site = blocks.Site;
    readonly Random dice = blocks.Site.Dice;

    public void Lay(PathsD area)
    {
        var around = Clipper.GetBounds(area);
        Bounds bounds = new(new(around.Left(), around.Top()), new(around.Right(), around.Bottom()));
        if (site.Plan.Anchors.FirstOrDefault(place => place.Kind == "Stadium" && bounds.Contains(place.Position)) is not { Position: var middle } place)
        {
            blocks.Floor(area, Paving.Forecourt);
            return;
        }
        var turf = Polygons.Area(Enumerable.Range(0, Parts).Select(i => middle + On(i, field)));
        for (int i = 0; i < 16; i++)
        {
            float x = middle.X - field.X + i * field.X / 8;
            site.Mesh.Floor(turf.Within(Polygons.Area(Draft.Box(x, middle.Y - 90, x + field.X / 8, middle.Y + 90))), i % 2 == 0 ? Paving.Turf : Paving.DarkTurf);
        }
        var lots = Lots(area, middle).ToList();
        foreach (var (outline, first) in lots) site.Mesh.Floor(outline, Paving.Lot with { Lies = Matrix3x2.CreateTranslation(-first) });
        blocks.Floor(area.Minus(turf).Minus([.. lots.SelectMany(lot => lot.Outline)]), Paving.Asphalt);
        Rim(area);
        float ground = site.Mesh.Ground(middle) + RoadSizes.KerbHeight;
        Marks(new(site.Detail, CityMesh.Up(middle, ground)));
        for (int i = 0; i < Parts; i++) Part(i, middle, ground);
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) Mast(middle + new Vector2(x * 66, z * 56), ground, middle);
        site.Lamps.Add(new(CityMesh.Up(middle, ground), new(1.5f, 1.5f, 1.35f), 30, Halo: false));
        Board(middle, ground, place.Name ?? "STADIUM");
    }

    /// <summary>Trees, lamps and flags between the pavement and the cars.</summary>
    void Rim(PathsD area)
    {
        const float apart = 13;
        foreach (var outline in area.Grow(-3))
        {
            Vector2[] line = [.. outline.ToVectors(), outline[0].ToVector()];
            int number = 0;
            for (float s = 6; s < Lines.Length(line) - 6; s += apart, number++)
            {
                var foot = site.Mesh.On(Lines.At(line, s).Position, RoadSizes.KerbHeight);
                if (number % 4 == 1) site.Props.Add(StreetLights.Lantern, foot);
                else if (number % 4 == 3) site.Props.Add(Flag, foot, 0.5f + 0.2f * dice.NextSingle(), 1, shirts[number / 4 % 2 * 5]);
                else
                {
                    site.Props.Plant(TreeKind.Plane, foot, 6 + 2 * dice.NextSingle(), dice);
                    site.Props.Add(StreetThings.TreePit, foot);
                }
            }
        }
    }

    /// <summary>Room for hundreds of cars beside the bowl, and between the lots of the plan.</summary>
    IEnumerable<(PathsD Outline, Vector2 First)> Lots(PathsD area, Vector2 middle)
    {
        const float apart = 22, wide = 2.7f, deep = 5.2f, aisle = 7, fewest = 4;
        var rows = site.Plan.Bays.Select(row => Polygons.Area(Draft.Box(row.First.X - 1, row.First.Y - deep - aisle, row.First.X + row.Count * row.Size.X + 1, row.First.Y + deep + aisle)));
        var free = rows.Aggregate(area.Grow(-aisle).Minus(Polygons.Area(Enumerable.Range(0, Parts).Select(i => middle + On(i, ring + new Vector2(2 * aisle))))), Polygons.Minus);
        var around = Clipper.GetBounds(free);
        for (float z = (float)around.Top() + deep; z < around.Bottom(); z += apart)
            for (float x = (float)around.Left(), from = x; x < around.Right() + wide; x += wide)
            {
                if (IsFree(x, z) && IsFree(x + wide, z)) continue;
                if (x - from >= fewest * wide) yield return (Polygons.Area(Draft.Box(from - 0.06f, z - deep, x + 0.06f, z + deep)), new(from, z));
                from = x + wide;
            }

        bool IsFree(float x, float z) => free.Contains(new Vector2(x, z - deep)) && free.Contains(new Vector2(x, z + deep));
    }

    static readonly PropKind Flag = new("flag pole", Prop.Parts(new Form(260, pen =>
    {
        pen.Lathe(0, 0, 7, Facing.Plain(0xD8DCDC, 0.3f), (0.08f, 0), (0.04f, 9));
        for (int i = 0; i < 6; i++)
        {
            float x = i * 0.4f, z = 0.12f * MathF.Sin(i * 1.2f), next = 0.12f * MathF.Sin((i + 1) * 1.2f);
            var cloth = Facing.Plain(i % 2 == 0 ? 0xFFFFFF : 0xE8E8E8).Tinted;
            pen.Quad(new(x, 7.3f, z), new(x + 0.4f, 7.3f, next), new(x + 0.4f, 8.8f, next), new(x, 8.8f, z), cloth);
            pen.Quad(new(x + 0.4f, 7.3f, next), new(x, 7.3f, z), new(x, 8.8f, z), new(x + 0.4f, 8.8f, next), cloth);
        }
    }))) { Size = new(0.2f, 8, 0.2f) };

    static Vector2 On(float part, Vector2 reach)
    {
        var (sin, cos) = MathF.SinCos(part * MathF.Tau / Parts);
        return new(reach.X * cos, reach.Y * sin);
    }

    /// <summary>At both ends and towards the street one drives in below the rows.</summary>
    static bool IsGate(int part) => part is 0 or Parts - 1 or Parts / 2 or Parts / 2 - 1 or Parts * 3 / 4 or Parts * 3 / 4 - 1;

    void Part(int i, Vector2 middle, float ground)
    {
        Vector2 a = On(i, field), b = On(i + 1, field), c = On(i + 1, ring), d = On(i, ring);
        Vector3 P(Vector2 at, float up) => CityMesh.Up(middle + at, ground + up);
        bool gate = IsGate(i);
        float foot = gate ? Tunnel : 0;
        var mesh = site.Mesh;
        // Rows rise outwards, each a seat higher; below a gate they begin over its roof.
        for (int row = 0; row < Rows; row++)
        {
            float from = row / (float)Rows, to = (row + 1f) / Rows * 0.86f, low = Height(row), high = Height(row + 1);
            from *= 0.86f;
            if (gate && high < Tunnel + 0.4f) continue;
            Vector2 p = Vector2.Lerp(a, d, from), q = Vector2.Lerp(b, c, from), r = Vector2.Lerp(b, c, to), s = Vector2.Lerp(a, d, to);
            mesh.Quad(P(q, low), P(p, low), P(p, high), P(q, high), Step);
            mesh.Quad(P(p, high), P(s, high), P(r, high), P(q, high), Concrete);
            People(P, p, q, high, r - q);
        }
        Vector2 back = Vector2.Lerp(a, d, 0.86f), next = Vector2.Lerp(b, c, 0.86f);
        mesh.Quad(P(next, High), P(back, High), P(back, Wall), P(next, Wall), Cream);
        Outside(P, d, c, foot, i);
        // The roof over the upper rows, on a row of posts.
        Vector2 brim = Vector2.Lerp(a, d, 0.42f), rim = Vector2.Lerp(b, c, 0.42f);
        mesh.Quad(P(brim, Wall + 1.6f), P(d * 1.01f, Wall), P(c * 1.01f, Wall), P(rim, Wall + 1.6f), Roof);
        mesh.Quad(P(rim, Wall + 1.3f), P(c * 1.01f, Wall - 0.2f), P(d * 1.01f, Wall - 0.2f), P(brim, Wall + 1.3f), Steel);
        mesh.Quad(P(rim, Wall + 0.7f), P(brim, Wall + 0.7f), P(brim, Wall + 1.6f), P(rim, Wall + 1.6f), Cream);
        if (i % 2 == 0) new PropPen(mesh, Vector3.Zero).Bar(P(Vector2.Lerp(a, d, 0.62f), Height(9)), P(Vector2.Lerp(a, d, 0.62f), Wall + 1), 0.4f, Steel);
        if (!gate) { site.Solids.Add(new([middle + a, middle + d, middle + c, middle + b], ground - 1, ground + 8)); return; }
        // The way through, with light at its roof.
        mesh.Quad(P(a, Tunnel), P(b, Tunnel), P(c, Tunnel), P(d, Tunnel), Cream);
        mesh.Quad(P(b, Tunnel), P(a, Tunnel), P(a, Tunnel + 1.2f), P(b, Tunnel + 1.2f), Cream);
        foreach (var (near, far, side) in ((Vector2, Vector2, int)[])[(a, d, i - 1), (c, b, i + 1)])
            if (!IsGate((side + Parts) % Parts)) { mesh.Quad(P(near, 0), P(far, 0), P(far, Tunnel), P(near, Tunnel), Brick, default, new(10, 1.6f)); }
        site.Lamps.Add(new(P((a + c) / 2, 0), new(0.9f, 0.75f, 0.5f), 9, Halo: false));
    }

    static float Height(int row) => Near + (High - Near) * row / Rows;

    void People(Func<Vector2, float, Vector3> at, Vector2 from, Vector2 to, float high, Vector2 back)
    {
        float length = Vector2.Distance(from, to);
        for (float s = 0.4f; s < length; s += 0.72f)
        {
            if (dice.NextSingle() < 0.22f) continue;
            var place = Vector2.Lerp(from, to, s / length) + back * 0.45f;
            var pen = new PropPen(site.Detail, at(place, high), MathF.Atan2(back.X, back.Y));
            // Nobody sees them from behind.
            void Show(float wide, float low, float high, Facing facing)
            {
                pen.Quad(new(-wide, low, -0.15f), new(wide, low, -0.15f), new(wide * 0.85f, high, -0.12f), new(-wide * 0.85f, high, -0.12f), facing);
                pen.Quad(new(-wide * 0.85f, high, -0.12f), new(wide * 0.85f, high, -0.12f), new(wide * 0.85f, high, 0.15f), new(-wide * 0.85f, high, 0.15f), facing);
            }
            Show(0.23f, 0, 0.95f, Facing.Plain(shirts[dice.Next(shirts.Length)]));
            Show(0.1f, 0.97f, 1.21f, Facing.Plain(dice.Next(3) == 0 ? 0x8A5A3E : 0xE0B090));
        }
    }

    void Outside(Func<Vector2, float, Vector3> at, Vector2 a, Vector2 b, float foot, int number)
    {
        const float band = 11;
        var mesh = site.Mesh;
        float length = Vector2.Distance(a, b);
        mesh.Quad(at(a, foot), at(b, foot), at(b, band), at(a, band), Brick, default, new(length / 3, (band - foot) / 3));
        mesh.Quad(at(a, band), at(b, band), at(b, Wall), at(a, Wall), Steel);
        mesh.Quad(at(a * 1.006f, band - 0.5f), at(b * 1.006f, band - 0.5f), at(b * 1.006f, band + 0.3f), at(a * 1.006f, band + 0.3f), Cream);
        Vector2 along = (b - a) / length, out_ = new Vector2(along.Y, -along.X) * 0.04f, middle = (a + b) / 2 + out_;
        // Arches: dark, with a light edge.
        if (foot == 0)
            foreach (var (wide, low, high, facing, more) in ((float, float, float, Facing, float)[])[(3.6f, 0, 6.6f, Cream, 1), (3, 0, 6.2f, Dark, 2)])
            {
                Vector2 left = middle - along * wide / 2 + out_ * more, right = middle + along * wide / 2 + out_ * more;
                site.Detail.Quad(at(left, low), at(right, low), at(right, high), at(left, high), facing);
                site.Detail.Quad(at(left, high), at(right, high), at(right - along * wide * 0.25f, high + 1), at(left + along * wide * 0.25f, high + 1), facing);
            }
        for (float y = band + 1.6f; y < Wall - 0.5f; y += 1.7f)
            site.Detail.Quad(at(a * 1.004f, y), at(b * 1.004f, y), at(b * 1.004f, y + 0.9f), at(a * 1.004f, y + 0.9f), number % 4 < 3 ? Facing.Plain(0x8FA8A4, 0.5f, 0.8f) : Cream);
    }

    void Marks(PropPen pen)
    {
        void Across(float x, float z, float wide, float deep) => pen.Box(x, 0, z, wide, 0.025f, deep, Line);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) { Across(0, side * 25, 74, 0.16f); Across(side * 37, 0, 0.16f, 50); Across(side * 26, 0, 0.16f, 26); }
        Across(0, 0, 0.16f, 50);
        for (int i = 0; i < 28; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 28);
            var (sin2, cos2) = MathF.SinCos((i + 1) * MathF.Tau / 28);
            pen.Bar(new(8 * cos, 0, 8 * sin), new(8 * cos2, 0, 8 * sin2), 0.05f, Line);
        }
    }

    void Mast(Vector2 at, float ground, Vector2 middle)
    {
        var to = Vector2.Normalize(middle - at);
        var pen = new PropPen(site.Mesh, CityMesh.Up(at, ground), MathF.Atan2(to.X, to.Y));
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(x * 1.4f, 0, z * 1.4f), new(x * 0.7f, 38, z * 0.7f), 0.3f, Steel);
        for (int y = 4; y < 38; y += 6) pen.Box(0, y, 0, 2.8f - y * 0.035f, 0.2f, 2.8f - y * 0.035f, Steel, bottom: true);
        pen.Box(0, 36, 0.9f, 9, 6.5f, 0.4f, Steel, bottom: true);
        for (int row = 0; row < 4; row++)
            for (int column = 0; column < 6; column++) pen.Box(-3.7f + column * 1.48f, 36.4f + row * 1.5f, 1.2f, 1.1f, 1.1f, 0.2f, Flood, bottom: true);
        site.Block(at, pen.Heading, 3, 3, ground - 1, ground + 10);
    }

    /// <summary>The name over the gate to the street, and the score over the far rows.</summary>
    void Board(Vector2 middle, float ground, string name)
    {
        var words = Facing.Picture(CellRow.Sign, 0, Color.White, 1) with { P2 = site.Signs.Variant(name) };
        var pen = new PropPen(site.Mesh, CityMesh.Up(middle + new Vector2(0, -ring.Y - 0.8f), ground));
        pen.Box(0, 11.6f, 0.2f, 31, 5.2f, 0.5f, Dark, bottom: true);
        pen.Board(0, 11.9f, -0.1f, 30, 4.6f, words);
    }
}
