using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the pause menu has of the room whose city the player shares. Alone there is none of it.</summary>
sealed class MenuSettings : Widget
{
    public MenuSettings()
    {
        if (RoomSession.Current is not { State: RoomState.InRoom } room) return;
        Contains(Column(Space.S,
            Row(Space.S, Picture(Icons.Friends, 28, Colours.TextSoft),
                // Only those whom somebody has opened have a name.
                (RLobbyGameSettings.RoomName == "" ? Strong("Players") : Strong("").AsWritten().Always(title => title.Text = RLobbyGameSettings.RoomName)).Grow(),
                Strong("").Always(places => places.Text = $"{room.Players.Count}/{room.Options.Size}"))));
    }
}
