using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class LevelLoaderTests : WorldTest
{
    static Database Save => Database.Instance;

    public LevelLoaderTests()
    {
        Prefstore.Store = new();
        LevelLoader.DeviceMemory = () => 8000;
    }

    static LevelLoader Begin()
    {
        var level = new SceneObject("Level").Add(new LevelLoader());
        World.Frame();
        return level;
    }

    [Fact]
    public void A_chosen_quality_sets_the_size_of_the_picture_and_the_next_scene_takes_what_was_stored()
    {
        var level = Begin();
        LevelLoader.QualityChanged += () => Calls.Add("changed");
        level.SetQuality(2);
        Assert.Equal((2, 0.75f, 0.75f), (Save.QualityLevel, Save.ResollutionLevel, WorldPicture.Scale));
        Save.ResollutionLevel = 0.5f;
        Assert.Equal(0.5f, WorldPicture.Scale);
        level.SetQuality(2);
        Expect("changed");

        World.Begin();
        WorldPicture.Scale = 1;
        level = Begin();
        Assert.Equal((2, 0.5f), (WorldPicture.Quality, WorldPicture.Scale));
        // The console of the car has its own buttons for it.
        Save.QualityLevel = 1;
        level.SetQuality(2);
        Assert.Equal(2, Save.QualityLevel);
    }

    [Theory]
    [InlineData(2049, 4)]
    [InlineData(2048, 0)]
    public void Little_memory_means_low_quality(int megabytes, int quality)
    {
        LevelLoader.DeviceMemory = () => megabytes;
        Begin();
        Assert.Equal(quality, Save.QualityLevel);
    }

    [Theory]
    [InlineData(144, 120)]
    [InlineData(119, 120)]
    [InlineData(60, 60)]
    [InlineData(50, 30)]
    public void A_screen_has_its_usual_frame_rate(int hertz, int frames) => Assert.Equal(frames, LevelLoader.UsualFrameRate(hertz));

    [Fact]
    public void A_scene_only_shows_the_settings()
    {
        Begin();
        Assert.Equal((true, true, true, true), (Save.Sensor, Save.IsOpenPublic, Save.UseDriver, LevelLoader.SnowOn));
        Save.Mute = true;
        World.Begin();
        Begin();
        Assert.Equal(0, Sound.Volume);
    }

    [Fact]
    public void Without_snow_the_roads_are_dry()
    {
        var level = Begin();
        level.ChangeSnowWet();
        level.ChangeSnow();
        Assert.Equal((false, false), (LevelLoader.SnowOn, LevelLoader.WetOn));
        level.ChangeSnow();
        Assert.Equal((true, false), (LevelLoader.SnowOn, LevelLoader.WetOn));
    }

    [Fact]
    public void A_pause_holds_time_and_sounds()
    {
        var level = Begin();
        SoundSource Playing(string name)
        {
            var source = new SceneObject(name).Add(new SoundSource { Clip = Assets.Load<Clip>("Sounds/car/brakes"), Loops = true });
            source.Play();
            return source;
        }
        var (engine, signal, silent) = (Playing("Engine"), Playing("sound of a level"), Playing("Radio"));
        silent.Stop();
        World.Run(0.5f);
        level.Pause();
        double held = Clock.Time;
        World.Run(0.5f);
        Assert.Equal((held, false, false), (Clock.Time, engine.Playing, signal.Playing));
        level.Resume();
        World.Run(0.1f);
        Assert.Equal((true, false, false), (engine.Playing, signal.Playing, silent.Playing));
        Assert.InRange(engine.Time, 0.45f, 0.75f);
    }

    [Fact]
    public void From_a_street_that_stands_still_the_menu_opens()
    {
        GameScenes.Place(new() { SceneName = "A street", DisplayName = "A street" }, scene => scene.Add("Level").Add(new LevelLoader()));
        _ = Scenes.Load("A street");
        Until("A street");
        LevelLoader.Instance!.Pause();
        LevelLoader.Instance.GoToMainMenu();
        Until(Constants.Menu);
    }

    static void Until(string scene) => Await(() => Scenes.Active.Name == scene, () => World.Frame());

    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("mailto:help@example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("ms-settings:privacy", false)]
    [InlineData("/usr/bin/true", false)]
    [InlineData("javascript:alert(1)", false)]
    public void Only_pages_and_letters_are_opened(string address, bool may) => Assert.Equal(may, WebPage.MayOpen(address));
}
