using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

public static class Impacts
{
    public static Tape LightCrash(uint seed = 1)
    {
        var noise = new Noise(seed);
        var tape = new Tape(0.9f);
        tape.Add(0, 0.4f, 0.45f, 0, Thud(210, 85, 0.2f));
        tape.Add(0, 0.3f, 1.3f, 0, Puff(seed, 800, 0.5f, 0.17f));
        tape.Add(0.012f, 0.2f, 0.5f, 0, Puff(seed + 9, 2300, 0.6f, 0.08f));
        for (int i = 0; i < 9; i++)                      // plastic that bends and snaps back
            tape.Add(noise.Between(0.005f, 0.16f), 0.2f, noise.Between(0.1f, 0.35f), noise.Next() * 0.4f,
                Struck(noise.Between(320, 1300), noise.Between(0.05f, 0.14f), 1, 1.63f, 2.41f));
        return tape;
    }

    public static Tape HeavyCrash(uint seed = 2)
    {
        var noise = new Noise(seed);
        var tape = new Tape(2.6f);
        tape.Add(0, 0.9f, 0.75f, 0, Thud(140, 52, 0.45f));
        tape.Add(0, 0.9f, 1.6f, 0, Puff(seed, 480, 0.5f, 0.6f));
        for (int i = 0; i < 8; i++)                      // the body folds in several blows, not in one
            tape.Add(i * 0.055f + noise.Between(0, 0.04f), 0.4f, 1.9f - i * 0.2f, noise.Next() * 0.5f,
                Puff(seed + (uint)i + 5, noise.Between(700, 2600), 0.6f, noise.Between(0.1f, 0.3f)));
        for (int i = 0; i < 22; i++)
            tape.Add(noise.Between(0, 0.35f), 0.9f, noise.Between(0.06f, 0.28f), noise.Next() * 0.6f,
                Struck(noise.Between(170, 1500), noise.Between(0.12f, 0.7f), 1, 1.47f, 2.09f, 2.83f));
        for (int i = 0; i < 60; i++)                     // glass falls for a second after
        {
            float at = 0.08f + 1.5f * MathF.Pow(noise.Between(0, 1), 2.2f);
            tape.Add(at, 0.15f, noise.Between(0.02f, 0.11f) * (1.2f - at * 0.6f), noise.Next() * 0.8f,
                Struck(noise.Between(2300, 6500), noise.Between(0.03f, 0.12f), 1, 1.52f));
        }
        return tape.Through(new Room(0.7f, 0.12f).Next);
    }

    /// <summary>Metal along a wall; loops as long as the car keeps touching.</summary>
    public static Tape Scrape(uint seed = 3)
    {
        var noise = new Noise(seed);
        Resonator low = Resonator.At(480, 2), middle = Resonator.At(1150, 4), high = Resonator.At(1900, 5);
        Lowpass grip = default;
        return new Tape(3, true).Lay(1, _ =>
        {
            float white = noise.Next() * Math.Max(0.15f, 0.6f + grip.Next(noise.Next(), 0.003f) * 12);
            float sample = low.Band(white) * 1.3f + middle.Band(white) + high.Band(white) * 0.5f;
            return (sample, sample);
        }, 0.5f);
    }

    /// <summary>A car falls into the water, which closes over it and bubbles.</summary>
    public static Tape Splash(uint seed = 8)
    {
        var noise = new Noise(seed);
        var tape = new Tape(2.8f);
        tape.Add(0, 0.8f, 0.7f, 0, Thud(110, 42, 0.5f));
        tape.Add(0, 1.6f, 1.7f, 0, Puff(seed, 620, 0.4f, 0.7f, 0.03f));
        tape.Add(0.1f, 1.8f, 0.8f, 0, Puff(seed + 1, 2600, 0.4f, 0.8f, 0.15f));
        for (int i = 0; i < 34; i++)
            tape.Add(noise.Between(0.5f, 2.4f), 0.12f, noise.Between(0.05f, 0.2f), noise.Next() * 0.6f,
                Struck(noise.Between(240, 900), noise.Between(0.03f, 0.08f), 1));
        return tape;
    }

    public static Tape DoorOpen()
    {
        var tape = new Tape(0.6f);
        tape.Add(0, 0.1f, 0.5f, 0, Struck(1350, 0.05f, 1, 1.7f, 2.3f));
        tape.Add(0.045f, 0.12f, 0.7f, 0, Struck(620, 0.08f, 1, 1.4f, 2.6f));
        tape.Add(0.05f, 0.2f, 0.5f, 0, Thud(160, 95, 0.14f));
        return tape.Add(0.09f, 0.45f, 0.22f, 0, Puff(4, 380, 0.9f, 0.4f, 0.12f));
    }

    public static Tape DoorClose()
    {
        var tape = new Tape(0.8f);
        tape.Add(0, 0.12f, 0.3f, 0, Puff(5, 300, 0.8f, 0.1f, 0.06f));
        tape.Add(0.07f, 0.5f, 1.3f, 0, Thud(140, 68, 0.32f));
        tape.Add(0.07f, 0.2f, 0.8f, 0, Puff(6, 330, 0.7f, 0.13f));
        tape.Add(0.078f, 0.1f, 0.35f, 0, Struck(980, 0.06f, 1, 1.55f, 2.2f));
        return tape.Add(0.105f, 0.1f, 0.15f, 0, Struck(1450, 0.05f, 1, 1.7f));
    }

    /// <summary>The starter motor turns the engine over: a whine that sags at each compression.</summary>
    public static Tape Starter()
    {
        var noise = new Noise(12);
        var teeth = Resonator.At(1500, 1.2f);
        var body = Resonator.At(420, 1.5f);
        float turns = 0;
        return new Tape(1.2f).Add(0, 0.08f, 0.5f, 0, Struck(700, 0.05f, 1, 1.6f)).Add(0.03f, 1.15f, 1, 0, t =>
        {
            float squeeze = 0.5f + 0.5f * Sine(t * 9.5f);
            turns += (310 - 70 * squeeze) / Source.Rate;
            float wave = Sine(turns) + 0.5f * Sine(turns * 2) + 0.3f * Sine(turns * 5);
            return (body.Band(wave) * 1.5f + teeth.Band(noise.Next() + wave * 0.3f) * 0.5f) * (1 - 0.5f * squeeze) * Math.Min(t * 25, 1)
                * Math.Clamp((1.15f - t) * 8, 0, 1);
        });
    }

    public static Tape GearShift()
    {
        var tape = new Tape(0.35f);
        tape.Add(0, 0.08f, 0.35f, 0, Struck(880, 0.04f, 1, 1.6f, 2.4f));
        tape.Add(0.055f, 0.2f, 0.8f, 0, Thud(170, 90, 0.12f));
        return tape.Add(0.058f, 0.1f, 0.4f, 0, Struck(540, 0.06f, 1, 1.5f, 2.7f));
    }
}
