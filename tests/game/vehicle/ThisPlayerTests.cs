using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class ThisPlayerTests : DrivingTest
{
    [Fact]
    public void Only_the_parts_of_his_own_car_are_his()
    {
        var other = Spawn(place =>
        {
            place.LocalPosition = new(8, CarDrive.RootHeight, 20);
            place.Get<VHC_CarControllerV3>()!.externalController = true;
        });
        Run(0.1f);
        Assert.Equal(car.Object.Position, ThisPlayer.Position);
        Assert.True(ThisPlayer.Owns(car.Object.Find("Hull")!.Get<Collider>()!));
        Assert.False(ThisPlayer.Owns(other.Object.Find("Hull")!.Get<Collider>()!));
        Assert.All(car.Object.All<Collider>(hiddenToo: true).Where(part => part.Trigger), sense => Assert.False(ThisPlayer.Owns(sense)));
    }

    [Fact]
    public void The_main_camera_is_the_one_that_follows_him()
    {
        new SceneObject("Mirror").Add(new Camera());
        new Template("Rig", CameraRig.Build).Create();
        Assert.Equal(manager.activePlayerCamera!.cam, manager.mainCamera);
        Assert.Equal(manager.activePlayerCamera.cam, manager.UpdateMainCamera());
    }
}
