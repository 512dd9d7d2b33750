using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Builds half a car from its shape, cuts openings and gaps into it, and mirrors it.</summary>
sealed partial class CarBuilder
{
    readonly CarShape car;
    readonly BodyForm body;
    readonly CabinForm cabin;
    readonly CarLeaves leaves;
    readonly CarModel model = new();
    readonly bool near;
    Patch wall = new(), top = new(), shell = new(), roof = new(), doorWall = new(), doorShell = new();

    CarBuilder(CarShape car, bool near)
    {
        (this.car, this.near) = (car, near);
        body = new(car);
        cabin = new(car, body);
        leaves = new(car, body, cabin);
    }

    /// <summary>Half a car; the left side follows when it is closed.</summary>
    public static CarModel Build(CarShape car, bool near) => car.Rear switch
    {
        Rear.FreeWheels => FormulaBuilder.Build(car, near),
        Rear.Track => SnowmobileBuilder.Build(car, near),
        _ => new CarBuilder(car, near).Build(),
    };

    CarModel Build()
    {
        (wall, top, var floor) = body.Build(near ? 120 : 22, near);
        (shell, roof) = cabin.Build(near ? 52 : 18, near);
        if (near) wall.Refine(_ => true, 0.13f);
        if (car.Open) TakeRoofOff();
        if (ShowsTyres) LiftTail(floor);
        if (near && car.Kit) AddKit();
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
        // From behind one sees a little of it: it must not be lighter than its own shade.
        model.AddBothSides(CarSlot.Gap, floor);
        foreach (var door in (ReadOnlySpan<Patch>)[doorWall, doorShell])
        {
            model.AddBothSides(CarSlot.Paint, door, CarPiece.SideDoor);
            model.AddBothSides(CarSlot.Lining, door.Map(Inwards).Reversed(), CarPiece.SideDoor);
        }
        return model;
    }

    /// <summary>Wall and top share an edge: if only one were refined there, they would part in cracks.</summary>
    void Refine(Func<Vector3, bool> where, float size)
    {
        if (!near) return;
        foreach (var part in (ReadOnlySpan<Patch>)[wall, top]) part.Refine(p => where(p.Position), size);
    }

    float FromAxle(Vector3 p, float axle) => Vector2.Distance(new(p.Z, p.Y), new(axle, car.WheelRadius));

    void CutArches(Patch floor)
    {
        foreach (float axle in (ReadOnlySpan<float>)[car.FrontAxle, car.RearAxle])
        {
            if (axle < car.Tail) continue;
            CutArch(axle);
            float inner = ArchDepth, radius = car.ArchRadius;
            floor.Cut(p => Regions.Both(0.01f, MathF.Abs(p.Position.Z - axle) - radius, inner - p.Position.X));
        }
    }

    float ArchDepth => HalfWidth - car.TyreWidth - 0.16f;

    void CutArch(float axle)
    {
        float radius = car.ArchRadius, inner = ArchDepth;
        Refine(p => MathF.Abs(FromAxle(p, axle) - radius) < 0.05f, 0.055f);
        List<(SurfacePoint, SurfacePoint)> rim = [];
        wall.Cut(p => FromAxle(p.Position, axle) - radius, rim);
        model.AddBothSides(car.Cladding > 0 ? CarSlot.Trim : CarSlot.Paint, rim.Walls(p => p.Position - new Vector3(0.022f, 0, 0)));
        model.AddBothSides(CarSlot.Trim, rim.Walls(p => new(inner, Below(p.Position.Y, p.Position.Z), p.Position.Z)).Moved(new(-0.022f, 0, 0)));
        float Below(float y, float z) => MathF.Min(y, body.Top(inner, z) - 0.03f);
        Patch back = new();
        SurfacePoint At(float z, float y) => new(new(inner, Below(y, axle + z), axle + z), Vector3.UnitX);
        // Behind the rear wheel it would hang out below the tail.
        float behind = axle == car.RearAxle && ShowsTyres ? MathF.Max(CornerHeight, car.Clearance) : car.Clearance;
        // Its upper edge follows a hood that falls away under the wings, or one would see through the car over its tyres.
        float Low(float along) => float.Lerp(behind, car.Clearance, (along + 1) / 2);
        const int strips = 6;
        for (int i = 0; i < strips; i++)
        {
            float ahead = 1 - 2f * i / strips, after = ahead - 2f / strips;
            back.Quad(At(ahead * radius, Low(ahead)), At(after * radius, Low(after)), At(after * radius, car.WheelRadius + radius), At(ahead * radius, car.WheelRadius + radius));
        }
        model.AddBothSides(CarSlot.Trim, back);
        if (car.Cladding <= 0) return;
        List<(SurfacePoint, SurfacePoint)> edge = [];
        var cladding = wall.Cut(p => FromAxle(p.Position, axle) - radius - car.Cladding, edge);
        model.AddBothSides(CarSlot.Trim, cladding.Moved(new(0.012f, 0, 0)));
        model.AddBothSides(CarSlot.Trim, edge.Walls(p => p.Position + new Vector3(0.012f, 0, 0)).Reversed());
    }

    void CutCabinOpening()
    {
        top.Cut(p => cabin.Distance(p.Position.X, p.Position.Z) + 0.03f);
    }

    /// <summary>Two broad bands: lines thinner than these would break into dots when seen flat.</summary>
    void AddStripes()
    {
        foreach (var part in (ReadOnlySpan<Patch>)[wall, top, shell, roof])
            model.AddBothSides(CarSlot.SecondPaint, part.CutLine(p => p.Position.X - 0.17f, 0.22f));
    }

    /// <summary>The dark lower edge makes the body look lighter than it is.</summary>
    void AddSkirts()
    {
        float high = car.Cladding > 0 ? 0.16f : 0.05f;
        model.AddBothSides(CarSlot.Trim, wall.Cut(p => p.Chart.Y - high));
    }
}
