using Quarv.Engine;

namespace Quarv;

/// <summary>One question, its right answer and three that one could believe.</summary>
public class Question1(string questionText, string correctAnswer, params string[] wrongAnswers)
{
    public string questionText { get; } = questionText;
    public string correctAnswer { get; } = correctAnswer;
    public string[] wrongAnswers { get; } = wrongAnswers;

    /// <summary>What a right answer brings: experience and gold.</summary>
    public int Xp { get; set; } = 50;
    public int Pearl { get; set; } = 1;
}

/// <summary>One that is asked of a picture.</summary>
public sealed class QuestionWithSprite(string questionText, Artwork sprite, string correctAnswer, params string[] wrongAnswers)
    : Question1(questionText, correctAnswer, wrongAnswers)
{
    public Artwork sprite { get; } = sprite;
}

/// <summary>All questions of the quiz. Players send each other only where one stands, so all have the same ones in the same order.</summary>
public sealed class NewQuestionSO : SingletonDataAsset<NewQuestionSO>
{
    public const string Asset = "Data/CustomSO/Questions";

    public Dictionary<QuestionCategory, IReadOnlyList<Question1>> questions { get; set; } = [];

    public Question1 GetRandomQuestion(out QuestionCategory category, out int listIndex)
    {
        category = questions.Keys.ElementAt(Random.Shared.Next(questions.Count));
        listIndex = Random.Shared.Next(questions[category].Count);
        return questions[category][listIndex];
    }

    public Question1 GetQuestionByData(QuestionData qData) => questions[qData.category][qData.queIndex];

    public bool Knows(QuestionData qData) => questions.TryGetValue(qData.category, out var list) && qData.queIndex >= 0
        && qData.queIndex < list.Count;

    /// <summary>Five plain questions of each category, for whoever tries out a screen.</summary>
    public void CreateData() => questions = Enum.GetValues<QuestionCategory>()
        .ToDictionary(category => category, category => (IReadOnlyList<Question1>)
        [.. Enumerable.Range(0, 5).Select(i => new Question1($"question{(int)category}{i}", $"correctanswer{i}", "wronganswer0", "wronganswer1",
            "wronganswer2")
            { Xp = 200, Pearl = 2 })]);

    /// <summary>Every right answer is worth the same, whatever stands in the list.</summary>
    protected override void OnLoaded()
    {
        foreach (var question in questions.Values.SelectMany(list => list)) (question.Xp, question.Pearl) = (50, 1);
    }
}
