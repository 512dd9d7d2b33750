using System.Numerics;

namespace Quarv.Content;

/// <summary>A small roller coaster of white timber: up a chain at one end, and back over its humps.</summary>
static class Coaster
{
    /// <summary>Half of a straight, the radius of both turns, and half the gauge.</summary>
    const float Straight = 28, Turn = 3.9f, Gauge = 0.5f;

    const float Length = 4 * Straight + MathF.Tau * Turn;

    /// <summary>Metres along the track from where the first straight begins, and how high it runs there.</summary>
    static readonly (float Along, float High)[] course =
        [(0, 2.6f), (9, 1.5f), (26, 1.5f), (32, 2.4f), (54, 12.6f), (62, 13.2f), (70, 12), (81, 2), (91, 8.8f), (101, 2.2f), (110, 6.6f), (118, 2.4f), (126, 4.6f), (Length, 2.6f)];

    static readonly Facing timber = Facing.Plain(0xEDE8DA), brace = Facing.Plain(0xD8D2C2), rail = Facing.Plain(0xC0352B, 0.3f), tie = Facing.Plain(0x8A6A48), boards = Facing.Plain(0xB58C5C), cloth = Facing.Plain(0x2E6E8E), gold = Facing.Plain(0xE0B04A, 0.5f);

    /// <summary>Its straights run along x.</summary>
    public static void Build(Site site, Vector2 middle)
    {
        const float apart = 3.4f;
        PropPen pen = new(site.Mesh, site.Mesh.On(middle, RoadSizes.KerbHeight)), fine = new(site.Detail, site.Mesh.On(middle, RoadSizes.KerbHeight));
        int steps = (int)Length;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pen.Thread(0.13f, rail, [.. Enumerable.Range(0, steps + 1).Select(i => At(i * Length / steps, side * Gauge))]);
            pen.Thread(0.24f, timber, [.. Enumerable.Range(0, steps + 1).Select(i => At(i * Length / steps, side * 0.8f) - new Vector3(0, 0.24f, 0))]);
        }
        for (int i = 0; i < 1.25f * steps; i++) fine.Bar(At(i * 0.8f, -0.85f) - new Vector3(0, 0.1f, 0), At(i * 0.8f, 0.85f) - new Vector3(0, 0.1f, 0), 0.11f, tie);
        int posts = (int)(Length / apart);
        for (int i = 0; i < posts; i++)
        {
            float along = i * Length / posts, next = (i + 1) * Length / posts;
            Vector3 left = At(along, -0.85f), right = At(along, 0.85f), leftFoot = Foot(along, -1), rightFoot = Foot(along, 1);
            pen.Thread(0.2f, timber, [leftFoot, left]);
            pen.Thread(0.2f, timber, [rightFoot, right]);
            // Braces cross between the posts, storey by storey.
            for (float low = 0; low + 1.4f < left.Y; low += 3)
            {
                float high = MathF.Min(low + 3, left.Y);
                pen.Thread(0.11f, brace, [Vector3.Lerp(leftFoot, left, low / left.Y), Vector3.Lerp(rightFoot, right, high / right.Y)]);
                pen.Thread(0.11f, brace, [Vector3.Lerp(leftFoot, left, high / left.Y), Vector3.Lerp(rightFoot, right, high / right.Y)]);
                if (At(next, 1) is var then && then.Y > high) pen.Thread(0.11f, brace, [Vector3.Lerp(rightFoot, right, low / right.Y), Vector3.Lerp(Foot(next, 1), At(next, 0.85f), high / then.Y)]);
            }
            var at = new Vector2(left.X + right.X, left.Z + right.Z) / 2;
            site.Block(middle + at, 0, 2, 2, pen.At(0, 0, 0).Y, pen.At(0, MathF.Min(left.Y, 3), 0).Y);
        }
        Station(site.Pen(site.Mesh.On(middle + new Vector2(-10.5f, -Turn - 2.4f), RoadSizes.KerbHeight)));
        for (int i = 0; i < 4; i++)
        {
            var at = At(12 + i * 2.4f, 0);
            var car = fine.Moved(at);
            car.Box(0, 0.05f, 0, 2.1f, 0.75f, 1.2f, i == 3 ? gold : rail, 0.95f, 0.9f, bottom: true);
            foreach (float x in (ReadOnlySpan<float>)[-0.75f, 0.15f]) car.Box(x, 0.7f, 0, 0.2f, 0.6f, 1, cloth);
        }

        static Vector3 Foot(float along, float side) => At(along, side * 1.15f) with { Y = 0 };
    }

    /// <summary>Where one gets in, beside the track.</summary>
    static void Station(PropPen pen)
    {
        pen.Box(0, 0, 0, 15, 1.5f, 2.6f, boards);
        for (int i = 0; i < 4; i++) pen.Soft.Box(0, 0, -1.4f - 0.3f * i, 3, 1.2f - 0.3f * i, 0.32f, i % 2 == 0 ? tie : boards);
        foreach (float x in (ReadOnlySpan<float>)[-7, -2.4f, 2.4f, 7]) pen.Soft.Box(x, 1.5f, -1, 0.18f, 2.7f, 0.18f, timber);
        for (int i = 0; i < 10; i++) pen.Soft.Box((i - 4.5f) * 1.6f, 4.2f, 1.2f, 1.6f, 0.9f, 6.2f, i % 2 == 0 ? cloth : timber, 1, 0.1f, bottom: true);
    }

    /// <summary>A place on the track, seen from the middle of the whole ride.</summary>
    static Vector3 At(float along, float aside)
    {
        along = (along % Length + Length) % Length;
        const float bend = MathF.PI * Turn, second = 2 * Straight + bend;
        float out_ = Turn + aside;
        float y = High(along);
        if (along < 2 * Straight) return new(along - Straight, y, -out_);
        if (along < second) return Round(Straight, (along - 2 * Straight) / Turn - MathF.PI / 2);
        if (along < second + 2 * Straight) return new(Straight - (along - second), y, out_);
        return Round(-Straight, (along - second - 2 * Straight) / Turn + MathF.PI / 2);

        Vector3 Round(float x, float turn) => new(x + out_ * MathF.Cos(turn), y, out_ * MathF.Sin(turn));
    }

    static float High(float along)
    {
        int i = 1;
        while (i < course.Length - 1 && course[i].Along < along) i++;
        var ((from, low), (to, high)) = (course[i - 1], course[i]);
        return float.Lerp(low, high, Draft.Smooth((along - from) / (to - from)));
    }
}
