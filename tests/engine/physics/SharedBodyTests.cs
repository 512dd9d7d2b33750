using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class SharedBodyTests : WorldTest
{
    /// <summary>From below the ground it would throw whoever stands there into the air.</summary>
    [Fact]
    public void A_car_that_is_said_to_fall_like_a_bomb_stays_above_the_ground()
    {
        var body = new SceneObject("Car") { Position = Vector3.UnitY }.Add(new RigidBody { Mass = 1000 });
        body.Object.Add(new BoxCollider { Size = new(2, 1, 4) });
        SharedBody.Draw(body, new(Vector3.UnitY, Quaternion.Identity, new(0, -150, 0)), 0.3);
        Assert.Equal((1, true), (body.Object.Position.Y, body.Velocity.Y > -40));
    }
}
