namespace Quarv.Engine;

/// <summary>Small functions of time from which clips are put together.</summary>
public static class Waves
{
    public static float Sine(float turns) => MathF.Sin((turns - MathF.Floor(turns)) * 2 * MathF.PI);

    /// <summary>A sine for turns from 0 to 1, right to a thousandth: for voices that run all the time.</summary>
    public static float QuickSine(float turns)
    {
        float x = 1 - 2 * turns, y = 4 * x * (1 - Math.Abs(x));
        return y + 0.225f * (y * Math.Abs(y) - y);
    }

    /// <summary>Up within the attack, then down to a thousandth after the given seconds.</summary>
    public static float Fall(float t, float seconds, float attack = 0.002f) =>
        Math.Min(t / attack, 1) * MathF.Exp(-6.9f * t / seconds);

    /// <summary>A struck thing: each part rings at its own pitch and dies at its own pace.</summary>
    public static Func<float, float> Struck(float hertz, float seconds, params ReadOnlySpan<float> ratios)
    {
        float[] parts = ratios.ToArray();
        return t =>
        {
            float sum = 0;
            for (int i = 0; i < parts.Length; i++)
                sum += MathF.Sin(2 * MathF.PI * hertz * parts[i] * t) * Fall(t, seconds / (1 + 0.35f * i)) / (1 + 0.5f * i);
            return sum;
        };
    }

    public static Func<float, float> Puff(uint seed, float hertz, float sharpness, float seconds, float attack = 0.001f)
    {
        var noise = new Noise(seed);
        var filter = Resonator.At(hertz, sharpness);
        return t => filter.Band(noise.Next()) * Fall(t, seconds, attack) * 2;
    }

    /// <summary>A thud that drops in pitch, as a body that gives way.</summary>
    public static Func<float, float> Thud(float from, float to, float seconds)
    {
        float turns = 0;
        return t =>
        {
            turns += (to + (from - to) * MathF.Exp(-t * 30)) / Source.Rate;
            return Sine(turns) * Fall(t, seconds);
        };
    }
}
