using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>A rim with spokes that grow out of its hub: three broad ones, thin bright ones in old cars, and slotted ones in sporty cars.</summary>
static class SteeringWheelBuilder
{
    const float Thick = GripHand.Rim, OldThick = 0.0145f, Cell = 0.0042f, Error = 0.0005f;

    /// <summary>How far the hub lies behind the rim.</summary>
    const float Deep = 0.014f;

    /// <summary>Round its own middle; it turns about z and leans with its column. Whoever holds it is at -z.</summary>
    public static CarModel Build(CarShape car)
    {
        CarModel model = new(CarPiece.Cabin);
        float radius = Seating.WheelRadius(car);
        AddRim(model, radius, car.Old);
        if (car.Old) AddOldSpokes(model, radius);
        else AddSpokes(model, radius, car.Dashboard);
        MakerSign.Add(model, car.Maker, new(0, 0, car.Old ? -0.011f : -0.0125f), Vector3.UnitX * 0.82f, Vector3.UnitY * 0.82f);
        return CabinBuilder.AsTrim(model, _ => 0);
    }

    /// <summary>Four pieces of leather, thicker where hands lie, sewn together along the inner side. In old cars it is thin and bare.</summary>
    static void AddRim(CarModel model, float radius, bool old)
    {
        const float grip = 0.0016f, from = 34, to = 124, groove = 1.1f;
        float thick = old ? OldThick : Thick;
        // Degrees from the top, the same on either side.
        float Thickness(float degrees)
        {
            if (old) return thick;
            float at = MathF.Abs(MathF.IEEERemainder(degrees, 360)), seam = MathF.Min(MathF.Abs(at - from), MathF.Abs(at - to));
            return thick + grip * Step(from, from + 10, at) * Step(to, to - 10, at) - 0.0016f * Step(groove, 0, seam);
        }
        Vector3 At(float degrees, float around, float over = 0)
        {
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            var (up, out_) = MathF.SinCos(around * MathF.PI / 180);
            float off = Thickness(degrees) + over;
            return new((radius + off * out_) * sin, (radius + off * out_) * cos, -off * up);
        }
        // It closes below, behind the lower spoke.
        float[] seams = old ? [] : [-to, -from, from, to], steps = [.. Enumerable.Range(-30, 61).Select(i => i * 6f)
            .Concat(seams.SelectMany(seam => (float[])[seam - groove, seam - groove / 2, seam, seam + groove / 2, seam + groove])).Distinct().Order()];
        model.Add(old ? CarSlot.Leather : CarSlot.Interior, Skin.Of((half, around) => At(half * 180, around * 180), [.. steps.Select(step => step / 180)], [.. Enumerable.Range(0, 17).Select(i => i / 8f)])
            .Map(p =>
            {
                float at = MathF.Abs(MathF.Atan2(p.Position.X, p.Position.Y)) * 180 / MathF.PI, seam = old ? 9 : MathF.Min(MathF.Abs(at - from), MathF.Abs(at - to));
                return p with { Chart = new(CabinBuilder.Shaded - 0.75f * Step(groove, 0, seam), 0) };
            }));
        if (old) return;
        // Threads that cross the seam on the side of the hub, where the driver sees them.
        Patch threads = new();
        for (float degrees = -178.5f; degrees < 180; degrees += 4)
        {
            if (seams.Any(seam => MathF.Abs(seam - degrees) < 3)) continue;
            SurfacePoint Thread(float along, float around) => new(At(degrees + along, around, 0.0005f), Vector3.Normalize(At(degrees, around, 0.01f) - At(degrees, around)));
            threads.Quad(Thread(0, 152), Thread(1.9f, 140), Thread(2.5f, 142), Thread(0.6f, 154));
        }
        model.Add(CarSlot.Lining, threads);
    }

    static void AddSpokes(CarModel model, float radius, Dashboard kind)
    {
        bool sporty = kind == Dashboard.Sporty;
        float end = radius - 0.006f;
        // Level spokes hang a little below the middle, as thumbs like them; the lower one is a fork.
        float Arms(Vector3 p)
        {
            float x = MathF.Abs(p.X), along = Math.Clamp((x - 0.03f) / (end - 0.03f), 0, 1), middle = -0.006f - 0.004f * along;
            float half = 0.029f - 0.016f * Step(0, 0.62f, along) + 0.011f * Step(0.72f, 1, along), deep = Deep * (1 - along * along) - 0.002f;
            return Both(Both(MathF.Abs(p.Y - middle) - half, MathF.Abs(p.Z - deep) - 0.0075f, 0.008f), x - end, 0.002f);
        }
        // The lower spoke is one flat plate with a slot, and widens into the rim.
        float Lower(Vector3 p)
        {
            float along = Math.Clamp((-p.Y - 0.03f) / (end - 0.03f), 0, 1), deep = Deep * (1 - along * along) - 0.002f, x = MathF.Abs(p.X);
            float half = 0.026f - 0.004f * Step(0, 0.5f, along) + 0.014f * Step(0.6f, 1, along);
            float plate = Both(Both(x - half, MathF.Abs(p.Z - deep) - 0.0062f, 0.006f), MathF.Max(p.Y, -p.Y - end), 0.002f);
            return Both(plate, 0.0085f - new Vector2(x, MathF.Max(0, MathF.Abs(p.Y + 0.64f * end) - 0.16f * end)).Length(), 0.004f);
        }
        float Body(Vector3 p)
        {
            float hub = sporty ? Ball(p, new(0, 0, 0.010f), new(0.060f, 0.060f, 0.026f)) : Box(p, new(0, -0.004f, 0.010f), new(0.066f, 0.054f, 0.021f), 0.020f);
            float d = Join(Join(hub, Arms(p), 0.014f), Lower(p), 0.012f);
            if (sporty)
                // Three holes in each arm.
                for (int i = 0; i < 3; i++) d = MathF.Max(d, 0.0075f - 0.0012f * i - new Vector2(MathF.Abs(p.X) - 0.088f - 0.022f * i, p.Y + 0.008f).Length());
            return d;
        }
        Vector3 low = new(-end - 0.004f, -end - 0.004f, -0.020f), high = new(end + 0.004f, 0.066f, 0.040f);
        var body = Simplifier.Thin([SurfaceNet.Build(Body, low, high, Cell, true)], 2600, Error)[0];
        // Bright arms in sporty cars.
        if (sporty) model.Add(CarSlot.Accent, body.Cut(p => MathF.Max(0.064f - new Vector2(p.Position.X, p.Position.Y).Length(), -0.045f - p.Position.Y)));
        else
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                // Two rows of buttons on a dark panel.
                model.Add(CarSlot.Gloss, Solids.Box(new(side * 0.084f, -0.007f, 0.0012f), new(0.036f, 0.030f, 0.010f), 0.004f, Matrix4x4.CreateRotationY(side * 0.10f)));
                foreach (int row in (ReadOnlySpan<int>)[-1, 1])
                    model.Add(CarSlot.Lining, Solids.Box(new(side * 0.084f, -0.007f + row * 0.0068f, -0.0042f), new(0.012f, 0.0022f, 0.0012f), 0.0004f, Matrix4x4.CreateRotationY(side * 0.10f)));
            }
        }
        // The cushion in the middle is a part of its own.
        float Cushion(SurfacePoint p) => sporty ? new Vector2(p.Position.X, p.Position.Y).Length() - 0.047f : Box(p.Position with { Z = 0 }, new(0, -0.003f, 0), new(0.053f, 0.044f, 1), 0.016f);
        body.Refine(p => p.Position.Z < 0.012f && MathF.Abs(Cushion(p)) < 0.006f, 0.004f);
        model.Add(CarSlot.Gap, body.CutLine(Cushion, 0.0016f, p => p.Position.Z - 0.012f));
        model.Add(CarSlot.Interior, body);
    }

    /// <summary>Three bright bars and a horn button.</summary>
    static void AddOldSpokes(CarModel model, float radius)
    {
        model.Add(CarSlot.Leather, Solids.Lathe(30, true, (0.001f, 0.011f), (0.030f, 0.009f), (0.044f, 0.002f), (0.048f, -0.010f), (0.040f, -0.020f)).Turned(CabinBuilder.ToDriver));
        model.Add(CarSlot.Chrome, Solids.Lathe(30, true, (0.046f, 0.001f), (0.050f, 0.002f), (0.053f, -0.003f), (0.050f, -0.010f)).Turned(CabinBuilder.ToDriver));
        foreach (float angle in (ReadOnlySpan<float>)[97, 180, 263])
        {
            var turn = Matrix4x4.CreateRotationZ(angle * MathF.PI / 180);
            foreach (float beside in (ReadOnlySpan<float>)[-0.009f, 0.009f])
                model.Add(CarSlot.Chrome, Solids.Pebble(new(beside, (radius + 0.035f) / 2, 0.004f), new(0.0075f, radius - 0.035f, 0.0075f), 4, 10, 8)
                    .Turned(turn));
        }
    }
}
