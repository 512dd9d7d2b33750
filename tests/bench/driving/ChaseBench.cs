using System.Numerics;
using Quarv.Engine;
using Quarv.Stages;

namespace Quarv.Bench;

/// <summary>Whether speed lines, thieves and police can be beaten: a good driver without a player tries, in a small car, in a strong one and in a bus.</summary>
static class ChaseBench
{
    const float Longest = 150, Behind = 22;
    const int Thieves = 4;

    static DriverMissionSystem Missions => DriverMissionSystem.Instance!;

    public static void Run()
    {
        DriverMissionSystem.Wanted = true;
        Database.Instance.CharacterInfo = new(RescueFriendMissionStartController.Friend, [RescueFriendMissionStartController.Friend]);
        foreach (string car in (string[])[Database.StarterCar, "m4", "bus"])
        {
            World.Begin();
            Database.Instance.CurrentCar = car;
            var driven = BenchScene.Open(BenchScene.Name);
            if (car == Database.StarterCar) Flee();
            // Its pedals would push against the driver's.
            var pedals = Scenes.FindObject("Driving");
            pedals?.Active = false;
            Scenes.FindObject("Streets")?.Active = false;
            Console.WriteLine($"\n{car}, {driven.maxspeed:0} km/h at most");
            // A bus is asked for no speed that it never reaches.
            if (driven.maxspeed > SpeedMissionTriggerController.Least) Try(DriverMissionType.Speed);
            Try(DriverMissionType.RescueFriend);
            pedals?.Active = true;
            for (int i = 0; i < Thieves; i++) Follow();
        }
        DriverMissionSystem.Wanted = false;
    }

    /// <summary>How long he needs whom a whole city follows, with the town's traffic in his way.</summary>
    static void Flee()
    {
        var quest = ChaseQuest.In(WorldMap.Instance!.Layout)!;
        new SceneObject("Chase").Add(new MultiplayerQuestGuilty { Quest = quest, questArea = [] });
        var start = quest.Route.At(0);
        StandOn(quest.Route.At(40));
        World.Run(8);
        StandOn(start with { Position = start.Position + new Vector3(0, 0, 40) });
        var fugitive = Assets.Load<Template>(Wire.RoomProtocol.Fugitive)!.Create(null, car => car.LocalPose = PlayerSpawner.OnWheels(start));
        float time = 0;
        for (; time < 300 && !quest.End.Holds(fugitive.Position); time += 0.1f)
        {
            World.Run(0.1f);
            // The town lives round whoever follows.
            if ((int)time % 3 == 0) ThisPlayer.Car!.StandAt(fugitive.Position - 22 * fugitive.Forward + Vector3.UnitY * 0.2f, fugitive.Rotation);
        }
        Console.WriteLine($"\nThe chased car: {quest.Route.Length:0} m in {time:0} s");
        fugitive.DestroyNow();
    }

    static DriverMission Offer(DriverMissionType type)
    {
        Missions.MissionSystemActive();
        Missions.StartMission();
        World.Run(0.5f);
        var mission = Missions.missionList.First(mission => mission.missionInfo.driverMissionType == type);
        StandOn(mission.missionInfo.startObject.WorldPose);
        return mission;
    }

    static void Try(DriverMissionType type)
    {
        var mission = Offer(type);
        Missions.driverMissionUI.MissionAccept();
        if (type == DriverMissionType.RescueFriend) StandOn(Missions.destination!.WorldPose);
        var course = Past(mission.targets.First(place => place.Shown || type != DriverMissionType.Speed).WorldPose);
        if (type == DriverMissionType.Speed) StandOn(course.At(course.Length - ((SpeedPlace)mission.place!).RunUp));
        else StandOn(course.At(80));
        // They wait where the drive begins.
        if (Scenes.Find<RescueFriendAICarController>() is { } police)
            police.Object.Get<VHC_CarControllerV3>()!.StandAt(course.At(0).Position + Vector3.UnitY * 0.9f, course.At(0).Rotation);
        var driver = ThisPlayer.Car!.Object.Add(new CourseDriver(type == DriverMissionType.Speed ? course.From(ThisPlayer.Car.Object.Position) : course));
        float time = 0, fastest = 0;
        string away = "";
        for (; time < Longest && Missions.driverMissionUI.panel == MissionPanel.Running; time += Clock.Step)
        {
            World.Frame(Clock.Step);
            fastest = MathF.Max(fastest, ThisPlayer.Car!.speed);
            var other = Scenes.Find<RescueFriendAICarController>()?.Object;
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

    /// <summary>Somebody with keys keeps behind the thief.</summary>
    static void Follow()
    {
        var mission = Offer(DriverMissionType.Pursuit);
        var route = ((PursuitPlace)mission.place!).Route;
        Missions.driverMissionUI.MissionAccept();
        StandOn(route.At(2));
        Robot robot = new();
        KeyDriver driver = new(route) { Leans = 6 };
        float time = 0;
        string away = "";
        while (time < Longest && Missions.driverMissionUI.panel == MissionPanel.Running && DriverMissionAIController.Instance!.Fleeing is { isCompleted: false } thief)
        {
            driver.Most = Math.Clamp(thief.Object.Get<VHC_CarControllerV3>()!.speed + 3 * (thief.currentDistance - Behind), 0, 240);
            driver.Drive(robot, 0.1f);
            time += 0.1f;
            if ((int)(time / 5) != (int)((time - 0.1f) / 5)) away += $" {thief.currentDistance:0}";
        }
        Console.WriteLine($"  thief from ({route.At(0).Position.X:0}, {route.At(0).Position.Z:0}), {route.Length:0} m: {time,4:0} s  "
            + $"{Missions.driverMissionUI.panel}  {Missions.driverMissionUI.currentMissionInfoText}\n     metres apart, every 5 s:{away}");
        Missions.MissionDecline();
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
