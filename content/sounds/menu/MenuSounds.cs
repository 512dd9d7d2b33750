using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>Short wooden and glassy notes, all of one scale (D, E, F sharp, A, B), so that none clashes with the menu's music.</summary>
public static class MenuSounds
{
    const float A4 = 440, B4 = 493.88f, D5 = 587.33f, E5 = 659.26f, F5 = 739.99f, A5 = 880, B5 = 987.77f, D6 = 1174.66f;

    public static Tape Move() => new Tape(0.15f).Add(0, 0.12f, 1, 0, Wood(D5, 0.09f));
    public static Tape Accept() => new Tape(0.6f).Add(0, 0.25f, 0.8f, -0.1f, Glass(D5, 0.25f)).Add(0.07f, 0.5f, 1, 0.1f, Glass(A5, 0.45f));
    public static Tape Back() => new Tape(0.45f).Add(0, 0.2f, 0.8f, 0.1f, Wood(A4 * 1.5f, 0.16f)).Add(0.07f, 0.35f, 1, -0.1f, Wood(A4, 0.26f));
    public static Tape Open() => new Tape(0.5f).Add(0, 0.35f, 0.3f, 0, Puff(3, 1300, 0.6f, 0.3f, 0.1f)).Add(0.04f, 0.4f, 0.7f, 0, Glass(B4, 0.3f));

    public static Tape Coin() => new Tape(0.8f)
        .Add(0, 0.1f, 0.7f, 0, Glass(B5, 0.12f)).Add(0.075f, 0.7f, 1, 0, Glass(D6 * 1.12246f, 0.6f));

    /// <summary>Somebody comes into the room: up, like a door bell far away. Who goes sounds the other way round.</summary>
    public static Tape Comes() => new Tape(0.8f).Add(0, 0.4f, 0.6f, -0.2f, Glass(A4, 0.35f)).Add(0.12f, 0.6f, 0.8f, 0.2f, Glass(E5, 0.5f));
    public static Tape Goes() => new Tape(0.8f).Add(0, 0.4f, 0.6f, 0.2f, Glass(E5, 0.3f)).Add(0.12f, 0.6f, 0.6f, -0.2f, Glass(A4, 0.4f));
    public static Tape Message() => new Tape(0.3f).Add(0, 0.12f, 0.7f, 0, Wood(A5, 0.08f)).Add(0.06f, 0.2f, 0.8f, 0, Wood(D6, 0.12f));

    /// <summary>A cork out of a small bottle.</summary>
    public static Tape Emote() => new Tape(0.35f).Add(0, 0.12f, 0.9f, 0, Thud(320, 980, 0.09f)).Add(0.05f, 0.25f, 0.5f, 0, Glass(D6, 0.16f));

    /// <summary>The ride begins: four steps that hurry up.</summary>
    public static Tape Sets() => new Tape(1.4f).Add(0, 0.3f, 0.6f, -0.2f, Glass(D5, 0.3f)).Add(0.14f, 0.3f, 0.7f, -0.1f, Glass(F5, 0.3f))
        .Add(0.26f, 0.3f, 0.8f, 0.1f, Glass(A5, 0.3f)).Add(0.36f, 1, 1, 0.2f, Glass(D6, 0.9f));

    /// <summary>Metal on metal, and two notes that stay.</summary>
    public static Tape Earned() => new Tape(2.4f).Add(0, 0.5f, 0.5f, 0, Struck(1975, 0.35f, 1, 1.48f, 2.63f))
        .Add(0.10f, 1.6f, 0.8f, -0.3f, Glass(A5, 1.1f)).Add(0.24f, 2, 1, 0.3f, Glass(D6 * 1.26f, 1.5f)).Add(0.24f, 2, 0.5f, 0, Glass(D5, 1.6f))
        .Through(new Room(1.4f, 0.25f).Next);

    /// <summary>Low and soft: a mistake is told, not punished.</summary>
    public static Tape Error() => new Tape(0.5f)
        .Add(0, 0.16f, 1, 0, Wood(233, 0.16f)).Add(0.13f, 0.3f, 1, 0, Wood(220, 0.26f));

    public static Tape Win()
    {
        var tape = new Tape(3.2f);
        float[] run = [D5 / 2, F5 / 2, A4, D5, F5, A5];
        for (int i = 0; i < run.Length; i++) tape.Add(i * 0.095f, 1.2f, 0.6f + i * 0.06f, (i - 2.5f) * 0.15f, Glass(run[i], 0.8f));
        foreach (float hertz in (float[])[D5 / 2, A4, D5, F5, A5, D6])
            tape.Add(0.62f, 2.4f, 0.55f, (hertz - 600) / 1500, Glass(hertz, 2));
        return tape.Through(new Room(1.6f, 0.3f).Next);
    }

    /// <summary>Heard once a week: horns that climb, and bells over them.</summary>
    public static Tape Prize()
    {
        var tape = new Tape(4.2f);
        (float At, float Hertz)[] horns = [(0, D5 / 4), (0, A4 / 2), (0.22f, D5 / 2), (0.44f, F5 / 2), (0.66f, A4), (0.98f, D5), (0.98f, F5), (0.98f, A5 / 2)];
        foreach (var (at, hertz) in horns)
            tape.Add(at, 2.6f, 0.42f, (hertz - 400) / 900, t => (Sine(hertz * t) + 0.6f * Sine(2 * hertz * t) + 0.35f * Sine(3 * hertz * t) + 0.16f * Sine(4 * hertz * t))
                * MathF.Min(t / 0.03f, 1) * MathF.Exp(-t * 1.7f));
        float[] bells = [D6, A5, F5 * 2, D6, A5 * 2];
        for (int i = 0; i < bells.Length; i++) tape.Add(1.1f + i * 0.13f, 1.8f, 0.34f, (i - 2) * 0.3f, Glass(bells[i], 1.2f));
        return tape.Through(new Room(2, 0.34f).Next);
    }

    /// <summary>Three equal notes, then one an octave higher, a second apart.</summary>
    public static Tape Count() => new Tape(0.5f).Add(0, 0.45f, 1, 0, Signal(A4, 0.35f));
    public static Tape Go() => new Tape(1.3f).Add(0, 1.2f, 1, 0, Signal(A5, 1)).Add(0, 1.2f, 0.5f, 0, Signal(E5, 1));

    /// <summary>A soft chord that breathes and leads nowhere, as long as it takes.</summary>
    public static Tape Waiting()
    {
        const float length = 14, breath = 7;
        var tape = new Tape(length, true);
        float[] chord = [D5 / 4, A4 / 2, D5 / 2, F5 / 2, A4, E5];
        for (int i = 0; i < 2 * chord.Length; i++)
        {
            float hertz = chord[i % chord.Length], drift = 1 + 0.0015f * (i % 3 - 1);
            tape.Add(i * length / (2 * chord.Length), breath, 0.3f, (i % 5 - 2) * 0.3f, t =>
                (Sine(hertz * drift * t) + 0.25f * Sine(2 * hertz * t)) * MathF.Pow(MathF.Sin(MathF.PI * t / breath), 2));
        }
        return tape;
    }

    static Func<float, float> Wood(float hertz, float seconds) => Struck(hertz, seconds, 1, 2.76f, 5.4f);
    static Func<float, float> Glass(float hertz, float seconds) => Struck(hertz, seconds, 1, 2, 3.01f, 4.1f);

    static Func<float, float> Signal(float hertz, float seconds) => t =>
        (Sine(hertz * t) + 0.3f * Sine(2 * hertz * t) + 0.12f * Sine(3 * hertz * t)) * Math.Min(t / 0.006f, 1)
        * (t < seconds * 0.5f ? 1 : MathF.Exp(-(t - seconds * 0.5f) * 9 / seconds));
}
