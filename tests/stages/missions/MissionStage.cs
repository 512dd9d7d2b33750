using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Errands in the ocean city, taken and finished in the player's car.</summary>
abstract class MissionStage : DrivingStage
{
    protected internal static DriverMissionSystem Missions => DriverMissionSystem.Instance!;

    public override void Open()
    {
        DriverMissionSystem.Wanted = true;
        base.Open();
        DriverMissionSystem.Wanted = false;
    }

    /// <summary>Stands so far before a place, on the way that it looks from.</summary>
    protected internal static void PutCar(Robot robot, Pose at, float before = 0, float wait = 0.7f, float aside = 0)
    {
        var place = at.Outward(Pose.Identity with { Position = new(-aside, 0, -before) }).Position;
        Car.StandAt(WorldMap.Instance!.OnGround(new(place.X, place.Z)) + Vector3.UnitY * 0.9f, at.Rotation);
        robot.Wait(wait);
    }

    /// <summary>Offers at once, and stops in the ring of the first errand of a kind.</summary>
    protected internal static DriverMission Take(Robot robot, DriverMissionType type, bool accept = true)
    {
        Missions.StartMission();
        var mission = Missions.missionList.First(mission => mission.missionInfo.driverMissionType == type);
        PutCar(robot, mission.place!.Start, wait: 1.5f);
        if (accept) Press(robot, KeyboardKey.Enter);
        return mission;
    }

    /// <summary>Stands straight before the lent trailer, and backs up until it hangs.</summary>
    protected static void HitchUp(Robot robot)
    {
        var trailer = Missions.Object.Get<TrailerConnect>()!.trailerObject!;
        var place = trailer.WorldPose.Outward(Pose.Identity with { Position = new(0, 0.1f, 6) });
        Car.Rigid.Teleport(place.Position, Euler.ToRotation(new(0, Euler.From(trailer.Rotation).Y, 0)));
        robot.Wait(1);
        for (int i = 0; i < 60 && Car.attachedTrailer is null; i++) Hold(robot, 0.1f, KeyboardKey.S);
        Hold(robot, 0.8f, KeyboardKey.Space);
    }

    protected static void Press(Robot robot, KeyboardKey key)
    {
        Hold(robot, 0.1f, key);
        robot.Wait(0.6f);
    }
}

/// <summary>Rings along a street, from afar and near, and what one reads in one.</summary>
class MissionOffer : MissionStage
{
    public MissionOffer()
    {
        Step("From afar", robot =>
        {
            Missions.StartMission();
            // Until its news no longer hides the signs.
            robot.Wait(7);
            foreach (var type in (DriverMissionType[])[DriverMissionType.Taxi, DriverMissionType.FindKey])
            {
                var start = Missions.missionList.First(mission => mission.missionInfo.driverMissionType == type).place!.Start;
                PutCar(robot, start, 30, 1.5f, aside: 3);
                robot.Picture($"near-{type}");
                PutCar(robot, start, 60, 1, aside: 3);
                robot.Picture($"afar-{type}");
            }
        });
        Step("In the ring", robot =>
        {
            Take(robot, DriverMissionType.FindKey, accept: false);
            robot.Picture("offer");
        });
        Step("On foot", robot =>
        {
            Press(robot, KeyboardKey.U);
            // Before it he reads how one looks about.
            robot.Wait(5);
        });
    }
}

/// <summary>Errands wait before whoever has just come, and none at his back.</summary>
class ErrandsAtStart : MissionStage
{
    public ErrandsAtStart() => Step("offers", robot =>
    {
        robot.Wait(1);
        Missions.StartMission();
        robot.Wait(2);
        foreach (var mission in Missions.missionList.Where(mission => mission.Object.Active))
            if (Car.Object.WorldPose.Inward(mission.place!.Start).Position is var place && place.Length() < 45 && place.Z < 12)
                throw new InvalidOperationException($"{mission.texts.Title} waits at {place}.");
    });
}

sealed class ErrandsAtBay : ErrandsAtStart
{
    protected override string Map => Constants.SFDay;
}

sealed class ErrandsInDesert : ErrandsAtStart
{
    protected override string Map => Constants.OffroadDesert;
}

sealed class MissionNight : MissionOffer
{
    protected override string Map => Constants.MultiplayerSceneNight;
}

/// <summary>A lost key from its quarter back to whoever missed it.</summary>
sealed class FindKey : MissionStage
{
    public override bool Sounds => true;

    public FindKey()
    {
        DriverMission mission = null!;
        Step("Accept", robot =>
        {
            mission = Take(robot, DriverMissionType.FindKey);
            robot.Picture("task");
            var (from, quarter) = (mission.place!.Start.Position, Missions.destination!.Position);
            var road = WorldMap.Instance!.NearestRoad(quarter + Vector3.Normalize(from - quarter) * 330)!.Value;
            PutCar(robot, road with { Rotation = Euler.Along((quarter - road.Position) with { Y = 0 }) });
            robot.Picture("quarter");
        });
        Step("Look about", robot =>
        {
            var key = mission.targets.Single(place => place.Shown);
            PutCar(robot, key.WorldPose, 16, 5.6f);
            robot.Picture("key");
            PutCar(robot, key.WorldPose);
            robot.Picture("found");
        });
        Step("Bring it back", robot =>
        {
            PutCar(robot, mission.place!.Start, 90, 0.5f);
            robot.Picture("back");
            PutCar(robot, mission.place!.Start, wait: 0.8f);
            robot.Wait(2);
            robot.Picture("reward");
        });
    }
}

/// <summary>A passenger gets in, and out again where he wanted to go.</summary>
sealed class Taxi : MissionStage
{
    public Taxi()
    {
        Step("At the kerb", robot =>
        {
            Missions.StartMission();
            PutCar(robot, Missions.missionList.First(mission => mission.missionInfo.driverMissionType == DriverMissionType.Taxi).place!.Start, 13, 1.5f, aside: 3);
            robot.Picture("waiting");
            Take(robot, DriverMissionType.Taxi, accept: false);
            robot.Picture("offer");
            Press(robot, KeyboardKey.Enter);
            robot.Picture("task");
        });
        Step("There", robot =>
        {
            var end = Missions.destination!.WorldPose;
            PutCar(robot, end, 60, aside: 3);
            robot.Picture("arrival");
            PutCar(robot, end, wait: 3);
            robot.Picture("reward");
        });
    }
}

/// <summary>A trailer is fetched by backing up to it, and brought to a yard.</summary>
sealed class Package : MissionStage
{
    public Package()
    {
        Step("Accept", robot =>
        {
            Take(robot, DriverMissionType.Package);
            robot.Wait(1);
            robot.Picture("trailer");
        });
        Step("Hitch", robot =>
        {
            HitchUp(robot);
            robot.Picture("hitched");
        });
        Step("Deliver", robot =>
        {
            PutCar(robot, Missions.destination!.WorldPose, wait: 3);
            robot.Picture("reward");
        });
    }
}

/// <summary>Hay for three hungry animals.</summary>
sealed class Feed : MissionStage
{
    public Feed()
    {
        Step("Hitch", robot =>
        {
            Take(robot, DriverMissionType.FeedAnimal);
            robot.Wait(1);
            robot.Picture("trailer");
            HitchUp(robot);
        });
        Step("Feed", robot =>
        {
            for (int i = 0; i < 3; i++)
            {
                PutCar(robot, Missions.destination!.WorldPose, wait: 2);
                robot.Picture($"animal-{i}");
                Press(robot, KeyboardKey.Enter);
            }
            robot.Wait(2);
            robot.Picture("reward");
        });
    }
}

/// <summary>What an errand has brought counts up, and is taken.</summary>
sealed class MissionReward : MissionStage
{
    public override bool Sounds => true;

    public MissionReward()
    {
        Step("Counts", robot =>
        {
            Take(robot, DriverMissionType.Package);
            Missions.CompletedMission();
            robot.Wait(0.9f);
            robot.Picture("counting");
            robot.Wait(2);
        });
        Step("Give up another", robot =>
        {
            robot.Picture("whole");
            Press(robot, KeyboardKey.Enter);
            Take(robot, DriverMissionType.Taxi);
            robot.Click(Robot.Find<Button>("Abandon"));
            robot.Wait(0.6f);
            robot.Picture("give-up");
            robot.Press(KeyboardKey.Escape);
            robot.Wait(0.6f);
            robot.Click(Robot.Find<Button>("Abandon"));
            robot.Wait(0.6f);
            robot.Click(Robot.Find<Button>("GiveUp"));
            robot.Wait(0.6f);
        });
    }
}
