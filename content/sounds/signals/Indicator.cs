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
