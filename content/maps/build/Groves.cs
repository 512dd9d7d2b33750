using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Woods have clearings, and trees stand in company. From afar their tops are one surface.</summary>
static class Groves
{
    /// <summary>Metres of the grid of tree tops, and of the one for whoever is far away.</summary>
    public const float Step = 8, FarStep = 32;

    const float Tall = 7;

    /// <summary>What an old forest has more.</summary>
    public const float Thick = 1.1f;

    /// <summary>How thickly trees stand at a place of a wood: none below 0.</summary>
    public static float Density(Vector2 p) =>
        1.7f * (Worn.At(p, 130, 50) + 0.7f * Worn.At(p, 47, 51)) - 0.1f;

    /// <summary>The tops of the trees on a square of land.</summary>
    public static Chunk Tops(Vector2 from, float side, float step, Func<Vector2, float> density, Func<Vector2, float> ground)
    {
        int count = (int)(side / step) + 1;
        float[] high = new float[count * count];
        for (int i = 0; i < high.Length; i++)
        {
            var p = At(i);
            if (density(p) is not (> 0 and var thick)) continue;
            high[i] = Draft.Smooth(thick / 0.45f) * (Tall + 2.4f * Worn.At(p, 9, 53));
        }
        var tops = new Chunk(Matter.Grass, new(from.X + side / 2, 0, from.Y + side / 2));
        Dictionary<int, ushort> corners = [];
        for (int z = 0; z + 1 < count; z++)
            for (int x = 0; x + 1 < count; x++)
            {
                int a = z * count + x, d = a + count;
                if (high[a] + high[a + 1] + high[d] + high[d + 1] < 1) continue;
                tops.Indexes.AddRange([Corner(a), Corner(a + 1), Corner(d + 1), Corner(a), Corner(d + 1), Corner(d)]);
            }
        return tops;

        Vector2 At(int i) => from + step * new Vector2(i % count, i / count);

        float Top(int i) => ground(At(i)) + (high[i] > 0 ? high[i] : -1);

        ushort Corner(int i)
        {
            if (corners.TryGetValue(i, out ushort known)) return known;
            int x = i % count, z = i / count, west = x > 0 ? i - 1 : i, east = x + 1 < count ? i + 1 : i, south = z > 0 ? i - count : i,
                north = z + 1 < count ? i + count : i;
            var p = At(i);
            tops.Vertices.Add(new()
            {
                Position = new(p.X, Top(i), p.Y), Normal = Vector3.Normalize(new(Top(west) - Top(east), 2 * step, Top(south) - Top(north))),
                Colour = Facing.Rgb(0x4A5A30) with { A = 40 }, Parameters = new((float)Matter.Grass, 1, 0, 0),
            });
            return corners[i] = (ushort)(tops.Vertices.Count - 1);
        }
    }
}
