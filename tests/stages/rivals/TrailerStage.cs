using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The truck gets its trailer, pulls it round a corner and leaves it behind.</summary>
sealed class Trailer : DrivingStage
{
    protected override string CarId => "truck";

    TrailerConnect Hitch => Car.Object.Get<TrailerConnect>()!;

    public Trailer()
    {
        Step("Hitch", robot =>
        {
            Hitch.ConnectTruckTrailder(0);
            robot.Wait(6);
            robot.Picture("hitched");
        });
        Hold("Set off", 7, KeyboardKey.W);
        Hold("Turn", 1.1f, KeyboardKey.W, KeyboardKey.D);
        Step("In the bend", robot => robot.Picture("in-the-bend"));
        Hold("Brake", 0.7f, KeyboardKey.S);
        Step("Brakes", robot =>
        {
            var eye = LookAt(Hitch.trailerObject!, new(-7, 2.2f, -17));
            Hold(robot, 0.2f, KeyboardKey.S);
            robot.Picture("brakes");
            eye.Destroy();
        });
        Hold("Stop", 2.5f, KeyboardKey.S);
        Step("Let go", robot => robot.Click(Robot.Find<Button>("Unhitch")));
        Step("Look", _ => LookAt(Hitch.trailerObject!, new(-10, 2.2f, -7)));
        Hold("Leave", 2.5f, KeyboardKey.W);
    }

    /// <summary>From somewhere near it, in its own space.</summary>
    static SceneObject LookAt(SceneObject trailer, Vector3 from)
    {
        SceneObject eye = new("Eye") { Position = trailer.Position + Vector3.Transform(from, trailer.Rotation) };
        eye.Rotation = Euler.Along(trailer.Position + trailer.Forward * 4 - eye.Position);
        eye.Add(new Camera { Order = 100 });
        return eye;
    }
}
