using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Into the room of a friend, or a friend into the own one.</summary>
static class FriendRooms
{
    const double Patience = 15, ForList = 4;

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
        else if (Rooms.Inside && Client.RoomName == room.roomName) Tell("You are in the same room", "He sits beside you");
        else if (Rooms.Inside)
            Dialogs.Ask("Leave your room?", $"{name} is in another one.", QuietButton("Stay"), ActionButton("Follow").Does(() =>
            {
                Rooms.Leave();
                Background.Instance.Run(Enter(room.roomName));
            }));
        else Background.Instance.Run(Enter(room.roomName));
    }

    /// <summary>The list of rooms comes with the connection. It says whether there is still room, and a password.</summary>
    static async Routine Enter(string room)
    {
        for (double until = Clock.RealTime + Patience; Client.State is RoomState.InRoom or RoomState.Leaving && Clock.RealTime < until;) await Wait.Frame;
        if (AuthenticationRoomnet.Instance?.LoginToRoomnetIfNetworkAvailable() is not { } way) return;
        while (!way.IsCompleted) await Wait.Frame;
        if (!way.Result) return;
        for (double until = Clock.RealTime + ForList; !Client.Rooms.ContainsKey(room) && Clock.RealTime < until;) await Wait.Frame;
        if (!Client.Rooms.TryGetValue(room, out var listing)) Tell("The room is closed", "He drives somewhere else by now");
        else if (RealtimeJoinHandler.IsFull(listing)) Tell("The room is full", "Ask him to drive with you in another one");
        else if (RealtimeJoinHandler.IsLocked(listing)) AskPassword(room);
        else Go(room);
    }

    static void Tell(Phrase title, Phrase text) => Scenes.Find<Toasts>()?.Show(Icons.Friends, title, text, Colours.Gold);

    static void AskPassword(string room)
    {
        TextField password = new(Icons.Lock, "Password") { Limit = RLobbyGameSettings.LongestPassword };
        var join = ActionButton("Join").Does(() => Go(room, password.Text));
        password.Submitted += _ => join.Press();
        Dialogs.Ask("This room is locked", "Your friend knows the password. If he asks you in, you need none.", password.Named("Password"), QuietButton("Not now"),
            join.Always(button => button.Interactable = !string.IsNullOrWhiteSpace(password.Text)));
        Background.Instance.AfterReal(0.1f, () => Focus.Set(password.Live(), byKeys: false));
    }

    static void Go(string room, string password = "")
    {
        ModeSwitcher.Instance?.SwitchMode(PlayMode.Realtime);
        QVLobbyHandler.Rides?.Join(room, password);
    }

    /// <summary>Into the free ride that the player is in, or a new one. A race has no place for him.</summary>
    public static void Invite(FriendPanel friend)
    {
        if (!Rooms.Inside || Rooms.IsFreeRide) Call(friend);
        else
            Dialogs.Ask("Leave your room?", "He can only join you in a free ride.", QuietButton("Stay"), ActionButton("Free ride").Does(() =>
            {
                Rooms.Leave();
                Call(friend);
            }));
    }

    static void Call(FriendPanel friend)
    {
        friend.Asked();
        Background.Instance.Run(Ask(friend));
    }

    static async Routine Ask(FriendPanel friend)
    {
        for (double until = Clock.RealTime + Patience; Client.State is RoomState.Leaving && Clock.RealTime < until;) await Wait.Frame;
        if (!Rooms.Inside) Background.Instance.Run(RealtimeLobbyHandler.OpenRoomAndCheckRoomnet);
        for (double until = Clock.RealTime + Patience; !Rooms.Inside; await Wait.Frame)
            if (Clock.RealTime > until)
            {
                friend.OnInviteAnswerCameBack();
                return;
            }
        RLobbyFRPanelGrid.SendDuelByCheck(friend.PlayerData);
        Scenes.Find<Toasts>()?.Show(Icons.Friends, $"{PlainText.Of(friend.PlayerData.username)} is asked", "He can join you with one click", Colours.Cash);
    }
}
