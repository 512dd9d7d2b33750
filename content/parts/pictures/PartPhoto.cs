using System.Numerics;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>One shape in a picture of a part.</summary>
/// <param name="Foil">Lies on what wears the paint.</param>
readonly record struct PhotoPiece(Shape Shape, Matrix4x4 Pose, IReadOnlyList<Finish> Look, Print? Foil = null);

/// <summary>Takes pictures of things in a studio with a large lamp above, without a graphics card.</summary>
static class PartPhoto
{
    const int Fine = 2, MostKept = 250;

    static readonly Vector3 key = Vector3.Normalize(new(0.45f, 0.80f, -0.40f)), keyLight = new(1.55f, 1.50f, 1.42f), fill = new(0.46f, 0.50f, 0.58f);

    /// <summary>Of the last cars that the player has looked at.</summary>
    static readonly Dictionary<(string Kind, string Car, int Number), Artwork> taken = [];

    /// <summary>Over nothing, in the size that the screen asks for.</summary>
    public static Artwork Of(string kind, CarRow car, int number, Func<(Sight Sight, IEnumerable<PhotoPiece> Pieces)> arrange)
    {
        if (taken.TryGetValue((kind, car.Id, number), out var known)) return known;
        if (taken.Count >= MostKept) taken.Clear();
        return taken[(kind, car.Id, number)] = new((canvas, width, height) =>
        {
            var (sight, pieces) = arrange();
            using var picture = Take(width, height, sight, pieces);
            using var image = SKImage.FromBitmap(picture);
            canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
        }) { IsLarge = true };
    }

    /// <summary>From a side, as near as a ball of the given size allows.</summary>
    public static Sight Towards(Vector3 at, float radius, Vector3 from)
    {
        const float fov = 14;
        return new(at + Vector3.Normalize(from) * (radius / MathF.Tan(fov * MathF.PI / 360)), at, fov);
    }

    static SKBitmap Take(int width, int height, Sight sight, IEnumerable<PhotoPiece> pieces)
    {
        int wide = width * Fine, high = height * Fine;
        Raster solid = new(wide, high, sight), glass = new(wide, high, sight);
        Print? foil = null;
        foreach (var piece in pieces)
        {
            foil ??= piece.Foil;
            (piece.Look.All(finish => finish.Cover < 1) ? glass : solid).Draw(piece.Shape, piece.Pose, piece.Look);
        }
        var fine = new Vector4[wide * high];
        for (int i = 0; i < fine.Length; i++)
        {
            if (solid.Points[i].Finish is null && glass.Points[i].Finish is null) continue;
            var way = solid.Way(i % wide, i / wide);
            var point = solid.Points[i].Finish is null ? default : new Vector4(Shade(solid.Points[i], way, foil), 1);
            if (glass.Points[i] is { Finish: { } pane } before && (solid.Points[i].Finish is null || before.Depth < solid.Points[i].Depth))
                point = new(Vector3.Lerp(point.AsVector3(), Shade(before, way, null), pane.Cover), point.W + (1 - point.W) * pane.Cover);
            fine[i] = point;
        }
        return Shrink(fine, width, height);
    }

    static Vector3 Shade(in Raster.Found point, Vector3 way, Print? foil)
    {
        var finish = point.Finish!;
        var normal = Vector3.Dot(point.Normal, way) > 0 ? Vector3.Reflect(point.Normal, way) : point.Normal;
        var colour = foil is not null && finish.Inlay == Inlay.Print ? Printed(foil, point, finish.Colour) : finish.Colour;
        var light = keyLight * MathF.Max(Vector3.Dot(normal, key), 0) + fill * (0.6f + 0.4f * normal.Y);
        var back = Vector3.Reflect(way, normal);
        var seen = colour * light * (1 - finish.Metal * 0.6f) + colour * finish.Metal * Studio(back, finish.Blur) * 1.5f;
        float edge = MathF.Pow(1 - MathF.Max(-Vector3.Dot(way, normal), 0), 4.5f);
        seen = Vector3.Lerp(seen, new(Studio(back, 0) * 1.1f), finish.Coat * (0.08f + 0.7f * edge)) + finish.Glow;
        return Vector3.SquareRoot(Vector3.Clamp(seen * (2.51f * seen + new Vector3(0.03f)) / (seen * (2.43f * seen + new Vector3(0.59f)) + new Vector3(0.14f)),
            Vector3.Zero, Vector3.One));
    }

    /// <summary>A lamp as large as the ceiling, and a bright wall on the horizon.</summary>
    static float Studio(Vector3 way, float blur)
    {
        float soft = 0.06f + blur * 0.5f;
        return 0.07f + 1.2f * Step(0.5f - soft, 0.5f + soft, way.Y) * (1 - Step(0.94f - soft, 0.94f + soft, way.Y))
            + 0.45f * Step(-0.02f - soft, 0.05f + soft, way.Y) * (1 - Step(0.16f, 0.34f + soft, way.Y));
    }

    static float Step(float from, float to, float x) => Math.Clamp((x - from) / (to - from), 0, 1) is var t ? t * t * (3 - 2 * t) : 0;

    /// <summary>As the game lays a foil on a car.</summary>
    public static Vector3 Printed(Print foil, in Raster.Found point, Vector3 below)
    {
        Vector3 facing = Vector3.Abs(point.Normal), at = (point.Place - foil.Low) / (foil.High - foil.Low) - new Vector3(0.5f);
        var (side, place) = facing.Y > MathF.Max(facing.X, facing.Z) ? (PrintSide.Top, new Vector2(at.Z, at.X))
            : facing.X > facing.Z ? (point.Normal.X > 0 ? PrintSide.Right : PrintSide.Left, new(at.Z * MathF.Sign(point.Normal.X), -at.Y))
            : (point.Normal.Z > 0 ? PrintSide.Front : PrintSide.Back, new(-at.X * MathF.Sign(point.Normal.Z), -at.Y));
        var view = Print.Place(side);
        place = Vector2.Clamp(place + new Vector2(0.5f), new(0.003f), new(0.997f));
        var picture = foil.Picture;
        int i = ((int)((view.Y + place.Y * view.W) * picture.Height) * picture.Width + (int)((view.X + place.X * view.Z) * picture.Width)) * 4;
        var ink = new Vector3(picture.Rgba[i], picture.Rgba[i + 1], picture.Rgba[i + 2]) / 255;
        return Vector3.Lerp(below, ink * ink, picture.Rgba[i + 3] / 255f);
    }

    static SKBitmap Shrink(Vector4[] fine, int width, int height)
    {
        SKBitmap picture = new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        var bytes = picture.GetPixelSpan();
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                Vector4 sum = default;
                for (int i = 0; i < Fine * Fine; i++)
                {
                    var point = fine[(y * Fine + i / Fine) * width * Fine + x * Fine + i % Fine];
                    sum += new Vector4(point.AsVector3() * point.W, point.W);
                }
                sum = sum / (Fine * Fine) * 255 + new Vector4(0.5f);
                for (int i = 0; i < 4; i++) bytes[(y * width + x) * 4 + i] = (byte)sum[i];
            }
        return picture;
    }
}
