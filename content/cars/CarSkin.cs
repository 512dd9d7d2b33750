using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Hangs what is seen of a car onto the objects that carry it.</summary>
sealed class CarSkin
{
    /// <summary>Metres from which on the lighter forms look the same, and up to which one sees into the car and its wheels.</summary>
    const float Middle = 15, Far = 60, Inside = 12;

    readonly CarForm form;
    readonly Finishes body, tail, wheels, calipers;

    public CarSkin(CarForm form, SceneObject exterior, SceneObject interior, VHC_CarControllerV3 drive)
    {
        this.form = form;
        (body, tail, wheels, calipers) = (form.Finishes(CarPiece.Body), form.Finishes(CarPiece.Tail), form.Finishes(CarPiece.Wheel), form.Finishes(CarPiece.Caliper));
        var cabin = form.Finishes(CarPiece.Cabin);
        cabin.Sheltered = true;
        Body = exterior.AddChild("Body");
        Sticky(Body.Add(new Visible { Shape = form.Near[CarPiece.Body], Shadow = form.Shadow, Finishes = body, Outdoors = true, To = Middle }), CarPiece.Body);
        Sticky(Body.Add(new Visible { Shape = form.Middle[CarPiece.Body], Shadow = form.Shadow, Finishes = body, Outdoors = true, From = Middle, To = Far }), CarPiece.Body);
        Body.Add(new Visible { Shape = form.Far, Finishes = body, From = Far });
        Tail = exterior.AddChild("Rear Lights");
        Tail.Add(new Visible { Shape = form.Near[CarPiece.Tail], Finishes = tail, To = Middle });
        Tail.Add(new Visible { Shape = form.Middle[CarPiece.Tail], Finishes = tail, From = Middle, To = Far });
        Windows = Put(exterior, "Windows", form.Near[CarPiece.Windows], form.Finishes(CarPiece.Windows), Middle, glass: true);
        var plates = form.Finishes(CarPiece.Plates);
        Plates = Put(exterior, "Plates", form.Near[CarPiece.Plates], plates, Middle);
        Plates.Add(new Visible { Shape = form.Middle[CarPiece.Plates], Finishes = plates, From = Middle, To = Far });
        var outside = form.CabinFromOutside();
        Put(exterior, "Cabin", form.Near[CarPiece.Cabin], outside, Inside);
        LowSteeringWheel = SteeringWheel(exterior, outside);
        // From the seat one sees the same body without its windows. In a bus that is far from its middle.
        // From so near and so flat, what bonnet and mirrors reflect would be blotches.
        interior.AddChild("Body").Add(new Visible { Shape = form.FromSeat[CarPiece.Body] ?? form.Near[CarPiece.Body], Shadow = form.GlazedShadow, Finishes = body, Mirrors = false, To = Far });
        Put(interior, "Cabin", form.Near[CarPiece.Cabin], cabin, Far);
        Put(interior, "Frame", form.FromSeat[CarPiece.Cabin], cabin, Far);
        HighSteeringWheel = SteeringWheel(interior, cabin);
        // These can have colours of their own.
        Wing = Painted(exterior, "Wing", CarPiece.Wing) ?? exterior.AddChild("Wing");
        Hood = Painted(exterior, "Hood", CarPiece.Hood);
        Kit = Painted(exterior, "Body Kit", CarPiece.Kit);
        if (form.Near[CarPiece.Extension] is { } load) Extension = Put(exterior, "Extension", load);
        Kit?.Active = false;
        Calipers =
        [
            Wheel(drive.FrontLeftWheelTransform, drive.FrontLeftWheelCollider, "FL", true),
            Wheel(drive.FrontRightWheelTransform, drive.FrontRightWheelCollider, "FR", false),
            Wheel(drive.RearLeftWheelTransform, drive.RearLeftWheelCollider, "RL", true),
            Wheel(drive.RearRightWheelTransform, drive.RearRightWheelCollider, "RR", false),
        ];
        for (int i = 0; i < drive.ExtraRearWheelsTransform.Length; i++)
            Wheel(drive.ExtraRearWheelsTransform[i], drive.ExtraRearWheelsCollider[i], $"Extra {i}", i % 2 == 0);
    }

    public SceneObject Body { get; }
    public SceneObject Tail { get; }
    public SceneObject Windows { get; }
    public SceneObject Plates { get; }
    public SceneObject Wing { get; }
    public SceneObject LowSteeringWheel { get; }
    public SceneObject HighSteeringWheel { get; }
    public SceneObject? Hood { get => field.Live(); }
    public SceneObject? Kit { get => field.Live(); }
    public SceneObject? Extension { get => field.Live(); }
    public SceneObject[] Calipers { get; }
    public List<SceneObject> Rims { get; } = [];

    /// <summary>All that decals lie on, seen from outside.</summary>
    public List<Visible> Painting { get; } = [];

    /// <summary>Wears the paint and the materials of the body.</summary>
    public SceneObject Put(SceneObject parent, string name, Shape? shape)
    {
        var place = Put(parent, name, shape, body, Far);
        if (place.Get<Visible>() is { } visible) Sticky(visible, CarPiece.Body);
        return place;
    }

    SceneObject? Painted(SceneObject parent, string name, CarPiece piece)
    {
        if (form.Near[piece] is not { } shape) return null;
        var finishes = form.Finishes(piece);
        var place = Put(parent, name, shape, finishes, Middle);
        Sticky(place.Get<Visible>()!, piece);
        if (form.Middle[piece] is { } light) Sticky(place.Add(new Visible { Shape = light, Finishes = finishes, From = Middle, To = Far }), piece);
        return place;
    }

    void Sticky(Visible visible, CarPiece piece)
    {
        visible.Bears = CarRows.Painted(piece, form.Row.Id);
        Painting.Add(visible);
    }

    static SceneObject Put(SceneObject parent, string name, Shape? shape, Finishes finishes, float to, bool glass = false)
    {
        var place = parent.AddChild(name);
        if (shape is not null) place.Add(new Visible { Shape = shape, Finishes = finishes, To = to, Glass = glass, HidesSmoke = glass });
        return place;
    }

    SceneObject SteeringWheel(SceneObject parent, Finishes finishes)
    {
        // Without one its place tells where hands go.
        var wheel = Put(parent, "Steering Wheel", form.SteeringWheel, finishes, Inside);
        (wheel.LocalPosition, wheel.LocalRotation) = (form.SteeringWheelPlace, Euler.ToRotation(new(Seating.WheelLean, 0, 0)));
        return wheel;
    }

    SceneObject Wheel(SceneObject model, VHC_WheelCollider collider, string name, bool left)
    {
        var caliper = Caliper(collider.Object, name, form, calipers, left);
        var rim = Rim(model, form, wheels, left);
        Rims.Add(rim);
        SpunRim.AddTo(rim, form.SpunWheel, () => collider.wheelCollider.Rpm * MathF.Tau / 60);
        caliper.LocalPosition = new(0, -collider.wheelCollider.Rest * collider.wheelCollider.Travel, 0);
        caliper.Get<VHC_Caliper>()!.wheelCollider = collider;
        return caliper;
    }

    /// <summary>Cameras and lamps know cars by it.</summary>
    public static void SetLayer(SceneObject car)
    {
        foreach (var part in car.All<Visible>(hiddenToo: true))
            if (part.Object.Get<VHC_Caliper>() is null) part.Object.Layer = GameLayers.Cars;
    }

    public static SceneObject Rim(SceneObject wheel, CarForm form, Finishes finishes, bool left)
    {
        var rim = wheel.AddChild("Rim");
        rim.Add(new Visible { Shape = form.Near[CarPiece.Wheel], Finishes = finishes, To = Middle });
        rim.Add(new Visible { Shape = form.Middle[CarPiece.Wheel], Finishes = finishes, From = Middle, To = Far });
        if (left) rim.LocalRotation = turned;
        return rim;
    }

    public static SceneObject Caliper(SceneObject wheel, string name, CarForm form, Finishes finishes, bool left)
    {
        var caliper = Put(wheel, $"Caliper {name}", form.Near[CarPiece.Caliper], finishes, Inside);
        caliper.Add(new VHC_Caliper());
        // Turned round alone, it would sit before the axle.
        if (left) caliper.LocalRotation = turned * Quaternion.CreateFromAxisAngle(Vector3.UnitX, 2 * CarForm.CaliperAngle);
        return caliper;
    }

    static readonly Quaternion turned = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
}
