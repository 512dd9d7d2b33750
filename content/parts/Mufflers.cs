using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The exhausts of the workshop as they lie on its shelf: a drum with its pipes.</summary>
static class Mufflers
{
    /// <param name="Drum">Radius and length.</param>
    /// <param name="Tips">Their radius, and where each leaves the drum.</param>
    /// <param name="Band">Colour of the heated end.</param>
    sealed record Plan(Vector2 Drum, float Tip, Vector2[] Tips, uint Skin, uint Band);

    static readonly Plan factory = new(new(0.085f, 0.30f), 0.026f, [new(0, -0.02f)], 0x6A645E, 0x4A4440);

    static readonly Plan[] plans =
    [
        new(new(0.095f, 0.34f), 0.052f, [new(0, 0)], 0xD4D8DE, 0x2F6BD0), new(new(0.105f, 0.30f), 0.036f, [new(-0.044f, 0), new(0.044f, 0)], 0xB4182A, 0xC9CDD2),
        new(new(0.135f, 0.36f), 0.040f, [new(-0.05f, -0.045f), new(0.05f, -0.045f), new(-0.05f, 0.045f), new(0.05f, 0.045f)], 0x1A1C21, 0xD9A62E),
        new(new(0.075f, 0.46f), 0.060f, [new(0, 0)], 0x8E96A3, 0x7A3FB8),
    ];

    static Plan Of(int exhaust) => exhaust < 0 ? factory : plans[exhaust];

    public static IReadOnlyList<Finish> Look(int exhaust) =>
        [new(RoofForge.Colour(Of(exhaust).Skin), 0.7f, 0.7f, 0.15f), new(RoofForge.Colour(Of(exhaust).Band), 0.9f, 0.8f, 0.1f), new(new(0.01f), 0.1f)];

    public static Shape Shape(int exhaust)
    {
        var plan = Of(exhaust);
        var (radius, length) = (plan.Drum.X, plan.Drum.Y);
        const float pipe = 0.17f;
        Patch skin = Turned(32, (0.03f, -length - 0.16f), (0.03f, -length - 0.02f), (radius * 0.7f, -length), (radius, -length + 0.03f), (radius, -0.03f),
            (radius * 0.8f, 0), (0, 0.004f)), bands = new(), inside = new();
        foreach (var at in plan.Tips)
        {
            float r = plan.Tip;
            Vector3 place = new(0, at.Y, at.X);
            skin.Add(Put(Turned(24, (r, 0), (r, pipe * 0.62f)), place));
            bands.Add(Put(Turned(24, (r, pipe * 0.62f), (r * 1.04f, pipe - 0.008f), (r * 1.02f, pipe), (r * 0.88f, pipe), (r * 0.84f, pipe - 0.02f)), place));
            inside.Add(Put(Turned(24, (r * 0.84f, pipe - 0.02f), (r * 0.8f, pipe - 0.09f), (0, pipe - 0.09f)), place));
        }
        return PatchShapes.ToShape((skin, 0), (bands, 1), (inside, 2));
    }

    /// <summary>From the engine towards the open end.</summary>
    static Patch Turned(int around, params (float, float)[] profile) => Solids.Lathe(around, true, [.. profile.Reverse()]);

    static Patch Put(Patch patch, Vector3 at) => patch.Moved(at);
}
