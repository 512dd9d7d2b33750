using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>Each instrument makes a wave for one note of a pitch, a length in seconds and a strength.</summary>
public static partial class Instruments
{
    public delegate Func<float, float> Instrument(float hertz, float seconds, float strength);

    public sealed record Set(Instrument Pad, Instrument Keys, Instrument Bass, Instrument Lead, Instrument Arpeggio);

    public static readonly Set Soft = new(Strings(1500), ElectricPiano, RoundBass, Flute, Harp);
    public static readonly Set Neon = new(Strings(1500), ElectricPiano, SawBass(500), SawLead(2200), Pluck(1700));
    public static readonly Set Sharp = new(Strings(1900), Stab, SawBass(800), SawLead(2900), Pluck(2400));

    static Instrument Strings(float bright) => (hertz, seconds, strength) =>
    {
        SawWave one = new(0.1f), two = new(0.6f);
        var filter = Resonator.At(bright, 0.7f);
        return t => filter.Low(one.Next(hertz * 1.0035f) + two.Next(hertz * 0.9965f)) * strength * 0.3f * Held(t, seconds, 0.35f, 0.5f);
    };

    static Func<float, float> ElectricPiano(float hertz, float seconds, float strength) => t =>
    {
        float body = MathF.Exp(-t * (1 + hertz / 500)), strike = MathF.Exp(-t * 14);
        float bend = (0.35f + 1.4f * strength * strike) * Sine(hertz * t) * 0.16f;
        return (Sine(hertz * t + bend + 1) + 0.13f * strike * Sine(hertz * 7 * t)) * body * strength * 0.6f * Held(t, seconds, 0.003f, 0.18f);
    };

    static Func<float, float> RoundBass(float hertz, float seconds, float strength) => t =>
        MathF.Tanh(1.3f * (Sine(hertz * t) + 0.35f * MathF.Exp(-t * 5) * Sine(2 * hertz * t) + 0.1f * Sine(3 * hertz * t)))
        * strength * 0.7f * Held(t, seconds, 0.008f, 0.06f);

    static Instrument SawBass(float bright) => (hertz, seconds, strength) =>
    {
        SawWave saw = new();
        var filter = Resonator.At(bright, 1.1f);
        int tick = 0;
        return t =>
        {
            if (tick++ % 32 == 0) filter.Tune(hertz * 2 + bright * strength * MathF.Exp(-t * 9), 1.1f);
            return (filter.Low(saw.Next(hertz)) * 0.7f + Sine(hertz * t) * 0.55f) * strength * 0.7f * Held(t, seconds, 0.004f, 0.04f);
        };
    };

    static Func<float, float> Flute(float hertz, float seconds, float strength)
    {
        var breath = new Noise((uint)hertz);
        var air = Resonator.At(hertz * 2, 2);
        return t =>
        {
            float waver = 0.0035f * Sine(5.1f * t) * Math.Clamp((t - 0.25f) * 3, 0, 1) * hertz / 32;
            float turn = hertz * t + waver;
            return (Sine(turn + 1) + 0.2f * Sine(2 * turn + 1) + 0.14f * Sine(3 * turn + 1) + 0.05f * Sine(5 * turn)
                + air.Band(breath.Next()) * 0.12f)
                * strength * 0.5f * Held(t, seconds, 0.05f, 0.16f);
        };
    }

    static Instrument SawLead(float bright) => (hertz, seconds, strength) =>
    {
        SawWave one = new(), two = new(0.4f);
        var filter = Resonator.At(bright, 0.8f);
        return t =>
        {
            float waver = 1 + 0.005f * Sine(5.4f * t) * Math.Clamp((t - 0.2f) * 3, 0, 1);
            return filter.Low(one.Next(hertz * waver * 1.002f) + two.Next(hertz * waver * 0.998f)) * strength * 0.3f
                * Held(t, seconds, 0.02f, 0.14f);
        };
    };

    static Func<float, float> Harp(float hertz, float seconds, float strength) => t =>
        (Sine(hertz * t) + 0.3f * Sine(2 * hertz * t) * MathF.Exp(-t * 6) + 0.1f * Sine(4 * hertz * t) * MathF.Exp(-t * 16))
        * MathF.Exp(-t * 4.5f) * strength * 0.5f * Held(t, seconds + 0.5f, 0.002f, 0.2f);

    static Instrument Pluck(float bright) => (hertz, seconds, strength) =>
    {
        SawWave saw = new();
        var filter = Resonator.At(bright, 1.2f);
        int tick = 0;
        return t =>
        {
            if (tick++ % 32 == 0) filter.Tune(hertz + bright * strength * MathF.Exp(-t * 16), 1.2f);
            return filter.Low(saw.Next(hertz)) * MathF.Exp(-t * 7) * strength * 0.5f * Held(t, seconds + 0.2f, 0.002f, 0.1f);
        };
    };

    static Func<float, float> Stab(float hertz, float seconds, float strength)
    {
        SawWave one = new(0.2f), two = new(0.7f);
        var filter = Resonator.At(2000, 0.8f);
        return t => filter.Low(one.Next(hertz * 1.004f) + two.Next(hertz * 0.996f)) * MathF.Exp(-t * 5) * strength * 0.35f
            * Held(t, seconds, 0.003f, 0.08f);
    }

    /// <summary>Rises, stays, and rings out after the note's length; the caller gives the wave a second more.</summary>
    static float Held(float t, float seconds, float attack, float release) =>
        Math.Min(t / attack, 1) * (t < seconds ? 1 : MathF.Exp(-(t - seconds) * 4 / release));
}
