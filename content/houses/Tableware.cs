using System.Numerics;
using Quarv.Engine;
using static Quarv.Content.Furniture;

namespace Quarv.Content;

/// <summary>What is sold, and what it is sold from.</summary>
static class Tableware
{
    static readonly Finish bun = new(new(0.52f, 0.25f, 0.07f), Coat: 0.1f), meat = new(new(0.09f, 0.035f, 0.018f)), salad = new(new(0.16f, 0.36f,
        0.05f)),
        gold = new(new(0.72f, 0.42f, 0.06f)), red = new(new(0.50f, 0.03f, 0.02f), Coat: 0.2f), blue = new(new(0.05f, 0.16f, 0.26f), Coat: 0.2f),
        cake = new(new(0.22f, 0.08f, 0.035f)), cream = new(new(0.74f, 0.62f, 0.48f));

    static Patch Round(float x, float y, float z, params ReadOnlySpan<(float Radius, float Y)> profile) =>
        Upright(profile.ToArray()).Moved(new(x, y, z));

    /// <summary>A tray with a burger, fries and a cup.</summary>
    public static void Meal(this HouseRoom room, float x, float z, float over, float heading)
    {
        Patch fries = new();
        for (int i = 0; i < 9; i++)
            fries.Add(Solids.Box(new(0.11f + i % 3 * 0.02f, 0.10f + i * 3 % 4 * 0.008f, 0.03f + i / 3 * 0.018f), new(0.010f, 0.09f, 0.010f), 0.002f,
                Matrix4x4.CreateRotationZ((i % 3 - 1) * -0.16f)));
        Lift(over, room.Put(x, z, heading, null, [(Solids.Box(new(0, 0.008f, 0), new(0.42f, 0.016f, 0.30f), 0.006f), Dark),
            .. BurgerAt(-0.07f, 0.05f), (fries, gold),
            (Solids.Box(new(0.13f, 0.05f, 0.045f), new(0.075f, 0.075f, 0.06f), 0.006f).Add(Round(0.13f, 0.016f, -0.08f, (0, 0), (0.030f, 0),
                (0.040f, 0.12f), (0, 0.12f))), red)]));
    }

    /// <summary>A slice of cake on a plate, and a cup on its saucer.</summary>
    public static void Treat(this HouseRoom room, float x, float z, float over, float heading) =>
        Lift(over, room.Put(x, z, heading, null,
            (Round(-0.08f, 0, 0, (0, 0), (0.05f, 0), (0.095f, 0.014f), (0, 0.010f)).Add(Round(0.12f, 0, 0.02f, (0, 0), (0.04f, 0), (0.07f, 0.010f),
                (0, 0.008f)))
                .Add(Round(0.12f, 0.008f, 0.02f, (0.022f, 0), (0.038f, 0.055f), (0.030f, 0.052f), (0, 0.045f))), White),
            (Solids.Box(new(-0.08f, 0.035f, 0), new(0.11f, 0.022f, 0.06f), 0.004f).Add(Solids.Box(new(-0.08f, 0.068f, 0), new(0.11f, 0.018f, 0.06f),
                0.004f)), cake),
            (Solids.Box(new(-0.08f, 0.052f, 0), new(0.112f, 0.014f, 0.062f), 0.003f).Add(Solids.Box(new(-0.08f, 0.082f, 0), new(0.112f, 0.012f,
                0.062f), 0.004f)), cream)));

    /// <summary>Two groups with their handles over a drip tray, and warm cups on top. Its groups look at the guests, who would see a plain box else.</summary>
    public static void CoffeeMachine(this HouseRoom room, float x, float z, float over)
    {
        Finish body = new(new(0.040f, 0.040f, 0.046f), Coat: 0.2f), chrome = new(new(0.25f, 0.25f, 0.26f), Metal: 0.3f, Blur: 0.35f);
        const float half = 0.42f;
        Patch dark = Solids.Box(new(0, 0.075f, -0.01f), new(2 * half, 0.09f, 0.50f), 0.012f)
            .Add(Solids.Box(new(0, 0.24f, 0.12f), new(2 * half - 0.04f, 0.28f, 0.22f), 0.01f))
            .Add(Solids.Box(new(0, 0.43f, 0), new(2 * half, 0.15f, 0.46f), 0.02f));
        Patch bright = Solids.Box(new(0, 0.13f, -0.245f), new(2 * half - 0.04f, 0.03f, 0.03f), 0.006f)
            .Add(Solids.Box(new(0, 0.357f, -0.01f), new(2 * half + 0.01f, 0.022f, 0.47f), 0.006f))
            .Add(Solids.Box(new(0, 0.510f, 0), new(2 * half + 0.02f, 0.022f, 0.48f), 0.006f));
        Patch grips = new(), cups = new();
        for (int i = -5; i <= 5; i++) bright.Add(Solids.Box(new(i * 0.068f, 0.128f, -0.12f), new(0.034f, 0.02f, 0.22f), 0.003f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            dark.Add(Solids.Box(new(side * (half - 0.015f), 0.24f, 0), new(0.03f, 0.26f, 0.44f), 0.008f));
            bright.Add(Solids.Box(new(side * (half - 0.008f), 0.27f, -0.225f), new(0.03f, 0.48f, 0.04f), 0.008f));
            foreach (float foot in (ReadOnlySpan<float>)[-0.18f, 0.16f]) bright.Add(Round(side * 0.36f, 0, foot, (0, 0), (0.028f, 0), (0.028f, 0.035f), (0, 0.035f)));
            float at = side * 0.19f;
            bright.Add(Round(at, 0.245f, -0.13f, (0, 0), (0.046f, 0), (0.046f, 0.045f), (0.060f, 0.045f), (0.060f, 0.11f), (0, 0.11f)))
                .Add(Solids.Box(new(at, 0.232f, -0.13f), new(0.050f, 0.030f, 0.022f), 0.006f));
            // Locked in, a handle stands a little to the right.
            var turn = Matrix4x4.CreateRotationX(-0.16f) * Matrix4x4.CreateRotationY(-0.8f);
            grips.Add(Solids.Box(new Vector3(at, 0.262f, -0.13f) + Vector3.Transform(new(0, 0, -0.135f), turn), new(0.042f, 0.042f, 0.18f), 0.016f, turn));
            cups.Add(Round(at, 0.138f, -0.13f, (0, 0), (0.026f, 0), (0.040f, 0.060f), (0.033f, 0.058f), (0, 0.045f)));
        }
        bright.Add(Solids.Pebble(new(0, 0.435f, -0.23f), new(0.108f, 0.108f, 0.07f), 2, 16, 8));
        cups.Add(Solids.Pebble(new(0, 0.435f, -0.23f), new(0.080f, 0.080f, 0.10f), 2, 16, 8));
        for (int i = 0; i < 14; i++)
            cups.Add(Round((i % 7 - 3) * 0.108f, 0.522f, i < 7 ? -0.13f : 0.02f, (0, 0), (0.046f, 0), (0.030f, 0.068f), (0, 0.068f)));
        Lift(over, room.Put(x, z, 0, null, (dark, body), (bright, chrome), (grips, Oak), (cups.Rounded(), White)));
    }

    /// <summary>What was baked this morning, on the counter and on the glass over it.</summary>
    public static void Bakery(this HouseRoom room, float x, float z, float below, float above)
    {
        Patch crust = new(), golden = new(), dark = new(), icing = new(), berries = new(), plates = new();
        // Thick in the middle, with both ends towards the guest.
        void Croissant(float at, float y, float ahead, float turn)
        {
            for (int i = -3; i <= 3; i++)
            {
                float bend = i * 0.36f, thick = 0.062f - 0.0035f * i * i;
                var (sin, cos) = MathF.SinCos(bend + turn);
                golden.Add(Solids.Pebble(new(at + 0.085f * sin, y + thick * 0.42f, ahead + 0.085f * cos - 0.06f), new(0.046f, thick, thick * 1.25f), 2, 10, 6, Matrix4x4.CreateRotationY(bend + turn)));
            }
        }
        void Loaf(float at, float y, float ahead, float turn)
        {
            var lies = Matrix4x4.CreateRotationY(turn);
            crust.Add(Solids.Pebble(new(at, y + 0.042f, ahead), new(0.27f, 0.092f, 0.105f), 2.3f, 18, 8, lies));
            for (int i = -2; i <= 2; i++)
                icing.Add(Solids.Pebble(new Vector3(at, y + 0.087f - 0.002f * i * i, ahead) + Vector3.Transform(new(i * 0.043f, 0, 0), lies), new(0.013f, 0.012f, 0.062f), 2, 8, 4, Matrix4x4.CreateRotationY(turn + 0.5f)));
        }
        void Muffin(float at, float y, float ahead, Patch top)
        {
            dark.Add(Round(at, y, ahead, (0, 0), (0.026f, 0), (0.037f, 0.045f), (0, 0.045f)));
            top.Add(Solids.Pebble(new(at, y + 0.055f, ahead), new(0.094f, 0.058f, 0.094f), 2.1f, 14, 6));
            berries.Add(Solids.Pebble(new(at, y + 0.085f, ahead), new(0.020f), 2, 8, 5));
        }
        void Ring(float at, float y, float ahead, Patch glaze)
        {
            golden.Add(Round(at, y, ahead, (0.018f, 0.020f), (0.030f, 0.003f), (0.052f, 0.003f), (0.064f, 0.020f), (0.058f, 0.032f)));
            glaze.Add(Round(at, y, ahead, (0.062f, 0.024f), (0.053f, 0.039f), (0.040f, 0.043f), (0.028f, 0.039f), (0.018f, 0.020f)));
        }
        foreach (float y in (ReadOnlySpan<float>)[below, above])
            for (int i = 0; i < 4; i++) plates.Add(Solids.Box(new(i * 0.44f - 0.66f, y + 0.005f, 0), new(0.38f, 0.010f, 0.28f), 0.004f));
        (below, above) = (below + 0.010f, above + 0.010f);
        Loaf(-0.67f, below, -0.06f, 0.12f);
        Loaf(-0.65f, below, 0.07f, -0.06f);
        foreach (var (at, ahead) in ((float, float)[])[(-0.32f, -0.06f), (-0.21f, -0.07f), (-0.11f, -0.06f), (-0.27f, 0.06f), (-0.16f, 0.06f)]) Muffin(at, below, ahead, ahead > 0 ? dark : golden);
        // A whole cake with one slice gone from the next.
        dark.Add(Round(0.22f, below, 0, (0, 0), (0.12f, 0), (0.12f, 0.070f), (0, 0.070f)));
        icing.Add(Round(0.22f, below + 0.030f, 0, (0.1215f, 0), (0.1215f, 0.012f))).Add(Round(0.22f, below + 0.062f, 0, (0.118f, 0), (0.124f, 0.006f), (0.118f, 0.016f), (0, 0.016f)));
        for (int i = 0; i < 8; i++) berries.Add(Solids.Pebble(new(0.22f + 0.092f * MathF.Sin(i * MathF.PI / 4), below + 0.084f, 0.092f * MathF.Cos(i * MathF.PI / 4)), new(0.026f), 2, 8, 5));
        foreach (var (at, ahead) in ((float, float)[])[(0.57f, -0.06f), (0.72f, -0.06f), (0.65f, 0.07f)]) Ring(at, below, ahead, at > 0.7f ? berries : at > 0.6f ? icing : dark);
        Croissant(-0.74f, above, 0, 0.15f);
        Croissant(-0.56f, above, 0.01f, -0.2f);
        foreach (float at in (float[])[-0.31f, -0.13f]) Ring(at, above, 0, at < -0.2f ? berries : dark);
        foreach (float at in (float[])[0.12f, 0.22f, 0.32f]) Muffin(at, above, 0, at is > 0.2f and < 0.3f ? dark : golden);
        Loaf(0.66f, above, 0, 0.05f);
        room.Put(x, z, 0, null, (crust, new(new(0.34f, 0.13f, 0.035f))), (golden, new(new(0.56f, 0.27f, 0.07f), Coat: 0.1f)), (dark, cake), (icing, cream), (berries, red), (plates, White));
    }

    static (Patch Patch, Finish Finish)[] BurgerAt(float x, float y) =>
    [
        (Solids.Pebble(new(x, y + 0.035f, 0), new(0.125f, 0.055f, 0.125f), 2.4f, 16, 6).Add(Round(x, y - 0.032f, 0, (0, 0), (0.058f, 0), (0.060f, 0.022f), (0, 0.022f))), bun),
        (Round(x, y - 0.010f, 0, (0, 0), (0.062f, 0), (0.062f, 0.016f), (0, 0.016f)), meat), (Round(x, y + 0.005f, 0, (0, 0), (0.070f, 0), (0.068f, 0.009f), (0, 0.009f)), salad),
    ];

    /// <summary>A burger by itself.</summary>
    public static Visible Burger()
    {
        Finishes finishes = new();
        var parts = BurgerAt(0, 0);
        for (int i = 0; i < parts.Length; i++) finishes.Set(i, parts[i].Finish);
        return new() { Shape = PatchShapes.ToShape([.. parts.Select((part, i) => (part.Patch, i))]), Finishes = finishes };
    }

    static void Lift(float over, SceneObject thing) => thing.LocalPosition += new Vector3(0, over, 0);

    /// <summary>Boards on a wall, full of cups, jars and bottles, with a strip of light below each.</summary>
    public static void Rack(this HouseRoom room, float x, float z, float heading, float wide, float from, int boards = 3)
    {
        Random dice = new((int)(x * 10 + wide * 7));
        Patch wood = new(), strips = new(), white = new(), brown = new(), first = new(), second = new(), green = new(), lids = new();
        int bottles = 0;
        for (int board = 0; board < boards; board++)
        {
            float y = from + board * 0.42f;
            wood.Add(Solids.Box(new(0, y, 0), new(wide, 0.035f, 0.26f), 0.008f));
            strips.Add(Solids.Box(new(0, y - 0.024f, -0.06f), new(wide - 0.1f, 0.012f, 0.03f), 0.004f));
            for (float at = -wide / 2 + 0.1f; at < wide / 2 - 0.06f; at += 0.13f)
                switch (dice.Next(8))
                {
                    case 0: break;
                    case < 4:
                        white.Add(Round(at, y + 0.018f, 0, (0.028f, 0), (0.042f, 0.07f), (0.034f, 0.066f), (0, 0.055f)));
                        if (dice.Next(2) == 0) white.Add(Round(at, y + 0.085f, 0, (0.028f, 0), (0.042f, 0.07f), (0.034f, 0.066f), (0, 0.055f)));
                        break;
                    case < 6:
                        (dice.Next(2) == 0 ? brown : first).Add(Round(at, y + 0.018f, 0, (0.05f, 0), (0.052f, 0.15f), (0.042f, 0.17f), (0, 0.17f)));
                        lids.Add(Round(at, y + 0.185f, 0, (0.046f, 0), (0.046f, 0.022f), (0, 0.024f)));
                        break;
                    default:
                        // Tall, round and low ones by turns.
                        switch (bottles++ % 3)
                        {
                            case 0: second.Add(Round(at, y + 0.018f, 0, (0.036f, 0), (0.037f, 0.17f), (0.013f, 0.23f), (0.013f, 0.29f), (0, 0.29f))); break;
                            case 1: green.Add(Round(at, y + 0.018f, 0, (0.04f, 0), (0.054f, 0.07f), (0.04f, 0.13f), (0.014f, 0.16f), (0.018f, 0.21f), (0, 0.21f))); break;
                            default: brown.Add(Round(at, y + 0.018f, 0, (0.044f, 0), (0.046f, 0.12f), (0.016f, 0.15f), (0.016f, 0.19f), (0, 0.19f))); break;
                        }
                        break;
                }
        }
        room.Put(x, z, heading, null, (wood, Oak), (strips, Shine(1.5f, 1.05f, 0.6f)), (white.Rounded(), White), (brown, cake), (first, red), (second, blue), (green, Furniture.Leaf),
            (lids, Brass));
        room.Lamp(new(x, from + boards * 0.21f, z - 0.7f), new(255, 205, 140, 255), 0.9f, 3.2f);
    }

    /// <summary>Drawn aside, on a rail.</summary>
    public static void Curtains(this HouseRoom room, float x, float z, float wide, float top, Finish cloth)
    {
        Patch folds = new();
        foreach (int side in (int[])[-1, 1])
            for (int i = 0; i < 5; i++)
                folds.Add(Solids.Pebble(new(side * (wide / 2 + 0.12f - i * 0.085f), top / 2 + 0.01f, i % 2 * 0.035f), new(0.12f, top, 0.11f), 4, 10,
                    6));
        room.Put(x, z, 0, null, (folds, cloth), (Solids.Box(new(0, top + 0.02f, 0), new(wide + 0.6f, 0.03f, 0.03f), 0.012f), Brass));
    }
}
