using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

sealed partial class CarBuilder
{
    const float PlateBand = 0.83f;

    /// <summary>One sees the flanks of cars from nearer than their tails: as wide as there, gaps would be strokes of a pen.</summary>
    const float Gap = 0.007f, FineGap = 0.005f;

    void AddPanelGaps()
    {
        if (car.Rear == Rear.Box) AddMoulding();
        if (leaves.HasDoors) AddLeafLines();
        AddBumperLine();
        if (car.Rear == Rear.Box) AddSlidingDoor();
        if (car.Rear == Rear.Cargo) AddCabDoor();
        if (car.Doors > 0) AddHandles();
    }

    /// <summary>Doors, hood and what opens at the back.</summary>
    void AddLeafLines()
    {
        AddCowls();
        foreach (var part in (ReadOnlySpan<Patch>)[wall, top])
        {
            AddDoorSeam(part, false);
            if (leaves.HasRearDoors) AddDoorSeam(part, true);
            if (car.Rear != Rear.Engine || leaves.LidIsDeck) AddSeam(part, p => leaves.Lid(p.Position));
        }
        Region hood = p => leaves.Hood(p.Position);
        AddSeam(top, hood);
        if (car.OwnHood) model.AddBothSides(CarSlot.Paint, top.Cut(hood), CarPiece.Hood);
    }

    /// <summary>Dark panels before and behind the cabin. They end in the gaps of hood and boot: a strip of paint between would break into dashes.</summary>
    void AddCowls()
    {
        Refine(p => p.Y > body.Top(p.X, p.Z) - 0.01f && MathF.Abs(cabin.Distance(p.X, p.Z)) < 0.1f, 0.06f);
        Region Within(float reach) => p => cabin.Distance(p.Position.X, p.Position.Z) - reach;
        // Wipers and air for the cabin.
        if (car.Rear != Rear.Box) model.AddBothSides(CarSlot.DarkLine, top.Cut(Within(0.074f), p => leaves.DoorFront + 0.011f - p.Position.Z));
        var plan = cabin.OutlineAt(0);
        if (car.Rear is Rear.Hatch or Rear.Boot)
            model.AddBothSides(CarSlot.DarkLine, top.Cut(Within(car.Rear == Rear.Boot ? 0.061f : 0.030f), p => p.Position.Z - plan.Back - 0.20f,
                p => p.Position.X - MathF.Max(plan.HalfWidth * (car.BackGlass - 0.02f), HalfWidth * 0.72f)));
    }

    /// <summary>Once the windows are cut.</summary>
    void AddFrameLines()
    {
        if (!leaves.HasDoors) return;
        AddDoorSeam(shell, false, lined: true);
        // Seen along the corner of a square cab, the hindmost line would break into dots.
        Region? before = car.Rear == Rear.Bed ? p => cabin.OutlineAt(p.Chart.Y).Back + 0.20f - p.Position.Z : null;
        if (leaves.HasRearDoors) AddDoorSeam(shell, true, before, lined: true);
        if (!leaves.LidIsDeck) AddSeam(shell, p => leaves.Lid(p.Position), lined: true);
    }

    /// <summary>A dark gap between rounded edges: one dark line alone would be thinner than a point of the picture, and break into dots.</summary>
    void AddSeam(Patch panel, Region line, Region? only = null, float width = Gap, bool lined = false)
    {
        var edge = panel.CutLine(line, width + (width == FineGap ? 0.006f : 0.009f), only);
        if (lined) model.AddBothSides(CarSlot.Lining, edge.Map(Inwards).Reversed());
        // Shades of the lower colour would stand there as lines, and a wrap as slivers.
        var (gap, light, shade) = car.TwoTone && panel == shell ? (CarSlot.SecondSeam, CarSlot.SecondPaint, CarSlot.SecondPaint)
            : (CarSlot.Seam, CarSlot.SeamLight, CarSlot.SeamEdge);
        model.AddBothSides(gap, edge.CutLine(line, width));
        model.AddBothSides(light, edge.Cut(line));
        model.AddBothSides(shade, edge);
    }

    void AddDoorSeam(Patch panel, bool rear, Region? only = null, bool lined = false) =>
        AddSeam(panel, p => leaves.Door(p.Position, rear), only, FineGap, lined);

    /// <summary>High over the wheel, with a step below it.</summary>
    void AddCabDoor()
    {
        float front = car.CowlZ - 0.14f, back = car.Tail + 0.16f;
        AddSeam(wall, p => Regions.Both(0.05f, p.Position.Z - front, back - p.Position.Z, car.Clearance + 0.34f - p.Position.Y,
            car.ArchRadius + 0.08f - FromAxle(p.Position, car.FrontAxle)));
        model.AddBothSides(CarSlot.Chrome, Solids.Box(OnWall(back + 0.20f, 0.82f, 0.014f), new(0.03f, 0.035f, 0.22f), 0.012f));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(HalfWidth - 0.04f, car.Clearance + 0.12f, back + 0.10f), new(0.14f, 0.05f, 0.42f), 0.012f));
    }

    /// <summary>A rubber strip along the flank, between the arches and behind them.</summary>
    void AddMoulding() => model.AddBothSides(CarSlot.Trim, wall.CutLine(p => (p.Chart.Y - 0.5f) * 0.9f, 0.075f, p => MathF.Max(
        MathF.Max(car.ArchRadius + 0.05f - FromAxle(p.Position, car.FrontAxle), car.ArchRadius + 0.05f - FromAxle(p.Position, car.RearAxle)),
        MathF.Max(MathF.Max(p.Position.Z - car.FrontAxle, car.Tail + 0.25f - p.Position.Z), car.Width * 0.4f - p.Position.X))));

    void AddSlidingDoor()
    {
        Region side = p => MathF.Max(car.Width * 0.33f - p.Position.X, p.Chart.Y - 0.9f);
        // Between two panes stands a dark post: a strip of paint there would break into dashes.
        Region frame = car.SideDoor ? side : p => MathF.Max(side(p), -leaves.SideWindow(p.Position.Z, p.Chart.Y));
        foreach (float z in (ReadOnlySpan<float>)[leaves.PillarZ, leaves.PillarZ - 1.15f])
            AddSeam(shell, p => p.Position.Z - z, frame, FineGap, lined: true);
        Region door = p => Regions.Both(0.06f, p.Position.Z - leaves.PillarZ + 0.02f, leaves.PillarZ - 1.15f - p.Position.Z,
            car.Clearance + 0.1f - p.Position.Y, car.ArchRadius + 0.07f - FromAxle(p.Position, car.RearAxle));
        AddSeam(wall, door, width: FineGap);
        if (car.SideDoor)
        {
            doorWall = wall.Cut(door);
            doorShell = shell.Cut(p => MathF.Max(MathF.Max(side(p), p.Chart.Y - 0.93f),
                MathF.Max(p.Position.Z - leaves.PillarZ, leaves.PillarZ - 1.15f - p.Position.Z)));
        }
        AddSeam(wall, p => (p.Chart.Y - 0.93f) * 0.9f,
            p => MathF.Max(p.Position.Z - leaves.PillarZ + 1.2f, car.RearAxle - 0.4f - p.Position.Z), 0.022f);
    }

    /// <summary>Where the rear bumper meets the wings. In front so short a line would be a stroke of a pen.</summary>
    void AddBumperLine()
    {
        if (car.Cladding > 0 || car.Rows) return;
        AddSeam(wall, p => (p.Chart.Y - 0.52f) * TailHeight, p => MathF.Max(p.Position.Z - car.RearAxle, car.Width * 0.39f - p.Position.X));
    }

    void AddHandles()
    {
        foreach (float back in car.Doors == 4 ? (float[])[leaves.PillarZ, MathF.Max(leaves.RearDoorEnd, leaves.PillarZ - 0.95f)] : [leaves.PillarZ])
        {
            model.AddBothSides(car.Cladding > 0 || car.Rear == Rear.Box ? CarSlot.Trim : car.Old || car.BrightWindows ? CarSlot.Chrome : CarSlot.Paint,
                Solids.Box(OnWall(back + 0.15f, 0.82f, 0.012f), new(0.03f, 0.026f, 0.19f), 0.012f));
            // The hollow for the fingers.
            model.AddBothSides(CarSlot.Seam, Solids.Box(OnWall(back + 0.16f, 0.82f, -0.006f) - new Vector3(0, 0.022f, 0), new(0.022f, 0.036f, 0.13f), 0.006f));
        }
    }

    Vector3 OnWall(float z, float up, float proud)
    {
        float low = body.Bottom(z);
        return new(body.OutlineAt(up).WidthAt(z) + proud - car.Waist * 0.9f, low + (body.Shoulder(z) - low) * up, z);
    }

    void AddSmallParts()
    {
        if (IsHigh(car)) AddTruckMirrors(); else AddMirrors();
        if (car.Rows) AddBusDoors();
        AddPlates();
        if (car.Wing) AddWing();
        if (car.RoofScoop) AddRoofScoop();
        AddRoofParts();
        if (car.SpareWheel) AddSpareWheel();
        AddTailParts();
        AddHighLamp();
        if (car.Fins > 0) AddFins();
        AddBadges();
        if (car.PopUps) AddPopUps();
        if (car.Loaded) AddLoad();
    }

    void AddRoofParts()
    {
        var edge = cabin.OutlineAt(1);
        float RoofAt(float z) => cabin.RoofTop(0, z);
        if (car.Rear == Rear.Hatch && !car.SpareWheel && !car.Rows)
            model.Add(CarSlot.Paint, Solids.Pebble(new(0, RoofAt(edge.Back) - 0.016f, edge.Back - 0.05f),
                new(edge.HalfWidth * 1.72f, 0.036f, 0.26f), 5, 16, 4));
        if (!car.RoofRails) return;
        // They lie on the roof all along, and both ends sink into it.
        float[] along = [0, 0.04f, 0.2f, 0.4f, 0.6f, 0.8f, 0.96f, 1];
        Vector3 Rail(float part, float around)
        {
            float z = float.Lerp(edge.Back + 0.22f, edge.Front - 0.16f, part), x = edge.WidthAt(z) - 0.055f;
            var (sin, cos) = MathF.SinCos(MathF.PI * around);
            return new(x + 0.024f * cos, cabin.RoofTop(x, z) - 0.012f + (part is 0 or 1 ? 0 : 0.046f) * MathF.Sqrt(MathF.Max(sin, 0)), z);
        }
        model.AddBothSides(CarSlot.Trim, Skin.Of(Rail, along, [0, 0.15f, 0.5f, 0.85f, 1]));
    }

    /// <summary>How far outer mirrors are turned to the driver.</summary>
    public const float MirrorTurn = 0.18f;

    /// <summary>Small on old cars, flat on sporty ones.</summary>
    static Vector3 MirrorSize(CarShape car) => car is { Old: true, BrightWindows: true } ? new(0.18f, 0.115f, 0.075f)
        : car.Sporty || car.Rear == Rear.Engine ? new(0.23f, 0.115f, 0.085f) : new(0.22f, 0.14f, 0.085f);

    /// <summary>The glass in its frame.</summary>
    public static Vector2 MirrorGlass(CarShape car) => IsHigh(car) ? new(0.15f, 0.38f) : new Vector2(0.82f, 0.74f) * MirrorSize(car).AsVector2();

    /// <summary>Lorries and buses have tall mirrors beside the windscreen.</summary>
    public static bool IsHigh(CarShape car) => car.Rows || car.Rear == Rear.Cargo;

    /// <summary>The middle of the right one.</summary>
    public static Vector3 MirrorPlace(CarShape car, BodyForm body, CabinForm cabin)
    {
        if (IsHigh(car)) return new(car.Width / 2 + 0.13f, car.BeltHeight + 0.55f, car.CowlZ - 0.02f);
        // Without a roof nothing but the post of the screen stands before the driver's face.
        float z = MathF.Min(car.CowlZ - (car.Open ? 0.38f : 0.62f), car.FrontAxle - car.ArchRadius - 0.16f);
        return new(cabin.OutlineAt(0.1f).WidthAt(z) + 0.105f, body.Shoulder(z) + 0.115f, z);
    }

    void AddMirrors()
    {
        Vector3 middle = MirrorPlace(car, body, cabin);
        var turn = Matrix4x4.CreateRotationY(-MirrorTurn);
        Vector3 size = MirrorSize(car);
        // The driver sees it from so near that thinning would crumple it.
        model.SeenFrom = SeenFrom.Near;
        var housing = Solids.Pebble(middle, size, 3.2f, 28, 14, turn);
        model.Add(CarSlot.Paint, housing);
        model.Add(CarSlot.Paint, housing.Mirrored());
        model.SeenFrom = SeenFrom.Afar;
        model.AddBothSides(CarSlot.Paint, Solids.Pebble(middle, size, 3.2f, 16, 8, turn));
        model.SeenFrom = SeenFrom.Any;
        // Its foot stands on the door.
        model.AddBothSides(CarSlot.Trim, Solids.Box(middle - new Vector3(0.09f, 0.055f, 0), new(0.17f, 0.055f, 0.07f), 0.018f));
        // Flat glass in a dark frame: round, it would look melted from the seat.
        Vector3 back = Vector3.TransformNormal(-Vector3.UnitZ, turn) * size.Z;
        model.AddBothSides(CarSlot.Trim, Solids.Pebble(middle + back * 0.42f, size * new Vector3(0.92f, 0.88f, 0.28f), 7, 20, 6, turn));
        model.AddBothSides(CarSlot.Mirror, Solids.Pebble(middle + back * 0.55f, size * new Vector3(0.82f, 0.74f, 0.06f), 14, 28, 6, turn));
        // The frame grows out of the paint and stands out over the glass, so that one sees all of it from the seat.
        Curve insets = new((0, 0.016f), (1, 0.001f), (2, 0.001f), (3, 0.010f), (4, 0.012f)), depths = new((0, 0.12f), (1, 0.30f), (2, 0.72f), (3, 0.74f), (4, 0.50f));
        Vector3 Rim(float around, float part)
        {
            var (sin, cos) = MathF.SinCos(-around);
            var (inset, towards) = (insets.At(part), depths.At(part));
            static float Bend(float v) => MathF.Sign(v) * MathF.Pow(MathF.Abs(v), 0.3f);
            return middle + back * towards + Vector3.TransformNormal(new(Bend(cos) * (size.X * 0.48f - inset), Bend(sin) * (size.Y * 0.47f - inset), 0), turn);
        }
        model.AddBothSides(CarSlot.Trim, Skin.Of(Rim, [.. Enumerable.Range(0, 41).Select(i => MathF.Tau * i / 40)], [0, 0.5f, 1, 2, 3, 4]));
    }

    void AddTruckMirrors()
    {
        var at = MirrorPlace(car, body, cabin);
        model.AddBothSides(CarSlot.Trim, Solids.Pebble(at, new(0.2f, 0.46f, 0.15f), 8, 20, 8));
        model.AddBothSides(CarSlot.Chrome, Solids.Box(at - new Vector3(0, 0, 0.068f), new(0.15f, 0.38f, 0.02f), 0.008f));
        // Thinned, its arms would be lost, and the mirror would float beside the cab.
        foreach (var from in (ReadOnlySpan<SeenFrom>)[SeenFrom.Near, SeenFrom.Afar])
        {
            model.SeenFrom = from;
            foreach (float up in (ReadOnlySpan<float>)[-0.17f, 0.17f])
            {
                // They reach back to the post of the door: before a raked windscreen there is nothing to hold them.
                var wall = cabin.OutlineAt(Math.Clamp((at.Y + up - car.BeltHeight) / cabin.Glass, 0, 1));
                Vector3 outer = new(at.X, at.Y + up, at.Z - 0.05f), inner = outer with { Z = MathF.Min(outer.Z, wall.Front - 0.2f) };
                inner.X = wall.WidthAt(inner.Z) - 0.06f;
                model.AddBothSides(CarSlot.Trim, Solids.Box((inner + outer) / 2, new(Vector3.Distance(inner, outer), 0.045f, 0.05f), 0.012f,
                    Matrix4x4.CreateRotationY(MathF.Atan2(inner.Z - outer.Z, outer.X - inner.X))));
            }
        }
        model.SeenFrom = SeenFrom.Any;
    }

    /// <summary>Two doors on the kerb side only. Their leaves are glazed above the belt: passengers look out through them.</summary>
    void AddBusDoors()
    {
        foreach (float z in (ReadOnlySpan<float>)[car.FrontAxle + 1.45f, car.FrontAxle - 2.6f])
        {
            float low = car.Clearance + 0.06f, high = car.Height - 0.42f, sill = car.BeltHeight + 0.08f, middle = (low + sill) / 2, glass = (sill + high) / 2;
            model.Add(CarSlot.Trim, Solids.Box(new(HalfWidth - 0.03f, middle, z), new(0.09f, sill - low, 1.24f), 0.015f));
            foreach (int leaf in (ReadOnlySpan<int>)[-1, 1])
                model.Add(CarSlot.SecondPaint, Solids.Box(new(HalfWidth - 0.02f, middle, z + leaf * 0.3f),
                    new(0.09f, sill - low - 0.14f, 0.52f), 0.02f));
            foreach (float edge in (ReadOnlySpan<float>)[-0.58f, 0, 0.58f])
                model.Add(CarSlot.Trim, Solids.Box(new(HalfWidth - 0.03f, glass, z + edge), new(0.09f, high - sill + 0.04f, 0.08f), 0.015f));
            model.Add(CarSlot.Trim, Solids.Box(new(HalfWidth - 0.03f, high - 0.05f, z), new(0.09f, 0.1f, 1.24f), 0.015f));
        }
    }

    void AddPlates()
    {
        AddPlate(0, car.Face.Plate / 100, FaceHeight);
        if (car.Rear == Rear.Cargo) return;
        if (HasHollow)
        {
            model.SeenFrom = SeenFrom.Near;
            // A bumper that bulges would hide its upper edge.
            AddPlate(2, TailPlate, TailHeight, IsPlateInBumper ? -0.004f : 0.006f - HollowDepth);
            model.SeenFrom = SeenFrom.Afar;
        }
        AddPlate(2, TailPlate, TailHeight, car.Rear == Rear.Bed ? GateBumper : 0);
        model.SeenFrom = SeenFrom.Any;
    }

    /// <summary>It leans as the bumper does behind it.</summary>
    void AddPlate(float turn, float up, float face, float proud = 0)
    {
        int towards = turn == 0 ? 1 : -1;
        float share = 0.056f / face;
        Vector3 low = body.Wall(turn, up - share), high = body.Wall(turn, up + share);
        // On a tail that runs in below, the plate stands upright: whoever drives behind looks down on it.
        if (turn > 0) low.Z = MathF.Min(low.Z, high.Z);
        // Where the bumper is round it would sink in.
        float round = 0;
        for (float at = 0.1f; at < 1; at += 0.1f)
            round = MathF.Max(round, (body.Wall(turn, up + (at * 2 - 1) * share).Z - float.Lerp(low.Z, high.Z, at)) * towards);
        var middle = (low + high) / 2 + new Vector3(0, 0, (0.012f + round + proud) * towards);
        AddPlate(middle, Vector3.Normalize(high - low), towards);
        // Its lower edge would hang in the air behind such a tail.
        float behind = body.Wall(turn, up - share).Z - middle.Z + HollowDepth;
        if (turn > 0 && HasHollow && IsPlateInBumper && behind > 0.04f)
            model.Add(CarSlot.Trim, Solids.Box(middle + new Vector3(0, 0, behind / 2 + 0.003f), new(0.54f, 0.124f, behind), 0.004f));
    }

    /// <summary>The band at its left end is a material of its own.</summary>
    void AddPlate(Vector3 middle, Vector3 lean, int towards)
    {
        Vector3 normal = new(0, -lean.Z * towards, lean.Y * towards);
        SurfacePoint At(float x, float y) =>
            new(middle + new Vector3(x * 0.26f * towards, 0, 0) + lean * (y * 0.056f), normal, new((1 - x) / 2, (1 - y) / 2));
        foreach (var (slot, from, to) in ((CarSlot, float, float)[])[(CarSlot.Plate, -1, PlateBand), (CarSlot.PlateBand, PlateBand, 1)])
        {
            Patch patch = new();
            patch.Quad(At(from, -1), At(to, -1), At(to, 1), At(from, 1));
            model.Add(slot, patch);
        }
    }

    void AddSpareWheel()
    {
        float radius = car.WheelRadius;
        var turn = Matrix4x4.CreateRotationY(MathF.PI / 2) * Matrix4x4.CreateTranslation(0.12f, car.BeltHeight - 0.12f, car.Tail - 0.07f);
        model.Add(CarSlot.Trim, Solids.Lathe(24, true, (radius * 0.72f, 0.125f), (radius * 0.9f, 0.115f),
            (radius, 0.06f), (radius, -0.12f)).Turned(turn));
        model.Add(CarSlot.Paint, Solids.Lathe(24, false, (0.005f, 0.13f), (radius * 0.72f, 0.125f)).Turned(turn));
    }

    /// <summary>Where the engine between the axles breathes, between door and rear wheel.</summary>
    void AddSideIntake()
    {
        float back = car.RearAxle + car.ArchRadius + 0.05f, front = leaves.PillarZ + 0.02f;
        List<(SurfacePoint, SurfacePoint)> rim = [];
        Refine(p => p.Z < front + 0.1f && p.Z > back - 0.25f && p.X > HalfWidth * 0.6f, 0.06f);
        // Flush at the door, deep at the wheel.
        float Open(float z) => Math.Clamp((front - z) / (front - back), 0, 1.2f);
        Vector3 Deep(Vector3 p) => p - new Vector3(0.11f * Open(p.Z), 0, 0);
        Region mouth = car.Scoop switch
        {
            Scoop.Slit => p => Regions.Both(0.03f, p.Position.Z - back - 0.24f - 0.25f * p.Chart.Y, back + 0.06f + 0.25f * p.Chart.Y - p.Position.Z, (0.28f - p.Chart.Y) * 0.7f, (p.Chart.Y - 0.80f) * 0.7f),
            Scoop.Shoulder => p => Regions.Both(0.03f, p.Position.Z - front + 0.12f, back - 0.16f - p.Position.Z, (0.90f - 0.16f * Open(p.Position.Z) - p.Chart.Y) * 0.7f, (p.Chart.Y - 0.93f) * 0.7f),
            Scoop.Sill => p => Regions.Both(0.03f, p.Position.Z - front - 0.25f, back - p.Position.Z, (0.10f - p.Chart.Y) * 0.7f, (p.Chart.Y - 0.14f - 0.26f * Open(p.Position.Z)) * 0.7f),
            _ => p => Regions.Both(0.02f, p.Position.Z - front, back - p.Position.Z, (0.60f - 0.34f * Open(p.Position.Z) - p.Chart.Y) * 0.7f,
                (p.Chart.Y - 0.69f) * 0.7f),
        };
        var hole = wall.Cut(mouth, rim);
        // Painted ground leads the air into the dark.
        model.AddBothSides(CarSlot.Gap, hole.Cut(p => p.Position.Z - back - 0.22f).Map(p => p with { Position = Deep(p.Position) }));
        model.AddBothSides(CarSlot.Paint, hole.Map(p => p with { Position = Deep(p.Position) }));
        model.AddBothSides(CarSlot.Paint, rim.Walls(p => Deep(p.Position)));
    }

    /// <summary>Where the lamps in the hood turn.</summary>
    public static Vector3 PopUpHinge(CarShape car, BodyForm body)
    {
        float z = body.TopOutline.Front - 0.42f;
        return new(0, body.Top(car.Width * 0.33f, z) - 0.01f, z);
    }


    /// <summary>Lids in the hood, each with a box under it that has a lamp in front.</summary>
    void AddPopUps()
    {
        float inner = HalfWidth * 0.50f, outer = HalfWidth * 0.82f, back = body.TopOutline.Front - 0.40f, deep = 0.13f;
        float FrontAt(float x) => body.TopOutline.Front - body.TopOutline.SetbackAt(x, true) - 0.09f;
        List<(SurfacePoint, SurfacePoint)> rim = [];
        Refine(p => p.Z > back - 0.05f && p.Y > body.Top(p.X, p.Z) - 0.01f, 0.05f);
        Region lid = p => Regions.Both(0.025f, inner - p.Position.X, p.Position.X - outer, back - p.Position.Z,
            p.Position.Z - FrontAt(p.Position.X));
        AddSeam(top, lid);
        var cover = top.Cut(lid, rim);
        Vector3 Down(Vector3 p) => p - new Vector3(0, deep, 0);
        model.AddBothSides(CarSlot.Paint, cover, CarPiece.PopUps);
        model.AddBothSides(CarSlot.Trim, rim.Walls(p => Down(p.Position)).Reversed(), CarPiece.PopUps);
        model.AddBothSides(CarSlot.Gap, cover.Moved(new(0, -deep - 0.02f, 0)));
        model.AddBothSides(CarSlot.Gap, rim.Walls(p => Down(p.Position) - new Vector3(0, 0.02f, 0)));
        float x = (inner + outer) / 2, z = FrontAt(x), y = body.Top(x, z) - deep / 2 - 0.006f;
        model.AddBothSides(CarSlot.HeadLamp, Solids.Box(new(x, y, z), new((outer - inner) * 0.86f, deep * 0.74f, 0.02f), 0.008f), CarPiece.PopUps);
        model.AddBothSides(CarSlot.Chrome,
            Solids.Box(new(x, y, z - 0.004f), new((outer - inner) * 0.92f, deep * 0.84f, 0.02f), 0.008f), CarPiece.PopUps);
    }
}
