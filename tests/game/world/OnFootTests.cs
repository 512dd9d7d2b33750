using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class OnFootTests : DrivingTest
{
    /// <summary>Maps know the height of the land alone.</summary>
    [Fact]
    public void Whoever_waits_on_a_pavement_stands_on_it()
    {
        SceneObject pavement = new("Pavement") { LocalPosition = new(20, 0.04f, 0), Layer = GameLayers.Road }, place = new("Place") { Position = new(20, 0, 0) };
        pavement.Add(new BoxCollider { Size = new(4, 0.2f, 4) });
        place.Add(new DriverMissionNPCLoader());
        Run(1);
        Assert.Equal(0.14f, place.All<OnFoot>().Single().Object.Position.Y, 0.01f);
    }

    /// <summary>Whoever is in the way steps aside in time, and the car takes no notice.</summary>
    [Theory]
    [InlineData(0, 30)]
    [InlineData(0.6f, 90)]
    [InlineData(-0.3f, 180)]
    public void Nobody_is_run_over(float aside, float kmh)
    {
        var walker = new SceneObject("Walker") { Position = new(aside, 0, 45) }.Add(new OnFoot());
        Roll(kmh);
        car.NGear = true;
        float before = car.Rigid.Velocity.Length();
        for (int i = 0; car.Object.Position.Z < 52 && i < 900; i++)
        {
            World.Frame();
            var to = Vector3.Transform(walker.Object.Position - car.Object.Position, Quaternion.Conjugate(car.Object.Rotation));
            Assert.False(MathF.Abs(to.X) < 0.85f && MathF.Abs(to.Z) < 2.1f, $"{to} at {car.Object.Position.Z:0} m");
        }
        Assert.True(car.Rigid.Velocity.Length() > before * 0.5f);
    }
}
