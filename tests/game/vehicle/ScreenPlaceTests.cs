using System.Numerics;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class ScreenPlaceTests : DrivingTest
{
    [Fact]
    public void A_place_of_the_world_is_found_again_through_its_place_on_the_screen()
    {
        Canvas.SetWindow(1280, 720);
        manager.mainCamera = new SceneObject("Eye") { LocalPosition = new(3, 2, -8) }.Add(new Camera());
        Assert.Equal(new(640, 360, 10), UIPosition.WorldToScreen(new(3, 2, 2)));
        Vector3 place = new(5, 4, 12);
        Assert.True(Vector3.Distance(place, UIPosition.ScreenToWorld(UIPosition.WorldToScreen(place))) < 0.001f);
        Assert.True(UIPosition.ScreenToViewPoint(UIPosition.WorldToScreen(place)) is { X: > 0.5f and < 1, Y: > 0.5f and < 1, Z: 20 });
    }
}
