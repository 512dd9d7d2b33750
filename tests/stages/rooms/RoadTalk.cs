using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Two talk in the street: names and bubbles over the cars, the chat, and the list of who is there.</summary>
sealed class Chat : TwoCars
{
    protected override string Friend => "chat-friend";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        mine.Get<VHC_CarControllerV3>()!.StandAt(other.Position - other.Forward * 9 + System.Numerics.Vector3.UnitY * 0.1f, other.Rotation);
        Until(robot, () => QVRealtimeChatManager.Instance!.messages.Count > 0, "a word");
        PlayFor(robot, 1);
        if (RoomnetNetworkCulling.Instance is not { MyArea: > 0 }) throw new InvalidOperationException("The city has no areas.");
        robot.Picture("bubble");
        robot.Holding = key => key == KeyboardKey.Enter;
        PlayFor(robot, 0.2);
        robot.Holding = null;
        PlayFor(robot, 0.5);
        robot.Type("Race you to the harbour!");
        PlayFor(robot, 0.5);
        robot.Picture("writing");
        robot.Press(KeyboardKey.Enter);
        PlayFor(robot, 1);
        robot.Picture("said");
        robot.Click(Robot.Find<Button>("Emotes"));
        PlayFor(robot, 1);
        robot.Picture("ring");
        robot.Click(Robot.Find<Button>("cool"));
        PlayFor(robot, 1);
        robot.Picture("emote");
        robot.Click(Robot.Find<Button>("Players"));
        PlayFor(robot, 1);
        robot.Click(Scenes.FindAll<Button>().Last(button => button.Object.Name == "PassThrough"));
        PlayFor(robot, 1);
        robot.Picture("players");
        robot.Click(Robot.Find<Button>("ClosePlayers"));
        // He drives through the friend's car without touching it.
        float stood = other.Position.Length();
        robot.Holding = key => key == KeyboardKey.W;
        PlayFor(robot, 2.5);
        robot.Holding = null;
        PlayFor(robot, 1);
        if (MathF.Abs(other.Position.Length() - stood) > 0.5f) throw new InvalidOperationException("The friend was pushed.");
    }
}

sealed class ChatFriend : TwoCars
{
    public override void Open() => Step("join and talk", robot =>
    {
        // His card has a picture.
        Equip = () => Database.Instance.MostUsedCar = new() { ["supra"] = 12 };
        Join(robot, "Ride", "Join");
        PlayFor(robot, 6);
        string[] words = ["Nice car! Which engine is in it?", "I know a way over the roofs.", "<b>Follow</b> me, then we turn left at the big wheel and go down to the sea"];
        for (int i = 0; i < 12; i++)
        {
            QVRealtimeChatManager.Instance!.IsTyping = true;
            PlayFor(robot, 2);
            QVRealtimeChatManager.Instance.SendMessage(words[i % words.Length]);
            QVRealtimeChatManager.Instance.IsTyping = false;
            EmoteController.ClickedButton(EmoteController.Emotes[i % EmoteController.Emotes.Count]);
            PlayFor(robot, 5);
            robot.Picture($"{i}");
        }
    });
}
