using System.Numerics;

namespace Quarv.Content;

/// <summary>Open benches at one end, a cabin at the other, a clerestory on its roof.</summary>
static class CableCar
{
    const float Half = 4.2f, Wide = 2.3f, Floor = 0.66f, Roof = 2.62f;

    static readonly Facing Maroon = Facing.Plain(0x7A2226, 0.3f), Cream = Facing.Plain(0xEFE3C2, 0.25f), Wood = Facing.Plain(0x9A6A3C, 0.15f), Pane = Facing.Plain(0x33424A, 0.7f),
        Lamp = Facing.Plain(0xFFE2A8, 0, 3), Brass = Facing.Plain(0xC9A04A, 0.6f), Iron = Facing.Plain(0x25282B, 0.2f), Steel = Facing.Plain(0x6E7478, 0.5f);

    /// <param name="pen">For what is seen from afar.</param>
    /// <param name="name">What is written at both ends and along the roof.</param>
    public static void Draw(PropPen pen, PropPen fine, Facing name)
    {
        pen.Box(0, Floor - 0.14f, 0, Wide, 0.2f, 2 * Half, Wood.Sheltered, bottom: true);
        pen.Box(0, Floor + 0.06f, 1.9f, Wide, 0.95f, 4.2f, Maroon);
        pen.Box(0, Floor + 1, 1.9f, Wide - 0.08f, Roof - Floor - 1, 4.1f, Pane);
        pen.Box(0, Roof, 0, Wide + 0.35f, 0.14f, 2 * Half + 0.5f, Cream, bottom: true);
        pen.Box(0, Roof + 0.14f, 0, Wide - 0.8f, 0.35f, 2 * Half - 0.8f, Maroon, 0.9f, 0.96f);
        foreach (float z in (ReadOnlySpan<float>)[-2.5f, 2.5f]) Truck(fine.Moved(new(0, 0.06f, z)));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            foreach (float z in (ReadOnlySpan<float>)[-0.2f, 0.85f, 1.9f, 2.95f, 4]) fine.Box(side * (Wide / 2 - 0.04f), Floor + 0.95f, z, 0.1f, 1, 0.12f, Cream);
            fine.Box(side * (Wide / 2 + 0.01f), Floor + 0.5f, 1.9f, 0.03f, 0.06f, 4.1f, Brass, bottom: true);
            foreach (float z in (ReadOnlySpan<float>)[-4.1f, -2.9f, -1.6f])
                fine.Bar(new(side * (Wide / 2 - 0.08f), Floor, z), new(side * (Wide / 2 - 0.08f), Roof, z), 0.07f, Brass);
            // Benches back to back, a step to stand on, and the name above it.
            fine.Box(side * 0.42f, Floor + 0.06f, -2.2f, 0.5f, 0.42f, 3.4f, Wood.Sheltered);
            fine.Box(side * 0.12f, Floor + 0.4f, -2.2f, 0.08f, 0.6f, 3.4f, Maroon.Sheltered);
            fine.Box(side * (Wide / 2 + 0.2f), 0.42f, 0, 0.34f, 0.07f, 2 * Half - 0.6f, Wood, bottom: true);
            fine.Turned(-side * MathF.PI / 2).Board(0, Roof + 0.17f, -0.83f, 3, 0.28f, name);
        }
        Face(fine, name);
        Face(fine.Turned(MathF.PI), name);
        // The lever that grips the cable, and a bell.
        fine.Bar(new(0, Floor, -3.3f), new(0, Floor + 1.3f, -3.5f), 0.06f, Steel);
        fine.Lathe(0, -3, 8, Brass, (0.15f, Roof + 0.5f), (0.1f, Roof + 0.66f), (0, Roof + 0.7f));
    }

    /// <summary>A big lamp between two small ones, and where the ride goes.</summary>
    static void Face(PropPen pen, Facing name)
    {
        const float front = -Half - 0.06f;
        pen.Box(0, Floor - 0.1f, front + 0.06f, Wide - 0.1f, 1.05f, 0.12f, Maroon, bottom: true);
        pen.Box(0, Floor + 0.78f, front + 0.04f, Wide, 0.08f, 0.2f, Brass, bottom: true);
        pen.Box(0, 0.24f, front + 0.1f, Wide - 0.5f, 0.34f, 0.14f, Iron, bottom: true);
        pen.Board(0, Floor + 0.14f, front - 0.02f, 0.52f, 0.52f, Brass, round: true);
        pen.Board(0, Floor + 0.19f, front - 0.035f, 0.42f, 0.42f, Lamp, round: true);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Board(side * 0.8f, Floor + 0.28f, front - 0.02f, 0.2f, 0.2f, Lamp, round: true);
            pen.Bar(new(side * (Wide / 2 - 0.1f), Floor, front + 0.1f), new(side * (Wide / 2 - 0.1f), Roof, front + 0.1f), 0.09f, Cream);
        }
        pen.Box(0, Roof - 0.36f, front + 0.02f, 1.7f, 0.36f, 0.1f, Iron, bottom: true);
        pen.Board(0, Roof - 0.34f, front - 0.04f, 1.6f, 0.32f, name);
    }

    static void Truck(PropPen pen)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Box(side * 0.72f, 0.24f, 0, 0.08f, 0.16f, 1.9f, Iron, bottom: true);
            foreach (float z in (ReadOnlySpan<float>)[-0.62f, 0.62f]) pen.Wheel(new(side * 0.56f, 0.34f, z), 0.34f, 0.1f, Steel, Iron);
        }
    }
}
