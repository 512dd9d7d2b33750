using Quarv.Engine;

namespace Quarv;

/// <summary>The menu's way to the other players: connects when a mode needs them, and says what stands in the way.</summary>
public sealed class AuthenticationRoomnet : SingletonBehaviour<AuthenticationRoomnet>
{
    public const string VERSION = "v0.9.0";

    public SceneObject? waitingPanel { get => field.Live(); set; }
    public SceneObject? reconnectPanel { get => field.Live(); set; }
    public SceneObject? loginPanel { get => field.Live(); set; }
    public SceneObject? serverFullPanel { get => field.Live(); set; }
    public SceneObject? wrongKeyPanel { get => field.Live(); set; }

    /// <summary>Cities that players can share.</summary>
    public static List<string> listOfScenes { get; } = [.. Constants.weatherStringCouple.Values];

    public static bool InOneOfTheRealtimeMaps() => listOfScenes.Contains(Scenes.Active.Name);

    /// <summary>Whether the services can be reached.</summary>
    public static bool NetworkOn => API.Socket?.Manager?.IsOpen == true;

    /// <summary>Covers the menu while the service answers.</summary>
    public static void Wait(bool shown) => Instance?.waitingPanel?.Active = shown;

    /// <summary>The cover says so.</summary>
    public static bool IsWaiting => Instance?.waitingPanel is { Active: true };

    /// <summary>False when the player has read why he cannot come among the others.</summary>
    public async Task<bool> LoginToRoomnetIfNetworkAvailable()
    {
        if (RoomSession.Current is { State: RoomState.Lobby } && !RoomSession.Instance.HasOldName) return true;
        Log.Info($"{NetworkOn}__{NetworkConnectionStatus.IsAuthencticated}");
        if (!NetworkOn)
        {
            Log.Info("Network is not on");
            NetworkConnectionStatus.Instance?.OpenClose(true);
            return false;
        }
        if (NetworkConnectionStatus.IsAuthencticated && QVSocketManager.verified) return await TryToConnectRoomnet();
        (JWTEncoder.IsWrong ? wrongKeyPanel : loginPanel)?.Active = true;
        return false;
    }

    public async Task<bool> TryToConnectRoomnet()
    {
        waitingPanel?.Active = true;
        var access = await RoomSession.Instance.Connect();
        waitingPanel?.Active = false;
        reconnectPanel?.Active = access == Access.Unreachable;
        if (access == Access.Full) serverFullPanel?.Active = true;
        if (access == Access.Banned) ModeSwitcher.Instance?.BannedWindow?.Active = true;
        return access == Access.Open;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Who comes back from a shared city has left it.
        if (Rooms.Inside) Rooms.Leave();
        RoomSession.Instance.Client.Disconnected += OnLost;
    }

    void OnLost(string why)
    {
        // The room that he comes back to opens its screen in the same lobby.
        if (RoomSession.Instance.IsReturning) return;
        // In the middle of something that the player waits for.
        if (waitingPanel is { Active: true }) reconnectPanel?.Active = true;
        waitingPanel?.Active = false;
        QVLobbyHandler.Instance?.SetCurrentLobby(QVLobbyType.Singleplayer);
    }
}
