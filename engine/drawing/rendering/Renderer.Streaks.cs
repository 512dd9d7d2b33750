using System.Numerics;

namespace Quarv.Engine;

/// <summary>Waves draw the light of each lamp out into a long streak towards the eye.</summary>
sealed partial class Renderer
{
    const float WaterLevel = -1.35f;

    /// <summary>How far lamps stand from the water that mirrors them, and how steep its waves are.</summary>
    const float Bank = 70, Steep = 0.05f;
    const int Glints = 5;

    void AddStreak(Vector3 lamp, Vector4 colour, in Lens lens)
    {
        var eye = lens.Sight.Eye;
        float high = eye.Y - WaterLevel, above = lamp.Y - WaterLevel;
        if (high < 1 || above < 1) return;
        Vector2 at = new(eye.X, eye.Z), way = new Vector2(lamp.X, lamp.Z) - at;
        float far = way.Length(), meets = far * high / (high + above), slope = high / meets;
        way /= far;
        // Nearer and farther off, waves must lean to mirror it.
        float from = high / (slope + 3 * Steep), to = MathF.Min(high / MathF.Max(slope - Steep, 0.001f), far - 2);
        if (to <= from || !lens.Sees(new(at.X + way.X * meets, WaterLevel, at.Y + way.Y * meets), to - from)) return;
        // Lamps on a hill shine over the houses below.
        if (!IsWater(at + way * meets) || !IsWater(at + way * MathF.Max(meets, far - Bank - 4 * above))) return;
        // In pieces that sway, the longer and fainter the nearer they lie.
        for (int i = 0; i < Glints; i++)
        {
            float begin = from + (to - from) * i * i / (Glints * Glints), half = (to - from) * (i + 2) / (Glints * Glints), size = 0.4f + 0.0035f * begin,
                sway = size * 0.5f * MathF.Sin((float)(Clock.Time % 1000) * 1.3f + 1.1f * i + lamp.X + lamp.Z);
            var middle = at + way * (begin + half) + new Vector2(way.Y, -way.X) * sway;
            bits.Add(new(new(middle.X, WaterLevel + 0.25f, middle.Y, size), colour with { W = colour.W * (0.15f + 0.45f * i / Glints) },
                new(way.X * half, 0, way.Y * half, 0), new(AirSheet.Spot, 1, 1, 0)));
        }
    }

    bool IsWater(Vector2 at) => sceneries[0].Model.Ground(at) < WaterLevel;
}
