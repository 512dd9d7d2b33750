using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class ClearSightTests : DrivingTest
{
    [Fact]
    public void An_awning_before_the_eye_is_not_seen_until_the_car_is_gone()
    {
        Database.Instance.CurrentCamera = 1;
        new Template("Rig", CameraRig.Build).Create();
        Run(1);
        var eye = manager.activePlayerCamera!.Object.Position;
        var stands = Matrix4x4.CreateTranslation(eye + new Vector3(0, 0.4f, 1.5f));
        Copy[] copies = [new(HouseParts.Awning, stands, Vector3.One), new(HouseParts.Awning, Matrix4x4.CreateTranslation(eye + new Vector3(6, 0.4f, 1.5f)), Vector3.One)];
        var world = new SceneObject("World");
        world.Add(new ClearSight(copies, new(copies)));
        Run(0.1f);
        Assert.InRange(copies[0].Gone, 1, Standing.AllGone - 1);
        Run(0.3f);
        Assert.Equal((Standing.AllGone, 0), (copies[0].Gone, copies[1].Gone));
        car.StandAt(new(0, CarDrive.RootHeight, 60), Quaternion.Identity);
        Run(1);
        Assert.Equal(0, copies[0].Gone);
    }

    [Fact]
    public void One_sees_past_awnings_to_the_car_that_one_rides_along_in()
    {
        Database.Instance.CurrentCamera = 1;
        new Template("Rig", CameraRig.Build).Create();
        var other = Spawn(place => place.LocalPosition += 40 * Vector3.UnitX);
        Run(0.1f);
        var camera = manager.activePlayerCamera!;
        camera.SetTarget((ThisPlayer.Car == car ? other : car).Object);
        Run(1);
        Copy[] copies = [new(HouseParts.Awning, Matrix4x4.CreateTranslation(camera.Object.Position + new Vector3(0, 0.4f, 1.5f)), Vector3.One)];
        new SceneObject("World").Add(new ClearSight(copies, new(copies)));
        Run(0.4f);
        Assert.Equal(Standing.AllGone, copies[0].Gone);
    }

    [Theory]
    [InlineData("cypress 1")]
    [InlineData("plane tree 1")]
    public void A_tree_that_the_eye_looks_through_stays_hard(string tree)
    {
        Database.Instance.CurrentCamera = 1;
        new Template("Rig", CameraRig.Build).Create();
        Run(1);
        var foot = manager.activePlayerCamera!.Object.Position with { Y = 0 } + 0.8f * Vector3.UnitX;
        Copy[] copies = [new(Trees.All.First(kind => kind.Name == tree), Matrix4x4.CreateTranslation(foot), Vector3.One)];
        SceneObject world = new("World");
        world.Add(new ClearSight(copies, new(copies)));
        Run(0.4f);
        Assert.Equal(Standing.AllGone, copies[0].Gone);
        world.Add(new SolidProps(copies, new(copies)));
        Run(0.5f);
        Assert.InRange(world.All<BoxCollider>().Single().Size.Y, 4, 7);
    }

    [Theory]
    [InlineData(3, 2, Standing.AllGone)]
    [InlineData(3, 9, 0)]
    [InlineData(15, 2, 0)]
    public void A_tree_goes_when_only_its_leaves_would_hang_into_the_picture(float aside, float ahead, int gone)
    {
        Database.Instance.CurrentCamera = 1;
        new Template("Rig", CameraRig.Build).Create();
        Run(1);
        var foot = (manager.activePlayerCamera!.Object.Position + new Vector3(aside, 0, ahead)) with { Y = 0 };
        Copy[] copies = [new(Trees.All.First(kind => kind.Name == "plane tree 1"), Matrix4x4.CreateTranslation(foot), Vector3.One)];
        new SceneObject("World").Add(new ClearSight(copies, new(copies)));
        Run(0.4f);
        Assert.Equal(gone, copies[0].Gone);
    }
}
