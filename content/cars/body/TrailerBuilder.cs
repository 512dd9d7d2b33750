using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What a trailer carries: a box, a tank, a container on bare rails, timber, a stable for animals, boxes under a tarpaulin, or
/// what an errand puts on it.</summary>
public enum TrailerKind { Box, Tank, Container, Timber, Stable, Cargo, Open }

/// <summary>Long trailers for the truck and short ones for cars, in the space of their root: 0.75 above the road, the coupling ahead.</summary>
static class TrailerBuilder
{
    const float Road = -CarDrive.RootHeight;

    public static CarModel Build(TrailerKind kind, TrailerSize size)
    {
        CarModel model = new(CarPiece.Body);
        if (size.Long) AddRails(model, size); else AddDrawbar(model, size);
        float deck = size.Deck, front = size.Front, back = size.Back, middle = (front + back) / 2, length = front - back, half = size.Width / 2;
        switch (kind)
        {
            case TrailerKind.Box:
                model.Add(CarSlot.SecondPaint, Solids.Box(new(0, deck + 1.32f, middle), new(size.Width, 2.60f, length), 0.035f));
                model.AddBothSides(CarSlot.Paint, Solids.Box(new(half + 0.004f, deck + 0.55f, middle), new(0.012f, 0.62f, length * 0.985f), 0.004f));
                for (float z = back + 0.1f; z < front; z += (length - 0.2f) / 7)
                    model.AddBothSides(CarSlot.SecondPaint, Solids.Box(new(half + 0.012f, deck + 1.32f, z), new(0.04f, 2.56f, 0.12f), 0.012f));
                // Whoever drives it looks at its roof.
                model.AddBothSides(CarSlot.Paint, Solids.Box(new(half - 0.05f, deck + 2.63f, middle), new(0.14f, 0.05f, length), 0.015f));
                for (float z = back + 0.5f; z < front; z += (length - 1) / 9)
                    model.Add(CarSlot.SecondPaint, Solids.Box(new(0, deck + 2.615f, z), new(size.Width - 0.2f, 0.03f, 0.16f), 0.012f));
                AddRearDoors(model, size, 2.44f, back - 0.01f);
                break;
            case TrailerKind.Tank:
                AddTank(model, deck, front, back, half);
                break;
            case TrailerKind.Container:
                model.Add(CarSlot.Paint, Solids.Box(new(0, deck + 1.34f, middle), new(size.Width * 0.97f, 2.52f, length - 0.2f), 0.01f));
                for (float z = back + 0.3f; z < front - 0.2f; z += 0.24f)
                    model.AddBothSides(CarSlot.Paint, Solids.Box(new(half * 0.97f, deck + 1.34f, z), new(0.05f, 2.34f, 0.12f), 0.02f));
                AddRearDoors(model, size, 2.36f, back + 0.09f);
                break;
            case TrailerKind.Timber:
                AddTimber(model, deck, front, back, half);
                break;
            case TrailerKind.Stable:
                model.Add(CarSlot.Paint, Solids.Box(new(0, deck + 0.46f, middle), new(size.Width, 0.90f, length), 0.05f));
                model.Add(CarSlot.Gap, Solids.Box(new(0, deck + 1.12f, middle), new(size.Width * 0.93f, 0.46f, length * 0.95f), 0.02f));
                model.Add(CarSlot.SecondPaint, Solids.Box(new(0, deck + 1.48f, middle), new(size.Width, 0.34f, length), 0.12f));
                for (float z = back + 0.06f; z < front; z += (length - 0.12f) / 6)
                    model.AddBothSides(CarSlot.Paint, Solids.Box(new(half - 0.03f, deck + 1.12f, z), new(0.05f, 0.5f, 0.07f), 0.01f));
                break;
            case TrailerKind.Open:
                model.Add(CarSlot.Trim, Solids.Box(new(0, deck + 0.04f, middle), new(size.Width, 0.08f, length), 0.01f));
                model.AddBothSides(CarSlot.Paint, Solids.Box(new(half - 0.03f, deck + 0.22f, middle), new(0.06f, 0.36f, length), 0.015f));
                foreach (float end in (ReadOnlySpan<float>)[front - 0.03f, back + 0.03f])
                    model.Add(CarSlot.Paint, Solids.Box(new(0, deck + 0.22f, end), new(size.Width, 0.36f, 0.06f), 0.015f));
                break;
            default:
                model.Add(CarSlot.Paint, Solids.Box(new(0, deck + 0.18f, middle), new(size.Width, 0.36f, length), 0.02f));
                model.Add(CarSlot.SecondPaint, Solids.Pebble(new(0, deck + 0.66f, middle),
                    new(size.Width * 0.96f, 0.95f, length * 0.96f), 7, 20, 8));
                break;
        }
        AddLamps(model, size);
        return model.Closed();
    }

    static void AddRails(CarModel model, TrailerSize size)
    {
        float length = size.Front - size.Back, middle = (size.Front + size.Back) / 2;
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.46f, size.Deck - 0.12f, middle), new(0.12f, 0.22f, length), 0.01f));
        for (float z = size.Back + 0.2f; z < size.Front; z += 1.3f)
            model.Add(CarSlot.Trim, Solids.Box(new(0, size.Deck - 0.06f, z), new(size.Width * 0.96f, 0.10f, 0.10f), 0.01f));
        foreach (float z in size.Axles)
        {
            model.Add(CarSlot.Trim, Solids.Box(new(0, Road + size.Radius, z), new(size.Width * 0.8f, 0.12f, 0.12f), 0.04f));
            // Each axle hangs on an arm and a bellows.
            model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.46f, Road + size.Radius + 0.10f, z + 0.22f), new(0.10f, 0.10f, 0.95f), 0.02f, Matrix4x4.CreateRotationX(-0.25f)));
            model.AddBothSides(CarSlot.Gap, Solids.Pebble(new(0.46f, (Road + size.Radius + size.Deck - 0.2f) / 2, z - 0.12f), new(0.26f, size.Deck - Road - size.Radius - 0.1f, 0.26f), 4, 12, 6));
            AddMudguard(model, size, size.Width / 2 - 0.17f, 0.36f, z);
        }
        // Guards that keep others from getting under it.
        model.AddBothSides(CarSlot.Chrome, Solids.Box(new(size.Width / 2 - 0.06f, Road + 0.62f, size.Axles[0] + 3), new(0.03f, 0.12f, 3.4f), 0.01f));
        model.AddBothSides(CarSlot.Chrome, Solids.Box(new(size.Width / 2 - 0.06f, Road + 0.86f, size.Axles[0] + 3), new(0.03f, 0.12f, 3.4f), 0.01f));
        for (float z = size.Axles[0] + 1.4f; z < size.Axles[0] + 4.8f; z += 1.07f)
            Strut(size.Width / 2 - 0.09f, z, Road + 0.56f);
        model.Add(CarSlot.Trim, Solids.Box(new(0, Road + 0.52f, size.Back + 0.1f), new(size.Width * 0.94f, 0.12f, 0.08f), 0.02f));
        Strut(0.46f, size.Back + 0.12f, Road + 0.48f);
        model.Add(CarSlot.Trim, Solids.Box(new(0, size.Lamp.Y, size.Back + 0.05f), new(size.Width - 0.02f, 0.20f, 0.05f), 0.01f));

        void Strut(float x, float z, float low) =>
            model.AddBothSides(CarSlot.Trim, Solids.Box(new(x, (low + size.Deck) / 2, z), new(0.06f, size.Deck - low, 0.08f), 0.01f));
    }

    /// <summary>Two leaves with the rods that lock them.</summary>
    static void AddRearDoors(CarModel model, TrailerSize size, float high, float z)
    {
        float middle = size.Deck + 1.33f, half = size.Width / 2;
        model.Add(CarSlot.Gap, Solids.Box(new(0, middle, z), new(0.03f, high, 0.015f), 0.002f));
        foreach (float x in (ReadOnlySpan<float>)[0.20f, 0.88f])
        {
            model.AddBothSides(CarSlot.Chrome, Solids.Box(new(x, middle, z - 0.01f), new(0.045f, high, 0.04f), 0.012f));
            model.AddBothSides(CarSlot.Chrome, Solids.Box(new(x + 0.13f, middle - 0.55f, z - 0.03f), new(0.30f, 0.05f, 0.03f), 0.01f));
        }
        for (float y = -1; y <= 1; y += 0.5f)
            model.AddBothSides(CarSlot.Trim, Solids.Box(new(half - 0.07f, middle + y * high * 0.45f, z - 0.005f), new(0.14f, 0.09f, 0.03f), 0.01f));
    }

    static void AddDrawbar(CarModel model, TrailerSize size)
    {
        float reach = size.Coupling.Z - size.Front;
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(0.21f, size.Deck - 0.06f, size.Front + reach * 0.5f), new(0.06f, 0.08f, reach * 1.05f),
            0.01f, Matrix4x4.CreateRotationY(-MathF.Atan2(0.42f, reach))));
        model.Add(CarSlot.Trim, Solids.Pebble(size.Coupling, new(0.11f, 0.10f, 0.22f), 3, 12, 6));
        model.Add(CarSlot.Trim, Solids.Box(new(0, Road + size.Radius, size.Axles[0]), new(size.Width, 0.08f, 0.08f), 0.02f));
        AddMudguard(model, size, size.Width / 2 + 0.10f, 0.24f, size.Axles[0]);
    }

    /// <summary>An arch of plates over a wheel.</summary>
    static void AddMudguard(CarModel model, TrailerSize size, float x, float wide, float axle)
    {
        const int plates = 8;
        float away = size.Radius + 0.07f;
        for (int i = 0; i < plates; i++)
        {
            float turn = MathF.PI * (i + 0.5f) / plates;
            model.AddBothSides(CarSlot.Trim, Solids.Box(new(x, Road + size.Radius + MathF.Sin(turn) * away, axle + MathF.Cos(turn) * away),
                new(wide, 0.02f, 1.34f * away * MathF.PI / plates), 0.006f, Matrix4x4.CreateRotationX(MathF.PI / 2 - turn)));
        }
    }

    static void AddTank(CarModel model, float deck, float front, float back, float half)
    {
        const float radius = 1.02f;
        // A lathe turns about x; the tank lies along z.
        Patch Lying(Patch patch) => patch.Map(p => new(new Vector3(p.Position.Y * 1.12f, p.Position.Z + deck + radius * 0.98f, p.Position.X),
            Vector3.Normalize(new Vector3(p.Normal.Y / 1.12f, p.Normal.Z, p.Normal.X))));
        model.Add(CarSlot.Chrome, Lying(Solids.Lathe(36, true, (0.02f, front - 0.05f), (radius * 0.72f, front - 0.16f), (radius, front - 0.52f),
            (radius, back + 0.52f), (radius * 0.72f, back + 0.16f), (0.02f, back + 0.05f))));
        for (float z = back + 1.2f; z < front - 0.8f; z += 2.1f)
            model.Add(CarSlot.Paint, Lying(Solids.Lathe(36, false, (radius + 0.012f, z + 0.09f), (radius + 0.012f, z - 0.09f))));
        model.Add(CarSlot.Trim, Solids.Box(new(0, deck + radius * 2, (front + back) / 2), new(0.56f, 0.03f, (front - back) * 0.8f), 0.01f));
        for (float z = back + 1.6f; z < front - 1; z += 2.1f)
            model.Add(CarSlot.Trim, Solids.Pebble(new(0, deck + radius * 2 + 0.04f, z), new(0.5f, 0.16f, 0.5f), 3, 16, 4));
        model.AddBothSides(CarSlot.Trim, Solids.Box(new(half * 0.6f, deck + 0.1f, (front + back) / 2),
            new(0.10f, 0.3f, (front - back) * 0.86f), 0.02f));
    }

    static void AddTimber(CarModel model, float deck, float front, float back, float half)
    {
        for (float z = back + 0.6f; z < front; z += (front - back - 1.2f) / 4)
            model.AddBothSides(CarSlot.Paint, Solids.Box(new(half - 0.05f, deck + 1.05f, z), new(0.09f, 2.05f, 0.12f), 0.02f));
        const float radius = 0.19f;
        for (int layer = 0; layer < 5; layer++)
            for (int i = 0; i < 6 - layer % 2; i++)
            {
                float x = (i - (5 - layer % 2) / 2f) * radius * 2.02f, y = deck + 0.05f + radius + layer * radius * 1.75f,
                    shift = (layer * 7 + i * 5) % 9 * 0.05f - 0.2f;
                Patch Lying(Patch patch) => patch.Map(p =>
                    new(new Vector3(p.Position.Y + x, p.Position.Z + y, p.Position.X + shift), new(p.Normal.Y, p.Normal.Z, p.Normal.X)));
                model.Add(CarSlot.Bark, Lying(Solids.Lathe(10, true, (radius, front - 0.7f), (radius * 0.96f, back + 0.7f))));
                model.Add(CarSlot.Wood, Lying(Solids.Lathe(10, false, (0.002f, front - 0.7f), (radius, front - 0.7f))));
                model.Add(CarSlot.Wood, Lying(Solids.Lathe(10, false, (radius * 0.96f, back + 0.7f), (0.002f, back + 0.7f))));
            }
    }

    static void AddLamps(CarModel model, TrailerSize size)
    {
        model.AddBothSides(CarSlot.BeaconRed, Solids.Box(size.Lamp, new(0.22f, 0.11f, 0.05f), 0.015f));
        model.AddBothSides(CarSlot.Blinker, Solids.Box(size.Lamp - new Vector3(0.16f, 0, 0), new(0.09f, 0.11f, 0.05f), 0.015f));
        for (float z = size.Back + 1; size.Long && z < size.Front; z += 2.4f)
            model.AddBothSides(CarSlot.Blinker, Solids.Box(new(size.Width / 2 - 0.01f, size.Deck - 0.12f, z), new(0.03f, 0.05f, 0.10f), 0.008f));
    }

    /// <summary>Legs that a long trailer stands on when no truck holds it; a short one has a small wheel.</summary>
    public static CarModel Legs(TrailerSize size)
    {
        CarModel model = new(CarPiece.Body);
        float top = size.Deck - 0.1f, z = size.Legs;
        foreach (float x in size.Long ? (float[])[-0.62f, 0.62f] : [0.0f])
        {
            model.Add(CarSlot.Trim, Solids.Box(new(x, (top + Road) / 2 + 0.04f, z), new(0.12f, top - Road - 0.08f, 0.12f), 0.02f));
            model.Add(CarSlot.Trim, Solids.Box(new(x, Road + 0.03f, z), new(0.32f, 0.05f, 0.32f), 0.01f));
        }
        return model;
    }
}

/// <summary>Metres in the space of the trailer's root.</summary>
readonly record struct TrailerSize(bool Long, float Width, float Deck, float Front, float Back, float Radius, float[] Axles,
    Vector3 Coupling, float Mass)
{
    public static readonly TrailerSize
        Semi = new(true, 2.5f, 0.56f, 7.0f, -5.4f, 0.48f, [-1.9f, -3.2f], new(0, 0.42f, 6.1f), 7200),
        Small = new(false, 1.72f, -0.18f, 1.35f, -1.55f, 0.31f, [-0.15f], new(0, -0.30f, 2.55f), 640);

    /// <summary>The right rear one.</summary>
    public Vector3 Lamp => new(Width / 2 - 0.16f, Long ? Deck - 0.28f : Deck + 0.12f, Back - 0.01f);

    /// <summary>Far enough behind the coupling to clear what pulls it.</summary>
    public float Legs => Long ? Coupling.Z - 3.6f : Front + 0.3f;
}
