using System.Numerics;
using SkiaSharp;

namespace Quarv.Content;

/// <summary>What a point of a surface is made of. Gloss mirrors the lamp, a glow needs none.</summary>
readonly record struct Stuff(Vector3 Colour, float Gloss, Vector2 Bump = default, float Glow = 0);

/// <summary>How far a point lies outside of something; less than 0 within it.</summary>
delegate float Silhouette(Vector2 at);

/// <summary>One thing on top of those before it. Its edge is round over the length of the bevel.</summary>
/// <param name="IsSunk">It is a hollow.</param>
sealed record Piece(Silhouette Silhouette, Func<Vector2, Stuff> Stuff, float Bevel, bool IsSunk = false);

/// <summary>
/// A small thing seen from the front, worked out for each point: its colour, and which way the surface leans there. So the same thing can be lit
/// from anywhere, also while it turns.
/// </summary>
sealed class Relief
{
    const float Shade = 0.07f;

    readonly record struct Spot(Vector3 Colour, float Cover, Vector2 Tilt, float Gloss, float Glow);

    readonly int w, h;
    readonly Spot[] spots;

    /// <summary>From -1 to 1 over the shorter side.</summary>
    public Relief(IReadOnlyList<Piece> pieces, int w, int h)
    {
        (this.w, this.h, spots) = (w, h, new Spot[w * h]);
        float unit = 2f / Math.Min(w, h);
        for (int y = 0; y < h; y++)
            for (int x = 0; x < w; x++)
            {
                Vector2 at = new((x + 0.5f - w / 2f) * unit, (y + 0.5f - h / 2f) * unit);
                ref var spot = ref spots[y * w + x];
                foreach (var piece in pieces) Lay(ref spot, piece, at, unit);
            }
    }

    static void Lay(ref Spot below, Piece piece, Vector2 at, float unit)
    {
        float away = piece.Silhouette(at);
        if (away > Shade) return;
        // What lies on something darkens it all round.
        if (away > 0 && !piece.IsSunk)
        {
            float near = 1 - away / Shade;
            below = below with { Colour = below.Colour * (1 - 0.55f * near * near) };
        }
        float cover = Math.Clamp(0.5f - away / unit, 0, 1);
        if (cover <= 0) return;
        float into = Math.Clamp(-away / piece.Bevel, 0, 1);
        var tilt = Vector2.Zero;
        if (into < 1)
        {
            float step = unit * 0.5f;
            Vector2 out_ = new(piece.Silhouette(at + new Vector2(step, 0)) - away, piece.Silhouette(at + new Vector2(0, step)) - away);
            float length = out_.Length();
            if (length > 1e-6f) tilt = out_ / length * (1 - into) * (piece.IsSunk ? -1 : 1);
        }
        var stuff = piece.Stuff(at);
        tilt += stuff.Bump;
        float all = cover + below.Cover * (1 - cover), mine = cover / all;
        below = new(Vector3.Lerp(below.Colour, stuff.Colour, mine), all, Vector2.Lerp(below.Tilt, tilt, mine),
            below.Gloss + (stuff.Gloss - below.Gloss) * mine, below.Glow + (stuff.Glow - below.Glow) * mine);
    }

    /// <summary>As it looks without a lamp at any side.</summary>
    public void Plain(SKCanvas canvas) => Onto(canvas, spot => new(Lit(spot), spot.Cover));

    /// <summary>As it lies there, with the lamp above to the left.</summary>
    public void AtRest(SKCanvas canvas) => Onto(canvas, spot =>
    {
        float light = -spot.Tilt.X * Lamp.X - spot.Tilt.Y * Lamp.Y;
        var colour = Lit(spot) * (1 + MathF.Min(0, light) * Dark);
        return new(Vector3.Lerp(colour, Vector3.One, Bright(-spot.Tilt.X * Lamp.X - spot.Tilt.Y * Lamp.Y, spot.Gloss)), spot.Cover);
    });

    /// <summary>Only how much a lamp at this side brings: white where it falls.</summary>
    public void Light(SKCanvas canvas, Vector2 side) => Onto(canvas, spot => new(Vector3.One, spot.Cover * Bright(Vector2.Dot(spot.Tilt, side), spot.Gloss)));

    /// <summary>And what lies in the dark then.</summary>
    public void Dusk(SKCanvas canvas, Vector2 side) => Onto(canvas, spot => new(Vector3.Zero, spot.Cover * Dark * Math.Clamp(-Vector2.Dot(spot.Tilt, side), 0, 1) * (1 - spot.Glow)));

    const float Dark = 0.62f;

    /// <summary>Which way its light goes.</summary>
    public static readonly Vector2 Lamp = Vector2.Normalize(new(0.5f, 0.85f));

    static Vector3 Lit(Spot spot)
    {
        float up = MathF.Sqrt(MathF.Max(0, 1 - spot.Tilt.LengthSquared()));
        return Vector3.Min(spot.Colour * (spot.Glow + (1 - spot.Glow) * (0.38f + 0.62f * up)), Vector3.One);
    }

    /// <summary>A soft light on all that leans to the lamp, and its mirror picture where the surface is smooth.</summary>
    static float Bright(float leans, float gloss)
    {
        if (leans <= 0) return 0;
        float mirror = (leans - 0.52f) / 0.17f;
        return MathF.Min(1, 0.2f * leans + gloss * 0.75f * MathF.Exp(-mirror * mirror));
    }

    void Onto(SKCanvas canvas, Func<Spot, Vector4> colour)
    {
        byte[] rgba = new byte[w * h * 4];
        for (int i = 0; i < spots.Length; i++)
        {
            if (spots[i].Cover <= 0) continue;
            var point = Vector4.Clamp(colour(spots[i]), Vector4.Zero, Vector4.One) * 255;
            (rgba[i * 4], rgba[i * 4 + 1], rgba[i * 4 + 2], rgba[i * 4 + 3]) = ((byte)point.X, (byte)point.Y, (byte)point.Z, (byte)point.W);
        }
        using var image = SKImage.FromPixelCopy(new SKImageInfo(w, h, SKColorType.Rgba8888, SKAlphaType.Unpremul), rgba);
        canvas.DrawImage(image, 0, 0, new SKSamplingOptions());
    }
}
