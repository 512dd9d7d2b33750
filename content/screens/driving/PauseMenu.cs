using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Holds the ride: on with it, the options, back onto a road, or home. The street stays in view beside it.</summary>
sealed class PauseMenu : Widget
{
    const float High = 800;

    readonly Widget options = new OptionsSheet().UpTo(1000).Hidden();
    readonly Cover page;

    public PauseMenu()
    {
        page = new Cover(new Drawing(0, 0, Shade), Screen(Left(Row(Space.M, Menu(), options).Even().High(High)))) {
            Name = "Pause", StartsHidden = true };
        Contains(page.With(new Back(Close)));
        this.With(new Back(Open));
    }

    Widget Menu() => Panel(
        // A street with others on it does not wait.
        Column(0, Title("").Always(title => title.Text = Rooms.Inside ? "Menu" : "Paused"), Small("").Always(place => place.Text = Where())),
        new MenuSettings(),
        Gap(),
        ActionButton("Continue", Icons.Play).First().Does(Close),
        Button("Options", Icons.Options).Does(() => options.Object.Active = !options.Object.Active),
        Button("Back on the road", Icons.Road).Named("Recover").Does(BackOnTheRoad)
            .Always(back => back.Interactable = OBRManager.Instance is null && DriverMovementSystem.instance is not { isPassenger: true }),
        RideMode.Now.PauseRows(this),
        Rest(),
        QuietButton("Main menu", Icons.Home).Named("Garage").Does(AskToLeave)).Wide(470);

    static Phrase Where() => StartPointScript.Instance is { } level ? (Phrase)$"{LevelTask.TitleOf(level.Level)}, {PlaceName()}"
        : TutorialManager.Instance is null ? PlaceName() : "Driving school";

    static Phrase PlaceName() => GameScenes.Maps.FirstOrDefault(map => map.SceneName == Scenes.Active.Name)?.Title ?? "";

    public void Open()
    {
        // Nobody sees it while the street is still covered.
        if (!LevelLoader.IsRideSeen || DragRaceTest.instance is { IsStarting: true }) return;
        options.Object.Active = false;
        page.Object.Active = true;
        LevelLoader.Instance?.Pause();
    }

    void Close()
    {
        page.Object.Active = false;
        LevelLoader.Instance?.Resume();
    }

    /// <summary>Closes it, and goes.</summary>
    public void Leave(Action<LevelLoader> way)
    {
        Close();
        if (LevelLoader.Instance is { } level) way(level);
    }

    static void GoHome(LevelLoader level)
    {
        RideMode.Now.GoesHome();
        if (Rooms.Inside) ReturnToLobby.GoToMainMenu();
        else level.GoToMainMenu();
    }

    void BackOnTheRoad()
    {
        if (DragRaceTest.instance is { isPlaying: true } race) GiveUp(race, Close);
        else Leave(level => { if (!level.Recovery()) Scenes.Find<StuckCar>()?.Free(); });
    }

    void AskToLeave()
    {
        if (DragRaceTest.instance is { isPlaying: true } race) GiveUp(race, () => Leave(GoHome));
        else GivingUp.BeforeLeaving(() => Leave(GoHome), Close);
    }

    /// <summary>While it asks, the street still waits.</summary>
    void GiveUp(DragRaceTest race, Action then) => Dialogs.Ask("Give the race up?", "Then it is over for both of you.",
        QuietButton("Go on").Named("GoOn").Does(Close), ActionButton("Give up").Named("GiveUp").Does(race.RaceCanceled).Does(then));

    static void Shade(Painter painter, Box box) => painter.Fill(box, 0, Colours.Night.At(0.25f));
}
