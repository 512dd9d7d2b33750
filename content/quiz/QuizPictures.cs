using Quarv.Engine;
using SkiaSharp;
using static Quarv.Content.Ink;

namespace Quarv.Content;

/// <summary>Pictures that the quiz asks about: lamps of the dashboard, signs, and people who help.</summary>
static class QuizPictures
{
    const float Middle = RoadSketch.Width / 2;
    const int Red = 0xFF3B30, Amber = 0xFFB020, Blue = 0x3B82FF, Green = 0x12A150, Skin = 0xF0C9A0;

    static readonly Icon oil = new("M7 12.5h9l4.5-3.5-2 7.500H8.500L5 11.500l-2 .8", "M11.500 12.300V9.800M9.500 9.800h4M21.300 12.500v1.600"),
        battery = new("M3.500 8.500h17v10h-17z", "M6.500 8.300V6M17.500 8.300V6M6 13.300h4M14 13.300h4M16 11.300v4"),
        heat = new(line: "M12 4v9M12 6h3.500M12 9h3.500M3.500 19.500c1.500-1.300 2.800-1.300 4.250 0s2.750 1.300 4.250 0 2.750-1.300 4.250 0 2.750 1.300 4.250 0", solid: "O 12 14 2.200"),
        glow = new(line: "M3 15.500h2.500c.5-8 5.500-8 5.500-2.500s-4 5-4 0 4.500-7 6.500-3 .5 8-1.500 7 .5-9 4-8.500 2.500 6 2.500 7H21"),
        brake = new("O 12 12 6", "M4.500 6a10 10 0 0 0 0 12M19.500 6a10 10 0 0 1 0 12M12 8.500v4.300", "O 12 15.200 1"),
        tyre = new(line: "M6.500 4.500C4.500 9 4.500 13 6 16.500h12c1.500-3.500 1.500-7.500-.5-12M6.500 16.800v2M9.300 16.800v2M12 16.800v2M14.700 16.800v2M17.500 16.800v2M12 7v4.500", solid: "O 12 13.800 1");

    public static readonly Artwork OilLamp = Lamp(oil, Red), BatteryLamp = Lamp(battery, Red), HeatLamp = Lamp(heat, Red),
        EngineLamp = Lamp(Icons.Engine, Amber),
        GlowLamp = Lamp(glow, Amber), BrakeLamp = Lamp(brake, Red), TyreLamp = Lamp(tyre, Amber), FuelLamp = Lamp(Icons.Fuel, Amber),
            BeamLamp = Lamp(Icons.HighBeam, Blue),
        BeltLamp = Lamp(Icons.Belt, Red);

    /// <summary>As it shines on a dark dial.</summary>
    static Artwork Lamp(Icon icon, int colour) => ModePictures.Draw(0x2A3144, 0x0B0F1A, at => at.Draw(canvas =>
    {
        using (var shine = Brush(SKColors.White))
        {
            shine.Shader = SKShader.CreateRadialGradient(new(Middle, 50), 46, [Rgb(colour).WithAlpha(95), Rgb(colour).WithAlpha(0)],
                SKShaderTileMode.Clamp);
            canvas.DrawCircle(Middle, 50, 46, shine);
        }
        using (var rim = Pen(SKColors.White.WithAlpha(26), 1.2f)) canvas.DrawCircle(Middle, 50, 41, rim);
        using var tint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(Rgb(colour), SKBlendMode.SrcIn) };
        canvas.SaveLayer(tint);
        canvas.Translate(Middle - 27, 23);
        icon.Paint(canvas, 54);
        canvas.Restore();
    }));

    public static readonly Artwork
        FirstAid = Board(Green, "M58 24h18v17h17v18H76v17H58V59H41V41h17z"),
        Defibrillator = Board(Green, "M67 79C48 64 38 54 38 42c0-9 7-15 14-15 7 0 12 4 15 10 3-6 8-10 15-10 7 0 14 6 14 15 0 12-10 22-29 37z",
            "M70 34L58 54h9l-5 17 16-22h-9l5-15z"),
        WayOut = Board(Green, "M72 24a6 6 0 1 1-.1 0zM47 44l17-9 9 3 7 11 11 2-1 6-14-2-6-9-4 12 11 9-5 19-7-2 3-14-13-9-9 15-16 1v-7l12-1 8-18 3-8-7 4-4 9-6-2z"),
        Assembly = Board(Green, "M62 41a5 5 0 1 1 10 0 5 5 0 1 1-10 0M58 48h18l3 14H55zM47 45a4 4 0 1 1 8 0 4 4 0 1 1-8 0M79 45a4 4 0 1 1 8 0 4 4 0 1 1-8 0M44 51h10l-2 11H42zM80 51h10l2 11H82z"
            + "M34 20l14 5-4 3 8 8-3 3-8-8-3 4zM100 20l-14 5 4 3-8 8 3 3 8-8 3 4zM34 80l14-5-4-3 8-8-3-3-8 8-3-4zM100 80l-14-5 4-3-8-8 3-3 8 8 3-4z"),
        EyeWash = Board(Green, "M36 44c14-16 48-16 62 0-14 16-48 16-62 0zM50 66l4 10a4 4 0 1 1-8 0zM67 69l4 11a4 4 0 1 1-8 0zM84 66l4 10a4 4 0 1 1-8 0z", "M67 34a10 10 0 1 1-.1 0z"),
        EmergencyPhone = Board(Green, "M44 38c0-8 9-13 13-8l7 10c2 3 0 6-5 9 4 8 9 13 17 17 3-5 6-7 9-5l10 7c5 4 0 13-8 13C62 81 44 60 44 38z"),
        Extinguisher = Board(0xD32020, "M56 40c0-6 5-9 10-9s10 3 10 9v40H56zM62 22h10v8H62zM72 24l16-5v9l-16-1zM55 33c-10 2-14 9-14 22h5c0-10 2-15 9-17z");

    /// <summary>A safety sign: white on its colour.</summary>
    static Artwork Board(int colour, string shape, string? hole = null) => ModePictures.Draw(0x55607A, 0x20283C, at => at.Draw(canvas =>
    {
        Plate(canvas, 25, Rgb(colour));
        Fill(canvas, shape, SKColors.White);
        if (hole is not null) Fill(canvas, hole, Rgb(colour));
    }));

    public static readonly Artwork
        Flammable = Hazard("M67 26c3 12 17 17 17 33 0 10-7 16-17 16s-17-6-17-15c0-7 4-11 7-15 2 4 4 6 7 6-3-9-2-17 3-25zM48 78h38v5H48z"),
        Corrosive = Hazard("M44 34l22-8 2 5-22 8zM62 40l3 6a3 3 0 1 1-6 0zM54 46l3 6a3 3 0 1 1-6 0zM40 62h32v6H40zM74 32l16 8-2 5-16-8zM82 46l2 6a3 3 0 1 1-5 0zM76 58c5-3 10 0 16 4l6 2-2 8H74l-6-5z"),
        Poison = Hazard("M67 28c13 0 20 8 20 17 0 7-4 10-7 12v6H54v-6c-3-2-7-5-7-12 0-9 7-17 20-17zM46 66l42 14-2 5-42-14zM88 66L46 80l2 5 42-14z",
            "M58 41a5 5 0 1 1-.1 0zM76 41a5 5 0 1 1-.1 0zM67 51l3 5h-6z");

    /// <summary>What stands on bottles: black in a red frame on its corner.</summary>
    static Artwork Hazard(string shape, string? hole = null) => ModePictures.Draw(0x55607A, 0x20283C, at => at.Draw(canvas =>
    {
        Fill(canvas, "M67 3L114 50L67 97L20 50z", Rgb(0xE02020));
        Fill(canvas, "M67 11L106 50L67 89L28 50z", SKColors.White);
        canvas.Save();
        canvas.Translate(67, 52);
        canvas.Scale(0.82f);
        canvas.Translate(-67, -54);
        Fill(canvas, shape, Rgb(0x14161F));
        if (hole is not null) Fill(canvas, hole, SKColors.White);
        canvas.Restore();
    }));

    public static readonly Artwork
        Voltage = Triangle(canvas => Fill(canvas, "M72 34L54 62h11l-7 20 22-28H68l9-20z", Rgb(0x14161F))),
        HotSurface = Triangle(canvas =>
        {
            Fill(canvas, "M46 75H88V80H46z", Rgb(0x14161F));
            foreach (int x in (int[])[55, 67, 79]) Stroke(canvas, $"M{x} 70C{x - 5} 64 {x + 5} 58 {x} 52S{x + 2} 46 {x} 43", 3.2f, Rgb(0x14161F));
        });

    static Artwork Triangle(Action<SKCanvas> sign) => ModePictures.Draw(0x55607A, 0x20283C, at => at.Draw(canvas =>
    {
        using (var edge = Pen(Rgb(0x14161F), 7)) canvas.DrawPath(Shape("M67 14L111 88H23z"), edge);
        Fill(canvas, "M67 14L111 88H23z", Rgb(0xFFC91F));
        sign(canvas);
    }));

    public static readonly Artwork
        Accident = Road(at =>
        {
            at.Car(Middle + 26, 46, 38, 0x2E6BFF, 21);
            at.Car(Middle + 42, 60, -20, 0xD8DEE8, 21);
            at.Car(Middle - 40, 58, 0, Red, 21);
            at.Walker(Middle + 14, 28, 0xF2B52B);
        }),
        Breakdown = Road(at =>
        {
            at.Car(Middle + 24, 59, 0, Red, 21);
            at.Walker(Middle + 26, 78, 0xC8F03A);
        }),
        Ambulance = Road(at =>
        {
            at.Car(Middle + 20, 58, 0, Red, 21);
            at.Car(Middle - 30, 58, 0, 0xFFFFFF, 25);
            at.Draw(canvas =>
            {
                Fill(canvas, $"M{Middle - 35} 53h4v3h3v4h-3v3h-4v-3h-3v-4h3z", Rgb(Red));
                using var light = Brush(Rgb(Blue).WithAlpha(190));
                canvas.DrawCircle(Middle - 24, 52, 3.4f, light);
                canvas.DrawCircle(Middle - 24, 64, 3.4f, light);
            });
        }),
        Motorway = Road(at =>
        {
            at.Draw(canvas => Stroke(canvas, "M-90 75H230", 2.2f, Rgb(0xC9D2E4)));
            at.Car(Middle + 24, 62, 0, Red, 21);
            at.Car(Middle - 40, 42, 0, 0xF2B52B, 21);
        });

    static Artwork Road(Action<RoadSketch> scene) => ModePictures.Draw(0x3C7F55, 0x153F3B, at =>
    {
        at.Trees(22, 9);
        at.Road("M-90 50H230", 38);
        scene(at);
    });

    public static readonly Artwork
        Compressions = People("M20 78H78", (22, 72, 0), "M30 74H62L84 75", (70, 26, 1), "M70 36L60 50M66 40L50 62M72 38L82 58L74 76H92", 50, 66),
        OnHisSide = People("", (64, 17, 0), "M66 30L67 54L62 90M67 54L89 60L85 79M66 31L87 33L86 17M66 32L56 38L57 24", null, "", 0, 0),
        BackBlows = People("M24 86H112", (48, 40, 0), "M57 46L78 56L76 84M78 56L84 84M62 50L54 66", (92, 22, 1),
            "M92 33L90 58L92 84M90 58L100 84M91 38L74 44", 72, 45),
        CoolWater = Tap(), OnWound = Bandage();

    /// <summary>Round limbs in two colours: who needs help is yellow, who gives it white.</summary>
    static Artwork People(string ground, (float X, float Y, int) patient, string body, (float X, float Y, int)? helper, string limbs, float spotX,
        float spotY) =>
        ModePictures.Draw(0x1F8A70, 0x0E3B4A, at => at.Draw(canvas =>
        {
            // Without a ground to stand on he is seen from above, on a blanket.
            if (ground == "")
            {
                canvas.RotateDegrees(-90, Middle, 50);
                Fill(canvas, "M40 -4H104V104H40z", Rgb(0x2B5FA8));
                Fill(canvas, "M40 92H104V96H40zM40 4H104V8H40z", SKColors.White.WithAlpha(120));
            }
            else Stroke(canvas, ground, 2.5f, SKColors.White.WithAlpha(90));
            if (spotX > 0) using (var spot = Brush(Rgb(0xFF2F6E).WithAlpha(150))) canvas.DrawCircle(spotX, spotY, 9, spot);
            Figure(canvas, patient.X, patient.Y, body, Rgb(0xFFC545));
            if (helper is { } who) Figure(canvas, who.X, who.Y, limbs, SKColors.White);
        }));

    static void Figure(SKCanvas canvas, float x, float y, string limbs, SKColor colour)
    {
        Stroke(canvas, limbs, 9, Rgb(0x0E2B3A));
        Stroke(canvas, limbs, 7.5f, colour);
        using var head = Brush(colour);
        canvas.DrawCircle(x, y, 7.5f, head);
    }

    static Artwork Tap() => ModePictures.Draw(0x3A6BB0, 0x182F62, at => at.Draw(canvas =>
    {
        Fill(canvas, "M18 20h44c12 0 18 7 18 18v4H66v-3c0-4-2-6-6-6H18z", Rgb(0xD8DEE8));
        Fill(canvas, "M34 8h16v5h-5v8h-6v-8h-5z", Rgb(0xD8DEE8));
        Stroke(canvas, "M73 44V96", 9, Rgb(0x8FD0FF).WithAlpha(190));
        Stroke(canvas, "M70 46V92", 2, SKColors.White.WithAlpha(200));
        Hand(canvas, 66);
        using var burn = Brush(Rgb(0xE8452C).WithAlpha(200));
        canvas.DrawOval(74, 71, 9, 4.5f, burn);
        Stroke(canvas, "M68 68C62 74 60 82 56 92M80 68C86 74 88 82 92 92", 3, Rgb(0x8FD0FF).WithAlpha(170));
    }));

    static Artwork Bandage() => ModePictures.Draw(0x8A3F63, 0x3A1D44, at => at.Draw(canvas =>
    {
        Stroke(canvas, "M8 66H96", 21, Rgb(Skin));
        Fill(canvas, "M92 56c8-2 18 0 26 4 4 3 2 7-2 7 3 3 1 7-4 7-8 3-16 3-20 2z", Rgb(Skin));
        using (var cloth = Brush(SKColors.White)) canvas.DrawRoundRect(40, 52, 34, 28, 3, 3, cloth);
        Stroke(canvas, "M46 53L50 79M55 53L59 79M64 53L68 79", 1.4f, Rgb(0xB9C2D6));
        using (var blood = Brush(Rgb(0xD32030).WithAlpha(210))) canvas.DrawOval(57, 66, 7, 5, blood);
        Fill(canvas, "M44 16h26l4 22c2 8-2 14-8 14H50c-7 0-10-6-9-12z", Rgb(0xC98F68));
        Stroke(canvas, "M50 34V50M57 34V51M64 34V50", 1.4f, Rgb(0x8F5F42));
        Stroke(canvas, "M92 20V40M86 34L92 41L98 34", 4, SKColors.White.WithAlpha(220));
    }));

    /// <summary>An open palm from the left.</summary>
    static void Hand(SKCanvas canvas, float y)
    {
        Stroke(canvas, $"M-30 {y + 10}L44 {y + 8}", 17, Rgb(Skin));
        Fill(canvas, $"M36 {y}C52 {y - 7} 70 {y - 3} 84 {y - 1}L108 {y + 1}C113 {y + 2} 112 {y + 7} 107 {y + 7}L92 {y + 7}L104 {y + 11}C108 {y + 13} 106 {y + 17} 101 {y + 16}L84 {y + 13}C74 {y + 19} 52 {y + 20} 38 {y + 17}z", Rgb(Skin));
    }

    static void Plate(SKCanvas canvas, float left, SKColor colour)
    {
        using var shade = Brush(SKColors.Black.WithAlpha(80));
        canvas.DrawRoundRect(left + 1.5f, 10, 84, 84, 6, 6, shade);
        using var frame = Brush(SKColors.White);
        canvas.DrawRoundRect(left, 8, 84, 84, 6, 6, frame);
        using var ground = Brush(colour);
        canvas.DrawRoundRect(left + 2.5f, 10.5f, 79, 79, 4, 4, ground);
    }

    internal static void Fill(SKCanvas canvas, string path, SKColor colour)
    {
        using var brush = Brush(colour);
        using var shape = Shape(path);
        canvas.DrawPath(shape, brush);
    }

    internal static void Stroke(SKCanvas canvas, string path, float width, SKColor colour)
    {
        using var pen = Pen(colour, width);
        using var shape = Shape(path);
        canvas.DrawPath(shape, pen);
    }

    static SKPath Shape(string path) => SKPath.ParseSvgPathData(path);
}
