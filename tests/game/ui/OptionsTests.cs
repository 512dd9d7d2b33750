using Quarv.Content;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Tests;

public sealed class OptionsTests : InterfaceTest
{
    readonly MenuOptionsGraphics graphics = new();

    static Database Save => Database.Instance;

    public OptionsTests()
    {
        Prefstore.Store = new();
        LevelLoader.DeviceMemory = () => 8000;
        new SceneObject("Level").Add(new LevelLoader());
        World.Frame();
    }

    [Fact]
    public void A_new_quality_brings_its_sharpness_and_a_new_sharpness_stays()
    {
        graphics.ChangeQualityButton(-1);
        Assert.Equal((2, 2, 0.75f, 0.75f), (Save.QualityLevel, WorldPicture.Quality, Save.ResollutionLevel, WorldPicture.Scale));
        graphics.ChangeResolutionButton(-1);
        Assert.Equal((2, 0.5f, 0.5f), (WorldPicture.Quality, Save.ResollutionLevel, WorldPicture.Scale));
        graphics.ChangeResolutionButton(-1);
        Assert.Equal(1, WorldPicture.Scale);
    }

    [Fact]
    public void After_the_last_quality_comes_the_first()
    {
        Assert.Equal(2, graphics.currentQuality);
        graphics.ChangeQualityButton(1);
        graphics.ChangeQualityButton(1);
        Assert.Equal(0, Save.QualityLevel);
        graphics.ChangeQualityButton(-1);
        Assert.Equal((5, true), (Save.QualityLevel, LevelLoader.Instance!.ultraMode));
    }

    /// <summary>The console of the car stores other levels than the options.</summary>
    [Theory]
    [InlineData(1, "Low")]
    [InlineData(3, "Medium")]
    [InlineData(5, "Ultra")]
    public void What_the_car_has_chosen_is_a_step_here(int stored, string name)
    {
        LevelLoader.Instance!.SetQualityInGame(stored);
        Assert.Equal((stored, name), (Save.QualityLevel, MenuOptionsGraphics.graphicsInfo[graphics.currentQuality].levelName));
    }

    /// <summary>Opening the options must not bring back what a crash has taken away.</summary>
    [Fact]
    public void After_a_crash_the_options_open_without_drawing_more()
    {
        AppStartCrashDetection.DrawsLittle = true;
        WorldPicture.Quality = 0;
        MenuOptionsGraphics.StartControl();
        Assert.Equal(0, WorldPicture.Quality);
        graphics.ChangeQualityButton(-1);
        Assert.Equal((2, false), (WorldPicture.Quality, AppStartCrashDetection.DrawsLittle));
    }

    [Fact]
    public void The_steering_that_counts_is_the_stored_one()
    {
        MenuOptionsController controls = new();
        controls.StartControl();
        Assert.Equal((2, 2, false), (controls.controllerType, Save.ControllerType, Prefstore.HasKey("SavedControl")));
        controls.UpdateUIController(0);
        Assert.Equal((0, 0), (Prefstore.GetInt("SavedControl"), Save.ControllerType));
    }

    [Fact]
    public void In_a_race_the_other_ways_to_steer_are_out_of_reach()
    {
        ControlsPage page = new();
        page.Open();
        Show(page.Build());
        var arrows = Robot.Find<Button>("Arrows");
        ThisPlayer.Begin(new(LevelLoader.Instance!) { HoldsDriver = true });
        Player.Wait(0.1f);
        Player.Click(arrows);
        Assert.False(Prefstore.HasKey("SavedControl"));
        ThisPlayer.End(LevelLoader.Instance!);
        Player.Wait(0.1f);
        Player.Click(arrows);
        Assert.True(Prefstore.HasKey("SavedControl"));
    }

    [Fact]
    public void Each_press_of_a_key_takes_five_percent_off_the_volume()
    {
        Show(new SoundPage().Build());
        Focus.Set(Scenes.FindAll<Slider>().First());
        List<string> said = [];
        for (int i = 0; i < 20; i++)
        {
            Player.Press(KeyboardKey.Left);
            Player.Wait(0.05f);
            said.Add(Scenes.FindAll<Label>().First(label => label.Text.Key.EndsWith('%')).Text.Key);
        }
        Assert.Equal(Enumerable.Range(0, 20).Reverse().Select(step => Words.Share(step / 20f)), said);
    }

    [Fact]
    public void Engines_that_were_turned_down_in_the_car_are_so_in_the_options()
    {
        Show(new SoundPage().Build());
        Prefstore.SetFloat(Volumes.EnginesKey, 0.4f);
        Player.Wait();
        Assert.Contains(0.4f, Scenes.FindAll<Slider>().Select(slider => slider.Value));
    }

    [Fact]
    public void A_siren_gets_quieter_while_it_sounds()
    {
        SceneObject car = new("Car");
        Players.All.Add(new(car, "Anna", 7));
        var (siren, horn) = (Add("Siren2"), Add("RES"));
        siren.Play();
        EnviromentSoundSettings.RefreshSliderValue(0.3f);
        Assert.Equal((0.3f, 1), (siren.Volume, horn.Volume));
        Players.All.Clear();

        SoundSource Add(string name) => car.AddChild(name).Add(new SoundSource { Clip = Assets.Load<Clip>("Sounds/car/brakes"), Loops = true });
    }
}
