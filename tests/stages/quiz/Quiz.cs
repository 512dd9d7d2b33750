/*
 * Plays quiz matches against a bot and lays out the picture questions for review. `QuizStage`
 * creates the bot before it loads the quiz, and its first step waits until the match exists;
 * derived constructors add their steps behind it. `Choose` narrows what can be asked, `Until` lets
 * the match run to a state, and `Answer` clicks a right or wrong button. `QuizSearch` and
 * `QuizSheets` start from the menu instead and use none of this.
 */
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A match against a bot, from its first picture on.</summary>
abstract class QuizStage : Stage
{
    /// <summary>
    /// Looked up anew at each use, and still null until the scene is there, which the first step
    /// relies on.
    /// </summary>
    protected static StateController Match => Scenes.Find<StateController>()!;

    /// <summary>Its music is made beside the game, which takes real time once.</summary>
    protected QuizStage() => Step("Open", robot =>
    {
        while (Match is null)
        {
            Thread.Sleep(20);
            robot.Wait(0.05f);
        }
    });

    public override void Open()
    {
        Database.Instance.CurrentIcon = "3";
        QuizPlayerDataSo.CreateBot();
        _ = Scenes.Load(Constants.Quiz);
    }

    /// <summary>Through all rounds before it, as fast as they go.</summary>
    protected static void Until(Robot robot, Func<bool> done)
    {
        // Gives up after about 400 seconds of game time, 4000 waits of 0.1, and names the state in
        // which the match hangs.
        for (int i = 0; !done(); i++)
        {
            if (i > 4000) throw new TimeoutException($"The match stands still in {Match.currentState}.");
            robot.Wait(0.1f);
        }
    }

    protected static void Answer(Robot robot, bool right)
    {
        var answers = StateController.Info.shuffledAnswers.Value!;
        // Compares twice: is this the right answer, and is that what was asked for? With B, A, C
        // and A right, `right` gives button 1, and wrong gives button 0, the first that does not
        // match.
        robot.Click(Robot.Find<Button>($"Answer {answers.FindIndex(answer => answer == StateController.Info.rightAnswer == right)}"));
    }

    protected static bool IsAsked => Match.Get<MidGameState>().IsOpen;

    /// <summary>This question next.</summary>
    protected static void Choose(Func<Question1, bool> wanted)
    {
        var info = StateController.Info;
        // The list receives the questions that are not wanted, as category and index, and so works
        // as a list of exclusions. It must be filled before the match picks its next question.
        info.gameQuestions.Clear();
        foreach (var (category, list) in NewQuestionSO.Instance!.questions)
            for (int i = 0; i < list.Count; i++)
                if (!wanted(list[i])) info.gameQuestions.Add(new(category, i));
    }
}

sealed class QuizQuestion : QuizStage
{
    public QuizQuestion()
    {
        Step("Begin", robot =>
        {
            Choose(question => question is not QuestionWithSprite);
            robot.Wait(2);
            robot.Picture("players");
            robot.Wait(1.2f);
            robot.Picture("round");
            Until(robot, () => IsAsked);
            robot.Wait(1);
            robot.Picture("asked");
        });
        Step("Answer", robot =>
        {
            Answer(robot, right: true);
            robot.Wait(1);
            robot.Picture("right");
            // The old question has to close and the count to reach 2 first; otherwise the next
            // wait could be met by the question just answered.
            Until(robot, () => !IsAsked && StateController.Info.roundCount == 2);
            Until(robot, () => IsAsked);
            robot.Click(Robot.Find<Button>("Emotes"));
            robot.Wait(0.5f);
            robot.Picture("emotes");
            robot.Click(Robot.Find<Button>("laugh"));
            Answer(robot, right: false);
            robot.Wait(1);
        });
    }
}

sealed class QuizPicture : QuizStage
{
    public QuizPicture() => Step("A picture", robot =>
    {
        Choose(question => question is QuestionWithSprite);
        Until(robot, () => IsAsked);
        robot.Wait(1);
    });
}

class QuizResult : QuizStage
{
    public QuizResult() => Step("Play to the end", robot =>
    {
        while (Match.Get<EndState>().Result is null)
        {
            // Waits for either a question or the result, since after the last round no question
            // would come.
            Until(robot, () => IsAsked || Match.Get<EndState>().Result is not null);
            if (!IsAsked) break;
            robot.Wait(0.7f);
            // Only the third round is answered wrongly, so the result shows both kinds.
            Answer(robot, right: StateController.Info.roundCount != 3);
            robot.Wait(0.5f);
        }
        robot.Wait(1.5f);
    });
}

sealed class QuizStatistics : QuizResult
{
    /// <summary>
    /// The base constructor has recorded the whole match before this step, so the statistics open
    /// on a finished one.
    /// </summary>
    public QuizStatistics() => Step("Statistics", robot =>
    {
        robot.Click(Robot.Find<Button>("Statistics"));
        robot.Wait(5);
    });
}

/// <summary>From PLAY to the first round.</summary>
sealed class QuizSearch : Stage
{
    public QuizSearch() => Step("Play", robot =>
    {
        robot.Click(Robot.Find<Button>("Modes"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("Quiz"));
        robot.Wait(1);
        robot.Click(Robot.Find<Button>("Play"));
        robot.Wait(0.6f);
        robot.Picture("searching");
        robot.Wait(1.5f);
        robot.Picture("found");
        robot.Wait(9);
    });

    public override void Open() => _ = Scenes.Load(Constants.Menu);
}

/// <summary>All questions with a picture, to be looked over.</summary>
sealed class QuizSheets : Stage
{
    public QuizSheets()
    {
        for (int page = 0; page < 2; page++)
        {
            // Each step keeps its own start, 0 or 20; `page` itself would already be 2 when the
            // steps run. Two sheets of 20 show the first 40 picture questions.
            int first = page * 20;
            Step($"Sheet {page + 1}", robot =>
            {
                var all = NewQuestionSO.Instance!.questions.Values.SelectMany(list => list).OfType<QuestionWithSprite>().Skip(first).Take(20);
                var sheet = Build.Grid(5, [.. all.Select(question => (Widget)Build.Card(Panes.Panel, 6, 6, Build.Column(2,
                    new ImageBox(question.sprite, 340, 180), Build.Small(question.questionText),
                        Build.Small(question.correctAnswer, Colours.Cash))))]);
                var canvas = new SceneObject("Sheet").Put(new Canvas(900, new Drawing(0, 0, (painter, box) => painter.Fill(box, 0, Colours.Night)),
                    sheet));
                robot.Wait(0.5f);
                robot.Picture($"{first / 20 + 1}");
                canvas.Object.Destroy();
            });
        }
    }

    public override void Open() => _ = Scenes.Load(Constants.Menu);
}
