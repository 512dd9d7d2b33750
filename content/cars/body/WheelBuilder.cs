using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Tyre and rim round the origin, their face towards +x.</summary>
static class WheelBuilder
{
    const float Lip = 0.012f;

    /// <summary>How far the tread ends before the wall of the tyre: with sharp corners a wheel seen from behind is a box.</summary>
    const float Shoulder = 0.044f;

    public static CarModel Build(CarShape car, bool near)
    {
        CarModel model = new(CarPiece.Wheel);
        if (car.Rear == Rear.Track) return model;
        float radius = car.WheelRadius, rim = radius * car.RimShare, half = car.TyreWidth / 2;
        AddTyre(model, radius, rim, half, near);
        model.Add(CarSlot.Gap, Back(near ? 30 : 8, rim, half));
        if (car.WhiteWalls)
            model.Add(CarSlot.WhiteWall, Solids.Lathe(near ? 36 : 14, true, (rim + 0.004f, half + 0.004f), (rim + (radius - rim) * 0.30f, half + 0.010f),
                (rim + (radius - rim) * 0.56f, half + 0.009f)));
        if (!near)
        {
            AddStar(model, car, rim, half);
            return model;
        }
        // The edge of the rim, and the dark barrel behind the spokes.
        model.Add(CarSlot.Rim, Solids.Lathe(36, true, (rim - 0.026f, half - car.Rim.Deep - 0.018f), (rim - 0.017f, half - car.Rim.Deep),
            (rim - 0.013f, half - Lip), (rim - 0.004f, half - 0.004f), (rim + 0.004f, half - 0.008f)));
        model.Add(CarSlot.Trim, Solids.Lathe(30, false, (rim - 0.045f, -half), (rim - 0.024f, half - car.Rim.Deep - 0.016f)));
        AddDisc(model, car);
        RimBuilder.Add(model, car.Rim, rim - 0.020f, half - car.Rim.Deep - 0.004f);
        return model;
    }

    /// <summary>The rim of a car across the square: a bright edge, and on a dark ground as many spokes as one can still tell apart.</summary>
    static void AddStar(CarModel model, CarShape car, float rim, float half)
    {
        const int sides = 12;
        float face = half - 0.030f, reach = rim - 0.022f;
        model.Add(CarSlot.Rim, Solids.Lathe(sides, false, (reach, half - 0.024f), (rim + 0.004f, half - 0.002f)));
        Patch ground = new(), star = new();
        SurfacePoint At(float x, float out_, float turn)
        {
            var (sin, cos) = MathF.SinCos(turn);
            return new(new(x, out_ * cos, out_ * sin), Vector3.UnitX);
        }
        for (int i = 0; i < sides; i++)
            ground.Add(At(face, 0, 0), At(face, reach, i * MathF.Tau / sides), At(face, reach, (i + 1) * MathF.Tau / sides));
        model.Add(CarSlot.Trim, ground);
        int spokes = car.Rim.Count > 8 ? (car.Rim.Count + 1) / 2 : car.Rim.Count;
        float wide = 0.16f * MathF.Tau / spokes;
        for (int i = 0; i < spokes; i++)
        {
            float turn = i * MathF.Tau / spokes;
            SurfacePoint Inner(float aside) => At(half - 0.024f, 0.04f, turn + aside);
            SurfacePoint Outer(float aside) => At(half - 0.018f, reach + 0.004f, turn + aside);
            star.Quad(Inner(-MathF.PI / 2), Outer(-wide), Outer(wide), Inner(MathF.PI / 2));
        }
        model.Add(CarSlot.Rim, star);
    }

    /// <summary>For cars some steps away. Thinned from the near one, its spokes would be crumpled.</summary>
    public static CarModel Middle(CarShape car)
    {
        CarModel model = new(CarPiece.Wheel);
        if (car.Rear == Rear.Track) return model;
        float radius = car.WheelRadius, rim = radius * car.RimShare, half = car.TyreWidth / 2, wall = radius - rim, face = half - car.Rim.Deep;
        model.Add(CarSlot.Tyre, Solids.Lathe(20, true, (rim - 0.002f, half - 0.010f), (rim + wall * 0.40f, half + 0.007f),
            (radius - 0.007f, half - 0.014f), (radius, half - 0.034f), (radius, 0.034f - half), (rim, -half)));
        if (car.WhiteWalls)
            model.Add(CarSlot.WhiteWall, Solids.Lathe(20, true, (rim + 0.004f, half + 0.006f), (rim + wall * 0.56f, half + 0.012f)));
        model.Add(CarSlot.Rim, Solids.Lathe(20, true, (rim - 0.026f, face - 0.018f), (rim - 0.013f, half - Lip), (rim + 0.004f, half - 0.006f)));
        model.Add(CarSlot.Trim, Solids.Lathe(16, false, (0.01f, face - 0.060f), (rim - 0.022f, face - 0.022f)));
        RimBuilder.Add(model, car.Rim, rim - 0.020f, face - 0.004f, plain: true);
        model.Add(CarSlot.Gap, Back(20, rim, half));
        return model;
    }

    /// <summary>From this number on a chart tells the shader how dark a thing that turns fast is there.</summary>
    const float Whirls = 16;

    /// <summary>As one sees it while it turns fast: its spokes melt into one another.</summary>
    public static CarModel Spun(CarShape car) => Spun(car, car.Rim.Dark ? CarSlot.DarkRim : CarSlot.Rim, car.Rim.Count, car.Rim.Deep);

    public static CarModel Spun(CarShape car, CarSlot slot, int spokes, float deep)
    {
        CarModel model = new(CarPiece.Wheel);
        if (car.Rear == Rear.Track) return model;
        float radius = car.WheelRadius, rim = radius * car.RimShare, half = car.TyreWidth / 2, wall = radius - rim, face = half - deep - 0.004f, reach = rim - 0.018f;
        model.Add(CarSlot.Tyre, Solids.Lathe(32, true, (rim - 0.002f, half - 0.010f), (rim + wall * 0.40f, half + 0.007f),
            (radius - 0.007f, half - 0.014f), (radius, half - 0.034f), (radius, 0.034f - half), (rim, -half)));
        if (car.WhiteWalls)
            model.Add(CarSlot.WhiteWall, Solids.Lathe(32, true, (rim + 0.004f, half + 0.006f), (rim + wall * 0.56f, half + 0.012f)));
        model.Add(slot, Solids.Lathe(32, true, (rim - 0.022f, face - 0.010f), (rim - 0.013f, half - Lip), (rim + 0.004f, half - 0.006f)));
        model.Add(CarSlot.Gap, Back(32, rim, half));
        const float hub = 0.062f;
        model.Add(slot, Solids.Lathe(20, true, (0.001f, face - 0.014f), (hub * 0.8f, face - 0.018f), (hub, face - 0.030f)));
        // How dark it is where a spoke comes by, and between two of them: the farther out, the wider apart they are.
        (float Radius, float X, float Shade, float Between)[] rings = [(hub, face - 0.030f, 0.25f, 0.25f), (float.Lerp(hub, reach, 0.3f), face - 0.024f, 0.42f, 0.62f),
            (float.Lerp(hub, reach, 0.7f), face - 0.014f, 0.56f, 0.78f), (reach, face - 0.008f, 0.50f, 0.74f)];
        Patch melted = new();
        for (int i = 0; i + 1 < rings.Length; i++)
            for (int s = 0; s < 2 * spokes; s++)
            {
                SurfacePoint At(int step, int ring)
                {
                    var (sin, cos) = MathF.SinCos(step * MathF.PI / spokes);
                    var (out_, x, shade, between) = rings[ring];
                    return new(new(x, cos * out_, sin * out_), Vector3.Normalize(new(1, -0.08f * cos, -0.08f * sin)), new(Whirls + (step % 2 == 0 ? shade : between), 0));
                }
                melted.Quad(At(s, i), At(s, i + 1), At(s + 1, i + 1), At(s + 1, i));
            }
        model.Add(slot, melted);
        return model;
    }

    /// <summary>
    /// Under a high tail one sees the far wheel from inside: without a back it would be an empty ring. From outside daylight would come through its spokes.
    /// </summary>
    public static Patch Back(int segments, float rim, float half) =>
        Solids.Lathe(segments, false, (rim + 0.004f, 0.012f - half), (0.001f, 0.03f - half)).Add(Solids.Lathe(segments, false, (0.001f, 0.034f - half), (rim + 0.004f, 0.016f - half)));

    static void AddTyre(CarModel model, float radius, float rim, float half, bool near)
    {
        if (!near)
        {
            model.Add(CarSlot.Tyre, Solids.Lathe(14, true, (rim - 0.004f, half - 0.004f), (radius, half - 0.022f), (radius, 0.03f - half),
                (rim, -half)));
            return;
        }
        float wall = radius - rim;
        model.Add(CarSlot.Tyre, Solids.Lathe(36, true,
            (rim - 0.002f, half - 0.010f), (rim + 0.006f, half + 0.001f), (rim + wall * 0.40f, half + 0.007f), (rim + wall * 0.76f, half + 0.001f),
            (radius - 0.014f, half - 0.013f), (radius, half - Shoulder)));
        // Ribs with grooves between them.
        const int ribs = 4;
        float tread = 2 * half - 2 * Shoulder, groove = 0.009f, rib = (tread - groove * (ribs - 1)) / ribs;
        for (int i = 0; i < ribs; i++)
        {
            float from = half - Shoulder - i * (rib + groove);
            model.Add(CarSlot.Tyre, Solids.Lathe(36, false, (radius, from), (radius, from - rib)));
        }
        // One ground below them all: seen flat, light would come through beside narrow ones.
        model.Add(CarSlot.Gap, Solids.Lathe(36, false, (radius - 0.006f, half - Shoulder), (radius - 0.006f, Shoulder - half)));
        model.Add(CarSlot.Tyre, Solids.Lathe(30, true, (radius, Shoulder - half), (radius - 0.018f, 0.010f - half),
            (rim + wall * 0.4f, -half - 0.004f), (rim - 0.04f, 0.01f - half)));
    }

    /// <summary>On the wall of the tyre, above and below; too small to be seen from farther off.</summary>
    public static void AddName(CarModel model, CarShape car)
    {
        if (car.Rear == Rear.Track || car.WhiteWalls) return;
        float rim = car.WheelRadius * car.RimShare, wall = car.WheelRadius - rim, radius = rim + wall * 0.30f, high = wall * 0.34f,
            x = car.TyreWidth / 2 + 0.008f;
        float letter = high * 0.9f / radius, pitch = letter * 1.5f;
        foreach (float side in (ReadOnlySpan<float>)[0, MathF.PI])
            model.Add(CarSlot.Disc, Letters.Write("QUARV", (i, p) =>
            {
                var (sin, cos) = MathF.SinCos(side + (i - 2.5f) * pitch + p.X * letter);
                return new(new(x, (radius + p.Y * high) * cos, (radius + p.Y * high) * sin), Vector3.UnitX);
            }));
    }

    static float Disc(CarShape car) => (car.WheelRadius * car.RimShare - 0.03f) * (car.RimShare > 0.7f ? 0.86f : 0.72f);
    static float DiscPlace(CarShape car) => car.TyreWidth / 2 - car.Rim.Deep - 0.085f;

    static void AddDisc(CarModel model, CarShape car)
    {
        float disc = Disc(car), x = DiscPlace(car);
        model.Add(CarSlot.Disc, Solids.Lathe(30, false, (disc * 0.56f, x), (disc, x), (disc, x - 0.026f)));
        model.Add(CarSlot.Trim, Solids.Lathe(20, false, (0.01f, x + 0.012f), (disc * 0.52f, x + 0.010f), (disc * 0.56f, x)));
    }

    /// <summary>It hugs the disc behind the axle, and does not roll.</summary>
    public static CarModel Caliper(CarShape car)
    {
        CarModel model = new(CarPiece.Caliper);
        if (car.Rear == Rear.Track) return model;
        float disc = Disc(car), x = DiscPlace(car);
        // A block that is bent along the disc, with its edges cut.
        float wide = 0.046f, low = disc * 0.68f, high = disc * 1.03f;
        (float X, float Radius)[] edge = [(wide, low), (wide, high - 0.018f), (wide - 0.018f, high), (0.018f - wide, high),
            (-wide, high - 0.018f), (-wide, low)];
        float[] turns = [.. Enumerable.Range(0, 9).Select(i => -0.46f + i * 0.115f)];
        Vector3 At(float turn, float part)
        {
            var (out_, radius) = edge[(int)part];
            // It is slimmer towards both ends.
            float slim = 1 - MathF.Pow(MathF.Abs(turn) / 0.46f, 6) * 0.25f;
            var (sin, cos) = MathF.SinCos(-CarForm.CaliperAngle + turn);
            return new(x + out_ * slim, radius * cos, radius * sin);
        }
        var block = Skin.Of(At, turns, [0, 1, 2, 3, 4, 5]).Reversed();
        // Each strip of it is flat.
        Patch flat = new();
        for (int i = 0; i < block.Points.Count; i += 3)
        {
            SurfacePoint a = block.Points[i], b = block.Points[i + 1], c = block.Points[i + 2];
            Vector3 normal = Vector3.Normalize(Vector3.Cross(b.Position - a.Position, c.Position - a.Position));
            flat.Add(a with { Normal = normal }, b with { Normal = normal }, c with { Normal = normal });
        }
        model.Add(CarSlot.Caliper, flat);
        foreach (float turn in (ReadOnlySpan<float>)[-0.46f, 0.46f])
        {
            Patch end = new();
            SurfacePoint Corner(int i) => new(At(turn, i),
                Vector3.Normalize(new(0, MathF.Sin(CarForm.CaliperAngle - turn) * MathF.Sign(turn),
                MathF.Cos(CarForm.CaliperAngle - turn) * MathF.Sign(turn))));
            end.Quad(Corner(0), Corner(1), Corner(4), Corner(5));
            end.Quad(Corner(1), Corner(2), Corner(3), Corner(4));
            model.Add(CarSlot.Caliper, end);
            model.Add(CarSlot.Caliper, end.Reversed());
        }
        return model;
    }
}
