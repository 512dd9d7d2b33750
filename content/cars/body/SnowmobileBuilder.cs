using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Two skis, a track and a saddle. The wheels of the physics stay out of sight.</summary>
static class SnowmobileBuilder
{
    /// <summary>Heights over the ground, and how far behind the skis one holds on.</summary>
    public const float Saddle = 0.86f, BarHeight = 1.07f, Bar = 0.72f, Board = 0.355f;

    /// <summary>Of each foot from the middle, and from the bar.</summary>
    public const float FeetApart = 0.31f, FeetBehindBar = 0.15f;

    public static Vector3 HeadLamp(CarShape car) => new(0.13f, 0.70f, car.FrontAxle + 0.18f);
    public static Vector3 TailLamp(CarShape car) => new(0, 0.74f, car.Tail + 0.25f);

    public static CarModel Build(CarShape car, bool near)
    {
        var model = new CarModel();
        int around = near ? 18 : 8;
        float front = car.FrontAxle, tail = car.Tail;
        // The hood leaves room for knees and boots behind it.
        model.AddBothSides(CarSlot.Paint, Loft.Hull(around,
            new(front + 0.46f, 0.03f, 0.47f, 0.51f), new(front + 0.40f, 0.17f, 0.43f, 0.58f), new(front + 0.24f, 0.27f, 0.41f, 0.71f), new(front, 0.34f, 0.41f, 0.84f),
            new(front - 0.25f, 0.36f, 0.43f, 0.93f), new(front - 0.45f, 0.32f, 0.46f, 0.955f), new(front - 0.56f, 0.25f, 0.50f, 0.945f), new(front - 0.62f, 0.13f, 0.56f, 0.90f)));
        model.AddBothSides(CarSlot.Trim, Loft.Hull(around,
            new(front + 0.38f, 0.04f, 0.36f, 0.44f), new(front + 0.28f, 0.22f, 0.30f, 0.50f), new(front - 0.10f, 0.33f, 0.27f, 0.56f), new(front - 0.40f, 0.33f, 0.28f, 0.58f),
            new(front - 0.56f, 0.24f, 0.32f, 0.58f), new(front - 0.62f, 0.14f, 0.38f, 0.56f)));
        // Vents in its flanks, a stripe over them, and a bumper that takes branches.
        for (int i = 0; near && i < 3; i++)
            model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.352f - 0.006f * i, 0.70f + 0.055f * i, front - 0.24f - 0.03f * i), new(0.035f, 0.028f, 0.24f), 0.01f, Matrix4x4.CreateRotationZ(0.35f)));
        model.AddBothSides(CarSlot.SecondPaint, Loft.Hull(around,
            new(front + 0.20f, 0.288f, 0.545f, 0.575f, 5), new(front, 0.349f, 0.560f, 0.605f, 5), new(front - 0.25f, 0.368f, 0.585f, 0.640f, 5), new(front - 0.45f, 0.329f, 0.625f, 0.680f, 5), new(front - 0.54f, 0.268f, 0.665f, 0.690f, 5)));
        model.AddBothSides(CarSlot.Trim, Pipes.Pipe(0.014f, new(0, 0.50f, front + 0.55f), new(0.17f, 0.48f, front + 0.50f), new(0.27f, 0.42f, front + 0.30f), new(0.29f, 0.40f, front + 0.12f)));
        AddSaddle(model, around, front, tail);
        AddTrack(model, near, front, tail);
        AddSkis(model, around, car.Width / 2 - 0.10f, front);
        AddBar(model, near, front);
        model.AddBothSides(CarSlot.HeadLamp, Solids.Pebble(HeadLamp(car), new(0.15f, 0.055f, 0.16f), 3, 12, 6, Matrix4x4.CreateRotationY(0.42f)));
        model.Add(CarSlot.TailLamp, Solids.Box(TailLamp(car), new(0.20f, 0.05f, 0.03f), 0.01f));
        return model;
    }

    static void AddSaddle(CarModel model, int around, float front, float tail)
    {
        model.AddBothSides(CarSlot.Trim, Loft.Hull(around,
            new(front - 0.58f, 0.08f, 0.56f, 0.84f, 4), new(front - 0.72f, 0.115f, 0.54f, 0.86f, 4), new(front - 0.95f, 0.155f, 0.54f, Saddle, 4), new(tail + 0.85f, 0.185f, 0.54f, Saddle, 4),
            new(tail + 0.62f, 0.185f, 0.54f, 0.90f, 4), new(tail + 0.36f, 0.170f, 0.56f, 0.89f, 4), new(tail + 0.27f, 0.10f, 0.60f, 0.82f)));
        // The tunnel over the track, with a board for the boots on either side and a bar to lift it by.
        float end = tail + 0.14f, begins = front - 0.50f, middle = (begins + end) / 2, length = begins - end;
        model.Add(CarSlot.SecondPaint, Solids.Box(new(0, 0.495f, middle), new(0.41f, 0.12f, length), 0.02f));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.32f, Board - 0.015f, middle + 0.08f), new(0.235f, 0.03f, length - 0.16f), 0.01f));
        model.AddBothSides(CarSlot.SecondPaint, Solids.Box(new(0.437f, Board + 0.006f, middle + 0.08f), new(0.025f, 0.05f, length - 0.16f), 0.010f));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.202f, 0.41f, middle), new(0.012f, 0.14f, length), 0.004f));
        model.Add(CarSlot.Chrome, Pipes.Pipe(0.013f, new(-0.17f, 0.56f, end + 0.06f), new(-0.17f, 0.64f, end - 0.03f), new(0.17f, 0.64f, end - 0.03f), new(0.17f, 0.56f, end + 0.06f)));
        model.Add(CarSlot.Trim, Solids.Box(new(0, 0.36f, end - 0.035f), new(0.40f, 0.30f, 0.014f), 0.005f, Matrix4x4.CreateRotationX(0.22f)));
    }

    /// <summary>Round at both ends, with lugs all along it.</summary>
    static void AddTrack(CarModel model, bool near, float front, float tail)
    {
        float from = front - 0.42f, to = tail + 0.20f;
        model.AddBothSides(CarSlot.Tyre, Loft.Hull(near ? 12 : 6,
            new(from, 0.17f, 0.28f, 0.38f, 8), new(from - 0.10f, 0.18f, 0.15f, 0.42f, 8), new(from - 0.34f, 0.18f, 0.03f, 0.42f, 8), new(to + 0.16f, 0.18f, 0.03f, 0.42f, 8),
            new(to + 0.04f, 0.18f, 0.10f, 0.36f, 8), new(to, 0.17f, 0.17f, 0.29f, 8)), CarPiece.Body);
        for (float z = from - 0.36f; near && z > to + 0.14f; z -= 0.11f)
            model.Add(CarSlot.Trim, Solids.Box(new(0, 0.022f, z), new(0.36f, 0.044f, 0.025f), 0.006f));
    }

    /// <summary>Each stands below two arms and a spring, and bends up to a loop.</summary>
    static void AddSkis(CarModel model, int around, float ski, float front)
    {
        var half = Loft.Hull(Math.Max(6, around / 2),
            new(front + 0.66f, 0.045f, 0.200f, 0.222f), new(front + 0.56f, 0.075f, 0.125f, 0.155f), new(front + 0.42f, 0.088f, 0.055f, 0.090f),
            new(front + 0.25f, 0.090f, 0.018f, 0.062f), new(front - 0.46f, 0.085f, 0.015f, 0.055f), new(front - 0.53f, 0.060f, 0.030f, 0.052f));
        model.AddBothSides(CarSlot.Paint, half.Mirrored().Add(half).Moved(new(ski, 0, 0)));
        model.AddBothSides(CarSlot.Trim, Pipes.Pipe(0.011f, new(ski, 0.210f, front + 0.63f), new(ski, 0.245f, front + 0.50f), new(ski, 0.170f, front + 0.32f), new(ski, 0.058f, front + 0.20f)));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(ski, 0.085f, front - 0.04f), new(0.075f, 0.075f, 0.26f), 0.02f));
        Vector3 foot = new(ski, 0.11f, front - 0.03f), knee = new(ski - 0.05f, 0.33f, front - 0.06f);
        model.AddBothSides(CarSlot.Trim, Pipes.Pipe(0.022f, foot, knee));
        foreach (float z in (float[])[0.10f, -0.20f])
        {
            model.AddBothSides(CarSlot.Trim, Pipes.Pipe(0.013f, Vector3.Lerp(foot, knee, 0.55f), new(0.20f, 0.36f, front + z)));
            model.AddBothSides(CarSlot.Trim, Pipes.Pipe(0.013f, knee, new(0.22f, 0.46f, front + z)));
        }
        Vector3 low = Vector3.Lerp(foot, knee, 0.65f) - new Vector3(0.03f, 0, 0), high = new(0.27f, 0.62f, front - 0.08f);
        model.AddBothSides(CarSlot.Chrome, Pipes.Pipe(0.014f, low, high));
        model.AddBothSides(CarSlot.SecondPaint, Pipes.Pipe(0.030f, Vector3.Lerp(low, high, 0.22f), Vector3.Lerp(low, high, 0.86f)));
    }

    /// <summary>A bar with grips and levers on a post that leans out of the hood, and the shield before it.</summary>
    static void AddBar(CarModel model, bool near, float front)
    {
        const float grip = 0.0165f, inner = 0.205f, outer = 0.375f;
        Vector3 middle = new(0, BarHeight, front - Bar);
        model.Add(CarSlot.Trim, Pipes.Pipe(0.028f, new(0, 0.86f, front - 0.52f), middle - new Vector3(0, 0.012f, -0.008f)));
        model.Add(CarSlot.Chrome, Pipes.Pipe(0.0125f, middle - new Vector3(inner + 0.02f, 0, 0), middle + new Vector3(inner + 0.02f, 0, 0)));
        model.Add(CarSlot.Trim, Solids.Pebble(middle + new Vector3(0, 0.004f, 0.002f), new(0.095f, 0.032f, 0.036f), 3.5f, near ? 12 : 6, near ? 6 : 3));
        model.AddBothSides(CarSlot.Trim, Pipes.Pipe(grip, middle + new Vector3(inner, 0, 0), middle + new Vector3(outer, 0, 0)));
        foreach (float x in (float[])[inner, outer])
            model.AddBothSides(CarSlot.Trim, Solids.Pebble(middle + new Vector3(x, 0, 0), new(0.007f, grip + 0.006f, grip + 0.006f), 2.6f, 8, 4));
        if (near)
            model.AddBothSides(CarSlot.Chrome, Pipes.Pipe(0.006f, middle + new Vector3(inner - 0.04f, 0, 0), middle + new Vector3(inner - 0.01f, -0.006f, 0.055f),
                middle + new Vector3(outer - 0.05f, -0.012f, 0.075f)));
        // The shield bends round, and leans back over the dials.
        const int pieces = 8, rows = 3;
        var glass = new SurfacePoint[pieces + 1, rows + 1];
        for (int i = 0; i <= pieces; i++)
            for (int k = 0; k <= rows; k++)
            {
                float aside = i / (float)pieces * 1.15f, up = k / (float)rows, wide = 0.30f - 0.07f * up * up;
                var (sin, cos) = MathF.SinCos(aside);
                glass[i, k] = new(new(wide * sin, 0.885f + (0.33f - 0.10f * aside) * up, front - 0.50f + 0.26f * cos - 0.19f * up), default, new(aside, up));
            }
        var shield = Lattice.ShadeSmooth(Lattice.Patch(glass));
        model.AddBothSides(CarSlot.Glass, shield);
        model.AddBothSides(CarSlot.Glass, shield.Reversed());
    }
}
