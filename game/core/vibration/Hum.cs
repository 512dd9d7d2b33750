using Quarv.Engine;

namespace Quarv;

/// <summary>What a motor under the seat would sound like.</summary>
public sealed class Hum(float seconds) : Source
{
    const float Hertz = 47, Level = 0.16f, Softens = 0.0012f;

    int left = (int)(seconds * Rate);
    float turn, level;

    public override int Read(Span<float> block)
    {
        for (int i = 0; i < block.Length; i++)
        {
            level += ((left-- > 0 ? 1 : 0) - level) * Softens;
            // The last swing dies away.
            if (left < 0 && level < 0.001f) return i;
            turn = (turn + Hertz / Rate) % 1;
            float angle = turn * MathF.Tau;
            // Small speakers give only what lies over it.
            block[i] = (MathF.Sin(angle) + 0.3f * MathF.Sin(2 * angle) + 0.12f * MathF.Sin(3 * angle)) * level * Level;
        }
        return block.Length;
    }
}
