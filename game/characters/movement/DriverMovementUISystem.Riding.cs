using Quarv.Engine;

namespace Quarv;

/// <summary>Riding along in another player's car.</summary>
public sealed partial class DriverMovementUISystem
{
    const string Bus = "bus";

    /// <summary>The seats of a bus: all, the free ones and the taken ones.</summary>
    public int[] gSelt = [1, 2, 3, 4, 5], avaSelt = [1, 2, 3, 4, 5], notAvaSelt = [];

    /// <summary>He looks out of a bus from his own seat.</summary>
    public bool intCamBus { get; private set; }

    /// <summary>Whether he can: in a bus alone.</summary>
    public bool cameraButton { get; private set; }

    /// <summary>The car that he got into last.</summary>
    public string tempfCarName { get; private set; } = "";

    static VHC_Camera? CarCamera => VHC_SceneManager.Instance?.activePlayerCamera;

    public void OpenClosePassengerButton(bool enter, SceneObject? otherCar)
    {
        if (System is not { isPassenger: false } feet) return;
        feet.followOtherCar = enter ? otherCar : null;
        enterPassengerButton = enter;
    }

    /// <summary>Into the car that he looks at.</summary>
    public void EnterToCarAsPassenger()
    {
        if (IsBusy || System is not { isCharacter: true, isPassenger: false, followOtherCar: { } car, Walker.customAction: false }) return;
        tempfCarName = car.Get<CarCustomization>()?.currentCarName ?? "";
        if (tempfCarName == Bus) CarCamera?.isBus = true;
        car.Get<CarDoors>()?.LetThrough(CarDoors.Beside);
        EnterExitPassengerCar(true);
    }

    public void ExitToCarAsPassenger()
    {
        // A car that is gone lets him out, whatever else he does.
        if (System is not { isPassenger: true } feet || PhotoModeController.IsOn && feet.followOtherCar is not null) return;
        if (intCamBus) BusPasCamButton();
        if (CarCamera is { } camera) camera.isBus = false;
        EnterExitPassengerCar(false);
    }

    void EnterExitPassengerCar(bool state)
    {
        (enterPassengerButton, exitPassengerButton, cameraButton) = (!state, state, state && tempfCarName == Bus);
        System?.PassengerSystem(state);
    }

    /// <summary>Between his seat and a view from outside.</summary>
    public void BusPasCamButton()
    {
        if (CarCamera is not { } camera) return;
        intCamBus = !intCamBus;
        System?.followOtherCar?.Get<CarBodyController>()?.PassengerEye = intCamBus ? System.bSM.MyPlace : null;
        camera.cameraSwitchCount = intCamBus ? 1 : -1;
        camera.ChangeCamera();
    }
}
