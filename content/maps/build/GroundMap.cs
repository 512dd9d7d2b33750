using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>
/// One picture of the city from above: lamplight in the colours, nearness of houses and crowns in
/// the fourth channel. It lights any number of lamps for one look-up.
/// </summary>
public sealed class GroundMap
{
    /// <summary>Metres to the point.</summary>
    const float Step = SceneryModel.GroundStep;

    /// <summary>Metres round the borders that are lit, too.</summary>
    const float Margin = 80;

    readonly int size, half;

    GroundMap(WorldPlan plan)
    {
        half = (int)((MathF.Max(plan.Size.X, plan.Size.Y) / 2 + Margin) / Step);
        size = 2 * half;
    }

    /// <param name="crowns">Of trees: where, and how much larger than usual.</param>
    public static Pixels Paint(WorldPlan plan, IEnumerable<Lamp> lamps, IEnumerable<Vector2[]> houses, IEnumerable<(Vector3 Place, float Size)> crowns) =>
        new GroundMap(plan).Draw(lamps, houses, crowns);

    Pixels Draw(IEnumerable<Lamp> lamps, IEnumerable<Vector2[]> houses, IEnumerable<(Vector3 Place, float Size)> crowns)
    {
        var light = new Vector3[size * size];
        foreach (var lamp in lamps) Splat(light, lamp);
        float[] built = Soften(Soften(Fill(houses)));
        foreach (var (place, wide) in crowns) Shade(built, place, wide);

        byte[] bytes = new byte[size * size * 4];
        for (int i = 0; i < light.Length; i++)
        {
            light[i] = Vector3.Max(light[i], Vector3.Zero);
            // Stored as a square root: dim edges keep their steps.
            bytes[i * 4] = Byte(MathF.Sqrt(light[i].X / 2)); bytes[i * 4 + 1] = Byte(MathF.Sqrt(light[i].Y / 2)); bytes[i * 4 + 2] =
                Byte(MathF.Sqrt(light[i].Z / 2));
            bytes[i * 4 + 3] = Byte(1 - 0.75f * built[i]);
        }
        return new(bytes, size, size);
    }

    static byte Byte(float v) => (byte)Math.Clamp(v * 255, 0, 255);

    void Splat(Vector3[] light, Lamp lamp)
    {
        float middleX = lamp.Position.X / Step + half, middleZ = lamp.Position.Z / Step + half, wide = lamp.Reach / Step;
        int reach = (int)(wide * 2.6f) + 1, cx = (int)middleX, cz = (int)middleZ;
        for (int z = Math.Max(cz - reach, 0); z < Math.Min(cz + reach, size); z++)
            for (int x = Math.Max(cx - reach, 0); x < Math.Min(cx + reach, size); x++)
            {
                float dx = x + 0.5f - middleX, dz = z + 0.5f - middleZ, far = (dx * dx + dz * dz) / (wide * wide);
                float edge = Math.Clamp(1 - far / 6, 0, 1);
                light[z * size + x] += lamp.Colour * (edge * edge / MathF.Pow(1 + far * 2.2f, 1.5f));
            }
    }

    /// <summary>Below a tree less of the sky is left, whichever way the sun shines.</summary>
    void Shade(float[] built, Vector3 place, float wide)
    {
        const float crown = 3.2f, dark = 0.62f;
        float middleX = place.X / Step + half, middleZ = place.Z / Step + half, reach = crown * wide / Step;
        for (int z = Math.Max((int)(middleZ - reach), 0); z < Math.Min(middleZ + reach, size); z++)
            for (int x = Math.Max((int)(middleX - reach), 0); x < Math.Min(middleX + reach, size); x++)
            {
                float dx = x + 0.5f - middleX, dz = z + 0.5f - middleZ, far = (dx * dx + dz * dz) / (reach * reach);
                if (far < 1) built[z * size + x] = MathF.Max(built[z * size + x], dark * (1 - far * far));
            }
    }

    float[] Fill(IEnumerable<Vector2[]> houses)
    {
        float[] built = new float[size * size];
        foreach (var house in houses)
        {
            Vector2 low = house.Aggregate(Vector2.Min) / Step + new Vector2(half), high = house.Aggregate(Vector2.Max) / Step + new Vector2(half);
            for (int z = (int)low.Y; z <= high.Y; z++)
                for (int x = (int)low.X; x <= high.X; x++)
                    if (Lines.Encloses(house, new Vector2(x + 0.5f - half, z + 0.5f - half) * Step)) built[z * size + x] = 1;
        }
        return built;
    }

    float[] Soften(float[] map)
    {
        const int radius = 2;
        foreach (int step in (ReadOnlySpan<int>)[1, size])
        {
            float[] result = new float[map.Length];
            float[] from = map;
            Parallel.For(radius, size - radius, z =>
            {
                for (int i = z * size + radius; i < (z + 1) * size - radius; i++)
                {
                    float sum = 0;
                    for (int k = -radius; k <= radius; k++) sum += from[i + k * step];
                    result[i] = sum / (2 * radius + 1);
                }
            });
            map = result;
        }
        return map;
    }
}
