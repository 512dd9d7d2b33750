using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>What one hears where no city hums. All loop.</summary>
public static class Valley
{
    /// <summary>Cows far over the pasture; each wears a bell of its own.</summary>
    public static Tape Cows(uint seed = 61)
    {
        const float length = 30;
        var noise = new Noise(seed);
        var tape = new Tape(length, true);
        for (int cow = 0; cow < 6; cow++)
        {
            float bell = noise.Between(420, 900), side = noise.Next() * 0.9f, loud = MathF.Pow(noise.Between(0.35f, 1), 2);
            // A bell rings with each mouthful.
            for (float at = noise.Between(0, 3); at < length - 1; at += noise.Chance(0.3f) ? noise.Between(1.5f, 5) : noise.Between(0.35f, 0.8f))
                tape.Add(at, 0.7f, loud * noise.Between(0.05f, 0.13f), side,
                    t => (Sine(bell * t) + 0.7f * Sine(bell * 1.51f * t) + 0.4f * Sine(bell * 2.37f * t)) * Fall(t, 0.16f));
            if (cow < 3) Moo(tape, noise.Between(0, length - 3), noise.Between(105, 150), loud * 0.5f, side, ref noise);
        }
        return tape.Through(new Room(1.6f, 0.4f, 3200).Next);
    }

    /// <summary>A hum through a mouth that opens and closes again.</summary>
    static void Moo(Tape tape, float at, float pitch, float loud, float side, ref Noise noise)
    {
        float length = noise.Between(1.3f, 2.1f), turns = 0;
        Resonator throat = Resonator.At(260, 4), mouth = Resonator.At(700, 5);
        int tick = 0;
        tape.Add(at, length, loud, side, t =>
        {
            float way = t / length, open = MathF.Sin(MathF.PI * MathF.Min(way * 1.25f, 1));
            if (tick++ % 64 == 0) mouth.Tune(420 + 520 * open, 5);
            turns += pitch * (0.82f + 0.3f * MathF.Sin(MathF.PI * MathF.Pow(way, 0.7f))) / Source.Rate;
            if (turns >= 1) turns--;
            float buzz = MathF.Pow(1 - turns, 2) - 0.33f;
            return (throat.Band(buzz) + 0.8f * open * mouth.Band(buzz)) * MathF.Pow(MathF.Sin(MathF.PI * way), 0.7f);
        });
    }

    /// <summary>Water that runs over stones: a soft rush, and drops that ring at many heights.</summary>
    public static Tape Brook(uint seed = 62)
    {
        const float length = 16;
        var noise = new Noise(seed);
        Resonator left = Resonator.At(700, 0.5f), right = Resonator.At(820, 0.5f);
        var tape = new Tape(length, true).Lay(0.16f, _ => (left.Band(noise.Next()), right.Band(noise.Next())));
        for (int drop = 0; drop < 900; drop++)
        {
            float hertz = noise.Between(380, 2100), drops = noise.Between(0.03f, 0.09f);
            tape.Add(noise.Between(0, length - 0.2f), drops, noise.Between(0.01f, 0.06f), noise.Next() * 0.9f,
                t => Sine(hertz * t * (1 + 2.5f * t)) * MathF.Sin(MathF.PI * MathF.Min(t / drops, 1)));
        }
        return tape;
    }

    /// <summary>Gusts go through the trees, one after the other.</summary>
    public static Tape Leaves(uint seed = 63)
    {
        var noise = new Noise(seed);
        Resonator low = Resonator.At(1500, 0.4f), high = Resonator.At(3600, 0.5f);
        Lowpass gustLeft = default, gustRight = default;
        return new Tape(26, true).Lay(0.5f, _ =>
        {
            float l = MathF.Max(0.25f, 0.7f + gustLeft.Next(noise.Next(), 0.00003f) * 130), r = MathF.Max(0.25f, 0.7f + gustRight.Next(noise.Next(), 0.00003f) * 130);
            float rustle = low.Band(noise.Next()) + 0.5f * high.Band(noise.Next()), other = noise.Next() * 0.05f;
            return ((rustle + other) * l, (rustle - other) * r);
        }, 4);
    }
}
