using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>An errand while a friend drives in the same street: it is this player's alone.</summary>
sealed class SharedErrand : TwoCars
{
    public override void Open()
    {
        DriverMissionSystem.Wanted = true;
        base.Open();
    }

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        DriverMissionSystem.Wanted = false;
        var missions = MissionStage.Missions;
        var ride = MissionStage.Take(robot, DriverMissionType.Taxi, accept: false);
        // Somebody else who stops in the ring takes nothing, and hinders nobody.
        missions.driverMissionUI.MissionConfirmDecline();
        ride.Offer();
        MissionStage.PutCar(robot, ride.place!.Start, 25, 1, aside: 3);
        other.Get<VHC_CarControllerV3>()!.Rigid.Teleport(ride.place.Start.Position + Vector3.UnitY, ride.place.Start.Rotation);
        PlayFor(robot, 0.2);
        if (missions.currentMission is not null) throw new InvalidOperationException("The friend has taken this player's errand.");
        // Until the friend's own game has him back where he stands.
        PlayFor(robot, 2);
        MissionStage.Take(robot, DriverMissionType.Taxi);
        if (!missions.missionActive) throw new InvalidOperationException("No errand was taken.");
        PlayFor(robot, 1);
        robot.Picture("ride");
        MissionStage.PutCar(robot, missions.destination!.WorldPose, wait: 3);
        robot.Picture("reward");
        if (!missions.driverMissionUI.RewardWaits) throw new InvalidOperationException("The ride was not paid.");
        missions.driverMissionUI.ClaimReward();
        PlayFor(robot, 1);
        if (Players.All.Count != 2) throw new InvalidOperationException("One of the two has left.");
    }
}
