using Quarv.Engine;

namespace Quarv;

public sealed record NetworkStat(bool isLoginned, bool isNetworked);

/// The gate of everything online in the menu: the game must be recent enough, and the services within reach.
public sealed class NetworkConnectionStatus : SingletonBehaviour<NetworkConnectionStatus>
{
    public SceneObject? noInternetConPanel { get => field.Live(); set; }
    public SceneObject? waitingPanel { get => field.Live(); set; }
    public SceneObject? notUpToDatePanel { get => field.Live(); set; }
    public SceneObject? onlineRoomsPanel { get => field.Live(); set; }

    /// The lowest version that may play online.
    public static int universalVersion { get => BlueprintEvents.universalVersion; set => BlueprintEvents.universalVersion = value; }

    /// The last probe reached the server.
    public static bool wwwAvailable { get; private set; }

    /// The player is signed in to his account.
    public static bool IsAuthencticated { get; set; }

    public void CheckConnectionByButton(Button butt) => GoOnline(butt.Press);

    /// Does what needs the other players, or says what stands in the way.
    public void GoOnline(Action go)
    {
        if (AppVersion.Number < universalVersion) Refuse(notUpToDatePanel);
        else if (AuthenticationRoomnet.NetworkOn) go();
        else Refuse(noInternetConPanel);
    }

    void Refuse(SceneObject? panel)
    {
        onlineRoomsPanel?.Active = false;
        panel?.Active = true;
    }

    /// Without an answer the player counts as offline.
    public static async Task<NetworkStat> CheckIsNetworkAvailable()
    {
        Instance?.waitingPanel?.Active = true;
        wwwAvailable = await API.EmitCheckConnectivity().OrNone() is { Success: true };
        Log.Info(wwwAvailable ? "<color=blue>NETWORK AVAILABLE</color>" : "<color=red>NO INTERNET</color>");
        Instance?.waitingPanel?.Active = false;
        return new(IsAuthencticated, wwwAvailable);
    }

    public void OpenClose(bool open) => noInternetConPanel?.Active = open;
}
