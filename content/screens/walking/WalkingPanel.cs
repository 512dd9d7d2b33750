using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the player can do on foot. While the mouse turns the view, Tab gives the pointer back.</summary>
sealed class WalkingPanel : Widget
{
    const float DegreesAPixel = 0.11f;

    readonly Widget controls;
    bool pointing, told;

    static DriverMovementSystem? Feet => DriverMovementSystem.instance;
    static DriverMovementUISystem? Panel => DriverMovementUISystem.Instance;
    static ThirdPersonInput? Person => Feet?.character?.Get<ThirdPersonInput>();

    public WalkingPanel()
    {
        controls = Overlay(
            new Drawing(0, 0, (_, _) => { }).Drags(touch => Feet?.View.Turn(touch.Step * DegreesAPixel * 1.6f)).Named("Look"),
            Screen(BottomBar(Row(Space.M,
                new AtHand(new VirtualJoystick().Does(way => ThirdPersonInput.Joystick = way).Named("Joystick").With(new UIProperty("Joystick"))),
                Rest(),
                At(0.5f, 1, Live(() => (Panel?.enterCarButton, Panel?.enterPassengerButton), offers =>
                    offers.Item1 == true ? Offer("Get in", "GetIn", Icons.Car, () => Panel?.GetIn())
                    : offers.Item2 == true ? Offer("Hop in", "RideAlong", Icons.Friends, () => Panel?.EnterToCarAsPassenger()) : Gap())),
                Rest(),
                new AtHand(Column(
                    Row(Held(Icons.Turbo, "Run", "Shift", on => ThirdPersonInput.HoldsSprint = on),
                        Held(Icons.Up, "Jump", "Space", on => ThirdPersonInput.HoldsJump = on)),
                    Row(HudButton(Icons.Restart).Named("Roll").Keyed("Roll", "Ctrl").Does(() => Person?.Roll()).With(new UIProperty("Roll")),
                        Held(Icons.Down, "Crouch", "C", on => ThirdPersonInput.HoldsDive = on)),
                    Middle(HudButton(Icons.Smile).Named("Dances").Keyed("Dances", "G").Does(ShowDances).With(new UIProperty("Dances"))),
                    Row(HudButton(Icons.Target).Named("Punch").Keyed("Punch", "F").Does(() => Person?.Punch()).With(new UIProperty("Punch")),
                        HudButton(Icons.Eye).Named("OwnEyes").Keyed("View", "V").Does(() => Panel?.ChangeCharacterCamera()).With(new UIProperty("OwnEyes")))))))))
            .With(new HotKey(KeyboardKey.F, () => Person?.Punch())).With(new HotKey(KeyboardKey.G, ShowDances))
            .With(new HotKey(KeyboardKey.V, () => Panel?.ChangeCharacterCamera())).With(new HotKey(KeyboardKey.Tab, () => pointing = !pointing)).Named("Controls").Hidden();
        Contains(controls, new RidingPanel(), new DancesPanel(), new HousePanels(),
            Gap().Anchored(Anchor.At(0, 0)).With(new HotKey(KeyboardKey.U, GetOutOrIn)));
    }

    static void ShowDances() => CharacterEmoteListeners.Instance?.DancePanelTogle();

    /// <summary>With the key that does the same.</summary>
    internal static Widget Offer(string words, string name, Icon icon, Action does) =>
        Column(Space.XS, ActionButton(words, icon).Named(name).Does(does), Middle(Card(Panes.Pill, Space.S, 2, Strong("U").AsWritten())));

    static Widget Held(Icon icon, string name, string key, Action<bool> press)
    {
        var button = new HoldButton(icon).Sized(62, 62);
        button.Touch.WentDown += () => press(true);
        button.Touch.WentUp += () => press(false);
        return button.Named(name).Keyed(name, key).With(new UIProperty(name));
    }

    static void GetOutOrIn()
    {
        if (Panel is not { } panel) return;
        if (!ThisPlayer.IsOut) panel.ExitCar();
        else if (panel.exitPassengerButton) panel.ExitToCarAsPassenger();
        else if (panel.enterCarButton) panel.GetIn();
        else if (panel.enterPassengerButton) panel.EnterToCarAsPassenger();
        else if (Feet is { Walker: { customAction: false, IsSwimming: false } })
            Scenes.Find<Toasts>()?.Show(Icons.Car, "No car is close enough", "Walk up to a door: yours, or a friend's");
    }

    protected override void OnEnabled()
    {
        Panel?.NoWayOut += TellBlocked;
        Panel?.DriverGone += TellAlone;
    }

    protected override void OnDisabled()
    {
        Panel?.NoWayOut -= TellBlocked;
        Panel?.DriverGone -= TellAlone;
        Hand.Looks = false;
    }

    static void TellBlocked() =>
        Scenes.Find<Toasts>()?.Show(Icons.Door, "The door does not open", "There is no room on any side of your car", Colours.Warning);

    static void TellAlone() => Scenes.Find<Toasts>()?.Show(Icons.Friends, "Your driver has gone", "You are back at your own car");

    protected override void OnFrame()
    {
        bool walks = Feet is { isCharacter: true, isPassenger: false } && CharacterPhotoModeSystem.Instance is not { isCharacterPhotoMode: true };
        if (controls.Object.Active != walks) controls.Object.Active = walks;
        pointing &= walks;
        if (walks && !told)
        {
            told = true;
            Scenes.Find<Toasts>()?.Show(Icons.OnFoot, "The mouse turns your view", "Tab gives you the pointer back, and takes it again");
        }
        // What opens beside him is clicked.
        Hand.Looks = walks && !pointing && !RoadSide.IsClicked && !HousePanels.Asks && !Phone.IsOut && !UIPropertiesSystem.IsOpen
            && MapChanger.Instance is not { State: MapVote.Poll, Chosen: null };
        if (!walks)
        {
            CharacterEmoteListeners.Instance?.Close();
            return;
        }
        Feet!.View.Turn(Hand.Turned * DegreesAPixel);
        if (Hand.Strikes) Person?.Punch();
    }
}
