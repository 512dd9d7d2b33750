using Quarv.Engine;
using Countdown = Quarv.Rounds.Countdown;

namespace Quarv;

public enum StateInfo { Start, Ingame, Midgame, RoundInfo, End, Statics }

/// <summary>Leads a match from state to state. The parts of its screen open and close by what the states decide.</summary>
public sealed class StateController : Component
{
    const float BetweenAnswers = 0.15f;

    public GameMode? Mode { get => field.Live(); private set; }
    public QuizMatch Match { get; private set; } = new(null, 0);
    public IReadOnlyList<State> States { get; }
    public State? CurrentState { get => field.Live(); private set; }
    public StateInfo currentState { get; private set; }

    public Opening tweenMyPp { get; } = new(false) { From = new(-260, 0) };
    public Opening tweenOtherPp { get; } = new(false) { From = new(260, 0) };
    public Opening tweenRoundText { get; } = new(false) { FromZoom = 1.5f };
    public Opening tweenQuestion { get; } = new(false) { From = new(0, -60) };
    public Opening[] tweenAnswers { get; } = [.. Enumerable.Range(0, 4).Select(_ => new Opening(false) { FromZoom = 0.85f })];
    public Opening tweenWaiting { get; } = new(false) { From = new(0, 30) };
    public Opening twOppCheck { get; } = new(false) { FromZoom = 0.4f };
    public Opening tweenEmotesPanel { get; } = new(false);
    public Opening tweenPlayerLeftPanel { get; } = new(false) { From = new(0, 60) };
    public Opening tweenOppDisconnectedPanel { get; } = new(false) { From = new(0, -40) };

    /// <summary>Closed together when a match begins. Other components add theirs.</summary>
    public List<Opening> allAnims { get; } = [];

    public Countdown ctdn { get; } = new();
    public QuizBotController bot { get; } = new();

    public StateController()
    {
        States = [new StartState(), new InGameState(), new MidGameState(), new RoundInfoState(), new EndState(), new StaticsState()];
        foreach (var state in States) state.Instance = this;
    }

    public static CurrentGameInfo Info => CurrentGameInfo.Instance!;

    public int roundCount => Mode?.roundCount ?? 0;

    public State GetState(StateInfo info) => States[(int)info];
    public T Get<T>() where T : State => States.OfType<T>().First();

    public void InitializeMode()
    {
        allAnims.AddRange([tweenMyPp, twOppCheck, tweenOtherPp, tweenRoundText, tweenQuestion, .. tweenAnswers, tweenWaiting, tweenEmotesPanel,
            tweenPlayerLeftPanel, tweenOppDisconnectedPanel]);
        Mode = Assets.Load<GameMode>(Rooms.Inside || QuizPlayerDataSo.isBot ? GameMode.Online : GameMode.Offline);
    }

    /// <summary>A new match, with whoever sits there now.</summary>
    public void NextState()
    {
        if (QuizPlayerDataSo.isBot) Meet(null);
        NextState(StateInfo.Start);
    }

    /// <summary>Listens from the first moment in a room: the other one may begin, and ask, a little earlier.</summary>
    void Meet(RoomClient? room)
    {
        Match.Dispose();
        Match = new(room, Assets.Load<GameMode>(GameMode.Online)?.roundCount ?? 0);
    }

    void OnJoined(bool created) => Meet(RoomSession.Current);

    public void NextState(StateInfo stInfo)
    {
        currentState = stInfo;
        CurrentState = GetState(stInfo);
        CurrentState.Action();
    }

    /// <summary>To a state that has done its work.</summary>
    public void Return(StateInfo stInfo) => (currentState, CurrentState) = (stInfo, GetState(stInfo));

    public void Reset()
    {
        foreach (var part in allAnims) part.Jump(false);
        Info.onStopAllSounds.Raise();
        (Info.totalXpReward, Info.totalPearlReward) = (0, 0);
        Info.onResetEmote.Raise();
    }

    public void OpenQuestion()
    {
        tweenQuestion.Open();
        ButtonAnims(true);
    }

    public void ButtonAnims(bool open)
    {
        StopRoutines(nameof(Answers));
        Run(Answers(open));
    }

    async Routine Answers(bool open)
    {
        foreach (var answer in tweenAnswers)
        {
            if (open) answer.Open();
            else answer.Close();
            await Wait.RealSeconds(BetweenAnswers);
        }
    }

    /// <summary>The match is broken off; what is shown of its end goes on.</summary>
    public void StopWholeTickers()
    {
        Info.onStopCountdown.Raise();
        StopRoutines();
        bot.StopRoutines();
        foreach (var state in States.Where(state => state is not StaticsState)) state.StopRoutines();
    }

    protected override void OnCreated()
    {
        Object.Add(ctdn);
        Object.Add(bot);
        foreach (var state in States) Object.Add(state);
        Meet(RoomSession.Current);
        RoomSession.Current?.Joined += OnJoined;
        Object.Add(new GameEventListener { Event = Info.onStartCountdown }).Response += ctdn.StartCountdown;
        Object.Add(new GameEventListener { Event = Info.onStopCountdown }).Response += ctdn.StopCountdown;
    }

    protected override void OnDestroyed() => Match.Dispose();
}

/// <summary>One step of a match.</summary>
public abstract class State : Component
{
    public StateController Instance { get; internal set; } = null!;

    protected static CurrentGameInfo info => StateController.Info;
    protected QuizMatch Match => Instance.Match;
    protected static bool IsBot => QuizPlayerDataSo.isBot;

    public bool IsCurrent => Instance.CurrentState == this;

    public abstract void Action();
}
