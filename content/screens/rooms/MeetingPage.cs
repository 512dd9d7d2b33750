using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The hall in which rivals meet: their cards, their cars beside the own one, and what they throw each other. Whoever opens it searches.</summary>
class MeetingPage : HallPage
{
    readonly MeetingHandler hall;
    readonly EngineTalk engines = new();

    /// <summary>In narrow windows the hall needs the room.</summary>
    static float Side => Math.Clamp(Canvas.Window.X * 0.235f, 345, 430);

    public MeetingPage(string title, MeetingHandler hall) : base(title, Row(Space.M,
        Column(Space.S, [.. Enumerable.Range(0, hall.Size).Select(seat => (Widget)new ParkMeetingPlayerPanel(hall, seat)), Rest(),
            Live(() => hall.Members.Count < 2, isAlone => !isAlone ? Gap()
                : Panel(new Paragraph("Drive with others meanwhile. You are called when somebody comes.", TextStyles.Small, Colours.TextSoft))), BackToCity()]).Wide(Side),
        Overlay(new FreePart(), At(0.5f, 1, Says(hall))).Grow(),
        Column(Rest(), Faces(hall)).Wide(Side)).Even(), Plates(hall))
    {
        this.hall = hall;
        this.With(engines);
    }

    static Button BackToCity() => QuietButton("Back to the city", Icons.Globe).Named("BackToCity").Does(MapPanel.DriveMeanwhile);

    static MenuCamera? Camera => GarageManager.Instance?.currentCamera?.Get<MenuCamera>();
    static RealtimeLobbyHandler? Room => RealtimeLobbyHandler.Instance;

    /// <summary>What one waits for.</summary>
    static Widget Says(MeetingHandler hall) => Live(() => (hall.State, Left: hall.StartsIn is { } left ? (int)MathF.Ceiling(left) : -1,
        Comes: hall.WaitsFor is { } wait ? (int)MathF.Ceiling(wait) : -1, Rooms.IsMaster), now => now switch
    {
        (MeetingState.Waiting, _, >= 0, var leads) => Card(Panes.Panel, Space.L, Space.M, Row(Space.L, Column(0, Tag("Others may come for"),
            Say($"{now.Comes} s", TextStyles.Title with { EvenDigits = true })), leads && hall is OTDrivingHandler race ? Button("Start now", Icons.Flag).Named("StartNow").Does(race.StartGameButton) : Gap())),
        (MeetingState.Starting, > 0, _, _) => Card(Panes.Panel, Space.XL, Space.M, Column(0, Middle(Tag("It begins in")), Middle(Say($"{now.Left}", TextStyles.Display)))),
        (MeetingState.Starting or MeetingState.Away, _, _, _) => Waits("The city opens"),
        _ => Waits("Looking for rivals", hall.Size == 2 ? "It begins as soon as a second one is there"
            : "Up to four play: two wait 15 seconds at most for others"),
    });

    static Widget Waits(Phrase what, Phrase? how = null) => Card(Panes.Panel, Space.L, Space.M, Row(Space.M, Waiting.Spinner(48), Column(0, Heading(what), how is { } text ? Small(text) : Gap())));

    static Widget Faces(MeetingHandler hall) => Panel(Grid(5, [.. EmoteController.Emotes.Select(id =>
        new Button(Panes.Bare, 0, 0, new ImageBox(ResourceHandler.Get<Artwork>(RT.EmoteSpr, id), 62, 62)) { IsBodiless = true, PressedSize = 0.7f }
            .Named("Emote" + id).Does(() =>
            {
                hall.SendEmote(id);
                Sound.Play(Assets.Load<Clip>("Sounds/menu/emote"));
            })
            .Always(face => face.Interactable = hall.MayThrow))]));

    /// <summary>Over the own car and each place beside it.</summary>
    static Widget Plates(MeetingHandler hall) => Overlay([Over(GarageManager.Instance?.target, hall, () => hall.Members.FirstOrDefault()),
        .. (Room?.spawnTransforms ?? []).Select(place => Over(place, hall, () => Room?.GuestOn(place)?.Player))]);

    static Widget Over(SceneObject? place, MeetingHandler hall, Func<RoomPlayer?> who) => place is null ? Gap() : Column(Space.XS,
            At(0.5f, 1, Live(() => who() is { } player ? hall.EmoteOf(player) : null, id => id is null ? Gap()
                : new ImageBox(ResourceHandler.Get<Artwork>(RT.EmoteSpr, id), 130, 130).With(new Opening { From = new(0, 60), FromZoom = 0.1f }))),
            At(0.5f, 1, Live(who, player => player is null ? Gap() : Card(Panes.Hud, Space.M, 8, Strong(player.Name).AsWritten()))))
        .With(new WorldLabel(place, new(0, 1.9f, 0)) { Near = 20 });

    /// <summary>Without its room it goes, whatever the hall is doing.</summary>
    public override bool MayClose => true;

    public override void Close() => hall.Back();

    protected override void OnCreated()
    {
        base.OnCreated();
        hall.Found += newcomer =>
        {
            if (hall.State != MeetingState.Away) Scenes.Find<Toasts>()?.Show(Icons.Friends, $"{newcomer.Name}", "has joined the game");
        };
        hall.Closed += why =>
        {
            if (why != "") RoomNews.Tell(why, "So there is no race yet. Press PLAY, and the search begins anew.");
            base.Close();
        };
        foreach (var place in Room?.spawnTransforms ?? [])
            place.Get<SpawnCarTest>()?.Arrived += guest => engines.Answer(guest, GarageManager.Instance?.currentCar?.Get<VHC_CarControllerV3>());
    }

    protected override void OnStarted() => hall.Search();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Room?.ShowsCars = true;
        Run(GoHome(() => Camera?.StepBack(12)));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        engines.Hush();
        Room?.ShowsCars = false;
        Camera?.Return();
        // The search has ended it.
        MenuMuzik.Instance?.FinishMusic();
    }
}

/// <summary>Who sits on one place of the hall. On a free one faces pass until somebody comes.</summary>
sealed class ParkMeetingPlayerPanel : Widget
{
    const float Face = 84, Passing = 0.1f;

    public ParkMeetingPlayerPanel(MeetingHandler hall, int seat) =>
        Contains(Live(() => seat < hall.Members.Count ? hall.Members[seat] : null, player => player is null ? Empty() : ParseUI(ParkMeetingPData.Of(player))));

    static Widget Empty() => Card(Panes.Hud with { Corner = Corner.M }, Space.M, Space.S, Row(Space.M,
        RoomWords.Face(() => $"{(int)(Clock.RealTime / Passing * 7) % ResourceHandler.IconCount}", Face).Faded(0.45f),
        Column(2, Strong("Who comes?", Colours.TextSoft), Small("The place is free"))));

    static Widget ParseUI(ParkMeetingPData data) => Card(Panes.Panel with { Corner = Corner.M }, Space.M, Space.S, Row(Space.M,
        RoomWords.Face(() => data.icon, Face),
        Column(2, Row(Space.XS, Strong(data.pname).AsWritten(), data.genclub ? Picture(Icons.Crown, 22, Colours.Gold) : Gap()),
            Small($"Level {PlayerLevel.Instance?.CalculateLevel(int.Parse(data.xp)) ?? 1}"),
            Small($"{Words.Number(int.Parse(data.xp))} experience")).Grow())).With(new Opening { From = new(-60, 0) });
}
