using System.Diagnostics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A room with two others in it, seen by its master. Each is a game of its own.</summary>
class RoomScreen : TwoCars
{
    static readonly (string Name, string Car, int Paint)[] friends = [("Marta", "m5e60", 0xC8102E), ("Jonas", "raptor", 0xF2B705), ("Ilse", "miata", 0x0FA3A3)];

    protected static (string Name, string Car, int Paint) Self => friends[Own];

    protected virtual int Friends => 2;

    /// <summary>What the others do.</summary>
    protected virtual string Part => "room-friend";

    public override void Open() => Step("gather", robot =>
    {
        Choose(robot, "MakeRoom");
        Until(robot, () => Rooms.Inside, "the room");
        PlayFor(robot, 2);
        robot.Picture("alone");
        for (int i = 0; i < Friends; i++) Call(Part, i);
        Until(robot, () => RoomSession.Instance.Client.Players.Count == Friends + 1, "the friends");
        Until(robot, () => Scenes.Find<RLobbyChat>()!.messages.Count(line => line.Type == ChatMessageType.chat) == Friends, "their words");
        PlayFor(robot, 3);
        Gathered(robot);
    });

    protected virtual void Gathered(Robot robot)
    {
        robot.Click(Robot.Find<TextField>("ChatText"));
        robot.Type("Hi all! Sea or old town?");
        robot.Press(Raylib_cs.KeyboardKey.Enter);
        PlayFor(robot, 1);
    }
}

/// <summary>One of those who join: with a name, a car and a few words of his own.</summary>
class RoomFriend : RoomScreen
{
    public override void Open() => Step("join", robot =>
    {
        Dress();
        Choose(robot);
        Enter(robot);
        Scenes.Find<RLobbyChat>()!.SendChatMessage("Hello from " + Self.Name);
        PlayFor(robot, 2);
        robot.Picture("joined");
        Stay(robot);
    });

    protected virtual void Stay(Robot robot) => PlayFor(robot, 200);

    /// <summary>To whoever wants to be his friend.</summary>
    protected static void SayYes(Robot robot)
    {
        Until(robot, () => FriendRequestsManager.frQue.Count == 1, "his request");
        PlayFor(robot, 1);
        robot.Picture("request");
        // A tab of the room has the same name as the button above.
        Scenes.Find<Content.MainMenu>()!.Open("Friends");
        Press(robot, "AcceptRequest", "Back");
    }

    protected static void Dress()
    {
        var (name, car, paint) = Self;
        Equip = () =>
        {
            // Those of the last time are still taken.
            _ = API.EmitChangeUsername(new($"{name}{Random.Shared.Next(100)}"));
            var save = Database.Instance;
            (save.Cars, save.CurrentCar) = ([.. save.Cars, car], car);
            InAppPurchaseProcess.AddCarCustomizationInfo([car]);
            var records = save.CarCustomizationInfos;
            records[car].carBodyColor = [(paint >> 16) / 255f, (paint >> 8 & 255) / 255f, (paint & 255) / 255f, 1];
            save.CarCustomizationInfos = records;
        };
    }

    protected static void Enter(Robot robot)
    {
        Until(robot, () => Scenes.FindAll<Button>().Exists(row => row.Object.Name == "Ride"), "a room");
        robot.Click(Robot.Find<Button>("Ride"));
        robot.Click(Robot.Find<Button>("Join"));
        Until(robot, () => Rooms.Inside, "the room");
        PlayFor(robot, 1);
    }
}

/// <summary>What the master decides: city, hour, name, password and size.</summary>
sealed class RoomSettings : RoomScreen
{
    public override void Open() => Step("decide", robot =>
    {
        Choose(robot, "MakeRoom");
        Until(robot, () => Rooms.Inside, "the room");
        PlayFor(robot, 1);
        Write(robot, "RoomName", "Evening by the sea");
        Write(robot, "RoomPassword", "anchor");
        robot.Click(Robot.Find<Button>("MapPicture"));
        PlayFor(robot, 1);
        robot.Picture("cities");
        robot.Click(Robot.Find<Button>(Constants.MultiplayerSceneDay));
        PlayFor(robot, 1);
        robot.Click(Robot.Find<Button>("DayNight"));
        PlayFor(robot, 0.5);
        robot.Click(Robot.Find<Button>("DropDown"));
        PlayFor(robot, 0.5);
        robot.Picture("sizes");
        robot.Press(Raylib_cs.KeyboardKey.Escape);
        PlayFor(robot, 0.5);
    });

    static void Write(Robot robot, string field, string text)
    {
        robot.Click(Robot.Find<TextField>(field));
        robot.Press(Raylib_cs.KeyboardKey.End);
        for (int i = 0; i < RLobbyGameSettings.LongestName; i++) robot.Press(Raylib_cs.KeyboardKey.Backspace);
        robot.Type(text);
        robot.Press(Raylib_cs.KeyboardKey.Enter);
        PlayFor(robot, 0.3);
    }
}

/// <summary>Two meet, become friends, and one asks the other back into a locked room.</summary>
sealed class RoomInvitation : RoomScreen
{
    protected override int Friends => 1;
    protected override string Part => "room-invited";

    protected override void Gathered(Robot robot)
    {
        robot.Click(Robot.Find<Button>("Befriend"));
        Until(robot, () => ExternalDatabase.Instance.QVFriendIds.Count == 1, "his yes");
        robot.Picture("friends");
        Scenes.Find<RLobbyGameSettings>()!.OnPassChange("anchor");
        Until(robot, () => RoomSession.Instance.Client.Players.Count == 1, "his leaving");
        // The way to ask somebody in goes over to the place that he has left.
        PlayFor(robot, 0.5);
        robot.Click(Robot.Find<Button>("InviteBut"));
        Until(robot, () => Scenes.FindAll<Button>().Exists(button => button.Object.Name == "Invite"), "him online");
        robot.Click(Robot.Find<Button>("Invite"));
        PlayFor(robot, 0.5);
        robot.Picture("asked");
        Until(robot, () => RoomSession.Instance.Client.Players.Count == 2, "him");
        PlayFor(robot, 2);
    }
}

sealed class RoomInvited : RoomFriend
{
    protected override void Stay(Robot robot)
    {
        SayYes(robot);
        PlayFor(robot, 3);
        robot.Click(Robot.Find<Button>("Back"));
        Until(robot, () => !Rooms.Inside, "the list");
        PlayFor(robot, 1);
        robot.Picture("locked");
        Answer(robot, "invitation");
        Until(robot, () => Rooms.Inside, "the room");
        PlayFor(robot, 2);
        robot.Picture("back");
        PlayFor(robot, 60);
    }

    static void Answer(Robot robot, string what)
    {
        Until(robot, () => Scenes.FindAll<Button>().Exists(button => button.Object.Name == "Accept"), what);
        PlayFor(robot, 1);
        robot.Picture(what);
        robot.Click(Robot.Find<Button>("Accept"));
    }
}

/// <summary>The rooms of others: found by name, and entered with the password.</summary>
sealed class ListOfRooms : RoomScreen
{
    public override string Name => "rooms";

    public override void Open() => Step("find a room", robot =>
    {
        Choose(robot);
        for (int i = 0; i < 2; i++) Call("room-opened", i);
        Until(robot, () => Scenes.FindAll<Button>().Count(row => row.Object.Name == "Ride") > 1, "the rooms");
        PlayFor(robot, 4);
        robot.Picture("all");
        robot.Click(Robot.Find<TextField>("Search"));
        robot.Type("marta");
        PlayFor(robot, 0.5);
        robot.Click(Robot.Find<Button>("Ride"));
        PlayFor(robot, 0.5);
        robot.Picture("chosen");
        robot.Click(Robot.Find<Button>("Join"));
        PlayFor(robot, 0.5);
        robot.Type("anchor");
        PlayFor(robot, 0.5);
        robot.Picture("password");
        robot.Press(Raylib_cs.KeyboardKey.Enter);
        Until(robot, () => Rooms.Inside, "the room");
        PlayFor(robot, 2);
    });
}

sealed class RoomOpened : RoomFriend
{
    public override void Open() => Step("open a room", robot =>
    {
        Dress();
        Choose(robot, "MakeRoom");
        Until(robot, () => Rooms.Inside, "the room");
        PlayFor(robot, 0.5);
        var settings = Scenes.Find<RLobbyGameSettings>()!;
        if (Self.Name == "Marta") settings.OnPassChange("anchor");
        else settings.SelectMap(Quarv.Weather.Night);
        Stay(robot);
    });
}
