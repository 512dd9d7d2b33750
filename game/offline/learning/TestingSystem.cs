using Quarv.Engine;

namespace Quarv;

/// <summary>Asks a number of questions in random order and goes on by itself after each answer.</summary>
public sealed class TestingSystem : SingletonBehaviour<TestingSystem>
{
    const int Short = 5, Long = 30;

    public float ShowCorrectAnswerSeconds = 2, ShowWrongAnswerSeconds = 3;

    /// <summary>An answer was looked at long enough, and the test counts on.</summary>
    public Signal OnCorrect = new(), OnWrong = new();
    public Signal OnCompleted = new(), OnCompleted5 = new(), OnCompleted30 = new();

    public QuestionListss QuestionL = new([]);
    public QuestionObject? CurrentQuestion { get => field.Live(); set; }

    /// <summary>The drawn questions in the order in which they are asked.</summary>
    public int[] currentTestIndexes { get; private set; } = [];
    public int currentIndex { get; private set; }

    public bool IsRunning { get; private set; }

    /// <summary>"3 / 30".</summary>
    public string CurrentQuestionText => $"{currentIndex + 1} / {currentTestIndexes.Length}";

    /// <summary>Without questions nothing begins.</summary>
    public void StartTest(int questionCount)
    {
        currentTestIndexes = MathUtils.Range(0, QuestionL.Questions.Count).GetRandom(questionCount);
        currentIndex = 0;
        IsRunning = currentTestIndexes.Length > 0;
        if (!IsRunning) return;
        Next();
        Log.Info($"[TESTING] Started, Question Count: {currentTestIndexes.Length}");
        AnalyticsManager.Instance.Log($"Test{currentTestIndexes.Length}_Started");
    }

    public void Restart() => StartTest(currentTestIndexes.Length);

    /// <summary>Shows the question whose turn it is.</summary>
    public void Next()
    {
        if (currentIndex < currentTestIndexes.Length) CurrentQuestion?.Init(QuestionL.Questions[currentTestIndexes[currentIndex]]);
        if (!Developer.IsOn) return;
        CConsole.ActionsNoArg["test5"] = () => FinishAs(Short);
        CConsole.ActionsNoArg["test30"] = () => FinishAs(Long);
    }

    public void OnCorrectAnswered(QuestionObject qo)
    {
        CConsole.Log("Correct Answer ", CConsole.Green);
        GoOn(OnCorrect, ShowCorrectAnswerSeconds);
    }

    public void OnWrongAnswered(QuestionObject qo)
    {
        CConsole.Log("Wrong Answer ", CConsole.ExceptionColor);
        GoOn(OnWrong, ShowWrongAnswerSeconds);
    }

    void GoOn(Signal answered, float seconds)
    {
        int[] test = currentTestIndexes;
        this.Invoke(() =>
        {
            // Another test may have begun meanwhile.
            if (test != currentTestIndexes) return;
            currentIndex++;
            answered.Raise();
            if (currentIndex == currentTestIndexes.Length) FinishTest();
        }, seconds);
    }

    public void FinishTest() => FinishAs(currentTestIndexes.Length);

    void FinishAs(int questions)
    {
        (currentIndex, IsRunning) = (0, false);
        OnCompleted.Raise();
        if (questions is Short or Long) AnalyticsManager.Instance.Log($"Test{questions}_Completed");
        if (questions == Short) OnCompleted5.Raise();
        if (questions != Long) return;
        OnCompleted30.Raise();
        PlatformSocialExtension.AchievementProgress(PlatformIds.Answer30Questions, 100, false);
    }
}
