using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Tests;

public sealed class PauseMenuTests : WorldTest
{
    readonly Robot robot = new();

    public PauseMenuTests()
    {
        Prefstore.Store = new();
        // Other tests put scenes of their own in place of the game's, or leave a level behind.
        Catalogue.Fill();
        ModeManager.type = ModeType.OfflineFree;
        Canvas.SetWindow(1280, 720);
        _ = Scenes.Load("Gameplay");
        robot.Wait(0.2f);
    }

    [Fact]
    public void Escape_holds_the_ride_and_gives_it_back()
    {
        robot.Holding = key => key == KeyboardKey.W;
        robot.Wait(0.1f);
        Assert.True(Hand.Holds(KeyboardKey.W));
        robot.Press(KeyboardKey.Escape);
        robot.Wait(0.1f);
        Assert.Equal((0, false), (Clock.Scale, Hand.Holds(KeyboardKey.W)));
        robot.Press(KeyboardKey.Escape);
        robot.Wait(0.1f);
        Assert.Equal((1, true), (Clock.Scale, Hand.Holds(KeyboardKey.W)));
    }

    /// <summary>Whoever presses it while the ride loads must not find it standing still.</summary>
    [Fact]
    public void Escape_does_nothing_before_the_street_is_seen()
    {
        Widget cover = Build.Overlay();
        new SceneObject("Loading").Put(new Canvas(0, cover).With(new kq_SceneLoader { FadeImageCanvas = cover }));
        cover.Opacity = 1;
        robot.Press(KeyboardKey.Escape);
        robot.Wait();
        Assert.Equal(1, Clock.Scale);
        robot.Wait(1);
        robot.Press(KeyboardKey.Escape);
        robot.Wait();
        Assert.Equal(0, Clock.Scale);
    }

    [Fact]
    public void Whoever_waits_for_his_rival_can_press_what_Escape_shows()
    {
        new SceneObject("Start").Put(ParkingPages.Before(new SceneObject("Race").Add(new ParkinRaceGameDatas())));
        robot.Wait(0.1f);
        robot.Press(KeyboardKey.Escape);
        robot.Wait(0.1f);
        Assert.Equal(0, Clock.Scale);
        robot.Click(Robot.Find<Button>("Continue"));
        robot.Wait(0.1f);
        Assert.Equal(1, Clock.Scale);
    }

    [Theory]
    [InlineData("Console")]
    [InlineData("Phone")]
    public void Escape_closes_an_open_panel_before_it_holds_the_ride(string panel)
    {
        robot.Click(Robot.Find<Button>(panel));
        robot.Wait(0.1f);
        robot.Press(KeyboardKey.Escape);
        robot.Wait(0.1f);
        Assert.Equal(1, Clock.Scale);
        robot.Press(KeyboardKey.Escape);
        robot.Wait(0.1f);
        Assert.Equal(0, Clock.Scale);
    }

    /// <summary>Each switch is clicked as a player does it, and says what is stored.</summary>
    [Fact]
    public void Every_option_is_stored()
    {
        robot.Press(KeyboardKey.Escape);
        robot.Click(Robot.Find<Button>("Options"));
        robot.Wait();
        var save = Database.Instance;
        (string Page, string Option, Func<object> Stored)[] options =
        [
            ("Picture", "Medium", () => save.QualityLevel), ("Picture", "50 %", () => save.ResollutionLevel), ("Picture", "120", () => save.FrameRate),
            ("Picture", "Full screen", () => FullScreen.IsOn),
            ("Sound", "Sound", () => save.Mute), ("Sound", "Music on", () => save.MuteMusic), ("Sound", "Parking sensor", () => save.Sensor),
            ("Sound", "Rumble", () => save.VibrationPermission),
            ("Controls", "Arrows", () => Prefstore.GetInt("SavedControl", 2)), ("Controls", "Pedal", () => save.BrakeType),
            ("Street", "People", () => save.IsOpenPublic), ("Street", "Tyre smoke", () => save.UseSmokeEffect), ("Street", "Driver", () => save.UseDriver),
        ];
        foreach (var (page, option, stored) in options)
        {
            robot.Click(Robot.Find<Button>(page));
            robot.Wait(0.1f);
            object before = stored();
            robot.Click(Scenes.FindAll<Widget>().Last(widget => widget.Object.Name == option && widget is Button or Switch));
            robot.Wait(0.1f);
            Assert.NotEqual(before, stored());
        }
    }

    [Fact]
    public void Whoever_sits_too_low_to_be_seen_has_no_switch_for_it()
    {
        Database.Instance.CharacterInfo = new("Character_15", ["Character_15"]);
        bool uses = Database.Instance.UseDriver;
        robot.Press(KeyboardKey.Escape);
        robot.Click(Robot.Find<Button>("Options"));
        robot.Wait();
        robot.Click(Robot.Find<Button>("Street"));
        robot.Wait(0.1f);
        var driver = Scenes.FindAll<Switch>().Last(one => one.Object.Name == "Driver");
        bool moved = false;
        driver.Changed += _ => moved = true;
        robot.Click(driver);
        Assert.False(moved);
        while (Clock.Scale == 0)
        {
            robot.Press(KeyboardKey.Escape);
            robot.Wait(0.1f);
        }
        robot.Click(Robot.Find<Button>("Console"));
        robot.Wait(0.1f);
        robot.Click(Robot.Find<Button>("Driver"));
        Assert.Equal(uses, Database.Instance.UseDriver);
    }
}
