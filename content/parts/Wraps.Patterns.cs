/*
 * Covers the whole Foil with repeated or scattered shapes: each method hands Everywhere a callback
 * that gets a canvas with the width and height to fill, and works out its shapes from those.
 * Camouflage, Squares, Panes, Stripes, Spots and Tartan lay their own ground first, while Dots,
 * Honeycomb, Contours, Stars and Clouds leave gaps that show whatever was painted before them.
 * Where chance plays a part, the generator is made from the seed inside the callback, so the same
 * width and height give the same picture again. Facets, Panes and Spots build on the grid of
 * points from Net.
 */
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Patterns that cover a whole car.</summary>
static partial class Wraps
{
    /// <summary>Soft blots in several tones.</summary>
    static void Camouflage(Foil foil, uint ground, uint[] tones, float size, int seed)
    {
        Ground(foil, ground);
        foil.Everywhere((canvas, wide, high) =>
        {
            Random dice = new(seed);
            // Tones go down one after another, so later ones cover earlier ones. The count follows
            // the area: with size 0.5 on a field of 4 by 1, 4 / 0.25 * 0.42 = 6.72 gives 7 blots
            // per tone.
            foreach (uint tone in tones)
                for (int i = 0; i < wide * high / (size * size) * 0.42f; i++)
                {
                    float x = dice.NextSingle() * wide, y = dice.NextSingle() * high, turn = dice.NextSingle() * 6;
                    using SKPathBuilder blot = new();
                    for (int k = 0; k <= 20; k++)
                    {
                        // The modulo takes step 20 back to angle 0, so the outline ends on its
                        // first point. The two sines bend the radius between 0.20 and 1.04 of
                        // size, so it stays above zero.
                        float at = k % 20 * MathF.Tau / 20, r = size * (0.62f + 0.26f * MathF.Sin(at * 3 + turn) + 0.16f * MathF.Sin(at * 5 - turn * 2));
                        SKPoint point = new(x + r * MathF.Cos(at) * 1.7f, y + r * MathF.Sin(at) * 0.8f);
                        if (k == 0) blot.MoveTo(point);
                        else blot.LineTo(point);
                    }
                    using var shape = blot.Detach();
                    canvas.DrawPath(shape, Foil.Ink(tone));
                }
        });
    }

    /// <summary>The same in squares.</summary>
    static void Squares(Foil foil, uint[] tones, float size, int seed)
    {
        Ground(foil, tones[0]);
        foil.Everywhere((canvas, wide, high) =>
        {
            for (int i = 0; i * size < wide; i++)
                for (int k = 0; k * size < high; k++)
                {
                    // The three sines together reach at most 2.9 either way. The last term is a
                    // repeatable speckle made from the cell's own numbers, which adds up to 0.5
                    // either way for a seed of zero or more.
                    float wave = MathF.Sin(i * 0.31f + seed) + MathF.Sin(k * 0.47f - i * 0.13f) + 0.9f * MathF.Sin(i * 0.83f + k * 1.1f + seed)
                        + 0.5f * ((i * 73 + k * 151 + seed * 31) % 17 / 8f - 1);
                    // Waves from -2.2 to 2.2 spread over the tones and the clamp catches the rest:
                    // with 4 tones a wave of 0 gives index 2, and 3.4 gives 5, held to 3. The
                    // extra 2 percent of size lets neighbours overlap, so no hairline shows
                    // between them.
                    canvas.DrawRect(i * size, k * size, size * 1.02f, size * 1.02f, Foil.Ink(tones[Math.Clamp((int)((wave + 2.2f) / 4.4f * tones.Length), 0, tones.Length - 1)]));
                }
        });
    }

    /// <summary>Cut faces, as of a crystal.</summary>
    static void Facets(Foil foil, uint[] colours, float size, int seed) => foil.Everywhere((canvas, wide, high) =>
    {
        var net = Net(wide, high, size, 0.75f, seed);
        Random dice = new(seed);
        for (int i = 0; i + 1 < net.GetLength(0); i++)
            for (int k = 0; k + 1 < net.GetLength(1); k++)
            {
                SKPoint a = net[i, k], b = net[i + 1, k], c = net[i + 1, k + 1], d = net[i, k + 1];
                // The cell is cut from b to d when k is even and from a to c when it is odd, so
                // the cuts don't all run one way. A face takes its colour from the mean x of its
                // corners, then moves up to 28 percent towards white or black.
                foreach (var (p, q, r) in k % 2 == 0 ? ((SKPoint, SKPoint, SKPoint)[])[(a, b, d), (b, c, d)] : [(a, b, c), (a, c, d)])
                    Fill(canvas, Mix(Of(colours, (p.X + q.X + r.X) / 3 / wide), dice.Next(2) == 0 ? 0xFFFFFFu : 0u, dice.NextSingle() * 0.28f), 1, p, q, r);
            }
    });

    /// <summary>Coloured panes in dark lead.</summary>
    static void Panes(Foil foil, uint[] colours, uint lead, float size, int seed)
    {
        // The lead is only the ground seen between the panes, so it has to be down before them.
        Ground(foil, lead);
        foil.Everywhere((canvas, wide, high) =>
        {
            var net = Net(wide, high, size, 0.8f, seed);
            Random dice = new(seed);
            for (int i = 0; i + 1 < net.GetLength(0); i++)
                for (int k = 0; k + 1 < net.GetLength(1); k++)
                {
                    SKPoint[] pane = [net[i, k], net[i + 1, k], net[i + 1, k + 1], net[i, k + 1]];
                    SKPoint middle = new(pane.Average(p => p.X), pane.Average(p => p.Y));
                    // Each corner moves 12 percent of the way to the middle of the four, so one
                    // that was 0.10 away ends at 0.088 and the lead shows round every pane.
                    Fill(canvas, colours[dice.Next(colours.Length)], 1, [.. pane.Select(p => new SKPoint(middle.X + (p.X - middle.X) * 0.88f, middle.Y + (p.Y - middle.Y) * 0.88f))]);
                }
        });
    }

    /// <summary>Dots that grow towards the tail, as in an old comic.</summary>
    static void Dots(Foil foil, uint colour, float size, Func<float, float> share) => foil.Everywhere((canvas, wide, high) =>
    {
        // Rows 0.87 of size apart, with odd rows moved half a step, set the dots in nearly equal
        // triangles. At a full share the radius of 0.62 passes the 0.58 needed to close the gaps,
        // so the colour turns solid.
        for (int i = 0; i * size < wide + size; i++)
            for (int k = 0; k * size * 0.87f < high + size; k++)
                canvas.DrawCircle((i + k % 2 * 0.5f) * size, k * size * 0.87f, size * 0.62f * Math.Clamp(share(i * size / wide), 0, 1), Foil.Ink(colour));
    });

    /// <summary>Cells of a honeycomb that get lost towards one end.</summary>
    static void Honeycomb(Foil foil, uint[] colours, float size) => foil.Everywhere((canvas, wide, high) =>
    {
        // Six-cornered cells with a corner at 0 degrees fit together when columns stand 1.5 radii
        // apart, rows 1.73 (the root of 3), and every second column moves by half a row.
        for (int i = 0; i * size * 1.5f < wide + size; i++)
            for (int k = 0; k * size * 1.73f < high + size * 2; k++)
            {
                // The place along the width is shaken by up to 0.16, so the edge of the comb
                // frays. Cells below 0.24 are dropped; from there opacity climbs from 0.12 to 1 at
                // about 0.53, while the shrinking radius widens the gaps.
                float x = i * size * 1.5f, y = (k + i % 2 * 0.5f) * size * 1.73f, away = x / wide + 0.16f * MathF.Sin(k * 2.4f + i * 1.7f), r = size * (0.94f - 0.3f * away);
                if (away < 0.24f) continue;
                Fill(canvas, Of(colours, away), Math.Clamp((away - 0.2f) * 3, 0, 1),
                    [.. Enumerable.Range(0, 6).Select(c => new SKPoint(x + r * MathF.Cos(c * MathF.Tau / 6), y + r * MathF.Sin(c * MathF.Tau / 6)))]);
            }
    });

    /// <summary>Long tapering stripes that come from above and below in turn, as of a tiger or a zebra.</summary>
    static void Stripes(Foil foil, uint ground, uint ink, float apart, float thick, float belly)
    {
        foil.Fade(ground, Mix(ground, 0xFFFFFF, belly));
        foil.Everywhere((canvas, wide, high) =>
        {
            for (int i = 0; i * apart < wide + apart; i++)
            {
                // Sines of i replace a random generator, so the stripes vary yet come out alike
                // each time. For i = 1, x is about 1.26 * apart and reach 0.83 * high, so that
                // stripe runs from high down to 0.17 * high.
                float x = i * apart + apart * 0.3f * MathF.Sin(i * 2.1f), reach = high * (0.62f + 0.22f * MathF.Sin(i * 1.3f)), wave = apart * 0.8f * MathF.Sin(i * 0.9f + 1);
                bool low = i % 2 == 0;
                float from = low ? 0 : high, to = low ? reach : high - reach, t = thick * (0.75f + 0.35f * MathF.Sin(i * 3.7f));
                using SKPathBuilder stripe = new();
                stripe.MoveTo(x - t, from);
                // This curve goes out to the tip and the next one comes back. The root is 2 * t
                // wide and both meet in one point, which makes the taper; wave shifts both edges
                // the same way at equal heights, so the stripe sways as one.
                stripe.CubicTo(x - t + wave, float.Lerp(from, to, 0.4f), x - t * 0.5f - wave, float.Lerp(from, to, 0.7f), x + wave * 0.4f, to);
                stripe.CubicTo(x + t * 0.9f - wave, float.Lerp(from, to, 0.7f), x + t * 1.2f + wave, float.Lerp(from, to, 0.4f), x + t, from);
                stripe.Close();
                using var shape = stripe.Detach();
                canvas.DrawPath(shape, Foil.Ink(ink));
            }
        });
    }

    /// <summary>Rings with a darker heart.</summary>
    static void Spots(Foil foil, uint ground, uint heart, uint ink, float size)
    {
        Ground(foil, ground);
        foil.Everywhere((canvas, wide, high) =>
        {
            foreach (var at in Net(wide, high, size, 0.55f, 5))
            {
                // The angle comes from the spot's own place, so the rings are broken at different
                // points without a random generator.
                float turn = at.X * 37 + at.Y * 11, r = size * 0.34f;
                canvas.DrawOval(at.X, at.Y, r * 1.05f, r * 0.85f, Foil.Ink(heart));
                using var arc = Foil.Ink(ink);
                (arc.Style, arc.StrokeWidth, arc.StrokeCap) = (SKPaintStyle.Stroke, size * 0.13f, SKStrokeCap.Round);
                // Three arcs of 78 degrees start 120 apart and leave gaps of 42, which the round
                // caps narrow. Their rectangle is that of the heart's oval, so the stroke
                // straddles its rim.
                for (int i = 0; i < 3; i++) canvas.DrawArc(SKRect.Create(at.X - r * 1.05f, at.Y - r * 0.85f, r * 2.1f, r * 1.7f), turn + i * 120, 78, false, arc);
            }
        });
    }

    /// <summary>Overlapping scales or waves; each row lies over the one above.</summary>
    static void Scales(Foil foil, uint[] colours, uint edge, float size, int rings = 1) => foil.Everywhere((canvas, wide, high) =>
    {
        // Counting down matters, as a row drawn later covers the one above it. The radius of 0.52
        // just passes the 0.5 at which discs on this grid leave no gaps.
        for (int k = (int)(high / size * 2) + 3; k >= -1; k--)
            for (int i = -1; i * size < wide + size; i++)
            {
                float x = (i + k % 2 * 0.5f) * size, y = k * size * 0.5f;
                uint colour = Of(colours, Math.Clamp(x / wide, 0, 1));
                for (int ring = 0; ring < rings; ring++)
                {
                    // With 3 rings the radii are 0.52, 0.35 and 0.17 of size. Each is a disc of
                    // edge colour under one that is 0.04 of size smaller, so the innermost radius
                    // has to stay above 0.04, which holds up to 12 rings.
                    float r = size * 0.52f * (1 - ring / (float)rings);
                    canvas.DrawCircle(x, y, r, Foil.Ink(edge));
                    canvas.DrawCircle(x, y, r - size * 0.04f, Foil.Ink(ring % 2 == 0 ? colour : Mix(colour, 0xFFFFFF, 0.5f)));
                }
            }
    });

    /// <summary>Lines of equal height, as on a map for walkers.</summary>
    static void Contours(Foil foil, uint ink, float cover, int seed) => foil.Everywhere((canvas, wide, high) =>
    {
        const float step = 0.025f;
        using var line = Foil.Ink(ink, cover);
        (line.Style, line.StrokeWidth, line.StrokeCap) = (SKPaintStyle.Stroke, 0.008f, SKStrokeCap.Round);
        float At(float x, float y) => 3.4f * (MathF.Sin(x * 1.9f + seed) * MathF.Cos(y * 2.6f) + 0.6f * MathF.Sin(x * 3.7f + y * 2.1f) + 0.35f * MathF.Sin(y * 6.1f - x * 1.3f));
        for (float x = 0; x < wide; x += step)
            for (float y = 0; y < high; y += step)
            {
                float a = At(x, y), b = At(x + step, y), c = At(x + step, y + step), d = At(x, y + step);
                // Levels are multiples of 0.5, starting with the first at or above the lowest
                // corner: 0.3 gives 0.5. A square that lies between two levels draws nothing.
                for (float level = MathF.Ceiling(MathF.Min(MathF.Min(a, b), MathF.Min(c, d)) * 2) / 2; level <= MathF.Max(MathF.Max(a, b), MathF.Max(c, d)); level += 0.5f)
                {
                    List<SKPoint> cuts = [];
                    void Cut(float from, float to, float x0, float y0, float x1, float y1)
                    {
                        // Only an edge whose ends lie on different sides of the level is cut,
                        // which also keeps the division below from meeting two equal ends. From
                        // 0.3 to 0.8 at level 0.5, t is 0.4.
                        if (from < level == to < level) return;
                        float t = (level - from) / (to - from);
                        cuts.Add(new(float.Lerp(x0, x1, t), float.Lerp(y0, y1, t)));
                    }
                    // The edges are taken in order round the square, each from the corner where
                    // the last ended. A closed round crosses a level 0, 2 or 4 times, so the cuts
                    // pair up with none left over.
                    Cut(a, b, x, y, x + step, y);
                    Cut(b, c, x + step, y, x + step, y + step);
                    Cut(c, d, x + step, y + step, x, y + step);
                    Cut(d, a, x, y + step, x, y);
                    for (int i = 0; i + 1 < cuts.Count; i += 2) canvas.DrawLine(cuts[i], cuts[i + 1], line);
                }
            }
    });

    /// <summary>Bands across both ways, darker where they cross.</summary>
    static void Tartan(Foil foil, uint ground, (uint Colour, float At, float Wide)[] bands, float repeat)
    {
        Ground(foil, ground);
        foil.Everywhere((canvas, wide, high) =>
        {
            // At and Wide are shares of repeat: with repeat 0.5, At 0.2 and Wide 0.1, bands start
            // at 0.1, 0.6 and so on, each 0.05 wide. The repeat must be above zero, or the loops
            // never end.
            foreach (var (colour, at, band) in bands)
            {
                for (float x = at * repeat; x < wide; x += repeat) canvas.DrawRect(x, 0, band * repeat, high, Foil.Ink(colour, 0.62f));
                for (float y = at * repeat; y < high; y += repeat) canvas.DrawRect(0, y, wide, band * repeat, Foil.Ink(colour, 0.62f));
            }
        });
    }

    static void Stars(Foil foil, float many, int seed) => foil.Everywhere((canvas, wide, high) =>
    {
        Random dice = new(seed);
        for (int i = 0; i < wide * high * many; i++)
        {
            // The fifth power keeps most stars small: a draw of 0.5 adds only 0.0004 to the
            // radius, a draw of 1 adds 0.014.
            float x = dice.NextSingle() * wide, y = dice.NextSingle() * high, r = 0.004f + 0.014f * MathF.Pow(dice.NextSingle(), 5);
            canvas.DrawCircle(x, y, r * 2.6f, Foil.Ink(0xBFD4FF, 0.18f));
            canvas.DrawCircle(x, y, r, Foil.Ink(0xFFFFFF, 0.5f + 0.5f * dice.NextSingle()));
        }
    });

    /// <summary>Soft light in the sky.</summary>
    static void Clouds(Foil foil, uint[] colours, float cover, int seed) => foil.Everywhere((canvas, wide, high) =>
    {
        Random dice = new(seed);
        for (int i = 0; i < wide * high * 9; i++)
        {
            float x = dice.NextSingle() * wide, r = 0.16f + 0.3f * dice.NextSingle(), y = high * (0.5f + 0.34f * MathF.Sin(x * 1.6f + seed)) + (dice.NextSingle() - 0.5f) * high * 0.5f;
            using var glow = Foil.Ink(colours[dice.Next(colours.Length)], cover);
            // The outer stop keeps the hue and drops only the alpha, so the glow fades out at r
            // without a grey rim.
            glow.Shader = SKShader.CreateRadialGradient(new(x, y), r, [glow.Color, glow.Color.WithAlpha(0)], SKShaderTileMode.Clamp);
            canvas.DrawCircle(x, y, r, glow);
        }
    });
}
