using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>A square that lights up: who makes it there before it goes dark?</summary>
/// <param name="number">The same in every game.</param>
public sealed class OnlineQuestRoomnetArea(int number) : Component
{
    public const float Stays = 30;

    const float ResultStays = 8;

    double endTimer, saidUntil;

    /// <summary>Seen while it is open.</summary>
    public required SceneObject areaObject { get; init; }
    public required Zone Zone { get; init; }

    /// <summary>Views of the cars in it.</summary>
    public List<int> enterAreaPlayerID { get; } = [];

    public bool IsOpen { get; private set; }
    public float Left => (float)Math.Max(0, endTimer - Room.Clock);

    /// <summary>Who was there when it went dark, for a moment.</summary>
    public IReadOnlyList<string>? Result { get; private set; }

    static RoomClient Room => RoomSession.Instance.Client;
    RoomView View => Room.SceneView(ViewIds.QuestAreas + number);

    protected override void OnCreated()
    {
        areaObject.Active = false;
        if (RoomSession.Current is null) return;
        View.On(SceneCalls.AreaState, (_, content) =>
        {
            if (content is [true, float time] && float.IsFinite(time)) Open(time);
            else if (content is [false, float]) Close();
        });
        View.On(SceneCalls.AreaVisit, (sender, content) =>
        {
            if (content is not [int car, bool inside] || ViewIds.ActorOf(car) != sender.Actor) return;
            // He may have changed his car there.
            enterAreaPlayerID.RemoveAll(other => ViewIds.ActorOf(other) == sender.Actor);
            if (inside) enterAreaPlayerID.Add(car);
        });
        Room.PlayerLeft += gone => enterAreaPlayerID.RemoveAll(car => ViewIds.ActorOf(car) == gone.Actor);
        Room.Spawned += Welcome;
    }

    protected override void OnDestroyed() => RoomSession.Current?.Spawned -= Welcome;

    void Welcome(RoomView car, Vector3 place, Quaternion turned, object?[] content)
    {
        if (IsOpen && Own is { } own && enterAreaPlayerID.Contains(own) && car.Spawner is { } newcomer && newcomer != Room.Me)
            View.CallTo(newcomer, SceneCalls.AreaVisit, own, true);
    }

    public void ManuelOnEnable() => View.Call(SceneCalls.AreaState, true, (float)Room.Clock + Stays);
    public void ManuelOnDisable() => View.Call(SceneCalls.AreaState, false, 0f);
    public void Tell(RoomPlayer newcomer) => View.CallTo(newcomer, SceneCalls.AreaState, true, (float)endTimer);

    void Open(float time)
    {
        if (time <= Room.Clock) return;
        enterAreaPlayerID.Clear();
        (endTimer, IsOpen, areaObject.Active, Result) = (time, true, true, null);
    }

    void Close()
    {
        if (!IsOpen) return;
        (IsOpen, areaObject.Active) = (false, false);
        Result = [.. Room.Players.Where(player => enterAreaPlayerID.Exists(car => ViewIds.ActorOf(car) == player.Actor)).Select(player => player.Name)];
        After(ResultStays, () => Result = null);
    }

    static int? Own => !ThisPlayer.IsOut && ThisPlayer.Car is { } car && Rooms.ViewOf(car.Object) is { IsMine: true } view ? view.Id : null;

    /// <summary>It closes with its time, whoever is master then.</summary>
    protected override void OnFrame()
    {
        if (!IsOpen) return;
        if (Left <= 0) Close();
        else if (Own is { } own && Zone.Holds(ThisPlayer.Car!.Object.Position) is var inside && inside != enterAreaPlayerID.Contains(own) && Clock.Time >= saidUntil)
        {
            saidUntil = Clock.Time + 1;
            View.Call(SceneCalls.AreaVisit, own, inside);
        }
    }
}
