using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Draws simple solids around one place: x right, y up, z forward, in metres.</summary>
public sealed class PropPen(FaceList mesh, Vector3 place, float heading = 0, float riseRight = 0, float riseForward = 0)
{
    /// <summary>Higher up nothing meets a car.</summary>
    const float HeadHeight = 3;

    readonly Vector3 right = new(MathF.Cos(heading), riseRight, -MathF.Sin(heading));
    readonly Vector3 forward = new(MathF.Sin(heading), riseForward, MathF.Cos(heading));

    /// <summary>Told of the outline, the foot and the top of all that is drawn solid, when cars are to run into it.</summary>
    public Action<Vector2[], float, float>? Harden { get; init; }

    /// <summary>For what is only seen.</summary>
    public PropPen Soft => new(mesh, place, heading, riseRight, riseForward);

    public Vector3 At(float x, float y, float z) => place + right * x + Vector3.UnitY * y + forward * z;
    public Vector3 Turn(Vector3 v) => right * v.X + Vector3.UnitY * v.Y + forward * v.Z;

    /// <summary>A box standing on y. The upper face may be smaller than the lower one.</summary>
    /// <param name="cell">Metres that one window takes; without it masonry repeats every few metres, and plain paint does not care.</param>
    public void Box(float x, float y, float z, float width, float height, float depth, Facing s, float taperX = 1, float taperZ = 1,
        float shiftZ = 0, bool bottom = false, Vector2? cell = null)
    {
        float w = width / 2, d = depth / 2, tw = w * taperX, td = d * taperZ, top = y + height;
        Vector3 a = At(x - w, y, z - d), b = At(x + w, y, z - d), c = At(x + w, y, z + d), e = At(x - w, y, z + d);
        Vector3 ta = At(x - tw, top, z - td + shiftZ), tb = At(x + tw, top, z - td + shiftZ), tc = At(x + tw, top, z + td + shiftZ),
            te = At(x - tw, top, z + td + shiftZ);
        // Of what grows the texture tells the soil.
        Vector2 front = s.Matter == Matter.Grass ? default : Cells(width, height, cell), side = s.Matter == Matter.Grass ? default : Cells(depth, height, cell);
        Facing wide = s.Between(front.X), deep = s.Between(side.X);
        mesh.Quad(a, b, tb, ta, wide, default, front); mesh.Quad(b, c, tc, tb, deep, default, side); mesh.Quad(c, e, te, tc, wide, default,
            front); mesh.Quad(e, a, ta, te, deep, default, side);
        mesh.Quad(ta, tb, tc, te, s);
        if (bottom) mesh.Quad(e, c, b, a, s);
        Harden?.Invoke([Flat(a), Flat(b), Flat(c), Flat(e)], a.Y, ta.Y);
    }

    static Vector2 Cells(float width, float height, Vector2? cell) =>
        cell is { } size ? new(MathF.Max(1, MathF.Round(width / size.X)), MathF.Max(1, MathF.Round(height / size.Y)))
            : new(width / 1.6f, height / 1.6f);

    static Vector2 Flat(Vector3 p) => new(p.X, p.Z);

    /// <summary>A round solid from pairs of radius and height, from the bottom up.</summary>
    public void Lathe(float x, float z, int sides, Facing s, params (float Radius, float Height)[] profile)
    {
        Lathe(new(x, 0, z), Vector3.UnitY, sides, s, profile);
        if (Harden is null) return;
        float bottom = profile.Min(ring => ring.Height), wide = profile.Where(ring => ring.Height < bottom + HeadHeight).Max(ring => ring.Radius);
        Harden([.. Enumerable.Range(0, sides)
            .Select(k => Flat(At(x + wide * MathF.Cos(k * MathF.Tau / sides), 0, z + wide * MathF.Sin(k * MathF.Tau / sides))))], At(0, bottom, 0).Y,
            At(0, profile.Max(ring => ring.Height), 0).Y);
    }

    /// <summary>The same round any axis, for what lies or leans; only seen.</summary>
    public void Lathe(Vector3 foot, Vector3 axis, int sides, Facing s, params (float Radius, float Height)[] profile)
    {
        Vector3 across = MathF.Abs(axis.Y) > 0.99f ? Vector3.UnitX : Vector3.Normalize(Vector3.Cross(Vector3.UnitY, axis)),
            beside = Vector3.Cross(across, axis);
        for (int i = 1; i < profile.Length; i++)
        {
            var (r0, y0) = profile[i - 1];
            var (r1, y1) = profile[i];
            if (r0 == r1 && y0 == y1) continue;
            Vector2 low = Lean(profile, i, i - 1), high = Lean(profile, i, i + 1);
            for (int k = 0; k < sides; k++)
            {
                Vector3 a = Way(k), b = Way(k + 1), from = foot + axis * y0, to = foot + axis * y1;
                Vector3 N(Vector3 way, Vector2 lean) => Turn(way * lean.X + axis * lean.Y);
                mesh.Quad(Place(from + a * r0), Place(from + b * r0), Place(to + b * r1), Place(to + a * r1),
                    N(a, low), N(b, low), N(b, high), N(a, high), s,
                    new(k, y0), new(k + 1, y0), new(k + 1, y1), new(k, y1));
            }
        }

        Vector3 Way(int k)
        {
            var (sin, cos) = MathF.SinCos(k * MathF.Tau / sides);
            return across * cos + beside * sin;
        }
    }

    /// <summary>Where a piece of a profile faces, outwards and up; at soft bends it takes after its neighbour.</summary>
    static Vector2 Lean((float Radius, float Height)[] profile, int piece, int neighbour)
    {
        Vector2 own = Of(piece), other = neighbour > 0 && neighbour < profile.Length ? Of(neighbour) : own;
        return Vector2.Dot(own, other) > 0.75f ? Vector2.Normalize(own + other) : own;

        Vector2 Of(int i) => Vector2.Normalize(new(profile[i].Height - profile[i - 1].Height, profile[i - 1].Radius - profile[i].Radius));
    }

    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Facing s, Vector2 from = default, Vector2 to = default) =>
        mesh.Quad(Place(a), Place(b), Place(c), Place(d), s, from, to);

    /// <summary>With a light of its own at each corner.</summary>
    public void Quad((Vector3 Place, Vector3 Normal, float Light)[] corners, Facing s) =>
        mesh.Quad([.. corners.Select(corner => (Place(corner.Place), Turn(corner.Normal), Vector2.Zero, corner.Light))], s);

    public void Quad((Vector3 Place, Vector3 Normal, Vector2 Texture, float Light)[] corners, Facing s) =>
        mesh.Quad([.. corners.Select(corner => (Place(corner.Place), Turn(corner.Normal), corner.Texture, corner.Light))], s);

    /// <summary>Part of a round thing: the light changes softly over it.</summary>
    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Func<Vector3, Vector3> normal, Facing s, Vector2 texture)
    {
        Vector3 N(Vector3 p) => Turn(Vector3.Normalize(normal(p)));
        mesh.Quad(Place(a), Place(b), Place(c), Place(d), N(a), N(b), N(c), N(d), s, texture, texture, texture, texture);
    }

    public void Triangle(Vector3 a, Vector3 b, Vector3 c, Facing s, Vector2 texture = default) => mesh.Triangle(Place(a), Place(b), Place(c), s, texture, texture, texture);

    public float Heading => heading;
    public PropPen Moved(Vector3 to) => new(mesh, At(to.X, to.Y, to.Z), heading, riseRight, riseForward) { Harden = Harden };
    public PropPen Turned(float by) => new(mesh, place, heading + by, riseRight, riseForward) { Harden = Harden };

    /// <summary>Part of a round wall, from one angle to another.</summary>
    public void Curve(float radius, float low, float high, float from, float to, Facing s)
    {
        for (int i = 0; i < 3; i++)
        {
            var (s0, c0) = MathF.SinCos(float.Lerp(from, to, i / 3f));
            var (s1, c1) = MathF.SinCos(float.Lerp(from, to, (i + 1) / 3f));
            Vector3 n0 = Turn(new(c0, 0, s0)), n1 = Turn(new(c1, 0, s1));
            mesh.Quad(At(c0 * radius, low, s0 * radius), At(c1 * radius, low, s1 * radius), At(c1 * radius, high, s1 * radius),
                At(c0 * radius, high, s0 * radius), n0, n1, n1, n0, s);
        }
    }

    /// <summary>
    /// A smooth skin over ribs that stand one behind the other, back to front. Each rib runs from the keel up the
    /// right side to the top; the left side is its mirror image.
    /// </summary>
    public void Skin(Vector3[][] ribs, Func<int, int, Facing> surface)
    {
        int rows = ribs.Length, points = ribs[0].Length;
        Vector3 Normal(int i, int k)
        {
            var along = ribs[Math.Min(i + 1, rows - 1)][k] - ribs[Math.Max(i - 1, 0)][k];
            var up = ribs[i][Math.Min(k + 1, points - 1)] - ribs[i][Math.Max(k - 1, 0)];
            var n = Vector3.Cross(up, along);
            return n.LengthSquared() < 1e-8f ? Vector3.UnitY : Vector3.Normalize(n);
        }
        for (int i = 0; i + 1 < rows; i++)
            for (int k = 0; k + 1 < points; k++)
            {
                Vector3 a = ribs[i][k], b = ribs[i + 1][k], c = ribs[i + 1][k + 1], d = ribs[i][k + 1];
                Vector3 na = Normal(i, k), nb = Normal(i + 1, k), nc = Normal(i + 1, k + 1), nd = Normal(i, k + 1);
                var s = surface(i, k);
                mesh.Quad(Place(a), Place(b), Place(c), Place(d), Turn(na), Turn(nb), Turn(nc), Turn(nd), s);
                mesh.Quad(Place(Mirror(b)), Place(Mirror(a)), Place(Mirror(d)), Place(Mirror(c)), Turn(Mirror(nb)), Turn(Mirror(na)),
                    Turn(Mirror(nd)), Turn(Mirror(nc)), s);
            }
    }

    /// <summary>A picture with holes, seen from both sides; from the upper left corner over the upper right one to the lower left one.</summary>
    public void Cut(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Cutout picture, Facing s, Func<Vector3, Vector3> normal, float from = 0,
        float to = 1, float across = 1, float left = 0)
    {
        Vector3 N(Vector3 p) => Turn(Vector3.Normalize(normal(p)));
        mesh.Quad(Place(a), Place(b), Place(c), Place(d), N(a), N(b), N(c), N(d), s.Matter == Matter.Lattice ? s : s with { Matter = Matter.Leaves },
            CutoutSheet.At(picture, left, from), CutoutSheet.At(picture, across, from), CutoutSheet.At(picture, across, to),
            CutoutSheet.At(picture, left, to));
    }

    /// <summary>The same, darker where its light is less.</summary>
    public void Cut(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Cutout picture, Facing s, Func<Vector3, Vector3> normal, Func<Vector3, float> light, float from = 0, float to = 1, float left = 0, float right = 1)
    {
        (Vector3, Vector3, Vector2, float) Corner(Vector3 p, float x, float y) =>
            (Place(p), Turn(Vector3.Normalize(normal(p))), CutoutSheet.At(picture, x, y), light(p));
        mesh.Quad([Corner(a, left, from), Corner(b, right, from), Corner(c, right, to), Corner(d, left, to)], s with { Matter = Matter.Leaves });
    }

    /// <summary>A tuft of leaves that always shows its face.</summary>
    /// <param name="roll">How far its picture is turned.</param>
    public void Tuft(Vector3 heart, float half, float roll, Cutout picture, Facing s, Vector3 normal, bool mirrored = false)
    {
        var (sin, cos) = MathF.SinCos(roll);
        (Vector2, Vector2) Corner(int x, int y) =>
            (half * new Vector2(x * cos - y * sin, x * sin + y * cos), CutoutSheet.At(picture, mirrored ? 0.5f - 0.5f * x : 0.5f + 0.5f * x, 0.5f - 0.5f * y));
        mesh.Turning(Place(heart), Turn(Vector3.Normalize(normal)), [Corner(-1, 1), Corner(1, 1), Corner(1, -1), Corner(-1, -1)], s with { Matter = Matter.Leaves });
    }

    Vector3 Place(Vector3 p) => At(p.X, p.Y, p.Z);
    static Vector3 Mirror(Vector3 p) => p with { X = -p.X };

    /// <summary>The same as a board, but its words run upwards.</summary>
    public void Upwards(float x, float y, float z, float width, float height, Facing s) =>
        mesh.Quad(At(x - width / 2, y, z), At(x + width / 2, y, z), At(x + width / 2, y + height, z), At(x - width / 2, y + height, z), s,
            new(0, 1), Vector2.Zero, new(1, 0), Vector2.One);

    /// <summary>An upright picture facing backwards, seen by whoever comes from there.</summary>
    public void Board(float x, float y, float z, float width, float height, Facing s, bool round = false)
    {
        if (!round)
        {
            mesh.Quad(At(x - width / 2, y, z), At(x + width / 2, y, z), At(x + width / 2, y + height, z), At(x - width / 2, y + height, z), s,
                Vector2.Zero, Vector2.One);
            return;
        }
        Vector3 P(float turn, float r) => At(x + r * width / 2 * MathF.Cos(turn), y + height / 2 + r * height / 2 * MathF.Sin(turn), z);
        static Vector2 T(float turn) => new(0.5f + 0.49f * MathF.Cos(turn), 0.5f + 0.49f * MathF.Sin(turn));
        const int Corners = 22;
        for (int i = 0; i < Corners; i++)
        {
            float a = i * MathF.Tau / Corners, b = (i + 1) * MathF.Tau / Corners;
            mesh.Triangle(P(0, 0), P(a, 1), P(b, 1), s, new(0.5f), T(a), T(b));
        }
    }

    /// <param name="corners">In the picture, 256 wide and high, against the clock.</param>
    public void Board(float x, float y, float z, float size, Facing s, (float X, float Y)[] corners)
    {
        // The picture's very edge would let its neighbours shine through.
        static Vector2 T((float X, float Y) at) => new(0.5f + 0.98f * (at.X / 256 - 0.5f), 0.5f + 0.98f * (0.5f - at.Y / 256));
        Vector3 P((float X, float Y) at) => At(x + size * (at.X / 256 - 0.5f), y + size * (1 - at.Y / 256), z);
        for (int i = 2; i < corners.Length; i++)
            mesh.Triangle(P(corners[0]), P(corners[i - 1]), P(corners[i]), s, T(corners[0]), T(corners[i - 1]), T(corners[i]));
    }

    /// <summary>A round stem through points above one another.</summary>
    public void Stem(int sides, Facing s, params (float X, float Height, float Radius)[] rings)
    {
        for (int i = 1; i < rings.Length; i++)
            for (int k = 0; k < sides; k++)
            {
                var (s0, c0) = MathF.SinCos(k * MathF.Tau / sides);
                var (s1, c1) = MathF.SinCos((k + 1) * MathF.Tau / sides);
                var (x0, y0, r0) = rings[i - 1];
                var (x1, y1, r1) = rings[i];
                Vector3 n0 = Turn(new(c0, 0, s0)), n1 = Turn(new(c1, 0, s1));
                mesh.Quad(At(x0 + c0 * r0, y0, s0 * r0), At(x0 + c1 * r0, y0, s1 * r0), At(x1 + c1 * r1, y1, s1 * r1),
                    At(x1 + c0 * r1, y1, s0 * r1), n0, n1, n1, n0, s);
            }
    }

    /// <summary>A thin bar between two points.</summary>
    public void Bar(Vector3 from, Vector3 to, float thickness, Facing s)
    {
        Vector3 a = At(from.X, from.Y, from.Z), b = At(to.X, to.Y, to.Z), along = Vector3.Normalize(b - a);
        var side = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) > 0.95f ? Vector3.UnitX : Vector3.UnitY)) * (thickness / 2);
        var up = Vector3.Normalize(Vector3.Cross(side, along)) * (thickness / 2);
        Vector3[] ring = [side + up, up - side, -side - up, side - up];
        for (int i = 0; i < 4; i++)
        {
            Vector3 p = ring[i], q = ring[(i + 1) % 4];
            var n = Vector3.Normalize(p + q);
            mesh.Quad(a + p, a + q, b + q, b + p, n, n, n, n, s);
        }
        if (Harden is not null && thickness > 0.25f) HardenBar(a.Y < b.Y ? a : b, a.Y < b.Y ? b : a, thickness / 2);
    }

    /// <summary>A cable through points: it looks round, and never breaks into dashes however far away it is.</summary>
    public void Thread(float thickness, Facing s, ReadOnlySpan<Vector3> points)
    {
        s = s with { Matter = Matter.Thread };
        for (int i = 1; i < points.Length; i++)
        {
            Vector3 a = points[i - 1], b = points[i], before = points[Math.Max(i - 2, 0)], after = points[Math.Min(i + 1, points.Length - 1)];
            Vector3 na = Turn(Vector3.Normalize(b - before)), nb = Turn(Vector3.Normalize(after - a));
            mesh.Quad(Place(a), Place(a), Place(b), Place(b), na, na, nb, nb, s, new(-1, thickness), new(1, thickness), new(1, thickness), new(-1, thickness));
        }
    }

    /// <summary>Of a leaning leg only its lower end is met.</summary>
    void HardenBar(Vector3 low, Vector3 high, float half)
    {
        if (high.Y - low.Y > HeadHeight) high = Vector3.Lerp(low, high, HeadHeight / (high.Y - low.Y));
        Vector2 a = Flat(low), b = Flat(high), along = Vector2.Distance(a, b) < 0.01f ? Vector2.UnitY : Vector2.Normalize(b - a),
            across = new Vector2(along.Y, -along.X) * half;
        along *= half;
        Harden!([a - along - across, a - along + across, b + along + across, b + along - across], low.Y - half, high.Y + half);
    }
}
