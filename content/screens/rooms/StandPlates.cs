using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Names over the cars of the others, and over the first free place the way to ask somebody in.</summary>
static class StandPlates
{
    /// <summary>Metres; over the free place one also sees past the player's own figure.</summary>
    const float OverCar = 1.9f, OverFloor = 1.4f;

    static RealtimeLobbyHandler? Room => RealtimeLobbyHandler.Instance;
    static RoomClient Client => RoomSession.Instance.Client;

    public static Widget All() => Overlay([GarageManager.Instance?.garageTarget is { } own ? Hold(Self(), own, OverCar) : Gap(),
        .. (Room?.spawnTransforms ?? []).Select(place => (Widget)Overlay(Hold(Name(place), place, OverCar), Hold(Invitation(place), place, OverFloor)))]);

    static Widget Hold(Widget plate, SceneObject place, float height) => plate.With(new WorldLabel(place, new(0, height, 0)) { Near = 20 });

    static Card Self() => Card(Panes.Hud, Space.M, 8, Row(10, Strong(Client.Name).AsWritten(), Small($"Level {PlayerLevel.Instance?.level ?? 1}").Firm()));

    static Widget Name(SceneObject place) => Live(() => Room?.GuestOn(place)?.Player, player => player is null ? Gap() : Row(Space.XS,
        Card(Panes.Hud, Space.M, 8, Row(10, Strong(player.Name).AsWritten(), player.Get<bool>("issub") ? Picture(Icons.Crown, 22, Colours.Gold) : Gap())),
        Rooms.IsMaster ? IconButton(Icons.Close, 40).Hinted("Send away").Does(() =>
        {
            if (Room?.GuestOn(place) is { } guest) RoomPeople.AskKick(guest);
        }) : Gap()));

    static Widget Invitation(SceneObject place) => Live(() => (IsNext(place), Client.Players.Count, Client.Options.Size), state => !state.Item1 ? Gap()
        : new Button(Panes.Pill, Space.M, 8, Row(Space.S, Picture(Icons.Plus, 26), Strong("Ask a friend in"),
            Strong($"{state.Count}/{state.Size}", Colours.TextSoft).Firm())).Named("InviteBut").Does(() => Room?.OpenRoomByFriends()));

    /// <summary>In narrow windows it would stand behind the list of players, which asks the same.</summary>
    static bool IsNext(SceneObject place) => !Kit.IsNarrow && Room is { } room && Client.Players.Count < Client.Options.Size
        && room.spawnTransforms.FirstOrDefault(free => room.GuestOn(free) is null) == place;
}
