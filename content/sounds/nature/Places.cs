using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>Beds of sound that say where one is. All loop.</summary>
public static class Places
{
    /// <summary>Waves run up a beach at uneven times: a low swell, a bright break, a long hiss back.</summary>
    public static Tape Sea(uint seed = 31)
    {
        var noise = new Noise(seed);
        var tape = new Tape(32, true);
        Lowpass deepLeft = default, deepRight = default;
        tape.Lay(0.35f, _ => (deepLeft.Next(noise.Next(), 0.02f), deepRight.Next(noise.Next(), 0.02f)));
        for (float at = 0; at < 31; at += noise.Between(3.6f, 6.2f))
        {
            float size = noise.Between(0.55f, 1), side = noise.Next() * 0.45f, rise = noise.Between(1.3f, 2.2f);
            foreach (float ear in (float[])[-0.7f, 0.7f])
            {
                Resonator water = Resonator.At(400, 0.5f);
                int tick = 0;
                tape.Add(at, 9, size * 0.8f, Math.Clamp(side + ear, -1, 1), t =>
                {
                    float swell = t < rise ? MathF.Pow(t / rise, 2.5f) : MathF.Exp(-(t - rise) / 1.5f);
                    if (tick++ % 64 == 0) water.Tune(260 + 1900 * swell * size + 900 * Math.Clamp(t - rise, 0, 3) * swell, 0.5f);
                    return water.Low(noise.Next()) * swell;
                });
            }
        }
        return tape;
    }

    /// <summary>Traffic streets away: a hum without an edge, cars that pass, now and then a horn that no one minds.</summary>
    public static Tape City(uint seed = 32)
    {
        var noise = new Noise(seed);
        Lowpass left = default, right = default, slowLeft = default, slowRight = default;
        Resonator rumble = Resonator.At(75, 0.7f);
        var tape = new Tape(40, true).Lay(1, _ =>
        {
            float shared = rumble.Band(noise.Next()) * 0.3f;
            float l = 1 + slowLeft.Next(noise.Next(), 0.00004f) * 60, r = 1 + slowRight.Next(noise.Next(), 0.00004f) * 60;
            return (left.Next(noise.Next(), 0.04f) * 0.8f * l + shared, right.Next(noise.Next(), 0.04f) * 0.8f * r + shared);
        }, 4);
        for (int i = 0; i < 13; i++)
        {
            var tyres = Resonator.At(noise.Between(450, 850), 0.5f);
            float length = noise.Between(4, 8), loud = noise.Between(0.12f, 0.4f);
            tape.Add(noise.Between(0, 40), length, loud, noise.Next() * 0.8f,
                t => tyres.Band(noise.Next()) * MathF.Pow(MathF.Sin(MathF.PI * t / length), 3));
        }
        var far = new Room(2.2f, 1.5f, 1800);
        var horns = new Tape(40, true);
        foreach (float at in (float[])[7.3f, 7.9f, 26.4f])
        {
            var dull = Resonator.At(700, 0.6f);
            horns.Add(at, at > 20 ? 0.8f : 0.3f, 0.04f, at > 20 ? 0.6f : -0.5f,
                t => dull.Low(Sine(415 * t) + Sine(523 * t) + 0.5f * Sine(830 * t)) * Math.Min(t * 30, 1));
        }
        return tape.AddTape(horns.Through(far.Next), 1);
    }

    /// <summary>Field and garden crickets: three or four quick pulses, a pause, each with its own pitch and distance.</summary>
    public static Tape Crickets(uint seed = 33)
    {
        var noise = new Noise(seed);
        var tape = new Tape(20, true);
        Lowpass air = default;
        tape.Lay(0.06f, _ => { float s = air.Next(noise.Next(), 0.05f); return (s, s); });
        for (int animal = 0; animal < 9; animal++)
        {
            float hertz = noise.Between(3500, 4700), side = noise.Next() * 0.95f, loud = MathF.Pow(noise.Between(0.25f, 0.9f), 2) * 0.2f;
            float pause = noise.Between(0.32f, 0.7f), pulse = noise.Between(0.026f, 0.036f);
            int pulses = 3 + noise.Pick(2);
            for (float at = noise.Between(0, 1); at < 19.5f; at += pause * noise.Between(0.95f, 1.08f))
            {
                if (noise.Chance(0.08f)) at += noise.Between(0.6f, 2.5f);
                for (int p = 0; p < pulses; p++)
                    tape.Add(at + p * pulse, pulse * 0.75f, loud * (0.6f + 0.2f * p), side,
                        t => Sine(hertz * t * (1 - t * 0.8f)) * MathF.Sin(MathF.PI * Math.Min(t / (pulse * 0.75f), 1)));
            }
        }
        return tape.Through(new Room(0.8f, 0.2f, 4000).Next);
    }
}
