using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public class SolidPropsTests : WorldTest
{
    static readonly Shape shape = new([new Vertex()], [0, 0, 0]);

    readonly Copy[] copies;
    readonly RigidBody car;

    public SolidPropsTests()
    {
        Layers.Setup = GameLayers.Define;
        World.Begin();
        PropKind sign = new("lit sign", new ModelPart(Matter.Plain, shape)) { Size = new(0.1f, 2.7f, 0.1f), Mass = 16,
            Lamp = new(new(0, 2, 0), Vector3.One, 5) }, trunk = new("trunk", new ModelPart(Matter.Plain, shape)) { Size = new(0.4f, 3, 0.4f) },
            hedge = new("hedge", new ModelPart(Matter.Plain, shape)) { Size = new(1, 0.65f, 0.8f), Mass = 70, IsSoft = true },
            vine = new("vine", new ModelPart(Matter.Plain, shape, There: Presence.WithoutSnow)) { Size = new(0.3f, 1.3f, 1), Mass = 30, IsSoft = true };
        copies = [.. from thing in new[] { (sign, 0, 20), (trunk, 0, 45), (hedge, 0, -20), (hedge, 2.4f, -60), (hedge, 2.4f, -60.7f), (vine, 20, 10) }
                     select new Copy(thing.Item1, Matrix4x4.CreateTranslation(thing.Item2, 0, thing.Item3), Vector3.One)];
        new SceneObject("Ground") { Position = new(0, -0.5f, 0) }.Add(new BoxCollider { Size = new(200, 1, 200), Surface = new("ice", 0) });
        new SceneObject("World").Add(new SolidProps(copies, new(copies)));
        car = new SceneObject("Car") { Position = new(0, 0.8f, 0) }.Add(new RigidBody { Mass = 1400 });
        car.Object.Add(new BoxCollider { Size = new(1.8f, 1, 4.4f), Surface = new("ice", 0) });
    }

    void Drive(float seconds)
    {
        for (int i = 0; i < seconds * 50; i++) World.Frame(0.02f);
    }

    [Fact]
    public void Signs_fall_and_trunks_hold()
    {
        car.Velocity = new(0, 0, 20);
        Drive(1.5f);
        Assert.True(car.Velocity.Z > 18, "the sign stopped the car");
        Assert.True(copies[0].Pose.M22 < 0.7f, "the sign still stands");
        Assert.Equal(new(0, 2, 20), Scenes.Find<BrokenLamp>()?.Lamp.Position);

        Drive(1.5f);
        Assert.InRange(car.Object.Position.Z, 36, 44);
        Assert.Equal(45, copies[1].Position.Z, 3);

        // Far away from it, and with nobody looking, the street is put in order again.
        car.Teleport(new(0, 0.8f, -80), Quaternion.Identity);
        Drive(30);
        Assert.Equal(20, copies[0].Position.Z, 3);
        Assert.Equal(1, copies[0].Pose.M22, 3);
        Assert.Null(Scenes.Find<BrokenLamp>());
        Assert.NotEqual(Lamp.Dark, copies[0].Variant);
    }

    [Fact]
    public void Touched_gently_a_sign_holds()
    {
        car.Velocity = new(0, 0, 2);
        Drive(12);
        Assert.InRange(car.Object.Position.Z, 17, 18.2f);
        Assert.Equal(1, copies[0].Pose.M22, 3);
    }

    [Fact]
    public void A_slow_car_rolls_over_a_hedge_which_grows_again()
    {
        car.Velocity = new(0, 0, -3);
        Drive(10);
        Assert.True(car.Object.Position.Z < -25, "it hangs on the hedge");
        // Where the car has stopped on it, it doesn't stand in it.
        const float floor = 0.22f;
        Assert.InRange(copies[2].Pose.M22 * Quarv.Content.Fences.Hedge.Parts.Max(part => part.Shape.High.Y), 0.1f, floor);

        car.Teleport(new(0, 0.8f, 95), Quaternion.Identity);
        Drive(30);
        Assert.Equal(1, copies[2].Pose.M22, 3);
    }

    [Fact]
    public void A_hedge_stands_still_while_a_car_passes_it()
    {
        var stood = copies[3..].Select(copy => copy.Pose).ToArray();
        car.Teleport(new(0, 0.8f, -40), Quaternion.Identity);
        car.Velocity = new(0, 0, -20);
        for (int i = 0; i < 75; i++)
        {
            World.Frame(0.02f);
            Assert.Equal(stood, copies[3..].Select(copy => copy.Pose));
        }
        Assert.True(car.Object.Position.Z < -62);
    }

    [Theory, InlineData(0, 0), InlineData(1, 1), InlineData(0, 1), InlineData(1, 0)]
    public void Nobody_hits_what_snow_has_buried(float before, float snow)
    {
        WorldPicture.Snow = before;
        car.Teleport(new(20, 0.8f, 0), Quaternion.Identity);
        Drive(0.4f);
        WorldPicture.Snow = snow;
        car.Velocity = new(0, 0, 8);
        Drive(2);
        Assert.Equal(snow > 0, copies[5].Pose.M22 == 1);
    }

    /// <summary>It would rise within the car that has felled it.</summary>
    [Fact]
    public void A_fallen_sign_lies_on_when_snow_comes_or_goes()
    {
        car.Velocity = new(0, 0, 20);
        Drive(1.2f);
        foreach (float snow in (float[])[1, 0])
        {
            WorldPicture.Snow = snow;
            Drive(0.5f);
            Assert.True(copies[0].Pose.M22 < 0.7f, "the sign stands again");
        }
    }

    [Fact]
    public void Nothing_stands_up_where_a_car_is()
    {
        car.Velocity = new(0, 0, 20);
        Drive(1.5f);
        car.Teleport(new(0, 0.8f, 20), Quaternion.Identity);
        car.Velocity = default;
        Drive(30);
        Assert.True(copies[0].Pose.M22 < 0.7f, "the sign stands in the car");
    }

    public override void Dispose()
    {
        WorldPicture.Snow = 0;
        base.Dispose();
    }

    [Fact]
    public void Whoever_walks_into_a_hedge_leaves_it_standing()
    {
        car.Object.Add(new Walker());
        car.Velocity = new(0, 0, -3);
        Drive(10);
        Assert.InRange(car.Object.Position.Z, -18.5f, -17);
        Assert.Equal(1, copies[2].Pose.M22, 3);
    }

    sealed class Walker : Component, IOnFoot;
}
