using System.Numerics;
using Clipper2Lib;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Where cars play football: stripes of turf, boards with round corners and two gates, four masts of light, and a small stand.</summary>
public sealed class FootballGround(Blocks blocks)
{
    const float Half = FootballField.Width / 2, Long = FootballField.Length / 2, Aside = FootballField.Aside, Behind = FootballField.Behind, Corner = 11,
        Gate = 9, High = 1.05f, Stripe = 9;

    static readonly Facing Line = Facing.Plain(0xF0F2EA, 0.1f), Rail = Facing.Plain(0xF4F3EE, 0.2f), Steel = Facing.Plain(0x8A949A, 0.3f), Concrete = Facing.Plain(0xB9B4A8),
        Roof = Facing.Plain(0xF2F0EA), Flood = Facing.Plain(0xFFFBEA, 0, 8);
    static readonly int[] boards = [0xC8402F, 0xF4F3EE, 0x2F7FD0, 0xF4F3EE, 0xE2B33A, 0xF4F3EE, 0x2F8A5A, 0xF4F3EE], seats = [0xE2483A, 0x2F7FD0, 0xF0EDE4];

    readonly Site site = blocks.Site;

    public void Lay(PathsD area)
    {
        var around = Clipper.GetBounds(area);
        if (site.Plan.Anchors.FirstOrDefault(place => place.Kind == "Pitch" && new Bounds(new(around.Left(), around.Top()), new(around.Right(), around.Bottom())).Contains(place.Position)) is not { } place)
        {
            blocks.Floor(area, Paving.Lawn);
            return;
        }
        float turn = place.Heading * MathF.PI / 180;
        Vector2 ahead = new(MathF.Sin(turn), MathF.Cos(turn)), right = new(ahead.Y, -ahead.X);
        Vector2 At(float x, float z) => place.Position + right * x + ahead * z;
        var turf = Polygons.Area([At(-Half - Aside, -Long - Behind), At(Half + Aside, -Long - Behind), At(Half + Aside, Long + Behind), At(-Half - Aside, Long + Behind)]);
        for (float z = -Long - Behind; z < Long + Behind; z += Stripe)
        {
            float end = MathF.Min(z + Stripe, Long + Behind);
            var stripe = Polygons.Area([At(-Half - Aside, z), At(Half + Aside, z), At(Half + Aside, end), At(-Half - Aside, end)]);
            site.Mesh.Floor(stripe.Within(area), (int)MathF.Round((z + Long) / Stripe) % 2 == 0 ? Paving.Turf : Paving.DarkTurf);
        }
        var ways = Polygons.Area([At(-200, -Gate / 2), At(200, -Gate / 2), At(200, Gate / 2), At(-200, Gate / 2)]).Minus(turf).Within(area);
        // The stand closes the way behind it.
        ways = ways.Minus(Polygons.Area([At(Half + Aside, -Long), At(200, -Long), At(200, Long), At(Half + Aside, Long)]));
        blocks.Floor(ways, Paving.Path);
        var rest = area.Minus(turf).Minus(ways);
        // Mown to a straight edge it would be a sheet that lies in the meadow.
        blocks.Floor(rest, Paving.Grass);
        // Its ditches would be dark lines on which nothing grows. Masts and stand are out of the way.
        new Parcels(site, rest.Minus(turf.Grow(14)), ploughed: false).Grow();
        blocks.Scatter(rest.Grow(-4).Minus(turf.Grow(20)).Minus(ways.Grow(5)), 160, TreeKind.Plane, TreeKind.Bush);

        var pen = site.Pen(site.Mesh.On(place.Position, RoadSizes.KerbHeight), turn);
        Lines(pen.Soft);
        Boards(pen);
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) Mast(pen.Moved(new(x * (Half + Aside + 5), 0, z * (Long - 8))), x, z);
        Stand(pen.Moved(new(Half + Aside + 7, 0, 24)).Turned(MathF.PI / 2));
    }

    static void Lines(PropPen pen)
    {
        const float wide = 0.16f, up = 0.025f, box = 16, boxWide = 20;
        void Along(float x, float z0, float z1) => pen.Box(x, 0, (z0 + z1) / 2, wide, up, z1 - z0, Line);
        void Across(float z, float x0, float x1) => pen.Box((x0 + x1) / 2, 0, z, x1 - x0, up, wide, Line);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Along(side * Half, -Long, Long);
            Across(side * Long, -Half, Half);
            Across(side * (Long - box), -boxWide, boxWide);
            foreach (int edge in (ReadOnlySpan<int>)[-1, 1]) Along(edge * boxWide, side > 0 ? Long - box : -Long, side > 0 ? Long : -Long + box);
        }
        Across(0, -Half, Half);
        for (int i = 0; i < 32; i++)
        {
            var ((s0, c0), (s1, c1)) = (MathF.SinCos(i * MathF.Tau / 32), MathF.SinCos((i + 1) * MathF.Tau / 32));
            pen.Quad(new(9 * c0, up, 9 * s0), new(9 * c1, up, 9 * s1), new((9 + wide) * c1, up, (9 + wide) * s1), new((9 + wide) * c0, up, (9 + wide) * s0), Line);
            pen.Quad(new((9 + wide) * c0, up, (9 + wide) * s0), new((9 + wide) * c1, up, (9 + wide) * s1), new(9 * c1, up, 9 * s1), new(9 * c0, up, 9 * s0), Line);
        }
    }

    /// <summary>Once round the field; a ball rolls along the corners and not into them.</summary>
    void Boards(PropPen pen)
    {
        float wide = Half + Aside, deep = Long + Behind;
        List<Vector2> round = [];
        foreach (var (x, z, from) in ((int, int, float)[])[(1, 1, 0), (-1, 1, 90), (-1, -1, 180), (1, -1, 270)])
            for (int i = 0; i <= 6; i++)
            {
                var (sin, cos) = MathF.SinCos((from + i * 15) * MathF.PI / 180);
                round.Add(new(x * (wide - Corner) + Corner * cos, z * (deep - Corner) + Corner * sin));
            }
        int number = 0;
        for (int i = 0; i < round.Count; i++)
        {
            Vector2 a = round[i], b = round[(i + 1) % round.Count];
            // One drives in at the middle line, from both sides.
            foreach (var (p, q) in MathF.Abs(a.X - b.X) < 0.1f && MathF.Abs(a.Y - b.Y) > 20
                ? [(a, new Vector2(a.X, MathF.CopySign(Gate / 2, a.Y))), (new Vector2(a.X, MathF.CopySign(Gate / 2, b.Y)), b)] : ((Vector2, Vector2)[])[(a, b)])
                Board(pen, p, q, ref number);
        }
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) pen.Soft.Box(x * wide, 0, z * Gate / 2, 0.4f, 2.2f, 0.4f, Facing.Plain(0xE2B33A));
    }

    void Board(PropPen pen, Vector2 a, Vector2 b, ref int number)
    {
        int parts = Math.Max(1, (int)(Vector2.Distance(a, b) / 6));
        for (int i = 0; i < parts; i++)
        {
            Vector2 p = Vector2.Lerp(a, b, i / (float)parts), q = Vector2.Lerp(a, b, (i + 1f) / parts), along = q - p;
            var piece = pen.Moved(new((p.X + q.X) / 2, 0, (p.Y + q.Y) / 2)).Turned(MathF.Atan2(along.X, along.Y));
            piece.Soft.Box(0, 0, 0, 0.22f, High, along.Length(), Facing.Plain(boards[number++ % boards.Length], 0.15f));
            piece.Soft.Box(0, High, 0, 0.3f, 0.07f, along.Length(), Rail);
            var foot = piece.At(0, 0, 0);
            site.Block(new(foot.X, foot.Z), piece.Heading, 0.3f, along.Length() + 0.1f, foot.Y - 0.5f, foot.Y + High + 0.4f);
        }
    }

    void Mast(PropPen pen, int x, int z)
    {
        const float tall = 17;
        pen.Box(0, 0, 0, 0.7f, tall, 0.7f, Steel, 0.5f, 0.5f);
        var head = pen.Moved(new(0, tall, 0)).Turned(MathF.Atan2(-x, -z * 0.5f)).Soft;
        head.Box(0, -1, 0, 4.4f, 2.6f, 0.4f, Steel);
        for (int i = 0; i < 8; i++) head.Box(-1.5f + i % 4, -0.8f + i / 4 * 1.15f, 0.22f, 0.8f, 0.9f, 0.12f, Flood);
        site.Lamps.Add(new(pen.At(-x * 14, 0, -z * 12), new(1.5f, 1.5f, 1.35f), 26, Halo: false));
    }

    /// <summary>Five rows under a roof; its back is turned to the wind.</summary>
    void Stand(PropPen pen)
    {
        const float wide = 36, step = 0.9f;
        for (int row = 0; row < 5; row++)
        {
            pen.Box(0, 0, row * step, wide, 0.5f + row * 0.45f, step, Concrete);
            for (float x = -wide / 2 + 0.6f; x < wide / 2; x += 0.62f)
                if (MathF.Abs(x) > 0.9f) pen.Soft.Box(x, 0.5f + row * 0.45f, row * step, 0.46f, 0.42f, 0.4f, Facing.Plain(seats[(int)(x + 40) / 6 % seats.Length], 0.2f), 1, 0.7f);
        }
        pen.Box(0, 0, 5 * step, wide, 5.4f, 0.3f, Facing.Plain(0xD8D4C8));
        foreach (float x in (ReadOnlySpan<float>)[-wide / 2, -wide / 6, wide / 6, wide / 2]) pen.Soft.Bar(new(x, 0, 4.6f), new(x, 5.8f, -1.4f), 0.26f, Steel);
        pen.Soft.Box(0, 5.4f, 1.7f, wide + 2, 0.25f, 7, Roof, bottom: true);
        pen.Soft.Board(0, 4.5f, -1.85f, 9, 0.85f, Facing.Picture(CellRow.Sign, 0, Color.White, 1) with { P2 = site.Signs.Variant("KICK OFF") });
    }
}
