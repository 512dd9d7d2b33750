using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What moves, sounds and brakes in a car wash; its walls belong to the map.</summary>
sealed class CarWash : CityPlace
{
    const int Paint = 0;
    const float Length = 7.4f, Width = 5.2f, Height = 3, Seen = 120;

    /// <summary>Metres from the eye; nearer bristles would hide the car.</summary>
    const float Clear = 5.5f;

    static readonly Facing Steel = Facing.Plain(0xB8C2C8, 0.5f), Yellow = Facing.Plain(0xF0B840, 0.2f);

    static readonly Lazy<Shape> gantry = new(() => Prop.ShapeOf(DrawGantry)),
        marker = new(() => Prop.ShapeOf(DrawMarker)), upright = new(() => Prop.ShapeOf(pen => DrawBrush(pen, 0.35f, 2.1f))),
        lying = new(() => Prop.ShapeOf(pen => DrawBrush(pen, -1.5f, 3)));
    static readonly Lazy<Shape> lamp = new(() => Solids.Box(default, new(0.5f, 0.25f, 0.12f), 0.03f).ToShape(Paint));

    public override ModeType[] Modes => FreeRides;

    public override void Build(SceneObject root, WorldMap map)
    {
        foreach (var wash in map.Places("CarWash")) AddBay(root, map.PoseOf(wash));
    }

    /// <param name="pose">Of the building; one drives through it along its x.</param>
    public static void AddBay(SceneObject root, Pose pose)
    {
        var bay = root.AddChild("Car Wash");
        bay.Active = false;
        bay.WorldPose = pose with { Position = pose.Position + new Vector3(0, RoadSizes.KerbHeight, 0),
            Rotation = pose.Rotation * Euler.ToRotation(new(0, 90, 0)) };
        var platform = bay.AddChild("Gantry");
        platform.Add(new Visible { Shape = gantry.Value, To = Seen });
        Button waterButton = SmallButton("Water"), steam = SmallButton("Steam");
        var water = Effect(platform, CarWashType.Water, waterButton, "Sounds/place/wash", () => new()
        {
            Look = ParticleLook.Drop, Colour = Colours.Hex(0xDDEEFF, 0.8f), Rate = 160, Life = 0.6f, Speed = 5, Spread = 22, SizeFrom = 0.05f,
            SizeTo = 0.03f, Gravity = 9.8f,
        });
        AddBrushes(platform, water);
        Slider slider = new(0, -3, 3);
        var canvas = new Canvas(Depth.Place, Screen(Right(Panel(Heading("Car wash"), Row(waterButton, steam), slider.Wide(260)))).WhileDriving(() => !RoadSide.IsFree || ThisPlayer.IsOut));
        bay.AddChild("Controls").Put(canvas);
        bay.Add(new MapMark(MissionType.carwash));
        var wash = bay.Add(new CarWashController
        {
            carWashStopAreaScript = StopArea(bay), platform = platform, platformSlider = slider, canvas = canvas,
            waterEffect = water,
            steamEffect = Effect(platform, CarWashType.Steam, steam, "Sounds/place/steam", () => new()
            {
                Look = ParticleLook.Smoke, Colour = Colours.Hex(0xFFFFFF, 0.4f), Rate = 26, Life = 1.6f, Speed = 1.6f, Spread = 30, SizeFrom = 0.3f,
                SizeTo = 1.5f, Gravity = -0.3f,
            }),
        });
        bay.Add(new Suds(wash));
        bay.Active = true;
    }

    static CarWashStopAreaScript StopArea(SceneObject bay)
    {
        var area = bay.AddChild("Stop Area");
        area.LocalRotation = Euler.ToRotation(new(0, -90, 0));
        area.Add(new BoxCollider { Center = new(0, Height / 2, 0), Size = new(Length, Height, Width), Trigger = true });
        var floating = area.AddChild("BusStopMarker", new(0, 1.2f, 0));
        floating.Add(new Visible { Shape = marker.Value, To = Seen });
        var cube = area.AddChild("Cube", new(0, 3.1f, 0));
        Finishes finishes = new();
        finishes.Set(Paint, new(0.9f, 0.7f, 0.2f), glow: new(0.4f));
        cube.Add(new Visible { Shape = lamp.Value, Finishes = finishes, To = Seen });
        return area.Add(new CarWashStopAreaScript());
    }

    /// <summary>Nozzles on both legs of the gantry and on its beam.</summary>
    static CarWashEffects Effect(SceneObject gantry, CarWashType kind, Button button, string sound, Func<Particles> jet)
    {
        var place = gantry.AddChild(kind.ToString());
        place.Add(new SoundSource { Clip = Assets.Load<Clip>(sound), Near = 4, Far = 60 });
        foreach (var (at, turn) in new (Vector3, Vector3)[] {
            (new(-2.7f, 1.3f, 0.5f), new(0, 90, 0)), (new(2.7f, 1.3f, 0.5f), new(0, -90, 0)), (new(0, 2.8f, 0.5f), new(90, 0, 0)) })
        {
            var nozzle = place.AddChild("Nozzle");
            nozzle.LocalPose = new(at, Euler.ToRotation(turn), Vector3.One);
            var particles = jet();
            particles.Emitting = false;
            nozzle.Add(particles);
        }
        var effect = place.Add(new CarWashEffects { washType = kind, toggleButton = button });
        effect.GetParticles();
        return effect;
    }

    /// <summary>One at each side and one over the roof. While water runs they turn and lean on the car, and foam flies off them.</summary>
    static void AddBrushes(SceneObject gantry, CarWashEffects water)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 rests = new(side * 2.5f, 0, 0);
            var brush = gantry.AddChild("Brush", rests);
            brush.Add(new Visible { Shape = upright.Value, Shadow = upright.Value, From = Clear, To = Seen });
            brush.Add(new Brush(water, rests, rests with { X = side * 1.42f }, new(0, side, 0)));
            AddFoam(water.Object, new(side * 1.5f, 1, 0));
        }
        Vector3 above = new(0, 2.6f, 0);
        var roof = gantry.AddChild("Brush", above);
        roof.Add(new Visible { Shape = lying.Value, Shadow = lying.Value, From = Clear, To = Seen });
        roof.Add(new Brush(water, above, above with { Y = 1.95f }, new(1, 0, 0)));
        AddFoam(water.Object, new(0, 1.9f, 0));
        water.GetParticles();
    }

    static void AddFoam(SceneObject effect, Vector3 at) => effect.AddChild("Foam", at).Add(new Particles
    {
        Look = ParticleLook.Smoke, Colour = Colours.Hex(0xFFFFFF, 0.85f), Emitting = false, Rate = 45, Life = 1.1f, Speed = 1.3f, Spread = 180, SizeFrom = 0.16f,
        SizeTo = 0.07f, Gravity = 3.5f, Box = new(0.3f, 0.6f, 0.3f),
    });

    /// <param name="rests">Its place on the gantry while nobody is washed, and then where it works.</param>
    sealed class Brush(CarWashEffects water, Vector3 rests, Vector3 works, Vector3 axis) : Component
    {
        const float TurnsPerSecond = 1.7f, SecondsToCar = 1.2f;

        float near, turn;

        protected override void OnFrame()
        {
            if (!water.isActiveSelf && near <= 0) return;
            near = Math.Clamp(near + (water.isActiveSelf ? Clock.Delta : -Clock.Delta) / SecondsToCar, 0, 1);
            turn = (turn + Clock.Delta * TurnsPerSecond * near) % 1;
            Object.LocalPosition = Vector3.Lerp(rests, works, near * near * (3 - 2 * near));
            // The lying one is the same shape, laid over.
            Object.LocalRotation = Quaternion.CreateFromAxisAngle(axis, turn * MathF.Tau) * (axis.X == 0 ? Quaternion.Identity : Euler.ToRotation(new(0, 0, 90)));
        }

        protected override void OnCreated()
        {
            if (axis.X != 0) Object.LocalRotation = Euler.ToRotation(new(0, 0, 90));
        }
    }

    /// <summary>Strips of bristles round a pole, in two colours so that one sees them turn.</summary>
    static void DrawBrush(PropPen pen, float from, float length)
    {
        const int strips = 14;
        Facing[] bristles = [Facing.Plain(0x2F86AE, 0.1f), Facing.Plain(0x2F86AE, 0.1f), Facing.Plain(0xE2483A, 0.1f)];
        pen.Moved(new(0, from - 0.1f, 0)).Box(0, 0, 0, 0.12f, length + 0.2f, 0.12f, Steel, bottom: true);
        for (int i = 0; i < strips; i++)
            pen.Turned(i * MathF.Tau / strips).Box(0, from, 0.23f, 0.09f, length, 0.38f, bristles[i % bristles.Length], bottom: true);
    }

    static void DrawGantry(PropPen pen)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 3.05f, 0, 0, 0.2f, 3, 0.5f, Steel);
        }
        pen.Box(0, 2.95f, 0, 6.3f, 0.25f, 0.5f, Yellow, bottom: true);
    }

    static void DrawMarker(PropPen pen) => pen.Lathe(0, 0, 12, Facing.Plain(0x3FD0FF, 0.2f, 2), (0, 0), (0.35f, 0.6f), (0, 0.7f));
}
