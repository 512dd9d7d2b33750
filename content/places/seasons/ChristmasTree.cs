using Quarv.Engine;
using static Quarv.Engine.Build;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>The tree of a city gives a show for whoever stops beside it.</summary>
sealed class ChristmasTree : CityPlace
{
    const float Near = 17, Top = 11.4f;

    static readonly Color[] colours = [Colours.Hex(0xFFD27A), Colours.Hex(0xFF5A4A), Colours.Hex(0x6FC8FF), Colours.Hex(0x7AE08A),
        Colours.Hex(0xFF8AD0)];

    static readonly Lazy<Shape> wrapped = new(() => Prop.ShapeOf(DrawGift));

    public override ModeType[] Modes => FreeRides;

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!map.Features.HasFlag(MapFeatures.City)) return;
        foreach (var place in map.Places("ChristmasTree"))
        {
            var tree = root.AddChild("Christmas Tree");
            tree.Position = map.OnGround(place.Position);
            AddGift(tree);
            var show = tree.AddChild("Show").Add(new TreeShow());
            tree.Add(new OnNoelTreeAreaEntered { Shines = show.Begin, Near = Near });
        }
        var event_ = root.AddChild("Christmas");
        NoelEventController controller = new() { audioSource = event_.Add(new SoundSource { Clip = Assets.Load<Clip>("Sounds/place/christmas tree"), InSpace = false }) };
        var button = ActionButton("Light it up", Icons.Star).Named("ChristmasTree").Does(controller.PlayEvent).Always(press =>
            press.Interactable = controller.IsReady);
        var holder = event_.AddChild("Button");
        holder.Put(new Canvas(Depth.Place, Screen(Right(Panel(Heading("The Christmas tree"), button))).WhileDriving(() => !RoadSide.IsFree)));
        controller.EventButtonHolder = holder;
        event_.Add(controller);
    }

    /// <summary>The largest one does not wait on the ground.</summary>
    static void AddGift(SceneObject tree)
    {
        var gift = tree.AddChild("Gift");
        gift.Add(new Visible { Shape = wrapped.Value, Shadow = wrapped.Value, To = 120 });
        gift.Add(new GiftAnimation { startPos = new(-3.4f, 0.5f, -3.4f), endPos = new(-3.4f, 1.3f, -3.4f), speed = 2.4f, rotSpeed = 40 });
    }

    static void DrawGift(PropPen pen)
    {
        Facing paper = Facing.Plain(0xB8322A, 0.4f, 0.15f), ribbon = Facing.Plain(0xFFD27A, 0.5f, 0.4f);
        pen.Box(0, 0, 0, 0.9f, 0.75f, 0.9f, paper, bottom: true);
        pen.Box(0, 0.75f, 0, 0.98f, 0.16f, 0.98f, paper, bottom: true);
        pen.Box(0, -0.01f, 0, 0.16f, 0.94f, 1, ribbon, bottom: true);
        pen.Box(0, -0.01f, 0, 1, 0.94f, 0.16f, ribbon, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Bar(new(0, 0.92f, 0), new(side * 0.26f, 1.16f, 0), 0.1f, ribbon);
            pen.Bar(new(side * 0.26f, 1.16f, 0), new(side * 0.3f, 0.95f, 0), 0.1f, ribbon);
        }
    }

    /// <summary>Sparks wind up the tree, burst from its star and rain down, while lamps of all colours chase round it.</summary>
    sealed class TreeShow : Component
    {
        const float Length = 4.6f, Climbs = 1.9f;

        readonly Particles[] trails = [.. colours[..2].Select(colour => new Particles { Look = ParticleLook.Spark, Colour = colour,
            Emitting = false, Rate = 220, Life = 1.5f, Speed = 0.9f,
            Spread = 180, SizeFrom = 0.26f, SizeTo = 0.05f, Gravity = 1.4f })];
        readonly Particles[] fountains = [.. colours.Select(colour => new Particles { Look = ParticleLook.Spark, Colour = colour, Emitting = false,
            Rate = 130, Life = 1.5f, Speed = 8.5f,
            Spread = 9, SizeFrom = 0.3f, SizeTo = 0.05f, Gravity = 7 })];
        readonly Particles[] stars = [.. colours.Select(colour => new Particles { Look = ParticleLook.Spark, Colour = colour, Emitting = false,
            Life = 2.6f, Speed = 8, Spread = 180,
            SizeFrom = 0.3f, SizeTo = 0.05f, Gravity = 4 })];
        readonly Light[] lamps = [.. colours[1..4].Select(colour => new Light { Colour = colour, Power = 0, Reach = 22 })];
        double began = double.MinValue;
        bool burst;

        protected override void OnCreated()
        {
            foreach (var trail in trails) Object.AddChild("Trail").Add(trail);
            for (int i = 0; i < fountains.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / fountains.Length);
                var nozzle = Object.AddChild("Fountain", new(4.6f * sin, 0.1f, 4.6f * cos));
                nozzle.LocalRotation = Euler.ToRotation(new(-90, 0, 0));
                nozzle.Add(fountains[i]);
            }
            foreach (var star in stars) Object.AddChild("Star", new(0, Top, 0)).Add(star);
            foreach (var lamp in lamps) Object.AddChild("Lamp").Add(lamp);
            Object.Active = false;
        }

        public void Begin()
        {
            Object.Active = true;
            foreach (var particles in trails.Concat(stars).Concat(fountains)) particles.Clear();
            (began, burst) = (Clock.Time, false);
        }

        protected override void OnFrame()
        {
            float t = (float)(Clock.Time - began), climb = t / Climbs;
            for (int i = 0; i < trails.Length; i++)
            {
                trails[i].Emitting = climb < 1;
                var (sin, cos) = MathF.SinCos(climb * 15 + i * MathF.PI);
                float away = 3.7f * (1 - climb) + 0.3f;
                trails[i].Object.LocalPosition = new(away * sin, 1 + (Top - 1) * MathF.Min(climb, 1), away * cos);
            }
            foreach (var fountain in fountains) fountain.Emitting = t is > 0.4f and < Length - 1.6f;
            for (int i = 0; i < lamps.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(t * 2.6f + i * MathF.Tau / lamps.Length);
                lamps[i].Object.LocalPosition = new(6 * sin, 4.5f, 6 * cos);
                lamps[i].Power = 1.7f * MathF.Min(t * 3, 1) * Math.Clamp(Length - t, 0, 1);
            }
            if (climb >= 1 && !burst)
            {
                burst = true;
                foreach (var star in stars) star.Burst(70);
            }
            if (t > Length) Object.Active = false;
        }
    }
}
