using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What lies under hoods and boot lids, in the builder's space.</summary>
sealed class EngineBay(CarModel model, CarShape car, BodyForm body)
{
    /// <summary>How high things may reach under a lid.</summary>
    float Under(float x, float z) => body.Top(x, z) - 0.075f;

    void Add(CarSlot slot, Patch patch) => model.Add(slot, patch, CarPiece.Body);
    void Block(CarSlot slot, Vector3 at, Vector3 size, float round = 0.015f, Matrix4x4? turn = null) => Add(slot, Solids.Box(at, size, round, turn));

    /// <summary>Lies along z, as a lathe turns about x.</summary>
    static Patch Upright(Patch patch, Vector3 at) =>
        patch.Map(p => new(new Vector3(p.Position.Y, p.Position.X, -p.Position.Z) + at, new(p.Normal.Y, p.Normal.X, -p.Normal.Z)));

    /// <summary>Walls and a floor round all of it.</summary>
    /// <returns>How high the floor lies.</returns>
    public float AddWell(float front, float back)
    {
        const int parts = 5;
        const float deep = 0.36f;
        float floor = float.MaxValue;
        SurfacePoint At(int side, int part, bool low, Vector3 normal)
        {
            float along = part / (float)parts, z = float.Lerp(back, front, along), x = car.Width * float.Lerp(0.42f, 0.33f, along), top = body.Top(x, z) - 0.06f - 0.08f * along * along;
            floor = MathF.Min(floor, top - deep);
            return new(new(side * (low ? x - 0.06f : x), low ? top - deep : top, z), normal);
        }
        Patch walls = new(), ground = new();
        void Wall(int side, int part, int toSide, int toPart, Vector3 normal) =>
            walls.Quad(At(side, part, false, normal), At(toSide, toPart, false, normal), At(toSide, toPart, true, normal), At(side, part, true, normal));
        for (int i = 0; i < parts; i++)
        {
            Wall(-1, i, -1, i + 1, Vector3.UnitX);
            Wall(1, i + 1, 1, i, -Vector3.UnitX);
            ground.Quad(At(-1, i + 1, true, Vector3.UnitY), At(1, i + 1, true, Vector3.UnitY), At(1, i, true, Vector3.UnitY), At(-1, i, true, Vector3.UnitY));
        }
        Wall(-1, parts, 1, parts, -Vector3.UnitZ);
        Wall(1, 0, -1, 0, Vector3.UnitZ);
        Add(CarSlot.Interior, walls);
        Add(CarSlot.Gap, ground);
        return floor;
    }

    public void AddEngine(float front, float back, float axle)
    {
        float z = (front + back) / 2, top = MathF.Min(Under(0.25f, MathF.Min(front - 0.15f, z + 0.28f)), Under(0.25f, z)),
            wide = MathF.Min(car.Width * 0.34f, 0.66f), length = MathF.Min(front - back - 0.22f, 0.72f);
        if (car.Maker == Makers.Lumen) AddMotor(new(0, top, z), wide, length);
        else if (car.Exhaust is Exhaust.Quad or Exhaust.Middle) AddBanks(new(0, top, z), wide, length);
        else AddInline(new(0, top, z), wide, length);
        float side = car.Width * 0.31f;
        // Domes of the springs, battery, air filter and what holds water and oil.
        foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
            Add(CarSlot.Trim, Upright(Solids.Lathe(18, true, (0.02f, 0.012f), (0.045f, 0.012f), (0.06f, -0.008f), (0.10f, -0.014f), (0.11f, -0.20f)),
                new(hand * side, Under(side, axle) - 0.02f, axle)));
        if (car.Sporty) Block(CarSlot.Chrome, new(0, Under(0.2f, axle) + 0.012f, axle), new(side * 2, 0.022f, 0.035f), 0.008f);
        float ahead = front - 0.20f, low = Under(side, ahead) - 0.10f;
        Block(CarSlot.Gloss, new(side, low, ahead), new(0.20f, 0.20f, 0.26f));
        Block(CarSlot.BeaconRed, new(side + 0.05f, low + 0.108f, ahead + 0.07f), new(0.035f, 0.02f, 0.035f), 0.008f);
        Block(CarSlot.Interior, new(-side, low, ahead), new(0.24f, 0.18f, 0.28f), 0.03f);
        Add(CarSlot.Trim, Solids.Pebble(new(-side * 0.62f, low + 0.05f, ahead - 0.02f), new(0.30f, 0.075f, 0.075f), 2.6f, 12, 6));
        Add(CarSlot.Lining, Solids.Pebble(new(side, low + 0.02f, back + 0.14f), new(0.14f, 0.18f, 0.16f), 4, 12, 6));
        Add(CarSlot.Beacon, Upright(Solids.Lathe(14, false, (0.001f, 0.02f), (0.026f, 0.02f), (0.026f, -0.02f)),
            new(side, low + 0.12f, back + 0.14f)));
        // The radiator's frame behind the nose.
        Block(CarSlot.Trim, new(0, Under(0.1f, front - 0.05f) - 0.03f, front - 0.06f), new(car.Width * 0.46f, 0.035f, 0.07f));
    }

    /// <summary>One cover over a row of cylinders, with the maker's sign.</summary>
    void AddInline(Vector3 top, float wide, float length)
    {
        float cover = wide * 0.62f;
        Block(CarSlot.Trim, top - new Vector3(0, 0.22f, 0), new(wide, 0.34f, length * 0.94f), 0.04f);
        Block(CarSlot.Gloss, top - new Vector3(0, 0.030f, 0), new(cover, 0.055f, length), 0.022f);
        foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
            Block(CarSlot.Chrome, top + new Vector3(hand * cover * 0.34f, 0, 0), new(0.012f, 0.008f, length * 0.82f), 0.003f);
        for (int i = 0; i < 4; i++)
            Block(CarSlot.Chrome, top + new Vector3(-cover * 0.5f - 0.06f, -0.08f, (i - 1.5f) * length * 0.2f), new(0.16f, 0.045f, 0.045f), 0.02f,
            Matrix4x4.CreateRotationZ(0.45f));
        MakerSign.Add(model, car.Maker, top + new Vector3(0, 0.001f, 0), -Vector3.UnitX, -Vector3.UnitZ, CarPiece.Body);
    }

    /// <summary>Two banks of cylinders with their pipes between them.</summary>
    void AddBanks(Vector3 top, float wide, float length)
    {
        Block(CarSlot.Trim, top - new Vector3(0, 0.26f, 0), new(wide, 0.32f, length * 0.96f), 0.04f);
        foreach (int hand in (ReadOnlySpan<int>)[-1, 1])
        {
            var lean = Matrix4x4.CreateRotationZ(hand * -0.5f);
            Block(CarSlot.Chrome, top + new Vector3(hand * wide * 0.37f, -0.085f, 0), new(0.17f, 0.075f, length), 0.025f, lean);
            for (int i = 0; i < 4; i++)
            {
                float z = (i - 1.5f) * length * 0.23f;
                Add(CarSlot.Chrome, Solids.Pebble(top + new Vector3(hand * wide * 0.17f, -0.035f, z), new(0.17f, 0.05f, 0.052f), 2.4f, 12, 6, lean));
                Block(CarSlot.Gap, top + new Vector3(hand * wide * 0.40f, -0.053f, z), new(0.05f, 0.03f, 0.05f), 0.01f, lean);
            }
        }
        Add(CarSlot.Gloss, Solids.Pebble(top - new Vector3(0, 0.035f, 0), new(wide * 0.30f, 0.085f, length * 0.94f), 4, 16, 8));
        MakerSign.Add(model, car.Maker, top + new Vector3(0, 0.006f, 0), -Vector3.UnitX, -Vector3.UnitZ, CarPiece.Body);
    }

    /// <summary>Electric: a flat cover with cables in the colour of high voltage.</summary>
    void AddMotor(Vector3 top, float wide, float length)
    {
        Block(CarSlot.Chrome, top - new Vector3(0, 0.15f, 0), new(wide * 1.1f, 0.20f, length), 0.03f);
        Block(CarSlot.Gloss, top - new Vector3(0, 0.03f, 0), new(wide * 0.9f, 0.04f, length * 0.8f), 0.015f);
        foreach (float x in (ReadOnlySpan<float>)[-0.12f, -0.07f, 0.10f])
            Add(CarSlot.Blinker, Solids.Pebble(top + new Vector3(x, -0.055f, length * 0.46f), new(0.028f, 0.028f, 0.26f), 2.2f, 8, 5));
        MakerSign.Add(model, car.Maker, top + new Vector3(0, -0.005f, 0), -Vector3.UnitX, -Vector3.UnitZ, CarPiece.Body);
    }

    /// <summary>A mat, a bag and a warning triangle's case.</summary>
    public void AddBoot(float floor, float front, float back, float side)
    {
        float z = (front + back) / 2, length = front - back;
        Block(CarSlot.Trim, new(0, floor + 0.012f, z), new(side * 1.9f, 0.02f, length * 0.94f), 0.008f);
        float high = MathF.Min(0.24f, Under(side * 0.5f, z) - floor - 0.03f), deep = MathF.Min(0.32f, length * 0.55f);
        if (high < 0.1f) return;
        Add(CarSlot.Lining, Solids.Pebble(new(-side * 0.42f, floor + high / 2 + 0.02f, z), new(0.52f, high, deep), 5, 18, 8));
        foreach (float x in (ReadOnlySpan<float>)[-0.12f, 0.12f])
            Block(CarSlot.Trim, new(x - side * 0.42f, floor + high / 2 + 0.02f, z), new(0.022f, high + 0.008f, deep + 0.008f), 0.004f);
        Block(CarSlot.BeaconRed, new(side * 0.62f, floor + 0.05f, z), new(0.40f, 0.06f, 0.07f), 0.015f);
    }
}
