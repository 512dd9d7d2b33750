using Quarv.Engine;

namespace Quarv.Tests;

public sealed class WinCameraTests : DrivingTest
{
    [Fact]
    public void A_palm_hides_the_car_for_a_moment_only()
    {
        var palm = new SceneObject("Palm") { Position = new(3.8f, 0, 0.5f) };
        palm.Add(new BoxCollider { Center = new(0, 6, 0), Size = new(0.5f, 12, 0.5f) });
        var camera = new SceneObject("Win").Add(new SmoothCamera { RotateAround = true, DistanceAway = 5 });
        Run(1);
        int hidden = 0;
        for (int i = 0; i < 240; i++)
        {
            Run(0.05f);
            if (new[] { -2, -1, 0, 1, 2 }.Any(z => Physics.Line(car.Object.Position + z * car.Object.Forward, camera.Object.Position, out _, except: car.Rigid)))
                hidden++;
        }
        Assert.InRange(hidden, 0, 16);
    }
}
