/*
 * Registers one step that stands the car on the sea bridge, throws it off sideways, pictures it
 * six times and fails unless it ends up near the road again.
 */
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Stages;

/// <summary>A car that flies off the bridge floats, goes down, and after three seconds stands where it fell in.</summary>
sealed class OutOfTheSea : EquipmentStage
{
    public OutOfTheSea() => Step("Fall in", robot =>
    {
        var map = WorldMap.Instance!;
        var bridge = map.Layout.Strips.First(strip => strip.Edge.Street == "Sea Bridge");
        Pose road = map.Layout.PoseOn(bridge, 80, bridge.Lane(0, 1)), beside = map.Layout.PoseOn(bridge, 80, bridge.HalfWidth + 7);
        Car.StandAt(road.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight, road.Rotation);
        robot.Wait(1.2f);
        var seaward = Vector3.Normalize(beside.Position - road.Position);
        // The car starts 7 m beyond the bridge's half width and 2 m up, with its nose and its
        // speed pointing away from the road.
        Car.Rigid.Teleport(beside.Position + Vector3.UnitY * 2, Euler.Along(seaward));
        Car.Rigid.Velocity = seaward * 12;
        for (int i = 0; i < 6; i++)
        {
            robot.Wait(0.55f);
            robot.Picture($"{i}");
        }
        // Six waits of 0.55 and this one make 6.3 s between the fall and the check.
        robot.Wait(3);
        float away = Vector3.Distance(Car.Object.Position, road.Position);
        if (away > 30) throw new InvalidOperationException($"It came back {away} m away, at {Car.Object.Position}.");
    });
}
