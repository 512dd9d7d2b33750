using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Dust and leaves in the air, which one sees only when they fly past a fast car.</summary>
sealed class Slipstream : CityPlace
{
    public override ModeType[] Modes => Always;

    public override void Build(SceneObject root, WorldMap map)
    {
        var air = root.AddChild("Slipstream");
        Add(air, new() { Look = ParticleLook.Flake, Count = map.Plan.IsBarren ? 480 : 300, Size = 0.012f, Tops = -0.3f }, map.Plan.IsBarren ? 0xD9B98A : 0xE6DEC8, 0.5f);
        if (!map.Plan.IsBarren)
            foreach (int tint in (ReadOnlySpan<int>)[0x8A8A3C, 0xA8762E]) Add(air, new() { Look = ParticleLook.Leaf, Count = 26, Size = 0.09f }, tint, 1);
    }

    static void Add(SceneObject air, Falling things, int colour, float cover)
    {
        (things.Side, things.Speed, things.Sway, things.Enabled) = (13, new(0.6f, 0, 0.4f), 0.2f, false);
        var place = air.AddChild("Things");
        place.Add(things);
        place.Add(new Winter.DryCabin(things, []));
        place.Add(new Blown(things, Colours.Hex(colour), cover));
    }

    /// <summary>They come with speed, and only before an eye that flies past them: to any other they would hang in the air like snow. What is wet or lies under snow stays on the ground.</summary>
    sealed class Blown(Falling things, Color colour, float cover) : Component
    {
        /// <summary>In km/h.</summary>
        const float From = 60, All = 150;

        protected override void OnFrame()
        {
            float strong = Math.Clamp(((ThisPlayer.Car?.speed ?? 0) - From) / (All - From), 0, 1) * (1 - MathF.Max(WorldPicture.Wet, WorldPicture.Snow));
            things.Enabled = strong > 0 && !ThisPlayer.IsOut;
            things.Colour = colour with { A = (byte)(255 * cover * strong * Math.Clamp(things.Passes / 20 - 0.3f, 0, 1)) };
        }
    }
}
