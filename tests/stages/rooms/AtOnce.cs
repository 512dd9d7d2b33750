using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>Two want to drive off at once where nobody drives yet: one press more, and they are in one street.</summary>
class AtOnce : TwoCars
{
    public override void Open() => Step("meet", robot =>
    {
        Call("at-once-friend");
        DriveOff(robot);
        Until(robot, () => Players.All.Count == 2, "the friend");
        PlayFor(robot, 3);
    });

    protected static void DriveOff(Robot robot)
    {
        Choose(robot, "AtOnce");
        bool IsAsked() => Scenes.FindAll<Button>().Exists(button => button.Object.Name == "BeFirst");
        Until(robot, () => IsAsked() || NetworkManager.Instance?.localCar is not null, "a city");
        if (IsAsked()) Press(robot, "BeFirst");
        Until(robot, () => NetworkManager.Instance?.localCar is not null, "the own car");
    }
}

sealed class AtOnceFriend : AtOnce
{
    public override void Open() => Step("meet, too", robot =>
    {
        DriveOff(robot);
        PlayFor(robot, 60);
    });
}
