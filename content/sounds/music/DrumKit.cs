using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

public static class DrumKit
{
    public static Func<float, float> Kick()
    {
        var body = Thud(165, 47, 0.34f);
        var beater = Puff(1, 1800, 0.7f, 0.012f);
        // Pressed like tape: the same punch with a lower peak, and overtones that small speakers can play.
        return t => MathF.Tanh(2.5f * body(t)) * 0.6f + beater(t) * 0.12f;
    }

    public static Func<float, float> Snare(uint seed)
    {
        var wires = Puff(seed, 2300, 0.45f, 0.19f);
        var skin = Struck(186, 0.13f, 1, 1.76f);
        return t => MathF.Tanh(1.6f * (wires(t) * 0.55f + skin(t) * 0.45f));
    }

    public static Func<float, float> Hat(uint seed, float seconds)
    {
        var noise = new Noise(seed);
        var metal = Resonator.At(7800, 0.8f);
        return t => metal.High(noise.Next()) * Fall(t, seconds, 0.001f) * 0.5f;
    }

    public static Func<float, float> Tom(float hertz) => Thud(hertz * 1.7f, hertz, 0.35f);
}
