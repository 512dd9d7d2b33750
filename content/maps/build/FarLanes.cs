using System.Numerics;

namespace Quarv.Content;

/// <summary>Beyond the borders a lane leads round the whole land, with others that leave it for the hills. Villages lie along them, and thin out through farms and gardens.</summary>
/// <param name="ground">How high the drawn land lies.</param>
sealed class FarLanes(Site site, Func<Vector2, float> ground)
{
    const float Step = 8, Half = 2, Dry = 2.5f, Above = 0.28f;

    static readonly Facing lane = Facing.Plain(0x8E887A, 0, 0.05f), rim = Facing.Plain(0x757A52);
    static readonly int[] walls = [0xF4EEDF, 0xEEDBB8, 0xE6C4A4, 0xFAF6EC], greens = [0x5C7844, 0x6C8A50, 0x66804A];

    readonly Random dice = site.Dice;
    readonly Vector2 half = site.Plan.Size / 2;
    readonly List<Vector2> houses = [];

    public void Build()
    {
        const float first = 120, apart = 260;
        var round = Round(first);
        Lay(round, 0);
        for (float s = apart; s < Lines.Length(round); s += apart * (0.8f + 0.8f * dice.NextSingle()))
        {
            var (at, forward) = Lines.At(round, s);
            Vector2 out_ = new(forward.Y, -forward.X);
            if (Vector2.Dot(out_, at) < 0) out_ = -out_;
            List<Vector2> line = [at];
            float turn = 0;
            for (int i = 0; i < 30 + dice.Next(30); i++)
            {
                turn = Math.Clamp(turn + 0.16f * (dice.NextSingle() - 0.5f), -0.9f, 0.9f);
                var (sin, cos) = MathF.SinCos(turn + 0.35f * MathF.Sin(0.25f * i));
                line.Add(line[^1] + Step * (cos * out_ + sin * forward));
            }
            Lay([.. line], 1);
        }
    }

    /// <summary>All round, now nearer to the border and now farther off.</summary>
    Vector2[] Round(float away)
    {
        Vector2 room = half + new Vector2(away);
        Vector2[] corners = [new(-room.X, -room.Y), new(room.X, -room.Y), new(room.X, room.Y), new(-room.X, room.Y)];
        var smooth = Lines.Rounded([(corners[0] + corners[1]) / 2, .. corners[1..], corners[0], (corners[0] + corners[1]) / 2], 260);
        int parts = (int)(Lines.Length(smooth) / Step);
        return [.. Enumerable.Range(0, parts + 1).Select(i =>
        {
            float s = i * Lines.Length(smooth) / parts;
            var (at, forward) = Lines.At(smooth, s);
            return at + (38 * MathF.Sin(s / 118) + 24 * MathF.Sin(s / 47 + 1)) * MathF.Min(1, MathF.Min(i, parts - i) / 12f) * new Vector2(forward.Y, -forward.X);
        })];
    }

    bool IsDry(Vector2 p) => ground(p) > Dry && MathF.Max(MathF.Abs(p.X) - half.X, MathF.Abs(p.Y) - half.Y) > 12;

    /// <param name="ends">1 where its last house is the end of it.</param>
    void Lay(Vector2[] line, int ends)
    {
        const float steepest = 0.22f;
        for (int i = 1; i < line.Length; i++)
        {
            Vector2 a = line[i - 1], b = line[i];
            if (!IsDry(a) || !IsDry(b) || MathF.Abs(ground(a) - ground(b)) > steepest * Step)
            {
                if (ends == 0) continue;
                break;
            }
            Vector2 Right(int k) => Vector2.Normalize(line[Math.Min(k + 1, line.Length - 1)] - line[Math.Max(k - 1, 0)]) is var way ? new(way.Y, -way.X) : default;
            Piece(a, b, Right(i - 1), Right(i));
            // Thick in the middle of a village, and fewer farther out.
            float village = Worn.At(a, 230, 71) + 0.25f;
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                if (dice.NextSingle() < 0.75f * village) House(a, side * Right(i - 1));
                else if (dice.Next(5) == 0) Tree(a + side * (6 + 3 * dice.NextSingle()) * Right(i - 1), 0.8f + 0.4f * dice.NextSingle());
            }
        }
    }

    void Piece(Vector2 a, Vector2 b, Vector2 rightA, Vector2 rightB)
    {
        Vector3 On(Vector2 p, float up) => new(p.X, ground(p) + up, p.Y);
        site.Mesh.Quad(On(a - Half * rightA, Above), On(a + Half * rightA, Above), On(b + Half * rightB, Above), On(b - Half * rightB, Above), lane);
        // Its banks slope down into the grass.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 p = On(a + side * Half * rightA, Above), q = On(b + side * Half * rightB, Above), r = On(b + side * (Half + 1.4f) * rightB, -0.3f), s = On(a + side * (Half + 1.4f) * rightA, -0.3f);
            if (side > 0) site.Mesh.Quad(p, s, r, q, rim); else site.Mesh.Quad(s, p, q, r, rim);
        }
    }

    void House(Vector2 gate, Vector2 out_)
    {
        const float apart = 21;
        var at = gate + (13 + 7 * dice.NextSingle()) * out_;
        if (!IsDry(at) || houses.Exists(other => Vector2.DistanceSquared(other, at) < apart * apart)) return;
        houses.Add(at);
        Piece(gate + Half * out_, at, 0.6f * new Vector2(out_.Y, -out_.X), 0.6f * new Vector2(out_.Y, -out_.X));
        site.Props.Add(FarThings.Villas[dice.Next(FarThings.Villas.Length)], new(at.X, ground(at), at.Y), MathF.Atan2(out_.X, out_.Y), 1, walls[dice.Next(walls.Length)]);
        for (int i = 0; i < 3; i++) Tree(at + 9 * out_ + (i - 1) * 7 * new Vector2(out_.Y, -out_.X) + 4 * new Vector2(dice.NextSingle(), dice.NextSingle()), 0.6f + 0.5f * dice.NextSingle());
    }

    void Tree(Vector2 p, float size)
    {
        if (IsDry(p)) site.Props.Add(FarThings.Tree, new(p.X, ground(p), p.Y), 6 * dice.NextSingle(), size, greens[dice.Next(greens.Length)]);
    }
}
