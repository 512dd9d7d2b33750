using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Plays a composed piece onto one tape and balances the players by measured loudness.</summary>
public static class Studio
{
    const float RingsOn = 1, FadesOut = 2.5f, BehindGlass = 16;

    // How many ways there are to touch a key, and after how many sixteenths a drum rustles the same again.
    const int Touches = 6, DrumRound = 64;

    // It works beside a running game, and each player's tape takes forty megabytes.
    static readonly int Hands = Math.Clamp(Environment.ProcessorCount / 2, 1, 4);

    /// <param name="loops">Leads back to its beginning; a song for the radio comes to an end.</param>
    public static Tape Record(Mood mood, bool loops = true)
    {
        var piece = new Composer(mood, ends: !loops);
        float sixteenth = 15f / mood.Tempo, seconds = piece.Bars * 16 * sixteenth + (loops ? 0 : FadesOut);
        var sounds = mood.Sounds;

        Tape Play(List<Note> notes, Instruments.Instrument instrument, float width)
        {
            var tape = new Tape(seconds, loops);
            var takes = new Takes(note => instrument(Harmony.Hertz(note.Pitch), note.Length * sixteenth, note.Strength));
            int turn = 0;
            foreach (var note in notes)
            {
                float length = note.Length * sixteenth + RingsOn, touch = MathF.Ceiling(note.Strength * Touches) / Touches;
                tape.Add(note.Start * sixteenth, length, note.Strength / touch, width * (turn++ % 4 - 1.5f) / 1.5f,
                    takes.Again(note with { Start = 0, Strength = touch }, length));
            }
            return tape;
        }

        Tape Drum(List<Note> notes, float pan, Func<Note, Func<float, float>> drum, float rings = 0.45f)
        {
            var tape = new Tape(seconds, loops);
            var takes = new Takes(drum);
            foreach (var note in notes)
                tape.Add(note.Start * sixteenth, rings, note.Strength, pan,
                    takes.Again(note with { Start = (int)note.Start % DrumRound, Strength = note.Strength > 0.8f ? 1 : 0.5f }, rings));
            return tape;
        }

        Duck NewDuck() => new(piece.Kick, sixteenth);
        (Func<Tape> Record, float Loudness)[] players =
        [
            (() => Drum(piece.Kick, 0, _ => DrumKit.Kick()), -10),
            (() => Drum(piece.Snare, 0.05f, note => mood.Backbeat.Hit((uint)note.Start + 1)).Through(new Room(0.6f, 0.2f).Next), mood.Backbeat.Loudness),
            (() => Drum(piece.Hat, 0.25f, note => DrumKit.Hat((uint)note.Start + 1, note.Strength > 0.8f ? 0.09f : 0.045f)), -19),
            (() => Drum(piece.Cymbal, -0.3f, _ => DrumKit.Hat(7, 1.6f), 1.8f), -20),
            (() => Drum(piece.Tom, -0.2f, note => DrumKit.Tom(Harmony.Hertz(note.Pitch))).Through(new Room(0.8f, 0.25f).Next), -11),
            (() => Play(piece.Bass, sounds.Bass, 0).Ride(NewDuck().Next), -11),
            (() => Play(piece.Pad, sounds.Pad, 0.8f).Ride(NewDuck().Next).Through(new Room(2.4f, 0.5f, 3500).Next), -14),
            (() => Play(piece.Keys, sounds.Keys, 0.5f).Through(new Room(1.5f, 0.25f).Next), -9.5f),
            (() => Play(piece.Arpeggio, sounds.Arpeggio, 0.7f).Through(new Echo(3 * sixteenth, 0.35f).Next).Through(new Room(1.8f, 0.3f).Next), -14),
            (() => Play(piece.Lead, sounds.Lead, 0).Through(new Echo(4 * sixteenth, 0.25f).Next).Through(new Room(2, 0.35f).Next), -8.5f),
        ];
        var mix = new Tape(seconds, loops);
        foreach (var (tape, gain) in players.AsParallel().AsOrdered().WithDegreeOfParallelism(Hands)
            .Select(player => Balance(player.Record(), player.Loudness - 10)))
            mix.AddTape(tape, gain);
        mix.Through(new Glue(mix.Loudness).Next);
        if (mood.Outside is { } outside)
        {
            var (tape, gain) = Balance(outside(seconds), mix.Loudness - BehindGlass);
            mix.AddTape(tape, gain);
        }
        return loops ? mix : mix.Ride(new FadeOut(mix.Frames).Next);
    }

    /// <summary>Nearly every note comes back many times: each is made once.</summary>
    sealed class Takes(Func<Note, Func<float, float>> make)
    {
        readonly Dictionary<Note, float[]> made = [];

        public Func<float, float> Again(Note note, float seconds)
        {
            if (!made.TryGetValue(note, out float[]? take))
            {
                var wave = make(note);
                made[note] = take = new float[(int)(seconds * Source.Rate)];
                for (int i = 0; i < take.Length; i++) take[i] = wave(i / (float)Source.Rate);
            }
            int at = 0;
            return _ => take[at++];
        }
    }

    /// <summary>The last second takes what still rings.</summary>
    sealed class FadeOut(int left)
    {
        public float Next() => Math.Min(1, --left / (float)Source.Rate);
    }

    static (Tape, float) Balance(Tape tape, float wanted) =>
        tape.Loudness is > -60 and var found ? (tape, MathF.Pow(10, (wanted - found) / 20)) : (tape, 0);

    /// <summary>Holds the loudest moments back by half, so that the piece sits evenly under an engine.</summary>
    sealed class Glue(float loudness)
    {
        readonly float usual = MathF.Pow(10, loudness / 20);
        Lowpass power;

        public (float, float) Next(float left, float right)
        {
            float level = MathF.Sqrt(power.Next((left * left + right * right) / 2, 0.0006f));
            float gain = level > usual ? MathF.Sqrt(usual / level) : 1;
            return (left * gain, right * gain);
        }
    }

    /// <summary>Makes room for the kick drum, so that it and the bass do not blur.</summary>
    sealed class Duck(List<Note> kicks, float sixteenth)
    {
        readonly int[] frames = [.. kicks.Select(kick => (int)(kick.Start * sixteenth * Source.Rate)).Order()];
        int at, next;
        float pressed;
        Lowpass smooth;

        public float Next()
        {
            if (next < frames.Length && at++ >= frames[next])
            {
                pressed = 0.55f;
                next++;
            }
            pressed = pressed * 0.99985f + Fading.Least;
            return 1 - smooth.Next(pressed, 0.01f);
        }
    }

    sealed class Echo(float seconds, float amount)
    {
        readonly float[] left = new float[(int)(seconds * Source.Rate)], right = new float[(int)(seconds * Source.Rate)];
        Lowpass dullLeft, dullRight;
        int at;

        /// <summary>Each return changes sides.</summary>
        public (float, float) Next(float l, float r)
        {
            float fromLeft = dullLeft.Next(left[at], 0.35f), fromRight = dullRight.Next(right[at], 0.35f);
            left[at] = l + fromRight * amount;
            right[at] = r + fromLeft * amount;
            if (++at == left.Length) at = 0;
            return (l + fromRight * amount, r + fromLeft * amount);
        }
    }
}
