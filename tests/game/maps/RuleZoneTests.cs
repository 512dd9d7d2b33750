using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>The zones by which driving is judged, tried by driving through them.</summary>
public class RuleZoneTests
{
    static WorldLayout City => Worlds.Ocean;

    static readonly Course round = City.Courses.Through(City.Plan.Loops.Single(loop => loop.Name == "The Big Round").Via)!;

    static float Heading(Pose pose) => Euler.From(pose.Rotation).Y;

    /// <summary>How a rule measures the way one drives against the way that a thing looks.</summary>
    static float Difference(Pose car, Pose thing) => ((Heading(car) - Heading(thing)) % 360 + 360) % 360;

    [Fact]
    public void The_limit_entered_last_is_that_of_the_road()
    {
        var zones = SpeedZone.In(City).ToList();
        int? limit = null;
        for (float at = 0; at < round.Length; at += 2)
        {
            var place = round.At(at);
            limit = zones.Find(zone => zone.Zone.Holds(place.Position))?.Limit ?? limit;
            var (strip, along) = City.StripAt(place.Position);
            if (limit is { } now && along > 12 && along < strip.Length - 12)
                Assert.True(now == strip.Edge.Limit, $"{now} on {strip.Edge.Street}, not {strip.Edge.Limit}");
        }
        Assert.NotNull(limit);
    }

    [Fact]
    public void Lights_look_at_whoever_arrives_and_at_nobody_else()
    {
        var zones = LightZone.In(City).ToList();
        int met = 0, ignored = 0;
        for (float at = 0; at < round.Length; at += 0.5f)
            foreach (var zone in zones.Where(zone => zone.Line.Holds(round.At(at).Position)))
                if (Difference(round.At(at), zone.Lamp) is > 100 and < 260) met++; else ignored++;
        Assert.True(met > 10);
        Assert.Equal(0, ignored);
    }

    /// <summary>The rule wants a stop from all whose difference is less than half a circle.</summary>
    [Fact]
    public void Only_whoever_arrives_has_to_stop()
    {
        var zones = StopZone.In(City).ToList();
        Assert.True(zones.Count > 40);
        Assert.All(zones, zone =>
        {
            float along = zone.Arm.Before(3), lane = zone.Arm.Strip.Lane(0, zone.Arm.Way);
            Assert.True(zone.Zone.Holds(City.On(zone.Arm.Strip, along, lane)));
            Assert.InRange(Difference(City.PoseOn(zone.Arm.Strip, along, lane, zone.Arm.Way), zone.Zone.Pose), 60, 120);
            Assert.InRange(Difference(City.PoseOn(zone.Arm.Strip, along, lane, -zone.Arm.Way), zone.Zone.Pose), 240, 300);
        });
    }

    [Fact]
    public void Turns_are_told_by_the_arms_that_one_leaves_and_enters()
    {
        var zones = TurnZone.In(City).ToList();
        var course = City.Courses.Through("Wheel Corner", "Lighthouse Corner", "Grand Avenue & Rope Street", "Rope Street & Place Street")!;
        List<Turn> turns = [];
        TurnZone? last = null;
        for (float at = 0; at < course.Length; at += 0.5f)
            if (zones.Find(zone => zone.Zone.Holds(course.At(at).Position)) is { } zone && zone != last)
            {
                if (last is not null && zone.From.TryGetValue(last.Arm, out var turn)) turns.Add(turn);
                last = zone;
            }
        Assert.Equal([Turn.Left, Turn.Right], turns.Where(turn => turn != Turn.Straight));
    }

    [Fact]
    public void Lanes_are_numbered_from_the_right()
    {
        var motorway = LaneArea.In(City).Where(area => City.StripAt(area.Band.Pose.Position).Strip.Edge.Kind == RoadKind.Motorway).Take(3).ToList();
        Assert.Equal([3, 2, 1], motorway.Select(area => area.Number));
        // Seen along the road, the second lies left of the first.
        Assert.True(Vector3.Transform(motorway[1].Band.Pose.Position - motorway[2].Band.Pose.Position,
            Quaternion.Conjugate(motorway[2].Band.Pose.Rotation)).X < 0);
    }

    [Fact]
    public void Only_what_lies_under_a_flyover_is_covered()
    {
        var covered = CoveredRoad.In(City).ToList();
        Assert.Contains(covered, zone => zone.Holds(City.OnGround(new(-960, -70))));
        Assert.All(covered, zone => Assert.Contains(City.Strips,
            strip => strip.Edge.Over == Over.Deck && Lines.Nearest(strip.Path, new(zone.Pose.Position.X, zone.Pose.Position.Z)).Away < 3));
    }

    [Fact]
    public void Direction_bands_climb_the_way_one_may_drive()
    {
        var bands = DirectionBand.In(City).Where(band => City.StripAt(band.Pose.Position).Strip.Edge.Over == Over.Ground).ToList();
        Assert.True(bands.Count > 1000);
        Assert.All(bands, band => Assert.Equal(DirectionBand.Rise * Length(band.Left, band.Right),
            band.Left[^1].Y - City.Ground(new(band.Left[^1].X, band.Left[^1].Z)), 0.06f));
    }

    static float Length(IReadOnlyList<Vector3> left, IReadOnlyList<Vector3> right) =>
        Enumerable.Range(1, left.Count - 1)
            .Sum(i => Vector2.Distance(new(left[i].X + right[i].X, left[i].Z + right[i].Z),
            new(left[i - 1].X + right[i - 1].X, left[i - 1].Z + right[i - 1].Z)) / 2);
}
