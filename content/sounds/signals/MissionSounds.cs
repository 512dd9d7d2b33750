using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>Errands speak in the notes of the menu, but as a small bell does.</summary>
static class MissionSounds
{
    const float A4 = 440, D5 = 587.33f, E5 = 659.26f, F5 = 739.99f, A5 = 880, B5 = 987.77f, D6 = 1174.66f;

    /// <summary>Glitters softly, so that one can drive after it.</summary>
    public static Tape Key()
    {
        var tape = new Tape(2.4f, true);
        float[] notes = [D6, A5 * 2, B5 * 2, F5 * 2];
        for (int i = 0; i < notes.Length; i++) tape.Add(i * 0.13f, 1.4f, 0.9f - 0.15f * i, 0, Bell(notes[i], 0.9f));
        return tape;
    }

    public static Tape Offer() => new Tape(0.9f).Add(0, 0.5f, 0.8f, -0.1f, Bell(A4, 0.4f)).Add(0.11f, 0.7f, 1, 0.1f, Bell(E5, 0.6f));

    public static Tape Step() => new Tape(0.8f).Add(0, 0.4f, 0.9f, 0, Bell(D5, 0.3f)).Add(0.09f, 0.6f, 1, 0, Bell(A5, 0.5f));

    public static Tape Reward()
    {
        var tape = new Tape(2.6f);
        float[] run = [D5, F5, A5, B5, D6];
        for (int i = 0; i < run.Length; i++) tape.Add(i * 0.08f, 1.2f, 0.7f, (i - 2) * 0.2f, Bell(run[i], 0.7f));
        foreach (float hertz in (float[])[D5, A5, D6, F5 * 2]) tape.Add(0.5f, 2, 0.6f, (hertz - 900) / 1500, Bell(hertz, 1.5f));
        return tape;
    }

    /// <summary>A handful of coins, and a chord for the luck.</summary>
    public static Tape Money()
    {
        var tape = new Tape(1.8f);
        float[] coins = [D6 * 2, B5 * 2, F5 * 4, A5 * 2, D6 * 2];
        for (int i = 0; i < coins.Length; i++) tape.Add(i * 0.055f, 0.5f, 0.45f, (i % 3 - 1) * 0.4f, Bell(coins[i], 0.22f));
        foreach (float hertz in (float[])[D5, A5, F5 * 2]) tape.Add(0.24f, 1.4f, 0.7f, (hertz - 900) / 1800, Bell(hertz, 0.9f));
        return tape;
    }

    /// <summary>Up and away.</summary>
    public static Tape Escaped() => Run(0.09f, A4, D5, F5, A5, D6);

    /// <summary>The same way down, and slower.</summary>
    public static Tape Caught() => Run(0.2f, F5, D5, 349.23f, D5 / 2);

    static Tape Run(float every, params float[] notes)
    {
        var tape = new Tape(every * notes.Length + 1.6f);
        for (int i = 0; i < notes.Length; i++) tape.Add(i * every, 1.4f, 0.8f, (i - 2) * 0.15f, Bell(notes[i], i == notes.Length - 1 ? 1.2f : 0.5f));
        return tape;
    }

    internal static Func<float, float> Bell(float hertz, float seconds) => Struck(hertz, seconds, 1, 2, 2.99f, 5.2f);
}
