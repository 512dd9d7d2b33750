using Quarv.Engine;
using Driver = Quarv.GenericRoomResponse.Room.PlayerInfoInRoom;

namespace Quarv;

/// <summary>The menu's way into the queue: connects first, then its page opens, and going back leaves the queue.</summary>
public sealed class MenuMatchmakingHelper : Component
{
    const float Patience = 15;

    public required MatchmakingSystem matchmakingSystem { get; init; }

    public string mode { get; private set; } = "";
    public bool onQueue { get; private set; }

    /// <summary>As he has set it; only the arena for one asks for it.</summary>
    public bool OBRSingleToggle { get; set; }

    /// <summary>The page opens, and closes.</summary>
    public Signal Opened = new(), Closed = new();

    static string Me => Database.Instance.IdNumber;

    /// <summary>The friend, or whoever the server has put beside him.</summary>
    public Driver? Mate => matchmakingSystem.currentRoom?.players is { } all && all.Find(player => player.idnumber == Me) is { team: > 0 } own
        ? all.Find(player => player.team == own.team && player != own) : null;

    public string playerCount => Mate is null ? "1/2" : "2/2";

    public void GetInQueue(string mode1) => GetInQueue(mode1, false);

    public async void GetInQueue(string mode1, bool onlyUI) => await Enter(mode1, onlyUI);

    /// <summary>An accepted invitation opens the page of the team, whatever he waits for.</summary>
    public Task<bool> PrepareForSearch() => Enter(MatchmakingSystem.TeamArena, onlyUI: true);

    async Task<bool> Enter(string wanted, bool onlyUI)
    {
        if (matchmakingSystem.roomTransition) return false;
        RankedMatching.Instance?.Disconnect();
        if (!onQueue)
        {
            if (Rooms.Inside) Rooms.Leave();
            if (AuthenticationRoomnet.Instance is not { } way || !await way.LoginToRoomnetIfNetworkAvailable()) return false;
        }
        else if (!onlyUI) return false;
        if (mode != wanted || !onQueue) matchmakingSystem.LeaveMatchmakingQueue();
        mode = wanted;
        if (wanted != MatchmakingSystem.Arena) OBRSingleToggle = false;
        matchmakingSystem.enterBattleRoyaleSingleToggle = OBRSingleToggle;
        matchmakingSystem.SetModeType(wanted);
        QVLobbyHandler.Instance?.SetCurrentLobby(QVLobbyType.Singleplayer);
        if (!onQueue)
        {
            onQueue = true;
            Opened.Raise();
        }
        if (!onlyUI && wanted != MatchmakingSystem.TeamArena) matchmakingSystem.SearchRoom();
        return true;
    }

    /// <summary>The mode that was chosen before is there again.</summary>
    public void LeaveQueue()
    {
        if (!onQueue) return;
        onQueue = false;
        matchmakingSystem.LeaveMatchmakingQueue();
        if (ModeSwitcher.Instance is { } modes) modes.SwitchMode(modes.CurrentPlayMode);
        Closed.Raise();
    }

    /// <summary>From a result back to those who look for rivals: in the queue, or in the hall of the mode.</summary>
    internal async Routine Return(string wanted, bool two, int match)
    {
        double until = Clock.RealTime + Patience;
        await Wait.Until(() => QVSocketManager.alreadyConnected && NetworkConnectionStatus.IsAuthencticated || Clock.RealTime > until);
        // Whoever didn't want to wait for it stays where he has gone.
        if (Rooms.IsAwaited || MeetingHandler.Current is not null) return;
        if (wanted is MatchmakingSystem.Parking or MatchmakingSystem.Traffic)
        {
            Scenes.Find<ModeButtonUI>()?.ChangeMode((int)(wanted == MatchmakingSystem.Parking ? PlayMode.ParkingRaceMode : PlayMode.OnlineTrafficDriving));
            Scenes.Find<PlayButton>()?.Play();
            return;
        }
        OBRSingleToggle = two;
        GetInQueue(wanted, match);
    }

    async void GetInQueue(string wanted, int match)
    {
        if (await Enter(wanted, onlyUI: false) && wanted == MatchmakingSystem.TeamArena && match > 0) matchmakingSystem.Rejoin(match);
    }
}
