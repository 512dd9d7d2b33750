using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

sealed partial class CarBuilder
{
    float FaceHeight => body.Shoulder(car.Nose) - body.Bottom(car.Nose);
    float TailHeight => body.Shoulder(car.Tail) - body.Bottom(car.Tail);
    float HalfWidth => car.Width / 2;

    /// <summary>Of the years of bright bumpers.</summary>
    bool IsClassic => car is { Old: true, BrightWindows: true, Rear: Rear.Boot };

    /// <summary>How a point of the wall lies in a drawing of the nose or of the tail.</summary>
    Vector2 OnFace(SurfacePoint p) => new(p.Chart.X, p.Chart.Y * FaceHeight);
    Vector2 OnTail(SurfacePoint p) => new(body.Girth - p.Chart.X, p.Chart.Y * TailHeight);

    Contour Drawn(string path, bool tail, float round) => new(path, new(HalfWidth, tail ? TailHeight : FaceHeight), round);

    Region Inside(Contour line, bool tail) => tail
        ? p => p.Chart.X < body.Girth / 2 ? 1 : line.Distance(OnTail(p))
        : p => p.Chart.X > body.Girth / 2 ? 1 : line.Distance(OnFace(p));

    /// <summary>Finer triangles along a drawn line; those of a thin strip must be thinner than it.</summary>
    void Soften(Region region, Contour line, float size)
    {
        size = MathF.Min(size, (line.High - line.Low) * 0.6f);
        for (float step = MathF.Max(size, 0.04f); ; step = MathF.Max(step / 2, size))
        {
            wall.Refine(p => MathF.Abs(region(p)) < step * 1.2f, step);
            if (step == size) break;
        }
    }

    /// <summary>Cuts a hole for those who stand near; from farther off there is paint, on which flat pieces lie.</summary>
    Patch Open(Region region, List<(SurfacePoint, SurfacePoint)>? rim = null)
    {
        var hole = wall.Cut(region, rim);
        model.SeenFrom = SeenFrom.Afar;
        model.AddBothSides(CarSlot.Paint, hole);
        model.SeenFrom = SeenFrom.Near;
        return hole;
    }

    /// <summary>A copy of the wall within a line, and a little beyond it.</summary>
    Patch Laid(Region region, Contour line, float beyond)
    {
        float size = Math.Clamp((line.High - line.Low) * 0.5f, 0.02f, 0.05f);
        var piece = new Patch().Add(wall).Cut(p => region(p) - 0.15f);
        piece.Refine(p => MathF.Abs(region(p)) < 0.1f, 0.08f);
        piece.Refine(p => MathF.Abs(region(p) - beyond) < size * 1.2f, size);
        return piece.Cut(p => region(p) - beyond);
    }

    static Patch Sunk(Patch piece, float depth) => piece.Map(p => p.Moved(p.Normal * -depth));

    void AddFront()
    {
        if (IsClassic) AddPanel(new("0,13 112,13 112,25 0,25", CarSlot.Chrome, 0.035f), tail: false);
        if (near && car.Rear == Rear.Engine) AddSplitter();
        AddHeadLamp(car.Face.Lamp);
        if (car.Face.Second is { } second) AddHeadLamp(second);
        foreach (var intake in car.Face.Intakes) AddIntake(intake);
        if (car.HoodVents) AddHoodVents();
    }

    /// <summary>A dark blade under the nose of low cars.</summary>
    void AddSplitter()
    {
        const float end = 0.58f;
        (float Out, float Up)[] profile = [(-0.08f, -0.006f), (0.050f, 0), (0.046f, 0.012f), (-0.05f, 0.024f)];
        Vector3 At(float turn, float part)
        {
            Vector3 foot = body.Wall(turn, 0.05f), along = body.Wall(turn + 0.01f, 0.05f) - body.Wall(MathF.Max(turn - 0.01f, 0), 0.05f);
            var outwards = turn == 0 ? Vector3.UnitZ : Vector3.Normalize(new(-along.Z, 0, along.X));
            var (by, up) = profile[(int)part];
            return foot + outwards * (by - 0.05f * MathF.Pow(turn / end, 6)) + new Vector3(0, up, 0);
        }
        model.AddBothSides(CarSlot.Trim, Skin.Of(At, [.. Enumerable.Range(0, 25).Select(i => end * i / 24)], [0, 1, 2, 3]));
    }

    void AddRear()
    {
        if (car.Rear == Rear.Engine) AddSideIntake();
        AddHollow();
        if (near && car.Rear == Rear.Bed) AddGate();
        else if (near && IsNamed) AddName(wall);
        AddTailLamps();
        AddBumper();
    }

    void AddPanel(Panel panel, bool tail = true)
    {
        var line = Drawn(panel.Path, tail, panel.Round);
        var region = Inside(line, tail);
        if (near) Soften(region, line, 0.04f);
        List<(SurfacePoint, SurfacePoint)> rim = [];
        var piece = wall.Cut(region, rim);
        if (piece.Points.Count == 0) return;
        float Up(SurfacePoint p) => (tail ? OnTail(p) : OnFace(p)).Y;
        float low = piece.Points.Min(Up), high = piece.Points.Max(Up);
        if (panel.Proud <= 0) model.AddBothSides(panel.Slot, Sunk(piece, -panel.Proud));
        else model.AddBothSides(panel.Slot, piece.Map(p => new(Out(p), Vector3.Normalize(p.Normal + new Vector3(0, Bulge(p), 0)), p.Chart)));
        if (panel.Proud != 0 && near)
            model.AddBothSides(panel.Slot, panel.Proud > 0 ? rim.Walls(Out).Reversed() : rim.Walls(p => p.Position + p.Normal * panel.Proud));

        // What stands out is no wider than the body: round the corners it runs into the sides. Rounded, it mirrors the sky above and the road below.
        Vector3 Out(SurfacePoint p) => p.Position + new Vector3(0, 0, panel.Proud * p.Normal.Z * MathF.Abs(p.Normal.Z));
        float Bulge(SurfacePoint p) => (2 * (Up(p) - low) / (high - low) - 1) * 1.1f;
    }

    void AddIntake(Intake intake)
    {
        var line = Drawn(intake.Path, false, intake.Round);
        var region = Inside(line, false);
        model.SeenFrom = SeenFrom.Afar;
        // The number plate stands a little farther out.
        var flat = Sunk(Laid(region, line, intake.Framed ? 0.014f : 0.004f), -FlatStep);
        var dark = intake.Framed ? flat.Cut(p => region(p) + 0.004f) : flat;
        if (near) AddMesh(dark, intake with { Step = intake.Step * 2 }, -0.003f);
        model.AddBothSides(CarSlot.Gap, dark);
        if (intake.Framed) model.AddBothSides(CarSlot.Chrome, flat);
        model.SeenFrom = SeenFrom.Any;
        if (!near) return;
        Soften(region, line, 0.03f);
        List<(SurfacePoint, SurfacePoint)> rim = [];
        var hole = Open(region, rim);
        // The frame comes second: two cuts along one line would leave gaps in the step.
        if (intake.Framed) model.AddBothSides(CarSlot.BrightLine, wall.Cut(p => region(p) - 0.012f));
        AddMesh(hole, intake, 0.016f);
        model.AddBothSides(CarSlot.Gap, Sunk(hole, 0.07f));
        model.AddBothSides(CarSlot.Trim, rim.Walls(p => p.Position - p.Normal * 0.07f));
        model.SeenFrom = SeenFrom.Any;
    }

    void AddMesh(Patch hole, Intake intake, float deep)
    {
        float step = intake.Step;
        switch (intake.Mesh)
        {
            case Mesh.Bars: Cross(p => OnFace(p).Y, step, step * 0.42f, intake.Framed ? CarSlot.Chrome : CarSlot.Trim); break;
            case Mesh.Uprights: Cross(p => OnFace(p).X + step / 2, step, step * 0.36f, intake.Framed ? CarSlot.Chrome : CarSlot.Trim); break;
            case Mesh.Diamonds:
                Cross(p => OnFace(p).X * 0.6f + OnFace(p).Y, step, step * 0.22f, CarSlot.Trim);
                Cross(p => 3 - OnFace(p).X * 0.6f + OnFace(p).Y, step, step * 0.22f, CarSlot.Trim);
                break;
        }

        void Cross(Func<SurfacePoint, float> along, float step, float thick, CarSlot slot)
        {
            Patch left = new Patch().Add(hole), bars = new();
            if (left.Points.Count == 0) return;
            float first = MathF.Floor(left.Points.Min(along) / step) * step, last = left.Points.Max(along);
            for (float at = first; at < last; at += step)
            {
                float low = at;
                bars.Add(left.Cut(p => along(p) - low - thick));
                left.Cut(p => along(p) - low - step);
            }
            model.AddBothSides(slot, Sunk(bars, deep));
        }
    }
}
