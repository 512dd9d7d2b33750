using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class CarWashTests : DrivingTest
{
    readonly CarWashStopAreaScript area;
    readonly CarWashController wash;

    public CarWashTests()
    {
        CarWash.AddBay(new("World"), Pose.Identity with { Position = new(0, -RoadSizes.KerbHeight, 60) });
        (wash, area) = (Scenes.Find<CarWashController>()!, Scenes.Find<CarWashStopAreaScript>()!);
        Start();
    }

    void Park(float heading) => car.Rigid.Teleport(new(0, CarDrive.RootHeight, 60), Euler.ToRotation(new(0, heading, 0)));

    [Theory]
    [InlineData(90, true)]
    [InlineData(270, true)]
    [InlineData(45, false)]
    public void It_washes_what_stands_lengthways_in_the_bay(float heading, bool washes)
    {
        Park(heading);
        Run(1);
        Assert.Equal(washes, wash.waterEffect.isActiveSelf);
    }

    [Fact]
    public void Whoever_drives_out_ends_the_show_and_may_come_again()
    {
        Park(90);
        Run(2.1f);
        Assert.InRange(wash.platform.LocalPosition.Z, -3, -1);
        car.Rigid.Teleport(new(0, CarDrive.RootHeight, 30), Quaternion.Identity);
        Run(8);
        Assert.Equal((false, false, 0), (wash.waterEffect.isActiveSelf, wash.steamEffect.isActiveSelf, wash.platform.LocalPosition.Z));
        Park(270);
        Run(1);
        Assert.True(wash.waterEffect.isActiveSelf);
        Run(10);
        Assert.True(wash.steamEffect.isActiveSelf);
    }

    [Fact]
    public void Whoever_follows_a_lorry_looks_in_below_the_roof()
    {
        car.Object.DestroyNow();
        Assets.Load<Template>("truck")!.Create(null, lorry => lorry.LocalPose = Pose.Identity with { Position = new(0, CarDrive.RootHeight, 60), Rotation = Euler.ToRotation(new(0, 90, 0)) });
        new Template("Rig", CameraRig.Build).Create();
        Run(3);
        Assert.InRange(manager.activePlayerCamera!.cam.Object.DrawnPose.Position.Y, 1, 3.5f);
    }

    [Theory]
    [InlineData(0.5f, 0.7f), InlineData(2, 0.4f), InlineData(-1, 1)]
    public void Dirt_darkens_the_paint(float amount, float left)
    {
        Finishes finishes = new();
        finishes.Set(0, Vector3.One);
        var body = new SceneObject("Body");
        body.Add(new CarDirtController { carRenderer = body.Add(new Visible { Shape = Prop.ShapeOf(pen => pen.Box(0, 0, 0, 1, 1, 1, Facing.Plain(0xFFFFFF, 0))), Finishes = finishes }), dirtAmount = amount });
        Run(0.1f);
        Assert.Equal(left, finishes.Of(0).Colour.X, 0.001f);
    }
}
