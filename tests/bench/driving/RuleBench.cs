/*
 * Checks the traffic referee with a car that is moved by pose instead of being driven. Run loads
 * the town, turns the car into a ghost and subscribes to the referee's events, which Count
 * collects in told. FollowTraffic then copies real traffic cars, and Drive takes the car along the
 * courses of career levels and races, waiting and indicating by the rules. All of them use the
 * same car and the same referee, so they run one after another, and Drive empties told each time.
 */
using System.Numerics;
using Quarv.Engine;
using IndicatorsOn = Quarv.VHC_CarControllerV3.IndicatorsOn;

namespace Quarv.Bench;

/// <summary>
/// A judged car copies way, speed and indicators of the town's traffic, and then drives the errands of the career as one should. No message may
/// blame it.
/// </summary>
static class RuleBench
{
    const float Minutes = 10, ForEach = 40, Pace = 11, Longest = 110, Later = 7;
    const int EachErrand = 4;

    static VHC_CarControllerV3 car = null!;
    /// <summary>
    /// The keys are a rule's type, a space and "kept" or "BROKEN". Drive splits them again to
    /// compute the score, so their form must not change.
    /// </summary>
    static Dictionary<string, int> told = [];

    static TrafficRuleSystemGameManager Referee => TrafficRuleSystemGameManager.Instance!;
    static WorldLayout City => WorldMap.Instance!.Layout;

    public static void Run()
    {
        LevelLaunch.Level("cd1");
        _ = Scenes.Load(Constants.MultiplayerSceneDay);
        // Goes on only when the car is there and some traffic is out, since FollowTraffic needs
        // leaders to copy.
        while (StartPointScript.Instance?.bus is null || TrafficCar.All.Count < 5)
        {
            World.Frame();
            Thread.Sleep(1);
        }
        car = StartPointScript.Instance.bus;
        Scenes.FindObject("Driving")!.Active = false;
        // A ghost: the traffic neither sees nor feels it.
        foreach (var part in car.Object.All<Collider>()) part.Enabled = false;
        // With its colliders off nothing would hold the car up, so gravity must not pull at it.
        car.Rigid.Weightless = true;
        (car.isSeatBeltUsed, car.lowBeamHeadLightsOn) = (true, true);
        Referee.RulePassed += rule => Count($"{rule.Type} kept");
        Referee.RuleFailed += rule =>
        {
            Count($"{rule.Type} BROKEN");
            var place = car.Object.Position;
            Console.WriteLine($"  {rule.Type} at {place.X:0}, {place.Z:0} on {City.StripAt(place).Strip.Edge.Street}, {car.speed:0} km/h");
        };
        FollowTraffic();
        // Takes every fourth level, beginning with the first: 1, 5, 9 and so on.
        foreach (string? level in CareerSeries.All.Where(series => series.Header is "cd" or "cn").SelectMany(series => Enumerable.Range(1, series.Levels)
            .Where(number => number % EachErrand == 1).Select(series.Id))) Drive(level, City.Level(level)!.Course);
        DriveRaces();
    }

    /// <summary>The races through the traffic: whoever keeps to the rules has to arrive before their clock ends.</summary>
    static void DriveRaces()
    {
        string[] names = [.. City.Plan.Routes.Where(route => route.Kind == "TrafficDriving").Select(route => route.Id)];
        // Names and races are matched by position alone, so both lists must keep the same order.
        foreach (var (name, race) in names.Zip(TrafficDrive.In(City)))
        {
            // Six drives per race, sorted by time: index 0 is the fastest, 3 the upper of the two
            // in the middle, and the last is held against Longest.
            float[] seconds = [.. Enumerable.Range(0, 6).Select(_ =>
            {
                // Lights show something else each time.
                for (float wait = 0; wait < Later; wait += Clock.Step) World.Frame(Clock.Step);
                return Drive(name, race.Course);
            }).Order()];
            Console.WriteLine($"{name,-10} {seconds[0]:0} to {seconds[^1]:0} s, {seconds[3]:0} in the middle{(seconds[^1] > Longest ? ": TOO LONG" : "")}");
        }
    }

    static void Count(string what) => told[what] = told.GetValueOrDefault(what) + 1;

    static string Told() => string.Join(", ", told.OrderBy(pair => pair.Key).Select(pair => $"{pair.Value} x {pair.Key}"));

    static void FollowTraffic()
    {
        TrafficCar? leader = null;
        // Starts at the limit, so that the very first step picks a leader.
        float since = ForEach, driven = 0;
        for (float time = 0; time < Minutes * 60; time += Clock.Step)
        {
            // A new leader is needed after 40 s, or as soon as the present one is missing or has
            // come loose.
            if ((since += Clock.Step) > ForEach || leader.Live() is not { Loose: false })
            {
                // A random key for each car makes MinBy a random choice. The present leader is
                // left out, so the car changes places.
                var next = TrafficCar.All.Where(other => !other.Loose && other != leader).MinBy(_ => Random.Shared.Next());
                if (next is null) break;
                (leader, since) = (next, 0);
                Put(next.Object.WorldPose, next.Speed);
                // Called after every jump to a new place, here and at the start of Drive.
                Referee.OnlineTrafficRuleInitVehicle(car);
            }
            Put(leader!.Object.WorldPose, leader.Speed);
            car.indicatorsOn = leader.Turning switch { < 0 => IndicatorsOn.Left, > 0 => IndicatorsOn.Right, _ => IndicatorsOn.Off };
            driven += leader.Speed * Clock.Step;
            World.Frame(Clock.Step);
        }
        Console.WriteLine($"\n{driven / 1000:0.0} km with the traffic of the town: {Told()}");
    }

    /// <summary>Along the way that leads to its stops: before lights and signs one waits, before a bend one indicates.</summary>
    /// <returns>Seconds.</returns>
    static float Drive(string level, Course course)
    {
        const float sight = 30, bends = 0.35f, drifts = 0.0005f, waitsAt = 7.2f, stops = 1.3f;
        told = [];
        Put(course.At(0), 0);
        Referee.OnlineTrafficRuleInitVehicle(car);
        var road = car.Object.GetBelow<RoadSense>()!;
        Approach? stood = null;
        float waited = 0, right = 0, time = 0;
        // The position grows by the pace while the clock grows by the step, so waiting costs time
        // but no way.
        for (float along = 0; along < course.Length; World.Frame(Clock.Step), time += Clock.Step)
        {
            var here = course.At(along);
            // The car counts as being at the line only within this one metre. A step must be
            // shorter than that or the line is skipped: at 11 m/s it has to stay below 0.09 s.
            bool atLine = road.Arm is not null && road.Ahead is < waitsAt and > waitsAt - 1;
            // Counts the seconds at a stop sign. After 1.3 s the arm is remembered as done, which
            // lets the car go and keeps it from stopping there twice.
            if (atLine && City.MustStop(road.Arm!) && stood != road.Arm && (waited += Clock.Step) > stops) (stood, waited) = (road.Arm, 0);
            // A missing light and a green one let the car pass; any other light holds it, and so
            // does a stop sign until its time is served.
            bool waits = atLine && (Referee.LightOf(road.Arm!) is not (null or LaneLight.LightType.Green)
                || City.MustStop(road.Arm!) && stood != road.Arm);
            // A limit of 30 gives 8.3 m/s; one of 50 would give 13.9 and is capped at 11. Where no
            // arm is known 50 is assumed.
            float pace = waits ? 0 : MathF.Min(Pace, (road.Arm?.Strip.Edge.Limit ?? 50) / 3.6f);
            along += pace * Clock.Step;
            Put(here, pace);
            // The sine of the angle between the way 30 m ahead and the car's nose, positive to the
            // right. The threshold of 0.35 is about 20 degrees.
            float turns = Vector3.Dot(course.At(along + sight).Forward, Vector3.Transform(Vector3.UnitX, here.Rotation));
            // On long roads the way drifts from one lane to the next.
            float side = MathF.Abs(turns) > bends ? turns : MathF.Abs(road.Right - right) > drifts ? road.Right - right : 0;
            right = road.Right;
            car.indicatorsOn = side > 0 ? IndicatorsOn.Right : side < 0 ? IndicatorsOn.Left : IndicatorsOn.Off;
        }
        // Only entries that end in "kept" add points.
        int score = TrafficRuleData.FirstScore + told.Where(pair => pair.Key.EndsWith("kept", StringComparison.Ordinal))
            .Sum(pair => pair.Value * TrafficRuleData.Of(Enum.Parse<RuleType>(pair.Key.Split(' ')[0]))!.PassedScoreEarn);
        Console.WriteLine($"{level,-5} {course.Length,5:0} m  {time,3:0} s  {score,3} points  {Told()}");
        return time;
    }

    static void Put(Pose pose, float pace)
    {
        // A teleport alone leaves the old velocity, so it is set to match the pace along the new
        // heading.
        car.Rigid.Teleport(pose.Position, pose.Rotation);
        car.Rigid.Velocity = pose.Forward * pace;
    }
}
