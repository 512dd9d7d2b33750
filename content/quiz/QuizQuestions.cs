using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What the quiz asks. Both players find a question by its place, so new ones go to the end of their list.</summary>
static class QuizQuestions
{
    public static void Fill()
    {
        Assets.Add(NewQuestionSO.Asset, () => new NewQuestionSO { questions =
        {
            [QuestionCategory.Ilkyardim] = FirstAidQuestions.All,
            [QuestionCategory.Motor] = EngineQuestions.All,
        } });
        Assets.Add(GameMode.Online, () => new GameMode { mode = ModeType.Online });
        Assets.Add(GameMode.Offline, () => new GameMode { mode = ModeType.Offline });
    }

    /// <summary>The right answer first.</summary>
    public static Question1 Ask(string question, string right, string wrong1, string wrong2, string wrong3) => new(question, right, wrong1, wrong2, wrong3);

    public static Question1 Show(Artwork picture, string question, string right, string wrong1, string wrong2, string wrong3) =>
        new QuestionWithSprite(question, picture, right, wrong1, wrong2, wrong3);
}
