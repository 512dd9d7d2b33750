using System.Numerics;

namespace Quarv.Content;

/// <summary>What masons built for centuries.</summary>
public static partial class Landmarks
{
    /// <summary>Candles burn behind it.</summary>
    static readonly Facing Stained = Facing.Plain(0x5A4634, 0.7f, 2.4f);

    /// <summary>Two towers towards the gate, a long roof, a spire over the crossing.</summary>
    static void Cathedral(PropPen pen)
    {
        pen.Box(0, 0, 6, 17, 22, 62, Sandstone);
        pen.Box(0, 22, 6, 18, 11, 63, Slate, 0.02f, 1);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 12.5f, 0, 6, 8, 11, 56, Sandstone);
            pen.Box(side * 12, 11, 6, 8, 4, 56, Slate, 0.1f, 1);
            var aisle = pen.Turned(-side * MathF.PI / 2);
            for (float z = -18; z <= 32; z += 7)
            {
                pen.Box(side * 17, 0, z, 2.2f, 13, 1.3f, Sandstone, 0.6f, 1);
                pen.Bar(new(side * 16.8f, 12.5f, z), new(side * 8.5f, 19, z), 0.7f, Sandstone);
                if (z >= 30) continue;
                Lancet(aisle, side * (z + 3.5f), 2, -16.5f, 2.4f, 7.4f);
                Lancet(aisle, side * (z + 3.5f), 13.6f, -8.5f, 2.6f, 7);
            }
            Tower(pen.Moved(new(side * 9.5f, 0, -28)), 10, 42, 24);
            // The two arms of the cross.
            Lancet(aisle, side * 16, 4, -22, 5, 13);
        }
        pen.Box(0, 0, -27, 10, 26, 9, Sandstone);
        pen.Box(0, 26, -27, 10, 6, 9, Slate, 0.02f, 1);
        Portal(pen);
        pen.Box(0, 0, 16, 44, 20, 13, Sandstone);
        pen.Box(0, 20, 16, 45, 10, 14, Slate, 1, 0.02f);
        pen.Box(0, 30, 16, 5, 8, 5, Sandstone);
        pen.Box(0, 38, 16, 5.6f, 34, 5.6f, Facing.Plain(0x5E8F84, 0.15f), 0.02f, 0.02f);
        pen.Lathe(0, 37, 14, Sandstone, (9, 0), (9, 17), (0, 17));
        pen.Lathe(0, 37, 14, Slate, (9.4f, 17), (0, 26));
    }

    static void Lanterns(Site site, PropPen pen, float aside, float ahead)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) site.Props.Add(StreetLights.Lantern, pen.At(side * aside, 0, ahead));
    }

    /// <summary>Steps, arches within arches, and a round window over them.</summary>
    static void Portal(PropPen pen)
    {
        const float front = -31.5f;
        for (int i = 0; i < 3; i++) pen.Soft.Box(0, 0, front - 0.8f + i * 0.3f, 9 - i * 0.8f, 0.12f * (i + 1), 2 - i * 0.6f, White);
        Facing[] arches = [White, Sandstone, White, Facing.Plain(0x5A3A26)];
        for (int i = 0; i < arches.Length; i++) Arch(pen, 0, 0, front - i * 0.1f, 6.6f - i * 0.9f, 10 - i * 0.9f, 0.5f, arches[i]);
        pen.Soft.Box(0, 0, front - 0.33f, 0.12f, 6.2f, 0.5f, Facing.Plain(0x38241A));
        for (int i = 0; i < 2; i++)
            pen.Board(0, 13 + i * 0.6f, front - 0.1f - i * 0.05f, 7.6f - i * 1.2f, 7.6f - i * 1.2f, i == 0 ? White : Stained, round: true);
        for (int i = 0; i < 6; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.PI / 6);
            pen.Soft.Bar(new(3.1f * c, 16.8f + 3.1f * s, front - 0.2f), new(-3.1f * c, 16.8f - 3.1f * s, front - 0.2f), 0.16f, White);
        }
    }

    static void Tower(PropPen pen, float wide, float tall, float spire)
    {
        pen.Box(0, 0, 0, wide, tall, wide, Sandstone);
        for (int side = 0; side < 4; side++)
        {
            var face = pen.Turned(side * MathF.PI / 2);
            foreach (float y in (ReadOnlySpan<float>)[tall * 0.25f, tall * 0.5f, tall * 0.76f])
                foreach (float x in (ReadOnlySpan<float>)[-0.22f, 0.22f]) Lancet(face, x * wide, y, -wide / 2, 1.7f, tall * 0.19f);
            face.Box(-wide / 2, 0, -wide / 2, 1.8f, tall * 0.74f, 1.8f, Sandstone, 0.7f, 0.7f);
            face.Box(-wide * 0.45f, tall + 1, -wide * 0.45f, 1.4f, 6, 1.4f, Sandstone, 0.05f, 0.05f);
        }
        foreach (float y in (ReadOnlySpan<float>)[tall * 0.25f, tall * 0.5f, tall * 0.76f])
            pen.Box(0, y - 1.6f, 0, wide + 0.8f, 0.6f, wide + 0.8f, White);
        pen.Box(0, tall, 0, wide + 1, 1, wide + 1, White);
        pen.Box(0, tall + 1, 0, wide * 0.9f, spire, wide * 0.9f, Slate, 0.02f, 0.02f);
    }

    /// <summary>A window with a pointed arch and a frame of stone, in a wall that one sees looking along z.</summary>
    static void Lancet(PropPen pen, float x, float y, float z, float wide, float tall)
    {
        Arch(pen.Soft, x, y - 0.3f, z, wide + 0.7f, tall + 0.7f, 0.3f, Dressed);
        Arch(pen.Soft, x, y, z, wide, tall, 0.4f, Stained);
        if (wide > 2) pen.Soft.Box(x, y, z, 0.16f, tall * 0.9f, 0.5f, Dressed);
    }

    static void Arch(PropPen pen, float x, float y, float z, float wide, float tall, float deep, Facing s)
    {
        float shoulder = tall - wide * 0.8f;
        pen.Box(x, y, z, wide, shoulder, deep, s);
        pen.Box(x, y + shoulder, z, wide, wide * 0.45f, deep, s, 0.62f, 1);
        pen.Box(x, y + shoulder + wide * 0.45f, z, wide * 0.62f, wide * 0.35f, deep, s, 0.04f, 1);
    }

    /// <summary>A keep and round towers behind a battlemented wall; one drives in from the south.</summary>
    static void Castle(PropPen pen)
    {
        Facing stone = Facing.Picture(CellRow.Ground, 2, Facing.Rgb(0xC4B9A2)).Floodlit(0.3f), slate = Slate.Floodlit(0.15f),
            redTiles = Tiles(0xC84A38), slateTiles = Tiles(0x6B7A86);
        const int corners = 7;
        const float reach = 32, tall = 11, thick = 2.6f, gate = 3.4f;
        Vector3 Corner(int i) => new(reach * MathF.Sin(i * MathF.Tau / corners), 0, reach * MathF.Cos(i * MathF.Tau / corners));
        for (int i = 0; i < corners; i++)
        {
            Vector3 a = Corner(i), b = Corner(i + 1);
            var wall = pen.Moved((a + b) / 2).Turned(MathF.Atan2(b.X - a.X, b.Z - a.Z));
            float length = Vector3.Distance(a, b);
            if (i == corners / 2)
            {
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                    wall.Box(0, 0, side * (length / 4 + gate / 2), thick * 1.6f, tall + 2, length / 2 - gate, stone);
                wall.Box(0, 5.5f, 0, thick * 1.6f, tall - 3.5f, gate * 2, stone, bottom: true);
                // The gate is drawn up.
                for (float z = -gate + 0.5f; z < gate; z += 0.8f) wall.Box(0, 4.6f, z, 0.16f, 1.2f, 0.16f, Steel, 0.2f, 0.2f, bottom: true);
                foreach (int side in (ReadOnlySpan<int>)[-1, 1]) wall.Box(-thick * 0.85f * side, 7.4f, 0, 0.2f, 3.4f, 2.4f, side > 0 ? Red : Gold);
            }
            else wall.Box(0, 0, 0, thick, tall, length, stone);
            for (float z = -length / 2 + 5; z < length / 2 - 4; z += 2.2f)
                wall.Box(thick * -0.35f, i == corners / 2 ? tall + 2 : tall, z, 0.8f, 1.3f, 1.2f, stone);
            RoundTower(pen, a.X, a.Z, 5, i % 2 == 0 ? 30 : 23, stone, i % 2 == 0 ? redTiles : slateTiles);
        }
        pen.Box(0, 0, 6, 20, 32, 16, stone);
        pen.Box(0, 32, 6, 21, 10, 17, slate, 1, 0.03f);
        foreach (int side in (ReadOnlySpan<int>)[0, 1])
        {
            var front = pen.Moved(new(0, 0, 6)).Turned(side * MathF.PI);
            foreach (float x in (ReadOnlySpan<float>)[-5, 0, 5])
                foreach (float y in (ReadOnlySpan<float>)[8, 15.5f, 23]) Lancet(front, x, y, -8, 1.6f, 4.4f);
            Arch(front.Soft, 0, 0, -8.1f, 3.4f, 5.4f, 0.3f, Facing.Plain(0x5A3A26));
        }
        RoundTower(pen, -11, 2, 6.5f, 58, stone, redTiles);
        RoundTower(pen, 11, 12, 5, 45, stone, slateTiles);
        pen.Bar(new(-11, 74, 2), new(-11, 84, 2), 0.3f, Steel);
        pen.Box(-8, 80, 2, 6, 3.4f, 0.1f, Gold);
    }

    /// <summary>For towers. Against a low sun and by night they would be black shapes without the lamps at the foot of the wall.</summary>
    public static Facing Tiles(int rgb) => Facing.Picture(CellRow.Ground, 3, Facing.Rgb(rgb)).Floodlit(0.16f);

    public static void RoundTower(PropPen pen, float x, float z, float radius, float tall, Facing stone, Facing roof)
    {
        const int sides = 14;
        pen.Lathe(x, z, sides, stone, (radius * 1.12f, 0), (radius, 3), (radius, tall - 3), (radius * 1.2f, tall - 2),
            (radius * 1.2f, tall), (radius * 1.3f, tall));
        Vector3 middle = new(x, tall, z), tip = middle + radius * 2.6f * Vector3.UnitY;
        for (int k = 0; k < sides; k++) TiledSide(pen, middle + Eave(k), middle + Eave(k + 1), tip, tip, roof, round: true);
        for (int i = 0; i < 4; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.PI / 2);
            pen.Box(x + s * radius, tall * 0.6f, z + c * radius, 0.9f, 2, 0.9f, DarkGlass);
        }

        Vector3 Eave(int k)
        {
            var (s, c) = MathF.SinCos(k * MathF.Tau / sides);
            return radius * 1.3f * new Vector3(c, 0, s);
        }
    }

    /// <summary>One side of a roof, from its eaves up: rows of tiles lie level, and are cut where it meets the next.</summary>
    static void TiledSide(PropPen pen, Vector3 a, Vector3 b, Vector3 c, Vector3 d, Facing tiles, bool round = false)
    {
        const float cell = 2;
        Vector3 middle = (a + b) / 2, rise = (c + d) / 2 - middle, along = Vector3.Normalize(b - a), up = Vector3.Normalize(rise), normal = Vector3.Cross(up, along);
        // Round a tower light changes softly.
        float bend = round ? up.Y / new Vector2(rise.X, rise.Z).Length() : 0;
        (Vector3, Vector3, Vector2, float) Corner(Vector3 p)
        {
            Vector2 at = new(Vector3.Dot(p - middle, along), Vector3.Dot(p - middle, up));
            return (p, Vector3.Normalize(normal + bend * at.X * along), at / cell, 1);
        }
        pen.Quad([Corner(a), Corner(b), Corner(c), Corner(d)], tiles);
    }

    /// <summary>A ridge along x between two gentle hips.</summary>
    public static void HippedRoof(PropPen pen, float y, float width, float height, float depth, float ridge, Facing tiles)
    {
        // From below one would look past the wall at the sky.
        pen.Box(0, y, 0, width, 0.1f, depth, Facing.Plain(0xB8A488), bottom: true);
        Vector3 front = new(width / 2, y + 0.1f, -depth / 2), end = new(ridge / 2, y + height, 0), top = end with { X = -end.X };
        foreach (var half in (ReadOnlySpan<PropPen>)[pen, pen.Turned(MathF.PI)])
        {
            TiledSide(half, front with { X = -front.X }, front, end, top, tiles);
            TiledSide(half, front, front with { Z = -front.Z }, end, end, tiles);
        }
    }
}
