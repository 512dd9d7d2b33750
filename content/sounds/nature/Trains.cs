using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>Iron on iron over the street.</summary>
public static class TrainSounds
{
    /// <summary>A deep roar in the girders, and the joints of the rails under one pair of wheels after the other.</summary>
    public static Tape Rolls(uint seed = 91)
    {
        var noise = new Noise(seed);
        Resonator deep = Resonator.At(62, 0.9f), bed = Resonator.At(240, 0.5f), ring = Resonator.At(1450, 2.5f);
        Lowpass shake = default;
        var tape = new Tape(8, true).Lay(1, _ =>
        {
            float white = noise.Next(), uneven = 1 + shake.Next(noise.Next(), 0.001f) * 8;
            float sum = (deep.Band(white) * 2.6f + bed.Band(white) * 0.9f) * uneven + ring.Band(white) * 0.12f;
            return (sum, sum);
        }, 1.5f);
        for (float at = 0; at < 7.9f; at += 1)
            foreach (float wheel in (float[])[0, 0.11f, 0.42f, 0.53f])
            {
                var clack = Puff(seed + (uint)(at * 100 + wheel * 50), 780 + 160 * noise.Next(), 1.4f, 0.11f);
                var thud = Thud(170, 70, 0.16f);
                tape.Add(at + wheel, 0.2f, 0.8f, 0, t => clack(t) + 0.9f * thud(t));
            }
        return tape.Through(new Room(1.1f, 0.35f, 2600).Next);
    }

    /// <summary>A long squeal that sinks, and air that is let go.</summary>
    public static Tape Brakes(uint seed = 92)
    {
        var noise = new Noise(seed);
        var tape = new Tape(7.5f);
        foreach (var (hertz, level) in ((float, float)[])[(2350, 0.5f), (3120, 0.28f), (1570, 0.2f)])
        {
            float turns = 0;
            tape.Add(0, 5.2f, level * 0.5f, 0, t =>
            {
                turns += (hertz * (1 - 0.05f * t) + 14 * Sine(5.2f * t) + 40 * noise.Next()) / Source.Rate;
                return Sine(turns) * MathF.Pow(MathF.Sin(MathF.PI * MathF.Min(t / 5.2f, 1)), 2);
            });
        }
        var air = Puff(seed, 3400, 0.5f, 1.6f, 0.03f);
        return tape.Add(5.4f, 1.8f, 0.7f, 0, air).Through(new Room(1.4f, 0.4f, 3000).Next);
    }
}
