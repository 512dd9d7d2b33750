using Quarv.Engine;

namespace Quarv;

/// <summary>Opens the scene of the quiz, or begins anew in the one that is open.</summary>
public sealed class QuizRematcher : Component
{
    public Signal restartQuiz = new();

    public static string sceneName => Scenes.Active.Name;
    public static bool inQuiz => sceneName == Constants.Quiz;

    public void StartMatch(bool isPlayer)
    {
        if (QuizPlayerDataSo.opponentsData is { } other)
        {
            Prefstore.SetString("QuizOppName", other.nickName);
            Prefstore.SetString("QuizOppPP", other.iconId);
        }
        if (inQuiz)
        {
            restartQuiz.Raise();
            return;
        }
        // He may come from the workshop: what costs nothing is his.
        CarCustomizationMarketManager.Instance?.LeaveUnpaid();
        // The other one may ask before this scene is there to hear him.
        Rooms.Paused = isPlayer && Rooms.Inside;
        ApplicationKit.LoadScene(Constants.Quiz);
    }
}
