using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Roads under the land: open cuts between walls at both ends, and tiles and lamps between them.</summary>
public sealed class Tunnels(Site site)
{
    const float Piece = 4, Parapet = 1, Thick = 0.5f, Skirting = 1.1f, Stripe = 0.25f, Between = 8;

    static readonly Facing Tiles = Facing.Picture(CellRow.Ground, 0, Facing.Rgb(0xDCD8CC)), Dark = Facing.Plain(0x4A5258, 0.3f),
        Concrete = Facing.Plain(0xA8A49A), Coping = Facing.Plain(0xCFC8BA), Ceiling = Facing.Plain(0x7E8084), Shine = new(Matter.Plain, Facing.Rgb(0xFFE6B8), -4);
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
                foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Side(strip, from, to, side, now, stripe);
                if (now) Lid(strip, from, to, i);
                if (RoadSizes.Median(strip.Edge) > 0 && i > 2 && i < pieces - 3) Middle(strip, from, to, now, now && i % 2 == 0);
                if (now != covered) Portal(strip, from, now ? 1 : -1);
                covered = now;
            }
        }
    }

    float Half(Strip strip) => strip.HalfWidth + RoadSizes.TunnelWalk;

    /// <summary>A place over the road, and the same above the land.</summary>
    Vector3 P(Strip strip, float along, float right, float up) => mesh.On(strip, along, right, up);
    Vector3 Top(Strip strip, float along, float right, float up) => mesh.On(strip.At(along, right).Position, up);

    void Side(Strip strip, float from, float to, int side, bool covered, Facing stripe)
    {
        float kerb = side * strip.HalfWidth, wall = side * Half(strip), outer = side * (Half(strip) + Thick), walk = RoadSizes.KerbHeight;
        Face(P(strip, from, kerb, walk), P(strip, from, wall, walk), P(strip, to, wall, walk), P(strip, to, kerb, walk), covered ? Concrete.Sheltered : Concrete, side);
        mesh.Drive(P(strip, from, kerb, walk), P(strip, from, wall, walk), P(strip, to, wall, walk), P(strip, to, kerb, walk), GroundKind.Concrete);
        Face(P(strip, from, kerb, 0), P(strip, from, kerb, walk), P(strip, to, kerb, walk), P(strip, to, kerb, 0), Coping, side);

        // Tiles over a dark foot, with a stripe by which one knows the tunnel.
        float top = covered ? -RoadSizes.TunnelLid : Parapet;
        Vector3 a = P(strip, from, wall, walk), b = P(strip, to, wall, walk), c = Top(strip, to, wall, top), d = Top(strip, from, wall, top);
        float low = MathF.Min(c.Y - b.Y, d.Y - a.Y);
        Vector3 Up(Vector3 foot, float metres) => foot + MathF.Min(metres, low) * Vector3.UnitY;
        Face(a, Up(a, Skirting), Up(b, Skirting), b, Dark, side);
        if (low > Skirting + Stripe)
        {
            Face(Up(a, Skirting), Up(a, Skirting + Stripe), Up(b, Skirting + Stripe), Up(b, Skirting), stripe, side);
            Vector3 e = Up(a, Skirting + Stripe), f = Up(b, Skirting + Stripe);
            var (u, v) = (new Vector2(from, 0) / 2.4f, new Vector2(to, low) / 2.4f);
            if (side > 0) mesh.Quad(f, e, d, c, Tiles, new(v.X, 0), new(u.X, v.Y)); else mesh.Quad(e, f, c, d, Tiles, u, v);
        }
        var (middle, forward) = strip.At((from + to) / 2, side * (Half(strip) + Thick / 2));
        site.Block(middle, MathF.Atan2(forward.X, forward.Y), Thick, to - from + 0.05f, MathF.Min(a.Y, b.Y) - 0.5f, MathF.Min(c.Y, d.Y));
        if (covered) return;

        Vector3 g = Top(strip, from, outer, Parapet), h = Top(strip, to, outer, Parapet);
        Face(d, g, h, c, Coping, side);
        Face(g, Top(strip, from, outer, -0.3f), Top(strip, to, outer, -0.3f), h, Concrete, side);
    }

    /// <summary>Lamps in two rows, and now and then a fan.</summary>
    void Lid(Strip strip, float from, float to, int number)
    {
        float half = Half(strip), under = -RoadSizes.TunnelLid;
        mesh.Quad(Top(strip, from, half, under), Top(strip, from, -half, under), Top(strip, to, -half, under), Top(strip, to, half, under), Ceiling);
        if (number % (int)(Between / Piece) != 0) return;
        var pen = new PropPen(mesh, Vector3.Zero);
        foreach (float side in (ReadOnlySpan<float>)[-0.62f, 0.62f])
            pen.Bar(Top(strip, from + 0.5f, side * strip.HalfWidth, under - 0.14f), Top(strip, to - 0.5f, side * strip.HalfWidth, under - 0.14f), 0.24f, Shine);
        if (number % 14 != 0) return;
        pen.Bar(Top(strip, from + 0.6f, 0, under - 0.6f), Top(strip, to - 0.6f, 0, under - 0.6f), 0.9f, Facing.Plain(0xB8BCBE, 0.4f));
    }

    /// <summary>A low wall between the ways, with columns under the land.</summary>
    void Middle(Strip strip, float from, float to, bool covered, bool bears)
    {
        var pen = new PropPen(mesh, Vector3.Zero);
        pen.Bar(P(strip, from, 0, 0.4f), P(strip, to, 0, 0.4f), 0.9f, covered ? Concrete.Sheltered : Concrete);
        var (middle, forward) = strip.At((from + to) / 2, 0);
        var foot = P(strip, (from + to) / 2, 0, 0);
        site.Block(middle, MathF.Atan2(forward.X, forward.Y), 0.7f, to - from + 0.05f, foot.Y - 0.5f, foot.Y + 1);
        if (bears) pen.Bar(foot, Top(strip, (from + to) / 2, 0, -RoadSizes.TunnelLid), 0.8f, Tiles with { Colour = Facing.Rgb(0xC8C4B8) });
    }

    /// <summary>The land ends over the mouth with a wall that bears the tunnel's name.</summary>
    /// <param name="inwards">1 where one drives in along the strip.</param>
    void Portal(Strip strip, float at, int inwards)
    {
        float half = Half(strip) + Thick, under = -RoadSizes.TunnelLid, out_ = -0.35f * inwards;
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
