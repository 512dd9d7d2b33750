using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A friend is fetched, and then the police that waited for him have to be shaken off.</summary>
public sealed class RescueFriendMissionManager : Component
{
    public const string PoliceCar = "Missions/police";

    public required DriverMission mission { get; init; }

    int end;
    SceneObject? policeCar { get => field.Live(); set; }

    static DriverMissionSystem? Missions => DriverMissionSystem.Instance;

    protected override void OnEnabled() => GenerateRandomArea();

    protected override void OnDisabled()
    {
        foreach (var place in mission.targets) place.Active = false;
        policeCar?.Destroy();
        policeCar = null;
    }

    void GenerateRandomArea()
    {
        end = Random.Shared.Next(Math.Min(mission.targets.Count, mission.place?.Targets.Count ?? 0));
        mission.targets[end].Active = true;
        Missions?.destination = mission.targets[end];
    }

    /// <summary>The friend has got in.</summary>
    public void PoliceCarActive()
    {
        if (policeCar is not null || mission.place is not RescueFriendPlace place || ThisPlayer.Car is not { } player) return;
        Log.Info("Polis aracı aktif ediliyor...");
        mission.targets[end].Active = false;
        Missions?.destination = null;
        Missions?.driverMissionUI.ChangeMissionInfo(1);
        var waits = place.Ends[end].Police;
        policeCar = Assets.Load<Template>(PoliceCar)!.Create(null, car =>
        {
            car.LocalPose = waits with { Position = waits.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight };
            car.Add(new RescueFriendAICarController { manager = this });
        });
        var driver = policeCar.Get<VHC_AICarController>()!;
        driver.isRescueFriend = true;
        driver.DetectorControl();
        if (!driver.targetsInZone.Contains(player)) driver.targetsInZone.Add(player);
    }

    public void Show(float part, bool losing) => Missions?.driverMissionUI.Chase = new(part, losing);

    public void MissionState(bool escaped)
    {
        if (escaped) Missions?.CompletedMission();
        else
        {
            Missions?.driverMissionUI.WhyFailed = "The police have got you both";
            Missions?.FailedMission();
        }
    }
}

/// <summary>Where the friend waits.</summary>
public sealed class RescueFriendEndController : MissionZone
{
    public required RescueFriendMissionManager manager { get; init; }

    protected override void OnStopped() => manager.PoliceCarActive();
}

/// <summary>Only one character has this friend; everybody else reads so.</summary>
public sealed class RescueFriendMissionStartController : DriverMissionStartController
{
    public const string Friend = "Character_11";

    public static bool WaitsForPlayer => Database.Instance.CharacterInfo.currentCharacter == Friend;

    bool told;

    /// <summary>Offered anew, also where he still stands.</summary>
    protected override void OnEnabled() => told = false;

    protected override void OnStopped()
    {
        if (WaitsForPlayer) base.OnStopped();
        else if (!told)
        {
            told = true;
            DriverMissionSystem.Instance?.driverMissionUI.RescueFriendClosedMission();
        }
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (ThisPlayer.Owns(other)) told = false;
    }
}
