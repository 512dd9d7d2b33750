using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One door or lid of a car: which places go with it (negative inside), and how it turns about its hinge.</summary>
sealed record Leaf(string Name, Func<Vector3, float> Inside, Vector3 Hinge, Vector3 Turn, float Seconds = 0.75f)
{
    /// <summary>-1 for doors on the left, 1 for those on the right.</summary>
    public int Side { get; init; }

    /// <summary>Whether spoilers stand on it.</summary>
    public bool HasWing { get; init; }
}

/// <summary>Where a car opens. Panel gaps are drawn along the same lines as doors and lids are cut out.</summary>
sealed class CarLeaves(CarShape car, BodyForm body, CabinForm cabin)
{
    /// <summary>How far up the lids of boots and tailgates begin, as a share of the tail's height.</summary>
    public const float LidFoot = 0.42f;

    static Vector3 Right(Vector3 p) => p with { X = MathF.Abs(p.X) };

    float HalfWidth => car.Width / 2;

    /// <summary>Behind the wheel, and behind a long nose.</summary>
    public float DoorFront => MathF.Min(car.FrontAxle - car.ArchRadius - 0.09f, car.CowlZ + 0.02f);
    public float PillarZ => DoorFront - (car.Doors == 4 ? 1.02f : car.Rear == Rear.Engine ? 1.05f : 1.3f);
    public float RearDoorEnd => MathF.Max(car.RearAxle - 0.05f, car.Rear == Rear.Bed ? car.BackZ + 0.06f : float.MinValue);

    public bool HasDoors => car.Doors > 0 && !car.Rows && car.Rear is not (Rear.Cargo or Rear.FreeWheels or Rear.Track);
    public bool HasRearDoors => car.Doors == 4 && HasDoors && !car.SideDoor;

    /// <summary>Behind the seats of an open car the engine lies under a deck like any boot.</summary>
    public bool LidIsDeck => car.Rear is Rear.Boot or Rear.Deck || car is { Rear: Rear.Engine, Open: true };

    /// <summary>The share of the height between the foot of the windows and the roof.</summary>
    float Up(Vector3 p)
    {
        // Before and behind the cabin the line of the roof runs on into the body.
        float low = body.Top(p.X, p.Z) - 0.006f, high = cabin.RoofTop(p.X, p.Z) - low;
        return (p.Y - low) / (high < 0.15f ? 0.3f : high);
    }

    float OnWall(Vector3 p)
    {
        float low = body.Bottom(p.Z);
        return (p.Y - low) / (body.Top(p.X, p.Z) - low);
    }

    /// <summary>Where the posts beside the windscreen end.</summary>
    public float SideFront(float up)
    {
        var plan = cabin.OutlineAt(up);
        return plan.Front - MathF.Min((plan.Front - plan.Middle) * 0.17f, 0.29f);
    }

    /// <summary>Where the side windows begin and end, and how far up.</summary>
    (float Front, float Back, float Foot) SideSill(float z, float up)
    {
        var plan = cabin.OutlineAt(up);
        float front = SideFront(up),
            back = MathF.Max(plan.Back + car.PillarRear + car.PillarLean * (1 - up), car.SideGlassEnd);
        float along = Math.Clamp((front - 0.5f - z) / MathF.Max(front - 0.5f - back, 0.1f), 0, 1);
        return (front, back, 0.05f + car.GlassRise * along * along);
    }

    /// <summary>The opening that the side windows fill.</summary>
    public float SideWindow(float z, float up)
    {
        var (front, back, foot) = SideSill(z, up);
        return Regions.Both(0.045f, z - front, back - z, (foot - up) * cabin.Glass, (up - car.GlassTop) * cabin.Glass);
    }

    /// <summary>How far a place lies below the foot of the side windows.</summary>
    public float BelowGlass(float z, float up) => (SideSill(z, up).Foot - up) * cabin.Glass;

    /// <summary>The opening that the windscreen fills.</summary>
    public float Screen(Vector3 p, float up)
    {
        var plan = cabin.OutlineAt(up);
        return p.Z < plan.Middle ? 1 : Regions.Both(0.05f, p.X - plan.HalfWidth * CarBuilder.ScreenWide, (0.035f - up) * 0.7f, (up - CarBuilder.ScreenTop) * 1.8f);
    }

    /// <summary>The line between the windows of two doors, or between a door's window and the fixed one.</summary>
    public float Pillar(float z, float up) => z - PillarZ + 0.05f * Math.Clamp(up, 0, 1);

    /// <summary>Behind the rear doors of long cars a small window stays fixed.</summary>
    public float QuarterZ => RearDoorEnd - 0.10f;

    /// <summary>The outline of a door from the side, with its window.</summary>
    public float Door(Vector3 p, bool rear)
    {
        if (p.Z > car.Nose - 0.5f || p.Z < car.Tail + 0.4f) return 1;
        float up = Up(p), high = cabin.Glass, pillar = Pillar(p.Z, up);
        // Its metal reaches up to the window, however that rises, and leans back as far as the window does.
        var (_, end, foot) = SideSill(p.Z, 0.12f);
        float lean = Math.Clamp(RearDoorEnd - MathF.Max(end, QuarterZ), 0, 0.1f) * Math.Clamp((p.Y - body.Shoulder(p.Z) + 0.2f) / (foot * high + 0.2f), 0, 1),
            behindGlass = end < PillarZ - 0.1f ? 0.07f * Math.Clamp((0.3f - MathF.Abs(p.Z - PillarZ)) / 0.2f, 0, 1) : 0,
            front = rear ? pillar : p.Z - DoorFront, back = rear ? RearDoorEnd - lean - p.Z : -pillar;
        float panel = Regions.Both(0.06f, front, back, car.Clearance + 0.1f - p.Y,
            car.ArchRadius + 0.07f - Vector2.Distance(new(p.Z, p.Y), new(car.RearAxle, car.WheelRadius)), (up - foot) * high - behindGlass);
        // Four doors have frames round their windows.
        float frame = car.Doors == 4 ? 0.035f : 0.003f,
            window = MathF.Max(SideWindow(p.Z, MathF.Max(up, 0.12f)) - frame,
            MathF.Max(rear ? MathF.Max(pillar, QuarterZ - p.Z) : -pillar, (-0.01f - up) * high));
        return MathF.Min(panel, window);
    }

    /// <summary>It does not reach round a bent screen as far as the doors.</summary>
    public float HoodEnd => MathF.Max(DoorFront + 0.03f, car.CowlZ - 0.13f);

    /// <summary>The hood narrows from the screen towards the grille.</summary>
    public float Hood(Vector3 p)
    {
        var edge = body.TopOutline;
        float along = Math.Clamp((edge.Front - p.Z) / (edge.Front - car.CowlZ + 0.05f), 0, 1);
        var (front, back, before) = car.Rear == Rear.Engine ? (0.40f, 0.36f, 0.06f) : (0.66f, 0.22f, 0.012f);
        return Regions.Both(0.07f, p.X - HalfWidth * (front + back * along), p.Z - edge.Front + edge.SetbackAt(p.X, true) + before,
            0.055f - cabin.Distance(p.X, p.Z), HoodEnd - p.Z);
    }

    /// <summary>The back of some cars slopes from the middle of the roof, and opens only from here on.</summary>
    float LidFront => (car.BackZ + car.RearAxle) / 2 + 0.9f;

    /// <summary>Boot lid, tailgate or what covers the engine.</summary>
    public float Lid(Vector3 p)
    {
        if (p.Z > LidFront) return 1;
        float up = Up(p), foot = (LidFoot - OnWall(p)) * (body.Shoulder(car.Tail) - body.Bottom(car.Tail));
        // A long rear window ends over the tail itself, which belongs to the lid all the same.
        if (LidIsDeck) return Regions.Both(0.05f, p.X - HalfWidth * 0.72f, foot, 0.05f - cabin.Distance(p.X, p.Z) - MathF.Max(body.Top(p.X, p.Z) - p.Y - 0.012f, 0) * 3);
        var plan = cabin.OutlineAt(Math.Clamp(up, 0, 1));
        if (p.Z > plan.Middle) return 1;
        if (car.Rear == Rear.Engine)
            return Regions.Both(0.06f, p.X - plan.HalfWidth * 0.74f, (0.05f - up) * 0.7f, (up - 0.93f) * 0.7f, cabin.Distance(p.X, p.Z) - 0.02f);
        if (car.Rear == Rear.Bed) return Regions.Both(0.03f, p.X - HalfWidth + 0.13f, foot, p.Z - car.Tail - 0.3f);
        float gate = Regions.Both(0.05f, p.X - HalfWidth * 0.77f, foot, up * cabin.Glass - 0.02f),
            window = Regions.Both(0.07f, p.X - plan.HalfWidth * car.BackGlass - 0.07f, -0.02f - up * cabin.Glass, (up - 0.94f) * 0.6f);
        return MathF.Min(gate, window);
    }

    public IReadOnlyList<Leaf> All
    {
        get
        {
            if (!HasDoors) return [];
            List<Leaf> all = [];
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                AddDoor(all, side, false);
                if (HasRearDoors) AddDoor(all, side, true);
            }
            float cowl = MathF.Max(car.CowlZ + 0.05f, HoodEnd);
            all.Add(new("Hood", p => MathF.Max(Hood(Right(p)), body.Top(p.X, p.Z) - 0.05f - p.Y),
                new(0, body.Top(0, cowl) - 0.02f, cowl), new(-52, 0, 0), 0.9f));
            AddLid(all);
            return all;
        }
    }

    void AddDoor(List<Leaf> all, int side, bool rear)
    {
        float z = rear ? PillarZ - 0.02f : DoorFront, y = (car.Clearance + body.Shoulder(z)) / 2;
        // Deeper in the car are seats and the dashboard.
        float Depth(Vector3 p)
        {
            float up = Math.Clamp(Up(p), 0, 1);
            return cabin.OutlineAt(up).WidthAt(p.Z) - (up > 0.02f ? 0.07f : 0.10f) - p.X;
        }
        bool rises = !rear && car.Rear == Rear.Engine && car.Maker == Makers.Zaffiro;
        Vector3 hinge = new(side * (body.OutlineAt(0.5f).WidthAt(z) - 0.01f), y, z);
        Func<Vector3, float> inside = p => p.X * side < 0 ? 1 : Of(p with { X = p.X * side });
        // Its mirror hangs on the front door.
        float Of(Vector3 p) => !rear && p.Y > body.Shoulder(p.Z) && p.X > cabin.OutlineAt(0.1f).WidthAt(p.Z) + 0.03f && p.Z < DoorFront
            ? p.Z > DoorFront - 1 ? -1 : 1 : MathF.Max(Door(p, rear), Depth(p));
        string name = rear ? side < 0 ? "Door RL" : "Door RR" : side < 0 ? CarDoors.Driver : CarDoors.Beside;
        all.Add(new(name, inside, hinge, rises ? new(64, side * -8, side * -6) : new(0, side * -58, 0), rises ? 1.1f : 0.75f) { Side = side });
    }

    void AddLid(List<Leaf> all)
    {
        float Behind(Vector3 p)
        {
            float up = Up(p);
            var line = up > 0 ? cabin.OutlineAt(MathF.Min(up, 1)) : body.OutlineAt(Math.Clamp(OnWall(p), 0, 1));
            float behind = p.Z - line.Back - line.SetbackAt(p.X, false);
            return up > 0 ? behind : MathF.Min(behind, body.Top(p.X, p.Z) - p.Y);
        }
        // On the skin, at the upper end of the lid.
        Vector3 Hinge(float up)
        {
            while (cabin.Shell(2, up).Z > LidFront) up -= 0.01f;
            return cabin.Shell(2, up);
        }
        float tail = car.Tail + 0.02f, low = body.Bottom(car.Tail) + (body.Shoulder(car.Tail) - body.Bottom(car.Tail)) * LidFoot;
        if (LidIsDeck)
        {
            float front = cabin.OutlineAt(0).Back - 0.05f;
            all.Add(new("Boot", p => MathF.Max(Lid(Right(p)), Behind(Right(p)) - 0.05f), new(0, body.Top(0, front) + 0.01f, front), new(62, 0, 0),
                0.9f) { HasWing = true });
        }
        else if (car.Rear == Rear.Engine)
        {
            // Where the slope has sunk into the deck, the lining of the cabin goes on below it.
            float end = 0;
            while (end < 0.9f && Lid(cabin.Shell(2, end)) >= 0) end += 0.01f;
            float back = cabin.Shell(2, end).Z - 0.03f;
            all.Add(new("Boot", p => MathF.Max(Lid(Right(p)), back - p.Z), Hinge(0.93f), new(48, 0, 0), 0.9f));
        }
        else if (car.Rear == Rear.Bed)
            all.Add(new("Boot", p => MathF.Max(Lid(Right(p)), p.Z - car.Tail - 0.2f), new(0, low, tail), new(-88, 0, 0), 0.8f));
        else if (car.Rear == Rear.Box)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                all.Add(new(side < 0 ? "Boot L" : "Boot R", p => MathF.Max(MathF.Max(Lid(Right(p)), -side * p.X), Behind(Right(p)) - 0.07f),
                    new(side * HalfWidth * 0.76f, low, tail), new(0, side * 108, 0), 0.9f));
        else if (car.SpareWheel)
            all.Add(new("Boot", p => MathF.Max(Lid(Right(p)), Behind(Right(p)) - 0.07f), new(HalfWidth * 0.76f, low, tail), new(0, 85, 0), 0.9f));
        else all.Add(new("Boot", p => MathF.Max(Lid(Right(p)), Behind(Right(p)) - 0.08f), Hinge(0.94f), new(74, 0, 0), 0.9f));
    }
}
