using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The driver's seat with his eye, the view along the wheels, and the mirrors.</summary>
sealed class CarCabin
{
    readonly CarForm form;

    public CarCabin(SceneObject chassis, CarForm form)
    {
        this.form = form;
        Exterior = chassis.AddChild("Exterior");
        Interior = chassis.AddChild("Interior");
        Interior.Active = false;
        Driver = Place(chassis, "Driver", form.Seat);
        Eye = Place(chassis, "Eye", form.Eye);
        Eye.Add(new VHC_HoodCamera { Down = Shapes.Of(form.Row).Rear == Rear.Track ? 14 : 0 });
        AddDials();
        Vector3 front = form.Wheels[1], rear = form.Wheels[3];
        Place(chassis, "Wheel Camera", rear + new Vector3(0.9f, form.WheelRadius * 1.1f, (front.Z - rear.Z) * 0.16f), new(8, -16, 0))
            .Add(new VHC_WheelCamera());
        var mirrors = chassis.AddChild("Mirrors");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) AddMirror(mirrors, form.Mirror, side);
        if (form.InnerMirror is { } place)
            Place(Interior, "Inner Mirror", place, new(0, CabinBuilder.MirrorTurn * 180 / MathF.PI, CabinBuilder.MirrorRoll))
                .Add(new CabinMirror(new(CabinBuilder.MirrorGlass * 2 * (place.Z - form.Eye.Z), CabinBuilder.MirrorBefore, new(2, 180, 0), 11, place.Z - form.Deck.Z, 2600)));
        if (form.OuterMirror is { } left)
        {
            var shape = Shapes.Of(form.Row);
            bool high = CarBuilder.IsHigh(shape);
            var glass = CarBuilder.MirrorGlass(shape) * 0.985f;
            Place(Interior, "Outer Mirror", left, new(0, high ? 0 : CarBuilder.MirrorTurn * 180 / MathF.PI, 0))
                .Add(new CabinMirror(high ? new(glass, 0.081f, new(6, 184, 0), 34, 0.25f, 800) : new(glass, 0.0525f, new(4, 196, 0), 20, 0.25f)));
        }
        if (form.Screen is { } screen) Place(Interior, "Map", screen.Middle, new(screen.Lean * 180 / MathF.PI, 0, 0)).Add(new CabinMap(screen.Half * 2));
    }

    /// <summary>One car has nothing to steer it by: its driver's hands lie on his thighs.</summary>
    public static bool IsWheelless(CarRow car) => car.Id == "avtr";

    public SceneObject Exterior { get; }
    public SceneObject Interior { get; }
    public SceneObject Driver { get; }
    public SceneObject Eye { get; }

    /// <summary>Where hands and feet of the driver go.</summary>
    public AvatarHandler Seat(SceneObject wheel, SceneObject wheelOutside)
    {
        SceneObject At(string name, float x, float y, float z) => Place(Driver, name, new(x, y, z));
        // Whoever rides it has a foot on either side.
        bool rides = Shapes.Of(form.Row).Rear == Rear.Track;
        float apart = rides ? SnowmobileBuilder.FeetApart : 0.13f;
        float floor = form.CabinFloor - form.Seat.Y, ahead = form.SteeringWheelPlace.Z - form.Seat.Z, pedal = ahead + (rides ? -SnowmobileBuilder.FeetBehindBar : 0.30f);
        return new()
        {
            avatarRoot = Driver, restingHandCar = IsWheelless(form.Row), highQuality = wheel, lowQuality = wheelOutside, wheelScale = wheel,
            footGas = At("Gas", 0.11f, floor + 0.10f, pedal), RightFootIdle = At("Right Foot", 0.09f, floor + 0.05f, ahead + 0.20f),
            LeftFoodIdle = At("Left Foot", -apart, floor + 0.06f, ahead + 0.26f), leftHandResting = At("Left Hand", -0.25f, 0.16f, ahead * 0.5f),
            rightHandResting = At("Right Hand", 0.24f, 0.14f, ahead * 0.45f),
        };
    }

    /// <summary>Needles that turn over the painted dials, and their shine.</summary>
    void AddDials()
    {
        if (form.Near[CarPiece.Cabin] is null) return;
        Place(Interior, "Shine", form.Dials - new Vector3(0, 0, 0.04f)).Add(new DialShine());
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            SceneObject dial = Place(Interior, side < 0 ? "Revs" : "Speed", form.Dials + new Vector3(side * CarPictures.DialApart, 0, 0),
                new(CarForm.DialLean, 0, 0)), zero = Place(dial, "Zero", default, new(0, 0, -CarPictures.DialStart)),
                needle = zero.AddChild("Needle");
            Finishes glowing = new();
            glowing.Set(0, new Finish(new(0.5f, 0.02f, 0.02f), Glow: new(1.1f, 0.10f, 0.08f)));
            needle.Add(new Visible { Shape = needleShape.Value, Finishes = glowing, To = 3 });
            if (side < 0) needle.Add(new DashBaglantiRPM { RPMGostergeHassasiyet = CarPictures.MostRevs / CarPictures.DialSweep });
            else needle.Add(new DashBaglantiKMH { KMHGostergeHassasiyet = CarPictures.MostSpeed(form.Row) / CarPictures.DialSweep });
        }
    }

    /// <summary>By night the dials light wheel, column, hands and the dashboard round them a little.</summary>
    sealed class DialShine : Component
    {
        readonly Light light = new() { Colour = Colours.Hex(0xE4ECFF), Reach = 0.75f, IsFaint = true };

        protected override void OnCreated() => Object.Add(light);

        protected override void OnFrame() => light.Power = 5 * Math.Clamp(WorldPicture.Look.Lamps - 1, 0, 1);
    }

    static readonly Lazy<Shape> needleShape = new(() => Solids.Box(new(0.017f, 0, -0.002f), new(0.048f, 0.0011f, 0.001f), 0.0004f)
        .Add(Solids.Pebble(new(0, 0, -0.003f), new(0.012f, 0.006f, 0.003f), 2.5f, 12, 3)).ToShape());

    static void AddMirror(SceneObject mirrors, Vector3 at, int side)
    {
        var mirror = Place(mirrors, side < 0 ? "Left" : "Right", at with { X = side * at.X }, new(3, 180 - side * 17, 0));
        mirror.Active = false;
        mirror.Add(new Camera { Fov = 26, Order = -1 });
        mirror.Add(new VHC_Mirror());
    }

    static SceneObject Place(SceneObject parent, string name, Vector3 at, Vector3 turned = default)
    {
        var place = parent.AddChild(name);
        (place.LocalPosition, place.LocalRotation) = (at, Euler.ToRotation(turned));
        return place;
    }
}
