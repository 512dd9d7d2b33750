using Quarv.Engine;

namespace Quarv.Content;

sealed partial class CarBuilder
{
    /// <summary>Leaves the windscreen with its frame; the rest is a soft top. Must come before the windows are cut.</summary>
    void TakeRoofOff()
    {
        const float header = 0.045f, seal = 0.015f;
        float Post(float up) => leaves.SideFront(up) - seal;
        var top = cabin.OutlineAt(1);
        Patch sides = shell.Cut(p => p.Position.Z - Post(p.Chart.Y)),
            cover = roof.Cut(p => p.Position.Z - MathF.Max(top.Front - top.SetbackAt(p.Position.X, true) - header, Post(1)));
        // The screen stands in one dark frame: a strip of paint over it would be a fin on two sticks.
        Patch frame = roof.Cut(_ => -1).Add(shell.Cut(p => ScreenTop - p.Chart.Y));
        foreach (var rail in (ReadOnlySpan<Patch>)[frame, frame.Map(Inwards).Reversed()]) model.AddBothSides(CarSlot.Trim, rail);
        if (!near) return;
        float high = cabin.Glass;
        var window = sides.Cut(p => Regions.Both(0.06f, p.Position.Z - cabin.OutlineAt(p.Chart.Y).Middle,
            p.Position.X - cabin.OutlineAt(p.Chart.Y).HalfWidth * 0.7f, (0.3f - p.Chart.Y) * 0.6f, (p.Chart.Y - 0.8f) * 0.6f));
        var doors = sides.Cut(p => Regions.Both(0.04f, cabin.OutlineAt(p.Chart.Y).Back + 0.55f + 0.3f * (1 - p.Chart.Y) - p.Position.Z,
            (0.04f - p.Chart.Y) * high, (p.Chart.Y - 0.84f) * high));
        foreach (var cloth in (ReadOnlySpan<Patch>)[sides, cover])
        {
            model.AddBothSides(CarSlot.Trim, cloth, CarPiece.Roof);
            model.AddBothSides(CarSlot.Trim, cloth.Map(Inwards).Reversed(), CarPiece.Roof);
        }
        model.AddBothSides(CarSlot.DarkGlass, window, CarPiece.Roof);
        model.AddBothSides(CarSlot.DarkGlass, doors, CarPiece.Roof);
    }

    /// <summary>Dark doors between white wings, and a bar that pushes others off the road.</summary>
    void AddPatrolParts()
    {
        float back = leaves.PillarZ, front = back + 1.3f, y = (body.Bottom(car.Nose) + body.Shoulder(car.Nose)) / 2;
        model.AddBothSides(CarSlot.SecondPaint, wall.Cut(p => MathF.Max(MathF.Max(back - p.Position.Z, p.Position.Z - front), 0.10f - p.Chart.Y)));
        if (!near) return;
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.27f, y, car.Nose + 0.035f), new(0.045f, 0.36f, 0.07f), 0.012f));
        foreach (float up in (ReadOnlySpan<float>)[-0.10f, 0.12f])
            model.Add(CarSlot.Trim, Solids.Box(new(0, y + up, car.Nose + 0.05f), new(0.86f, 0.045f, 0.045f), 0.012f));
    }

    /// <summary>A coloured band along the sides.</summary>
    void AddServiceParts()
    {
        if (car.Rear == Rear.Boot || car.Height < 1.6f)
        {
            AddPatrolParts();
            return;
        }
        float low = car.Height > 2 ? 0.62f : 0.46f;
        Patch Band(Patch part) => part.CutLine(p => p.Chart.Y - low, 0.20f,
            p => MathF.Max(p.Position.Z - car.Nose + 0.5f, car.Tail + 0.35f - p.Position.Z));
        model.AddBothSides(CarSlot.SecondPaint, Band(wall));
        if (car.SideDoor) model.AddBothSides(CarSlot.SecondPaint, Band(doorWall), CarPiece.SideDoor);
        if (car.Rear == Rear.Cargo) AddLadder();
    }

    void AddLadder()
    {
        float y = car.CargoHeight + 0.16f, back = car.End + 0.1f, front = car.CowlZ - 0.5f;
        foreach (float x in (ReadOnlySpan<float>)[0.22f, 0.34f])
            model.AddBothSides(CarSlot.Chrome,
                Solids.Box(new(x, y + (x < 0.3f ? 0.07f : 0), (front + back) / 2), new(0.05f, 0.09f, front - back), 0.01f));
        for (float z = back + 0.2f; near && z < front; z += 0.34f)
            model.Add(CarSlot.Chrome, Solids.Box(new(0, y, z), new(0.66f, 0.035f, 0.035f), 0.008f));
        foreach (float z in (ReadOnlySpan<float>)[back + 0.5f, front - 1.4f])
            model.Add(CarSlot.Trim, Solids.Box(new(0, y - 0.1f, z), new(0.8f, 0.12f, 0.14f), 0.02f));
    }
}
