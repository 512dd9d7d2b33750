using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Trees in beds, kiosks and cafés on wide paved ground; hand-set places and the middle of squares stay free.</summary>
public sealed class Plazas(Site site)
{
    const float Spacing = 13, FromEdge = 5, Rim = 15;

    readonly Random dice = site.Dice;

    public void Furnish(PathsD area, bool isSquare)
    {
        if (isSquare && Clipper.Area(area) <= 900) return;
        PathsD room = area.Grow(-FromEdge), middle = isSquare ? area.Grow(-Rim) : [];
        var b = Clipper.GetBounds(area);
        for (float z = b.Top() + FromEdge + 1; z < b.Bottom(); z += Spacing)
            for (float x = b.Left() + FromEdge + 1; x < b.Right(); x += Spacing)
            {
                var p = new Vector2(x, z);
                if (!room.Contains(p) || middle.Contains(p) || site.Plan.Anchors.Any(a => Vector2.Distance(a.Position, p) < (PlaceKinds.IsSight(a) ? 24 : 10))) continue;
                var foot = site.Mesh.On(p, RoadSizes.KerbHeight);
                switch (dice.NextSingle())
                {
                    case < 0.05f: site.Props.Add(StreetThings.Kiosk, foot, dice.NextSingle() * 6, 1, ((int[])[0x2F6B6B, 0xB8412F, 0xE2C27A, 0x3E5C8A])[dice.Next(4)]); break;
                    case < 0.13f: for (int i = 0; i < 4; i++) site.Props.Add(StreetThings.Cafe, foot + new Vector3(i % 2 * 3.4f - 1.7f, 0, i / 2 * 3.4f - 1.7f), i, 1, 0xF0ECE0); break;
                    case < 0.8f:
                        site.Props.Add(StreetThings.Bed, foot);
                        if (isSquare) site.Props.Plant(TreeKind.Plane, foot, 6 + 1.5f * dice.NextSingle(), dice); else site.Props.Plant(TreeKind.Palm, foot, 7 + 3 * dice.NextSingle(), dice);
                        break;
                }
            }
    }
}
