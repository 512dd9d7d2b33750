using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Every row of every series, as it comes to stand in the city.</summary>
public class LevelTests
{
    static readonly LevelPlaces?[] levels = [.. Worlds.Ocean.Plan.Levels.Select(level => Worlds.Ocean.Level(level.Id))];

    static IEnumerable<LevelPlaces> Of(string series) =>
        levels.OfType<LevelPlaces>().Where(places => places.Level.Id.TrimEnd([.. "0123456789"]) == series);

    [Fact]
    public void All_levels_can_be_played()
    {
        var rows = Worlds.Ocean.Plan.Levels;
        Assert.Empty(rows.Zip(levels).SelectMany(pair => pair.Second is { } places ? Faults(places).Select(fault => $"{pair.First.Id}: {fault}")
            : [$"{pair.First.Id} leads nowhere"]));
        Assert.Equal(rows.Length, rows.DistinctBy(level => level.Id).Count());
    }

    static IEnumerable<string> Faults(LevelPlaces places)
    {
        var (level, course) = places;
        foreach (var (ring, next) in places.Rings.Zip(places.Rings.Skip(1)))
            if (Vector3.Distance(ring.Position, next.Position) < 25) yield return $"two rings at {ring.Position}";
        foreach (var ring in places.Rings)
            if (!course.Every(2).Any(lane => Vector3.Transform(lane.Position - ring.Position, Quaternion.Conjugate(ring.Rotation)) is var at
                && MathF.Abs(at.X) < 4.5f && MathF.Abs(at.Y) < 2 && MathF.Abs(at.Z) < 1.2f)) yield return $"the ring at {ring.Position} is beside the way";
        float[] due = LevelClock.Race(course, Enumerable.Range(1, places.Rings.Count).Select(i => course.Length * i / places.Rings.Count));
        for (int i = 0; i < due.Length && level.Time > 0; i++)
            if (places.Time + i * places.TimeGain < due[i] * 1.1f)
                yield return $"{places.Time + i * places.TimeGain} s for ring {i + 1}, which needs {due[i]:0}";

        if (places.Rings.Count == 0 && places.Stops.Count == 0) yield return "nothing to do";
        if (places.Stops.Count > 0 && level.Lives < 1 && !level.Flags.HasFlag(LevelFlags.Endless)) yield return "no lives";
        if (level.Time > 0 && places.Stops.Count > 0 && places.Time < course.Length / 12 + 15 * places.Stops.Count)
            yield return $"{places.Time} s are too short";
        for (int i = 0; i < places.Stops.Count; i++)
        {
            var (stop, at) = (places.Stops[i], places.Stops[i].Car.Position);
            string who = $"the {stop.Kind} at {at.X:0}, {at.Z:0}";
            if (at == Vector3.Zero) yield return $"{who} is no goal for the route";
            if (MathF.Abs(stop.Area.Forward.X) is > 0.001f and < 0.999f) yield return $"{who} lies askew";
            if (course.Every(10).Min(pose => Vector3.Distance(pose.Position, at)) > 120) yield return $"{who} is far from the way";
            if (places.Stops.Take(i).Any(other => Vector3.Distance(other.Car.Position, at) < 20)) yield return $"{who} is beside another one";
            if (places.ParkedCars.Any(car => Vector3.Distance(car.Position, at) < 2.5f)) yield return $"{who} is taken";
        }
    }

    /// <summary>It is 11.2 m long, and between two cars at a kerb are some 8 m.</summary>
    [Fact]
    public void A_bus_has_room_at_every_stop()
    {
        const float apart = 17.5f, near = 30;
        Vector3[] parked = [.. Worlds.PropsOf("ocean").Where(copy => ((PropKind)copy.Model).Mass > 400).Select(copy => copy.Position)];
        foreach (var level in Worlds.Ocean.Plan.Levels)
        {
            var places = Worlds.Ocean.Level(level.Id, isLong: true)!;
            Assert.Empty(Faults(places));
            Assert.Empty(places.ParkedCars);
            // A short way may have one stop less.
            Assert.InRange(places.Stops.Count, level.Stops.Length - 1, level.Stops.Length);
            Assert.DoesNotContain(places.Stops, stop => stop.Kind is "alley" or "deck");
            foreach (var stop in places.Stops.Where(stop => stop.Kind == "kerb"))
            {
                float[] along = [.. from car in parked let at = stop.Car.Inward(Pose.Identity with { Position = car }).Position where MathF.Abs(at.X) < 1.5f select at.Z];
                float room = along.Where(z => z > 0).Append(near).Min() - along.Where(z => z < 0).Append(-near).Max();
                Assert.True(room > apart, $"{level.Id}: only {room} m from car to car at {stop.Car.Position}");
            }
        }
    }

    [Theory]
    [InlineData("pa"), InlineData("ta"), InlineData("rl"), InlineData("cd"), InlineData("cn")]
    [InlineData("st"), InlineData("ti"), InlineData("ha"), InlineData("co"), InlineData("cnst"), InlineData("cdst"), InlineData("td")]
    public void Each_series_is_whole_and_grows_harder(string series)
    {
        // As many as the menu offers.
        int count = (CareerSeries.Find(series) ?? (LevelSeries)ClassicSeries.All.First(classic => classic.Header == series)).Levels;
        LevelPlaces[] all = [.. Of(series)];
        Assert.Equal(Enumerable.Range(1, count).Select(n => series + n), all.Select(places => places.Level.Id));
        Assert.Equal(count, all.DistinctBy(places => string.Join('|', places.Level.Via)).Count());
        float Length(IEnumerable<LevelPlaces> some) => some.Average(places => places.Course.Length);
        Assert.True(Length(all[(count / 2)..]) > Length(all[..(count / 2)]));
    }

    /// <summary>Whoever plays a series through has seen the whole city, and no street too often.</summary>
    [Theory]
    [InlineData("ta", 0.9f), InlineData("cd", 0.65f), InlineData("cn", 0.65f)]
    public void A_career_leads_everywhere(string series, float share)
    {
        var streets = Worlds.Ocean.Strips.Where(strip => strip.Edge.Kind is RoadKind.Avenue or RoadKind.Street).ToList();
        var visits = streets.Select(strip => strip.At(strip.Length / 2, 0).Position)
            .Select(middle => Of(series).Count(places => places.Course.Line.Any(p => Vector2.Distance(new(p.X, p.Z), middle) < 15))).ToList();
        Assert.True(visits.Count(count => count > 0) >= share * streets.Count,
            $"{series} leads through {visits.Count(count => count > 0)} of {streets.Count} streets");
        Assert.True(visits.Max() < Of(series).Count() * 0.4f,
            $"{visits.Max()} levels of {series} share {streets[visits.IndexOf(visits.Max())].Edge.Street}");
    }

    [Fact]
    public void Both_cars_of_a_race_begin_in_lanes_of_their_own()
    {
        var lanes = new LaneNet(Worlds.Ocean).Lanes.Select(lane =>
            lane.Points.Select(point => new Vector2(point.Position.X, point.Position.Z)).ToArray()).ToList();
        foreach (var places in Of("rl"))
            foreach (var start in (Vector3[])[places.Start.Position, places.RivalStart.Position])
                Assert.True(lanes.Min(lane => Lines.Nearest(lane, new(start.X, start.Z)).Away) < 0.6f,
                    $"{places.Level.Id} begins off the lanes at {start}");
    }

    [Fact]
    public void Some_levels_are_without_traffic() =>
        Assert.Equal(["cn12", "cnst12"],
        levels.Where(places => places!.Level.Id.StartsWith("cn") && places.Level.Flags.HasFlag(LevelFlags.NoTraffic))
        .Select(places => places!.Level.Id));

    [Fact]
    public void The_driving_school_turns_right_once()
    {
        var steps = Worlds.Ocean.Tutorial!;
        Assert.Equal(5, steps.Count);
        Assert.Equal(Enum.GetValues<TutorialZone>(), steps.SelectMany(step => step.Zones).Select(zone => zone.Zone));
        float[] turns = [.. steps.Select(step => Vector3.Cross(step.Start.Forward, step.End.Forward).Y)];
        Assert.All(turns, (turn, i) => Assert.InRange(turn, i == 3 ? 0.9f : -0.1f, i == 3 ? 1 : 0.1f));
    }

    [Fact]
    public void Only_errands_through_the_town_are_judged_by_its_rules() => Assert.All(levels, places =>
        Assert.Equal(places!.Level.Id[..2] is "cd" or "cn" or "td", places.Level.Flags.HasFlag(LevelFlags.Judged)));
}
