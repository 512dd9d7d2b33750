using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>One of each thing to play with, again and again over the green, with trees between them.</summary>
public sealed class Playgrounds(Site site)
{
    const float Apart = 13;

    public void Furnish(PathsD area)
    {
        var room = area.Grow(-6);
        if (room.Count == 0) return;
        var b = Clipper.GetBounds(room);
        int number = 0;
        for (float z = b.Top() + 4; z < b.Bottom(); z += Apart)
            for (float x = b.Left() + 4; x < b.Right(); x += Apart, number++)
            {
                var p = new Vector2(x + 2 * site.Dice.NextSingle(), z + 2 * site.Dice.NextSingle());
                if (!room.Contains(p) || site.Plan.Anchors.Any(place => Vector2.Distance(place.Position, p) < 14)) continue;
                var foot = site.Mesh.On(p, RoadSizes.KerbHeight);
                switch (number % 5)
                {
                    case 0 or 2: site.Props.Add(PlayThings.All[site.Dice.Next(PlayThings.All.Length)], foot, site.Dice.Next(4) * MathF.PI / 2); break;
                    case 1: site.Props.Plant(TreeKind.Plane, foot, 6 + 3 * site.Dice.NextSingle(), site.Dice); break;
                    case 3: site.Props.Add(StreetThings.Bench, foot, site.Dice.Next(4) * MathF.PI / 2); break;
                    default: site.Props.Plant(TreeKind.Bush, foot, 1 + site.Dice.NextSingle(), site.Dice); break;
                }
            }
    }
}
