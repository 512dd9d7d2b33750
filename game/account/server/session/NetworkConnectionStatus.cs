using Quarv.Engine;

namespace Quarv;

public sealed record NetworkStat(bool isLoginned, bool isNetworked);

/// <summary>The gate of everything online in the menu: the game must be recent enough, and the services within reach.</summary>
public sealed class NetworkConnectionStatus : SingletonBehaviour<NetworkConnectionStatus>
{
    public SceneObject? noInternetConPanel { get => field.Live(); set; }
    public SceneObject? waitingPanel { get => field.Live(); set; }
    public SceneObject? notUpToDatePanel { get => field.Live(); set; }
    public SceneObject? onlineRoomsPanel { get => field.Live(); set; }

    /// <summary>The lowest version that may play online.</summary>
    public static int universalVersion { get => BlueprintEvents.universalVersion; set => BlueprintEvents.universalVersion = value; }

    /// <summary>The last probe reached the server.</summary>
    public static bool wwwAvailable { get; private set; }

    /// <summary>The player is signed in to his account.</summary>
    public static bool IsAuthencticated { get; set; }

    public void CheckConnectionByButton(Button butt) => GoOnline(butt.Press);

    /// <summary>Does what needs the other players, or says what stands in the way.</summary>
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

    /// <summary>Without an answer the player counts as offline.</summary>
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
