using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;
using Kind = Quarv.VHC_UIDashboardButton.ButtonType;

namespace Quarv.Content;

/// <summary>All switches of the car that one does not need at every corner. One can drive on while it is open.</summary>
sealed class CarConsole : Widget
{
    /// <summary>Long names take a second line in the tall ones, which are the first row.</summary>
    const float Wide = 118, High = 70, Tall = 96;

    readonly Widget card;
    readonly driftsystem drift = new();
    readonly SensorLock sensor = new();
    readonly DriverController driver = new();

    readonly SeatPanel seat = new();

    /// <param name="lookBack">Only those who drive with others have it, and only the rest can slow time down.</param>
    /// <param name="more">Switches of the panel that have their names here.</param>
    public CarConsole(Widget lookBack, params Widget[] more)
    {
        VHC_UIDashboardButton sound = new(), lights = new();
        // The options have a slider for it, too.
        var engine = new Slider().Always(shown => shown.SetSilently(Volumes.Engines));
        engine.Changed += sound.ChangeEngineSoundVolume;
        card = new RoadSide(Card(Panes.Panel, Space.M, Space.M, Column(Space.S,
            Wrap([.. more.Select(tile => tile.High(Tall))]),
            Switches(Helper(Icons.Handbrake, "ABS", Kind.ABS), Helper(Icons.CarFront, "ESP", Kind.ESP), Helper(Icons.Rim, "TCS", Kind.TCS),
                Helper(Icons.Wheel, "Steering", Kind.SH)),
            Switches(
                Named(Icons.Slide, "Drift", () => drift.driftMod, drift.driftOnOff)
                    .Always(button => button.Interactable = drift.MayDrift).Keyed("Drift", "V"),
                Named(Icons.Burnout, "Burnout", () => drift.burnMod, drift.BurnModOnOff)
                    .Always(button => button.Interactable = drift.MayBurn || drift.burnMod).Keyed("Burnout", "B"),
                Flash(lights), Helper(Icons.Parking, "Front lamps", Kind.American)),
            Switches(Named(Icons.Belt, "Seat belt", () => Car is { isSeatBeltUsed: true }, SwitchBelt),
                Named(Icons.Driver, "Driver", () => Database.Instance.UseDriver, SwitchDriver)
                    .Always(button => button.Interactable = LevelLoader.MayShowDriver),
                Named(Icons.Sensor, "Sensor", () => sensor.IsOn, sensor.Switch),
                Overlay(lookBack, new Fitted(() => !lookBack.Object.Active, Helper(Icons.SlowTime, "Slow motion", Kind.SlowMo)
                    .Always(button => button.Interactable = !Rooms.Inside)))),
            Live(() => WinterTireGameplayManager.Instance?.gameplayStatusText ?? "", state => state == "" ? Gap()
                : Row(Space.S, Picture(Icons.Snow, 26, Colours.TextSoft), Strong("Tyres").Grow(), Small(state))),
            Row(Space.S, Strong("Picture"), Quality("Low", Kind.Low, 0, 1), Quality("Medium", Kind.Med, 2, 3),
                Quality("High", null, 4, 4), Quality("Ultra", Kind.High, 5, 5)),
            Row(Space.M, Strong("Engine"), engine.Wide(0).Grow(), Small("").Wide(62).Always(share => share.Text = Words.Share(engine.Value)),
                new Button(Panes.Raised, Space.S, 0, Middle(Strong("Seat"))).High(42).Wide(Wide).Named("Seat").Does(OpenSeat)
                    .Hinted("Eye and steering wheel, from a seat without a driver").Always(button => button.Interactable = SeatPosition.ButtonCont()))
                .With(sound))).With(new Opening { From = new(40, 0) }), Toggle).With(new Back(Toggle)).Hidden();
        this.With(drift).With(sensor).With(driver).With(lights);
        this.With(new HotKey(KeyboardKey.Tab, Toggle)).With(new HotKey(KeyboardKey.V, drift.driftOnOff))
            .With(new HotKey(KeyboardKey.B, Burn));
        TouchButton flash = new() { Keys = [KeyboardKey.K] };
        flash.WentDown += lights.Selector;
        flash.WentUp += lights.SelectorOff;
        // Without a size it takes no touches, only its key.
        Contains(card, seat.Hidden(), Gap().Anchored(Anchor.At(0, 0)).With(flash));
    }

    static VHC_CarControllerV3? Car => ThisPlayer.Car;

    /// <summary>Over the gauge: whoever has pressed it unawares reads why his car stays where it is.</summary>
    public Widget Burnout() => Card(Panes.Lit with { Corner = Corner.S }, Space.S, 4, Say("Burnout · B lets go", TextStyles.Small, Colours.Night).Firm())
        .Anchored(Anchor.At(1, 0) with { Pivot = new(1, 1) }).Always(told => told.Opacity = drift.burnMod ? 1 : 0);

    public bool IsOpen => card.Object.Active;
    public void Toggle() => WorldPicture.ExpectsChange = card.Object.Active = !card.Object.Active;

    /// <summary>One wants to see what one moves.</summary>
    void OpenSeat()
    {
        Toggle();
        seat.Toggle();
    }

    void Burn()
    {
        if (!drift.MayBurn && !drift.burnMod && OBRManager.Instance is null)
            Scenes.Find<Toasts>()?.Show(Icons.Burnout, "Stop before a burnout", "The wheels spin on the spot");
        else drift.BurnModOnOff();
    }

    static void SwitchBelt()
    {
        if (Car is { isSeatBeltUsed: true }) SeatBeltRule.SeatBeltOff();
        else SeatBeltRule.SeatBeltOn();
    }

    void SwitchDriver()
    {
        Database.Instance.UseDriver = !Database.Instance.UseDriver;
        driver.SendDriver();
    }

    /// <summary>As wide together as the first row, which has one more where the roof opens.</summary>
    static Line Switches(params Widget[] four) => Row([.. four.Select(tile => tile.Grow())]);

    /// <summary>A switch with its name.</summary>
    public static Button Named(Icon icon, string name, Func<bool> on, Action press)
    {
        var (picture, text) = (Picture(icon, 34), Say(name, TextStyles.Small with { Size = 21 }, align: 0.5f));
        return new Button(Panes.Raised, 4, 4, Column(2, Middle(picture).Grow(), text)) { PressedSize = 0.9f }.Sized(Wide, High).Named(name)
            .Does(press).Always(button =>
        {
            button.Pane = on() ? Panes.Lit with { Corner = Corner.M } : Panes.Raised;
            picture.Colour = text.Colour = on() ? Colours.Night : Colours.TextSoft;
        });
    }

    static Button Helper(Icon icon, string name, Kind kind)
    {
        VHC_UIDashboardButton button = new() { _buttonType = kind };
        return Named(icon, name, () => button.IsLit, button.OnClicked).With(button);
    }

    /// <summary>The high beam for as long as it is held.</summary>
    static Button Flash(VHC_UIDashboardButton lights)
    {
        TouchButton touch = new();
        touch.WentDown += lights.Selector;
        touch.WentUp += lights.SelectorOff;
        return Named(Icons.Flash, "Flash", () => lights.selectorMi, () => { }).With(touch).Keyed("Flash", "K");
    }

    /// <param name="kind">None for the step that only the options knew.</param>
    static Button Quality(string name, Kind? kind, int from, int to)
    {
        VHC_UIDashboardButton button = new() { _buttonType = kind ?? default };
        return new Button(Panes.Raised, 6, 0, Middle(Strong(name))).High(44).Grow().Named(name)
            .Does(kind is null ? () => LevelLoader.Instance?.SetQualityInGame(from) : button.OnClicked).With(button)
            .Always(choice => choice.Pane = Database.Instance.QualityLevel >= from && Database.Instance.QualityLevel <= to
                ? Panes.Chosen : Panes.Raised);
    }
}
