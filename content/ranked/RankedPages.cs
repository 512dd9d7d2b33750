using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What lies over the road before and after a ranked race: who drives against whom, and what it has brought.</summary>
sealed class RankedPages : Widget
{
    /// <summary>Seconds in which the car is seen to come to a stand.</summary>
    const float Patience = 2.2f;

    const float Wide = 430, Face = 150;

    bool isShown;

    public RankedPages(OnlineRankedRaceSystem race, OnlineRankedRaceUIController flow)
    {
        flow.Ended += () => AfterReal(race.Raced > 0 ? Patience : 0.1f, () => isShown = true);
        Contains(Live(() => isShown, over => over ? new RankedResult(race, flow) : Gap()));
    }

    /// <summary>Until the cars may go.</summary>
    public static Canvas Before(OnlineRankedRaceSystem race, OnlineRankedRaceUIController flow) => new(Depth.Start, Live(() => flow.Phase, phase => phase switch
    {
        RankedPhase.Waiting => RivalComes(),
        RankedPhase.Names => new Versus(race, Names(race, flow)),
        RankedPhase.Film => new Cover(),
        _ => Gap(),
    }));

    /// <summary>Both stand on the line, and nothing lies over their cars.</summary>
    sealed class Versus(OnlineRankedRaceSystem race, Widget names) : Cover(WinView.Shade(), names)
    {
        SceneObject? Eye { get => field.Live(); set; }

        protected override void OnEnabled()
        {
            base.OnEnabled();
            Eye = WinView.Open(race.Rival.Car?.Object, stands: true);
        }

        protected override void OnDisabled()
        {
            base.OnDisabled();
            Eye?.Destroy();
        }
    }

    /// <summary>Each under his car: they are seen from before.</summary>
    static Widget Names(OnlineRankedRaceSystem race, OnlineRankedRaceUIController flow)
    {
        var (first, second) = race.Race.First.Inward(race.Race.Second).Position.X > 0 ? (flow.His!, flow.Own) : (flow.Own, flow.His!);
        return Screen(Bottom(Row(Space.XL, Racer(first, new(-160, 0)), Say("VS", TextStyles.Hero with { Size = 110 }).Firm(), Racer(second, new(160, 0)))));
    }

    static Widget Racer(OnlineRankedRacePlayerInGameInfo racer, System.Numerics.Vector2 from)
    {
        var league = RankLeaugeInfos.Instance!.GetLeaugeInfo(racer.RankPoint);
        return Card(Panes.Panel, Space.L, Space.L, Column(Space.M,
            Middle(RoomWords.Face(() => racer.playerIcon, Face)),
            Middle(Title(racer.playerName).AsWritten()),
            Middle(racer.IsPlaced ? Row(Space.S, LeagueBadges.Badge(racer.RankPoint, 74), Column(0, Tag(league.label, league.color), Say(Words.Number(racer.RankPoint), TextStyles.Heading).AsWritten()))
                : Row(Space.S, Picture(Icons.Medal, 74, Colours.TextFaint), Heading("No league yet"))))).Wide(Wide)
            .With(new Opening { From = from });
    }
}

/// <summary>Who has won, and what it means for the league.</summary>
sealed class RankedResult : Cover
{
    readonly OnlineRankedRaceUIController flow;
    SceneObject? Rival { get => field.Live(); }

    SceneObject? Eye { get => field.Live(); set; }

    public RankedResult(OnlineRankedRaceSystem race, OnlineRankedRaceUIController flow)
    {
        (this.flow, Rival) = (flow, race.Rival.Car?.Object);
        var (title, colour) = flow.End switch
        {
            RankedEnd.Time => ((Phrase)(race.Raced > 0 ? "Time is up" : "Nobody came"), Colours.TextSoft),
            RankedEnd.TooEarly => ("Your rival has left", Colours.TextSoft),
            _ => flow.HasWon ? ("You have won!", Colours.Cash) : ("Your rival was faster", Colours.TextSoft),
        };
        this.With(new Back(Leave));
        Contains(WinView.Shade(), Result("Ranked race", SeriesLook.Of("rl1").Colour, title, colour, Column(Space.XS, Rows(race)), Points(),
            Row(Space.M, Rest(), ActionButton("Continue", Icons.Play).Named("On").First().Does(Leave))));
    }

    /// <summary>Whoever has crossed the line, or is left alone, has a time; where nobody wins there are no places.</summary>
    Widget[] Rows(OnlineRankedRaceSystem race)
    {
        bool hasWinner = flow.End is RankedEnd.Finish or RankedEnd.Left;
        Widget Driver(OnlineRankedRacePlayerInGameInfo driver, bool isOwn)
        {
            bool isFirst = flow.HasWon == isOwn;
            return Rank(!hasWinner ? null : isFirst ? 1 : 2, driver.playerName, hasWinner && isFirst ? TimeText(race.Raced)
                : !isOwn && flow.End is RankedEnd.Left or RankedEnd.TooEarly ? Words.Say("Has left") : "-", isOwn, driver.playerIcon);
        }
        var own = Driver(flow.Own, true);
        if (flow.His is not { } rival) return [own];
        return flow.HasWon || !hasWinner ? [own, Driver(rival, false)] : [Driver(rival, false), own];
    }

    /// <summary>"1:23,456".</summary>
    public static string TimeText(float seconds) => TimeSpan.FromSeconds(seconds) is var time ? $"{(int)time.TotalMinutes}:{time.Seconds:00},{time.Milliseconds:000}" : "";

    /// <summary>The first races bring a league instead of points.</summary>
    Widget Points() => Live(() => (flow.IsReported, League: RankSystemUI.Rating), now => (flow.IsPlaced, now.League) switch
    {
        (true, _) => Gain(LeagueBadges.Badge(flow.Own.RankPoint, 130), Say(flow.Change switch { > 0 => "+50", < 0 => "-50", _ => "0" }, TextStyles.Hero with { Size = 72 },
            flow.Change == 0 ? Colours.White : RankLeaugeInfos.Instance!.GetLeaugeInfo(flow.Own.RankPoint).color).AsWritten(), Why(now.IsReported)),
        (_, { } first) => Gain(LeagueBadges.Badge(first, 130), Title(RankLeaugeInfos.Instance!.GetLeaugeInfo(first).label), "This is your league now"),
        _ => Gain(Picture(Icons.Medal, 130, Colours.TextFaint), Say($"{RankSystemUI.Placing}/{RankSystemUI.PlacementRaces}", TextStyles.Hero with { Size = 72 }).AsWritten(),
            now.IsReported != true ? Why(now.IsReported) : RankSystemUI.PlacementRaces - RankSystemUI.Placing is var left and > 1
                ? (Phrase)$"{left} more races, and you have a league." : "One more race, and you have a league."),
    });

    static Widget Gain(Widget badge, Widget sum, Phrase why) => Row(Space.L, badge, Column(2, sum, Story(why).Wide(280)));

    Phrase Why(bool? isReported) => flow.End switch
    {
        RankedEnd.Time => "Without a winner no points change.",
        RankedEnd.TooEarly => "The race had hardly begun, so no points change.",
        RankedEnd.Left when isReported == true && flow.Change != 0 => (Phrase)$"{flow.His!.playerName} has left",
        _ when isReported == true && flow.Change == 0 => "So many of these races have counted today that this one changes no points.",
        _ => isReported switch { null => "The result is on its way.", true => "Rating points for your league.", _ => "The result is kept, and counts as soon as the game server is there." },
    };

    void Leave()
    {
        flow.Remember();
        if (Scenes.Find<ReturnToLobby>() is { } others) others.OnClick_ReturnToLobby();
        else LevelLoader.Instance?.GoToMainMenu();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Sound.Play(Assets.Load<Clip>(flow.HasWon ? "Sounds/menu/win" : "Sounds/menu/error"));
        Eye = WinView.Open(Rival, flow.HasWon);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Eye?.Destroy();
    }
}
