using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>Errands on a plain, at places that a test chooses.</summary>
public abstract class MissionTest : DrivingTest
{
    protected DriverMissionSystem missions = null!;

    protected static Database Save => Database.Instance;
    protected DriverMissionUISystem Shown => missions.driverMissionUI;

    protected static Pose At(float x, float z) => Pose.Identity with { Position = new(x, 0, z) };

    private protected void Make(MissionKind kind, params MissionPlace[] places)
    {
        Prefstore.SetInt("FirstMissionTime", 0);
        SceneObject home = new("Missions") { Active = false };
        missions = home.Add(new DriverMissionSystem { pools = [kind.Make(home, places)] });
        home.Add(new TrailerConnect());
        home.Add(new DriverMissionAIController());
        home.Active = true;
    }

    protected void Put(Vector3 at)
    {
        car.StandAt(at with { Y = CarDrive.RootHeight }, Quaternion.Identity);
        Run(0.5f);
    }

    /// <summary>Waits for the offers and stops in the first ring.</summary>
    protected DriverMission Stop()
    {
        missions.MissionSystemActive();
        Run(21);
        var mission = missions.missionList[0];
        Put(mission.missionInfo.startObject.Position);
        return mission;
    }

    protected SceneObject? Lent => missions.Object.Get<TrailerConnect>()!.trailerObject;

    /// <summary>Sets the car down where its coupling meets that of the lent trailer.</summary>
    protected void HitchUp()
    {
        Run(0.5f);
        var place = Lent!.WorldPose.Outward(Pose.Identity with { Position = new(0, 0, 4) });
        car.Rigid.Teleport(place.Position with { Y = CarDrive.RootHeight }, Lent.Rotation);
        Run(0.5f);
        Assert.True(car.attachedTrailer is { attached: true });
    }
}
