using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Stalls in small groups back to back, with ways between them that one can drive through, and a broad one in the middle.</summary>
public sealed class Market(Site site)
{
    const float Apart = 3.7f, Deep = 5, Across = 15.4f, Rows = 12.2f, FromEdge = 7, Broad = 6, Step = 6.7f;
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
        for (float z = middle.Y - (float)b.Height / 2 + FromEdge + 1; z < middle.Y + b.Height / 2 - FromEdge; z += Step) Alley(new(middle.X, z), room, (int)((z - b.top) / Step));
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

    /// <summary>Down the middle of the broad way: seats back to back, flowers and light, with flags from the stalls on one side to those on the other.</summary>
    void Alley(Vector2 at, PathsD room, int number)
    {
        const float aside = 5.2f;
        if (!IsFree(at, room)) return;
        if (number % 2 == 0)
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) site.Props.Add(StreetThings.Bench, Ground(at + new Vector2(side * 0.36f, 0)), side * MathF.PI / 2);
            site.Props.Add(StreetThings.Bin, Ground(at + new Vector2(0, 1.5f)));
        }
        else
        {
            site.Props.Add(StreetLights.Lantern, Ground(at));
            foreach (int end in (ReadOnlySpan<int>)[-1, 1]) site.Props.Add(StreetThings.Tub, Ground(at + new Vector2(0, end * 1.1f)), 0, 1, 0xE0484A);
        }
        Vector2 left = at + new Vector2(-aside, 0), right = at + new Vector2(aside, 0), next = at + new Vector2(number % 2 == 0 ? aside : -aside, Step);
        site.Props.Add(FestivalThings.Pole, Ground(number % 2 == 0 ? left : right));
        if (room.Contains(next)) Flags(number % 2 == 0 ? left : right, next);

        void Flags(Vector2 from, Vector2 to) =>
            site.Props.Hang(Ground(from) + FestivalThings.PoleHeight * Vector3.UnitY, Ground(to) + FestivalThings.PoleHeight * Vector3.UnitY, 0.5f, _ => FestivalThings.Pennants);
    }

    /// <summary>Ice cream, tables, and a bench in the shade.</summary>
    void Rest(Vector2 middle, PathsD room)
    {
        Put(MarketThings.IceCart, new(-4.5f, 0), 0.4f, shades[dice.Next(shades.Length)]);
        int shade = shades[dice.Next(shades.Length)];
        for (int i = 0; i < 4; i++) Put(StreetThings.Cafe, new(i % 2 * 3.2f - 1.7f, i / 2 * 3.6f - 1.8f), i, i % 3 == 0 ? 0xF0ECE0 : shade);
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
            var inland = Ground(edge - outwards * yard);
            float heading = MathF.Atan2(outwards.X, outwards.Y);
            switch (dice.Next(8))
            {
                case 0 or 1: site.Props.Add(HarbourThings.Boxes, inland, heading, 1, hulls[dice.Next(1, hulls.Length)]); break;
                case 2: site.Props.Add(HarbourThings.Nets, inland, heading); break;
                case 3: site.Props.Add(CycleThings.Stand, inland, heading); break;
                case 4: site.Props.Add(StreetThings.Advert, inland, 6 * dice.NextSingle()); break;
                case 5 or 6:
                    int shade = shades[dice.Next(shades.Length)];
                    foreach (int side in (ReadOnlySpan<int>)[-1, 1]) site.Props.Add(StreetThings.Cafe, Ground(edge - outwards * (yard + 0.5f) + along * side * 1.7f), side, 1, shade);
                    break;
            }
        }
    }

    bool IsFree(Vector2 p, PathsD room) => room.Contains(p) && site.Plan.Anchors.All(a => Vector2.Distance(a.Position, p) > 12);

    Vector3 Ground(Vector2 p) => site.Mesh.On(p, RoadSizes.KerbHeight);
}
