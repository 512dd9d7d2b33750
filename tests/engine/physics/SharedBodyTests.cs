using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class SharedBodyTests : WorldTest
{
    static RigidBody Car(Vector3 place)
    {
        var body = new SceneObject("Car") { Position = place }.Add(new RigidBody { Mass = 1000 });
        body.Object.Add(new BoxCollider { Size = new(2, 1, 4) });
        return body;
    }

    /// <summary>From below the ground it would throw whoever stands there into the air.</summary>
    [Theory]
    [InlineData(0.3)]
    [InlineData(5)]
    public void A_car_that_is_said_to_fall_like_a_bomb_stays_above_the_ground(double age)
    {
        var body = Car(Vector3.UnitY);
        new SharedBody(body).Draw(new(Vector3.UnitY, Quaternion.Identity, new(0, -150, 0)), age);
        Assert.Equal((1, true), (body.Object.Position.Y, body.Velocity.Y > -40));
    }

    /// <summary>He says that he is so many metres ahead of the other, moves so fast from there, and begins anew after so many seconds.</summary>
    [Theory]
    [InlineData(4, 0, 60, 1)]
    [InlineData(12, 0, 100, 1)]
    [InlineData(-20, 80, 100, 0.25)]
    [InlineData(-40, 50, 50, 0.8)]
    [InlineData(-20, 4, 0, 100, true)]
    public void Nobody_shoves_others_by_what_he_says(float ahead, float moves, float speed, float period, bool isParked = false)
    {
        new SceneObject("Ground") { Position = new(0, -0.5f, 0) }.Add(new BoxCollider { Size = new(2000, 1, 2000) });
        RigidBody mine = Car(new(0, 0.5f, 0)), his = Car(new(0, 0.5f, -20));
        SharedBody copy = new(his);
        for (float t = 0; t < 10; t += Clock.Step)
        {
            Motion said = new(mine.Object.Position + new Vector3(0, 0, ahead + t % period * moves), Quaternion.Identity, new(0, 0, speed));
            if (isParked) copy.Glide(said, true);
            else copy.Draw(said, 0.05);
            Physics.Ignore(his, mine, copy.IsWild);
            World.Frame(Clock.Step);
        }
        Assert.InRange(mine.Object.Position.Length(), 0, 3);
    }

    /// <summary>Whoever drives behind it would run into it.</summary>
    [Fact]
    public void A_word_that_is_late_stops_no_car()
    {
        var his = Car(default);
        his.Weightless = true;
        SharedBody copy = new(his);
        his.Velocity = new(0, 0, 20);
        for (float late = 0; late < 3; late += Clock.Step)
        {
            copy.Draw(new(default, Quaternion.Identity, new(0, 0, 20)), late);
            World.Frame(Clock.Step);
            Assert.InRange(his.Velocity.Z, late < 0.5f ? 18 : -2, 21);
        }
        Assert.InRange(his.Velocity.Z, -0.1f, 0.1f);
    }

    [Fact]
    public void A_car_that_drives_into_another_still_pushes_it()
    {
        new SceneObject("Ground") { Position = new(0, -0.5f, 0) }.Add(new BoxCollider { Size = new(2000, 1, 2000) });
        RigidBody mine = Car(new(0, 0.5f, 0)), his = Car(new(0, 0.5f, -40));
        SharedBody copy = new(his);
        for (float t = 0; t < 4; t += Clock.Step)
        {
            float speed = MathF.Min(8 * t, 15);
            copy.Draw(new(new(0, 0.5f, -40 + (speed < 15 ? 4 * t * t : 14 + 15 * (t - 1.875f))), Quaternion.Identity, new(0, 0, speed)), 0);
            Assert.False(copy.IsWild && his.Object.Position.Z < -5);
            Physics.Ignore(his, mine, copy.IsWild);
            World.Frame(Clock.Step);
        }
        Assert.True(mine.Object.Position.Z > 3);
    }
}
