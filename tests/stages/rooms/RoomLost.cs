using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>What whoever wants to drive off reads when nobody is on the road.</summary>
sealed class NobodyDrives : TwoCars
{
    public override void Open() => Step("drive off alone", robot => Choose(robot, "AtOnce"));
}

/// <summary>The connection breaks on the road.</summary>
sealed class RoomLost : TwoCars
{
    public override void Open() => Step("lose the others", robot =>
    {
        Join(robot, "City", Constants.MultiplayerSceneDay);
        PlayFor(robot, 1.5);
        robot.Picture("street");
        RoomSession.Current!.Disconnect();
        Until(robot, () => Scenes.Active.Name == Constants.Menu, "the menu");
        PlayFor(robot, 3);
    });
}
