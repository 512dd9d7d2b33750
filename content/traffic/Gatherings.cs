/*
 * Finds places for people who stand about, each with a heading in degrees. Find throws dice for
 * spots in the meeting places, then adds audiences and queues for the cable car, and last tries
 * the forecourts. The local Try refuses bad spots and remembers the good ones, so that its groups
 * keep their distance; audiences and queues neither ask nor enter that list. All share one Random,
 * so a change in the order of calls changes what follows.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Spots on squares and promenades where people stand and talk.</summary>
static class Gatherings
{
    /// <summary>
    /// Room must exceed the widest ring in Group, which is 0.5 + 0.17 * 6 = 1.52.
    /// </summary>
    const float Apart = 75, Room = 1.7f;

    /// <summary>Nobody talks within a stage or behind its speakers.</summary>
    const float BesideStage = 26;

    /// <summary>Each group by its people: where they stand and where they look.</summary>
    public static List<(Vector3 Place, float Heading)[]> Find(WorldLayout layout, Obstacles obstacles, Random dice)
    {
        List<(Vector3, float)[]> groups = [];
        List<Vector2> middles = [];
        foreach (var district in layout.Plan.Districts.Where(district => district.Quarter.IsMeetingPlace))
        {
            var around = Bounds.Of(district.Area);
            var size = around.High - around.Low;
            // One try for each 500 square metres of the bounds, so 100 by 100 metres gets 20. The
            // bounds may be larger than the district, and such misses use up tries.
            for (int tries = Math.Clamp((int)(size.X * size.Y / 500), 4, 200); tries > 0; tries--)
                Try(around.Low + size * new Vector2(dice.NextSingle(), dice.NextSingle()), district);
        }
        foreach (var stage in layout.Plan.Anchors.Where(place => place.Kind == "Stage")) groups.AddRange(Audience(layout, layout.PoseOf(stage), dice));
        // Both ends of a line, each with its neighbour to show the direction, so a line needs at
        // least two different points.
        foreach (var line in layout.Plan.Rails) groups.AddRange([Queue(layout, line[0], line[1], dice), Queue(layout, line[^1], line[^2], dice)]);
        // Where one stops beside the road, a few steps from the middle.
        foreach (var place in layout.Plan.Anchors.Where(PlaceKinds.HasForecourt))
            Try(place.Position + 5 * new Vector2(dice.Next(2) * 2 - 1, dice.Next(2) * 2 - 1), null);
        return groups;

        void Try(Vector2 at, District? within)
        {
            // Only spots thrown for a district must lie within it; a forecourt passes null and
            // skips that test.
            if (within is not null && !Lines.Encloses(within.Area, at) || layout.Ground(at) < 0
                || middles.Exists(other => Vector2.Distance(other, at) < Apart)) return;
            if (layout.IsWater(at) || IsRoad(layout, at) || !obstacles.IsFree(at, Room) || layout.Plan.Anchors.Any(place => place.Kind == "Stage" && Vector2.Distance(place.Position, at) < BesideStage)) return;
            middles.Add(at);
            groups.Add(Group(layout, at, dice));
        }
    }

    /// <summary>They stand before a stage and look at it.</summary>
    static IEnumerable<(Vector3, float)[]> Audience(WorldLayout layout, Pose stage, Random dice)
    {
        const int rows = 4, abreast = 4, people = 5;
        for (int i = 0; i < rows * abreast; i++)
            yield return [.. Enumerable.Range(0, people).Select(k =>
            {
                // Groups stand 7 metres apart from -10.5 to 10.5, and five people fill about 5.2
                // of that.
                var place = layout.Beside(stage, (i % abreast - 1.5f) * 7 + (k - 2) * 1.3f + 0.5f * dice.NextSingle(),
                    9 + i / abreast * 4.5f + k % 2 * 1.6f + 0.7f * dice.NextSingle()).Position;
                // Half a turn from the stage's own heading, give or take 15 degrees, looks back at
                // it.
                return (place + RoadSizes.KerbHeight * Vector3.UnitY, Euler.From(stage.Rotation).Y + 180 + 30 * (dice.NextSingle() - 0.5f));
            })];
    }

    /// <summary>They wait for the ride, one behind the other.</summary>
    static (Vector3, float)[] Queue(WorldLayout layout, Vector2 end, Vector2 next, Random dice)
    {
        const float beside = 2.7f, apart = 1.15f;
        // With ahead as (0, 1), right is (1, 0).
        Vector2 ahead = Vector2.Normalize(next - end), right = new(ahead.Y, -ahead.X);
        float heading = MathF.Atan2(-right.X, -right.Y) * 180 / MathF.PI;
        return [.. Enumerable.Range(0, 5 + dice.Next(3)).Select(i =>
        {
            var at = end + right * (beside + 0.4f * dice.NextSingle()) + ahead * (i * apart - 3);
            // The first looks square at the track. The others turn 60 to 100 degrees from there,
            // which brings them within 30 degrees of the line's direction.
            return (new Vector3(at.X, layout.Ground(at) + RoadSizes.KerbHeight, at.Y), heading + (i == 0 ? 0 : 60 + 40 * dice.NextSingle()));
        }), .. Aboard()];

        // The grip man looks ahead, and some hold on outside.
        IEnumerable<(Vector3, float)> Aboard()
        {
            float along = MathF.Atan2(ahead.X, ahead.Y) * 180 / MathF.PI;
            foreach (var (aside, forth, high, turn) in ((float, float, float, float)[])[(0, CableCar.Grip, CableCar.Floor, 0),
                (-CableCar.Outside, 1, CableCar.Board, -90), (-CableCar.Outside, 2.6f, CableCar.Board, -60)])
            {
                var at = end + right * aside + ahead * forth;
                yield return (new(at.X, layout.Ground(at) + RoadSizes.KerbHeight + high, at.Y), along + turn);
            }
        }
    }

    static bool IsRoad(WorldLayout layout, Vector2 at)
    {
        foreach (var edge in layout.Graph.Edges)
        {
            float half = RoadSizes.HalfWidth(edge) + Room + 1;
            var around = Bounds.Of(edge.Path);
            // The grown bounds contain whatever lies nearer than half, so the costly search runs
            // only for edges close by.
            if (new Bounds(around.Low - new Vector2(half), around.High + new Vector2(half)).Contains(at) && Lines.Nearest(edge.Path, at).Away < half)
                return true;
        }
        return false;
    }

    static (Vector3, float)[] Group(WorldLayout layout, Vector2 middle, Random dice)
    {
        // Two to six people, since the upper limit is left out.
        var people = new (Vector3, float)[dice.Next(2, 7)];
        // Whoever talks with his hands reaches nobody.
        float radius = 0.5f + 0.17f * people.Length, turn = dice.NextSingle() * MathF.Tau;
        for (int i = 0; i < people.Length; i++)
        {
            // Each strays by at most 0.15 of his share of the circle, so neighbours keep their
            // order and never meet.
            float angle = turn + MathF.Tau * (i + 0.15f * dice.NextSingle()) / people.Length;
            var at = middle + radius * new Vector2(MathF.Sin(angle), MathF.Cos(angle));
            people[i] = (new(at.X, layout.Ground(at) + RoadSizes.KerbHeight, at.Y), angle * 180 / MathF.PI + 180);
        }
        return people;
    }
}
