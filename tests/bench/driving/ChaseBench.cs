using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>Whether speed lines, thieves and police can be beaten: a good driver without a player tries, in a small car and in a strong one.</summary>
static class ChaseBench
{
    const float Longest = 150;

    static DriverMissionSystem Missions => DriverMissionSystem.Instance!;

    public static void Run()
    {
        DriverMissionSystem.Wanted = true;
        Database.Instance.CharacterInfo = new(RescueFriendMissionStartController.Friend, [RescueFriendMissionStartController.Friend]);
        foreach (string car in (string[])[Database.StarterCar, "m4"])
        {
            World.Begin();
            Database.Instance.CurrentCar = car;
            var driven = BenchScene.Open(Constants.MultiplayerSceneDay);
            // Its pedals would push against the driver's.
            Scenes.FindObject("Driving")?.Active = false;
            Scenes.FindObject("Streets")?.Active = false;
            Console.WriteLine($"\n{car}, {driven.maxspeed:0} km/h at most");
            foreach (var type in (DriverMissionType[])[DriverMissionType.Speed, DriverMissionType.Pursuit, DriverMissionType.RescueFriend]) Try(type);
        }
        DriverMissionSystem.Wanted = false;
    }

    static void Try(DriverMissionType type)
    {
        Missions.MissionSystemActive();
        Missions.StartMission();
        World.Run(0.5f);
        var mission = Missions.missionList.First(mission => mission.missionInfo.driverMissionType == type);
        StandOn(mission.missionInfo.startObject.WorldPose);
        Missions.driverMissionUI.MissionAccept();
        if (type == DriverMissionType.RescueFriend) StandOn(Missions.destination!.WorldPose);
        var course = type == DriverMissionType.Pursuit ? ((PursuitPlace)mission.place!).Route : Past(mission.targets.First(place => place.Shown || type != DriverMissionType.Speed).WorldPose);
        if (type == DriverMissionType.Speed) StandOn(course.At(course.Length - ((SpeedPlace)mission.place!).RunUp));
        else StandOn(course.At(type == DriverMissionType.Pursuit ? 6 : 80));
        // They wait where the drive begins.
        if (Scenes.Find<RescueFriendAICarController>() is { } police)
            police.Object.Get<VHC_CarControllerV3>()!.StandAt(course.At(0).Position + Vector3.UnitY * 0.9f, course.At(0).Rotation);
        var driver = ThisPlayer.Car!.Object.Add(new CourseDriver(type == DriverMissionType.Speed ? course.From(ThisPlayer.Car.Object.Position) : course));
        float time = 0, fastest = 0;
        string away = "";
        for (; time < Longest && Missions.driverMissionUI.panel == MissionPanel.Running && Missions.destination != mission.missionInfo.completedObject; time += Clock.Step)
        {
            World.Frame(Clock.Step);
            fastest = MathF.Max(fastest, ThisPlayer.Car!.speed);
            var other = DriverMissionAIController.Instance!.Fleeing?.Object ?? Scenes.Find<RescueFriendAICarController>()?.Object;
            if ((int)(time / 5) != (int)((time - Clock.Step) / 5) && other is not null)
                away += $" {Vector3.Distance(other.Position, ThisPlayer.Car.Object.Position):0}";
        }
        Console.WriteLine($"  {type,-13} {time,4:0} s  {fastest,4:0} km/h  {Missions.driverMissionUI.panel}  {Missions.driverMissionUI.currentMissionInfoText}"
            + (away == "" ? "" : $"\n     metres apart, every 5 s:{away}"));
        driver.DestroyNow();
        ThisPlayer.Car!.externalController = ThisPlayer.Car.isRacingCar = false;
        if (Missions.driverMissionUI.RewardWaits) Missions.driverMissionUI.ClaimReward();
        else Missions.MissionDecline();
    }

    /// <summary>The round trip that comes nearest to a place, the way it looks, begun there.</summary>
    static Course Past(Pose place)
    {
        var world = WorldMap.Instance!.Layout;
        return world.Plan.Loops.SelectMany(loop => (string[][])[loop.Via, [.. loop.Via.Reverse()]]).Select(via => world.Courses.Through(via)).OfType<Course>()
            .Select(course => course.From(place.Position))
            .MinBy(course => Vector3.Distance(course.At(0).Position, place.Position) + 100 * (1 - Vector3.Dot(course.At(5).Forward, place.Forward)))!;
    }

    static void StandOn(Pose place)
    {
        ThisPlayer.Car!.StandAt(place.Position + Vector3.UnitY * 0.9f, place.Rotation);
        World.Run(1.5f);
    }
}
