using System.Numerics;

namespace Quarv.Engine;

/// <summary>
/// Small pictures of what flies in the air: four puffs of smoke, a soft spot, the shine of a lamp, a streak, a leaf; four wisps of mist;
/// four splinters; the light below a lamp; and four heaps of thick smoke. The first two colours tell which way a surface faces.
/// </summary>
static class AirSheet
{
    public const int Side = 128, Wide = 4, Tall = 6;
    public const int Puffs = 4, Spot = 4, Shine = 5, Streak = 6, Leaf = 7, Mist = 8, Shard = 12, Cone = 16, Heaps = 20;

    public static Pixels Paint()
    {
        byte[] rgba = new byte[Side * Wide * Side * Tall * 4];
        Parallel.For(0, Wide * Tall, cell =>
        {
            for (int y = 0; y < Side; y++)
                for (int x = 0; x < Side; x++)
                {
                    Vector2 p = new((x + 0.5f) / Side * 2 - 1, (y + 0.5f) / Side * 2 - 1);
                    var colour = cell switch
                    {
                        < Puffs => Puff(p, cell),
                        Leaf => Foliage(p),
                        >= Mist and < Shard => Haze(p, cell),
                        >= Shard and < Cone => Splinter(p, cell),
                        >= Heaps => Heap(p, cell),
                        _ => new(0.5f, 0.5f, 0.5f, Cover(cell, p)),
                    };
                    int at = ((cell / Wide * Side + y) * Side * Wide + cell % Wide * Side + x) * 4;
                    for (int k = 0; k < 4; k++) rgba[at + k] = (byte)(255 * Math.Clamp(colour[k], 0, 1));
                }
        });
        return new(rgba, Side * Wide, Side * Tall);
    }

    static float Cover(int cell, Vector2 p)
    {
        float away = MathF.Min(p.Length(), 1);
        return cell switch
        {
            Spot => MathF.Pow(1 - away * away, 2),
            // A small core in a wide veil, with faint rays.
            Shine => 0.75f * MathF.Pow(1 - away, 6) + 0.28f * MathF.Pow(1 - away, 2) + 0.16f * (1 - away) * MathF.Exp(-MathF.Abs(p.X * p.Y) * 260),
            Streak => MathF.Pow(1 - MathF.Abs(p.X), 2) * MathF.Pow(1 - MathF.Pow(p.Y, 4), 2),
            Cone => Beam(p),
            _ => 0,
        };
    }

    /// <summary>What falls below a lamp shines in its light: most right under it, and drop by drop.</summary>
    static float Beam(Vector2 p)
    {
        float down = (p.Y + 1) / 2, wide = 0.07f + 0.62f * down, aside = p.X / wide, edge = MathF.Max(1 - aside * aside / 2.6f, 0);
        float drops = SkyPicture.Noise(new(p.X * 26 + 2 * p.Y, p.Y * 1.6f)) * 0.6f + SkyPicture.Noise(new(p.X * 57 + 4 * p.Y, p.Y * 3.1f + 7)) * 0.4f;
        return edge * edge * MathF.Pow(1 - down, 1.4f) * MathF.Min(down * 14, 1) * 0.30f / (0.22f + down) * (0.55f + 0.9f * drops);
    }

    /// <summary>A ball of smoke that boils: its lumps have a lit side each, and so has the whole.</summary>
    static Vector4 Puff(Vector2 p, int number)
    {
        const float step = 0.04f;
        float high = Billow(p, number);
        Vector2 slope = new Vector2(high - Billow(p + new Vector2(step, 0), number), Billow(p + new Vector2(0, step), number) - high) / step;
        slope /= MathF.Sqrt(2.4f + slope.LengthSquared());
        float edge = Math.Clamp((high + 0.02f) / 0.55f, 0, 1) * Math.Clamp((1 - p.Length()) * 5, 0, 1);
        // Where it is thin it tears first, and never in a round line.
        float thick = 0.3f + 0.55f * Math.Clamp(high, 0, 1) + 0.9f * (Torn(p, number) - 0.5f);
        // One sees through it here and there, also while it is fresh: whole, it would be milk.
        float veil = 0.4f + 0.6f * Smooth((Wisps(1.2f * p, number + 20) - 0.15f) / 0.55f);
        return new(0.5f + slope.X * 0.5f, 0.5f + slope.Y * 0.5f, thick, veil * Smooth(edge));
    }

    /// <summary>Fresh smoke boils up in heaps, small ones on great ones. It frays at its rim and goes from there and from its clefts, so that no puff is ever round.</summary>
    static Vector4 Heap(Vector2 p, int number)
    {
        const float step = 0.06f;
        float high = Heaped(p, number);
        Vector2 slope = new Vector2(high - Heaped(p + new Vector2(step, 0), number), Heaped(p + new Vector2(0, step), number) - high) / step;
        slope /= MathF.Sqrt(4.5f + slope.LengthSquared());
        float within = Math.Clamp((1 - p.Length()) * 1.8f, 0, 1), cover = Math.Clamp(high / 0.85f, 0, 1) * within;
        float thick = Math.Clamp(1.15f * high, 0, 1) * (0.30f + 1.05f * Torn(p * 1.15f + new Vector2(3.1f, 1.7f), number));
        return new(0.5f + slope.X * 0.5f, 0.5f + slope.Y * 0.5f, thick, cover * cover * (3 - 2 * cover));
    }

    /// <summary>Lumps that have lumps of their own, in a dome that is torn far into its middle.</summary>
    static float Heaped(Vector2 p, int number)
    {
        Vector2 from = new(number * 5.1f - 20.4f, number * 3.7f - 14.8f),
            bent = p + 0.24f * new Vector2(Torn(p, number + 5) - 0.5f, Torn(p, number + 9) - 0.5f);
        float lumps = 0.66f * Lumps(bent * 2 + from) + 0.34f * Lumps(bent * 4.2f - from);
        return 0.86f - 1.3f * bent.LengthSquared() + 0.62f * (lumps - 0.68f) + 0.7f * (Torn(p * 0.7f, number + 3) - 0.5f);
    }

    /// <summary>Round tops at scattered places, 1 in the middle of each, melted into one another.</summary>
    static float Lumps(Vector2 p)
    {
        const float melts = 7;
        float x = MathF.Floor(p.X), y = MathF.Floor(p.Y), sum = 0;
        for (int i = 0; i < 9; i++)
        {
            Vector2 cell = new(x + i % 3 - 1, y + i / 3 - 1);
            var middle = cell + new Vector2(SkyPicture.Noise(cell), SkyPicture.Noise(cell + new Vector2(57, 31)));
            sum += MathF.Exp(-melts * Vector2.DistanceSquared(p, middle));
        }
        return 1 + MathF.Log(sum) / melts;
    }

    static float Torn(Vector2 p, int number)
    {
        float sum = 0;
        for (int i = 0; i < 3; i++) sum += SkyPicture.Noise(p * (2.1f * (1 << i)) + new Vector2(number * 13.7f + i * 5.3f, number * 7.9f + i * 3.1f)) * (0.5f - 0.17f * i);
        return sum;
    }

    /// <summary>Dust and fine drops that hang in the air: wisps without an outline, torn at their rim, each with a lit side.</summary>
    static Vector4 Haze(Vector2 p, int number)
    {
        const float step = 0.05f;
        float thick = Wisps(p, number);
        Vector2 slope = new Vector2(thick - Wisps(p + new Vector2(step, 0), number), Wisps(p + new Vector2(0, step), number) - thick) / step;
        float inside = MathF.Max(1 - p.LengthSquared(), 0), cover = Smooth((thick + 0.6f * inside - 0.4f) / 0.95f);
        return new(0.5f + p.X * 0.26f + 0.05f * slope.X, 0.5f - p.Y * 0.26f + 0.05f * slope.Y, 0.38f + 0.4f * thick, inside * MathF.Sqrt(inside) * cover);
    }

    static float Smooth(float t) { t = Math.Clamp(t, 0, 1); return t * t * (3 - 2 * t); }

    /// <summary>Drawn out and curled, as air leaves it; from 0 to 1.</summary>
    static float Wisps(Vector2 p, int number)
    {
        Vector2 from = new(number * 17.3f, number * 9.1f), at = p * new Vector2(1.05f, 1.4f) + from,
            bent = at + 0.9f * new Vector2(SkyPicture.Noise(at * 0.9f + new Vector2(3.7f, 1.9f)) - 0.5f, SkyPicture.Noise(at * 0.9f - new Vector2(8.3f, 2.7f)) - 0.5f);
        float sum = 0, size = 0.5f;
        for (int i = 0; i < 3; i++, size *= 0.42f, bent = 2.1f * new Vector2(0.8f * bent.X - 0.6f * bent.Y, 0.6f * bent.X + 0.8f * bent.Y)) sum += size * SkyPicture.Noise(bent);
        return Math.Clamp(1.7f * (sum / 0.8f - 0.5f) + 0.5f, 0, 1);
    }

    /// <summary>Pointed, with a stalk, and folded along its rib.</summary>
    static Vector4 Foliage(Vector2 p)
    {
        float along = (p.Y + 0.85f) / 1.5f, half = along is > 0 and < 1 ? 0.95f * MathF.Sqrt(along) * (1 - along) * (1 + 0.08f * MathF.Sin(along * 40)) : 0;
        float blade = (half - MathF.Abs(p.X)) * 16, stalk = along <= 0.06f ? 0 : (0.05f - MathF.Abs(p.X - 0.05f * (p.Y - 0.6f))) * 16;
        float rib = Math.Clamp(MathF.Abs(p.X) * 14, 0, 1);
        return new(0.5f + 0.34f * MathF.Sign(p.X) * rib, 0.5f, 0.3f + 0.2f * rib, Math.Clamp(MathF.Max(blade, stalk), 0, 1));
    }

    /// <summary>What breaks has corners.</summary>
    static Vector4 Splinter(Vector2 p, int cell)
    {
        ReadOnlySpan<Vector3> sides = (cell - Shard) switch
        {
            0 => [new(0.9f, 0.3f, 0.5f), new(-0.6f, 0.7f, 0.5f), new(-0.5f, -0.9f, 0.55f), new(-0.95f, -0.2f, 0.45f), new(0.5f, -0.85f, 0.6f)],
            1 => [new(1, 0.1f, 0.3f), new(-0.95f, 0.25f, 0.26f), new(0.2f, 1, 0.8f), new(0.35f, -1, 0.7f)],
            2 => [new(0.8f, 0.6f, 0.6f), new(-0.9f, 0.4f, 0.55f), new(-0.3f, -0.95f, 0.5f), new(0.7f, -0.7f, 0.62f), new(0, 1, 0.6f)],
            _ => [new(0.95f, -0.3f, 0.5f), new(-0.9f, -0.4f, 0.4f), new(0.15f, 1, 0.35f), new(-0.1f, -1, 0.6f)],
        };
        float inside = 1;
        Vector3 nearest = default;
        foreach (var side in sides)
            if (side.Z - side.X * p.X - side.Y * p.Y is var to && to < inside) (inside, nearest) = (to, side);
        // A top that is bent across, within slanting edges, of which the upper ones catch the light.
        bool top = inside > 0.1f;
        var slope = top ? new Vector3(0.2f, 0.1f, 0) * MathF.Sign(p.X * 0.8f + p.Y * 0.5f + 0.1f) : 0.45f * nearest;
        return new(0.5f + slope.X, 0.5f - slope.Y, top ? 0.6f : nearest.Y > 0 ? 0 : 0.9f, Math.Clamp(inside * 20, 0, 1));
    }

    /// <summary>How high the lumps of a puff stand, 1 in the middle.</summary>
    static float Billow(Vector2 p, int number)
    {
        const float melts = 5;
        float sum = MathF.Exp(melts * Lump(default, 0.8f, 0.8f));
        for (int i = 0; i < 12; i++)
        {
            // The outer ones lie round the rim, the others on top.
            float turn = i * 2.4f + number * 1.7f + 0.5f * MathF.Sin(i * 7.3f + number * 4), off = i < 7 ? 0.46f + 0.12f * MathF.Sin(i * 5 + number) : 0.3f + 0.1f * MathF.Sin(i * 11),
                size = 0.3f + 0.1f * MathF.Sin(i * 3.1f + number * 2);
            sum += MathF.Exp(melts * Lump(off * new Vector2(MathF.Cos(turn), MathF.Sin(turn)), size, i < 7 ? 0.62f : 0.98f));
        }
        return MathF.Log(sum) / melts;

        float Lump(Vector2 middle, float wide, float top) => top - 0.45f * Vector2.DistanceSquared(p, middle) / (wide * wide);
    }
}
