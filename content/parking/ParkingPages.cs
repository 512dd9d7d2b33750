using _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What lies over the road before and after a parking race: who is still to come, who drives, and who has won.</summary>
sealed class ParkingPages : Widget
{
    /// <summary>Seconds in which the car is seen to come to a stand.</summary>
    const float Patience = 0.8f;

    /// <summary>Seconds before the start at which the film comes to the rival's car.</summary>
    const float RivalsTurn = 7.3f;

    bool isShown;

    public ParkingPages(ParkinRaceGameDatas race)
    {
        race.Ended += () => AfterReal(Patience, () => isShown = true);
        Contains(Live(() => isShown, over => !over ? Gap() : race.Result is null ? Kit.NobodyCame(MatchmakingSystem.Parking) : new ParkingResult(race)));
    }

    /// <summary>Until the race begins.</summary>
    public static Canvas Before(ParkinRaceGameDatas race) => new(Depth.Start, Live(() => race.Phase, phase => phase switch
    {
        ParkingPhase.Waiting => Kit.RivalComes(),
        ParkingPhase.Film => new Cover(Film(race)),
        _ => Gap(),
    }));

    /// <summary>Each beside his own car, then both.</summary>
    static Widget Film(ParkinRaceGameDatas race) => Screen(
        Bottom(Row(Space.XL, ShowPlayer(race.owner), Live(() => race.UntilStart < RivalsTurn, comes => comes && race.other is { } rival ? ShowPlayer(rival) : Gap()))));

    static Widget ShowPlayer(ParkingRacePlayerDatas player) => Card(Panes.Panel, Space.L, Space.M, Row(Space.M,
        RoomWords.Face(() => player.playerIcon, 92),
        Column(Space.XS, Heading(player.playerNickname).AsWritten(), Badges(player)))).With(new Opening { From = new(0, 90) });

    static Widget Badges(ParkingRacePlayerDatas player) => Row(Space.S, [.. player.Badges.Where(badge => badge.Value > 0 && Picture(badge.Key) is not null).Take(5)
        .Select(badge => (Widget)Row(4, new ImageBox(Picture(badge.Key), 34, 34), Small($"{Math.Min(badge.Value, 999)}")))]);

    static Artwork? Picture(string badge) => Assets.Has<PlayerBadgeData>(PlayerBadgeData.Folder + badge) ? Assets.Load<PlayerBadgeData>(PlayerBadgeData.Folder + badge)?.PlayerBadgeImage : null;
}

/// <summary>Who has won, what it brings, and whether both want to race again.</summary>
sealed class ParkingResult : Cover
{
    static ParkReturnToLobby? Rematch => Scenes.Find<ParkReturnToLobby>();

    SceneObject? Eye { get => field.Live(); set; }

    public ParkingResult(ParkinRaceGameDatas race)
    {
        var again = Rematch!;
        var (title, colour) = ParkRaceResultScreen.isWin switch { 2 => ("You have won!", Colours.Cash), 1 => ("A draw", Colours.Gold), _ => ("Your rival was better", Colours.TextSoft) };
        this.With(new Back(again.OnClick_ReturnToMainMenu));
        Contains(WinView.Shade(), Kit.Result("Parking race", SeriesLook.Of("pa").Colour, title, colour,
            Column(Space.XS, ParkingDisplay.Driver(race.owner, isOwn: true), race.other is { } rival ? ParkingDisplay.Driver(rival, isOwn: false) : Gap()),
            Reward(race),
            Live(() => (again.IsAsked, again.HasAsked, again.IsRefused, ParkReturnToLobby.MayAsk), _ => Ways(again, race.other?.playerNickname ?? ""))));
    }

    static Widget Reward(ParkinRaceGameDatas race) => race.Result is not { wingold: 0, winxp: 0 } && race.Result is { } paid
        ? Kit.Earned(new(Gold: paid.wingold, Experience: paid.winxp), PlayMode.ParkingRaceMode, ParkRaceResultScreen.MostGold)
        : Story(Why(race));

    static Phrase Why(ParkinRaceGameDatas race) => !race.HasBegun ? "The race had not begun, so it brings nothing."
        : ParkRaceResultScreen.isWin == 0 ? "Wins and draws bring gold and experience. Another round?"
        : "Three bumps or more: careful driving would have brought gold.";

    static Widget Ways(ParkReturnToLobby again, string rival)
    {
        var leave = Kit.WayBack();
        if (!ParkReturnToLobby.MayAsk) return Row(Space.M, leave, Rest(), Strong($"{rival} has left", Colours.TextSoft),
            ActionButton("Look for rivals", Icons.Search).Named("Again").First().Does(() => Kit.PlayAgain(MatchmakingSystem.Parking)));
        if (again.IsAsked) return Row(Space.M, leave, Rest(), Strong($"{rival} wants another round"),
            QuietButton("No").Named("Refuse").Does(() => again.ReplyRequestRematch(false)), ActionButton("Another round").Named("Accept").First().Does(() => again.ReplyRequestRematch(true)));
        if (again.HasAsked) return Row(Space.M, leave, Rest(), Waiting.Spinner(44), Strong($"{rival} is asked"),
            QuietButton("Never mind").Named("TakeBack").Does(again.CancelGameRequest));
        return Row(Space.M, leave, Rest(), again.IsRefused ? Strong($"{rival} has had enough", Colours.TextSoft) : Gap(),
            ActionButton("Another round", Icons.Restart).Named("Again").First().Does(again.ResetGameRequest));
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Sound.Play(Assets.Load<Clip>(ParkRaceResultScreen.isWin == 0 ? "Sounds/menu/error" : "Sounds/menu/win"));
        Eye = WinView.Open(WinView.Rival, ParkRaceResultScreen.isWin == 2);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Eye?.Destroy();
    }
}
