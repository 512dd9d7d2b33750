using System.Numerics;
using Clipper2Lib;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Stalls in small groups back to back, with ways between them that one can drive through, and a broad one in the middle.</summary>
public sealed class Market(Site site)
{
    const float Apart = 3.7f, Deep = 5, Across = 15.4f, Rows = 13.4f, FromEdge = 7, Broad = 6;
    const int Abreast = 3;
    static readonly int[] canvases = [0xC0392B, 0x2E6E8E, 0x3F7F4F, 0xD08A2E, 0x7A4A6A], shades = [0xE88AA0, 0x6FB6C8, 0xF0C048],
        hulls = [0xF5F4F0, 0x20344E, 0x8C2F28, 0x3E7A5A];

    readonly Random dice = site.Dice;

    public void Furnish(PathsD area)
    {
        var room = area.Grow(1 - FromEdge);
        var b = Clipper.GetBounds(area);
        int columns = Count((b.Width - Broad) / 2, Across), rows = Count(b.Height - 2 * FromEdge, Rows);
        Vector2 middle = new((float)(b.left + b.right) / 2, (float)(b.top + b.bottom) / 2);
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < 2 * columns; column++)
            {
                float x = (column - columns + 0.5f) * Across, z = (row - (rows - 1) / 2f) * Rows;
                var place = middle + new Vector2(x + MathF.Sign(x) * Broad / 2, z);
                if ((column + 2 * row) % 4 == 2) Rest(place, room);
                else Stalls(place, room, column + row);
            }
        foreach (var (from, to, outwards) in site.Network.Quays()) Boats(from, to, outwards, area);

        static int Count(double length, float each) => Math.Max(1, (int)(length / each + 0.5));
    }

    void Stalls(Vector2 middle, PathsD room, int trade)
    {
        foreach (int side in (ReadOnlySpan<int>)[1, -1])
            for (int i = 0; i < Abreast; i++)
            {
                var p = middle + new Vector2((i - (Abreast - 1) / 2f) * Apart, side * Deep / 4);
                if (dice.NextSingle() < 0.1f || !IsFree(p, room)) continue;
                // Neighbours sell something else.
                var kind = MarketThings.Stalls[(trade * 2 + i + (side > 0 ? 0 : 3)) % MarketThings.Stalls.Length];
                site.Props.Add(kind, Ground(p), side > 0 ? 0 : MathF.PI, 1, canvases[(trade + i * 2 + (side > 0 ? 0 : 1)) % canvases.Length]);
            }
    }

    /// <summary>Ice cream, tables, and a bench in the shade.</summary>
    void Rest(Vector2 middle, PathsD room)
    {
        Put(MarketThings.IceCart, new(-4.5f, 0), 0.4f, shades[dice.Next(shades.Length)]);
        Put(StreetThings.Cafe, new(0, -1.9f), 1, 0xF0ECE0);
        Put(StreetThings.Cafe, new(0.6f, 1.9f), 2, 0xF0ECE0);
        Put(StreetThings.Bench, new(4.6f, 0.9f), 0, 0xFFFFFF);
        Put(StreetThings.Bin, new(6.2f, 0.9f), 0, 0xFFFFFF);

        void Put(PropKind kind, Vector2 aside, float heading, int tint)
        {
            if (IsFree(middle + aside, room)) site.Props.Add(kind, Ground(middle + aside), heading, 1, tint);
        }
    }

    /// <summary>Where a market lies at the water, fishermen bring their catch to it.</summary>
    void Boats(Vector2 from, Vector2 to, Vector2 outwards, PathsD area)
    {
        const float each = 12, berth = 2.7f, yard = 7.5f;
        var along = Vector2.Normalize(to - from);
        for (float s = each; s < Vector2.Distance(from, to) - each / 2; s += each)
        {
            var edge = from + along * s;
            if (!area.Contains(edge - outwards * yard)) continue;
            if (dice.Next(3) > 0)
                site.Props.Add(dice.Next(3) == 0 ? PortThings.Yacht : PortThings.Trawler, CityMesh.Up(edge + outwards * berth, WorldPlan.WaterLevel),
                    MathF.Atan2(along.X, along.Y) + dice.Next(2) * MathF.PI, 1, hulls[dice.Next(hulls.Length)]);
            if (dice.Next(3) == 0) site.Props.Add(dice.Next(2) == 0 ? HarbourThings.Boxes : HarbourThings.Nets, Ground(edge - outwards * yard), dice.NextSingle(), 1, hulls[dice.Next(hulls.Length)]);
        }
    }

    bool IsFree(Vector2 p, PathsD room) => room.Contains(p) && site.Plan.Anchors.All(a => Vector2.Distance(a.Position, p) > 12);

    Vector3 Ground(Vector2 p) => site.Mesh.On(p, RoadSizes.KerbHeight);
}
