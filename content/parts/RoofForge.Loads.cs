/*
 * Builds the things a car can carry on its roof, one builder for each, from boxes, pipes, rounded
 * pebbles and skins. A builder gets a Load, reads the size and height of the roof from it, and
 * adds its patches under a finish number; it returns nothing. Small things stand on the roof
 * itself through On, which follows its curve, while bigger loads call Rack first and measure
 * upwards from the height it returns. In these coordinates x runs across the car, y up and z
 * towards the front, in metres.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

static partial class RoofForge
{
    static void Fin(Load load)
    {
        float z = load.Along(0.12f);
        Vector3 At(float side, float up)
        {
            // Both shrink towards the tip: at the foot the fin is 0.19 long, at the top 0.02, and
            // its thickness goes to zero there. The lean moves the top back by 0.09. Keep up
            // within 0 to 1, as a negative base would make Pow return NaN.
            float long_ = 0.17f * MathF.Pow(1 - up, 0.7f) + 0.02f, lean = up * 0.09f;
            var (sin, cos) = MathF.SinCos(side * MathF.Tau);
            return load.On(0, z) + new Vector3(0.028f * (1 - up) * sin, 0.085f * up - 0.012f, cos * long_ / 2 - lean);
        }
        // Seventeen values from 0 to 1 include both ends, so the last column lies on the first and
        // the outline closes.
        load.Add(Main, Skin.Of((side, up) => At(-side, up), [.. Enumerable.Range(0, 17).Select(i => i / 16f)], [0, 0.2f, 0.45f, 0.7f, 0.9f, 1]));
    }

    static void Whip(Load load)
    {
        var foot = load.On(0, load.Along(0.9f));
        load.Add(Dark, Solids.Pebble(foot, new(0.05f, 0.05f, 0.09f), 2.5f));
        // The last point is also the centre of the ball added next, so change both together.
        load.Add(Dark, Pipes.Pipe(0.0035f, foot, foot + new Vector3(0, 0.5f, -0.32f), foot + new Vector3(0, 0.86f, -0.72f)));
        load.Add(Second, Solids.Pebble(foot + new Vector3(0, 0.86f, -0.72f), new(0.05f), 2));
    }

    static void Scoop(Load load)
    {
        // The length follows the roof, a third of it or so, but the width is fixed at twice 0.17.
        float front = load.Along(0.80f), long_ = load.Long * 0.34f, half = 0.17f;
        Vector3 At(float x, float part)
        {
            float z = front - long_ * part;
            // The fourth power keeps the top nearly flat and drops it only near the sides. At the
            // front the middle is 0.079 over the roof and halfway to a side still about 0.074; at
            // the sides and the back end only -0.006 is left, so the edges sink into the roof and
            // show no gap.
            return load.On(x * half, z, -0.006f + 0.085f * (1 - MathF.Pow(MathF.Abs(x), 4)) * MathF.Sqrt(1 - part));
        }
        float[] across = [.. Enumerable.Range(0, 11).Select(i => i / 5f - 1)];
        load.Add(Main, Skin.Of((x, part) => At(-x, part), across, [0, 0.2f, 0.45f, 0.7f, 0.9f, 1]).Reversed());
        // The dark mouth is a wall from just under the roof up to the front edge of the hood. It
        // takes that edge from At with part 0, so it fits when the curve changes.
        load.Add(Dark, Skin.Of((x, up) => Vector3.Lerp(load.On(x * half, front, -0.01f), At(x, 0), up), across, [0, 1]).Reversed());
    }

    static void Sign(Load load)
    {
        var at = load.On(0, load.Along(0.62f));
        load.Add(Dark, Solids.Box(at + new Vector3(0, 0.012f, 0), new(0.40f, 0.05f, 0.13f), 0.015f));
        // The box is 0.10 deep, so its faces lie at 0.05 to the front and back. The squares are
        // centred on those faces and stand out by 2 mm; change the depth and their 0.05 together.
        load.Add(Shining, Solids.Box(at + new Vector3(0, 0.09f, 0), new(0.38f, 0.12f, 0.10f), 0.03f));
        // A row of squares, front and back.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            for (int i = 0; i < 8; i++)
                load.Add(Dark, Solids.Box(at + new Vector3(-0.154f + i * 0.044f, 0.062f + i % 2 * 0.022f, side * 0.05f), new(0.022f, 0.022f, 0.004f), 0.001f));
    }

    static void Lamps(Load load)
    {
        // The bar is level and gets its height from the middle of the roof. Its half width is
        // capped at 0.52, so on a wide roof the lamps don't spread further.
        float z = load.Along(0.92f), half = MathF.Min(load.Half * 0.8f, 0.52f), high = load.On(0, z).Y + 0.045f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The posts are measured where they stand, as the roof may be lower at the sides than
            // in the middle. They start from a point 0.012 inside the roof and run 0.01 past both
            // ends, into the roof and the bar.
            float low = load.On(side * half, z).Y - 0.012f;
            load.Add(Dark, Solids.Box(new(side * half, (low + high) / 2, z), new(0.03f, high - low + 0.02f, 0.05f), 0.008f));
        }
        load.Add(Dark, Solids.Box(new(0, high, z), new(half * 2 + 0.03f, 0.02f, 0.03f), 0.006f));
        for (int i = 0; i < 4; i++)
        {
            // Centres lie at 0.27 and 0.81 of the half width on each side; with half at 0.52 that
            // is 0.14 and 0.42.
            Vector3 at = new((i - 1.5f) * half * 0.54f, high + 0.075f, z);
            load.Add(Dark, Solids.Pebble(at - new Vector3(0, 0, 0.02f), new(0.14f, 0.14f, 0.10f), 2.6f, 20, 10));
            // The glass reaches 0.037 in front of the centre and the housing 0.03, so 7 mm of it
            // stay visible.
            load.Add(Shining, Solids.Pebble(at + new Vector3(0, 0, 0.022f), new(0.116f, 0.116f, 0.03f), 2.4f, 20, 8));
        }
    }

    static void Box(Load load)
    {
        // The box may be longer than the roof, but not over 2 m: a roof of 1.6 gives 1.84, one of
        // 1.8 gives 2.0 instead of 2.07.
        float high = load.Rack(), long_ = MathF.Min(load.Long * 1.15f, 2.0f);
        // The centre is half the height of 0.34 above the rack, so the bottom just rests on it.
        load.Add(Main, Solids.Pebble(new(0, high + 0.17f, load.Middle), new(load.Half * 1.34f, 0.34f, long_), 4.5f, 40, 16));
        // A thin band a little wider and longer than the box, or it would vanish inside.
        load.Add(Metal, Solids.Pebble(new(0, high + 0.14f, load.Middle), new(load.Half * 1.35f, 0.012f, long_ * 1.004f), 5, 40, 4));
    }

    static void Bicycle(Load load)
    {
        float high = load.Rack(), z = load.Middle, x = load.Half * 0.25f, wheel = 0.31f;
        Vector3 At(float along, float up) => new(x, high + up, z + along);
        // The joints of the frame, all in one upright plane at x. The tubes, the saddle, the
        // handlebar and the holding arm start from these points, so moving one takes along what
        // hangs on it.
        Vector3 rear = At(-0.5f, wheel + 0.02f), front = At(0.5f, wheel + 0.02f), crank = At(-0.06f, 0.27f), seat = At(-0.22f, 0.76f), neck = At(0.36f, 0.74f);
        foreach (var hub in (ReadOnlySpan<Vector3>)[rear, front])
        {
            load.Add(Dark, Pipes.Ring(hub, Vector3.UnitX, wheel, 0.015f));
            // Each pipe crosses the whole wheel through the hub, so nine of them over half a turn,
            // 20 degrees apart, make eighteen spokes.
            for (int i = 0; i < 9; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 9);
                load.Add(Metal, Pipes.Pipe(0.0018f, hub - new Vector3(0, sin, cos) * wheel, hub + new Vector3(0, sin, cos) * wheel));
            }
        }
        load.Add(Main, Pipes.Pipe(0.017f, crank, seat).Add(Pipes.Pipe(0.018f, crank, neck)).Add(Pipes.Pipe(0.015f, At(-0.19f, 0.68f), neck))
            .Add(Pipes.Pipe(0.009f, crank, rear, At(-0.20f, 0.68f))).Add(Pipes.Pipe(0.013f, neck + new Vector3(0, 0.06f, -0.02f), front)));
        load.Add(Dark, Solids.Pebble(seat + new Vector3(0, 0.05f, 0), new(0.13f, 0.04f, 0.26f), 2.5f)
            .Add(Pipes.Pipe(0.012f, neck + new Vector3(-0.27f, 0.09f, 0.03f), neck + new Vector3(0.27f, 0.09f, 0.03f)))
            .Add(Pipes.Ring(crank, Vector3.UnitX, 0.085f, 0.006f, 16)));
        // The rail and the arm that hold it.
        load.Add(Metal, Solids.Box(At(0, 0.006f), new(0.09f, 0.018f, 1.5f), 0.006f)
            .Add(Pipes.Pipe(0.013f, At(0.12f, 0.01f) + new Vector3(0.14f, 0, 0), Vector3.Lerp(crank, neck, 0.4f))));
    }

    static void Boards(Load load)
    {
        float high = load.Rack();
        // Each entry gives the place across, the main finish and the length. The places scale with
        // the roof while the boards stay 0.50 wide: with a half width of 0.6 the centres lie at
        // about 0.275 to each side, which leaves 5 cm between the boards.
        foreach (var (x, of, length) in ((float, int, float)[])[(-0.27f, Main, 2.1f), (0.27f, Second, 1.9f)])
        {
            load.Add(of, Solids.Pebble(new(x * load.Half * 1.7f, high + 0.04f, load.Middle), new(0.50f, 0.065f, length), 2.4f, 36, 8));
            // A stripe in the other board's colour. It is set 5 mm higher than the board and so
            // shows on top, while its lower side stays hidden inside.
            load.Add(of == Main ? Second : Main, Solids.Pebble(new(x * load.Half * 1.7f, high + 0.045f, load.Middle), new(0.06f, 0.066f, length * 0.97f), 3.5f, 24, 6));
            load.Add(Dark, Solids.Box(new(x * load.Half * 1.7f, high + 0.12f, load.Middle - length * 0.38f), new(0.012f, 0.12f, 0.13f), 0.005f));
        }
        // The boards with their stripes end at about 0.078 over the rack, so bands centred at
        // 0.085 pass just above.
        Straps(load, high, 0.085f, load.Half * 0.8f);
    }

    /// <summary>Bands over a load, at both bars of the rack.</summary>
    static void Straps(Load load, float high, float over, float half)
    {
        // These shares repeat the default places of the bars in Rack; if those move, these must
        // follow, and so must the clamps in Skis.
        foreach (float share in (ReadOnlySpan<float>)[0.24f, 0.74f])
            load.Add(Dark, Solids.Box(new(0, high + over, load.Along(share)), new(half * 2, 0.006f, 0.035f), 0.002f));
    }

    static void Skis(Load load)
    {
        float high = load.Rack();
        for (int i = 0; i < 6; i++)
        {
            float x = (i - 2.5f) * load.Half * 0.22f;
            // Skis come in pairs of one colour: i / 2 gives 0, 0, 1, 1, 2, 2, so the middle pair
            // gets the second colour. The tip is a box of its own, tilted by about 24 degrees with
            // its front end up, and its rear end overlaps the ski.
            load.Add(i / 2 % 2 == 0 ? Main : Second, Solids.Box(new(x, high + 0.02f, load.Middle), new(0.075f, 0.014f, 1.56f), 0.005f)
                .Add(Solids.Box(new(x, high + 0.045f, load.Middle + 0.83f), new(0.07f, 0.012f, 0.16f), 0.005f, Matrix4x4.CreateRotationX(-0.42f))));
            load.Add(Dark, Solids.Box(new(x, high + 0.038f, load.Middle - 0.05f), new(0.05f, 0.03f, 0.22f), 0.01f));
        }
        foreach (float share in (ReadOnlySpan<float>)[0.24f, 0.74f])
            load.Add(Dark, Solids.Box(new(0, high + 0.05f, load.Along(share)), new(load.Half * 1.5f, 0.022f, 0.045f), 0.008f));
    }

    static void Ladder(Load load)
    {
        // The side rails are 0.06 high and placed by their centre, so the extra 0.03 puts their
        // lower edge on the rack.
        float high = load.Rack() + 0.03f, long_ = MathF.Min(load.Long * 1.3f, 2.3f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            load.Add(Main, Solids.Box(new(side * 0.2f, high, load.Middle), new(0.025f, 0.06f, long_), 0.006f));
        for (int i = 0; i < 8; i++)
        {
            // Eight rungs with half a step free at both ends: at a length of 2.0 they are 0.25
            // apart and run from -0.875 to 0.875 around the middle.
            float z = load.Middle + (i - 3.5f) * long_ / 8;
            load.Add(Main, Pipes.Pipe(0.014f, new(-0.2f, high, z), new Vector3(0.2f, high, z)));
        }
    }

    static void Spare(Load load)
    {
        float high = load.Rack();
        // The rim is built with its axis along x and its face towards +x. The quarter turn about z
        // comes first and points the face up; only then is the wheel moved, or the turn would
        // swing it around the origin of the car. The 0.11 is half the tyre's width, so the wheel
        // lies on the rack.
        var lying = Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, high + 0.11f, load.Middle);
        CarModel wheel = new(CarPiece.Wheel);
        // The rim's radius of 0.22 and half width of 0.11 belong to the tyre outline below, which
        // starts at the same radius.
        RimForge.Add(wheel, RimList.Of(40, Makers.Gantor), 0.22f, 0.11f);
        // The rim comes sorted by the slots of a car, which the roof's finishes don't know, so
        // Trim becomes Dark and the rest Metal.
        foreach (var (slot, patch) in wheel.All) load.Add(slot is CarSlot.Trim ? Dark : Metal, patch.Turned(lying));
        load.Add(Dark, Solids.Lathe(36, true, (0.22f, 0.10f), (0.25f, 0.112f), (0.32f, 0.105f), (0.345f, 0.07f), (0.345f, -0.07f), (0.32f, -0.105f),
            (0.22f, -0.10f)).Turned(lying));
        load.Add(Dark, Solids.Box(new(0, high + 0.004f, load.Middle), new(load.Half * 1.2f, 0.012f, load.Long * 0.52f), 0.004f));
    }

    static void Cases(Load load)
    {
        float high = load.Rack();
        load.Add(Dark, Solids.Box(new(0, high + 0.006f, load.Middle), new(load.Half * 1.5f, 0.014f, load.Long * 0.62f), 0.005f));
        // Each case has its place across as a share, height of its centre, offset along, finish
        // and size. The heights make a stack: the first ends at 0.11 + 0.095 = 0.205, just where
        // the third begins with 0.28 - 0.075. The other three start at 0.015, right over the tray,
        // so a new size needs a new height too.
        foreach (var (x, y, z, of, size) in ((float, float, float, int, Vector3)[])[(-0.24f, 0.11f, 0.12f, Main, new(0.62f, 0.19f, 0.44f)),
            (0.32f, 0.10f, 0.05f, Second, new(0.40f, 0.17f, 0.56f)), (-0.12f, 0.28f, 0.08f, Second, new(0.52f, 0.15f, 0.36f)), (-0.2f, 0.09f, -0.34f, Dark, new(0.58f, 0.15f, 0.32f))])
        {
            Vector3 at = new(x * load.Half * 1.6f, high + y, load.Middle + z);
            load.Add(of, Solids.Box(at, size, 0.03f));
            // The straps are 6 mm higher and deeper than their case, so they stand out by 3 mm all
            // round.
            foreach (float strap in (ReadOnlySpan<float>)[-0.28f, 0.28f])
                load.Add(of == Main ? Second : Dark, Solids.Box(at + new Vector3(strap * size.X, 0, 0), new Vector3(0.03f, size.Y + 0.006f, size.Z + 0.006f), 0.008f));
        }
    }

    static void Kayak(Load load)
    {
        float high = load.Rack();
        load.Add(Main, Solids.Pebble(new(0, high + 0.13f, load.Middle), new(0.60f, 0.28f, 3.0f), 2.1f, 32, 14));
        // The dark opening reaches 0.285 over the rack while the hull ends at 0.27, so only its
        // top shows.
        load.Add(Dark, Solids.Pebble(new(0, high + 0.24f, load.Middle - 0.1f), new(0.40f, 0.09f, 0.78f), 2.6f, 28, 8));
        load.Add(Second, Solids.Pebble(new(0, high + 0.13f, load.Middle), new(0.606f, 0.025f, 3.01f), 2.1f, 32, 4));
        Straps(load, high, 0.275f, 0.2f);
    }

    static void Tent(Load load)
    {
        float high = load.Rack(), half = load.Half * 0.82f, long_ = MathF.Min(load.Long * 1.0f, 1.7f);
        load.Add(Dark, Solids.Box(new(0, high + 0.03f, load.Middle), new(half * 2, 0.07f, long_), 0.015f));
        // A roof over two slanted walls.
        Vector3 At(float x, float y, float z) => new(x * half * 0.96f, high + 0.06f + y, load.Middle + z * long_ * 0.48f);
        Patch cloth = new();
        void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
        {
            // Face takes the corners in order round the quad, in either direction. The first three
            // must not lie on one line, or the normal can't be normalised.
            var normal = Vector3.Normalize(Vector3.Cross(b - a, c - a));
            // The vector a + c - 2m points from m, a place inside the tent, to the middle of the
            // quad. If the normal looks against it, swapping b and d turns the winding and the
            // sign of the normal together, so both agree and face outwards.
            if (Vector3.Dot(normal, a + c - At(0, 0.3f, 0) * 2) < 0) (b, d, normal) = (d, b, -normal);
            cloth.Quad(new(a, normal), new(b, normal), new(c, normal), new(d, normal));
        }
        const float wall = 0.42f, top = 0.74f;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 low0 = At(side, 0, -1), low1 = At(side, 0, 1), high0 = At(side, wall, -1), high1 = At(side, wall, 1), peak0 = At(0, top, -1), peak1 = At(0, top, 1);
            Face(low0, high0, high1, low1);
            Face(high0, peak0, peak1, high1);
        }
        load.Add(Main, cloth);
        // Face writes to the variable and not to a fixed patch, so from here the quads go into a
        // new one, and the ends get the second colour.
        cloth = new();
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 left = At(-end, 0, end), right = At(end, 0, end), up = At(end, wall, end), peak = At(0, top, end), other = At(-end, wall, end);
            Face(right, up, other, left);
            // The gable is a triangle, but Quad wants four corners, so the fourth is the middle of
            // one slanted edge. The shape stays the same and no two corners coincide.
            Face(up, peak, (peak + other) / 2, other);
            load.Add(Dark, Solids.Box(At(0, 0.24f, end * 1.005f), new(0.34f, 0.34f, 0.006f), 0.002f));
        }
        load.Add(Second, cloth);
    }

    static void Canisters(Load load)
    {
        float high = load.Rack(), half = load.Half * 0.78f;
        load.Add(Dark, Solids.Box(new(0, high + 0.006f, load.Middle), new(half * 2, 0.014f, load.Long * 0.6f), 0.005f));
        for (int i = 0; i < 4; i++)
        {
            // The steps are 0.46 of the half width and a canister takes 0.36, so gaps and
            // canisters scale with the roof and the row ends at 0.87 of it.
            Vector3 at = new((i - 1.5f) * half * 0.46f, high + 0.20f, load.Middle + load.Long * 0.18f);
            load.Add(i == 3 ? Second : Main, Solids.Box(at, new(half * 0.36f, 0.36f, 0.26f), 0.04f).Add(Solids.Box(at + new Vector3(0, 0.2f, 0), new(0.03f, 0.04f, 0.18f), 0.01f)));
        }
        load.Add(Main, Solids.Pebble(new(0, high + 0.13f, load.Middle - load.Long * 0.14f), new(half * 1.7f, 0.24f, 0.30f), 3, 24, 10));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            load.Add(Dark, Solids.Box(new(side * half * 0.5f, high + 0.13f, load.Middle - load.Long * 0.14f), new(0.035f, 0.25f, 0.31f), 0.01f));
    }

    /// <summary>As on a present.</summary>
    static void Bow(Load load)
    {
        float z = load.Along(0.55f);
        Vector3 knot = load.On(0, z, 0.07f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            load.Add(Main, Pipes.Ring(knot + new Vector3(side * 0.25f, 0.07f, 0), Vector3.UnitZ, 0.16f, 0.055f, 28));
            load.Add(Main, Pipes.Ring(knot + new Vector3(side * 0.13f, 0.10f, -side * 0.16f), new(side * 0.5f, 0, 0.86f), 0.12f, 0.045f, 28));
        }
        load.Add(Main, Solids.Pebble(knot + new Vector3(0, 0.02f, 0), new(0.16f, 0.17f, 0.16f), 3, 20, 10));
        // Ribbons over the whole roof.
        Vector3 Across(float x, float part) => load.On(x * load.Half * 0.97f, z + part * 0.07f, 0.006f);
        // From 0.03 to 0.97 of the roof, so the ribbon stops short of both ends.
        Vector3 Along(float part, float along) => load.On(part * 0.07f, load.Along(0.03f + 0.94f * along), 0.006f);
        load.Add(Main, Skin.Of((part, x) => Across(x, part), [-1, 0, 1], [.. Enumerable.Range(0, 17).Select(i => i / 8f - 1)]));
        // The minus makes this ribbon turn the same side up as the one across, whose two
        // directions run the other way round. Many steps are needed along it, as each point takes
        // its own height from the curved roof.
        load.Add(Main, Skin.Of((part, along) => Along(-part, along), [-1, 0, 1], [.. Enumerable.Range(0, 17).Select(i => i / 16f)]));
    }

    /// <summary>To wind the car up.</summary>
    static void Key(Load load)
    {
        Vector3 foot = load.On(0, load.Middle, -0.01f);
        // The shaft ends at 0.34, inside the grip, which begins at 0.32, so the two join without a
        // gap.
        load.Add(Metal, Pipes.Pipe(0.05f, foot, foot + new Vector3(0, 0.05f, 0)).Add(Pipes.Pipe(0.026f, foot, foot + new Vector3(0, 0.34f, 0))));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            load.Add(Main, Pipes.Ring(foot + new Vector3(side * 0.16f, 0.46f, 0), Vector3.UnitZ, 0.125f, 0.036f, 30));
        load.Add(Main, Solids.Pebble(foot + new Vector3(0, 0.42f, 0), new(0.14f, 0.20f, 0.08f), 2.6f, 20, 10));
    }

    static void Basket(Load load)
    {
        // The bars stand further apart than for other loads, as the basket covers nearly the whole
        // roof, from 0.06 to 0.94.
        float high = load.Rack(0.14f, 0.86f), half = load.Half * 0.84f, front = load.Along(0.94f), back = load.Along(0.06f);
        // Both frames repeat their first corner at the end to close the loop.
        foreach (float up in (ReadOnlySpan<float>)[0.01f, 0.13f])
            load.Add(Dark, Pipes.Pipe(0.012f, new(-half, high + up, back), new(half, high + up, back), new(half, high + up, front), new(-half, high + up, front),
                new(-half, high + up, back)));
        // Nine steps, both ends included: i = 0 gives the left side and the back, 4 the middle, 8
        // the right side and the front. One loop thus places the floor bars by x and the posts by
        // x and z.
        for (int i = 0; i <= 8; i++)
        {
            float x = (i / 4f - 1) * half, z = float.Lerp(back, front, i / 8f);
            load.Add(Dark, Pipes.Pipe(0.008f, new(x, high + 0.01f, back), new Vector3(x, high + 0.01f, front)));
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                load.Add(Dark, Pipes.Pipe(0.008f, new(side * half, high + 0.01f, z), new Vector3(side * half, high + 0.13f, z)));
                load.Add(Dark, Pipes.Pipe(0.008f, new(x, high + 0.01f, side < 0 ? back : front), new Vector3(x, high + 0.13f, side < 0 ? back : front)));
            }
        }
    }
}
