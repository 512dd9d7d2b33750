using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Sounds the horn of a car when its owner does.</summary>
public sealed class CarSyncer : Component
{
    protected override void OnCreated()
    {
        if (Rooms.ViewOf(Object) is not { } view) return;
        view.On(CarCalls.HornOn, (_, _) => SendHornPlayToNetwork(view));
        view.On(CarCalls.HornOff, (_, _) => SendHornStopToNetwork(view));
    }

    public void SendHornPlayToNetwork(RoomView view)
    {
        if (HornOf(view) is not { } horn) return;
        horn.Volume = Volumes.Street;
        horn.Play();
    }

    public void SendHornStopToNetwork(RoomView view) => HornOf(view)?.Stop();

    static SoundSource? HornOf(RoomView view)
    {
        if (Players.Find(view.Id) is { } player) return player.playerObj?.Find("RES")?.Get<SoundSource>();
        Log.Error("PLAYER NULL");
        return null;
    }
}
