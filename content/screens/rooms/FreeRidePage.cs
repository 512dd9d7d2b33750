using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The ways into a city with others: to whoever is there, to a city of one's choice, into a room, or into one's own.</summary>
sealed class FreeRidePage : MenuPage
{
    public FreeRidePage() : base("Free ride", Row(Space.L,
        Column(Space.M,
            Way(Icons.Play, "Drive off at once", "To whoever is on the road", Panes.Accent).First().Named("AtOnce").Does(() => AtOnce?.JoinRandomRoom()),
            Way(Icons.Map, "Choose a city", "Join those who drive there, or be the first", Panes.Panel).Named("City")
                .Does(() => Scenes.Find<MainMenu>()?.Open("Maps")),
            Way(Icons.Plus, "Make a room", "Gather your friends, then start together", Panes.Panel).Named("MakeRoom")
                .Does(() => QVLobbyHandler.Rides?.OnClick_CreateRoom()),
            Rest(),
            new RegionPicker()).Wide(520).Grow(),
        new RoomList().UpTo(Kit.WidestList)).Even())
    {
    }

    static RealtimeRandomLobby? AtOnce => QVLobbyHandler.Instance?.lobbies[QVLobbyType.RealtimeRandom] as RealtimeRandomLobby;

    /// <summary>With whoever drives in this city, or as the first one there.</summary>
    public static void DriveIn(string scene) => AtOnce?.JoinRandomRoom(CityOf(scene));

    public static Quarv.Weather CityOf(string scene) => Constants.weatherStringCouple.First(map => map.Value == scene).Key;

    static Button Way(Icon icon, Phrase name, Phrase what, Pane pane) => new Button(pane, 0, 0, new Overlay(Space.L, Space.M,
        Row(Space.M, Picture(icon, 48), Column(2, Heading(name), Small(what, Colours.Text)).Grow(), Picture(Icons.Next, 26)))).High(150);

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Connect();
    }

    /// <summary>The list comes with the connection.</summary>
    public static void Connect() => _ = AuthenticationRoomnet.Instance?.LoginToRoomnetIfNetworkAvailable();
}
