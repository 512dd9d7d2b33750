using System.Numerics;
using System.Text;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>The picture of a car for lists and cards: three quarters from the front, in a studio, over nothing.</summary>
static class CarPortrait
{
    const int Width = 576, Height = 324, Fine = 2;

    static readonly Vector3 key = Vector3.Normalize(new(-0.55f, 0.75f, 0.62f)), keyLight = new(1.55f, 1.50f, 1.42f), fill = new(0.42f, 0.46f, 0.55f);
    const int FromFactory = -2, Unwrapped = -1;

    static readonly string build = Catalogue.NumberOf("CarsVersion")[..8], foils = Catalogue.NumberOf("FoilsVersion")[..8];

    static readonly Dictionary<(string, Coat), Artwork> painted = [];

    /// <param name="Foil">The number of a wrap, or what the factory printed.</param>
    sealed record Coat(Finish Paint, int Foil);

    /// <summary>As its owner has painted and wrapped it. Parts are left out.</summary>
    /// <param name="number">The owner's; without one it is the player's own car.</param>
    public static Artwork Of(string id, CarProperty? look, string? number = null)
    {
        var first = StarterColour.Of(id, number ?? Database.Instance.IdNumber);
        if (look is null && first is null) return ResourceHandler.Get<Artwork>(RT.CarSpr, id)!;
        var car = CarList.Find(id);
        var (factory, stock) = (Stock(car), Stock(car));
        if (first is { } colour) stock = stock with { Paint = stock.Paint with { Colour = colour } };
        var coat = look is null ? stock : CoatOf(look, stock, car.TrimLevel == TrimLevel.TwoTone || CarRows.HasOwnHood(id));
        if (coat == factory) return ResourceHandler.Get<Artwork>(RT.CarSpr, id)!;
        return painted.TryGetValue((id, coat), out var known) ? known : painted[(id, coat)] = Of(car, coat);
    }

    static Coat Stock(CarRow car) => new(CarFinishes.Stock(CarSlot.Paint, car), FactoryPrints.Has(car) ? FromFactory : Unwrapped);

    static Coat CoatOf(CarProperty look, Coat stock, bool hasZones)
    {
        // A save may come from a newer version, which has more of them.
        int wrap = CarCustomizationMaterial.WrapOf(look) is >= 0 and var worn && worn < Wraps.Count ? worn : Unwrapped;
        if (wrap < 0 && stock.Foil == FromFactory && CarCustomizationMaterial.KeepsFactoryPaint(look, hasZones)) return stock;
        return new(CarCustomizationMaterial.BodyOf(look, stock.Paint), wrap);
    }

    /// <summary>As it leaves the factory.</summary>
    public static Artwork Of(CarRow car) => Of(car, Stock(car));

    /// <summary>Painted beside the game when it is first shown, then kept.</summary>
    static Artwork Of(CarRow car, Coat coat) => new((canvas, w, h) =>
    {
        float scale = MathF.Min((float)w / Width, (float)h / Height);
        var picture = SKBitmap.Decode(Png(car, coat));
        // Halved step by step: in one go every other line would be lost, and edges become dots.
        while (picture.Width > Width * scale * 2)
        {
            var half = picture.Resize(new SKSizeI(picture.Width / 2, picture.Height / 2), new SKSamplingOptions(SKFilterMode.Linear));
            picture.Dispose();
            picture = half;
        }
        using (picture)
        using (var image = SKImage.FromBitmap(picture))
            canvas.DrawImage(image, SKRect.Create((w - Width * scale) / 2, (h - Height * scale) / 2, Width * scale, Height * scale),
                new SKSamplingOptions(SKCubicResampler.Mitchell));
    }) { IsLarge = true };

    /// <summary>Makes the picture if there is none yet.</summary>
    public static void Prepare(CarRow car)
    {
        var stock = Stock(car);
        if (!Kept.Has(PathOf(car, stock))) Png(car, stock);
    }

    static string PathOf(CarRow car, Coat coat)
    {
        string worn = coat == Stock(car) ? "" : $".{Checksum.Of(Encoding.UTF8.GetBytes($"{coat}")):x8}", foil = coat.Foil == Unwrapped ? "" : $".{foils}";
        return Path.Combine(Catalogue.CacheFolder("car-pictures"), $"{car.Id}{worn}{foil}.{build}.png");
    }

    static byte[] Png(CarRow car, Coat coat)
    {
        string path = PathOf(car, coat);
        if (Kept.Read(path) is { } known) return known;
        using var picture = Paint(car, coat);
        byte[] png = picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
        Kept.Write(path, file => file.Write(png));
        return png;
    }

    static Print? FoilOf(CarRow car, int foil) => foil switch
    {
        FromFactory => FactoryPrints.Of(car)!.Result,
        Unwrapped => null,
        _ => PartMaker.Stretched(Wraps.Picture(foil).Result, car),
    };

    static SKBitmap Paint(CarRow car, Coat coat)
    {
        var foil = FoilOf(car, coat.Foil);
        var paint = foil is null ? coat.Paint : coat.Paint with { Inlay = Inlay.Print };
        var form = CarForms.Get(car.Id);
        float length = (float)car.Length, high = (float)car.Height,
            span = MathF.Max(length * 0.78f + (float)car.Width * 0.62f, (high + 0.35f) * 2.15f);
        var turn = Euler.ToRotation(new(9, 180 - 37, 0));
        Vector3 at = new(0, high * 0.44f - CarDrive.RootHeight, 0);
        Sight sight = new(at - Vector3.Transform(Vector3.UnitZ, turn) * span * 2.72f, at, 12.3f);
        int w = Width * Fine, h = Height * Fine;
        Raster solid = new(w, h, sight), glass = new(w, h, sight);
        IReadOnlyList<Finish> Look(CarPiece piece) => [.. CarRows.Of(piece, car.Id).Select(slot => slot == CarSlot.Paint ? paint : CarFinishes.Stock(slot, car))];
        foreach (var piece in Enum.GetValues<CarPiece>())
            if (form.Near[piece] is { } shape && piece is not (CarPiece.Wheel or CarPiece.Caliper or CarPiece.Roof or CarPiece.Kit))
                (piece == CarPiece.Windows ? glass : solid).Draw(shape, Matrix4x4.Identity, Look(piece));
        foreach (var piece in (ReadOnlySpan<CarPiece>)[CarPiece.Wheel, CarPiece.Caliper])
            foreach (var wheel in form.Wheels)
                if (form.Near[piece] is { } shape)
                    solid.Draw(shape, Matrix4x4.CreateRotationY(wheel.X < 0 ? MathF.PI : 0) * Matrix4x4.CreateTranslation(wheel), Look(piece));
        if (form.SteeringWheel is { } steering)
            solid.Draw(steering, Matrix4x4.CreateRotationX(0.35f) * Matrix4x4.CreateTranslation(form.SteeringWheelPlace), Look(CarPiece.Cabin));

        var plates = CarPictures.PlateOf(car);
        var fine = new Vector4[w * h];
        for (int i = 0; i < fine.Length; i++)
        {
            var way = solid.Way(i % w, i / w);
            Vector4 point = solid.Points[i] is { Finish: not null } found ? new(Shade(found, way, plates, foil, out _), 1)
                : new(0, 0, 0, Shadow(sight.Eye, way, car));
            if (glass.Points[i] is { Finish: not null } pane && (solid.Points[i].Finish is null || pane.Depth < solid.Points[i].Depth))
            {
                var seen = Shade(pane, way, plates, foil, out float cover);
                point = new(Vector3.Lerp(point.AsVector3(), seen, cover), point.W + (1 - point.W) * cover);
            }
            fine[i] = point;
        }
        return Shrink(fine, w);
    }

    /// <summary>Boxes of light over and beside the car, a bright line on the horizon, a dark floor.</summary>
    static float Studio(Vector3 way, float blur)
    {
        float Step(float from, float to, float x) => Math.Clamp((x - from) / (to - from), 0, 1) is var t ? t * t * (3 - 2 * t) : 0;
        float soft = 0.05f + blur * 0.5f, turn = MathF.Atan2(way.X, way.Z);
        float above = Step(0.52f - soft, 0.52f + soft, way.Y) * (1 - Step(0.94f - soft, 0.94f + soft, way.Y)),
            wall = Step(-0.02f - soft, 0.05f + soft, way.Y) * (1 - Step(0.16f, 0.34f + soft, way.Y));
        return 0.05f + 1.25f * above + wall * (0.30f + 0.55f * MathF.Pow(0.5f + 0.5f * MathF.Cos(turn + 0.9f), 3)) + 0.05f * Step(0, -1, way.Y);
    }

    static Vector3 Shade(in Raster.Found point, Vector3 way, Pixels plates, Print? foil, out float cover)
    {
        var finish = point.Finish!;
        Vector3 n = Vector3.Dot(point.Normal, way) > 0 ? Vector3.Normalize(point.Normal - way * Vector3.Dot(point.Normal, way) * 1.02f)
            : point.Normal, back = Vector3.Reflect(way, n);
        var print = finish.Picture > 0 ? Print(finish.Glow != default ? CarPictures.Cabin : plates, finish.Picture, point.Texture) : Vector3.One;
        float height = point.Place.Y + CarDrive.RootHeight, open = 0.28f + 0.72f * Math.Clamp(height / 0.75f, 0, 1);
        var colour = foil is not null && finish.Inlay == Inlay.Print ? PartPhoto.Printed(foil, point, finish.Colour) : finish.Colour;
        var light = keyLight * MathF.Max(Vector3.Dot(n, key), 0) * open + fill * (0.55f + 0.45f * n.Y) * open;
        var seen = colour * print * light * (1 - finish.Metal * 0.6f) + colour * finish.Metal * Studio(back, finish.Blur) * 1.5f;
        float edge = MathF.Pow(1 - MathF.Max(-Vector3.Dot(way, n), 0), 4.5f), mirrored = finish.Coat * (0.10f + 0.75f * edge);
        seen = Vector3.Lerp(seen, new(Studio(back, 0) * 1.1f), mirrored) + finish.Glow * print;
        cover = finish.Cover < 1 ? Math.Clamp(finish.Cover + mirrored * 1.2f, 0, 1) : 1;
        // The tone of the game's own pictures.
        Vector3 Tone(Vector3 c) => Vector3.Clamp(c * (2.51f * c + new Vector3(0.03f)) / (c * (2.43f * c + new Vector3(0.59f)) + new Vector3(0.14f)),
            Vector3.Zero, Vector3.One);
        return Vector3.SquareRoot(Tone(seen * 0.92f));
    }

    static Vector3 Print(Pixels sheet, int row, Vector2 at)
    {
        int x = Math.Clamp((int)(at.X * sheet.Width), 0, sheet.Width - 1),
            y = Math.Clamp((int)((at.Y + row - 1) / 8 * sheet.Height), 0, sheet.Height - 1), i = (y * sheet.Width + x) * 4;
        var seen = new Vector3(sheet.Rgba[i], sheet.Rgba[i + 1], sheet.Rgba[i + 2]) / 255;
        return seen * seen;
    }

    /// <summary>What the car leaves dark on the floor.</summary>
    static float Shadow(Vector3 eye, Vector3 way, CarRow car)
    {
        if (way.Y >= -0.01f) return 0;
        var floor = eye + way * ((-CarDrive.RootHeight - eye.Y) / way.Y);
        Vector2 outside = Vector2.Max(new Vector2(MathF.Abs(floor.X) - (float)car.Width * 0.42f, MathF.Abs(floor.Z) - (float)car.Length * 0.44f),
            Vector2.Zero);
        // Dark where it stands, with a soft rim: a wide shade alone would let the car float.
        float near = 1 - Math.Clamp(outside.Length() / 0.55f, 0, 1), under = 1 - Math.Clamp(outside.Length() / 0.20f, 0, 1);
        return 0.45f * near * near + 0.43f * under * under * (3 - 2 * under);
    }

    static SKBitmap Shrink(Vector4[] fine, int w)
    {
        SKBitmap picture = new(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var bytes = picture.GetPixelSpan();
        for (int y = 0; y < Height; y++)
            for (int x = 0; x < Width; x++)
            {
                Vector4 sum = default;
                for (int i = 0; i < Fine * Fine; i++)
                {
                    var point = fine[(y * Fine + i / Fine) * w + x * Fine + i % Fine];
                    sum += new Vector4(point.AsVector3() * point.W, point.W);
                }
                sum = sum / (Fine * Fine) * 255 + new Vector4(0.5f);
                for (int i = 0; i < 4; i++) bytes[(y * Width + x) * 4 + i] = (byte)sum[i];
            }
        return picture;
    }
}
