using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

public static class Weather
{
    /// <summary>From 0 drizzle to 1 downpour: a bed of far drops, and near ones that can be told apart.</summary>
    public static Tape Rain(float strength, uint seed = 21)
    {
        var noise = new Noise(seed);
        Resonator left = Resonator.At(3300, 0.4f), right = Resonator.At(3300, 0.4f), low = Resonator.At(500, 0.5f);
        var tape = new Tape(14, true).Lay(0.12f + 0.5f * strength, _ =>
        {
            float shared = low.Band(noise.Next()) * 0.5f * strength;
            return (left.Band(noise.Next()) * 0.6f + shared, right.Band(noise.Next()) * 0.6f + shared);
        });
        int drops = (int)(14 * (40 + 90 * strength));
        for (int i = 0; i < drops; i++)
        {
            float hertz = noise.Between(900, 4200), rise = noise.Between(0, 1.5f), length = noise.Between(0.008f, 0.035f);
            float loud = MathF.Pow(noise.Between(0.1f, 1), 3) * 0.9f;
            tape.Add(noise.Between(0, 14), length, loud, noise.Next() * 0.9f, t => Sine(hertz * t * (1 + rise * t * 15)) * Fall(t, length));
        }
        return tape;
    }

    /// <summary>Drops on the car's roof, heard from the seat.</summary>
    public static Tape RainOnRoof(uint seed = 22, float seconds = 10)
    {
        var noise = new Noise(seed);
        var tape = new Tape(seconds, true);
        Resonator bed = Resonator.At(420, 0.5f);
        tape.Lay(0.25f, _ => { float s = bed.Band(noise.Next()); return (s, s); });
        for (int i = 0; i < 90 * seconds; i++)
        {
            float hertz = noise.Between(180, 700), loud = MathF.Pow(noise.Between(0.1f, 1), 2.5f) * 0.35f;
            tape.Add(noise.Between(0, seconds), 0.05f, loud, noise.Next() * 0.7f, Struck(hertz, 0.04f, 1, 2.3f));
        }
        return tape;
    }

    public static Tape Thunder(uint seed = 23)
    {
        var noise = new Noise(seed);
        var tape = new Tape(7);
        for (int i = 0; i < 14; i++)
        {
            float at = 0.2f + 4.2f * MathF.Pow(i / 14f, 1.3f) + noise.Between(0, 0.2f), far = at / 4.5f;
            float seconds = noise.Between(0.8f, 2.2f), soft = 0.02f + 0.2f * far;
            var air = Resonator.At(1100 - 950 * MathF.Sqrt(far), 0.5f);
            tape.Add(at, 2.4f, 1.3f - far * 0.7f, noise.Next() * 0.7f, t => air.Low(noise.Next()) * Fall(t, seconds, soft) * 2);
        }
        return tape.Through(new Room(3, 0.4f, 900).Next);
    }
}
