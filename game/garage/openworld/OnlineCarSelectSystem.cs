using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Brings the player one of his cars in a shared city; the one that he drives comes anew.</summary>
public sealed class OnlineCarSelectSystem : SingletonBehaviour<OnlineCarSelectSystem>
{
    /// <summary>Seconds until the others know the new car's look.</summary>
    const float Heard = 0.1f;

    public Signal changedCar = new();

    /// <summary>A car is on its way.</summary>
    public bool isBusy { get; private set; }

    /// <summary>He chooses a car, so he can't take part in a race.</summary>
    public bool isBusyForDragRace { get; set; }

    static Database Save => Database.Instance;

    /// <returns>Whether it comes.</returns>
    public bool SelectCar(string car)
    {
        if (isBusy || ThisPlayer.IsHeldInCar || !Save.Cars.Contains(car)) return false;
        isBusy = isBusyForDragRace = true;
        Run(StartChangeCar(car));
        return true;
    }

    async Routine StartChangeCar(string car)
    {
        try
        {
            DriverMissionSystem.Instance?.ChangeCarControl();
            GameMissionManager.Instance.ChangeMissionCurrentValue(GameMissionKeyList.ChangeCarByVale, 1, true);
            GameMissionManager.Instance.SaveMission(false);
            Save.CurrentCar = car;
            await Exchange(car);
            Save.Save(true);
            DQManager.DailyQuestSubEventInvoke(DQSub.ChangeCarOnTheRoad, 1);
        }
        finally { (isBusy, isBusyForDragRace) = (false, false); }
        changedCar.Raise();
    }

    /// <summary>The card with the look goes first: nobody sees a car without it.</summary>
    public static async Routine Exchange(string car)
    {
        if (RoomSession.Current is not { } room) return;
        room.SetMe(VxPlayerData.Card());
        room.Flush();
        await Wait.RealSeconds(Heard);
        if (NetworkManager.Instance?.Exchange(car) is not { } brought) return;
        VHC_MobileButtons.Current?.CarSirenControl();
        await Wait.Frame;
        if (room.Me is { } me) Rooms.ViewOf(brought)?.Call(CarCalls.ValetCar, Save.Username, me.Actor);
    }
}

/// <summary>Opens when the player stops in it, and again only after he has left it.</summary>
public sealed class CarTradeZone : MissionZone
{
    public required Action Opens { get; init; }

    bool isTrigger = true;

    protected override void OnStopped()
    {
        // Whoever gets out is asked when he sits in his car again.
        if (!isTrigger || DriverMovementUISystem.Instance is { IsStopping: true }) return;
        // Over his map, menu or picture he would have two pages at once.
        if (Cover.IsAnyOpen || PhotoModeController.IsOn) return;
        isTrigger = false;
        Opens();
    }

    protected override void OnTriggerLeft(Collider other)
    {
        // A car that was exchanged is no longer his when it goes.
        if (ThisPlayer.Owns(other)) isTrigger = true;
    }
}
