using Quarv.Engine;

namespace Quarv;

/// <summary>How a field looks at one moment of the run.</summary>
/// <param name="Glow">0 to 1.</param>
public readonly record struct FieldLook(float Opacity, float Glow, float Size);

/// <summary>The way of the light over the fields. All of it is known beforehand, so a jump to its end shows the same as the whole run.</summary>
public sealed class LightRun
{
    const float flashDuration = 0.5f, offsetBetweenCells = 0.2f, finalCycleSlowdownIncrement = 0.05f, targetAlpha = 0.25f, fadeDuration = 0.1f;
    const float Grows = 0.2f, Rests = 1;
    const int fullCycles = 3;

    /// <summary>How much faster than usual it begins. It loses as much until it stands.</summary>
    const float Haste = 0.45f;

    readonly List<(int Cell, float Start, float Half)> flashes = [];
    readonly int winner;
    readonly float begins;

    /// <param name="order">The fields as the light passes them.</param>
    public LightRun(int[] order, int winner)
    {
        this.winner = winner;
        begins = order.Length * fadeDuration;
        int last = Array.IndexOf(order, winner);
        float at = 0;
        for (int i = 0; i < fullCycles * order.Length; i++, at += offsetBetweenCells) flashes.Add((order[i % order.Length], at, flashDuration / 2));
        for (int i = 0; i < last; i++, at += offsetBetweenCells + finalCycleSlowdownIncrement)
            flashes.Add((order[i], at, (flashDuration + i * finalCycleSlowdownIncrement) / 2));
        flashes.Add((winner, at, (flashDuration + last * finalCycleSlowdownIncrement) / 2));
        for (int i = 0; i < flashes.Count; i++) flashes[i] = flashes[i] with { Start = begins + at * Weighty(flashes[i].Start / at) };
        Stands = begins + at + flashes[^1].Half;
    }

    /// <summary>It has weight: each step takes longer than the one before, and all together as long as equal ones.</summary>
    static float Weighty(float part) => (1 - Haste) * part + Haste * part * part * part;

    /// <summary>When the light has come to the prize.</summary>
    public float Stands { get; }
    public float Ends => Stands + Grows + Rests;

    /// <summary>Ticks until then.</summary>
    public int TicksBy(float time)
    {
        int ticks = 0;
        while (ticks < flashes.Count && flashes[ticks].Start <= time) ticks++;
        return ticks;
    }

    public int Ticks => flashes.Count;

    public FieldLook Look(int cell, float time)
    {
        if (time >= Stands)
            return cell != winner ? new(0.5f, 0, 1) : new(1, 1, 1.2f + 0.3f * MathF.Sin(MathF.PI * Math.Clamp((time - Stands) / Grows, 0, 1)));
        if (time < begins) return new(1 - (1 - targetAlpha) * Math.Clamp(time / fadeDuration - cell, 0, 1), 0, 1);
        for (int i = TicksBy(time) - 1; i >= 0; i--)
        {
            var (lit, start, half) = flashes[i];
            if (lit != cell) continue;
            float part = (time - start) / half;
            if (i == flashes.Count - 1) return new(1, Ease.Out(part), 1 + 0.2f * Ease.Out(part));
            return part >= 2 ? new(targetAlpha, 0, 1) : new(1, part < 1 ? Ease.Out(part) : 1 - MathF.Pow(part - 1, 3), 1);
        }
        return new(targetAlpha, 0, 1);
    }
}
