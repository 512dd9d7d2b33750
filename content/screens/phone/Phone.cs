using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>What one wants now and then while driving, in the player's phone. F1 takes it out and puts it away.</summary>
sealed class Phone : Widget
{
    readonly UIOpenClose view = new();
    readonly SprintPanel sprint;
    readonly CarRadio radio;
    readonly UIPropertiesSystem arranging;
    readonly PhonePage page;
    bool isClear;

    public Phone(SprintPanel sprint, CarRadio radio, UIPropertiesSystem arranging)
    {
        (this.sprint, this.radio, this.arranging) = (sprint, radio, arranging);
        page = new(Close, Apps);
        Contains(page.Hidden());
        this.With(view).With(new HotKey(KeyboardKey.F1, Toggle));
    }

    /// <summary>He looks at it, and the mouse is his hand.</summary>
    public static bool IsOut => PhonePage.IsOut;

    public bool IsOpen => page.Object.Active;
    public void Toggle() => page.Object.Active = !IsOpen && !UIPropertiesSystem.IsOpen;

    void Close() => page.Object.Active = false;

    Widget[] Apps(PhoneController phone) =>
    [
        PhonePage.App(Icons.Radio, "Radio", 0xFF5C8A, 0xB3205E, radio.Toggle, () => RadioSystem.Instance is { IsOn: true }).Keyed("Radio", "R")
            .Always(app => app.Interactable = phone.RadioButton),
        PhonePage.App(Icons.Photo, "Camera", 0x59636F, 0x23282F, () => Leave(phone.DroneButton)).Named("Photo").Keyed("Photo mode", "P")
            // A friend's car is no more than a seat.
            .Always(app => app.Interactable = !RideMode.Now.IsMatch && DriverMovementSystem.instance is not { isPassenger: true }),
        PhonePage.App(Icons.Gamepad, "Modes", 0x8B6BFF, 0x4A2BB8, () => Leave(QueueSigns.OpenModes)).Hinted("Modes that wait for players")
            .Always(app => app.Interactable = phone.ModeButton),
        PhonePage.App(Icons.Stopwatch, "Sprint", 0xFFB23E, 0xD9730B, () => Leave(() => sprint.Object.Active = !sprint.Object.Active), () => sprint.Object.Active)
            .Hinted("Time a sprint").Always(app => app.Interactable = SprintPanel.IsPossible),
        PhonePage.App(Icons.Eye, "Clear view", 0x3CC6E8, 0x1477B5, () => Leave(ChangeView), () => isClear).Named("ClearView").Hinted("Fewer controls")
            .Always(app => app.Interactable = IsAtWheel),
        PhonePage.App(Icons.Pencil, "Buttons", 0x4BD08A, 0x14875A, () => Leave(arranging.StartUIPropertySystem)).Named("Arrange").Hinted("Arrange controls")
            .Always(app => app.Interactable = DragRaceTest.instance is not { IsStarting: true }),
    ];

    /// <summary>He looks at the road for it.</summary>
    void Leave(Action does)
    {
        Close();
        does();
    }

    /// <summary>Whoever walks, rides along or watches has no seat to look out of.</summary>
    static bool IsAtWheel => !ThisPlayer.IsOut && VHC_SceneManager.Instance?.activePlayerCamera?.playerCar == ThisPlayer.Car;

    /// <summary>In the driver's seat the car has gauges of its own.</summary>
    void ChangeView()
    {
        view.closingItems.Clear();
        view.closingItems.AddRange(Parent!.Object.All<UIProperty>(hiddenToo: true).Where(control => control.Key is "Speed" or "Lever")
            .Select(control => control.Object));
        isClear = !isClear;
        view.OpenCloseObjects(!isClear);
    }
}
