using Quarv.Engine;
using Tesmar.SceneLoader;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The ways into a city with others: to whoever is there, to a city of one's choice, or into one of the rides under way.</summary>
sealed class FreeRidePage : MenuPage
{
    const float RowHeight = 124;

    public FreeRidePage() : base("Free ride", Row(Space.L,
        Column(Space.M,
            Way(Icons.Play, "Drive off at once", "To whoever is on the road", Panes.Accent).First().Named("AtOnce").Does(() => AtOnce?.JoinRandomRoom()),
            Way(Icons.Map, "Choose a city", "Join those who drive there, or be the first", Panes.Panel).Named("City")
                .Does(() => Scenes.Find<MainMenu>()?.Open("Maps")),
            Rest(),
            new RegionPicker()).Wide(560),
        Panel(Heading("On the road now"), Overlay(
            List(Rides, RowHeight, Entry).Grow(),
            Middle(Text("Nobody drives with others right now.", Colours.TextSoft)).Always(empty => empty.Opacity = Rides().Count == 0 ? 1 : 0)).Grow()).Grow()).Even())
    {
    }

    static RealtimeRandomLobby? AtOnce => QVLobbyHandler.Instance?.lobbies[QVLobbyType.RealtimeRandom] as RealtimeRandomLobby;
    static RealtimeLobby? Chosen => QVLobbyHandler.Instance?.lobbies[QVLobbyType.Realtime] as RealtimeLobby;

    /// <summary>With whoever drives in this city, or as the first one there.</summary>
    public static void DriveIn(string scene) => AtOnce?.JoinRandomRoom(Constants.weatherStringCouple.First(map => map.Value == scene).Key);

    static Button Way(Icon icon, Phrase name, Phrase what, Pane pane) => new Button(pane, 0, 0, new Overlay(Space.L, Space.M,
        Row(Space.M, Picture(icon, 48), Column(2, Heading(name), Small(what, Colours.Text)).Grow(), Picture(Icons.Next, 26)))).High(150);

    static IReadOnlyList<RoomListing> Rides() => RoomSession.Current is not { State: RoomState.Lobby } client ? []
        : [.. client.Rooms.Values.Where(room => CityOf(room) is not null && room.Properties.Get<int>(RoomKeys.Mode) == (int)PlayMode.Realtime
            && room.Properties.Get<int>(RoomKeys.Status) == (int)GameStatus.Ingame)];

    static kq_SceneLoaderInfo? CityOf(RoomListing room) =>
        RoomKeys.SceneOf(room.Properties) is { } scene ? GameScenes.Maps.FirstOrDefault(map => map.SceneName == scene) : null;

    static Widget Entry(Slot<RoomListing> slot) => new Button(Panes.Raised, Space.M, Space.S, Row(Space.M,
        new ImageBox(null, 150, 100).Always(picture => picture.Art = ResourceHandler.Get<Artwork>(RT.MultiplayerSpr, CityOf(slot.Item)?.SceneName ?? "")),
        Column(2,
            Heading("").Always(city => city.Text = CityOf(slot.Item)?.DisplayName ?? ""),
            Small("").AsWritten().Always(title => title.Text = slot.Item.Properties.Get<string>(RoomKeys.Title) ?? "")).Grow(),
        Picture(Icons.Friends, 28, Colours.TextSoft),
        Strong("").Always(places => places.Text = $"{slot.Item.Players}/{slot.Item.Size}"),
        Picture(Icons.Next, 26, Colours.TextFaint))).Named("Ride").Does(() => Chosen?.Join(slot.Item.Name));

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // The list comes with the connection.
        _ = AuthenticationRoomnet.Instance?.LoginToRoomnetIfNetworkAvailable();
    }
}
