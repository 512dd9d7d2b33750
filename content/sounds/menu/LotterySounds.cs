using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>A light with weight: relays that click, and three sounds for three ranks of prizes.</summary>
static class LotterySounds
{
    const float D4 = 293.66f, D5 = 587.33f, F5 = 739.99f, A5 = 880, D6 = 1174.66f, E6 = 1318.5f;

    public static Tape Tick() => new Tape(0.2f).Add(0, 0.05f, 0.9f, 0, Struck(1850, 0.03f, 1, 1.7f, 2.9f)).Add(0.004f, 0.12f, 0.7f, 0, Thud(210, 120, 0.06f));

    /// <summary>The bolt that stays in.</summary>
    public static Tape LastTick() => new Tape(0.9f).Add(0, 0.08f, 0.8f, 0, Struck(1400, 0.05f, 1, 1.6f, 2.7f)).Add(0.006f, 0.5f, 1, 0, Thud(130, 58, 0.24f))
        .Add(0.02f, 0.8f, 0.35f, 0, Struck(D4, 0.6f, 1, 2, 3.01f));

    public static Tape Small() => new Tape(1.1f).Add(0, 0.6f, 0.7f, -0.2f, Bell(A5, 0.45f)).Add(0.09f, 0.9f, 1, 0.2f, Bell(D6, 0.7f));

    public static Tape Good() => Chord(new(2.6f), 0.085f, 1.5f, D5, F5, A5, D6, E6 * 1.1225f).Through(new Room(1.5f, 0.26f).Next);

    /// <summary>Once in a thousand draws: drums, a chord that climbs, and bells that don't want to end.</summary>
    public static Tape Great()
    {
        var tape = Chord(new(5), 0.13f, 2.6f, D4 / 2, D4, D5, F5, A5, D6, D6 * 1.26f, D6 * 1.5f);
        for (int i = 0; i < 4; i++) tape.Add(i * 0.26f, 0.6f, 0.8f, 0, Thud(150, 52, 0.3f));
        for (int i = 0; i < 14; i++) tape.Add(1.25f + i * 0.11f, 1.2f, 0.26f - i * 0.012f, MathF.Sin(i * 2) * 0.7f, Bell(new[] { D6, F5 * 2, A5 * 2, D6 * 2 }[i * 3 % 4], 0.8f));
        return tape.Through(new Room(2, 0.32f).Next);
    }

    static Tape Chord(Tape tape, float step, float length, params float[] notes)
    {
        for (int i = 0; i < notes.Length; i++) tape.Add(i * step, length, 0.5f + 0.06f * i, (i - notes.Length / 2f) * 0.16f, Bell(notes[i], length * 0.6f));
        return tape;
    }

    static Func<float, float> Bell(float hertz, float seconds) => Struck(hertz, seconds, 1, 2, 3.01f, 4.2f);
}
