/*
 * Sends a car down the street at speed with W held, watches for four seconds how high it rises
 * above the ground, and logs the greatest height.
 */
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Down a street with level crossings, faster than they like.</summary>
sealed class BayCrest : DrivingStage
{
    protected override string Map => Constants.SFDay;
    protected override string CarId => "c63";

    public BayCrest() => Step("Fly", robot =>
    {
        var world = WorldMap.Instance!.Layout;
        var way = world.Courses.Through("Crown Corner", "South Corner")!;
        Put(way.At(14));
        robot.Wait(3); // The engine starts, and the camera catches up.
        Free(way.At(0).Position, way.At(300).Position, beside: 50);
        Roll(way.At(14), 95);
        robot.Holding = key => key == KeyboardKey.W;
        float highest = 0;
        for (int i = 0; i < 40; i++)
        {
            robot.Wait(0.1f);
            float above = Car.Object.Position.Y - world.Ground(new(Car.Object.Position.X, Car.Object.Position.Z));
            // A new picture needs 0.15 m more than the last one: after 0.30 the next comes above
            // 0.45. This keeps small bumps from being pictured.
            if (above <= highest + 0.15f) continue;
            highest = above;
            robot.Picture("air");
        }
        // Lets go of W, which would otherwise stay held after the loop.
        robot.Holding = null;
        Log.Info($"{highest:0.0} m above the street");
    });
}
