using System.Numerics;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>Drives through the rings of levels in the car that everybody begins with, and tells how much of the time it takes.</summary>
static class LevelBench
{
    const int AtOnce = 10;
    const float Passed = 9, Longest = 600;

    sealed class Drive(LevelPlaces places, VHC_AICarController driver)
    {
        int ring;

        public LevelPlaces Places => places;
        public SceneObject Car => driver.Object;
        public float Seconds { get; private set; }
        public bool Done => ring == places.Rings.Count;

        public void Watch()
        {
            if (Done) return;
            Seconds += Clock.Step;
            if (Vector3.Distance(Car.Position, places.Rings[ring].Position) < Passed) ring++;
        }
    }

    public static void Run()
    {
        _ = Scenes.Load(Constants.MultiplayerSceneDay);
        while (WorldMap.Instance is null)
        {
            World.Frame();
            Thread.Sleep(1);
        }
        // Without the traffic, as in the levels.
        Scenes.FindObject("Streets")!.Active = false;
        var layout = WorldMap.Instance.Layout;
        foreach (var levels in layout.Plan.Levels.Where(level => level.Id[..2] is "ta" or "rl").Chunk(AtOnce))
        {
            Drive[] drives = [.. levels.Select(level => Start(layout.Level(level.Id)!))];
            for (float time = 0; time < Longest && !drives.All(drive => drive.Done); time += Clock.Step)
            {
                World.Frame(Clock.Step);
                foreach (var drive in drives) drive.Watch();
            }
            foreach (var drive in drives)
            {
                var (places, limit) = (drive.Places, drive.Places.Time + drive.Places.TimeGain * (drive.Places.Rings.Count - 1));
                float good = LevelClock.Race(places.Course, [places.Course.Length])[0];
                Console.WriteLine($"{places.Level.Id,-5} {places.Course.Length,5:0} m  {(drive.Done ? $"{drive.Seconds,4:0} s" : "lost  ")}  a good driver {good,4:0} s  {(limit > 0 ? $"limit {limit} s" : "")}");
                drive.Car.Destroy();
            }
        }
    }

    static Drive Start(LevelPlaces places)
    {
        VHC_AICarController driver = new()
        {
            waypointsContainer = VHC_AIWaypointsContainer.Lay([.. places.Course.Every(30).Select(pose => pose.Position)]),
            limitSpeed = places.Level.Rival > 0, maximumSpeed = places.Level.Rival,
        };
        Assets.Load<Template>(Database.StarterCar)!.Create(null, place =>
        {
            place.Get<VHC_CarControllerV3>()!.externalController = true;
            place.LocalPose = places.Start with { Position = places.Start.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight };
            place.Add(driver);
        });
        return new(places, driver);
    }
}
