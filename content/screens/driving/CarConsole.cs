using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;
using Kind = Quarv.VHC_UIDashboardButton.ButtonType;

namespace Quarv.Content;

/// All switches of the car that one does not need at every corner. It opens over the steering wheel; one can drive on.
sealed class CarConsole : Widget
{
    const float Wide = 118, High = 88, Over = 316;

    readonly Widget card;

    public CarConsole()
    {
        VHC_UIDashboardButton sound = new();
        Slider engine = new(Prefstore.GetFloat("CarEngineSound", 1));
        engine.Changed += sound.ChangeEngineSoundVolume;
        card = Screen(new Pin(0, 1, Column(0, Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
            Row(Car(Icons.Handbrake, "ABS", Kind.ABS), Car(Icons.CarFront, "ESP", Kind.ESP), Car(Icons.Rim, "TCS", Kind.TCS), Car(Icons.Wheel, "Steering", Kind.SH)),
            Row(Flash(), Car(Icons.Parking, "Front lamps", Kind.American), Car(Icons.SlowTime, "Slow motion", Kind.SlowMo), Sensor()),
            Row(Space.S, Strong("Picture").Grow(), Quality("Low", Kind.Low, 0, 1), Quality("Medium", Kind.Med, 2, 3), Quality("High", Kind.High, 4, 5)),
            Row(Space.M, Strong("Engine"), engine.Grow(), Small("").Wide(62).Always(share => share.Text = $"{(int)(engine.Value * 100)} %")).With(sound))), Gap(Over)))).Hidden();
        Contains(card);
    }

    public bool IsOpen => card.Object.Active;
    public void Toggle() => card.Object.Active = !card.Object.Active;

    /// A switch with its name.
    public static Button Named(Icon icon, string name, Func<bool> on, Action press)
    {
        var (picture, text) = (Picture(icon, 34), Say(name, TextStyles.Small with { Size = 18 }, align: 0.5f));
        return new Button(Panes.Raised, 4, 8, Column(2, Middle(picture).Grow(), text)) { PressedSize = 0.9f }.Sized(Wide, High).Named(name).Does(press).Always(button =>
        {
            button.Pane = on() ? Panes.Lit with { Corner = Corner.M } : Panes.Raised;
            picture.Colour = text.Colour = on() ? Colours.Night : Colours.TextSoft;
        });
    }

    static Button Car(Icon icon, string name, Kind kind)
    {
        VHC_UIDashboardButton button = new() { _buttonType = kind };
        return Named(icon, name, () => button.IsLit, button.OnClicked).With(button);
    }

    /// The high beam for as long as it is held.
    static Widget Flash()
    {
        VHC_UIDashboardButton lights = new();
        TouchButton touch = new();
        touch.WentDown += lights.Selector;
        touch.WentUp += lights.SelectorOff;
        return Named(Icons.Flash, "Flash", () => lights.selectorMi, () => { }).With(lights).With(touch);
    }

    static Widget Sensor() => Gap().Sized(Wide, High);

    static Button Quality(string name, Kind kind, int from, int to)
    {
        VHC_UIDashboardButton button = new() { _buttonType = kind };
        return new Button(Panes.Raised, Space.S, 0, Middle(Strong(name))).High(50).Wide(108).Named(name).Does(button.OnClicked).With(button)
            .Always(choice => choice.Pane = Database.Instance.QualityLevel >= from && Database.Instance.QualityLevel <= to ? Panes.Chosen : Panes.Raised);
    }
}
