using System.Numerics;

namespace Quarv.Content;

/// <summary>Outlines that wheels and pedals are put together from. Degrees count clockwise from the top.</summary>
static class Forms
{
    public static Silhouette Disc(float radius, float x = 0, float y = 0) => at => Vector2.Distance(at, new(x, y)) - radius;

    public static Silhouette Ring(float radius, float half) => at => MathF.Abs(at.Length() - radius) - half;

    /// <summary>A ring that is cut straight at the bottom.</summary>
    public static Silhouette Flat(float radius, float half, float cut) => at => MathF.Abs(Softly(at.Length() - radius, at.Y - cut, 0.16f)) - half;

    public static Silhouette Box(float x, float y, float halfW, float halfH, float corner = 0.03f) => at =>
    {
        var out_ = Vector2.Abs(at - new Vector2(x, y)) - new Vector2(halfW - corner, halfH - corner);
        return Vector2.Max(out_, Vector2.Zero).Length() + MathF.Min(MathF.Max(out_.X, out_.Y), 0) - corner;
    };

    /// <summary>From the middle to the rim above it, as thick as it is told at both ends.</summary>
    public static Silhouette Bar(float from, float to, float half, float halfTo, float x = 0) => at =>
    {
        float part = Math.Clamp((-at.Y - from) / (to - from), 0, 1);
        return Vector2.Distance(at, new(x, -(from + (to - from) * part))) - (half + (halfTo - half) * part);
    };

    public static Silhouette Turned(Silhouette form, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return at => form(new(at.X * cos + at.Y * sin, at.Y * cos - at.X * sin));
    }

    public static Silhouette At(Silhouette form, params float[] degrees) => Any([.. degrees.Select(turn => Turned(form, turn))]);

    /// <summary>The same all round.</summary>
    public static Silhouette Around(Silhouette form, int count, float first = 0)
    {
        float step = MathF.Tau / count;
        return at =>
        {
            float turn = MathF.Round((MathF.Atan2(at.X, -at.Y) - first * MathF.PI / 180) / step) * step + first * MathF.PI / 180;
            var (sin, cos) = MathF.SinCos(turn);
            return form(new(at.X * cos + at.Y * sin, at.Y * cos - at.X * sin));
        };
    }

    /// <summary>The part of something round that lies between two directions.</summary>
    public static Silhouette Arc(Silhouette form, float from, float to)
    {
        float middle = (from + to) / 2 * MathF.PI / 180, half = (to - from) / 2 * MathF.PI / 180;
        return at =>
        {
            float turn = MathF.Atan2(at.X, -at.Y) - middle;
            turn -= MathF.Round(turn / MathF.Tau) * MathF.Tau;
            return MathF.Max(form(at), (MathF.Abs(turn) - half) * at.Length());
        };
    }

    /// <summary>The same with round ends.</summary>
    public static Silhouette Curve(float radius, float half, float from, float to)
    {
        float middle = (from + to) / 2 * MathF.PI / 180, most = (to - from) / 2 * MathF.PI / 180;
        return at =>
        {
            float turn = MathF.Atan2(at.X, -at.Y) - middle;
            turn = middle + Math.Clamp(turn - MathF.Round(turn / MathF.Tau) * MathF.Tau, -most, most);
            return Vector2.Distance(at, new Vector2(MathF.Sin(turn), -MathF.Cos(turn)) * radius) - half;
        };
    }

    /// <summary>In rows, as holes and studs are.</summary>
    public static Silhouette Rows(Silhouette form, float stepX, float stepY, int halfColumns, int halfRows) => at => form(new(
        at.X - Math.Clamp(MathF.Round(at.X / stepX), -halfColumns, halfColumns) * stepX,
        at.Y - Math.Clamp(MathF.Round(at.Y / stepY), -halfRows, halfRows) * stepY));

    /// <summary>Thread along a ring, each stitch a little askew.</summary>
    public static Silhouette Stitches(float radius, int count, float length = 0.026f, float lean = 32)
    {
        var stitch = Turned(Bar(-length / 2, length / 2, 0.0075f, 0.0075f), 90 - lean);
        return Around(at => stitch(at + new Vector2(0, radius)), count);
    }

    public static Silhouette Any(params Silhouette[] forms) => at =>
    {
        float nearest = float.MaxValue;
        foreach (var form in forms) nearest = MathF.Min(nearest, form(at));
        return nearest;
    };

    public static Silhouette Both(Silhouette one, Silhouette other) => at => MathF.Max(one(at), other(at));
    public static Silhouette Without(Silhouette form, Silhouette hole) => at => MathF.Max(form(at), -hole(at));
    public static Silhouette Grown(Silhouette form, float by) => at => form(at) - by;

    /// <summary>Grown together, as if cast in one.</summary>
    public static Silhouette Cast(float soft, params Silhouette[] forms) => at =>
    {
        float all = forms[0](at);
        for (int i = 1; i < forms.Length; i++) all = -Softly(-all, -forms[i](at), soft);
        return all;
    };

    static float Softly(float a, float b, float soft)
    {
        float near = MathF.Max(soft - MathF.Abs(a - b), 0) / soft;
        return MathF.Max(a, b) + near * near * soft / 4;
    }
}
