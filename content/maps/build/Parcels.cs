using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Parts all open land along gently bent lines, on which hedges, old trees and the ways of farmers lie. The shader knows the same lines, and gives each piece a green of its own.</summary>
/// <param name="ploughed">Whether something is sown here: then no wood stands in the corners.</param>
sealed class Parcels(Site site, PathsD area, bool ploughed)
{
    public const float Wide = 150, Deep = 95;

    /// <summary>Metres between two pieces of a hedge, and what it keeps free beside other land.</summary>
    const float Piece = 5, Beside = 2, FromPlaces = 18;

    readonly Vector2[][] room = [.. area.Grow(-Beside).Select(path => path.ToVectors())];
    readonly Random dice = new(site.Plan.Seed);

    /// <summary>How far the lines leave the straight way.</summary>
    static float Bend(float at) => 7 * MathF.Sin(0.0125f * at) + 3.5f * MathF.Sin(0.031f * at + 1);

    static float Column(int column, int row) => Wide * (column - 0.618f * row + MathF.Floor(0.618f * row));

    /// <summary>Where the left side of a piece meets a line across all of them.</summary>
    static Vector2 Corner(int column, int row, int line)
    {
        Vector2 first = new(Column(column, row), Deep * line), p = first;
        for (int i = 0; i < 5; i++) p = first + new Vector2(Bend(p.Y), Bend(p.X));
        return p;
    }

    /// <summary>Metres from a place to the next line.</summary>
    public static float ToBorder(Vector2 p)
    {
        float row = (p.Y - Bend(p.X)) / Deep, column = (p.X - Bend(p.Y)) / Wide + 0.618f * MathF.Floor(row) - MathF.Floor(0.618f * MathF.Floor(row));
        return MathF.Min(Deep * (0.5f - MathF.Abs(row - MathF.Floor(row) - 0.5f)), Wide * (0.5f - MathF.Abs(column - MathF.Floor(column) - 0.5f)));
    }

    static Vector2[] South(int column, int row) => Along(Corner(column, row, row).X, Corner(column + 1, row, row).X, x => new(x, Deep * row + Bend(x)));
    static Vector2[] North(int column, int row) => Along(Corner(column, row, row + 1).X, Corner(column + 1, row, row + 1).X, x => new(x, Deep * (row + 1) + Bend(x)));
    static Vector2[] West(int column, int row) => Along(Corner(column, row, row).Y, Corner(column, row, row + 1).Y, z => new(Column(column, row) + Bend(z), z));

    static Vector2[] Along(float from, float to, Func<float, Vector2> at)
    {
        const float step = 12;
        int parts = Math.Max(1, (int)((to - from) / step));
        return [.. Enumerable.Range(0, parts + 1).Select(i => at(float.Lerp(from, to, i / (float)parts)))];
    }

    /// <summary>Between 0 and 1, the same on every machine.</summary>
    static float Chance(int column, int row, int layer) => 0.5f + 0.5f * Worn.At(new(column, row), 1, 60 + layer);

    /// <summary>Every third line is a way for tractors, from road to road.</summary>
    static bool IsWay(int row) => (row % 3 + 3) % 3 == 1;

    static IEnumerable<(int Column, int Row)> In(PathsD area)
    {
        const float slack = 12;
        var b = Clipper.GetBounds(area);
        for (int row = (int)MathF.Floor((b.Top() - slack) / Deep); row * Deep < b.Bottom() + slack; row++)
            for (int column = (int)MathF.Floor((b.Left() - slack) / Wide); Column(column, row) < b.Right() + slack; column++) yield return (column, row);
    }

    /// <summary>The pieces of an area, each with a number that its neighbours don't have.</summary>
    public static IEnumerable<(PathsD Piece, int Number)> Of(PathsD area)
    {
        foreach (var (column, row) in In(area))
            if (area.Within(Polygons.Area([.. South(column, row), .. West(column + 1, row), .. North(column, row).Reverse(), .. West(column, row).Reverse()])) is { Count: > 0 } piece)
                yield return (piece, 2 * column + 3 * row + (Chance(column, row, 0) > 0.8f ? 1 : 0));
    }

    public void Grow()
    {
        if (room.Length == 0) return;
        foreach (var (column, row) in In(area))
        {
            if (!IsWay(row)) Border(South(column, row), Chance(column, row, 1));
            Border(West(column, row), Chance(column, row, 2));
            var corner = Corner(column, row, row);
            float chance = Chance(column, row, 3);
            if (!ploughed && chance < 0.3f) Copse(corner + new Vector2(12, 14), 13 + 16 * Chance(column, row, 4));
            else if (chance > 0.6f && IsFree(corner + new Vector2(3), 3)) Tree(corner + new Vector2(3), 9.5f + 2.5f * dice.NextSingle());
        }
        if (!ploughed) Allotments();
        foreach (int row in In(area).Select(cell => cell.Row).Distinct().Where(IsWay)) Way(row);
    }

    /// <summary>Towns thin out through sheds and vegetable gardens.</summary>
    void Allotments()
    {
        const float each = 15, near = 24, far = 46, room = 6.5f, street = 70;
        var b = Clipper.GetBounds(area);
        for (float z = b.Top(); z < b.Bottom(); z += each)
            for (float x = b.Left(); x < b.Right(); x += each)
            {
                Vector2 p = new(x + 2 * dice.NextSingle(), z + 2 * dice.NextSingle());
                float chance = dice.NextSingle();
                if (chance > 0.6f || !IsFree(p, room)) continue;
                foreach (var way in (ReadOnlySpan<Vector2>)[Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY])
                    if (site.Network.QuarterAt(p + (chance < 0.2f ? far : near) * way) is GardenQuarter && site.Network.Strips.Any(strip => Lines.Nearest(strip.Path, p).Away < street)) { Allotment(p, way); break; }
            }
    }

    void Allotment(Vector2 p, Vector2 way)
    {
        const float half = 6, piece = 2.4f;
        Vector2 right = new(way.Y, -way.X);
        float heading = MathF.Atan2(way.X, way.Y);
        Vector2 At(float x, float y) => p + x * right + y * way;
        site.Props.Add(YardThings.Shed, On(At(3, -3.6f)), heading);
        site.Props.Add(YardThings.Vegetables, On(At(-2.6f, 1.6f)), heading);
        for (int i = dice.Next(3); i > 0; i--) site.Props.Plant(TreeKind.Orange, On(At(6.4f - 3.4f * i, 4)), 2.8f + dice.NextSingle(), dice);
        Vector2[] corners = [At(-half, half - piece), At(-half, -half), At(half, -half), At(half, half), At(-half, half)];
        var fence = dice.Next(2) == 0 ? Fences.Hedge : CountryThings.Paddock;
        for (int i = 1; i < corners.Length; i++) site.Props.Row(fence, On(corners[i - 1]), On(corners[i]), piece, 0x55733F);
    }

    bool IsFree(Vector2 p, float beside = 0)
    {
        if (!Lines.Encloses(room, p) || site.Mesh.Ground(p) < WorldPlan.WaterLevel + 1.5f || site.Mesh.Slope(p).Y < 0.9f || site.Network.Layout.IsDrive(p)) return false;
        if (site.Plan.Anchors.Any(place => Vector2.Distance(place.Position, p) < FromPlaces) || Landmarks.IsFestive(site.Plan, p, 4)) return false;
        return beside == 0 || Lines.Encloses(room, p + new Vector2(beside, 0)) && Lines.Encloses(room, p - new Vector2(beside, 0)) && Lines.Encloses(room, p + new Vector2(0, beside)) && Lines.Encloses(room, p - new Vector2(0, beside));
    }

    Vector3 On(Vector2 p, float above = 0) => site.Mesh.On(p, RoadSizes.KerbHeight + above);

    void Tree(Vector2 p, float high) => site.Props.Plant(TreeKind.Plane, On(p), high, dice);

    /// <summary>A hedge that nobody has cut for years, a row of trees, or a ditch; with one gate.</summary>
    void Border(Vector2[] line, float kind)
    {
        const float hedge = 0.62f, trees = 0.74f, gate = 4, ends = 3;
        if (kind > trees)
        {
            Ditch(line, new((int)(1000 * kind)));
            return;
        }
        float length = Lines.Length(line), at = length * (0.25f + 0.5f * dice.NextSingle());
        if (kind > hedge)
        {
            for (float s = 8; s < length - 8; s += 13)
                if (Lines.At(line, s).Position is var p && IsFree(p, 2)) Tree(p, 7 + 2.5f * dice.NextSingle());
            return;
        }
        for (float s = ends; s < length - ends; s += Piece)
        {
            Vector2 a = Lines.At(line, s).Position, b = Lines.At(line, s + Piece).Position;
            if (MathF.Abs(s + Piece / 2 - at) < gate || !IsFree(a) || !IsFree(b)) continue;
            site.Props.Hedge(On(a), On(b), dice);
            // Now and then one shoot has grown up.
            if (dice.Next(7) == 0) Tree((a + b) / 2, 5.5f + 4 * dice.NextSingle());
        }
    }

    /// <summary>Scrub stands along the water, wherever nobody has cut it, and now and then something taller.</summary>
    void Ditch(Vector2[] line, Random own)
    {
        const float shortest = 3, longest = 21, end = 6;
        for (float s = end; s < Lines.Length(line) - end; s += shortest + longest * own.NextSingle() * own.NextSingle())
        {
            var (at, forward) = Lines.At(line, s);
            var p = at + (own.Next(2) * 2 - 1) * (0.9f + own.NextSingle()) * new Vector2(forward.Y, -forward.X);
            if (!IsFree(p, 1)) continue;
            if (own.Next(9) == 0) site.Props.Plant(TreeKind.Plane, On(p), 5 + 3 * own.NextSingle(), own);
            else site.Props.Plant(TreeKind.Scrub, On(p, -0.1f), 0.8f + 1.1f * own.NextSingle(), own);
        }
    }

    /// <summary>A small wood: tall in its middle, with bushes round its rim.</summary>
    void Copse(Vector2 middle, float half)
    {
        const float each = 30, apart = 2.7f;
        if (!IsFree(middle)) return;
        int count = (int)(half * half * MathF.PI / each);
        var kind = dice.Next(4) == 0 ? TreeKind.Spruce : TreeKind.Plane;
        // Longer than wide, and nowhere round.
        float turn = 6 * dice.NextSingle(), slim = 0.6f + 0.3f * dice.NextSingle();
        Vector2 long_ = new(MathF.Cos(turn), MathF.Sin(turn)), across = slim * new Vector2(-long_.Y, long_.X);
        Vector2 At(float away, float angle) => middle + away * half * (1 + 0.16f * MathF.Sin(3 * angle + turn)) * (MathF.Cos(angle) * long_ + MathF.Sin(angle) * across);
        for (int i = 0; i < count; i++)
            if (MathF.Sqrt((i + 0.5f) / count) is var away && At(away, 2.4f * i) is var p && IsFree(p, 3))
                site.Props.Plant(kind, On(p), (kind == TreeKind.Spruce ? 13 : 11) - 4 * away * away + 2 * dice.NextSingle(), dice, inWood: true);
        for (float angle = 0; angle < MathF.Tau; angle += apart / half)
            if (At(1.1f + 0.1f * dice.NextSingle(), angle) is var p && dice.Next(6) > 0 && IsFree(p))
                site.Props.Plant(TreeKind.Scrub, On(p, -0.1f), 1.2f + 1.1f * dice.NextSingle(), dice);
    }

    /// <summary>Two ruts with grass between them, wherever they lead from one road to another.</summary>
    void Way(int row)
    {
        const float step = 4, shortest = 60, toRoad = 9;
        var b = Clipper.GetBounds(area);
        List<Vector2> line = [];
        for (float x = b.Left(); x < b.Right() + step; x += step)
        {
            Vector2 p = new(x, Deep * row + Bend(x));
            if (IsFree(p)) { line.Add(p); continue; }
            if (line.Count * step > shortest && Meets(line[0], -1) is { } from && Meets(line[^1], 1) is { } to) LooseGround.Ruts(site, [from, .. line, to]);
            line.Clear();
        }

        // Where the asphalt begins.
        Vector2? Meets(Vector2 end, int way)
        {
            for (float off = 1; off < toRoad; off += 0.5f)
                if (new Vector2(end.X + way * off, end.Y) is var p && site.Network.Layout.Strips.Any(strip => strip.Edge.Kind.IsRural() && Lines.Nearest(strip.Path, p).Away < strip.HalfWidth + 0.4f)) return p;
            return null;
        }
    }
}
