/*
 * Clicks through the learning pages and the older series of the career, and lays out all questions
 * on sheets for reading. Each stage registers its steps in the constructor, while Open writes any
 * progress it needs into the database before it loads the menu.
 */
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>From the career's page to the questions, with a right and a wrong answer.</summary>
sealed class QuestionTest : Stage
{
    public QuestionTest()
    {
        Step("Learn", robot =>
        {
            robot.Click(Robot.Find<Button>("Play"));
            robot.Wait(1);
            robot.Click(Robot.Find<Button>("Learn"));
            robot.Wait(1);
            robot.Picture("learn");
            robot.Click(Robot.Find<Button>("Test5"));
            robot.Wait(1);
            robot.Picture("question");
        });
        for (int i = 0; i < 5; i++)
        {
            // The loop has one i for all its turns, so a step that used it directly would see 5
            // when it runs.
            int answer = i;
            Step($"Answer {i + 1}", robot =>
            {
                // Gives 0, 1, 0, 1, 0, so both answers get chosen.
                robot.Click(Robot.Find<Button>($"Answer {answer % 2}"));
                robot.Wait(0.4f);
                robot.Picture($"answered-{answer + 1}");
                robot.Wait(3);
            });
        }
    }

    public override void Open()
    {
        Database.Instance.OpenLevels = ["8", "1", "1", "1", "1"];
        _ = Scenes.Load(Constants.Menu);
    }
}

/// <summary>The older series.</summary>
sealed class ClassicModes : Stage
{
    public ClassicModes() => Step("Classic", robot =>
    {
        robot.Click(Robot.Find<Button>("Play"));
        robot.Wait(1);
        robot.Picture("career");
        robot.Click(Robot.Find<Button>("Classic"));
        robot.Wait(1);
        robot.Picture("starter");
        robot.Click(Robot.Find<Button>("City by night"));
        robot.Wait(1);
    });

    public override void Open()
    {
        Database.Instance.OpenLevels = ["8", "1", "1", "1", "1"];
        // Makes st1 to st12 and cnst1 to cnst4.
        Database.Instance.Levels = [.. Enumerable.Range(1, 12).Select(i => $"st{i}"), .. Enumerable.Range(1, 4).Select(i => $"cnst{i}")];
        _ = Scenes.Load(Constants.Menu);
    }
}

/// <summary>All questions with their pictures, to be looked over.</summary>
sealed class QuestionSheets : Stage
{
    /// <summary>
    /// Loaded before the constructor's body, which needs the count to know how many steps to
    /// register.
    /// </summary>
    readonly IReadOnlyList<QuestionB> all = Assets.Load<QuestionListss>(QuestionListss.Asset)!.Questions;

    public QuestionSheets()
    {
        // The last sheet may be partly filled: 41 questions make three sheets, beginning at 0, 20
        // and 40.
        for (int page = 0; page * 20 < all.Count; page++)
        {
            int first = page * 20;
            Step($"Sheet {page + 1}", robot =>
            {
                // A question without a picture borrows that of its first answer. The first
                // answer's text is always shown, so each question needs at least one answer.
                var sheet = Build.Grid(5, [.. all.Skip(first).Take(20).Select(question => (Widget)Build.Card(Panes.Panel, 6, 6, Build.Column(2,
                    new ImageBox(question.QuestionSprite ?? question.Answers[0].Sprite, 340, 170), Build.Small(question.QuestionStr),
                    Build.Small(question.Answers[0].Str, Colours.Cash))))]);
                var canvas = new SceneObject("Sheet").Put(new Canvas(900, new Drawing(0, 0, (painter, box) => painter.Fill(box, 0, Colours.Night)), sheet));
                robot.Wait(0.5f);
                // Worked out from first, which is fixed for each step: 40 gives sheet 3. The page
                // variable has run past the end by then.
                robot.Picture($"sheet-{first / 20 + 1}");
                // Taken away so that it does not stay in the scene together with the next sheet.
                canvas.Object.Destroy();
            });
        }
    }

    public override void Open() => _ = Scenes.Load(Constants.Menu);
}
