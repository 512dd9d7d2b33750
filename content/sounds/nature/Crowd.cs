using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>Many people talking at once, too far away to be understood.</summary>
public static class Crowd
{
    const float Length = 18;

    public static Tape Murmur(uint seed = 51)
    {
        var noise = new Noise(seed);
        var tape = new Tape(Length, true);
        for (int person = 0; person < 13; person++)
        {
            float pitch = person % 2 == 0 ? noise.Between(92, 140) : noise.Between(165, 240), side = noise.Next() * 0.8f,
                loud = noise.Between(0.25f, 1);
            // Each begins the round elsewhere, or all would fall silent at its end.
            float begins = person * Length / 13;
            for (float at = noise.Between(0, 3); at < Length - 0.3f;)
            {
                // A sentence falls towards its end; then others have their say.
                int syllables = 5 + noise.Pick(12);
                for (int i = 0; i < syllables && at < Length - 0.3f; i++)
                {
                    float length = noise.Between(0.09f, 0.21f);
                    Speech.Say(tape, begins + at, length, pitch * (1.12f - 0.22f * i / syllables) * noise.Between(0.94f, 1.07f),
                        loud * noise.Between(0.6f, 1), side, noise.Between(320, 780), noise.Between(900, 2200), ref noise);
                    at += length + noise.Between(0.01f, 0.06f);
                }
                at += noise.Between(0.6f, 4);
            }
        }
        return tape.Through(new Room(0.9f, 0.5f, 2600).Next);
    }

    /// <summary>All shout at once and long, over whistles.</summary>
    public static Tape Cheer(uint seed = 77)
    {
        const float seconds = 3.6f;
        var noise = new Noise(seed);
        var tape = new Tape(seconds);
        for (int person = 0; person < 46; person++)
        {
            float at = noise.Between(0, 0.35f), pitch = person % 2 == 0 ? noise.Between(170, 260) : noise.Between(270, 420);
            Speech.Say(tape, at, noise.Between(1.4f, seconds - 0.5f - at), pitch, noise.Between(0.3f, 1), noise.Next() * 0.9f,
                noise.Between(320, 780), noise.Between(900, 2200), ref noise);
        }
        foreach (float at in (float[])[0.25f, 0.8f, 1.5f])
        {
            float hertz = noise.Between(2300, 2900);
            tape.Add(at, 0.5f, 0.06f, noise.Next(), t => Sine(t * hertz + 3 * Sine(t * 5)) * Fall(t, 0.3f, 0.05f));
        }
        return tape.Through(new Room(0.9f, 0.5f, 3200).Next);
    }
}
