using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;
using Switch = Quarv.VHC_UIDashboardButton.ButtonType;

namespace Quarv.Content;

/// <summary>Wheel, pedals, lever, switches and gauges of the player's car.</summary>
public sealed class DrivingPanel : Widget
{
    readonly SteeringWheel wheel = new();
    readonly VHC_DashboardInputs dashboard = new();
    readonly VHC_MobileButtons panel;
    readonly NosController nitro = new();
    readonly CruiseController cruise = new();
    readonly SirenFan sirens = new();
    readonly CarConsole console;
    readonly Button belt = Belt(), view = HudButton(Icons.Camera);
    VHC_UIDashboardButton? start { get => field.Live(); set; }

    public DrivingPanel()
    {
        Pedal gas = Gas(false), slidingGas = Gas(true), brake = Brake(false), slidingBrake = Brake(true);
        var left = new HoldButton(Icons.Back, KeyboardKey.A, KeyboardKey.Left);
        var right = new HoldButton(Icons.Next, KeyboardKey.D, KeyboardKey.Right);
        var handbrake = new HoldButton(Icons.Handbrake, KeyboardKey.Space).Keyed("Handbrake", "Space");
        var boost = new NitroButton(nitro);
        panel = new()
        {
            gasButton = gas.Touch, gradialGasButton = slidingGas.Touch, brakeButton = brake.Touch, gradialBrakeButton = slidingBrake.Touch,
            leftButton = left.Touch, rightButton = right.Touch, steeringWheel = wheel.Steering, handbrakeButton = handbrake.Touch,
            NOSButton = boost.Touch,
        };
        Horn(wheel.Horn);
        this.With(panel).With(new ControlButtonsUISystem(wheel, gas, slidingGas, brake, slidingBrake)).With(nitro).With(dashboard).With(new HotKey(KeyboardKey.C, ChangeView)).With(new HotKey(KeyboardKey.M, panel.Ayna))
            .With(new HotKey(KeyboardKey.F, MissNitro));
        this.With(new HotKey(KeyboardKey.J, MissSirens));
        foreach (var key in SirenFan.Keys)
            this.With(new HotKey(key, () =>
            {
                MissSirens();
                sirens.Open();
            }));
        VHC_UIDashboardButton hazard = new() { _buttonType = Switch.HazardLights };
        CabrioController roof = new();
        AmbulanceDoorSystem door = new();
        console = new(
            CarConsole.Named(Icons.LookBack, "Look back", () => false, () => { }).With(Backwards()).With(new LookBackCameraTrigger()).Keyed("Look back", "N"),
            CarConsole.Named(Icons.Hazard, "Hazard lights", () => hazard.IsLit, hazard.OnClicked).Keyed("Hazard lights", "Z"),
            CarConsole.Named(Icons.Cruise, "Cruise control", () => cruise.IsLit, SwitchCruise).Keyed("Cruise control", "X"),
            CarConsole.Named(Icons.Mirror, "Mirrors", () => Mirror(0) is { Object.Active: true } || Mirror(1) is { Object.Active: true }, () => panel.Ayna()).Keyed("Mirrors", "M"),
            CarConsole.Named(Icons.Horn, "Horn", () => false, () => { }).With(Horn(new())).Keyed("Horn", "H"),
            new Fitted(() => roof.IsFitted, CarConsole.Named(Icons.Roof, "Roof", () => roof.Opened, roof.CabrioOP).Keyed("Roof", "O")),
            new Fitted(() => door.IsFitted, CarConsole.Named(Icons.Door, "Door", () => door.Opened, door.DoorOpenClose).Keyed("Door", "O")));
        // Their keys work while the console is closed.
        this.With(hazard).With(cruise).With(roof).With(door).With(new HotKey(KeyboardKey.Z, hazard.OnClicked)).With(new HotKey(KeyboardKey.X, SwitchCruise))
            .With(new HotKey(KeyboardKey.O, () =>
            {
                if (roof.IsFitted) roof.CabrioOP();
                else if (door.IsFitted) door.DoorOpenClose();
                else Miss(Icons.Roof, "This car's roof stays on", "Some sports cars open theirs");
            }));
        Contains(
            Screen(
                Left(new Telemetry()),
                Top(Row(Space.M, new MirrorView(() => Mirror(1)), new MirrorView(() => Mirror(0)))),
                BottomBar(Row(Space.M,
                    new AtHand(Row(Space.M,
                        Overlay(new SeatFade(wheel.With(new UIProperty("Wheel")), comesToHand: true),
                            At(0.5f, 1, Row(left, right).With(new UIProperty("Steering")))),
                        Column(
                            Row(
                                Press(Icons.BlinkLeft, "Left indicator", Switch.LeftIndicator, KeyboardKey.Q),
                                Press(Icons.BlinkRight, "Right indicator", Switch.RightIndicator, KeyboardKey.E)),
                            Row(Headlights(), Press(Icons.Engine, "Engine", Switch.Start, KeyboardKey.I)),
                            Row(CarSwitch(Icons.Console, () => console.IsOpen, console.Toggle).Named("Console").Keyed("All switches", "Tab"), sirens))
                            .With(new UIProperty("Switches"))), () => sirens.IsOpen),
                    Rest(),
                    // The lamp of the belt does not run away from the mouse, and the gauge waits with it.
                    Overlay(new IntoCorner("Speed", Overlay(
                        new SeatFade(new SpeedGauge(() => dashboard.KMH, Gear, () => dashboard.RPM / 8000)), new NitroBar(nitro), console.Burnout(), new StartHint(),
                        belt.Anchored(Anchor.At(0, 0)))) { Asks = belt }).With(new UIProperty("Speed")),
                    new AtHand(Row(Space.M,
                        new GearBox().With(new UIProperty("Lever")),
                        Column(Middle(view.Named("View").Does(panel.ChangeCamera).Keyed("View", "C")), Middle(TrailerSwitch.Create()),
                            Middle(GetOut()), Middle(SnowballButton.Create()),
                            new Fitted(() => nitro.IsFitted, boost), handbrake).With(new UIProperty("Handbrake")),
                        new Pages(() => Database.Instance.BrakeType == 0 ? 1 : 0, brake, slidingBrake).With(new UIProperty("Brake")),
                        new Pages(() => Database.Instance.GasType == 0 ? 1 : 0, gas, slidingGas).With(new UIProperty("Gas"))))))),
            console,
            // Without a size they take no touches, only their keys.
            Gap().Anchored(Anchor.At(0, 0)).With(Backwards(KeyboardKey.N)), Gap().Anchored(Anchor.At(0, 0)).With(Horn(new() { Keys = [KeyboardKey.H] })));
    }

    void ChangeView()
    {
        if (view.Object.Active) panel.ChangeCamera();
    }

    void MissNitro()
    {
        if (!nitro.IsFitted) Miss(Icons.Nitro, "This car has no nitro", "The workshop can build it in");
    }

    void MissSirens()
    {
        if (!sirens.Object.Active) Miss(Icons.Siren, "This car has no sirens", "They come with a light bar from the workshop");
    }

    void SwitchCruise()
    {
        if (ThisPlayer.Car is { cruiseControlEnabled: false } car && (car.speed <= 1 || car.direction < 0))
            Miss(Icons.Cruise, "Cruise control", "It holds your speed once you drive forwards");
        else cruise.OpenCloseCruiseController();
    }

    /// <summary>Why a key does nothing.</summary>
    static void Miss(Icon icon, Phrase what, Phrase why) => Scenes.Find<Toasts>()?.Show(icon, what, why);

    static TouchButton Backwards(params KeyboardKey[] keys)
    {
        TouchButton touch = new() { Keys = keys };
        touch.WentDown += () => VHC_Camera.TriggerLookBack(true);
        touch.WentUp += () => VHC_Camera.TriggerLookBack(false);
        return touch;
    }

    static Pedal Gas(bool gradual) => new Pedal(Icons.Up, Colours.Accent, gradual, gradual, KeyboardKey.W, KeyboardKey.Up)
        .Sized(104, 212).Named(gradual ? "KaydirmaliGaz" : "ButonluGaz");

    static Pedal Brake(bool gradual) => new Pedal(Icons.Brake, Colours.White, gradual, false, KeyboardKey.S, KeyboardKey.Down)
        .Sized(124, 156).Named(gradual ? "KaydirmaliFren" : "ButonluFren");

    VHC_Mirror? Mirror(int index) => CabinMirror.IsSeen ? null : panel.Aynalar.Length > index ? panel.Aynalar[index].Live() : null;

    string Gear() => dashboard.direction < 0 ? "R" : dashboard.NGear ? "N" : VHC_Settings.Instance.useAutomaticGear ? $"D{dashboard.Gear + 1}"
        : $"{dashboard.Gear + 1}";

    protected override void OnCreated()
    {
        // Some levels are driven from the seat alone.
        Scenes.Find<VHC_Camera>()?.CameraChangeButonu = view.Object;
        panel.sirenObj = sirens.Object;
        if (Object.All<VHC_UIDashboardButton>().Find(button => button._buttonType == Switch.Start) is not { } start) return;
        start.EmniyetKemeriButon = belt.Object;
        this.start = start;
        start.EmniyetSes = start.Object.Add(new SoundSource { Clip = Assets.Load<Clip>("Sounds/car/belt"), InSpace = false });
    }

    /// <summary>Shows its lamp before the engine was started by hand.</summary>
    public void AskForBelt() => start?.EmniyetAc();

    /// <summary>Asks for the seat belt, once the engine was started, until it is fastened.</summary>
    static Button Belt()
    {
        static VHC_CarControllerV3? Car() => ThisPlayer.Car;
        return new Button(Panes.Hud, 0, 0, Middle(Picture(Icons.Belt, 32, Colours.Accent))) { PressedSize = 0.8f }.Sized(52, 52)
            .Named("Belt").Hinted("Seat belt")
            .Does(SeatBeltRule.SeatBeltOn).Always(lamp => lamp.Object.Active = Car() is not { isSeatBeltUsed: true }).Hidden();
    }

    static Fitted GetOut() => new(() => DriverMovementSystem.instance is not null, HudButton(Icons.OnFoot).Named("GetOut").Keyed("Get out", "U")
        .Does(() => DriverMovementUISystem.Instance?.ExitCar()).Always(button => button.Interactable = DriverMovementSystem.instance is { CanExit: true }));

    /// <summary>Its picture tells which beam is on.</summary>
    static Button Headlights() => Press(() => ThisPlayer.Car is { highBeamHeadLightsOn: true } ? Icons.HighBeam
        : Icons.LowBeam, "Headlights", Switch.Headlights, KeyboardKey.L);

    static Button Press(Icon icon, string name, Switch kind, KeyboardKey key) => Press(() => icon, name, kind, key);

    static Button Press(Func<Icon> icon, string name, Switch kind, KeyboardKey key)
    {
        VHC_UIDashboardButton button = new() { _buttonType = kind };
        return CarSwitch(icon, () => button.IsLit, button.OnClicked).With(button).With(new HotKey(key, button.OnClicked))
            .Named(kind.ToString()).Keyed(name, $"{key}");
    }

    /// <summary>For whoever has no wheel on the screen to press.</summary>
    TouchButton Horn(TouchButton touch)
    {
        touch.WentDown += () => CarHorn.Press(panel);
        touch.WentUp += () => CarHorn.Release(panel);
        return touch;
    }
}

/// <summary>A round control that works while it is held.</summary>
public sealed class HoldButton : Widget
{
    readonly Icon icon;

    public HoldButton(Icon icon, params KeyboardKey[] keys)
    {
        this.icon = icon;
        Touch = new() { Keys = keys };
        this.With(new Pointer()).With(Touch);
    }

    public TouchButton Touch { get; }

    protected override System.Numerics.Vector2 Measure(System.Numerics.Vector2 room) => new(78, 78);

    protected override void Draw(Painter painter)
    {
        using var pushed = painter.Zoom(Box.Centre, 1 - 0.1f * Touch.input);
        painter.On(Touch.input > 0.3f ? Panes.Lit : Panes.Hud, Box);
        painter.Icon(icon, Box.Middle(Box.W * 0.52f, Box.W * 0.52f), Touch.input > 0.3f ? Colours.Night : Colours.Text);
    }
}
