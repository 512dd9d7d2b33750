using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>A match: the question in the middle, and the two players at their desks beside it.</summary>
sealed class QuizScreen : Widget
{
    const int Answers = 4;

    static readonly KeyboardKey[] keys = [KeyboardKey.One, KeyboardKey.Two, KeyboardKey.Three, KeyboardKey.Four];

    readonly StateController match;
    readonly MidGameState round;
    readonly QuizSide own, other;
    readonly QuizEmotes emotes = new();

    public QuizScreen(StateController match, EmoteNetworkSerializer shown)
    {
        this.match = match;
        round = match.Get<MidGameState>();
        own = new(() => QuizPlayerDataSo.playerData, match.tweenMyPp, shown.tweenMyEmote, () => shown.MyEmote, () => OwnAnswer,
            () => match.roundCount, true);
        other = new(() => QuizPlayerDataSo.opponentsData, match.tweenOtherPp, shown.tweenOppEmote, () => shown.OppEmote, () => OthersAnswer,
            () => match.roundCount, false, match.twOppCheck);
        var leave = QuietButton("Leave", Icons.Leave).Does(Leave);
        var smile = Button("Emotes", Icons.Smile).Does(emotes.Toggle).With(match.tweenEmotesPanel);
        Contains(
            new QuizStudio(() => Light(OwnAnswer), () => Light(OthersAnswer)),
            Screen(
                new Pin(0, 0.5f, Column(0, Gap(20), own)), new Pin(1, 0.5f, Column(0, Gap(20), other)),
                Centre(Column(Space.M, Question(), Grid(2, [.. Enumerable.Range(0, Answers).Select(Answer)])).Always(Fit)),
                Centre(Say("", TextStyles.Hero, align: 0.5f).Always(text => text.Text = $"ROUND {Info.roundCount}").With(match.tweenRoundText)),
                Centre(Card(Panes.Float, Space.L, Space.M, Row(Space.M, Waiting.Spinner(54),
                    Heading("").Always(text => text.Text = $"{QuizPlayerDataSo.opponentsData?.nickName} is still thinking")))
                        .With(match.tweenWaiting)),
                // Between two questions they are all that keys could reach, and Return would press them.
                BottomBar(Row(Space.M, leave, Rest(), smile).Always(bar => bar.KeysDrive = !round.IsOpen))),
            new QuizEnd(match, leave, smile),
            Screen(new Pin(1, 1, Column(0, emotes, Gap(ButtonHeight + Space.M)))));
        this.With(new Back(Leave));
        var scored = new GameEventListener { Event = Info.setRoundScore };
        scored.Response += () =>
        {
            own.Add(Info.didIAnsweredCorrect);
            other.Add(Info.didOtherPlayerAnsweredCorrect);
        };
        this.With(scored);
    }

    /// <summary>The room that the desks leave.</summary>
    public static float Between => MathF.Min(1080, Canvas.Window.X - 2 * (QuizSide.Wide + Space.Edge + Space.L));

    static void Fit(Widget middle)
    {
        if (MathF.Abs(middle.Box.W - Between) > 1) middle.Wide(Between);
    }

    static CurrentGameInfo Info => StateController.Info;

    bool? OwnAnswer => round.IsCurrent && round.didIPlayed ? Info.didIAnsweredCorrect : null;
    bool? OthersAnswer => round.IsCurrent && round.didOtherPlayerPlayed ? Info.didOtherPlayerAnsweredCorrect : null;

    static Color Light(bool? answer) => answer is { } right ? QuizSide.ColourOf(right) : Colours.Hex(0xB9C4FF);

    Widget Question() => Card(Panes.Panel, Space.L, Space.L, Live(() => match.Get<InGameState>().question, asked => Column(Space.M,
        Row(Space.M, Tag("").Always(tag => tag.Text = $"Round {Info.roundCount} of {match.roundCount}"), Rest(),
            Say("", TextStyles.Strong with { EvenDigits = true }, Colours.TextSoft).AsWritten().Firm().Always(clock =>
                clock.Text = match.ctdn.Runs ? Words.Time(MathF.Ceiling(match.ctdn.timeLeft)) : ""),
            new Countdown(() => match.ctdn.timeLeft, QuizMatch.Seconds, CountdownLook.Bar).Wide(260)),
        asked is null ? Middle(Waiting.Spinner(70)).High(150)
            : asked is QuestionWithSprite { sprite: { } picture } ? Row(Space.L, new ImageBox(picture, 330, 246), Verdict(asked).Grow())
            : Verdict(asked).High(150)))).With(match.tweenQuestion);

    /// <summary>The question, and once it is answered also how.</summary>
    Widget Verdict(Question1 asked) => Live(() => OwnAnswer, answer => Overlay(Column(Space.S,
        answer is { } right ? Say(right ? "Right!" : round.timesUp ? "Time's up!" : "Wrong!", TextStyles.Title, QuizSide.ColourOf(right)) : Gap(),
        new Paragraph(asked.questionText, answer is null ? TextStyles.Heading : TextStyles.Body, answer is null ? Colours.Text : Colours.TextSoft))
            .Anchored(Anchor.At(0, 0.5f))));

    Widget Answer(int index) => new Button(Panes.Panel, Space.M, Space.S, Live(() => TextOf(index), text => Overlay(Row(Space.M,
            Card(Panes.Raised with { Corner = Corner.S }, 14, 4, Strong($"{index + 1}", Colours.TextSoft).Firm()),
            Story(text, Colours.Text).Grow()).Anchored(Anchor.At(0, 0.5f))))) { StaysClear = true }
        .High(104).Named($"Answer {index}").Does(() => round.On_AnswerButtonClicked(index))
        .Always(button => (button.Interactable, button.Pane) = (round.IsOpen, GroundOf(index)))
        .With(match.tweenAnswers[index]).With(new HotKey(keys[index], () => round.On_AnswerButtonClicked(index)));

    static string TextOf(int index) => Info.shuffledAnswers.Value?.ElementAtOrDefault(index) ?? "";

    /// <summary>Whoever was wrong sees what was right.</summary>
    Pane GroundOf(int index) => !round.IsCurrent || !round.didIPlayed ? Panes.Panel
        : TextOf(index) == Info.rightAnswer ? Answered(true) : index == round.selectedButtonIndex ? Answered(false) : Panes.Panel;

    static Pane Answered(bool right) => Panes.Panel with { Glass = false, Fill = QuizSide.ColourOf(right).At(0.42f),
        Edge = QuizSide.ColourOf(right) };

    void Leave()
    {
        var end = match.Get<EndState>();
        if (end.Result is not null) end.ExitReturnToLobby();
        else
            Dialogs.Ask("Leave the match?", QuizPlayerDataSo.isBot ? "What you have earned in it is lost." : "The other player wins it.",
                QuietButton("Stay"), ActionButton("Leave", Icons.Leave).Does(end.ExitReturnToLobby));
    }

    protected override void OnFrame()
    {
        if (Info.roundCount <= 1 && match.currentState == StateInfo.Start)
        {
            own.Clear();
            other.Clear();
        }
    }
}
