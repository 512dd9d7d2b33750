using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

sealed partial class CarBuilder
{
    /// <summary>On the beam across the end of the frame.</summary>
    public static Vector3 CargoLamp(CarShape car) => new(car.Width / 2 - 0.20f, car.WheelRadius * 2 + 0.04f, car.End + 0.05f);

    /// <summary>What a truck carries behind its cab: frame, guards and lamps, and a plate to couple a trailer or a box.</summary>
    void AddCargo()
    {
        float front = car.Tail - 0.12f, back = car.End, low = car.WheelRadius * 2 + 0.14f, half = HalfWidth;
        bool tractor = car.CargoHeight < 2;
        AddFrame(front, back, low);
        if (tractor) AddCoupling(front, low); else AddBox(front, back, low);
        foreach (float z in car.ExtraAxle > 0 ? (float[])[car.RearAxle, car.RearAxle + car.ExtraAxle] : [car.RearAxle]) AddGuard(z);
        model.Add(CarSlot.Trim, Solids.Box(new(0, 0.5f, back + 0.1f), new(car.Width * 0.94f, 0.11f, 0.08f), 0.02f));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.5f, 0.7f, back + 0.1f), new(0.07f, 0.5f, 0.05f), 0.01f));
        // The lamps sit on a beam across the frame.
        model.Add(CarSlot.Trim, Solids.Box(new(0, low - 0.1f, back + 0.10f), new(car.Width - 0.04f, 0.18f, 0.07f), 0.015f));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.42f, low - 0.1f, back + 0.22f), new(0.08f, 0.14f, 0.26f), 0.01f));
        foreach (var (slot, x) in ((CarSlot, float)[])[(CarSlot.TailBlinker, 0.10f), (CarSlot.TailLamp, 0.20f), (CarSlot.BrakeLamp, 0.30f),
            (CarSlot.Reverse, 0.40f)])
            model.AddBothSides(slot, Solids.Box(CargoLamp(car) with { X = half - x }, new(0.092f, 0.13f, 0.06f), 0.012f));
        AddPlate(new Vector3(0, low - 0.1f, back - 0.01f), Vector3.UnitY, -1);
        model.Add(CarSlot.Trim, Solids.Box(new(0, low - 0.1f, back + 0.03f), new(0.6f, 0.14f, 0.06f), 0.01f));
    }

    void AddFrame(float front, float back, float low)
    {
        float middle = (front + back) / 2, length = front - back;
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.42f, low - 0.12f, middle + 0.3f), new(0.09f, 0.2f, length + 0.9f), 0.01f));
        for (float z = back + 0.3f; near && z < front; z += 0.9f)
            model.Add(CarSlot.Trim, Solids.Box(new(0, low - 0.14f, z), new(0.84f, 0.10f, 0.08f), 0.01f));
        // A tank on one side, batteries and air on the other.
        float z2 = MathF.Min(car.RearAxle + car.ExtraAxle + car.ArchRadius + 0.62f, front - 0.45f);
        model.AddBothSides(CarSlot.Chrome, Solids.Pebble(new(HalfWidth - 0.32f, 0.68f, z2), new(0.54f, 0.56f, 0.94f), 7, 18, 6));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(HalfWidth - 0.32f, 0.68f, z2), new(0.57f, 0.58f, 0.05f), 0.02f));
    }

    void AddGuard(float z)
    {
        float radius = car.WheelRadius + 0.07f, inner = HalfWidth - car.TyreWidth - 0.10f;
        float[] turns = [.. Enumerable.Range(0, near ? 11 : 6).Select(i => (float)i / (near ? 10 : 5))];
        Vector3 At(float across, float turn) =>
            new(inner + (HalfWidth - 0.02f - inner) * across, car.WheelRadius + radius * MathF.Sin(MathF.PI * (0.08f + 0.84f * turn)),
            z + radius * MathF.Cos(MathF.PI * (0.08f + 0.84f * turn)));
        var guard = Skin.Of(At, [0, 1], turns);
        model.AddBothSides(CarSlot.Trim, guard);
        model.AddBothSides(CarSlot.Trim, guard.Moved(new(0, -0.012f, 0)).Reversed());
    }

    void AddCoupling(float front, float low)
    {
        float middle = (car.Nose + car.End) / 2;
        var flat = Matrix4x4.CreateRotationZ(MathF.PI / 2);
        model.Add(CarSlot.Trim, Solids.Lathe(28, false, (0.06f, 0.07f), (0.46f, 0.05f), (0.46f, 0))
            .Turned(flat).Moved(new(0, low - 0.02f, middle)));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.16f, low + 0.015f, middle - 0.52f), new(0.20f, 0.04f, 0.42f), 0.01f,
            Matrix4x4.CreateRotationX(-0.12f)));
        model.Add(CarSlot.Chrome, Solids.Box(new(0, low - 0.01f, front - 0.35f), new(0.80f, 0.02f, 0.55f), 0.005f));
        if (!near) return;
        // Pipes behind the cab, and the coiled lines for the trailer.
        foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
            model.Add(CarSlot.Chrome, Solids.Lathe(14, true, (0.05f, car.Height + 0.25f), (0.07f, car.Height + 0.22f), (0.07f, low + 0.2f))
                .Map(p => new(Vector3.Transform(p.Position, flat) * new Vector3(-1, 1, 1)
                + new Vector3(hand * (HalfWidth - 0.22f), 0, front - 0.06f), Vector3.TransformNormal(p.Normal, flat))));
        // They stand on arms of the frame, and clamps hold them to the cab.
        float across = HalfWidth - 0.22f, pipe = front - 0.06f;
        model.AddBothSides(CarSlot.Trim, Solids.Box(new((0.38f + across) / 2, low + 0.16f, pipe), new(across - 0.2f, 0.10f, 0.16f), 0.015f));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.42f, low + 0.06f, pipe), new(0.09f, 0.24f, 0.14f), 0.01f));
        foreach (float y in (ReadOnlySpan<float>)[low + 0.62f, car.Height - 0.42f])
        {
            model.AddBothSides(CarSlot.Trim, Solids.Box(new(across, y, pipe), new(0.17f, 0.07f, 0.17f), 0.02f));
            model.AddBothSides(CarSlot.Trim, Solids.Box(new(across, y, pipe + 0.2f), new(0.06f, 0.06f, 0.4f), 0.01f));
        }
        foreach (var (x, slot) in ((float, CarSlot)[])[(-0.14f, CarSlot.BeaconRed), (0, CarSlot.Trim), (0.14f, CarSlot.Beacon)])
            for (int i = 0; i < 9; i++)
                model.Add(slot, Solids.Pebble(new(x, low + 0.62f - i * 0.045f, front - 0.10f), new(0.10f, 0.022f, 0.10f), 2.2f, 10, 3));
    }

    void AddBox(float front, float back, float low)
    {
        float middle = (front + back) / 2, length = front - back, high = car.CargoHeight, half = HalfWidth;
        model.Add(CarSlot.SecondPaint, Solids.Box(new(0, (low + high) / 2, middle), new(car.Width, high - low, length), 0.04f));
        foreach (float y in (ReadOnlySpan<float>)[low + 0.05f, high - 0.05f])
            model.AddBothSides(CarSlot.Chrome, Solids.Box(new(half, y, middle), new(0.03f, 0.09f, length + 0.02f), 0.01f));
        // Roller shutters between posts.
        const int shutters = 4;
        float wide = (length - 0.2f) / shutters;
        for (int i = 0; i < shutters; i++)
        {
            float z = front - 0.1f - wide * (i + 0.5f);
            model.AddBothSides(CarSlot.Chrome, Solids.Box(new(half, (low + high) / 2, z + wide / 2), new(0.03f, high - low - 0.1f, 0.06f), 0.008f));
            // The slats lie on a sheet of their own kind: gaps of another colour would flicker from afar.
            model.AddBothSides(CarSlot.Chrome, Solids.Box(new(half, (low + high) / 2, z), new(0.012f, high - low - 0.24f, wide - 0.11f), 0.002f));
            for (float y = low + 0.16f; near && y < high - 0.16f; y += 0.11f)
                model.AddBothSides(CarSlot.Chrome, Solids.Box(new(half + 0.004f, y, z), new(0.016f, 0.088f, wide - 0.12f), 0.007f));
        }
        model.Add(CarSlot.Trim, Solids.Box(new(0, (low + high) / 2, back - 0.004f), new(0.012f, high - low - 0.1f, 0.01f), 0.002f));
    }
}
