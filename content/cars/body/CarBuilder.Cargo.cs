using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

partial class CarBuilder
{
    /// <summary>The load box of a truck with its frame, guards and lamps; the cab stands before it.</summary>
    void AddCargo()
    {
        float front = car.Tail - 0.12f, back = car.End, middle = (front + back) / 2, length = front - back;
        float low = car.WheelRadius * 2 + 0.14f, high = car.CargoHeight, half = car.Width / 2;
        model.Add(CarSlot.SecondPaint, Solids.Box(new(0, (low + high) / 2, middle), new(car.Width, high - low, length), 0.03f));
        foreach (float y in (float[])[low + 0.05f, high - 0.05f])
            model.AddBothSides(CarSlot.Chrome, Solids.Box(new(half, y, middle), new(0.03f, 0.09f, length + 0.02f), 0.01f));
        for (float z = front - 0.06f; z > back; z -= (length - 0.12f) / 6)
            model.AddBothSides(CarSlot.Chrome, Solids.Box(new(half, (low + high) / 2, z), new(0.024f, high - low - 0.1f, 0.05f), 0.008f));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.42f, low - 0.12f, middle + 0.3f), new(0.09f, 0.2f, length + 0.9f), 0.01f));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(half - 0.2f, 0.58f, car.RearAxle + car.ArchRadius + 0.75f), new(0.34f, 0.42f, 0.9f), 0.06f));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(half - 0.18f, car.WheelRadius * 2 + 0.07f, car.RearAxle), new(0.34f, 0.03f, car.WheelRadius * 2.3f), 0.01f));
        model.Add(CarSlot.Trim, Solids.Box(new(0, 0.5f, back + 0.1f), new(car.Width * 0.94f, 0.11f, 0.08f), 0.02f));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.5f, 0.7f, back + 0.1f), new(0.07f, 0.5f, 0.05f), 0.01f));
        model.AddBothSides(CarSlot.TailLamp, Solids.Box(new(half - 0.2f, low - 0.1f, back + 0.05f), new(0.34f, 0.13f, 0.06f), 0.02f));
        model.Add(CarSlot.Trim, Solids.Box(new(0, (low + high) / 2, back - 0.004f), new(0.012f, high - low - 0.1f, 0.01f), 0.002f));
        model.Add(CarSlot.Plate, Plate(new(0, low - 0.1f, back - 0.01f), Vector3.UnitY, -1));
        model.Add(CarSlot.Trim, Solids.Box(new(0, low - 0.1f, back + 0.03f), new(0.6f, 0.14f, 0.06f), 0.01f));
    }
}
