using System.Numerics;

namespace Quarv.Content;

/// <summary>Soft chance over the ground, between -1 and 1, the same on every machine.</summary>
static class Worn
{
    public static float At(Vector2 p, float size, int layer = 0)
    {
        Vector2 cell = new(MathF.Floor(p.X / size), MathF.Floor(p.Y / size)), t = p / size - cell;
        t = t * t * (new Vector2(3) - 2 * t);
        int x = (int)cell.X, z = (int)cell.Y;
        return float.Lerp(float.Lerp(Chance(x, z, layer), Chance(x + 1, z, layer), t.X), float.Lerp(Chance(x, z + 1, layer), Chance(x + 1, z + 1, layer), t.X), t.Y);
    }

    static float Chance(int x, int z, int layer)
    {
        uint h = (uint)(x * 73856093 ^ z * 19349663 ^ (layer + 1) * 83492791);
        h = (h ^ (h >> 13)) * 1274126177u;
        return ((h ^ (h >> 16)) & 1023) / 511.5f - 1;
    }
}
