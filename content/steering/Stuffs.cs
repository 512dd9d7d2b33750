/*
 * Gives each material as a function from a point on the wheel or pedal to its colour, gloss and,
 * for leather, a small tilt. Colours are converted once, when the material is made, and the
 * returned function only scales or mixes them. Irregular surfaces come from Noise, which blends
 * the fixed numbers that Die gives to whole grid points, so the same point gets the same look at
 * each drawing.
 */
using System.Numerics;

namespace Quarv.Content;

/// <summary>What wheels and pedals are made of.</summary>
static class Stuffs
{
    public static Func<Vector2, Stuff> Plain(int colour, float gloss = 0.3f) => Always(new(Facing.Light(colour), gloss));
    public static Func<Vector2, Stuff> Glowing(int colour) => Always(new(Facing.Light(colour), 0, Glow: 1));

    static Func<Vector2, Stuff> Always(Stuff stuff) => _ => stuff;

    public static Func<Vector2, Stuff> Leather(int colour, float gloss = 0.22f)
    {
        var skin = Facing.Light(colour);
        return at =>
        {
            float grain = Noise(at * 62) - 0.5f;
            // The second noise is read elsewhere, at an offset of (31, 7), so that the two
            // directions of the tilt do not rise and fall together. Each stays within 0.11 of
            // level.
            return new(skin * (0.94f + 0.2f * Noise(at * 9)), gloss, new Vector2(grain, Noise(at * 62 + new Vector2(31, 7)) - 0.5f) * 0.22f);
        };
    }

    /// <summary>Leather with small holes, along a ring.</summary>
    public static Func<Vector2, Stuff> Perforated(int colour, float radius)
    {
        var leather = Leather(colour);
        return at =>
        {
            var stuff = leather(at);
            const float Step = 0.03f;
            float along = MathF.Atan2(at.X, -at.Y) * radius / Step, across = (at.Length() - radius) / Step;
            // Half a cell more puts the middle of a row right on the radius: there across becomes
            // 0.5 and the cell's height 0.
            across += 0.5f;
            // Every other row moves by half a cell, so the holes stand staggered. The test for odd
            // rows also holds for negative ones, inside the radius.
            if (((int)MathF.Floor(across) & 1) != 0) along += 0.5f;
            Vector2 cell = new(along - MathF.Floor(along) - 0.5f, across - MathF.Floor(across) - 0.5f);
            return cell.Length() < 0.21f ? new(stuff.Colour * 0.25f, 0) : stuff;
        };
    }

    public static Func<Vector2, Stuff> Suede(int colour)
    {
        var skin = Facing.Light(colour);
        return at => new(skin * (0.72f + 0.45f * Noise(at * 26) + 0.22f * Noise(at * 90)), 0.02f);
    }

    /// <summary>Grown along a ring, under lacquer.</summary>
    public static Func<Vector2, Stuff> Wood(int light, int dark, bool isRound = true)
    {
        var (bright, deep) = (Facing.Light(light), Facing.Light(dark));
        return at =>
        {
            // The angle without its sign mirrors the grain left and right, so no seam shows at the
            // bottom, where it jumps from half a turn to minus half a turn.
            var along = isRound ? new Vector2(MathF.Abs(MathF.Atan2(at.X, -at.Y)) * 5, at.Length() * 40) : new Vector2(at.Y * 4, at.X * 26);
            float rings = Noise(along + new Vector2(0, 3 * Noise(along * new Vector2(0.5f, 0.12f))));
            float pores = Noise(along * new Vector2(3, 3.4f));
            return new(Vector3.Lerp(deep, bright, Math.Clamp(0.15f + 0.85f * rings, 0, 1)) * (0.86f + 0.2f * pores), 0.95f);
        };
    }

    /// <summary>Brushed from side to side.</summary>
    public static Func<Vector2, Stuff> Metal(int colour, float gloss = 0.7f)
    {
        var bare = Facing.Light(colour);
        // Noise changes 30 times faster in y than in x, which draws it out into streaks from side
        // to side.
        return at => new(bare * (0.88f + 0.2f * Noise(new(at.X * 5, at.Y * 150))), gloss);
    }

    public static Func<Vector2, Stuff> Carbon(int light = 0x4A4F59, int dark = 0x15171C)
    {
        var (bright, deep) = (Facing.Light(light), Facing.Light(dark));
        return at =>
        {
            const float Step = 0.05f;
            float x = (at.X + at.Y) / Step, y = (at.X - at.Y) / Step;
            // The sum is taken before the &, so this is a chessboard along the diagonals.
            bool over = ((int)MathF.Floor(x) + (int)MathF.Floor(y) & 1) == 0;
            float thread = over ? x - MathF.Floor(x) : y - MathF.Floor(y), sheen = 1 - MathF.Abs(thread * 2 - 1);
            return new(Vector3.Lerp(deep, bright, (over ? 0.25f : 0.05f) + 0.6f * sheen * (over ? 1 : 0.45f)), 0.95f);
        };
    }

    static float Noise(Vector2 at)
    {
        // Floor, not a bare cast, keeps the cells even below zero: -0.3 belongs to cell -1.
        int x = (int)MathF.Floor(at.X), y = (int)MathF.Floor(at.Y);
        float u = at.X - x, v = at.Y - y;
        (u, v) = (u * u * (3 - 2 * u), v * v * (3 - 2 * v));
        float above = Die(x, y) * (1 - u) + Die(x + 1, y) * u, below = Die(x, y + 1) * (1 - u) + Die(x + 1, y + 1) * u;
        return above * (1 - v) + below * v;
    }

    static float Die(int x, int y)
    {
        // Overflow is wanted here: it wraps and scatters neighbouring points. The result lies from
        // 0 to 1, both included.
        uint n = (uint)x * 374761393u + (uint)y * 668265263u;
        n = (n ^ n >> 13) * 1274126177u;
        return ((n ^ n >> 16) & 0xFFFF) / 65535f;
    }
}
