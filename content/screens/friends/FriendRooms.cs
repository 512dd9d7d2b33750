using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Into the room of a friend, or a friend into the own one.</summary>
static class FriendRooms
{
    const double Patience = 15;

    static RoomClient Client => RoomSession.Instance.Client;

    public static void Join(PlayerStatus friend)
    {
        if (friend.roomInfo is not { } room) return;
        string name = PlainText.Of(friend.username);
        if (room.gameVersion != AppVersion.Text)
            Dialogs.Ask("Another version", $"{name} plays another version of the game. With the newest one you find each other.", ActionButton("All right"));
        else if (room.region != "" && room.region != RoomnetRegionSelector.Region)
            Dialogs.Ask("Another region",
                $"{name} drives in the region {(Phrase)RegionPicker.NameOf(room.region)}. Choose it on the page of the free ride, then you can follow.",
                ActionButton("All right"));
        else if (Rooms.Inside && Client.RoomName == room.roomName) Tell("You are in the same room", $"{name} is here, too");
        else Background.Instance.Run(Enter(name, room.roomName));
    }

    /// <summary>The own room is left when the other one opens, and no sooner.</summary>
    static async Routine Enter(string friend, string room, string password = "")
    {
        if (!Rooms.Inside)
        {
            Go(room, password);
            return;
        }
        string? shut = null;
        void Hear(string why) => shut = why;
        Client.Knocked += Hear;
        Client.Knock(room, password);
        for (double until = Clock.RealTime + Patience; shut is null && Rooms.Inside && Clock.RealTime < until;) await Wait.Frame;
        Client.Knocked -= Hear;
        if (shut == "") Leave($"{friend} is in another one.", "Follow", () => Go(room, password));
        else if (shut == "wrong password") RoomNotices.AskPassword(password, said => Background.Instance.Run(Enter(friend, room, said)));
        else RoomNews.TellRefusal(shut ?? "");
    }

    /// <summary>Asks first: what the player wants next has a room of its own.</summary>
    public static void Leave(Phrase why, Phrase yes, Action then) => Dialogs.Ask("Leave your room?",
        Rooms.EndsWithMe && Client.Players.Count > 1 ? "Those who are here leave it with you." : why,
        QuietButton("Stay"), ActionButton(yes).Does(() => Background.Instance.Run(Change(then))));

    static async Routine Change(Action then)
    {
        Rooms.Leave();
        for (double until = Clock.RealTime + Patience; Client.State is RoomState.Leaving && Clock.RealTime < until;) await Wait.Frame;
        then();
    }

    static void Tell(Phrase title, Phrase text) => Scenes.Find<Toasts>()?.Show(Icons.Friends, title, text, Colours.Gold);

    static void Go(string room, string password = "")
    {
        ModeSwitcher.Instance?.SwitchMode(PlayMode.Realtime);
        QVLobbyHandler.Rides?.Join(room, password);
    }

    /// <summary>Into the free ride that the player is in, or a new one. A race has no place for him.</summary>
    public static void Invite(FriendPanel friend)
    {
        if (!Rooms.Inside || Rooms.IsFreeRide) Call(friend);
        else Leave("Friends can join you only in a free ride.", "Free ride", () => Call(friend));
    }

    static void Call(FriendPanel friend)
    {
        friend.Asked();
        Background.Instance.Run(Ask(friend));
    }

    static async Routine Ask(FriendPanel friend)
    {
        if (!Rooms.Inside) Background.Instance.Run(RealtimeLobbyHandler.OpenRoomAndCheckRoomnet);
        for (double until = Clock.RealTime + Patience; !Rooms.Inside; await Wait.Frame)
            if (Clock.RealTime > until)
            {
                friend.OnInviteAnswerCameBack();
                return;
            }
        RLobbyFRPanelGrid.SendDuelByCheck(friend.PlayerData);
        Scenes.Find<Toasts>()?.Show(Icons.Friends, $"{PlainText.Of(friend.PlayerData.username)} is asked", "It takes one click to join you", Colours.Cash);
    }
}
