using Quarv.Engine;

namespace Quarv.Tests;

public class SceneTests : WorldTest
{
    [Fact]
    public void A_scene_replaces_the_others_or_joins_them()
    {
        Scenes.Opened += (scene, mode) => Calls.Add($"+{scene.Name}:{mode}");
        Scenes.Closed += scene => Calls.Add($"-{scene.Name}");
        Scenes.Define("Map", scene => scene.Add("Ground"));
        Scenes.Define("Mode", scene => scene.Add("Rules"));
        Scenes.Load("Map");
        World.Frame();
        Scenes.Load("Mode", LoadMode.Add);
        World.Frame();
        Expect("- +Map:Replace +Mode:Add");
        Assert.Equal("Map", Scenes.Active.Name);
        Assert.NotNull(Scenes.FindObject("Ground"));

        Scenes.Unload(Scenes.Loaded[1]);
        Assert.Null(Scenes.FindObject("Rules"));
        Scenes.Load("Mode");
        World.Frame();
        Expect("-Mode -Map +Mode:Replace");
    }

    [Fact]
    public void A_slow_scene_is_prepared_beside_the_game_and_can_be_held_back()
    {
        using ManualResetEventSlim ready = new();
        Scenes.Define("City", scene => scene.Add("House"), progress => Task.Run(() =>
        {
            progress.Report(0.5f);
            ready.Wait();
        }));
        var load = Scenes.Load("City");
        SpinWait.SpinUntil(() => load.Progress > 0, 300_000);
        World.Frame();
        Assert.Equal((0.45f, false), (load.Progress, load.Done));
        load.MayOpen = false;
        ready.Set();
        Thread.Sleep(20);
        World.Frame();
        Assert.False(load.Done);
        load.MayOpen = true;
        SpinWait.SpinUntil(() => { World.Frame(); return load.Done; }, 300_000);
        Assert.Equal(1, load.Progress);
    }

    [Theory]
    [InlineData(LoadMode.Replace)]
    [InlineData(LoadMode.Add)]
    public void A_scene_that_cannot_be_built_leaves_nothing_behind(LoadMode mode)
    {
        Scenes.Failed += load => Calls.Add(load.Name);
        Scenes.Define("Broken", scene =>
        {
            scene.Add("Half");
            throw new InvalidOperationException("no road");
        });
        new SceneObject("Old");
        var load = Scenes.Load("Broken", mode);
        World.Frame();
        Assert.True(load.Done && load.Failed);
        Assert.Null(Scenes.FindObject("Half"));
        Assert.Equal(mode == LoadMode.Add, Scenes.FindObject("Old") is not null);
        Expect("Broken");
        Assert.Contains("no road", Assert.Single(TakeErrors()));
        new SceneObject("Next");
        Assert.NotNull(Scenes.FindObject("Next"));
    }
}
