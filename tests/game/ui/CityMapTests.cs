using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Tests;

public class CityMapTests : WorldTest
{
    readonly MinimapZoom zoom;
    readonly Robot robot = new();

    public CityMapTests()
    {
        // A test before may have played the friend himself.
        Prefstore.Store = new();
        Canvas.SetWindow(1280, 720);
        zoom = new SceneObject("Map").Add(new MinimapZoom());
        new SceneObject("Driving").Put(new Canvas(0, new Minimap(zoom) { KeysDrive = true }));
        zoom.mainMapPanelMissions = new SceneObject("City").Put(new Canvas(1, new CityMap(zoom))).Object.Children[0];
        robot.Wait(0.1f);
    }

    bool IsOpen => zoom.mainMapPanelMissions!.Active;

    void Hold(float seconds, params KeyboardKey[] keys)
    {
        robot.Holding = keys.Contains;
        robot.Wait(seconds);
        robot.Holding = null;
        robot.Wait(0.1f);
    }

    [Fact]
    public void One_key_opens_the_map_and_closes_it_again()
    {
        for (int i = 1; i <= 4; i++)
        {
            // However long it is held.
            Hold(i * 0.2f, KeyboardKey.T);
            Assert.Equal(i % 2 == 1, IsOpen);
        }
        robot.Click(Robot.Find<Button>("MapButton"));
        Assert.True(IsOpen);
        robot.Press(KeyboardKey.Escape);
        Assert.False(IsOpen);
    }

    [Fact]
    public void A_friend_who_waits_for_somebody_else_says_so_before_one_drives_there()
    {
        new SceneObject("Start").Add(new MapMark(MissionType.rescuefriend));
        zoom.MainMapOpen();
        robot.Wait(0.3f);
        Assert.Contains(zoom.mainMapPanelMissions!.All<Label>(), label => label.Text.ToString() == "The friend waits for Bram");
    }

    [Fact]
    public void The_map_cannot_be_lost()
    {
        zoom.MainMapOpen();
        robot.Wait(0.1f);
        var eye = Scenes.Find<MainCameraZoomController>()!;
        float whole = eye.Size;
        Hold(3, KeyboardKey.D, KeyboardKey.W);
        Assert.InRange(Vector2.Distance(MapManager.Place.Centre, eye.Position), 0, whole / 2);
        robot.Move(new(640, 360));
        for (int i = 0; i < 40; i++) robot.Wheel(1);
        robot.Wait(2);
        Assert.InRange(eye.Size, whole / 20, whole / 3);
        Hold(12, KeyboardKey.D, KeyboardKey.W);
        var place = MapManager.Place;
        Assert.True(eye.Position.X > place.Centre.X + 100);
        Assert.True(eye.Position.X - eye.Size * 16 / 9 < place.Centre.X + place.Size.X / 2 && eye.Position.Y - eye.Size < place.Centre.Y + place.Size.Y / 2);
        for (int i = 0; i < 60; i++) robot.Wheel(-1);
        robot.Wait(2);
        Assert.Equal(whole, eye.Size, 0.5f);
    }
}
