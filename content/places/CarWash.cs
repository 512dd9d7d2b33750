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

    static readonly Facing Steel = Facing.Plain(0xB8C2C8, 0.5f), Yellow = Facing.Plain(0xF0B840, 0.2f), Dark = Facing.Plain(0x3A444C, 0.3f);

    static readonly Lazy<Shape> gantry = new(() => Prop.ShapeOf(DrawGantry)), marker = new(() => Prop.ShapeOf(DrawMarker)), hanger = new(() => Prop.ShapeOf(DrawHanger)), lift = new(() => Prop.ShapeOf(DrawLift)),
        upright = new(() => Prop.ShapeOf(pen => DrawBristles(pen, 0.3f, 2.1f))), lying = new(() => Prop.ShapeOf(pen => DrawBristles(pen, -1.5f, 3)));
    static readonly Lazy<Shape> lamp = new(() => Solids.Box(default, new(0.24f, 0.07f, 0.5f), 0.025f).ToShape(Paint));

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
            Look = ParticleLook.Drop, Colour = Colours.Hex(0xDDEEFF, 0.85f), Rate = 95, Life = 0.5f, Speed = 6, Spread = 17, SizeFrom = 0.06f,
            SizeTo = 0.035f, Gravity = 9.8f,
        });
        AddMist(water);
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
                Look = ParticleLook.Smoke, Colour = Colours.Hex(0xFFFFFF, 0.3f), Rate = 9, Life = 1.6f, Speed = 1.6f, Spread = 30, SizeFrom = 0.3f,
                SizeTo = 1.5f, Gravity = -0.3f,
            }),
        });
        bay.Add(new Suds(wash));
        AddRoof(bay);
        bay.AddChild("Wet Floor").Add(new WetFloor(wash));
        bay.Active = true;
    }

    /// <summary>That of the map is only seen: whoever followed a lorry would look at it from above.</summary>
    static void AddRoof(SceneObject bay)
    {
        var roof = bay.AddChild("Roof", new(0, 4, 0));
        roof.Layer = GameLayers.Roofs;
        roof.Add(new BoxCollider { Size = new(8.2f, 1.2f, 8.2f) });
    }

    static CarWashStopAreaScript StopArea(SceneObject bay)
    {
        var area = bay.AddChild("Stop Area");
        area.LocalRotation = Euler.ToRotation(new(0, -90, 0));
        area.Add(new BoxCollider { Center = new(0, Height / 2, 0), Size = new(Length, Height, Width), Trigger = true });
        var floating = area.AddChild("BusStopMarker", new(0, 1.2f, 0));
        floating.Add(new Visible { Shape = marker.Value, To = Seen });
        var cube = area.AddChild("Cube", new(0, 3.34f, 0));
        Finishes finishes = new();
        finishes.Set(Paint, new(0.9f, 0.7f, 0.2f), glow: new(0.4f));
        cube.Add(new Visible { Shape = lamp.Value, Finishes = finishes, To = Seen });
        return area.Add(new CarWashStopAreaScript());
    }

    /// <summary>Nozzles one over the other on both legs of the gantry, and along its beam.</summary>
    static CarWashEffects Effect(SceneObject gantry, CarWashType kind, Button button, string sound, Func<Particles> jet)
    {
        var place = gantry.AddChild(kind.ToString());
        place.Add(new SoundSource { Clip = Assets.Load<Clip>(sound), Near = 4, Far = 60 });
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (float y in (ReadOnlySpan<float>)[0.5f, 1.1f, 1.7f]) Nozzle(new(side * 2.95f, y, 0), new(0, -side * 90, 0));
        foreach (float x in (ReadOnlySpan<float>)[-1.35f, -0.45f, 0.45f, 1.35f]) Nozzle(new(x, 2.85f, 0), new(90, 0, 0));
        var effect = place.Add(new CarWashEffects { washType = kind, toggleButton = button });
        effect.GetParticles();
        return effect;

        void Nozzle(Vector3 at, Vector3 turn)
        {
            var nozzle = place.AddChild("Nozzle");
            nozzle.LocalPose = new(at, Euler.ToRotation(turn), Vector3.One);
            var particles = jet();
            particles.Emitting = false;
            nozzle.Add(particles);
        }
    }

    /// <summary>One at each side and one over the roof. While water runs they turn and lean on the car, and foam flies off them.</summary>
    static void AddBrushes(SceneObject gantry, CarWashEffects water)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Add(new(side * 2.4f, 0, Before), hanger.Value, upright.Value, new(-side, 0, 0), 0.85f * Vector3.UnitY, Quaternion.Identity, 0.95f, 1.3f);
            AddFoam(water.Object, new(side * 1.2f, 1, Before));
        }
        Add(new(0, 2.5f, -Before), lift.Value, lying.Value, -Vector3.UnitY, default, Euler.ToRotation(new(0, 0, 90)), 0.6f, 1.55f);
        AddFoam(water.Object, new(0, 1.7f, -Before));
        water.GetParticles();

        void Add(Vector3 rests, Shape held, Shape bristles, Vector3 way, Vector3 feels, Quaternion lies, float usual, float most)
        {
            var brush = gantry.AddChild("Brush", rests);
            brush.Add(new Visible { Shape = held, Shadow = held, To = Seen });
            var turns = brush.AddChild("Bristles");
            turns.LocalRotation = lies;
            turns.Add(new Visible { Shape = bristles, Shadow = bristles, From = Clear, To = Seen });
            brush.Add(new Brush(water, turns, rests, way) { Feels = feels, Usual = usual, Most = most });
        }
    }

    static void AddFoam(SceneObject effect, Vector3 at) => effect.AddChild("Foam", at).Add(new Particles
    {
        Look = ParticleLook.Smoke, Colour = Colours.Hex(0xFFFFFF, 0.85f), Emitting = false, Rate = 60, Life = 0.8f, Speed = 1.5f, Spread = 180, SizeFrom = 0.055f,
        SizeTo = 0.02f, Gravity = 4.5f, Box = new(0.3f, 0.6f, 0.3f),
    });

    /// <summary>Fine drops hang in the air round the brushes.</summary>
    static void AddMist(CarWashEffects water)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            water.Object.AddChild("Mist", new(side * 1.3f, 1.1f, 0)).Add(new Particles
            {
                Look = ParticleLook.Smoke, Colour = Colours.Hex(0xE6F2FA, 0.13f), Emitting = false, Rate = 14, Life = 1.3f, Speed = 0.8f, Spread = 180, SizeFrom = 0.3f,
                SizeTo = 1.1f, Gravity = 0.4f, Box = new(0.3f, 0.7f, 0.6f),
            });
        water.GetParticles();
    }

    /// <summary>Hangs on the gantry. While water runs it turns, feels for the car and leans on it.</summary>
    /// <param name="way">Towards the car.</param>
    sealed class Brush(CarWashEffects water, SceneObject bristles, Vector3 rests, Vector3 way) : Component
    {
        const float TurnsPerSecond = 1.7f, Follows = 3.5f, Every = 0.1f, Presses = 0.07f;

        readonly Quaternion lies = bristles.LocalRotation;
        float near, turn, wait, wanted;

        /// <summary>Where it feels for the car, from its foot.</summary>
        public required Vector3 Feels { get; init; }

        /// <summary>Metres that it moves where it meets no paint yet, and at most.</summary>
        public required float Usual { get; init; }
        public required float Most { get; init; }

        protected override void OnFrame()
        {
            bool works = water.isActiveSelf;
            if (!works && near < 0.002f) return;
            if (works && (wait -= Clock.Delta) < 0) Feel();
            near += ((works ? wanted : 0) - near) * (1 - MathF.Exp(-Follows * Clock.Delta));
            turn = (turn + Clock.Delta * TurnsPerSecond * MathF.Min(1, near * 4)) % 1;
            Object.LocalPosition = rests + way * near;
            bristles.LocalRotation = lies * Quaternion.CreateFromAxisAngle(Vector3.UnitY, (way.X > 0 ? -turn : turn) * MathF.Tau);
        }

        void Feel()
        {
            wait = Every;
            if (wanted == 0) wanted = Usual;
            if (ThisPlayer.Car?.Object.GetBelow<CarDecalHandler>(hiddenToo: true) is not { } body) return;
            var gantry = Object.Parent!.WorldPose;
            Vector3 eye = Vector3.Transform(rests + Feels, gantry.ToMatrix()), look = Vector3.Transform(way, gantry.Rotation);
            if (body.Meet(eye, look) is not var (place, _)) return;
            wanted = Math.Clamp(Vector3.Dot(Vector3.Transform(place, body.Object.WorldPose.ToMatrix()) - eye, look) - Bristly + Presses, 0, Most);
        }
    }

    /// <summary>How far bristles reach from their pole; and how far before the middle of the gantry those at the sides hang, so that they don't meet the one over the roof.</summary>
    const float Bristly = 0.44f, Before = 0.5f;

    /// <summary>Tufts round a pole, in rings that are turned a little each, so that a red thread winds round the blue brush.</summary>
    static void DrawBristles(PropPen pen, float from, float length)
    {
        const int tufts = 13;
        const float ring = 0.175f;
        Facing[] colours = [Facing.Plain(0x2F86AE, 0.1f), Facing.Plain(0x3C97BE, 0.1f), Facing.Plain(0x2A7AA2, 0.1f)];
        Facing red = Facing.Plain(0xE2483A, 0.1f);
        for (int k = 0; k < length / ring; k++)
            for (int i = 0; i < tufts; i++)
            {
                var (sin, cos) = MathF.SinCos((i + 0.27f * k) * MathF.Tau / tufts);
                float far = Bristly * (0.9f + 0.05f * ((i * 5 + k * 3) % 3)), low = from + k * ring, fans = 0.03f;
                Vector3 out_ = new(cos, 0, sin), beside = new(-sin, 0, cos), root = out_ * 0.05f + low * Vector3.UnitY, tip = out_ * far + beside * 0.09f + low * Vector3.UnitY, up = ring * Vector3.UnitY, fan = fans * Vector3.UnitY;
                var s = i < 2 ? red : colours[(i + k) % colours.Length];
                pen.Quad(root, tip - fan, tip + up + fan, root + up, _ => out_ + 0.5f * beside, s, default);
                pen.Quad(root + up, tip + up + fan, tip - fan, root, _ => out_ - 0.5f * beside, s, default);
            }
    }

    /// <summary>A motor that runs along the beam, and the pole below it.</summary>
    static void DrawHanger(PropPen pen)
    {
        pen.Box(0, 0.22f, 0, 0.09f, 2.4f, 0.09f, Steel, bottom: true);
        pen.Box(0, 2.5f, 0, 0.3f, 0.36f, 0.3f, Yellow, bottom: true);
        pen.Box(0, 2.86f, 0, 0.46f, 0.1f, 0.34f, Steel, bottom: true);
    }

    /// <summary>The pole of the lying one runs up and down between the legs.</summary>
    static void DrawLift(PropPen pen)
    {
        pen.Box(0, -0.045f, 0, 5.7f, 0.09f, 0.09f, Steel, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 2.86f, -0.2f, 0, 0.22f, 0.4f, 0.3f, Yellow, bottom: true);
            pen.Box(side * 1.72f, -0.11f, 0, 0.3f, 0.22f, 0.22f, Yellow, bottom: true);
        }
    }

    static void DrawGantry(PropPen pen)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            foreach (float z in (ReadOnlySpan<float>)[-Before, Before])
            {
                pen.Box(side * 3.08f, 0, z, 0.16f, 3, 0.2f, Steel);
                pen.Box(side * 3.08f, 0, z, 0.22f, 0.16f, 0.34f, Dark);
            }
            pen.Box(side * 3.08f, 0.06f, 0, 0.1f, 0.12f, 2 * Before, Steel);
            pen.Box(side * 3.02f, 0.3f, 0, 0.07f, 1.7f, 0.07f, Dark);
            pen.Box(side * 3.04f, 2.95f, 0, 0.2f, 0.22f, 2 * Before, Yellow, bottom: true);
        }
        foreach (float z in (ReadOnlySpan<float>)[-Before, Before]) pen.Box(0, 2.95f, z, 6.3f, 0.22f, 0.2f, Yellow, bottom: true);
        // Water comes out of this pipe.
        pen.Box(0, 2.9f, 0, 6, 0.08f, 0.08f, Dark, bottom: true);
    }

    static void DrawMarker(PropPen pen) => pen.Lathe(0, 0, 12, Facing.Plain(0x3FD0FF, 0.2f, 2), (0, 0), (0.35f, 0.6f), (0, 0.7f));
}
