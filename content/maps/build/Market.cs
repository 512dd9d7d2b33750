using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Rows of stalls back to back, with ways between them that one can drive through.</summary>
public sealed class Market(Site site)
{
    const float Width = 3.3f, Deep = 5.1f, Way = 7.1f, FromEdge = 6;
    static readonly int[] canvases = [0xC0392B, 0x2E6E8E, 0x3F7F4F, 0xD08A2E];

    public void Furnish(PathsD area)
    {
        var dice = site.Dice;
        var room = area.Grow(-FromEdge);
        var b = Clipper.GetBounds(area);
        for (float z = b.Top() + FromEdge; z < b.Bottom(); z += Deep + Way)
            for (float x = b.Left() + FromEdge; x < b.Right(); x += Width)
                foreach (int side in (ReadOnlySpan<int>)[1, -1])
                {
                    var p = new Vector2(x, z + side * Deep / 4);
                    // Some places stay empty, and every sixth is a way across.
                    if ((int)((x - b.Left()) / Width) % 6 == 5 || dice.NextSingle() < 0.12f || !room.Contains(p)
                        || site.Plan.Anchors.Any(a => Vector2.Distance(a.Position, p) < 12)) continue;
                    site.Props.Add(MarketThings.Stall, site.Mesh.On(p, RoadSizes.KerbHeight), side > 0 ? 0 : MathF.PI, 1,
                        canvases[dice.Next(canvases.Length)]);
                }
    }
}
