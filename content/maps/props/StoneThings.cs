using System.Numerics;

namespace Quarv.Content;

/// <summary>Rock as it breaks: along planes, with edges.</summary>
static class StoneThings
{
    static readonly Facing Stony = Facing.Plain(0xA39C8E) with { P3 = 1.4f }, Drifted = Stony with { P3 = 1.44f };

    /// <summary>A metre of rock, seen from afar: larger ones are the same stone.</summary>
    public static readonly PropKind[] Rocks = [.. Enumerable.Range(0, 4).Select(i => new PropKind($"rock {i + 1}", Prop.Parts(
        new Form(70, pen => Rock(pen, i, 11)), new Form(220, pen => Rock(pen, i, 4)), new Form(900, pen => Rock(pen, i, 1))))
            { Size = new(0.85f, 0.8f, 0.85f) })];

    /// <summary>Two that lie together. Snow buries them: what showed of their sides would look like boards.</summary>
    public static readonly PropKind Boulder = new("boulder", Prop.Parts(new Form(60, pen => Pair(pen, 9, true)), new Form(260, pen => Pair(pen, 2, false))))
        { Size = new(0.95f, 0.55f, 0.95f), Yields = 3 };

    /// <summary>Beds of rock that come out of a slope, cracked into blocks; z leads down the slope.</summary>
    public static readonly PropKind[] Ledges = [.. Enumerable.Range(0, 3).Select(i => new PropKind($"ledge {i + 1}", Prop.Parts(
        new Form(50, pen => Ledge(pen, i, 5)), new Form(160, pen => Ledge(pen, i, 2)), new Form(900, pen => Ledge(pen, i, 0))))
            { Size = new(5, 1.7f, 2.4f) })];

    /// <summary>What has broken off and slid down; wheels do not mind it.</summary>
    public static readonly PropKind Scree = new("scree", Prop.Parts(new Form(35, pen => Stones(pen, 18, 2)), new Form(120, pen => Stones(pen, 8, 0))));

    /// <summary>A metre of the stones that lie on top of a wall.</summary>
    public static readonly PropKind Coping = new("coping", Prop.Parts(new Form(400, pen => pen.Box(0, -0.12f, 0, 0.62f, 0.3f, 0.98f, Facing.Plain(0xC9BFAE), 0.94f, 0.97f))));

    static void Rock(PropPen pen, int seed, int breaks) => Broken(pen, new(0, 0.18f, 0), new(0.56f, 0.6f, 0.52f), new(seed + 40), breaks);

    static void Pair(PropPen pen, int breaks, bool near)
    {
        Broken(pen, new(0, 0.08f, 0), new(0.54f, 0.48f, 0.5f), new(7), breaks, Stony.InSummer);
        Broken(pen, new(0.5f, -0.04f, 0.26f), new(0.3f, 0.34f, 0.28f), new(8), breaks / 2, Stony.InSummer);
        pen.Drape(0.55f, 0.5f, 1.3f, near);
    }

    static void Ledge(PropPen pen, int seed, int breaks)
    {
        var dice = new Random(seed + 60);
        const float wide = 5.4f;
        (float Low, float High, float Front)[] beds = [(-2.8f, 0.1f, 1.3f), (0, 0.95f, 0.6f), (0.9f, 1.7f, -0.1f)];
        foreach (var (low, high, front) in beds)
            for (float x = -wide / 2 + 0.5f * dice.NextSingle(); x < wide / 2 - 0.5f;)
            {
                float next = MathF.Min(x + 1 + 1.5f * dice.NextSingle(), wide / 2), deep = 2.2f + 0.5f * dice.NextSingle(),
                    out_ = front + 0.6f * (dice.NextSingle() - 0.5f), up = high + 0.3f * (dice.NextSingle() - 0.5f);
                int own = dice.Next();
                // Some have fallen out.
                if (low < 0 || dice.Next(5) > 0)
                    Broken(pen, new((x + next) / 2, (low + up) / 2, out_ - deep / 2), new((next - x) / 2 + 0.04f, (up - low) / 2, deep / 2), new(own), breaks, back: Drifted);
                x = next;
            }
    }

    static void Stones(PropPen pen, int count, int breaks)
    {
        var dice = new Random(5);
        for (int i = 0; i < count; i++)
        {
            float size = 0.07f + 0.13f * dice.NextSingle() * dice.NextSingle(),
                away = 2.4f * MathF.Sqrt(dice.NextSingle()), turn = 6.28f * dice.NextSingle();
            Broken(pen, new(0.7f * away * MathF.Cos(turn), 0.3f * size, away * MathF.Sin(turn)), size * new Vector3(1.3f, 0.8f, 1), new(i), breaks);
        }
    }

    /// <summary>What is left of a block after corners and edges have broken off.</summary>
    /// <param name="half">From its middle to its sides.</param>
    /// <param name="back">What looks up the slope.</param>
    /// <param name="soil">Of which ground it is a piece, if the shader draws it as that.</param>
    /// <param name="askew">How far its sides lean: beds of rock break squarely, what has fallen far does not lie so.</param>
    public static void Broken(PropPen pen, Vector3 middle, Vector3 half, Random dice, int breaks, Facing? stone = null, Facing? back = null, Vector2 soil = default, float askew = 0.16f)
    {
        List<(Vector3 Way, float Far)> cuts = [];
        foreach (var way in (ReadOnlySpan<Vector3>)[Vector3.UnitY, Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ, -Vector3.UnitY])
            cuts.Add((Vector3.Normalize(way + askew * Trees.OnBall(dice)), 0.94f));
        float Side() => dice.Next(2) == 0 ? 1 : -1;
        for (int i = 0; i < breaks; i++)
        {
            // Most of them above, where frost works.
            Vector3 way = new(Side(), i % 3 == 0 ? 0 : 1, i % 2 == 0 ? Side() : 0);
            way += 0.4f * Trees.OnBall(dice);
            way.Y = MathF.Max(way.Y, 0.1f);
            cuts.Add((Vector3.Normalize(way), way.Length() * (0.68f + 0.16f * dice.NextSingle())));
        }
        for (int i = 0; i < cuts.Count; i++)
        {
            var (way, far) = cuts[i];
            if (way.Y < -0.8f) continue;
            var across = Vector3.Normalize(Vector3.Cross(way, MathF.Abs(way.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
            var up = Vector3.Cross(across, way);
            List<Vector3> face = [.. Draft.Points((-4, -4), (4, -4), (4, 4), (-4, 4)).Select(corner => far * way + corner.X * across + corner.Y * up)];
            for (int k = 0; k < cuts.Count && face.Count > 0; k++)
                if (k != i) face = Inside(face, cuts[k]);
            var facing = (way.Z < -0.4f ? back : null) ?? stone ?? Stony;
            for (int k = 2; k < face.Count; k++) pen.Triangle(middle + half * face[0], middle + half * face[k - 1], middle + half * face[k], facing, soil);
        }
    }

    static List<Vector3> Inside(List<Vector3> face, (Vector3 Way, float Far) cut)
    {
        List<Vector3> left = [];
        for (int i = 0; i < face.Count; i++)
        {
            Vector3 a = face[i], b = face[(i + 1) % face.Count];
            float from = Vector3.Dot(a, cut.Way) - cut.Far, to = Vector3.Dot(b, cut.Way) - cut.Far;
            if (from <= 0) left.Add(a);
            if (from < 0 != to < 0) left.Add(Vector3.Lerp(a, b, from / (from - to)));
        }
        return left;
    }
}
