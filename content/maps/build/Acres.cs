using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Fields in long strips. Some end at a hedge or a dry wall, and where the corn is cut lie bales.</summary>
public sealed class Acres(Site site)
{
    const float Narrow = 34, Wide = 66, HedgePiece = 2.4f;

    public void Sow(Blocks blocks, PathsD area)
    {
        var dice = site.Dice;
        var bounds = Clipper.GetBounds(area);
        bool lengthwise = bounds.Width > bounds.Height;
        var crops = lengthwise ? Paving.Crops : Paving.Across;
        float from = lengthwise ? bounds.Top() : bounds.Left(), to = lengthwise ? bounds.Bottom() : bounds.Right();
        for (int last = -1; from < to;)
        {
            float next = from + float.Lerp(Narrow, Wide, dice.NextSingle());
            int crop = dice.Next(crops.Length);
            if (crop == last) crop = (crop + 1) % crops.Length;
            last = crop;
            var strip = area.Within(Polygons.Area(lengthwise ? Draft.Box(bounds.Left() - 1, from, bounds.Right() + 1, next)
                : Draft.Box(from, bounds.Top() - 1, next, bounds.Bottom() + 1)));
            blocks.Floor(strip, crops[crop]);
            if (Paving.Crops[crop] == Paving.Stubble) blocks.Rows(strip, 17, 23, foot => site.Props.Add(CountryThings.Bale, foot, 3 * dice.NextSingle()));
            int border = dice.Next(5);
            if (border < 3) Border(area, lengthwise, next, isWall: border == 2);
            from = next;
        }
    }

    /// <summary>Along the border of two strips, with gaps for tractors.</summary>
    void Border(PathsD area, bool lengthwise, float at, bool isWall)
    {
        var bounds = Clipper.GetBounds(area);
        Vector2[][] room = [.. area.Grow(-7).Select(path => path.ToVectors())];
        float end = lengthwise ? bounds.Right() : bounds.Bottom();
        for (float s = lengthwise ? bounds.Left() : bounds.Top(); s < end; s += HedgePiece)
        {
            Vector2 a = lengthwise ? new(s, at) : new(at, s), b = lengthwise ? new(s + HedgePiece, at) : new(at, s + HedgePiece);
            if ((int)(s / 60) % 5 == 2 || !Lines.Encloses(room, a) || !Lines.Encloses(room, b)) continue;
            Vector3 from = site.Mesh.On(a, RoadSizes.KerbHeight), to = site.Mesh.On(b, RoadSizes.KerbHeight);
            if (isWall) site.Props.Row(Fences.DryWall, from, to, 1.2f);
            else site.Props.Row(Fences.Hedge, from, to, HedgePiece, 0x55733F);
            // Trees grow up in a hedge, but beside a wall.
            var foot = isWall ? a + 1.6f * (lengthwise ? Vector2.UnitY : Vector2.UnitX) : a;
            if (site.Dice.Next(14) == 0) site.Props.Plant(TreeKind.Plane, site.Mesh.On(foot, RoadSizes.KerbHeight), 6 + 3 * site.Dice.NextSingle(), site.Dice);
        }
    }
}
