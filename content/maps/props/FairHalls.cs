/*
 * Builds two large fairground halls, a floor for bumper cars and a ghost train, each as a PropKind
 * with a near and a far form. The shell of each, Roof or Castle, is drawn by both forms; the near
 * one adds cars, bulbs, skulls and the board of words on top. So whatever is changed in a shell
 * shows at both ranges, while the details live in the lambdas. Measures are plain numbers that
 * must agree between shell and details, as nothing works them out from each other.
 */
namespace Quarv.Content;

/// <summary>The large rides of a fair, open or with a dark way through them. Their fronts look along +z, and their boards carry the word of each copy.</summary>
static class FairHalls
{
    const float Near = 130, Far = 1200;

    static readonly Facing Paint = Facing.Plain(0xFFFFFF, 0.15f).Tinted, Cream = Facing.Plain(0xF6EDD8, 0.15f), Gold = Facing.Plain(0xE0B04A, 0.5f), Steel = Facing.Plain(0x4A5258, 0.5f),
        Dark = Facing.Plain(0x2A2430), Night = Facing.Plain(0x4E3A6E, 0.1f), Bone = Facing.Plain(0xEFE9D2, 0.1f, 0.3f), Bulb = Facing.Plain(0xFFE2A0, 0, 2.5f), Words = Facing.Picture(CellRow.Sign, 0, Raylib_cs.Color.White, 1);
    static readonly int[] cars = [0xC23B30, 0xF0B840, 0x2F6B8A, 0x3F8F6A, 0x8A4A8A, 0xE07A30];

    /// <summary>Small cars that push each other about, under a roof of stripes.</summary>
    public static readonly PropKind Dodgems = new("dodgems", Prop.Parts(
        new Form(Near, pen =>
        {
            Roof(pen);
            // Angles of 2.4 radians and a distance that grows with the root of i scatter the cars
            // evenly over an oval. The last centre is at most 7.9 along x and 4.6 along z from the
            // middle, on a floor that reaches 9.4 and 5.6.
            for (int i = 0; i < 11; i++)
            {
                var (s, c) = MathF.SinCos(i * 2.4f);
                var car = pen.Moved(new(2.5f * MathF.Sqrt(i) * c, 0.35f, 1.45f * MathF.Sqrt(i) * s)).Turned(i * 1.9f);
                var colour = Facing.Plain(cars[i % cars.Length], 0.5f);
                car.Box(0, 0.02f, 0, 1.15f, 0.2f, 1.8f, Dark);
                car.Box(0, 0.16f, 0.1f, 1, 0.36f, 1.5f, colour, 0.9f, 0.85f);
                car.Box(0, 0.5f, -0.15f, 0.8f, 0.03f, 0.7f, Dark);
                car.Box(0, 0.45f, -0.6f, 0.85f, 0.42f, 0.14f, colour);
                // Measured from the car, which stands 0.35 up, so the pole ends at 4.05, hidden
                // behind the edge boards from 3.7 to 4.6.
                car.Bar(new(0, 0.4f, -0.75f), new(0, 3.7f, -0.85f), 0.035f, Steel);
            }
            // Bulbs from -9.6 to 9.6 sit on the outer face of the edge boards, at 6.05 + 0.06 =
            // 6.11.
            for (int i = 0; i < 25; i++)
                foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box((i - 12) * 0.8f, 3.72f, side * 6.16f, 0.1f, 0.1f, 0.1f, Bulb, bottom: true);
            // A board is read from negative z, so the pen makes half a turn and -6.17 comes out at
            // +6.17, just before the panel that Roof ends at 6.12.
            pen.Turned(MathF.PI).Board(0, 4.95f, -6.17f, 7, 1.1f, Words);
        }),
        new Form(Far, Roof))) { Size = new(19.6f, 4, 12.2f), Lamp = new(new(0, 3.5f, 3), new(1, 0.75f, 0.5f), 15, Halo: false) };

    /// <summary>Cars vanish through one door and come back out of the other.</summary>
    public static readonly PropKind Ghosts = new("ghost train", Prop.Parts(
        new Form(Near, pen =>
        {
            Castle(pen);
            // A rail before both doors, with two cars on it.
            foreach (float z in (ReadOnlySpan<float>)[5.3f, 6]) pen.Bar(new(-6.6f, 0.42f, z), new(6.6f, 0.42f, z), 0.06f, Steel);
            foreach (float x in (ReadOnlySpan<float>)[-3.4f, 0.4f])
            {
                pen.Box(x, 0.45f, 5.65f, 1.9f, 0.7f, 1.2f, Paint, 0.9f, 0.95f);
                pen.Box(x - 0.7f, 1.1f, 5.65f, 0.25f, 0.6f, 1.1f, Gold);
                pen.Box(x + 0.2f, 0.9f, 5.65f, 1, 0.3f, 0.9f, Dark);
            }
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                Skull(pen.Moved(new(side * 6.3f, 3.7f, 4.35f)), 1);
                for (int i = 0; i < 3; i++) pen.Box(side * 2.2f + (i - 1) * 0.5f, 2.2f, 4.22f, 0.16f, 1.4f, 0.1f, Bone);
            }
            Skull(pen.Moved(new(0, 6.8f, 4.4f)), 1.9f);
            // Half a turn again: the words stand at z = 4.34, clear of the wall behind them, which
            // ends at 4.25.
            pen.Turned(MathF.PI).Board(0, 4.6f, -4.34f, 7.4f, 1.15f, Words);
            for (int i = 0; i < 19; i++) pen.Box((i - 9) * 0.42f, 4.45f, 4.34f, 0.09f, 0.09f, 0.09f, Bulb, bottom: true);
        }),
        new Form(Far, Castle))) { Size = new(17, 6, 15), Lamp = new(new(0, 3.4f, 6.5f), new(0.7f, 0.9f, 0.5f), 10, Halo: false) };

    public static readonly PropKind[] All = [Dodgems, Ghosts];

    static void Roof(PropPen pen)
    {
        pen.Box(0, 0, 0, 20, 0.35f, 12.4f, Gold);
        pen.Box(0, 0.35f, 0, 18.8f, 0.02f, 11.2f, Steel);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            for (int i = 0; i < 5; i++) pen.Box((i - 2) * 4.75f, 0.35f, side * 5.9f, 0.26f, 3.4f, 0.26f, Cream);
            pen.Box(side * 9.5f, 0.35f, 0, 0.2f, 0.35f, 11.4f, Paint);
            pen.Box(0, 0.35f, side * 5.7f, 19, 0.35f, 0.2f, Paint);
            pen.Box(0, 3.7f, side * 6.05f, 20.4f, 0.9f, 0.12f, Paint, bottom: true);
            pen.Box(side * 10.15f, 3.7f, 0, 0.12f, 0.9f, 12.2f, Paint, bottom: true);
        }
        const int strips = 12;
        // The middles run from -9.3 to 9.3. The 2f matters: whole numbers would make 11 / 2 = 5
        // and shift the roof by half a strip. The last two factors keep the length along x and
        // shrink the depth to 0.12, so the strips together form one ridge.
        for (int i = 0; i < strips; i++)
            pen.Box((i - (strips - 1) / 2f) * 20.3f / strips, 4.55f, 0, 20.3f / strips, 1.2f, 12.1f, i % 2 == 0 ? Paint : Cream, 1, 0.12f, bottom: true);
        pen.Box(0, 4.6f, 6.02f, 8, 1.7f, 0.2f, Paint, bottom: true);
    }

    static void Castle(PropPen pen)
    {
        pen.Box(0, 0, 1, 17, 0.4f, 13, Dark);
        pen.Box(0, 0.4f, -0.9f, 15, 5.4f, 8.8f, Night);
        pen.Box(0, 5.8f, -0.9f, 15.4f, 2.2f, 9.2f, Dark, 0.7f, 0.1f, bottom: true);
        pen.Box(0, 0.4f, 3.9f, 16, 4.2f, 0.6f, Paint);
        pen.Box(0, 4.5f, 3.9f, 9, 1.5f, 0.7f, Night);
        pen.Box(0, 6, 3.9f, 5, 2.8f, 0.6f, Paint, 0.2f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The doors are not cut out: a dark slab stands 0.05 before the wall and passes for an
            // opening.
            pen.Box(side * 5, 0.4f, 4.1f, 2, 2.6f, 0.3f, Dark);
            pen.Lathe(side * 7.4f, 3.4f, 8, Paint, (1.3f, 0.4f), (1.2f, 6.4f), (1.5f, 6.6f), (1.5f, 7.2f), (1.7f, 7.2f));
            // Starts with the ring on which the tower ends, 1.7 wide at 7.2, so that no gap opens
            // under the eaves.
            pen.Lathe(side * 7.4f, 3.4f, 8, Dark, (1.7f, 7.2f), (0.7f, 9.2f), (0, 11.4f));
        }
    }

    /// <summary>
    /// All measures are multiples of size and lie around the origin of the pen, so callers move the
    /// pen to the middle of the face. It looks along +z and reaches from -0.45 to 0.58 of its size
    /// in height.
    /// </summary>
    static void Skull(PropPen pen, float size)
    {
        pen.Lathe(0, 0, 8, Bone, (0.2f * size, -0.45f * size), (0.32f * size, -0.2f * size), (0.5f * size, 0.1f * size), (0.42f * size, 0.42f * size), (0, 0.58f * size));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * 0.19f * size, 0, 0.42f * size, 0.2f * size, 0.2f * size, 0.1f * size, Dark);
        pen.Box(0, -0.36f * size, 0.24f * size, 0.34f * size, 0.07f * size, 0.1f * size, Dark);
    }
}
