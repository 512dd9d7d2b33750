using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public enum DriftPanel { None, Offer, Running, Failed, Reward, AfterVideo }

/// <summary>
/// Offers the drift courses of a city and judges whoever drives one. Where there are other errands, too, it waits with them; alone it has
/// a timer of its own.
/// </summary>
public sealed class DriverDriftMissionSystem : SingletonBehaviour<DriverDriftMissionSystem>
{
    const float FailureShown = 2, CrashPause = 1;

    /// <summary>The clock starts so many metres from where the course begins, or after so many seconds.</summary>
    const float Gate = 10, Patience = 25;

    /// <summary>Some courses end where they begin: the finish opens as soon as one was so many metres from it.</summary>
    const float Away = 60;
    const int passPoint = 10, ForVideo = 2;

    static readonly float[] missionTime = [5, 10, 15, 20];

    public required IReadOnlyList<DriverDriftMissionInfo> driverDriftMissionList { get; init; }

    /// <summary>The starts open: their rings ask again.</summary>
    public Signal driftMissionReset = new();

    public DriftPanel panel { get; private set; }
    public DriverDriftMissionInfo? currentMission { get; private set; }
    public DriftScore score { get; private set; } = new();

    /// <summary>Seconds that are left.</summary>
    public float countTimer { get; private set; }
    public int missionTimePrice { get; private set; }
    public bool isMissionActive => panel == DriftPanel.Running;

    /// <summary>Whether the player has turned onto the course; until then neither time nor points count.</summary>
    public bool IsOnCourse => isMissionActive && beforeCourse <= 0;
    float beforeCourse;
    bool mayFinish;
    public bool OffersVideo => panel == DriftPanel.Reward && AdnexoManager.instance is { isAdReady: true };

    CarDriftMission? carDriftMision { get => field.Live(); set; }
    VHC_CarControllerV3? vhcCar { get => field.Live(); set; }
    bool isDriftPause;

    /// <summary>Whoever is out of his car when the run ends doesn't see his switches.</summary>
    driftsystem? driftSystem { get => field.Live(); set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        VHC_CarControllerV3.OnVHCPlayerDestroyed += LoseCar;
        RandomTime();
    }

    /// <summary>Whoever leaves the city has earned what he had not taken yet.</summary>
    protected override void OnDestroyed()
    {
        VHC_CarControllerV3.OnVHCPlayerDestroyed -= LoseCar;
        Pay();
        base.OnDestroyed();
    }

    /// <summary>With another car one begins anew, and without what was switched on for this one.</summary>
    void LoseCar(VHC_CarControllerV3 car)
    {
        if (panel == DriftPanel.None || car != vhcCar && car != ThisPlayer.Car) return;
        Pay();
        StopMission();
    }

    /// <summary>Only where no other errands set the pace.</summary>
    public void RandomTime()
    {
        if (WorldMap.Instance?.Features.HasFlag(MapFeatures.DriverMissions) == true) return;
        Cancel(StartNPC);
        After(missionTime[Random.Shared.Next(missionTime.Length)], StartNPC);
    }

    /// <summary>Opens the starts.</summary>
    public void StartNPC()
    {
        if (panel != DriftPanel.None) return;
        driftMissionReset.Raise();
        foreach (var mission in driverDriftMissionList) mission.missionStartObject.Active = true;
        Log.Info("Drift görev npc'si aktifleştirildi.");
    }

    public void DriftMissionConfirmPanel(DriverDriftMissionInfo mission)
    {
        if (panel is not (DriftPanel.None or DriftPanel.Offer)) return;
        (currentMission, countTimer, panel) = (mission, mission.Seconds, DriftPanel.Offer);
    }

    public void DriftMissionConfirmYes()
    {
        if (panel != DriftPanel.Offer || ThisPlayer.IsOut || currentMission is not { } mission) return;
        foreach (var other in driverDriftMissionList) other.missionStartObject.Active = false;
        mission.missionLevelObject.Active = mission.endObject.Active = true;
        StartMission();
        GameMissionManager.Instance.ChangeMissionCurrentValue(GameMissionKeyList.Play1DriftMode, 1, true);
        GameMissionManager.Instance.SaveMission(false);
        Log.Info("Drift görevi kabul edildi.");
    }

    /// <summary>All that the city offers stays; only a run ends a round.</summary>
    public void DriftMissionConfirmNo()
    {
        if (panel == DriftPanel.Offer) (panel, currentMission) = (DriftPanel.None, null);
    }

    void StartMission()
    {
        if (ThisPlayer.Car is not { } car || currentMission is not { } mission) return;
        (vhcCar, score, isDriftPause, panel, beforeCourse, mayFinish) = (car, new(mission.Slide), false, DriftPanel.Running, Patience, false);
        carDriftMision = car.Object.Add(new CarDriftMission());
        ThisPlayer.Begin(new(this) { IsMeasured = true, KeepsPoliceAway = true, Goal = () => mission.endObject });
        DriverMissionSystem.Instance?.ActiveDriftNpc();
        driftSystem = Scenes.Find<driftsystem>();
        driftSystem?.Hold(true);
        DGraph.Instance?.Course = mission.Course.Line;
        // Nobody else drives there meanwhile.
        Scenes.Find<TrafficSpawner>()?.Switch(false);
    }

    protected override void OnStep()
    {
        if (!IsOnCourse || isDriftPause || vhcCar is not { } car) return;
        score.Step(car.allWheelColliders[0].driftValue, car.speed, car.direction == 1, Clock.Step);
    }

    protected override void OnFrame()
    {
        if (panel == DriftPanel.Offer && !DriverMissionUISystem.IsHeard(currentMission!.missionStartObject))
        {
            DriftMissionConfirmNo();
            // Whoever gets out is asked again when he is back.
            if (ThisPlayer.IsOut) driftMissionReset.Raise();
        }
        if (!isMissionActive) return;
        if (!IsOnCourse)
        {
            beforeCourse = vhcCar is { } car && Vector3.Distance(car.Object.Position, currentMission!.Course.Line[0]) < Gate ? 0 : beforeCourse - Clock.Delta;
            return;
        }
        mayFinish |= vhcCar is { } driven && Vector3.Distance(driven.Object.Position, currentMission!.endObject.Position) > Away;
        countTimer -= Clock.Delta;
        if (countTimer > 0) return;
        countTimer = 0;
        score.Bank();
        Log.Info("Zaman bittiği için görev başarısız!");
        MissionFailed();
    }

    /// <summary>Keeps the points, and gives none for a moment.</summary>
    public void CarCrash()
    {
        if (!isMissionActive || isDriftPause) return;
        score.Bank();
        isDriftPause = true;
        AfterReal(CrashPause, DriftPause);
    }

    void DriftPause() => isDriftPause = false;

    /// <summary>The finish is reached.</summary>
    public void DriverMissionFinish()
    {
        if (!IsOnCourse || !mayFinish || currentMission is not { } mission) return;
        score.Bank();
        if (score.Sum >= mission.Points) MissionCompleted(mission);
        else MissionFailed();
    }

    void MissionCompleted(DriverDriftMissionInfo mission)
    {
        missionTimePrice = mission.Price.FindTimeBonus(mission.Seconds - countTimer);
        Release(mission);
        panel = DriftPanel.Reward;
        var missions = GameMissionManager.Instance;
        missions.ChangeMissionCurrentValue(GameMissionKeyList.Win1DriftMode, 1, true);
        missions.ChangeMissionCurrentValue(GameMissionKeyList.Win30DriftMode, 1, false);
        missions.ChangeMissionCurrentValue(GameMissionKeyList.Reach10MDriftMode, score.Sum, false);
        missions.SaveMission(false);
        DQManager.DailyQuestSubEventInvoke(DQSub.WinDrift, 1);
    }

    void MissionFailed()
    {
        if (currentMission is { } mission) Release(mission);
        panel = DriftPanel.Failed;
        AfterReal(FailureShown, DriverDriftPanelClose);
    }

    void DriverDriftPanelClose()
    {
        if (panel == DriftPanel.Failed) StopMission();
    }

    public void ClaimReward()
    {
        if (panel != DriftPanel.Reward) return;
        Pay();
        StopMission();
    }

    /// <summary>The video has been watched.</summary>
    public void ClaimRewardWithAds()
    {
        if (panel != DriftPanel.Reward || currentMission is not { } mission) return;
        panel = DriftPanel.AfterVideo;
        new Earnings(2 * mission.Price.missionPrice, 0, mission.Price.missionExp, passPoint + ForVideo).Give();
        StopMission();
    }

    public void WatchAds()
    {
        if (OffersVideo) AdnexoManager.instance?.ShowAdWithDelegate(ClaimRewardWithAds);
    }

    public Earnings Earned(DriverDriftMissionInfo mission) =>
        new(mission.Price.missionPrice + missionTimePrice, 0, mission.Price.missionExp, passPoint);

    /// <summary>Once for each run.</summary>
    void Pay()
    {
        if (panel != DriftPanel.Reward || currentMission is not { } mission) return;
        panel = DriftPanel.None;
        Earned(mission).Give();
    }

    public void StopMission()
    {
        Close();
        RandomTime();
        DriverMissionSystem.Instance?.FinishDriftNPC();
        Log.Info("Drift Sistemi Kapatıldı.");
    }

    /// <summary>The other errands end their offers, and these with them.</summary>
    public void StopMissionForOldSystem()
    {
        if (panel is DriftPanel.None or DriftPanel.Offer) Close();
    }

    void Close()
    {
        if (currentMission is { } mission) Release(mission);
        foreach (var other in driverDriftMissionList) other.missionStartObject.Active = false;
        (panel, currentMission) = (DriftPanel.None, null);
    }

    /// <summary>Gives the car back as it was, and clears the road.</summary>
    void Release(DriverDriftMissionInfo mission)
    {
        mission.missionLevelObject.Active = false;
        DGraph.Instance?.Course = null;
        ThisPlayer.End(this);
        if (vhcCar is null) return;
        driftSystem?.Hold(false);
        Scenes.Find<TrafficSpawner>()?.Switch(true);
        carDriftMision?.Destroy();
        vhcCar = null;
    }
}
