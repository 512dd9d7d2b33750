using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What moves, sounds and brakes in a car wash; its walls belong to the map.</summary>
sealed class CarWash : CityPlace
{
    const int Order = 50, Paint = 0;
    const float Length = 7.4f, Width = 5.2f, Height = 3, Seen = 120;

    static readonly Facing Steel = Facing.Plain(0xB8C2C8, 0.5f), Yellow = Facing.Plain(0xF0B840, 0.2f), Bristle = Facing.Plain(0x2F86AE, 0.1f);

    static readonly Lazy<Shape> gantry = new(() => Prop.ShapeOf(DrawGantry)),
        marker = new(() => Prop.ShapeOf(DrawMarker));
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
        Slider slider = new(0, -3, 3);
        Button water = SmallButton("Water"), steam = SmallButton("Steam");
        var canvas = new Canvas(Order, Screen(Right(Panel(Heading("Car wash"), Row(water, steam), slider.Wide(260)))));
        bay.AddChild("Controls").Put(canvas);
        bay.Add(new MapMark(MissionType.carwash));
        bay.Add(new CarWashController
        {
            carWashStopAreaScript = StopArea(bay), platform = platform, platformSlider = slider, canvas = canvas,
            waterEffect = Effect(platform, CarWashType.Water, water, "Sounds/place/rain on roof", () => new()
            {
                Look = ParticleLook.Drop, Colour = Colours.Hex(0xDDEEFF, 0.8f), Rate = 160, Life = 0.6f, Speed = 5, Spread = 22, SizeFrom = 0.05f,
                SizeTo = 0.03f, Gravity = 9.8f,
            }),
            steamEffect = Effect(platform, CarWashType.Steam, steam, "Sounds/car/nitro", () => new()
            {
                Look = ParticleLook.Smoke, Colour = Colours.Hex(0xFFFFFF, 0.4f), Rate = 26, Life = 1.6f, Speed = 1.6f, Spread = 30, SizeFrom = 0.3f,
                SizeTo = 1.5f, Gravity = -0.3f,
            }),
        });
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
            (new(-2.2f, 1.3f, 0), new(0, 90, 0)), (new(2.2f, 1.3f, 0), new(0, -90, 0)), (new(0, 2.8f, 0), new(90, 0, 0)) })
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

    static void DrawGantry(PropPen pen)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 2.35f, 0, 0, 0.2f, 3, 0.5f, Steel);
            pen.Lathe(side * 2.1f, 0, 10, Bristle, (0.1f, 0.2f), (0.24f, 0.4f), (0.2f, 1.1f), (0.24f, 1.8f), (0.1f, 2.2f));
        }
        pen.Box(0, 2.85f, 0, 4.9f, 0.25f, 0.5f, Yellow, bottom: true);
    }

    static void DrawMarker(PropPen pen) => pen.Lathe(0, 0, 12, Facing.Plain(0x3FD0FF, 0.2f, 2), (0, 0), (0.35f, 0.6f), (0, 0.7f));
}
