using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Walls of moving pictures round a square. Their light runs over the pavement with them.</summary>
sealed class BrightScreens : CityPlace
{
    /// <summary>Farther off they hang dark behind other houses.</summary>
    const float Seen = 420;
    const int Steps = 10, Long = 256, Short = 144;
    const float Rate = 9, Shown = 5;

    sealed record Show(string Title, string Line, int Low, int High, int Light, Icon Icon);

    static readonly Show[] shows =
    [
        new("RIVET COLA", "Holds everything together", 0x7A0F1E, 0xF0462E, 0xFF5A40, Icons.Cup),
        new("SKYWAY FM", "Songs for the fast lane", 0x1B1450, 0x7A4AF0, 0x9A6AFF, Icons.Radio),
        new("TONIGHT", "All lights stay on", 0x0B2B4A, 0x22B8E0, 0x4AD0FF, Icons.Star),
        new("NIGHT OWL", "Coffee until six", 0x3A2408, 0xF0A82E, 0xFFC050, Icons.Cup),
        new("THE BIG RACE", "Twice round the centre", 0x0C3A22, 0x3AE07A, 0x60FF9A, Icons.Car),
        new("GRAND OPERA", "One hundredth night", 0x4A0E3A, 0xF04AA0, 0xFF60B0, Icons.Star),
    ];

    static readonly Lazy<Pixels[][]> wide = new(() => Paint(Long, Short)), tall = new(() => Paint(Short, Long));
    static readonly Lazy<Pixels> news = new(PaintNews);
    static readonly Lazy<Shape> frame = new(() => Prop.ShapeOf(pen =>
    {
        Facing dark = Facing.Plain(0x17191C, 0.3f), edge = Facing.Plain(0x3A3E44, 0.4f);
        pen.Box(0, -0.5f, 0.12f, 1, 1, 0.2f, dark, bottom: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 0.5f, -0.51f, 0, 0.012f, 1.02f, 0.34f, edge);
            pen.Box(0, side * 0.5f - 0.006f, 0, 1, 0.012f, 0.34f, edge, bottom: true);
        }
    }));

    public override ModeType[] Modes => Always;

    /// <summary>Hundreds of pictures, painted beside the game.</summary>
    public override void Prepare(WorldLayout world)
    {
        if (world.Plan.Screens.Length > 0) _ = (wide.Value, tall.Value, news.Value);
    }

    public override void Build(SceneObject root, WorldMap map)
    {
        for (int i = 0; i < map.Plan.Screens.Length; i++)
        {
            var screen = map.Plan.Screens[i];
            var home = root.AddChild("Screen");
            home.WorldPose = new(map.OnGround(screen.Position) + (screen.Low + screen.Size.Y / 2) * Vector3.UnitY, Euler.ToRotation(new(0, screen.Heading + 180, 0)), Vector3.One);
            var life = home.AddChild("Life");
            life.Active = false;
            Add(life, screen, i);
            home.Add(new RestsAfar(life, Seen));
        }
    }

    static void Add(SceneObject life, LightWall screen, int number)
    {
        bool isNews = screen.Size.X > 8 * screen.Size.Y;
        var back = life.AddChild("Frame");
        back.LocalScale = new(screen.Size.X + 0.5f, screen.Size.Y + 0.5f, 1);
        back.Add(new Visible { Shape = frame.Value, FromAfar = true });
        var picture = life.AddChild("Picture", new(0, 0, -0.09f));
        picture.Add(new Sprite { Size = screen.Size, FacesCamera = false });
        if (isNews)
        {
            picture.Add(new NewsLine(news.Value));
            return;
        }
        // What shines down is most of the picture's own colour.
        var light = life.AddChild("Shine", new(0, -screen.Size.Y / 2 - 1, -6)).Add(new Light { Reach = 19 });
        picture.Add(new Player(screen.Size.X > screen.Size.Y ? wide.Value : tall.Value, light, number));
    }

    /// <summary>Lamps in rows: the line runs on by one column at a time.</summary>
    sealed class NewsLine(Pixels line) : Component
    {
        public const int Seen = 640, Column = 10;
        const float Speed = 14;

        float passed;

        protected override void OnFrame()
        {
            passed += Clock.Delta * Speed;
            var sprite = Object.Get<Sprite>()!;
            sprite.Picture = line;
            float start = (int)passed % ((line.Width - Seen) / Column) * Column;
            sprite.Part = (new(start / line.Width, 0), new((float)Seen / line.Width, 1));
        }
    }

    sealed class Player(Pixels[][] pictures, Light light, int number) : Component
    {
        protected override void OnFrame()
        {
            double time = Clock.Time + number * 1.7;
            int show = ((int)(time / Shown) + number * 2) % shows.Length;
            float passed = (float)(time % Shown);
            Object.Get<Sprite>()!.Picture = pictures[show][(int)(passed * Rate) % Steps];
            light.Colour = Colours.Hex(shows[show].Light);
            light.Power = (WorldPicture.Look.Stars > 0 ? 2.2f : 0) * (0.75f + 0.25f * MathF.Sin(passed * 5)) * MathF.Min(1, MathF.Min(passed, Shown - passed) * 4 + 0.3f);
        }
    }

    static Pixels[][] Paint(int across, int up) =>
        [.. shows.AsParallel().AsOrdered().Select(show => Enumerable.Range(0, Steps).Select(step => Draw(show, across, up, step / (float)Steps).Small()).ToArray())];

    /// <summary>Rays turn behind the words, and a light runs along the edge.</summary>
    static Pixels Draw(Show show, int across, int up, float part) => Pixels.Paint(across, up, canvas =>
    {
        SKPoint middle = new(across * 0.5f, up * (across > up ? 0.42f : 0.34f));
        using var ground = SKShader.CreateRadialGradient(middle, across * 0.75f, [Ink.Rgb(show.High), Ink.Rgb(show.Low)], SKShaderTileMode.Clamp);
        canvas.DrawRect(0, 0, across, up, new() { Shader = ground });
        const int rays = 12;
        float far = across + up;
        for (int i = 0; i < rays; i++)
        {
            float a = (i + part) * MathF.Tau / rays, b = a + MathF.Tau / rays / 2;
            using SKPathBuilder ray = new();
            ray.AddPoly([middle, new(middle.X + far * MathF.Cos(a), middle.Y + far * MathF.Sin(a)), new(middle.X + far * MathF.Cos(b), middle.Y + far * MathF.Sin(b))], true);
            using var shape = ray.Detach();
            canvas.DrawPath(shape, Ink.Brush(SKColors.White.WithAlpha(38)));
        }
        float size = MathF.Min(across, up) * 0.42f, beat = 1 + 0.06f * MathF.Sin(part * MathF.Tau);
        canvas.Save();
        canvas.Translate(middle.X - size * beat / 2, middle.Y - size * beat / 2 - up * 0.06f);
        show.Icon.Paint(canvas, (int)(size * beat));
        canvas.Restore();
        using SKFont big = new(Fonts.For(Face.Headline, 'A'), up * 0.2f), small = new(Fonts.For(Face.Text, 'A'), 17);
        float room = across * 0.9f;
        big.Size *= MathF.Min(1, room / big.MeasureText(show.Title));
        small.Size *= MathF.Min(1, room / small.MeasureText(show.Line));
        canvas.DrawText(show.Title, across / 2f, up * (across > up ? 0.8f : 0.68f), SKTextAlign.Center, big, Ink.Brush(SKColors.White));
        canvas.DrawText(show.Line, across / 2f, up * (across > up ? 0.93f : 0.76f), SKTextAlign.Center, small, Ink.Brush(SKColors.White.WithAlpha(225)));
        for (int i = 0; i < 3; i++)
        {
            float along = (part + i / 3f) % 1 * (across + up) * 2;
            SKPoint at = along < across ? new(along, 3) : along < across + up ? new(across - 3, along - across) : along < 2 * across + up ? new(2 * across + up - along, up - 3)
                : new(3, 2 * across + 2 * up - along);
            canvas.DrawCircle(at, 9, Ink.Brush(SKColors.White.WithAlpha(200)));
        }
    });

    /// <summary>The whole line, and its beginning once more.</summary>
    static Pixels PaintNews()
    {
        const int high = 30;
        const string text = "ZEVEVADA EVENING NEWS  ·  SKYWAY CLEAR IN BOTH DIRECTIONS  ·  STADIUM SOLD OUT  ·  MILD NIGHT, STEAM ON 5TH  ·  ";
        using SKFont font = new(Fonts.For(Face.Headline, 'A'), 23);
        int length = (int)(font.MeasureText(text) / NewsLine.Column) * NewsLine.Column, across = length + NewsLine.Seen;
        return Pixels.Paint(across, high, canvas =>
        {
            canvas.DrawRect(0, 0, across, high, Ink.Brush(Ink.Rgb(0x120C08)));
            for (float x = 0; x < across; x += length) canvas.DrawText(text, x, 23, SKTextAlign.Left, font, Ink.Brush(Ink.Rgb(0xFFC04A)));
            for (int x = 0; x < across; x += 5) canvas.DrawRect(x, 0, 1, high, Ink.Brush(Ink.Rgb(0x120C08).WithAlpha(120)));
        });
    }
}
