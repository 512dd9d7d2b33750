using Quarv.Engine;

namespace Quarv;

/// <summary>The questions of an earlier quiz: each names its answer in one list for all.</summary>
public sealed class QuestionSO : DataAsset
{
    public sealed record Question(string questionText, int ansIndex);

    public List<string> Answers { get; } = [];
    public List<Question> Questions { get; } = [];

    public void InsertQuestion(Question q) => Questions.Add(q);
    public void InsertAnswer(string a) => Answers.Add(a);
    public Question? getQuestion() => Questions.GetRadom();
    public string getRightAnswer(int index) => Answers[index];

    /// <summary>Three others.</summary>
    public string[] getAnswers(int index) => [.. Answers.Where((_, i) => i != index).OrderBy(_ => Random.Shared.Next()).Take(3)];
}

/// <summary>Puts plain questions in place of all others: for trying out, in no scene of the game.</summary>
public sealed class SOSerializer : Component
{
    public NewQuestionSO? soData { get => field.Live(); init; }

    protected override void OnStarted() => soData?.CreateData();
}

public static class EditQuestScript
{
    /// <summary>First aid alone: these texts were typed by hand.</summary>
    public static void TrimAllString(NewQuestionSO questSo1) => questSo1.questions[QuestionCategory.Ilkyardim] =
        [.. questSo1.questions[QuestionCategory.Ilkyardim].Select(old =>
            new Question1(old.questionText.Trim(), old.correctAnswer.Trim(), [.. old.wrongAnswers.Select(answer => answer.Trim())]))];
}
