using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public class ParkedCarTests : DrivingTest
{
    [Theory]
    [InlineData(0.9f, 0)]
    [InlineData(0.5f, 0.6f)]
    [InlineData(1.3f, 1)]
    public void Whoever_has_touched_one_gets_free_with_gas(float beside, float steering)
    {
        PropKind parked = new("parked", new ModelPart(Matter.Plain, new Shape([new Vertex()], [0, 0, 0]))) { Size = new(1.8f, 1.45f, 4.4f), Mass = 1300 };
        Copy[] copies = [new(parked, Matrix4x4.CreateTranslation(beside, 0, 12), Vector3.One)];
        new SceneObject("World").Add(new SolidProps(copies, new(copies)));
        Start();
        Roll(20);
        Run(2.5f);
        var touched = car.Object.Position;
        (car.externalController, car.gasInput, car.steerInput) = (true, 1, steering);
        Run(6);
        Assert.True(Vector3.Distance(car.Object.Position, touched) > 12, $"He stands at {car.Object.Position}, at {car.speed} km/h.");
    }

    [Fact]
    public void Whoever_stands_against_a_light_post_pushes_it_over()
    {
        PropKind post = new("post", new ModelPart(Matter.Plain, new Shape([new Vertex()], [0, 0, 0]))) { Size = new(0.12f, 0.95f, 0.1f), Mass = 3 };
        Copy[] copies = [new(post, Matrix4x4.CreateTranslation(0, 0, 30), Vector3.One)];
        new SceneObject("World").Add(new SolidProps(copies, new(copies)));
        Start();
        car.StandAt(new(0, 0.6f, 29.93f - car.Half.Z), Quaternion.Identity);
        Run(3);
        Assert.Equal(1, copies[0].Pose.M22, 3);
        (car.externalController, car.gasInput) = (true, 1);
        Run(4);
        Assert.True(car.Object.Position.Z > 40, $"He stands at {car.Object.Position}.");
        Assert.True(copies[0].Pose.M22 < 0.9f, "It still stands.");
    }
}
