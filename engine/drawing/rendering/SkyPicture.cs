using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Quarv.Engine;

/// <summary>The whole sky as one picture. Haze, windows and water read it too, so all colours agree.</summary>
public static class SkyPicture
{
    const int Width = 2048, Height = 1024;

    static readonly ConcurrentDictionary<Look, Supply<Pixels>> skies = [];
    static readonly ConcurrentDictionary<Look, bool> shown = [];

    /// <summary>Where towns lie beyond the horizon, and how bright they are.</summary>
    static readonly (float Towards, float Bright)[] towns = [(-2.85f, 0.95f), (0.33f, 0.6f), (1.28f, 0.3f), (-0.81f, 0.3f)];

    /// <summary>One for all who ask.</summary>
    public static Supply<Pixels> Of(Look look) => skies.GetOrAdd(look.Painted, look => new(() => new Pixels(Paint(look), Width, Height).Shrunk()));

    /// <summary>Call it beside the game before the look is first seen. What the card has already nobody would take.</summary>
    public static void Prepare(Look look)
    {
        if (!shown.ContainsKey(look.Painted)) Of(look).Prepare();
    }

    internal static void Show(Look look) => shown[look] = true;
    internal static void Forget(Look look) => shown.TryRemove(look, out _);

    static byte[] Paint(Look look)
    {
        byte[] bytes = new byte[Width * Height * 4];
        Parallel.For(0, Height, y =>
        {
            var (level, up) = MathF.SinCos((y + 0.5f) / Height * MathF.PI);
            var noise = new Random(y);
            for (int x = 0; x < Width; x++)
            {
                var (s, c) = MathF.SinCos(((x + 0.5f) / Width - 0.5f) * MathF.Tau);
                Vector3 way = new(s * level, up, c * level);
                var room = look.Interior?.Seen(way);
                var colour = (room?.AsVector3() ?? Colour(look, way)) * 255;
                // A little grain keeps smooth skies free of bands.
                float grain = noise.NextSingle();
                int i = (y * Width + x) * 4;
                bytes[i] = (byte)Math.Clamp(colour.X + grain, 0, 255); bytes[i + 1] = (byte)Math.Clamp(colour.Y + grain, 0,
                    255); bytes[i + 2] = (byte)Math.Clamp(colour.Z + grain, 0, 255);
                // How far it outshines white: only the sun and lamps do.
                bytes[i + 3] = (byte)(room is { W: var lamps } ? 255 * lamps : look.Stars > 0 ? 0
                    : (look.Sun.Y < 0.3f ? 80 : 255) * Disc(Vector3.Dot(way, look.Sun)));
            }
        });
        return bytes;
    }

    /// <summary>The mean colour just above the horizon, on the side of the sun (1) or on the other (-1).</summary>
    public static Vector3 Haze(Look look, int side)
    {
        var sum = Vector3.Zero;
        float sun = MathF.Atan2(look.Sun.X, look.Sun.Z) + (side < 0 ? MathF.PI : 0);
        for (int i = 0; i < 16; i++)
        {
            var (s, c) = MathF.SinCos(sun + (i - 7.5f) * 0.12f);
            sum += Colour(look, Vector3.Normalize(new(s, 0.03f, c)));
        }
        return sum / 16;
    }

    // Two million points ask it at once, long before the runtime would find out.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static Vector3 Colour(Look look, Vector3 way)
    {
        float up = MathF.Max(way.Y, 0), towardsSun = MathF.Max(Vector3.Dot(way, look.Sun), 0);
        var colour = Vector3.Lerp(look.Horizon, look.Zenith, 1 - MathF.Exp(-up * 3.6f));
        colour = Vector3.Lerp(colour, look.SunGlow, 0.55f * MathF.Pow(towardsSun, 9) * MathF.Exp(-up * 1.5f) + 0.35f * MathF.Pow(towardsSun, 120));
        if (way.Y > 0.02f)
        {
            var p = new Vector2(way.X, way.Z) / (way.Y + 0.16f) * 1.15f;
            float cover = Cloud(p), thick = Math.Clamp((cover - (1 - look.Clouds)) * 3.6f, 0, 1);
            float lit = Math.Clamp(0.5f + (cover - Cloud(p + 0.11f * new Vector2(look.Sun.X, look.Sun.Z))) * 4.5f, 0, 1);
            colour = Vector3.Lerp(colour, Vector3.Lerp(look.CloudShade, look.CloudLit, lit), thick * 0.9f * Math.Clamp((way.Y - 0.02f) * 7, 0, 1));
        }
        if (look.Towns != default)
        {
            // A few towns, each a low dome of light that fades alike to its sides and upwards, and a little all round.
            float turn = MathF.Atan2(way.X, way.Z), high = MathF.Asin(Math.Min(up, 1)) / 0.17f, light = 0.25f * MathF.Exp(-up * 11);
            foreach (var (towards, bright) in towns)
            {
                float aside = MathF.IEEERemainder(turn - towards, MathF.Tau) / 0.62f;
                light += bright * MathF.Exp(1 - MathF.Sqrt(1 + 2.5f * (aside * aside + high * high)));
            }
            colour += look.Towns * light;
        }
        if (look.Stars > 0) return Vector3.Lerp(colour, new(0.85f, 0.88f, 0.95f), Math.Clamp((towardsSun - 0.99975f) * 9000, 0, 1));
        // The air before a low sun takes the blue out of it, and its disc melts into the glow around.
        float low = Math.Clamp(1.4f - look.Sun.Y * 4, 0, 1);
        colour = Vector3.Lerp(colour, Vector3.Lerp(new(1, 0.97f, 0.88f), new(1, 0.77f, 0.42f), low), 0.75f * MathF.Pow(towardsSun, 1400));
        return Vector3.Lerp(colour, Vector3.Lerp(new(1, 0.97f, 0.88f), new(1, 0.92f, 0.66f), low), Disc(towardsSun));
    }

    /// <summary>How much of the sun one sees there.</summary>
    static float Disc(float towards)
    {
        float within = Math.Clamp((towards - 0.9994f) * 1900, 0, 1);
        return within * within * (3 - 2 * within);
    }

    static float Cloud(Vector2 p)
    {
        float sum = 0, size = 0.5f;
        for (int i = 0; i < 6; i++, size *= 0.52f) {
            sum += size * Noise(p); p = new Vector2(p.X * 1.62f - p.Y * 1.18f, p.X * 1.18f + p.Y * 1.62f) + new Vector2(3.1f, 7.7f); }
        return sum;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    internal static float Noise(Vector2 p)
    {
        int x = (int)MathF.Floor(p.X), y = (int)MathF.Floor(p.Y);
        float u = p.X - x, v = p.Y - y;
        u = u * u * (3 - 2 * u); v = v * v * (3 - 2 * v);
        return float.Lerp(float.Lerp(Hash(x, y), Hash(x + 1, y), u), float.Lerp(Hash(x, y + 1), Hash(x + 1, y + 1), u), v);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static float Hash(int x, int y)
    {
        uint h = (uint)x * 374761393u + (uint)y * 668265263u;
        h = (h ^ (h >> 13)) * 1274126177u;
        return ((h ^ (h >> 16)) & 0xFFFF) / 65535f;
    }
}
