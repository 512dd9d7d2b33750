using Quarv.Engine;

namespace Quarv;

/// <param name="Seconds">Of the player himself, as his speed; none if he was still driving when it was decided.</param>
/// <param name="Metres">That were left to him then.</param>
public sealed record DragRaceResult(bool HasWon, bool IsDraw, float? Seconds, float Speed, int Metres);

/// <summary>
/// The drag race of a room, one at a time, between two who have agreed on it. Each game measures its own car and reckons the result
/// from the times of both. While it runs nobody changes his controls.
/// </summary>
public sealed partial class DragRaceTest : Component
{
    /// <summary>The room's property that holds while two race.</summary>
    public const string Running = "DragRace";

    const string Wanted = "DragRaceRequests";

    /// <summary>Seconds from the agreement to the start.</summary>
    public const float Lead = 5;

    /// <summary>Seconds for which a request stands. Who has asked waits a moment longer, as an answer needs its time.</summary>
    public const float RequestPatience = 20;

    const float Answers = 2, Counted = 3, StartPatience = 8, FinishPatience = 2, Longest = 60, Forgotten = 90;
    public const int Reputation = 10;

    public static DragRaceTest? instance { get => field.Live(); private set; }

    public bool isPlaying { get; private set; }

    /// <summary>Others may ask the player for a race, in each city.</summary>
    public static bool dragRaceOptionsValue
    {
        get => Prefstore.GetInt(Wanted, 1) == 1;
        set
        {
            Prefstore.SetInt(Wanted, value ? 1 : 0);
            Prefstore.Save();
        }
    }

    /// <summary>The challenger's mark and the other one's.</summary>
    public required Pose position1 { get; init; }
    public required Pose position2 { get; init; }

    /// <summary>Stands there only while the player races.</summary>
    public required SceneObject finishObject { get => field.Live()!; init; }

    public DragRaceRPCInfo? currentInfo { get; private set; }

    /// <summary>Somebody asks the player for a race.</summary>
    public bool loadUI { get; private set; }

    /// <summary>Seconds to the start, from the moment at which both know it; below zero those since then.</summary>
    public float? Left => dragRaceCountDown && currentInfo is { } info ? (float)(info.dragRaceStartTimer - Room.Clock) : raceTimer ? -racingTime : null;

    /// <summary>He stands on his mark or has just driven off: nothing else takes the road's place.</summary>
    public bool IsStarting => isPlaying && racingTime < 1;

    /// <summary>Whom he races.</summary>
    public string? Rival => currentInfo is { } info ? IsOwner ? info.receivePlayerID : info.sendRequestPlayerID : null;

    public DragRaceResult? Result { get; private set; }

    /// <summary>It has ended before the line, whoever gave up or left.</summary>
    public static Signal Stopped = new();

    /// <summary>Name of somebody who doesn't race with the player, whichever of them has asked.</summary>
    public static Signal<string> Refused = new();

    /// <summary>Name of somebody who has said yes, while the player had begun something else.</summary>
    public static Signal<string> Missed = new();

    /// <summary>Who has said yes to whom, and not been called to the start.</summary>
    readonly Dictionary<string, string> agreed = [];

    DragRaceRPCInfo? running;
    double runningSince, runsUntil, came;

    static RoomClient Room => RoomSession.Instance.Client;
    static DragRaceCar? Voice => NetworkManager.Instance?.localCar?.Get<DragRaceCar>();

    bool IsOwner => currentInfo?.sendRequestPlayerID == Room.Name;

    /// <summary>Whom the player has asked and not heard from.</summary>
    public string? Asked => Voice is { isRequestPlayer: true } && IsOwner ? currentInfo!.receivePlayerID : null;

    protected override void OnCreated()
    {
        instance = this;
        came = Clock.Time;
        finishObject.Active = false;
        Room.PlayerLeft += RaceQuit;
        // Nobody races in a city that has just opened.
        if (Rooms.IsMaster) SetRunning(false);
    }

    protected override void OnDestroyed() => Room.PlayerLeft -= RaceQuit;

    static void SetRunning(bool runs)
    {
        Room.SetRoom(new() { [Running] = runs });
        Room.Flush();
    }

    /// <summary>Who races now, as everybody in the room has heard. All others drive through them.</summary>
    public bool Races(string player) => Clock.Time < runsUntil && running!.IsOf(player);

    /// <summary>Two race. Anybody can set the room's property, so only a newcomer goes by it: he has not heard of a race that ran before.</summary>
    public bool IsTaken => Clock.Time < runsUntil || Clock.Time - came < Lead + Longest && Room.Properties.Get<bool>(Running);

    void Watch(DragRaceRPCInfo info)
    {
        if (info.rpcType == DragRaceRPCType.RaceRequestAnswer && info.requestAnswer) agreed[info.receivePlayerID] = info.sendRequestPlayerID;
        else if (info.rpcType == DragRaceRPCType.RaceStart)
        {
            if (info.receivePlayerID is not { } asked || agreed.GetValueOrDefault(asked) != info.sendRequestPlayerID) return;
            agreed.Remove(asked);
            (running, runsUntil) = (info, Clock.Time + Lead + Longest);
        }
        else if (info.rpcType is DragRaceRPCType.FinishTime or DragRaceRPCType.RaceQuit && IsSame(running, info))
        {
            bool isOver = info is { rpcType: DragRaceRPCType.RaceQuit } or { sendRequestFinished: true, receivePlayerFinished: true };
            runsUntil = Math.Min(runsUntil, Clock.Time + (isOver ? 0 : FinishPatience));
        }
    }

    /// <summary>Both may have left, or gone to another city, without a word.</summary>
    void Tidy()
    {
        if (!Room.Properties.Get<bool>(Running)) runningSince = Clock.Time;
        else if (Rooms.IsMaster && Clock.Time - runningSince > (running is null || Room.Players.Exists(player => running.IsOf(player.Name)) ? Forgotten : Answers))
        {
            runningSince = Clock.Time;
            SetRunning(false);
        }
    }

    public void DragRaceRPCListener(DragRaceRPCInfo info, RoomPlayer sender)
    {
        // Each speaks for himself: one asks and starts, the other one answers.
        if (info.rpcType is DragRaceRPCType.RaceRequest or DragRaceRPCType.RaceStart && sender.Name != info.sendRequestPlayerID
            || info.rpcType == DragRaceRPCType.RaceRequestAnswer && sender.Name != info.receivePlayerID) return;
        Watch(info);
        if (!info.IsOf(Room.Name)) return;
        switch (info.rpcType)
        {
            case DragRaceRPCType.RaceRequest: DragRaceRequestShowOnUI(info, sender); break;
            // Who stands on his mark already can't be refused any more.
            case DragRaceRPCType.RaceRequestAnswer when !isPlaying && IsSame(currentInfo, info): Answered(info); break;
            case DragRaceRPCType.RaceStart when currentInfo is { requestAnswer: true } && IsSame(currentInfo, info): Prepare(info); break;
            case DragRaceRPCType.FinishTime when isPlaying && IsSame(currentInfo, info): FinishTimeControl(info); break;
            case DragRaceRPCType.RaceQuit when IsSame(currentInfo, info): Quit(info); break;
        }
    }

    static bool IsSame(DragRaceRPCInfo? race, DragRaceRPCInfo info) =>
        race is not null && (race.sendRequestPlayerID, race.receivePlayerID) == (info.sendRequestPlayerID, info.receivePlayerID);

    void DragRaceRequestShowOnUI(DragRaceRPCInfo info, RoomPlayer sender)
    {
        if (isPlaying) return;
        info.requestAnswer = false;
        if (sender == Room.Me)
        {
            currentInfo = info;
            AfterReal(RequestPatience + Answers, Forget);
        }
        else if (Asked == sender.Name) Meet(info);
        else if (loadUI || currentInfo is not null || !dragRaceOptionsValue || !PlayerManagerInGame.IsAvailable || !PlayerManagerInGame.IsSlow || QVRealtimeChatManager.IsMuted(sender))
            Voice?.SendRaceRequestAnswer(info, false);
        else
        {
            (currentInfo, loadUI) = (info, true);
            AfterReal(RequestPatience, Refuse);
        }
    }

    /// <summary>Two have asked each other at the same moment: one question counts in both games, and the other one is the yes to it.</summary>
    void Meet(DragRaceRPCInfo info)
    {
        if (string.CompareOrdinal(info.sendRequestPlayerID, Room.Name) > 0) return;
        currentInfo = info;
        Voice?.SendRaceRequestAnswer(info, PlayerManagerInGame.IsReadyForDragRace());
    }

    void Refuse() => DragRaceRequest(false);

    /// <summary>The player says whether he wants to race.</summary>
    public void DragRaceRequest(bool answer)
    {
        if (!loadUI || currentInfo is not { } info) return;
        loadUI = false;
        Cancel(Refuse);
        Voice?.SendRaceRequestAnswer(info, answer && PlayerManagerInGame.IsReadyForDragRace() && dragRaceOptionsValue);
    }

    void Answered(DragRaceRPCInfo info)
    {
        currentInfo = info;
        Cancel(Forget);
        if (!info.requestAnswer)
        {
            if (Voice is { isRequestPlayer: true }) Refused.Raise(Rival!);
            Forget();
        }
        // He drives on until the other one calls him.
        else if (!IsOwner) After(StartPatience, RaceCanceled);
        else if (!PlayerManagerInGame.IsAvailable)
        {
            Missed.Raise(info.receivePlayerID);
            RaceCanceled();
        }
        else
        {
            ChangePosition();
            Voice?.SendRaceStart(info);
        }
    }

    void Forget()
    {
        Cancel(Refuse);
        Cancel(Forget);
        (currentInfo, isPlaying, loadUI) = (null, false, false);
        Voice?.isRequestPlayer = false;
    }

    public void RaceCanceled()
    {
        if (currentInfo is not { } info) return;
        info.rpcType = DragRaceRPCType.RaceQuit;
        Voice?.SendRaceQuit(info);
    }

    /// <summary>Whoever is left alone says so to himself, and has his car back.</summary>
    void RaceQuit(RoomPlayer gone)
    {
        agreed.Remove(gone.Name);
        if (running?.IsOf(gone.Name) == true) runsUntil = 0;
        if (currentInfo?.IsOf(gone.Name) == true) RaceCanceled();
    }

    void Quit(DragRaceRPCInfo info)
    {
        if (isMyRaceFinished)
        {
            FinishControl();
            return;
        }
        bool raced = isPlaying, waited = !raced && !IsOwner && currentInfo!.requestAnswer;
        ResetCar();
        if (raced) Stopped.Raise();
        else if (waited) Refused.Raise(info.sendRequestPlayerID);
    }
}
