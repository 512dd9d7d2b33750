using System.Diagnostics;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>The hall of the parking race: somebody waits, a rival comes, and they throw each other emotes.</summary>
class Meeting : RoomScreen
{
    protected override int Friends => 1;
    protected override string Part => "meeting-friend";

    public override void Open() => Step("meet", robot =>
    {
        OpenMenu(robot);
        Press(robot, "Modes", Card, "Play");
        Until(robot, () => Rooms.Inside, "the hall");
        PlayFor(robot, 2);
        robot.Picture("alone");
        for (int i = 0; i < Friends; i++) Call(Part, i);
        Until(robot, () => RoomSession.Instance.Client.Players.Count == Friends + 1, "a rival");
        Met(robot);
    });

    /// <summary>The mode's card.</summary>
    protected virtual string Card => "Parking";

    protected virtual void Met(Robot robot)
    {
        PlayFor(robot, 2.4);
        robot.Click(Scenes.FindAll<Button>().First(button => button.Object.Name.StartsWith("Emote", StringComparison.Ordinal)));
        PlayFor(robot, 0.8);
        robot.Picture("found");
    }
}

class MeetingFriend : RoomFriend
{
    public override void Open() => Step("come", robot =>
    {
        Dress();
        OpenMenu(robot);
        Press(robot, "Modes", "Parking", "Play");
        Until(robot, () => Rooms.Inside, "the hall");
        PlayFor(robot, 2);
        MeetingHandler.Current?.SendEmote(EmoteController.Emotes[3]);
        Until(robot, () => ParkinRaceGameDatas.activescript is not null, "the race");
        while (true) Race(robot);
    });

    /// <summary>Parks twice, and says yes to another round.</summary>
    static void Race(Robot robot)
    {
        Until(robot, () => ParkinRaceGameDatas.activescript is { Phase: ParkingPhase.Race }, "GO");
        var race = ParkinRaceGameDatas.activescript!;
        for (int i = 0; i < 2; i++)
        {
            PlayFor(robot, 2);
            var start = ParkRaceStartPointScript.activeScript!;
            var bay = start.Target!.Object.WorldPose;
            start.bus!.Get<VHC_CarControllerV3>()!.Rigid.Teleport(bay.Position + Vector3.UnitY * (VHC_CarControllerV3.RootHeight + 0.05f), bay.Rotation);
            Until(robot, () => race.owner.playerScore > i, "a bay");
        }
        robot.Picture("raced");
        Until(robot, () => Scenes.Find<ParkReturnToLobby>() is { IsAsked: true }, "the question");
        PlayFor(robot, 2);
        robot.Picture("asked");
        robot.Click(Robot.Find<Button>("Accept"));
        Until(robot, () => ParkinRaceGameDatas.activescript is { } next && next != race, "another round");
    }
}
