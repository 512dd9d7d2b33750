using System.Numerics;

namespace Quarv.Content;

/// <summary>Narrow bridges for bicycles and people: a red deck that hangs on one leaning arch.</summary>
public static class FootBridges
{
    const float Half = 2.2f, Inland = 5, Rise = 2.4f, Arch = 15;

    static readonly Facing Red = Facing.Plain(0xA4503E), White = Facing.Plain(0xF2F0EA, 0.3f), Steel = Facing.Plain(0x8E979C, 0.4f), Light = Facing.Plain(0xFFE9C0, 0.2f, 3);

    public static void Build(Site site)
    {
        foreach (var (from, to) in site.Plan.FootBridges)
        {
            Vector2 ahead = Vector2.Normalize(to - from), right = new(ahead.Y, -ahead.X), start = from - ahead * Inland, end = to + ahead * Inland;
            float length = Vector2.Distance(start, end), low = site.Mesh.Ground(start) + RoadSizes.KerbHeight, high = site.Mesh.Ground(end) + RoadSizes.KerbHeight;
            Vector3 P(float along, float aside, float up)
            {
                float t = along / length, sin = MathF.Sin(MathF.PI * t);
                return CityMesh.Up(start + ahead * along + right * aside, float.Lerp(low, high, t) + Rise * sin * sin + 0.03f + up);
            }
            var pen = new PropPen(site.Mesh, Vector3.Zero);
            int pieces = (int)(length / 4);
            for (int i = 0; i < pieces; i++)
            {
                float a = length * i / pieces, b = length * (i + 1) / pieces;
                site.Mesh.Quad(P(a, -Half, 0), P(a, Half, 0), P(b, Half, 0), P(b, -Half, 0), Red);
                site.Mesh.Quad(P(a, Half, -0.6f), P(a, -Half, -0.6f), P(b, -Half, -0.6f), P(b, Half, -0.6f), White);
                site.Mesh.Drive(P(a, -Half, 0), P(a, Half, 0), P(b, Half, 0), P(b, -Half, 0), GroundKind.Concrete);
                foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                {
                    pen.Bar(P(a, side * Half, -0.25f), P(b, side * Half, -0.25f), 0.5f, White);
                    pen.Bar(P(a, side * (Half - 0.05f), 0.12f), P(b, side * (Half - 0.05f), 0.12f), 0.07f, Light);
                    site.Props.Row(Fences.Railing, P(a, side * Half, 0), P(b, side * Half, 0), 2);
                }
                if (a < Inland || b > length - Inland) continue;
                Vector3 Rib(float along) => P(along, Half + 0.5f + 4 * MathF.Sin(MathF.PI * (along - Inland) / (length - 2 * Inland)), Arch * MathF.Sin(MathF.PI * (along - Inland) / (length - 2 * Inland)));
                pen.Bar(Rib(a), Rib(b), 0.75f, White);
                pen.Bar(Rib(b), P(b, Half, 0), 0.08f, Steel);
                pen.Bar(Rib(b), P(b, -Half, 0), 0.06f, Steel);
            }
            // No car gets onto it.
            foreach (float along in (ReadOnlySpan<float>)[0.4f, length - 0.4f])
                foreach (float aside in (ReadOnlySpan<float>)[-1.3f, 0, 1.3f])
                {
                    var foot = P(along, aside, 0);
                    new PropPen(site.Mesh, foot).Box(0, 0, 0, 0.22f, 1, 0.22f, Steel);
                    site.Block(new(foot.X, foot.Z), 0, 0.3f, 0.3f, foot.Y - 0.5f, foot.Y + 1);
                }
        }
    }

    /// <summary>Whether a bank is open here for one of them.</summary>
    public static bool IsNear(WorldPlan plan, Vector2 p, float reach) => Array.Exists(plan.FootBridges, bridge => Lines.Nearest([bridge.From, bridge.To], p).Away < reach);
}
