using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Along a wide avenue at 100 and at 200 km/h, and from the driver's seat: all should feel like it.</summary>
sealed class Speed200 : DrivingStage
{
    protected override string CarId => "gtr";

    public Speed200()
    {
        Step("Fly", robot =>
        {
            foreach (int kmh in (ReadOnlySpan<int>)[100, 200]) Fly(robot, kmh, $"{kmh}");
        });
        Hold("Sit down", 0.1f, KeyboardKey.C);
        Step("Fly from the seat", robot => Fly(robot, 170, "seat"));
    }

    static void Fly(Robot robot, int kmh, string name)
    {
        var pose = Avenue(40);
        Roll(pose, kmh);
        for (int i = 0; i < 7; i++)
        {
            // The town sends new cars to where the player is.
            Free(pose.Position - 20 * pose.Forward, pose.Position + 250 * pose.Forward, 2.5f);
            Hold(robot, 0.2f, KeyboardKey.W);
        }
        robot.Picture(name);
    }
}
