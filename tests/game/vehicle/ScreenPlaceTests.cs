using System.Numerics;
using Quarv.Content;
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

    /// <summary>Over a ring right before his car, and farther on.</summary>
    [Theory]
    [InlineData(3)]
    [InlineData(8)]
    [InlineData(16)]
    public void A_sign_stays_below_the_buttons_along_the_upper_edge(float ahead)
    {
        manager.mainCamera = new SceneObject("Eye") { LocalPosition = new(0, 2.5f, -6) }.Add(new Camera());
        SceneObject ring = new("Ring") { LocalPosition = new(2, 0, ahead) };
        MissionMarks.AddSign(ring, Icons.Siren, Colours.Accent);
        Run(1);
        var sign = ring.All<Sprite>().Single();
        var top = sign.Object.Position + Vector3.UnitY * (sign.Size.Y / 2);
        Assert.InRange(manager.mainCamera.Sight.Of(top, 1).Place.Y, 0.095f, 0.6f);
    }
}
