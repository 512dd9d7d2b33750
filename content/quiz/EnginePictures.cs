using Quarv.Engine;
using SkiaSharp;
using static Quarv.Content.Ink;
using static Quarv.Content.QuizPictures;

namespace Quarv.Content;

/// <summary>An engine cut open: its four strokes, how cylinders stand, and single parts.</summary>
static class EnginePictures
{
    const float Middle = RoadSketch.Width / 2;

    static readonly SKColor metal = Rgb(0xC3CCDC), dark = Rgb(0x5A667E), steel = Rgb(0x8C98AF), line = Rgb(0x141A2A);

    /// <summary>Where the piston moves, which valve is open, and what fills the cylinder.</summary>
    public static readonly Artwork
        IntakeStroke = Stroke(down: true, inlet: true, outlet: false, 0x5FB4FF),
        CompressionStroke = Stroke(down: false, inlet: false, outlet: false, 0x7A8CFF),
        PowerStroke = Stroke(down: true, inlet: false, outlet: false, 0xFF8A2B, burns: true),
        ExhaustStroke = Stroke(down: false, inlet: false, outlet: true, 0x8A8F9C);

    static Artwork Sheet(Action<SKCanvas> draw) => ModePictures.Draw(0x33507A, 0x14213C, at => at.Draw(draw));

    static Artwork Stroke(bool down, bool inlet, bool outlet, int gas, bool burns = false) => Sheet(canvas =>
    {
        float top = down ? 50 : 42;
        // Pipes, gas, walls.
        Fill(canvas, "M44 14L22 8V20L46 26z", inlet ? Rgb(gas).WithAlpha(200) : Rgb(0x23304C));
        Fill(canvas, "M90 14L112 8V20L88 26z", outlet ? Rgb(gas).WithAlpha(200) : Rgb(0x23304C));
        Box(canvas, 46, 26, 42, top - 26, Rgb(gas).WithAlpha(190));
        Box(canvas, 40, 22, 6, 60, metal);
        Box(canvas, 88, 22, 6, 60, metal);
        Box(canvas, 40, 20, 54, 6, metal);
        Valve(canvas, 55, inlet);
        Valve(canvas, 79, outlet);
        Box(canvas, 65.5f, 12, 3, 15, dark);
        Box(canvas, 63.5f, 8, 7, 8, SKColors.White);
        if (burns) Fill(canvas, "M67 27l4 7 8-3-4 7 8 4-9 2 2 6-9-4-9 4 2-6-9-2 8-4-4-7 8 3z", Rgb(0xFFE27A));
        QuizPictures.Stroke(canvas, $"M67 {top + 8}L{(down ? 80 : 56)} 92", 6, steel);
        Box(canvas, 46.5f, top, 41, 15, Rgb(0xE6EBF5));
        Box(canvas, 46.5f, top + 3, 41, 1.3f, dark);
        Box(canvas, 46.5f, top + 6, 41, 1.3f, dark);
        using (var pin = Brush(dark)) canvas.DrawCircle(67, top + 10, 2.8f, pin);
        string arrow = down ? "M106 44V66M100 60L106 67L112 60" : "M106 67V45M100 51L106 44L112 51";
        QuizPictures.Stroke(canvas, arrow, 3.6f, Rgb(0xFF2F6E));
    });

    static void Valve(SKCanvas canvas, float x, bool open)
    {
        float y = open ? 33 : 26;
        Box(canvas, x - 1, y - 18, 2, 18, SKColors.White);
        Fill(canvas, $"M{x - 7} {y}L{x - 1.5f} {y - 4}H{x + 1.5f}L{x + 7} {y}z", SKColors.White);
    }

    static void Box(SKCanvas canvas, float x, float y, float w, float h, SKColor colour)
    {
        using var brush = Brush(colour);
        canvas.DrawRect(x, y, w, h, brush);
    }

    /// <summary>Seen from the front, with the shaft below or between them.</summary>
    public static readonly Artwork
        InLine = Sheet(canvas => Cylinder(canvas, 0)),
        InV = Sheet(canvas =>
        {
            Cylinder(canvas, -42);
            Cylinder(canvas, 42);
        }),
        Flat = Sheet(canvas =>
        {
            canvas.Translate(0, -20);
            Cylinder(canvas, -90);
            Cylinder(canvas, 90);
        });

    static void Cylinder(SKCanvas canvas, float degrees)
    {
        canvas.Save();
        canvas.Translate(Middle, 74);
        canvas.RotateDegrees(degrees);
        Box(canvas, -12, -60, 24, 44, metal);
        Box(canvas, -9, -57, 18, 41, Rgb(0x24324E));
        Box(canvas, -9, -42, 18, 11, Rgb(0xE6EBF5));
        QuizPictures.Stroke(canvas, "M0 -34V0", 4.5f, steel);
        canvas.Restore();
        using var shaft = Brush(Rgb(0xFFC545));
        canvas.DrawCircle(Middle, 74, 9, shaft);
        using var hub = Brush(line);
        canvas.DrawCircle(Middle, 74, 3, hub);
    }

    public static readonly Artwork SparkPlug = Sheet(canvas =>
    {
        canvas.Save();
        canvas.RotateDegrees(-28, Middle, 50);
        Box(canvas, 63, 4, 8, 9, steel);
        Fill(canvas, "M59 13h16l2 30H57z", SKColors.White);
        for (float y = 18; y < 40; y += 6) Box(canvas, 58, y, 18, 1.6f, Rgb(0xC9D2E4));
        Fill(canvas, "M52 43h30v11H52z", steel);
        Box(canvas, 57, 54, 20, 24, metal);
        for (float y = 57; y < 77; y += 4) Box(canvas, 56, y, 22, 1.8f, dark);
        Box(canvas, 65, 78, 4, 7, SKColors.White);
        QuizPictures.Stroke(canvas, "M75 79V91H66", 3, metal);
        canvas.Restore();
    });

    public static readonly Artwork Piston = Sheet(canvas =>
    {
        Fill(canvas, "M40 14c0-4 54-4 54 0v34H40z", Rgb(0xE6EBF5));
        foreach (float y in (float[])[20, 26, 32]) Box(canvas, 40, y, 54, 2, dark);
        QuizPictures.Stroke(canvas, "M67 42L72 80", 10, steel);
        using var ring = Pen(steel, 7);
        canvas.DrawCircle(73, 84, 9, ring);
        using var pin = Brush(line);
        canvas.DrawCircle(67, 41, 4.5f, pin);
    });

    /// <summary>Two wheels on one shaft: hot gas drives the one, the other one presses air into the engine.</summary>
    public static readonly Artwork Turbo = Sheet(canvas =>
    {
        Box(canvas, 44, 46, 46, 8, steel);
        foreach (var (x, colour) in new[] { (33f, Rgb(0xFF8A2B)), (101f, Rgb(0x5FB4FF)) })
        {
            using (var house = Brush(colour.WithAlpha(70))) canvas.DrawCircle(x, 50, 30, house);
            using (var rim = Pen(colour, 4)) canvas.DrawCircle(x, 50, 28, rim);
            for (int i = 0; i < 9; i++)
            {
                canvas.Save();
                canvas.RotateDegrees(i * 40, x, 50);
                Fill(canvas, $"M{x} 50C{x + 4} 40 {x + 12} 34 {x + 11} 27L{x + 3} 25C{x + 3} 34 {x - 2} 42 {x} 50z", Rgb(0xE6EBF5));
                canvas.Restore();
            }
            using var hub = Brush(line);
            canvas.DrawCircle(x, 50, 4, hub);
        }
    });

    /// <summary>The belt that leads from the crankshaft up to the valves.</summary>
    public static readonly Artwork TimingBelt = Sheet(canvas =>
    {
        QuizPictures.Stroke(canvas, "M38 30A13 13 0 0 1 51 17H83A13 13 0 0 1 96 30L79 82A12 12 0 0 1 55 82z", 6, line);
        QuizPictures.Stroke(canvas, "M38 30A13 13 0 0 1 51 17H83A13 13 0 0 1 96 30L79 82A12 12 0 0 1 55 82z", 2, Rgb(0x3D4A66));
        foreach (var (x, y, r) in new[] { (51f, 30f, 10f), (83f, 30f, 10f), (67f, 80f, 9f) })
        {
            using var wheel = Brush(metal);
            canvas.DrawCircle(x, y, r, wheel);
            using var hub = Brush(dark);
            canvas.DrawCircle(x, y, r * 0.35f, hub);
        }
    });
}
