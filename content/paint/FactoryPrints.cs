using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What fifteen special cars wear when they leave the factory.</summary>
static class FactoryPrints
{
    static readonly Dictionary<string, Action<Foil>> designs = new()
    {
        ["911new_hw"] = foil => Night(foil, 0x0B1030, 0x27306B, 0xF6EBC4, bats: true),
        ["taycan_hw"] = foil => Night(foil, 0x1A0B2E, 0x5A1F6E, 0xFFC38A, bats: true),
        ["s90s_hl"] = foil => Night(foil, 0x07090D, 0x1F3A3C, 0xCFF5D8, bats: false),
        ["supranew_hw"] = foil => Pumpkins(foil, 0x140A14, 0x3B1530),
        ["velar_hlwn"] = foil => Pumpkins(foil, 0x0C1512, 0x1E3A2C),
        ["350z_rbff"] = foil => Flames(foil, 0x0A0A0D, [0xD11A0F, 0xFF7A12, 0xFFD84A]),
        ["lancerff"] = foil => Flames(foil, 0xE9E9E6, [0x0D3FA8, 0x2C8DF0, 0xA8E4FF]),
        ["sky_tunff"] = foil => Flames(foil, 0x101A4A, [0x6B1FC2, 0xE0349A, 0xFFB3DA]),
        ["supraff"] = foil => Stripes(foil, 0xF06A10, [0x151515, 0x9BE24A, 0x151515], swept: true),
        ["evox"] = foil => Stripes(foil, 0xF2F2EF, [0xC41420, 0x14161A, 0xC41420], swept: true),
        ["gtr"] = foil => Stripes(foil, 0x0F3D9E, [0xF2F4F8, 0xD81E2C, 0xF2F4F8], swept: true),
        ["sf90"] = foil => Stripes(foil, 0xB20D14, [0xF4F4F0, 0x12794A, 0xF4F4F0], swept: false),
        ["newoldmustang"] = foil => Stripes(foil, 0x0E2A20, [0xE9D9A8, 0xE9D9A8], swept: false),
        ["miata"] = foil => Stripes(foil, 0x5FC7C2, [0xFFF4DC, 0xF2705E, 0xF7B955], swept: true),
        ["van"] = StreetArt,
    };

    static readonly MadeOnce<string, Print> painted = new(id =>
    {
        var car = CarList.Find(id);
        return Foil.Paint((float)car.Length, (float)car.Width, (float)car.Height, designs[id]);
    });

    public static bool Has(CarRow car) => designs.ContainsKey(car.Id);

    public static Task<Print>? Of(CarRow car) => Has(car) ? painted[car.Id] : null;

    static SKPoint At(float x, float y) => new(x, y);

    static void Night(Foil foil, uint dark, uint light, uint moon, bool bats)
    {
        foil.Fade(light, dark);
        Random dice = new(4);
        foil.Everywhere((canvas, wide, high) =>
        {
            for (int i = 0; i < wide * high * 26; i++)
                canvas.DrawCircle(dice.NextSingle() * wide, dice.NextSingle() * high, 0.004f + 0.016f * MathF.Pow(dice.NextSingle(), 4),
                    Foil.Ink(0xFFFFFF, 0.35f + 0.65f * dice.NextSingle()));
        });
        foil.Sides(canvas =>
        {
            float x = foil.Length * 0.53f, y = foil.Height * 0.44f, r = foil.Height * 0.17f;
            for (int i = 5; i > 0; i--) canvas.DrawCircle(x, y, r * (1 + i * 0.16f), Foil.Ink(moon, 0.07f));
            canvas.DrawCircle(x, y, r, Foil.Ink(moon));
            foreach (var (dx, dy, size) in
                ((float, float, float)[])[(-0.3f, 0.2f, 0.24f), (0.35f, 0.35f, 0.16f), (0.2f, -0.4f, 0.2f), (-0.45f, -0.3f, 0.12f)])
                canvas.DrawCircle(x + dx * r, y + dy * r, size * r, Foil.Ink(dark, 0.18f));
            if (!bats) return;
            for (int i = 0; i < 6; i++)
                Bat(canvas, foil.Length * (0.28f + 0.09f * i), foil.Height * (0.34f + 0.09f * (i * 2 % 3)), 0.15f + 0.03f * (i % 3), dark);
        });
    }

    static void Bat(SKCanvas canvas, float x, float y, float size, uint colour)
    {
        using SKPathBuilder bat = new();
        bat.MoveTo(x, y - size * 0.1f);
        foreach (int side in (int[])[1, -1])
        {
            bat.CubicTo(x + side * size * 0.3f, y + size * 0.5f, x + side * size * 0.8f, y + size * 0.5f, x + side * size * 1.2f, y + size * 0.1f);
            bat.QuadTo(x + side * size * 0.8f, y + size * 0.15f, x + side * size * 0.6f, y - size * 0.2f);
            bat.QuadTo(x + side * size * 0.3f, y, x, y - size * 0.35f);
        }
        canvas.DrawPath(bat.Detach(), Foil.Ink(colour));
    }

    static void Pumpkins(Foil foil, uint dark, uint light)
    {
        foil.Fade(light, dark);
        foil.Sides(canvas =>
        {
            for (int i = 0; i < 5; i++)
                Pumpkin(canvas, foil.Length * (0.28f + 0.135f * i), foil.Height * (0.36f + 0.07f * (i % 2)), foil.Height * (0.16f - 0.03f * (i % 2)));
        });
        foil.Top(canvas => Pumpkin(canvas, foil.Length * 0.15f, 0, foil.Width * 0.2f, turned: true));
    }

    static void Pumpkin(SKCanvas canvas, float x, float y, float r, bool turned = false)
    {
        canvas.Save();
        canvas.Translate(x, y);
        if (turned) canvas.RotateDegrees(90);
        canvas.DrawCircle(0, 0, r * 1.5f, Foil.Ink(0xFF8A1E, 0.12f));
        canvas.DrawRect(-r * 0.1f, r * 0.8f, r * 0.2f, r * 0.4f, Foil.Ink(0x4C7A2A));
        for (int i = -2; i <= 2; i++)
            canvas.DrawOval(i * r * 0.36f, 0, r * 0.42f, r * (1 - 0.06f * i * i), Foil.Ink(i % 2 == 0 ? 0xF07A12u : 0xD9610Au));
        using SKPathBuilder face = new();
        foreach (int side in (int[])[-1, 1])
            face.AddPoly([At(side * r * 0.2f, r * 0.1f), At(side * r * 0.6f, r * 0.2f), At(side * r * 0.42f, r * 0.5f)]);
        face.AddPoly([At(-r * 0.7f, -r * 0.15f), At(-r * 0.35f, -r * 0.32f), At(-r * 0.2f, -r * 0.2f), At(0, -r * 0.36f), At(r * 0.2f, -r * 0.2f),
            At(r * 0.35f, -r * 0.32f), At(r * 0.7f, -r * 0.15f), At(r * 0.35f, -r * 0.62f), At(0, -r * 0.7f), At(-r * 0.35f, -r * 0.62f)]);
        canvas.DrawPath(face.Detach(), Foil.Ink(0xFFE36B));
        canvas.Restore();
    }

    /// <summary>Tongues that lick back from the nose, each colour within the one before.</summary>
    static void Flames(Foil foil, uint ground, uint[] colours)
    {
        foil.Fade(ground, ground);
        void Lick(SKCanvas canvas, float low, float high, float reach)
        {
            for (int layer = 0; layer < colours.Length; layer++)
            {
                float share = 1 - layer * 0.24f;
                using SKPathBuilder fire = new();
                fire.MoveTo(-0.1f, low);
                const int tongues = 5;
                for (int i = 0; i < tongues; i++)
                {
                    float from = float.Lerp(low, high, (float)i / tongues), to = float.Lerp(low, high, (i + 1f) / tongues), wide = to - from,
                        tip = reach * share * (0.62f + 0.38f * MathF.Abs(MathF.Sin(i * 2.3f + 1))), root = reach * share * 0.2f;
                    fire.CubicTo(root + tip * 0.3f, from - wide * 0.15f, tip * 0.6f, from + wide * 0.9f, tip, from + wide * 0.55f);
                    fire.CubicTo(tip * 0.7f, to + wide * 0.25f, root + tip * 0.25f, to - wide * 0.1f, i < tongues - 1 ? root : -0.1f, to);
                }
                fire.Close();
                canvas.DrawPath(fire.Detach(), Foil.Ink(colours[layer]));
            }
        }
        foil.Sides(canvas => Lick(canvas, foil.Height * 0.16f, foil.Height * 0.66f, foil.Length * 0.62f));
        foil.Top(canvas => Lick(canvas, -foil.Width * 0.46f, foil.Width * 0.46f, foil.Length * 0.3f));
        foil.Ends(canvas => canvas.DrawRect(-foil.Width, 0, foil.Width * 2, foil.Height, Foil.Ink(colours[0])), frontOnly: true);
    }

    static void Stripes(Foil foil, uint ground, uint[] colours, bool swept)
    {
        foil.Fade(ground, ground);
        float band = foil.Width * (colours.Length == 2 ? 0.12f : 0.085f), gap = band * 0.3f, all = colours.Length * (band + gap) - gap;
        void Along(SKCanvas canvas, bool upright)
        {
            for (int i = 0; i < colours.Length; i++)
            {
                float from = -all / 2 + i * (band + gap);
                if (upright) canvas.DrawRect(from, 0, band, foil.Height, Foil.Ink(colours[i]));
                else canvas.DrawRect(0, from, foil.Length, band, Foil.Ink(colours[i]));
            }
        }
        foil.Top(canvas => Along(canvas, false));
        foil.Ends(canvas => Along(canvas, true));
        // Swept ones rise from the front wheel over the rear one to the tail lamp, others lie between the wheels. Round the corners they would be smeared.
        foil.Sides(canvas =>
        {
            canvas.ClipRect(SKRect.Create(foil.Length * 0.20f, 0, foil.Length * (swept ? 0.76f : 0.58f), foil.Height));
            float wide = colours.Length == 2 ? 0.075f : swept ? 0.045f : 0.055f, behind = swept ? foil.Height * 0.24f : 0;
            for (int i = 0; i < colours.Length; i++)
            {
                float y = foil.Height * 0.30f + i * (wide + 0.018f);
                using SKPathBuilder stripe = new();
                stripe.MoveTo(0, y);
                stripe.LineTo(foil.Length * 0.72f, y + behind);
                stripe.LineTo(foil.Length, y + behind);
                stripe.LineTo(foil.Length, y + behind + wide);
                stripe.LineTo(foil.Length * 0.72f, y + behind + wide);
                stripe.LineTo(0, y + wide);
                canvas.DrawPath(stripe.Detach(), Foil.Ink(colours[i]));
            }
        });
    }

    /// <summary>Clouds of colour, outlined shapes and drips, as from a spray can.</summary>
    static void StreetArt(Foil foil)
    {
        uint[] sprays = [0xFF3D7F, 0x18C7D9, 0xFFD23F, 0x7B3FF2, 0x3EDB7A, 0xFF7A1A];
        foil.Fade(0xF4EFE4, 0xD9E8EA);
        Random dice = new(11);
        foil.Everywhere((canvas, wide, high) =>
        {
            for (int i = 0; i < wide * high * 9; i++)
            {
                float x = dice.NextSingle() * wide, y = dice.NextSingle() * high, r = 0.12f + 0.24f * dice.NextSingle();
                uint colour = sprays[dice.Next(sprays.Length)];
                using SKPathBuilder blot = new();
                for (int k = 0; k <= 14; k++)
                {
                    float turn = k % 14 * MathF.Tau / 14, out_ = r * (0.75f + 0.35f * MathF.Sin(turn * 3 + i) * MathF.Cos(turn * 2 + i * 2));
                    var point = At(x + out_ * MathF.Cos(turn) * 1.5f, y + out_ * MathF.Sin(turn));
                    if (k == 0) blot.MoveTo(point);
                    else blot.LineTo(point);
                }
                using var edge = Foil.Ink(0x16161C);
                (edge.Style, edge.StrokeWidth, edge.StrokeJoin) = (SKPaintStyle.Stroke, 0.035f, SKStrokeJoin.Round);
                using var shape = blot.Detach();
                canvas.DrawPath(shape, Foil.Ink(colour));
                canvas.DrawPath(shape, edge);
                canvas.DrawOval(x - r * 0.5f, y + r * 0.35f, r * 0.3f, r * 0.09f, Foil.Ink(0xFFFFFF, 0.85f));
            }
        });
    }
}
