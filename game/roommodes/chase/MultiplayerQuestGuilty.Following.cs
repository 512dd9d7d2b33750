using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

public sealed partial class MultiplayerQuestGuilty
{
    /// <summary>Metres round a place within which another car leaves no room. One on the next place does.</summary>
    const float Free = 2.5f;

    Pose? seen;

    /// <summary>The car that all follow, in every game of the room.</summary>
    public MultiplayerQuestAICar? Car { get => field.Live(); set; }

    /// <param name="follower">View of a player's car.</param>
    public bool IsFollowed(SceneObject car, int follower) =>
        Step == ChaseStep.Chasing && Car?.Object == car && enteredPlayerID.Contains(ViewIds.ActorOf(follower));

    /// <summary>The player takes part.</summary>
    public bool IsIn => enteredPlayerID.Contains(Me);

    public bool isFollowAICar { get; private set; }

    /// <summary>Seconds that are left to him while he is too far behind.</summary>
    public float time { get; private set; } = maxFollowTime;

    /// <summary>Metres to the car.</summary>
    public float Away => Car is { } car && ThisPlayer.Position is { } here ? Vector3.Distance(car.Object.Position, here) : 0;

    /// <summary>He was asked whether he comes, and has said so.</summary>
    public bool HasAnswered { get; private set; }
    public bool IsAsked => Step == ChaseStep.Gathering && !HasAnswered && !IsIn && ThisPlayer.IsFree && !ThisPlayer.IsOut;

    QuestArea Area => Quest.Areas[areaID];

    public void Refuse() => HasAnswered = true;

    /// <summary>Each looks for a place from his own on: of two who come at the same moment neither sees the other there.</summary>
    IEnumerable<Pose> Places
    {
        get
        {
            int own = Room.Players.Count(player => player.Actor < Me) % Area.Slots.Count;
            return Area.Slots.Skip(own).Concat(Area.Slots.Take(own));
        }
    }

    /// <summary>Puts him onto a free place of the area. If there is none, he drives there.</summary>
    public void Join()
    {
        HasAnswered = true;
        if (!IsRunning || Step != ChaseStep.Gathering || ThisPlayer.Car is not { } car) return;
        if (Places.Cast<Pose?>().FirstOrDefault(slot => !Physics.InSphere(slot!.Value.Position + Vector3.UnitY, Free).Exists(part => part.Body is not null)) is not { } free) return;
        car.HoldAt(free);
        car.LetGo();
    }

    void KeepUp()
    {
        if (Car is { } car) seen = car.Object.WorldPose with { Position = car.Object.Position - VHC_CarControllerV3.RootHeight * Vector3.UnitY };
        if (Step == ChaseStep.Gathering) Measure();
        if (!isFollowAICar || Car is null) return;
        time = Away > maxDistance ? time - Clock.Delta : maxFollowTime;
        if (time > 0) return;
        StopFollowing();
        View.Call(SceneCalls.QuestFailed, Me);
    }

    void Measure()
    {
        bool isThere = !ThisPlayer.IsOut && ThisPlayer.Car is { } car && Area.Zone.Holds(car.Object.Position);
        if (isThere == IsIn || Clock.Time < saidUntil) return;
        saidUntil = Clock.Time + 1;
        View.Call(SceneCalls.QuestVisit, Me, isThere);
    }

    double saidUntil;

    void BeginToFollow()
    {
        seen = null;
        if (!IsIn) return;
        (isFollowAICar, time) = (true, maxFollowTime);
        ThisPlayer.Begin(new(this) { Goal = () => Car?.Object });
    }

    void StopFollowing()
    {
        isFollowAICar = false;
        ThisPlayer.End(this);
    }
}
