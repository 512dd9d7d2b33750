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

    /// <summary>Houses at the corner hide whoever is farther from the middle.</summary>
    [Fact]
    public void Where_the_film_stops_one_sees_the_car_that_the_answers_speak_of() =>
        Assert.All(RoadScenes.All.Where(scene => scene.Ways.Any(way => way.Text.Contains("blue car"))), scene =>
            Assert.Contains(scene.Driving(scene.Stops, -1), car => car.Who.Paint == RoadScenes.Paints[1] && car.Place.At is { X: > 27 and < 107, Y: > 25 and < 75 }));

    [Fact]
    public void As_a_film_goes_on_no_car_turns_on_the_spot() => Assert.All(RoadScenes.All, scene =>
    {
        foreach (var (who, place) in scene.Driving(scene.Stops, -1))
            for (int way = 0; way < 4; way++)
            {
                var next = scene.Driving(scene.Stops + 0.05f, way).First(car => car.Who.Paint == who.Paint).Place;
                Assert.InRange(Math.Abs(Math.IEEERemainder(next.Degrees - place.Degrees, 360)), 0, 20);
            }
    });
}
