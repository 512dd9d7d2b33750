using System.Numerics;
using Newtonsoft.Json;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Offers the errands of a city in one cycle after the other, and runs the one that the player takes. Of offers, errand and reward
/// there is only ever one at a time: each step ends what the one before has planned.
/// </summary>
public sealed class DriverMissionSystem : SingletonBehaviour<DriverMissionSystem>
{
    /// <summary>Metres from the car within which missions are offered.</summary>
    const float Reach = 3000;

    /// <summary>Within so many metres an errand stands before the player's car, and so far that he sees past it.</summary>
    const float Near = 45, Ahead = 12;

    /// <summary>Seconds after which it looks again whether the player has closed his map.</summary>
    const float MapShown = 3;
    const string FirstMissionTime = "FirstMissionTime", ClosedMissions = "online_missions_list";

    /// <summary>Streets that are only looked at have no errands, unless they ask for them.</summary>
    public static bool Wanted { get; set; }

    /// <summary>A mission lends the player a trailer (true), or takes it back.</summary>
    public static Signal<bool> TrailerConnectEvent = new();

    /// <summary>A new offer begins: what belongs to a mission forgets the last one.</summary>
    public Signal driverMissionSystemReset = new();

    /// <summary>So many errands wait now.</summary>
    public Signal<int> Offered = new();

    public bool missionActive { get; private set; }
    public DriverMission? currentMission { get => field.Live(); private set; }

    /// <summary>How far a passenger goes, in three classes; -1 before the first ride.</summary>
    public int missionDistanceState = -1;

    /// <summary>Seconds until the next offer, and those in which one can choose.</summary>
    public float missionTime, missionCloseTime = 120;
    public float[] missionTimes = [5, 10, 15, 20];
    public float firstMissionTime = 10;

    /// <summary>The kinds in the order in which they choose their places.</summary>
    public IReadOnlyList<MissionPool> pools { get; init; } = [];
    public DriverMissionUISystem driverMissionUI => field ??= Object.Add<DriverMissionUISystem>();
    public IReadOnlyList<DriverMission> missionList => field ??= [.. pools.SelectMany(pool => pool.Missions)];

    /// <summary>Where the errand leads now; maps and arrows point to it.</summary>
    public SceneObject? destination { get => missionActive ? field.Live() : null; set; }

    RunningRoutine? startTicker;
    HashSet<int> missionClosedList = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.Add(new StuckCar());
        VHC_CarControllerV3.OnVHCPlayerDestroyed += LoseCar;
    }

    protected override void OnDestroyed()
    {
        VHC_CarControllerV3.OnVHCPlayerDestroyed -= LoseCar;
        base.OnDestroyed();
    }

    void LoseCar(VHC_CarControllerV3 car)
    {
        if (car == ThisPlayer.Car) ChangeCarControl();
    }

    /// <summary>Begins a cycle. A car that comes back while an errand runs or a reward waits changes nothing.</summary>
    public void MissionSystemActive()
    {
        if (missionActive || driverMissionUI.RewardWaits) return;
        Close();
        BeginCycle();
    }

    void BeginCycle()
    {
        missionClosedList = ReadClosed();
        PositionGenerator();
        missionTime = missionTimes[Random.Shared.Next(missionTimes.Length)];
        if (Prefstore.GetInt(FirstMissionTime) == 0)
        {
            missionTime = firstMissionTime;
            Prefstore.SetInt(FirstMissionTime, 1);
        }
        After(missionTime, StartMission);
        Log.Info($"[DriverMissionSystem] Görevin Başlangıç Zamanı : {missionTime}");
    }

    static HashSet<int> ReadClosed()
    {
        if (!ExternalDatabase.Instance.infosFromServer.TryGetValue(ClosedMissions, out string? list)) return [];
        try { return JsonConvert.DeserializeObject<HashSet<int>>(list) ?? []; }
        catch (JsonException)
        {
            Log.Warning($"'{ClosedMissions}' holds no list of numbers: no mission is closed.");
            return [];
        }
    }

    /// <summary>Deals the places out anew to all that are not offered now.</summary>
    void PositionGenerator() => Deal(static mission => !mission.Object.Active);

    /// <summary>What one kind has left, a later one may take.</summary>
    void Deal(Func<DriverMission, bool> whom)
    {
        HashSet<Vector3> taken = [.. missionList.Where(mission => !whom(mission)).Select(mission => mission.missionInfo.startObject.Position)];
        foreach (var (missions, places) in pools)
        {
            MissionPlace[] free = [.. places.Where(place => !taken.Contains(place.Start.Position))];
            Random.Shared.Shuffle(free);
            foreach (var (mission, place) in missions.Where(whom).Zip(free.OrderBy(IsAtHisBack)))
            {
                mission.Place(place);
                taken.Add(place.Start.Position);
            }
        }
    }

    /// <summary>Somebody there would stand in the picture, and the player had to back up to him.</summary>
    static bool IsAtHisBack(MissionPlace place) => ThisPlayer.Car?.Object is { } car && place.Start.Position - car.Position is var way
        && way.Length() < Near && Vector3.Dot(way, car.Forward) < Ahead;

    public void StartMission()
    {
        if (!ThisPlayer.IsFree)
        {
            MissionSystemActive();
            return;
        }
        startTicker?.Stop();
        startTicker = Run(DriverMissionStartMissionDelayed);
    }

    /// <summary>One mission a frame, so that none is felt.</summary>
    async Routine DriverMissionStartMissionDelayed()
    {
        int found = 0;
        if (ThisPlayer.Car?.Object is { } car)
        {
            driverMissionSystemReset.Raise();
            Deal(static mission => !mission.Object.Active && mission.place is { } place && IsAtHisBack(place));
            foreach (var mission in missionList)
            {
                if (mission.Object.Active) found++;
                if (mission.Object.Active || mission.place is null || missionClosedList.Contains(mission.missionInfo.missionId)
                    || Vector3.Distance(car.Position, mission.missionInfo.startObject.Position) >= Reach
                    || mission.Suits?.Invoke() == false) continue;
                mission.Offer();
                found++;
                await Wait.Frame;
            }
            Log.Info($"[DriverMissionSystem] {found} Adet Görev Bulundu...");
            if (found == 0) MissionSystemActive();
            DriverDriftMissionSystem.Instance?.StartNPC();
            if (found == 0) return;
            Offered.Raise(found);
        }
        After(missionCloseTime, MissionNotSelected);
    }

    /// <summary>Nobody has chosen in time: errands move on, but for those that the player sees or drives to.</summary>
    public void MissionNotSelected()
    {
        if (missionActive || driverMissionUI.RewardWaits) return;
        EndTimers();
        // No sign moves away from under his hand.
        if (Scenes.Find<MinimapZoom>() is { IsOpen: true })
        {
            After(MapShown, MissionNotSelected);
            return;
        }
        foreach (var mission in missionList)
            if (!mission.IsSought) mission.Reset();
        BeginCycle();
    }

    /// <summary>The player stands in a mission's ring.</summary>
    /// <returns>Whether he is asked.</returns>
    public bool DriverMissionSelected(DriverMission mission)
    {
        if (!ThisPlayer.IsFree || driverMissionUI.RewardWaits) return false;
        // Whoever drives on to another ring has answered the first.
        if (currentMission != mission) currentMission?.Reset();
        currentMission = mission;
        driverMissionUI.MissionConfirmPanel();
        return true;
    }

    /// <summary>He has said yes.</summary>
    public void DriverMissionActivated()
    {
        if (currentMission is not { } chosen) return;
        EndTimers();
        missionActive = true;
        foreach (var other in missionList)
            if (other != chosen) other.Reset();
        DriverDriftMissionSystem.Instance?.StopMissionForOldSystem();
        destination = chosen.missionInfo.endObject ?? chosen.missionInfo.completedObject;
        bool isRace = chosen.missionInfo.driverMissionType is DriverMissionType.Speed or DriverMissionType.Pursuit or DriverMissionType.RescueFriend;
        ThisPlayer.Begin(new(this)
        {
            IsMeasured = isRace, KeepsPoliceAway = isRace, Goal = () => destination,
            GiveUp = chosen.missionInfo.driverMissionType == DriverMissionType.Speed ? null : driverMissionUI.MissionDecline,
            GiveUpWithCar = driverMissionUI.MissionDecline,
        });
        chosen.Begin();
    }

    public void CompletedMission()
    {
        if (!missionActive || currentMission is not { } done) return;
        Log.Info($"[DriverMissionSystem] {done.missionInfo.missionId}. Görev Tamamlandı.");
        driverMissionUI.MissionCompleted();
        Rest();
        if (done.missionInfo.driverMissionType switch
        {
            DriverMissionType.Taxi => DQSub.BringPassenger, DriverMissionType.Package => DQSub.BringParcel, DriverMissionType.Speed => DQSub.WinSpeed, _ => null,
        } is { } quest) DQManager.DailyQuestSubEventInvoke(quest, 1);
    }

    public void FailedMission()
    {
        if (!missionActive) return;
        driverMissionUI.MissionFailed();
        Rest();
        MissionSystemActive();
    }

    /// <summary>He has said no: the other offers stay.</summary>
    public void MissionConfirmDecline()
    {
        if (missionActive) return;
        currentMission?.Reset();
        currentMission = null;
    }

    /// <summary>He gives up, or nothing was chosen: the next cycle begins.</summary>
    public void MissionDecline()
    {
        Close();
        MissionSystemActive();
    }

    /// <summary>The car changes; the new one begins the next cycle. A reward that waits is paid.</summary>
    public void ChangeCarControl()
    {
        driverMissionUI.ChangeCarControl(true);
        Close();
    }

    /// <summary>A drift was begun: everything else pauses until it ends.</summary>
    public void ActiveDriftNpc() => Close(driftsToo: false);
    public void FinishDriftNPC() => MissionNotSelected();

    void Close(bool driftsToo = true)
    {
        driverMissionUI.MissionDeclineUI();
        if (driftsToo) DriverDriftMissionSystem.Instance?.StopMissionForOldSystem();
        Rest();
    }

    void Rest()
    {
        DriverMissionAIController.Instance?.MissionClosed();
        EndTimers();
        foreach (var mission in missionList) mission.Reset();
        (currentMission, missionActive) = (null, false);
        ThisPlayer.End(this);
    }

    void EndTimers()
    {
        startTicker?.Stop();
        Cancel(StartMission);
        Cancel(MissionNotSelected);
    }
}
