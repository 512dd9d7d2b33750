using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A single-seater with free wheels: hull, wings, floor and arms.</summary>
static class FormulaBuilder
{
    /// <summary>On the tip of the nose, and under the rear wing.</summary>
    public static Vector3 HeadLamp(CarShape car) => new(0, 0.22f, car.Nose - 0.13f);
    public static Vector3 TailLamp(CarShape car) => new(0, 0.34f, car.Tail + 0.10f);

    public static CarModel Build(CarShape car, bool near)
    {
        var model = new CarModel();
        int around = near ? 14 : 8;
        float front = car.FrontAxle, rear = car.RearAxle, half = car.Width / 2;
        model.AddBothSides(CarSlot.Paint, Loft.Hull(around,
            new(car.Nose - 0.12f, 0.02f, 0.20f, 0.24f), new(car.Nose - 0.16f, 0.09f, 0.17f, 0.28f), new(front + 0.25f, 0.14f, 0.18f, 0.42f),
            new(front - 0.35f, 0.23f, 0.12f, 0.56f),
            new(front - 0.95f, 0.33f, 0.08f, 0.64f), new(front - 1.35f, 0.37f, 0.07f, 0.62f), new(front - 1.75f, 0.36f, 0.07f, 0.60f)));
        // Engine cover with the air scoop over the driver's head.
        model.AddBothSides(CarSlot.Paint, Loft.Hull(around,
            new(front - 1.72f, 0.10f, 0.62f, 0.94f), new(front - 1.82f, 0.16f, 0.30f, 0.96f), new(front - 2.2f, 0.19f, 0.10f, 0.88f, 2.4f),
            new(rear + 0.35f, 0.15f, 0.10f, 0.66f, 2.2f),
            new(rear - 0.25f, 0.08f, 0.16f, 0.42f), new(rear - 0.45f, 0.02f, 0.26f, 0.34f)));
        model.Add(CarSlot.Gap, Solids.Pebble(new(0, 0.84f, front - 1.715f), new(0.17f, 0.17f, 0.03f), 3, 12, 4));
        model.AddBothSides(CarSlot.Paint, Pod(around, front, rear));
        model.AddBothSides(CarSlot.Gap, Solids.Box(new(0.56f, 0.34f, front - 1.19f), new(0.30f, 0.22f, 0.02f), 0.01f));
        model.Add(CarSlot.Trim, Solids.Box(new(0, 0.06f, (front + rear) / 2 - 0.4f), new(1.42f, 0.03f, car.Wheelbase - 1.35f), 0.01f));
        model.Add(CarSlot.HeadLamp, Solids.Pebble(HeadLamp(car), new(0.10f, 0.05f, 0.06f), 3, 10, 5));
        AddCockpit(model, front);
        AddFrontWing(model, car, half);
        AddRearWing(model, car);
        AddArms(model, car, half);
        return model;
    }

    static Patch Pod(int around, float front, float rear) => Loft.Hull(around,
        new(front - 1.15f, 0.70f, 0.16f, 0.50f, 5), new(front - 1.2f, 0.74f, 0.10f, 0.54f, 5), new(front - 1.9f, 0.70f, 0.09f, 0.50f, 4),
        new(rear + 0.62f, 0.42f, 0.09f, 0.34f, 3),
        new(rear + 0.3f, 0.18f, 0.10f, 0.22f));

    static void AddCockpit(CarModel model, float front)
    {
        float seat = front - 1.42f;
        model.Add(CarSlot.Gap, Solids.Pebble(new(0, 0.60f, seat), new(0.46f, 0.12f, 0.72f), 3, 16, 5));
        // The bow that guards the head.
        model.Add(CarSlot.Trim, Solids.Box(new(0, 0.72f, seat + 0.48f), new(0.035f, 0.26f, 0.06f), 0.01f));
        model.Add(CarSlot.Trim, Solids.Box(new(0, 0.85f, seat + 0.44f), new(0.30f, 0.045f, 0.07f), 0.015f));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.19f, 0.84f, seat + 0.05f), new(0.05f, 0.05f, 0.80f), 0.015f));
        model.AddBothSides(CarSlot.Paint, Solids.Box(new(0.48f, 0.66f, seat + 0.42f), new(0.16f, 0.06f, 0.05f), 0.015f));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.37f, 0.63f, seat + 0.42f), new(0.14f, 0.012f, 0.03f), 0.004f));
    }

    /// <summary>From the seat its cockpit is open: steering wheel and hands are in it.</summary>
    public static CarModel FromSeat(CarShape car, CarModel whole)
    {
        const float wide = 0.23f, length = 0.46f, top = 0.70f, bottom = 0.15f;
        Vector3 middle = new(0, 0.60f, car.FrontAxle - 1.52f);
        CarModel seen = new();
        foreach (var (slot, patch) in whole[CarPiece.Body])
        {
            Patch left = new();
            left.Add(patch);
            left.Cut(p => MathF.Max(MathF.Pow(MathF.Abs(p.Position.X) / wide, 3) + MathF.Pow(MathF.Abs(p.Position.Z - middle.Z) / length, 3) - 1,
                MathF.Max(p.Position.Y - top, bottom - p.Position.Y)));
            seen.Add(slot, left, CarPiece.Body);
        }
        var tub = Solids.Pebble(middle, 2 * new Vector3(wide, middle.Y - bottom, length), 3, 24, 12).Reversed();
        // Up to the hull, which is round.
        tub.Cut(p => 0.34f + 0.05f * (p.Position.Z - middle.Z) + 0.275f * MathF.Cbrt(1 - MathF.Pow(MathF.Abs(p.Position.X) / 0.37f, 3)) - p.Position.Y);
        seen.Add(CarSlot.Trim, tub, CarPiece.Body);
        return seen;
    }

    static void AddFrontWing(CarModel model, CarShape car, float half)
    {
        float z = car.Nose - 0.24f;
        model.Add(CarSlot.Paint, Solids.Box(new(0, 0.13f, z), new(half * 1.92f, 0.02f, 0.22f), 0.008f));
        foreach (int flap in (int[])[1, 2])
            model.AddBothSides(flap == 1 ? CarSlot.Trim : CarSlot.SecondPaint,
                Solids.Box(new(half * 0.57f, 0.14f + flap * 0.035f, z - flap * 0.09f), new(half * 0.78f, 0.016f, 0.13f), 0.006f));
        model.AddBothSides(CarSlot.Paint, Solids.Box(new(half * 0.96f, 0.19f, z - 0.06f), new(0.018f, 0.18f, 0.42f), 0.006f));
    }

    static void AddRearWing(CarModel model, CarShape car)
    {
        float z = car.Tail + 0.20f;
        model.Add(CarSlot.Paint, Solids.Box(new(0, 0.86f, z), new(0.98f, 0.03f, 0.24f), 0.01f));
        model.Add(CarSlot.SecondPaint, Solids.Box(new(0, 0.92f, z - 0.12f), new(0.98f, 0.022f, 0.15f), 0.008f));
        model.AddBothSides(CarSlot.Paint, Solids.Box(new(0.50f, 0.70f, z - 0.04f), new(0.02f, 0.52f, 0.38f), 0.008f));
        model.Add(CarSlot.Trim, Solids.Box(new(0, 0.60f, z + 0.02f), new(0.05f, 0.52f, 0.12f), 0.01f));
        model.Add(CarSlot.TailLamp, Solids.Box(TailLamp(car), new(0.06f, 0.14f, 0.03f), 0.008f));
        model.Add(CarSlot.Trim, Solids.Box(new(0, 0.18f, car.Tail + 0.25f), new(0.90f, 0.16f, 0.34f), 0.02f));
    }

    static void AddArms(CarModel model, CarShape car, float half)
    {
        foreach (var (axle, inner) in ((float, float)[])[(car.FrontAxle, 0.12f), (car.RearAxle, 0.10f)])
            foreach (float y in (float[])[0.24f, 0.44f])
                foreach (float along in (float[])[-0.16f, 0.12f])
                {
                    float outer = half - car.TyreWidth - 0.02f;
                    model.AddBothSides(CarSlot.Trim, Solids.Box(new((inner + outer) / 2, y, axle + along),
                        new(outer - inner, 0.022f, 0.05f), 0.008f));
                }
    }
}
