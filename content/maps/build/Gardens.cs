using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The green behind the houses, as those use it who live there.</summary>
public sealed class Gardens(Site site)
{
    const float Room = 190, Apart = 7;
    static readonly int[] paints = [0xA88458, 0x6E8A72, 0x7A8E9E, 0xB8A27E];

    readonly Random dice = site.Dice;

    /// <summary>Sets sheds, washing and swings down; gives the ground that they take.</summary>
    public PathsD Furnish(PathsD green)
    {
        var room = green.Grow(-2.6);
        if (room.Count == 0) return [];
        var b = Clipper.GetBounds(room);
        Vector2[][] outlines = [.. room.Select(path => path.ToVectors())];
        List<Vector2> taken = [];
        for (int tries = Math.Min(60, (int)(b.Width * b.Height / Room)); tries > 0; tries--)
        {
            var p = new Vector2(b.Left() + dice.NextSingle() * (float)b.Width, b.Top() + dice.NextSingle() * (float)b.Height);
            if (!Lines.Encloses(outlines, p) || taken.Exists(other => Vector2.Distance(other, p) < Apart)) continue;
            taken.Add(p);
            site.Props.Add(YardThings.All[dice.Next(YardThings.All.Length)], site.Mesh.On(p, RoadSizes.KerbHeight), dice.Next(4) * MathF.PI / 2, 1,
                paints[dice.Next(paints.Length)]);
        }
        return Polygons.Area([.. taken.Select(p => Draft.Box(p.X - 2.8f, p.Y - 2.8f, p.X + 2.8f, p.Y + 2.8f))]);
    }

    /// <summary>A low wall or a hedge along the pavement, with a gate for each house.</summary>
    public void Enclose(PathsD block)
    {
        const float gate = 3.6f, between = 18;
        var (kind, tint, piece) = dice.Next(2) == 0 ? (Fences.GardenWall, 0xFFFFFF, 4.8f) : (Fences.Hedge, 0x55733F, 2.4f);
        foreach (var outline in block.Grow(-0.6))
            for (int i = 0; i < outline.Count; i++)
            {
                Vector2 a = outline[i].ToVector(), b = outline[(i + 1) % outline.Count].ToVector();
                float length = Vector2.Distance(a, b);
                for (float s = 0; s < length; s += between)
                {
                    float end = MathF.Min(s + between - gate, length);
                    if (end - s > 1)
                        site.Props.Row(kind, Ground(Vector2.Lerp(a, b, s / length)), Ground(Vector2.Lerp(a, b, end / length)), piece, tint);
                }
            }
    }

    Vector3 Ground(Vector2 p) => site.Mesh.On(p, RoadSizes.KerbHeight);
}
