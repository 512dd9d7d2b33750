using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What a car can call with: chords that are held, short tunes, and a few that make people turn round.</summary>
public static class Horns
{
    /// <summary>Chords meet their own beginning, since whole numbers of hertz fit into whole seconds.</summary>
    const float Seconds = 3;

    /// <summary>In the order of their numbers in the workshop; those of the factory come after them.</summary>
    static readonly (string Name, Func<Tape> Make)[] forSale =
    [
        Chord("bright", 3300, 2300, 523, 659), Chord("deep", 2600, 1500, 311, 392), Chord("old", 2400, 1300, 370),
        Chord("soft", 2200, 1700, 349, 440, 523), Chord("sharp", 4200, 2900, 587, 740), Chord("strict", 3200, 2000, 415, 466),
        Chord("wide", 3000, 1900, 330, 494, 622),
        ("bell", Bell), ("ahooga", Ahooga), ("ball", Ball), Chord("ship", 900, 420, 98, 123, 147), Tune("hello", 170, "G5 C6"),
        Chord("train", 1900, 950, 277, 330, 415, 494, 554),
        Tune("parade", 150, "C5 C5 G5 - E5 G5 C6 - -"), Tune("harbour", 132, "E5 D5 C5 G4 - C5 - -"), Tune("kitchen", 190, "C5 E5 G5 E5 C5 E5 G5 - -"),
        Tune("stairs", 210, "C5 D5 E5 F5 G5 A5 B5 C6 -"), Tune("market", 176, "A4 C5 E5 - D5 C5 A4 - -"), Tune("goal", 160, "G4 G4 G4 C5 - - G4 C5 - -"),
        Tune("carousel", 200, "E5 C5 G4 C5 E5 C5 G5 - -"), Tune("holiday", 150, "G4 A4 C5 - E5 - D5 C5 -"), Tune("night ferry", 118, "A4 - E5 D5 C5 - A4 - -"),
        Tune("rodeo", 220, "D5 F#5 A5 F#5 D5 F#5 A5 D6 -"), Tune("doorbell", 96, "E5 C5 -"), Tune("question", 140, "C5 - F#5 -"),
        Tune("sunrise", 128, "C5 G5 E5 A5 - G5 - -"), Tune("winner", 186, "C5 C5 C5 F5 - - A5 C6 - -"),
    ];

    static readonly (string Name, Func<Tape> Make)[] factory =
    [
        Chord("compact", 3200, 2300, 494, 588), Chord("saloon", 3000, 1900, 405, 498), Chord("sport", 3400, 2300, 440, 554, 659),
        Chord("truck", 1900, 900, 147, 185, 220, 277),
    ];

    public static IEnumerable<string> ForSale => forSale.Select(horn => horn.Name);
    public static IEnumerable<(string Name, Func<Tape> Make)> All => [.. factory, .. forSale];

    static (string, Func<Tape>) Chord(string name, float bright, float body, params int[] hertz) => (name, () =>
    {
        Tape tape = new(Seconds, true);
        foreach (int note in hertz) tape.Lay(1, Disc(note, bright, body), 0);
        return tape;
    });

    static Func<float, (float, float)> Disc(int hertz, float bright, float body)
    {
        var wave = Trumpet(hertz, bright, body);
        return t => Both(wave(t));
    }

    /// <summary>A steel disc is driven hard: a crowd of harmonics with a hump where the trumpet rings.</summary>
    static Func<float, float> Trumpet(float hertz, float bright, float body)
    {
        List<(float Turns, float Level, float Start)> parts = [];
        for (int n = 1; n * hertz < 9000; n++)
        {
            float at = n * hertz, hump = 1 + 1.2f * MathF.Exp(-MathF.Pow((at - body) / 500, 2));
            parts.Add((at, hump / (1 + MathF.Pow(at / bright, 3)) / MathF.Sqrt(n), hertz * 0.37f % 1 * n * n));
        }
        return t =>
        {
            float sum = 0;
            foreach (var (turns, level, start) in parts) sum += level * Waves.Sine(turns * t + start);
            return sum;
        };
    }

    /// <summary>Air trumpets one after the other; "-" holds the note before it.</summary>
    static (string, Func<Tape>) Tune(string name, float tempo, string notes) => (name, () =>
    {
        string[] steps = notes.Split(' ');
        float beat = 30 / tempo;
        Tape tape = new(steps.Length * beat + 0.25f, true);
        for (int i = 0; i < steps.Length; i++)
        {
            if (steps[i] == "-") continue;
            int held = 1;
            while (i + held < steps.Length && steps[i + held] == "-") held++;
            float hertz = Harmony.Hertz(Pitch(steps[i])), length = held * beat * 0.94f;
            Func<float, float> low = Trumpet(hertz, 3000, 1700), high = Trumpet(hertz * 1.5f, 3400, 2300);
            tape.Add(i * beat, length, 1, 0, t => (low(t) + 0.35f * high(t)) * Math.Min(t / 0.012f, 1) * Math.Min((length - t) / 0.02f, 1));
        }
        return tape;
    });

    static int Pitch(string note) => "C D EF G A B".IndexOf(note[0]) + (note[1] == '#' ? 1 : 0) + 12 * (note[^1] - '0' + 1);

    static Tape Bell()
    {
        Tape tape = new(1.2f, true);
        for (int i = 0; i < 7; i++) tape.Add(i * 0.062f, 0.7f, 1 - i * 0.05f, 0, Waves.Struck(i % 2 == 0 ? 2190 : 2260, 0.8f, 1, 1.51f, 2.38f));
        return tape;
    }

    /// <summary>A motor that winds a disc up and lets it go.</summary>
    static Tape Ahooga()
    {
        float turns = 0;
        return new Tape(1.9f, true).Add(0, 1.6f, 1, 0, t =>
        {
            float speed = t < 0.28f ? 190 + 700 * t : t < 0.42f ? 390 + 1500 * (t - 0.28f) : 600 - 330 * (t - 0.42f);
            turns += speed / Source.Rate;
            float buzz = 0;
            for (int n = 1; n <= 9; n++) buzz += Waves.Sine(turns * n) / (0.6f + 0.4f * n);
            return buzz * (0.75f + 0.25f * Waves.Sine(t * 31)) * Math.Min(t / 0.03f, 1) * Math.Min((1.6f - t) / 0.25f, 1);
        });
    }

    /// <summary>A rubber ball presses air through a reed, and draws it back in.</summary>
    static Tape Ball()
    {
        Tape tape = new(0.9f, true);
        foreach (var (start, length, hertz, level) in ((float, float, float, float)[])[(0, 0.3f, 392, 1), (0.36f, 0.16f, 311, 0.45f)])
        {
            var reed = Trumpet(hertz, 2000, 1050);
            tape.Add(start, length, level, 0, t => reed(t * (1 - 0.04f * t / length)) * Math.Min(t / 0.02f, 1) * Math.Min((length - t) / 0.05f, 1));
        }
        return tape;
    }

    static (float, float) Both(float sample) => (sample, sample);
}
