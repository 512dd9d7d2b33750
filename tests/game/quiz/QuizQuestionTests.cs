using Quarv.Content;

namespace Quarv.Tests;

public sealed class QuizQuestionTests
{
    /// <summary>Whoever only looks at the answers must not see which one is right.</summary>
    [Theory]
    [InlineData(QuestionCategory.Motor)]
    [InlineData(QuestionCategory.Ilkyardim)]
    public void Questions_are_new_for_ten_matches_and_their_answers_betray_nothing(QuestionCategory about)
    {
        var questions = about == QuestionCategory.Motor ? EngineQuestions.All : FirstAidQuestions.All;
        Assert.True(questions.Length >= 50 && questions.Count(question => question is QuestionWithSprite) * 3 >= questions.Length);
        Assert.All(questions, question => Assert.Equal(4, question.wrongAnswers.Append(question.correctAnswer).Distinct().Count()));
        int longest = questions.Count(question => question.wrongAnswers.All(wrong => wrong.Length < question.correctAnswer.Length));
        Assert.InRange(longest / (double)questions.Length, 0, 0.35);
    }

    /// <summary>The film can be followed: no way ends before it has begun, and only the right one ends without a crash.</summary>
    [Fact]
    public void Only_one_way_of_each_film_ends_well() => Assert.All(RoadScenes.All, scene =>
    {
        Assert.Equal(4, scene.Ways.Length);
        Assert.Equal([0], Enumerable.Range(0, 4).Where(way => scene.Ways[way].Crash is null));
        Assert.All(scene.Ways, way => Assert.True(way.Ends > Math.Max(scene.Stops, way.Crash?.At ?? 0)));
    });
}
