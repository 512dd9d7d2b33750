using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>One pickup of a shared city. The master says where it lies and when it shows, whoever takes it says that it is gone.</summary>
/// <param name="number">The same in every game.</param>
public sealed class PickupItemRmn(int number) : Component
{
    /// <summary>Metres from a pickup within which the car of whoever takes it is seen: fast ones are shown late.</summary>
    const float Near = 80;

    public RoomView? view { get; private set; }
    public SpawnPointPickupItem? spawnPoint { get => field.Live(); private set; }

    /// <summary>Shown while it can be collected.</summary>
    public required SceneObject itemChildObject { get; init; }

    public int spawnID { get; private set; } = -1;

    /// <summary>By the room's clock: when it shows, and when that was last looked at.</summary>
    public float activeTime { get; private set; }
    public float roomnetTime { get; private set; }
    public bool isTimer { get; private set; }

    static PickupItemManager? Manager => PickupItemManager.Instance;

    protected override void OnCreated()
    {
        itemChildObject.Active = false;
        if (RoomSession.Current is not { } room) return;
        view = room.SceneView(ViewIds.Pickups + number);
        view.On(SceneCalls.PickupBegins, (_, content) => { if (content is [int index, float time]) SendInitialize(index, time); });
        view.On(SceneCalls.PickupShown, (sender, content) =>
        {
            if (content is [bool state, int index] && (state ? sender == room.Master : MayTake(sender))) SendObjectActive(state, index);
        });
        view.On(SceneCalls.PickupState, (_, content) =>
        {
            if (content is [int index, float time, float, bool state]) SetState(state, index, time);
        });
    }

    bool MayTake(RoomPlayer player) => player == RoomSession.Current?.Me
        || Players.CarOf(player.Actor) is { } car && Vector3.Distance(car.Position, Object.Position) < Near;

    /// <summary>Lays it to another place, where it shows at this time.</summary>
    public void Initialize(int index, float time) => view?.Call(SceneCalls.PickupBegins, index, time);

    public void SendActiveItem(bool state)
    {
        itemChildObject.Active = state;
        view?.Call(SceneCalls.PickupShown, state, spawnID);
    }

    public void SendState(RoomPlayer newcomer) => view?.CallTo(newcomer, SceneCalls.PickupState, spawnID, activeTime, roomnetTime, itemChildObject.Active);

    void SendInitialize(int index, float time)
    {
        if (!MoveTo(index)) return;
        (activeTime, isTimer) = (time, true);
    }

    void SendObjectActive(bool state, int index)
    {
        (isTimer, itemChildObject.Active) = (false, state);
        if (index != -1 && !MoveTo(index)) return;
        spawnPoint?.isEmpty = !state;
        if (!state && Rooms.IsMaster) Manager?.Place(this);
    }

    public void SetState(bool state, int index, float time)
    {
        if (index != -1 && !MoveTo(index)) return;
        (activeTime, isTimer, itemChildObject.Active) = (time, !state && spawnPoint is not null, state && spawnPoint is not null);
    }

    /// <summary>Two who take it at once let it move twice, so the place that it leaves is free in any case.</summary>
    bool MoveTo(int index)
    {
        if (Manager?.Find(index) is not { } place)
        {
            Log.Warning($"There is no place {index} for a pickup.");
            return false;
        }
        spawnPoint?.isEmpty = true;
        (spawnPoint, spawnID, place.isEmpty) = (place, index, false);
        Object.Position = place.Position;
        return true;
    }

    /// <summary>All know the time, so whoever becomes master goes on with it.</summary>
    protected override void OnFrame()
    {
        if (!isTimer || !Rooms.IsMaster) return;
        roomnetTime = (float)RoomSession.Current!.Clock;
        if (activeTime >= roomnetTime) return;
        isTimer = false;
        SendActiveItem(true);
    }
}
