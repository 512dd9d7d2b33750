using Quarv.Engine;

namespace Quarv;

/// <summary>The time in which both answer. It ends once, for both, by the word of the master.</summary>
public sealed class MidGameState : State
{
    bool isRoundOverAlready;

    public bool didIPlayed { get; private set; }
    public bool didOtherPlayerPlayed { get; private set; }
    public bool timesUp { get; private set; }

    /// <summary>The player may still answer.</summary>
    public bool IsOpen => IsCurrent && !didIPlayed && !isRoundOverAlready;

    /// <summary>The answer that the player chose, or -1.</summary>
    public int selectedButtonIndex { get; private set; } = -1;

    public override void Action()
    {
        Reset();
        info.onStartCountdown.Raise();
        if (IsBot) Instance.bot.PlayRound();
    }

    public void Reset()
    {
        (isRoundOverAlready, didIPlayed, didOtherPlayerPlayed, timesUp, selectedButtonIndex) = (false, false, false, false, -1);
        (info.didIAnsweredCorrect, info.didOtherPlayerAnsweredCorrect) = (false, false);
    }

    public void On_AnswerButtonClicked(int index)
    {
        if (!IsOpen || index >= info.shuffledAnswers.Value!.Count) return;
        info.onStopCountdown.Raise();
        (selectedButtonIndex, didIPlayed) = (index, true);
        info.didIAnsweredCorrect = info.shuffledAnswers.Value[index] == info.rightAnswer;
        if (info.didIAnsweredCorrect) info.onCorrectAnswered.Raise();
        else info.onIncorrectAnswered.Raise();
        Match.Answer(info.didIAnsweredCorrect);
        Run(WaitForSelectionResult);
    }

    public void OnCorrectAns()
    {
        var question = Instance.Get<InGameState>().question!;
        info.rightCount++;
        info.totalPearlReward += question.Pearl;
        info.totalXpReward += question.Xp;
        Database.Instance.QuizCorrectCount++;
        info.PlaySound(new("QVSoundright"));
    }

    public void OnIncorrectAns() => info.PlaySound(new("QVSoundwrong"));

    /// <summary>A clock that has run out counts as a wrong answer.</summary>
    public void OnTimesUp()
    {
        if (!IsOpen) return;
        info.onStopCountdown.Raise();
        (didIPlayed, timesUp) = (true, true);
        OnIncorrectAns();
        Match.Answer(false);
        Run(WaitForSelectionResult);
    }

    async Routine WaitForSelectionResult()
    {
        await Wait.RealSeconds(QuizMatch.Reading);
        if (didOtherPlayerPlayed || isRoundOverAlready) return;
        Instance.ButtonAnims(false);
        Instance.tweenWaiting.Open();
    }

    public void OnSelectionArrivedEvent(bool answerCorrectness, bool oppPlayed)
    {
        if (didOtherPlayerPlayed) return;
        (info.didOtherPlayerAnsweredCorrect, didOtherPlayerPlayed) = (answerCorrectness, oppPlayed);
        Instance.tweenWaiting.Close();
        Instance.twOppCheck.Open();
    }

    void OnRoundOverEvent()
    {
        isRoundOverAlready = true;
        info.onStopCountdown.Raise();
        StopRoutines();
        Instance.tweenWaiting.Close();
        Run(EndRoundRoutine);
    }

    async Routine EndRoundRoutine()
    {
        // Who has said nothing was wrong, too.
        Instance.twOppCheck.Open();
        await Wait.RealSeconds(info.timesUpWaitingDuration);
        Instance.twOppCheck.Close();
        Instance.ButtonAnims(false);
        Instance.tweenQuestion.Close();
        await Wait.RealSeconds(Pace.Arrive);
        Instance.NextState(StateInfo.RoundInfo);
    }

    protected override void OnCreated()
    {
        Object.Add(new GameEventListener { Event = info.onCorrectAnswered }).Response += OnCorrectAns;
        Object.Add(new GameEventListener { Event = info.onIncorrectAnswered }).Response += OnIncorrectAns;
        Object.Add(new GameEventListener { Event = info.onTimesUp }).Response += OnTimesUp;
    }

    protected override void OnFrame()
    {
        if (!IsCurrent || isRoundOverAlready) return;
        Match.Watch(Clock.RealTime);
        if (Match.Others is { } right) OnSelectionArrivedEvent(right, true);
        if (Match.IsOver) OnRoundOverEvent();
    }
}
