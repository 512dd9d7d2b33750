using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class PhoneTests : DrivingTest
{
    public PhoneTests()
    {
        new SceneObject("Canvas").Put(new Canvas(0, new DrivingDisplay(new())));
        Start();
    }

    static Button App(string name)
    {
        if (!Scenes.Find<Phone>()!.IsOpen) Scenes.Find<Phone>()!.Toggle();
        Run(0.5f);
        return Robot.Find<Button>(name);
    }

    /// <summary>It holds the car, so that nobody could push it.</summary>
    [Fact]
    public void Nobody_times_a_sprint_in_a_race()
    {
        App("Sprint").Press();
        Run(0.5f);
        Assert.True(car.Rigid.Kinematic);
        ThisPlayer.Begin(new(manager) { IsMeasured = true });
        Run(0.1f);
        Assert.Equal((false, false), (car.Rigid.Kinematic, App("Sprint").Interactable));
    }

    [Fact]
    public void Whoever_watches_another_car_does_not_look_out_of_its_seat()
    {
        new Template("Rig", CameraRig.Build).Create();
        Run(0.1f);
        Assert.True(App("ClearView").Interactable);
        manager.activePlayerCamera!.SetTarget(Spawn(place => place.LocalPosition += new Vector3(20, 0, 0)).Object);
        manager.activePlayerVehicle = car;
        Run(0.1f);
        Assert.False(App("ClearView").Interactable);
    }
}
