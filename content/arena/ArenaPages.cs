using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Before and after a match: who is still to come, who has won, and what it has brought.</summary>
sealed class ArenaPages : Widget
{
    /// <summary>Seconds in which one sees how it ends.</summary>
    const float Patience = 2.5f;

    public ArenaPages(OnlineBattleRoyaleSystem match) => Contains(
        Live(() => (Waits: match.Phase == ArenaPhase.Waiting, match.IsAlone), now => now.IsAlone ? NobodyCame(Queue) : now.Waits ? Screen(Bottom(Waits(match))) : Gap()),
        Live(() => match.Since > Patience, over => over ? new ArenaResult(match) : Gap()));

    static Widget Waits(OnlineBattleRoyaleSystem match) => Card(Panes.Panel, Space.L, Space.M, Row(Space.M, Waiting.Spinner(44),
        Column(0, Heading("The others are on their way"), Small("").Always(count => count.Text = Come(match)))));

    /// <summary>Whoever is still opening the arena may take longer.</summary>
    static Phrase Come(OnlineBattleRoyaleSystem match) => match.WaitsStill > 0
        ? (Phrase)$"{Quarv.Players.All.Count}/{RoomSession.Instance.Client.Options.Size}, at most {match.WaitsStill:0} s"
        : $"{Quarv.Players.All.Count}/{RoomSession.Instance.Client.Options.Size}";

    public static string Queue => OBRManager.isTeamMatch ? MatchmakingSystem.TeamArena : MatchmakingSystem.Arena;
}

sealed class ArenaResult : Cover
{
    public ArenaResult(OnlineBattleRoyaleSystem match)
    {
        var result = match.Result!;
        this.With(new Back(Leave));
        Phrase heading = result.HasWon ? "The deck is yours" : match.Match!.Order.FirstOrDefault(player => match.Match.HasWon(player.Number)) is null ? "Nobody has won"
            : match.Me is null ? "You came too late" : "Swept off";
        Contains(WinView.Shade(), Result("Arena", Colours.Accent, heading, result.HasWon ? Colours.Cash : Colours.TextSoft,
            Column(Space.XS, [.. match.Match!.Order.Select((player, i) => (Widget)Rank(i + 1, player.playerName, match.Match.HasWon(player.Number) ? "" : player.playerGameStatus switch
                { OBRGameStatus.Finish => Words.Say("Overboard"), OBRGameStatus.TimeOut => Words.Say("Too late"), OBRGameStatus.Disconnect => Words.Say("Has left"), _ => "" }, player == match.Me, player.playerIconName))]),
            result.Paid == new Earnings() ? Story(!result.HasDriven ? "Who doesn't drive isn't paid." : result.HasWon ? "Too short a match to be paid." : "A win brings money, gold and experience.")
                : Earned(result.Paid, PlayMode.OnlineBattleRoyale, OBRResultManager.MostGold),
            Row(Space.M, WayBack(), Rest(), ActionButton("Again", Icons.Restart).Named("Again").First().Does(() => PlayAgain(ArenaPages.Queue)))));
    }

    SceneObject? Eye { get => field.Live(); set; }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Eye?.Destroy();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Who has fallen sees his car in the water, and who watches another stays with him.
        if (Scenes.Find<OnlineBattleRoyaleSystem>() is { Watched: null } match && ThisPlayer.Car is { Object.Active: true } car && car.Object.Position.Y > match.Deck - 1)
            Eye = WinView.Open(null, match.Result!.HasWon);
        Sound.Play(Assets.Load<Clip>(Scenes.Find<OnlineBattleRoyaleSystem>()?.Result?.HasWon == true ? "Sounds/menu/win" : "Sounds/menu/error"));
    }
}
