using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Along a wide avenue at 200 km/h, which should feel like it.</summary>
sealed class Speed200 : DrivingStage
{
    protected override string CarId => "gtr";

    public Speed200() => Step("Fly", robot =>
    {
        Put(Avenue(40));
        robot.Wait(0.5f);
        Car.Rigid.Velocity = Car.Object.Forward * 200 / 3.6f;
        Hold(robot, 1.6f, KeyboardKey.W);
    });
}
