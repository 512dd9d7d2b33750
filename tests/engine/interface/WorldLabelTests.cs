using System.Numerics;
using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Tests;

public sealed class WorldLabelTests : InterfaceTest
{
    [Fact]
    public void A_label_stands_over_its_car_and_goes_with_distance_and_behind_the_camera()
    {
        var car = new SceneObject("Car") { Position = new(0, 0, 10) };
        var eye = new SceneObject("Eye") { Position = new(0, 1, 0) };
        eye.Add(new Camera { Fov = 90 });
        var label = Strong("Mirela").Over(car, 1);
        Show(Overlay(label));
        Assert.Equal(new Vector2(960, 540), label.Moved);
        Assert.Equal(960, label.InWindow().Centre.X, 1f);
        Assert.Equal((1, 1), (label.Zoom, label.Opacity));

        car.Position = new(-10, 5, 10);
        Player.Wait(0.1f);
        Assert.Equal(new Vector2(420, 270), Vector2.Round(label.Moved));
        car.Position = new(0, 0, 85);
        Player.Wait(0.1f);
        Assert.InRange(label.Opacity, 0.1f, 0.3f);
        car.Position = new(0, 0, -10);
        Player.Wait(0.1f);
        Assert.Equal(0, label.Opacity);
    }

    [Fact]
    public void A_label_stands_over_a_nearer_one_that_it_would_lie_on()
    {
        var eye = new SceneObject("Eye") { Position = new(0, 1, 0) };
        eye.Add(new Camera { Fov = 90 });
        SceneObject near = new("Near") { Position = new(0, 0, 8) }, far = new("Far") { Position = new(0.2f, 0, 11) };
        Label front = Strong("Mirela"), behind = Strong("Teodor");
        Show(Overlay(behind.Over(far, 1), front.Over(near, 1)));
        Player.Wait(2);
        Assert.Equal(540, front.Moved.Y, 1f);
        Assert.True(behind.InWindow().Bottom <= front.InWindow().Y, $"{behind.InWindow()} {front.InWindow()}");
        near.Position = new(9, 0, 8);
        Player.Wait(2);
        Assert.Equal(540, behind.Moved.Y, 1f);
    }
}
