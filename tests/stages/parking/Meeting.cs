using System.Diagnostics;
using Quarv.Content;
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
        Enter(robot);
        PlayFor(robot, 2);
        robot.Picture("alone");
        List<Process> rivals = [.. Enumerable.Range(0, Friends).Select(number => Call(number, Part))];
        try
        {
            Until(robot, () => RoomSession.Instance.Client.Players.Count == Friends + 1, "a rival");
            Met(robot);
        }
        finally
        {
            foreach (var rival in rivals)
                if (!rival.HasExited) rival.Kill();
        }
    });

    static void Enter(Robot robot)
    {
        Press(robot, "Modes", "Parking", "Play");
        Until(robot, () => Rooms.Inside, "the hall");
    }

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
        Stay(robot);
    });
}
