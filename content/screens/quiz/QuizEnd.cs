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

    public QuizEnd(StateController match)
    {
        this.match = match;
        (end, statistics) = (match.Get<EndState>(), match.Get<StaticsState>());
        Contains(
            Screen(Centre(Result().Always(card => card.Opacity = match.currentState == StateInfo.Statics ? 0 : 1).With(end.tweenEndpanel)),
                Centre(Statistics().With(match.tweenPlayerLeftPanel))),
            Screen(Top(Invitation().With(end.tweenAskPlayAgain)), Top(Card(Panes.Float, Space.L, Space.M,
                Row(Space.M, Picture(Icons.Leave, 34, Colours.Gold),
                Heading("").Always(text => text.Text = $"{OtherName} has left the match"))).With(match.tweenOppDisconnectedPanel))));
    }

    static CurrentGameInfo Info => StateController.Info;
    static string OtherName => QuizPlayerDataSo.opponentsData?.nickName ?? "";

    Widget Result() => Panel(
        Live(() => end.Result, result => Say(WordOf(result), TextStyles.Hero with { Size = 112 }, ColourOf(result), 0.5f)),
        Row(Space.L, Score(() => $"{Info.rightCount}", () => end.myIntAvgTime, 1).Wide(0).Grow(), Say(":", TextStyles.Display, Colours.TextFaint),
            Score(() => end.playerLeft && !QuizPlayerDataSo.isBot && end.oppsRightCount == 0 ? "-" : $"{end.oppsRightCount}",
                () => end.oppsIntAvgTime, 0).Wide(0).Grow()),
        Divider(),
        Reward(),
        Again(() => Button("Statistics", Icons.Experience).Does(end.NextButton))).Always(Fit);

    static string WordOf(QuizEndStateResult? result) =>
        result switch { QuizEndStateResult.won => "YOU WON!", QuizEndStateResult.draw => "DRAW", _ => "YOU LOST" };

    static Color ColourOf(QuizEndStateResult? result) =>
        result switch { QuizEndStateResult.won => Colours.Cash, QuizEndStateResult.draw => Colours.Gold, _ => Colours.Text };

    static void Fit(Widget card)
    {
        float wide = MathF.Min(940, QuizScreen.Between);
        if (MathF.Abs(card.Box.W - wide) > 1) card.Wide(wide);
    }

    static Widget Score(Func<string> right, Func<int> seconds, float align) => Column(0,
        Say("", TextStyles.Hero, align: align).Always(text => text.Text = right()),
        Say("", TextStyles.Small, Colours.TextSoft, align).Always(text => text.Text = seconds() is > 0 and var each ? (Phrase)$"{each} s an answer" : ""));

    Widget Reward() => Live(() => (end.Result, end.Reward.Xp, end.Reward.Gold, end.Reward.IsOnItsWay, end.Reward.IsAtLimit), now =>
        now.Result == QuizEndStateResult.lost ? Story("No reward this time. Each right answer still counts for your missions.")
        : Row(Space.L, Row(Space.S, Picture(Icons.Experience, 40, Colours.AccentText), Heading($"+{now.Xp}")),
            Row(Space.S, Picture(Icons.Gold, 40, Colours.Gold), Heading($"+{now.Gold}")),
            now.IsOnItsWay ? Small("On its way to you").Grow() : DayOfGold(PlayMode.Quiz, QuizReward.MostGold).Grow()));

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

    /// <summary>How many right answers are missing to the next five.</summary>
    static Widget Ticket() => Card(Panes.Raised, Space.M, Space.M, Column(Space.S, Small("To the next five"),
        new Drawing(0, 30, (painter, box) =>
        {
            int full = Database.Instance.QuizCorrectCount % CorrectForTicket;
            for (int i = 0; i < CorrectForTicket; i++)
                painter.Fill(box.Part(i / (float)CorrectForTicket, (i + 0.82f) / CorrectForTicket), 4, i < full ? Colours.Gold
                    : Colours.White.At(0.16f), leans: true);
        }))).Wide(0).Grow();
}
