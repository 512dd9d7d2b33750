using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

static class DrivingEffects
{
    /// <summary>Below them lies what only a hard hit throws up: splinters of glass, bits of bumper, and dust.</summary>
    public static void Sparks(SceneObject place)
    {
        place.Add(new Particles { Look = ParticleLook.Spark, Colour = Colours.Hex(0xFFD78C), Emitting = false, Life = 0.5f, Speed = 7, Spread = 80,
            SizeFrom = 0.034f, SizeTo = 0.02f, Gravity = 9, Inherit = 0.3f });
        place.AddChild("Glass").Add(new Particles { Look = ParticleLook.Drop, Colour = Colours.Hex(0xE6F4FA, 0.95f), Emitting = false, Rate = 34,
            Life = 1.1f, Speed = 6, Spread = 75, SizeFrom = 0.04f, SizeTo = 0.03f, Gravity = 9.8f, Box = new(0.5f, 0.3f, 0) });
        place.AddChild("Trim").Add(new Particles { Look = ParticleLook.Leaf, Colour = Colours.Hex(0x1C1E22), Emitting = false, Rate = 12, Life = 1.5f,
            Speed = 5, Spread = 65, SizeFrom = 0.2f, SizeTo = 0.2f, Gravity = 9.8f, Box = new(0.5f, 0.2f, 0) });
        place.AddChild("Dust").Add(new Particles { Look = ParticleLook.Smoke, Colour = Colours.Hex(0xC6BAA8, 0.8f), Emitting = false, Rate = 9,
            Life = 1.5f, Holds = 0.4f, Speed = 3, Spread = 80, SizeFrom = 0.9f, SizeTo = 2.9f, Gravity = -0.4f, Box = new(0.7f, 0.2f, 0) });
    }

    public static void Scratches(SceneObject place) => place.Add(new Particles
    {
        Look = ParticleLook.Spark, Colour = Colours.Hex(0xFFD9A0), Emitting = false, Life = 0.3f, Speed = 6, Spread = 40, SizeFrom = 0.018f,
        SizeTo = 0.01f, Gravity = 9, Inherit = 0.4f,
    });

    /// <summary>A crown of water, the spray that hangs over it, and foam that spreads.</summary>
    public static void Splash(SceneObject place)
    {
        place.LocalRotation = Euler.ToRotation(new(-90, 0, 0));
        place.Add(new Particles { Look = ParticleLook.Drop, Colour = Colours.Hex(0xE4F0F6, 0.7f), Emitting = false, Rate = 340, Life = 1.3f, Speed = 8,
            Spread = 38, SizeFrom = 0.1f, SizeTo = 0.04f, Gravity = 9.8f, Box = new(1, 2, 0) });
        place.AddChild("Column").Add(new Particles { Look = ParticleLook.Smoke, Colour = Colours.Hex(0xF2F7FA, 0.5f), Emitting = false, Rate = 70,
            Life = 1.3f, Speed = 8.5f, Spread = 20, SizeFrom = 0.7f, SizeTo = 2.2f, Gravity = 9, Box = new(0.9f, 1.8f, 0) });
        place.AddChild("Spray").Add(new Particles { Look = ParticleLook.Smoke, Colour = Colours.Hex(0xEAF4F8, 0.4f), Emitting = false, Rate = 60,
            Life = 1.9f, Speed = 4.2f, Spread = 62, SizeFrom = 0.6f, SizeTo = 3.4f, Gravity = 2, Box = new(1, 2, 0) });
        var foam = place.AddChild("Foam", new(0, 0, 0.07f));
        foam.Add(new Sprite { Picture = Foam.Picture, FacesCamera = false });
        foam.Add(new Foam());
    }

    public static void Skidmarks(SceneObject place) => place.Add(new VHC_Skidmarks { Marks = place.Add(new GroundMarks { Most = 4096 }) });

    public static readonly Color Fire = Colours.Hex(0xFF9A4A);

    /// <summary>A flash at the end of a pipe.</summary>
    public static SceneObject Flame(SceneObject place)
    {
        var flame = place.AddChild("Flame");
        flame.LocalRotation = Euler.ToRotation(new(0, 180, 0));
        flame.Add(new Particles { Look = ParticleLook.Flame, Colour = Fire, Emitting = false, Life = 0.11f, Speed = 5.5f, Spread = 9,
            SizeFrom = 0.17f, SizeTo = 0.04f, Inherit = 1 });
        return flame;
    }

    /// <summary>
    /// White smoke of rubber on firm ground, dust or snow on loose ground. It rises as fast as it grows: what sinks into the road is cut off there.
    /// The wheels throw it back and low, so that the car stays to be seen.
    /// </summary>
    public static void Dust(SceneObject place, GroundKind ground)
    {
        place.LocalRotation = Euler.ToRotation(new(ground.Dust is null ? -14 : -35, 180, 0));
        place.Add(ground.Dust is { } dust
            ? new Particles { Look = ParticleLook.Dust, Colour = Colours.Hex(dust, 0.55f), Emitting = false, Rate = 30, Life = 1.2f, Speed = 1.9f,
                Spread = 28, SizeFrom = 0.2f, SizeTo = 1.7f, Inherit = 0.25f, Gravity = -0.2f }
            : new Particles { Look = ParticleLook.Smoke, Colour = Colours.Hex(0xE8E9EC, 0.36f), Emitting = false, Rate = 80, Life = 1.1f,
                Comes = 0.1f, Holds = 0.15f, Speed = 3.6f, Spread = 20, SizeFrom = 0.75f, SizeTo = 2.2f, Inherit = 0.25f, Gravity = -0.5f });
    }
}
