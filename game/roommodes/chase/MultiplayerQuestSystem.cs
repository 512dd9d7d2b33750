using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>
/// Calls a whole shared city: now to follow a car, now to a square. It is an offer, and there is a pause after each. Who comes meanwhile asks
/// the master how it stands.
/// </summary>
public sealed class MultiplayerQuestSystem : SingletonBehaviour<MultiplayerQuestSystem>
{
    /// <summary>Seconds between two calls.</summary>
    public const float Rest = 300;

    double quietSince;
    bool wasChase;

    public MultiplayerQuestGuilty? Chase { get => field.Live(); init; }
    public OnlineQuestTimer? Areas { get => field.Live(); init; }

    /// <summary>Somebody has come into the city.</summary>
    public static Signal<RoomPlayer> ConnectedPlayerEvent = new();

    static RoomClient Room => RoomSession.Instance.Client;

    protected override void OnCreated()
    {
        base.OnCreated();
        quietSince = Clock.Time;
        if (RoomSession.Current is null) return;
        Room.On(CityEvents.ChaseAsked, (newcomer, _) => { if (Rooms.IsMaster) ConnectedPlayerEvent.Raise(newcomer); });
    }

    protected override void OnStarted()
    {
        if (Rooms.Inside && !Rooms.IsMaster) Room.Raise(CityEvents.ChaseAsked);
    }

    protected override void OnFrame()
    {
        if (Chase is { IsRunning: true } || Areas is { IsRunning: true }) (quietSince, wasChase) = (Clock.Time, Chase is { IsRunning: true });
        if (!Rooms.IsMaster || Room.Players.Count < 2 || Clock.Time - quietSince < Rest) return;
        quietSince = Clock.Time;
        if (Chase is { } chase && (!wasChase || Areas is null)) chase.SendStepData();
        else Areas?.FindQuestTime();
    }
}
