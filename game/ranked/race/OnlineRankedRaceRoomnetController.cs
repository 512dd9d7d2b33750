using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>
/// A rival who is a player. The master leads: when both cars stand there, both see the film; when he has seen it, both start. Who is first the
/// room decides, since all hear its events in the same order.
/// </summary>
public sealed class OnlineRankedRaceRoomnetController : RankedRival
{
    const int MostPoints = 99_999, IdLength = 36;

    /// <summary>The part of the course that one must have seen of him before one believes that he is there.</summary>
    const float Seen = 0.8f;

    /// <summary>Metres a second that no car exceeds, and seconds of a drive that a bad line swallows at once.</summary>
    const float Fastest = 150, Swallowed = 5;

    /// <summary>Metres that he was seen to drive, and that he may have driven since.</summary>
    float driven, unseen;

    Vector3? last;

    string guidID = "";
    RoomPlayer? other;

    /// <summary>What the master waits for, what this player still has to answer, and what he has answered: each once.</summary>
    OnlineRankedRacePlayerState said, asked, answered;

    static RoomClient Room => RoomSession.Instance.Client;

    public override float Patience => 60;

    /// <summary>A line that stood still just then gives nobody a lead.</summary>
    public override float Late => MathF.Min((float)Room.Trip / 2, 0.3f);

    protected override void OnCreated()
    {
        Room.On(RankedEvents.ReadyMaster, (_, content) =>
        {
            if (StateIn(content) is { } state && state > answered) asked = state;
        });
        Room.On(RankedEvents.ReadyOther, (_, content) =>
        {
            if (!Rooms.IsMaster || StateIn(content) is not { } state || state != said || state == answered) return;
            answered = state;
            Room.Raise(RankedEvents.Start, (int)state);
        });
        Room.On(RankedEvents.Start, (_, content) => RaceStart(content));
        Room.On(RankedEvents.Finish, GetUpdatePlayerInfoEvent);
        Room.On(RankedEvents.GuidID, (_, content) =>
        {
            if (content is [string { Length: IdLength } id]) guidID = id;
        });
        Room.PlayerLeft += gone =>
        {
            if (other is null || gone == other) Show.FinishRaceDisconnect();
        };
    }

    static OnlineRankedRacePlayerState? StateIn(object?[] content) =>
        content is [string, int state and ((int)OnlineRankedRacePlayerState.Waiting or (int)OnlineRankedRacePlayerState.Ready)] ? (OnlineRankedRacePlayerState)state : null;

    protected override void OnStarted()
    {
        other = Room.Players.Find(player => player != Room.Me);
        if (other is null)
        {
            Show.FinishRaceDisconnect();
            return;
        }
        Info = new(other.Name, ParkMeetingPData.IconOf(other.Get<string>("Icon") ?? ""), Math.Clamp(other.Get<int>("RankPoint"), 0, MostPoints), other.Get<string>("Idnumber") ?? "-1",
            IsPlaced: other.Get<string>("League") != "");
        var start = Room.Me!.Properties.GetValueOrDefault("Masterclient") as bool? ?? Room.IsMaster ? Race.Race.First : Race.Race.Second;
        string car = Assets.Has<Template>(Database.Instance.CurrentCar) ? Database.Instance.CurrentCar : Database.StarterCar;
        var mine = NetworkManager.Bring(car, PlayerSpawner.OnWheels(start));
        NetworkManager.Instance?.localCr = mine;
        Race.Take(mine, start);
    }

    protected override void OnFrame()
    {
        if (Show.Phase == RankedPhase.Over || Race.Car is not { } mine) return;
        Car ??= Players.All.Find(player => player.playerObj is { } car && car != mine.Object)?.playerObj?.Get<VHC_CarControllerV3>();
        if (Car is null) return;
        if (Rooms.IsMaster && said == OnlineRankedRacePlayerState.Default) Tell(OnlineRankedRacePlayerState.Waiting);
        if (Rooms.IsMaster || asked == OnlineRankedRacePlayerState.Default) return;
        Room.Raise(RankedEvents.ReadyOther, Room.Me!.Name, (int)asked);
        (answered, asked) = (asked, OnlineRankedRacePlayerState.Default);
    }

    protected override void OnStep()
    {
        if (!Race.IsDriving || Car is not { } his) return;
        var here = his.Object.Position;
        unseen = MathF.Min(unseen + Fastest * Clock.Step, Fastest * Swallowed);
        float moved = MathF.Min(Vector3.Distance(last ?? here, here), unseen);
        (driven, unseen, last) = (driven + moved, unseen - moved, here);
    }

    /// <summary>A jump is no drive. Nobody's way is shorter than straight from gate to gate.</summary>
    bool HasDriven()
    {
        var (race, way, from) = (Race.Race, 0f, Race.Race.First.Position);
        foreach (var gate in race.Checkpoints.Append(race.Finish)) (way, from) = (way + Vector3.Distance(from, gate.Pose.Position), gate.Pose.Position);
        return Race.HisDone > Seen && driven > Seen * way;
    }

    void Tell(OnlineRankedRacePlayerState state)
    {
        said = state;
        Room.Raise(RankedEvents.ReadyMaster, Room.Me!.Name, (int)state);
    }

    public override void Ready()
    {
        if (Rooms.IsMaster) Tell(OnlineRankedRacePlayerState.Ready);
    }

    static void RaceStart(object?[] content)
    {
        if (content is [(int)OnlineRankedRacePlayerState.Waiting]) Show.StartAnimation();
        else if (content is [(int)OnlineRankedRacePlayerState.Ready]) Show.StartRace();
    }

    public override void Counted()
    {
        Room.Raise(RankedEvents.Begun);
        if (!Rooms.IsMaster) return;
        guidID = Guid.NewGuid().ToString();
        Room.Raise(RankedEvents.GuidID, guidID);
    }

    public override void Arrive() => Say(OnlineRankedRacePlayerState.Finish);
    public override void TimeOut() => Say(OnlineRankedRacePlayerState.TimeOut);

    static void Say(OnlineRankedRacePlayerState state) => Room.Raise(RankedEvents.Finish, Room.Me!.Name, (int)state);

    /// <summary>The first one at the finish has won. A clock counts for its own player alone.</summary>
    void GetUpdatePlayerInfoEvent(RoomPlayer sender, object?[] content)
    {
        if (content is [string, (int)OnlineRankedRacePlayerState.Finish] && (sender == Room.Me || HasDriven())) Show.FinishRace(sender == Room.Me);
        else if (content is [string, (int)OnlineRankedRacePlayerState.TimeOut] && sender == Room.Me && Show.Phase != RankedPhase.Over)
        {
            Show.FinishRaceTimeOut();
            _ = RankedReport.SendOpen(guidID, Info?.playerIDNumber ?? "");
        }
    }

    public override Task<bool> Report(bool hasWon) => RankedReport.Send(guidID, Info?.playerIDNumber ?? "", hasWon);
}
