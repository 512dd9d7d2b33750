using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Brings whoever loses the others of a shared city back to them: a free ride goes on in a room of the same name, also where another copy runs
/// the services now. What can't go on ends in the menu, where he reads why.
/// </summary>
public sealed class ReturnToLobby : Component
{
    static (string Scene, Pose Place)? left;

    /// <summary>On the way back to the others.</summary>
    public Signal Returning = new();

    bool returns;

    static RoomClient Client => RoomSession.Instance.Client;

    /// <summary>Where the player's car stood when the others were lost.</summary>
    public static Pose? TakePlace()
    {
        var place = left is { } last && last.Scene == Scenes.Active.Name ? last.Place : (Pose?)null;
        left = null;
        return place;
    }

    protected override void OnCreated()
    {
        Client.Disconnected += OnLost;
        Client.Left += OnLeft;
        Client.Joined += OnBack;
    }

    protected override void OnStarted()
    {
        // It happened while the city was being opened.
        if (!Rooms.Inside) OnLost("before the start");
    }

    void OnLost(string why)
    {
        Log.Info($"Disconnected2. {why}");
        if (returns) return;
        if (RoomSession.Instance.RideAfter(why) is not { } ride)
        {
            GiveUp("");
            return;
        }
        returns = true;
        if (NetworkManager.Instance?.localCar is { } car) left = (Scenes.Active.Name, car.WorldPose);
        Returning.Raise();
        RoomSession.Instance.Return(ride, GiveUp);
    }

    /// <summary>The city begins anew, as after a change of the map: all that is in it belonged to the old room.</summary>
    void OnBack(bool created)
    {
        if (!returns) return;
        RealtimeLobbyView.SetMinimapColor();
        RStartGame.StartGame();
    }

    static void GiveUp(string refused)
    {
        left = null;
        if (refused == "") RoomNews.TellLost();
        else RoomNews.TellRefusal(refused);
        GoToMainMenu();
    }

    void OnLeft(bool wanted)
    {
        if (wanted) return;
        RoomNews.Tell("You were sent away", "Whoever leads this ride has closed it to you. Other rides are open.");
        GoToMainMenu();
    }

    public void OnClick_ReturnToLobby() => GoToMainMenu();

    static void GoToMainMenu()
    {
        Clock.Scale = 1;
        Rooms.Leave();
        ApplicationKit.LoadScene(Constants.Menu);
    }
}
