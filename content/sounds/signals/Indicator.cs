using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>The relay under the dashboard: on and off differ, as its two contacts do.</summary>
public static class Indicator
{
    public static Tape On() => Click(1480, 1);
    public static Tape Off() => Click(1120, 0.8f);

    static Tape Click(float hertz, float level) => new Tape(0.12f)
        .Add(0, 0.08f, level, 0, Struck(hertz, 0.03f, 1, 1.83f, 2.6f))
        .Add(0.001f, 0.08f, level * 0.7f, 0, Struck(hertz * 0.31f, 0.04f, 1, 1.5f));
}

/// <summary>The parking sensor: from one beep a second to a steady tone. Each rhythm loops.</summary>
public static class SensorBeeps
{
    static readonly int[] aSecond = [0, 6, 4, 2];

    /// <summary>The nearest first.</summary>
    public static IEnumerable<(string Name, Func<Tape> Make)> All => aSecond.Select(count => ($"beeps {count}", (Func<Tape>)(() => Make(count))));

    static Tape Make(int count)
    {
        Tape tape = new(1, true);
        if (count == 0) return tape.Lay(1, t => (Tone(t), Tone(t)), 0);
        float length = 0.45f / count;
        for (int i = 0; i < count; i++)
            tape.Add(i / (float)count, length, 1, 0, t => Tone(t) * Math.Min(t / 0.004f, 1) * Math.Min((length - t) / 0.006f, 1));
        return tape;
    }

    static float Tone(float t) => Sine(1150 * t) + 0.25f * Sine(2300 * t);
}
