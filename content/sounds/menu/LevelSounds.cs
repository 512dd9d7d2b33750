using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>What one hears when something is done in a level: a voice of its own for each series and for the rules, in the scale of the menu.</summary>
static class LevelSounds
{
    const float D4 = 293.66f, F4 = 369.99f, A4 = 440, B4 = 493.88f, D5 = 587.33f, F5 = 739.99f, A5 = 880;

    public static readonly (string Name, Func<Tape> Make)[] All =
    [
        // Wood, as of a door that fits; glass that hurries; horns; church bells; a soft lamp.
        ("pa", () => Play(0.11f, Wood, D4, A4, D5)),
        ("ta", () => Play(0.06f, Glass, A4, D5, A5)),
        ("rl", () => Play(0.08f, Horn, D4, D4, A4)),
        ("cd", () => Play(0.13f, Bell, F4, D5, A4)),
        ("cn", () => Play(0.15f, Lamp, B4, F5, D5)),
        // For the rules of the road: up is well done, down is not.
        ("kept", () => Play(0.09f, Lamp, A4, D5)),
        ("broken", () => Play(0.12f, Wood, F4, D4)),
    ];

    static Tape Play(float every, Func<float, Func<float, float>> voice, params float[] notes)
    {
        var tape = new Tape(1.6f);
        for (int i = 0; i < notes.Length; i++) tape.Add(i * every, 1.1f, 0.7f + 0.15f * i, (i - 1) * 0.2f, voice(notes[i]));
        return tape.Through(new Room(0.8f, 0.18f).Next);
    }

    static Func<float, float> Wood(float hertz) => Struck(hertz, 0.22f, 1, 2.76f, 5.4f);
    static Func<float, float> Glass(float hertz) => Struck(hertz, 0.4f, 1, 2, 3.01f, 4.1f);
    static Func<float, float> Bell(float hertz) => Struck(hertz, 0.8f, 0.5f, 1, 1.2f, 2, 2.51f);

    static Func<float, float> Horn(float hertz) => t =>
        (Sine(hertz * t) + 0.6f * Sine(2 * hertz * t) + 0.4f * Sine(3 * hertz * t) + 0.2f * Sine(4 * hertz * t))
        * MathF.Min(t / 0.02f, 1) * MathF.Exp(-t * 5);

    static Func<float, float> Lamp(float hertz) => t =>
        (Sine(hertz * t) + 0.4f * Sine(hertz * 1.003f * t) + 0.15f * Sine(2 * hertz * t)) * MathF.Min(t / 0.05f, 1) * MathF.Exp(-t * 3.5f);
}
