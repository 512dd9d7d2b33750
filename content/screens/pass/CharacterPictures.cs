using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>Somebody from the roster as a small drawn portrait, in his own clothes.</summary>
static class CharacterPictures
{
    // Outlines on a table of 100 by 100.
    const string Shoulders = "M8 100 Q10 76 36 70 L64 70 Q90 76 92 100 Z", Collar = "M36 70 Q50 88 64 70 L58 66 L42 66 Z", Neck = "M41 52 H59 V70 Q50 80 41 70 Z",
        Head = "M31 36 Q31 14 50 14 Q69 14 69 36 Q69 56 57 63 Q50 67 43 63 Q31 56 31 36 Z",
        Crop = "M30 36 Q27 9 50 9 Q73 9 70 36 Q67 25 59 22 Q46 26 37 23 Q33 26 30 36 Z",
        Full = "M28 42 Q20 6 50 5 Q80 6 72 42 Q70 27 61 21 Q47 28 36 22 Q31 28 28 42 Z",
        Long = "M26 72 Q16 6 50 5 Q84 6 74 72 Q66 66 69 40 Q69 27 60 21 Q46 29 36 23 Q30 30 31 42 Q34 64 26 72 Z",
        Beard = "M31 40 Q37 50 50 48 Q63 50 69 40 Q70 62 50 69 Q30 62 31 40 Z",
        Helmet = "M24 40 Q22 6 50 6 Q78 6 76 40 L74 62 Q50 74 26 62 Z", Visor = "M29 31 Q50 24 71 31 L70 46 Q50 52 30 46 Z",
        Cap = "M29 30 Q29 7 50 7 Q71 7 71 30 Q88 31 88 36 Q60 30 29 34 Z";

    public static Artwork Of(Character who) => Artwork.Shared(("character", who.Id), (canvas, w, h) =>
    {
        float side = Math.Min(w, h);
        canvas.Translate((w - side) / 2, h - side);
        canvas.Scale(side / 100);
        Paint(canvas, who.Person);
    });

    static void Paint(SKCanvas canvas, Person person)
    {
        var (outfit, colours) = (person.Outfit, person.Colours);
        bool isLong = outfit.Hair is Hair.Bob or Hair.Long or Hair.Waves;
        if (isLong && outfit.Hat != Hat.Helmet) Fill(canvas, Long, colours.Hair * 0.7f);
        Fill(canvas, Shoulders, colours.Top);
        Fill(canvas, Neck, colours.Skin * 0.72f);
        if (outfit.Top is Top.Jacket or Top.Coat or Top.Bomber or Top.Vest) Fill(canvas, Collar, colours.Under);
        if (outfit.Hat == Hat.Helmet)
        {
            Fill(canvas, Helmet, colours.Hat);
            Fill(canvas, Visor, new(0.01f, 0.012f, 0.02f));
            Fill(canvas, "M33 33 Q44 29 55 30 L50 36 Q40 35 33 39 Z", new(0.3f, 0.42f, 0.6f));
            return;
        }
        Fill(canvas, Head, colours.Skin);
        if (outfit.Beard is Quarv.Content.Beard.Full or Quarv.Content.Beard.Goatee) Fill(canvas, Beard, colours.Hair);
        Vector3 dark = new(0.015f);
        foreach (int x in (int[])[42, 58])
        {
            Fill(canvas, $"M{x - 4} 39 Q{x} 34 {x + 4} 39 Q{x} 43 {x - 4} 39 Z", new(0.8f));
            Fill(canvas, $"M{x - 2} 39 a2 2.4 0 1 0 4 0 a2 2.4 0 1 0 -4 0 Z", colours.Eyes * 0.6f);
            Fill(canvas, $"M{x - 5} 33 Q{x} 29 {x + 5} 33 Q{x} 31 {x - 5} 33 Z", colours.Hair * 0.6f);
        }
        Fill(canvas, "M43 54 Q50 60 57 54 Q50 57 43 54 Z", colours.Skin * 0.3f);
        if (outfit.Glasses != Glasses.None)
            foreach (int x in (int[])[42, 58]) Fill(canvas, $"M{x - 7} 35 H{x + 7} V42 Q{x} 48 {x - 7} 42 Z", outfit.Glasses == Glasses.Clear ? new(0.35f) : dark);
        if (outfit.Hat is Hat.None) Fill(canvas, outfit.Hair is Hair.Buzz or Hair.Short or Hair.Slick ? Crop : Full, colours.Hair);
        else Fill(canvas, Cap, colours.Hat);
    }

    static void Fill(SKCanvas canvas, string outline, Vector3 linear)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        using SKPaint brush = new() { IsAntialias = true, Color = new(Part(linear.X), Part(linear.Y), Part(linear.Z)) };
        canvas.DrawPath(path, brush);

        // As the eye sees linear light.
        static byte Part(float x) => (byte)(Math.Clamp(MathF.Pow(Math.Max(x, 0), 1 / 2.2f), 0, 1) * 255);
    }
}
