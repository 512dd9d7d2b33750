using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

partial class CarBuilder
{
    /// <summary>Leaves the windscreen with its frame. Must come before the windows are cut.</summary>
    void TakeRoofOff()
    {
        const float frame = 0.30f, header = 0.07f;
        shell.Cut(p => p.Position.Z - cabin.OutlineAt(p.Chart.Y).Front + frame);
        roof.Cut(p => p.Position.Z - cabin.OutlineAt(1).Front + header);
        if (near)
            foreach (int hand in (int[])[-1, 1])
                model.Add(CarSlot.Trim, Solids.Pebble(new(hand * car.Width * 0.21f, car.BeltHeight + 0.10f, car.BackZ + 0.16f), new(0.34f, 0.30f, 0.30f), 3, 12, 6));
    }

    void AddServiceParts()
    {
        float low = car.Height > 2 ? 0.62f : 0.46f;
        model.AddBothSides(CarSlot.SecondPaint, wall.CutLine(p => p.Chart.Y - low, 0.20f, p => MathF.Max(p.Position.Z - car.Nose + 0.5f, car.Tail + 0.35f - p.Position.Z)));
        var edge = cabin.OutlineAt(1);
        float z = edge.Front - (car.Height > 2 ? 0.25f : 0.55f), y = cabin.RoofTop(0, z) + 0.035f, half = edge.HalfWidth * 0.8f;
        model.Add(CarSlot.Trim, Solids.Box(new(0, y - 0.03f, z), new(half * 2, 0.05f, 0.24f), 0.01f));
        foreach (int hand in (int[])[-1, 1])
            model.Add(hand > 0 ? CarSlot.BeaconRed : CarSlot.Beacon, Solids.Box(new(hand * half * 0.58f, y + 0.035f, z), new(half * 0.8f, 0.10f, 0.22f), 0.03f));
        model.Add(CarSlot.HeadLamp, Solids.Box(new(0, y + 0.03f, z), new(half * 0.3f, 0.08f, 0.2f), 0.02f));
        if (car.Rear == Rear.Cargo) AddLadder();
    }

    void AddLadder()
    {
        float y = car.CargoHeight + 0.16f, back = car.End + 0.1f, front = car.CowlZ - 0.5f;
        foreach (float x in (float[])[0.22f, 0.34f])
            model.AddBothSides(CarSlot.Chrome, Solids.Box(new(x, y + (x < 0.3f ? 0.07f : 0), (front + back) / 2), new(0.05f, 0.09f, front - back), 0.01f));
        for (float z = back + 0.2f; near && z < front; z += 0.34f)
            model.Add(CarSlot.Chrome, Solids.Box(new(0, y, z), new(0.66f, 0.035f, 0.035f), 0.008f));
        foreach (float z in (float[])[back + 0.5f, front - 1.4f])
            model.Add(CarSlot.Trim, Solids.Box(new(0, y - 0.1f, z), new(0.8f, 0.12f, 0.14f), 0.02f));
    }
}
