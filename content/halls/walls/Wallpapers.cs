/*
 * Names and paints the walls a garage can have, looked up by ids such as "beton_10". Of and Sample
 * both ask DesignOf for a drawing action, which comes from the table or, for one wall, from the
 * current season. Of has Plaster paint it in the background and keeps the task in a shared
 * dictionary, while Sample draws a piece of the same design onto a card. The lower methods are
 * whole designs, drawn in the units of Plaster.Wide and Plaster.High, or single motifs that
 * Scattered repeats with a running number.
 */
using System.Collections.Concurrent;
using Quarv.Engine;
using SkiaSharp;
using static Quarv.Content.Designs;

namespace Quarv.Content;

/// <summary>All walls of the player's garage: what they are called, and how they are painted.</summary>
static class Wallpapers
{
    /// <summary>
    /// Keys are the part of the id after "beton_"; they are text, not positions, so letters and
    /// gaps are fine. Calls such as Smooth(...) run once, when the class is initialised, and leave
    /// an action to draw with; plain names such as Forest are that action themselves. An unknown
    /// key throws on lookup.
    /// </summary>
    static readonly Dictionary<string, (string Name, Action<SKCanvas> Paint)> all = new()
    {
        ["c"] = ("Concrete", canvas => canvas.Concrete(0x7D8087)),
        ["a"] = ("Pale concrete", canvas => canvas.Concrete(0xB9BBBE)),
        ["b"] = ("Dark concrete", canvas => canvas.Concrete(0x45484F)),
        ["d"] = ("Sandstone", canvas => canvas.Concrete(0xB49A78)),
        ["6"] = ("Petrol", Smooth(0x1F4F5C, 0x16323C)),
        ["8"] = ("Terracotta", Smooth(0xA9573A, 0x5B2E22)),
        ["10"] = ("Red brick", Brick(0x8E4A36, 0x4A3A34)),
        ["12"] = ("White brick", Brick(0xC9C6BF, 0x8E8A83)),
        ["13"] = ("Black brick", Brick(0x34363B, 0x17181B)),
        ["14"] = ("Oak", Planks(0xA87848, 0.32f, false)),
        ["15"] = ("Walnut", Planks(0x5B3A25, 0.22f, true)),
        ["16"] = ("Old barn", Planks(0x8A837A, 0.28f, false)),
        ["17"] = ("Metro tiles", Tiles(0xD8DCDD, 0x7F868A, 0.4f, 0.2f, 0.5f)),
        ["18"] = ("Green tiles", Tiles(0x1E6B52, 0x11332A, 0.2f, 0.2f)),
        ["19"] = ("Sea tiles", Tiles(0x2A6FA0, 0x163449, 0.26f, 0.26f, 0, 0x7FB7CF)),
        ["20"] = ("Brushed steel", Steel(0x8F969E, 2.5f)),
        ["21"] = ("Corrugated", Steel(0x5F6E7A, 5, waves: true)),
        ["22"] = ("Copper", Steel(0xA8663E, 1.25f)),
        ["23"] = ("Racing stripes", Bands(0xE4E4DF, (1.5f, 0.5f, 0x1746A2), (2.1f, 0.5f, 0xD0202C), (2.7f, 0.12f, 0x1746A2))),
        ["24"] = ("Finish line", Checks(0x2B2E35, 0x14161A, 1.4f, 4, 0.4f)),
        ["25"] = ("Seventies", Bands(0xE9D6AE, (1.3f, 0.34f, 0xE0A030), (1.64f, 0.34f, 0xDB6B2A), (1.98f, 0.34f, 0xB2372C), (2.32f, 0.34f, 0x5E2A2E))),
        ["26"] = ("Arrows", Scattered(Smooth(0x20242C), 1.25f, static (canvas, i) => Arrow(canvas, i % 5 == 0 ? 0xFF2F6E : 0x3A4150))),
        ["27"] = ("Blue mountains", Hills(0x0E1F45, 0x6C8FBF, 0xE9F1FF, 0x4A6C9E, 0x2C4A78, 0x14294C)),
        ["28"] = ("City at night", Skyline(0x070B1E, 0x2A2F5E, 0x10142A, 0xFFCF7A)),
        ["29"] = ("Coast at dusk", Hills(0x4B2A6B, 0xFF9B62, 0xFFD98A, 0x8E4A78, 0x4A2B5E, 0x241638)),
        ["30"] = ("Start numbers", Scattered(Smooth(0x8A1420), 1.9f, Number)),
        ["31"] = ("Green hills", Hills(0x9CC9DF, 0xE6F0DD, -1, 0x8CB58A, 0x5C8F62, 0x33643F)),
        ["32"] = ("Waves", Hills(0xF0E5CF, 0xF0E5CF, 0xE2603E, 0x7FB6C4, 0x2F7F9E, 0x174B6B, 0x0D2C45)),
        ["33"] = ("Eighties", Grid(0x1C0B3F, 0xE0407A, 0x42E0FF)),
        ["34"] = ("Camouflage", Scattered(Smooth(0x59624A), 0.85f, static (canvas, i) => Blot(canvas, i % 3 == 0 ? 0x2E3528 : i % 3 == 1 ? 0x7E7B58 : 0x434B38))),
        ["35"] = ("Woven carbon", Tiles(0x1B1D21, 0x0B0C0E, 0.12f, 0.12f, 0, 0x2C2F35)),
        ["36"] = ("Stars", Scattered(Hills(0x05071A, 0x1B2450, -1), 0.55f, static (canvas, i) => canvas.Dot(0, 0, 0.012f + i % 4 * 0.008f, 0xFFFFFF, 0.8f))),
        ["37"] = ("Forest", Forest),
        ["38"] = ("Dunes", Hills(0x6FB2D8, 0xF6DDB0, 0xFFF2C8, 0xE8BE82, 0xD09A58, 0xA87038)),
        ["39"] = ("Rose", Smooth(0xB46A78, 0x6E3442)),
        ["40"] = ("Terrazzo", Scattered(Smooth(0xD9D4CA), 0.26f, static (canvas, i) => Chip(canvas, ((int[])[0xA9573A, 0x2F5F6E, 0x3A3D44, 0xC79A4B])[i % 4]))),
        ["41"] = ("Neon hexagons", Scattered(Smooth(0x0D0F1C), 1.1f, static (canvas, i) => Hexagon(canvas, i % 3 == 0 ? 0xFF2F6E : 0x2B6BFF))),
        ["42"] = ("Navy and gold", Bands(0x14213F, (0.9f, 0.05f, 0xC9A24A), (3.6f, 0.05f, 0xC9A24A), (3.72f, 0.02f, 0xC9A24A))),
        ["43"] = ("Racing green", Bands(0x12402E, (2.0f, 0.75f, 0xE9DFC2), (2.28f, 0.19f, 0x12402E))),
        ["44"] = ("Paint splashes", Scattered(Smooth(0xE6E6E2), 1.15f, static (canvas, i) => Splash(canvas, ((int[])[0xFF2F6E, 0x18A0FB, 0xFFC21F, 0x25C685, 0x7B3FF2])[i % 5]))),
        ["45"] = ("Race track", Track),
        ["46"] = ("Zigzag", Zigzag),
        ["47"] = ("Service bay", Bands(0xDADAD5, (3.2f, 2.0f, 0xB01C28), (3.1f, 0.1f, 0x1B1D22))),
        ["48"] = ("Hundred years", Hundred),
        ["49"] = ("Bats", Ghosts),
        ["50"] = ("Winter", Snow),
    };

    /// <summary>
    /// Holds the tasks, not just finished pictures, so whoever asks while a wall is still being
    /// painted waits for the same work.
    /// </summary>
    static readonly ConcurrentDictionary<string, Task<Pixels>> painted = new();

    /// <summary>
    /// Takes no notice of the season: wall 50 is still called "Winter" while it shows Ghosts or
    /// Hundred.
    /// </summary>
    public static string NameOf(string wall) => all[Key(wall)].Name;

    /// <summary>Painted beside the game.</summary>
    public static Task<Pixels> Of(string wall)
    {
        // Chosen before the work is handed over, so the painting itself need not ask for the
        // season, and an unknown wall fails here instead of inside the task.
        var paint = DesignOf(wall);
        // A season dresses the last of them anew.
        return painted.GetOrAdd($"{wall} {Season(wall)}", _ => Workshop.Run(() => Plaster.Wall(paint)));
    }

    /// <summary>A piece of it as a card shows it.</summary>
    public static Artwork Sample(string wall) => Artwork.Shared(("wall", wall, Season(wall)), (canvas, w, h) =>
    {
        // 3.1 units of wall fill the height of the card: at 310 pixels, one unit is 100 pixels.
        // The width shows as much as its proportion allows.
        canvas.Scale(h / 3.1f);
        // Comes after the scaling, so it counts in wall units: the point (6.4, 1) of the wall
        // lands in the card's upper left corner.
        canvas.Translate(-6.4f, -1);
        DesignOf(wall)(canvas);
    });

    /// <summary>
    /// Cuts off six characters without comparing them: "beton_10" gives "10". A shorter id throws.
    /// </summary>
    static string Key(string wall) => wall["beton_".Length..];

    /// <summary>
    /// Only wall 50 follows the menu. The others report normal, so their cache keys stay the same
    /// when the season changes and they are not painted again.
    /// </summary>
    static MenuTypeEnum Season(string wall) => Key(wall) == "50" ? ExternalDatabase.Instance.menuType : MenuTypeEnum.normal;

    /// <summary>
    /// A season without an arm of its own falls through to the table, where wall 50 is Snow.
    /// </summary>
    static Action<SKCanvas> DesignOf(string wall) => Season(wall) switch
    {
        MenuTypeEnum.hallowen => Ghosts, MenuTypeEnum.hunderedyears => Hundred, _ => all[Key(wall)].Paint,
    };

    static void Arrow(SKCanvas canvas, int colour)
    {
        canvas.RotateDegrees(0);
        // Points along +x, with its tip at 0.24; the last corner, at -0.06, cuts the notch into
        // its tail.
        canvas.Shape(colour, new(-0.3f, -0.22f), new(0, -0.22f), new(0.24f, 0), new(0, 0.22f), new(-0.3f, 0.22f), new(-0.06f, 0));
    }

    static void Number(SKCanvas canvas, int i)
    {
        // Scrambles the running number into a tilt of 0 to 29 degrees: 1 gives 7, 4 gives 28, 5
        // gives 5.
        canvas.RotateDegrees(i * 37 % 30);
        canvas.Dot(0, 0, 0.55f, 0xF1EEE6);
        using var ink = Ink.Brush(Ink.Rgb(0x17181C));
        using SKFont font = new(Fonts.For(Face.Headline, '0'), 0.75f);
        // Runs from 9 to 98, so two digits at most have to fit on the disc: 0 gives 16, 1 gives
        // 33, 5 gives 11.
        string text = $"{(i * 17 + 7) % 90 + 9}";
        // The height given is that of the baseline, so it lies below the centre for the digits to
        // sit about the middle.
        canvas.DrawText(text, 0, 0.27f, SKTextAlign.Center, font, ink);
    }

    static void Blot(SKCanvas canvas, int colour)
    {
        // Four overlapping discs in one opaque colour melt into a single uneven patch.
        canvas.Dot(0, 0, 0.36f, colour);
        canvas.Dot(0.34f, 0.1f, 0.27f, colour);
        canvas.Dot(-0.3f, 0.22f, 0.24f, colour);
        canvas.Dot(0.1f, -0.3f, 0.2f, colour);
    }

    static void Chip(SKCanvas canvas, int colour) => canvas.Shape(colour, new(-0.06f, -0.03f), new(0.03f, -0.06f), new(0.07f, 0.02f), new(-0.01f, 0.05f));

    static void Hexagon(SKCanvas canvas, int colour)
    {
        // The broad faint pass comes first as a glow; drawn second, it would veil the thin bright
        // line.
        foreach (var (width, cover) in ((float, float)[])[(0.14f, 0.18f), (0.035f, 1)])
            for (int i = 0; i < 6; i++)
            {
                // SinCos gives the sine first, so s and t are heights, c and d widths. The sixth
                // side ends at a full turn, which is the first corner again.
                var ((s, c), (t, d)) = (MathF.SinCos(i * MathF.Tau / 6), MathF.SinCos((i + 1) * MathF.Tau / 6));
                canvas.Line(c * 0.38f, s * 0.38f, d * 0.38f, t * 0.38f, colour, width, cover);
            }
    }

    static void Splash(SKCanvas canvas, int colour)
    {
        canvas.Dot(0, 0, 0.3f, colour);
        for (int i = 0; i < 9; i++)
        {
            // Nine steps of 0.7 end at 5.6, short of a full turn of 6.28, so no ray falls onto the
            // first.
            var (s, c) = MathF.SinCos(i * 0.7f);
            // 37 times i, modulo 10, mixes the lengths without dice: 0, 7, 4, 1, 8 and so on. They
            // lie between 0.3, the rim of the disc, and 0.615.
            float away = 0.3f + i * 37 % 10 * 0.035f;
            canvas.Line(0, 0, c * away, s * away, colour, 0.07f);
            canvas.Dot(c * away * 1.15f, s * away * 1.15f, 0.05f, colour);
        }
    }

    static void Forest(SKCanvas canvas)
    {
        Hills(0xB9CFCB, 0xE8EEE4, -1)(canvas);
        // From far to near: later rows start lower, are darker and broader, and cover the ones
        // before.
        for (int row = 0; row < 4; row++)
        {
            // Seeded by the row, so that the card and the wall show the same trees.
            Random dice = new(row);
            int colour = ((int[])[0x9DB8AE, 0x6D9384, 0x3D6A5A, 0x173D33])[row];
            for (float x = 0; x < Plaster.Wide; x += 0.35f + dice.NextSingle() * 0.3f)
            {
                float top = 1.0f + row * 0.75f + dice.NextSingle() * 0.8f, wide = 0.4f + row * 0.1f;
                for (float y = top; y < Plaster.High; y += 0.34f)
                {
                    // Tiers widen downwards: 0.24 of the full reach at the top, 0.17 more with
                    // each step of 0.34, and full from the sixth on. Each is 0.65 high, so they
                    // overlap.
                    float reach = wide * MathF.Min((y - top) / 2 + 0.24f, 1);
                    canvas.Shape(colour, new(x, y - 0.25f), new(x + reach, y + 0.4f), new(x - reach, y + 0.4f));
                }
            }
        }
    }

    static void Track(SKCanvas canvas)
    {
        Smooth(0x2C6B45)(canvas);
        // Whole numbers of waves, three large and seven small, bring the road back to its starting
        // height at the far edge of the wall.
        SKPoint At(float x) => new(x, 2.6f + 1.25f * MathF.Sin(x / Plaster.Wide * MathF.Tau * 3) + 0.5f * MathF.Sin(x / Plaster.Wide * MathF.Tau * 7));
        // The whole light band is laid before the dark one, which leaves 0.06 of it showing along
        // both sides. Done piece by piece, light ends would cut into the asphalt.
        foreach (var (colour, wide) in ((int, float)[])[(0xE8E8E4, 1.12f), (0x34373D, 1)])
            for (float x = -0.5f; x < Plaster.Wide + 0.5f; x += 0.1f) canvas.Line(At(x).X, At(x).Y, At(x + 0.1f).X, At(x + 0.1f).Y, colour, wide);
        // Steps of 0.8 with strokes of 0.4 make dashes and gaps of equal length.
        for (float x = -0.5f; x < Plaster.Wide; x += 0.8f) canvas.Line(At(x).X, At(x).Y, At(x + 0.4f).X, At(x + 0.4f).Y, 0xE8E8E4, 0.05f);
    }

    static void Zigzag(SKCanvas canvas)
    {
        Smooth(0xE9E3D4)(canvas);
        for (int row = -1; row < 9; row++)
            for (float x = 0; x < Plaster.Wide; x += 1.25f)
            {
                // Rows start at -1, and the remainder of a negative number is negative in C#;
                // adding 3 turns -1 into index 2.
                int colour = ((int[])[0x1E5F74, 0xE0A030, 0xC84B31])[(row + 3) % 3];
                canvas.Line(x, row * 0.66f, x + 0.625f, row * 0.66f + 0.5f, colour, 0.2f);
                canvas.Line(x + 0.625f, row * 0.66f + 0.5f, x + 1.25f, row * 0.66f, colour, 0.2f);
            }
    }

    static void Hundred(SKCanvas canvas) => Scattered(Bands(0x8E1230, (0.7f, 0.06f, 0xD9B25A), (4.1f, 0.06f, 0xD9B25A)), 1.3f, static (star, i) =>
    {
        // Ten corners, alternately far out and close in, make five points. Numbers divisible by
        // three get the full reach of 0.34, the others half of it.
        SKPoint[] corners = [.. Enumerable.Range(0, 10).Select(k =>
        {
            var (s, c) = MathF.SinCos(k * MathF.Tau / 10);
            float reach = (k % 2 == 0 ? 0.34f : 0.14f) * (i % 3 == 0 ? 1 : 0.5f);
            return new SKPoint(c * reach, s * reach);
        })];
        star.Shape(0xE5C36C, corners);
    })(canvas);

    static void Ghosts(SKCanvas canvas)
    {
        Hills(0x150B2A, 0xC2541E, 0xFFE2A0, 0x4A1F45, 0x2A1232, 0x0E0716)(canvas);
        // A fixed seed keeps the flock the same in each painting. The order of the calls below
        // counts, too: one more roll would move all that follow.
        Random dice = new(9);
        for (int i = 0; i < 34; i++)
        {
            // Without saving and restoring, each bat would be moved and scaled from where the last
            // one was.
            canvas.Save();
            // Moved before it is scaled, or its distance would be scaled as well. They fly between
            // 0.4 and 2.8, in the upper part of the wall.
            canvas.Translate(dice.NextSingle() * Plaster.Wide, 0.4f + dice.NextSingle() * 2.4f);
            canvas.Scale(0.5f + dice.NextSingle() * 0.9f);
            canvas.Shape(0x08040E, new(0, 0.06f), new(0.1f, -0.06f), new(0.3f, -0.14f), new(0.5f, 0.04f), new(0.36f, 0.02f), new(0.26f, 0.12f), new(0.14f, 0.06f),
                new(0, 0.2f), new(-0.14f, 0.06f), new(-0.26f, 0.12f), new(-0.36f, 0.02f), new(-0.5f, 0.04f), new(-0.3f, -0.14f), new(-0.1f, -0.06f));
            canvas.Restore();
        }
    }

    static void Snow(SKCanvas canvas)
    {
        Hills(0x2C4F7C, 0xB9D2E6, -1, 0x9FBAD2, 0xC4D6E5, 0xE9F1F7)(canvas);
        Random dice = new(4);
        // Drawn after the hills, so flakes fall in front of them, with radii from 0.015 to 0.055.
        for (int i = 0; i < 420; i++)
            canvas.Dot(dice.NextSingle() * Plaster.Wide, dice.NextSingle() * Plaster.High, 0.015f + dice.NextSingle() * 0.04f, 0xFFFFFF, 0.85f);
    }
}
