using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>All rooms that one can enter, with what one wants to know before.</summary>
sealed class RoomList : Widget
{
    const float RowHeight = 124;

    readonly RealtimeJoinHandler rooms = new();

    public RoomList()
    {
        TextField search = new(Icons.Search, "Find a room") { Limit = RLobbyGameSettings.LongestName };
        search.Changed += rooms.OnChangedSearchFilter;
        this.With(rooms);
        Contains(Panel(
            Row(Space.M, Heading("Rooms"), Rest(), search.Wide(360).Named("Search")),
            Filled(List(() => rooms.Shown, RowHeight, Entry), StateOf, "Looking for others",
                Live(() => search.Text != "", searches => searches ? Text("No room has this name.", Colours.TextSoft)
                    : Empty(Icons.Friends, "Nobody drives with others right now", "Make a room, and others find it here.",
                        Button("Make a room", Icons.Plus).Named("MakeOne").Does(() => QVLobbyHandler.Rides?.OnClick_CreateRoom()))), FreeRidePage.Connect).Grow(),
            Row(Space.M, Small("").Grow().Always(hint => hint.Text = rooms.Chosen is null && rooms.Shown.Count > 0 ? "Choose a room to join it" : ""),
                Button("Join", Icons.Play).Wide(260).Does(rooms.OnClick_JoinRoom)
                    .Always(join => join.Interactable = rooms.Chosen is { } room && !RealtimeJoinHandler.IsFull(room)))));
        rooms.AsksSize += () => Dialogs.Ask("A large room", "More than six cars in one street need a fast machine and a good connection.",
            QuietButton("Not now"), ActionButton("Join").Does(rooms.OnClick_GoToRoom));
    }

    /// <summary>While a cover says what the player waits for, the place of the list stays empty.</summary>
    Filling StateOf() => rooms.Shown.Count > 0 || AuthenticationRoomnet.IsWaiting ? Filling.Full
        : rooms.IsKnown ? Filling.Empty : rooms.HasFailed ? Filling.Failed : Filling.Loading;

    Widget Entry(Slot<RoomListing> slot) => new Button(Panes.Raised, Space.M, Space.S, Row(Space.M,
        new ImageBox(null, 150, 100).Always(picture => picture.Art = RoomWords.PictureOf(slot.Item.Properties)),
        Column(2,
            Heading("").AsWritten().Always(title => title.Text = PlainText.Of(RealtimeJoinHandler.NameOf(slot.Item))),
            Row(Space.M, Small("").Always(city => city.Text = DropDownMapSelects.NameOf(MapOf(slot.Item), DayAndNightController.IsNight(slot.Item.Properties))),
                Small("").Always(state => state.Text = slot.Item.Properties.Get<int>(RoomKeys.Status) == (int)GameStatus.Ingame ? "On the road" : "Not started yet"))).Grow(),
        Sign(Icons.Crown, () => slot.Item.Properties.Get<bool>(RoomKeys.Vip)),
        Sign(Icons.Siren, () => slot.Item.Properties.Get<bool>(RoomKeys.Police) && RLobbyGameSettings.HasPolice(MapOf(slot.Item))),
        Sign(Icons.Lock, () => RealtimeJoinHandler.IsLocked(slot.Item)),
        Picture(Icons.Friends, 28, Colours.TextSoft),
        Strong("").Firm().Always(places =>
        {
            places.Text = $"{slot.Item.Players}/{Math.Max(slot.Item.Players, slot.Item.Size)}";
            places.Colour = RealtimeJoinHandler.IsFull(slot.Item) ? Colours.Warning : Colours.Text;
        }).Wide(62))).Named("Ride").Does(() => rooms.SelectRoom(slot.Item.Name))
        .Always(row => row.Pane = rooms.Chosen?.Name == slot.Item.Name ? Panes.Chosen : Panes.Raised);

    static Quarv.Weather MapOf(RoomListing room) => (Quarv.Weather)room.Properties.Get<int>(RoomKeys.Map);

    static Widget Sign(Icon icon, Func<bool> shown) => Picture(icon, 28, Colours.TextSoft).Always(sign => sign.Opacity = shown() ? 1 : 0);
}
