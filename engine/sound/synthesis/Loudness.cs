namespace Quarv.Engine;

/// <summary>Loudness as ears weigh it (LUFS): the loudest 0.4 s of a short sound, the mean of what sounds in a long one.</summary>
public static class Loudness
{
    const int Window = Source.Rate * 4 / 10, Hop = Window / 4;
    const float LongSound = 5;

    public static float Of(float[] left, float[] right)
    {
        var powers = Powers(left, right);
        if (left.Length < LongSound * Source.Rate) return ToLufs(powers.Max());
        double gate = powers.Where(p => ToLufs(p) > -70).DefaultIfEmpty(0).Average() * 0.1;
        return ToLufs(powers.Where(p => p >= gate).DefaultIfEmpty(0).Average());
    }

    static float ToLufs(double power) => (float)(-0.691 + 10 * Math.Log10(power + 1e-12));

    static List<double> Powers(params ReadOnlySpan<float[]> sides)
    {
        double[] sums = new double[sides[0].Length / Hop + 1];
        foreach (float[] side in sides)
        {
            // Ears favour the treble that a head reflects and ignore the deepest bass.
            var bass = Resonator.At(38.1f, 0.5f);
            var treble = Resonator.At(1682, 0.707f);
            for (int i = 0; i < side.Length; i++)
            {
                float sample = bass.High(treble.Shelf(side[i], 1.585f));
                sums[i / Hop] += sample * sample;
            }
        }
        var powers = new List<double>();
        for (int i = 0; i + 4 <= Math.Max(4, sums.Length - 1); i++)
            powers.Add(sums.Skip(i).Take(4).Sum() / Window);
        return powers;
    }
}
