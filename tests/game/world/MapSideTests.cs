using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class MapSideTests : DrivingTest
{
    static readonly Bounds east = new(new(0, -100), new(500, 100)), west = new(new(-200, -50), new(0, 50));

    [Fact]
    public void The_map_shows_the_side_where_the_player_is()
    {
        var plan = OceanPlan.Create();
        Assert.Null(MapSideChanges.Of(plan));
        var sides = new SceneObject("Sides").Add(MapSideChanges.Of(plan with { Regions = new() { [MapSideChanges.Big] = east, [MapSideChanges.Small] = west } })!);
        Assert.Equal(new(250, 0), MapManager.Place.Centre);
        SceneObject border = new("Border") { LocalPosition = new(0, 0, 100) };
        border.Add(new BoxCollider { Size = new(10, 4, 4), Trigger = true });
        border.Add(new MainMapSideChangerCollider { mapType = 0 });
        Run(0.1f);
        car.StandAt(new(0, CarDrive.RootHeight, 100), Quaternion.Identity);
        Run(0.2f);
        Assert.Equal((new Vector2(-100, 0), 52), (MapManager.Place.Centre, MapManager.Place.CameraSize));
        LevelLoader.CarRecovered.Raise();
        Assert.False(sides.IsSmall);
        // Whoever opens the map finds himself on it.
        car.StandAt(new(-100, CarDrive.RootHeight, 0), Quaternion.Identity);
        var eye = new SceneObject("Eye").Add(new MainCameraZoomController());
        Assert.True(sides.IsSmall && eye.Sees(car.Object.Position));
        sides.changeSide();
        Assert.False(sides.IsSmall);
        sides.changeSide();
        // A goal on the other side can be shown.
        Vector3 goal = new(300, 0, 40);
        Assert.False(eye.Sees(goal));
        eye.Show(goal);
        Assert.Equal((false, true), (sides.IsSmall, eye.Sees(goal)));
    }
}
