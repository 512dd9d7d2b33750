using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The lamps of the tail: lights at several depths behind clear glass, in one dark housing on each side.</summary>
sealed partial class CarBuilder
{
    /// <summary>How deep bars, the heart of a lamp and its ground lie behind the glass.</summary>
    const float BarDepth = 0.004f, HeartDepth = 0.014f, GroundDepth = 0.024f;

    void AddTailLamps()
    {
        LampArea[] areas = [.. new[] { car.Face.Tail, car.Face.SecondTail }.OfType<LampShape>().Select(lamp => Area(lamp, true))];
        // Lamps that stand close together share a housing.
        Region housing = p =>
        {
            float one = areas[0].Region(p), other = areas.Length > 1 ? areas[1].Region(p) : 1;
            const float joined = 0.10f;
            float near = MathF.Max(joined - MathF.Abs(one - other), 0) / joined;
            return MathF.Min(one, other) - near * near * joined / 4 - 0.012f;
        };
        AddFlatTailLamps(areas, housing);
        foreach (var area in areas) AddTailLamp(area);
        if (!near) return;
        wall.Refine(p => MathF.Abs(housing(p)) < 0.03f, 0.03f);
        var frame = Open(housing);
        model.AddBothSides(areas.Any(area => area.Lamp.Framed) ? CarSlot.BrightLine : CarSlot.Gloss, frame);
        model.SeenFrom = SeenFrom.Any;
    }

    /// <summary>From farther off bars would be a scribble: each housing is one bright lens in a dark edge, of which a half brakes.</summary>
    void AddFlatTailLamps(LampArea[] areas, Region housing)
    {
        var lens = Sunk(Laid(housing, areas[0].Line, 0), -FlatStep);
        model.SeenFrom = SeenFrom.Afar;
        var bright = lens.Cut(p => housing(p) + 0.014f);
        model.AddBothSides(CarSlot.BrakeLamp, bright.Cut(p => areas.Length > 1 ? areas[1].Region(p) - areas[0].Region(p)
            : areas[0].Share(areas[0].On(p).X, 0.5f) - areas[0].On(p).Y));
        model.AddBothSides(CarSlot.TailLamp, bright);
        model.AddBothSides(CarSlot.TailLens, lens);
        model.SeenFrom = SeenFrom.Any;
    }

    /// <summary>Its signature shines at night, its heart when braking, its lower edge when turning or backing.</summary>
    void AddTailLamp(LampArea area)
    {
        var lamp = area.Lamp;
        if (near) Soften(area.Region, area.Line, 0.03f);
        List<(SurfacePoint, SurfacePoint)> rim = [];
        var glass = Open(area.Region, rim);
        model.SeenFrom = near ? SeenFrom.Near : SeenFrom.Any;
        if (!near) return;
        var ground = new Patch().Add(glass);
        ground.Refine(_ => true, 0.03f);
        // It is whole below the lights, or one would look between them into the car.
        model.AddBothSides(CarSlot.TailLens, Sunk(ground, GroundDepth));
        model.AddBothSides(CarSlot.LampGlass, Rounded(glass, area.Region, 0.03f, 0.5f, true));
        model.AddBothSides(CarSlot.Trim, rim.Walls(p => p.Position - p.Normal * GroundDepth));
        float left = area.Line.Left, length = area.Line.Right - left;
        if (length > 0.2f && area.Line.High - area.Line.Low > 0.07f && lamp.Light != LampLight.Band)
        {
            Region[] foot = [p => area.Region(p) + 0.012f, p => area.On(p).Y - area.Share(area.On(p).X, 0.22f) - 0.012f];
            model.AddBothSides(CarSlot.Reverse, Sunk(ground.Cut([.. foot, p => area.On(p).X - left - length * 0.30f]), HeartDepth));
            model.AddBothSides(CarSlot.TailBlinker, Sunk(ground.Cut([.. foot, p => left + length * 0.34f - area.On(p).X]), HeartDepth));
        }
        foreach (var shining in area.Signature(true))
            model.AddBothSides(CarSlot.TailLamp, Sunk(Rounded(ground.Cut(shining), p => shining.Max(side => side(p)), 0.014f, 0.8f, true), BarDepth));
        if (lamp.Light is LampLight.Ring or LampLight.Cubes or LampLight.Lenses)
            for (int i = 0; i < lamp.Count; i++)
            {
                float x = left + length * (i + 0.62f) / (lamp.Count + 0.24f);
                Vector2 middle = new(x, area.Share(x, 0.56f));
                float size = MathF.Min(length / (lamp.Count + 0.3f) * 0.44f, (area.Line.SpanAt(x).High - area.Line.SpanAt(x).Low) * 0.34f);
                Region Within(float radius) => p => Vector2.Distance(area.On(p), middle) - radius;
                var disc = ground.Cut(Within(size));
                model.AddBothSides(CarSlot.BrakeLamp, Sunk(Rounded(disc.Cut(Within(size * 0.62f)), Within(size * 0.62f), size * 0.62f, 1.1f, true), HeartDepth));
                model.AddBothSides(CarSlot.TailLamp, Sunk(Rounded(disc, Within(size), size * 0.38f, -0.8f, true), BarDepth));
            }
        else model.AddBothSides(CarSlot.BrakeLamp,
            Sunk(ground.Cut(p => area.Region(p) + 0.026f, p => area.Share(area.On(p).X, 0.42f) - area.On(p).Y), HeartDepth));
        model.SeenFrom = SeenFrom.Any;
    }
}
