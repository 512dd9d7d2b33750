using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// Tyre and rim round the origin, their face towards +x.
static class WheelBuilder
{
    const float Lip = 0.012f;

    public static CarModel Build(CarShape car, bool near)
    {
        CarModel model = new(CarPiece.Wheel);
        if (car.Rear == Rear.Track) return model;
        float radius = car.WheelRadius, rim = radius * car.RimShare, half = car.TyreWidth / 2;
        AddTyre(model, radius, rim, half, near);
        if (!near)
        {
            model.Add(CarSlot.Rim, Solids.Lathe(14, false, (0.01f, half - 0.055f), (rim, half - 0.02f)));
            return model;
        }
        // The edge of the rim, and the dark barrel behind the spokes.
        model.Add(CarSlot.Rim, Solids.Lathe(36, true, (rim - 0.026f, half - car.Rim.Deep - 0.018f), (rim - 0.017f, half - car.Rim.Deep), (rim - 0.013f, half - Lip), (rim - 0.004f, half - 0.004f), (rim + 0.004f, half - 0.008f)));
        model.Add(CarSlot.Trim, Solids.Lathe(30, false, (rim - 0.045f, -half), (rim - 0.024f, half - car.Rim.Deep - 0.016f)));
        AddDisc(model, car);
        RimBuilder.Add(model, car.Rim, rim - 0.020f, half - car.Rim.Deep - 0.004f);
        return model;
    }

    static void AddTyre(CarModel model, float radius, float rim, float half, bool near)
    {
        if (!near)
        {
            model.Add(CarSlot.Tyre, Solids.Lathe(14, true, (rim - 0.004f, half - 0.012f), (rim + (radius - rim) * 0.5f, half + 0.004f), (radius, half - 0.03f), (radius, 0.03f - half), (rim, -half)));
            return;
        }
        float wall = radius - rim;
        model.Add(CarSlot.Tyre, Solids.Lathe(36, true,
            (rim - 0.002f, half - 0.010f), (rim + 0.006f, half + 0.001f), (rim + wall * 0.40f, half + 0.007f), (rim + wall * 0.78f, half + 0.001f), (radius - 0.007f, half - 0.014f), (radius, half - 0.034f)));
        // Ribs with grooves between them.
        const int ribs = 4;
        float tread = 2 * half - 0.068f, groove = 0.009f, rib = (tread - groove * (ribs - 1)) / ribs;
        for (int i = 0; i < ribs; i++)
        {
            float from = half - 0.034f - i * (rib + groove);
            model.Add(CarSlot.Tyre, Solids.Lathe(36, false, (radius, from), (radius, from - rib)));
            if (i < ribs - 1) model.Add(CarSlot.Gap, Solids.Lathe(24, false, (radius - 0.006f, from - rib + 0.001f), (radius - 0.006f, from - rib - groove - 0.001f)));
        }
        model.Add(CarSlot.Tyre, Solids.Lathe(30, true, (radius, 0.034f - half), (radius - 0.012f, 0.010f - half), (rim + wall * 0.4f, -half - 0.004f), (rim - 0.04f, 0.01f - half)));
    }

    static float Disc(CarShape car) => (car.WheelRadius * car.RimShare - 0.03f) * (car.RimShare > 0.7f ? 0.86f : 0.72f);
    static float DiscPlace(CarShape car) => car.TyreWidth / 2 - car.Rim.Deep - 0.085f;

    static void AddDisc(CarModel model, CarShape car)
    {
        float disc = Disc(car), x = DiscPlace(car);
        model.Add(CarSlot.Disc, Solids.Lathe(30, false, (disc * 0.56f, x), (disc, x), (disc, x - 0.026f)));
        model.Add(CarSlot.Trim, Solids.Lathe(20, false, (0.01f, x + 0.012f), (disc * 0.52f, x + 0.010f), (disc * 0.56f, x)));
    }

    /// It hugs the disc behind the axle, and does not roll.
    public static CarModel Caliper(CarShape car)
    {
        CarModel model = new(CarPiece.Caliper);
        if (car.Rear == Rear.Track) return model;
        float disc = Disc(car), x = DiscPlace(car);
        for (int i = -2; i <= 2; i++)
        {
            float size = MathF.Abs(i) == 2 ? 0.8f : 1;
            var turn = Matrix4x4.CreateRotationX(-CarForm.CaliperAngle - i * 0.17f);
            model.Add(CarSlot.Caliper, Solids.Box(new(x, disc * 0.86f, 0), new(0.085f * size, disc * 0.34f * size, disc * 0.19f), 0.012f).Map(p => new(Vector3.Transform(p.Position, turn), Vector3.TransformNormal(p.Normal, turn))));
        }
        return model;
    }
}
