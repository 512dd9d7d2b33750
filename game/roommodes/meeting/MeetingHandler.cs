using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

public enum MeetingState { Away, Searching, Waiting, Starting }

/// <summary>
/// The hall in which two to four meet before a race. The master leads them into its city; whoever leaves before ends the start.
/// </summary>
public abstract class MeetingHandler : Component
{
    /// <summary>Seconds in which all read who is there.</summary>
    protected const float Lead = 4;

    readonly Dictionary<int, ParkMeetingEmoteAnimation> emotes = [];
    double startsAt, nextThrow;
    bool wentBack;

    protected static RoomClient Client => RoomSession.Instance.Client;

    public abstract int Size { get; }
    protected abstract PlayMode Played { get; }
    protected abstract QVLobbyType Type { get; }

    /// <summary>Where those who drive meanwhile look for rivals.</summary>
    public string QueueName => Played == PlayMode.ParkingRaceMode ? MatchmakingSystem.Parking : MatchmakingSystem.Traffic;
    protected abstract RoomEvent EmoteEvent { get; }
    protected abstract RoomEvent StartEvent { get; }

    public MeetingState State
    {
        get;
        private set
        {
            field = value;
            if (value != MeetingState.Away) Current = this;
            else if (Current == this) Current = null;
        }
    }

    /// <summary>The one in which the player is.</summary>
    public static MeetingHandler? Current { get => field.Live(); private set; }

    /// <summary>Somebody has come; the hall is closed, and why, if the player didn't want it.</summary>
    public Signal<RoomPlayer> Found = new();
    public Signal<string> Closed = new();

    /// <summary>The city is needed soon.</summary>
    public Signal<string> Opening = new();

    public MeetingLobby? Lobby => QVLobbyHandler.Instance?.lobbies.GetValueOrDefault(Type) as MeetingLobby;

    /// <summary>All who are in the hall, the player first.</summary>
    public IReadOnlyList<RoomPlayer> Members { get; private set; } = [];

    /// <summary>Seconds until the master leaves for the city; 0 while it opens.</summary>
    public float? StartsIn => State == MeetingState.Starting ? MathF.Max(0, (float)(startsAt - Clock.RealTime)) : null;

    /// <summary>Seconds for which others may still come, where there is a clock.</summary>
    public virtual float? WaitsFor => null;

    bool IsHere => Rooms.Inside && Client.Properties.Get<int>(RoomKeys.Mode) == (int)Played;

    protected override void OnCreated()
    {
        Client.Joined += _ => Enter();
        Client.PlayerEntered += Meet;
        Client.PlayerLeft += Part;
        Client.Left += wanted => Leave(wanted ? "" : "You were sent away");
        Client.Disconnected += _ => Leave("The connection is lost");
        Client.On(EmoteEvent, ShowEmote);
        Client.On(StartEvent, (master, _) =>
        {
            if (IsHere && master == Client.Master && State != MeetingState.Away) StartGame();
        });
    }

    protected override void OnStarted() => Lobby?.SearchFailed += () => Leave("Nobody can be reached");

    /// <summary>The way in: from PLAY to the hall, and there to whoever waits already.</summary>
    public void Search()
    {
        if (State != MeetingState.Away) return;
        (State, wentBack) = (MeetingState.Searching, false);
        Lobby?.Searching.Raise();
        Lobby?.JoinRandomRoom();
    }

    void Enter()
    {
        if (!IsHere) return;
        if (State == MeetingState.Away)
        {
            // He has gone back while the service looked for a room; others bring their players by a way of their own.
            if (wentBack) Rooms.Leave();
            wentBack = false;
            return;
        }
        RealtimeLobbyView.SetMinimapColor();
        State = MeetingState.Waiting;
        Count();
        Opening.Raise(Scene);
        OnEntered();
        foreach (var other in Members.Skip(1)) OnMet(other);
    }

    void Meet(RoomPlayer newcomer)
    {
        if (!IsHere || State == MeetingState.Away) return;
        Count();
        OnMet(newcomer);
        Found.Raise(newcomer);
    }

    void Part(RoomPlayer gone)
    {
        if (!IsHere || State == MeetingState.Away) return;
        emotes.Remove(gone.Actor);
        Count();
        OnLeft(gone);
    }

    void Count() => Members = [Client.Me!, .. Client.Players.Where(player => player != Client.Me)];

    /// <summary>In the room, perhaps alone; somebody else is there; somebody has gone.</summary>
    protected virtual void OnEntered() { }
    protected virtual void OnMet(RoomPlayer other) { }
    protected virtual void OnLeft(RoomPlayer gone) { }

    protected void Begin()
    {
        if (State != MeetingState.Waiting) return;
        (State, startsAt) = (MeetingState.Starting, Clock.RealTime + Lead);
        if (Rooms.IsMaster) Client.SetOptions(open: false, visible: false, Size);
    }

    /// <summary>Not enough are left: others may come.</summary>
    protected void WaitAgain()
    {
        if (State != MeetingState.Starting) return;
        State = MeetingState.Waiting;
        if (Rooms.IsMaster) Client.SetOptions(open: true, visible: true, Size);
    }

    protected override void OnFrame()
    {
        if (State == MeetingState.Starting && Rooms.IsMaster && Clock.RealTime >= startsAt) StartGame();
    }

    /// <summary>The scene of the race, and the name under which its city finds it.</summary>
    protected abstract string Scene { get; }
    protected abstract string CurrentMode { get; }
    protected abstract ModeType Ride { get; }

    public virtual void StartGame()
    {
        Log.Info("[STARTGAME]");
        // All open the city at the same time; whoever misses it hears it again from there.
        if (Rooms.IsMaster) Client.Raise(StartEvent);
        // From the hall a click leads into the garage: what he has chosen there is what he races with, and so is the paint that cost nothing.
        CarCustomizationMarketManager.Instance?.LeaveUnpaid();
        Lobby?.SetPlayerProperties();
        Client.Flush();
        State = MeetingState.Away;
        Rooms.Paused = true;
        LevelLaunch.FreeDrive();
        ModeManager.Played = CurrentMode;
        ModeManager.type = Ride;
        ApplicationKit.LoadScene(Scene);
    }

    public void Back() => Leave("");

    void Leave(string why)
    {
        if (State == MeetingState.Away) return;
        wentBack = State == MeetingState.Searching;
        State = MeetingState.Away;
        Members = [];
        emotes.Clear();
        if (IsHere) Rooms.Leave();
        Closed.Raise(why);
    }

    protected void Leave(RoomPlayer gone) => Leave($"{gone.Name} has left");

    /// <summary>A hand needs its time, and so do the eyes of others.</summary>
    public bool MayThrow => IsHere && Clock.RealTime >= nextThrow;

    public void SendEmote(string id)
    {
        if (!MayThrow) return;
        nextThrow = Clock.RealTime + 0.8;
        Client.Raise(EmoteEvent, EmoteContent(id));
    }

    protected virtual object?[] EmoteContent(string id) => [id];

    void ShowEmote(RoomPlayer sender, object?[] content)
    {
        if (!IsHere || content is not [string id, ..] || !EmoteController.Emotes.Contains(id) || QVRealtimeChatManager.IsMuted(sender)) return;
        if (!emotes.TryGetValue(sender.Actor, out var bubble)) emotes[sender.Actor] = bubble = new();
        bubble.Play(id);
    }

    public string? EmoteOf(RoomPlayer player) => emotes.GetValueOrDefault(player.Actor)?.Shown;
}
