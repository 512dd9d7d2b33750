using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What burns behind the pipes while nitro is on; the car sets the two jets in place.</summary>
static class NitroFlames
{
    const int Outer = 0, Core = 1;

    static readonly Shape jet = Make();

    public static void Build(SceneObject place)
    {
        SceneObject[] jets = [Jet(place), Jet(place)];
        place.Add(new ExtFireform { transform1 = jets[0], transform2 = jets[1], psObjects = [.. jets.SelectMany(flame => flame.All<Particles>(hiddenToo: true))] });
    }

    static SceneObject Jet(SceneObject place)
    {
        SceneObject flame = place.AddChild("Flame"), fire = flame.AddChild("Fire");
        flame.LocalRotation = Euler.ToRotation(new(0, 180, 0));
        flame.Add(new Particles { Look = ParticleLook.Spark, Colour = Colours.Hex(0xFFB45E), Emitting = false, Rate = 40, Life = 0.16f, Speed = 10,
            Spread = 12, SizeFrom = 0.018f, SizeTo = 0.006f, Drawn = 0.02f, Inherit = 1 });
        flame.AddChild("Gas").Add(new Particles { Look = ParticleLook.Flame, Colour = Colours.Hex(0x4FA8FF), Emitting = false, Rate = 110, Life = 0.16f,
            Speed = 15, Spread = 5, SizeFrom = 0.2f, SizeTo = 0.05f, Inherit = 1 });
        Finishes finishes = new();
        finishes.Set(Outer, default, cover: 0.22f, glow: new(0.06f, 0.33f, 1.56f));
        finishes.Set(Core, default, cover: 0.85f, glow: new(0.9f, 1.44f, 2.16f));
        fire.Add(new Visible { Shape = jet, Finishes = finishes, Glass = true, Mirrors = false });
        // Behind the car, whose back stays to be read.
        var shine = fire.AddChild("Shine", new(0, 0, 1.1f));
        shine.Add(new Glow { Colour = Colours.Hex(0x58B4FF), Size = 0.45f, Power = 0.5f });
        shine.Add(new Light { Colour = Colours.Hex(0x58B4FF), Power = 1.6f, Reach = 9 });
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
            Cone(1.25f, 0.07f, 0.45f).Points.Select(point => (Core, point)).Concat(Cone(2.7f, 0.16f, 0.14f).Points.Select(point => (Outer, point))),
            corner => new Vertex { Position = new(corner.point.Position.Y, corner.point.Position.Z, corner.point.Position.X),
                Normal = new(corner.point.Normal.Y, corner.point.Normal.Z, corner.point.Normal.X), Texture = new(corner.Item1, 0) });
    }
}

/// <summary>A flame is never twice as long.</summary>
sealed class Flicker : Component
{
    float phase;

    protected override void OnFrame()
    {
        phase += Clock.Delta;
        float length = 0.85f + 0.2f * MathF.Sin(phase * 61) + 0.12f * MathF.Sin(phase * 97 + 1);
        Object.LocalScale = new(0.95f + 0.1f * MathF.Sin(phase * 83), 1, length);
    }
}
