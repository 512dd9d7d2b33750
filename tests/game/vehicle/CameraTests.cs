using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class CameraTests : DrivingTest
{
    VHC_Camera View(int saved = 1, bool still = false)
    {
        Database.Instance.CurrentCamera = saved;
        if (still) new SceneObject("Fixed").Add(new VHC_FixedCamera());
        new Template("Rig", CameraRig.Build).Create();
        Run(0.1f);
        return manager.activePlayerCamera!;
    }

    [Fact]
    public void The_button_steps_through_the_views_that_car_and_scene_have()
    {
        var camera = View(0, still: true);
        List<CameraMode> seen = [camera.cameraMode];
        for (int i = 0; i < 6; i++)
        {
            camera.ChangeCamera();
            seen.Add(camera.cameraMode);
            Assert.Equal(camera.cameraSwitchCount, Database.Instance.CurrentCamera);
        }
        Assert.Equal([CameraMode.TPS, CameraMode.TPS, CameraMode.FPS, CameraMode.WHEEL, CameraMode.FRONT, CameraMode.FIXED, CameraMode.TPS], seen);
        Assert.Equal(0, Database.Instance.CurrentCamera);
    }

    [Fact]
    public void A_view_that_is_missing_is_skipped()
    {
        car.Object.GetBelow<VHC_WheelCamera>()!.DestroyNow();
        Assert.Equal(CameraMode.FRONT, View(3).cameraMode);
        Assert.Equal(4, Database.Instance.CurrentCamera);
    }

    [Fact]
    public void Looking_back_from_the_seat_returns_to_it()
    {
        var camera = View(2);
        VHC_Camera.TriggerLookBack(true);
        Run(0.1f);
        Assert.Equal(CameraMode.WHEEL, camera.cameraMode);
        VHC_Camera.TriggerLookBack(false);
        Run(0.1f);
        Assert.Equal((CameraMode.FPS, 2), (camera.cameraMode, Database.Instance.CurrentCamera));
    }

    [Theory]
    [InlineData(0.2f, true)]
    [InlineData(0, false)]
    public void The_chase_view_follows_in_slow_motion_and_rests_in_a_pause(float scale, bool follows)
    {
        var camera = View();
        Roll(80);
        Clock.Scale = scale;
        var before = camera.Object.Position;
        Run(1);
        Assert.Equal(follows, Vector3.Distance(before, camera.Object.Position) > 2);
        if (follows) Assert.InRange(Vector3.Distance(camera.Object.Position, car.Object.Position), 5, 12);
    }

    [Theory]
    [InlineData(4.9f, false)]
    [InlineData(5f, true)]
    public void Only_hard_hits_shake_the_view(float speed, bool shakes)
    {
        var camera = View();
        var any = car.Object.GetBelow<Collider>()!;
        camera.Collision(new(any, any, default, Vector3.UnitZ, -Vector3.UnitZ * speed, 100));
        World.Frame(Frame);
        World.Frame(Frame);
        Assert.Equal(shakes, camera.pivot.LocalPosition != Vector3.Zero);
    }

    [Fact]
    public void With_a_wall_at_the_bumper_the_eye_looks_over_the_roof()
    {
        var camera = View();
        new SceneObject("Wall") { Position = new(0, 2, -2.6f) }.Add(new BoxCollider { Size = new(20, 8, 0.4f) });
        Run(1);
        Assert.InRange(camera.Object.Position.Z, -2.4f, 0);
        Assert.True(camera.Object.Position.Y > 1.8f, $"inside the car at {camera.Object.Position}");
    }

    [Fact]
    public void The_eye_looks_over_a_parked_car_behind()
    {
        var camera = View();
        float free = camera.Object.Position.Y;
        var car = this.car.Object.Position;
        new SceneObject("Parked") { Position = car - Vector3.UnitZ * 5 + Vector3.UnitY * 0.2f }.Add(new BoxCollider { Size = new(1.8f, 1.45f, 4.4f) });
        Run(2);
        Assert.InRange(car.Z - camera.Object.Position.Z, 5, 12);
        Assert.InRange(camera.Object.Position.Y - free, 0, 2.1f);
    }

    [Fact]
    public void A_look_aside_by_hand_ends_on_the_way()
    {
        var camera = View();
        Start();
        camera.OnDrag(new(400, 400));
        Run(0.5f);
        Assert.Equal((80f, 0f), (camera.OrbitX, camera.OrbitY));
        car.gasInput = 1;
        Run(6);
        Assert.InRange(camera.OrbitX, 0, 2);
    }

    [Fact]
    public void A_wall_between_car_and_eye_brings_the_eye_in_front_of_it()
    {
        var camera = View();
        new SceneObject("Wall") { Position = new(0, 2, -4.5f) }.Add(new BoxCollider { Size = new(20, 8, 0.4f) });
        Run(0.2f);
        Assert.True(camera.Object.Position.Z > -4.3f);
    }
}
