using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Both scores and what they bring; then how well one knew the answers. From both another match is one click away.</summary>
sealed class QuizEnd : Widget
{
    const int CorrectForTicket = 5;

    readonly StateController match;
    readonly EndState end;
    readonly StaticsState statistics;
    readonly Widget leave, emotes;

    /// <param name="leave">Stands in the lower left corner, and the emotes in the right one.</param>
    public QuizEnd(StateController match, Widget leave, Widget emotes)
    {
        (this.match, this.leave, this.emotes) = (match, leave, emotes);
        (end, statistics) = (match.Get<EndState>(), match.Get<StaticsState>());
        Contains(
            Live(() => end.Result, Ended).Always(result => result.Opacity = match.currentState == StateInfo.Statics ? 0 : 1).With(end.tweenEndpanel),
            Screen(Centre(Statistics().With(match.tweenPlayerLeftPanel))),
            Screen(Centre(Invitation().With(end.tweenAskPlayAgain)), Centre(Card(Panes.Float, Space.L, Space.M,
                Row(Space.M, Picture(Icons.Leave, 34, Colours.Gold),
                Heading("").Always(text => text.Text = $"{OtherName} has left the match"))).With(match.tweenOppDisconnectedPanel))));
    }

    static CurrentGameInfo Info => StateController.Info;
    static string OtherName => QuizPlayerDataSo.opponentsData?.nickName ?? "";

    Widget Ended(QuizEndStateResult? result) => Kit.Result("Quiz", Colours.AccentText, WordOf(result), ColourOf(result),
        Column(Space.XS,
            Score(QuizPlayerDataSo.playerData, () => $"{Info.rightCount}", () => end.myIntAvgTime, isOwn: true),
            Score(QuizPlayerDataSo.opponentsData, () => end.KnowsOther ? $"{end.oppsRightCount}" : "-", () => end.oppsIntAvgTime, isOwn: false)),
        Reward(),
        Live(() => (Left: Reaching(leave), Right: Reaching(emotes)), beside => Row(0, Gap().Wide(beside.Left),
            Again(() => Button("Statistics", Icons.Experience).Does(end.NextButton)).Grow(), Gap().Wide(beside.Right))));

    /// <summary>How far a button in the corner comes in where the window is narrow.</summary>
    static float Reaching(Widget button) => MathF.Max(0, Space.Edge + button.Box.W + Space.M - (Canvas.Window.X - Kit.ResultWidth) / 2);

    static string WordOf(QuizEndStateResult? result) =>
        result switch { QuizEndStateResult.won => "YOU WON!", QuizEndStateResult.draw => "DRAW", _ => "YOU LOST" };

    static Color ColourOf(QuizEndStateResult? result) =>
        result switch { QuizEndStateResult.won => Colours.Cash, QuizEndStateResult.draw => Colours.Gold, _ => Colours.Text };

    static void Fit(Widget card)
    {
        float wide = MathF.Min(940, QuizScreen.Between);
        if (MathF.Abs(card.Box.W - wide) > 1) card.Wide(wide);
    }

    static Widget Score(QPlayerData? player, Func<string> right, Func<int> seconds, bool isOwn) => Card(isOwn ? Panes.Own with { Corner = Corner.S } : Panes.Bare, Space.S, 6, Row(Space.M,
        new ImageBox(player?.icon, 48, 48), Strong(player?.nickName ?? "").AsWritten().Grow(),
        Small("").Always(text => text.Text = seconds() is > 0 and var each ? (Phrase)$"{each} s an answer" : ""),
        Say("", TextStyles.Title).AsWritten().Firm().Always(text => text.Text = right())));

    Widget Reward() => Live(() => (end.Result, end.Reward.Xp, end.Reward.Gold, end.Reward.IsOnItsWay, end.Reward.IsAtLimit), now =>
        now.Result == QuizEndStateResult.lost ? Story("No reward this time. Each right answer still counts for your missions.")
        : now.IsOnItsWay ? Column(Space.M, Earned(new(Gold: now.Gold, Experience: now.Xp)), Small("On its way to you"))
        : Earned(new(Gold: now.Gold, Experience: now.Xp), PlayMode.Quiz, QuizReward.MostGold));

    /// <summary>With the same player, or with the next one. Friends have met for each other.</summary>
    Widget Again(Func<Button> more) => Live(() => (end.MayAskAgain, end.HasAsked, end.playerLeft, end.IsRefused), now => now.MayAskAgain && EndState.IsDuel
        ? Row(Space.M, more(), Rest(), Button("New opponent", Icons.Next).Does(NewOpponent), ActionButton("Rematch", Icons.Restart).First().Does(end.SendInvite))
        : Row(Space.M,
            more(),
            Rest(),
            now.playerLeft ? Small($"{OtherName} has left") : now.IsRefused ? Small($"{OtherName} has had enough")
                : now.HasAsked ? Row(Space.S, Waiting.Spinner(40), Small($"{OtherName} is asked")) : Button("Rematch", Icons.Restart).Does(end.SendInvite),
            ActionButton("New opponent", Icons.Next).First().Does(NewOpponent)));

    void NewOpponent() => (QVLobbyHandler.Instance?.lobbies.GetValueOrDefault(QVLobbyType.Quiz) as QuizLobby)?.OpenQuiz();

    Widget Invitation() => Card(Panes.Float, Space.L, Space.M, Row(Space.L,
        Heading("").Always(text => text.Text = $"{OtherName} has sent you an invite!"),
        QuietButton("Not now").Named("Refuse").Does(end.DeclareInvite),
        ActionButton("Play again").Named("Accept").Does(end.AcceptInvite)));

    Widget Statistics() => Panel(
        Title("How well you knew it"),
        Row(Space.L, new Bar(() => statistics.successRate / 100, Colours.White, 26) { IsExact = true }.Grow(),
            Say("", TextStyles.Display).Firm().Always(text => text.Text = $"{(int)statistics.successRate} %")),
        Row(Space.M, Number("Right answers", () => $"{Info.rightCount}", Colours.Cash),
            Number("Wrong", () => $"{Info.roundCount - Info.rightCount}", Colours.Danger),
            Live(() => statistics.averageTime >= 1, timed => timed ? Number("Time each", () => Words.Time(statistics.averageTime), Colours.Text) : Gap()).Grow(), Ticket()).Even(),
        Again(() => Button("Result", Icons.Back).Does(() =>
        {
            match.tweenPlayerLeftPanel.Close();
            end.Back();
        }))).Always(Fit);

    static Widget Number(string name, Func<string> value, Color colour) => Card(Panes.Raised, Space.M, Space.M, Column(0,
        Small(name), Say("", TextStyles.Title, colour).Always(text => text.Text = value()))).Wide(0).Grow();

    /// <summary>Right answers since the last five.</summary>
    static int Full => Database.Instance.QuizCorrectCount % CorrectForTicket;

    static Widget Ticket() => Card(Panes.Raised, Space.M, Space.M, Column(Space.S, Small("To the next five"), Row(Space.S,
        new Drawing(0, 30, (painter, box) =>
        {
            for (int i = 0; i < CorrectForTicket; i++)
                painter.Fill(box.Part(i / (float)CorrectForTicket, (i + 0.82f) / CorrectForTicket), 4, i < Full ? Colours.Gold
                    : Colours.White.At(0.16f), leans: true);
        }).Wide(0).Grow(),
        Strong("").AsWritten().Firm().Always(text => text.Text = $"{Full}/{CorrectForTicket}")))).Wide(0).Grow();
}
