using Quarv.Engine;
using Quarv.Wire;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>A player who has friends already.</summary>
abstract class FriendStage : TownStage
{
    protected List<Neighbour> Others { get; private set; } = [];

    protected override void Before() => Others = Town.Fill(14, 500);

    /// <summary>All but the last ones say yes.</summary>
    protected void Befriend(Robot robot, int count) => Befriend(robot, Others[..count]);

    public static void Befriend(Robot robot, List<Neighbour> others)
    {
        foreach (var other in others) other.Tell(FriendEvents.Request, new() { idnumber = Database.Instance.IdNumber });
        Until(robot, () => FriendRequestsManager.frQue.Count == others.Count, "their requests");
        foreach (var sender in FriendRequestsManager.frQue.ToArray()) FriendRequestsManager.Reply(sender, true);
        Until(robot, () => QVClientCallbacks.friendInfos.Count == others.Count, "the friends");
    }

    protected static void Say(Neighbour who, PlayerStatus where) => _ = Task.Run(() => who.Ask(AccountEvents.RedisExpire, new(60, where))).Result;

    protected static RoomInfoForFriends Room(string name, Weather map, int players) =>
        new() { roomName = name, map = map, numberOfPeople = players, numberOfMaxPeople = 6, gameVersion = AppVersion.Text, region = RoomnetRegionSelector.Region };
}

/// <summary>Who is there comes first, with what he does.</summary>
sealed class Friends : FriendStage
{
    protected override void Show(Robot robot)
    {
        Press(robot, "Friends");
        PlayFor(robot, 1);
        robot.Picture("nobody-yet");
        Press(robot, "Back");
        Befriend(robot, 10);
        Say(Others[0], new() { state = PlayerState.OnlineGameplay, roomInfo = Room("Night Shift", Weather.Night, 4) });
        Say(Others[3], new() { state = PlayerState.CareerMode, levelName = "ta7" });
        Say(Others[5], new() { state = PlayerState.MainMenu });
        Say(Others[6], new() { state = PlayerState.Quiz });
        Say(Others[8], new() { state = PlayerState.OnlineGameplayLobby, roomInfo = Room("Sea or old town?", Weather.EldergateDay, 6) });
        foreach (var other in Others.Skip(10)) other.Tell(FriendEvents.Request, new() { idnumber = Database.Instance.IdNumber });
        Press(robot, "Friends");
        Until(robot, () => QVClientCallbacks.onlineFriendsFromSocket.Count == 5, "their places");
        PlayFor(robot, 1);
        robot.Picture("places");
        robot.Click(Scenes.FindAll<Button>().First(button => button.Object.Name == "More"));
        PlayFor(robot, 0.6);
    }
}

/// <summary>Somebody asks in the menu: a line in its bar, a number on the button, and his name on the page.</summary>
sealed class FriendRequest : FriendStage
{
    protected override void Show(Robot robot)
    {
        foreach (var other in Others.Take(5)) other.Tell(FriendEvents.Request, new() { idnumber = Database.Instance.IdNumber });
        Until(robot, () => FriendRequestsManager.frQue.Count == 5, "their requests");
        PlayFor(robot, 1);
        robot.Picture("told");
        Press(robot, "Friends", "AcceptRequest");
        Until(robot, () => QVClientCallbacks.friendInfos.Count == 1, "the friend");
    }
}

/// <summary>He asks beside the road, waits while the player writes, and a key says yes.</summary>
sealed class FriendRequestDriving : TwoCars
{
    protected override string Friend => "asking-friend";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        Until(robot, () => FriendRequestsManager.frQue.Count == 1, "his request");
        PlayFor(robot, 1);
        robot.Picture("asked");
        Press(robot, "Chat");
        PlayFor(robot, 12);
        Press(robot, "CloseChat");
        TwoWalkers.Press(robot, Raylib_cs.KeyboardKey.Enter, 0.2);
        Until(robot, () => QVClientCallbacks.friendInfos.Count == 1, "the friend");
        PlayFor(robot, 0.5);
    }
}

sealed class AskingFriend : TwoCars
{
    public override void Open() => Step("join and ask", robot =>
    {
        Join(robot, "Ride", "Join");
        PlayFor(robot, 8);
        RealtimeLobbyHandler.SendInvite(IngamePlayerList.Instance!.players.First(player => player.Player != RoomSession.Instance.Client.Me));
        PlayFor(robot, 60);
    });
}

/// <summary>Found by a part of the name, and asked.</summary>
sealed class PlayerSearch : FriendStage
{
    protected override void Show(Robot robot)
    {
        Press(robot, "Friends", "Find players");
        robot.Click(Robot.Find<TextField>("PlayerName"));
        robot.Type("ar");
        robot.Press(KeyboardKey.Enter);
        PlayFor(robot, 1);
        Press(robot, "Befriend");
    }
}

/// <summary>The own code, and that of a friend.</summary>
sealed class InviteCode : FriendStage
{
    protected override void Show(Robot robot)
    {
        int gold = Database.Instance.Gold;
        string code = Task.Run(() => Others[0].Ask(FriendEvents.NewInviteCode, new())).Result.inviteCode;
        Press(robot, "Friends", "Bring friends", "Invite");
        robot.Click(Robot.Find<TextField>("FriendsCode"));
        robot.Type("WRONG1");
        robot.Press(KeyboardKey.Enter);
        PlayFor(robot, 1);
        robot.Picture("wrong");
        for (int i = 0; i < 6; i++) robot.Press(KeyboardKey.Backspace);
        robot.Type(code);
        robot.Press(KeyboardKey.Enter);
        PlayFor(robot, 1);
        if (Database.Instance.Gold != gold + QVShare.rewardGold) throw new InvalidOperationException("The gold did not come.");
    }
}

/// <summary>Six friends came: six gifts wait, and one is taken.</summary>
sealed class GiftLadder : FriendStage
{
    protected override void Show(Robot robot)
    {
        string code = Task.Run(async () => (await API.EmitCheckInvite()).inviteCode) is var asked ? Wait(robot, asked) : "";
        foreach (var other in Others.Take(6)) _ = Task.Run(() => other.Ask(FriendEvents.ConfirmInvite, new(code))).Result;
        Press(robot, "Friends", "Bring friends");
        Until(robot, () => ExternalDatabase.Instance.inviteCompleteFriendCount == 6, "the count");
        Press(robot, "Claim0", "Claim5");
        if (!Database.Instance.RedeemedGifts.SequenceEqual([0, 5])) throw new InvalidOperationException("The gifts did not come.");
    }

    static T Wait<T>(Robot robot, Task<T> promise)
    {
        Until(robot, () => promise.IsCompleted, "an answer");
        return promise.Result;
    }
}

/// <summary>A friend drives in his room; one click, and both are in it.</summary>
sealed class FriendJoined : TwoCars
{
    public override void Open() => Step("follow a friend", robot =>
    {
        OpenMenu(robot);
        Call("hosting-friend", told: Database.Instance.IdNumber);
        Until(robot, () => FriendRequestsManager.frQue.Count == 1, "his request");
        FriendRequestsManager.Reply(FriendRequestsManager.frQue[0], true);
        Press(robot, "Friends");
        Until(robot, () => Scenes.FindAll<Button>().Exists(button => button is { Object.Name: "Join", Interactable: true }), "his room");
        PlayFor(robot, 1);
        robot.Picture("there");
        robot.Click(Scenes.FindAll<Button>().First(button => button is { Object.Name: "Join", Interactable: true }));
        Until(robot, () => Rooms.Inside && RoomSession.Instance.Client.Players.Count == 2, "the room");
        PlayFor(robot, 2);
    });
}

sealed class HostingFriend : TwoCars
{
    public override void Open() => Step("open a room", robot =>
    {
        Choose(robot, "MakeRoom");
        Until(robot, () => Rooms.Inside, "the room");
        SearchAddPlayer.SendInvite(Told, "");
        PlayFor(robot, 120);
    });
}
