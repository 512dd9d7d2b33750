using System.Numerics;
using Quarv.Engine;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>By night a festival is heard before it is seen: music, beams that sweep the sky, lamps that chase each other round the gate.</summary>
sealed class FestivalNight : CityPlace
{
    /// <summary>Metres, and how much wider they are where they end.</summary>
    const float BeamLength = 200, BeamWide = 50, SpotWide = 3.2f;

    /// <summary>Behind hills and trees they would be rays that come from nowhere.</summary>
    const float Seen = 800, Gone = 1100;

    static readonly Color[] colours = [Colours.Hex(0x7AD0FF), Colours.Hex(0xFF6AAA), Colours.Hex(0xFFD27A), Colours.Hex(0x9A8AFF)];

    static readonly Color[] washes = [Colours.Hex(0x3A7AFF), Colours.Hex(0xFF3A8A), Colours.Hex(0x8A4AFF)];

    /// <summary>Light that leaves its lamp narrow and bright, widens and fades. Its lamp is below.</summary>
    static readonly Lazy<Pixels> beam = new(() => Fan(0.024f, left => left * left)), spot = new(() => Fan(0.07f, left => 0.85f + 0.15f * left)),
        haze = new(() => Fan(0.07f, left => Draft.Smooth((left - 0.52f) / 0.4f)));

    /// <summary>What a spot throws on the floor of the stage.</summary>
    static readonly Lazy<Pixels> pool = new(() => Paint(64, 64, (x, y) => MathF.Pow(MathF.Max(1 - x * x - y * y, 0), 0.8f)));

    static Pixels Fan(float first, Func<float, float> strong) => Paint(128, 256, (x, y) =>
    {
        float along = (1 - y) / 2, across = MathF.Abs(x) / (first + (0.96f - first) * along), left = 1 - along;
        return MathF.Pow(MathF.Max(1 - across * across, 0), 1.3f) * strong(left) * (0.4f + 0.6f * MathF.Exp(-11 * along)) * MathF.Min(1, left * 12);
    });

    /// <param name="light">From -1 to 1 across and down.</param>
    static Pixels Paint(int wide, int tall, Func<float, float, float> light)
    {
        byte[] rgba = new byte[wide * tall * 4];
        Array.Fill(rgba, byte.MaxValue);
        for (int y = 0; y < tall; y++)
            for (int x = 0; x < wide; x++) rgba[(y * wide + x) * 4 + 3] = (byte)(255 * Math.Clamp(light((x + 0.5f) / wide * 2 - 1, (y + 0.5f) / tall * 2 - 1), 0, 1));
        return new(rgba, wide, tall);
    }

    /// <summary>The drum that a beam comes out of.</summary>
    static readonly Lazy<Shape> head = new(() => Prop.ShapeOf(pen =>
        pen.Lathe(Vector3.Zero, Vector3.UnitZ, 10, Facing.Plain(0x24262A, 0.3f), (0, -0.9f), (0.34f, -0.8f), (0.46f, -0.1f), (0.46f, 0.1f), (0.38f, 0.1f), (0.38f, -0.02f), (0, -0.02f))));

    /// <summary>What holds it on the roof.</summary>
    static readonly Lazy<Shape> foot = new(() => Prop.ShapeOf(pen =>
    {
        Facing dark = Facing.Plain(0x24262A, 0.3f);
        pen.Box(0, -0.5f, 0, 1.1f, 0.75f, 0.5f, dark);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * 0.5f, 0.2f, 0, 0.08f, 0.9f, 0.2f, dark);
    }));

    /// <summary>How high the bar of lamps over the stage is.</summary>
    const float Hung = 11.6f;

    static readonly Lazy<Shape> bar = new(() => Prop.ShapeOf(pen =>
    {
        const float half = 14.5f, deep = 0.5f;
        Facing steel = Facing.Plain(0x8C949A, 0.3f);
        foreach (float y in (ReadOnlySpan<float>)[0, deep]) pen.Box(0, y, 0, 2 * half, 0.12f, 0.12f, steel, bottom: true);
        for (int i = 0; i < 28; i++)
        {
            float x = -half + i * half / 14;
            pen.Bar(new(x, i % 2 * deep + 0.06f, 0), new(x + half / 14, (1 - i % 2) * deep + 0.06f, 0), 0.07f, steel);
        }
        for (int i = 0; i < 8; i++) pen.Bar(new((i - 3.5f) * 3.7f, 0, 0), new((i - 3.5f) * 3.7f, -0.6f, 0), 0.1f, steel);
    }));

    public override ModeType[] Modes => Always;

    public override void Prepare(WorldLayout world)
    {
        if (world.Plan.Anchors.Any(place => place.Kind == "Stage")) FestivalBand.Prepare();
    }

    public override void Build(SceneObject root, WorldMap map)
    {
        if (WorldPicture.Look.Stars <= 0) return;
        foreach (var stage in map.Places("Stage")) AddShow(root.AddChild("Festival"), map.OnGround(stage.Position) + RoadSizes.KerbHeight * Vector3.UnitY);
        foreach (var gate in map.Places("FestivalGate")) AddGate(root.AddChild("Festival Gate"), map, gate);
    }

    static void AddShow(SceneObject show, Vector3 stage)
    {
        show.Position = stage;
        var music = show.AddChild("Music", new(0, 6, 4)).Add(new SoundSource { Loops = true, Bus = Sound.Mixer.Ambience, Near = 26, Far = 900 });
        show.Add(new Amplifier(music));
        Play(music);
        FestivalBand.AddTo(show);
        for (int i = 0; i < 6; i++)
        {
            // They stand on the edge of the roof, where one sees them, each on a foot of its own.
            float x = (i - 2.5f) * 5.4f, roof = Festival.RoofOver(x);
            show.AddChild("Foot", new(x, roof, 2.9f)).Add(new Visible { Shape = foot.Value });
            var lamp = show.AddChild("Beam", new(x, roof + 1, 2.9f));
            var light = Shine(lamp, beam.Value, colours[i % colours.Length], BeamLength, BeamWide);
            lamp.AddChild("Head").Add(new Visible { Shape = head.Value });
            lamp.Add(new Glow { Colour = colours[i % colours.Length], Size = 2.6f, Power = 1.8f });
            lamp.Add(new Sweep(i, light));
        }
        // Each of the others hangs from a bar between the columns and follows one place on the stage, down to the floor.
        show.AddChild("Bar", new(0, Hung, 2.1f)).Add(new Visible { Shape = bar.Value });
        for (int i = 0; i < 8; i++)
        {
            Vector3 from = new((i - 3.5f) * 3.7f, Hung - 0.75f, 2.1f), to = new((i - 3.5f) * 2.7f, FestivalBand.Floor, i % 2 == 0 ? -0.4f : -4);
            var lamp = show.AddChild("Spot", from);
            lamp.LocalRotation = Euler.Along(to - from);
            // Before the name on the screen one sees no beam, only what it lights.
            Shine(lamp, (i is > 1 and < 6 ? haze : spot).Value, colours[(i + 1) % colours.Length], Vector3.Distance(from, to), SpotWide);
            lamp.AddChild("Head").Add(new Visible { Shape = head.Value });
            lamp.Add(new Glow { Colour = colours[(i + 1) % colours.Length], Size = 1.3f, Power = 1.4f });
            var lit = show.AddChild("Pool", to + 0.03f * Vector3.UnitY);
            lit.LocalRotation = Euler.ToRotation(new(90, 0, 0));
            lit.Add(new Sprite { Picture = pool.Value, Size = new(SpotWide, 1.2f * SpotWide), Colour = colours[(i + 1) % colours.Length] with { A = 150 }, FacesCamera = false });
        }
        // From high behind the heads: their hair and shoulders get coloured rims.
        for (int i = 0; i < 3; i++)
        {
            var wash = show.AddChild("Wash", new((i - 1) * 13, 13, 3));
            wash.LocalRotation = Euler.ToRotation(new(27, (i - 1) * 12, 0));
            wash.Add(new Light { Colour = washes[i], Reach = 62, Angle = 62, Power = 2, LeavesBacks = true });
            wash.Add(new Pulse(i));
            // Smoke drifts over the first rows and takes the colour of the light.
            wash.AddChild("Haze", new(0, -6.5f, 6)).Add(new Glow { Colour = washes[i], Size = 24, Power = 0.22f });
        }
    }

    /// <summary>Along the lamp's z.</summary>
    static Sprite Shine(SceneObject lamp, Pixels picture, Color colour, float length, float wide)
    {
        var light = lamp.AddChild("Light", new(0, 0, length / 2));
        light.LocalRotation = Euler.ToRotation(new(90, 0, 0));
        return light.Add(new Sprite { Picture = picture, Size = new(wide, length), Colour = colour, IsBeam = true });
    }

    /// <summary>Whatever the radio has, one song for the whole night.</summary>
    static async void Play(SoundSource music)
    {
        var clip = await Assets.Load<Recording>(Song.All[2].Path)!.Fetch();
        if (music.Live() is null) return;
        music.Clip = clip;
        music.Play();
    }

    static void AddGate(SceneObject gate, WorldMap map, Place place)
    {
        gate.WorldPose = map.PoseOf(place);
        FestivalGuests.AddTo(gate, map);
        foreach (bool odd in (bool[])[false, true])
        {
            var lights = gate.AddChild("Lights");
            for (int i = odd ? 1 : 0; i < Landmarks.GateLights; i += 2)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                {
                    // Each shines to one side only.
                    var lamp = lights.AddChild("Lamp", Landmarks.GateLight(i) * new Vector3(1, 1, side));
                    lamp.LocalRotation = Euler.ToRotation(new(0, side > 0 ? 0 : 180, 0));
                    lamp.Add(new Glow { Colour = colours[i % colours.Length], Size = 0.9f, Power = 1.2f });
                }
            lights.Active = odd;
            gate.Add(new FestivalNightGateParticle { particleObject = lights, time = 0.35f });
        }
    }

    /// <summary>Leads a beam over the sky.</summary>
    sealed class Sweep(int number, Sprite light) : Component
    {
        protected override void OnFrame()
        {
            float t = (float)Clock.Time * 0.35f + number * 1.1f;
            Object.LocalRotation = Euler.ToRotation(new(-62 + 16 * MathF.Sin(t * 1.3f), 40 * MathF.Sin(t) + (number - 2.5f) * 9, 0));
            float far = ThisPlayer.Position is { } place ? Vector3.Distance(place, Object.Position) : 0;
            light.Colour = light.Colour with { A = (byte)(255 * Math.Clamp((Gone - far) / (Gone - Seen), 0, 1)) };
        }
    }

    /// <summary>As loud as the player wants music.</summary>
    sealed class Amplifier(SoundSource music) : Component
    {
        protected override void OnFrame() => music.Volume = 0.9f * Volumes.Music;
    }

    sealed class Pulse(int number) : Component
    {
        protected override void OnFrame()
        {
            float t = (float)Clock.Time;
            Object.Get<Light>()!.Power = 3 + 4 * MathF.Pow(0.5f + 0.5f * MathF.Sin(t * 4.1f + number * 2.1f), 3);
        }
    }
}
