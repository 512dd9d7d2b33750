using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The player's league, those who stand near him in it, and the way to the next rival. His car waits in the middle.</summary>
sealed class RankedPage() : HallPage("Ranked race", new RankedBoard())
{
    /// <summary>Other pages may lie over it while he waits.</summary>
    public override void Close()
    {
        if (MayClose) RankedMatching.Instance?.Disconnect();
        base.Close();
    }
}

sealed class RankedBoard : Widget
{
    /// <summary>Seconds for which one sees the rating from before the race.</summary>
    const float Shown = 1.2f;

    readonly RankSystemUI board = new();
    readonly EngineTalk engine = new();
    int? before = RankSystemUI.Before, reached;
    bool isIdling;

    static RankedMatching Search => RankedMatching.Instance!;

    static float Side => Math.Clamp(Canvas.Window.X * 0.27f, 345, 460);

    public RankedBoard()
    {
        this.With(board);
        this.With(engine);
        Contains(Column(Space.M,
                // The player's figure stands to the right of his car.
                Row(Space.M, Own().Wide(Side), new FreePart(), Gap(60), Near().Wide(Side)).Even().High(0).Grow(),
                Live(() => (Search.IsSearching, Search.Found?.Name), now => !now.IsSearching ? Ways() : now.Name is { } rival ? Found(rival) : Looks())),
            Live(() => reached, rating => rating is { } now ? new LeagueReached(now, () => reached = null) : Gap()));
    }

    int Rating => before is >= 0 and var old ? old : Database.Instance.RankPoint;

    Widget Own() => Live(() => (RankSystemUI.Rating is not null, RankLeaugeInfos.GetLeauge(Rating)), now => Panel(
        now.Item1 ? League() : Placement(),
        Gap(2), Tag("Your last races"), Marks(),
        Row(Figure("Won", () => $"{ExternalDatabase.Instance.winCount}"), Figure("Lost", () => $"{ExternalDatabase.Instance.loseCount}"),
            Figure("Won of all", () => $"{RankSystemUI.WinRate(ExternalDatabase.Instance.winCount, ExternalDatabase.Instance.loseCount)} %")).Even(),
        Small("").Always(races => races.Text = $"{ExternalDatabase.Instance.winCount + ExternalDatabase.Instance.loseCount} in all"),
        Rest(), Ladder(now.Item1 ? now.Item2 : null)));

    static Widget Placement() => Column(Space.S,
        Middle(Say("", TextStyles.Hero with { Size = 84 }).AsWritten().Always(races => races.Text = $"{RankSystemUI.Placing}/{RankSystemUI.PlacementRaces}")),
        Middle(Heading("Find your league")),
        new Paragraph("Your first three races show where you belong.", TextStyles.Body, Colours.TextSoft) { IsCentred = true });

    Widget League()
    {
        var leagues = RankLeaugeInfos.Instance!;
        LeaugeInfo own = leagues.GetLeaugeInfo(Rating), next = leagues.GetNextLeaugeInfo(Rating);
        return Column(Space.S,
            Row(Space.M, LeagueBadges.Badge(Rating, 128), Column(0, Tag(own.label, own.color), new Counter(() => Rating, TextStyles.Hero with { Size = 62 }, Colours.Text),
                Small(Range(own)).AsWritten())),
            own == next ? Small("There is nothing above you but the others") : Column(Space.XS,
                Row(Small("").Always(left => left.Text = (Phrase)$"{next.minScore - Rating} to {(Phrase)next.label}").Grow(), LeagueBadges.Badge(next.minScore, 40)),
                Bar(() => (Rating - own.minScore) / (float)(next.minScore - own.minScore), own.color, 8)));
    }

    /// <summary>All leagues, the highest above.</summary>
    static Widget Ladder(Leauge? own) => Column(2, [.. RankLeaugeInfos.Instance!.leauges.OrderByDescending(league => league.Key).Select(league => (Widget)Card(
        league.Key == own ? Panes.Own with { Corner = Corner.S } : Panes.Bare, Space.S, 3, Row(Space.M,
            LeagueBadges.Badge(league.Value.minScore, 34), Strong(league.Value.label, league.Key == own ? Colours.Text : Colours.TextSoft).Grow(), Small(Range(league.Value)).AsWritten())))]);

    static string Range(LeaugeInfo league) => league.minScore == league.maxScore ? $"{Words.Number(league.minScore)}+" : $"{Words.Number(league.minScore)} - {Words.Number(league.maxScore)}";

    /// <summary>An empty one for each race that is still to come.</summary>
    Widget Marks() => Live(() => board.LastMatches, last => Row(5, [.. Enumerable.Range(0, RankSystemUI.Marks).Select(i => (Widget)new Drawing(26, 26, (painter, box) =>
    {
        if (i >= last.Count) painter.Edge(box, Corner.S, Colours.White.At(0.25f));
        else
        {
            painter.Fill(box, Corner.S, last[i] ? Colours.Cash.At(0.9f) : Colours.Danger.At(0.75f));
            painter.Icon(last[i] ? Icons.Check : Icons.Close, box.Inset(4), Colours.White);
        }
    }))]));

    static Widget Figure(Phrase name, Func<string> value) => Column(0, Small(name), Say("", TextStyles.Heading).AsWritten().Always(figure => figure.Text = value())).Grow();

    Widget Near() => Panel(Heading("Near you"),
        Filled(List(() => board.leagueRanking ?? [], BoardRows.High, Rival), () => board.HasFailed ? Filling.Failed : board.leagueRanking switch
        {
            null => Filling.Loading, { Count: 0 } => Filling.Empty, _ => Filling.Full,
        }, "Looking who stands near you", Empty(Icons.Trophy, "Nobody is placed yet", "Whoever has driven three races stands here."), board.Show).High(0).Grow());

    Widget Rival(Slot<RankLeaugeOtherPlayer> slot) => BoardRows.Row(
        new ImageBox(null, 40, 40).Always(badge => badge.Art = LeagueBadges.Of(slot.Item.rankedScore)),
        RoomWords.Face(() => slot.Item.profileIcon, () => slot.Item.playerId, 46),
        Column(0, Strong("").AsWritten().Always(name => name.Text = slot.Item.username),
            Row(Space.XS, new ImageBox(null, 20, 20).Always(emblem => (emblem.Art, emblem.Tint) = slot.Item.clanName == "" ? (null, Colours.White)
                    : (ClanLook.Emblem($"{slot.Item.clanIcon}"), ClanLook.ColourOf([.. slot.Item.clanColor]))),
                Small("").AsWritten().Always(clan => clan.Text = Kit.IsNarrow ? "" : PlainText.Of(slot.Item.clanName)).Wide(0).Grow())).Wide(0).Grow(),
        Column(0, Say("", TextStyles.Number with { Size = 25 }, align: 1).AsWritten().Always(points => (points.Text, points.Colour) = IsOwn(slot.Item) ? (Words.Number(slot.Item.rankedScore), Colours.Text)
            : ($"{slot.Item.rankedScore - Rating:+0;-0;0}", slot.Item.rankedScore > Rating ? Colours.Gold : Colours.TextSoft)),
            Row(0, Rest(), Small("").AsWritten().Always(races => races.Text = $"{slot.Item.winCount}-{slot.Item.loseCount}"))).Wide(86),
        () => IsOwn(slot.Item));

    static bool IsOwn(RankLeaugeOtherPlayer player) => player.playerId == Database.Instance.IdNumber;

    static Widget Ways() => Row(Space.M,
        Live(() => Database.Instance.CurrentCar, car => Button(CarNames.Of(car), Icons.Car).Named("RaceCar").Does(() => Scenes.Find<MainMenu>()?.Open("RankedCars"))),
        Rest(), ActionButton("Find a rival", Icons.Flag).Named("FindRival").First().Does(Search.StartMatchmaking));

    static Widget Looks() => Middle(Card(Panes.Panel, Space.XL, Space.M, Row(Space.L, Waiting.Spinner(56),
        Column(0, Tag("Looking for a rival"), Say("", TextStyles.Hero with { Size = 60, EvenDigits = true }).AsWritten()
            .Always(clock => clock.Text = $"{TimeSpan.FromSeconds(Clock.RealTime - Search.Since):mm\\:ss}")),
        QuietButton("Cancel").Named("Cancel").Does(Search.Disconnect)))).With(new Opening { From = new(0, 80) });

    static Widget Found(string rival) => Middle(Card(Panes.Own, Space.XL, Space.L, Row(Space.L, Picture(Icons.Flag, 56, Colours.Gold),
        Column(0, Tag("You race against"), Title(rival).AsWritten())))).With(new Opening { From = new(0, 80) });

    protected override void OnStarted()
    {
        RankSystemUI.Before = null;
        if (before is not { } old) return;
        AfterReal(Shown, () =>
        {
            before = null;
            if (RankSystemUI.Rating is not { } now || old >= 0 && RankLeaugeInfos.GetLeauge(now) <= RankLeaugeInfos.GetLeauge(old)) return;
            reached = now;
        });
    }

    /// <summary>The own car wants to go, too.</summary>
    protected override void OnFrame()
    {
        if (Search.IsSearching == isIdling) return;
        isIdling = Search.IsSearching;
        if (isIdling) engine.Answer(null, GarageManager.Instance?.currentCar?.Get<VHC_CarControllerV3>());
        else engine.Hush();
    }

    protected override void OnDisabled()
    {
        engine.Hush();
        isIdling = false;
    }
}

/// <summary>The moment in which one comes into a league.</summary>
sealed class LeagueReached : Cover
{
    public LeagueReached(int rating, Action close) : base(
        new Drawing(0, 0, (painter, _) => painter.Fill(new(0, 0, Canvas.Window.X, Canvas.Window.Y), 0, Colours.Night.At(0.82f))),
        Screen(Centre(Column(Space.M,
            Middle(LeagueBadges.Badge(rating, 340)).With(new Opening { From = new(0, 60), FromZoom = 0.2f }),
            Middle(Say(RankLeaugeInfos.Instance!.GetLeaugeInfo(rating).label, TextStyles.Hero, RankLeaugeInfos.Instance.GetLeaugeInfo(rating).color)),
            Middle(Text("This is your league now", Colours.TextSoft)),
            Middle(ActionButton("Continue", Icons.Play).Named("On").First().Does(close)))))) => this.With(new Back(close));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Sound.Play(Assets.Load<Clip>("Sounds/menu/win"));
    }
}
