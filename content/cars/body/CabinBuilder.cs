using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What one sees from the driver's seat: dashboard, console, seats, doors from inside.</summary>
static partial class CabinBuilder
{
    /// <param name="doors">Whether their trim is part of it; open ones take it along.</param>
    public static CarModel Build(CarShape car, bool doors = true)
    {
        CarModel model = new(CarPiece.Cabin);
        if (car.Rear is Rear.FreeWheels or Rear.Track) return model;
        Seating at = new(car);
        float half = car.Width / 2 - 0.13f;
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
        // To hold on to, beside each door.
        if (car.Rows)
            foreach (float z in (ReadOnlySpan<float>)[car.FrontAxle + 0.6f, car.FrontAxle - 1.75f, car.FrontAxle - 3.45f])
                model.Add(CarSlot.Chrome, Solids.Box(new(0.24f, (at.Floor + car.Height - 0.12f) / 2, z), new(0.035f, car.Height - 0.12f - at.Floor, 0.035f), 0.012f));
        if (car.Rows)
            for (float z = at.Seat.Z - 1.9f; z > car.Tail + 0.9f; z -= 0.82f)
                foreach (float x in (ReadOnlySpan<float>)[-0.95f, -0.48f, 0.48f, 0.95f]) AddSeat(model, new(x, at.Seat.Y - 0.22f, z), 0.42f);
        AddPedals(model, at);
        KeepArchesFree(model, car);
        // What is right before the driver's eyes stays as it is: thinned, edges and arms would look crumpled.
        model = model.Reduced(5000, 0.004);
        // Under the open sky seats and doors lie in the sun.
        if (!car.Open) model = AsTrim(model, p => 0.5f * Distances.Step(at.DashTop - 0.12f, at.Floor + 0.08f, p.Y));
        AddDashboard(model, car, at, half);
        if (HasMirror(car)) AddMirror(model, car);
        if (!car.Rows && car.Rear != Rear.Cargo) AddScreenFrame(model, car, at, doors);
        return AsTrim(model, _ => 0);
    }

    /// <summary>A bench as wide as the body would stand out over the rear wheels.</summary>
    static void KeepArchesFree(CarModel model, CarShape car)
    {
        float inner = car.Width / 2 - car.TyreWidth - 0.16f;
        foreach (var piece in model.Pieces.ToList())
            foreach (var (_, patch) in model[piece])
                patch.Cut(p => MathF.Max(Vector2.Distance(new(p.Position.Z, p.Position.Y), new(car.RearAxle, car.WheelRadius)) - car.ArchRadius - 0.01f,
                    inner - MathF.Abs(p.Position.X)));
    }

    /// <summary>Lower than any number of a picture: the rest tells the shader how dark a corner is.</summary>
    public const float Shaded = -8;

    /// <summary>Lit as what lies under a roof.</summary>
    /// <param name="dark">Of places that have no shade yet.</param>
    public static CarModel AsTrim(CarModel model, Func<Vector3, float> dark)
    {
        CarModel trim = new(CarPiece.Cabin);
        foreach (var piece in model.Pieces)
            foreach (var (slot, patch) in model[piece])
                trim.Add(slot, slot is CarSlot.Dials or CarSlot.Screen ? patch
                    : patch.Map(p => p.Chart.X <= Shaded ? p : p with { Chart = new(Shaded - dark(p.Position), 0) }), piece);
        return trim;
    }

    public static bool HasMirror(CarShape car) => car.Rear is not (Rear.FreeWheels or Rear.Track) && !(car.Open && car.Rear == Rear.Engine);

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
            wall = cabin.OutlineAt(0).WidthAt(z) - 0.055f, belt = body.Shoulder(z), rest = MathF.Min(at.Seat.Y + 0.20f, belt - 0.17f), length = rear ? 0.8f : 1;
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
}

/// <summary>Half its width and height, and how far it leans away from the driver.</summary>
public readonly record struct CarScreen(Vector3 Middle, Vector2 Half, float Lean);
