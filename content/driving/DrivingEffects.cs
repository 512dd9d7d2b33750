using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

static class DrivingEffects
{
    /// <summary>Below them lies what only a hard hit throws up: splinters of glass, bits of bumper and paint that stay on the road for a while, and dust.</summary>
    public static void Sparks(SceneObject place)
    {
        place.Add(new Particles { Look = ParticleLook.Spark, FirstColour = Colours.Hex(0xFFF6DC), Colour = Colours.Hex(0xFFC45A), Emitting = false, Life = 0.6f,
            Holds = 0.6f, Speed = 7, Spread = 75, SizeFrom = 0.03f, SizeTo = 0.018f, Gravity = 9.8f, Inherit = 0.3f });
        place.AddChild("Glass").Add(new Particles { Look = ParticleLook.Shard, Colour = Colours.Hex(0xDCEEF4, 0.9f), Emitting = false, Rate = 150,
            Life = 14, Holds = 0.9f, Comes = 0.001f, Speed = 3.6f, Spread = 75, SizeFrom = 0.05f, SizeTo = 0.05f, Gravity = 9.8f, Box = new(1.1f, 0.2f, 0) });
        place.AddChild("Lamp").Add(new Particles { Look = ParticleLook.Shard, Colour = Colours.Hex(0xB02A20, 0.95f), Emitting = false, Rate = 22,
            Life = 14, Holds = 0.9f, Comes = 0.001f, Speed = 3.6f, Spread = 70, SizeFrom = 0.055f, SizeTo = 0.055f, Gravity = 9.8f, Box = new(1.1f, 0.2f, 0) });
        place.AddChild("Trim").Add(new Particles { Look = ParticleLook.Shard, Colour = Colours.Hex(0x34383E), Emitting = false, Rate = 20, Life = 14,
            Holds = 0.9f, Comes = 0.001f, Speed = 3.4f, Spread = 65, SizeFrom = 0.26f, SizeTo = 0.26f, Gravity = 9.8f, Box = new(1, 0.2f, 0) });
        place.AddChild("Dust").Add(new Particles { Look = ParticleLook.Dust, Colour = Colours.Hex(0xB0A898, 0.3f), Emitting = false, Rate = 12,
            Life = 0.9f, Speed = 2.4f, Spread = 80, SizeFrom = 0.35f, SizeTo = 1.5f, Box = new(0.8f, 0, 0), Spreads = true });
    }

    /// <summary>Out of the gap before the hood, once the radiator is broken.</summary>
    public static void Steam(SceneObject place)
    {
        place.LocalRotation = Euler.ToRotation(new(-122, 0, 0));
        place.Add(new Particles { Look = ParticleLook.Smoke, Colour = Colours.Hex(0xE6EEF6, 0.5f), Emitting = false, Rate = 40, Life = 2,
            Comes = 0.16f, Speed = 1.3f, Spread = 16, SizeFrom = 0.14f, SizeTo = 1.3f, Gravity = -0.3f, Box = new(0.5f, 0.12f, 0), Inherit = 0.6f, Spreads = true, Veils = true });
    }

    public static void Scratches(SceneObject place) => place.Add(new Particles
    {
        Look = ParticleLook.Spark, FirstColour = Colours.Hex(0xFFF6DC), Colour = Colours.Hex(0xFF9A30), Emitting = false, Life = 0.35f, Holds = 0.3f, Speed = 6,
        Spread = 40, SizeFrom = 0.016f, SizeTo = 0.008f, Gravity = 9.8f, Inherit = 0.4f,
    });

    /// <summary>Leaves and twigs of a bush that a car goes through.</summary>
    public static void Foliage(SceneObject place)
    {
        foreach (var (tint, size, count) in ((int, float, int)[])[(0x5E7A34, 0.1f, 34), (0x7C9440, 0.08f, 30), (0x46602C, 0.11f, 24)])
            place.AddChild("Leaves").Add(new Particles { Look = ParticleLook.Leaf, Colour = Colours.Hex(tint), Emitting = false, Rate = count, Life = 2.6f, Holds = 0.7f,
                Comes = 0.001f, Speed = 3.6f, Spread = 70, SizeFrom = size, SizeTo = size, Gravity = 3.4f, Box = new(0.5f, 0.5f, 0.5f) });
        place.AddChild("Twigs").Add(new Particles { Look = ParticleLook.Shard, Colour = Colours.Hex(0x5A4630), Emitting = false, Rate = 10, Life = 2.4f, Holds = 0.7f,
            Comes = 0.001f, Speed = 3, Spread = 60, SizeFrom = 0.12f, SizeTo = 0.12f, Gravity = 9, Box = new(0.5f, 0.4f, 0.5f) });
    }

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
        place.LocalRotation = Euler.ToRotation(new(-8, 180, 0));
        place.Add(ground.Dust is { } dust
            ? new Particles { Look = ParticleLook.Dust, Colour = Colours.Hex(dust, 0.5f), Emitting = false, Rate = 30, PerMetre = 3.5f, Life = 1.3f, Speed = 2.2f,
                Spread = 24, SizeFrom = 0.4f, SizeTo = 2.4f, Inherit = 0.25f, Gravity = -0.1f, Spreads = true, Comes = 0.05f }
            : new Particles { Look = ParticleLook.Smoke, Colour = Colours.Hex(0xF4F5F6, 0.75f), Emitting = false, Rate = 46, PerMetre = 4, Life = 1.3f,
                Comes = 0.005f, Holds = 0.25f, Speed = 3.6f, Spread = 34, SizeFrom = 0.42f, SizeTo = 2.6f, Inherit = 0.2f, Gravity = -0.7f,
                Box = new(0.12f, 0, 0.1f), Drawn = 0.025f, Spreads = true, Billows = true });
    }
}
