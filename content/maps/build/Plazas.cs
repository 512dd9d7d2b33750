using Quarv.Engine;
using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Trees in beds, kiosks and benches on wide paved ground; hand-set places and the middle of squares stay free.</summary>
public sealed class Plazas(CityMesh mesh, CityMesh props, RoadNetwork network, WorldPlan plan, Greenery greenery, Random dice)
{
    const float Spacing = 13, FromEdge = 5, Rim = 15;

    static readonly Facing Stone = Facing.Plain(0xD5CAB4), Wood = Facing.Plain(0x9A6C42);

    public void Build()
    {
        foreach (var (area, style, _) in network.Blocks)
            if (style is BlockStyle.Promenade or BlockStyle.Square && Clipper.Area(area) > 900) Furnish(area, style == BlockStyle.Square);
    }

    void Furnish(PathsD area, bool isSquare)
    {
        PathsD room = area.Grow(-FromEdge), middle = isSquare ? area.Grow(-Rim) : [];
        var b = Clipper.GetBounds(area);
        for (float z = b.Top() + FromEdge + 1; z < b.Bottom(); z += Spacing)
            for (float x = b.Left() + FromEdge + 1; x < b.Right(); x += Spacing)
            {
                var p = new Vector2(x, z);
                if (!room.Contains(p) || middle.Contains(p) || plan.Anchors.Any(a => Vector2.Distance(a.Position, p) < (PlaceKinds.IsSight(a) ? 24 : 10))) continue;
                float chance = dice.NextSingle();
                if (chance < 0.06f) Kiosk(p);
                else if (chance < 0.8f) Bed(p, isSquare);
            }
    }

    void Bed(Vector2 p, bool isSquare)
    {
        var foot = mesh.On(p, RoadSizes.KerbHeight);
        var pen = new PropPen(mesh, foot);
        pen.Box(0, 0, 0, 4.4f, 0.42f, 4.4f, Stone);
        pen.Box(0, 0.42f, 0, 3.8f, 0.04f, 3.8f, new Facing(Matter.Grass, Facing.Rgb(0x626D45)));
        if (isSquare) greenery.Tree(foot, 6 + 1.5f * dice.NextSingle()); else greenery.Palm(foot, 7 + 3 * dice.NextSingle());
        var bench = new PropPen(props, foot);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) bench.Box(0, 0.42f, side * 2.1f, 3, 0.06f, 0.5f, Wood);
    }

    void Kiosk(Vector2 p)
    {
        int[] colours = [0x2F6B6B, 0xB8412F, 0xE2C27A, 0x3E5C8A];
        var paint = Facing.Plain(colours[dice.Next(4)]);
        var pen = new PropPen(mesh, mesh.On(p, RoadSizes.KerbHeight));
        pen.Lathe(0, 0, 8, Facing.Plain(0xF2EAD8), (1.9f, 0), (1.9f, 1), (0, 1));
        pen.Lathe(0, 0, 8, Facing.Plain(0xFFE2A8, 0.5f, 1.4f), (1.7f, 1), (1.7f, 2.4f));
        pen.Lathe(0, 0, 8, paint, (2.8f, 2.4f), (1.8f, 3), (0.2f, 4), (0, 4.3f));
    }
}
