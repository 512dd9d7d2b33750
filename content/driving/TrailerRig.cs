using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>What lets cars and trailers find each other.</summary>
static class TrailerRig
{
    const float Reach = 0.3f;

    /// <summary>Lends a car a coupling.</summary>
    public static void Fill() => Assets.Add("Trailers/a1", Couple);

    /// <summary>Of the truck, above its rear axles.</summary>
    public static void FitTruck(SceneObject car)
    {
        Couple(CarExtras.At(car, "Coupling", new(0, 0.3f, 0.1f)));
        // Behind the cab there is only the frame: the trailer lies over it.
        var hull = car.Find("Hull")!.Get<ConvexCollider>()!;
        float cab = hull.Points.Where(point => point.Y > 1).Min(point => point.Z), tail = hull.Points.Min(point => point.Z);
        hull.Points = [.. hull.Points.Select(point => point with { Z = MathF.Max(point.Z, cab) })];
        var frame = CarExtras.At(car, "Frame", new(0, 0.1f, (cab + tail) / 2));
        frame.Layer = GameLayers.Solid;
        frame.Add(new BoxCollider { Size = new(2, 0.4f, cab - tail), Surface = VHC_CarControllerV3.Bodywork });
        car.Add(new TrailerConnect());
    }

    /// <summary>On a trailer whose body, wheels and legs stand there.</summary>
    /// <param name="lamp">The right rear lamp.</param>
    public static void FitTrailer(SceneObject trailer, Vector3 lamp)
    {
        trailer.Find("Hull")!.Layer = GameLayers.Trailers;
        var coupling = trailer.Find("Coupling")!;
        Couple(coupling);
        trailer.Add(new Hitch { Anchor = coupling.LocalPosition, Enabled = false });
        var wheels = trailer.All<Wheel>(hiddenToo: true);
        // The coupling bears the rest.
        float ball = coupling.LocalPosition.Z, axles = wheels.Average(wheel => wheel.Object.LocalPosition.Z),
            middle = trailer.Find("COM")!.LocalPosition.Z;
        foreach (var wheel in wheels)
            wheel.Load = trailer.Get<RigidBody>()!.Mass * -Physics.Gravity.Y * (ball - middle) / (ball - axles) / wheels.Count;
        SceneObject[] hubs = [.. trailer.Children.Where(part => part.Name == "Wheel Model").ToArray().Select(model => HubOf(trailer, model))];
        trailer.Add(new VHC_TruckTrailer
        {
            COM = trailer.Find("COM"), legs = trailer.Find("legs"), ColorObject = trailer.Find("ColorObject"),
            trailerWheels = [.. wheels.Zip(hubs)], lights = Lights(trailer, lamp),
        });
    }

    static TrailerLights Lights(SceneObject trailer, Vector3 lamp)
    {
        Glow Shine(int side, float inwards, Color colour)
        {
            var place = CarExtras.At(trailer, "Lamp", (lamp - new Vector3(inwards, 0, 0.05f)) * new Vector3(side, 1, 1));
            place.LocalRotation = Euler.ToRotation(new(0, 180, 0));
            return place.Add(new Glow { Colour = colour, Size = 0.5f, Power = 0 });
        }
        return trailer.Add(new TrailerLights
        {
            body = trailer.Find("ColorObject")!.Get<Visible>()!, brakeRow = Array.IndexOf(CarRows.Of(CarPiece.Body, "truck"), CarSlot.BeaconRed),
            braking = new(3.4f, 0.1f, 0.06f),
            sides = [.. from side in (int[])[-1, 1] select (Shine(side, 0, Colours.Hex(0xFF1E14)), Shine(side, 0.16f, Colours.Hex(0xFF9A1F)))],
        });
    }

    /// <summary>It turns with the wheel; the left ones stay mirrored within it.</summary>
    static SceneObject HubOf(SceneObject trailer, SceneObject model)
    {
        var hub = CarExtras.At(trailer, "Hub", model.LocalPosition);
        model.MoveTo(hub);
        return hub;
    }

    static void Couple(SceneObject place)
    {
        place.Add(new SphereCollider { Radius = Reach, Trigger = true });
        place.Add(new VHC_TrailerAttachPoint());
    }
}
