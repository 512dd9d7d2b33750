using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What one sees from the driver's seat: dashboard, console, seats, doors from inside.</summary>
static class CabinBuilder
{
    /// <param name="doors">Whether their trim is part of it; open ones take it along.</param>
    public static CarModel Build(CarShape car, bool doors = true)
    {
        CarModel model = new(CarPiece.Cabin);
        if (car.Rear is Rear.FreeWheels or Rear.Track) return model;
        Seating at = new(car);
        float half = car.Width / 2 - 0.13f;
        AddDashboard(model, car, at, half);
        AddConsole(model, car, at);
        if (doors)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                AddDoor(model, car, side, false);
                if (car.Doors == 4) AddDoor(model, car, side, true);
            }
        foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
            AddSeat(model, at.Seat with { X = hand * MathF.Abs(at.Seat.X) }, car.Width < 1.7f ? 0.46f : 0.50f, lowest: car.Clearance + 0.02f);
        if (car.Doors == 4 && !car.Open && !car.Rows) AddBench(model, car, at, half);
        if (car.Rows)
            for (float z = at.Seat.Z - 1.9f; z > car.Tail + 0.9f; z -= 0.82f)
                foreach (float x in (ReadOnlySpan<float>)[-0.95f, -0.48f, 0.48f, 0.95f]) AddSeat(model, new(x, at.Seat.Y - 0.22f, z), 0.42f);
        AddPedals(model, at);
        if (HasMirror(car)) AddMirror(model, car);
        return model;
    }

    public static bool HasMirror(CarShape car) => car.Rear is not (Rear.FreeWheels or Rear.Track) && !(car.Open && car.Rear == Rear.Engine);

    const int DashboardEnd = 8;

    /// <summary>A place on it for two numbers: from left (-1) to right (1) as one looks at it from the seats, and from the windscreen (0) to its lower edge.</summary>
    static Func<float, float, Vector3> DashboardOf(CarShape car, Seating at, float half)
    {
        float top = at.DashTop;
        (float Z, float Y)[] side =
        [
            (car.CowlZ - 0.06f, top - 0.030f), (at.Dash + 0.12f, top + 0.004f), (at.Dash + 0.035f, top + 0.002f), (at.Dash + 0.004f, top - 0.014f),
            (at.Dash, top - 0.045f),
            (at.Dash + 0.012f, top - 0.125f), (at.Dash + 0.030f, top - 0.150f), (at.Dash + 0.035f, top - 0.27f), (at.Dash + 0.11f, top - 0.36f),
        ];
        Curve z = new([.. side.Select((point, i) => ((float)i, point.Z))]), y = new([.. side.Select((point, i) => ((float)i, point.Y))]);
        // It ends where the windscreen bends back to the doors.
        var glass = new CabinForm(car, new(car)).OutlineAt(0);
        return (x, part) => new(x * half, y.At(part), MathF.Min(z.At(part) - 0.035f * x * x * Math.Clamp(part - 0.5f, 0, 1),
            glass.Front - glass.SetbackAt(MathF.Abs(x * half), true) - 0.06f));
    }

    /// <summary>Sweeps a side view across the car; its ends bend towards the driver.</summary>
    static void AddDashboard(CarModel model, CarShape car, Seating at, float half)
    {
        float top = at.DashTop;
        float[] along = [.. Enumerable.Range(0, 33).Select(i => i / 4f)], across = [.. Enumerable.Range(0, 13).Select(i => i / 6f - 1)];
        var face = DashboardOf(car, at, half);
        var skin = Skin.Of(face, across, along);
        // Its ends show when a door is open.
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            Patch cap = new();
            SurfacePoint At(Vector3 p) => new(p, new(end, 0, 0));
            for (int i = 0; i < DashboardEnd; i++)
                cap.Add(At(face(end, i)), At(face(end, i + 1)), At(new(end * half, top - 0.2f, MathF.Min(at.Dash + 0.2f, face(end, 0).Z))));
            model.Add(CarSlot.Interior, cap);
            model.Add(CarSlot.Interior, cap.Reversed());
        }
        skin.Refine(p => p.Chart.Y is > 2.5f and < 7, 0.03f);
        float inlay = top - 0.100f, left = at.SteeringWheel.X;
        // A bright or wooden strip, and the nets of four air vents in it.
        var strip = skin.Cut(p => Regions.Both(0.012f, MathF.Abs(p.Position.Y - inlay) - 0.027f, p.Position.Z - at.Dash - 0.03f));
        foreach (float x in (ReadOnlySpan<float>)[-half + 0.10f, -0.13f, 0.13f, half - 0.10f])
        {
            if (car.Dashboard == Dashboard.Sporty)
            {
                AddRoundVent(model, new(x, inlay, at.Dash - 0.035f * x * x / (half * half)));
                continue;
            }
            var vent = strip.Cut(p => Regions.Both(0.012f, MathF.Abs(p.Position.X - x) - 0.062f, MathF.Abs(p.Position.Y - inlay) - 0.021f));
            model.Add(CarSlot.Gap, vent);
            float bend = x / half;
            foreach (int slat in (ReadOnlySpan<int>)[-1, 0, 1])
                model.Add(CarSlot.Chrome, Solids.Box(new(x, inlay + slat * 0.012f, at.Dash + 0.006f - 0.035f * bend * bend),
                    new(0.114f, 0.003f, 0.010f), 0.001f, Matrix4x4.CreateRotationY(0.07f * bend / half)));
        }
        model.Add(CarSlot.Accent, strip);
        model.Add(CarSlot.Leather, skin.Cut(p => p.Position.Y - inlay + 0.03f));
        AddKnobs(model, new(0.03f, top - 0.185f, at.Dash + 0.024f), car.Old);
        model.Add(CarSlot.Interior, skin);
        const float lean = CarForm.DialLean * MathF.PI / 180;
        model.Add(CarSlot.Dials, Picture(at.Dials, 0.155f, 0.058f, lean));
        if (car.Dashboard == Dashboard.Wide)
        {
            // One sheet of glass from the driver's door to beyond the middle.
            float from = left - 0.185f, to = 0.30f;
            model.Add(CarSlot.Gloss, Solids.Box(new((from + to) / 2, at.Dials.Y, at.Dials.Z + 0.019f), new(to - from, 0.140f, 0.03f), 0.010f,
                Matrix4x4.CreateRotationX(lean)));
            model.Add(CarSlot.Screen, Picture(ScreenOf(car)!.Value));
            return;
        }
        // The driver's dials under their hood, which is higher and narrower in sporty cars.
        var hood = car.Dashboard == Dashboard.Sporty ? new Vector3(0.36f, 0.085f, 0.24f) : new(0.38f, 0.055f, 0.20f);
        model.Add(CarSlot.Interior, Solids.Pebble(new(left, top + 0.041f, at.Dash + 0.085f), hood, 3.4f, 20, 6));
        model.Add(CarSlot.Gloss, Solids.Box(at.Dials + new Vector3(0, 0, 0.019f), new(0.33f, 0.132f, 0.03f), 0.012f,
            Matrix4x4.CreateRotationX(lean)));
        if (car.Old) return;
        var screen = ScreenOf(car)!.Value;
        model.Add(CarSlot.Gloss, Solids.Box(screen.Middle + new Vector3(0, 0, 0.0125f), new(0.27f, 0.155f, 0.02f), 0.008f, Matrix4x4.CreateRotationX(0.16f)));
        model.Add(CarSlot.Screen, Picture(screen));
    }

    /// <summary>The one in the middle of the dashboard; old cars have none.</summary>
    public static CarScreen? ScreenOf(CarShape car)
    {
        if (car.Rear is Rear.FreeWheels or Rear.Track || car.Old && car.Dashboard != Dashboard.Wide) return null;
        Seating at = new(car);
        return car.Dashboard == Dashboard.Wide ? new(at.Dials with { X = 0.09f }, new(0.190f, 0.058f), CarForm.DialLean * MathF.PI / 180)
            : new(new(0, at.DashTop + (car.Dashboard == Dashboard.Sporty ? -0.005f : 0.015f), at.Dash - 0.0075f), new(0.128f, 0.070f), 0.16f);
    }

    static Patch Picture(in CarScreen screen) => Picture(screen.Middle, screen.Half.X, screen.Half.Y, screen.Lean);

    /// <summary>For warmth and air, on a dark panel; in old cars for the radio.</summary>
    static void AddKnobs(CarModel model, Vector3 at, bool old)
    {
        Patch Facing(Patch patch, Vector3 to) => patch.Map(p => new(to + new Vector3(p.Position.Z, p.Position.Y, -p.Position.X), new(p.Normal.Z, p.Normal.Y, -p.Normal.X)));
        model.Add(CarSlot.Gloss, Solids.Box(at, new(0.25f, 0.056f, 0.016f), 0.006f));
        foreach (int place in old ? (ReadOnlySpan<int>)[-1, 1] : [-1, 0, 1])
        {
            var to = at + new Vector3(place * 0.083f, 0, -0.008f);
            model.Add(CarSlot.Chrome, Facing(Solids.Lathe(20, false, (0.020f, 0.006f), (0.0235f, 0.006f), (0.0245f, 0)), to));
            model.Add(CarSlot.Interior, Facing(Solids.Lathe(20, false, (0.001f, 0.020f), (0.0185f, 0.019f), (0.0205f, 0)), to));
            model.Add(CarSlot.Lining, Solids.Box(to + new Vector3(0, 0.010f, -0.0205f), new(0.0025f, 0.013f, 0.002f), 0.0005f));
        }
        if (old) return;
        for (int i = -1; i < 2; i += 2)
            foreach (int row in (ReadOnlySpan<int>)[-1, 0, 1])
                model.Add(CarSlot.Accent, Solids.Box(at + new Vector3(i * 0.0415f, row * 0.013f, -0.009f), new(0.020f, 0.007f, 0.004f), 0.001f));
    }

    /// <summary>Threads, seams and a box for gloves. They are laid on once all else is thinned: thinned, such thin lines would waver.</summary>
    public static CarModel Stitched(this CarModel model, CarShape car)
    {
        if (car.Rear is Rear.FreeWheels or Rear.Track) return model;
        Seating at = new(car);
        float half = car.Width / 2 - 0.13f;
        var face = DashboardOf(car, at, half);
        // Threads lie on both sides of the seam where the padded top begins.
        Lay(CarSlot.Gap, -0.94f, 0.94f, 2.55f, 2.64f, 40);
        foreach (float part in (ReadOnlySpan<float>)[2.36f, 2.78f])
            for (float x = -0.93f; x < 0.92f; x += 0.024f) Lay(CarSlot.Lining, x, x + 0.014f, part, part + 0.055f);
        // Air for the windscreen.
        foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
            for (int slot = 0; slot < 14; slot++) Lay(CarSlot.Gap, hand * 0.45f + (slot - 7) * 0.05f, hand * 0.45f + (slot - 7) * 0.05f + 0.035f, 0.55f, 0.72f);
        const float left = 0.30f, right = 0.86f, over = 6.12f, under = 7.15f, thin = 0.005f;
        Lay(CarSlot.Gap, left, right, over, over + 0.034f, 12);
        Lay(CarSlot.Gap, left, right, under, under + 0.04f, 12);
        Lay(CarSlot.Gap, left, left + thin, over, under, 6);
        Lay(CarSlot.Gap, right - thin, right, over, under, 6);
        Lay(CarSlot.Chrome, 0.53f, 0.63f, over + 0.13f, over + 0.22f);
        return model;

        void Lay(CarSlot slot, float from, float to, float up, float down, int steps = 1)
        {
            bool stands = down - up > 0.5f;
            SurfacePoint At(float x, float part)
            {
                const float step = 0.02f;
                var normal = Vector3.Normalize(Vector3.Cross(face(x + step, part) - face(x - step, part), face(x, part + step) - face(x, part - step)));
                return new(face(x, part) + normal * 0.0016f, normal);
            }
            Patch patch = new();
            for (int i = 0; i < steps; i++)
            {
                float a = (float)i / steps, b = (i + 1f) / steps;
                var (x0, x1) = stands ? (from, to) : (float.Lerp(from, to, a), float.Lerp(from, to, b));
                var (y0, y1) = stands ? (float.Lerp(up, down, a), float.Lerp(up, down, b)) : (up, down);
                patch.Quad(At(x0, y0), At(x1, y0), At(x1, y1), At(x0, y1));
            }
            model.Add(slot, patch, CarPiece.Cabin);
        }
    }

    /// <summary>A ring that turns, with a dark hole and one slat.</summary>
    static void AddRoundVent(CarModel model, Vector3 at)
    {
        Patch Facing(Patch patch) => patch.Map(p => new(at + new Vector3(p.Position.Z, p.Position.Y, -p.Position.X), new(p.Normal.Z, p.Normal.Y, -p.Normal.X)));
        model.Add(CarSlot.Accent, Facing(Solids.Lathe(20, true, (0.036f, -0.004f), (0.036f, 0.012f), (0.044f, 0.012f), (0.046f, -0.004f))));
        model.Add(CarSlot.Gap, Facing(Solids.Lathe(20, false, (0.001f, 0.004f), (0.037f, 0.004f))));
        model.Add(CarSlot.Chrome, Solids.Box(at - new Vector3(0, 0, 0.007f), new(0.070f, 0.005f, 0.006f), 0.002f));
    }

    /// <summary>A lit picture that leans away from the eye.</summary>
    static Patch Picture(Vector3 middle, float wide, float high, float lean)
    {
        var turn = Matrix4x4.CreateRotationX(lean) * Matrix4x4.CreateTranslation(middle);
        Patch patch = new();
        SurfacePoint At(float x, float y) =>
            new(Vector3.Transform(new(x * wide, y * high, 0), turn), Vector3.TransformNormal(-Vector3.UnitZ, turn), new((1 + x) / 2, (1 - y) / 2));
        patch.Quad(At(1, -1), At(-1, -1), At(-1, 1), At(1, 1));
        return patch;
    }

    static void AddConsole(CarModel model, CarShape car, Seating at)
    {
        float top = at.Seat.Y + 0.10f, back = at.Seat.Z - 0.24f, front = at.Dash + 0.05f, wide = car.Width < 1.7f ? 0.16f : 0.21f;
        if (car.Rows || car.Rear == Rear.Cargo) return;
        model.Add(CarSlot.Interior, Solids.Box(new(0, (at.Floor + top) / 2, (front + back) / 2), new(wide, top - at.Floor, front - back), 0.03f));
        model.Add(CarSlot.Gloss, Solids.Box(new(0, top + 0.001f, at.Seat.Z + 0.30f), new(wide * 0.8f, 0.010f, 0.30f), 0.004f));
        model.Add(CarSlot.Leather, Solids.Pebble(new(0, top + 0.03f, back + 0.16f), new(wide * 0.92f, 0.075f, 0.32f), 4, 14, 6));
        // The lever in its gaiter.
        float lever = at.Seat.Z + 0.34f;
        model.Add(CarSlot.Leather, Solids.Pebble(new(0.02f, top + 0.01f, lever), new(0.09f, 0.08f, 0.10f), 2.6f, 12, 5));
        model.Add(CarSlot.Chrome, Solids.Box(new(0.02f, top + 0.055f, lever), new(0.014f, 0.08f, 0.014f), 0.004f, Matrix4x4.CreateRotationX(0.15f)));
        model.Add(CarSlot.Accent, Solids.Pebble(new(0.02f, top + 0.105f, lever - 0.005f), new(0.052f, 0.062f, 0.052f), 2.6f, 12, 6));
    }

    /// <summary>An arm rest, a handle and switches.</summary>
    public static void AddDoor(CarModel model, CarShape car, int hand, bool rear)
    {
        if (car.Rows) return;
        Seating at = new(car);
        BodyForm body = new(car);
        CabinForm cabin = new(car, body);
        float pillar = new CarLeaves(car, body, cabin).PillarZ, z = rear ? pillar - 0.42f : MathF.Max(at.Seat.Z + 0.22f, pillar + 0.42f),
            wall = cabin.OutlineAt(0).WidthAt(z) - 0.055f, rest = at.Seat.Y + 0.20f, belt = body.Shoulder(z), length = rear ? 0.8f : 1;
        Vector3 On(float inwards, float y, float along) => new(hand * (wall - inwards), y, z + along * length);
        void Add(CarSlot slot, Patch patch) => model.Add(slot, patch, CarPiece.Cabin);
        Add(CarSlot.Leather, Solids.Pebble(On(0.035f, rest, 0), new(0.085f, 0.055f, 0.46f * length), 4, 12, 6));
        Add(CarSlot.Cloth, Solids.Box(On(0.006f, rest + 0.09f, 0), new(0.02f, 0.11f, 0.62f * length), 0.008f));
        Add(CarSlot.Accent, Solids.Box(On(0.012f, belt - 0.075f, 0.06f), new(0.02f, 0.022f, 0.74f * length), 0.006f));
        Add(CarSlot.Chrome, Solids.Box(On(0.026f, rest + 0.105f, 0.20f), new(0.012f, 0.024f, 0.10f), 0.004f));
        Add(CarSlot.Gloss, Solids.Box(On(0.040f, rest + 0.029f, 0.13f), new(0.045f, 0.006f, 0.12f), 0.002f));
        if (!rear) Add(CarSlot.Gap, Solids.Box(On(0.004f, rest - 0.20f, 0.22f), new(0.02f, 0.16f, 0.16f), 0.05f));
    }

    /// <summary>Cushion and back, each between two bolsters, with a head rest on posts.</summary>
    static void AddSeat(CarModel model, Vector3 seat, float wide, bool rests = true, float lowest = 0)
    {
        var lean = Matrix4x4.CreateRotationX(-0.24f);
        Vector3 OnBack(float x, float up, float out_) => seat + new Vector3(x, 0, -0.27f) + Vector3.TransformNormal(new(0, up, out_), lean);
        model.Add(CarSlot.Cloth, Solids.Pebble(seat + new Vector3(0, -0.05f, 0), new(wide * 0.72f, 0.15f, 0.52f), 4, 14, 6));
        model.Add(CarSlot.Cloth, Solids.Pebble(OnBack(0, 0.30f, 0), new(wide * 0.68f, 0.62f, 0.13f), 4, 14, 8, lean));
        float foot = MathF.Max(seat.Y - 0.22f, lowest), deep = seat.Y - 0.10f - foot;
        if (deep > 0.01f)
            model.Add(CarSlot.Interior, Solids.Box(seat with { Y = foot + deep / 2 }, new(wide * 0.8f, deep, 0.44f), MathF.Min(0.03f, deep / 3)));
        foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
        {
            model.Add(CarSlot.Leather, Solids.Pebble(seat + new Vector3(hand * wide * 0.41f, -0.03f, 0.01f),
                new(wide * 0.22f, 0.19f, 0.50f), 3.2f, 10, 6));
            model.Add(CarSlot.Leather, Solids.Pebble(OnBack(hand * wide * 0.39f, 0.27f, 0.025f),
                new(wide * 0.22f, 0.54f, 0.17f), 3.2f, 10, 8, lean));
            if (rests) model.Add(CarSlot.Chrome, Solids.Box(OnBack(hand * 0.06f, 0.63f, 0), new(0.010f, 0.10f, 0.010f), 0.003f, lean));
        }
        if (rests) model.Add(CarSlot.Leather, Solids.Pebble(OnBack(0, 0.72f, 0.012f), new(wide * 0.54f, 0.17f, 0.10f), 3.4f, 14, 6, lean));
    }

    static void AddBench(CarModel model, CarShape car, Seating at, float half)
    {
        // Heads need room under the rear window; where there is none, the seats have no rests.
        float seat = at.Seat.Y + 0.02f, slope = car.BackRun / (car.Height - 0.07f - car.BeltHeight);
        float Behind(float top) => car.BackZ + MathF.Max(top - car.BeltHeight, 0) * slope + 0.44f;
        float least = at.Seat.Z - 0.66f, full = Behind(seat + 0.84f), low = Behind(seat + 0.64f);
        float z = MathF.Max(at.Seat.Z - 0.86f, full <= least ? full : low);
        if (z > least + 0.1f) return;
        bool rests = full <= least && Holds(car, new(half * 0.78f, seat + 0.80f, z - 0.51f));
        foreach (float x in (ReadOnlySpan<float>)[-half * 0.52f, half * 0.52f]) AddSeat(model, new(x, seat, z), half * 0.92f, rests);
    }

    /// <summary>Whether a place lies under the roof and within the pillars.</summary>
    static bool Holds(CarShape car, Vector3 place)
    {
        CabinForm cabin = new(car, new(car));
        float up = Math.Clamp((place.Y + 0.03f - car.BeltHeight) / cabin.Glass, 0, 1);
        return cabin.OutlineAt(up).WidthAt(place.Z) > place.X + 0.03f && cabin.RoofTop(place.X, place.Z) > place.Y + 0.05f;
    }

    static void AddPedals(CarModel model, Seating at)
    {
        foreach (var (x, y, high) in ((float, float, float)[])[(0.09f, 0.13f, 0.13f), (-0.02f, 0.15f, 0.07f)])
            model.Add(CarSlot.Chrome, Solids.Box(new(at.Seat.X + x, at.Floor + y, at.Dash + 0.20f), new(0.055f, high, 0.012f), 0.005f,
                Matrix4x4.CreateRotationX(-0.5f)));
    }

    /// <summary>It is turned to the driver.</summary>
    public const float MirrorTurn = 0.28f;

    /// <summary>The middle of the inner mirror, near enough to the driver that he sees all of it.</summary>
    public static Vector3 MirrorOf(CarShape car) => new CabinForm(car, new(car)).Shell(0, 0.84f)
        with { X = Math.Clamp(new Seating(car).Eye.X + 0.28f, -0.10f, 0) } - new Vector3(0, 0.046f, 0.058f);

    static void AddMirror(CarModel model, CarShape car)
    {
        var at = MirrorOf(car);
        var (x, y, z) = (at.X, at.Y, at.Z);
        var turn = Matrix4x4.CreateRotationY(MirrorTurn);
        model.Add(CarSlot.Interior, Solids.Pebble(new(x, y, z), new(0.25f, 0.072f, 0.035f), 5, 24, 8, turn));
        model.Add(CarSlot.Gloss, Solids.Box(at + Vector3.TransformNormal(new(0, 0, -0.014f), turn),
            new(0.225f, 0.056f, 0.010f), 0.003f, turn));
        // Its arm comes down from the upper edge of the windscreen.
        Vector3 foot = new CabinForm(car, new(car)).Shell(0, 0.93f) with { X = x } - new Vector3(0, 0.030f, 0.012f), joint = new(x, y + 0.020f, z + 0.022f), arm = foot - joint;
        var lean = Matrix4x4.CreateRotationX(-MathF.Atan2(arm.Y, arm.Z));
        model.Add(CarSlot.Trim, Solids.Pebble((foot + joint) / 2, new(0.013f, 0.013f, arm.Length() + 0.01f), 3, 10, 6, lean));
        model.Add(CarSlot.Trim, Solids.Pebble(joint, new(0.026f, 0.022f, 0.022f), 2.2f, 12, 6));
        model.Add(CarSlot.Trim, Solids.Pebble(foot, new(0.036f, 0.016f, 0.030f), 3, 14, 6, lean));
    }

    /// <summary>Round its own middle; it turns about z and leans with its column.</summary>
    public static CarModel SteeringWheel(CarShape car)
    {
        CarModel model = new(CarPiece.Cabin);
        float radius = Seating.WheelRadius(car), thick = car.Old ? 0.011f : 0.0155f;
        (float, float)[] ring = [.. Enumerable.Range(0, 9)
            .Select(i => (radius + thick * MathF.Cos(i * MathF.Tau / 8), -thick * 1.1f * MathF.Sin(i * MathF.Tau / 8)))];
        // A lathe turns about x; the wheel looks along z.
        Patch Facing(Patch patch) => patch.Map(p => new(new(p.Position.Z, p.Position.Y, -p.Position.X), new(p.Normal.Z, p.Normal.Y, -p.Normal.X)));
        model.Add(car.Old ? CarSlot.Leather : CarSlot.Interior, Facing(Solids.Lathe(36, true, ring)));
        model.Add(CarSlot.Interior, Solids.Pebble(new(0, -0.008f, 0.006f), new(0.135f, 0.115f, 0.052f), 3.4f, 18, 6));
        MakerSign.Add(model, car.Maker, new(0, 0, -0.020f), Vector3.UnitX, Vector3.UnitY);
        // Buttons on the spokes.
        if (!car.Old)
            foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
                model.Add(CarSlot.Gloss, Solids.Pebble(new(hand * 0.088f, 0, -0.001f), new(0.046f, 0.030f, 0.014f), 3.4f, 12, 4));
        foreach (float angle in (ReadOnlySpan<float>)[90, 180, 270])
        {
            var turn = Matrix4x4.CreateRotationZ(angle * MathF.PI / 180);
            // Each is two thin arms: the dials can be read through them while the wheel is turned.
            foreach (float beside in car.Old ? (ReadOnlySpan<float>)[0] : [-0.0125f, 0.0125f])
                model.Add(CarSlot.Accent, Solids.Box(new(beside, radius * 0.60f, 0.008f),
                    new(car.Old ? 0.014f : 0.008f, radius * 0.78f, 0.010f), 0.003f)
                    .Map(p => new(Vector3.Transform(p.Position, turn), Vector3.TransformNormal(p.Normal, turn))));
        }
        return model;
    }
}

/// <summary>Half its width and height, and how far it leans away from the driver.</summary>
public readonly record struct CarScreen(Vector3 Middle, Vector2 Half, float Lean);
