using System.Numerics;
using static Quarv.Engine.Distances;

namespace Quarv.Content;

/// <summary>Hair, hats, masks. Places are in head measure: the face looks along z, the crown is at 0.118.</summary>
public sealed class HeadWear(PersonForm form, PersonWeights weights)
{
    BodyPiece On(BodySlot slot, Func<Vector3, float> field, float fine = 0.62f, float down = 0.14f)
    {
        float s = form.HeadSize;
        return new(slot, p => field((p - form.HeadMiddle) / s) * s, form.HeadMiddle - new Vector3(0.21f, down, 0.24f) * s,
            form.HeadMiddle + new Vector3(0.21f, 0.19f, 0.23f) * s, weights.Head, fine);
    }

    /// <summary>The skull with room, in head measure.</summary>
    float Skull(Vector3 q, float room) => form.Head(q * form.HeadSize + form.HeadMiddle, room * form.HeadSize) / form.HeadSize;

    static Vector3 Mirror(Vector3 q) => q with { X = MathF.Abs(q.X) };

    static float HatLine(Vector3 q) => 0.040f + q.Z * 0.16f;

    public IEnumerable<BodyPiece> Hairs(Hair style, bool underHat)
    {
        if (style == Hair.None) yield break;
        float Shape(Vector3 q)
        {
            float d = Style(q, style);
            // A hat presses the hair flat.
            return underHat ? Both(d, q.Y > HatLine(q) - 0.004f ? Skull(q, 0.008f) : -1, 0.006f) : d;
        }
        yield return On(BodySlot.Hair, Shape, 0.62f, style == Hair.Long ? 0.36f : style == Hair.Tail ? 0.30f : 0.16f);
    }

    float Style(Vector3 q, Hair style)
    {
        var m = Mirror(q);
        float sides = style switch { Hair.Buzz => 0.004f, Hair.Curls => 0.026f, Hair.Short or Hair.Swept => 0.006f,
            Hair.Tail or Hair.Bun => 0.009f, _ => 0.014f };
        float top = style switch { Hair.Buzz => 0.005f, Hair.Curls => 0.034f, Hair.Short => 0.018f, Hair.Swept => 0.020f,
            Hair.Tail or Hair.Bun => 0.010f, _ => 0.015f };
        float thick = float.Lerp(sides, top, Step(0.01f, 0.085f, q.Y));
        float front = 0.066f - 0.006f * MathF.Cos(q.X * 60) + (style == Hair.Swept ? 0.12f * q.X : style == Hair.Long ? 0.008f + 0.26f * q.X : 0),
            line = front - (0.088f - q.Z) * 0.72f - MathF.Max(0, m.X - 0.050f) * 0.25f;
        // temples
        if (style is Hair.Short or Hair.Swept or Hair.Buzz) line += 0.011f * Step(0.022f, 0.0f, MathF.Abs(m.X - 0.046f)) * Step(0.03f, 0.06f, q.Z);
        // Short hair starts thin at its edge, or it looks like a cap.
        if (style is not (Hair.Bob or Hair.Long or Hair.Curls)) thick *= float.Lerp(0.12f, 1, Step(0, 0.040f, q.Y - line));
        float cap = Skull(q, thick);
        if (style == Hair.Curls) cap += 0.006f * MathF.Sin(q.X * 115) * MathF.Sin(q.Y * 115 + 1) * MathF.Sin(q.Z * 115);
        float d = Both(cap, line - q.Y, style is Hair.Bob or Hair.Long or Hair.Curls ? 0.014f : 0.004f);
        // Free the ears.
        if (style is Hair.Short or Hair.Buzz or Hair.Swept or Hair.Tail or Hair.Bun)
            d = Both(d, -Ball(m, new(0.088f, -0.012f, 0.0f), new(0.03f, 0.036f, 0.030f)), 0.008f);
        float window = Ball(q, new(0, -0.040f, 0.125f), new(0.080f, 0.108f, 0.085f)); // where the face looks out
        switch (style)
        {
            case Hair.Short:
                d = Join(d, Ball(q, new(0.010f, 0.090f, 0.048f), new(0.056f, 0.024f, 0.050f)), 0.04f);
                break;
            case Hair.Swept:
                d = Join(d, Ball(q, new(0.004f, 0.104f, 0.046f), new(0.056f, 0.024f, 0.050f)), 0.035f);
                d = Join(d, Ball(q, new(-0.012f, 0.106f, 0.070f), new(0.040f, 0.021f, 0.026f)), 0.02f);
                break;
            case Hair.Bob:
            case Hair.Long:
                float low = style == Hair.Bob ? -0.098f + 0.2f * MathF.Max(0, -q.Z) : -0.30f;
                float fall = Ball(q, new(0, -0.005f, -0.018f), new(0.102f, 0.122f, 0.104f));
                fall = Join(fall, Cone(m, new(0.050f, -0.02f, -0.030f), new(0.056f, -0.13f, -0.034f), 0.048f, 0.040f), 0.03f);
                if (style == Hair.Long) fall = Join(fall, Ball(q, new(0, -0.155f, -0.066f), new(0.098f, 0.150f, 0.040f)), 0.05f);
                fall = Both(fall, low - q.Y, 0.02f);
                d = Join(d, Both(fall, -window, 0.016f), 0.012f);
                break;
            case Hair.Tail:
                d = Join(d, Cone(q, new(0, 0.060f, -0.095f), new(0, 0.055f, -0.125f), 0.024f, 0.020f), 0.012f);
                d = Join(d, Cone(q, new(0, 0.050f, -0.135f), new(0, -0.070f, -0.155f), 0.031f, 0.034f), 0.02f);
                d = Join(d, Cone(q, new(0, -0.070f, -0.155f), new(0, -0.190f, -0.135f), 0.034f, 0.010f), 0.02f);
                break;
            case Hair.Bun:
                d = Join(d, Ball(q, new(0, 0.102f, -0.078f), new(0.042f, 0.038f, 0.042f)), 0.010f);
                break;
        }
        return d;
    }

    public BodyPiece Beard() => On(BodySlot.Hair, q =>
    {
        float d = Skull(q, 0.0075f), line = -0.046f + MathF.Max(0, MathF.Abs(q.X) - 0.025f) * 0.95f;
        d = Both(d, q.Y - line, 0.008f);
        d = Both(d, -0.002f - q.Z + MathF.Abs(q.Y + 0.03f) * 0.1f, 0.01f);
        return Both(d, -Ball(q, new(0, -0.0590f, 0.095f), new(0.0215f, 0.0100f, 0.03f)), 0.004f);
    }, 0.5f);

    public IEnumerable<BodyPiece> Hats(Hat kind)
    {
        switch (kind)
        {
            case Hat.Cap:
                yield return On(BodySlot.Hat, q => Both(Skull(q, 0.018f), HatLine(q) - q.Y, 0.006f));
                yield return On(BodySlot.Hat, q =>
                {
                    float bend = q.Y - 0.055f + q.X * q.X * 3.2f + (q.Z - 0.10f) * 0.20f;
                    return Both(Oval(q.X, q.Z - 0.085f, 0.078f, 0.098f), MathF.Max(MathF.Abs(bend) - 0.0045f, 0.070f - q.Z), 0.004f);
                }, 0.45f);
                break;
            case Hat.Beanie:
                yield return On(BodySlot.Hat, q =>
                    Both(Join(Skull(q, 0.020f), Ball(q, new(0, 0.110f, -0.02f), new(0.05f, 0.034f, 0.05f)), 0.04f)
                    + 0.0016f * MathF.Sin(MathF.Atan2(q.X, q.Z + 0.01f) * 44), HatLine(q) - q.Y, 0.01f));
                yield return On(BodySlot.Trim, q => Both(Skull(q, 0.028f) + 0.0016f * MathF.Sin(MathF.Atan2(q.X, q.Z + 0.01f) * 44),
                    MathF.Abs(q.Y - HatLine(q) - 0.012f) - 0.020f, 0.012f));
                break;
            case Hat.Sun:
                yield return On(BodySlot.Hat, q => Join(Both(Skull(q, 0.016f), HatLine(q) - q.Y, 0.008f),
                    Both(Oval(q.X, q.Z + 0.005f, 0.172f, 0.182f), MathF.Abs(q.Y - HatLine(q) - 0.006f + q.X * q.X * 1.3f) - 0.005f, 0.005f),
                    0.012f));
                yield return On(BodySlot.Trim, q => Both(Skull(q, 0.021f), MathF.Abs(q.Y - HatLine(q) - 0.022f) - 0.012f, 0.004f));
                break;
        }
    }

    public BodyPiece Mask() => On(BodySlot.Mask, q =>
    {
        float d = Join(Skull(q, 0.008f), Ball(q, new(0, -0.036f, 0.092f), new(0.024f, 0.026f, 0.016f)), 0.03f);
        return Both(d, MathF.Max(q.Y + 0.020f - MathF.Max(0, 0.03f - MathF.Abs(q.X)) * 0.25f, 0.005f - q.Z), 0.008f);
    }, 0.5f);

    public IEnumerable<BodyPiece> Glasses()
    {
        yield return On(BodySlot.Lens, q =>
        {
            var m = Mirror(q);
            float lens = Ball(m, new(0.034f, 0.002f, 0.099f - m.X * 0.2f), new(0.027f, 0.021f, 0.005f));
            float bridge = Cone(m, new(0, 0.010f, 0.100f), new(0.012f, 0.008f, 0.098f), 0.003f, 0.003f);
            return MathF.Min(lens, MathF.Min(bridge, Cone(m, new(0.058f, 0.008f, 0.086f), new(0.086f, 0.004f, -0.002f), 0.003f, 0.003f)));
        }, 0.32f);
    }
}
