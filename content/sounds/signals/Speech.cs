using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Voices without words.</summary>
static class Speech
{
    const string Vowels = "aeiouy";

    static readonly (float Throat, float Mouth)[] shapes = [(730, 1250), (530, 1850), (300, 2250), (520, 900), (330, 850), (320, 2100)];

    /// <summary>A sentence as one hears it through a wall: its rhythm, its vowels, and where it ends.</summary>
    public static Tape Read(string text, float pitch = 208)
    {
        var syllables = Split(text).ToList();
        var noise = new Noise((uint)(text.Length * 31 + text[0]));
        var tape = new Tape(syllables.Sum(syllable => syllable.Length + syllable.Pause) + 0.4f);
        float at = 0.05f;
        foreach (var (i, (vowel, length, pause)) in syllables.Index())
        {
            // The voice sinks towards each stop, and stays up where it goes on.
            float left = syllables.Skip(i).TakeWhile(next => next.Pause < 0.2f).Count();
            float high = pitch * (0.9f + 0.035f * MathF.Min(left, 6)) * noise.Between(0.96f, 1.05f);
            var (throat, mouth) = shapes[vowel];
            Say(tape, at, length, high, noise.Between(0.8f, 1), 0, throat * noise.Between(0.95f, 1.05f), mouth, ref noise);
            at += length + pause;
        }
        return tape.Through(new Room(0.25f, 0.08f, 5000).Next);
    }

    static IEnumerable<(int Vowel, float Length, float Pause)> Split(string text)
    {
        for (int i = 0; i < text.Length; i++)
        {
            int vowel = Vowels.IndexOf(char.ToLowerInvariant(text[i]));
            if (vowel < 0) continue;
            int next = i + 1;
            while (next < text.Length && Vowels.Contains(char.ToLowerInvariant(text[next]))) next++;
            int until = next;
            while (until < text.Length && !Vowels.Contains(char.ToLowerInvariant(text[until]))) until++;
            string between = text[next..until];
            yield return (vowel, 0.11f + 0.03f * (next - i - 1), between.Any(".!?:".Contains) ? 0.32f : between.Contains(',') ? 0.2f
                : 0.015f * between.Length + (between.Contains(' ') ? 0.02f : 0));
            i = next - 1;
        }
    }

    /// <summary>A buzz through two hollows of the mouth, with some breath before it.</summary>
    public static void Say(Tape tape, float at, float length, float pitch, float loud, float side, float low, float high, ref Noise noise)
    {
        Resonator throat = Resonator.At(low, 5), mouth = Resonator.At(high, 7), breath = Resonator.At(3200, 0.8f);
        float turns = 0, glide = noise.Between(-0.12f, 0.1f), hiss = noise.Chance(0.4f) ? noise.Between(0.1f, 0.5f) : 0;
        var air = new Noise((uint)(at * 9973) + 7);
        tape.Add(at, length, loud * 0.3f, side, t =>
        {
            float way = t / length;
            turns += pitch * (1 + glide * way) / Source.Rate;
            if (turns >= 1) turns--;
            float buzz = MathF.Pow(1 - turns, 3) - 0.25f;
            return (throat.Band(buzz) + 0.6f * mouth.Band(buzz) + breath.Band(air.Next()) * hiss * MathF.Max(0, 1 - way * 5))
                * MathF.Pow(MathF.Sin(MathF.PI * way), 0.6f);
        });
    }
}
