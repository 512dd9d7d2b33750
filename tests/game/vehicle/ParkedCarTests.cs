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
}
