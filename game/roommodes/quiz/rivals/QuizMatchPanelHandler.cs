using Quarv.Engine;

namespace Quarv;

/// <summary>Two cards: the player, and whoever sits down opposite him. When nobody does, a bot comes.</summary>
public sealed class QuizMatchPanelHandler : Component
{
    const float Starts = 3, BetweenFaces = 0.1f;
    const int DuelSeconds = 5;

    TimeCounter? counter;
    bool readyToStart, isDuel;

    /// <summary>Exclusive: a bot comes after two or three seconds.</summary>
    public int botMatchingSecondsDuration { get; init; } = 4;

    public Opening mainTween { get; } = new(false);
    public Opening matchStarting { get; } = new(false) { FromZoom = 1.3f };
    public QuizRematcher qrm { get; } = new();

    /// <summary>Nobody sits there yet.</summary>
    public bool IsSearching => mainTween.IsOpen && !readyToStart;
    public bool IsOpen => mainTween.IsOpen;

    /// <summary>The face that flickers past, while nobody sits there.</summary>
    public string tempIcon { get; private set; } = "0";

    /// <summary>Seconds until a duel begins; 0 for a match.</summary>
    public int timerText { get; private set; }

    /// <summary>The player has gone back.</summary>
    public Signal Left = new();

    static CurrentGameInfo info => CurrentGameInfo.Instance!;

    public void SearchMatching()
    {
        Stop();
        QuizPlayerDataSo.playerData = QPlayerData.Me;
        mainTween.Open();
        Run(SwapIcons);
    }

    async Routine SwapIcons()
    {
        while (!readyToStart)
        {
            tempIcon = $"{Random.Shared.Next(Math.Max(1, ResourceHandler.IconCount))}";
            await Wait.RealSeconds(BetweenFaces);
        }
    }

    public void ActivateCounter()
    {
        counter = new(TimeSpan.FromSeconds(Random.Shared.Next(2, botMatchingSecondsDuration)));
        Run(counter.StartCounter(StartWithBot));
    }

    public void StartWithBot()
    {
        if (!mainTween.IsOpen) return;
        Log.Info("STARTING WITH BOT");
        if (Rooms.Inside) Rooms.Leave();
        QuizPlayerDataSo.CreateBot();
        Begin(false);
    }

    public void OnPlayerFound(RoomPlayer other)
    {
        (QuizPlayerDataSo.isBot, QuizPlayerDataSo.opponentsData) = (false, QPlayerData.Of(other));
        Begin(true);
    }

    /// <summary>Whoever is left alone before the start gets a bot; a friend who was asked can't be replaced.</summary>
    public void OnPlayerLeft()
    {
        if (!mainTween.IsOpen || !readyToStart || QuizPlayerDataSo.isBot) return;
        if (isDuel) Back();
        else StartWithBot();
    }

    void Begin(bool isPlayer)
    {
        counter?.StopCounter();
        StopRoutines();
        readyToStart = true;
        Run(WaitingForReadyToStart(isPlayer));
    }

    async Routine WaitingForReadyToStart(bool isPlayer)
    {
        matchStarting.Open();
        info.PlaySound(new("QVSoundDriftSound"));
        await Wait.RealSeconds(Starts);
        qrm.StartMatch(isPlayer);
        if (QuizRematcher.inQuiz) Close();
    }

    /// <summary>Both friends are in the room.</summary>
    public void StartDuelProcess_OnEvent()
    {
        if (RoomSession.Current is not { } client || client.Players.Find(player => player != client.Me) is not { } friend) return;
        Stop();
        QuizPlayerDataSo.playerData = QPlayerData.Me;
        (QuizPlayerDataSo.isBot, QuizPlayerDataSo.opponentsData, isDuel, readyToStart) = (false, QPlayerData.Of(friend), true, true);
        mainTween.Open();
        Run(CountDuel);
    }

    async Routine CountDuel()
    {
        for (timerText = DuelSeconds; timerText > 0; timerText--)
        {
            info.PlaySound(new("QVSoundDriftSound"));
            await Wait.RealSeconds(1);
        }
        qrm.StartMatch(true);
    }

    /// <summary>Ends a search, and also a start that is under way.</summary>
    public void Back()
    {
        Close();
        Left.Raise();
        if (Rooms.Inside) Rooms.Leave();
    }

    void Close()
    {
        Stop();
        mainTween.Close();
    }

    void Stop()
    {
        counter?.StopCounter();
        StopRoutines();
        matchStarting.Close();
        (readyToStart, isDuel, timerText) = (false, false, 0);
    }

    protected override void OnCreated() => Object.Add(qrm);
}
