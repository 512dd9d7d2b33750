namespace Quarv.Engine;

/// <summary>Fading filters would end in numbers so small that processors handle them a hundred times slower.</summary>
public static class Fading
{
    public const float Least = 1e-18f;
}

/// <summary>The gentlest filter, and the smoother for every value that must not jump.</summary>
public struct Lowpass
{
    public float Value;

    public static float Factor(float hertz) => 1 - MathF.Exp(-2 * MathF.PI * hertz / Source.Rate);
    public float Next(float input, float factor) => Value += factor * (input + Fading.Least - Value);
}

/// <summary>A filter with resonance that may be retuned while it sounds.</summary>
public struct Resonator
{
    float g, damping, a1, a2, a3, first, second;

    public static Resonator At(float hertz, float sharpness)
    {
        var made = new Resonator();
        made.Tune(hertz, sharpness);
        return made;
    }

    public void Tune(float hertz, float sharpness)
    {
        g = MathF.Tan(MathF.PI * Math.Clamp(hertz, 10, Source.Rate * 0.45f) / Source.Rate);
        damping = 1 / sharpness;
        a1 = 1 / (1 + g * (g + damping));
        a2 = g * a1;
        a3 = g * a2;
    }

    float Step(float input, out float band)
    {
        float v = input + Fading.Least - second;
        band = a1 * first + a2 * v;
        float low = second + a2 * first + a3 * v;
        first = 2 * band - first;
        second = 2 * low - second;
        return low;
    }

    public float Low(float input) => Step(input, out _);

    /// <summary>Only what lies round the tuned frequency, at the level it came in.</summary>
    public float Band(float input)
    {
        Step(input, out float band);
        return band * damping;
    }

    /// <summary>Everything, with what lies above the tuned frequency louder by the gain.</summary>
    public float Shelf(float input, float gain)
    {
        float low = Step(input, out float band);
        return low + MathF.Sqrt(gain) * damping * band + gain * (input - damping * band - low);
    }

    public float High(float input)
    {
        float low = Step(input, out float band);
        return input - damping * band - low;
    }
}

/// <summary>A tube with one open end: what goes in comes back turned over and duller.</summary>
public struct Pipe(float metres, float reflection, float dullness)
{
    const float SpeedInHotGas = 480;

    readonly float[] air = new float[Math.Max(2, (int)(2 * metres / SpeedInHotGas * Source.Rate))];
    readonly float factor = Lowpass.Factor(dullness);
    Lowpass wall;
    int at;

    public float Next(float input)
    {
        float output = input - reflection * wall.Next(air[at], factor);
        air[at] = output;
        if (++at == air.Length) at = 0;
        return output;
    }
}
