using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Roads under the land: open cuts between walls at both ends, and between them tiles, lamps, and all that hangs under a ceiling.</summary>
public sealed class Tunnels(Site site)
{
    const float Piece = 4, Parapet = 1, Thick = 0.5f, Skirting = 1.1f, Stripe = 0.25f;

    /// <summary>A lamp hangs in the middle of every so many pieces, over so many tiles: the shader lights road and walls by that.</summary>
    const int Between = 3, Tiled = 5;

    /// <summary>Pieces from one door to the next, and from one pair of fans to the next.</summary>
    const int Doors = 15, Fans = 24;

    public const string Exit = "←  EXIT  →";

    static readonly Facing Tiles = Facing.Picture(CellRow.Ground, 0, Facing.Rgb(0xDCD8CC)), Dark = Facing.Plain(0x4A5258, 0.3f),
        Concrete = Facing.Plain(0xA8A49A), Coping = Facing.Plain(0xCFC8BA), Ceiling = Facing.Picture(CellRow.Ground, 4, Facing.Rgb(0x6E6C68)).Sheltered,
        Metal = Facing.Plain(0x8E9498).Sheltered, Tray = Facing.Plain(0x5A5E60).Sheltered, Hollow = Facing.Plain(0x16181A).Sheltered, Door = Facing.Plain(0x2F7A52).Sheltered,
        Shine = new(Matter.Plain, Facing.Rgb(0xFFE6B8), -4);
    static readonly Facing[] Stripes = [Facing.Plain(0x1F8A8C, 0.3f), Facing.Plain(0xD8902E, 0.3f), Facing.Plain(0x7A4C9A, 0.3f)];

    readonly CityMesh mesh = site.Mesh;

    public static string NameOf(string street) => $"{street.Split(' ')[0].ToUpperInvariant()} TUNNEL";

    public void Build()
    {
        int number = 0;
        foreach (var strip in site.Network.Strips.Where(strip => strip.Edge.Over == Over.Tunnel))
        {
            var stripe = Stripes[number++ % Stripes.Length];
            int pieces = (int)MathF.Round(strip.Length / Piece);
            bool covered = false;
            for (int i = 0; i < pieces; i++)
            {
                float from = strip.Length * i / pieces, to = strip.Length * (i + 1) / pieces;
                bool now = strip.IsBuried((from + to) / 2);
                foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Side(strip, from, to, side, now, stripe, i);
                if (now) Lid(strip, from, to, i);
                if (RoadSizes.Median(strip.Edge) > 0 && i > 2 && i < pieces - 3) Middle(strip, from, to, now, i);
                if (now != covered) Portal(strip, from, now ? 1 : -1);
                covered = now;
            }
        }
    }

    float Half(Strip strip) => strip.HalfWidth + RoadSizes.TunnelWalk;

    /// <summary>A place over the road, and the same above the land.</summary>
    Vector3 P(Strip strip, float along, float right, float up) => mesh.On(strip, along, right, up);
    Vector3 Top(Strip strip, float along, float right, float up) => mesh.On(strip.At(along, right).Position, up);

    /// <summary>Where a face is, for its tiles and for the light of the lamps: along the wall, and metres over the road.</summary>
    static Vector2 At(float piece, float high) => new(piece * Tiled / Between, (high - RoadSizes.KerbHeight - Skirting - Stripe) / 2.4f);

    void Side(Strip strip, float from, float to, int side, bool covered, Facing stripe, int number)
    {
        float kerb = side * strip.HalfWidth, wall = side * Half(strip), outer = side * (Half(strip) + Thick), walk = RoadSizes.KerbHeight;
        Facing Lit(Facing s) => covered ? s.Sheltered : s;
        void Along(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Facing s, float low, float high)
        {
            Vector2 ta = At(number, low), tb = At(number, high), tc = At(number + 1, high), td = At(number + 1, low);
            if (side > 0) mesh.Quad(a, b, c, d, Lit(s), ta, tb, tc, td); else mesh.Quad(d, c, b, a, Lit(s), td, tc, tb, ta);
        }
        Along(P(strip, from, kerb, walk), P(strip, from, wall, walk), P(strip, to, wall, walk), P(strip, to, kerb, walk), Concrete, walk, walk);
        mesh.Drive(P(strip, from, kerb, walk), P(strip, from, wall, walk), P(strip, to, wall, walk), P(strip, to, kerb, walk), GroundKind.Concrete);
        Along(P(strip, from, kerb, 0), P(strip, from, kerb, walk), P(strip, to, kerb, walk), P(strip, to, kerb, 0), Coping, 0, walk);

        // Tiles over a dark foot, with a stripe by which one knows the tunnel.
        float top = covered ? -RoadSizes.TunnelLid : Parapet;
        Vector3 a = P(strip, from, wall, walk), b = P(strip, to, wall, walk), c = Top(strip, to, wall, top), d = Top(strip, from, wall, top);
        float low = MathF.Min(c.Y - b.Y, d.Y - a.Y);
        Vector3 Up(Vector3 foot, float metres) => foot + MathF.Min(metres, low) * Vector3.UnitY;
        Along(a, Up(a, Skirting), Up(b, Skirting), b, Dark, walk, walk + Skirting);
        if (low > Skirting + Stripe)
        {
            Along(Up(a, Skirting), Up(a, Skirting + Stripe), Up(b, Skirting + Stripe), Up(b, Skirting), stripe, walk + Skirting, walk + Skirting + Stripe);
            Along(Up(a, Skirting + Stripe), d, c, Up(b, Skirting + Stripe), Tiles, walk + Skirting + Stripe, walk + low);
        }
        var (middle, forward) = strip.At((from + to) / 2, side * (Half(strip) + Thick / 2));
        site.Block(middle, MathF.Atan2(forward.X, forward.Y), Thick, to - from + 0.05f, MathF.Min(a.Y, b.Y) - 0.5f, MathF.Min(c.Y, d.Y));
        if (covered)
        {
            // Cables lie in a tray under the ceiling.
            float tray = side * (Half(strip) - 0.45f);
            Hang(strip, from, to, tray, 0.3f, 0.5f, 0.1f, Tray);
            new PropPen(site.Detail, Vector3.Zero).Thread(0.07f, Metal, [Top(strip, from, tray + side * 0.37f, Under - 0.62f), Top(strip, to, tray + side * 0.37f, Under - 0.62f)]);
            if (number % Doors == 7) WayOut((from + to) / 2);
            return;
        }

        Vector3 g = Top(strip, from, outer, Parapet), h = Top(strip, to, outer, Parapet);
        Face(d, g, h, c, Coping, side);
        Face(g, Top(strip, from, outer, -0.3f), Top(strip, to, outer, -0.3f), h, Concrete, side);

        // A green door, and over it a lit board that one reads from the road.
        void WayOut(float along)
        {
            const float wide = 1.1f, tall = 2.1f, board = 1.7f;
            var pen = new PropPen(site.Detail, P(strip, along, wall, walk), MathF.Atan2(forward.X, forward.Y) + side * MathF.PI / 2);
            pen.Box(0, 0, -0.03f, wide + 0.2f, tall + 0.1f, 0.06f, Metal);
            pen.Box(0, 0, -0.05f, wide, tall, 0.08f, Door);
            pen.Box(0.4f, 1, -0.11f, 0.16f, 0.04f, 0.06f, Metal);
            pen.Box(0, tall + 0.3f, -0.09f, board + 0.08f, 0.5f, 0.18f, Tray, bottom: true);
            // Kept with the tiles: a piece of the world that lies all under ground counts as hidden.
            new PropPen(mesh, pen.At(0, 0, 0), pen.Heading).Board(0, tall + 0.34f, -0.2f, board, 0.42f, Facing.Picture(CellRow.Sign, 0, Facing.Rgb(0x8CF0B0), 2) with { P2 = site.Signs.Variant(Exit) });
        }
    }

    const float Under = -RoadSizes.TunnelLid;

    /// <summary>Something long under the ceiling, seen from below and from beside.</summary>
    /// <param name="right">Its middle, in metres beside that of the road.</param>
    /// <param name="below">The ceiling, where it begins.</param>
    void Hang(Strip strip, float from, float to, float right, float below, float wide, float high, Facing s, bool hasEnds = false)
    {
        float left = right - wide / 2, top = Under - below, low = top - high;
        Vector3 At(float along, float x, float y) => Top(strip, along, x, y);
        right += wide / 2;
        site.Detail.Quad(At(from, right, low), At(from, left, low), At(to, left, low), At(to, right, low), s);
        site.Detail.Quad(At(to, left, low), At(from, left, low), At(from, left, top), At(to, left, top), s);
        site.Detail.Quad(At(from, right, low), At(to, right, low), At(to, right, top), At(from, right, top), s);
        if (!hasEnds) return;
        site.Detail.Quad(At(from, left, low), At(from, right, low), At(from, right, top), At(from, left, top), s);
        site.Detail.Quad(At(to, right, low), At(to, left, low), At(to, left, top), At(to, right, top), s);
    }

    /// <summary>Lamps in two rows, and now and then a pair of fans.</summary>
    void Lid(Strip strip, float from, float to, int number)
    {
        float half = Half(strip), middle = (from + to) / 2;
        var (u, v) = (At(number, 0), At(number + 1, 0));
        mesh.Quad(Top(strip, from, half, Under), Top(strip, from, -half, Under), Top(strip, to, -half, Under), Top(strip, to, half, Under), Ceiling,
            u with { Y = half / 2.4f }, u with { Y = -half / 2.4f }, v with { Y = -half / 2.4f }, v with { Y = half / 2.4f });
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            float row = side * 0.62f * strip.HalfWidth;
            if (number % Between == 1)
            {
                Hang(strip, middle - 1.1f, middle + 1.1f, row, 0, 0.56f, 0.16f, Metal, hasEnds: true);
                Hang(strip, middle - 1, middle + 1, row, 0.16f, 0.4f, 0.03f, Shine, hasEnds: true);
            }
            if (number % Fans == 12) Fan(side * 0.36f * strip.HalfWidth);
        }

        void Fan(float right)
        {
            const float wide = 0.42f, length = 2.6f;
            Vector3 foot = Top(strip, middle - length / 2, right, Under - wide - 0.16f), along = Vector3.Normalize(Top(strip, middle + length / 2, right, Under - wide - 0.16f) - foot);
            var pen = new PropPen(site.Detail, Vector3.Zero);
            pen.Lathe(foot, along, 14, Metal, (0.8f * wide, 0), (wide, 0.12f), (wide, length - 0.12f), (0.8f * wide, length));
            pen.Lathe(foot, along, 14, Hollow, (0, 0.1f), (0.8f * wide, 0));
            pen.Lathe(foot, along, 14, Hollow, (0.8f * wide, length), (0, length - 0.1f));
            foreach (float at in (ReadOnlySpan<float>)[0.5f, length - 0.5f]) Hang(strip, middle - length / 2 + at - 0.05f, middle - length / 2 + at + 0.05f, right, 0, 0.5f, 0.3f, Tray, hasEnds: true);
        }
    }

    /// <summary>A low wall between the ways. Under the land it bears columns, and these a beam.</summary>
    void Middle(Strip strip, float from, float to, bool covered, int number)
    {
        const float half = 0.32f, high = 0.85f, beam = 0.45f;
        var look = covered ? Concrete.Sheltered : Concrete;
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 a = P(strip, from, side * (half + 0.1f), 0), b = P(strip, from, side * half, high), c = P(strip, to, side * half, high), d = P(strip, to, side * (half + 0.1f), 0);
            if (side < 0) mesh.Quad(a, b, c, d, look, At(number, 0), At(number, high), At(number + 1, high), At(number + 1, 0));
            else mesh.Quad(d, c, b, a, look, At(number + 1, 0), At(number + 1, high), At(number, high), At(number, 0));
        }
        mesh.Quad(P(strip, from, -half, high), P(strip, from, half, high), P(strip, to, half, high), P(strip, to, -half, high), look, At(number, high), At(number, high), At(number + 1, high), At(number + 1, high));
        var (middle, forward) = strip.At((from + to) / 2, 0);
        var foot = P(strip, (from + to) / 2, 0, 0);
        float heading = MathF.Atan2(forward.X, forward.Y);
        site.Block(middle, heading, 0.7f, to - from + 0.05f, foot.Y - 0.5f, foot.Y + 1);
        if (!covered) return;
        Hang(strip, from, to, 0, 0, 1, beam, look);
        if (number % Between == 0) new PropPen(mesh, foot, heading).Box(0, high - 0.05f, 0, 0.5f, Top(strip, (from + to) / 2, 0, Under - beam).Y - foot.Y - high + 0.1f, 0.9f, look);
    }

    /// <summary>The land ends over the mouth with a wall that bears the tunnel's name.</summary>
    /// <param name="inwards">1 where one drives in along the strip.</param>
    void Portal(Strip strip, float at, int inwards)
    {
        float half = Half(strip) + Thick, under = Under, out_ = -0.35f * inwards;
        var (middle, forward) = strip.At(at + out_, 0);
        var pen = site.Pen(mesh.On(middle, 0), MathF.Atan2(forward.X * inwards, forward.Y * inwards));
        pen.Soft.Box(0, under, 0.2f, half * 2, Parapet + 0.2f - under, 0.6f, Concrete, bottom: true);
        pen.Soft.Box(0, Parapet + 0.2f, 0.2f, half * 2 + 0.3f, 0.15f, 0.8f, Coping);
        pen.Soft.Box(0, under + 0.35f, -0.14f, 9.4f, 1.3f, 0.1f, Dark);
        pen.Board(0, under + 0.4f, -0.22f, 9.2f, 1.2f, Facing.Picture(CellRow.Sign, 0, Color.White, 1) with { P2 = site.Signs.Variant(NameOf(strip.Edge.Street)) });
        site.Block(middle + 0.2f * inwards * forward, pen.Heading, half * 2, 0.6f, mesh.Ground(middle) + under, mesh.Ground(middle) + Parapet + 0.2f);
    }

    void Face(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Facing s, int side)
    {
        if (side > 0) mesh.Quad(a, b, c, d, s); else mesh.Quad(d, c, b, a, s);
    }
}
