using System.Numerics;

namespace Quarv.Content;

public static partial class Landmarks
{
    static readonly Facing Chalk = Facing.Picture(CellRow.Blank, 0, Facing.Rgb(0xF6F0E2)).Floodlit(0.16f),
        Shingle = Facing.Picture(CellRow.Ground, 3, Facing.Rgb(0x8E5A46)),
        Masonry = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xC9BB9E)).Floodlit(0.12f), Oak = Facing.Plain(0x5A3A26),
        Dressed = Facing.Plain(0xF5F2EA).Floodlit(0.22f);

    /// <summary>A white nave between buttresses, and before it a tower with a clock whose pointed roof one sees from every road.</summary>
    static void Church(PropPen pen)
    {
        const float half = 5.5f, eaves = 8, ridge = 15.2f, back = 20, bay = 5.5f;
        // On a slope its foundations show.
        foreach (var (z, wide, deep) in ((float, float, float)[])[(8, 11.5f, 24.5f), (23, 7.6f, 6.6f), (-7, 7.7f, 7.7f)])
            pen.Box(0, -2, z, wide, 2.9f, deep, Masonry);
        pen.Box(0, 0, 8, 2 * half, eaves, 24, Chalk);
        Saddle(pen, -4, back, half, eaves, ridge);
        pen.Box(0, 0, 22.8f, 7, 6.2f, 5.8f, Chalk);
        Saddle(pen, 20, 25.7f, 3.5f, 6.2f, 10.8f);
        Lancet(pen.Turned(MathF.PI), 0, 2, -25.7f, 1.7f, 4.2f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            var wall = pen.Turned(-side * MathF.PI / 2);
            for (int i = 0; i < 4; i++) Lancet(wall, side * (i * bay - 0.2f), 2.3f, -half, 1.5f, 4.6f);
            for (int i = 0; i < 5; i++)
            {
                var buttress = pen.Moved(new(side * half, 0, (i - 0.5f) * bay - 0.2f));
                buttress.Box(side * 0.45f, -1, 0, 1.1f, 4.6f, 0.85f, Chalk);
                buttress.Box(side * 0.25f, 3.6f, 0, 0.7f, 2.4f, 0.75f, Chalk);
                Weathering(buttress, side, 0.78f, 3.6f, 0.54f);
                Weathering(buttress, side, 0.42f, 6, 0.5f);
            }
            pen.Soft.Box(side * (half + 0.08f), eaves - 0.45f, 8, 0.3f, 0.35f, 24.2f, Dressed);
        }
        Belfry(pen.Moved(new(0, 0, -7)));
        Porch(pen);
    }

    /// <summary>The slanting stone on a step of a buttress.</summary>
    static void Weathering(PropPen pen, int side, float x, float y, float wide)
    {
        const float half = 0.46f, rise = 0.5f;
        float out_ = side * (x + wide / 2), in_ = side * (x - wide / 2);
        Vector3 a = new(out_, y, side * half), b = a with { Z = -a.Z }, c = new(in_, y + rise, b.Z), d = c with { Z = a.Z };
        pen.Soft.Quad(b, a, d, c, Masonry, default, new(0.5f, 0.4f));
        pen.Soft.Triangle(new(in_, y, side * half), d, a, Dressed);
        pen.Soft.Triangle(new(in_, y, -side * half), b, c, Dressed);
    }

    /// <summary>A tiled roof over walls that end in gables.</summary>
    static void Saddle(PropPen pen, float front, float back, float half, float eaves, float ridge)
    {
        const float over = 0.55f, tile = 2, coping = 0.3f;
        float drop = over * (ridge - eaves) / half, slope = new Vector2(half + over, ridge - eaves + drop).Length() / tile;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 a = new(side * (half + over), eaves - drop, side > 0 ? front : back), b = a with { Z = side > 0 ? back : front },
                c = new(0, ridge, b.Z), d = new(0, ridge, a.Z);
            pen.Quad(a, b, c, d, Shingle, default, new((back - front) / tile, slope));
            pen.Soft.Quad(b, a, d, c, Facing.Plain(0x8A745C));
        }
        foreach (float z in (ReadOnlySpan<float>)[front, back])
        {
            int way = z == front ? 1 : -1;
            pen.Triangle(new(-way * half, eaves, z), new(way * half, eaves, z), new(0, ridge, z), Chalk);
            // Stone ends the tiles.
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                pen.Soft.Bar(new(side * (half + over), eaves - drop + 0.1f, z), new(0, ridge + 0.12f, z), coping, Dressed);
        }
    }

    static void Belfry(PropPen pen)
    {
        const float half = 3.5f, top = 21;
        pen.Box(0, 0, 0, 2 * half, top, 2 * half, Chalk, 0.96f, 0.96f);
        for (int side = 0; side < 4; side++)
        {
            var face = pen.Turned(side * MathF.PI / 2);
            Lancet(face, 0, 15.9f, -half + 0.06f, 1.7f, 3.6f);
            for (int i = 0; i < 5; i++) face.Soft.Box(0, 16.1f + i * 0.5f, -half - 0.14f, 1.6f, 0.1f, 0.14f, Oak);
            if (side > 0) Lancet(face, 0, 7.6f, -half - 0.02f, 0.7f, 2.2f);
            Clock(face, 12.9f, -half - 0.1f);
            // Dressed stones, long and short in turn.
            for (int i = 0; i < 15; i++)
                face.Soft.Box(0.3f - half + 0.004f * i, 0.9f + i * 1.32f, 0.29f - half + 0.008f * i, i % 2 == 0 ? 1.1f : 0.7f, 0.72f, 0.7f, Masonry);
        }
        foreach (float y in (ReadOnlySpan<float>)[10.6f, 15.1f]) pen.Soft.Box(0, y, 0, 7.3f, 0.28f, 7.3f, Dressed);
        pen.Soft.Box(0, top - 0.7f, 0, 6.9f, 0.7f, 6.9f, Dressed, 1.1f, 1.1f);
        pen.Box(0, top, 0, 7.7f, 0.4f, 7.7f, Dressed, bottom: true);
        Spire(pen, top + 0.4f);
    }

    /// <summary>Four sides below, eight above.</summary>
    static void Spire(PropPen pen, float foot)
    {
        const float half = 3.75f, waist = 3.4f, tall = 15.5f, tile = 2;
        Vector3 tip = new(0, foot + tall, 0);
        const float cut = 0.42f * half;
        for (int side = 0; side < 4; side++)
        {
            var face = pen.Turned(side * MathF.PI / 2);
            float out_ = half * 0.74f;
            Vector3 a = new(-half, foot, -half), b = a with { X = half }, c = new(cut * 0.74f, foot + waist, -out_), d = c with { X = -c.X },
                next = new(out_, c.Y, -c.X);
            face.Quad(a, b, c, d, Shingle, default, new(half * 2 / tile, waist / tile));
            face.Quad(b, next, c, c, Shingle, default, new(1.4f, waist / tile));
            face.Quad(d, c, tip, tip, Shingle, default, new(1.5f, tall / tile));
            face.Quad(c, next, tip, tip, Shingle, default, new(1.5f, tall / tile));
        }
        pen.Lathe(0, 0, 8, Gold, (0.05f, foot + tall - 0.5f), (0.4f, foot + tall), (0.05f, foot + tall + 0.6f), (0.04f, foot + tall + 2.4f));
        pen.Soft.Box(0, foot + tall + 1.5f, 0, 0.9f, 0.12f, 0.08f, Gold);
    }

    /// <summary>Dressed, with a golden rim, twelve marks and two hands.</summary>
    static void Clock(PropPen pen, float high, float z)
    {
        const float radius = 1.35f;
        pen.Board(0, high - radius - 0.16f, z, 2 * radius + 0.32f, 2 * radius + 0.32f, Gold, round: true);
        pen.Board(0, high - radius, z - 0.03f, 2 * radius, 2 * radius, Facing.Plain(0xFFF8E6, 0, 1.2f), round: true);
        for (int i = 0; i < 12; i++) Hand(i * MathF.PI / 6, radius * 0.76f, radius * 0.94f, i % 3 == 0 ? 0.16f : 0.09f);
        Hand(5.24f, -0.2f, radius * 0.55f, 0.15f);
        Hand(1.05f, -0.25f, radius * 0.85f, 0.1f);

        void Hand(float turn, float from, float to, float wide)
        {
            var (sin, cos) = MathF.SinCos(turn);
            pen.Soft.Bar(new(from * sin, high + from * cos, z - 0.06f), new(to * sin, high + to * cos, z - 0.06f), wide, Steel);
        }
    }

    /// <summary>The way in through the tower.</summary>
    static void Porch(PropPen pen)
    {
        const float front = -10.5f;
        for (int i = 0; i < 3; i++)
            pen.Soft.Box(0, -0.4f, front - 0.9f + i * 0.35f, 5.6f - i * 0.5f, 0.54f + 0.14f * i, 2.4f - i * 0.7f, Masonry);
        Facing[] arches = [Masonry, Dressed, Masonry, Oak];
        for (int i = 0; i < arches.Length; i++) Arch(pen, 0, 0.35f, front - i * 0.1f, 4.2f - i * 0.55f, 5.6f - i * 0.55f, 0.5f, arches[i]);
        pen.Soft.Box(0, 0.35f, front - 0.57f, 0.08f, 3, 0.1f, Steel);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (float y in (ReadOnlySpan<float>)[0.9f, 2.6f]) pen.Soft.Box(side * 0.65f, y, front - 0.56f, 0.9f, 0.1f, 0.08f, Steel);
        // A round window over it.
        pen.Board(0, 6.9f, front - 0.1f, 2.8f, 2.8f, Dressed, round: true);
        pen.Board(0, 7.15f, front - 0.14f, 2.3f, 2.3f, Stained, round: true);
        for (int i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            pen.Soft.Bar(new(1.15f * cos, 8.3f + 1.15f * sin, front - 0.18f), new(-1.15f * cos, 8.3f - 1.15f * sin, front - 0.18f), 0.1f, Dressed);
        }
    }
}
