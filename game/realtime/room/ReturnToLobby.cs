using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>
/// Brings whoever loses the others of a shared city back to them: a free ride goes on in a room of the same name, also where another copy runs
/// the services now. What can't go on ends in the menu, where he reads why.
/// </summary>
public sealed class ReturnToLobby : Component
{
    /// <summary>The next copy takes over within a second or two; a line may need longer.</summary>
    const float Patience = 30, BetweenTries = 0.5f;

    static readonly string[] kept =
        [RoomKeys.Map, RoomKeys.Mode, RoomKeys.Status, RoomKeys.Scene, RoomKeys.Yeti, RoomKeys.Police, RoomKeys.Vip, RoomKeys.Title, RoomKeys.DayNight];

    static (string Scene, Pose Place)? left;

    /// <summary>On the way back to the others.</summary>
    public Signal Returning = new();

    bool returns;
    string refused = "";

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
        Client.Refused += (_, why) => refused = why;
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
        if (!RoomEnd.IsFinal(why) && Client.LostRoom is { } ride && ride.Properties.Get<int>(RoomKeys.Mode) == (int)PlayMode.Realtime) Run(Return(ride));
        else GiveUp();
    }

    async Routine Return(LostRoom ride)
    {
        returns = true;
        if (NetworkManager.Instance?.localCar is { } car) left = (Scenes.Active.Name, car.WorldPose);
        Returning.Raise();
        for (double end = Clock.RealTime + Patience; Clock.RealTime < end && refused == ""; await Wait.RealSeconds(BetweenTries))
        {
            var way = RoomSession.Instance.Connect();
            while (!way.IsCompleted) await Wait.Frame;
            if (Client.State != RoomState.Lobby) continue;
            Client.SetMe(VxPlayerData.Card());
            // Only whoever locked it knows the password, and perhaps he is gone.
            bool open = ride.Properties.Get<string>(RoomKeys.Password) is not { Length: > 0 };
            Client.JoinOrCreate(ride.Name, ride.Options with { Visible = ride.Options.Visible && open },
                new(ride.Properties.Where(property => kept.Contains(property.Key))) { [RoomKeys.Password] = "" });
            while (Client.State == RoomState.Entering) await Wait.Frame;
            if (Client.State == RoomState.InRoom) return;
        }
        GiveUp();
    }

    /// <summary>The city begins anew, as after a change of the map: all that is in it belonged to the old room.</summary>
    void OnBack(bool created)
    {
        if (!returns) return;
        RealtimeLobbyView.SetMinimapColor();
        RStartGame.StartGame();
    }

    void GiveUp()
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
