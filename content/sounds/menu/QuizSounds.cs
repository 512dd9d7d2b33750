using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>The voice of the quiz studio: vibraphone bars and a soft organ, in the scale of the menu. They have the names by which the match asks for them.</summary>
static class QuizSounds
{
    public const string Folder = "quiz/", Music = Folder + "Test-muzik";

    const float A3 = 220, D4 = 293.66f, E4 = 329.63f, F4 = 369.99f, A4 = 440, B4 = 493.88f, D5 = 587.33f, E5 = 659.26f, F5 = 739.99f, A5 = 880,
        D6 = 1174.66f;

    /// <summary>Goes round a thought: four chords, a soft bossa, and no tune that would distract.</summary>
    public static readonly Mood Thinking = new("quiz", 108, 50, [0, 2, 3, 5, 7, 9, 10], [0, 3, 0, 4], [5, 3, 1, 4],
    [
        new('A', 4, Players.Bass | Players.Hats | Players.Arpeggio),
        new('A', 8, Players.Bass | Players.Drums | Players.Hats | Players.Arpeggio | Players.Keys),
        new('B', 8, Players.Bass | Players.Drums | Players.Hats | Players.Keys | Players.Pad),
        new('A', 8, Players.Bass | Players.Drums | Players.Hats | Players.Arpeggio | Players.Pad),
    ]) { Seed = 71, Groove = Groove.Bossa, Sounds = Instruments.Lounge, Backbeat = Backbeat.Snare };

    public static readonly Recipe[] All =
    [
        Short("QVSound_Player1-in", 0, () => Run(0.07f, D4, F4, A4)),
        Short("QVSound_Player2-in", 0, () => Run(0.07f, A4, F4, D5)),
        Short("QVSoundround-begins", 2, () => Run(0.11f, A4, A4, D5).Add(0.22f, 1.1f, 0.5f, 0, Organ(D4, 0.9f))),
        Short("QVSoundquestions-in", -2, () => Run(0.05f, D5, E5, F5, A5)),
        Short("QVSoundright", 2, () => Run(0.08f, A4, D5, F5, A5)),
        // Down a step and no further: it was only a question.
        Short("QVSoundwrong", 1, () => new Tape(0.9f).Add(0, 0.4f, 0.9f, -0.1f, Organ(F4, 0.3f)).Add(0.2f, 0.65f, 1, 0.1f, Organ(E4, 0.5f))),
        new(Folder + "QVSoundhurry-up", SoundBook.MenuLevel - 1, Clockwork, Loops: true),
        Short("QVSoundvictory", 4, () => Chord(Run(0.09f, D4, F4, A4, D5, F5, A5), 0.6f, D4, A4, D5, F5, D6)),
        Short("QVSoundDraw-sound-effect", 2, () => Chord(Run(0.16f, D5, A4, D5), 0.5f, D4, A4, B4)),
        Short("QVSoundgame-over", 2, () => Chord(Run(0.18f, A4, F4, E4), 0.6f, A3, D4, E4)),
        Short("QVSoundDriftSound", -3, () => new Tape(0.3f).Add(0, 0.28f, 1, 0, Bar(A5, 0.08f))),
        Short("QVSoundemoji", 0, MenuSounds.Emote),
        Short("QVSoundrevenge-notification", 2, () => Run(0.12f, D5, A5, D5, A5)),
        new(Music, SoundBook.MusicLevel, () => Studio.Record(Thinking), true, true) { IsMusic = true },
    ];

    static Recipe Short(string name, float louder, Func<Tape> make) => new(Folder + name, SoundBook.MenuLevel + louder, make, Stereo: true);

    static Tape Run(float every, params float[] notes)
    {
        var tape = new Tape(3);
        for (int i = 0; i < notes.Length; i++) tape.Add(i * every, 1.6f, 0.65f + 0.35f * (i + 1) / notes.Length,
            (i - (notes.Length - 1) / 2f) * 0.18f, Bar(notes[i], 0.55f));
        return tape.Through(new Room(0.9f, 0.2f).Next);
    }

    static Tape Chord(Tape tape, float at, params float[] notes)
    {
        foreach (float hertz in notes) tape.Add(at, 2.2f, 0.4f, (hertz - 500) / 1200, Bar(hertz, 1.3f)).Add(at, 1.8f, 0.14f, 0, Organ(hertz, 1.2f));
        return tape;
    }

    /// <summary>Tick and tock, with a low heart below, twice a second.</summary>
    static Tape Clockwork()
    {
        var tape = new Tape(1, true);
        for (int i = 0; i < 4; i++) tape.Add(i * 0.25f, 0.12f, i % 2 == 0 ? 0.8f : 0.5f, i % 2 == 0 ? -0.2f : 0.2f,
            Bar(i % 2 == 0 ? D6 : A5, 0.03f));
        foreach (float beat in (float[])[0, 0.5f]) tape.Add(beat, 0.3f, 0.8f, 0, Thud(70, 140, 0.12f));
        return tape;
    }

    /// <summary>A bar of a vibraphone, whose motor makes it tremble.</summary>
    static Func<float, float> Bar(float hertz, float seconds)
    {
        var struck = Struck(hertz, seconds, 1, 4, 10);
        return t => struck(t) * (1 + 0.14f * Sine(5.5f * t));
    }

    static Func<float, float> Organ(float hertz, float seconds) => t =>
        (Sine(hertz * t) + 0.5f * Sine(2 * hertz * t) + 0.2f * Sine(3 * hertz * t)) * MathF.Min(t / 0.015f, 1) * MathF.Min(1,
            MathF.Max(0, seconds - t) / 0.12f);
}
