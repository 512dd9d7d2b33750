using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public class WheelTests : PhysicsTest
{
    const float Mass = 1200, Radius = 0.3f, RestingHeight = 0.5f;

    readonly Wheel[] wheels = new Wheel[4];

    /// <summary>The body's object stands half a metre above the ground when its wheels are at rest.</summary>
    RigidBody Cart(Vector3 at, float centerZ = 0)
    {
        var cart = Place("Cart", at);
        var body = cart.Add(new RigidBody { Mass = Mass, CenterOfMass = new(0, 0, centerZ), InertiaBox = new(1.6f, 1, 3.6f) });
        cart.AddChild("Hull").Add(new BoxCollider { Size = new(1.6f, 0.5f, 3.6f), Center = new(0, 0.1f, 0) });
        for (int i = 0; i < 4; i++)
        {
            var place = cart.AddChild("Wheel");
            wheels[i] = new() { Radius = Radius, Travel = 0.2f, Rest = 0.5f, Spring = 30_000, Damper = 3500 };
            place.LocalPosition = new(i % 2 == 0 ? -0.7f : 0.7f, Radius - RestingHeight + 0.1f, i < 2 ? 1.3f : -1.3f);
            place.Add(wheels[i]);
        }
        return body;
    }

    float HeightOf(RigidBody body) => body.Object.Position.Y;

    [Theory]
    [InlineData(0)]
    [InlineData(0.4f)]
    [InlineData(-0.5f)]
    public void A_cart_stands_level_at_its_height_wherever_its_weight_lies(float centerZ)
    {
        Floor();
        var body = Cart(new(0, 1, 0), centerZ);
        Steps(250);
        Assert.Equal(RestingHeight, HeightOf(body), 0.01f);
        Assert.Equal(1, body.Object.Up.Y, 0.001f);
        Assert.True(body.Asleep);
        Assert.Equal(Mass * 9.81f, wheels.Sum(wheel => wheel.Hit.Force), 100f);
    }

    [Fact]
    public void Torque_wakes_it_and_drives_it_forwards_and_back()
    {
        Floor();
        var body = Cart(new(0, RestingHeight, 0));
        Steps(150);
        foreach (var wheel in wheels) wheel.MotorTorque = 200;
        Steps(50);
        Assert.InRange(body.Velocity.Z, 1.5f, 3);
        Assert.True(wheels[0].Rpm > 0);
        foreach (var wheel in wheels) wheel.MotorTorque = -600;
        Steps(100);
        Assert.True(body.Velocity.Z < -1 && wheels[0].Rpm < 0);
    }

    [Fact]
    public void Locked_wheels_slide_and_stop_the_cart_in_the_length_that_their_grip_allows()
    {
        Floor();
        var body = Cart(new(0, RestingHeight, -60));
        Steps(10);
        body.Velocity = new(0, 0, 20);
        foreach (var wheel in wheels) wheel.BrakeTorque = float.PositiveInfinity;
        Steps(20);
        Assert.All(wheels, wheel => Assert.Equal(-1, wheel.Hit.ForwardSlip, 0.01f));
        Steps(300);
        float length = body.Object.Position.Z + 60, sliding = wheels[0].Forward.AsymptoteValue * 9.81f;
        Assert.Equal(20 * 20 / (2 * sliding), length, 1.5f);
    }

    [Fact]
    public void Slip_to_the_right_is_positive_and_steering_right_turns_clockwise()
    {
        Floor();
        var body = Cart(new(0, RestingHeight, 0));
        Steps(10);
        body.Velocity = new(3, 0, 10);
        Steps(2);
        Assert.All(wheels, wheel => Assert.True(wheel.Hit.SidewaysSlip > 0.1f));
        body.Teleport(new(0, RestingHeight, 0), Quaternion.Identity);
        body.Velocity = new(0, 0, 8);
        foreach (var wheel in wheels) wheel.Roll(8);
        wheels[0].SteerAngle = wheels[1].SteerAngle = 10;
        Steps(50);
        Assert.True(body.AngularVelocity.Y > 0.3f);
        Assert.True(body.Object.Position.X > 0.5f);
    }

    [Fact]
    public void It_holds_on_a_slope_with_its_brakes_on()
    {
        var floor = Floor();
        floor.Rotation = Euler.ToRotation(new(-12, 0, 0));
        var body = Cart(new(0, RestingHeight + 0.1f, 0));
        body.Object.Rotation = floor.Rotation;
        foreach (var wheel in wheels) wheel.BrakeTorque = 900;
        Steps(100);
        var before = body.Object.Position;
        body.NeverSleeps = true;
        Steps(500);
        Assert.True(Vector3.Distance(before, body.Object.Position) < 0.005f);
    }
}
