using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

// What is right before the driver's eyes.
partial class CabinBuilder
{
    /// <summary>Height of the middle of the strip with the vents, below the dashboard's top.</summary>
    const float Inlay = -0.101f;

    /// <summary>How far behind the padding the strip lies.</summary>
    const float Recess = 0.013f;

    /// <summary>A lathe turns about x; knobs, vents and the steering wheel look at the driver.</summary>
    public static readonly Matrix4x4 ToDriver = Matrix4x4.CreateRotationY(MathF.PI / 2);

    // Side views, each from above: behind the face, and below the top.
    static readonly (float Z, float Y)[] below =
        [(0.024f, -0.1335f), (0.010f, -0.1345f), (0.004f, -0.139f), (0.002f, -0.148f), (0.004f, -0.18f), (0.012f, -0.24f), (0.020f, -0.272f), (0.032f, -0.287f), (0.054f, -0.294f)];
    static readonly (float Z, float Y)[] foot = [(0.048f, -0.290f), (0.075f, -0.318f), (0.13f, -0.37f)];
    static readonly Curve panel = new([.. below[2..8].Select(point => (-point.Y, point.Z))]);

    static void AddDashboard(CarModel model, CarShape car, Seating at, float half)
    {
        float top = at.DashTop, left = at.SteeringWheel.X;
        // It ends where the windscreen bends back to the doors, and its ends bend towards the driver.
        var glass = new CabinForm(car, new(car)).OutlineAt(0);
        Vector3 On(float x, float y, float behind, float bent = 1) => new(x * half, top + y, MathF.Min(at.Dash + behind - 0.035f * x * x * bent,
            glass.Front - glass.SetbackAt(MathF.Abs(x * half), true) - 0.06f));
        (float Z, float Y)[] pad =
        [
            (car.CowlZ - 0.06f - at.Dash, -0.030f), (0.12f, 0.004f), (0.035f, 0.002f), (0.010f, -0.008f), (0.001f, -0.025f), (0, -0.050f), (0.003f, -0.062f), (0.012f, -0.067f),
            (0.024f, -0.068f),
        ];
        float hood = car.Dashboard == Dashboard.Wide ? 0 : car.Dashboard == Dashboard.Sporty ? 0.080f : 0.066f;
        float Dark(Vector3 p)
        {
            float y = p.Y - top, x = MathF.Abs(p.X) / half, z = p.Z - at.Dash;
            float dark = 0.50f * Distances.Step(0.78f, 1, x) + 0.60f * Distances.Step(-0.19f, -0.30f, y) + 0.30f * Distances.Step(0.10f, 0.24f, z);
            // Round the column, between the seats, and where the hood stands on the padding.
            dark += 0.30f * Distances.Step(0.20f, 0.05f, MathF.Abs(p.X - left)) * Distances.Step(-0.12f, -0.2f, y);
            if (hood > 0 && y > -0.06f) dark += 0.55f * Distances.Step(0.045f, 0, MathF.Max(MathF.Abs(p.X - left) - 0.19f, z - 0.17f));
            if (y is < -0.065f and > -0.1342f) dark += 0.30f + 0.35f * Distances.Step(0.016f, 0.033f, MathF.Abs(y - Inlay));
            return Math.Clamp(dark, 0, 0.88f);
        }
        Patch Lit(Patch patch) => patch.Map(p => p with { Chart = new(Shaded - Dark(p.Position), 0) });
        float[] across = [.. Enumerable.Range(0, 37).Select(i => i / 18f - 1)];
        Patch Sheet((float Z, float Y)[] side, int parts, bool bends = false)
        {
            var (z, y) = Along(side);
            return Lit(Skin.Of((x, part) => On(x, y.At(part), z.At(part), bends ? Math.Clamp(part - 0.5f, 0, 1) : 1), across,
                [.. Enumerable.Range(0, (side.Length - 1) * parts + 1).Select(i => (float)i / parts)]));
        }
        model.Add(CarSlot.Interior, Sheet(pad, 2, true));
        model.Add(CarSlot.Accent, Sheet([(Recess, -0.066f), (Recess, -0.136f)], 4));
        model.Add(CarSlot.Leather, Sheet(below, 2));
        model.Add(CarSlot.Interior, Sheet(foot, 2));
        // Its ends show when a door is open.
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            Patch cap = new();
            SurfacePoint At(Vector3 p) => new(p, new(end, 0, 0));
            (float Z, float Y)[] round = [.. pad, .. below, .. foot];
            for (int i = 0; i + 1 < round.Length; i++)
                cap.Add(At(On(end, round[i].Y, round[i].Z)), At(On(end, round[i + 1].Y, round[i + 1].Z)), At(On(end, -0.2f, 0.2f)));
            model.Add(CarSlot.Interior, cap);
            model.Add(CarSlot.Interior, cap.Reversed());
        }
        AddVents(model, car, half, On);
        AddKnobs(model, On(0.03f / half, -0.186f, panel.At(0.186f) + 0.003f), car.Old);
        AddGloveBox(model, On, Lit);
        AddSeams(model, pad, On);

        const float lean = CarForm.DialLean * MathF.PI / 180;
        model.Add(CarSlot.Dials, Picture(new(at.Dials, new(0.155f, 0.058f), lean)));
        if (car.Dashboard == Dashboard.Wide)
        {
            // One sheet of glass from the driver's door to beyond the middle.
            float from = left - 0.185f, to = 0.30f;
            model.Add(CarSlot.Gloss, Solids.Box(new((from + to) / 2, at.Dials.Y, at.Dials.Z + 0.019f), new(to - from, 0.140f, 0.03f), 0.010f,
                Matrix4x4.CreateRotationX(lean)));
            model.Add(CarSlot.Screen, Picture(ScreenOf(car)!.Value));
            return;
        }
        AddHood(model, new(left, top, at.Dash), hood);
        model.Add(CarSlot.Gloss, Solids.Box(at.Dials + new Vector3(0, 0, 0.019f), new(0.33f, 0.132f, 0.03f), 0.012f,
            Matrix4x4.CreateRotationX(lean)));
        if (car.Old) return;
        var screen = ScreenOf(car)!.Value;
        // Its glass lies in a housing with a round edge, which stands out of the dashboard.
        var leans = Matrix4x4.CreateRotationX(screen.Lean);
        Vector3 Behind(float deep) => screen.Middle + Vector3.TransformNormal(new(0, 0, deep), leans);
        model.Add(CarSlot.Interior, Solids.Box(Behind(0.0215f), new(0.286f, 0.170f, 0.040f), 0.011f, leans));
        model.Add(CarSlot.Gloss, Solids.Box(Behind(0.0055f), new(0.264f, 0.148f, 0.009f), 0.003f, leans));
        model.Add(CarSlot.Screen, Picture(screen));
    }

    /// <summary>Arches over the driver's dials and keeps the sun off them; its lip is turned down.</summary>
    static void AddHood(CarModel model, Vector3 at, float high)
    {
        const float wide = 0.188f, front = -0.030f, back = 0.20f, low = -0.03f;
        static float Arch(float x) => MathF.Pow(MathF.Max(0, 1 - MathF.Pow(MathF.Abs(x), 4.5f)), 1 / 4.5f);
        Vector3 Place(float x, float along, float inside)
        {
            float rise = Distances.Step(-0.1f, 0.62f, along) * (1 - 0.06f * along);
            return at + new Vector3(x * (wide - inside), low + (high - low - inside) * Arch(x) * rise, float.Lerp(back, front + 0.035f * MathF.Abs(x * x * x), along));
        }
        // More points where it bends down to the sides.
        float[] across = [.. Enumerable.Range(0, 29).Select(i => MathF.Sin((i / 14f - 1) * MathF.PI / 2))], along = [0, 0.15f, 0.3f, 0.45f, 0.6f, 0.8f, 0.94f, 1];
        model.Add(CarSlot.Interior, Skin.Of((x, part) => Place(x, part, 0), across, along));
        model.Add(CarSlot.Interior, Skin.Of((x, part) => Place(x, 1, part * 0.009f) - new Vector3(0, 0, 0.003f * MathF.Sin(part * MathF.PI)), across, [0, 0.25f, 0.5f, 0.75f, 1]));
        model.Add(CarSlot.Interior, Skin.Of((x, part) => Place(x, 1 - part, 0.009f), across, [0, 0.3f, 0.6f]).Map(p => p with { Chart = new(Shaded - 0.7f, 0) }));
    }

    /// <summary>Smoothly from point to point of a side view.</summary>
    static (Curve Z, Curve Y) Along((float Z, float Y)[] side) =>
        (new([.. side.Select((point, i) => ((float)i, point.Z))]), new([.. side.Select((point, i) => ((float)i, point.Y))]));

    delegate Vector3 Facade(float x, float y, float behind, float bent = 1);

    static void AddVents(CarModel model, CarShape car, float half, Facade on)
    {
        // Those in the middle stand clear of the screen.
        float[] middle = ScreenOf(car) is null ? [-0.13f, 0.13f] : car.Dashboard == Dashboard.Wide ? [0.37f] : [0.215f];
        foreach (float x in (float[])[-half + 0.10f, .. middle, half - 0.10f])
        {
            if (car.Dashboard == Dashboard.Sporty)
            {
                AddRoundVent(model, on(x / half, Inlay, 0.003f));
                continue;
            }
            // Each is a dark box behind a frame, with tilted slats and a tab to turn them.
            var turn = Matrix4x4.CreateRotationY(MathF.Atan(0.07f * x / (half * half)));
            void Put(CarSlot slot, float aside, float up, float behind, Vector3 size, float round, float tilt = 0) => model.Add(slot,
                Solids.Box(on(x / half, Inlay + up, Recess + behind) + Vector3.TransformNormal(new(aside, 0, 0), turn), size, round, Matrix4x4.CreateRotationX(tilt) * turn));
            Put(CarSlot.Gap, 0, 0, 0.001f, new(0.122f, 0.050f, 0.006f), 0.001f);
            foreach (int slat in (ReadOnlySpan<int>)[-3, -1, 1, 3]) Put(CarSlot.Interior, 0, slat * 0.0057f, -0.004f, new(0.120f, 0.0032f, 0.013f), 0.0012f, 0.35f);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Put(CarSlot.Accent, 0, side * 0.0255f, -0.003f, new(0.129f, 0.0036f, 0.012f), 0.0016f);
                Put(CarSlot.Accent, side * 0.0630f, 0, -0.003f, new(0.0036f, 0.0546f, 0.012f), 0.0016f);
            }
            Put(CarSlot.Chrome, 0, 0, -0.010f, new(0.012f, 0.016f, 0.008f), 0.002f);
        }
    }

    /// <summary>Its padded lid stands out of the panel, throws a soft shade round it, and has a pull on the driver's side.</summary>
    static void AddGloveBox(CarModel model, Facade on, Func<Patch, Patch> lit)
    {
        const float left = 0.33f, right = 0.88f, over = -0.154f, under = -0.264f, high = 0.0125f, round = 0.016f, shade = 0.010f;
        // What turns away from the driver is wider, so that he sees it even.
        static float Inside(float x, float y) => MathF.Min(MathF.Min(x - left, right - x) * 0.7f, MathF.Min(over - y, y - under));
        Patch Face(float beyond, float[] edge, Func<float, float> height, Func<float, float, float> dark)
        {
            float l = left - beyond / 0.7f, r = right + beyond / 0.7f, o = over + beyond, u = under - beyond;
            float[] Steps(float from, float to, float wide, int inner) => [.. edge.Select(e => from + e * wide), .. Enumerable.Range(1, inner).Select(i => float.Lerp(from + edge[^1] * wide,
                to - edge[^1] * wide, i / (inner + 1f))), .. edge.Reverse().Select(e => to - e * wide)];
            return lit(Skin.Of((x, y) => on(x, -y, panel.At(y) - height(Inside(x, -y))), Steps(l, r, 1 / 0.7f, 8), Steps(-o, -u, 1, 3)))
                .Map(p => p with { Chart = new(MathF.Max(p.Chart.X - dark(p.Position.X, p.Position.Y), Shaded - 0.93f), 0) });
        }
        float top = on(0, 0, 0).Y, half = on(1, 0, 0).X;
        float Dark(float x, float y, float from, float to) => 0.85f * MathF.Pow(Distances.Step(from, to, Inside(x / half, y - top)), 2);
        // It lies clear of the panel, whose triangles are larger.
        model.Add(CarSlot.Leather, Face(shade, [0, 0.003f, 0.006f, 0.008f, 0.010f, 0.012f], _ => 0.0028f, (x, y) => Dark(x, y, -shade, 0)));
        model.Add(CarSlot.Leather, Face(0, [0, 0.0010f, 0.0025f, 0.005f, 0.008f, 0.012f, round], edge => high - MathF.Pow(1 - Math.Clamp(edge / round, 0, 1), 2.4f) * (high - 0.0030f),
            (x, y) => Dark(x, y, 0.0035f, 0)));
        float middle = left + 0.145f, low = over - 0.026f;
        var turn = Matrix4x4.CreateRotationY(MathF.Atan(0.07f * middle / half));
        float front = panel.At(-low) - high;
        model.Add(CarSlot.Gap, Solids.Box(on(middle, low, front), new(0.108f, 0.024f, 0.0040f), 0.0019f, turn));
        model.Add(CarSlot.Chrome, Solids.Box(on(middle, low + 0.003f, front - 0.0040f), new(0.096f, 0.0100f, 0.006f), 0.0028f, turn));
    }

    /// <summary>Threads on both sides of the seam where the padded top begins, and air for the windscreen.</summary>
    static void AddSeams(CarModel model, (float Z, float Y)[] pad, Facade on)
    {
        var (z, y) = Along(pad);
        Vector3 Face(float x, float part) => on(x, y.At(part), z.At(part), Math.Clamp(part - 0.5f, 0, 1));
        Lay(CarSlot.Gap, -0.94f, 0.94f, 2.50f, 2.60f, 40);
        foreach (float part in (ReadOnlySpan<float>)[2.28f, 2.78f])
            for (float x = -0.93f; x < 0.92f; x += 0.020f) Lay(CarSlot.Lining, x, x + 0.012f, part, part + 0.055f);
        foreach (int hand in (ReadOnlySpan<int>)[-1, 1]) Lay(CarSlot.Gap, hand * 0.45f - 0.33f, hand * 0.45f + 0.33f, 0.60f, 0.74f, 24);

        void Lay(CarSlot slot, float from, float to, float up, float down, int steps = 1)
        {
            SurfacePoint At(float x, float part)
            {
                const float step = 0.02f;
                var normal = Vector3.Normalize(Vector3.Cross(Face(x + step, part) - Face(x - step, part), Face(x, part + step) - Face(x, part - step)));
                return new(Face(x, part) + normal * 0.0016f, normal);
            }
            Patch patch = new();
            for (int i = 0; i < steps; i++)
            {
                float x0 = float.Lerp(from, to, (float)i / steps), x1 = float.Lerp(from, to, (i + 1f) / steps);
                patch.Quad(At(x0, up), At(x1, up), At(x1, down), At(x0, down));
            }
            model.Add(slot, patch);
        }
    }

    /// <summary>The one in the middle of the dashboard; old cars have none.</summary>
    public static CarScreen? ScreenOf(CarShape car)
    {
        if (car.Rear is Rear.FreeWheels or Rear.Track || car.Old && car.Dashboard != Dashboard.Wide) return null;
        Seating at = new(car);
        return car.Dashboard == Dashboard.Wide ? new(at.Dials with { X = 0.09f }, new(0.190f, 0.058f), CarForm.DialLean * MathF.PI / 180)
            : new(new(0, at.DashTop + (car.Dashboard == Dashboard.Sporty ? -0.005f : 0.015f), at.Dash - 0.0075f), new(0.128f, 0.070f), 0.16f);
    }

    /// <summary>For warmth and air, on a dark panel; in old cars for the radio.</summary>
    static void AddKnobs(CarModel model, Vector3 at, bool old)
    {
        model.Add(CarSlot.Gloss, Solids.Box(at, new(0.25f, 0.056f, 0.016f), 0.006f));
        foreach (int place in old ? (ReadOnlySpan<int>)[-1, 1] : [-1, 0, 1])
        {
            var to = at + new Vector3(place * 0.083f, 0, -0.008f);
            model.Add(CarSlot.Chrome, Solids.Lathe(20, false, (0.020f, 0.006f), (0.0235f, 0.006f), (0.0245f, 0)).Turned(ToDriver).Moved(to));
            model.Add(CarSlot.Interior, Solids.Lathe(20, false, (0.001f, 0.020f), (0.0185f, 0.019f), (0.0205f, 0)).Turned(ToDriver).Moved(to));
            model.Add(CarSlot.Lining, Solids.Box(to + new Vector3(0, 0.010f, -0.0205f), new(0.0025f, 0.013f, 0.002f), 0.0005f));
        }
        if (old) return;
        for (int i = -1; i < 2; i += 2)
            foreach (int row in (ReadOnlySpan<int>)[-1, 0, 1])
                model.Add(CarSlot.Accent, Solids.Box(at + new Vector3(i * 0.0415f, row * 0.013f, -0.009f), new(0.020f, 0.007f, 0.004f), 0.001f));
    }

    /// <summary>A ring that turns, with a dark hole and one slat.</summary>
    static void AddRoundVent(CarModel model, Vector3 at)
    {
        model.Add(CarSlot.Accent, Solids.Lathe(20, true, (0.036f, -0.004f), (0.036f, 0.012f), (0.044f, 0.012f), (0.046f, -0.004f)).Turned(ToDriver).Moved(at));
        model.Add(CarSlot.Gap, Solids.Lathe(20, false, (0.001f, 0.004f), (0.037f, 0.004f)).Turned(ToDriver).Moved(at));
        model.Add(CarSlot.Chrome, Solids.Box(at - new Vector3(0, 0, 0.007f), new(0.070f, 0.005f, 0.006f), 0.002f));
    }

    /// <summary>A lit picture that leans away from the eye.</summary>
    static Patch Picture(CarScreen screen)
    {
        var turn = Matrix4x4.CreateRotationX(screen.Lean) * Matrix4x4.CreateTranslation(screen.Middle);
        Patch patch = new();
        SurfacePoint At(float x, float y) =>
            new(Vector3.Transform(new(x * screen.Half.X, y * screen.Half.Y, 0), turn), Vector3.TransformNormal(-Vector3.UnitZ, turn), new((1 + x) / 2, (1 - y) / 2));
        patch.Quad(At(1, -1), At(-1, -1), At(-1, 1), At(1, 1));
        return patch;
    }
}
