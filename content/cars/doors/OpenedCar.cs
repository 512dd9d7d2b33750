using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Cuts doors and lids out of a finished car and builds what they hide: edges, sills, the inside of each, engine and boot.</summary>
sealed class OpenedCar
{
    const float Thick = 0.028f;

    readonly CarShape car;
    readonly BodyForm body;
    readonly CabinForm cabin;
    readonly CarLeaves leaves;
    readonly CarModel rest = new();

    OpenedCar(CarShape car)
    {
        this.car = car;
        body = new(car);
        cabin = new(car, body);
        leaves = new(car, body, cabin);
    }

    /// <summary>What stays, under an empty name, and each leaf.</summary>
    public static IEnumerable<(Leaf? Leaf, CarModel Model)> Cut(CarShape car, CarModel whole) => new OpenedCar(car).Cut(whole);

    IEnumerable<(Leaf?, CarModel)> Cut(CarModel whole)
    {
        List<(CarPiece Piece, CarSlot Slot, Patch Patch)> left = [.. from piece in whole.Pieces where piece <= CarPiece.Cabin
            || piece is CarPiece.Hood from part in whole[piece] select (piece, part.Slot, Fine(part.Slot, part.Patch))];
        foreach (var leaf in leaves.All)
        {
            CarModel model = new();
            List<(SurfacePoint, SurfacePoint)> rim = [];
            foreach (var (piece, slot, patch) in left)
            {
                var taken = patch.Cut(p => leaf.Inside(p.Position), IsSkin(slot) ? rim : null);
                if (taken.Triangles == 0) continue;
                model.Add(slot, taken, piece);
                if (slot == CarSlot.Glass) model.Add(slot, taken.Reversed(), piece);
            }
            if (leaf.Side == 0) AddLidEdges(model, leaf, rim);
            else
            {
                AddDoorEdges(model, rim);
                CabinBuilder.AddDoor(model, car, leaf.Side, leaf.Hinge.Z < leaves.PillarZ);
            }
            yield return (leaf, model);
        }
        foreach (var (piece, slot, patch) in left) rest.Add(slot, patch, piece);
        foreach (var (slot, patch) in CabinBuilder.Build(car, doors: false).All) rest.Add(slot, patch, CarPiece.Cabin);
        if (car.Rear is Rear.Hatch or Rear.Box)
            rest.Add(CarSlot.Interior, Quarters(left.Where(part => IsSkin(part.Slot) || part.Piece == CarPiece.Tail).Select(part => part.Patch)),
            CarPiece.Body);
        if (leaves.HasRearDoors) AddPosts();
        yield return (null, rest);
    }

    /// <summary>Under a tailgate one sees the body from inside, up to the tail.</summary>
    Patch Quarters(IEnumerable<Patch> skin)
    {
        Patch inside = new();
        foreach (var patch in skin)
            inside.Add(new Patch().Add(patch).Cut(p => Regions.Both(0, p.Position.Z - car.RearAxle - 0.2f, car.Clearance + 0.15f - p.Position.Y,
                p.Position.Y - body.Top(p.Position.X, p.Position.Z) - 0.01f)));
        return inside.Map(Sunk).Reversed();
    }

    /// <summary>The lining has large triangles, in which a curved cut would be lost.</summary>
    static Patch Fine(CarSlot slot, Patch patch)
    {
        var fine = new Patch().Add(patch);
        if (slot is CarSlot.Interior or CarSlot.Lining) fine.Refine(_ => true, 0.10f);
        return fine;
    }

    /// <summary>What has a back of its own lies behind the skin.</summary>
    static bool IsSkin(CarSlot slot) =>
        slot is CarSlot.Paint or CarSlot.SecondPaint or CarSlot.Seam or CarSlot.SeamEdge or CarSlot.SeamLight or CarSlot.SecondSeam or CarSlot.Trim or CarSlot.Gloss or CarSlot.Gap
            or CarSlot.BrightLine or CarSlot.DarkLine or CarSlot.BrightFrame or CarSlot.DarkFrame;

    /// <summary>From the skin to the lining of the cabin, on the door and round its opening.</summary>
    void AddDoorEdges(CarModel door, List<(SurfacePoint, SurfacePoint)> rim)
    {
        Vector3 Inner(SurfacePoint p)
        {
            var at = p.Position;
            if (at.Y > body.Top(at.X, at.Z) + 0.01f) return at - p.Normal * Thick;
            return at with { X = MathF.CopySign(MathF.Min(MathF.Abs(at.X) - 0.01f, cabin.OutlineAt(0).WidthAt(at.Z) - 0.05f), at.X) };
        }
        var edge = rim.Walls(Inner);
        door.Add(CarSlot.Paint, edge.Reversed(), CarPiece.Body);
        rest.Add(CarSlot.Paint, edge, CarPiece.Body);
    }

    void AddLidEdges(CarModel lid, Leaf leaf, List<(SurfacePoint, SurfacePoint)> rim)
    {
        var edge = rim.Walls(p => p.Position - p.Normal * Thick);
        lid.Add(CarSlot.Paint, edge.Reversed(), CarPiece.Body);
        rest.Add(CarSlot.Paint, edge, CarPiece.Body);
        bool hood = leaf.Name == "Hood", engine = hood == (car.Rear != Rear.Engine);
        if (!hood && engine && !leaves.LidIsDeck)
        {
            AddMidEngine();
            return;
        }
        Patch inside = new();
        foreach (var (slot, patch) in lid[CarPiece.Body].Concat(lid[CarPiece.Hood])) if (IsSkin(slot)) inside.Add(patch.Map(Sunk).Reversed());
        lid.Add(CarSlot.Trim, inside, CarPiece.Body);
        if (hood || leaves.LidIsDeck) AddTub([.. rim.Select(edge => (Sunk(edge.Item1), Sunk(edge.Item2)))], hood, engine);
    }

    /// <summary>The space below a lid; it narrows between the wheels.</summary>
    void AddTub(List<(SurfacePoint, SurfacePoint)> rim, bool hood, bool engine)
    {
        // A lid of glass alone has nothing below it.
        if (rim.Count == 0) return;
        float floor = car.Clearance + (hood ? 0.08f : 0.20f), side = HalfWidth - car.TyreWidth - 0.20f, last = car.Tail + 0.13f,
            first = car.Nose - 0.16f;
        Vector3 Low(SurfacePoint p) => new(Math.Clamp(p.Position.X, -side, side), floor, Math.Clamp(p.Position.Z, last, first));
        float back = rim.Min(edge => Low(edge.Item1).Z), front = rim.Max(edge => Low(edge.Item1).Z);
        var tub = rim.Walls(Low);
        SurfacePoint At(float x, float z) => new(new(x * side, floor, z), Vector3.UnitY);
        tub.Quad(At(-1, front), At(1, front), At(1, back), At(-1, back));
        rest.Add(engine ? CarSlot.Gap : CarSlot.Interior, tub, CarPiece.Body);
        EngineBay bay = new(rest, car, body);
        if (engine) bay.AddEngine(front, back, hood ? car.FrontAxle - 0.05f : car.RearAxle);
        else bay.AddBoot(floor, front, back, side);
    }

    /// <summary>Between a wall behind the seats and the tail.</summary>
    void AddMidEngine()
    {
        float front = cabin.Shell(2, 0.93f).Z - 0.04f, back = car.Tail + 0.30f, wall = cabin.Shell(1.5f, 0.5f).Y;
        rest.Add(CarSlot.Interior, Solids.Box(new(0, (car.Clearance + wall) / 2, front + 0.02f),
            new(car.Width * 0.80f, wall - car.Clearance, 0.05f), 0.02f), CarPiece.Body);
        new EngineBay(rest, car, body).AddEngine(front, back, car.RearAxle);
    }

    static SurfacePoint Sunk(SurfacePoint p) => p.Moved(p.Normal * -Thick);

    float HalfWidth => car.Width / 2;

    /// <summary>Between two doors a post holds the roof.</summary>
    void AddPosts()
    {
        float ground = car.Clearance + 0.1f, z = leaves.PillarZ, belt = body.Shoulder(z), foot = cabin.OutlineAt(0).WidthAt(z) - 0.075f;
        Vector3 head = new(cabin.OutlineAt(0.92f).WidthAt(z) - 0.05f, car.Height - 0.08f, z - 0.05f), middle = new(foot, belt, z);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            rest.Add(CarSlot.Paint, Solids.Box(new(side * foot, (ground + belt) / 2, z), new(0.06f, belt - ground, 0.16f), 0.02f), CarPiece.Body);
            var up = (head - middle) * new Vector3(side, 1, 1);
            rest.Add(CarSlot.Trim, Solids.Box((head + middle) / 2 * new Vector3(side, 1, 1), new(0.045f, up.Length(), 0.09f), 0.015f,
                Matrix4x4.CreateRotationZ(-MathF.Atan2(up.X, up.Y))), CarPiece.Body);
        }
    }
}
