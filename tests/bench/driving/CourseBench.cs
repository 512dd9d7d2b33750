using System.Numerics;
using Quarv.Engine;
using Quarv.Stages;

namespace Quarv.Bench;

/// <summary>Whether one gets round: somebody without a player drives ranked races, round trips and tracks by keys, in summer and in snow.</summary>
static class CourseBench
{
    const float GivesUp = 600, Stuck = 12;

    public static void Run()
    {
        foreach (var (map, car) in new[] { (BenchScene.Name, Database.StarterCar), (BenchScene.Name, "ranger") })
            foreach (var date in (DateTime[])[Season.Midsummer, new(2025, 12, 23)])
            {
                Season.Date = () => date;
                World.Begin();
                Database.Instance.CurrentCar = car;
                LevelLaunch.FreeDrive();
                BenchScene.Open(map);
                // Whoever waits at a junction says nothing about the course.
                foreach (var traffic in Scenes.FindAll<TrafficSpawner>()) traffic.Object.Destroy();
                foreach (var other in Scenes.FindAll<TrafficCar>()) other.Object.Destroy();
                Console.WriteLine($"\n{map}, {car}, {date:MMMM}{(WinterSeasonController.Instance is { Lies: true, IsSlippery: var slides } ? slides ? ", slippery snow" : ", snow" : "")}");
                foreach (var (name, course) in Courses(map))
                    foreach (float leans in (float[])[5, 8]) Drive(name, course, leans);
            }
        Season.Date = () => Season.Midsummer;
    }

    static IEnumerable<(string, Course)> Courses(string map)
    {
        var world = WorldMap.Instance!.Layout;
        foreach (var route in world.Plan.Routes)
            if (world.Courses.Through(route.Via) is { } course && (route.Kind != "RankedRace" || route.Id == map)) yield return ($"{route.Kind} {route.Id}", course);
        foreach (var track in world.Graph.Edges.Where(edge => edge.Kind.IsTrack()).GroupBy(edge => edge.Street))
            if (Chain([.. track]) is { Count: > 2 } way)
                yield return (track.Key, new([.. way.Select(at => new Vector3(at.X, WorldMap.Instance.Height(at.X, at.Y), at.Y))], false));
    }

    static List<Vector2> Chain(List<Edge> rest)
    {
        var first = rest.Find(edge => rest.Count(other => other.From == edge.From || other.To == edge.From) == 1) ?? rest[0];
        List<Vector2> way = [];
        for (string at = first.From; rest.Find(edge => edge.From == at || edge.To == at) is { } next; at = next.From == at ? next.To : next.From)
        {
            way.AddRange(next.From == at ? next.Path : next.Path.Reverse());
            rest.Remove(next);
        }
        return [.. way.Where((at, i) => i == 0 || Vector2.Distance(at, way[i - 1]) > 0.1f)];
    }

    static void Drive(string name, Course course, float leans)
    {
        var car = ThisPlayer.Car!;
        car.StandAt(course.At(12).Position + Vector3.UnitY * 0.9f, course.At(12).Rotation);
        Robot robot = new();
        robot.Wait(1.5f);
        KeyDriver driver = new(course) { Leans = leans, Most = 18 * leans + 40 };
        float time = 0, last = 0, air = 0, longest = 0, top = 0, aside = 0;
        double since = 0;
        List<string> stuck = [];
        while (!driver.IsThere && time < GivesUp && stuck.Count < 6)
        {
            driver.Drive(robot, 0.05f);
            time += 0.05f;
            air = car.allWheelColliders.All(wheel => !wheel.wheelCollider.Grounded) ? air + 0.05f : 0;
            (longest, top) = (MathF.Max(longest, air), MathF.Max(top, car.speed));
            var place = course.At(driver.Along);
            aside = MathF.Max(aside, MathF.Abs(Vector3.Dot(car.Object.Position - place.Position, Vector3.Transform(Vector3.UnitX, place.Rotation))));
            if (driver.Along > last + 3) (last, since) = (driver.Along, time);
            if (time - since < Stuck) continue;
            var on = course.At(last + 25);
            stuck.Add($"{last:0} m ({car.Object.Position.X:0}, {car.Object.Position.Z:0})");
            car.StandAt(on.Position + Vector3.UnitY * 0.9f, on.Rotation);
            robot.Wait(1);
            (last, since) = (last + 25, time);
        }
        Console.WriteLine($"  {name,-24} {(leans > 5 ? "quick" : "careful"),-8} {course.Length,5:0} m in {time,5:0.0} s, {(driver.IsThere ? "there" : $"gave up at {driver.Along:0} m")}, at most {top:0} km/h, "
            + $"{longest:0.0} s in the air, {aside:0.0} m aside{(stuck.Count > 0 ? ", stuck at " + string.Join("; ", stuck) : "")}");
    }
}
