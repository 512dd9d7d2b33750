using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What happens in each mode, seen from above. All share one light and one way of drawing cars.</summary>
static class ModePictures
{
    public static readonly Artwork
        Levels = Draw(0x2C4F8F, 0x182B58, Hills),
        FreeRide = Draw(0x8A3F63, 0x3A1D44, City),
        Ranked = Draw(0x9A5A2C, 0x4A2418, Track),
        Arena = Draw(0x7E3B86, 0x2E1748, Ring),
        TeamArena = Draw(0x1F7F84, 0x123B58, Teams),
        Traffic = Draw(0x3C7F55, 0x153F3B, Crossing),
        Parking = Draw(0x3A6BB0, 0x182F62, Bays),
        Quiz = Draw(0x6A4BB5, 0x2C1C66, Signs);

    /// <summary>Scenes are 134 wide and 100 high, with ground beyond for wider pictures. Narrower ones see the middle.</summary>
    public static Artwork Draw(int light, int dark, Action<RoadSketch> scene) => new((canvas, w, h) =>
    {
        canvas.Scale(h / 100f);
        canvas.ClipRoundRect(new SKRoundRect(new SKRect(0, 0, 100f * w / h, 100), 5), antialias: true);
        canvas.Translate((100f * w / h - RoadSketch.Width) / 2, 0);
        scene(new RoadSketch(canvas, light, dark));
    });

    static void Hills(RoadSketch at)
    {
        at.Trees(34, 5);
        at.Road("M-90 96C10 90 20 30 60 34S90 74 130 60 170 10 190 -10", 19);
        at.Car(57, 33.5f, 12, 0x2E6BFF);
        at.Flag(RoadSketch.Width - 44, 44);
    }

    static void City(RoadSketch at)
    {
        at.Blocks();
        foreach (int x in new[] { -22, 28, 78, 128, 178 }) at.Road($"M{x} -10V110", 13);
        foreach (int y in new[] { 24, 74 }) at.Road($"M-90 {y}H230", 13);
        at.Route("M28 110V74H78V24H230");
        at.Car(28, 88, -90, 0xFFFFFF);
        at.Car(100, 27, 180, 0xF2B52B);
        at.Car(75, 52, 90, 0x35B6B0);
        at.Car(112, 71, 180, 0xE2313F);
    }

    static void Track(RoadSketch at)
    {
        at.Kerb("M-90 50H230", 62);
        at.Road("M-90 50H230", 54, dashes: false);
        at.Chequers(34, 23, 54);
        at.Car(84, 37, 0, 0xE2313F, 25);
        at.Car(70, 63, 0, 0x2E6BFF, 25);
    }

    static void Ring(RoadSketch at)
    {
        int[] paints = [0xFFC545, 0x2E6BFF, 0xE2313F, 0xFFFFFF, 0x3FE0A0, 0xFF7AA2, 0x8A4BE8];
        at.Zone(RoadSketch.Width / 2, 50, 38);
        for (int i = 0; i < paints.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / paints.Length + 0.4f);
            int away = i % 2 == 0 ? 27 : 17;
            at.Car(RoadSketch.Width / 2 + cos * away, 50 + sin * away, i * 360f / paints.Length + 130, paints[i], 13);
        }
    }

    static void Teams(RoadSketch at)
    {
        float middle = RoadSketch.Width / 2;
        at.Field(middle);
        at.Car(middle - 36, 30, 12, 0xE2313F, 20);
        at.Car(middle - 30, 70, -10, 0xE2313F, 20);
        at.Car(middle + 36, 34, 170, 0x2E6BFF, 20);
        at.Car(middle + 30, 74, 192, 0x2E6BFF, 20);
    }

    static void Crossing(RoadSketch at)
    {
        float middle = RoadSketch.Width / 2;
        at.Trees(20, 9);
        at.Road($"M{middle} -10V110", 34);
        at.Road("M-90 50H230", 34);
        at.StopLine(middle - 23, 50, 17);
        at.Car(middle - 36, 58, 0, 0xF2B52B, 18);
        at.Car(middle - 60, 58, 0, 0xD8DEE8, 18);
        at.Car(middle + 8, 30, -90, 0x35B6B0, 18);
        at.Lights(middle - 26, 76);
    }

    static void Bays(RoadSketch at)
    {
        for (int i = -3; i < 9; i++) at.Bay(10 + i * 22, 6, free: i == 4);
        foreach (var (i, paint) in new[] { (0, 0xD8DEE8), (1, 0xE2313F), (2, 0x2E6BFF), (3, 0x14161F), (5, 0xF2B52B), (6, 0x8A4BE8) })
            at.Car(21 + i * 22, 24, 90, paint, 25);
        at.Arrow("M62 74C92 76 109 72 109 50");
        at.Car(46, 74, 0, 0xFFFFFF, 27);
    }

    static void Signs(RoadSketch at)
    {
        float middle = RoadSketch.Width / 2;
        at.Road("M-60 104C20 76 110 76 200 104", 22);
        at.Sign(middle - 35, 42, 15, "50", 0xE5243B);
        at.Triangle(middle, 39, 14);
        at.Sign(middle + 35, 42, 15, "?", 0x2E6BFF);
    }
}
