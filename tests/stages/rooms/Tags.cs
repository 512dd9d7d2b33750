using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>What hangs over the cars of others: near, far, and behind a house.</summary>
sealed class Tags : TwoCars
{
    protected override string Friend => "tags-friend";

    public override void Open()
    {
        Equip = () => Database.Instance.CurrentBadge = "3";
        base.Open();
    }

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        var car = mine.Get<VHC_CarControllerV3>()!;
        foreach (float away in (float[])[8, 25, 60])
        {
            car.StandAt(other.Position - other.Forward * away + Vector3.UnitY * 0.1f, other.Rotation);
            PlayFor(robot, 1.5);
            robot.Picture($"{away}-m");
        }
        robot.Holding = key => key == KeyboardKey.N;
        PlayFor(robot, 1);
        robot.Picture("own");
        robot.Holding = null;
    }
}

/// <summary>Stands on a long avenue and talks.</summary>
sealed class TagsFriend : TwoCars
{
    public override void Open()
    {
        Equip = () =>
        {
            Database.Instance.CurrentBadge = "2";
            var clan = ExternalDatabase.Instance;
            (clan.clanName, clan.clanIcon, clan.clanColor) = ("Old Iron", "3", [1, 0.6f, 0.25f]);
        };
        Step("join and talk", robot =>
        {
            Join(robot, "Ride", "Join");
            PlayFor(robot, 1);
            NetworkManager.Instance!.localCar!.Get<VHC_CarControllerV3>()!.StandAt(WorldMap.Instance!.OnGround(new(-250, -417)) + Vector3.UnitY * 0.1f, Euler.ToRotation(new(0, 90, 0)));
            for (int i = 0; i < 12; i++)
            {
                QVRealtimeChatManager.Instance!.SendMessage("Can you read this from there?");
                EmoteController.ClickedButton(EmoteController.Emotes[i]);
                PlayFor(robot, 5);
            }
        });
    }
}

/// <summary>Everybody who is in the city, and what one can do about him.</summary>
sealed class PlayersInCity : TwoCars
{
    public override string Name => "players";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        robot.Click(Robot.Find<Button>("Players"));
        PlayFor(robot, 1);
        robot.Picture("list");
        robot.Click(Scenes.FindAll<Button>().Last(button => button.Object.Name == "Mute"));
        robot.Click(Scenes.FindAll<Button>().Last(button => button.Object.Name == "Befriend"));
        PlayFor(robot, 1);
        if (Database.Instance.MutedPlayers.Count != 1) throw new InvalidOperationException("Nobody was muted.");
    }
}

/// <summary>Both cars drive through each other, until one of them wants to be touched again.</summary>
sealed class PassThrough : TwoCars
{
    protected override string Friend => "push-friend";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        PlayFor(robot, 3);
        Toggle(robot);
        var stood = other.Position;
        var car = mine.Get<VHC_CarControllerV3>()!;
        car.StandAt(other.Position - other.Forward * 9 + Vector3.UnitY * 0.1f, other.Rotation);
        PlayFor(robot, 1);
        robot.Holding = key => key == KeyboardKey.W;
        Until(robot, () => Vector3.Distance(mine.Position, other.Position) < 1.5f, "the way into him");
        robot.Picture("inside");
        PlayFor(robot, 1.2);
        robot.Holding = null;
        if (Vector3.Distance(stood, other.Position) > 0.5f) throw new InvalidOperationException("The friend was pushed.");
        // Whoever stands in the other when contacts come back must not be thrown away.
        car.StandAt(other.Position + Vector3.UnitY * 0.05f, other.Rotation);
        PlayFor(robot, 0.5);
        Toggle(robot);
        PlayFor(robot, 2);
        if (Vector3.Distance(stood, other.Position) > 0.5f) throw new InvalidOperationException("The friend was thrown away.");
    }

    static void Toggle(Robot robot)
    {
        robot.Click(Robot.Find<Button>("Players"));
        PlayFor(robot, 0.7);
        robot.Click(Scenes.FindAll<Button>().Last(button => button.Object.Name == "PassThrough"));
        PlayFor(robot, 0.7);
        robot.Click(Robot.Find<Button>("ClosePlayers"));
    }
}
