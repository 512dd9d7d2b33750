using Quarv.Engine;
using static Quarv.Engine.Waves;

namespace Quarv.Content;

/// <summary>Shoes on what they walk on, and a swimmer's arms in the water.</summary>
static class FootSounds
{
    public const int Each = 3;

    /// <summary>How a ground answers: a dull heel, and what rustles or grinds below the sole.</summary>
    sealed record Sole(string Name, float Loudness, float Heel, float Pitch, float Grain, float Tone, float Lasts);

    static readonly Sole[] soles =
    [
        new("firm", -34, 0.9f, 150, 0.5f, 1900, 0.05f), new("stone", -33, 0.9f, 210, 0.6f, 2700, 0.045f), new("floor", -34, 1.2f, 120, 0.2f, 900, 0.05f),
        new("grass", -37, 0.4f, 90, 0.8f, 3200, 0.13f), new("gravel", -32, 0.5f, 110, 1.3f, 2400, 0.16f), new("sand", -37, 0.4f, 80, 0.9f, 1300, 0.15f),
        new("snow", -35, 0.4f, 100, 1.1f, 1700, 0.2f),
    ];

    public static IEnumerable<Recipe> All =>
    [
        .. from sole in soles from i in Enumerable.Range(0, Each) select new Recipe($"steps/{sole.Name} {i}", sole.Loudness, () => Step(sole, (uint)(i * 7 + 3))),
        .. from i in Enumerable.Range(0, Each) select new Recipe($"steps/stroke {i}", -33, () => Stroke((uint)(i * 5 + 2))),
        new("steps/sprint", -40, Breath, Loops: true),
        new("steps/dive", -25, () => Impacts.Splash(21), Stereo: true),
        new("steps/swing", -32, Swing),
    ];

    static readonly Dictionary<GroundKind, string> names = new()
    {
        [GroundKind.Cobbles] = "stone", [GroundKind.Grass] = "grass", [GroundKind.Gravel] = "gravel", [GroundKind.Dirt] = "gravel", [GroundKind.DryEarth] = "gravel",
        [GroundKind.Sand] = "sand", [GroundKind.Snow] = "snow",
    };

    public static string On(GroundKind ground) => names.GetValueOrDefault(ground, "firm");

    static Tape Step(Sole sole, uint seed)
    {
        var noise = new Noise(seed);
        var tape = new Tape(0.4f);
        float pitch = sole.Pitch * noise.Between(0.9f, 1.12f), toe = noise.Between(0.055f, 0.08f);
        tape.Add(0, 0.14f, sole.Heel, 0, Thud(pitch, pitch * 0.6f, 0.06f));
        tape.Add(0.003f, 0.3f, sole.Grain, 0, Puff(seed, sole.Tone * noise.Between(0.85f, 1.15f), 0.5f, sole.Lasts, 0.004f));
        // The ball of the foot follows, softer.
        tape.Add(toe, 0.3f, sole.Grain * 0.55f, 0, Puff(seed + 3, sole.Tone * 1.25f, 0.5f, sole.Lasts * 0.8f, 0.008f));
        if (sole.Name != "gravel") return tape;
        for (int i = 0; i < 14; i++)
            tape.Add(noise.Between(0, 0.14f), 0.03f, noise.Between(0.05f, 0.22f), 0, Struck(noise.Between(1500, 5200), 0.012f, 1, 1.7f));
        return tape;
    }

    static Tape Stroke(uint seed)
    {
        var noise = new Noise(seed);
        var tape = new Tape(1.1f);
        tape.Add(0, 0.9f, 0.9f, 0, Puff(seed, noise.Between(650, 900), 0.5f, 0.4f, 0.07f));
        tape.Add(0.08f, 0.8f, 0.4f, 0, Puff(seed + 1, 2300, 0.4f, 0.35f, 0.1f));
        for (int i = 0; i < 10; i++)
            tape.Add(noise.Between(0.2f, 0.9f), 0.1f, noise.Between(0.05f, 0.16f), 0, Struck(noise.Between(300, 950), noise.Between(0.03f, 0.07f), 1));
        return tape;
    }

    /// <summary>In and out, a little faster than at rest.</summary>
    static Tape Breath()
    {
        var noise = new Noise(31);
        Resonator throat = Resonator.At(1250, 1.1f), lips = Resonator.At(2600, 0.7f);
        return new Tape(1.6f, true).Lay(0.6f, t =>
        {
            float half = t / 0.8f % 1, swell = MathF.Pow(MathF.Sin(half * MathF.PI), 2), white = noise.Next();
            float sample = (throat.Band(white) * (t < 0.8f ? 0.6f : 1) + lips.Band(white) * 0.35f) * swell;
            return (sample, sample);
        }, 0.2f);
    }

    /// <summary>A sleeve in the air.</summary>
    static Tape Swing() => new Tape(0.4f).Add(0, 0.35f, 1, 0, Puff(17, 700, 0.8f, 0.12f, 0.05f));
}
