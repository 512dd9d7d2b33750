using Raylib_cs;

namespace Quarv.Stages;

/// <summary>Smokes its tyres on the spot, then drives off in the manual gears with the hazard lights on.</summary>
sealed class Burnout : EquipmentStage
{
    protected override string CarId => "m4";
    public override bool Sounds => true;

    public Burnout()
    {
        Step("Onto the avenue", robot =>
        {
            var pose = Avenue(36);
            Free(pose.Position, pose.Position + 60 * pose.Forward, 5);
            Put(pose);
        });
        Hold("Wait for the engine", 1);
        Hold("Hold the car", 0.1f, KeyboardKey.B);
        Hold("Spin", 2.5f, KeyboardKey.W);
        Shot("behind");
        Step("From the side", robot =>
        {
            robot.Holding = key => key is KeyboardKey.W or KeyboardKey.B;
            var pose = Car.Object.WorldPose;
            Free(pose.Position - 70 * pose.Forward, pose.Position + 50 * pose.Forward, 20);
            Alone(32);
            var back = Watch(robot, pose, new(6.6f, 0.75f, -4.6f), new(0, 0.6f, -0.8f));
            robot.Picture("smoke");
            back();
        });
        Hold("Let go", 0.1f, KeyboardKey.W, KeyboardKey.B);
        Hold("Manual gears", 0.1f, KeyboardKey.W, KeyboardKey.Y);
        Hold("Hazard lights", 0.1f, KeyboardKey.W, KeyboardKey.Z);
        Hold("Drive", 1.6f, KeyboardKey.W);
        Hold("Shift up", 0.1f, KeyboardKey.W, KeyboardKey.LeftShift);
        Hold("Drive on", 0.7f, KeyboardKey.W);
    }
}
