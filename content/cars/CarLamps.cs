using Quarv.Engine;
using Raylib_cs;
using Lamp = Quarv.VHC_Light.LightType;

namespace Quarv.Content;

/// The lamps of a car at its corners. One of them lights the road.
static class CarLamps
{
    static readonly Color white = Colours.Hex(0xFFF1DC), red = Colours.Hex(0xFF1E14), amber = Colours.Hex(0xFF9A1F);

    public static void Build(SceneObject chassis, Handling row)
    {
        SceneObject lamps = chassis.AddChild("Lights");
        float nose = row.Length / 2, tail = -nose, side = row.Width * 0.37f, low = row.Height * 0.44f, high = row.Height * 0.52f;
        SceneObject road = Add(lamps, VHC_Light.RoadLight, Lamp.HeadLight, 0, low, nose + 0.1f, white, 0);
        road.Add(new Light { Colour = white, Power = 0, Reach = 70, Angle = 50 });
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
        {
            Add(lamps, "HeadLight", Lamp.HeadLight, x * side, low, nose, white, 0.42f);
            Add(lamps, "BrakeLight", Lamp.BrakeLight, x * side, high, tail, red, 0.5f);
            Add(lamps, "ParkLight", Lamp.ParkLight, x * side, high, tail, red, 0.3f);
            Add(lamps, "IndicatorFront", Lamp.Indicator, x * (side + 0.1f), low, nose - 0.05f, amber, 0.34f);
            Add(lamps, "IndicatorBack", Lamp.Indicator, x * (side + 0.1f), high, tail, amber, 0.34f);
        }
        Add(lamps, "ReverseLight", Lamp.ReverseLight, side * 0.6f, high - 0.08f, tail, white, 0.3f);
        Add(lamps, "GlowLight", Lamp.GlowLight, 0, low, nose, white, 0);
    }

    static SceneObject Add(SceneObject lamps, string name, Lamp kind, float x, float height, float z, Color colour, float shine)
    {
        SceneObject lamp = lamps.AddChild(name);
        (lamp.LocalPosition, lamp.LocalRotation) = (CarTemplate.At(x, height, z), Euler.ToRotation(new(0, z > 0 ? 0 : 180, 0)));
        if (shine > 0) lamp.Add(new Glow { Colour = colour, Size = shine, Power = 0 });
        lamp.Add(new VHC_Light { lightType = kind });
        return lamp;
    }
}
