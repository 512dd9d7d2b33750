using Quarv.Engine;

namespace Quarv;

/// <summary>How a quiz for two ended.</summary>
public enum QuizEndStateResult { won, lost, draw }

/// <summary>Tells the missions how the duels of a quiz end.</summary>
public sealed class GameMissionQuizTracker : Component
{
    QuizEndStateResult? before, last;

    /// <summary>The player has asked for another one, with whomever: a bot never stays for it.</summary>
    public void RestartQuiz() => before = last;

    public void StopGameMissionQuiz(QuizEndStateResult state, int correctCount)
    {
        var missions = GameMissionManager.Instance;
        last = state;
        if (state == QuizEndStateResult.won)
        {
            missions.ChangeMissionCurrentValue(GameMissionKeyList.Win1Quiz, 1, false);
            missions.ChangeMissionCurrentValue(GameMissionKeyList.Win30Quiz, 1, false);
            if (before == QuizEndStateResult.lost) missions.ChangeMissionCurrentValue(GameMissionKeyList.WinRematchQuiz, 1, false);
        }
        before = null;
        missions.ChangeMissionCurrentValue(GameMissionKeyList.Play1Quiz, 1, false);
        missions.ChangeMissionCurrentValue(GameMissionKeyList.Correct30Quiz, correctCount, false);
    }
}
