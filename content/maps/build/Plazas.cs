using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Trees in beds, kiosks and cafés on wide paved ground; hand-set places and the middle of squares stay free.</summary>
public sealed class Plazas(Site site)
{
    const float Spacing = 13, FromEdge = 5, Rim = 15, Between = 23, ToRails = 9, LeastSquare = 900, ToFountain = 70, ToSight = 42;

    readonly Random dice = site.Dice;

    /// <summary>Bands of dark stone follow the outline inwards, and others run from them to the middle.</summary>
    public void Pave(PathsD area)
    {
        const double first = 3, wide = 1.2, apart = 16;
        const int rays = 8;
        PathsD bands = [], room = area.Grow(-first, JoinType.Miter);
        for (var ring = room; ring.Count > 0; ring = ring.Grow(-apart, JoinType.Miter))
            bands = bands.Plus(ring.Minus(ring.Grow(-wide, JoinType.Miter)));
        if (Clipper.Area(area) > LeastSquare)
        {
            var b = Clipper.GetBounds(area);
            Vector2 middle = new((float)(b.left + b.right) / 2, (float)(b.top + b.bottom) / 2),
                far = new((float)(b.right - b.left), (float)(b.bottom - b.top));
            for (int i = 0; i < rays; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / rays);
                Vector2 way = Vector2.Normalize(far * new Vector2(cos, sin)), side = new Vector2(-way.Y, way.X) * (float)wide / 2;
                var end = middle + way * far.Length();
                bands = bands.Plus(Polygons.Area([middle - side, end - side, end + side, middle + side]).Within(room));
            }
        }
        site.Mesh.Floor(area.Minus(bands), Paving.Square);
        site.Mesh.Floor(bands, Paving.Setts);
    }

    /// <summary>Long walks have a frame of dark stone, and bands across it every few steps.</summary>
    public void PaveWalk(PathsD area)
    {
        const double first = 2.4, wide = 0.9;
        const float apart = 13.5f;
        PathsD room = area.Grow(-first, JoinType.Miter), bands = room.Minus(room.Grow(-wide, JoinType.Miter));
        var b = Clipper.GetBounds(room);
        bool isLevel = b.Width > b.Height;
        float from = isLevel ? b.Left() : b.Top(), length = (float)Math.Max(b.Width, b.Height);
        int parts = Math.Max(1, (int)MathF.Round(length / apart));
        for (int i = 1; i < parts; i++)
        {
            float at = from + i * length / parts, half = (float)wide / 2;
            bands = bands.Plus(Polygons.Area(isLevel ? Draft.Box(at - half, b.Top(), at + half, b.Bottom()) : Draft.Box(b.Left(), at - half, b.Right(), at + half)).Within(room));
        }
        site.Mesh.Floor(area.Minus(bands), Paving.Promenade);
        site.Mesh.Floor(bands, Paving.Setts);
    }

    public void Furnish(PathsD area, bool isSquare)
    {
        if (isSquare && Clipper.Area(area) <= LeastSquare) return;
        PathsD room = area.Grow(-FromEdge), middle = isSquare ? area.Grow(-Rim) : [], heart = isSquare ? area.Grow(-Rim - 6) : [];
        var b = Clipper.GetBounds(area);
        for (float z = b.Top() + FromEdge + 1; z < b.Bottom(); z += Spacing)
            for (float x = b.Left() + FromEdge + 1; x < b.Right(); x += Spacing)
            {
                var p = new Vector2(x, z);
                if (!room.Contains(p) || middle.Contains(p) || site.Plan.Rails.Any(line => Lines.Nearest(line, p).Away < ToRails)
                    || site.Plan.Anchors.Any(a => Vector2.Distance(a.Position, p) < (PlaceKinds.IsSight(a) ? 24 : 10))) continue;
                var foot = site.Mesh.On(p, RoadSizes.KerbHeight);
                switch (dice.NextSingle())
                {
                    case < 0.05f: site.Props.Add(StreetThings.Kiosk, foot, dice.NextSingle() * 6, 1,
                        ((int[])[0x2F6B6B, 0xB8412F, 0xE2C27A, 0x3E5C8A])[dice.Next(4)]); break;
                    case < 0.13f: for (int i = 0; i < 4; i++) site.Props.Add(StreetThings.Cafe,
                        foot + new Vector3(i % 2 * 3.4f - 1.7f, 0, i / 2 * 3.4f - 1.7f), i, 1, 0xF0ECE0); break;
                    case < 0.8f:
                        site.Props.Add(StreetThings.Bed, foot);
                        if (isSquare)
                            site.Props.Plant(TreeKind.Plane, foot, 6 + 1.5f * dice.NextSingle(), dice); else site.Props.Plant(TreeKind.Palm, foot,
                            7 + 3 * dice.NextSingle(), dice);
                        break;
                    case < 0.9f: site.Props.Add(StreetLights.Lantern, foot); break;
                }
            }
        if (isSquare) Border(area);
        // Wide squares have a fountain in their middle, and round it groves with a light and benches, stalls and places to sit.
        List<Vector2> places = [];
        for (float z = b.Top() + Rim + 8; z < b.Bottom(); z += Between)
            for (float x = b.Left() + Rim + 8; x < b.Right(); x += Between)
                if (new Vector2(x, z) is var p && heart.Contains(p)
                    && site.Plan.Anchors.All(a => Vector2.Distance(a.Position, p) > a.Kind switch {
                    "TrafficDriving" => 34, "Cathedral" => 46, "Start" => 34, _ => 16 }))
                    places.Add(p);
        Vector2 centre = new((float)(b.left + b.right) / 2, (float)(b.top + b.bottom) / 2);
        var middlemost = places.OrderBy(p => Vector2.Distance(p, centre)).Where(HasRoomForWater).Take(1).ToArray();
        for (int i = 0; i < places.Count; i++)
            if (middlemost.Contains(places[i])) Fountain(places[i]);
            else if (i % 3 == 0) Rest(places[i]);
            else if (i % 3 == 1) Stalls(places[i]);
            else Seats(places[i]);

        bool HasRoomForWater(Vector2 p) => site.Plan.Anchors.All(a => Vector2.Distance(a.Position, p) > (a.Kind == "Fountain" ? ToFountain : PlaceKinds.IsSight(a) ? ToSight : 16));
    }

    /// <summary>One after the other along the edge of a square; where there is nothing one walks in.</summary>
    static readonly PropKind?[] border = [StreetLights.Lantern, StreetThings.Tub, StreetThings.Bench, StreetThings.Tub, null, null];

    /// <summary>Light, seats and flowers tell where the square begins.</summary>
    void Border(PathsD area)
    {
        const float inside = 3.6f, apart = 4.4f, toPlace = 17, toBed = 5.4f;
        int number = 0;
        var beds = site.Props.Copies.Where(copy => copy.Model == StreetThings.Bed).Select(copy => new Vector2(copy.Position.X, copy.Position.Z)).Where(bed => area.Contains(bed)).ToArray();
        foreach (var path in area.Grow(-inside, JoinType.Miter))
            for (int i = 0; i < path.Count; i++)
            {
                Vector2 from = path[i].ToVector(), to = path[(i + 1) % path.Count].ToVector(), along = Vector2.Normalize(to - from);
                for (float s = apart; s < Vector2.Distance(from, to) - apart / 2; s += apart)
                {
                    var p = from + along * s;
                    if (border[number++ % border.Length] is not { } kind || beds.Any(bed => Vector2.Distance(bed, p) < toBed) || site.Plan.Rails.Any(line => Lines.Nearest(line, p).Away < ToRails)
                        || site.Plan.Anchors.Any(a => Vector2.Distance(a.Position, p) < toPlace)) continue;
                    // Whoever sits looks at the square.
                    site.Props.Add(kind, site.Mesh.On(p, RoadSizes.KerbHeight), MathF.Atan2(-along.Y, along.X), 1, FlowerThings.TubColours[number / 2 % FlowerThings.TubColours.Length]);
                }
            }
    }

    /// <summary>Benches look at it, with flowers between them.</summary>
    void Fountain(Vector2 middle)
    {
        foreach (var part in (PropKind[])[Fountains.Small, Fountains.Falls]) site.Props.Add(part, site.Mesh.On(middle, RoadSizes.KerbHeight));
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            var at = site.Mesh.On(middle + 7 * new Vector2(sin, cos), RoadSizes.KerbHeight);
            if (i % 2 == 0) site.Props.Add(StreetThings.Bench, at, MathF.Atan2(-sin, -cos));
            else site.Props.Add(StreetThings.Tub, at, 0, 1.3f, i % 4 == 1 ? 0xF2C040 : 0xE0484A);
        }
    }

    /// <summary>A round bed of flowers with benches that look at it from four sides, and tables beside.</summary>
    void Seats(Vector2 middle)
    {
        for (int i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 4);
            Vector2 way = new(sin, cos);
            site.Props.Add(StreetThings.Tub, site.Mesh.On(middle + 1.1f * way, RoadSizes.KerbHeight), 0, 1.2f, i % 2 == 0 ? 0xF2C040 : 0xE0484A);
            if (i % 2 == 0) site.Props.Add(StreetThings.Bench, site.Mesh.On(middle + 3.4f * way, RoadSizes.KerbHeight), MathF.Atan2(-sin, -cos));
            else site.Props.Add(StreetThings.Cafe, site.Mesh.On(middle + 6 * way, RoadSizes.KerbHeight), i, 1, 0xF0ECE0);
        }
    }

    /// <summary>Two rows that face each other, with seats and flowers in the lane between.</summary>
    void Stalls(Vector2 middle)
    {
        const float apart = 3.9f, aside = 4.4f;
        int first = dice.Next(MarketThings.Stalls.Length);
        for (int i = -1; i <= 1; i++)
        {
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                site.Props.Add(MarketThings.Stalls[(first + i + 1 + (side > 0 ? 2 : 0)) % MarketThings.Stalls.Length], On(new(i * apart, side * aside)), side > 0 ? 0 : MathF.PI, 1,
                    ((int[])[0xC0392B, 0x2E6E8E, 0xD08A2E, 0x3F7F4F])[(first + i + 1 + side + 4) % 4]);
            if (i == 0) site.Props.Add(StreetLights.Lantern, On(Vector2.Zero));
            else
            {
                site.Props.Add(StreetThings.Bench, On(new(i * 2.6f, 0)), i * MathF.PI / 2);
                site.Props.Add(StreetThings.Tub, On(new(i * 4.6f, 0)), 0, 1.1f, 0xF2C040);
            }
        }

        Vector3 On(Vector2 off) => site.Mesh.On(middle + off, RoadSizes.KerbHeight);
    }

    /// <summary>Groves all over the middle, but for where something else stands.</summary>
    public void Shade(PathsD area)
    {
        const float apart = 21, toSight = 15;
        var room = area.Grow(-Rim);
        var b = Clipper.GetBounds(area);
        for (float z = b.Top() + Rim; z < b.Bottom(); z += apart)
            for (float x = b.Left() + Rim; x < b.Right(); x += apart)
                if (new Vector2(x, z) is var p && room.Contains(p) && site.Plan.Anchors.All(a => Vector2.Distance(a.Position, p) > toSight)) Rest(p);
    }

    void Rest(Vector2 at)
    {
        var foot = site.Mesh.On(at, RoadSizes.KerbHeight);
        site.Props.Add(StreetLights.Lantern, foot);
        for (int i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2);
            Vector3 way = new(sin, 0, cos);
            if (i % 2 == 0) site.Props.Add(StreetThings.Bench, foot + way * 1.2f, i * MathF.PI / 2);
            else site.Props.Add(StreetThings.Tub, foot + way * 1.3f, 0, 1.1f, 0xE0484A);
            var bed = site.Mesh.On(at + 5.5f * new Vector2(sin + cos, cos - sin), RoadSizes.KerbHeight);
            if (site.Props.Copies.Exists(copy => copy.Model == StreetThings.Bed && Vector3.Distance(copy.Position, bed) < 6)) continue;
            site.Props.Add(StreetThings.Bed, bed);
            site.Props.Plant(TreeKind.Plane, bed, 5.5f + 1.5f * dice.NextSingle(), dice);
        }
    }
}
