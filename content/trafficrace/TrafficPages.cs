using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What lies over the road before and after a race through the traffic.</summary>
sealed class TrafficPages : Widget
{
    const float Patience = 1.2f;

    bool isShown;

    public TrafficPages(OTDGameManager game)
    {
        game.Ended += () => AfterReal(Patience, () => isShown = true);
        Contains(Live(() => isShown, over => !over ? Gap() : game.Result is null ? NobodyCame(MatchmakingSystem.Traffic) : new TrafficResult(game)));
    }

    /// <summary>Until all are there.</summary>
    public static Canvas Before(OTDGameManager game) => new(Depth.Start, Live(() => game.Phase == OTDPhase.Waiting, waits => waits ? new TrafficWaiting() : Gap()));
}

/// <summary>Until all stand on their places. After a while one may go home.</summary>
sealed class TrafficWaiting : Cover
{
    const float Before = 5, Turn = 14;

    readonly Button leave = WayBack();

    SmoothCamera? Circle { get => field.Live(); set; }

    public TrafficWaiting() => Contains(Screen(Bottom(Card(Panes.Panel, Space.L, Space.M, Row(Space.L,
        Waiting.Spinner(48), Column(2, Heading("The others are on their way"), Small("Belt on, lights on: the referee sees everything")), leave.Hidden())))));

    protected override void OnStarted() => AfterReal(Before, () => leave.Object.Active = true);

    protected override void OnFrame()
    {
        if (Circle is null && ThisPlayer.Car is not null) Circle = CameraRig.CircleCar(0.3f);
        Circle?.rotateAround += Turn * Clock.RealDelta;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Circle?.Object.Destroy();
    }
}

/// <summary>All places, and what the own one brings.</summary>
sealed class TrafficResult : Cover
{
    SceneObject? Eye { get => field.Live(); set; }

    readonly OTDGameManager game;

    public TrafficResult(OTDGameManager game)
    {
        this.game = game;
        this.With(new Back(Leave));
        Contains(WinView.Shade(), Result("Through the traffic", SeriesLook.Of("cd").Colour, TitleOf(), game.Result?.myPlayerInfo is { isInGame: true, order: 1 } ? Colours.Cash : Colours.Text,
            Column(Space.XS, [.. (game.Table?.ByPlace ?? []).Select(Place)]), Reward(),
            Row(Space.M, WayBack(), Rest(), ActionButton("Another round", Icons.Restart).Named("Again").First().Does(() => PlayAgain(MatchmakingSystem.Traffic)))));
    }

    Phrase TitleOf() => game.Result?.myPlayerInfo is not { } mine ? "Nobody came" : !mine.isInGame ? "Out of points"
        : mine.order switch { 1 => "You have won!", 2 => "Second place", 3 => "Third place", _ => "Fourth place" };

    Widget Place(OTD_PlayerInGameInfo player) => Card(player == game.Me ? Panes.Own with { Corner = Corner.S } : Panes.Bare, Space.S, 6, Row(Space.M,
        Say($"{player.order}", TextStyles.Heading, player == game.Me ? Colours.Text : Colours.TextSoft).AsWritten().Firm().Wide(24),
        RoomWords.Face(() => player.playerIconName, 48), Strong(player.playerName).AsWritten().Grow(),
        player.isInGame ? Say($"{player.exp}", TextStyles.Number).AsWritten() : Small("Out")));

    Widget Reward() => game.Result?.myRewardInfo is not { } paid ? Story(Why())
        : Earned(new(paid.cash, paid.gold, paid.exp + game.Result.myPlayerInfo.exp), PlayMode.OnlineTrafficDriving, OTDResultManager.MostGold);

    Phrase Why() => game.Result?.myPlayerInfo is not { } mine ? "Without rivals there is no race. Press PLAY, and others may be there."
        : !mine.isInGame ? "Each rule that is broken costs points. Who has none left is out, and gets nothing."
        : !game.HasDriven ? "Only who has driven is paid." : "The others left after seconds. Such a short race brings nothing.";

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Sound.Play(Assets.Load<Clip>(game.Result?.myRewardInfo is null ? "Sounds/menu/error" : "Sounds/menu/win"));
        Eye = WinView.Open(WinView.Rival, game.Result?.myRewardInfo is not null);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Eye?.Destroy();
    }
}
