using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

/// <summary>Pictures with holes, side by side: a bunch of leaves, a palm frond, a railing.</summary>
public static class LeafSheet
{
    public const int Pictures = 3;
    public static Vector2 Corner(int picture, float across, float down) => new((picture + Math.Clamp(across, 0.01f, 0.99f)) / Pictures, down);
}

public enum TreeKind { Plane, Pine, Cypress }

/// <summary>
/// Crowns are balls of cards with painted leaves. Their normals point away from the crown's middle, so light rounds it.
/// Every tree is made twice: in full, and with few large cards for the distance.
/// </summary>
public sealed class Greenery(CityMesh near, CityMesh far, Random dice)
{
    static readonly Facing Bark = Facing.Plain(0x7A6450), PalmBark = Facing.Plain(0xA08A6C), Fronds = new(Matter.Leaves, Facing.Rgb(0x758C50));
    static readonly int[] Greens = [0x6F8450, 0x647C48, 0x7C8A56, 0x5A7248], DarkGreens = [0x4C6340, 0x55693F];

    public void Tree(Vector3 foot, float height, TreeKind kind = TreeKind.Plane)
    {
        if (kind == TreeKind.Pine) height *= 1.25f;
        if (kind == TreeKind.Cypress) height *= 1.3f;
        float crown = kind switch { TreeKind.Pine => height * 0.34f, TreeKind.Cypress => height * 0.12f, _ => height * 0.3f };
        float stem = kind switch { TreeKind.Pine => height * 0.86f, TreeKind.Cypress => height * 0.5f, _ => height - crown };
        var middle = foot + Vector3.UnitY * stem;
        new PropPen(near, foot).Lathe(0, 0, 6, Bark, (0.2f, 0), (0.13f, 1), (0.1f, stem));
        new PropPen(far, foot).Bar(Vector3.Zero, new(0, stem, 0), 0.24f, Bark);

        var greens = kind == TreeKind.Plane ? Greens : DarkGreens;
        int green = greens[dice.Next(greens.Length)];
        foreach (var (heart, size) in Balls(kind, height, crown, middle, foot))
        {
            for (int i = 0; i < 7; i++)
            {
                var way = OnBall();
                var across = Vector3.Normalize(Vector3.Cross(way, OnBall())) * size * 0.85f;
                var up = Vector3.Normalize(Vector3.Cross(across, way + 0.5f * OnBall())) * size * 0.85f;
                Card(near, heart + way * size * 0.55f, across, up, middle, green, crown);
            }
            float turn = dice.NextSingle() * 3;
            for (int i = 0; i < 2; i++, turn += MathF.PI / 2)
                Card(far, heart, new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn)) * size * 1.3f, Vector3.UnitY * size * 1.2f, middle, green, crown);
        }
    }

    /// <summary>One ball on top and a ring around it; flat for pines, a column for cypresses.</summary>
    IEnumerable<(Vector3 Heart, float Size)> Balls(TreeKind kind, float height, float crown, Vector3 middle, Vector3 foot)
    {
        for (int i = 0; i < 6; i++)
        {
            float turn = i * 1.26f + dice.NextSingle() * 0.5f, some = dice.NextSingle();
            var ring = new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn)) * crown;
            yield return kind switch
            {
                TreeKind.Cypress => (foot + new Vector3(0, height * (0.17f + 0.135f * i), 0) + ring * 0.1f, crown * (i switch { 0 => 1, 5 => 0.7f, 4 => 0.95f, _ => 1.15f })),
                TreeKind.Pine => (middle + (i == 0 ? new(0, crown * 0.12f, 0) : ring * 0.68f + new Vector3(0, crown * 0.1f * (some - 0.8f), 0)), crown * (0.42f + 0.08f * some)),
                _ => (middle + (i == 0 ? new(0, crown * 0.5f, 0) : ring * 0.6f + new Vector3(0, crown * 0.6f * (some - 0.5f), 0)), crown * (0.48f + 0.18f * some)),
            };
        }
    }

    public void Palm(Vector3 foot, float height)
    {
        float lean = dice.NextSingle() * 0.6f, turn = dice.NextSingle() * MathF.Tau;
        Palm(near, foot, height, lean, turn, 7, 6, 15, 3);
        Palm(far, foot, height, lean, turn, 4, 2, 9, 2);
    }

    static void Palm(CityMesh mesh, Vector3 foot, float height, float lean, float heading, int sides, int rings, int fronds, int parts)
    {
        var pen = new PropPen(mesh, foot, heading);
        pen.Stem(sides, PalmBark, [.. Enumerable.Range(0, rings + 1).Select(i => i / (float)rings).Select(t => (lean * t * t, height * t, 0.21f - 0.09f * t + (t == 0 ? 0.08f : 0)))]);
        var top = pen.At(lean, height, 0);
        for (int i = 0; i < fronds; i++)
        {
            float turn = i * 2.4f, lift = 0.95f - 1.2f * i / fronds;
            var way = new Vector3(MathF.Cos(turn), 0, MathF.Sin(turn));
            var across = new Vector3(-way.Z, 0, way.X) * (fronds > 10 ? 0.55f : 0.75f);
            Vector3 last = top;
            for (int k = 1; k <= parts; k++)
            {
                float t = k / (float)parts, before = (k - 1) / (float)parts;
                var next = top + way * (2.9f * t) + Vector3.UnitY * (lift * 2.2f * t - 1.9f * t * t);
                var n = Vector3.Normalize((last + next) / 2 - top + Vector3.UnitY * 1.6f);
                mesh.Quad(last - across, last + across, next + across, next - across, n, n, n, n, Fronds,
                    LeafSheet.Corner(1, 0, before), LeafSheet.Corner(1, 1, before), LeafSheet.Corner(1, 1, t), LeafSheet.Corner(1, 0, t), ChunkKind.Leaves);
                last = next;
            }
        }
    }

    static void Card(CityMesh mesh, Vector3 centre, Vector3 across, Vector3 up, Vector3 middle, int green, float crown)
    {
        float shade = 0.7f + 0.3f * Math.Clamp((centre.Y - middle.Y) / crown + 0.4f, 0, 1);
        var c = Facing.Rgb(green);
        var s = new Facing(Matter.Leaves, new((byte)(c.R * shade), (byte)(c.G * shade), (byte)(c.B * shade), (byte)255));
        Vector3 N(Vector3 p) => Vector3.Normalize(p - middle + Vector3.UnitY * 0.5f);
        Vector3 a = centre - across - up, b = centre + across - up, d = centre + across + up, e = centre - across + up;
        mesh.Quad(a, b, d, e, N(a), N(b), N(d), N(e), s,
            LeafSheet.Corner(0, 0, 1), LeafSheet.Corner(0, 1, 1), LeafSheet.Corner(0, 1, 0), LeafSheet.Corner(0, 0, 0), ChunkKind.Leaves);
    }

    Vector3 OnBall()
    {
        float y = dice.NextSingle() * 2 - 1, turn = dice.NextSingle() * MathF.Tau, r = MathF.Sqrt(1 - y * y);
        return new(r * MathF.Cos(turn), y, r * MathF.Sin(turn));
    }
}
