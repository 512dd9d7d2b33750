using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>Songbirds of a morning: each has one phrase and repeats it with small changes, as real ones do.</summary>
public static class Birds
{
    readonly record struct Syllable(float From, float To, float Length, float Pause, float Trill);

    public static Tape Morning(uint seed = 41)
    {
        const float length = 36;
        var noise = new Noise(seed);
        var tape = new Tape(length, true);
        Resonator leaves = Resonator.At(900, 0.4f);
        Lowpass breeze = default;
        tape.Lay(0.05f, _ =>
        {
            float s = leaves.Band(noise.Next()) * (1 + breeze.Next(noise.Next(), 0.00005f) * 80);
            return (s, s);
        });
        for (int bird = 0; bird < 7; bird++)
        {
            float home = noise.Between(2300, 4600), side = noise.Next() * 0.9f, loud = MathF.Pow(noise.Between(0.3f, 1), 2) * 0.3f;
            var song = new Syllable[2 + noise.Pick(5)];
            for (int i = 0; i < song.Length; i++)
                song[i] = new(home * noise.Between(0.75f, 1.25f), home * noise.Between(0.7f, 1.3f), noise.Between(0.05f, 0.2f),
                    noise.Between(0.02f, 0.09f), noise.Chance(0.3f) ? noise.Between(22, 38) : 0);
            for (float at = noise.Between(0, 5); at < length - 1; at += noise.Between(2.5f, 8))
            {
                float pitch = noise.Between(0.98f, 1.02f), when = at;
                foreach (var part in song)
                {
                    Sing(tape, part, when, loud * noise.Between(0.7f, 1), side, pitch);
                    when += part.Length + part.Pause;
                }
            }
        }
        return tape.Through(new Room(1.3f, 0.35f, 4500).Next);
    }

    /// <summary>Gulls over the water: each calls a few times, every call falls.</summary>
    public static Tape Gulls(uint seed = 43)
    {
        const float length = 30;
        var noise = new Noise(seed);
        var tape = new Tape(length, true);
        for (int bird = 0; bird < 6; bird++)
            for (float at = noise.Between(0, 9); at < length - 4; at += noise.Between(7, 16))
            {
                float home = noise.Between(950, 1300), side = noise.Next() * 0.9f, loud = MathF.Pow(noise.Between(0.3f, 1), 2) * 0.35f, when = at;
                for (int calls = 2 + noise.Pick(5); calls > 0; calls--)
                {
                    float call = noise.Between(0.22f, 0.5f), turns = 0, pitch = home * noise.Between(0.95f, 1.06f);
                    tape.Add(when, call, loud, side, t =>
                    {
                        float way = t / call;
                        turns += pitch * (1 + 0.35f * MathF.Sin(MathF.PI * MathF.Min(way * 1.8f, 1)) - 0.3f * way) / Source.Rate;
                        return (Sine(turns) + 0.6f * Sine(2 * turns) + 0.35f * Sine(3 * turns)) * MathF.Pow(MathF.Sin(MathF.PI * way), 0.5f);
                    });
                    when += call + noise.Between(0.05f, 0.2f);
                }
            }
        return tape.Through(new Room(1.6f, 0.5f, 4200).Next);
    }

    static void Sing(Tape tape, Syllable part, float at, float loud, float side, float pitch)
    {
        float turns = 0;
        tape.Add(at, part.Length, loud, side, t =>
        {
            float way = t / part.Length, glide = way * way * (3 - 2 * way);
            float trill = part.Trill > 0 ? 1 + 0.06f * Sine(part.Trill * t) : 1;
            turns += (part.From + (part.To - part.From) * glide) * pitch * trill / Source.Rate;
            return (Sine(turns) + 0.06f * Sine(2 * turns)) * MathF.Pow(MathF.Sin(MathF.PI * way), 0.7f);
        });
    }
}
