using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>What the bands of the radio play beside keyboards: strings, brass, bars of wood, and a voice.</summary>
public static partial class Instruments
{
    public static readonly Set Strummed = new(Strings(1300), Guitar(0.55f), UprightBass, Whistle, Guitar(0.8f));
    public static readonly Set Lounge = new(Strings(1100), ElectricPiano, UprightBass, MutedBrass, Marimba);
    public static readonly Set Loud = new(Organ, DrivenGuitar, SawBass(620), LeadGuitar, Guitar(0.9f));
    public static readonly Set Sung = new(Strings(1500), Piano, RoundBass, Singer, Harp);
    public static readonly Set Beach = new(Organ, Guitar(0.35f), RoundBass, MutedBrass, Marimba);

    /// <summary>A plucked string: a breath of noise that runs round in a loop and loses its edge at every turn.</summary>
    static Instrument Guitar(float bright) => (hertz, seconds, strength) =>
    {
        var string_ = new PluckedString(hertz, bright, strength);
        return t => string_.Next() * strength * 0.9f * Held(t, seconds + 0.25f, 0.001f, 0.12f);
    };

    static Func<float, float> UprightBass(float hertz, float seconds, float strength)
    {
        var string_ = new PluckedString(hertz, 0.18f, strength);
        return t => (string_.Next() * 0.8f + Sine(hertz * t) * MathF.Exp(-t * 2.2f) * 0.6f) * strength * Held(t, seconds, 0.004f, 0.08f);
    }

    /// <summary>Each note is bent for itself, so that chords stay clear.</summary>
    static Func<float, float> DrivenGuitar(float hertz, float seconds, float strength)
    {
        PluckedString root = new(hertz, 0.7f, 1), fifth = new(hertz * 1.498f, 0.7f, 1);
        var cabinet = Resonator.At(3000, 0.7f);
        return t => cabinet.Low(MathF.Tanh(7 * (root.Next() + 0.7f * fifth.Next()))) * strength * 0.4f * Held(t, seconds, 0.002f, 0.07f);
    }

    static Func<float, float> LeadGuitar(float hertz, float seconds, float strength)
    {
        SawWave one = new(), two = new(0.3f);
        var cabinet = Resonator.At(2600, 0.9f);
        return t =>
        {
            float waver = 1 + 0.007f * Sine(5.8f * t) * Math.Clamp((t - 0.18f) * 3, 0, 1) - 0.03f * MathF.Exp(-t * 40);
            return cabinet.Low(MathF.Tanh(2.5f * (one.Next(hertz * waver) + 0.5f * two.Next(hertz * waver * 1.003f)))) * strength * 0.4f
                * Held(t, seconds, 0.008f, 0.14f);
        };
    }

    static Func<float, float> Piano(float hertz, float seconds, float strength)
    {
        float fall = 0.7f + hertz / 700;
        return t =>
        {
            float sum = 0;
            // Stiff strings: each overtone lies a little too high, and dies sooner.
            for (int n = 1; n <= 7; n++)
                sum += Sine(hertz * n * (1 + 0.0004f * n * n) * t) * MathF.Exp(-t * fall * (0.6f + 0.5f * n))
                    * MathF.Pow(0.66f + 0.14f * strength, n - 1);
            return sum * strength * 0.45f * Held(t, seconds + 0.3f, 0.002f, 0.25f);
        };
    }

    static Func<float, float> Organ(float hertz, float seconds, float strength) => t =>
    {
        float turning = 1 + 0.0025f * Sine(6.2f * t), turn = hertz * t * 1 + 0.0025f * hertz / 39 * Sine(6.2f * t);
        return (Sine(turn / 2) * 0.5f + Sine(turn) + 0.55f * Sine(turn * 2) + 0.3f * Sine(turn * 3) + 0.16f * Sine(turn * 4)) * turning * strength
            * 0.22f * Held(t, seconds, 0.012f, 0.05f);
    };

    static Func<float, float> Marimba(float hertz, float seconds, float strength) => t =>
        (Sine(hertz * t) * MathF.Exp(-t * 6) + 0.35f * Sine(hertz * 3.93f * t) * MathF.Exp(-t * 22)
            + 0.1f * Sine(hertz * 9.2f * t) * MathF.Exp(-t * 60))
        * strength * 0.6f * Math.Min(t / 0.0015f, 1);

    static Func<float, float> MutedBrass(float hertz, float seconds, float strength)
    {
        SawWave lips = new();
        Resonator bell = Resonator.At(1150, 1.6f), rest = Resonator.At(2300, 0.7f);
        return t =>
        {
            float waver = 1 + 0.005f * Sine(5 * t) * Math.Clamp((t - 0.3f) * 2, 0, 1) - 0.02f * MathF.Exp(-t * 30);
            float blown = lips.Next(hertz * waver);
            return (bell.Band(blown) * 0.8f + rest.Low(blown) * 0.35f) * strength * 0.6f * Held(t, seconds, 0.035f, 0.1f);
        };
    }

    static Func<float, float> Whistle(float hertz, float seconds, float strength)
    {
        var breath = new Noise((uint)hertz + 3);
        var air = Resonator.At(hertz, 9);
        return t =>
        {
            float turn = hertz * t + hertz / 5.2f * 0.0045f * Sine(5.2f * t) * Math.Clamp((t - 0.2f) * 3, 0, 1);
            return (Sine(turn) + 0.07f * Sine(2 * turn) + air.Band(breath.Next()) * 0.25f) * strength * 0.45f * Held(t, seconds, 0.04f, 0.1f);
        };
    }

    /// <summary>Sings "ah" and "oh": a buzz through the three hollows of a mouth.</summary>
    static Func<float, float> Singer(float hertz, float seconds, float strength)
    {
        SawWave cords = new();
        var breath = new Noise((uint)hertz + 9);
        Resonator throat = Resonator.At(700, 7), mouth = Resonator.At(1150, 9), nose = Resonator.At(2750, 12),
            body = Resonator.At(hertz * 1.2f, 0.8f);
        int tick = 0;
        return t =>
        {
            if (tick++ % 64 == 0)
            {
                // Opens from "oh" to "ah" with the length of the note.
                float open = Math.Clamp(t * 2.5f, 0, 1);
                throat.Tune(430 + 330 * open, 7);
                mouth.Tune(800 + 400 * open, 9);
            }
            float waver = 1 + 0.009f * Sine(5.3f * t) * Math.Clamp((t - 0.25f) * 2, 0, 1) - 0.035f * MathF.Exp(-t * 22);
            float voiced = cords.Next(hertz * waver) + breath.Next() * 0.05f;
            return (throat.Band(voiced) + 0.6f * mouth.Band(voiced) + 0.22f * nose.Band(voiced) + body.Low(voiced) * 0.16f) * strength * 0.9f
                * Held(t, seconds, 0.06f, 0.16f);
        };
    }
}

sealed class PluckedString
{
    readonly float[] loop;
    readonly float soft, part;
    float last, before;
    int at;

    /// <param name="bright">0 is dull like a thumb, 1 sharp like a pick.</param>
    public PluckedString(float hertz, float bright, float strength)
    {
        float length = Source.Rate / hertz - 0.5f;
        (loop, part) = (new float[Math.Max(4, (int)length)], length - (int)length);
        // High strings ring shorter by themselves; low ones need more loss at each turn.
        soft = 0.5f * MathF.Pow(0.9985f, 220 / hertz + 0.2f);
        var noise = new Noise((uint)(hertz * 7) + 1);
        Lowpass pick = default;
        float edge = Lowpass.Factor(600 + 7500 * bright * (0.5f + 0.5f * strength));
        for (int i = 0; i < loop.Length; i++) loop[i] = pick.Next(noise.Next(), edge);
        float middle = loop.Average(), peak = loop.Max(sample => MathF.Abs(sample - middle));
        for (int i = 0; i < loop.Length; i++) loop[i] = (loop[i] - middle) / peak;
    }

    public float Next()
    {
        float now = loop[at], between = before + (now - before) * (1 - part);
        before = now;
        loop[at] = soft * (between + last) + Fading.Least;
        last = between;
        if (++at == loop.Length) at = 0;
        return now;
    }
}
