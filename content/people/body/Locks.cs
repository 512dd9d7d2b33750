using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Hair that lies in locks over its own form, each tapered to a point, so that no edge is a cap's. Places are in head measure.</summary>
/// <param name="surface">What they lie on: hair, or the skin beside it.</param>
/// <param name="isHair">Tells where they may begin.</param>
/// <param name="comb">The way hair runs at a place.</param>
sealed class Locks(Func<Vector3, float> surface, Func<Vector3, bool> isHair, Func<Vector3, Vector3> comb, bool fine)
{
    /// <summary>In head measure.</summary>
    /// <param name="Stands">Whether its tip stands off, so that it is seen from below, too.</param>
    /// <param name="Round">How far light tells each from its neighbours: much of it looks carved.</param>
    public readonly record struct Cut(float Length, float Wide, float Thick, float Lifts = 0.0020f, float Wild = 0.12f, float Round = 0.4f, bool Stands = false);

    readonly int rings = fine ? 7 : 4, across = fine ? 4 : 2;
    readonly Patch patch = new();

    /// <summary>Evenly over the whole head.</summary>
    /// <param name="tufts">As many more, of which those on top stand off and hang over the forehead.</param>
    public Patch Around(int count, Cut cut, int tufts = 0)
    {
        Around(count, cut, -1, trims: true);
        return Around(tufts, new(0.040f, 0.0095f, 0.0036f, 0.0065f, 0.25f, 0.4f, Stands: true), 0.72f, trims: false);
    }

    Patch Around(int count, Cut cut, float above, bool trims)
    {
        for (int i = 0; i < count; i++)
        {
            float y = 1 - (i + 0.5f) * 2 / count, wide = MathF.Sqrt(1 - y * y);
            if (y < above) break;
            var (sin, cos) = MathF.SinCos(i * 2.399963f);
            Begin(new(0, 0.02f, -0.012f), new(wide * sin, y, wide * cos), i, cut, trims);
        }
        return patch;
    }

    /// <summary>Over the lower half of the face.</summary>
    public Patch Below(int rows, int columns, float low, float high, float most, Cut cut)
    {
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                float turn = ((column + 0.5f * (row % 2) + 0.25f) / columns * 2 - 1) * most;
                var (sin, cos) = MathF.SinCos(turn);
                Begin(new(0, float.Lerp(low, high, (row + 0.5f) / rows), 0.005f), new(sin, 0, cos), row * columns + column, cut);
            }
        return patch;
    }

    /// <summary>From the parting down and a little beyond where their form ends, each to a tip of its own.</summary>
    /// <param name="cut">Its length is what may hang over.</param>
    /// <param name="ends">Whether the form ends at a place that looks that way.</param>
    public Patch Down(int aSide, Cut cut, Func<Vector3, Vector3, bool> ends)
    {
        for (int i = 0; i < 2 * aSide; i++)
        {
            int side = i % 2 * 2 - 1;
            var (sin, cos) = MathF.SinCos((i / 2 + 0.5f) * MathF.PI / aSide);
            Fall(new(Parting + 0.003f * side, 0.03f, 0.015f + 0.045f * cos), Vector3.Normalize(new(0.12f * side * sin, 1, 0.12f * cos)), i, cut, ends);
        }
        return patch;
    }

    /// <summary>A little beside the middle.</summary>
    public const float Parting = -0.012f;

    void Fall(Vector3 from, Vector3 way, int number, Cut cut, Func<Vector3, Vector3, bool> ends)
    {
        const float step = 0.010f;
        float far = 0.26f;
        for (int i = 0; i < 40 && surface(from + way * far) is > 0.0004f and var left; i++) far -= left * 0.8f;
        List<(Vector3 At, Vector3 Up)> path = [];
        var (at, along) = (from + way * far, way);
        for (int i = 0; i < 60; i++)
        {
            var up = Up(at);
            if (ends(at, up)) break;
            if (isHair(at)) path.Add((at, up));
            var wanted = comb(at);
            wanted -= up * Vector3.Dot(wanted, up);
            along = Vector3.Normalize(along - up * Vector3.Dot(along, up) + 2 * wanted);
            at += along * step;
            for (int k = 0; k < 2; k++) at -= Up(at) * surface(at);
        }
        // What ends over the forehead would be a notch in its edge.
        if (path.Count < 4 || at.Y > 0) return;
        var last = path[^1];
        along = Vector3.Normalize(along - 2 * Vector3.UnitY);
        for (float over = cut.Length * Chance(number, 2); over > 0.001f; over -= step)
            path.Add((path[^1].At + along * MathF.Min(step, over), last.Up));
        int count = path.Count / (fine ? 2 : 3) + 2;
        float size = 0.7f + 0.6f * Chance(number, 1);
        SurfacePoint[]? before = null;
        for (int ring = 0; ring < count; ring++)
        {
            float t = ring / (count - 1f), place = t * (path.Count - 1);
            int i = Math.Min((int)place, path.Count - 2);
            Vector3 middle = Vector3.Lerp(path[i].At, path[i + 1].At, place - i), up = Vector3.Normalize(Vector3.Lerp(path[i].Up, path[i + 1].Up, place - i));
            float swell = t < 0.35f ? 0.4f + 0.6f * t / 0.35f : MathF.Sqrt(MathF.Max(0.002f, 1 - MathF.Pow((t - 0.35f) / 0.65f, 3)));
            var side = Vector3.Normalize(Vector3.Cross(path[i + 1].At - path[i].At, up));
            // Its edges dive into the form below: gaps would break the outline into dashes.
            var now = new SurfacePoint[3];
            for (int k = 0; k < 3; k++)
            {
                float a = k - 1;
                now[k] = new(middle + side * (a * cut.Wide * size * swell) + up * (k == 1 ? cut.Thick * size * MathF.Min(1, 4 * t) - 0.0006f : -0.0030f), Vector3.Normalize(up + side * (a * cut.Round)));
            }
            Sew(before, now, up);
            before = now;
        }
    }

    void Sew(SurfacePoint[]? before, SurfacePoint[] now, Vector3 up)
    {
        for (int i = 0; before is not null && i < now.Length - 1; i++)
            if (Vector3.Dot(Vector3.Cross(before[i + 1].Position - before[i].Position, now[i].Position - before[i].Position), up) > 0)
                patch.Quad(before[i], before[i + 1], now[i + 1], now[i]);
            else patch.Quad(before[i], now[i], now[i + 1], before[i + 1]);
    }

    static float Chance(int i, int kind) => MathF.Abs(MathF.Sin(i * 12.9898f + kind * 78.233f) * 43758.547f) % 1;

    /// <param name="trims">It ends before the edge of the hair: no tip hangs over the face.</param>
    void Begin(Vector3 from, Vector3 way, int number, Cut cut, bool trims = false)
    {
        float far = 0.26f;
        for (int i = 0; i < 40 && surface(from + way * far) is > 0.0004f and var left; i++) far -= left * 0.8f;
        var at = from + way * far;
        if (far < 0.03f || !isHair(at)) return;
        float size = 0.75f + 0.5f * Chance(number, 1), length = cut.Length * (0.75f + 0.5f * Chance(number, 2)), step = length / (rings - 1);
        float within = trims ? Within(at, step) : 1;
        if (within < 0.45f) return;
        step *= within;
        var along = comb(at);
        SurfacePoint[]? before = null;
        for (int ring = 0; ring < rings; ring++)
        {
            float t = ring / (rings - 1f), swell = t < 0.35f ? 0.55f + 0.45f * t / 0.35f : MathF.Sqrt(MathF.Max(0.003f, 1 - (t - 0.35f) / 0.65f));
            var up = Up(at);
            var turned = Quaternion.CreateFromAxisAngle(up, (Chance(number, 3) - 0.5f) * 2 * cut.Wild * (1 + t));
            var wanted = Vector3.Transform(comb(at), turned);
            wanted -= up * Vector3.Dot(wanted, up);
            if (wanted.LengthSquared() > 1e-6f) along = Vector3.Normalize(along + Vector3.Normalize(wanted));
            var side = Vector3.Normalize(Vector3.Cross(along, up));
            var now = new SurfacePoint[across + 1];
            for (int i = 0; i <= across; i++)
            {
                float a = i * 2f / across - 1, high = cut.Thick * size * swell * (1 - a * a) - 0.0012f + cut.Lifts * (cut.Stands ? t * t : t);
                now[i] = new(at + side * (a * cut.Wide * size * swell) + up * high, Vector3.Normalize(up + side * (a * cut.Round)));
            }
            Sew(before, now, up);
            if (cut.Stands) Sew(before, now, -up);
            before = now;
            at += along * step;
            for (int i = 0; i < 2; i++) at -= Up(at) * surface(at);
        }
    }

    /// <summary>The share of the way that lies in hair.</summary>
    float Within(Vector3 at, float step)
    {
        for (int ring = 1; ring < rings; ring++)
        {
            var up = Up(at);
            var wanted = comb(at);
            wanted -= up * Vector3.Dot(wanted, up);
            // Where it is parted, locks of both sides would meet in a knot.
            if (wanted.LengthSquared() < 0.12f) return 0;
            at += Vector3.Normalize(wanted) * step;
            at -= Up(at) * surface(at);
            if (!isHair(at)) return (ring - 1) / (rings - 1f);
        }
        return 1;
    }

    Vector3 Up(Vector3 p)
    {
        const float near = 0.002f;
        Vector3 slope = new(surface(p + near * Vector3.UnitX) - surface(p - near * Vector3.UnitX), surface(p + near * Vector3.UnitY) - surface(p - near * Vector3.UnitY),
            surface(p + near * Vector3.UnitZ) - surface(p - near * Vector3.UnitZ));
        return slope.LengthSquared() > 1e-12f ? Vector3.Normalize(slope) : Vector3.UnitY;
    }
}
