using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The green behind the houses, as those use it who live there.</summary>
public sealed class Gardens(Site site)
{
    const float Room = 190, Apart = 7;
    internal static readonly int[] Paints = [0xA88458, 0x6E8A72, 0x7A8E9E, 0xB8A27E], Blossoms = [0xE8588A, 0xF4EFE6, 0x8A6FD0, 0xE0443E, 0xF2B84A];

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
                Paints[dice.Next(Paints.Length)]);
        }
        return Polygons.Area([.. taken.Select(p => Draft.Box(p.X - 2.8f, p.Y - 2.8f, p.X + 2.8f, p.Y + 2.8f))]);
    }

    /// <summary>A low wall or a hedge along the pavement, with a gate for each house.</summary>
    /// <param name="deep">Metres of garden before the houses.</param>
    public void Enclose(PathsD block, float deep)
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
                    if (deep <= 0) continue;
                    var along = (b - a) / length;
                    Vector2 inwards = new(-along.Y, along.X);
                    if (end + gate < length) Path(a + along * (end + gate / 2), inwards * (deep + 0.6f));
                    for (float at = s + 1; at < end - 1; at += 1.6f + 2 * dice.NextSingle())
                        Plants(a + along * at + inwards * (0.9f + 0.3f * dice.NextSingle()));
                }
            }
    }

    /// <summary>Rails round a piece of land, open here and there for a tractor.</summary>
    public void Fence(PathsD land)
    {
        const float piece = 6;
        const int open = 9;
        foreach (var outline in land.Grow(-1.2))
        {
            Vector2[] line = [.. outline.ToVectors(), outline[0].ToVector()];
            int parts = (int)(Lines.Length(line) / piece);
            for (int i = 0; i < parts; i++)
                if (i % open != open / 2) site.Props.Row(CountryThings.Paddock, Ground(Lines.At(line, i * piece).Position), Ground(Lines.At(line, (i + 1) * piece).Position), 2);
        }
    }

    /// <summary>What neighbours have set between them, wherever no house stands: a hedge, a fence, or nothing.</summary>
    public void Divide(IEnumerable<(Vector2 A, Vector2 B)> borders, PathsD green)
    {
        const float step = 1.2f, least = 3;
        Vector2[][] outlines = [.. green.Select(path => path.ToVectors())];
        foreach (var (a, b) in borders)
        {
            float length = Vector2.Distance(a, b), from = 0;
            int kind = dice.Next(5);
            if (kind == 0) continue;
            for (float s = 0; s <= length; s += step)
            {
                if (s + step <= length && Lines.Encloses(outlines, At(s))) continue;
                if (s - from > least)
                {
                    Vector3 p = Ground(At(from)), q = Ground(At(s - step));
                    if (kind < 4) site.Props.Row(Fences.Hedge, p, q, 2.4f, 0x55733F); else site.Props.Row(CountryThings.Paddock, p, q, 2);
                }
                from = s + step;
            }

            Vector2 At(float s) => Vector2.Lerp(a, b, s / length);
        }
    }

    /// <summary>What somebody sets round his garden.</summary>
    internal readonly record struct Border(PropKind Kind, float Piece, int Tint = 0xFFFFFF);

    static readonly Border[] fronts = [new(Fences.Hedge, 2.4f, 0x55733F), new(Fences.Hedge, 2.4f, 0x4E6E3C), new(Fences.Pickets, 1.6f), new(Fences.GardenWall, 4.8f), new(Fences.Pickets, 1.6f, 0xC8B496)],
        sides = [new(Fences.Hedge, 2.4f, 0x55733F), new(Fences.Hedge, 2.4f, 0x5E7A40), new(CountryThings.Paddock, 2), new(Fences.Pickets, 1.6f, 0xB89C78)];

    internal Border Pick(bool isFront) => isFront ? fronts[dice.Next(fronts.Length)] : sides[dice.Next(sides.Length)];

    /// <summary>In pieces short enough to follow the ground.</summary>
    internal void Row(Border border, Vector2 a, Vector2 b)
    {
        const float longest = 5;
        int parts = (int)MathF.Ceiling(Vector2.Distance(a, b) / longest);
        for (int i = 0; i < parts; i++)
            site.Props.Row(border.Kind, Ground(Vector2.Lerp(a, b, i / (float)parts)), Ground(Vector2.Lerp(a, b, (i + 1f) / parts)), border.Piece, border.Tint);
    }

    /// <summary>From the gate to the house.</summary>
    void Path(Vector2 from, Vector2 way)
    {
        const float half = 0.65f;
        var side = Vector2.Normalize(new Vector2(way.Y, -way.X)) * half;
        site.Detail.Floor(Polygons.Area([from - side, from + side, from + way + side, from + way - side]), Paving.Path, RoadSizes.KerbHeight + 0.025f);
    }

    /// <summary>Flowers and bushes behind the wall.</summary>
    void Plants(Vector2 p)
    {
        if (dice.Next(3) == 0) site.Props.Plant(TreeKind.Bush, Ground(p), 0.7f + 0.5f * dice.NextSingle(), dice);
        else site.Props.Add(FlowerThings.Bush, Ground(p), 6 * dice.NextSingle(), 0.5f + 0.3f * dice.NextSingle(), Blossoms[dice.Next(Blossoms.Length)]);
    }

    Vector3 Ground(Vector2 p) => site.Mesh.On(p, RoadSizes.KerbHeight);
}
