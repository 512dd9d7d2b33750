using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>One long sound for each kind of film, in the scale of the menu.</summary>
static class FilmSounds
{
    const float Length = 5.6f, D3 = 146.83f, F3 = 185, A3 = 220, B3 = 246.94f, D4 = 293.66f, E4 = 329.63f, F4 = 369.99f, A4 = 440, D5 = 587.33f, A5 = 880;

    public static readonly (string Name, Func<Tape> Make)[] All = [("car", Car), ("city", City), ("road", Road)];

    /// <summary>Low in the dark; when the lamps come on, a hall opens.</summary>
    static Tape Car()
    {
        const float lights = 2.1f;
        var tape = new Tape(Length).Add(0, 2.4f, 0.5f, 0, Swell(D3 / 2, 2.4f)).Add(0.2f, 2.1f, 0.16f, 0.3f, Puff(5, 500, 0.5f, 1.9f, 1.5f))
            .Add(lights, 0.5f, 0.9f, 0, Thud(150, 45, 0.3f)).Add(lights, 0.1f, 0.3f, 0, Struck(2200, 0.05f, 1, 1.7f));
        foreach (var (hertz, aside) in new[] { (D3, -0.4f), (A3, 0.4f), (D4, -0.2f), (F4, 0.2f), (A4, 0) })
            tape.Add(lights, Length - lights, 0.3f, aside, Swell(hertz, Length - lights, 0.12f));
        return tape.Through(new Room(1.8f, 0.3f).Next);
    }

    /// <summary>High above: air, and few notes that take their time.</summary>
    static Tape City()
    {
        var tape = new Tape(Length).Add(0, 5, 0.2f, 0, Puff(9, 700, 0.4f, 4.6f, 1.6f));
        foreach (var (hertz, aside) in new[] { (D3, -0.5f), (F3, 0.5f), (B3, -0.2f), (E4, 0.2f) }) tape.Add(0, 5, 0.3f, aside, Swell(hertz, 5, 1.4f));
        float[] notes = [A4, F4, D5, A5, D5];
        for (int i = 0; i < notes.Length; i++) tape.Add(0.4f + i * 0.72f, 1.8f, 0.26f, (i % 3 - 1) * 0.5f, Struck(notes[i], 1.3f, 1, 2, 3.01f));
        return tape.Through(new Room(2.2f, 0.4f).Next);
    }

    /// <summary>Wood that walks along.</summary>
    static Tape Road()
    {
        var tape = new Tape(Length);
        float[] walk = [D4, A3, F4, A3, D4, B3, E4, B3, D4, A3, F4, A4, D5];
        for (int i = 0; i < walk.Length; i++) tape.Add(0.1f + i * 0.34f, 0.7f, 0.5f, (i % 2 - 0.5f) * 0.5f, Struck(walk[i], 0.4f, 1, 2.76f, 5.4f));
        foreach (var (at, hertz) in new[] { (0.1f, D3), (1.46f, D3), (2.82f, B3 / 2), (4.18f, D3) }) tape.Add(at, 1.3f, 0.45f, 0, Swell(hertz, 1.3f, 0.05f));
        return tape.Through(new Room(1, 0.2f).Next);
    }

    /// <summary>A soft voice that comes and goes.</summary>
    static Func<float, float> Swell(float hertz, float seconds, float rise = 0.9f) => t =>
        (Sine(hertz * t) + 0.5f * Sine(hertz * 1.004f * t) + 0.22f * Sine(2 * hertz * t) + 0.08f * Sine(3 * hertz * t))
        * MathF.Min(t / rise, 1) * MathF.Min((seconds - t) / (seconds * 0.4f), 1);
}
