using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Opens one of a city's squares for a moment, at a time that all know before.</summary>
public sealed class OnlineQuestTimer : SingletonBehaviour<OnlineQuestTimer>
{
    /// <summary>The room's property with the time at which one opens.</summary>
    const string Key = "OnlineQuestTimer";

    public const float extraQuestTimer = 10;

    /// <summary>Metres that one drives through a city while a square is lit.</summary>
    const float Reach = 400;

    public required IReadOnlyList<OnlineQuestRoomnetArea> questArea { get; init; }

    /// <summary>By the room's clock.</summary>
    public float questTimer { get; private set; }
    public bool questTimerActive { get; private set; }

    public OnlineQuestRoomnetArea? Open => questArea.FirstOrDefault(area => area.IsOpen);
    public bool IsRunning => questTimerActive || Open is not null;

    static RoomClient Room => RoomSession.Instance.Client;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (RoomSession.Current is null) return;
        Room.RoomChanged += changed => { if (changed.ContainsKey(Key)) ControlQuestTimer(); };
        MultiplayerQuestSystem.ConnectedPlayerEvent += Tell;
        ControlQuestTimer();
    }

    protected override void OnDestroyed()
    {
        MultiplayerQuestSystem.ConnectedPlayerEvent -= Tell;
        base.OnDestroyed();
    }

    void Tell(RoomPlayer newcomer) => Open?.Tell(newcomer);

    public void FindQuestTime() => Room.SetRoom(new() { [Key] = (float)Room.Clock + extraQuestTimer });

    /// <summary>A time that is over starts nothing.</summary>
    public void ControlQuestTimer()
    {
        if (Room.Properties.GetValueOrDefault(Key) is float time && time > Room.Clock) (questTimer, questTimerActive) = (time, true);
    }

    protected override void OnFrame()
    {
        if (!questTimerActive || Room.Clock < questTimer) return;
        questTimerActive = false;
        if (Rooms.IsMaster) Draw().ManuelOnEnable();
    }

    /// <summary>One of those that somebody can reach in time; if there is none, the nearest.</summary>
    OnlineQuestRoomnetArea Draw() =>
        questArea.OrderBy(Away).ElementAt(Random.Shared.Next(Math.Max(1, questArea.Count(area => Away(area) < Reach))));

    /// <summary>Metres from the player who is nearest to it.</summary>
    static float Away(OnlineQuestRoomnetArea area) =>
        Players.All.Select(player => player.playerObj).OfType<SceneObject>()
            .Select(car => Vector3.Distance(car.Position, area.Zone.Pose.Position)).DefaultIfEmpty().Min();
}
