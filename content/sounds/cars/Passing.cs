using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>The cars of others, heard from outside: an even engine far down, and tyres. Its pitch follows the speed.</summary>
public static class Passing
{
    const float Beat = 68;

    public static Tape Car(uint seed = 61)
    {
        var noise = new Noise(seed);
        Resonator roar = Resonator.At(680, 0.6f), hiss = Resonator.At(2400, 0.5f);
        Lowpass shake = default;
        return new Tape(4, true).Lay(1, t =>
        {
            float white = noise.Next(), uneven = 1 + shake.Next(noise.Next(), 0.002f) * 5;
            float engine = 0;
            for (int i = 1; i <= 6; i++) engine += Sine(Beat * i * t + i * 0.3f) / (i * (i % 2 == 0 ? 1 : 2.2f));
            float sum = engine * 0.16f * uneven + roar.Band(white) * 0.8f + hiss.Band(white) * 0.2f;
            return (sum, sum);
        }, 1);
    }
}
