using System.Numerics;
using Quarv.Engine;
using Quarv.Stages;

namespace Quarv.Bench;

/// <summary>Whether the drift bets can be won: somebody without a player drives their courses by keys, from careful to wild.</summary>
static class DriftBench
{
    static DriverDriftMissionSystem Drifts => DriverDriftMissionSystem.Instance!;
    static VHC_CarControllerV3 Car => ThisPlayer.Car!;

    public static void Run()
    {
        DriverMissionSystem.Wanted = true;
        foreach (var (map, car) in new[] { Constants.MountainTrackSummer06, Constants.DocksWinterNight, Constants.SFDay }
            .Where(map => !BenchScene.IsChosen || map == BenchScene.Name)
            .SelectMany(map => new[] { Database.StarterCar, "m4" }.Select(car => (map, car))))
        {
            World.Begin();
            Database.Instance.CurrentCar = car;
            LevelLaunch.FreeDrive();
            BenchScene.Open(map);
            Console.WriteLine($"\n{map}, {car}");
            foreach (var mission in Drifts.driverDriftMissionList)
                foreach (float into in (float[])[52, 60, 68]) Try(mission, into);
        }
        DriverMissionSystem.Wanted = false;
    }

    static void Try(DriverDriftMissionInfo mission, float into)
    {
        Robot robot = new();
        Drifts.StopMission();
        Drifts.StartNPC();
        var course = mission.Course;
        Car.StandAt(course.At(0).Position + Vector3.UnitY * 0.9f, course.At(0).Rotation);
        robot.Wait(1.5f);
        Drifts.DriftMissionConfirmPanel(mission);
        Drifts.DriftMissionConfirmYes();
        DriftDriver driver = new(course, into);
        float slid = 0, time = 0;
        while (Drifts.isMissionActive && time < 200)
        {
            var keys = driver.Keys(Car, Drifts.score.Sum + Drifts.score.Chain < mission.Points);
            robot.Holding = keys.Contains;
            robot.Wait(0.05f);
            time += 0.05f;
            if (Drifts.score.Lasts > 0) slid += 0.05f;
        }
        robot.Holding = null;
        Console.WriteLine($"  course {mission.missionID}, {course.Length:0} m, {into:0} km/h into bends: {mission.Seconds - Drifts.countTimer,4:0.0} s of {mission.Seconds:0}, "
            + $"{Drifts.score.Sum} of {mission.Points} points, {driver.Part:0%} of the way, slid for {slid:0.0} s, {Drifts.panel}");
        if (Drifts.panel == DriftPanel.Reward) Drifts.ClaimReward();
        robot.Wait(3);
    }
}
