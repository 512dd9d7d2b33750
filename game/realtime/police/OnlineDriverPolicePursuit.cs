using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>
/// Sends the police after those who drive too fast in a shared city. The room has one interceptor at a time, which belongs to the first
/// speeder; whoever races past a trap meanwhile is hunted by the same one.
/// </summary>
public sealed class OnlineDriverPolicePursuit : SingletonBehaviour<OnlineDriverPolicePursuit>
{
    public const int policeCash = 5000;

    /// <summary>Seconds for which the traps rest after a chase, and for which one reads how it ended.</summary>
    const float Cooldown = 180, ResultStays = 4;

    readonly List<OnlineDriverAIController> cars = [];

    /// <summary>Views of the cars that are hunted.</summary>
    readonly List<int> hunted = [];

    RoomPlayer? owner;
    bool confirmed, called, isLeftAlone;
    int ownView;
    float policeTimer;

    /// <summary>Holds the traps.</summary>
    public SceneObject? policeTriggerObject { get => field.Live(); init; }

    public bool isPoliceActive => owner is not null;
    public bool policeWaiter { get; private set; }

    /// <summary>The nearest prey of the interceptor is this player.</summary>
    public bool policeIcon { get; private set; }

    /// <summary>Of several speeders it follows another one.</summary>
    public bool FollowsOther => hunted.Count > 1 && !policeIcon && aiCar is not null;

    /// <summary>While this player is hunted: how far it is to the end, and whether that is a bad one.</summary>
    public ChaseState? Chase { get; private set; }
    public bool IsHunted => Chase is not null;

    /// <summary>For a moment after the chase.</summary>
    public bool? HasEscaped { get; private set; }

    /// <summary>What he has paid: nobody pays more than he owns.</summary>
    public int Fine { get; private set; }

    /// <summary>While he races, or has police of his own, the traps of the city rest.</summary>
    public bool Rests { get; private set; }

    public OnlineDriverAIController? aiCar => cars.Find(car => car.Live() is not null && Rooms.ViewOf(car.Object)?.Spawner == owner);

    /// <param name="prey">View of a player's car.</param>
    public bool Hunts(SceneObject car, int prey) => aiCar?.Object == car && hunted.Contains(prey);

    static RoomClient Room => RoomSession.Instance.Client;

    protected override void OnCreated()
    {
        base.OnCreated();
        SetTraps();
        Room.On(CityEvents.Police, (sender, content) => { if (content is [bool active]) Announce(sender, active); });
        Room.On(CityEvents.PoliceNear, (sender, content) => { if (IsOwn(sender, content, out int car)) TargetADDZoneEvent(car); });
        Room.On(CityEvents.PoliceFar, (sender, content) => { if (IsOwn(sender, content, out int car)) TargetDeleteZoneEvent(car); });
        Room.On(CityEvents.PoliceTime, (_, content) =>
        {
            if (content is [true, float time] && float.IsFinite(time)) (policeWaiter, policeTimer) = (true, time);
            SetTraps();
        });
        Room.On(CityEvents.Entered, (newcomer, _) =>
        {
            if (Rooms.IsMaster && policeWaiter) Room.RaiseTo(newcomer, CityEvents.PoliceTime, true, policeTimer);
        });
        Room.PlayerLeft += Forget;
    }

    /// <summary>Everybody speaks for his own car only.</summary>
    static bool IsOwn(RoomPlayer sender, object?[] content, out int car)
    {
        car = content is [int told] ? told : 0;
        return ViewIds.ActorOf(car) == sender.Actor;
    }

    public void MissionControl(bool missionActivated)
    {
        Rests = missionActivated;
        SetTraps();
    }

    void SetTraps() => policeTriggerObject?.Active = Room.Properties.Get<bool>(RoomKeys.Police) && !Rests && !policeWaiter && !isLeftAlone;

    public void PoliceIconOnOff(SceneObject? target) => policeIcon = target is not null && target == NetworkManager.Instance?.localCar;

    /// <param name="waits">Where the interceptor stands if there is none yet.</param>
    public void PolicePursuitStart(Pose waits)
    {
        if (called || IsHunted || NetworkManager.Instance?.localCar is not { } car || Rooms.ViewOf(car) is not { IsMine: true } view) return;
        called = true;
        if (!isPoliceActive)
        {
            NetworkManager.Bring(RoomProtocol.Interceptor, PlayerSpawner.OnWheels(waits));
            Room.Raise(CityEvents.Police, true);
        }
        Room.Raise(CityEvents.PoliceNear, view.Id);
    }

    /// <summary>An interceptor has come. Who enters during a chase hears of it by this alone.</summary>
    public void AICarComponent(OnlineDriverAIController car)
    {
        cars.Add(car);
        owner ??= Rooms.ViewOf(car.Object)?.Spawner;
        if (car.Object.Get<VHC_AICarController>() is not { } driver) return;
        driver.DetectorControl();
        driver.Enabled = true;
    }

    void Announce(RoomPlayer sender, bool active)
    {
        if (!active)
        {
            if (sender == owner || sender == Room.Master) EndChase();
        }
        else if (!confirmed || owner == sender) (owner, confirmed) = (sender, true);
        // Two were caught at once: all hear the older one first, and the other one goes.
        else if (sender == Room.Me) RemoveOwnCars();
    }

    void RemoveOwnCars()
    {
        foreach (var car in cars)
            if (car.Live() is { } own && Rooms.Owns(own.Object)) own.Object.Destroy();
    }

    void EndChase()
    {
        RemoveOwnCars();
        cars.Clear();
        hunted.Clear();
        (owner, confirmed, called) = (null, false, false);
        (policeWaiter, policeTimer) = (true, 0);
        SetTraps();
        // It has gone with its owner.
        if (IsHunted) ShowResult(true);
    }

    void TargetADDZoneEvent(int car)
    {
        bool mine = ViewIds.ActorOf(car) == Room.Me?.Actor;
        if (mine) called = false;
        if (!isPoliceActive || hunted.Contains(car)) return;
        hunted.Add(car);
        if (!mine) return;
        (ownView, HasEscaped) = (car, null);
        Chase ??= new(0, false);
        ThisPlayer.Begin(new(this));
    }

    void TargetDeleteZoneEvent(int car)
    {
        if (hunted.Remove(car)) EndIfAllAreGone();
    }

    void Forget(RoomPlayer gone)
    {
        if (gone == owner)
        {
            if (Rooms.IsMaster) Room.Raise(CityEvents.Police, false);
        }
        else if (hunted.RemoveAll(car => ViewIds.ActorOf(car) == gone.Actor) > 0) EndIfAllAreGone();
    }

    /// <summary>Only the owner of an interceptor may end its chase, so he says so before he destroys it.</summary>
    void EndIfAllAreGone()
    {
        if (hunted.Count == 0 && owner is not null && owner == Room.Me) Room.Raise(CityEvents.Police, false);
    }

    public void SliderControl(float part, bool losing) => Chase = new(part, losing);

    /// <summary>This player has shaken it off, or was caught.</summary>
    public void EndForMe(bool escaped)
    {
        if (!escaped)
        {
            Fine = Math.Clamp(Database.Instance.Cash, 0, policeCash);
            Database.Instance.Cash -= Fine;
            Database.Instance.Save(true);
        }
        ShowResult(escaped);
        Room.Raise(CityEvents.PoliceFar, ownView);
    }

    void ShowResult(bool escaped)
    {
        (Chase, policeIcon, HasEscaped) = (null, false, escaped);
        ThisPlayer.End(this);
        Cancel(HideResult);
        AfterReal(ResultStays, HideResult);
        // Whoever owns the interceptor may never end the chase.
        isLeftAlone = true;
        SetTraps();
        Cancel(Wake);
        After(Cooldown, Wake);
    }

    void Wake()
    {
        isLeftAlone = false;
        SetTraps();
    }

    void HideResult() => HasEscaped = null;

    protected override void OnFrame()
    {
        if (Rests == ThisPlayer.MayBeHunted) MissionControl(!Rests);
        if (policeWaiter && (policeTimer += Clock.Delta) > Cooldown)
        {
            if (Rooms.IsMaster) Room.Raise(CityEvents.PoliceTime, true, policeTimer);
            (policeWaiter, policeTimer) = (false, 0);
            SetTraps();
        }
        if (IsHunted) KeepUp();
        if (aiCar?.Object.Get<VHC_AICarController>() is not { } driver) return;
        driver.targetsInZone.Clear();
        foreach (int view in hunted)
            if (Players.Find(view)?.playerObj?.Get<VHC_CarControllerV3>() is { } prey) driver.targetsInZone.Add(prey);
        PoliceIconOnOff(driver.targetsInZone.MinBy(prey => Vector3.DistanceSquared(prey.Object.Position, driver.Object.Position))?.Object);
    }

    /// <summary>Another car of his own does not save him.</summary>
    void KeepUp()
    {
        if (NetworkManager.Instance?.localCar is not { } car || Rooms.ViewOf(car) is not { IsMine: true } view || view.Id == ownView) return;
        Room.Raise(CityEvents.PoliceNear, view.Id);
        Room.Raise(CityEvents.PoliceFar, ownView);
        ownView = view.Id;
    }
}
