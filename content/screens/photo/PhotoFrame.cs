using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What one frames a picture with: views above, a hand for each of their movements, and below the button that takes it.</summary>
abstract class PhotoFrame : Widget
{
    protected readonly Slider zoom = new(0, -1, 1) { Rest = 0 };
    readonly PhotoModeController mode;

    protected PhotoFrame(PhotoModeController mode)
    {
        this.mode = mode;
        StartsHidden = true;
        zoom.Changed += value => Cars.photoModeCameraSliderController.Handle = value;
        this.With(new Back(Leave));
    }

    protected static PhotoModeSystem Cars => PhotoModeSystem.Instance!;

    protected void Holds(Button[] views, Widget dials, Func<bool> flies, Func<Widget> stick, Action take) =>
        Contains(new Pages(() => mode.isUIActive ? 0 : 1,
            Screen(
                Top(Card(Panes.Pill, Space.XS, Space.XS, Row(Space.XS, views))),
                Right(Card(Panes.Panel, Space.M, Space.M, dials).Wide(330)),
                new Pin(0, 1, Live(flies, free => free ? stick() : Gap())),
                Bottom(Row(Space.M,
                    HudButton(Icons.Eye).Named("HideAll").Hinted("Only the picture").Does(mode.PhotoModeUIClose),
                    new Button(Panes.Lit, 0, 0, Middle(Picture(Icons.Camera, 46, Colours.Night))) { PressedSize = 0.8f }.Sized(96, 96)
                        .Named("Shutter").Keyed("Take the picture", "F12").Does(take),
                    HudButton(Icons.Close).Named("ClosePhoto").Keyed("Put the camera away", "P").Does(mode.ChangeMode)))),
            new PictureAlone(mode.PhotoModeUIClose)));

    protected static Button View(Icon icon, string name, Func<bool> isOn, Action choose)
    {
        Pane rests = Panes.Bare with { Corner = Corner.Round }, chosen = Panes.Chosen with { Corner = Corner.Round, Ticked = false };
        return new Button(rests, Space.M, 0, Middle(Row(Space.XS, Picture(icon, 28), Strong(name)))).High(56).Named(name).Does(choose)
            .Always(button => button.Pane = isOn() ? chosen : rests);
    }

    protected static Widget Dialled(Phrase name, Slider slider) => Column(0, Small(name), slider).Named(name.ToString());

    /// <param name="takesKeys">Where letters push it, too.</param>
    protected static Widget Stick(Func<bool> takesKeys, Func<bool> isFast, Action faster)
    {
        var stick = new VirtualJoystick().Always(stick => stick.TakesKeys = takesKeys()).Named("FlyStick");
        Cars.cameraMovement.joystick = () => stick.Live()?.Input ?? default;
        return Row(Space.M, stick, At(0, 1, CarSwitch(Icons.Gauge, isFast, faster).Named("Faster").Hinted("Faster")));
    }

    void Leave()
    {
        if (mode.isUIActive) mode.ChangeMode();
        else mode.PhotoModeUIClose();
    }
}

/// <summary>Nothing but the picture, and for a moment how one comes back, or where a photograph lies.</summary>
sealed class PictureAlone : Widget
{
    const float Told = 2.5f;

    readonly Label words = Strong("");
    readonly Pin hint;
    double opened;

    public PictureAlone(Action back) =>
        Contains(new ViewHand(back), Screen(hint = Bottom(Card(Panes.Pill, Space.L, Space.S, words))));

    protected override void OnEnabled()
    {
        ScreenshotScript.Taken += TellPlace;
        Tell("A click brings the buttons back");
    }

    protected override void OnDisabled() => ScreenshotScript.Taken -= TellPlace;

    void TellPlace(string path, Exception? error) => Tell(error is null ? "Saved in your pictures" : "The picture could not be kept");

    void Tell(Phrase text) => (words.Text, opened) = (text, Clock.RealTime);

    protected override void OnFrame() => hint.Opacity = Math.Clamp((float)(opened + Told - Clock.RealTime), 0, 1);
}
