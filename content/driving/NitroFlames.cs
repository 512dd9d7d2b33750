using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What burns behind the pipes while nitro is on; the car sets the two jets in place.</summary>
static class NitroFlames
{
    /// <summary>One in the other, white at the pipe and a deep blue at the tip.</summary>
    static readonly (float Length, float Radius, float Swell, float Cover, Vector3 Glow)[] shells =
    [
        (1.3f, 0.17f, 0.1f, 0.1f, new(0.22f, 0.3f, 2.2f)), (0.8f, 0.12f, 0.16f, 0.42f, new(0.2f, 0.9f, 2.4f)), (0.55f, 0.085f, 0.25f, 0.95f, new(1.9f, 2.1f, 2.4f)),
    ];

    static readonly Shape jet = Make();

    public static void Build(SceneObject place)
    {
        SceneObject[] jets = [Jet(place), Jet(place)];
        place.Add(new ExtFireform { transform1 = jets[0], transform2 = jets[1], psObjects = [.. jets.SelectMany(flame => flame.All<Particles>(hiddenToo: true))] });
    }

    static SceneObject Jet(SceneObject place)
    {
        SceneObject flame = place.AddChild("Flame"), fire = flame.AddChild("Fire");
        flame.LocalRotation = Euler.ToRotation(new(-2, 180, 0));
        // Tongues that lick out of the jet, each its own way, and rise.
        flame.AddChild("Gas", new(0, 0, 0.1f)).Add(new Particles { Look = ParticleLook.Flame, FirstColour = Colours.Hex(0x9CCBFF), Colour = Colours.Hex(0x2C5CFF, 0.8f), Emitting = false,
            Rate = 110, Life = 0.19f, Comes = 0.1f, Speed = 6, Spread = 12, SizeFrom = 0.5f, SizeTo = 0.12f, Drawn = 0.05f, Inherit = 1, Gravity = -6 });
        Finishes finishes = new();
        for (int i = 0; i < shells.Length; i++) finishes.Set(i, default, cover: shells[i].Cover, glow: shells[i].Glow);
        fire.Add(new Visible { Shape = jet, Finishes = finishes, Glass = true, Mirrors = false });
        // Over the road behind the car, whose back stays to be read.
        fire.AddChild("Shine", new(0, 0.45f, 1.3f)).Add(new Light { Colour = Colours.Hex(0x2E86FF), Power = 4.5f, Reach = 5 });
        fire.Add(new Flicker());
        return flame;
    }

    /// <summary>Gas that leaves faster than sound swells and narrows again.</summary>
    static Shape Make()
    {
        static Patch Cone(float length, float radius, float swell) => Solids.Lathe(12, true,
            [.. Enumerable.Range(0, 17).Select(i => i / 16f)
                .Select(along => (radius * MathF.Sqrt(1 - along) * (1 + swell * MathF.Sin(along * 19)), along * length))]);
        return Shape.Of(
            shells.SelectMany((shell, i) => Cone(shell.Length, shell.Radius, shell.Swell).Points.Select(point => (i, point))),
            corner => new Vertex { Position = new(corner.point.Position.Y, corner.point.Position.Z, corner.point.Position.X),
                Normal = new(corner.point.Normal.Y, corner.point.Normal.Z, corner.point.Normal.X), Texture = new(corner.Item1, 0) });
    }
}

/// <summary>A flame is never twice as long, and no two flicker alike.</summary>
sealed class Flicker : Component
{
    float phase = Random.Shared.NextSingle() * 10;

    protected override void OnFrame()
    {
        phase += Clock.Delta;
        float length = 0.9f + 0.24f * MathF.Sin(phase * 61) + 0.2f * MathF.Sin(phase * 97 + 1);
        Object.LocalScale = new(0.95f + 0.14f * MathF.Sin(phase * 83), 0.95f + 0.14f * MathF.Sin(phase * 71), length);
        Object.LocalRotation = Euler.ToRotation(new(4 * MathF.Sin(phase * 47), 5 * MathF.Sin(phase * 53), 0));
    }
}
