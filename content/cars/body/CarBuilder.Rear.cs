using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Where the pipes end: none in sight, one on the right, one on each side, two on each side, or together in the middle.</summary>
enum Exhaust { Hidden, Single, Pair, Quad, Middle }

sealed partial class CarBuilder
{
    /// <summary>How far the step under the gate of a pickup stands out.</summary>
    const float GateBumper = 0.05f;

    /// <summary>What is cut into the lower half of the tail: a dark insert, a recess for the plate, reflectors.</summary>
    void AddBumper()
    {
        if (car.Rear == Rear.Bed) AddStep();
        if (car.Rows || car.Rear is Rear.Box or Rear.Bed) return;
        if (IsClassic)
        {
            AddBrightBumper();
            return;
        }
        if (car is { Face.TailPanel: { } round, Stripes: false }) AddPanel(new(round, CarSlot.Gloss));
        bool low = car.Rear == Rear.Engine;
        string? panel = car.Scoop switch { Scoop.Wedge => "0,38 84,38 94,56 0,56", Scoop.Slit => "0,30 46,30 58,62 0,62",
            Scoop.Shoulder => "64,32 108,36 104,56 70,54", _ => null };
        if (low && panel is not null) AddPanel(new(panel, CarSlot.Gloss, -0.015f));
        AddPanel(car.Sporty || low ? new("0,0 88,0 80,26 46,30 0,28") : new("0,0 74,0 66,17 0,20"));
        if (!near) return;
        if (!car.Sporty && !low && !car.Old && car.Face.TailPlate > 40) AddPanel(new("0,22 67,19 68,22 0,25", CarSlot.BrightLine));
        AddPanel(new(low ? "84,30 104,30 104,34 85,34" : car.Sporty ? "56,35 76,34 76,38 57,39" : "80,34 104,34 104,38 81,38", CarSlot.TailLens));
    }

    /// <summary>A bar of its own that reaches round the corners: there the body ends higher than it.</summary>
    void AddBrightBumper()
    {
        const float side = 1.42f, middle = 0.26f;
        (float Out, float Up)[] profile = [(-0.04f, -0.055f), (0.030f, -0.048f), (0.046f, -0.02f), (0.046f, 0.02f), (0.030f, 0.048f), (-0.04f, 0.055f)];
        float height = body.Bottom(car.Tail) + TailHeight * middle;
        Vector3 At(float turn, float part)
        {
            Vector3 foot = body.Wall(turn, middle), along = body.Wall(MathF.Min(turn + 0.01f, 2), middle) - body.Wall(turn - 0.01f, middle);
            var outwards = turn == 2 ? -Vector3.UnitZ : Vector3.Normalize(new(-along.Z, 0, along.X));
            var (by, up) = profile[(int)part];
            // Its end bends into the flank.
            return (foot + outwards * (by - 0.09f * MathF.Pow((2 - turn) / (2 - side), 12))) with { Y = height + up };
        }
        model.AddBothSides(CarSlot.Chrome, Skin.Of(At, [.. Enumerable.Range(0, near ? 33 : 9).Select(i => side + (2 - side) * i / (near ? 32f : 8))], [0, 1, 2, 3, 4, 5]));
    }

    /// <summary>Three parts: a dark middle that holds the plate, an end round each corner, and a tread along the top.</summary>
    void AddStep()
    {
        var ends = car.Pale || car.Old || car.BrightWindows ? CarSlot.Chrome : CarSlot.Trim;
        AddPanel(new("0,42 92,42 92,47 0,47", CarSlot.Trim, GateBumper + 0.012f, 0));
        AddPanel(new("0,0 34,0 37,44 0,44", CarSlot.Trim, GateBumper - 0.012f, 0));
        AddPanel(new("0,0 116,0 116,47 0,47", ends, GateBumper, 0));
    }

    void AddTailParts()
    {
        if (car.Rows || car.Rear is not (Rear.Boot or Rear.Hatch or Rear.Engine or Rear.Deck)) return;
        AddPipes();
        if (car.Rear == Rear.Boot && car.Sporty && !car.Wing && car.TailKind != TailKind.Lip) AddLip();
    }

    /// <summary>How far back the tail stands at a share of its height.</summary>
    float TailAt(float up) => body.Wall(2, up).Z;

    /// <summary>As a share of the tail's height: where paint and dark edge meet.</summary>
    public static float PipeHeight(CarShape car) =>
        car is { Old: true, BrightWindows: true } ? 0.10f : car.Sporty || car.Rear == Rear.Engine ? 0.26f : 0.165f;

    /// <summary>Where they stand on either side, as shares of half the width, and how thick they are.</summary>
    public static (float[] Places, float Radius) PipesOf(CarShape car) => car.Exhaust switch
    {
        Exhaust.Pair => ([0.45f], 0.050f), Exhaust.Quad => ([0.41f, 0.52f], 0.042f), Exhaust.Middle => ([0.07f], 0.044f),
        Exhaust.Single => ([0.47f], 0.040f), _ => ([], 0),
    };

    /// <summary>They come out of the bumper, each in a dark opening: hanging free below it they would look like lost rings.</summary>
    void AddPipes()
    {
        var (places, radius) = PipesOf(car);
        if (places.Length == 0) return;
        bool single = car.Exhaust == Exhaust.Single;
        float room = (radius + 0.022f) / HalfWidth, up = PipeHeight(car);
        if (car is not { Old: true, BrightWindows: true })
        {
            string left = places[0] < room ? "0" : Percent(places[0] - room), right = Percent(places[^1] + room),
                high = Percent(up + (radius + 0.022f) / TailHeight);
            var line = Drawn($"{left},4 {right},4 {right},{high} {left},{high}", true, 0.045f);
            var opening = Inside(line, true);
            Soften(opening, line, 0.03f);
            var cut = wall.Cut(opening);
            model.Add(CarSlot.Trim, cut);
            model.Add(single ? CarSlot.Paint : CarSlot.Trim, cut.Mirrored());
        }
        foreach (float x in places)
            foreach (int hand in single ? (ReadOnlySpan<int>)[1] : [-1, 1])
                AddPipe(new(hand * HalfWidth * x, body.Bottom(car.Tail) + TailHeight * up, 0), radius, up);

        static string Percent(float share) => FormattableString.Invariant($"{share * 100:0.0}");
    }

    void AddPipe(Vector3 at, float radius, float up)
    {
        // It ends behind the edge above it, or that would hide half of the ring.
        float over = up + radius / TailHeight;
        var turn = Matrix4x4.CreateRotationY(MathF.PI / 2)
            * Matrix4x4.CreateTranslation(at with { Z = TailAt(over) + body.OutlineAt(over).SetbackAt(MathF.Abs(at.X), false) + 0.105f });
        model.Add(CarSlot.Mirror, Solids.Lathe(18, true, (radius - 0.010f, 0.05f), (radius - 0.009f, 0.127f), (radius - 0.003f, 0.131f),
            (radius, 0.124f), (radius, 0)).Turned(turn));
        model.Add(CarSlot.Gap, Solids.Lathe(12, false, (0.001f, 0.06f), (radius - 0.008f, 0.06f)).Turned(turn));
    }

    /// <summary>A small spoiler that follows the edge of the boot.</summary>
    void AddLip()
    {
        (float Back, float Up)[] profile = [(-0.13f, -0.010f), (-0.05f, 0.014f), (0.012f, 0.036f), (0.020f, 0.030f), (0.012f, -0.016f)];
        Vector3 At(float x, float part)
        {
            float z = body.TopOutline.Back + body.TopOutline.SetbackAt(MathF.Abs(x) * HalfWidth * 0.70f, false);
            int i = Math.Min((int)part, profile.Length - 2);
            float t = part - i, back = profile[i].Back + (profile[i + 1].Back - profile[i].Back) * t,
                up = profile[i].Up + (profile[i + 1].Up - profile[i].Up) * t;
            float fade = 1 - MathF.Pow(MathF.Abs(x), 6);
            return new(-x * HalfWidth * 0.70f, body.Top(x * HalfWidth * 0.70f, MathF.Max(z - back, body.TopOutline.Back)) + up * fade - 0.015f * (1 - fade), z - back);
        }
        model.Add(car.Stripes || car.TwoTone ? CarSlot.Gloss : CarSlot.Paint,
            Skin.Of(At, [.. Enumerable.Range(0, 17).Select(i => i / 8f - 1)], [0, 1, 2, 3, 4]).Reversed());
    }

    /// <summary>The maker's sign on nose and tail.</summary>
    void AddBadges()
    {
        if (car.Rows || car.Rear == Rear.Cargo) return;
        AddSign(0, car.Face.Badge / 100, FaceHeight);
        if (!IsNamed) AddSign(2, HasHollow && !IsPlateInBumper ? MathF.Max(StripTop + 0.05f / TailHeight, 0.72f) : MathF.Max(car.Face.TailPlate / 100 + 0.22f, 0.72f), TailHeight);
    }

    void AddSign(float turn, float up, float face)
    {
        float share = MakerSign.Radius / face;
        Vector3 low = body.Wall(turn, up - share), high = body.Wall(turn, MathF.Min(up + share, 1)), across = new(turn == 0 ? -1 : 1, 0, 0);
        MakerSign.Add(model, car.Maker, (low + high) / 2, across, Vector3.Normalize(high - low));
    }
}
