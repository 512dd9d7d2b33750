using System.Numerics;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

public enum ArenaPhase { Waiting, Countdown, Rounds, Over }

/// <summary>
/// A match on the platform: five rings, each smaller than the last, and whoever is not in one when its time is up is out. The master starts it,
/// and the next master goes on if he leaves; all else each game says of its own car.
/// </summary>
public sealed class OnlineBattleRoyaleSystem : SingletonBehaviour<OnlineBattleRoyaleSystem>
{
    public const float WaitsFor = MatchmakingSystem.Arrives, Counted = 3;
    public const int Rounds = 5;

    /// <summary>Seconds from the start to the end of each round.</summary>
    public static readonly IReadOnlyList<int> timeIncTemp = [45, 85, 120, 150, 175];

    const float Below = 2.5f, Answers = 3, Hears = 2, Sinks = 4, Vanishes = 1.2f;

    /// <summary>Metres that a car may be from where it is seen, and seconds that two clocks may differ.</summary>
    const float Astray = 5, Early = 0.5f;

    /// <summary>Seconds that the countdown may be on its way. Otherwise rounds could be over before they begin.</summary>
    const float Travels = 10;

    /// <summary>Seconds by which those who have driven are out after those who let their cars stand, also when the clocks or the lines differ.</summary>
    const float Yields = 1;

    /// <summary>Seconds in which others see what a car has just done, and for which a match waits for a master who says nothing.</summary>
    const float Late = 0.5f, Silent = 40;

    /// <summary>When each player last said that he is in.</summary>
    readonly Dictionary<int, double> stays = [];

    double counts, counted, mayDecideFrom, ended;
    int said = -1;

    /// <summary>Metres that the player has driven in it.</summary>
    float driven;
    bool hasFallen, isClosed;

    public required IReadOnlyList<Vector3> Centres { get; init; }
    public required IReadOnlyList<Pose> positions { get; init; }

    /// <summary>Height of the deck.</summary>
    public required float Deck { get; init; }

    public ArenaPhase Phase { get; private set; }
    public OBRMatch? Match { get; private set; }
    public OBRResultManager? Result { get; private set; }

    /// <summary>By the room's clock.</summary>
    public double Start { get; set; }

    /// <summary>Since when he waits for the others, in real time.</summary>
    public double Stood { get; set; }

    /// <summary>Somebody is out.</summary>
    public Signal<OBRPlayerInfo> PlayerInfoEvent = new();

    /// <summary>The next ring lights up.</summary>
    public Signal<int> NextRound = new();

    public int roundCount { get; private set; }
    public Vector3 Centre => Centres[Order[roundCount]] with { Y = Deck };
    public float Radius => Arena.Radii[roundCount];

    /// <summary>Seconds that are left of the round.</summary>
    public float timer => Phase == ArenaPhase.Rounds ? (float)Math.Max(0, Start + timeIncTemp[roundCount] - Room.Clock) : 0;
    public float Whole => timeIncTemp[roundCount] - (roundCount == 0 ? 0 : timeIncTemp[roundCount - 1]);

    /// <summary>Seconds to the start; below zero those since then.</summary>
    public float? UntilStart => Phase switch
    {
        ArenaPhase.Countdown => (float)Math.Max(0.01, counts + Counted - Clock.RealTime), ArenaPhase.Rounds => (float)(Start - Room.Clock), _ => null,
    };

    public float WaitsStill => (float)Math.Max(0, Stood + WaitsFor - Clock.RealTime);

    public OBRPlayerInfo? Me => Room.Me is { } me ? Match?.Find(me.Actor) : null;
    public bool IsIn => Phase == ArenaPhase.Rounds && Me is { IsIn: true };

    /// <summary>Metres from the middle of the ring.</summary>
    public float Away => ThisPlayer.Car is { } car ? Vector3.Distance(car.Object.Position with { Y = Deck }, Centre) : float.MaxValue;

    static RoomClient Room => RoomSession.Instance.Client;

    /// <summary>As the room has drawn them; what is missing or makes no sense gives way to the first ones.</summary>
    int[] Order => field ??= Utils.FromOthers<int[]>(Room.Properties.Get<string>("OBRLevelOrder")) is { Length: >= Rounds } told
        && told.All(place => place >= 0 && place < Centres.Count) ? told : [.. Enumerable.Range(0, Rounds)];

    /// <summary>As the queue has put them together, or in the order in which they came.</summary>
    public static int PlaceOf(RoomPlayer player) => player.Get<int>("teamSpawnIndexInfo") is > 0 and <= 4 and var told ? told - 1
        : Math.Max(0, Room.Players.OrderBy(other => other.Actor).ToList().IndexOf(player));

    public static int TeamOf(RoomPlayer player) => PlaceOf(player) < 2 ? 1 : 2;

    /// <summary>A match needs two: friends whose rivals have not come would win by themselves.</summary>
    static int SidesOf(IEnumerable<RoomPlayer> players) => players.Select(player => OBRManager.isTeamMatch ? TeamOf(player) : player.Actor).Distinct().Count();

    static int Sides => SidesOf(Room.Players.Where(player => Players.CarOf(player.Actor) is not null));

    protected override void OnCreated()
    {
        base.OnCreated();
        Stood = Clock.RealTime;
        if (RoomSession.Current is null) return;
        Room.On(ArenaEvents.GameStart, (_, content) => { if (content is [string drivers] && Utils.FromOthers<int[]>(drivers) is { } numbers) StartGame(numbers); });
        Room.On(ArenaEvents.StartGameTime, (_, content) => { if (content is [double time] && double.IsFinite(time)) StartGameTime(time); });
        Room.On(ArenaEvents.TimeOut, (sender, content) =>
        {
            if (content is not [string, bool isIn, int state]) return;
            if (isIn) stays[sender.Actor] = Room.Clock;
            else Out(sender, state == (int)OBRGameStatus.Finish ? OBRGameStatus.Finish : OBRGameStatus.TimeOut);
        });
        Room.On(ArenaEvents.DistanceInfo, (sender, content) => { if (content is [float distance, int] && Fits(sender, distance)) Match?.Tell(sender.Actor, distance); });
        Room.On(ArenaEvents.Close, (_, _) =>
        {
            isClosed = Phase == ArenaPhase.Rounds;
            // What comes after it counts in no game, however late this one hears both.
            if (isClosed && MayClose) Close();
        });
        Room.PlayerLeft += gone => Out(gone, OBRGameStatus.Disconnect);
    }

    protected override void OnStarted()
    {
        if (!Rooms.Inside || Room.Me is not { } me) return;
        RealtimeLobbyView.SetMinimapColor();
        // Nobody gets out, and no way leads back onto the deck.
        ThisPlayer.Begin(new(this) { IsMeasured = true, HoldsDriver = true, KeepsPoliceAway = true, Recover = () => { } });
        Run(BringCar(MarkOf(PlaceOf(me))));
    }

    /// <summary>The marks lie round the deck: friends begin side by side, and two rivals face to face.</summary>
    Pose MarkOf(int place) => positions[(!OBRManager.isTeamMatch && positions.Count == 4 && place is 1 or 2 ? 3 - place : place) % positions.Count];

    /// <summary>What waited while the platform was built is heard first: they may have begun.</summary>
    async Routine BringCar(Pose mark)
    {
        for (int frame = 0; frame < 2; frame++) await Wait.Frame;
        if (Phase != ArenaPhase.Waiting) return;
        string id = Assets.Has<Template>(Database.Instance.CurrentCar) ? Database.Instance.CurrentCar : Database.StarterCar;
        var car = NetworkManager.Bring(id, PlayerSpawner.OnWheels(mark));
        NetworkManager.Instance?.localCr = car;
        car.Get<VHC_CarControllerV3>()!.HoldAt(mark);
    }

    /// <summary>
    /// The master says who plays, so that all games count the same cars, and each stands on a mark of his own although somebody has left meanwhile.
    /// Whoever comes later only watches.
    /// </summary>
    void StartGame(int[] drivers)
    {
        var playing = Room.Players.Where(player => drivers.Contains(player.Actor)).OrderBy(player => player.Actor).ToList();
        // A master who has gone is counted while his car is still there. Nobody plays alone.
        if (Phase != ArenaPhase.Waiting || SidesOf(playing) < 2) return;
        bool teams = OBRManager.isTeamMatch;
        Match = new([.. playing.Select(player =>
            new OBRPlayerInfo(player.Actor, player.Name, teams ? TeamOf(player) : -1, ParkMeetingPData.IconOf(player.Get<string>("iconName"))))]);
        (Phase, counts, counted) = (ArenaPhase.Countdown, Clock.RealTime, Room.Clock);
        if (Me is not { } mine) NetworkManager.Instance?.localCr?.Destroy();
        else if (!teams) ThisPlayer.Car?.HoldAt(MarkOf(Array.IndexOf(drivers, mine.Number)));
    }

    /// <summary>The start is the master's. Who plays believes none from before the countdown.</summary>
    void StartGameTime(double time)
    {
        if (Phase != ArenaPhase.Countdown || Match is not { } match) return;
        if (Me is not null && (time < counted - Travels || time > Room.Clock + Travels)) return;
        (Phase, Start, match.HasBegun) = (ArenaPhase.Rounds, time, true);
        ThisPlayer.Car?.LetGo();
        if (Me is not null) DQManager.DailyQuestSubEventInvoke(DQSub.EnterArena, 1);
        NextRound.Raise(0);
    }

    /// <summary>The last round is over, and the car is seen as near the middle as its driver says.</summary>
    bool Fits(RoomPlayer player, float distance)
    {
        if (Phase != ArenaPhase.Rounds || Room.Clock < Start + timeIncTemp[^1] - Early) return false;
        return player == Room.Me || SeenAway(player.Actor, Centre) is { } away && MathF.Abs(away - distance) < Astray;
    }

    /// <summary>Metres from the middle of a ring at which another's car is seen; none off the deck.</summary>
    float? SeenAway(int actor, Vector3 centre) =>
        Players.CarOf(actor) is { } car && car.Position.Y > Deck - Below ? Vector3.Distance(car.Position with { Y = Deck }, centre) : null;

    /// <summary>
    /// Whoever is in says so at the end of a round, and is seen there. All others are out a moment later, this player included when his line was broken or
    /// his game stood still: the other games haven't heard him either.
    /// </summary>
    void CountOut()
    {
        var (end, centre, reach) = (Start + timeIncTemp[roundCount] - Early, Centre, Radius + Astray);
        foreach (var player in Room.Players)
        {
            bool isMe = player == Room.Me, isSeen = isMe || SeenAway(player.Actor, centre) <= reach;
            After(Late, () => isSeen |= SeenAway(player.Actor, centre) <= reach);
            After(isMe ? Answers - 1 : Answers, () =>
            {
                double heard = stays.GetValueOrDefault(player.Actor);
                if (isSeen && heard >= end && (!isMe || heard < end + Answers)) return;
                if (isMe && IsIn) Say(OBRGameStatus.TimeOut);
                Out(player, OBRGameStatus.TimeOut);
            });
        }
    }

    /// <summary>All who are in have told their distance, or have had the time for it.</summary>
    bool MayClose => Match!.IsTold || Room.Clock > Start + timeIncTemp[^1] + Answers;

    void Out(RoomPlayer player, OBRGameStatus why)
    {
        if (Match is not { } match || !match.Out(player.Actor, why)) return;
        PlayerInfoEvent.Raise(match.Find(player.Actor)!);
        // He is seen to fall; whoever was too late is gone at once.
        After(why == OBRGameStatus.Finish ? Sinks : Vanishes, () => Leave(player));
        Judge();
    }

    /// <summary>His car goes in every game, and whoever has driven or watched it watches those who still drive.</summary>
    void Leave(RoomPlayer player)
    {
        if (Phase == ArenaPhase.Over || Players.CarOf(player.Actor) is not { } car) return;
        if (VHC_SceneManager.Instance?.activePlayerCamera?.playerCar?.Object == car) SpecMode();
        car.Active = false;
    }

    /// <summary>Follows the next one who still drives.</summary>
    public void SpecMode()
    {
        if (Match is not { } match || VHC_SceneManager.Instance?.activePlayerCamera is not { } camera) return;
        var cars = match.Players.Where(player => player.IsIn && player != Me).Select(player => Players.CarOf(player.Number))
            .OfType<SceneObject>().ToList();
        if (cars.Count == 0) return;
        camera.SetTarget(cars[(cars.IndexOf(camera.playerCar?.Object!) + 1) % cars.Count]);
    }

    /// <summary>Follows one of his choice, while he drives.</summary>
    public void ChangeSpecPlayer(OBRPlayerInfo player)
    {
        if (MayWatch(player) && Players.CarOf(player.Number) is { } car) VHC_SceneManager.Instance?.activePlayerCamera?.SetTarget(car);
    }

    /// <summary>Who is out himself, or has come too late.</summary>
    public bool MayWatch(OBRPlayerInfo player) => Phase == ArenaPhase.Rounds && Me is not { IsIn: true } && player.IsIn;

    /// <summary>Whom he watches.</summary>
    public string? Watched => VHC_SceneManager.Instance?.activePlayerCamera?.playerCar is { } car && car != ThisPlayer.Car
        ? Players.All.Find(player => player.playerObj == car.Object)?.playerName : null;

    void Judge()
    {
        if (Match is not { IsOver: true } match || Phase == ArenaPhase.Over) return;
        float seconds = match.HasBegun ? (float)(Room.Clock - Start) : 0;
        (Phase, ended) = (ArenaPhase.Over, Clock.RealTime);
        // Otherwise it would roll out of the picture of its result.
        if (Me is { IsIn: true }) ThisPlayer.Car?.Held = true;
        Result = OBRResultManager.Of(Room.Me is { } me && match.HasWon(me.Actor), seconds, driven, hasFallen, OBRManager.isTeamMatch);
    }

    protected override void OnFrame()
    {
        if (!Rooms.Inside) return;
        if (Phase == ArenaPhase.Rounds) Play();
        // Who has no car, or whose car to watch has gone.
        if (Phase is ArenaPhase.Countdown or ArenaPhase.Rounds && VHC_SceneManager.Instance?.activePlayerCamera is { playerCar: null }) SpecMode();
        if (Rooms.IsMaster && Clock.RealTime >= mayDecideFrom) Lead();
    }

    void Play()
    {
        if (IsIn) driven += (ThisPlayer.Car?.Rigid.Velocity.Length() ?? 0) * Clock.Delta;
        if (IsIn && !hasFallen && ThisPlayer.Car is { } car && car.Object.Position.Y < Deck - Below)
        {
            hasFallen = true;
            Say(OBRGameStatus.Finish);
        }
        if (isClosed && MayClose || Room.Clock > Start + timeIncTemp[^1] + 2 * Answers)
        {
            Close();
            return;
        }
        if (timer > 0 || said == roundCount) return;
        said = roundCount;
        bool isLast = roundCount == Rounds - 1;
        // The first word counts: when nobody is in the ring, the match goes to somebody who has played.
        if (IsIn && Away > Radius) After(driven >= OBRResultManager.Least ? Yields : 0, () => { if (IsIn) Say(OBRGameStatus.TimeOut); });
        else if (IsIn)
        {
            Room.Raise(ArenaEvents.TimeOut, Room.Name, true, (int)OBRGameStatus.None);
            if (isLast) Room.Raise(ArenaEvents.DistanceInfo, Away, Rooms.ViewOf(ThisPlayer.Car!.Object)?.Id ?? 0);
        }
        if (isLast) return;
        CountOut();
        roundCount++;
        NextRound.Raise(roundCount);
    }

    void Close()
    {
        Match!.Close();
        Judge();
    }

    static void Say(OBRGameStatus why) => Room.Raise(ArenaEvents.TimeOut, Room.Name, false, (int)why);

    void Lead()
    {
        if (Phase == ArenaPhase.Waiting && (Players.All.Count >= Math.Max(2, Room.Options.Size) || WaitsStill <= 0 && Sides >= 2))
            Say(ArenaEvents.GameStart, Players.All.Select(car => car.Actor).Order().ToJson());
        else if (Phase == ArenaPhase.Countdown && Clock.RealTime >= counts + Counted) Say(ArenaEvents.StartGameTime, Room.Clock);
        else if (Phase == ArenaPhase.Rounds && said == Rounds - 1 && MayClose) Say(ArenaEvents.Close);
    }

    void Say(RoomEvent what, params object?[] content)
    {
        mayDecideFrom = Clock.RealTime + Hears;
        Room.Raise(what, content);
    }

    /// <summary>Nobody has come, or nobody leads, so there is nothing to wait for. Whoever is in the room without a car still opens the arena.</summary>
    public bool IsAlone => Phase == ArenaPhase.Waiting && WaitsStill <= 0 && SidesOf(Room.Players) < 2
        || Phase < ArenaPhase.Rounds && Clock.RealTime > Stood + WaitsFor + Silent;

    /// <summary>Seconds since its end.</summary>
    public float Since => Phase == ArenaPhase.Over ? (float)(Clock.RealTime - ended) : 0;
}
