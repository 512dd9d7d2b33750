using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

/// <summary>Builds half a car from its row, cuts openings and gaps into it, and mirrors it.</summary>
public sealed partial class CarBuilder
{
    private readonly CarShape car;
    private readonly BodyForm body;
    private readonly CabinForm cabin;
    private readonly CarModel model = new();
    private readonly bool near;
    private Patch wall = new(), top = new(), shell = new(), roof = new();

    private CarBuilder(CarShape car, bool near)
    {
        this.car = car;
        this.near = near;
        body = new(car);
        cabin = new(car, body);
    }

    public static CarModel Build(CarShape car, bool near = true) => car.Rear switch
    {
        Rear.FreeWheels => FormulaBuilder.Build(car, near),
        Rear.Track => SnowmobileBuilder.Build(car, near),
        _ => new CarBuilder(car, near).Build(),
    };

    private CarModel Build()
    {
        (wall, top, var floor) = body.Build(near ? 56 : 22);
        (shell, roof) = cabin.Build(near ? 48 : 18);
        if (near)
        {
            wall.Refine(_ => true, 0.13f);
            top = Calm(top, body.Top, body.OutlineAt(1));
            roof = Calm(roof, cabin.RoofTop, cabin.OutlineAt(1));
        }
        if (car.Open) TakeRoofOff();
        CutArches(floor);
        CutCabinOpening();
        if (car.Rear == Rear.Bed) CutBed();
        AddSkirts();
        AddFront();
        if (car.Rear == Rear.Cargo) AddCargo(); else AddRear();
        if (near) AddPanelGaps();
        AddWindows();
        AddCabinInside();
        if (near) AddSmallParts();
        if (car.Stripes) AddStripes();
        if (car.Service) AddServiceParts();
        model.AddBothSides(CarSlot.Paint, wall);
        model.AddBothSides(CarSlot.Paint, top);
        model.AddBothSides(car.TwoTone ? CarSlot.SecondPaint : CarSlot.Paint, shell);
        model.AddBothSides(car.TwoTone ? CarSlot.SecondPaint : CarSlot.Paint, roof);
        model.AddBothSides(CarSlot.Trim, floor);
        return model.Close(near ? 5200 : 1000, near ? 0.035 : 0.1);
    }

    /// <summary>LampKind runs evenly over hood and roof and turns outwards only in the last centimetres before the edge.</summary>
    private static Patch Calm(Patch surface, Func<float, float, float> height, Outline edge)
    {
        const float step = 0.02f, soft = 0.10f;
        surface.Refine(_ => true, 0.12f);
        return surface.Map(p =>
        {
            float x = p.Position.X, z = p.Position.Z, share = Math.Clamp(1 + edge.Distance(x, z) / soft, 0, 1);
            var flat = Vector3.Normalize(new(height(x - step, z) - height(x + step, z), 2 * step, height(x, z - step) - height(x, z + step)));
            var outwards = new Vector3(edge.Distance(x + step, z) - edge.Distance(x - step, z), 0, edge.Distance(x, z + step) - edge.Distance(x, z - step));
            if (x < 0.01f) outwards.X = 0;
            if (outwards.LengthSquared() > 1e-8f) flat = Vector3.Normalize(flat + Vector3.Normalize(outwards) * 0.15f * share);
            return p with { Normal = flat };
        });
    }

    private float FromAxle(Vector3 p, float axle) => Vector2.Distance(new(p.Z, p.Y), new(axle, car.WheelRadius));

    private void CutArches(Patch floor)
    {
        foreach (float axle in (float[])[car.FrontAxle, car.RearAxle])
        {
            if (axle < car.Tail) continue;
            float radius = car.ArchRadius, inner = car.Width / 2 - car.TyreWidth - 0.16f;
            if (near) wall.Refine(p => MathF.Abs(FromAxle(p.Position, axle) - radius) < 0.05f, 0.075f);
            var rim = new List<(SurfacePoint, SurfacePoint)>();
            wall.Cut(p => FromAxle(p.Position, axle) - radius, rim);
            model.AddBothSides(car.Cladding > 0 ? CarSlot.Trim : CarSlot.Paint, rim.Walls(p => p.Position - new Vector3(0.022f, 0, 0)));
            model.AddBothSides(CarSlot.Trim, rim.Walls(p => new(inner, Below(p.Position.Y, p.Position.Z), p.Position.Z)).Moved(new(-0.022f, 0, 0)));
            floor.Cut(p => Regions.Both(0.01f, MathF.Abs(p.Position.Z - axle) - radius, inner - p.Position.X));
            float Below(float y, float z) => MathF.Min(y, body.Top(inner, z) - 0.03f);
            var back = new Patch();
            SurfacePoint At(float z, float y) => new(new(inner, Below(y, axle + z), axle + z), Vector3.UnitX);
            back.Quad(At(radius, car.Clearance), At(-radius, car.Clearance), At(-radius, car.WheelRadius + radius), At(radius, car.WheelRadius + radius));
            model.AddBothSides(CarSlot.Trim, back);
            if (car.Cladding <= 0) continue;
            var edge = new List<(SurfacePoint, SurfacePoint)>();
            var cladding = wall.Cut(p => FromAxle(p.Position, axle) - radius - car.Cladding, edge);
            model.AddBothSides(CarSlot.Trim, cladding.Moved(new(0.012f, 0, 0)));
            model.AddBothSides(CarSlot.Trim, edge.Walls(p => p.Position + new Vector3(0.012f, 0, 0)).Reversed());
        }
    }

    private void CutCabinOpening()
    {
        var plan = cabin.OutlineAt(0);
        top.Cut(p => plan.Distance(p.Position.X, p.Position.Z) + 0.02f);
    }

    private void CutBed()
    {
        var rim = new List<(SurfacePoint, SurfacePoint)>();
        float front = cabin.OutlineAt(0).Back - 0.1f, back = car.Tail + 0.16f, side = car.Width / 2 - 0.17f, deep = 0.48f;
        top.Cut(p => Regions.Both(0.05f, p.Position.Z - front, back - p.Position.Z, p.Position.X - side), rim);
        float ground = car.BeltHeight - deep;
        model.AddBothSides(CarSlot.Trim, rim.Walls(p => p.Position with { Y = ground }));
        var bed = new Patch();
        SurfacePoint At(float x, float z) => new(new(x, ground, z), Vector3.UnitY);
        bed.Quad(At(0, front), At(side, front), At(side, back), At(0, back));
        model.AddBothSides(CarSlot.Trim, bed);
    }

    private void AddStripes()
    {
        // One broad band over the middle with a thin line beside it.
        foreach (var part in (Patch[])[wall, top, shell, roof])
            foreach (var (from, width) in ((float, float)[])[(0, 0.34f), (0.23f, 0.03f)])
                model.AddBothSides(CarSlot.SecondPaint, part.CutLine(p => p.Position.X - from, width));
    }

    /// <summary>The dark lower edge that makes the body look lighter than it is.</summary>
    private void AddSkirts()
    {
        float high = car.Cladding > 0 ? 0.16f : 0.055f;
        model.AddBothSides(CarSlot.Trim, wall.Cut(p => p.Chart.Y - high));
    }
}
