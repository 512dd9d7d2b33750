using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>One who has arrived, and seconds from the start until everybody heard of it.</summary>
public sealed record RaceArrival(RoomPlayer Player, float Seconds);

/// <summary>
/// The races through the streets of a shared city: who stops in a place waits there, and as soon as two do there is a last call for all.
/// Every game keeps the list of racers, but the master alone decides by it, and the next master goes on.
/// </summary>
public sealed partial class RacingSystem : SingletonBehaviour<RacingSystem>
{
    /// <summary>The room's property that holds from the last call to the end.</summary>
    public const string Running = "raceActive";

    public const float LastCall = 15, Counted = 3, Limit = 300;

    /// <summary>Seconds between two words of the master, so that he hears himself before he speaks again.</summary>
    const float Considers = 1;

    /// <summary>Seconds for which nobody hears again that somebody waits.</summary>
    const float Quiet = 90;

    /// <summary>Seconds for which the others wait for a racer who stands about, and metres that are no driving.</summary>
    const float Waits = 40, Stands = 20;

    /// <summary>Metres from the last ring within which a car is seen whose driver says that he is through: far ones are shown late.</summary>
    const float Near = 100;

    /// <summary>Metres a second that nobody drives.</summary>
    const float Fastest = 120;

    readonly List<RoomPlayer> racers = [];
    readonly Dictionary<RoomPlayer, (Vector3? Place, double Since)> seen = [];
    readonly List<RaceArrival> standings = [];
    double considered, toldFrom;

    public IReadOnlyList<RaceSpot> raceSpots { get; init; } = [];

    /// <summary>One of these routes is drawn for each race.</summary>
    public IReadOnlyList<RaceCheckpointSystem> levels { get; init; } = [];

    /// <summary>Holds the places, which are gone while a race runs.</summary>
    public SceneObject? Places { get => field.Live(); init; }

    /// <summary>Somebody waits for a second one, and the player has nothing else to do.</summary>
    public static Signal<RoomPlayer> SomebodyWaits = new();

    /// <summary>The player's race is over: how he has arrived, or nothing when it has ended before.</summary>
    public static Signal<RaceArrival?> Ended = new();

    public int randomLevelIndex { get; private set; }

    /// <summary>When all start, by the room's clock; none before the last call.</summary>
    public double? Start { get; private set; }

    public IReadOnlyList<RoomPlayer> Racers => racers;
    public IReadOnlyList<RaceArrival> Standings => standings;

    /// <summary>Seconds to the start; below zero it is over.</summary>
    public float Left => Start is { } start ? (float)(start - Room.Clock) : float.MaxValue;

    public bool last15Started => Start is not null && Left > Counted;

    /// <summary>From the countdown on nobody joins any more.</summary>
    public bool raceInProgress => Start is not null && Left <= Counted;

    /// <summary>Whether a player stands in his place, by his number in the room.</summary>
    public bool IsInPlace(int actor) => Left > 0 && racers.Exists(racer => racer.Actor == actor);

    /// <summary>Whoever came during a race may not know when it began.</summary>
    bool IsOpen => !raceInProgress && (Start is not null || !Room.Properties.Get<bool>(Running));

    static RoomClient Room => RoomSession.Instance.Client;
    static RoomView View => Room.SceneView(ViewIds.StreetRace);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (RoomSession.Current is null) return;
        View.On(SceneCalls.ReserveSpot, (sender, content) => { if (content is [int spot]) Reserve(sender, spot); });
        View.On(SceneCalls.Register, (sender, content) => { if (content is [bool joins]) Register(sender, joins); });
        View.On(SceneCalls.LastSeconds, (_, content) =>
        {
            if (content is [int route, float start] && route >= 0 && route < levels.Count && float.IsFinite(start)) Call(route, start);
        });
        View.On(SceneCalls.TooFew, (_, _) => Withdraw());
        View.On(SceneCalls.Standing, (sender, _) =>
        {
            if (sender == Room.Me || IsThere(sender)) AddToStandings(sender);
        });
        View.On(SceneCalls.FinishRace, (_, _) => FinishRace());
        View.On(SceneCalls.FreeSpots, (_, _) => FreeSpots());
        Room.PlayerLeft += gone => Register(gone, false);
        Room.Spawned += Welcome;
    }

    protected override void OnStarted()
    {
        // Nobody races in a city that has just opened.
        if (Rooms.IsMaster) SetRunning(false);
    }

    protected override void OnDestroyed()
    {
        RoomSession.Current?.Spawned -= Welcome;
        base.OnDestroyed();
    }

    /// <summary>Whoever comes later has heard nothing: each tells him of himself, and the master of the race.</summary>
    void Welcome(RoomView car, Vector3 place, Quaternion turned, object?[] content)
    {
        if (car.Spawner is not { } newcomer || newcomer == Room.Me) return;
        if (Rooms.IsMaster && Start is { } start) View.CallTo(newcomer, SceneCalls.LastSeconds, randomLevelIndex, (float)start);
        if (!racer) return;
        if (raceSpots.FirstOrDefault(spot => spot.Taken == Room.Me) is { } own) View.CallTo(newcomer, SceneCalls.ReserveSpot, own.spotID);
        View.CallTo(newcomer, SceneCalls.Register, true);
    }

    static void SetRunning(bool runs)
    {
        Room.SetRoom(new() { [Running] = runs });
        Room.Flush();
    }

    /// <summary>Of two who stop there at once, all hear the same one first.</summary>
    void Reserve(RoomPlayer sender, int spot)
    {
        if (raceSpots.ElementAtOrDefault(spot) is not { } place) return;
        if (sender == Room.Me && !IsReady)
        {
            // He has begun something else meanwhile, and the others believe that the place is his.
            if (!racer) View.Call(SceneCalls.Register, false);
            return;
        }
        if (place.spotTaken)
        {
            if (sender == Room.Me) AskForLast();
            return;
        }
        foreach (var before in raceSpots)
            if (before.Taken == sender) before.Taken = null;
        place.Taken = sender;
        if (sender == Room.Me) RegisterToRace(place);
    }

    void Register(RoomPlayer sender, bool joins)
    {
        racers.Remove(sender);
        // He has his place before he says so.
        if (joins && raceSpots.Any(spot => spot.Taken == sender))
        {
            racers.Add(sender);
            if (racers.Count > 1 || !playerCanTakeSpot || Clock.RealTime < toldFrom) return;
            toldFrom = Clock.RealTime + Quiet;
            SomebodyWaits.Raise(sender);
        }
        else
            foreach (var spot in raceSpots)
                if (spot.Taken == sender) spot.Taken = null;
    }

    void Call(int route, double start)
    {
        if (Start == start) return;
        (randomLevelIndex, Start, teleportUsed) = (route, start, false);
        standings.Clear();
        seen.Clear();
    }

    /// <summary>Whoever is left waits on in his place.</summary>
    void Withdraw()
    {
        if (raceInProgress && racer) CancelRace();
        Start = null;
    }

    bool IsThere(RoomPlayer sender)
    {
        var last = levels[randomLevelIndex].raceCheckpoints[^1].Object.Position;
        return -Left >= Shortest && Players.CarOf(sender.Actor) is { } car && Vector3.Distance(car.Position, last) < Near;
    }

    /// <summary>Seconds in which nobody comes through all rings.</summary>
    public float Shortest
    {
        get
        {
            var rings = levels[randomLevelIndex].raceCheckpoints;
            return rings.Zip(rings.Skip(1), (a, b) => Vector3.Distance(a.Object.Position, b.Object.Position)).Sum() / Fastest;
        }
    }

    /// <summary>Who never drives off, or has no car at all, doesn't keep the places closed. Who drives on is waited for again.</summary>
    bool IsIdle(RoomPlayer racer)
    {
        var place = Players.CarOf(racer.Actor)?.Position;
        if (!seen.TryGetValue(racer, out var last) || place is { } now && !(last.Place is { } before && Vector3.Distance(now, before) < Stands))
            seen[racer] = last = (place, Clock.RealTime);
        return Clock.RealTime - last.Since > Waits;
    }

    void AddToStandings(RoomPlayer sender)
    {
        if (Start is null || standings.Exists(arrival => arrival.Player == sender)) return;
        RaceArrival arrival = new(sender, -Left);
        standings.Add(arrival);
        racers.Remove(sender);
        Cancel(ResetStandings);
        if (sender == Room.Me) Ended.Raise(arrival);
    }

    void FinishRace()
    {
        Start = null;
        racers.Clear();
        if (racer)
        {
            EndForMe();
            Ended.Raise(null);
        }
        After(BoardStays, ResetStandings);
    }

    void FreeSpots()
    {
        foreach (var spot in raceSpots) spot.Taken = null;
    }

    public void ResetStandings()
    {
        standings.Clear();
        HasRaced = false;
    }

    protected override void OnFrame()
    {
        if (!Rooms.Inside) return;
        Places?.Active = IsOpen;
        KeepUp();
        if (Rooms.IsMaster && Clock.RealTime - considered >= Considers) Consider();
    }

    void Consider()
    {
        considered = Clock.RealTime;
        if (Start is null)
        {
            if (racers.Count >= 2)
            {
                View.Call(SceneCalls.LastSeconds, Random.Shared.Next(levels.Count), (float)(Room.Clock + LastCall + Counted));
                SetRunning(true);
            }
            else if (Room.Properties.Get<bool>(Running)) SetRunning(false);
        }
        else if (Left > 0 && racers.Count < 2)
        {
            View.Call(SceneCalls.TooFew);
            SetRunning(false);
        }
        // All are looked at, so that each has his own time.
        else if (Left <= 0 && racers.Count(IsIdle) == racers.Count || Left < -Limit)
        {
            View.Call(SceneCalls.FinishRace);
            View.Call(SceneCalls.FreeSpots);
            SetRunning(false);
        }
    }
}
