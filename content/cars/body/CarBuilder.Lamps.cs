using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

sealed partial class CarBuilder
{
    const float LampDepth = 0.045f;

    /// <summary>So far flat pieces lie over the paint, and over each other.</summary>
    const float FlatStep = 0.008f;

    /// <summary>What shines, cut out of the bottom of a lamp. Coordinates are those of its drawing.</summary>
    readonly record struct LampArea(LampShape Lamp, Contour Line, Region Region, Func<SurfacePoint, Vector2> On)
    {
        public float Share(float x, float share) => Line.SpanAt(x) is var (low, high) ? low + (high - low) * share : 0;

        /// <summary>The parts of the lamp that make its face by day and night. Each lies inside all of its regions.</summary>
        public IEnumerable<Region[]> Signature(bool tail)
        {
            var (lamp, line, region, on) = this;
            var area = this;
            float bend = line.Left + (line.Right - line.Left) * (tail ? 0.25f : 0.75f), wide = tail ? 0.022f : 0.016f;
            Region[] edge = [p => region(p) + 0.003f, p => -region(p) - wide];
            Region Below(float share, float by = 0) => p => on(p).Y - area.Share(on(p).X, share) - by;
            Region Above(float share, float by = 0) => p => area.Share(on(p).X, share) - on(p).Y - by;
            float half = tail ? 0.012f : 0.0085f;
            return lamp.Light switch
            {
                LampLight.Plain or LampLight.Band => [[p => region(p) + 0.005f]],
                LampLight.Frame => [edge],
                LampLight.Lower => [[.. edge, Below(0.5f)]],
                LampLight.Upper => [[.. edge, Above(0.5f)]],
                LampLight.Hook => [[.. edge, p => MathF.Min(Below(0.5f)(p), tail ? on(p).X - bend : bend - on(p).X)]],
                LampLight.Rows => from i in Enumerable.Range(0, lamp.Count) let share = (i + 0.5f) / lamp.Count
                    select (Region[])[p => region(p) + 0.008f, Below(share, half), Above(share, half)],
                _ => [],
            };
        }
    }

    LampArea Area(LampShape lamp, bool tail)
    {
        var line = Drawn(lamp.Path, tail, lamp.Round);
        return new(lamp, line, Inside(line, tail), tail ? OnTail : OnFace);
    }

    /// <summary>A dark bowl behind glass, and what shines in it.</summary>
    void AddHeadLamp(LampShape lamp)
    {
        var area = Area(lamp, false);
        AddFlatLamp(area);
        if (!near) return;
        Soften(area.Region, area.Line, 0.03f);
        List<(SurfacePoint, SurfacePoint)> rim = [];
        var lens = Open(area.Region, rim);
        // Without a seal its edge would be a line of dashes.
        model.AddBothSides(lamp.Framed ? CarSlot.BrightLine : CarSlot.DarkLine, wall.Cut(p => area.Region(p) - 0.013f));
        model.AddBothSides(CarSlot.LampGlass, lens);
        model.AddBothSides(CarSlot.Trim, rim.Walls(p => p.Position - p.Normal * LampDepth));
        var bowl = new Patch().Add(lens);
        bowl.Refine(_ => true, 0.022f);
        // Deeper in the bowl the edge of the body would hide parts of it.
        foreach (var shining in area.Signature(false))
            model.AddBothSides(CarSlot.HeadLamp, Sunk(Rounded(bowl.Cut(shining), p => shining.Max(side => side(p)), 0.012f, 0.9f, false), 0.003f));
        if (lamp.Light is not (LampLight.Plain or LampLight.Band or LampLight.Rows)) AddLenses(area, bowl);
        // The blinker fills the outer end.
        float outer = area.Line.Right - (area.Line.Right - area.Line.Left) * 0.20f;
        model.AddBothSides(CarSlot.Blinker, Sunk(bowl.Cut(p => area.Region(p) + 0.010f, p => outer - area.On(p).X), 0.03f));
        // Beside a strip of light the bowl is so thin that it would break, and one would see into the car.
        if (lamp.Light == LampLight.Band) model.AddBothSides(CarSlot.Trim, Sunk(lens, 0.012f));
        else model.AddBothSides(CarSlot.LampBowl, Sunk(bowl, LampDepth));
        model.SeenFrom = SeenFrom.Any;
    }

    /// <summary>Dark glass with a pale light in it, so large that it does not break into dots.</summary>
    void AddFlatLamp(LampArea area)
    {
        var (lamp, line, region, on) = area;
        var glass = Laid(region, line, 0.010f);
        model.SeenFrom = SeenFrom.Afar;
        model.AddBothSides(CarSlot.LampBowl, Sunk(glass, -FlatStep));
        float length = line.Right - line.Left, least = 0.030f;
        List<(Vector2 Middle, float Size)> lights = [];
        for (int i = 0; i < lamp.Count; i++)
        {
            float x = line.Left + length * (i + 0.72f) / (lamp.Count + 0.5f);
            var (low, high) = line.SpanAt(x);
            lights.Add((new(x, (low + high) / 2), MathF.Min((high - low) * 0.40f, MathF.Min(length / (lamp.Count + 0.4f) * 0.46f, 0.085f))));
        }
        bool round = lamp.Light is not (LampLight.Plain or LampLight.Band or LampLight.Rows) && lights.TrueForAll(light => light.Size > least);
        if (!round) model.AddBothSides(CarSlot.HeadLamp, Sunk(glass.Cut(p => region(p) + 0.012f), -2 * FlatStep));
        else
            foreach (var (middle, size) in lights)
            {
                glass.Refine(p => MathF.Abs(Vector2.Distance(on(p), middle) - size) < 0.03f, 0.03f);
                var cup = Sunk(new Patch().Add(glass).Cut(p => Vector2.Distance(on(p), middle) - size), -2 * FlatStep);
                model.AddBothSides(CarSlot.HeadLamp, cup.Cut(p => Vector2.Distance(on(p), middle) - size * 0.66f));
                model.AddBothSides(CarSlot.Chrome, cup);
            }
        model.SeenFrom = SeenFrom.Any;
    }

    /// <summary>Shades a flat piece as if its edge bent away, or towards one when it is negative.</summary>
    Patch Rounded(Patch piece, Region region, float reach, float bend, bool tail) => piece.Map(p =>
    {
        const float step = 0.002f;
        float edge = Math.Clamp(1 + region(p) / reach, 0, 1), high = tail ? TailHeight : FaceHeight;
        float Slope(Vector2 by) => region(p with { Chart = p.Chart + by }) - region(p with { Chart = p.Chart - by });
        Vector2 away = new(Slope(new(step, 0)), Slope(new(0, step / high)));
        if (edge == 0 || away.LengthSquared() < 1e-10f) return p;
        away = Vector2.Normalize(away);
        Vector3 along = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, p.Normal)), up = Vector3.Cross(p.Normal, along);
        return p with { Normal = Vector3.Normalize(p.Normal + bend * edge * (along * away.X + up * away.Y)) };
    });

    /// <summary>They fill the lamp as it narrows.</summary>
    void AddLenses(LampArea area, Patch bowl)
    {
        var lamp = area.Lamp;
        float length = area.Line.Right - area.Line.Left;
        for (int i = 0; i < lamp.Count; i++)
        {
            float x = area.Line.Left + length * (i + 0.72f) / (lamp.Count + 0.5f);
            var (low, high) = area.Line.SpanAt(x);
            Vector2 middle = new(x, (low + high) / 2);
            float size = MathF.Min((high - low) * 0.36f, MathF.Min(length / (lamp.Count + 0.4f) * 0.42f, 0.075f));
            if (size < 0.008f) continue;
            bool cube = lamp.Light == LampLight.Cubes;
            Region Round(float radius) => p => Vector2.Distance(area.On(p), middle) - radius;
            Region Within(float radius) => !cube ? Round(radius)
                : p => Regions.Both(radius * 0.35f, MathF.Abs(area.On(p).X - x) - radius * 0.9f, MathF.Abs(area.On(p).Y - middle.Y) - radius * 0.9f);
            Patch ring = bowl.Cut(Within(size + 0.006f)), cup = ring.Cut(Within(size));
            if (lamp.Light == LampLight.Ring)
            {
                var inner = cup.Cut(Within(size * 0.80f));
                model.AddBothSides(CarSlot.HeadLamp, Sunk(cup, 0.016f));
                cup = inner;
            }
            // A ball of glass in a bright cup.
            var ball = cup.Cut(Within(size * 0.62f));
            model.AddBothSides(CarSlot.HeadLamp, Sunk(Rounded(ball, Round(size * 0.62f), size * 0.62f, 1.3f, false), 0.022f));
            model.AddBothSides(CarSlot.Chrome, Sunk(Rounded(cup, Round(size), size * 0.38f, -0.9f, false), 0.030f));
            model.AddBothSides(CarSlot.LampBowl, Sunk(ring, 0.02f));
        }
    }
}
