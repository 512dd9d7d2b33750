using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What one can do in the game, seen from above, as on the cards of the modes.</summary>
static class RoadFilms
{
    const int White = 0xFFFFFF, Red = 0xE2313F, Blue = 0x2E6BFF, Yellow = 0xF2B52B, Sea = 0x35B6B0, Grey = 0xD8DEE8;

    const string Winding = "M-110 96C10 90 20 30 60 34S90 74 130 60 190 0 250 -30", Sweep = "M-70 84H60C112 84 116 20 64 18H-80";

    static readonly Actor drifter = new(Sweep, Red, 0, 4.6f, 17) { Slides = -34, Eases = false };

    public static readonly ShortFilm
        Errands = new("In every city", "Somebody waits at the kerb", "Stop in a ring: passengers, parcels and lost keys pay at once.", "film/road",
            Scene(0x8A3F63, 0x3A1D44, City, Errand,
                new("M-70 27H52", Yellow, 0, 2), new("M52 27H112C124 27 125 28 125 40V190", Yellow, 3, 7),
                new("M240 21H-120", Sea, 0, 6) { Eases = false }, new("M81 190V-60", White, 0.6f, 5) { Eases = false })),
        Together = new("Free ride", "Good roads like company", "Make a room, call your friends, and drive off together.", "film/road",
            Scene(0x2C4F8F, 0x182B58, Hills, null,
                new(Winding, Red, -1.9f, 6) { Eases = false }, new(Winding, Blue, -1.2f, 6.8f) { Eases = false }, new(Winding, Yellow, -0.6f, 7.2f) { Eases = false })),
        Drift = new("Drifting", "Sideways counts, too", "V lets the back come round. Long slides bring the points.", "film/road",
            Scene(0x9A5A2C, 0x4A2418, Bend, Marks, drifter)),
        Parking = new("The career", "Careful beats fast", "Thirty yards and garages, and not one scratch.", "film/road",
            Scene(0x3A6BB0, 0x182F62, Bays, null,
                new("M-60 70H128", White, 0, 2.2f, 25), new("M128 70C116 70 109 62 109 24", White, 2.5f, 4.5f, 25) { IsBackwards = true })),
        Rules = new("The rules of the road", "Green is for everybody", "Who keeps to the rules learns, and rises sooner.", "film/road",
            Scene(0x3C7F55, 0x153F3B, Crossing, Lamps,
                new("M59 -60V170", Sea, 0.2f, 2.4f, 18) { Eases = false },
                new("M-90 58.5H40", Yellow, 0, 1.7f, 18), new("M40 58.5H260", Yellow, 2.9f, 5.6f, 18),
                new("M-120 58.5H16", Grey, 0.3f, 2.1f, 18), new("M16 58.5H220", Grey, 3.3f, 6, 18)));

    public static readonly ShortFilm[] All = [Errands, Together, Drift, Parking, Rules];

    /// <summary>A car on its way through a picture, in the units of a sketch.</summary>
    /// <param name="From">When it begins to move; before that it stands at the beginning.</param>
    internal sealed record Actor(string Path, int Paint, float From, float To, float Length = 15)
    {
        const int Steps = 120;

        readonly (Vector2 At, float Degrees)[] way = Along(Path);

        /// <summary>Starts and stops gently.</summary>
        public bool Eases { get; init; } = true;
        public bool IsBackwards { get; init; }

        /// <summary>How far its nose points into a bend.</summary>
        public float Slides { get; init; }

        public (Vector2 At, float Degrees) When(float time)
        {
            float part = Math.Clamp((time - From) / (To - From), 0, 1), at = (Eases ? part * part * (3 - 2 * part) : part) * Steps;
            var (a, b) = (way[(int)at], way[Math.Min(Steps, (int)at + 1)]);
            float turn = MathF.IEEERemainder(b.Degrees - a.Degrees, 360), bend = MathF.IEEERemainder(way[Math.Min(Steps, (int)at + 6)].Degrees - way[Math.Max(0, (int)at - 6)].Degrees, 360);
            return (Vector2.Lerp(a.At, b.At, at % 1), a.Degrees + turn * (at % 1) + (IsBackwards ? 180 : 0) - Slides * Math.Clamp(bend / 20, -1, 1));
        }

        static (Vector2, float)[] Along(string path)
        {
            using var line = SKPath.ParseSvgPathData(path);
            using var measure = new SKPathMeasure(line);
            return [.. Enumerable.Range(0, Steps + 1).Select(i =>
            {
                measure.GetPositionAndTangent(measure.Length * i / Steps, out var at, out var forward);
                return (new Vector2(at.X, at.Y), MathF.Atan2(forward.Y, forward.X) * 180 / MathF.PI);
            })];
        }
    }

    /// <summary>A sketch in the window: its own units, its height always seen whole.</summary>
    internal readonly record struct Frame(Painter Painter, Box Box, float Time)
    {
        public float Unit => MathF.Max(Box.H / 100, Box.W / 240);

        public Vector2 At(Vector2 place) => Box.Centre + (place - new Vector2(RoadSketch.Width / 2, 50)) * Unit;
    }

    static Action<Painter, Box, float> Scene(int light, int dark, Action<RoadSketch> ground, Action<Frame>? between, params Actor[] cars)
    {
        Artwork picture = new((canvas, w, h) =>
        {
            canvas.Scale(h / 100f);
            canvas.Translate((100f * w / h - RoadSketch.Width) / 2, 0);
            ground(new RoadSketch(canvas, light, dark));
        });
        return (painter, box, time) =>
        {
            Frame frame = new(painter, box, time);
            // The eye follows a little, so that nothing stands quite still.
            using var nearer = painter.Zoom(box.Centre, 1.02f + 0.05f * time / ShortFilm.Seconds);
            painter.Moving(picture, box.Centre, new(240 * frame.Unit, 100 * frame.Unit));
            between?.Invoke(frame);
            // Whoever stops and drives on has two ways.
            foreach (var car in cars.GroupBy(car => car.Paint)) Show(frame, car.LastOrDefault(way => time >= way.From) ?? car.First());
        };
    }

    internal static void Show(in Frame frame, Actor car)
    {
        var (at, degrees) = car.When(frame.Time);
        var middle = frame.At(at);
        float length = car.Length * frame.Unit;
        using (frame.Painter.Turn(middle + new Vector2(0.07f, 0.09f) * length, degrees))
            frame.Painter.Shadow(Box.Around(middle + new Vector2(0.07f, 0.09f) * length, 0).Inset(-length * 0.42f, -length * 0.16f), 8, length * 0.1f, Colours.Black.At(0.5f));
        frame.Painter.Moving(RoadSketch.CarAlone(car.Paint), middle, new Vector2(1, RoadSketch.AloneHeight) * length / RoadSketch.AloneLength, degrees: degrees);
    }

    static void City(RoadSketch at)
    {
        for (int x = -72; x < 200; x += 50)
            foreach (int y in (int[])[-26, 24, 74]) at.Quarter(x + 8, y + 8, 34, x + y);
        foreach (int x in new[] { -72, -22, 28, 78, 128, 178 }) at.Road($"M{x} -10V110", 13);
        foreach (int y in new[] { 24, 74 }) at.Road($"M-90 {y}H230", 13);
    }

    /// <summary>The ring breathes, and whoever stood there has got in when the taxi leaves.</summary>
    static void Errand(Frame frame)
    {
        var ring = frame.At(new(52, 27));
        float gone = Ease.Out((frame.Time - 2.5f) / 0.5f), breath = 1 + 0.06f * MathF.Sin(frame.Time * 4);
        frame.Painter.Arc(ring, 10 * frame.Unit * breath * (1 + gone), 0.9f * frame.Unit, 0, 360, Colours.Accent.At(1 - gone));
        Vector2 waits = new(54, 35.5f - 5 * Math.Clamp((frame.Time - 2) / 0.5f, 0, 1));
        if (frame.Time > 2.5f) return;
        frame.Painter.Fill(Box.Around(frame.At(waits) + new Vector2(0.7f) * frame.Unit, 2.2f * frame.Unit), Corner.Round, Colours.Black.At(0.4f));
        frame.Painter.Fill(Box.Around(frame.At(waits), 2.2f * frame.Unit), Corner.Round, Colours.Hex(Sea));
        frame.Painter.Fill(Box.Around(frame.At(waits), 1.1f * frame.Unit), Corner.Round, Colours.Hex(0xF0C9A0));
    }

    static void Hills(RoadSketch at)
    {
        at.Trees(60, 5);
        at.Road(Winding, 19);
    }

    static void Bend(RoadSketch at)
    {
        at.Kerb(Sweep, 36);
        at.Road(Sweep, 31, dashes: false);
        at.Trees(9, 12);
    }

    /// <summary>What the tyres leave behind where the car slides.</summary>
    static void Marks(Frame frame)
    {
        const float Every = 0.045f;
        Span<Vector2> marks = stackalloc Vector2[64];
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            int count = 0;
            for (float time = 1.35f; time < MathF.Min(frame.Time, 3.5f) && count < marks.Length; time += Every)
            {
                var (at, degrees) = drifter.When(time);
                var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
                marks[count++] = frame.At(at - new Vector2(cos, sin) * 5.5f + new Vector2(-sin, cos) * 3 * side);
            }
            if (count > 1) frame.Painter.Stroke(marks[..count], 1.1f * frame.Unit, Colours.Black.At(0.15f), Colours.Black.At(0.6f));
        }
    }

    static void Bays(RoadSketch at)
    {
        for (int i = -4; i < 10; i++) at.Bay(10 + i * 22, 6, free: i == 4);
        foreach (var (i, paint) in new[] { (-3, Sea), (-1, Yellow), (0, Grey), (1, Red), (2, Blue), (3, 0x14161F), (5, Yellow), (6, 0x8A4BE8), (8, Grey) })
            at.Car(21 + i * 22, 24, 90, paint, 25);
    }

    static void Crossing(RoadSketch at)
    {
        float middle = RoadSketch.Width / 2;
        at.Trees(30, 9);
        at.Road($"M{middle} -10V110", 34);
        at.Road("M-90 50H230", 34);
        at.StopLine(middle - 19, 50, 17);
        at.Zebra(middle + 20, 34, 32);
        at.Lights(middle - 26, 5);
    }

    /// <summary>Red, then green.</summary>
    static void Lamps(Frame frame)
    {
        int lit = frame.Time < 2.3f ? 0 : frame.Time < 2.7f ? 1 : 2;
        int[] colours = [0xFF4B4B, 0xFFC545, 0x3FE07A];
        for (int i = 0; i < colours.Length; i++)
        {
            var lamp = Box.Around(frame.At(new(RoadSketch.Width / 2 - 26, 9 + 6.5f * i)), 2.6f * frame.Unit);
            frame.Painter.Fill(lamp, Corner.Round, i == lit ? Colours.Hex(colours[i]) : Colours.Hex(0x262C3E));
            if (i == lit) frame.Painter.Shadow(lamp, Corner.Round, 22, Colours.Hex(colours[i]).At(0.5f));
        }
    }
}
