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

    /// <summary>They hang 1.5 m deep and over 2.3 m high, and nothing can be felt of them.</summary>
    [Theory]
    [InlineData(5.8f)]
    [InlineData(3.6f)]
    public void Its_round_does_not_lead_through_the_awnings_of_a_street(float wall)
    {
        new SceneObject("House") { Position = new(wall + 1, 0, 0), Layer = Layers.Number("Binalar") }.Add(new BoxCollider { Center = new(0, 6, 0), Size = new(2, 12, 60) });
        var camera = new SceneObject("Win").Add(new SmoothCamera { RotateAround = true, DistanceAway = 5 });
        Run(2);
        for (int i = 0; i < 240; i++)
        {
            Run(0.05f);
            Assert.True(camera.Object.Position is var eye && (eye.X < wall - 1.5f || eye.Y < 2.3f), $"{camera.Object.Position}");
        }
    }
}
