using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One note; times in sixteenths of a bar.</summary>
public readonly record struct Note(float Start, float Length, int Pitch, float Strength = 1);

/// <summary>
/// Writes an eight-bar tune from two small ideas: first, answer, first again, rest; first, answer, climb, home.
/// Repetition is what makes a tune of it; the chords bend its long notes, so it never repeats exactly.
/// </summary>
public sealed class Tune
{
    static readonly (int Start, int Length)[][] Ideas =
    [
        [(0, 6), (6, 2), (8, 6)], [(0, 3), (3, 3), (6, 6)], [(2, 2), (4, 4), (8, 3), (11, 5)],
        [(0, 4), (4, 2), (6, 2), (8, 8)], [(0, 2), (2, 4), (6, 2), (8, 6)],
    ];
    static readonly (int Start, int Length)[][] Answers = [[(0, 12)], [(0, 4), (4, 10)], [(4, 2), (6, 8)], [(0, 3), (3, 9)]];
    const int Drafts = 200;
    const int WidestLeap = 3;                 // steps of the scale
    const float Centre = 74;                  // D5, clear of the chords

    readonly Harmony harmony;
    readonly List<Note> notes = [];
    readonly int start;
    int step, previous = int.MinValue;

    Tune(Harmony harmony, int start) => (this.harmony, this.start) = (harmony, start);

    /// <summary>Writes many tunes and keeps the one that sings best.</summary>
    public static List<Note> Write(Harmony harmony, int[] chords, uint seed) =>
        Enumerable.Range(0, Drafts).Select(draft => Draft(harmony, chords, seed * 1000 + (uint)draft)).MaxBy(Charm.Of)!;

    public static List<Note> Draft(Harmony harmony, int[] chords, uint seed)
    {
        var noise = new Noise(seed);
        var tune = new Tune(harmony, 4 + noise.Pick(4));
        var first = Idea(ref noise, Ideas);
        var answer = Idea(ref noise, Answers);
        var climb = Idea(ref noise, Ideas);
        (Motif Idea, int Lift)[] bars = [(first, 0), (answer, 1), (first, 1), (default, 0), (first, 0), (answer, 1), (climb, 3), (answer, 0)];
        for (int bar = 0; bar < bars.Length; bar++)
            if (bars[bar].Idea.Rhythm is not null) tune.Bar(bar, bars[bar].Idea, bars[bar].Lift, chords[bar % chords.Length]);
        int lift = 12 * (int)MathF.Round((Centre - (float)tune.notes.Average(note => note.Pitch)) / 12);
        return [.. tune.notes.Select(note => note with { Pitch = note.Pitch + lift })];
    }

    readonly record struct Motif((int Start, int Length)[] Rhythm, int[] Moves);

    static Motif Idea(ref Noise noise, (int, int)[][] from)
    {
        var rhythm = from[noise.Pick(from.Length)];
        int[] moves = new int[rhythm.Length];
        int way = noise.Chance(0.5f) ? 1 : -1;
        for (int i = 0; i < moves.Length; i++) moves[i] = noise.Chance(0.75f) ? way : -2 * way;
        return new Motif(rhythm, moves);
    }

    void Bar(int bar, Motif idea, int lift, int chord)
    {
        // Both halves set out from the same place, so that the ear knows the idea again; between bars no leap is too wide to sing.
        int goal = start + lift;
        step = bar % 4 == 0 ? goal : Math.Clamp(goal, step - WidestLeap, step + WidestLeap);
        for (int i = 0; i < idea.Rhythm.Length; i++)
        {
            var (at, length) = idea.Rhythm[i];
            int move = idea.Moves[i];
            if (Math.Abs(step + move - goal) > WidestLeap) move = -move;
            step += move;
            bool rests = length >= 4 || at % 8 == 0;
            if (rests) step = NearestIn(chord, step, move);
            notes.Add(new Note(bar * 16 + at, length, harmony.Pitch(step), at % 8 == 0 ? 1 : 0.8f));
        }
    }

    /// <summary>The next note of the chord, sought first where the tune is heading; staying put is dull.</summary>
    int NearestIn(int chord, int from, int heading)
    {
        int way = Math.Sign(heading);
        for (int away = 0; away < 7; away++)
        {
            if (harmony.Holds(chord, from + away * way) && from + away * way != previous) return previous = from + away * way;
            if (harmony.Holds(chord, from - away * way) && from - away * way != previous) return previous = from - away * way;
        }
        return from;
    }
}
