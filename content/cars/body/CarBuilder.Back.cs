using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

public sealed partial class CarBuilder
{
    private float TailHeight => car.TailHeight - car.Clearance - 0.1f;

    /// <summary>A box on the tail, measured like the one on the nose.</summary>
    private Region Back(float inner, float outer, float low, float high, float round, float slant = 0) => p =>
    {
        if (p.Position.Z > car.Tail + 0.5f) return 1;
        float x = p.Position.X, up = p.Chart.Y - slant * (x - MathF.Max(inner, 0) * HalfWidth);
        return Regions.Both(round, inner * HalfWidth - x, x - outer * HalfWidth, (low - up) * TailHeight, (up - high) * TailHeight);
    };

    private void AddRear()
    {
        if (near) wall.Refine(p => p.Position.Z < car.Tail + 0.35f, 0.085f);
        if (car.Rear == Rear.Engine) AddSideIntake();
        if (car.Cladding > 0) AddBumper(Back(-1, 2, -1, 0.30f, 0.03f));
        AddTailLamp(car.CarFace.Tail);
        model.AddBothSides(CarSlot.Trim, wall.Cut(Back(-1, 0.70f, -1, car.Rear == Rear.Engine ? 0.4f : 0.24f, 0.05f)));
    }

    private void AddTailLamp(TailLampShape lamp)
    {
        var region = Back(lamp.Inner, 2, lamp.Low, lamp.High, 0.025f, lamp.Slant);
        var rim = new List<(SurfacePoint, SurfacePoint)>();
        if (near) wall.Refine(p => MathF.Abs(region(p)) < 0.04f, 0.05f);
        var lens = wall.Cut(p => MathF.Max(region(p), p.Position.Z - car.Tail - 0.3f), rim);
        var inwards = new Vector3(-0.01f, 0, 0.04f);
        var bowl = lens.Moved(inwards);
        model.AddBothSides(CarSlot.TailGlass, lens);
        model.AddBothSides(CarSlot.LampBowl, rim.Walls(p => p.Position + inwards));
        if (!near || lamp.Plain)
        {
            model.AddBothSides(CarSlot.TailLamp, bowl);
            return;
        }
        var dark = bowl.Cut(p => region(p.Moved(-inwards)) + 0.014f);
        model.AddBothSides(CarSlot.TailLamp, bowl.Moved(new(0, 0, -0.025f)));
        for (int i = 1; i <= lamp.Bars; i++)
        {
            float up = lamp.Low + (lamp.High - lamp.Low) * i / (lamp.Bars + 1);
            var bar = dark.CutLine(p => (p.Chart.Y - lamp.Slant * (p.Position.X - MathF.Max(lamp.Inner, 0) * HalfWidth) - up) * TailHeight, 0.012f);
            model.AddBothSides(CarSlot.TailLamp, bar.Moved(new(0, 0, -0.02f)));
        }
        model.AddBothSides(CarSlot.LampBowl, dark);
    }

    /// <summary>The air intake between door and rear wheel of a car with its engine in the middle.</summary>
    private void AddSideIntake()
    {
        float back = car.RearAxle + car.ArchRadius + 0.05f, front = PillarZ + 0.02f;
        var rim = new List<(SurfacePoint, SurfacePoint)>();
        if (near) wall.Refine(p => p.Position.Z < front + 0.1f && p.Position.Z > back - 0.1f, 0.1f);
        // Flush and narrow at the door, deep and high at the wheel.
        float Open(float z) => Math.Clamp((front - z) / (front - back), 0, 1);
        Vector3 Sunk(Vector3 p) => p - new Vector3(0.11f * Open(p.Z), 0, 0);
        var hole = wall.Cut(p => Regions.Both(0.02f, p.Position.Z - front, back - p.Position.Z,
            (0.60f - 0.34f * Open(p.Position.Z) - p.Chart.Y) * 0.7f, (p.Chart.Y - 0.69f) * 0.7f), rim);
        model.AddBothSides(CarSlot.Gap, hole.Map(p => p with { Position = Sunk(p.Position) }));
        model.AddBothSides(CarSlot.Paint, rim.Walls(p => Sunk(p.Position)));
    }
}
