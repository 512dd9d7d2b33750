using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What one frames a picture with. One button hides it with all else; a click on the picture brings it back.</summary>
sealed class PhotoPanel : Widget
{
    const float Degrees = 360, Leans = 60, Looks = 40, PanelWide = 330;

    readonly Slider roll = Dial(0.5f, Leans), pitch = Dial(0, Looks), yaw = Dial(0, Looks), zoom = new(0, -1, 1) { Rest = 0 };
    readonly PhotoModeController mode;

    public PhotoPanel(PhotoModeController mode)
    {
        this.mode = mode;
        StartsHidden = true;
        roll.Changed += value => System.DroneRotateCameraSlider(value);
        pitch.Changed += value => System.DroneRotateCameraSliderX(-value);
        yaw.Changed += value => System.DroneRotateCameraSliderY(value);
        zoom.Changed += value => System.photoModeCameraSliderController.Handle = value;
        Contains(new Pages(() => System.isUIActive ? 0 : 1, Controls(), new PictureAlone()));
        this.With(new Back(Leave));
    }

    static PhotoModeSystem System => PhotoModeSystem.Instance!;

    Widget Controls() => Screen(
        Top(Card(Panes.Pill, Space.XS, Space.XS, Row(Space.XS,
            View(PhotoView.Follows, Icons.Car, "Follow"),
            View(PhotoView.Stands, Icons.Tripod, "Stand"),
            View(PhotoView.Flies, Icons.Drone, "Fly"),
            View(PhotoView.Rides, Icons.Lock, "Ride along"),
            View(PhotoView.Circles, Icons.Restart, "Circle")))),
        Right(Card(Panes.Panel, Space.M, Space.M, Column(Space.XS,
            Dialled("Zoom", zoom), Dialled("Lean", roll), Dialled("Up and down", pitch), Dialled("Left and right", yaw),
            Gap(Space.XS), QuietButton("Level").Named("ResetRotate").Does(Level))).Wide(PanelWide)),
        new Pin(0, 1, Live(() => System.IsFree, free => free ? Stick() : Gap())),
        Bottom(Row(Space.M,
            HudButton(Icons.Eye).Named("HideAll").Hinted("Only the picture").Does(() => System.PhotoModeUIClose()),
            Shutter(),
            HudButton(Icons.Close).Named("ClosePhoto").Keyed("Back to driving", "P").Does(mode.ChangeMode))));

    static Slider Dial(float middle, float degrees) => new(middle, middle - degrees / Degrees, middle + degrees / Degrees) { Middle = middle };

    static Widget Dialled(Phrase name, Slider slider) => Column(0, Small(name), slider).Named(name.ToString());

    static Button View(PhotoView view, Icon icon, string name) => new Button(Panes.Bare with { Corner = Corner.Round }, Space.M, 0,
        Middle(Row(Space.XS, Picture(icon, 28), Strong(name)))).High(56).Named(name).Does(() => System.Show(view))
        .Always(button => button.Pane = System.View == view ? Panes.Chosen with { Corner = Corner.Round, Ticked = false } : Panes.Bare with { Corner = Corner.Round });

    static Widget Shutter() => new Button(Panes.Lit, 0, 0, Middle(Picture(Icons.Camera, 46, Colours.Night))) { PressedSize = 0.8f }.Sized(96, 96)
        .Named("Shutter").Keyed("Take the picture", "F12").Does(PhotoKey.Take);

    /// <summary>Letters push it only where they do not drive.</summary>
    static Widget Stick()
    {
        var stick = new VirtualJoystick().Always(stick => stick.TakesKeys = System.isDroneMode).Named("FlyStick");
        System.cameraMovement.joystick = () => stick.Live()?.Input ?? default;
        return Row(Space.M, stick, At(0, 1, CarSwitch(Icons.Gauge, () => System.droneSpeedActive, System.DroneSpeed).Named("Faster").Hinted("Faster")));
    }

    void Level()
    {
        foreach (var dial in (ReadOnlySpan<Slider>)[roll, pitch, yaw]) dial.SetSilently(dial.Middle ?? 0);
        System.ResetRotate();
    }

    void Leave()
    {
        if (System.isUIActive) mode.ChangeMode();
        else System.PhotoModeUIClose();
    }

    protected override void OnEnabled() => Level();
}

/// <summary>Nothing but the picture, and for a moment how one comes back.</summary>
sealed class PictureAlone : Widget
{
    const float Told = 2.5f;

    readonly Widget hint = Bottom(Card(Panes.Pill, Space.L, Space.S, Strong("A click brings the buttons back")));
    double opened;

    public PictureAlone() => Contains(new ViewHand(() => PhotoModeSystem.Instance?.PhotoModeUIClose()), Screen((Pin)hint));

    protected override void OnEnabled() => opened = Clock.RealTime;

    protected override void OnFrame() => hint.Opacity = Math.Clamp((float)(opened + Told - Clock.RealTime), 0, 1);
}
