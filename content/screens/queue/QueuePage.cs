using Quarv.Engine;
using static Quarv.Engine.Build;
using Driver = Quarv.GenericRoomResponse.Room.PlayerInfoInRoom;

namespace Quarv.Content;

/// <summary>Waiting for the arena: a clock, and the faces of those who are there. A team asks a friend first.</summary>
sealed class QueuePage : MenuPage
{
    const float Wide = 1080, Face = 72, Chat = 400;

    static MenuMatchmakingHelper Menu => Scenes.Find<MenuMatchmakingHelper>()!;
    static MatchmakingSystem Queue => MatchmakingSystem.Instance!;

    static bool IsTeam => Menu.mode == MatchmakingSystem.TeamArena;

    static int Players => Queue.currentRoom?.players.Count ?? 1;

    public QueuePage() : this(new OBRMenuChat()) { }

    QueuePage(OBRMenuChat chat) : base("The arena", new QueuePicture(() => IsTeam),
        Live(() => (Gathers: IsTeam && !Queue.roomTransition && (!Queue.startedRoomSearch || Queue.IsParty), Players > 1), now => now switch
        {
            (true, _) => new TeamParty(Menu, chat),
            (_, true) => Row(Space.M, Column(Rest(), Waits()).Wide(0).Grow(), new QueueTalk(chat).Wide(Chat)).Even(),
            _ => Column(Rest(), Middle(Waits().Wide(Wide))),
        })) => this.With(chat);

    /// <summary>Who is on his way to the others arrives.</summary>
    public override bool MayClose => !Queue.roomTransition;

    public override void Close()
    {
        if (MayClose) Menu.LeaveQueue();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Menu.Closed += base.Close;
    }

    static Widget Waits() => Card(Panes.Panel, Space.L, Space.L, Column(Space.L,
        Live(() => Queue.roomTransition, found => found
            ? Row(Space.M, Waiting.Spinner(56), Column(0, Heading("Your match is complete"), Small("The platform opens", Colours.Text)))
            : Row(Space.L,
                Say("", TextStyles.Title with { EvenDigits = true }).AsWritten().Always(clock => clock.Text = Queue.timeText).Wide(130),
                Column(0, Heading("").Always(count => count.Text = QueueSigns.Count(Queue)), Small("").Always(how => how.Text = Players > 1 ? "After half a minute it begins with those who are there"
                    : Queue.enterBattleRoyaleSingleToggle ? "It begins as soon as a second one is there" : "Up to four play: two wait half a minute at most for others")).Grow(),
                IsTeam ? Gap() : Two())),
        Column(0, Row(Space.M, [.. Enumerable.Range(0, 4).Select(seat => Seat(seat).Wide(0).Grow())]).Even(),
            Live(() => Players < 2 && !Queue.roomTransition, isAlone => !isAlone ? Gap() : Column(0, Gap(Space.L), Row(Space.M,
                Small("Drive with others meanwhile. You are called when somebody comes.").Grow(), Button("Back to the city", Icons.Globe).Named("BackToCity").Does(MapPanel.DriveMeanwhile)))))));

    static Widget Two()
    {
        var two = new Switch(Queue.enterBattleRoyaleSingleToggle);
        two.Changed += on => (Menu.OBRSingleToggle, Queue.enterBattleRoyaleSingleToggle) = (on, on);
        return Row(Space.M, Text("Two are enough"), two.Named("TwoAreEnough"));
    }

    /// <summary>The own team sits on the left.</summary>
    static IEnumerable<Driver> Drivers()
    {
        var all = Queue.currentRoom?.players ?? [];
        int own = all.Find(player => player.idnumber == Database.Instance.IdNumber)?.team ?? 0;
        return all.OrderBy(player => player.team != own);
    }

    static Driver? At(int seat)
    {
        var all = Drivers().ToList();
        if (!IsTeam) return all.ElementAtOrDefault(seat);
        int own = all.FirstOrDefault()?.team ?? 0;
        return all.Where(player => player.team == own == seat < 2).ElementAtOrDefault(seat % 2);
    }

    static Widget Seat(int seat) => Live(() => (Driver: At(seat) is { } driver ? (driver.idnumber, driver.username, driver.icon) : default, IsOver: Queue.roomTransition && At(seat) is null), now => now.IsOver ? Gap() : now.Driver.idnumber is null
        ? Card(Panes.Bare, Space.S, Space.M, Column(Space.S, Middle(Waiting.Spinner(Face)), Middle(Small("Who comes?"))))
        : Arrived(seat, now.Driver.username, now.Driver.icon));

    static Widget Arrived(int seat, string name, string icon)
    {
        if (seat > 0) Sound.Play(Assets.Load<Clip>("Sounds/menu/accept"), 0.6f);
        return Card(IsTeam ? new Pane((seat < 2 ? Colours.Danger : Colours.Gold).At(0.22f)) { Corner = Corner.M } : Panes.Raised, Space.S, Space.M,
            Column(Space.S, Middle(RoomWords.Face(() => icon, Face)), Middle(Strong(PlainText.Of(name)).AsWritten()))).With(new Opening { FromZoom = 0.7f });
    }
}
