/*
 * Drives at speed on the longest ground-level avenue, then on the one that begins farthest from
 * it, and takes three pictures on each. The steps are added in Open, because choosing the roads
 * needs the loaded map.
 */
using System.Numerics;

namespace Quarv.Stages;

/// <summary>Fast through the city, and suddenly at its other end: nothing may be missing or appear before the car.</summary>
sealed class Across : DrivingStage
{
    protected override int View => 0;

    public override void Open()
    {
        base.Open();
        var avenues = WorldMap.Instance!.Layout.Strips.Where(strip => strip.Edge is { Kind: RoadKind.Avenue, Over: Over.Ground }
            && strip.Length > 150).ToArray();
        Drive("near", avenues.MaxBy(strip => strip.Length)!);
        Drive("far", avenues.MaxBy(strip => Vector2.Distance(strip.Path[0], avenues.MaxBy(other => other.Length)!.Path[0]))!);
    }

    void Drive(string name, Strip road) => Step(name, robot =>
    {
        var place = WorldMap.Instance!.Layout.PoseOn(road, 10, road.Lane(0, 1));
        Put(place);
        robot.Wait(1);
        for (int i = 0; i < 3; i++)
        {
            // The speed is set anew before each picture, so about 35 m lie between two of them.
            Car.Rigid.Velocity = Car.Object.Forward * 50;
            robot.Picture($"{name}-{i}");
            robot.Wait(0.7f);
        }
    });
}
