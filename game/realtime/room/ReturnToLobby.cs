using Quarv.Engine;

namespace Quarv;

/// <summary>Brings whoever loses the others of a shared city back to the menu, where he reads why.</summary>
public sealed class ReturnToLobby : Component
{
    protected override void OnCreated()
    {
        var client = RoomSession.Instance.Client;
        client.Disconnected += OnLost;
        client.Left += OnLeft;
    }

    protected override void OnStarted()
    {
        // It happened while the city was being opened.
        if (!Rooms.Inside) OnLost("before the start");
    }

    void OnLost(string why)
    {
        Log.Info($"Disconnected2. {why}");
        RoomNews.TellLost();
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
