using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

public enum MapVote { None, Offer, Poll, Leaving }

/// <summary>A city at an hour of the day; those that have a scene for each hour need no <paramref name="Night"/>.</summary>
public readonly record struct Destination(Weather Map, bool Night = false)
{
    public static implicit operator Destination(Weather map) => new(map);
}

/// <summary>Why all stay where they are.</summary>
public enum StayReason { Refused, Undecided, Kept }

/// <summary>
/// All of a shared city go to another map together: one proposes it, everybody agrees, and more than half choose the same one. The master counts.
/// </summary>
public sealed class MapChanger : SingletonBehaviour<MapChanger>
{
    public const float OfferSeconds = 20, PollSeconds = 15;
    const float BeforeDeparture = 2, MasterWaits = 1, BetweenChanges = 30;
    const string Offered = "MapChangeOfferVoters", Polled = "MapVoting";

    /// <summary>Nobody is led from city to city without a rest, whatever the master says.</summary>
    static (RoomPlayer? Guest, double Until) rest;

    Dictionary<string, bool> mapChangeOfferVoters = [];
    Dictionary<string, Destination> mapVoters = [];
    double ends;
    int hour;

    public MapVote State { get; private set; }

    /// <summary>Who wants to go.</summary>
    public string Proposer { get; private set; } = "";

    public float SecondsLeft => (float)Math.Max(0, ends - Clock.RealTime);
    public bool HasAnswered => mapChangeOfferVoters.ContainsKey(Me);
    public Destination? Chosen => mapVoters.TryGetValue(Me, out var map) ? map : null;
    public int Answers => mapChangeOfferVoters.Count;

    public Signal<StayReason> Stayed = new();

    static RoomClient Room => RoomSession.Instance.Client;
    static RoomView View => Room.SceneView(ViewIds.MapVote);
    static float Rest => rest.Guest == Room.Me ? (float)(rest.Until - Clock.RealTime) : 0;
    static float UntilDeparture => Math.Max(BeforeDeparture, Rest);
    /// <summary>The room means another place than this one, or another hour.</summary>
    bool IsElsewhere => RoomKeys.SceneOf(Room.Properties) != Scenes.Active.Name || Room.Properties.Get<int>(RoomKeys.DayNight) != hour;

    static string Me => Room.Me is { } me ? NumberOf(me) : "";

    /// <summary>As the service has proven it, whatever he says of himself.</summary>
    static string NumberOf(RoomPlayer player) => player.Get<string>("idnumber") ?? "";

    public int VotesFor(Destination map) => mapVoters.Values.Count(vote => vote == map);

    /// <summary>Whoever proposes it wants it.</summary>
    public void ProposeMapChange()
    {
        if (State != MapVote.None || Room.Properties.ContainsKey(Polled) || Room.Properties.ContainsKey(Offered))
        {
            Log.Info("There's already a proposal running!");
            return;
        }
        View.Call(SceneCalls.MapProposed);
        Answer(true);
    }

    public void Answer(bool yes) => View.Call(SceneCalls.MapAnswer, new Dictionary<string, object?> { ["Answer"] = yes, ["idnumber"] = Me });

    public void VoteForThisMap(Destination map)
    {
        if (Chosen != map) View.Call(SceneCalls.MapVote, new Dictionary<string, object?> { ["Map"] = (int)map.Map, ["Night"] = map.Night, ["idnumber"] = Me });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        hour = Room.Properties.Get<int>(RoomKeys.DayNight);
        View.On(SceneCalls.MapProposed, (sender, _) => OnStartMapChangeProposal(sender));
        View.On(SceneCalls.MapAnswer, (sender, content) =>
        {
            if (content is [Dictionary<string, object?> answer] && answer.GetValueOrDefault("Answer") is bool yes) OnVoteForApproveChange(sender, yes);
        });
        View.On(SceneCalls.MapRefused, (_, _) => ChangeOfferOnRefusal());
        View.On(SceneCalls.MapPoll, (_, _) => OnMapProposal());
        View.On(SceneCalls.MapPollTime, (_, _) => EndVotingByTime());
        View.On(SceneCalls.MapVote, (sender, content) =>
        {
            if (content is [Dictionary<string, object?> vote] && vote.GetValueOrDefault("Map") is int map) OnMapVote(sender, new((Weather)map, vote.GetValueOrDefault("Night") is true));
        });
        View.On(SceneCalls.KeepMap, (_, _) => KeepTheMap());
        View.On(SceneCalls.ChangeMap, (_, _) => TriggerMapChangeEvent());
        Room.RoomChanged += Follow;
        Room.PlayerLeft += Forget;
        Room.MasterChanged += _ => TakeOver();
    }

    /// <summary>His vote goes with him.</summary>
    void Forget(RoomPlayer gone)
    {
        if (mapChangeOfferVoters.Remove(NumberOf(gone)) | mapVoters.Remove(NumberOf(gone))) Write();
        Count();
    }

    /// <summary>Whoever comes while it runs takes part.</summary>
    protected override void OnStarted()
    {
        if (Room.Properties.Get<string>(Polled) is { } votes) (State, mapVoters) = (MapVote.Poll, Utils.FromOthers<Dictionary<string, Destination>>(votes) ?? []);
        else if (Room.Properties.Get<string>(Offered) is { } answers)
            (State, mapChangeOfferVoters) = (MapVote.Offer, Utils.FromOthers<Dictionary<string, bool>>(answers) ?? []);
        ends = Clock.RealTime + (State == MapVote.Poll ? PollSeconds : OfferSeconds);
        if (State != MapVote.None) TakeOver();
    }

    /// <summary>Of two who ask at once the first counts, and the other one has said yes to him.</summary>
    void OnStartMapChangeProposal(RoomPlayer sender)
    {
        if (State != MapVote.None) return;
        mapChangeOfferVoters.Clear();
        (State, Proposer, ends) = (MapVote.Offer, sender.Name, Clock.RealTime + OfferSeconds);
        Write();
    }

    void OnVoteForApproveChange(RoomPlayer sender, bool yes)
    {
        if (State != MapVote.Offer) return;
        mapChangeOfferVoters[NumberOf(sender)] = yes;
        Write();
        Count();
    }

    void CheckForMapChangeOffer()
    {
        if (mapChangeOfferVoters.ContainsValue(false)) Refuse();
        else if (Room.Players.TrueForAll(player => mapChangeOfferVoters.ContainsKey(NumberOf(player))))
        {
            View.Call(SceneCalls.MapPoll);
            OnMapProposal();
        }
    }

    /// <summary>What a master has decided holds for him at once: a late answer must not make him decide again.</summary>
    void Refuse()
    {
        View.Call(SceneCalls.MapRefused);
        ChangeOfferOnRefusal();
    }

    void ChangeOfferOnRefusal()
    {
        if (State == MapVote.Offer) Stay(StayReason.Refused);
    }

    void OnMapProposal()
    {
        if (State != MapVote.Offer) return;
        mapVoters.Clear();
        (State, ends) = (MapVote.Poll, Clock.RealTime + PollSeconds);
        Write();
        if (Rooms.IsMaster) View.Call(SceneCalls.MapPollTime);
    }

    void EndVotingByTime() => ends = Clock.RealTime + PollSeconds;

    void OnMapVote(RoomPlayer sender, Destination map)
    {
        if (State != MapVote.Poll || DropDownMapSelects.InfoOf(map.Map) is null || map.Night && !DayAndNightController.KnowsBoth(map.Map)) return;
        mapVoters[NumberOf(sender)] = map;
        Write();
        Count();
    }

    void CheckForMapChange()
    {
        if (mapVoters.Count == 0) return;
        var most = mapVoters.Values.GroupBy(map => map).MaxBy(votes => votes.Count())!;
        if (most.Count() <= Room.Players.Count / 2) return;
        if (most.Key == new Destination((Weather)Room.Properties.Get<int>(RoomKeys.Map), DayAndNightController.IsNight(Room.Properties)))
        {
            View.Call(SceneCalls.KeepMap);
            KeepTheMap();
            return;
        }
        State = MapVote.Leaving;
        Room.SetRoom(new() { [Polled] = null, [RoomKeys.Map] = (int)most.Key.Map, [RoomKeys.DayNight] = DayAndNightController.ValueOf(most.Key.Map, most.Key.Night) });
    }

    void KeepTheMap()
    {
        if (State == MapVote.Poll) Stay(StayReason.Kept);
    }

    void Stay(StayReason why)
    {
        State = MapVote.None;
        mapVoters.Clear();
        Write();
        Stayed.Raise(why);
    }

    /// <summary>The room's map is another one now.</summary>
    void Follow(IReadOnlyDictionary<string, object?> changed)
    {
        if (changed.ContainsKey(RoomKeys.Map) && IsElsewhere)
        {
            (State, ends) = (MapVote.Leaving, Clock.RealTime + UntilDeparture);
            TakeOver();
        }
        // Who came later does not know the time. The master has moved on before he hears himself.
        else if (!Rooms.IsMaster && (State == MapVote.Poll && IsGone(Polled) || State == MapVote.Offer && IsGone(Offered))) State = MapVote.None;
        bool IsGone(string what) => changed.TryGetValue(what, out object? value) && value is null;
    }

    /// <summary>Each master goes on with what he finds.</summary>
    void TakeOver()
    {
        if (!Rooms.IsMaster) return;
        if (State == MapVote.Leaving) AfterReal(UntilDeparture, () => View.Call(SceneCalls.ChangeMap, Room.Properties.Get<int>(RoomKeys.Map)));
        else
        {
            Write();
            Count();
        }
    }

    void Count()
    {
        if (!Rooms.IsMaster) return;
        if (State == MapVote.Offer) CheckForMapChangeOffer();
        else if (State == MapVote.Poll) CheckForMapChange();
    }

    /// <summary>For those who come later.</summary>
    void Write()
    {
        if (!Rooms.IsMaster) return;
        Room.SetRoom(new()
        {
            [Offered] = State == MapVote.Offer ? mapChangeOfferVoters.ToJson() : null,
            [Polled] = State == MapVote.Poll ? mapVoters.ToJson() : null,
        });
        Room.Flush();
    }

    /// <summary>What those say who are there first waits until all are.</summary>
    void TriggerMapChangeEvent()
    {
        if (!IsElsewhere) return;
        Cancel(TriggerMapChangeEvent);
        if (Rest > 0)
        {
            AfterReal(Rest, TriggerMapChangeEvent);
            return;
        }
        rest = (Room.Me, Clock.RealTime + BetweenChanges);
        bool leads = Rooms.IsMaster;
        Rooms.Paused = true;
        if (leads) AfterReal(MasterWaits, RStartGame.StartGame);
        else RStartGame.StartGame();
    }

    protected override void OnFrame()
    {
        if (SecondsLeft > 0 || State is MapVote.None or MapVote.Leaving) return;
        if (State == MapVote.Poll) Stay(StayReason.Undecided);
        else if (Rooms.IsMaster) Refuse();
    }
}
