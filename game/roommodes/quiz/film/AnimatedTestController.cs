using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>
/// Up to five watch a film that stops. Whoever says wrongly how it goes on is out; the next film comes when all others have seen the end of
/// theirs. The master of the room shows it, and whoever is alone is his own master.
/// </summary>
public sealed class AnimatedTestController : Component
{
    const float Limit = 15;

    /// <summary>Longer than any film with its end: who is silent for so long is not there.</summary>
    const float Patience = 45;

    readonly HashSet<int> waiting = [], silent = [];
    RoomView? view;
    double shown;

    /// <summary>In the order in which they are shown.</summary>
    public IReadOnlyList<AnimatedQuestion> Questions { get; init; } = [];
    public AnimatedQuestion? SelectedQuestion { get; private set; }

    /// <summary>The number of the film that runs, from 1.</summary>
    public int QuestionProgress { get; private set; }

    /// <summary>Seconds into the film, or into the way that was chosen.</summary>
    public float FilmTime { get; private set; }

    /// <summary>How it goes on now, or -1 before the answer.</summary>
    public int Chosen { get; private set; } = -1;

    /// <summary>Where each way stands among the buttons.</summary>
    public int[] Order { get; private set; } = [0, 1, 2, 3];

    /// <summary>The film stands still, and the player may answer.</summary>
    public bool QuestionInProgress { get; private set; }
    public float TimeLimit { get; private set; } = Limit;
    public bool CorrectAnswer { get; private set; }
    public bool Eliminated { get; private set; }
    public bool HasWon { get; private set; }

    /// <summary>The place of whoever is out: how many were left.</summary>
    public int MyStanding { get; private set; }

    /// <summary>Seen to its end, and the others are not through.</summary>
    public bool WaitingForNextQuestion { get; private set; }

    static RoomClient Client => RoomSession.Instance.Client;
    static bool MayShow => !Rooms.Inside || Rooms.IsMaster;

    public bool HasBegun => QuestionProgress > 0;

    /// <summary>The master's button, for the first one. Nobody comes in after it.</summary>
    public void SendQuestion()
    {
        if (HasBegun || !MayShow) return;
        if (Rooms.Inside) Client.SetOptions(open: false, visible: false, Client.Options.Size);
        BroadcastQuestion(1);
    }

    public void BroadcastQuestion(int SQuestion)
    {
        waiting.Clear();
        if (Rooms.Inside) view?.Call(SceneCalls.QuizQuestion, SQuestion);
        else Play(SQuestion);
    }

    void Play(int number)
    {
        if (Eliminated || number < 1 || number > Questions.Count) return;
        (SelectedQuestion, QuestionProgress, Chosen, FilmTime, shown) = (Questions[number - 1], number, -1, 0, Clock.RealTime);
        (QuestionInProgress, WaitingForNextQuestion, CorrectAnswer, TimeLimit) = (false, false, false, Limit);
        int[] order = [0, 1, 2, 3];
        order.Shuffle();
        Order = order;
    }

    /// <summary>0 is the right way; the buttons are mixed.</summary>
    public void OnClick_Button(int index)
    {
        if (!QuestionInProgress) return;
        (QuestionInProgress, Chosen, FilmTime, CorrectAnswer) = (false, index, 0, index == 0);
        if (!CorrectAnswer) Lose();
    }

    void Lose()
    {
        MyStanding = Rooms.Inside ? Client.Players.Count : 1;
        Eliminated = true;
        Log.Info($"Im {MyStanding} in the leaderboard");
        // The others go on without him; he still sees what comes of it.
        if (Rooms.Inside) Rooms.Leave();
    }

    void TimesUp()
    {
        QuestionInProgress = false;
        Lose();
    }

    void ReadyForNextQuestion()
    {
        WaitingForNextQuestion = true;
        if (QuestionProgress == Questions.Count) HasWon = true;
        else if (!Rooms.Inside) BroadcastQuestion(QuestionProgress + 1);
        else if (Rooms.IsMaster) waiting.Add(Client.Me!.Actor);
        else view?.Call(SceneCalls.QuizNext);
    }

    protected override void OnFrame()
    {
        if (SelectedQuestion is not { } film) return;
        FilmTime += Clock.RealDelta;
        if (Chosen >= 0)
        {
            var way = film.Way(Chosen);
            if (CorrectAnswer && !WaitingForNextQuestion && FilmTime >= way.endTime - way.startTime) ReadyForNextQuestion();
        }
        else if (!QuestionInProgress && !Eliminated) QuestionInProgress = FilmTime >= film.question.endTime;
        else if (QuestionInProgress && (TimeLimit -= Clock.RealDelta) <= 0) TimesUp();
        if (Rooms.IsMaster && !HasWon) LeadOn();
    }

    void LeadOn()
    {
        silent.ExceptWith(waiting);
        var missing = Client.Players.FindAll(player => !waiting.Contains(player.Actor) && !silent.Contains(player.Actor));
        if (missing.Count == 0) BroadcastQuestion(QuestionProgress + 1);
        // They may come back, but nobody waits for them any more.
        else if (Clock.RealTime - shown > Patience) silent.UnionWith(missing.Where(player => player != Client.Me).Select(player => player.Actor));
    }

    void OnJoined(bool created)
    {
        view = Client.SceneView(ViewIds.Film);
        view.On(SceneCalls.QuizQuestion, (_, content) =>
        {
            if (content is [int number]) Play(number);
        });
        view.On(SceneCalls.QuizNext, (player, _) => waiting.Add(player.Actor));
    }

    /// <summary>What was told to the last master is told to the new one.</summary>
    void OnMasterChanged(RoomPlayer master)
    {
        waiting.Clear();
        if (WaitingForNextQuestion && !HasWon) ReadyForNextQuestion();
    }

    /// <summary>Sent away, or the connection is lost, in the middle of it.</summary>
    void OnLeft(bool wanted)
    {
        if (!wanted && HasBegun && !HasWon) Eliminated = true;
    }

    void OnDisconnected(string why) => OnLeft(false);

    protected override void OnCreated()
    {
        Client.Joined += OnJoined;
        Client.MasterChanged += OnMasterChanged;
        Client.Left += OnLeft;
        Client.Disconnected += OnDisconnected;
    }
}
