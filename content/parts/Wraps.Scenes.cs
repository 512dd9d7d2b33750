/*
 * Paints one finished picture per method onto a Foil, working from the back to the front because
 * later shapes cover earlier ones. Wings, Mud and InkSplash lay no ground and so sit on whatever
 * is there; the others start with Ground or Fade. Pictures that differ by surface use Sides, Top
 * and Ends, whose coordinates differ: sides count x and y from 0, while the top has y on both
 * sides of 0 and the ends have x on both sides of 0. Local functions draw a motif at a given place
 * and size, and Koi and Aurora also reuse the patterns Scales, Clouds and Stars. Path data is
 * written in hundredths of a canvas unit.
 */
using SkiaSharp;

namespace Quarv.Content;

static partial class Wraps
{
    static void Koi(Foil foil)
    {
        foil.Fade(0x0F4C5C, 0x0A2F3D);
        Scales(foil, [0x0F4C5C, 0x11566A], 0x0D4352, 0.34f, 3);
        // Calls on the canvas apply to the shape in reverse: it is scaled, then turned about its
        // own origin, then moved to x and y. The body runs from -52 to 96, so a size of 0.9 makes
        // a fish about 1.33 long. Save and Restore keep one fish from moving the next.
        static void Fish(SKCanvas canvas, float x, float y, float size, float turn, uint patch)
        {
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(turn);
            canvas.Scale(size);
            Path(canvas, 0xF7F3E8, "M-52 0C-44 -16 -14 -20 14 -11C34 -5 46 -2 58 -1C72 -14 86 -20 96 -18C88 -8 86 0 92 14C80 16 70 12 58 5C44 10 20 16 -10 15C-34 14 -48 10 -52 0z");
            Path(canvas, 0xF7F3E8, "M-18 -14C-10 -30 4 -36 14 -34C8 -26 6 -18 6 -12zM-16 13C-10 28 2 34 12 33C6 26 4 20 6 14z", 0.75f);
            // The patches follow the body and fins because they must lie on top of them.
            Path(canvas, patch, "M-44 -8C-30 -18 -16 -17 -12 -8C-8 2 -26 12 -38 6zM2 -13C18 -12 30 -6 28 2C24 10 6 8 2 0zM58 -2C72 -12 84 -17 94 -17C84 -8 78 -2 60 3z");
            Path(canvas, 0x14161A, "M-45 -4A2 2 0 1 1 -41 -4A2 2 0 1 1 -45 -4z");
            canvas.Restore();
        }
        foil.Sides(canvas => { Fish(canvas, 1.75f, 0.66f, 0.9f, 8, 0xE2461F); Fish(canvas, 3.2f, 0.52f, 0.72f, -14, 0x14161A); Fish(canvas, 0.5f, 0.52f, 0.5f, 20, 0xF2A01E); });
        foil.Top(canvas => { Fish(canvas, 0.75f, -0.15f, 0.95f, 22, 0xE2461F); Fish(canvas, 2.2f, 0.3f, 0.95f, -26, 0xF2A01E); Fish(canvas, 2.9f, -0.4f, 0.7f, 12, 0x14161A); });
    }

    static void Palms(Foil foil)
    {
        foil.Fade(0xF2784B, 0x5A2A6E);
        void Palm(SKCanvas canvas, float x, float high, float lean)
        {
            canvas.Save();
            canvas.Translate(x, 0.1f);
            canvas.Scale(high);
            // The invariant format is needed because path data reads a comma as a separator: a
            // lean of -8 gives -2.4, which some cultures would write as -2,4 and so turn into two
            // numbers.
            Path(canvas, 0x241030, FormattableString.Invariant($"M-2 0C0 30 {lean * 0.3f} 60 {lean} 84L{lean + 3} 84C{lean * 0.4f + 4} 60 5 30 5 0z"));
            // Moves the origin to the top of the trunk, which ends at lean and 84 in path units.
            // The canvas is already scaled by high, so this shift grows with the tree.
            canvas.Translate(lean / 100, 0.84f);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                canvas.Scale(side, 1);
                Path(canvas, 0x241030, "M0 0C10 18 30 22 46 8C34 12 22 10 12 4C28 6 38 -2 44 -16C32 -6 20 -4 8 -2C18 -8 22 -20 20 -32C14 -18 8 -8 0 0z");
            }
            canvas.Restore();
        }
        foil.Sides(canvas =>
        {
            canvas.DrawCircle(2.3f, 0.56f, 0.25f, Foil.Ink(0xFFD98A));
            // Drawn after the sun, whose lower edge is at 0.31, so that this dark band up to 0.36
            // cuts it off like a horizon.
            canvas.DrawRect(0, 0, 5, 0.36f, Foil.Ink(0x3B1B52));
            // Each streak starts 0.035 further right and is 0.07 narrower than the last, so all
            // stay centred under the sun at 2.3: the first runs from 2.02 to 2.58, the last from
            // 2.23 to 2.37.
            for (int i = 0; i < 7; i++) canvas.DrawRect(2.02f + i * 0.035f, 0.33f - i * 0.035f, 0.56f - i * 0.07f, 0.013f, Foil.Ink(0xFFD98A, 0.85f));
            foreach (var (x, high, lean) in ((float, float, float)[])[(0.25f, 0.74f, 10), (1.5f, 0.62f, -8), (1.75f, 0.84f, 12), (3.0f, 0.72f, -12), (4.25f, 0.8f, 8)]) Palm(canvas, x, high, lean);
        });
        foil.Top(canvas => canvas.DrawCircle(0.7f, 0, 0.42f, Foil.Ink(0xFFD98A)));
    }

    /// <summary>Loose shapes in loud colours.</summary>
    static void Shapes80(Foil foil)
    {
        Ground(foil, 0xF7F3E8);
        uint[] colours = [0xFF5D8F, 0x18B7B0, 0xFFC93C, 0x6C4AB6, 0x14161A];
        foil.Everywhere((canvas, wide, high) =>
        {
            // Counts the points within one call and picks angle, colour and shape. With 5 colours
            // and 6 shapes, a pairing comes back only after 30 points.
            int i = 0;
            foreach (var at in Net(wide, high, 0.30f, 0.5f, 14))
            {
                canvas.Save();
                canvas.Translate(at.X, at.Y);
                canvas.RotateDegrees(i * 67);
                uint colour = colours[i % colours.Length];
                // The count goes up here, after the angle and the colour have used it, so all
                // three choices belong to the same point.
                switch (i++ % 6)
                {
                    case 0: canvas.DrawCircle(0, 0, 0.08f, Foil.Ink(colour)); break;
                    case 1: Fill(canvas, colour, 1, new(-0.09f, -0.06f), new(0.09f, -0.06f), new(0, 0.1f)); break;
                    case 2: Path(canvas, colour, "M-14 0L-8 6L-2 0L4 6L10 0L16 6", 1, 3); break;
                    case 3:
                        // The remainder gives the column and the whole division the row, a grid of
                        // 3 by 3 around the origin: dot 5 lands at 0.05 and 0.
                        for (int dot = 0; dot < 9; dot++) canvas.DrawCircle(dot % 3 * 0.05f - 0.05f, dot / 3 * 0.05f - 0.05f, 0.013f, Foil.Ink(colour));
                        break;
                    case 4: Path(canvas, colour, "M-8 0A8 8 0 0 1 8 0z"); break;
                    default: Path(canvas, colour, "M-10 -2L10 -2L10 2L-10 2zM-2 -10L2 -10L2 10L-2 10z"); break;
                }
                canvas.Restore();
            }
        });
    }

    static void Aurora(Foil foil)
    {
        foil.Fade(0x071226, 0x0B2A3A);
        Clouds(foil, [0x2BE39B, 0x27C4D9, 0x7B3FF2], 0.55f, 1);
        foil.Everywhere((canvas, wide, high) =>
        {
            for (float x = 0; x < wide; x += 0.02f)
            {
                // The lower edge waves between 0.16 and 0.52 of the height. The length stays
                // between 0.18 and 0.50 of it, so a ray never shrinks to nothing or turns over.
                float y = high * (0.34f + 0.12f * MathF.Sin(x * 2.3f) + 0.06f * MathF.Sin(x * 5.7f)), up = high * (0.34f + 0.16f * MathF.Sin(x * 11) * MathF.Sin(x * 3.1f));
                using var ray = Foil.Ink(0x5CF2B0, 0.5f);
                // Every ray needs its own gradient, because both its ends move with x. It starts
                // in the ray's colour and has faded out at the top of the rectangle, so no upper
                // edge shows.
                ray.Shader = SKShader.CreateLinearGradient(new(0, y), new(0, y + up), [ray.Color, Foil.Ink(0x7B3FF2, 0).Color], SKShaderTileMode.Clamp);
                // Rays are 0.022 wide but only 0.02 apart; the overlap prevents gaps between them.
                canvas.DrawRect(x, y, 0.022f, up, ray);
            }
        });
        // The stars come last so that the light doesn't cover them.
        Stars(foil, 22, 4);
    }

    static void Mountains(Foil foil)
    {
        foil.Fade(0xF6D9B8, 0xF2A98A);
        // Draws one ridge as a closed shape that begins and ends below the lower edge and beyond
        // both sides, so only its jagged top is seen. A fixed seed gives the same ridge on each
        // call with the same width.
        void Range(SKCanvas canvas, float wide, uint colour, float low, float high, int seed)
        {
            Random dice = new(seed);
            using SKPathBuilder path = new();
            path.MoveTo(-0.1f, -0.1f);
            for (float x = -0.1f; x < wide + 0.4f; x += 0.26f)
            {
                // Valleys stay within the lowest 30 percent of high and peaks within the top 45,
                // so the line always goes up and down. With low 0.16 and high 0.18, valleys lie at
                // 0.16 to 0.214 and peaks at 0.259 to 0.34.
                path.LineTo(x, low + high * 0.3f * dice.NextSingle());
                path.LineTo(x + 0.13f, low + high * (0.55f + 0.45f * dice.NextSingle()));
            }
            path.LineTo(wide + 0.5f, -0.1f);
            using var shape = path.Detach();
            canvas.DrawPath(shape, Foil.Ink(colour));
        }
        void All(SKCanvas canvas, float wide, float lift)
        {
            // The farthest range is the palest and highest and has to come first, as each nearer
            // one covers its foot.
            Range(canvas, wide, 0xB9868A, 0.48f + lift, 0.36f, 2);
            Range(canvas, wide, 0x7A5C7A, 0.38f + lift, 0.30f, 5);
            Range(canvas, wide, 0x3F3F63, 0.26f + lift, 0.26f, 8);
            Range(canvas, wide, 0x1B2340, 0.16f + lift, 0.18f, 11);
        }
        foil.Sides(canvas => { canvas.DrawCircle(1.5f, 0.86f, 0.12f, Foil.Ink(0xFFF4DC)); All(canvas, foil.Length, 0); });
        // The ends have x = 0 in the middle, so moving by -1 makes a range 2 wide reach from -1 to
        // 1.
        foil.Ends(canvas => { canvas.Translate(-1, 0); All(canvas, 2, 0); });
    }

    static void BlueFire(Foil foil)
    {
        Ground(foil, 0x0C0E13);
        const string tongue = "M-30 20C40 20 80 34 130 30C110 38 120 50 170 46C150 54 170 66 250 60C210 72 230 84 330 78C230 96 120 92 70 84C30 78 0 84 -30 90z";
        // The largest flame comes first and each smaller one goes on top, which leaves the outer
        // colours as rims.
        foreach (var (colour, share) in ((uint, float)[])[(0x123C9E, 1.2f), (0x1E7BE0, 1f), (0x58C7FF, 0.78f), (0xE4FBFF, 0.54f)])
        {
            // The shift makes up for the scale, so the flame shrinks around one line: height 0.55
            // in the path always lands at 0.57. For a share of 0.54 that is 0.297 + 0.253 + 0.02.
            foil.Sides(canvas => { canvas.Translate(0, 0.55f * (1 - share) + 0.02f); canvas.Scale(share, share); Path(canvas, colour, tongue); });
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                foil.Top(canvas => { canvas.Scale(share * 0.9f, side * share * 1.05f); canvas.Translate(-0.1f, -0.1f); Path(canvas, colour, tongue); });
            // This fills the whole front on every pass, so the order of the colours matters here
            // as well.
            foil.Ends(canvas => canvas.DrawPaint(Foil.Ink(colour)), frontOnly: true);
        }
    }

    /// <summary>A wing of long feathers on each side, spread towards the tail.</summary>
    static void Wings(Foil foil)
    {
        void Spread(SKCanvas canvas, float x, float y, float size, int rows)
        {
            for (int row = 0; row < rows; row++)
                for (int i = 0; i < 11; i++)
                {
                    canvas.Save();
                    canvas.Translate(x, y);
                    // The feathers fan out from one root, in the first row from -16 degrees to 46.
                    // Later rows turn back by 3 degrees each and are smaller, so they lie on the
                    // first and leave its tips in view.
                    canvas.RotateDegrees(-16 + i * 6.2f - row * 3);
                    canvas.Scale(size * (1 - row * 0.24f) * (0.7f + 0.03f * i));
                    Path(canvas, 0x2A1A0C, "M10 -6C60 -10 150 -9 214 0C150 10 60 9 10 6z");
                    // Slightly smaller than the dark shape before it, which stays visible as an
                    // outline. The colour goes by the feather's number, from the first of the
                    // three at i = 0 to the last at i = 10.
                    Path(canvas, Of([0xFFE7A0, 0xF2A01E, 0xB3261E], i / 10f), "M12 -4.6C60 -8.4 150 -7.4 208 0C150 8.4 60 7.4 12 4.6z");
                    Path(canvas, 0xFFF4DC, "M12 0L196 0", 0.55f, 1.2f);
                    canvas.Restore();
                }
        }
        foil.Sides(canvas => Spread(canvas, 1.35f, 0.44f, 1.25f, 3));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foil.Top(canvas => { canvas.Scale(1, side); Spread(canvas, 0.1f, 0.06f, 0.62f, 2); });
    }

    static void Cracks(Foil foil)
    {
        Ground(foil, 0x17181B);
        foil.Everywhere((canvas, wide, high) =>
        {
            // All three passes must share this one net, or the thin bright lines would not run
            // down the middle of the wide dim ones.
            var net = Net(wide, high, 0.26f, 0.9f, 3);
            foreach (var (colour, thick, cover) in ((uint, float, float)[])[(0xB3261E, 0.06f, 0.35f), (0xF0642D, 0.026f, 0.9f), (0xFFE15A, 0.009f, 1f)])
            {
                using var line = Foil.Ink(colour, cover);
                (line.Style, line.StrokeWidth, line.StrokeCap) = (SKPaintStyle.Stroke, thick, SKStrokeCap.Round);
                for (int i = 0; i + 1 < net.GetLength(0); i++)
                    for (int k = 0; k + 1 < net.GetLength(1); k++)
                    {
                        // These tests leave gaps so that the cracks don't form a full grid. They
                        // use only i and k, so every pass skips the same edges: at i = 1 and k =
                        // 1, 10 % 5 and 8 % 4 are both 0 and neither line is drawn.
                        if ((i * 7 + k * 3) % 5 != 0) canvas.DrawLine(net[i, k], net[i + 1, k], line);
                        if ((i * 3 + k * 5) % 4 != 0) canvas.DrawLine(net[i, k], net[i, k + 1], line);
                    }
            }
        });
    }

    static void Skyline(Foil foil)
    {
        foil.Fade(0x141B4D, 0xE0529C);
        // Sets houses side by side until the width is full. All choices come from one generator in
        // turn, so one more or one fewer draw changes every house after it.
        void Town(SKCanvas canvas, float wide, uint colour, float lift, int seed)
        {
            Random dice = new(seed);
            for (float x = -0.05f; x < wide;)
            {
                // Houses are 0.10 to 0.26 wide, and the power of 1.6 makes low ones more common
                // than tall ones.
                float house = 0.10f + 0.16f * dice.NextSingle(), high = lift + 0.10f + 0.34f * MathF.Pow(dice.NextSingle(), 1.6f);
                canvas.DrawRect(x, 0, house, high, Foil.Ink(colour));
                if (dice.Next(4) == 0) canvas.DrawRect(x + house * 0.48f, high, 0.008f, 0.09f, Foil.Ink(colour));
                // Windows keep clear of the walls and the roof. A house 0.10 wide has three
                // columns, at 0.016, 0.042 and 0.068 from its left wall, and about one window in
                // three is lit.
                for (float wx = x + 0.016f; wx < x + house - 0.02f; wx += 0.026f)
                    for (float wy = 0.08f; wy < high - 0.03f; wy += 0.034f)
                        if (dice.Next(3) == 0) canvas.DrawRect(wx, wy, 0.013f, 0.016f, Foil.Ink(dice.Next(5) == 0 ? 0x7CE8FFu : 0xFFD98A));
                // The loop moves on only here, by the width of the house and a narrow gap; as a
                // house is at least 0.10 wide, it always ends.
                x += house + 0.006f;
            }
        }
        foil.Sides(canvas => { canvas.DrawCircle(3.3f, 0.84f, 0.1f, Foil.Ink(0xFFF4DC)); Town(canvas, foil.Length, 0x4B2A7A, 0.34f, 3); Town(canvas, foil.Length, 0x150F33, 0.18f, 7); });
        foil.Ends(canvas => { canvas.Translate(-1, 0); Town(canvas, 2, 0x150F33, 0.3f, 5); });
    }

    /// <summary>Stripes that hide where a thing begins, as ships once wore them.</summary>
    static void Dazzle(Foil foil)
    {
        Ground(foil, 0xF4F4F0);
        foil.Everywhere((canvas, wide, high) =>
        {
            (float X, float Turn, float Step)[] fields = [(0, 35, 0.09f), (0.22f, -50, 0.07f), (0.40f, 12, 0.11f), (0.58f, 62, 0.08f), (0.78f, -28, 0.10f)];
            for (int i = 0; i < fields.Length; i++)
            {
                // A field reaches to the start of the next, and the last one to 1.2 so that it
                // passes the far edge. The lean changes sign from field to field, which makes them
                // wide at the foot and at the top in turn.
                float from = fields[i].X * wide, to = (i + 1 < fields.Length ? fields[i + 1].X : 1.2f) * wide, lean = high * (i % 2 == 0 ? 0.35f : -0.3f);
                canvas.Save();
                using SKPathBuilder field = new();
                // Tripling the lean for the first field puts its lower corner at -1.05 * high, so
                // its slanted edge meets x = 0 at three quarters of the height instead of half.
                field.AddPoly([new(from - lean * (i == 0 ? 3 : 1), 0), new(to + lean, 0), new(to - lean, high), new(from + lean, high)]);
                using var shape = field.Detach();
                // A clip can only get smaller until Restore, so without the Save above the next
                // field would be cut by this one.
                canvas.ClipPath(shape, antialias: true);
                // Clears the stripes of the field before, where the two overlap.
                canvas.DrawPaint(Foil.Ink(0xF4F4F0));
                canvas.Translate((from + to) / 2, high / 2);
                canvas.RotateDegrees(fields[i].Turn);
                // Bars half a step thick leave equal gaps. Even the smallest step of 0.07 spans
                // 4.2 to either side of the field's middle, and the clip cuts off the excess.
                for (int line = -60; line < 60; line++) canvas.DrawRect(-6, line * fields[i].Step, 12, fields[i].Step * 0.5f, Foil.Ink(0x14161A));
                canvas.Restore();
            }
        });
    }

    /// <summary>From a day off the road.</summary>
    static void Mud(Foil foil)
    {
        // One generator serves all surfaces in turn, so the order of the calls below and the
        // number of draws in each decide where later splashes fall.
        Random dice = new(6);
        void Splashes(SKCanvas canvas, float wide, float high, float least)
        {
            for (int i = 0; i < 1500; i++)
            {
                // The power of 2.2 crowds the splashes near y = 0: a draw of 0.5 lands at 0.22 of
                // the height. They also get smaller on the way up, as the factor falls from 1.2 to
                // 0.2, and least is added to every radius.
                float x = dice.NextSingle() * wide, y = MathF.Pow(dice.NextSingle(), 2.2f) * high, r = (0.004f + 0.05f * MathF.Pow(dice.NextSingle(), 4)) * (1.2f - y / high) + least;
                canvas.DrawOval(x, y, r * 1.5f, r, Foil.Ink(dice.Next(3) == 0 ? 0x4A3422u : 0x6B4C31u, 0.9f));
            }
        }
        foil.Sides(canvas =>
        {
            using var mud = Foil.Ink(0x5B4029, 0.95f);
            // Clamp keeps the mud at full strength below 0.28, and it has faded out at 0.6, where
            // the rectangle ends, so no edge shows.
            mud.Shader = SKShader.CreateLinearGradient(new(0, 0.28f), new(0, 0.6f), [mud.Color, mud.Color.WithAlpha(0)], SKShaderTileMode.Clamp);
            canvas.DrawRect(0, 0, 5, 0.6f, mud);
            foreach (float axle in (ReadOnlySpan<float>)[0.85f, 3.6f])
                for (int i = 0; i < 420; i++)
                {
                    // Specks fly up from the axle, mostly towards greater x. Squaring the draw
                    // keeps most of them close: 0.5 gives a distance of 0.635 in a range from 0.36
                    // to 1.46, and far ones are smaller.
                    float turn = 0.1f + dice.NextSingle() * 1.6f, away = 0.36f + 1.1f * MathF.Pow(dice.NextSingle(), 2), r = 0.006f + 0.028f * dice.NextSingle() * (1.5f - away);
                    canvas.DrawCircle(axle + away * MathF.Cos(turn) * 0.9f, 0.3f + away * MathF.Sin(turn) * 0.55f, MathF.Max(r, 0.004f), Foil.Ink(0x5B4029, 0.92f));
                }
            Splashes(canvas, foil.Length, 0.9f, 0.002f);
        });
        foil.Top(canvas => { canvas.Translate(0, -0.94f); Splashes(canvas, 1.4f, 1.9f, 0); });
        foil.Ends(canvas => { canvas.Translate(-0.94f, 0); Splashes(canvas, 1.9f, 0.8f, 0.003f); });
    }

    static void Marble(Foil foil)
    {
        foil.Fade(0xF4F2EE, 0xE4E1DC);
        foil.Everywhere((canvas, wide, high) =>
        {
            Random dice = new(4);
            for (int i = 0; i < wide * high * 5; i++)
            {
                float x = dice.NextSingle() * wide, y = dice.NextSingle() * high, turn = 0.5f + (dice.NextSingle() - 0.5f);
                using SKPathBuilder vein = new();
                vein.MoveTo(x, y);
                for (int k = 0; k < 26; k++)
                {
                    turn += (dice.NextSingle() - 0.5f) * 0.9f;
                    // Within these limits the cosine stays above zero, so a vein wanders but
                    // always moves on to the right and never loops back.
                    turn = Math.Clamp(turn, -0.2f, 1.4f);
                    // The additions inside the call also move x and y themselves, so the next step
                    // starts where this one ended.
                    vein.LineTo(x += MathF.Cos(turn) * 0.045f, y += MathF.Sin(turn) * 0.03f);
                }
                using var shape = vein.Detach();
                using SKPaint soft = Foil.Ink(0x8A8F96, 0.22f), sharp = Foil.Ink(i % 3 == 0 ? 0xC9A24Bu : 0x5B626B, 0.85f);
                (soft.Style, soft.StrokeWidth, sharp.Style, sharp.StrokeWidth) = (SKPaintStyle.Stroke, 0.045f, SKPaintStyle.Stroke, 0.003f + 0.006f * dice.NextSingle());
                // The wide faint line goes under the thin sharp one and gives the vein a soft
                // halo.
                canvas.DrawPath(shape, soft);
                canvas.DrawPath(shape, sharp);
            }
        });
    }

    static void InkSplash(Foil foil)
    {
        void Blot(SKCanvas canvas, float x, float y, float r, uint colour, int seed)
        {
            Random dice = new(seed);
            canvas.DrawCircle(x, y, r * 0.62f, Foil.Ink(colour));
            for (int i = 0; i < 34; i++)
            {
                // Arms reach 0.5 to 1.8 times r from the centre, and squaring the draw keeps most
                // of them short. The solid core goes out to 0.62, so the shortest arms barely
                // leave it.
                float turn = dice.NextSingle() * MathF.Tau, away = r * (0.5f + 1.3f * MathF.Pow(dice.NextSingle(), 2)), thick = r * (0.05f + 0.13f * dice.NextSingle());
                SKPoint end = new(x + MathF.Cos(turn) * away, y + MathF.Sin(turn) * away);
                using var arm = Foil.Ink(colour);
                (arm.Style, arm.StrokeWidth, arm.StrokeCap) = (SKPaintStyle.Stroke, thick * 0.6f, SKStrokeCap.Round);
                canvas.DrawLine(new(x, y), end, arm);
                canvas.DrawCircle(end, thick, Foil.Ink(colour));
                // A smaller drop flies on in the same direction to one and a half times the arm's
                // length; with r = 0.34 it can land up to 0.92 away.
                canvas.DrawCircle(x + MathF.Cos(turn) * away * 1.5f, y + MathF.Sin(turn) * away * 1.5f, thick * 0.4f, Foil.Ink(colour));
            }
        }
        foil.Sides(canvas => { Blot(canvas, 0.7f, 0.6f, 0.34f, 0x1C7ED6, 3); Blot(canvas, 2.1f, 0.56f, 0.36f, 0xE2335C, 5); Blot(canvas, 3.4f, 0.72f, 0.34f, 0xF5B90A, 8); Blot(canvas, 2.8f, 0.36f, 0.16f, 0x14161A, 9); });
        foil.Top(canvas => { Blot(canvas, 0.7f, 0.2f, 0.42f, 0xE2335C, 4); Blot(canvas, 2.2f, -0.25f, 0.4f, 0x1C7ED6, 6); Blot(canvas, 2.7f, 0.35f, 0.26f, 0xF5B90A, 7); });
    }

    static void Patchwork(Foil foil)
    {
        uint[] cloth = [0x2E5E8C, 0x6F93B5, 0x1B3550, 0xA9BFD3, 0x44617D];
        Ground(foil, cloth[0]);
        foil.Everywhere((canvas, wide, high) =>
        {
            const float size = 0.27f;
            for (int i = 0; i * size < wide; i++)
                for (int k = 0; k * size < high; k++)
                {
                    // The i * k term changes the stride from row to row, 3 for k = 0 and 4 for k =
                    // 1, so the rows don't simply repeat. For i = 2 and k = 1 the sum is 15, which
                    // gives cloth 0.
                    uint colour = cloth[(i * 3 + k * 7 + i * k) % cloth.Length];
                    canvas.DrawRect(i * size, k * size, size, size, Foil.Ink(colour));
                    for (int thread = 0; thread < 18; thread++) canvas.DrawRect(i * size, (k + thread / 18f) * size, size, 0.003f, Foil.Ink(0xFFFFFF, 0.10f));
                    using var seam = Foil.Ink(0xE9B864);
                    (seam.Style, seam.StrokeWidth, seam.PathEffect) = (SKPaintStyle.Stroke, 0.006f, SKPathEffect.CreateDash([0.022f, 0.014f], 0));
                    // The inset of 0.014 on every side keeps the seam inside its own patch, where
                    // the neighbours drawn later don't cover it.
                    canvas.DrawRect(i * size + 0.014f, k * size + 0.014f, size - 0.028f, size - 0.028f, seam);
                }
        });
    }

    static void Rainbow(Foil foil)
    {
        Ground(foil, 0xF7F7F4);
        uint[] colours = [0xE23A2E, 0xF28A1E, 0xF5C518, 0x2FA84F, 0x1C7ED6, 0x7B3FA0];
        void Lines(SKCanvas canvas, float middle, float step)
        {
            for (int i = 0; i < colours.Length; i++)
            {
                // Taking off 2.5 centres the six bands on middle, three on each side.
                float y = middle + (i - 2.5f) * step;
                // The seed depends only on the band, so a colour breaks up in the same way on the
                // sides and on the top.
                Random dice = new(i * 5 + 2);
                canvas.DrawRect(0, y, 2.1f + 0.3f * i, step * 0.82f, Foil.Ink(colours[i]));
                // Each band is solid up to 2.1 + 0.3 * i and then falls into pieces. Their
                // greatest length shrinks with x, from 0.48 at 2.2 to about 0.11 at 4.5, so the
                // band thins out.
                for (float x = 2.2f + 0.3f * i; x < 4.6f; x += 0.16f + 0.2f * dice.NextSingle())
                    canvas.DrawRoundRect(x, y, 0.05f + 0.16f * dice.NextSingle() * (4.9f - x), step * 0.82f, step * 0.3f, step * 0.3f, Foil.Ink(colours[i]));
            }
        }
        foil.Sides(canvas => Lines(canvas, 0.6f, 0.085f));
        // These numbers match the front below: (i - 2.5) * 0.14 - 0.07 equals (i - 3) * 0.14, and
        // 0.82 * 0.14 is about 0.115. Change them together to keep the bands in line.
        foil.Top(canvas => Lines(canvas, -0.07f, 0.14f));
        for (int i = 0; i < colours.Length; i++)
            foil.Ends(canvas => canvas.DrawRect((i - 3) * 0.14f, 0, 0.115f, 1.4f, Foil.Ink(colours[i])), frontOnly: true);
    }

    /// <summary>Thin gold on black, in the manner of great hotels.</summary>
    static void Gold(Foil foil)
    {
        Ground(foil, 0x0D1512);
        foil.Everywhere((canvas, wide, high) =>
        {
            const float size = 0.34f;
            using var line = Foil.Ink(0xD9B25A);
            (line.Style, line.StrokeWidth) = (SKPaintStyle.Stroke, 0.008f);
            for (int k = -1; k * size * 0.5f < high + size; k++)
                for (int i = -1; i * size < wide + size; i++)
                {
                    // k & 1 is 1 for the row at k = -1 as well, where k % 2 would give -1 and
                    // shift that row the other way.
                    float x = (i + (k & 1) * 0.5f) * size, y = k * size * 0.5f;
                    // This disc in the ground colour hides the lines beneath it, so each row seems
                    // to lie over the one drawn before.
                    canvas.DrawCircle(x, y, size * 0.5f, Foil.Ink(0x0D1512));
                    for (int ring = 1; ring <= 3; ring++) canvas.DrawCircle(x, y, size * ring / 6, line);
                    for (int ray = 0; ray < 13; ray++)
                    {
                        // Thirteen rays 15 degrees apart take in both ends of the half circle, 0
                        // and 180. Each runs from the second ring, at size / 3, to the third, at
                        // size / 2.
                        var (sin, cos) = MathF.SinCos(ray * MathF.PI / 12);
                        canvas.DrawLine(x + cos * size / 3, y + sin * size / 3, x + cos * size / 2, y + sin * size / 2, line);
                    }
                }
        });
    }
}
