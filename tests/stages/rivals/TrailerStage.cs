using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Stages;

/// <summary>The truck gets its trailer, pulls it below a road and round a corner, and leaves it behind.</summary>
sealed class Trailer : DrivingStage
{
    protected override string CarId => "truck";

    /// <summary>Metres along the wide bend by the sea.</summary>
    const float Begins = 240, Long = 90;

    TrailerConnect Hitch => Car.Object.Get<TrailerConnect>()!;

    public Trailer()
    {
        Step("Hitch", robot =>
        {
            Hitch.ConnectTruckTrailder(0);
            robot.Wait(6);
            robot.Picture("hitched");
        });
        Step("Below a road", robot =>
        {
            var (strip, along) = WorldMap.Instance!.Layout.StripAt(CoveredRoad.In(WorldMap.Instance.Layout).First().Pose.Position);
            Put(WorldMap.Instance.Layout.PoseOn(strip, along, strip.Lane(0, 1)));
            robot.Wait(2);
            robot.Picture("below-a-road");
        });
        Step("Round a bend", robot =>
        {
            var bend = WorldMap.Instance!.Layout.Courses.Through("Wheel Corner", "West Gate")!;
            Put(bend.At(Begins));
            Free(bend.At(Begins - 60).Position, bend.At(Begins + 200).Position, 60);
            for (float along = Begins; along < Begins + Long;)
            {
                while (Vector3.Distance(bend.At(along + 1).Position, Car.Object.Position) < Vector3.Distance(bend.At(along).Position, Car.Object.Position)) along++;
                var to = bend.At(along + 14).Position - Car.Object.Position;
                float aside = Vector3.Dot(Vector3.Normalize(to), Car.Object.Right);
                Hold(robot, 0.1f, [.. Car.speed < 40 ? [KeyboardKey.W] : Array.Empty<KeyboardKey>(), .. aside > 0.06f ? [KeyboardKey.D] : aside < -0.06f ? [KeyboardKey.A] : Array.Empty<KeyboardKey>()]);
            }
            robot.Picture("in-the-bend");
        });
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
