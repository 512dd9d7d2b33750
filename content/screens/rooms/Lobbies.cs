using Quarv.Engine;
using Quarv.Managers;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The ways into a shared room that the menu has, one for each mode.</summary>
static class Lobbies
{
    public static void AddTo(Scene scene)
    {
        var home = scene.Add("Lobbies");
        var atOnce = new RealtimeRandomLobby();
        atOnce.NobodyDrives += () => Dialogs.Ask("No open ride", $"Be the first in {MapPanel.LastDriven.Title}. Others join you while you drive.",
            QuietButton("Not now"), ActionButton("Drive off at once").Named("BeFirst").First().Does(() => atOnce.JoinOrBegin(MapPanel.TakeLast())));
        home.Add(new QVLobbyHandler { lobbies =
        {
            [QVLobbyType.Singleplayer] = Place(home, new OfflineLobby()),
            [QVLobbyType.Realtime] = Place(home, new RealtimeLobby()),
            [QVLobbyType.RealtimeRandom] = Place(home, atOnce),
            [QVLobbyType.ParkingRace] = Place(home, new ParkMeetingLobby()),
            [QVLobbyType.OnlineTrafficDriving] = Place(home, new OTDrivingMeetingLobby()),
        } });
        QuizScene.AddDuels(home, QuizScene.AddSearch(home));
        // While the master opens the city, the others get ready to follow.
        home.Add(new RStartGame()).Starting += () =>
        {
            if (!Rooms.IsMaster) MapWorks.Prepare(RoomKeys.SceneOf(RoomSession.Instance.Client.Properties));
        };
        home.Add(new RealtimeLobbyHandler());
        home.Add(new ParkMeetingHandler()).Opening += MapWorks.Prepare;
        home.Add(new OTDrivingHandler()).Opening += MapWorks.Prepare;
        var ranked = home.Add(new RankedMatching());
        ranked.Opening += MapWorks.Prepare;
        ranked.Met += rival =>
        {
            // The page itself says it larger.
            if (MenuPage.Top is not RankedPage) Scenes.Find<Toasts>()?.Show(Icons.Flag, rival, "Your ranked race begins", Colours.Gold, NewsRank.Urgent);
        };
        home.Add(new RankedRaceBotEarlyLeaveEmitter());
        home.Add(new RLobbyChat());
        home.Add(new RoomSounds());
        home.Add(new RLobbyGameSettings());
        QVLobbyHandler.Rides?.Opened += _ => Scenes.Find<MainMenu>()?.Open("Room");
        home.Add(new ModeSwitcher { BannedWindow = Scenes.Find<PlayerManager>()?.banlandinPaneli, modeNotification = Scenes.Find<MainMenu>()?.NewMode });
        home.Add(new ModeButtonUI());
        AddQueue(home);
        home.Add(new LastPlayedMode());
        TellOfConnection();
    }

    static void AddQueue(SceneObject home)
    {
        var queue = home.Add(new MatchmakingSystem());
        queue.Declined += (name, why) => Scenes.Find<Toasts>()?.Show(Icons.Clan, $"{PlainText.Of(name)}", why, Colours.Gold);
        queue.Found += QueueSigns.Greet;
        var menu = queue.menuMatchmakingHelper = home.Add(new MenuMatchmakingHelper { matchmakingSystem = queue });
        menu.Opened += () => Scenes.Find<MainMenu>()?.Open("Queue");
    }

    /// <summary>One for the whole run, in every scene.</summary>
    static void TellOfConnection() => NetworkLostManager.Instance.noConnectionPopup = isLost =>
    {
        if (isLost) Scenes.Find<Toasts>()?.Show(Icons.Globe, "No connection", "Drive on: what you do is kept and sent later", Colours.Gold);
        else Scenes.Find<Toasts>()?.Show(Icons.Globe, "Connected again", "The others are there, too");
    };

    internal static Lobby Place(SceneObject home, Lobby lobby)
    {
        var place = home.AddChild(lobby.GetType().Name);
        place.Active = false;
        return place.Add(lobby);
    }
}
