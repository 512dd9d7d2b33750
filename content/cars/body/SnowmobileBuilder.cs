using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Two skis, a track and a saddle. The wheels of the physics stay out of sight.</summary>
static class SnowmobileBuilder
{
    /// <summary>Heights over the ground, and how far behind the skis one holds on.</summary>
    public const float Saddle = 0.86f, BarHeight = 1.03f, Bar = 0.72f;

    public static Vector3 HeadLamp(CarShape car) => new(0.10f, 0.64f, car.FrontAxle + 0.10f);
    public static Vector3 TailLamp(CarShape car) => new(0, 0.74f, car.Tail + 0.28f);

    public static CarModel Build(CarShape car, bool near)
    {
        var model = new CarModel();
        int around = near ? 14 : 8;
        float front = car.FrontAxle, nose = car.Nose, tail = car.Tail, ski = car.Width / 2 - 0.10f;
        model.AddBothSides(CarSlot.Paint, Loft.Hull(around,
            new(nose - 0.30f, 0.03f, 0.46f, 0.52f), new(nose - 0.36f, 0.16f, 0.38f, 0.60f), new(front - 0.05f, 0.30f, 0.32f, 0.76f),
            new(front - 0.45f, 0.34f, 0.32f, 0.90f),
            new(front - 0.75f, 0.26f, 0.36f, 0.84f), new(front - 0.95f, 0.20f, 0.40f, 0.72f)));
        model.AddBothSides(CarSlot.Trim, Loft.Hull(around,
            new(front - 0.72f, 0.10f, 0.56f, 0.80f), new(front - 0.85f, 0.18f, 0.54f, 0.84f, 4), new(tail + 0.75f, 0.19f, 0.54f, 0.80f, 4),
            new(tail + 0.35f, 0.17f, 0.56f, 0.84f, 4), new(tail + 0.28f, 0.05f, 0.62f, 0.76f)));
        model.AddBothSides(CarSlot.SecondPaint,
            Solids.Box(new(0.20f, 0.50f, (front + tail) / 2 - 0.35f), new(0.10f, 0.05f, front - tail - 1.0f), 0.015f));
        // The track, rounded at both ends.
        model.AddBothSides(CarSlot.Tyre, Loft.Hull(6,
            new(front - 0.55f, 0.18f, 0.20f, 0.30f, 8), new(front - 0.70f, 0.19f, 0.02f, 0.42f, 8), new(tail + 0.30f, 0.19f, 0.01f, 0.40f, 8),
            new(tail + 0.10f, 0.18f, 0.16f, 0.30f, 8)), CarPiece.Body);
        for (float z = front - 0.75f; near && z > tail + 0.3f; z -= 0.11f)
            model.Add(CarSlot.Trim, Solids.Box(new(0, 0.02f, z), new(0.36f, 0.04f, 0.025f), 0.006f));
        AddSkis(model, ski, front);
        model.Add(CarSlot.Trim, Solids.Box(new(0, BarHeight - 0.01f, front - Bar), new(0.72f, 0.035f, 0.035f), 0.012f));
        model.Add(CarSlot.Trim, Solids.Box(new(0, 0.93f, front - 0.66f), new(0.06f, 0.20f, 0.06f), 0.015f));
        model.Add(CarSlot.Glass, Solids.Box(new(0, 1.03f, front - 0.42f), new(0.46f, 0.30f, 0.012f), 0.005f, Matrix4x4.CreateRotationX(-0.6f)));
        model.AddBothSides(CarSlot.HeadLamp, Solids.Pebble(HeadLamp(car), new(0.13f, 0.07f, 0.10f), 3, 10, 5));
        model.Add(CarSlot.TailLamp, Solids.Box(TailLamp(car), new(0.20f, 0.05f, 0.03f), 0.01f));
        return model;
    }

    static void AddSkis(CarModel model, float ski, float front)
    {
        model.AddBothSides(CarSlot.Paint, Solids.Box(new(ski, 0.04f, front - 0.05f), new(0.17f, 0.05f, 0.95f), 0.012f));
        model.AddBothSides(CarSlot.Paint, Solids.Box(new(ski, 0.11f, front + 0.52f), new(0.17f, 0.05f, 0.30f), 0.012f,
            Matrix4x4.CreateRotationX(-0.5f)));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(ski, 0.18f, front - 0.02f), new(0.05f, 0.26f, 0.07f), 0.01f));
        foreach (float y in (float[])[0.26f, 0.40f])
            model.AddBothSides(CarSlot.Trim, Solids.Box(new((ski + 0.2f) / 2, y, front - 0.02f), new(ski - 0.2f, 0.03f, 0.04f), 0.008f));
    }
}
