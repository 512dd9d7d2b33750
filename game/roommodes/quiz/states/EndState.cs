using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Compares the two when both are through, pays, and lets them begin anew.</summary>
public sealed class EndState : State
{
    const string Mode = "quiz";

    bool isAsking;

    public Opening tweenEndpanel { get; } = new(false) { From = new(0, 60) };

    /// <summary>The other one asks for another match.</summary>
    public Opening tweenAskPlayAgain { get; } = new(false) { From = new(0, 60) };

    /// <summary>None before both numbers are here.</summary>
    public QuizEndStateResult? Result { get; private set; }

    /// <summary>The other one's numbers are here. Who leaves before his last answer has none.</summary>
    public bool KnowsOther { get; private set; }
    public int oppsRightCount { get; private set; }
    public int oppsIntAvgTime { get; private set; }
    public int myIntAvgTime { get; private set; }
    public QuizReward Reward { get; } = new();

    /// <summary>The other one is gone, and what he would have said with him.</summary>
    public bool playerLeft { get; private set; }

    /// <summary>The player has asked for another match and waits for the answer.</summary>
    public bool HasAsked { get; private set; }

    /// <summary>The other one has had enough.</summary>
    public bool IsRefused { get; private set; }

    public bool MayAskAgain => Result is not null && !playerLeft && !HasAsked && !IsRefused;

    /// <summary>Against a friend whom one has asked, or who has.</summary>
    public static bool IsDuel => Room?.Properties.Get<int>(RoomKeys.Mode) == (int)PlayMode.QuizFR;

    static GameMissionQuizTracker? Missions => GameMissionManager.Instance.gameMissionQuizTracker;
    static RoomClient? Room => RoomSession.Current;

    public override void Action()
    {
        // Whoever has left may have done so in the middle of a question.
        Instance.tweenRoundText.Close();
        Instance.tweenQuestion.Close();
        Instance.ButtonAnims(false);
        myIntAvgTime = AverageOf(info.myTotalTime);
        // Whoever is through first waits for it.
        if (!IsBot && !playerLeft) Match.Finish(info.rightCount, myIntAvgTime);
        if (IsBot) OnEndDataArrivedEvent(Instance.bot.totalRightCount, AverageOf(Instance.bot.totalTime));
        else if (Match.Result is { } other) OnEndDataArrivedEvent(other.Right, other.Average);
        else if (playerLeft) ShowData();
        else Instance.tweenWaiting.Open();
    }

    /// <summary>Of the questions that there were: somebody may have left before the last one.</summary>
    int AverageOf(float total) => Math.Clamp(info.roundCount, 0, Instance.roundCount) is > 0 and var asked ? (int)MathF.Ceiling(total) / asked : 0;

    void OnEndDataArrivedEvent(int rightC, int avgTime)
    {
        (KnowsOther, oppsRightCount, oppsIntAvgTime) = (true, rightC, avgTime);
        ShowData();
    }

    void ShowData()
    {
        Instance.tweenWaiting.Close();
        info.StopSound(new("Test-muzik"));
        var result = playerLeft && Match.Result is null || info.rightCount > oppsRightCount ? QuizEndStateResult.won
            : info.rightCount < oppsRightCount ? QuizEndStateResult.lost : QuizEndStateResult.draw;
        Log.Info($"[QUIZ] My correct answers --> {info.rightCount} ,  Opp correct answers --> {oppsRightCount}");
        Result = result;
        info.PlaySound(new(result == QuizEndStateResult.won ? "QVSoundvictory" : "QVSoundDraw-sound-effect"));
        if (result == QuizEndStateResult.won) Database.Instance.MultiplayerStats = DBManager.ChangeDictionaryValue(Database.Instance.MultiplayerStats, Mode, 1);
        Missions?.StopGameMissionQuiz(result, info.rightCount);
        Database.Instance.Save(true);
        if (result == QuizEndStateResult.lost) (info.totalXpReward, info.totalPearlReward) = (0, 0);
        Reward.Give(info.totalXpReward, info.totalPearlReward);
        tweenEndpanel.Open();
        info.onEndStateStart.Raise();
        // A bot goes home at once: nobody answers for him.
        playerLeft |= IsBot;
    }

    /// <summary>Who asks back says yes.</summary>
    public void SendInvite()
    {
        if (isAsking) AcceptInvite();
        else if (MayAskAgain)
        {
            HasAsked = true;
            Room?.Raise(QuizEvents.Invite);
        }
    }

    public void AcceptInvite()
    {
        bool isHere = !playerLeft && Room is { Players.Count: > 1 };
        Room?.Raise(QuizEvents.InviteReply, isHere);
        if (isHere) RestartQuiz();
    }

    public void DeclareInvite()
    {
        isAsking = false;
        tweenAskPlayAgain.Close();
        Room?.Raise(QuizEvents.InviteReply, false);
    }

    void OnInviteRequestArrivedEvent(RoomPlayer other, object?[] content)
    {
        if (Result is null || IsBot || isAsking) return;
        // Both want it.
        if (HasAsked)
        {
            RestartQuiz();
            return;
        }
        isAsking = true;
        info.PlaySound(new("QVSoundrevenge-notification"));
        tweenAskPlayAgain.Open();
    }

    void OnInviteReply(RoomPlayer other, object?[] content)
    {
        if (!HasAsked || content is not [bool accepted]) return;
        if (accepted) RestartQuiz();
        else (HasAsked, IsRefused) = (false, true);
    }

    /// <summary>From the statistics to the result, which stays as it is.</summary>
    public void Back() => Instance.Return(StateInfo.End);

    public void NextButton() => Instance.NextState(StateInfo.Statics);

    /// <summary>With the one who is here.</summary>
    public void RestartQuiz()
    {
        Match.Reset();
        BeginAnew();
    }

    /// <summary>With somebody else, who may have asked already.</summary>
    public void BeginAnew()
    {
        Missions?.RestartQuiz();
        Reset();
        Instance.NextState();
    }

    public void ExitReturnToLobby()
    {
        Instance.StopWholeTickers();
        info.onStopAllSounds.Raise();
        if (Rooms.Inside) Rooms.Leave();
        ApplicationKit.LoadScene(GameConfigs.MainMenuScene);
    }

    public void Reset()
    {
        Instance.bot.Reset();
        (info.myTotalTime, info.roundCount, info.rightCount) = (0, 0, 0);
        (Result, playerLeft, HasAsked, IsRefused, isAsking) = (null, false, false, false, false);
        (KnowsOther, oppsRightCount, oppsIntAvgTime) = (false, 0, 0);
        StaticsState.opened = false;
    }

    void OnPlayerLeft(RoomPlayer other) => Leave();

    /// <summary>In the middle of a match he has lost it. One that has not begun goes on with a bot.</summary>
    void Leave()
    {
        if (IsBot) return;
        playerLeft = true;
        if (isAsking) tweenAskPlayAgain.Close();
        if (Result is not null) return;
        Instance.StopWholeTickers();
        if (Match.HasBegun)
        {
            Instance.tweenOppDisconnectedPanel.Open();
            Instance.NextState(StateInfo.End);
            return;
        }
        Rooms.Leave();
        QuizPlayerDataSo.CreateBot();
        BeginAnew();
    }

    protected override void OnCreated()
    {
        Instance.allAnims.AddRange([tweenEndpanel, tweenAskPlayAgain]);
        SafeDateTime.UpdateTime();
        GameMissionManager.Instance.gameMissionQuizTracker = Object.Add(new GameMissionQuizTracker());
        if (Room is not { } room) return;
        room.On(QuizEvents.Invite, OnInviteRequestArrivedEvent);
        room.On(QuizEvents.InviteReply, OnInviteReply);
        room.PlayerLeft += OnPlayerLeft;
    }

    protected override void OnFrame()
    {
        if (Match.WasBrokenOff && !playerLeft) Leave();
        if (IsCurrent && Result is null && Match.Result is { } other) OnEndDataArrivedEvent(other.Right, other.Average);
    }

    /// <summary>Not before: whoever leaves would see the same result once more, and be paid for it.</summary>
    protected override void OnDestroyed() => Reset();
}
