using System.Numerics;

namespace Quarv.Stages;

/// <summary>What whoever wants to drive off reads when nobody is on the road.</summary>
sealed class NobodyDrives : TwoCars
{
    public override void Open() => Step("drive off alone", robot => Choose(robot, "AtOnce"));
}

/// <summary>The connection breaks on the road, and the ride goes on where the car stood.</summary>
sealed class RoomLost : TwoCars
{
    public override void Open() => Step("lose the others", robot =>
    {
        Join(robot, "City", Constants.MultiplayerSceneDay);
        PlayFor(robot, 1.5);
        robot.Picture("street");
        var before = NetworkManager.Instance!.localCar!;
        var place = before.Position;
        RoomSession.Current!.Disconnect();
        PlayFor(robot, 0.3);
        robot.Picture("lost");
        Until(robot, () => Rooms.Inside && NetworkManager.Instance?.localCar is { } car && car != before, "the ride");
        PlayFor(robot, 3);
        float away = Vector3.Distance(place, NetworkManager.Instance!.localCar!.Position);
        if (away > 3) throw new InvalidOperationException($"The car stands {away} m away.");
    });
}
