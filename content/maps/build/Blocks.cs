using System.Numerics;
using Clipper2Lib;

namespace Quarv.Content;

/// <summary>Fills the land between the pavements: houses round a courtyard, or a park, a car park, a promenade.</summary>
public sealed class Blocks(Site site)
{
    const float HouseDepth = 12.5f, FromWalls = 7, WalkFrom = 6, WalkTo = 7.8f, Bough = 2.6f;

    readonly CityMesh mesh = site.Mesh;
    readonly Random dice = site.Dice;

    public Site Site => site;

    public void Fill(Block block) => block.Quarter.Build(this, block);

    public void Floor(PathsD area, Paving paving)
    {
        // What lies beside it has other corners along the border: a hair of overlap closes what would else show as dashes from afar.
        if (Array.IndexOf(Paving.Soft, paving) < 0) mesh.Floor(area.Grow(0.03, JoinType.Miter), paving);
        else site.Network.Open.Lay(mesh, area, paving);
    }

    public void PlantOrange(Vector3 foot) => site.Props.Plant(TreeKind.Orange, foot, 3.4f + 0.8f * dice.NextSingle(), dice);

    /// <summary>Each piece of a row goes on where the one before ends, so that its wires are one line over all slopes.</summary>
    public void PlantVine(Vector3 foot)
    {
        const float half = Fences.VineRow / 2;
        float from = mesh.Ground(new(foot.X, foot.Z - half)), to = mesh.Ground(new(foot.X, foot.Z + half));
        var lean = Matrix4x4.Identity with { M32 = (to - from) / Fences.VineRow };
        foot.Y += (from + to) / 2 - mesh.Ground(new(foot.X, foot.Z));
        site.Props.Add(Fences.Vines, Matrix4x4.CreateScale(0.9f + 0.2f * dice.NextSingle(), 1, Fences.VineRow) * lean * Matrix4x4.CreateTranslation(foot), 0x5E7A3C + 0x040200 * dice.Next(6));
    }

    public void Houses(PathsD block, HouseQuarter quarter, int[]? walls, bool isInner = false)
    {
        var simple = Clipper.SimplifyPaths(block, 0.9, false);
        var yard = simple.Grow(-HouseDepth, JoinType.Miter);
        var front = simple.Minus(yard);
        var houses = new List<(Vector2[] Outline, HouseStyle Style)>();
        float apart = quarter.Garden;
        foreach (var lot in apart == 0 && quarter.LongestFront < HouseDepth ? Terraces.Lots(simple, HouseDepth, quarter.LongestFront * 0.8f, dice) : Lots(simple, quarter.LongestFront))
            foreach (var footprint in Clipper.SimplifyPaths(apart > 0 ? Polygons.Area(lot.ToVectors()).Grow(-apart, JoinType.Miter)
                : front.Within([lot]), 0.15, false))
            {
                if (Clipper.Area(footprint) <= 45 || quarter.Gaps > 0 && dice.NextSingle() < quarter.Gaps) continue;
                var kind = quarter.Pick(dice);
                houses.Add((footprint.ToVectors(), walls is null || kind.Upper == CellRow.Office ? kind : kind with { Walls = walls }));
            }

        DryYards? bare = quarter.IsBare ? new(site, block) : null;
        if (bare is not null)
        {
            Vector2[][] all = [.. houses.Select(house => house.Outline)];
            houses.RemoveAll(house => !bare.IsReached(house.Outline, all));
        }
        int usualFloors = quarter.UsualFloors(dice);
        var outlines = houses.Select(h => h.Outline).ToList();
        var built = House.BuildRow(houses.Select(house =>
            new House(site, house.Style, house.Outline, simple, apart > 0 ? [] : outlines, usualFloors) { StandsFree = quarter.OnSquares }));

        if (quarter.OnSquares)
        {
            mesh.Floor(block, Paving.Square);
            int first = site.Props.Copies.Count;
            Scatter(simple.Grow(-2.5).Minus(Polygons.Area([.. outlines]).Grow(3)), 90, TreeKind.Plane, TreeKind.Orange);
            // Out of slabs no tree grows.
            foreach (var tree in site.Props.Copies.Skip(first).ToArray()) site.Props.Add(StreetThings.TreePit, tree.Position, 0, 1.2f);
            return;
        }
        if (bare is not null)
        {
            var yards = bare.Build(built);
            Floor(block.Minus(yards), quarter.Land);
            new Wilds(site).Scatter(simple.Grow(-2).Minus(Polygons.Area([.. outlines]).Grow(3)).Minus(yards.Grow(1)), 110, 0.1f, 0.08f);
            return;
        }
        var green = yard.Grow(-2);
        if (!isInner && quarter.HasCourts && Clipper.Area(yard) > 3500)
        {
            var inner = yard.Grow(-6, JoinType.Miter);
            foreach (var piece in inner.Pieces()) Houses(piece, quarter, walls, true);
            mesh.Floor(block.Minus(inner), Paving.Yard);
            return;
        }
        mesh.Floor(block.Minus(green), Paving.Yard);
        var shared = new Backyards(site).Divide(yard, outlines);
        var walk = shared.Grow(-WalkFrom).Minus(shared.Grow(-WalkTo));
        mesh.Floor(green.Minus(walk), Paving.Lawn);
        mesh.Floor(walk, Paving.Path);
        Scatter(shared.Grow(-1).Minus(walk.Grow(0.8)), 65, TreeKind.Plane, TreeKind.Plane, TreeKind.Bush);
    }

    /// <summary>Halves the block across its longer side until every lot has the width of a house.</summary>
    IEnumerable<PathD> Lots(PathsD block, float longest)
    {
        var open = new Stack<PathD>(block.Where(p => Clipper.Area(p) > 0));
        while (open.TryPop(out var lot))
        {
            var along = LongestSide(lot);
            var across = new Vector2(-along.Y, along.X);
            var (a0, a1) = Extent(lot, along);
            var (c0, c1) = Extent(lot, across);
            if (c1 - c0 > a1 - a0) (along, across, a0, a1, c0, c1) = (across, along, c0, c1, a0, a1);
            if (a1 - a0 < longest) { yield return lot; continue; }

            float cut = a0 + (a1 - a0) * (0.42f + 0.16f * dice.NextSingle());
            var half = Polygons.Area([along * (a0 - 1) + across * (c0 - 1), along * cut + across * (c0 - 1), along * cut + across * (c1 + 1),
                along * (a0 - 1) + across * (c1 + 1)]);
            PathsD whole = [lot];
            foreach (var part in whole.Within(half).Concat(whole.Minus(half))) open.Push(part);
        }
    }

    static Vector2 LongestSide(PathD lot)
    {
        var best = Vector2.UnitX;
        float longest = 0;
        for (int i = 0; i < lot.Count; i++)
        {
            var side = lot[(i + 1) % lot.Count].ToVector() - lot[i].ToVector();
            if (side.Length() > longest) (longest, best) = (side.Length(), Vector2.Normalize(side));
        }
        return best;
    }

    static (float, float) Extent(PathD lot, Vector2 axis)
    {
        var along = lot.Select(p => Vector2.Dot(p.ToVector(), axis)).ToList();
        return (along.Min(), along.Max());
    }

    /// <param name="trees">Planes, pines and bushes without any.</param>
    public void Park(PathsD area, params TreeKind[] trees)
    {
        // The islands of all roundabouts are one block.
        if (area.Select(Clipper.Area).DefaultIfEmpty().Max() < 1000)
        {
            mesh.Floor(area, Paving.Lawn);
            foreach (var ring in area.Grow(-3.4))
                // A fountain has beds of its own.
                if (!site.Plan.Anchors.Any(place => place.Kind == "Fountain" && Lines.Encloses([ring.ToVectors()], place.Position))) Shrubs([.. ring.ToVectors(), ring[0].ToVector()]);
            return;
        }
        var bounds = Clipper.GetBounds(area);
        var centre = new Vector2((float)(bounds.left + bounds.right) / 2, (float)(bounds.top + bounds.bottom) / 2);
        var path = Polygons.Circle(centre, 16).Minus(Polygons.Circle(centre, 7));
        foreach (var corner in (Vector2[])[new(bounds.Left(), bounds.Top()), new(bounds.Right(), bounds.Top()), new(bounds.Right(), bounds.Bottom()),
            new(bounds.Left(), bounds.Bottom())])
        {
            var side = Vector2.Normalize(new Vector2(centre.Y - corner.Y, corner.X - centre.X)) * 1.6f;
            path = path.Plus(Polygons.Area([corner + side, corner - side, centre - side, centre + side]).Minus(Polygons.Circle(centre, 7)));
        }
        mesh.Floor(area.Minus(path), Paving.Lawn);
        mesh.Floor(path.Within(area), Paving.Path);
        Landmarks.Fountain(site, centre);
        Scatter(area.Minus(path.Plus(Polygons.Circle(centre, 16)).Grow(2)), 75,
            trees.Length > 0 ? trees : [TreeKind.Plane, TreeKind.Plane, TreeKind.Bush, TreeKind.Pine]);
    }

    void Shrubs(Vector2[] line)
    {
        const float Apart = 1.5f;
        for (float s = 0; s < Lines.Length(line) - Apart / 2; s += Apart)
            site.Props.Plant(TreeKind.Bush, mesh.On(Lines.At(line, s).Position, RoadSizes.KerbHeight), 0.7f + 0.3f * dice.NextSingle(), dice);
    }

    /// <summary>Planted in rows along z, as fields are.</summary>
    public void Rows(PathsD area, float between, float step, Action<Vector3> plant)
    {
        var b = Clipper.GetBounds(area);
        Vector2[][] outlines = [.. area.Grow(-2).Select(p => p.ToVectors())];
        for (float x = b.Left() + 3; x < b.Right(); x += between)
            for (float z = b.Top() + 3; z < b.Bottom(); z += step)
                if (IsDry(new(x, z)) && Lines.Encloses(outlines, new(x, z - step * 0.4f)) && Lines.Encloses(outlines, new(x, z + step * 0.4f)))
                    plant(mesh.On(new(x, z), RoadSizes.KerbHeight));
    }

    bool IsDry(Vector2 p) => mesh.Ground(p) > WorldPlan.WaterLevel + 0.5f;

    /// <summary>Trees at random places, about one for each <paramref name="room"/> square metres.</summary>
    public void Scatter(PathsD area, float room, params TreeKind[] kinds) => Scatter(area, room, 0, kinds);

    /// <param name="thick">Fills the clearings of a wood.</param>
    public void Scatter(PathsD area, float room, float thick, params TreeKind[] kinds)
    {
        if (area.Count == 0) return;
        var b = Clipper.GetBounds(area);
        Vector2[][] outlines = [.. area.Select(p => p.ToVectors())], inner = [.. area.Grow(-Bough).Select(p => p.ToVectors())];
        Vector2[][] walls = [.. site.Plan.Walls.Select(wall => (Vector2[])[.. wall.Points, wall.Points[0]])];
        int tries = (int)(b.Width * b.Height / room);
        Dictionary<(int, int), List<(Vector2 At, float Wide, TreeKind Kind)>> crowns = [];
        for (int i = 0; i < tries; i++)
        {
            var p = new Vector2(b.Left() + dice.NextSingle() * (float)b.Width, b.Top() + dice.NextSingle() * (float)b.Height);
            if (!Lines.Encloses(outlines, p) || !IsDry(p) || walls.Any(wall => Lines.Nearest(wall, p).Away < FromWalls)) continue;
            bool grove = room < 60;
            if (grove && Groves.Density(p) + thick < 0.5f * dice.NextSingle()) continue;
            var kind = kinds[dice.Next(kinds.Length)];
            // Bushes close the rim of a wood: there light falls in from the side.
            if (grove && (Groves.Density(p) + thick < 0.4f && dice.Next(5) > 1 || !Lines.Encloses(inner, p))) kind = TreeKind.Scrub;
            float high = kind switch { TreeKind.Bush => 0.8f + dice.NextSingle(), TreeKind.Scrub => 1.2f + dice.NextSingle(), TreeKind.Orange => 3 + dice.NextSingle(),
                TreeKind.Pine => 8 + 3 * dice.NextSingle(), TreeKind.Spruce => 9 + 6 * dice.NextSingle(), _ => 4.5f + 8 * dice.NextSingle() * dice.NextSingle() + 2 * dice.NextSingle() };
            if (kind is TreeKind.Spruce or TreeKind.Plane or TreeKind.Pine) Join(crowns, ref kind, ref high, p);
            site.Props.Plant(kind, mesh.On(p, RoadSizes.KerbHeight), high, dice, grove);
        }
    }

    /// <summary>Trees whose crowns touch are of one kind: a fir's tip would look out of a round crown.</summary>
    static void Join(Dictionary<(int, int), List<(Vector2 At, float Wide, TreeKind Kind)>> crowns, ref TreeKind kind, ref float high, Vector2 p)
    {
        const float cell = 10, least = 7, most = 11;
        float wide = Trees.Spread(kind) * high;
        var (x, z) = ((int)MathF.Floor(p.X / cell), (int)MathF.Floor(p.Y / cell));
        (Vector2 At, float Wide, TreeKind Kind)? nearest = null;
        for (int i = 0; i < 9; i++)
            foreach (var crown in crowns.GetValueOrDefault((x + i / 3 - 1, z + i % 3 - 1)) ?? [])
                if (Vector2.Distance(crown.At, p) is var away && away < crown.Wide + wide && (nearest is not { } other || away < Vector2.Distance(other.At, p))) nearest = crown;
        if (nearest is { } found && found.Kind != kind) (kind, high) = (found.Kind, Math.Clamp(high, least, most));
        if (!crowns.TryGetValue((x, z), out var here)) crowns[(x, z)] = here = [];
        here.Add((p, Trees.Spread(kind) * high, kind));
    }
}

static class BoundsExtensions
{
    public static float Left(this RectD r) => (float)r.left;
    public static float Right(this RectD r) => (float)r.right;
    public static float Top(this RectD r) => (float)r.top;
    public static float Bottom(this RectD r) => (float)r.bottom;
}
