using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

public sealed partial class CarBuilder
{
    private float FaceHeight => car.NoseHeight - car.Clearance;
    private float HalfWidth => car.Width / 2;

    /// <summary>A box on the nose: sides as shares of the half width, heights as shares of the face.</summary>
    private Region Front(float inner, float outer, float low, float high, float round, float slant = 0) => p =>
    {
        if (p.Position.Z < car.Nose - 0.6f) return 1;
        float x = p.Position.X, up = p.Chart.Y - slant * (x - MathF.Max(inner, 0) * HalfWidth);
        return Regions.Both(round, inner * HalfWidth - x, x - outer * HalfWidth, (low - up) * FaceHeight, (up - high) * FaceHeight);
    };

    private Region Disc(float x, float up, float radius) => p =>
        p.Position.Z < car.Nose - 0.6f ? 1 : Vector2.Distance(new(p.Position.X, p.Chart.Y * FaceHeight), new(x, up * FaceHeight)) - radius;

    private void AddFront()
    {
        if (car.Cladding > 0) AddBumper(Front(-1, 2, -1, 0.36f, 0.03f));
        if (near) wall.Refine(p => p.Position.Z > car.Nose - 0.42f, 0.085f);
        AddHeadLamp(car.CarFace.HeadLamp);
        if (car.CarFace.Second is { } second) AddHeadLamp(second);
        // A separate bumper covers the lower openings.
        foreach (var opening in car.CarFace.Openings)
            if (car.Cladding <= 0 || opening.Low > 0.34f) AddOpening(opening);
        if (car.HoodVents) AddHoodVents();
    }

    /// <summary>A separate bumper that stands out from the face.</summary>
    private void AddBumper(Region region)
    {
        var rim = new List<(SurfacePoint, SurfacePoint)>();
        var bumper = wall.Cut(region, rim);
        model.AddBothSides(CarSlot.Trim, bumper.Map(p => p with { Position = Out(p) }));
        model.AddBothSides(CarSlot.Trim, rim.Walls(Out).Reversed());

        static Vector3 Out(SurfacePoint p) => p.Position + Vector3.Normalize(p.Normal with { Y = 0 }) * 0.03f;
    }

    private void AddOpening(AirIntake shape)
    {
        var region = Front(shape.Inner, shape.Outer, shape.Low, shape.High, shape.Round, shape.Slant);
        var rim = new List<(SurfacePoint, SurfacePoint)>();
        if (near) wall.Refine(p => MathF.Abs(region(p)) < 0.04f, 0.045f);
        var hole = wall.Cut(region, rim);
        // The frame comes second: two cuts along one line would leave gaps in the step.
        if (near && shape.Framed) model.AddBothSides(CarSlot.Chrome, wall.Cut(p => region(p) - 0.012f));
        if (near && shape.Step > 0) AddBars(hole, shape.Step);
        var inwards = new Vector3(0, 0, -0.05f);
        model.AddBothSides(CarSlot.Gap, hole.Moved(inwards));
        model.AddBothSides(CarSlot.Gap, rim.Walls(p => p.Position + inwards));
    }

    private void AddBars(Patch hole, float step)
    {
        var left = new Patch().Add(hole);
        for (float up = 0; up < FaceHeight; up += step)
        {
            float low = up;
            var bar = left.Cut(p => p.Chart.Y * FaceHeight - low - step * 0.45f);
            left.Cut(p => p.Chart.Y * FaceHeight - low - step);
            model.AddBothSides(CarSlot.Trim, bar.Moved(new(0, 0, -0.012f)));
        }
    }

    private void AddHeadLamp(HeadLamp lamp)
    {
        var region = Front(lamp.Inner, lamp.Outer, lamp.Low, lamp.High, lamp.Round, lamp.Slant);
        var rim = new List<(SurfacePoint, SurfacePoint)>();
        if (near) wall.Refine(p => MathF.Abs(region(p)) < 0.04f, 0.05f);
        var lens = wall.Cut(p => MathF.Max(region(p), car.Nose - lamp.Wrap - p.Position.Z), rim);
        if (near && lamp.Framed) model.AddBothSides(CarSlot.Chrome, wall.Cut(p => region(p) - 0.013f));
        var inwards = new Vector3(-0.02f, 0, -0.06f);
        var bowl = lens.Moved(inwards);
        model.AddBothSides(CarSlot.LampGlass, lens);
        model.AddBothSides(CarSlot.LampBowl, rim.Walls(p => p.Position + inwards));
        if (near)
        {
            bowl.Refine(_ => true, 0.03f);
            AddLampInside(lamp, bowl, p => region(p.Moved(-inwards)));
        }
        model.AddBothSides(near ? CarSlot.LampBowl : CarSlot.HeadLamp, bowl);
    }

    private void AddLampInside(HeadLamp lamp, Patch bowl, Region region)
    {
        switch (lamp.LampKind)
        {
            case LampKind.Strip: Shine(bowl.Cut(p => region(p) + 0.006f)); break;
            case LampKind.Cubes: AddCubes(lamp, bowl); break;
            case LampKind.Ring: AddRing(lamp, bowl); break;
            case LampKind.Frame:
                var dark = bowl.Cut(p => region(p) + 0.015f);
                Shine(new Patch().Add(bowl));
                bowl.Points.Clear();
                AddLenses(lamp with { Line = false }, dark);
                model.AddBothSides(CarSlot.LampBowl, dark);
                break;
            default: AddLenses(lamp, bowl); break;
        }
    }

    private void Shine(Patch light) => model.AddBothSides(CarSlot.HeadLamp, light.Moved(new(0, 0, 0.04f)));

    private void AddCubes(HeadLamp lamp, Patch bowl)
    {
        float left = MathF.Max(lamp.Inner, 0) * HalfWidth, high = (lamp.High - lamp.Low) * FaceHeight, size = high * 0.27f, middle = (lamp.Low + lamp.High) / 2;
        for (int i = 0; i < lamp.Lenses; i++)
        {
            float x = left + size * 1.6f + i * size * 2.7f;
            Shine(bowl.Cut(p => Regions.Both(size * 0.3f, MathF.Abs(p.Position.X - x) - size,
                MathF.Abs(p.Chart.Y - middle - lamp.Slant * (x - left)) * FaceHeight - size)));
        }
    }

    private void AddRing(HeadLamp lamp, Patch bowl)
    {
        float x = (lamp.Inner + MathF.Min(lamp.Outer, 0.95f)) / 2 * HalfWidth - 0.02f, up = (lamp.Low + lamp.High) / 2;
        float radius = MathF.Min((lamp.High - lamp.Low) * FaceHeight, (MathF.Min(lamp.Outer, 0.95f) - lamp.Inner) * HalfWidth) * 0.42f;
        var disc = bowl.Cut(Disc(x, up, radius));
        var inside = disc.Cut(Disc(x, up, radius * 0.80f));
        Shine(disc);
        AddProjector(inside, x, up, radius * 0.5f);
        model.AddBothSides(CarSlot.LampBowl, inside);
    }

    /// <summary>A line of light along the lower edge, and the lenses over it.</summary>
    private void AddLenses(HeadLamp lamp, Patch bowl)
    {
        float left = lamp.Inner * HalfWidth, line = lamp.Line ? 0.014f / FaceHeight : 0, high = (lamp.High - lamp.Low) * FaceHeight;
        if (lamp.Line)
            model.AddBothSides(CarSlot.HeadLamp, bowl.Cut(p => (p.Chart.Y - lamp.Slant * (p.Position.X - left) - lamp.Low - line) * FaceHeight).Moved(new(0, 0, 0.045f)));
        float size = MathF.Min(high * 0.34f, lamp.Lenses == 1 ? 0.062f : 0.036f);
        for (int i = 0; i < lamp.Lenses; i++)
        {
            float along = lamp.Outer < 1 && lamp.Lenses == 1 ? (lamp.Outer - lamp.Inner) * HalfWidth / 2 - 0.02f : size + 0.05f + i * (size * 2 + 0.04f);
            AddProjector(bowl, left + along, (lamp.Low + lamp.High + line) / 2 + lamp.Slant * along, size);
        }
    }

    private void AddProjector(Patch bowl, float x, float up, float radius)
    {
        var ring = bowl.Cut(Disc(x, up, radius + 0.007f));
        var lens = ring.Cut(Disc(x, up, radius));
        model.AddBothSides(CarSlot.HeadLamp, lens.Cut(Disc(x, up, radius * 0.5f)).Moved(new(0, 0, 0.03f)));
        model.AddBothSides(CarSlot.LampBowl, lens.Moved(new(0, 0, 0.01f)));
        model.AddBothSides(CarSlot.Chrome, ring.Moved(new(0, 0, 0.025f)));
    }

    private void AddHoodVents()
    {
        float z = car.FrontAxle + 0.42f;
        var rim = new List<(SurfacePoint, SurfacePoint)>();
        if (near) top.Refine(p => MathF.Abs(p.Position.Z - z) < 0.3f, 0.08f);
        var vent = top.Cut(p => Regions.Both(0.02f, 0.14f - p.Position.X, p.Position.X - 0.56f, MathF.Abs(p.Position.Z - z + p.Position.X * 0.35f) - 0.075f + p.Position.X * 0.05f), rim);
        var inwards = new Vector3(0, -0.03f, 0);
        model.AddBothSides(CarSlot.Gap, vent.Moved(inwards));
        model.AddBothSides(CarSlot.Paint, rim.Walls(p => p.Position + inwards));
    }
}
