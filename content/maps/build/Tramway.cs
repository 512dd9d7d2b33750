using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Rails with a slot for the cable between them, up and down the hills, and cars that wait on their turntables.</summary>
public static class Tramway
{
    /// <summary>Written on the cars.</summary>
    public const string Name = "HILL & BAY";

    const float Gauge = 0.54f, BesideMiddle = 1.6f, Above = 0.014f, Step = 5, Disc = 5.4f, Merge = 16, Aside = 6.6f;

    static readonly Facing Rail = Facing.Plain(0x4C5054, 0.6f), Slot = Facing.Plain(0x2B2D30), Bed = Facing.Plain(0x8D8A84), Plate = Facing.Plain(0x6A6E70, 0.35f),
        Rim = Facing.Plain(0xB9AF9C);

    public static void Build(Site site)
    {
        foreach (var line in site.Plan.Rails)
        {
            foreach (int track in (ReadOnlySpan<int>)[-1, 1]) Track(site, line, track * BesideMiddle);
            Turntable(site, line[0], Vector2.Normalize(line[1] - line[0]));
            Turntable(site, line[^1], Vector2.Normalize(line[^2] - line[^1]));
        }
    }

    /// <summary>Two tracks become one before they end.</summary>
    static void Track(Site site, Vector2[] line, float beside)
    {
        float length = Lines.Length(line);
        for (float at = Disc; at < length - Disc - 0.1f;)
        {
            float end = MathF.Min(at + (MathF.Min(at, length - at) < Disc + Merge + Step ? 1 : Step), length - Disc);
            bool paved = IsPaved(site, Lines.At(line, at).Position), ends = IsPaved(site, Lines.At(line, end).Position);
            // Nobody looks for the very stone.
            if (paved != ends) end = MathF.Min(at + 0.25f, end);
            float up = Above + (paved ? RoadSizes.KerbHeight : 0);
            if (paved) Strip(0, 2 * Gauge + 0.5f, Bed, up - 0.006f);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1]) Strip(side * Gauge, 0.08f, Rail, up);
            Strip(0, 0.05f, Slot, up);
            at = end;

            void Strip(float off, float wide, Facing facing, float above) => site.Detail.Quad(site.Mesh.On(Place(at, off - wide / 2), above), site.Mesh.On(Place(at, off + wide / 2), above),
                site.Mesh.On(Place(end, off + wide / 2), above), site.Mesh.On(Place(end, off - wide / 2), above), facing);
        }

        Vector2 Place(float along, float off)
        {
            var (middle, ahead) = Lines.At(line, along);
            float apart = Math.Clamp((MathF.Min(along, length - along) - Disc) / Merge, 0, 1);
            return middle + new Vector2(ahead.Y, -ahead.X) * (beside * apart * apart * (3 - 2 * apart) + off);
        }
    }

    /// <summary>Squares and pavements lie a kerb higher than roads.</summary>
    static bool IsPaved(Site site, Vector2 p)
    {
        foreach (var edge in site.Network.Layout.Graph.Edges)
            if (Lines.Nearest(edge.Path, p).Away < RoadSizes.HalfWidth(edge)) return false;
        return true;
    }

    /// <summary>Where the car is turned by hand, it waits for its next ride.</summary>
    static void Turntable(Site site, Vector2 middle, Vector2 towards)
    {
        var foot = site.Mesh.On(middle, RoadSizes.KerbHeight);
        float heading = MathF.Atan2(towards.X, towards.Y);
        // Only the car stands in the way.
        var pen = new PropPen(site.Mesh, foot, heading);
        pen.Lathe(0, 0, 24, Rim, (Disc + 0.3f, 0), (Disc + 0.3f, 0.03f), (Disc, 0.03f));
        pen.Lathe(0, 0, 24, Plate, (Disc, 0.03f), (0, 0.035f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1]) pen.Box(side * Gauge, 0.03f, 0, 0.08f, 0.03f, 2 * Disc - 0.4f, Rail);
        CableCar.Draw(pen, new PropPen(site.Trim, foot, heading), Facing.Picture(CellRow.Sign, 0, Color.White, 1) with { P2 = site.Signs.Variant(Name) });
        site.Block(middle, heading, 2.4f, 8.6f, foot.Y, foot.Y + 3);
        site.Lamps.Add(new(site.Mesh.On(middle, 2.4f), new(0.9f, 0.7f, 0.42f), 6, Halo: false));
        Put(StreetThings.Shelter, Aside, 0, -1);
        Put(StreetThings.Bin, Aside, 3, 0);
        foreach (int end in (ReadOnlySpan<int>)[-1, 1])
        {
            Put(StreetThings.Bench, -Aside, end * 1.6f, 1);
            Put(StreetThings.Tub, -Aside, end * 3.4f, 0, 0xF0B840);
            Put(StreetLights.Lantern, end * Aside, end * 5, 0);
        }

        void Put(PropKind kind, float right, float ahead, int turns, int tint = 0xFFFFFF) =>
            site.Props.Add(kind, site.Mesh.On(middle + new Vector2(towards.Y, -towards.X) * right + towards * ahead, RoadSizes.KerbHeight), heading + turns * MathF.PI / 2, 1, tint);
    }
}
