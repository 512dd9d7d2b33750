using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>In a car wash, heard through closed windows.</summary>
static class WashSounds
{
    const float Seconds = 6, BeatsPerSecond = 3.5f;

    /// <summary>Water under pressure, and bristles that beat against the doors.</summary>
    public static Tape Brushes()
    {
        var noise = new Noise(71);
        Resonator left = Resonator.At(2100, 0.5f), right = Resonator.At(2500, 0.5f), brush = Resonator.At(420, 0.6f);
        return new Tape(Seconds, true).Lay(0.55f, t =>
        {
            float beat = 0.5f + 0.5f * Sine(t * BeatsPerSecond), thud = brush.Band(noise.Next()) * beat * beat * 1.4f;
            return (left.Band(noise.Next()) * 0.5f + thud, right.Band(noise.Next()) * 0.5f + thud);
        });
    }

    /// <summary>Hot air that comes in slow waves.</summary>
    public static Tape Steam()
    {
        var noise = new Noise(72);
        Resonator left = Resonator.At(4800, 0.3f), right = Resonator.At(5400, 0.3f), low = Resonator.At(260, 0.5f);
        return new Tape(Seconds, true).Lay(0.5f, t =>
        {
            float wave = 0.75f + 0.25f * Sine(t / 3), rumble = low.Band(noise.Next()) * 0.6f;
            return (left.Band(noise.Next()) * wave + rumble, right.Band(noise.Next()) * (1.5f - wave) + rumble);
        });
    }
}
