using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Brings whoever loses the others of a shared city back to them: a free ride goes on in a room of the same name, also where another copy runs
/// the services now. What can't go on ends in the menu, where he reads why. After a match that called him away from a ride it leads there, too.
/// </summary>
public sealed class ReturnToLobby : Component
{
    /// <summary>Seconds for the way out of one room and into the other.</summary>
    const float Patience = 10;

    static (string Scene, Pose Place)? left;

    /// <summary>The ride from which he was called, and to which match.</summary>
    static (LostRoom Ride, string Match) called;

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

    /// <summary>He leaves the ride, if he is in one, for a match.</summary>
    public static void GoTo(string match) =>
        called = IsRide ? (new(Client.RoomName, Client.Options, Client.Properties, 0), match) : default;

    /// <summary>Those with whom he drove before the match may drive there still.</summary>
    public static bool LeadsToRide => Rooms.Inside && Client.RoomName == called.Match;

    void OnLost(string why)
    {
        Log.Info($"Disconnected2. {why}");
        if (returns) return;
        if (RoomSession.Instance.RideAfter(why) is not { } ride)
        {
            GiveUp("", why);
            return;
        }
        returns = true;
        if (NetworkManager.Instance?.localCar is { } car) left = (Scenes.Active.Name, car.WorldPose);
        Returning.Raise();
        RoomSession.Instance.Return(ride, refused => GiveUp(refused));
    }

    /// <summary>The city begins anew, as after a change of the map: all that is in it belonged to the old room.</summary>
    void OnBack(bool created)
    {
        if (!returns || !IsRide) return;
        RealtimeLobbyView.SetMinimapColor();
        RStartGame.StartGame();
    }

    static bool IsRide => Rooms.IsFreeRide && Rooms.IsUnderWay;

    static void GiveUp(string refused, string why = "")
    {
        left = null;
        if (refused == "") RoomNews.TellLost(why);
        else RoomNews.TellRefusal(refused);
        GoToMainMenu();
    }

    void OnLeft(bool wanted)
    {
        if (wanted) return;
        RoomNews.Tell("You were sent away", "Whoever leads this ride has closed it to you.");
        GoToMainMenu();
    }

    public void OnClick_ReturnToLobby()
    {
        if (returns) return;
        if (LeadsToRide) Run(GoBack(called.Ride));
        else GoToMainMenu();
    }

    /// <summary>If all were called to the match, the first one who comes back opens the ride again.</summary>
    async Routine GoBack(LostRoom ride)
    {
        returns = true;
        Clock.Scale = 1;
        Rooms.Leave();
        double end = Clock.RealTime + Patience;
        await Wait.Until(() => Client.State is RoomState.Lobby or RoomState.Offline || Clock.RealTime > end);
        RoomSession.Instance.Enter(ride);
        await Wait.Until(() => Client.State != RoomState.Entering || Clock.RealTime > end);
        if (IsRide) return;
        RoomNews.Tell("Your ride is over", "Nobody drives there any more, or somebody has taken your place.", DriveOn);
        GoToMainMenu();
    }

    /// <summary>In the same city, with whoever is there or comes.</summary>
    static void DriveOn()
    {
        DayAndNightController.WantsNight = DayAndNightController.IsNight(called.Ride.Properties);
        BackToCitySystem.BackToCity((Weather)called.Ride.Properties.Get<int>(RoomKeys.Map));
    }

    public static void GoToMainMenu()
    {
        Clock.Scale = 1;
        Rooms.Leave();
        ApplicationKit.LoadScene(Constants.Menu);
    }
}
