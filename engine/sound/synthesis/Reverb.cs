namespace Quarv.Engine;

/// <summary>A room: eight echoes that feed each other, dulled a little at each turn.</summary>
public sealed class Reverb
{
    static readonly int[] Lengths = [1109, 1327, 1559, 1787, 2039, 2311, 2617, 2903];

    readonly float[][] lines = [.. Lengths.Select(length => new float[length])];
    readonly Lowpass[] walls = new Lowpass[8];
    readonly int[] at = new int[8];
    readonly float[] heard = new float[8], keep = new float[8];
    readonly float dull;

    public Reverb(float seconds, float brightness = 5000)
    {
        dull = Lowpass.Factor(brightness);
        for (int i = 0; i < 8; i++) keep[i] = MathF.Pow(0.001f, Lengths[i] / (seconds * Source.Rate));
    }

    public (float Left, float Right) Next(float left, float right)
    {
        float sum = 0;
        for (int i = 0; i < 8; i++)
        {
            heard[i] = walls[i].Next(lines[i][at[i]], dull) * keep[i];
            sum += heard[i];
        }
        sum *= 0.25f;
        for (int i = 0; i < 8; i++)
        {
            lines[i][at[i]] = heard[i] - sum + (i % 2 == 0 ? left : right) * 0.35f;
            if (++at[i] == lines[i].Length) at[i] = 0;
        }
        return (heard[0] - heard[2] + heard[4] - heard[6], heard[1] - heard[3] + heard[5] - heard[7]);
    }
}
