using System.Diagnostics;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>
/// Plays the whole career. A good driver takes the rings in the car that everybody begins with; in the other levels the car is set into each
/// stop. What can't be won so is named at the end.
/// </summary>
static class LevelBench
{
    const float Longest = 600, ForAStop = 4;

    static readonly List<string> lost = [];

    static StartPointScript Level => StartPointScript.Instance!;

    /// <summary>Steers harder back onto his line: in the long bends of the motorway this car is else pushed over to the other side, past a ring.</summary>
    sealed class TidyDriver(Course course) : CourseDriver(course)
    {
        /// <summary>Metres: until then he comes over from where he began, and so far he may aim beside his line.</summary>
        const float Begun = 250, Most = 5;

        readonly Course line = course;

        protected override float SideForce => 6;

        protected override void Navigation()
        {
            base.Navigation();
            if (Along > Begun) Strays = Math.Clamp(-line.At(Along).Inward(Object.WorldPose).Position.X, -Most, Most);
        }
    }

    public static void Run()
    {
        LevelLaunch.Level("pa1");
        _ = Scenes.Load(Constants.MultiplayerSceneDay);
        while (OpenLevel.Instance is null || StartPointScript.Instance is null)
        {
            World.Frame();
            Thread.Sleep(1);
        }
        // Its panel would take the pedals.
        Scenes.FindObject("Driving")!.Active = false;
        double slowest = 0;
        foreach (var series in CareerSeries.All)
            for (int number = 1; number <= series.Levels; number++)
            {
                string id = series.Id(number);
                long start = Stopwatch.GetTimestamp();
                Open(id);
                slowest = Math.Max(slowest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                if (Level.CController is { } rings) Drive(id, rings);
                else Park(id);
            }
        ParkRace();
        Console.WriteLine($"The slowest level stood after {slowest:0} ms.");
        Console.WriteLine(lost.Count == 0 ? "All can be won." : "Not won: " + string.Join(", ", lost));
    }

    static void Open(string id)
    {
        LevelLaunch.Level(id);
        OpenLevel.Instance!.StartNormalLevel();
        World.Frame(Clock.Step);
        // Nobody is to drive into the car while it stands in a stop.
        Scenes.FindAll<TrafficSpawner>(hiddenToo: true).ForEach(traffic => traffic.Switch(false));
    }

    static void Park(string id)
    {
        Wait(1.2f, () => false);
        foreach (var stop in Level.busStops)
        {
            var bay = stop.Object.WorldPose;
            Level.bus!.Rigid.Teleport(bay.Position + Vector3.UnitY * (VHC_CarControllerV3.RootHeight + 0.05f), bay.Rotation);
            var (before, lives) = (Level.busStopIndex, Level.life);
            Wait(ForAStop, () => Level.busStopIndex > before || Level.IsOver);
            string place = $"{id} ({stop.Object.Name} at {bay.Position.X:0}, {bay.Position.Z:0}";
            if (Level.life < lives) lost.Add($"{place} touches {Touched(bay)})");
            if (Level.busStopIndex > before || Level.PlayerWon) continue;
            lost.Add(place + ")");
            return;
        }
    }

    /// <summary>Both halves of the parking race.</summary>
    static void ParkRace()
    {
        Open("pa1");
        foreach (var (i, bay) in ParkingRace.In(WorldMap.Instance!.Layout).SelectMany(half => half.Stops).Index())
        {
            var place = new SceneObject("Bay");
            place.WorldPose = bay.Pose;
            var area = Content.LevelBlueprint.AddBay(place, LevelStop.In(bay.Kind, bay.Pose, Content.ParkingRide.Skill), new Caught(), default);
            area.Activate();
            Level.bus!.Rigid.Teleport(bay.Pose.Position + Vector3.UnitY * (VHC_CarControllerV3.RootHeight + 0.05f), bay.Pose.Rotation);
            Wait(ForAStop, () => area.Done);
            string where = $"parking race {i} ({bay.Kind} at {bay.Pose.Position.X:0}, {bay.Pose.Position.Z:0}";
            if (!area.Done) lost.Add(where + ")");
            else if (Touched(bay.Pose) is { Length: > 0 } touched) lost.Add($"{where} touches {touched})");
            place.Destroy();
        }
    }

    sealed class Caught : StopArea
    {
        public bool Done { get; private set; }

        protected override void StopDetected() => Done = true;
    }

    static string Touched(Pose bay) => string.Join(" and ", Physics.InBox(bay.Position + Vector3.UnitY * 0.8f, new(2, 1.4f, 4.6f), bay.Rotation,
        except: Level.bus!.Rigid).Select(solid => $"{solid.Object.Name} at {solid.Object.Position.X:0.0}, {solid.Object.Position.Z:0.0}"));

    static void Drive(string id, CheckpointController rings)
    {
        var course = WorldMap.Instance!.Layout.Level(id)!.Course;
        while (Level.race is { aiCarController.Enabled: false }) World.Frame(Clock.Step);
        Level.bus!.Object.Add(new TidyDriver(course));
        float start = Level.race is { } begun ? Hold(begun.aiCarController.carController) : 0;
        float took = start + Wait(Longest, () => Level.IsOver), good = LevelClock.Race(course, [course.Length])[0];
        string end = !Level.PlayerWon ? $"lost at ring {rings.CheckpointIndex + 1} of {rings.Checkpoints.Length}: {Level.reason}"
            : Level.race is { } race ? $"won, the rival comes {Wait(Longest, () => Away(race, rings) < 12) - start:0} s later"
            : $"won, {rings.LevelTime:0} s left";
        Console.WriteLine($"{id,-5} {course.Length,5:0} m  {took,4:0} s  expected {good,4:0} s  {end}");
        if (!Level.PlayerWon) lost.Add(id);
    }

    /// <summary>On a narrow road nobody could pass the rival, and both would be as slow as he is.</summary>
    static float Hold(VHC_CarControllerV3 rival)
    {
        const float headStart = 6;
        rival.Held = true;
        Wait(headStart, () => false);
        rival.Held = false;
        return headStart;
    }

    static float Away(RacingManager race, CheckpointController rings) =>
        Vector3.Distance(race.aiCarController.Object.Position, rings.Checkpoints[^1].Object.Position);

    /// <returns>Seconds until it came true.</returns>
    static float Wait(float most, Func<bool> done)
    {
        float time = 0;
        for (; time < most && !done(); time += Clock.Step) World.Frame(Clock.Step);
        return time;
    }
}
