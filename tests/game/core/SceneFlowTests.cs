using System.Diagnostics;
using Quarv.Content;
using Quarv.Engine;
using Tesmar.SceneLoader;

namespace Quarv.Tests;

public class SceneFlowTests : WorldTest
{
    const string Map = "Test map";

    public SceneFlowTests()
    {
        Scenes.Opened += (scene, _) => Calls.Add(scene.Name);
        LostScene.Take();
    }

    public override void Dispose()
    {
        Prefstore.SetString("currentMode", "offlineGameplay");
        Database.Instance.MuteMusic = false;
        base.Dispose();
    }

    static void Until(Func<bool> holds)
    {
        for (int frame = 0; !holds() && frame < 100; frame++) World.Frame();
        Await(holds, () => World.Frame());
    }

    static void Until(string scene) => Until(() => Scenes.Active.Name == scene);

    static void Define(string name, Action<Scene> build) => GameScenes.Place(new() { SceneName = name, DisplayName = "A place" }, build);

    [Fact]
    public void The_program_starts_with_the_menu_even_if_it_was_killed_on_the_way_elsewhere()
    {
        kq_SceneLoader.nextSceneName = Map;
        Boot.Start();
        Clock.Scale = 0;
        Until(Constants.Menu);
        Assert.Equal(1, Clock.Scale);
        Expect("Intro LoadingScreen 0-ASIL MENU");
        World.Run(1);
        Assert.Empty(Calls);
        Assert.Equal("", kq_SceneLoader.nextSceneName);
    }

    [Theory]
    [InlineData("broken")]
    [InlineData("unprepared")]
    [InlineData("unknown")]
    public void A_scene_that_does_not_open_leads_back_to_the_menu(string name)
    {
        Define("broken", _ => throw new InvalidOperationException("no road"));
        GameScenes.Place(new() { SceneName = "unprepared", DisplayName = "A place" }, _ => { }, _ => throw new InvalidOperationException("no road"));
        Boot.Start(name);
        Until(Constants.Menu);
        World.Run(0.1f);
        Assert.Null(LostScene.Take());
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text.Key.Contains("did not open"));
        Assert.Equal(name == "unknown" ? 0 : 1, TakeErrors().Length);
    }

    [Fact]
    public void The_loading_screen_goes_on_while_a_new_machine_makes_the_first_car()
    {
        TaskCompletionSource car = new();
        kq_SceneLoader.Needed = car.Task;
        Boot.Start();
        Until(Constants.LoadingSc);
        World.Run(1);
        var circle = Scenes.Find<kq_SceneLoader>()!.LoadingCircle!;
        float angle = circle.Angle;
        World.Run(1);
        Assert.Equal(Constants.LoadingSc, Scenes.Active.Name);
        Assert.NotEqual(angle, circle.Angle);
        car.SetResult();
        Until(Constants.Menu);
    }

    [Fact]
    public void A_target_keeps_its_picture_and_another_draws_a_new_one()
    {
        LoadingScreenUIManager.RefreshLoadingBg("one");
        string first = LoadingScreenUIManager.lastSP;
        for (int i = 0; i < 20; i++) LoadingScreenUIManager.RefreshLoadingBg("one");
        Assert.Equal(first, LoadingScreenUIManager.lastSP);
        var drawn = Enumerable.Range(0, 200)
            .Select(i => { LoadingScreenUIManager.RefreshLoadingBg($"{i}"); return LoadingScreenUIManager.lastSP; }).Distinct();
        Assert.Equal(LoadingScreenUIManager.bgSprites.Order(), drawn.Order());
    }

    /// <summary>Loads that the room shares show a bar driven by the clock.</summary>
    [Theory]
    [InlineData("offlineGameplay", "Quiz", LoadingType.Async)]
    [InlineData("onlineGameplay", "Quiz", LoadingType.Fake)]
    [InlineData("ParkingRace", "Quiz", LoadingType.Fake)]
    [InlineData("OTD", "Quiz", LoadingType.Async)]
    [InlineData("OTD", "ocean_city_night", LoadingType.Fake)]
    [InlineData("RankedRacing", "Quiz", LoadingType.Async)]
    public void The_mode_decides_who_changes_the_scene(string mode, string target, LoadingType expected)
    {
        Define(target, _ => { });
        // Whoever starts for the first time has chosen no mode yet.
        Database.Instance.GooglePlayId = PlatformAccount.Id;
        Prefstore.SetString("currentMode", mode);
        Boot.Start(target);
        Until(target);
        Assert.Equal(expected, kq_SceneLoaderUtils.GetSceneLoaderManager()!.GetSceneInfo(target)!.LoadingType);
    }

    [Theory]
    [InlineData("offlineGameplay", "Gameplay", false)]
    [InlineData("onlineGameplay", "onlineGameplay", true)]
    [InlineData("OTD", "OnlineTrafficDriving", true)]
    [InlineData("ParkingRace", "PARKINGRACE", true)]
    [InlineData("RankedRacing", null, true)]
    [InlineData("OBR", null, true)]
    public void A_map_gets_the_scene_of_its_mode(string mode, string? added, bool tracked)
    {
        if (added is not null) Scenes.Define(added, _ => { });
        Prefstore.SetString("currentMode", mode);
        (Rooms.Paused, API.CameFromMapChangerBoolean) = (true, true);
        GameScenes.Map(new() { SceneName = Map }, _ => { });
        Scenes.Load(Map);
        World.Run(0.2f);
        Expect($"{Map} {added}".Trim());
        Assert.Equal(tracked, Scenes.FindObject("GameMissionOnlineTracker") is not null);
        Assert.Equal(mode != "onlineGameplay", Rooms.Paused);
    }

    [Fact]
    public void Each_way_has_a_tip_of_its_own()
    {
        Define(Map, _ => { });
        Define("Next map", _ => { });
        _ = Scenes.Load(Map);
        Until(Map);
        int First(string target)
        {
            ApplicationKit.LoadScene(target);
            int tip = Scenes.Find<kq_SceneLoader>()!.CurrentTip;
            Until(Constants.LoadingSc);
            Assert.Equal(tip, Scenes.Find<kq_SceneLoader>()!.CurrentTip);
            Until(target);
            return tip;
        }
        Assert.NotEqual(First("Next map"), First(Map));
    }

    [Fact]
    public void Whoever_has_switched_music_off_waits_in_silence()
    {
        Define(Map, _ => { });
        _ = Scenes.Load(Map);
        Until(Map);
        Assert.Equal(1, Scenes.Find<kq_SceneLoader>()!.AudioVolume);
        Database.Instance.MuteMusic = true;
        ApplicationKit.LoadScene(Map);
        Until(Constants.LoadingSc);
        Assert.Equal(0, Scenes.Find<kq_SceneLoader>()!.AudioVolume);
        Until(Map);
    }

    [Fact]
    public void A_shared_city_is_uncovered_when_the_own_car_stands()
    {
        Scenes.Define("onlineGameplay", scene => scene.Add("Cars").Add(new NetworkManager { BringsOwnCar = false }));
        Prefstore.SetString("currentMode", "onlineGameplay");
        GameScenes.Map(new() { SceneName = Map }, _ => { });
        Scenes.Load(Map);
        World.Run(2);
        var cover = Scenes.Find<LoadAdditive>()!.loadingCanvas!;
        Assert.True(cover.Shown);
        NetworkManager.Instance!.localCr = new("Car");
        World.Run(0.5f);
        Assert.False(cover.Shown);
    }

    [Fact]
    public void A_ranked_race_is_added_once_and_only_to_race_maps()
    {
        Scenes.Define("OnlineRankedRace", _ => { });
        Prefstore.SetString("currentMode", "RankedRacing");
        GameScenes.Map(new() { SceneName = Constants.CountryCity }, _ => { });
        Scenes.Load(Constants.CountryCity);
        World.Run(0.2f);
        Scenes.Opened.Raise(Scenes.Active, LoadMode.Replace);
        World.Run(0.2f);
        Expect("CountryCity OnlineRankedRace CountryCity");
        Assert.False(Scenes.Find<LoadAdditive>()!.loadingCanvas!.Shown);
    }
}
