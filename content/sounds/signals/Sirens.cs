using Quarv.Engine;

namespace Quarv.Content;

public static class Sirens
{
    /// <summary>The four of a car; the last one stays on when it is pressed.</summary>
    public static string[] SetOf(string car) => car switch
    {
        "fire_merso" => ["two tone", "bull", "yelp", "fire"],
        "ambulance_transit" => ["yelp", "phaser", "two tone", "wail"],
        _ => ["yelp", "phaser", "bull", "wail"],
    };

    public static IEnumerable<(string Name, Func<Tape> Make)> All =>
    [
        ("wail", () => Make(4.5f, t => 620 + 780 * Swing(t / 4.5f, 0.42f))),
        ("yelp", () => Make(1.8f, t => 680 + 720 * Swing(t / 0.36f % 1, 0.55f))),
        ("two tone", () => Make(2, t => 440 + 147 * Math.Clamp(MathF.Sin(MathF.PI * t) * -20 + 0.5f, 0, 1))),
        ("phaser", () => Make(1.2f, t => 700 + 650 * Swing(t / 0.12f % 1, 0.7f))),
        ("bull", () => Make(1, t => 233 + 12 * Waves.Sine(t * 27), 1.6f)),
        ("fire", () => Make(6, t => 330 + 420 * Swing(t / 6, 0.35f), 0.6f)),
    ];

    /// <summary>0 to 1 and back within one turn; the rise takes the given part.</summary>
    static float Swing(float turn, float rise) =>
        turn < rise ? 0.5f - 0.5f * MathF.Cos(MathF.PI * turn / rise) : 0.5f + 0.5f * MathF.Cos(MathF.PI * (turn - rise) / (1 - rise));

    static Tape Make(float seconds, Func<float, float> hertz, float bright = 1)
    {
        int frames = (int)(seconds * Source.Rate);
        double whole = 0;
        for (int i = 0; i < frames; i++) whole += hertz(i / (float)Source.Rate) / Source.Rate;
        // A trace of detuning makes the loop hold a whole number of waves, so its ends meet.
        double fit = Math.Round(whole) / whole, turns = 0;
        return new Tape(seconds, true).Lay(1, t =>
        {
            float now = (float)(turns % 1);
            turns += hertz(t) * fit / Source.Rate;
            float sample = Waves.Sine(now) + bright * (0.45f * Waves.Sine(2 * now) + 0.38f * Waves.Sine(3 * now)
                + 0.14f * Waves.Sine(4 * now) + 0.12f * Waves.Sine(5 * now));
            return (sample, sample);
        }, 0);
    }
}
