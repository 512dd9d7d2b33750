using Quarv.Engine;
using Quarv.Wire;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Others who wait for a match, as the stage wants them to.</summary>
abstract class QueueStage : FriendStage
{
    protected static MatchmakingSystem Waiting => MatchmakingSystem.Instance!;

    static GenericRoomRequest Request(string type, int room = -1) => new(type, room, false) { region = RoomnetRegionSelector.Region, roomnetVersion = AuthenticationRoomnet.VERSION };

    protected static void Look(Neighbour who, string type) => Task.Run(async () =>
    {
        await who.Ask(QueueEvents.FindRoom, Request(type));
        await Stay(who, type);
    });

    static async Task Stay(Neighbour who, string type)
    {
        do await Task.Delay(2000);
        while ((await who.Ask(QueueEvents.Heartbeat, Request(type))).Success);
    }

    protected static void SaysYes(Neighbour who) => who.On(Pushes.ObrInvitation, asked => Task.Run(async () =>
    {
        await who.Ask(QueueEvents.ReplyInvite, new(true, asked.sender.idnumber, "") { region = RoomnetRegionSelector.Region, roomnetVersion = AuthenticationRoomnet.VERSION });
        await Stay(who, MatchmakingSystem.TeamArena);
    }));

    protected static void Count(Robot robot, int players) => Until(robot, () => Waiting.currentRoom?.players.Count == players, $"{players} of them");

    protected static void Drive(Robot robot)
    {
        Press(robot, "Modes", "Free ride", "Play", "City", Constants.MultiplayerSceneDay);
        Until(robot, () => NetworkManager.Instance?.localCar is not null, "the own car");
        PlayFor(robot, 4);
    }
}

/// <summary>The arena: one after the other comes.</summary>
sealed class Queue : QueueStage
{
    protected override void Show(Robot robot)
    {
        Press(robot, "Modes", "Arena");
        Count(robot, 1);
        PlayFor(robot, 1);
        robot.Picture("alone");
        Look(Others[0], MatchmakingSystem.Arena);
        Look(Others[1], MatchmakingSystem.Arena);
        Count(robot, 3);
        PlayFor(robot, 1.5);
    }
}

/// <summary>A friend is asked, says yes, and both look for rivals.</summary>
sealed class TeamParty : QueueStage
{
    protected override void Show(Robot robot)
    {
        Befriend(robot, 6);
        foreach (int i in new[] { 0, 2 }) Say(Others[i], new() { state = PlayerState.MainMenu });
        Say(Others[4], new() { state = PlayerState.Quiz });
        Press(robot, "Modes", "Team arena");
        Until(robot, () => Scenes.FindAll<Button>().Exists(button => button.Object.Name == "AskFriend"), "the friends");
        PlayFor(robot, 1);
        robot.Picture("friends");
        foreach (var other in Others) SaysYes(other);
        robot.Click(Scenes.FindAll<Button>().First(button => button is { Object.Name: "AskFriend", Interactable: true }));
        Until(robot, () => Waiting.IsParty && Waiting.currentRoom!.players.Count == 2, "the friend");
        var mate = Others.First(other => other.Id == Scenes.Find<MenuMatchmakingHelper>()!.Mate!.idnumber);
        mate.Tell(QueueEvents.SendMessage, new(0, "Here I am. Shall I push or guard?", Guid.NewGuid().ToString("N")));
        PlayFor(robot, 1);
        robot.Click(Robot.Find<TextField>("ChatText"));
        robot.Type("You push!");
        robot.Press(KeyboardKey.Enter);
        PlayFor(robot, 1);
        robot.Picture("pair");
        Press(robot, "Start");
        Look(Others[9], MatchmakingSystem.TeamArena);
        Count(robot, 3);
        PlayFor(robot, 1.5);
    }
}

/// <summary>From the phone into the queue, while one drives on, and out of the ride when the match is complete. Then nobody comes, and the way back opens the ride again.</summary>
sealed class QueueCity : QueueStage
{
    protected override void Show(Robot robot)
    {
        Drive(robot);
        robot.Strike(KeyboardKey.F1);
        PlayFor(robot, 1);
        Press(robot, "Modes");
        robot.Picture("modes");
        Press(robot, "QueueOBR");
        Look(Others[0], MatchmakingSystem.Arena);
        Count(robot, 2);
        robot.Holding = key => key == KeyboardKey.W;
        PlayFor(robot, 2);
        robot.Picture("drives-on");
        robot.Holding = null;
        Look(Others[1], MatchmakingSystem.Arena);
        Look(Others[2], MatchmakingSystem.Arena);
        Until(robot, () => Waiting.roomTransition, "the match");
        PlayFor(robot, 1);
        robot.Picture("found");
        Until(robot, () => OnlineBattleRoyaleSystem.Instance is not null && ThisPlayer.Car is not null, "the platform");
        Until(robot, () => OnlineBattleRoyaleSystem.Instance is { IsAlone: true }, "the others not to come");
        PlayFor(robot, 1);
        robot.Picture("nobody");
        Press(robot, "Garage");
        Until(robot, () => Scenes.Active.Name == Constants.MultiplayerSceneDay && ThisPlayer.Car is not null, "the way back");
        PlayFor(robot, 3);
    }
}

/// <summary>Somebody calls to all who drive, and one click follows him.</summary>
sealed class Challenge : QueueStage
{
    protected override void Show(Robot robot)
    {
        Drive(robot);
        Task.Run(() => Others[1].Ask(QueueEvents.SendModeNotification, new("OBR1v1", RoomnetRegionSelector.Region)));
        Until(robot, () => Scenes.Find<QVModeNotificationManager>()?.Challenge is not null, "the challenge");
        PlayFor(robot, 1);
        robot.Picture("called");
        Press(robot, "Accept");
        Until(robot, () => Waiting.startedRoomSearch, "the search");
        PlayFor(robot, 1);
    }
}

/// <summary>Two real games find each other and stand on the platform a moment later.</summary>
sealed class QueueFound : RoomScreen
{
    public override void Open() => Step("find a match", robot =>
    {
        OpenMenu(robot);
        Press(robot, "Modes", "Arena");
        robot.Click(Robot.Find<Switch>("TwoAreEnough"));
        Call("queue-rival");
        Until(robot, () => MatchmakingSystem.Instance!.roomTransition, "the match");
        PlayFor(robot, 0.3);
        robot.Picture("found");
        Until(robot, () => OnlineBattleRoyaleSystem.Instance is { Phase: ArenaPhase.Countdown or ArenaPhase.Rounds }, "the platform");
        PlayFor(robot, 1.5);
    });
}

sealed class QueueRival : RoomFriend
{
    public override void Open() => Step("come", robot =>
    {
        Dress();
        OpenMenu(robot);
        Press(robot, "Modes", "Arena");
        PlayFor(robot, 120);
    });
}
