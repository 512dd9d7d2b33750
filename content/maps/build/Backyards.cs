using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Behind each house of a row lies a garden of its own, and behind all of them a green with trees.</summary>
public sealed class Backyards(Site site)
{
    const float Tall = 1.7f, Piece = 5, Paved = 2, LeastGreen = 7;

    static readonly int[] fences = [0x9A7450, 0x8A6A4C, 0xD8D2C4, 0xA49A8C, 0x5E7A48, 0x5E7A48, 0x7C8A74];

    readonly Random dice = site.Dice;

    /// <returns>What lies between the gardens.</returns>
    public PathsD Divide(PathsD yard, List<Vector2[]> houses)
    {
        if (((float[])[17, 13, 9]).FirstOrDefault(deep => yard.Grow(-deep - LeastGreen).Count > 0) is not (> 0 and var deep)) return yard.Grow(-Paved);
        Vector2[][] outlines = [.. yard.Select(path => path.ToVectors())];
        foreach (var house in houses)
            for (int i = 0; i < house.Length; i++)
            {
                Vector2 a = house[i], b = house[(i + 1) % house.Length], along = Vector2.Normalize(b - a), outwards = new(along.Y, -along.X);
                if (Vector2.Distance(a, b) > 4 && Lines.Encloses(outlines, (a + b) / 2 + outwards * 0.4f)) Garden(outlines, a, b, outwards, deep);
            }
        var green = yard.Grow(-deep, JoinType.Miter);
        foreach (var path in green)
            for (int i = 0; i < path.Count; i++) Fence(path[i].ToVector(), path[(i + 1) % path.Count].ToVector(), fences[4]);
        return green;
    }

    /// <summary>In the corners of a yard gardens are shorter, for those of the next row end there.</summary>
    void Garden(Vector2[][] yard, Vector2 a, Vector2 b, Vector2 outwards, float deep)
    {
        float Free(Vector2 from)
        {
            float end = 0;
            while (end < deep && yard.Min(path => Lines.Nearest([.. path, path[0]], from + outwards * (end + 1)).Away) > end + 0.7f) end++;
            return end;
        }
        float end = Free(a);
        if (end > 2) Fence(a, a + outwards * end, fences[dice.Next(fences.Length)]);
        var middle = (a + b) / 2;
        if (Free(middle) < deep - 1) return;
        float heading = MathF.Atan2(outwards.X, outwards.Y);
        void Put(PropKind kind, float away) => site.Props.Add(kind, site.Mesh.On(middle + outwards * away, RoadSizes.KerbHeight), heading, 1, fences[dice.Next(4)]);
        switch (dice.Next(9))
        {
            case < 3: Put(YardThings.Shed, deep - 1.9f); break;
            case 3: Put(YardThings.Washing, deep * 0.5f); break;
            case 4: Put(YardThings.Vegetables, deep * 0.6f); break;
            case 5: Put(YardThings.Swing, deep * 0.6f); break;
        }
        if (dice.Next(5) < 2)
            site.Props.Plant(dice.Next(2) == 0 ? TreeKind.Orange : TreeKind.Bush, site.Mesh.On(middle + outwards * (deep * 0.3f), RoadSizes.KerbHeight), 1.4f + 2 * dice.NextSingle(), dice);
    }

    /// <summary>Boards or a clipped hedge, in pieces where the ground bends.</summary>
    void Fence(Vector2 a, Vector2 b, int colour)
    {
        const float slack = 0.3f;
        Vector3 p = site.Trim.On(a, 0), q = site.Trim.On(b, 0), up = new(0, Tall, 0);
        var middle = (a + b) / 2;
        if (MathF.Abs(site.Trim.Ground(middle) - (p.Y + q.Y) / 2) > slack && Vector2.Distance(a, b) > Piece)
        {
            Fence(a, middle, colour);
            Fence(middle, b, colour);
            return;
        }
        // As thick as boards with their rails: without a top it would be a sheet of paper.
        const float half = 0.07f;
        var side = half * Vector3.Normalize(Vector3.Cross(up, q - p));
        var boards = Facing.Plain(colour);
        site.Trim.Quad(p - side, q - side, q - side + up, p - side + up, boards);
        site.Trim.Quad(q + side, p + side, p + side + up, q + side + up, boards);
        site.Trim.Quad(p - side + up, q - side + up, q + side + up, p + side + up, boards);
    }
}
