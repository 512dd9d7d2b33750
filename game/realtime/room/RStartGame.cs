using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>Takes a room from the menu into its city: the master goes first, the others follow when it is open.</summary>
public sealed class RStartGame : SingletonBehaviour<RStartGame>
{
    static readonly Dictionary<PlayMode, string> modes = new()
    {
        [PlayMode.OnlineTrafficDriving] = ModeManager.Traffic, [PlayMode.RankedRacing] = ModeManager.Ranked,
        [PlayMode.OnlineBattleRoyale] = OBRManager.Mode,
    };

    bool asked;

    /// <summary>The master opens the city.</summary>
    public Signal Starting = new();

    /// <summary>He stays in the menu after all, or the room is gone.</summary>
    public Signal Stopped = new();

    public bool IsCounting { get; private set; }

    static RoomClient Client => RoomSession.Instance.Client;

    /// <summary>The master's PLAY. Pressed by others or twice it does nothing.</summary>
    public void StartCountdownForEveryone()
    {
        if (!Rooms.IsMaster || asked) return;
        asked = true;
        Client.Raise(RoomScreenEvents.Start);
    }

    public void StopCountdown()
    {
        asked = false;
        if (!IsCounting) return;
        IsCounting = false;
        Stopped.Raise();
    }

    void StartGameCountdown()
    {
        Log.Info("Starting game countdown...");
        ModeManager.Played = ModeManager.FreeRide;
        IsCounting = true;
        Starting.Raise();
        if (Rooms.IsMaster) DriveOff();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Client.On(RoomScreenEvents.Start, (_, _) => StartGameCountdown());
        Client.On(RoomScreenEvents.Stop, (_, _) => StopCountdown());
        Client.On(RoomScreenEvents.Started, Follow);
        Client.Left += _ => StopCountdown();
        Client.Disconnected += _ => StopCountdown();
    }

    /// <summary>The master's city is open.</summary>
    void Follow(RoomPlayer master, object?[] content)
    {
        IsCounting = false;
        DriveOff();
    }

    /// <summary>He may have another car than when he came, or other clothes: so do the others see him.</summary>
    static void DriveOff()
    {
        QVLobbyHandler.Rides?.SetPlayerProperties();
        StartGame();
    }

    public static void StartGame()
    {
        // Whoever is called to a match on his way into a city goes there, and may come back afterwards.
        if (RoomSession.Current is not { State: RoomState.InRoom } client || MatchmakingSystem.Instance is { roomTransition: true }) return;
        if (RoomKeys.SceneOf(client.Properties) is not { } scene)
        {
            Log.Warning($"Not found in Constants weatherStirngCouple : {client.Properties.Get<int>(RoomKeys.Map)}");
            AuthenticationRoomnet.Wait(false);
            Rooms.Leave();
            RoomNews.Tell("No way to this city", "The others drive in a city that this version of the game does not have.");
            return;
        }
        // He may come from the workshop: what costs nothing is his.
        CarCustomizationMarketManager.Instance?.LeaveUnpaid();
        // What the others say waits until there is a street for their cars.
        client.Paused = true;
        LevelLaunch.FreeDrive();
        ModeManager.Played = modes.GetValueOrDefault((PlayMode)client.Properties.Get<int>(RoomKeys.Mode), ModeManager.FreeRide);
        ModeManager.SetFreeRideOnlineMode();
        ApplicationKit.LoadScene(scene);
    }
}
