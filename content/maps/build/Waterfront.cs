using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

/// <summary>Railings, palms and benches on the promenade, containers on the dock, boats on the water.</summary>
public sealed class Waterfront(CityMesh mesh, CityMesh props, RoadNetwork network, WorldPlan plan, Greenery greenery, Random dice)
{
    static readonly Facing Iron = Facing.Plain(0x2F3B42), Wood = Facing.Plain(0x9A6C42), Coping = Facing.Plain(0xC9BFAE);
    static readonly int[] Containers = [0xB5482F, 0x2F5E86, 0x3E7A5A, 0xD9A441, 0x8A8F94, 0x7A3040];
    static readonly int[] Hulls = [0xF5F4F0, 0xF5F4F0, 0x20344E, 0x8C2F28, 0xE6DCC4];

    public void Build()
    {
        foreach (var (a, b, outwards) in network.Quays())
        {
            float length = Vector2.Distance(a, b);
            if (network.StyleAt((a + b) / 2 - outwards * 6) == BlockStyle.Beach) continue;
            var along = (b - a) / length;
            Vector2 At(float s, float inwards) => a + along * s - outwards * inwards;
            mesh.Quad(Ground(a, 0.02f), Ground(b, 0.02f), Ground(b - outwards * 0.6f, 0.02f), Ground(a - outwards * 0.6f, 0.02f), Coping);
            bool enclosed = network.Land.Contains((a + b) / 2 + outwards * 100);

            for (float s = 0; s < length; s += 4)
            {
                Vector2 p = At(s, 0.4f), q = At(MathF.Min(s + 4, length), 0.4f);
                if (NearBridge(p, 16) || NearBridge(q, 16)) continue;
                if (network.StyleAt(p) == BlockStyle.Dock) Bollard(p);
                else if (length > 4) props.Railing(Ground(p), Ground(q), 1, Iron);
            }
            for (float s = 6; s < length - 4; s += 12)
                if (length > 60 && network.StyleAt(At(s, 5)) == BlockStyle.Promenade && !NearBridge(At(s, 5), 22)) Rest(At(s, 4.5f), At(s + 5, 2), outwards);
            for (float s = 5; enclosed && s < length - 5; s += 6.5f)
                if (!NearBridge(At(s, -6), 24) && dice.NextSingle() < 0.85f) Boat(At(s, -6.5f), MathF.Atan2(-outwards.X, -outwards.Y), 3 + 1.6f * dice.NextSingle(), dice.Next(2) == 0);
        }
        foreach (var (area, style, _) in network.Blocks)
            if (style == BlockStyle.Dock) Stacks(area);
            else if (style == BlockStyle.Beach) Sunshades(area);
        for (int i = 0; i < 30; i++)
        {
            var p = new Vector2((dice.NextSingle() - 0.5f) * plan.Size.X, -(0.36f + 0.2f * dice.NextSingle()) * plan.Size.Y);
            if (!network.Land.Grow(25).Contains(p)) Boat(p, 6 * dice.NextSingle(), 4.5f, true, sails: true);
        }
    }

    static Vector3 Ground(Vector2 p, float up = 0) => CityMesh.Up(p, RoadSizes.KerbHeight + up);

    bool NearBridge(Vector2 p, float reach) =>
        network.Strips.Any(s => s.Edge.Over == Over.Bridge && s.Path.Any(q => Vector2.Distance(p, q) < reach));

    void Bollard(Vector2 p) => new PropPen(props, Ground(p)).Lathe(0, 0, 7, Iron, (0.2f, 0), (0.14f, 0.35f), (0.24f, 0.5f), (0, 0.55f));

    void Rest(Vector2 palm, Vector2 bench, Vector2 outwards)
    {
        greenery.Palm(Ground(palm), 6.5f + 2 * dice.NextSingle());
        new PropPen(props, Ground(palm)).Lathe(0, 0, 10, Coping, (0.95f, 0), (0.95f, 0.4f), (0.75f, 0.4f), (0, 0.36f));
        var pen = new PropPen(props, Ground(bench), MathF.Atan2(outwards.X, outwards.Y));
        foreach (int x in (ReadOnlySpan<int>)[-1, 1]) pen.Box(x * 0.8f, 0, 0, 0.1f, 0.42f, 0.5f, Coping);
        for (int i = 0; i < 4; i++) pen.Box(0, 0.42f, -0.2f + i * 0.13f, 2, 0.05f, 0.1f, Wood);
    }

    void Sunshades(Clipper2Lib.PathsD area)
    {
        var bounds = Clipper2Lib.Clipper.GetBounds(area);
        int[] cloths = [0xD8483A, 0xF0B840, 0x3A8FB0, 0xF4F1E8];
        for (float x = bounds.Left() + 4; x < bounds.Right() - 4; x += 7)
            for (int row = 0; row < 5; row++)
            {
                var p = new Vector2(x + 2 * dice.NextSingle(), bounds.Bottom() - 14 - row * 8 - 2 * dice.NextSingle());
                if (dice.NextSingle() < 0.35f || !area.Contains(p)) continue;
                var pen = new PropPen(mesh, mesh.On(p, 0), dice.NextSingle());
                pen.Bar(Vector3.Zero, new(0, 2.3f, 0), 0.08f, Wood);
                pen.Lathe(0, 0, 8, Facing.Plain(cloths[(int)(x / 42 + 100) % 4]), (1.7f, 1.9f), (0.05f, 2.5f));
                pen.Box(1, 0.25f, 0, 0.7f, 0.12f, 1.9f, Facing.Plain(0xF4F1E8));
            }
    }

    void Stacks(Clipper2Lib.PathsD area)
    {
        var bounds = Clipper2Lib.Clipper.GetBounds(area);
        for (float x = bounds.Left() + 26; x < bounds.Right() - 12; x += 13.5f)
            for (int row = 0; row < (bounds.Bottom() - bounds.Top()) / 5.6f; row++)
            {
                var p = new Vector2(x, bounds.Bottom() - 10 - row * 2.7f - row / 4 * 11);
                if (!IsYard(p, area)) continue;
                // Lines stack their own colours together, and leave gaps for the lorries.
                int line = (int)(p.X / 40) * 7 + (int)(p.Y / 24) * 3 + 600;
                if (line % 5 == 0 || dice.NextSingle() < 0.2f) continue;
                for (int level = 0, most = 1 + line % 3 + dice.Next(2); level < most; level++)
                {
                    var s = Facing.Plain(Containers[dice.NextSingle() < 0.7f ? line % Containers.Length : dice.Next(Containers.Length)]);
                    var pen = new PropPen(mesh, Ground(p, level * 2.6f));
                    pen.Box(0, 0, 0, 12.2f, 2.59f, 2.44f, s);
                    for (float rib = -5.8f; rib < 6; rib += 0.6f) pen.Box(rib, 0.15f, 0, 0.3f, 2.3f, 2.52f, s);
                }
            }
    }

    /// <summary>Room for a stack: off the roads, off the quay's edge and away from hand-set places.</summary>
    bool IsYard(Vector2 p, Clipper2Lib.PathsD area) =>
        ((Vector2[])[new(-9, -4), new(9, -4), new(9, 4), new(-9, 4)]).All(o => area.Contains(p + o)) && plan.Anchors.All(a => Vector2.Distance(a.Position, p) > 32);

    void Boat(Vector2 place, float heading, float half, bool mast, bool sails = false)
    {
        const float sea = -1.5f;
        var pen = new PropPen(mesh, CityMesh.Up(place, sea), heading);
        var hull = Facing.Plain(Hulls[dice.Next(Hulls.Length)], 0.3f);
        float wide = half * 0.34f;
        (float Z, float Wide)[] ribs = [(-1, 0.7f), (-0.6f, 0.95f), (0, 1), (0.5f, 0.78f), (0.85f, 0.32f), (1.05f, 0.02f)];
        pen.Skin([.. ribs.Select(r => new Vector3[]
        {
            new(0, -0.3f, r.Z * half * 0.95f), new(r.Wide * wide * 0.8f, 0.1f, r.Z * half), new(r.Wide * wide, 0.75f + 0.25f * r.Z * r.Z, r.Z * half),
            new(r.Wide * wide * 0.85f, 0.7f + 0.25f * r.Z * r.Z, r.Z * half), new(0, 0.72f + 0.25f * r.Z * r.Z, r.Z * half),
        })], (_, k) => k < 2 ? hull : Facing.Plain(0xC9A877));
        pen.Box(0, -0.2f, -half * 0.99f, wide * 1.38f, 1.15f, 0.05f, hull);
        pen.Box(0, 0.7f, -half * 0.05f, wide * 1.1f, 0.6f, half * 0.8f, Facing.Plain(0xF7F6F2), 0.85f, 0.75f);
        pen.Box(0, 0.85f, -half * 0.05f, wide * 1.12f, 0.22f, half * 0.72f, Facing.Plain(0x1B262E, 0.7f), 0.96f, 0.96f);
        if (!mast) return;
        float top = half * 2.6f;
        pen.Bar(new(0, 0.7f, half * 0.2f), new(0, top, half * 0.2f), 0.11f, Facing.Plain(0xDADCDC, 0.3f));
        pen.Bar(new(0, 1.6f, half * 0.2f), new(0, 1.6f, -half * 0.8f), 0.12f, Facing.Plain(sails ? 0xDADCDC : 0x2F4B6E));
        if (!sails) return;
        var cloth = Facing.Plain(0xFAF8F2);
        Vector3 mastTop = pen.At(0, top * 0.97f, half * 0.15f), foot = pen.At(0, 1.75f, half * 0.15f), end = pen.At(0.5f, 1.75f, -half * 0.8f), bow = pen.At(0, 1, half * 0.98f), clew = pen.At(0.5f, 1.5f, half * 0.1f);
        foreach (var (a, b, c) in ((Vector3, Vector3, Vector3)[])[(foot, end, mastTop), (end, foot, mastTop), (bow, clew, mastTop), (clew, bow, mastTop)]) mesh.Triangle(a, b, c, cloth);
    }
}
