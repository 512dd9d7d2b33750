using Quarv.Engine;

namespace Quarv;

/// <summary>Takes a room into its city.</summary>
public static class RStartGame
{
    static readonly Dictionary<PlayMode, string> modes = new()
    {
        [PlayMode.OnlineTrafficDriving] = "OTD", [PlayMode.RankedRacing] = "RankedRacing", [PlayMode.OnlineBattleRoyale] = "OBR",
    };

    public static void StartGame()
    {
        if (RoomSession.Current is not { State: RoomState.InRoom } client) return;
        if (RoomKeys.SceneOf(client.Properties) is not { } scene)
        {
            Log.Warning($"Not found in Constants weatherStirngCouple : {client.Properties.Get<int>(RoomKeys.Map)}");
            AuthenticationRoomnet.Wait(false);
            client.Leave();
            RoomNews.Tell("No way to this city", "The others drive in a city that this version of the game does not have.");
            return;
        }
        // What the others say waits until there is a street for their cars.
        client.Paused = true;
        Prefstore.SetString("currentMode", modes.GetValueOrDefault((PlayMode)client.Properties.Get<int>(RoomKeys.Mode), "onlineGameplay"));
        ModeManager.type = ModeType.Online;
        ApplicationKit.LoadScene(scene);
    }
}
