using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>This player stops in a place, a friend follows the last call, and both are off.</summary>
class StreetRace : TwoCars
{
    protected override string Friend => "street-race-friend";

    protected override void Meet(Robot robot, SceneObject mine, SceneObject other)
    {
        var race = RacingSystem.Instance!;
        var (car, spot) = (ThisPlayer.Car!, race.raceSpots[5]);
        var before = spot.Object.WorldPose;
        car.StandAt(before.Position - 14 * before.Forward + VHC_CarControllerV3.RootHeight * Vector3.UnitY, before.Rotation);
        PlayFor(robot, 1.5);
        robot.Picture("places");
        car.StandAt(before.Position + VHC_CarControllerV3.RootHeight * Vector3.UnitY, before.Rotation);
        Until(robot, () => race.racer, "the place");
        PlayFor(robot, 1);
        robot.Picture("waits");
        Until(robot, () => race.Start is not null, "the last call");
        PlayFor(robot, 1);
        robot.Picture("last-call");
        Until(robot, () => race.Left < 1.5f, "the count");
        robot.Picture("count");
        Until(robot, () => race.Route is not null, "the start");
        PlayFor(robot, 1.5);
        robot.Picture("go");
        Race(robot, race, car);
    }

    protected virtual void Race(Robot robot, RacingSystem race, VHC_CarControllerV3 car)
    {
        var ring = race.Route!.Current!.Object.WorldPose;
        car.StandAt(ring.Position - 150 * ring.Forward + VHC_CarControllerV3.RootHeight * Vector3.UnitY, ring.Rotation);
        PlayFor(robot, 1.5);
        robot.Picture("ring-150");
        Through(robot, car, ring);
        robot.Picture("next");
    }

    protected static void Through(Robot robot, VHC_CarControllerV3 car, Pose ring)
    {
        car.StandAt(ring.Position - 8 * ring.Forward + VHC_CarControllerV3.RootHeight * Vector3.UnitY, ring.Rotation);
        car.Rigid.Velocity = 20 * ring.Forward;
        PlayFor(robot, 0.7);
    }
}

/// <summary>Through all rings, to the board.</summary>
sealed class RaceBoard : StreetRace
{
    protected override void Race(Robot robot, RacingSystem race, VHC_CarControllerV3 car)
    {
        while (race.Route?.Current is { } ring) Through(robot, car, ring.Object.WorldPose);
        Until(robot, () => race.Standings.Count > 0, "the board");
        PlayFor(robot, 1);
        robot.Picture("first");
        Until(robot, () => race.Standings.Count > 1, "the friend");
        PlayFor(robot, 1);
        robot.Picture("board");
    }
}

sealed class StreetRaceFriend : StreetRace
{
    public override void Open() => Step("follow the call", robot =>
    {
        Join(robot, "Ride", "Join");
        var race = RacingSystem.Instance!;
        Until(robot, () => race.Racers.Count > 0, "somebody who waits");
        PlayFor(robot, 2.5);
        race.Take(race.raceSpots[1]);
        Until(robot, () => race.Route is not null, "the start");
        // Nobody believes him sooner.
        PlayFor(robot, race.Shortest);
        while (race.Route?.Current is { } ring) Through(robot, ThisPlayer.Car!, ring.Object.WorldPose);
        PlayFor(robot, 60);
    });
}
