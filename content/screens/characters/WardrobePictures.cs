using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What a card of the wardrobe shows: the cut of a piece in its own cloth.</summary>
static class WardrobePictures
{
    const float Wide = 100, High = 70;

    // Outlines on a table of 100 by 70.
    const string Shirt = "M37 8 Q50 16 63 8 L81 21 L72 33 L66 28 L66 65 L34 65 L34 28 L28 33 L19 21 Z",
        Jacket = "M38 7 Q50 13 62 7 Q72 10 74 20 L82 54 L72 58 L66 36 L67 64 L33 64 L34 36 L28 58 L18 54 L26 20 Q28 10 38 7 Z",
        Coat = "M39 4 Q50 10 61 4 Q71 7 73 16 L80 44 L71 47 L66 30 L72 67 L28 67 L34 30 L29 47 L20 44 L27 16 Q29 7 39 4 Z",
        Trousers = "M36 4 L64 4 L70 66 L55 66 L50 26 L45 66 L30 66 Z", Shorts = "M33 12 L67 12 L74 52 L54 55 L50 36 L46 55 L26 52 Z",
        Bucket = "M17 50 L28 39 L32 19 Q35 12 50 12 Q65 12 68 19 L72 39 L83 50 Q85 55 77 57 Q50 67 23 57 Q15 55 17 50 Z",
        BucketBrim = "M28 39 Q50 48 72 39 L83 50 Q85 55 77 57 Q50 67 23 57 Q15 55 17 50 Z",
        BucketSeams = "M33 19 Q50 26 67 19 M23 46 Q50 58 77 46 M19 51 Q50 64 81 51 M38 31 L39 31 M43 33 L44 33",
        Rider = "M33 40 Q35 14 44 16 Q50 21 56 16 Q65 14 67 40 Q84 40 92 30 Q86 54 50 54 Q14 54 8 30 Q16 40 33 40 Z",
        Helmet = "M22 42 Q20 8 52 8 Q80 8 80 38 Q80 54 70 58 L42 62 Q24 60 22 42 Z", Visor = "M44 26 Q66 20 79 28 L79 42 Q62 48 46 44 Q42 36 44 26 Z",
        Goggles = "M20 26 Q50 16 80 26 L80 42 Q68 54 56 43 Q50 38 44 43 Q32 54 20 42 Z",
        Mask = "M24 20 Q50 10 76 20 L74 40 Q62 60 50 60 Q38 60 26 40 Z",
        Balaclava = "M28 40 Q26 5 50 5 Q74 5 72 40 L76 66 L24 66 Z M34 28 Q50 20 66 28 L66 38 Q50 42 34 38 Z",
        Scarf = "M26 14 Q50 28 74 14 Q82 32 66 42 L62 66 L46 62 L50 44 Q30 42 26 14 Z",
        Pack = "M32 14 Q32 6 42 6 L58 6 Q68 6 68 14 L72 60 Q72 66 66 66 L34 66 Q28 66 28 60 Z",
        Shoe = "M16 50 L19 24 Q28 20 36 28 Q48 42 68 43 Q85 46 85 58 L16 58 Z",
        Glove = "M36 66 L35 44 L24 32 Q27 25 33 28 L38 33 L37 12 Q41 7 44 12 L46 30 L47 8 Q51 4 54 8 L55 30 L58 12 Q62 8 64 13 L63 33 L67 22 "
            + "Q71 19 73 24 L67 48 L64 66 Z",
        Face = "M31 30 Q31 6 50 6 Q69 6 69 30 Q69 58 50 64 Q31 58 31 30 Z",
        Hair = "M26 46 Q18 3 50 3 Q82 3 74 46 L68 42 Q70 26 60 20 Q44 28 35 22 Q30 28 32 42 Z",
        Beard = "M31 34 Q36 44 50 42 Q64 44 69 34 Q70 58 50 66 Q30 58 31 34 Z M42 49 Q50 46 58 49 Q50 54 42 49 Z",
        Moustache = "M34 46 Q42 38 50 42 Q58 38 66 46 Q58 50 50 47 Q42 50 34 46 Z", Eye = "M14 36 Q50 4 86 32 Q52 62 14 36 Z";

    static readonly SKColor skin = Ink.Rgb(0xC98F6B);

    public static Artwork Of(ClothingItem item) => Artwork.Shared(("wardrobe", item.Id, item.Slot), (canvas, w, h) =>
    {
        float scale = MathF.Min(w / Wide, h / High);
        canvas.Translate((w - Wide * scale) / 2, (h - High * scale) / 2);
        canvas.Scale(scale);
        if (Clothes.Find(item.Id) is { } garment) Piece(canvas, item.Slot, garment);
    });

    static void Piece(SKCanvas canvas, string slot, Garment garment)
    {
        var cloth = garment.Cloth;
        var colour = Shown(cloth.Colour);
        // Whoever puts it on tells what it is.
        var worn = garment.Wear(new("", PersonShape.Man, new() { Top = Top.Polo, Bottom = Bottom.Skirt }, new())).Outfit;
        switch (slot)
        {
            case "CharacterHat":
                Cut(canvas, Bucket, cloth);
                Fill(canvas, BucketBrim, SKColors.Black.WithAlpha(60));
                using (var seams = SKPath.ParseSvgPathData(BucketSeams))
                using (var thread = Ink.Pen(SKColors.Black.WithAlpha(110), 1.3f)) canvas.DrawPath(seams, thread);
                break;
            case "Hat": Cut(canvas, Rider, cloth); break;
            case "Head":
                Cut(canvas, Helmet, cloth);
                Fill(canvas, Visor, Ink.Rgb(0x2A2118));
                break;
            case "CharacterGlasses": Cut(canvas, Goggles, cloth); break;
            case "CharacterPant" or "Pants" or "Shorts": Cut(canvas, worn.Bottom == Bottom.Shorts ? Shorts : Trousers, cloth); break;
            case "CharacterMask" or "Mask":
                Cut(canvas, worn.Face switch { FaceCloth.Balaclava => Balaclava, FaceCloth.Scarf => Scarf, _ => Mask }, cloth);
                break;
            case "CharacterFace":
                Fill(canvas, Face, skin);
                if (worn.Beard != Content.Beard.None) Fill(canvas, worn.Beard == Content.Beard.Full ? Beard : Moustache, Ink.Rgb(0x3A241A));
                break;
            case "Backpack":
                Cut(canvas, Pack, cloth);
                Fill(canvas, "M36 38 L64 38 L65 58 L35 58 Z", Ink.Mix(colour, SKColors.Black, 0.25f));
                break;
            case "Shoes":
                Cut(canvas, Shoe, cloth);
                Fill(canvas, "M15 56 L86 56 L86 62 L15 62 Z", Ink.Rgb(0xE8E6E0));
                break;
            case "Gloves": Cut(canvas, Glove, cloth); break;
            case "Hair":
                Fill(canvas, Face, skin);
                Cut(canvas, Hair, cloth);
                break;
            case "SkinColor": Cut(canvas, Face, cloth); break;
            case "Eyes":
                Fill(canvas, Eye, Ink.Rgb(0xEDEBE6));
                canvas.Save();
                using (var lids = SKPath.ParseSvgPathData(Eye)) canvas.ClipPath(lids, antialias: true);
                using (var iris = Ink.Brush(colour)) canvas.DrawCircle(50, 33, 16, iris);
                using (var pupil = Ink.Brush(SKColors.Black)) canvas.DrawCircle(50, 33, 7, pupil);
                using (var glint = Ink.Brush(SKColors.White)) canvas.DrawCircle(56, 27, 3.5f, glint);
                canvas.Restore();
                break;
            default:
                Cut(canvas, worn.Top switch { Top.Shirt => Shirt, Top.Coat => Coat, _ => Jacket }, cloth);
                if (worn.Top != Top.Shirt)
                    using (var seam = Ink.Pen(SKColors.Black.WithAlpha(110), 1.2f)) canvas.DrawLine(50, 11, 50, 64, seam);
                break;
        }
    }

    static void Fill(SKCanvas canvas, string outline, SKColor colour)
    {
        using var path = SKPath.ParseSvgPathData(outline);
        path.FillType = SKPathFillType.EvenOdd;
        using var brush = Ink.Brush(colour);
        canvas.DrawPath(path, brush);
    }

    static void Cut(SKCanvas canvas, string outline, Cloth cloth)
    {
        SKColor ground = Shown(cloth.Colour), ink = Shown(cloth.Ink);
        using var path = SKPath.ParseSvgPathData(outline);
        path.FillType = SKPathFillType.EvenOdd;
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        using (var brush = Ink.Brush(SKColors.White))
        {
            brush.Shader = SKShader.CreateLinearGradient(new(0, 0), new(0, High), [Ink.Mix(ground, SKColors.White, 0.20f), ground],
                SKShaderTileMode.Clamp);
            canvas.DrawPaint(brush);
        }
        Weaving(canvas, cloth.Weave, ink);
        if (cloth.Chest != ChestPrint.None || cloth.Weave == Weave.Skull)
        {
            canvas.Save();
            canvas.Translate(38, 26);
            using SKPaint tint = new() { ColorFilter = SKColorFilter.CreateBlendMode(ink, SKBlendMode.SrcIn) };
            canvas.SaveLayer(tint);
            SignOf(cloth).Paint(canvas, 24);
            canvas.Restore();
            canvas.Restore();
        }
        canvas.Restore();
        // Black cloth would be lost on a dark card.
        using var rim = Ink.Pen(SKColors.White.WithAlpha(70), 0.9f);
        canvas.DrawPath(path, rim);
    }

    static void Weaving(SKCanvas canvas, Weave weave, SKColor ink)
    {
        using var brush = Ink.Brush(ink);
        using var thin = Ink.Brush(ink.WithAlpha(150));
        switch (weave)
        {
            case Weave.Stripes:
                for (int y = 2; y < High; y += 10) canvas.DrawRect(0, y, Wide, 4.5f, brush);
                break;
            case Weave.Checks or Weave.Tartan:
                for (int y = 2; y < High; y += 12) canvas.DrawRect(0, y, Wide, 5, thin);
                for (int x = 2; x < Wide; x += 12) canvas.DrawRect(x, 0, 5, High, thin);
                break;
            case Weave.Camouflage:
                for (int i = 0; i < 22; i++) canvas.DrawOval(i * 47 % 100, i * 29 % 70, 8 + i % 3 * 2, 4, brush);
                break;
            case Weave.Flowers:
                for (int i = 0; i < 20; i++)
                    for (int leaf = 0; leaf < 5; leaf++)
                    {
                        var (sin, cos) = MathF.SinCos(leaf * MathF.Tau / 5);
                        canvas.DrawCircle(i * 37 % 100 + cos * 2.6f, i * 23 % 70 + sin * 2.6f, 1.9f, brush);
                    }
                break;
        }
    }

    static Icon SignOf(Cloth cloth) => cloth.Chest switch
    {
        ChestPrint.Bolt => Icons.Flash, ChestPrint.Star => Icons.Star, ChestPrint.Sun => Icons.Sun, ChestPrint.Wave => Icons.Signal,
        ChestPrint.Piston => Icons.Engine, ChestPrint.Stripe => Icons.Minus, _ => Icons.Person,
    };

    /// <summary>As the eye sees linear light.</summary>
    static SKColor Shown(Vector3 linear)
    {
        static byte Part(float x) => (byte)(Math.Clamp(MathF.Pow(Math.Max(x, 0), 1 / 2.2f), 0, 1) * 255);
        return new(Part(linear.X), Part(linear.Y), Part(linear.Z));
    }
}
