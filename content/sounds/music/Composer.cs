using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Writes what each player of a mood plays, from the form, the chords, the tunes and the groove.</summary>
public sealed class Composer
{
    readonly Mood mood;
    readonly Harmony harmony;
    readonly Dictionary<char, List<Note>> tunes = [];
    readonly HashSet<char> heard = [];
    Noise human;

    public List<Note> Pad { get; } = [];
    public List<Note> Keys { get; } = [];
    public List<Note> Bass { get; } = [];
    public List<Note> Lead { get; } = [];
    public List<Note> Arpeggio { get; } = [];
    public List<Note> Kick { get; } = [];
    public List<Note> Snare { get; } = [];
    public List<Note> Hat { get; } = [];
    public List<Note> Tom { get; } = [];
    public List<Note> Cymbal { get; } = [];
    public int Bars { get; private set; }

    /// <param name="ends">Closes with a last chord instead of leading back to the beginning.</param>
    public Composer(Mood mood, bool ends = false)
    {
        this.mood = mood;
        harmony = new Harmony(mood);
        human = new Noise(mood.Seed);
        tunes['A'] = Tune.Write(harmony, mood.VerseChords, mood.Seed);
        tunes['B'] = mood.Refrain is { } refrain ? Tune.Draft(harmony, mood.ChorusChords, refrain) : Tune.Write(harmony, mood.ChorusChords, mood.Seed + 100);
        foreach (var section in mood.Form)
        {
            for (int bar = 0; bar < section.Bars; bar++) WriteBar(section, bar);
            if (section.Who.HasFlag(Players.Lead)) WriteLead(section);
            Bars += section.Bars;
        }
        if (ends) Close();
    }

    void Close()
    {
        int start = Bars++ * 16, home = harmony.Pitch(0);
        int[] chord = harmony.Chord(0, 55);
        for (int i = 0; i < chord.Length; i++)
        {
            Pad.Add(new(start, 15, chord[i], 0.8f));
            Keys.Add(new(start + i * 0.25f, 15, chord[i], 0.9f));
        }
        Bass.Add(new(start, 14, home > 43 ? home - 12 : home));
        Kick.Add(new(start, 1, 0));
        Cymbal.Add(new(start, 16, 0));
    }

    void WriteBar(Section section, int bar)
    {
        int[] chords = section.Theme == 'A' ? mood.VerseChords : mood.ChorusChords;
        int root = chords[bar % chords.Length], start = (Bars + bar) * 16;
        int[] chord = harmony.Chord(root, 55);
        bool turns = bar == section.Bars - 1;
        var who = section.Who;
        var groove = mood.Groove;

        if (who.HasFlag(Players.Pad)) foreach (int pitch in chord) Pad.Add(new Note(start, 15.5f, pitch));
        if (who.HasFlag(Players.Keys))
            foreach (var (at, length, mark) in Strokes(groove.Keys))
                for (int i = 0; i < chord.Length; i++)
                    Keys.Add(new Note(start + Late(at) + i * 0.06f, length, chord[i], Loud(mark) * human.Between(0.85f, 1)));
        if (who.HasFlag(Players.Bass)) WriteBass(root, start);
        if (who.HasFlag(Players.Arpeggio))
            foreach (var (at, _, mark) in Strokes(groove.Arpeggio))
            {
                int[] order = [0, 1, 2, 1, 2, 0, 1, 2];
                int turn = order[(at / 2 + bar % 2 * 3) % order.Length];
                Arpeggio.Add(new Note(start + Late(at), 1.5f, chord[turn] + (at % 8 > 4 ? 24 : 12),
                    (at % 4 == 0 ? 1 : 0.7f) * human.Between(0.85f, 1)));
            }
        if (who.HasFlag(Players.Hats)) Beat(Hat, groove.Hat, start, 16);
        if (!who.HasFlag(Players.Drums)) return;
        if (bar == 0) Cymbal.Add(new Note(start, 16, 0));
        Beat(Kick, groove.Kick, start, 16);
        if (bar % 4 == 3) Kick.Add(new Note(start + Late(11), 1, 0, 0.6f));
        Beat(Snare, groove.Snare, start, turns ? 10 : 16);
        if (!turns) return;
        int[] fill = [10, 12, 13, 14, 15];
        for (int i = 0; i < fill.Length; i++)
            (i < 2 ? Snare : Tom).Add(new Note(start + fill[i], 1, 52 - i * 3, 0.55f + i * 0.08f));
    }

    /// <summary>A tune that comes back brings a second voice along, so that one does not hear the same thing twice.</summary>
    void WriteLead(Section section)
    {
        int[] chords = section.Theme == 'A' ? mood.VerseChords : mood.ChorusChords;
        bool again = !heard.Add(section.Theme);
        foreach (var note in tunes[section.Theme])
        {
            float start = Bars * 16 + Late(note.Start);
            Lead.Add(note with { Start = start });
            if (!again || note.Length < 4) continue;
            var below = harmony.Chord(chords[(int)note.Start / 16 % chords.Length], note.Pitch - 14)
                .Where(pitch => note.Pitch - pitch is > 2 and < 10);
            Lead.Add(note with { Start = start, Pitch = below.Max(), Strength = note.Strength * 0.5f });
        }
    }

    void WriteBass(int root, int start)
    {
        // Basses below G1 are felt rather than heard, and not at all on small speakers.
        int low = harmony.Pitch(root);
        while (low > 43) low -= 12;
        while (low < 31) low += 12;
        foreach (var (at, length, mark) in Strokes(mood.Groove.Bass))
            Bass.Add(new Note(start + Late(at), length * 0.92f, low + (mark == '8' ? 12 : mark == '5' ? 7 : 0), at % 4 == 0 ? 1 : 0.8f));
    }

    void Beat(List<Note> drum, string pattern, int start, int until)
    {
        foreach (var (at, _, mark) in Strokes(pattern))
            if (at < until) drum.Add(new Note(start + Late(at), 1, 0, Loud(mark) * human.Between(0.85f, 1)));
    }

    static float Loud(char mark) => mark == 'X' ? 1 : 0.55f;

    float Late(float sixteenth) => sixteenth + (sixteenth % 2 == 1 ? mood.Swing : 0);

    static IEnumerable<(int At, int Length, char Mark)> Strokes(string pattern)
    {
        for (int at = 0; at < pattern.Length; at++)
        {
            if (pattern[at] is '.' or '-') continue;
            int length = 1;
            while (at + length < pattern.Length && pattern[at + length] == '-') length++;
            yield return (at, length, pattern[at]);
        }
    }
}
