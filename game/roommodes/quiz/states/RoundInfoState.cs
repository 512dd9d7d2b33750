namespace Quarv;

/// <summary>Counts a round, and decides whether another one follows.</summary>
public sealed class RoundInfoState : State
{
    public bool IsMatchEnding => info.roundCount >= Instance.roundCount;

    public override void Action()
    {
        info.roundScore = info.didIAnsweredCorrect ? 50 : 0;
        info.score += info.roundScore;
        info.setRoundScore.Raise();
        Instance.NextState(IsMatchEnding ? StateInfo.End : StateInfo.Start);
    }
}
