using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class PhotoModeTests : DrivingTest
{
    readonly PhotoModeController mode;

    public PhotoModeTests()
    {
        new Template("Rig", CameraRig.Build).Create();
        mode = PhotoMode.Build(new("Photo Mode"));
        Run(0.1f);
    }

    VHC_Camera Camera => manager.activePlayerCamera!;
    static PhotoModeSystem Photo => PhotoModeSystem.Instance!;

    [Theory]
    [InlineData(0, PhotoView.Circles)]
    [InlineData(1, PhotoView.Flies)]
    [InlineData(2, PhotoView.Rides)]
    [InlineData(4, PhotoView.Stands)]
    public void The_drive_goes_on_as_it_was_whatever_was_on(int view, PhotoView last)
    {
        Database.Instance.CurrentCamera = view;
        Camera.ShowChosen();
        Run(1);
        var before = (Camera.cameraMode, Camera.cameraSwitchCount, Camera.TPSDistance, Camera.TPSHeight, Camera.TPSMaximumFOV, Camera.Object.Parent);
        var from = Camera.cam.Object.Position;
        mode.ChangeMode();
        Photo.DroneRotateCameraSlider(0.3f);
        Photo.photoModeCameraSliderController.Wheel(5);
        Photo.Show(last);
        Photo.Turn(new(200, 50));
        mode.PhotoModeUIClose();
        Run(0.5f);
        Assert.Equal(view, Database.Instance.CurrentCamera);
        mode.ChangeMode();
        Run(2);
        Assert.Equal(before, (Camera.cameraMode, Camera.cameraSwitchCount, Camera.TPSDistance, Camera.TPSHeight, Camera.TPSMaximumFOV, Camera.Object.Parent));
        Assert.InRange(Vector3.Distance(from, Camera.cam.Object.Position), 0, 0.2f);
        Assert.False(car.Held || Photo.isPhotoMode || Photo.IsFree || Canvas.Alone is not null);
    }

    [Fact]
    public void A_car_that_is_put_back_stays_in_the_picture()
    {
        Database.Instance.CurrentCamera = 3;
        Camera.ShowChosen();
        mode.ChangeMode();
        Run(0.5f);
        var before = (Camera.cameraMode, Camera.TPSDistance, Camera.TPSHeight);
        car.Run(car.PutAt(new(60, VHC_CarControllerV3.RootHeight, 0), Quaternion.Identity));
        Run(1.5f);
        Assert.Equal(before, (Camera.cameraMode, Camera.TPSDistance, Camera.TPSHeight));
    }

    [Fact]
    public void Each_dial_leaves_the_others()
    {
        mode.ChangeMode();
        Photo.DroneRotateCameraSliderX(20 / 360f);
        Photo.DroneRotateCameraSlider(0.5f - 30 / 360f);
        Photo.DroneRotateCameraSliderY(10 / 360f);
        var angles = Euler.From(Camera.cam.Object.LocalRotation);
        Assert.InRange(Vector3.Distance(new(20, 10, 30), angles), 0, 0.01f);
    }

    [Fact]
    public void A_camera_that_rides_along_keeps_what_it_frames()
    {
        mode.ChangeMode();
        Photo.Show(PhotoView.Stands);
        Camera.Object.WorldPose = new(car.Object.Position + new Vector3(3, 1, 4), Euler.ToRotation(new(5, 215, 0)), Vector3.One);
        Photo.LockCameraPosRotOn();
        Run(0.1f);
        var framed = car.Object.DrawnPose.Inward(Camera.Object.WorldPose);
        Roll(60);
        Run(1.5f);
        Assert.True(car.Object.Position.Z > 15);
        Assert.InRange(Vector3.Distance(framed.Position, car.Object.DrawnPose.Inward(Camera.Object.WorldPose).Position), 0, 0.2f);
    }

    [Fact]
    public void When_the_car_goes_the_photo_mode_ends_and_the_camera_stays()
    {
        mode.ChangeMode();
        Photo.Show(PhotoView.Rides);
        car.Object.Destroy();
        Run(0.1f);
        Assert.False(Photo.isPhotoMode);
        Assert.NotNull(Camera.cam.Live());
    }

    [Fact]
    public void Three_touches_leave_the_flight_at_double_speed()
    {
        float before = Photo.cameraMovement.speed;
        for (int i = 0; i < 3; i++) Photo.DroneSpeed();
        Assert.Equal(before * 2, Photo.cameraMovement.speed);
    }

    [Fact]
    public void Who_brings_or_buys_cars_waits_for_whoever_frames_a_picture_or_has_a_page_open()
    {
        int asked = 0;
        Cover page = new();
        new SceneObject("Menu").Put(new Canvas(1, page.Hidden()));
        mode.ChangeMode();
        SceneObject ring = new("Ring");
        ring.Add(new BoxCollider { Size = new(60, 4, 60), Trigger = true });
        ring.Add(new CarTradeZone { Opens = () => asked++ });
        Run(1);
        Assert.Equal(0, asked);
        mode.ChangeMode();
        page.Object.Active = true;
        Run(1);
        Assert.Equal(0, asked);
        page.Object.Active = false;
        Run(1);
        Assert.Equal(1, asked);
    }
}
