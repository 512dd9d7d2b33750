using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Into the car wash, through the water and the steam, and out again.</summary>
sealed class CarWash : DrivingStage
{
    public override bool Sounds => true;

    public CarWash()
    {
        Step("Drive in", robot =>
        {
            var map = WorldMap.Instance!;
            var bay = map.PoseOf(map.Places("CarWash").First());
            // From the road; the other mouth looks at a house.
            var way = bay.Rotation * Euler.ToRotation(new(0, -90, 0));
            Car.Rigid.Teleport(bay.Position + Vector3.Transform(new(0, 0.9f, -7.5f), way), way);
            robot.Wait(1.5f);
            robot.Picture("before");
            for (int i = 0; i < 200 && Vector3.Distance(Car.Object.Position, bay.Position) > 1.2f; i++)
                Hold(robot, 0.05f, Car.speed < 7 ? KeyboardKey.W : KeyboardKey.Null);
            robot.Wait(1);
            robot.Picture("stopped");
        });
        Step("Water", robot => { robot.Wait(3); robot.Picture("water"); });
        Step("Steam", robot => { robot.Wait(9); robot.Picture("steam"); });
        Step("Drive out", robot => { Hold(robot, 2.2f, KeyboardKey.W); robot.Picture("out"); });
    }
}
