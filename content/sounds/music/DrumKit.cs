using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>What answers the kick drum, and how loud it stands in the band.</summary>
public sealed record Backbeat(Func<uint, Func<float, float>> Hit, float Loudness)
{
    public static readonly Backbeat Snare = new(DrumKit.Snare, -9.5f), Rim = new(DrumKit.Rim, -19), Clap = new(DrumKit.Clap, -12);
}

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

    /// <summary>The stick across the edge of the drum.</summary>
    public static Func<float, float> Rim(uint seed)
    {
        var wood = Struck(520, 0.05f, 1, 2.9f, 4.3f);
        var tick = Puff(seed, 3400, 0.8f, 0.015f);
        return t => wood(t) * 0.6f + tick(t) * 0.3f;
    }

    /// <summary>Hands never meet at once.</summary>
    public static Func<float, float> Clap(uint seed)
    {
        var noise = new Noise(seed);
        var palms = Resonator.At(1250, 1.1f);
        return t =>
        {
            float hands = Fall(t, 0.03f) + (t > 0.011f ? Fall(t - 0.011f, 0.03f) : 0) + (t > 0.023f ? Fall(t - 0.023f, 0.22f) : 0);
            return palms.Band(noise.Next()) * hands * 1.6f;
        };
    }

    public static Func<float, float> Tom(float hertz) => Thud(hertz * 1.7f, hertz, 0.35f);
}
