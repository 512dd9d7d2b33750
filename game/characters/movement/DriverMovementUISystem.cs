using Quarv.Engine;

namespace Quarv;

/// <summary>What the player can do with cars while he is on foot, and how he looks at himself.</summary>
public sealed partial class DriverMovementUISystem : SingletonBehaviour<DriverMovementUISystem>
{
    const float StopsWithin = 8, DoorOpens = 0.55f;

    /// <summary>Which of the controls are shown.</summary>
    public bool enterCarButton { get; private set; }
    public bool exitCarButton { get; private set; } = true;
    public bool enterPassengerButton { get; private set; }
    public bool exitPassengerButton { get; private set; }

    /// <summary>"Default", or "FPS" for his own eyes.</summary>
    public string cameraState { get; private set; } = ThirdPersonCamera.Default;

    /// <summary>He can't get out: all sides of the car are blocked.</summary>
    public Signal NoWayOut = new();

    /// <summary>The car in which he rode along is no longer there.</summary>
    public Signal DriverGone = new();

    /// <summary>He is about to get out, and waits for the car to stand.</summary>
    public bool IsStopping { get; private set; }

    // The first time the shapes of its doors take a while to make.
    const float Slow = 25;

    CarDoors? Prepared { get => field.Live(); set; }
    VHC_CarControllerV3? stopping { get => field.Live(); set; }

    static DriverMovementSystem? System => DriverMovementSystem.instance;

    protected override void OnFrame()
    {
        if (ThisPlayer.IsOut || ThisPlayer.Car is not { speed: < Slow } car || car.Object.Get<CarDoors>() is not { } doors
            || Prepared == doors) return;
        Prepared = doors;
        doors.Run(doors.Prepare());
    }

    /// <summary>The car brakes to a stand, its door opens, and he gets out. Asked again before that, he stays.</summary>
    public void ExitCar()
    {
        if (IsStopping)
        {
            IsStopping = false;
            ThisPlayer.Car?.Held = false;
        }
        else if (!PhotoModeController.IsOn && System is { isCharacter: false, CanExit: true } && ThisPlayer.Car is { } car)
        {
            stopping?.Stood -= Stay;
            (stopping = car).Stood += Stay;
            Run(StopAndLeave(car));
        }
    }

    /// <summary>The game has put the car somewhere else, where he did not want to get out.</summary>
    void Stay()
    {
        if (IsStopping) ExitCar();
    }

    async Routine StopAndLeave(VHC_CarControllerV3 car)
    {
        IsStopping = car.Held = true;
        for (double began = Clock.Time; IsStopping && car.Live() is not null && car.speed > 1.5f
            && Clock.Time - began < StopsWithin;) await Wait.Frame;
        if (!IsStopping || System is not { isCharacter: false } feet || car.Live() is null)
        {
            IsStopping = false;
            return;
        }
        if (!feet.IsRayControl())
        {
            IsStopping = car.Held = false;
            NoWayOut.Raise();
            return;
        }
        if (CarSeat.Of(car.Object, feet.pos) is { } seat) car.Object.Get<CarDoors>()?.LetThrough(seat.Door);
        await Wait.Seconds(DoorOpens);
        if (!IsStopping) return;
        IsStopping = false;
        feet.OpenCloseSystem(true);
        if (feet.isCharacter) OpenCloseEnterExitCarButton(false, false);
        else car.Held = false;
    }

    /// <summary>He frames a picture, or is on his way into a house.</summary>
    static bool IsBusy => PhotoModeController.IsOn || CharacterHouseSystem.Instance is { IsGoingIn: true };

    /// <summary>Through the nearer door, and behind the wheel.</summary>
    public void GetIn()
    {
        if (IsBusy || System is not { isCharacter: true, isPassenger: false, myCar: { } car, Walker: { customAction: false } walker } feet) return;
        if (CarSeat.Of(car, walker.Object.Position) is not { } seat)
        {
            EnterCar();
            return;
        }
        car.Get<CarDoors>()?.LetThrough(seat.Door);
        feet.View.Watch(walker.Object.Position);
        walker.Lead(seat.In(walker.Object.Position, walker.Facing, EnterCar));
    }

    /// <summary>He sits in his own car at once.</summary>
    public void EnterCar()
    {
        if (PhotoModeController.IsOn || System is not { isCharacter: true } feet) return;
        feet.OpenCloseSystem(false);
        OpenCloseEnterExitCarButton(false, true);
    }

    public void OpenCloseEnterExitCarButton(bool enter, bool exit)
    {
        if (!PhotoModeController.IsOn) (enterCarButton, exitCarButton) = (enter, exit);
    }

    /// <summary>Between his own eyes and a view from behind.</summary>
    public void ChangeCharacterCamera()
    {
        cameraState = cameraState == ThirdPersonCamera.Default ? ThirdPersonCamera.FPS : ThirdPersonCamera.Default;
        System?.View.ChangeState(cameraState, smooth: true);
    }
}
