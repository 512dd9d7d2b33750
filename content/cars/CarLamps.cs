using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using Lamp = Quarv.VHC_Light.LightType;

namespace Quarv.Content;

/// <summary>The lamps of a car: each is a shine in the air and a part of the body that lights up. One of them falls on the road.</summary>
sealed class CarLamps(SceneObject lamps, Visible body, Visible tail, Visible plates, string car)
{
    static readonly Color white = Colours.Hex(0xFFF1DC), red = Colours.Hex(0xFF1E14), amber = Colours.Hex(0xFF9A1F);
    static readonly Vector3 bright = new(5, 4.7f, 4.2f), glowing = new(1.5f, 0.03f, 0.02f), braking = new(3.4f, 0.10f, 0.06f),
        blinking = new(3.2f, 1.0f, 0.05f);

    public static void Build(SceneObject chassis, CarSkin skin, CarForm form, CarCustomization parts)
    {
        Visible body = skin.Body.Get<Visible>()!;
        CarLamps lamps = new(chassis.AddChild("Lights"), body, skin.Tail.Get<Visible>() ?? body, skin.Plates.Get<Visible>() ?? body, form.Row.Id);
        Vector3 front = form.HeadLamp, back = form.TailLamp, outwards = new(0.07f, 0, 0);
        var road = lamps.Add(VHC_Light.RoadLight, Lamp.HeadLight, front with { X = 0, Z = front.Z + 0.2f }, white, 0);
        road.Add(new Light { Colour = white, Power = 0, Reach = 70, Angle = 50 });
        parts.carLightObject = road;
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 side = new(x, 1, 1);
            // Both lamps of a pair share one material; the right one lights it.
            parts.carLightObjects.Add(lamps.Add("HeadLight", Lamp.HeadLight, front * side, white, 0.42f));
            lamps.Add("BrakeLight", Lamp.BrakeLight, back * side, red, 0.5f, x > 0 ? CarSlot.BrakeLamp : null, braking * 2);
            lamps.Add("ParkLight", Lamp.ParkLight, back * side, red, 0.3f, x > 0 ? CarSlot.TailLamp : null, glowing);
            lamps.Add("IndicatorFront", Lamp.Indicator, (front + outwards) * side, amber, 0.34f,
                x > 0 ? CarSlot.Blinker : CarSlot.BlinkerLeft, blinking);
            lamps.Add("IndicatorBack", Lamp.Indicator, (back + outwards) * side, amber, 0.34f,
                x > 0 ? CarSlot.TailBlinker : CarSlot.TailBlinkerLeft, blinking);
            lamps.Add("ReverseLight", Lamp.ReverseLight, back * side, white, 0.3f, x > 0 ? CarSlot.Reverse : null, new(2.4f));
        }
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            lamps.Add("GlowLight", Lamp.GlowLight, front * new Vector3(x, 1, 1), white, 0.28f, x > 0 ? CarSlot.HeadLamp : null, bright);
        if (form.Near[CarPiece.Plates] is not null) lamps.Add("PlateLight", Lamp.GlowLight, back with { X = 0 }, white, 0, CarSlot.Plate, new(0.16f, 0.15f, 0.13f));
    }

    SceneObject Add(string name, Lamp kind, Vector3 at, Color colour, float shine, CarSlot? slot = null, Vector3 emission = default)
    {
        var lamp = lamps.AddChild(name);
        (lamp.LocalPosition, lamp.LocalRotation) = (at, Euler.ToRotation(new(0, at.Z > 0 ? 0 : 180, 0)));
        if (shine > 0) lamp.Add(new Glow { Colour = colour, Size = shine, Power = 0 });
        if (kind is Lamp.HeadLight or Lamp.GlowLight && slot != CarSlot.Plate) lamp.Add(new LensFlareToCam());
        lamp.Add(new VHC_Light { lightType = kind });
        if (slot is not { } lit) return lamp;
        var piece = CarRows.PieceOf(lit);
        lamp.Add(new VHC_LightEmission { lightRenderer = piece switch { CarPiece.Tail => tail, CarPiece.Plates => plates, _ => body },
            materialIndex = Array.IndexOf(CarRows.Of(piece, car), lit), emission = emission });
        return lamp;
    }
}
