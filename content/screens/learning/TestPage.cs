using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

sealed class TestPage() : MenuPage("Driving test", new QuestionTest())
{
    /// <summary>How many questions the next test asks.</summary>
    public static int Questions { get; private set; } = 5;

    public static void Begin(int questions)
    {
        Questions = questions;
        Scenes.Find<MainMenu>()?.Open("Test");
    }
}

/// <summary>One picture, up to four answers, and the right one in green whatever was said.</summary>
sealed class QuestionTest : Widget
{
    const float Wide = 900, High = 560;

    readonly TestingSystem test = new() { QuestionL = Assets.Load<QuestionListss>(QuestionListss.Asset)! };
    readonly QuestionObject question = new();
    readonly List<bool> answers = [];

    public QuestionTest()
    {
        this.With(question).With(test);
        test.CurrentQuestion = question;
        test.OnCorrect += () => GoOn(true);
        test.OnWrong += () => GoOn(false);
        Contains(Live(() => (test.IsRunning, question.question, question.IsAnswered), now => now.IsRunning ? Asked(now.question!) : Result()));
    }

    protected override void OnStarted() => Again();

    void Again()
    {
        answers.Clear();
        test.StartTest(TestPage.Questions);
    }

    void GoOn(bool right)
    {
        answers.Add(right);
        test.Next();
    }

    Widget Asked(QuestionB asked)
    {
        bool pictures = asked.QuestionSprite is null;
        Widget[] buttons = [.. asked.Answers.Select((_, slot) => (Widget)Answer(slot, pictures))];
        return Column(Space.L,
            Row(Space.M, Title(asked.QuestionStr).Grow(), Say(test.CurrentQuestionText, TextStyles.Heading, Colours.TextSoft).AsWritten()),
            pictures ? Row(Space.M, [.. buttons.Select(button => button.Wide(0).Grow())]).Even().High(High)
                : Row(Space.L, new ImageBox(asked.QuestionSprite, Wide, High), Column(Space.M, buttons).Grow()),
            Bar((float)test.currentIndex / test.currentTestIndexes.Length, Colours.White, 7));
    }

    Button Answer(int slot, bool isPicture)
    {
        var answer = question.AnswerAt(slot);
        Widget content = isPicture ? new ImageBox(answer.Sprite, 10, 10) : Overlay(Story(answer.Str, Colours.Text).Anchored(Anchor.At(0, 0.5f)));
        return new Button(PaneOf(question.ColourOf(slot)), isPicture ? 8 : Space.L, isPicture ? 8 : Space.M, content)
        {
            Interactable = !question.IsAnswered, StaysClear = true,
        }.High(isPicture ? High : 118).Named($"Answer {slot}").Does(() =>
        {
            question.Press(slot);
            Cues.Heard(question.IsRight == true ? Cue.Accept : Cue.Error);
        });
    }

    static Pane PaneOf(Raylib_cs.Color answered) =>
        answered.Equals(QuestionObject.CorrectAnswerColor) ? Panes.Panel with { Glass = false, Fill = Colours.Cash.At(0.35f), Edge = Colours.Cash }
        : answered.Equals(QuestionObject.WrongAnswerColor) ? Panes.Panel with { Glass = false, Fill = Colours.Danger.At(0.35f), Edge = Colours.Danger }
        : Panes.Panel;

    Widget Result()
    {
        int right = answers.Count(answer => answer);
        return Middle(Panel(
            Title(right == answers.Count ? "All of them right!" : right * 2 > answers.Count ? "Well answered" : "Once more?"),
            Row(Space.M, Picture(Icons.Check, 44, Colours.Cash), Heading($"{right} of {answers.Count} answers were right")),
            Row(4, [.. answers.Select(answer => (Widget)Card(new Pane(answer ? Colours.Cash : Colours.Danger) { Corner = 4 }, 0, 0, Gap()).Sized(16, 30))]),
            Row(Space.M, QuietButton("Close", Icons.Close).Does(() => MenuPage.Top?.Close()), Rest(),
                ActionButton("Again", Icons.Restart).First().Does(Again))).Wide(760));
    }
}
