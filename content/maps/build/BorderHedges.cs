using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>High hedges along the borders of a world: what one sees behind them has no ground.</summary>
public static class BorderHedges
{
    const float Inside = 4, Piece = 9.6f, High = 10;

    public static void Build(Site site)
    {
        if (!site.Plan.IsFenced) return;
        var half = site.Plan.Size / 2 - new Vector2(Inside);
        Vector2[] corners = [-half, new(half.X, -half.Y), half, new(-half.X, half.Y)];
        for (int side = 0; side < 4; side++)
        {
            Vector2 from = corners[side], to = corners[(side + 1) % 4], along = Vector2.Normalize(to - from);
            for (float s = 0; s < Vector2.Distance(from, to); s += Piece)
            {
                Vector2 a = from + along * s, b = a + along * Piece, middle = (a + b) / 2;
                if (!site.Plan.IsLand(a) || !site.Plan.IsLand(b)) continue;
                float ground = site.Mesh.Ground(middle);
                site.Props.Row(Fences.Hedge, site.Mesh.On(a, RoadSizes.KerbHeight), site.Mesh.On(b, RoadSizes.KerbHeight), 2.4f, 0x4C6838);
                // Whatever flies over the hedge meets a wall, too.
                site.Block(middle, MathF.Atan2(along.X, along.Y), 0.8f, Piece, ground - 4, ground + High);
                if (site.Dice.Next(2) == 0)
                    site.Props.Plant(site.Dice.Next(3) == 0 ? TreeKind.Pine : TreeKind.Plane, site.Mesh.On(middle + new Vector2(-along.Y, along.X) * 2.5f, RoadSizes.KerbHeight),
                        6 + 4 * site.Dice.NextSingle(), site.Dice);
            }
        }
    }
}
