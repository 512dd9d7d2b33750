using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>The numbers travel; nobody has to hear of the last one but who is there.</summary>
public enum ChaseStep { None = -1, Waiting, Gathering, Chasing, Over }

public sealed class MultiplayerQuestGuiltyStep1Info
{
    public int questStepID;

    /// <summary>By the room's clock.</summary>
    public float nextQuestTime;
}

/// <summary>
/// Players of a city gather in an area and then keep close to a car that wants to lose them. The master moves it on from step to step, and
/// whoever becomes master goes on with what he finds.
/// </summary>
public sealed partial class MultiplayerQuestGuilty : SingletonBehaviour<MultiplayerQuestGuilty>
{
    public const float extraTime = 100, maxDistance = 50, maxFollowTime = 5;
    public const int Least = 2, Most = 6;

    /// <summary>Seconds after which the master speaks again, and after which a chase is over in any case.</summary>
    const float Hears = 2, Longest = 300, ResultStays = 10;

    double mayDecideFrom, began;

    public required ChaseQuest Quest { get; init; }

    /// <summary>What is seen of each area while it is open.</summary>
    public required IReadOnlyList<SceneObject> questArea { get; init; }

    /// <summary>Numbers of those who take part.</summary>
    public List<int> enteredPlayerID { get; } = [];

    public ChaseStep Step { get; private set; } = ChaseStep.None;
    public bool IsRunning => Step is ChaseStep.Waiting or ChaseStep.Gathering or ChaseStep.Chasing;

    /// <summary>When the step ends, by the room's clock.</summary>
    public double Ends { get; private set; }
    public float Left => (float)Math.Max(0, Ends - Room.Clock);
    public int areaID { get; private set; }

    /// <summary>Who has held out to the end, for a while after it.</summary>
    public IReadOnlyList<string>? Result { get; private set; }

    /// <summary>It ended before it began: too few had come.</summary>
    public bool FellThrough { get; private set; }

    static RoomClient Room => RoomSession.Instance.Client;
    static RoomView View => Room.SceneView(ViewIds.Chase);
    static int Me => Room.Me?.Actor ?? 0;

    protected override void OnCreated()
    {
        base.OnCreated();
        Show(null);
        if (RoomSession.Current is null) return;
        View.On(SceneCalls.Quest, (_, content) =>
        {
            if (content is [string json, int] && Utils.FromOthers<MultiplayerQuestGuiltyStep1Info>(json) is { } info) Wait(info.nextQuestTime);
        });
        View.On(SceneCalls.NextQuest, (_, content) => { if (content is [int step and >= 1 and <= 3]) Go((ChaseStep)step); });
        View.On(SceneCalls.QuestArea, (_, content) =>
        {
            if (content is [int area, float time] && area >= 0 && area < questArea.Count && float.IsFinite(time)) OpenQuestArea(area, time);
        });
        View.On(SceneCalls.QuestVisit, (sender, content) => { if (content is [int, bool entered]) Visit(sender.Actor, entered); });
        View.On(SceneCalls.QuestFailed, (sender, _) => Visit(sender.Actor, false));
        Room.PlayerLeft += gone => Visit(gone.Actor, false);
        MultiplayerQuestSystem.ConnectedPlayerEvent += Tell;
        Room.Spawned += Welcome;
    }

    protected override void OnDestroyed()
    {
        MultiplayerQuestSystem.ConnectedPlayerEvent -= Tell;
        RoomSession.Current?.Spawned -= Welcome;
        base.OnDestroyed();
    }

    /// <summary>The master tells a newcomer the step first, and then its time.</summary>
    void Tell(RoomPlayer newcomer)
    {
        if (Step == ChaseStep.Waiting) View.CallTo(newcomer, SceneCalls.Quest, StepData((float)Ends), 0);
        if (Step is ChaseStep.Gathering or ChaseStep.Chasing) View.CallTo(newcomer, SceneCalls.NextQuest, (int)Step);
        if (Step == ChaseStep.Gathering) View.CallTo(newcomer, SceneCalls.QuestArea, areaID, (float)Ends);
    }

    void Welcome(RoomView car, Vector3 place, Quaternion turned, object?[] content)
    {
        if (IsIn && car.Spawner is { } newcomer && newcomer != Room.Me) View.CallTo(newcomer, SceneCalls.QuestVisit, Me, true);
    }

    static string StepData(float time) => new MultiplayerQuestGuiltyStep1Info { nextQuestTime = time }.ToJson();

    /// <summary>The master calls the city.</summary>
    public void SendStepData(float ahead = extraTime) => View.Call(SceneCalls.Quest, StepData((float)Room.Clock + ahead), 0);

    void Wait(float time)
    {
        if (!float.IsFinite(time)) return;
        enteredPlayerID.Clear();
        (Step, Ends, Result, HasAnswered) = (ChaseStep.Waiting, time, null, false);
    }

    void Go(ChaseStep step)
    {
        if (Step == step) return;
        FellThrough = step == ChaseStep.Over && Step == ChaseStep.Gathering;
        (Step, began) = (step, Clock.Time);
        if (step != ChaseStep.Gathering) Show(null);
        if (step == ChaseStep.Chasing) BeginToFollow();
        if (step == ChaseStep.Over) End();
    }

    void OpenQuestArea(int area, float time)
    {
        (areaID, Ends) = (area, time);
        if (Step == ChaseStep.Gathering) Show(area);
    }

    void Show(int? area)
    {
        for (int i = 0; i < questArea.Count; i++) questArea[i].Active = i == area;
    }

    /// <summary>Everybody speaks for himself alone.</summary>
    void Visit(int player, bool entered)
    {
        enteredPlayerID.Remove(player);
        if (entered) enteredPlayerID.Add(player);
    }

    void End()
    {
        StopFollowing();
        // Perhaps another one leads by now.
        if (Car is { } car && Rooms.Owns(car.Object)) car.Object.Destroy();
        Result = [.. Room.Players.Where(player => enteredPlayerID.Contains(player.Actor)).Select(player => player.Name)];
        enteredPlayerID.Clear();
        After(ResultStays, Forget);
    }

    void Forget() => (Step, Result) = (ChaseStep.None, null);

    protected override void OnFrame()
    {
        if (!Rooms.Inside) return;
        KeepUp();
        if (Rooms.IsMaster && Clock.Time >= mayDecideFrom) Decide();
    }

    /// <summary>Nobody else could come.</summary>
    bool AreAllThere => Step == ChaseStep.Gathering && enteredPlayerID.Count >= Least && Room.Players.TrueForAll(player => enteredPlayerID.Contains(player.Actor));

    void Decide()
    {
        if (Step == ChaseStep.Chasing) Drive();
        else if (!IsRunning || Left > 0 && !AreAllThere) return;
        else if (Step == ChaseStep.Waiting)
        {
            Say(ChaseStep.Gathering);
            View.Call(SceneCalls.QuestArea, Random.Shared.Next(questArea.Count), (float)Room.Clock + extraTime);
        }
        else Say(enteredPlayerID.Count >= Least ? ChaseStep.Chasing : ChaseStep.Over);
    }

    void Say(ChaseStep step)
    {
        mayDecideFrom = Clock.Time + Hears;
        View.Call(SceneCalls.NextQuest, (int)step);
    }

    /// <summary>The car belongs to the master, and goes with him: the next one brings it where it was last seen.</summary>
    void Drive()
    {
        if (Car is not { } car)
        {
            mayDecideFrom = Clock.Time + Hears;
            NetworkManager.Bring(RoomProtocol.Fugitive, PlayerSpawner.OnWheels(seen ?? Quest.Start(areaID)));
        }
        else if (enteredPlayerID.Count == 0 || Quest.End.Holds(car.Object.Position) || Clock.Time - began > Longest)
            Say(ChaseStep.Over);
    }
}
