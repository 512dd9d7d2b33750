using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// One picture of the city from above: lamplight in the colours, nearness of houses in the
/// fourth channel. It lights any number of lamps for one look-up.
/// </summary>
public static class GroundMap
{
    const int Size = 1280, Half = Size / 2;

    /// <summary>Metres to the point.</summary>
    const float Step = SceneryModel.GroundStep;

    public static Pixels Paint(IEnumerable<Lamp> lamps, IEnumerable<Vector2[]> houses)
    {
        var light = new Vector3[Size * Size];
        foreach (var lamp in lamps) Splat(light, lamp);
        float[] built = Soften(Soften(Fill(houses)));

        byte[] bytes = new byte[Size * Size * 4];
        for (int i = 0; i < light.Length; i++)
        {
            // Stored as a square root: dim edges keep their steps.
            bytes[i * 4] = Byte(MathF.Sqrt(light[i].X / 2)); bytes[i * 4 + 1] = Byte(MathF.Sqrt(light[i].Y / 2)); bytes[i * 4 + 2] =
                Byte(MathF.Sqrt(light[i].Z / 2));
            bytes[i * 4 + 3] = Byte(1 - 0.75f * built[i]);
        }
        return new(bytes, Size, Size);
    }

    static byte Byte(float v) => (byte)Math.Clamp(v * 255, 0, 255);

    static void Splat(Vector3[] light, Lamp lamp)
    {
        float middleX = lamp.Position.X / Step + Half, middleZ = lamp.Position.Z / Step + Half, wide = lamp.Reach / Step;
        int reach = (int)(wide * 2.6f) + 1, cx = (int)middleX, cz = (int)middleZ;
        for (int z = Math.Max(cz - reach, 0); z < Math.Min(cz + reach, Size); z++)
            for (int x = Math.Max(cx - reach, 0); x < Math.Min(cx + reach, Size); x++)
            {
                float dx = x + 0.5f - middleX, dz = z + 0.5f - middleZ, far = (dx * dx + dz * dz) / (wide * wide);
                float edge = Math.Clamp(1 - far / 6, 0, 1);
                light[z * Size + x] += lamp.Colour * (edge * edge / MathF.Pow(1 + far * 2.2f, 1.5f));
            }
    }

    static float[] Fill(IEnumerable<Vector2[]> houses)
    {
        float[] built = new float[Size * Size];
        foreach (var house in houses)
        {
            Vector2 low = house.Aggregate(Vector2.Min) / Step + new Vector2(Half), high = house.Aggregate(Vector2.Max) / Step + new Vector2(Half);
            for (int z = (int)low.Y; z <= high.Y; z++)
                for (int x = (int)low.X; x <= high.X; x++)
                    if (Lines.Encloses(house, new Vector2(x + 0.5f - Half, z + 0.5f - Half) * Step)) built[z * Size + x] = 1;
        }
        return built;
    }

    static float[] Soften(float[] map)
    {
        const int radius = 2;
        foreach (int step in (ReadOnlySpan<int>)[1, Size])
        {
            float[] result = new float[map.Length];
            int margin = radius * step;
            for (int i = margin; i < map.Length - margin; i++)
            {
                float sum = 0;
                for (int k = -radius; k <= radius; k++) sum += map[i + k * step];
                result[i] = sum / (2 * radius + 1);
            }
            map = result;
        }
        return map;
    }
}
