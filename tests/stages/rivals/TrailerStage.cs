using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// The truck gets its trailer, pulls it round a corner and leaves it behind.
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
        Hold("Stop", 3, KeyboardKey.S);
        Step("Let go", robot => robot.Click(Robot.Find<Button>("Unhitch")));
        Step("Look", _ => LookAt(Hitch.trailerObject!));
        Hold("Leave", 2.5f, KeyboardKey.W);
    }

    /// From beside it, a little above.
    static void LookAt(SceneObject trailer)
    {
        SceneObject eye = new("Eye") { Position = trailer.Position + trailer.Right * -10 + trailer.Forward * -7 + Vector3.UnitY * 2.2f };
        eye.Rotation = Euler.Along(trailer.Position + trailer.Forward * 4 - eye.Position);
        eye.Add(new Camera { Order = 100 });
    }
}
