using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What the deck is laid with: bolted plates, each ring of them wider than the one before.</summary>
static class DeckPlates
{
    /// <summary>Rows of the picture sheet.</summary>
    enum Row { Tread, Smooth, Drain, Hatch, Worn, Hazard, Line, Dark }

    /// <summary>Points of a plate, and shades in which each kind comes.</summary>
    const int Size = 512, Rows = 8, Shades = 3;

    /// <summary>Where one ring of plates ends and the next begins; the last one is the edge.</summary>
    static readonly float[] rings = [0.01f, 4, 9, 14, 19, 24, 29, 34, 39, 44, 49, 54, 58.2f];

    static readonly Lazy<Pixels> sheet = new(() => Pixels.Paint(Size, Size * Rows, canvas =>
    {
        foreach (var row in Enum.GetValues<Row>())
        {
            canvas.Save();
            canvas.Translate(0, (int)row * Size);
            canvas.ClipRect(new(0, 0, Size, Size));
            Plate(canvas, row, new Random(11 + (int)row));
            canvas.Restore();
        }
    }));

    public static Finishes Finishes
    {
        get
        {
            Finishes finishes = new() { Pictures = sheet.Value };
            for (int i = 0; i < Rows * Shades; i++)
                finishes.Set(i, new Vector3(0.78f + 0.2f * (i / Rows)), coat: i % Rows == (int)Row.Dark ? 0.3f : 0.14f, picture: i % Rows + 1);
            return finishes;
        }
    }

    /// <summary>A flat disc with a slope round it.</summary>
    public static Shape Lay(int sides, float flat, float rim, float drop)
    {
        var patches = new Patch[Rows * Shades];
        foreach (ref var patch in patches.AsSpan()) patch = new();
        var dice = new Random(4);
        for (int ring = 0; ring + 1 < rings.Length; ring++)
        {
            int across = rings[ring] < 13 ? 4 : rings[ring] < 33 ? 2 : 1;
            for (int first = 0; first < sides; first += across)
            {
                var row = ring is 4 or 9 ? Row.Line : ring < 2 ? Row.Dark : dice.Next(20) switch { < 9 => Row.Tread, < 14 => Row.Smooth, < 17 => Row.Worn, < 18 => Row.Hatch, _ => Row.Drain };
                var patch = patches[(int)row + Rows * dice.Next(Shades)];
                for (int i = 0; i < across; i++) Piece(patch, first + i, rings[ring], 0, rings[ring + 1], 0, i / (float)across, (i + 1f) / across);
            }
        }
        for (int i = 0; i < sides; i++)
        {
            Piece(patches[(int)Row.Hazard + 2 * Rows], i, rings[^1], 0, flat, 0, 0, 1);
            Piece(patches[(int)Row.Hazard + Rows], i, flat, 0, rim, drop, 0, 1);
        }
        return PatchShapes.ToShape([.. patches.Select((patch, i) => (patch, i))]);

        void Piece(Patch patch, int side, float near, float nearUp, float far, float farUp, float left, float right)
        {
            SurfacePoint At(float radius, float high, int corner, Vector2 chart)
            {
                var (sin, cos) = MathF.SinCos(corner * MathF.Tau / sides);
                float lean = (nearUp - farUp) / (far - near);
                return new(new(sin * radius, high, cos * radius), Vector3.Normalize(new(sin * lean, 1, cos * lean)), chart);
            }
            patch.Quad(At(near, nearUp, side, new(left, 0)), At(far, farUp, side, new(left, 1)), At(far, farUp, side + 1, new(right, 1)), At(near, nearUp, side + 1, new(right, 0)));
        }
    }

    static void Plate(SKCanvas canvas, Row row, Random dice)
    {
        float Some(float from, float to) => from + (to - from) * dice.NextSingle();
        canvas.Clear(Ink.Rgb(row switch { Row.Dark => 0x2A3038, Row.Hazard => 0xE8A21C, Row.Worn => 0x55595C, _ => 0x4C5660 }));
        if (row == Row.Hazard)
            // As steep as half a turn to the right looks on a plate that is wider than deep.
            for (int i = -4; i < 6; i++)
            {
                using SKPathBuilder stripe = new();
                stripe.AddPoly([new(i * 128, 0), new(i * 128 + 64, 0), new(i * 128 + 284, Size), new(i * 128 + 220, Size)], true);
                using var path = stripe.Detach();
                canvas.DrawPath(path, Ink.Brush(Ink.Rgb(0x17191C)));
            }
        if (row == Row.Line) canvas.DrawRect(0, 176, Size, 160, Ink.Brush(Ink.Rgb(0xD9DEE0)));
        if (row is Row.Tread or Row.Line)
            for (int y = 0; y < 34; y++)
                for (int x = 0; x < 34; x++)
                {
                    float left = 25 + x * 14, top = 25 + y * 14, lean = (x + y) % 2 == 0 ? 4 : -4;
                    canvas.DrawLine(left - 4, top - lean + 1.4f, left + 4, top + lean + 1.4f, Ink.Pen(SKColors.Black.WithAlpha(80), 2.6f));
                    canvas.DrawLine(left - 4, top - lean, left + 4, top + lean, Ink.Pen(SKColors.White.WithAlpha(42), 2.2f));
                }
        // Rain has run over it, and somebody has dragged something.
        for (int i = 0; i < 26; i++)
        {
            using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, Some(8, 30));
            canvas.DrawOval(Some(0, Size), Some(0, Size), Some(20, 110), Some(10, 60),
                new() { MaskFilter = soft, Color = (i % 3 == 0 ? Ink.Rgb(0x7A4A2C) : i % 3 == 1 ? SKColors.Black : Ink.Rgb(0x9AA6AE)).WithAlpha((byte)Some(14, row == Row.Worn ? 80 : 42)) });
        }
        for (int i = 0; i < (row == Row.Worn ? 46 : 18); i++)
        {
            float x = Some(0, Size), y = Some(0, Size), lean = Some(-60, 60);
            canvas.DrawLine(x, y, x + lean, y + Some(-60, 60), Ink.Pen((i % 2 == 0 ? SKColors.White : SKColors.Black).WithAlpha((byte)Some(20, 70)), Some(1, 2.5f)));
        }
        if (row == Row.Drain)
        {
            canvas.DrawRoundRect(new(new(136, 196, 376, 316), 12), Ink.Brush(Ink.Rgb(0x7C868E)));
            canvas.DrawRoundRect(new(new(146, 206, 366, 306), 8), Ink.Brush(Ink.Rgb(0x0B0D10)));
            for (int x = 160; x < 366; x += 22) canvas.DrawRect(x, 206, 9, 100, Ink.Brush(Ink.Rgb(0x68727A)));
        }
        if (row == Row.Hatch)
        {
            canvas.DrawCircle(256, 256, 120, Ink.Brush(Ink.Rgb(0x15181B)));
            canvas.DrawCircle(254, 254, 112, Ink.Brush(Ink.Rgb(0x626D76)));
            canvas.DrawCircle(256, 256, 84, Ink.Pen(Ink.Rgb(0x2C3238), 6));
            canvas.DrawRect(196, 244, 120, 24, Ink.Brush(Ink.Rgb(0x1C2024)));
        }
        if (row == Row.Hazard) return;
        // The bevel: light from one side, shade on the other, and the gap.
        canvas.DrawRect(6, 6, Size - 12, Size - 12, Ink.Pen(SKColors.Black.WithAlpha(110), 5));
        canvas.DrawLine(5, 8, Size - 5, 8, Ink.Pen(SKColors.White.WithAlpha(110), 3.5f));
        canvas.DrawLine(8, 5, 8, Size - 5, Ink.Pen(SKColors.White.WithAlpha(70), 3.5f));
        canvas.DrawRect(0, 0, Size, Size, Ink.Pen(Ink.Rgb(0x0C0E11), 8));
        for (int x = 0; x < 5; x++)
            for (int y = 0; y < 5; y++)
            {
                if (x is > 0 and < 4 && y is > 0 and < 4) continue;
                float left = 22 + x * 117, top = 22 + y * 117;
                canvas.DrawCircle(left + 1, top + 2, 6.5f, Ink.Brush(SKColors.Black.WithAlpha(150)));
                canvas.DrawCircle(left, top, 5.5f, Ink.Brush(Ink.Rgb(0x8E989F)));
                canvas.DrawCircle(left, top, 2.5f, Ink.Brush(Ink.Rgb(0x4A525A)));
            }
    }

    /// <summary>Where others have turned on the spot, and what the last wave has left.</summary>
    public static void AddTraces(SceneObject deck, float reach)
    {
        var dice = new Random(8);
        float Some(float from, float to) => from + (to - from) * dice.NextSingle();
        var marks = deck.Add(new GroundMarks { Most = 4096 });
        for (int track = 0; track < 30; track++)
        {
            float turn = Some(0, MathF.Tau), heading = Some(0, MathF.Tau), far = reach * MathF.Sqrt(Some(0.02f, 0.8f)), bends = track % 3 == 0 ? Some(0.2f, 0.32f) : Some(-0.06f, 0.06f);
            var at = new Vector3(MathF.Sin(turn) * far, 0, MathF.Cos(turn) * far);
            int left = -1, right = -1, steps = track % 3 == 0 ? 62 : 44;
            for (int i = 0; i < steps; i++)
            {
                var ahead = new Vector3(MathF.Sin(heading), 0, MathF.Cos(heading));
                var aside = new Vector3(ahead.Z, 0, -ahead.X) * 0.78f;
                if (at.Length() > reach) break;
                float strength = 0.75f * MathF.Sin(MathF.PI * (i + 0.5f) / steps);
                left = marks.Add(deck.Position + at - aside, Vector3.UnitY, 0.24f, strength, Colours.Hex(0x0A0B0D), left);
                right = marks.Add(deck.Position + at + aside, Vector3.UnitY, 0.24f, strength * 0.9f, Colours.Hex(0x0A0B0D), right);
                (at, heading) = (at + ahead * 0.55f, heading + bends * 0.55f);
            }
        }
        deck.Add(new Visible { Shape = puddles.Value, Finishes = Wet(), Glass = true });
    }

    static readonly Lazy<Shape> puddles = new(() =>
    {
        var dice = new Random(21);
        float Some(float from, float to) => from + (to - from) * dice.NextSingle();
        Patch[] layers = [new(), new(), new()];
        for (int i = 0; i < 26; i++)
        {
            float turn = i * 2.4f, far = 54 * MathF.Sqrt((i + 0.5f) / 26), wide = Some(1.4f, 3.6f), lies = Some(0, 3), a = Some(0, 6), b = Some(0, 6);
            Vector3 middle = new(MathF.Sin(turn) * far, 0, MathF.Cos(turn) * far);
            for (int layer = 0; layer < layers.Length; layer++)
            {
                float high = 0.006f + 0.004f * layer, size = wide * (1 - 0.13f * layer);
                SurfacePoint At(int corner)
                {
                    float way = corner * MathF.Tau / 28, out_ = size * (1 + 0.22f * MathF.Sin(2 * way + a) + 0.13f * MathF.Sin(3 * way + b));
                    var (sin, cos) = MathF.SinCos(way);
                    var (s, c) = MathF.SinCos(lies);
                    float x = sin * out_ * 1.5f, z = cos * out_ * 0.8f;
                    return new(middle + new Vector3(x * c + z * s, high, z * c - x * s), Vector3.UnitY);
                }
                for (int corner = 0; corner < 28; corner++) layers[layer].Add(new(middle + new Vector3(0, high, 0), Vector3.UnitY), At(corner), At(corner + 1));
            }
        }
        return PatchShapes.ToShape([.. layers.Select((layer, i) => (layer, i))]);
    });

    static Finishes Wet()
    {
        Finishes wet = new();
        for (int i = 0; i < 3; i++) wet.Set(i, new(0.012f, 0.016f, 0.02f), coat: 0.3f + 0.25f * i, cover: 0.26f);
        return wet;
    }
}
