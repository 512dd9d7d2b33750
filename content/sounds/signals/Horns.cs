using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Horns are loops of one second: whole numbers of hertz meet their own beginning.</summary>
public static class Horns
{
    static readonly (string Name, int[] Hertz, float Bright, float Body)[] Kinds =
    [
        ("compact", [494, 588], 3200, 2300),
        ("saloon", [405, 498], 3000, 1900),
        ("sport", [440, 554, 659], 3400, 2300),
        ("truck", [147, 185, 220, 277], 1900, 900),
    ];

    public static IEnumerable<(string Name, Func<Tape> Make)> All =>
        Kinds.Select(kind => (kind.Name, (Func<Tape>)(() => Make(kind.Hertz, kind.Bright, kind.Body))));

    static Tape Make(int[] notes, float bright, float body)
    {
        var tape = new Tape(1, true);
        foreach (int hertz in notes)
        {
            float start = hertz * 0.37f % 1, pan = (hertz - notes[0]) / (float)notes[^1] * 0.5f;
            for (int n = 1; n * hertz < 9000; n++)
            {
                // A steel disc is driven hard: a crowd of harmonics with a hump where the trumpet rings.
                float at = n * hertz, hump = 1 + 1.2f * MathF.Exp(-MathF.Pow((at - body) / 500, 2));
                float level = hump / (1 + MathF.Pow(at / bright, 3)) / MathF.Sqrt(n);
                float turn = start * n * n;
                tape.Lay(level * (1 - Math.Abs(pan) * 0.2f), t =>
                {
                    float sample = Waves.Sine(at * t + turn);
                    return (sample, sample);
                }, 0);
            }
        }
        return tape;
    }
}
