using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Five who play on a festival's stage, a wall of moving light behind them, and all who have come to dance.</summary>
static class FestivalBand
{
    public const float Floor = 1.56f;
    const float Seen = 260;

    /// <summary>Who plays is a little larger than life: he has to fill a stage.</summary>
    const float Grown = 1.6f;

    const int Steps = 12;

    enum Part { Singer, Guitar, Bass, Keys, Drums, Fan }

    /// <summary>Drums stand beside the singer, or one would see two heads on one body.</summary>
    static readonly Vector3 Riser = new(-3.6f, Floor, -2.2f);
    const float High = 0.6f;

    static readonly (Part Part, string Who, Vector3 Place, float Turn)[] band =
    [
        (Part.Singer, "woman_2", new(0, Floor, 0.7f), 0), (Part.Guitar, "man_6", new(-6.9f, Floor, 0.1f), 16), (Part.Bass, "man_1", new(3.1f, Floor, -0.1f), -10),
        (Part.Keys, "woman_1", new(7, Floor, -1.3f), -22), (Part.Drums, "man_7", Riser + new Vector3(0, High, -1.05f), 4),
    ];

    /// <summary>Those in the first rows, who dance each in a way of his own.</summary>
    const int Fans = 20;
    public const float FansWide = 5.4f;

    static readonly string[] fans = ["woman_1", "man_6", "woman_3", "man_1", "woman_5", "man_7", "woman_2"],
        moves = ["victory", "bodyHiphop", "waving", "houseDancing", "victory", "lockingHiphop"];

    static readonly Facing dark = Facing.Plain(0x16181C, 0.3f), steel = Facing.Plain(0xB4BCC2, 0.5f), wood = Facing.Plain(0x5A3A22, 0.4f), skin = Facing.Plain(0xF4F0E6, 0.3f);

    /// <summary>The small screens beside the stage have no room for words.</summary>
    static readonly Lazy<Pixels[]> pictures = new(() => Paint(256, 96, isNamed: true)), besides = new(() => Paint(128, 90, isNamed: false));
    static readonly Lazy<Shape> things = new(() => Prop.ShapeOf(DrawThings)), guitar = new(() => Prop.ShapeOf(pen => DrawGuitar(pen, 0xC4342A, 0.62f))),
        bass = new(() => Prop.ShapeOf(pen => DrawGuitar(pen, 0x2A6E9A, 0.8f))), keys = new(() => Prop.ShapeOf(DrawKeys)),
        microphone = new(() => Prop.ShapeOf(DrawMicrophone));

    static readonly AnimatorController plays = new("band", place => new Playing(place));

    const int WordsWide = 1024, WordsHigh = 364;
    static readonly Lazy<Pixels> name = new(PaintName);

    public static void Prepare() => _ = (pictures.Value, besides.Value, name.Value, things.Value);

    /// <param name="show">On the ground before the stage, which looks along its z.</param>
    public static void AddTo(SceneObject show)
    {
        var life = show.AddChild("Band");
        life.Active = false;
        life.Add(new Visible { Shape = things.Value, Shadow = things.Value });
        foreach (var (part, who, place, turn) in band)
            Assets.Load<Template>(PeopleCatalogue.Folder + PeopleCatalogue.Known(who))?.Create(life, person =>
            {
                (person.LocalPosition, person.LocalRotation, person.LocalScale, person.Name) = (place, Euler.ToRotation(new(0, turn, 0)), new(Grown), part.ToString());
                person.Get<Animator>()!.Controller = plays;
                if (part is Part.Guitar or Part.Bass)
                    person.AddChild("Instrument", new(0.02f, 1.02f, 0.24f)).Add(new Visible { Shape = (part == Part.Guitar ? guitar : bass).Value });
            });
        foreach (var (shape, at, turn) in ((Lazy<Shape>, Vector3, float)[])[(keys, new(6.75f, Floor, -0.6f), -22), (microphone, new(0, Floor, 1.45f), 0)])
        {
            var thing = life.AddChild("Instrument", at);
            (thing.LocalRotation, thing.LocalScale) = (Euler.ToRotation(new(0, turn, 0)), new(Grown));
            thing.Add(new Visible { Shape = shape.Value });
        }
        for (int i = 0; i < Fans; i++)
        {
            Vector3 place = new((i - (Fans - 1) / 2f) * 2 * FansWide / Fans + 0.12f * MathF.Sin(i * 5), 0, 5.2f + 0.95f * (i % 2) + 0.12f * MathF.Sin(i * 3));
            Assets.Load<Template>(PeopleCatalogue.Folder + PeopleCatalogue.Known(fans[i % fans.Length]))?.Create(life, person =>
            {
                (person.LocalPosition, person.LocalRotation, person.Name) = (place, Euler.ToRotation(new(0, 180 + 14 * MathF.Sin(i * 7), 0)), nameof(Part.Fan));
                person.Get<Animator>()!.Controller = plays;
            });
        }
        foreach (var (x, y, wide, high) in ((float, float, float, float)[])[(0, 6.35f, 23.6f, 8.4f), (-26, 6.4f, 8, 5.6f), (26, 6.4f, 8, 5.6f)])
        {
            var screen = life.AddChild("Screen", new(x, y, x == 0 ? -12.8f : 0.3f));
            screen.LocalRotation = Euler.ToRotation(new(0, 180, 0));
            screen.Add(new Sprite { Size = new(wide, high), FacesCamera = false });
            screen.Add(new Film(x == 0 ? pictures.Value : besides.Value));
        }
        // Letters lie before the film: it is too coarse for them.
        var words = life.AddChild("Words", new(0, 6.35f, -12.6f));
        words.LocalRotation = Euler.ToRotation(new(0, 180, 0));
        words.Add(new Sprite { Picture = name.Value, Size = new(23.6f, 23.6f * WordsHigh / WordsWide), FacesCamera = false });
        words.Add(new Beating());
        int late = 0;
        foreach (var group in FestivalCrowd.Groups(6))
        {
            var some = life.AddChild("Dancers");
            StillPeople.Show(some, group, Seen);
            some.Add(new Jumping(late++));
        }
        // From the edge of the roof, so that nothing of it falls on the crowd; two more from behind draw the edges of who plays.
        foreach (var (at, angles, colour, power) in ((Vector3, Vector3, int, float)[])
            [(new(0, 12.5f, 6), new(54, 180, 0), 0xFFE2C0, 12), (new(-9, 9, -11), new(36, 48, 0), 0x5AA8FF, 12), (new(9, 9, -11), new(36, -48, 0), 0xFF5AA0, 12)])
        {
            var lamp = life.AddChild("Stage light", at);
            lamp.LocalRotation = Euler.ToRotation(angles);
            lamp.Add(new Light { Colour = Colours.Hex(colour), Reach = 26, Angle = 96, Power = power, LeavesBacks = true });
        }
        show.Add(new RestsAfar(life, Seen));
    }

    /// <summary>A stand for the drums, amplifiers, and the frames of the screens beside the stage.</summary>
    static void DrawThings(PropPen pen)
    {
        pen.Box(Riser.X, Floor, Riser.Z, 3.8f, High, 3.4f, dark);
        pen.Box(Riser.X, Floor + High - 0.1f, Riser.Z + 1.71f, 3.8f, 0.07f, 0.03f, Facing.Plain(0xFFD27A, 0, 1.2f));
        foreach (float x in (ReadOnlySpan<float>)[-11, -9.2f, 9.2f, 11])
        {
            pen.Box(x, Floor, -4.6f, 1.5f, 1.9f, 0.7f, dark);
            pen.Box(x, Floor + 0.1f, -4.22f, 1.3f, 1.3f, 0.04f, Facing.Plain(0x3A3E44));
            pen.Box(x, Floor + 1.6f, -4.22f, 1.2f, 0.1f, 0.04f, Facing.Plain(0xFF7A3A, 0, 1.4f));
        }
        // Along the edge boxes lean back towards who plays, and cables run from them to the amplifiers.
        foreach (float x in (ReadOnlySpan<float>)[-7.2f, -3.4f, 3.4f, 7.2f])
        {
            pen.Box(x, Floor, 1.45f, 1.05f, 0.5f, 0.62f, dark, 0.96f, 0.45f, 0.14f);
            Vector3[] cable = [new(x, Floor + 0.02f, 1.2f), new(x * 1.08f, Floor + 0.02f, -0.6f), new(x * 1.18f, Floor + 0.02f, -2.4f), new(MathF.Sign(x) * 9.4f, Floor + 0.02f, -4.2f)];
            for (int i = 1; i < cable.Length; i++) pen.Bar(cable[i - 1], cable[i], 0.05f, dark);
        }
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 26, 3.3f, 0, 8.5f, 6.1f, 0.4f, dark, bottom: true);
            foreach (int end in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * 26 + end * 3.8f, 0, 0, 0.35f, 3.4f, 0.35f, steel);
        }
        // They keep the first row off the stage.
        for (int i = -7; i <= 7; i++)
        {
            pen.Box(i * 2.1f, 0, 4.1f, 0.08f, 1.1f, 0.08f, steel);
            pen.Box(i * 2.1f, 1.02f, 4.1f, 2.1f, 0.08f, 0.08f, steel, bottom: true);
            pen.Box(i * 2.1f, 0.15f, 4.1f, 2, 0.8f, 0.03f, Facing.Plain(0x2E3238, 0.2f), bottom: true);
        }
    }

    static void DrawKeys(PropPen pen)
    {
        pen.Box(0, 0.92f, 0, 1.3f, 0.12f, 0.34f, Facing.Plain(0xB02A34, 0.4f));
        pen.Box(0, 1.04f, -0.04f, 1.2f, 0.015f, 0.18f, skin);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Bar(new(side * 0.5f, 0, 0), new(-side * 0.5f, 0.92f, 0), 0.04f, steel);
    }

    /// <summary>It ends below her chin, or it would look like a beard.</summary>
    static void DrawMicrophone(PropPen pen)
    {
        pen.Lathe(0, 0, 8, dark, (0.15f, 0), (0.02f, 0.04f));
        pen.Bar(Vector3.Zero, new(0, 1.27f, 0), 0.022f, steel);
        pen.Bar(new(0, 1.27f, 0), new(0, 1.33f, -0.12f), 0.035f, dark);
    }

    /// <summary>Hung before the belly, its neck up to the left hand.</summary>
    static void DrawGuitar(PropPen pen, int paint, float neck)
    {
        Facing body = Facing.Plain(paint, 0.7f);
        Vector3 along = Vector3.Normalize(new(-1, 0.36f, 0.06f));
        foreach (var (at, wide) in ((Vector3, float)[])[(new(0.12f, -0.04f, 0), 0.19f), (new(-0.06f, 0.02f, 0), 0.15f)])
            pen.Lathe(at, Vector3.UnitZ, 12, body, (0.01f, -0.03f), (wide, -0.025f), (wide, 0.025f), (0.01f, 0.03f));
        pen.Bar(new Vector3(0, 0, 0.02f), along * neck, 0.05f, wood);
        pen.Bar(along * neck, along * (neck + 0.16f), 0.09f, dark);
        pen.Bar(new(0.2f, 0.05f, -0.02f), new(-0.16f, 0.42f, -0.08f), 0.045f, dark);
    }

    /// <summary>Rays that turn, and bars that leap with the music.</summary>
    static Pixels[] Paint(int wide, int high, bool isNamed) =>
        [.. Enumerable.Range(0, Steps).AsParallel().AsOrdered().Select(step => Paint(wide, high, isNamed, step / (float)Steps).Small())];

    static Pixels Paint(int wide, int tall, bool isNamed, float part) => Pixels.Paint(wide, tall, canvas =>
    {
        // Before its lower half the band plays: there the rays begin, and fade into the dark.
        SKPoint middle = new(wide / 2f, isNamed ? 1.1f * tall : 0.6f * tall);
        using var ground = SKShader.CreateRadialGradient(middle, isNamed ? 200 : 150, [Ink.Rgb(0xF0468A), Ink.Rgb(0x5A1E8A), Ink.Rgb(0x120C34)], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, wide, tall, new() { Shader = ground });
        const int rays = 14;
        for (int i = 0; i < rays; i++)
        {
            float a = (i + part) * MathF.Tau / rays, b = a + MathF.Tau / rays / 2;
            using SKPathBuilder ray = new();
            ray.AddPoly([middle, new(middle.X + 300 * MathF.Cos(a), middle.Y + 300 * MathF.Sin(a)), new(middle.X + 300 * MathF.Cos(b), middle.Y + 300 * MathF.Sin(b))], true);
            using var shape = ray.Detach();
            canvas.DrawPath(shape, Ink.Brush(Ink.Rgb(0xFFB84A).WithAlpha(70)));
        }
        if (!isNamed) canvas.DrawCircle(middle, 20 + 5 * MathF.Sin(2 * part * MathF.Tau), Ink.Brush(Ink.Rgb(0xFFD27A).WithAlpha(220)));
        if (isNamed)
        {
            // Who plays stands out against its dark lower half.
            using var night = SKShader.CreateLinearGradient(new(0, 0.36f * tall), new(0, 0.86f * tall), [Ink.Rgb(0x120C34).WithAlpha(0), Ink.Rgb(0x120C34)], SKShaderTileMode.Clamp);
            canvas.DrawRect(0, 0, wide, tall, new() { Shader = night });
        }
        for (int i = 0; !isNamed && i < wide / 8; i++)
        {
            float high = 10 + 26 * MathF.Abs(MathF.Sin(i * 1.7f + part * MathF.Tau) * MathF.Sin(i * 0.6f + 2 * part * MathF.Tau));
            canvas.DrawRect(i * 8 + 1, tall - high, 6, high, Ink.Brush(Ink.Rgb(i % 2 == 0 ? 0x4AD0FF : 0x7AF0E0).WithAlpha(230)));
        }
    });

    static Pixels PaintName() => Pixels.Paint(WordsWide, WordsHigh, canvas =>
    {
        using SKFont big = new(Fonts.For(Face.Headline, 'A'), 108);
        canvas.DrawText(Landmarks.FestivalName, WordsWide / 2f, 160, SKTextAlign.Center, big, Ink.Brush(SKColors.White));
    });

    sealed class Beating : Component
    {
        protected override void OnFrame() => Object.LocalScale = new(1 + 0.02f * MathF.Sin((float)(Clock.Time % 1000) * Drummer.Beat));
    }

    sealed class Film(Pixels[] film) : Component
    {
        const float Rate = 10;

        protected override void OnFrame() => Object.Get<Sprite>()!.Picture = film[(int)(Clock.Time * Rate % Steps)];
    }

    sealed class Jumping(int late) : Component
    {
        protected override void OnFrame()
        {
            float beat = (float)(Clock.Time % 1000) * Drummer.Beat + late * 0.9f;
            Object.LocalPosition = new(0, 0.17f * MathF.Abs(MathF.Sin(beat)), 0);
        }
    }

    /// <summary>What each of them does with his hands follows from his name.</summary>
    sealed class Playing : Animation
    {
        static readonly Vector3 Down = new(0.5f, -1, -0.3f);

        readonly Action<float> step;

        public Playing(SceneObject place)
        {
            var part = Enum.TryParse<Part>(place.Name, out var known) ? known : Part.Singer;
            if (part == Part.Drums)
            {
                step = new Drummer(place, place.Get<PersonBody>()!.Poser).Step;
                return;
            }
            var (seconds, dance) = Dances.All[moves[(int)(MathF.Abs(place.LocalPosition.X) * 10) % moves.Length]];
            float late = MathF.Abs(place.LocalPosition.X);
            Actor actor = new(place.Get<PersonBody>()!.Poser, part == Part.Fan ? time => dance((time + late) % seconds) : time => At(part, time));
            step = seconds => actor.Step(seconds, 0);
        }

        static Stance At(Part part, float time)
        {
            float beat = time * Drummer.Beat, nod = MathF.Sin(beat), strum = MathF.Sin(2 * beat);
            var stance = new Stance
            {
                Hips = new(0.02f * MathF.Sin(beat / 2), -0.04f - 0.02f * MathF.Abs(nod), 0), Back = new(4, 0, 2 * MathF.Sin(beat / 2)), Head = new(6 + 7 * nod, 0, 0),
                LeftFoot = new(new(0.12f, 0, 0), 0, 14), RightFoot = new(new(0.12f, 0, 0), 0, 14),
            };
            return part switch
            {
                Part.Guitar or Part.Bass => stance with
                {
                    Left = new(new(0.42f, -0.42f, 0.42f), Down, 0.7f), Right = new(new(-0.06f, -0.72f + 0.05f * strum, 0.42f), Down, 0.5f),
                },
                Part.Keys => stance with { Left = new(new(-0.04f, -0.62f + 0.03f * strum, 0.55f), Down, 0.4f), Right = new(new(0.06f, -0.62f - 0.03f * strum, 0.55f), Down, 0.4f) },
                // One hand at the microphone, the other one in the air.
                _ => stance with
                {
                    Right = new(new(-0.12f, 0.06f, 0.36f), Down, 1), Left = new(new(0.36f + 0.1f * MathF.Sin(beat / 2), 0.72f, 0.2f), new(1, -0.2f, 0), 0.2f),
                },
            };
        }

        public override void Step(float seconds) => step(seconds);
    }
}
