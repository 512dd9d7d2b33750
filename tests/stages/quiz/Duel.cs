/*
 * Plays a quiz duel between two running copies of the game, one driven by `QuizDuel` and the other
 * by `QuizDuelFriend`. They keep in step by waiting for what the other side causes on their own
 * screen: a friendship, a challenge, a question, a request for a rematch. Both play through the
 * shared `PlayDuel` and must pass it the same number of questions. Afterwards the first asks for a
 * rematch and the second refuses.
 */
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Two copies of the game: friends first, then a duel, a few questions, and both at their desks.</summary>
sealed class QuizDuel : RoomScreen
{
    protected override int Friends => 1;
    protected override string Part => "quiz-duel-friend";

    protected override void Gathered(Robot robot)
    {
        robot.Click(Robot.Find<Button>("Befriend"));
        Until(robot, () => ExternalDatabase.Instance.QVFriendIds.Count == 1, "his yes");
        robot.Click(Robot.Find<Button>("Back"));
        PlayFor(robot, 1);
        if (Scenes.FindAll<Button>().Find(button => button.Object.Name == "Close the room") is { } close) robot.Click(close);
        Until(robot, () => !Rooms.Inside, "the way out");
        Scenes.Find<Content.MainMenu>()!.Open("Duel");
        Until(robot, () => Scenes.FindAll<Button>().Exists(button => button.Object.Name == "Challenge"), "him online");
        PlayFor(robot, 1);
        robot.Picture("friends");
        robot.Click(Robot.Find<Button>("Challenge"));
        // A lobby that does not exist yet fails the pattern just like one without the request, so
        // both cases go on waiting.
        Until(robot, () => Scenes.Find<DuelLobby>() is { requestPanel: true }, "the room of the duel");
        PlayFor(robot, 0.5);
        robot.Picture("asked");
        PlayDuel(robot, 7);
        var end = Scenes.Find<StateController>()!.Get<EndState>();
        Until(robot, () => end.MayAskAgain, "both scores");
        PlayFor(robot, 1.5);
        robot.Picture("end");
        robot.Click(Robot.Find<Button>("Rematch"));
        Until(robot, () => end.IsRefused, "his no");
        PlayFor(robot, 0.5);
        robot.Picture("refused");
    }

    /// <summary>Answers so many questions, each after a while of his own.</summary>
    public static void PlayDuel(Robot robot, int questions)
    {
        Until(robot, () => Scenes.Find<StateController>() is { CurrentState: not null }, "the studio");
        var round = Scenes.Find<StateController>()!.Get<MidGameState>();
        for (int i = 1; i <= questions; i++)
        {
            int number = i;
            // Both conditions count: the number alone may change before the question can be
            // answered, and an open round alone could still be the last one.
            Until(robot, () => StateController.Info.roundCount == number && round.IsOpen, $"question {i}");
            // Gives one to three seconds by the length of the name: five letters give 1 + 2 = 3,
            // six give 1. Two names can still give the same pause.
            PlayFor(robot, 1 + Self.Name.Length % 3);
            robot.Click(Robot.Find<Button>("Answer 1"));
            PlayFor(robot, 0.8);
            robot.Picture($"round-{i}");
        }
    }
}

sealed class QuizDuelFriend : RoomFriend
{
    protected override void Stay(Robot robot)
    {
        SayYes(robot);
        Until(robot, () => Scenes.FindAll<Button>().Exists(button => button.Object.Name == "Accept"), "duel");
        PlayFor(robot, 1);
        // The room in which they met is closed.
        if (Scenes.FindAll<Button>().Find(button => button.Object.Name == "All right") is { } known) robot.Click(known);
        PlayFor(robot, 0.5);
        robot.Picture("duel");
        robot.Click(Robot.Find<Button>("Accept"));
        PlayFor(robot, 1);
        QuizDuel.PlayDuel(robot, 7);
        Until(robot, () => Scenes.Find<StateController>()!.Get<EndState>().tweenAskPlayAgain.IsOpen, "another match");
        PlayFor(robot, 1);
        robot.Click(Robot.Find<Button>("Refuse"));
        // Keeps this copy running after the refusal, while the other still waits for it and takes
        // its last picture.
        PlayFor(robot, 20);
    }
}
