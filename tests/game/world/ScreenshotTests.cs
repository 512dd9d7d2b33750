using Quarv.Engine;

namespace Quarv.Tests;

public sealed class ScreenshotTests : WorldTest
{
    static readonly Pixels seen = new([.. Enumerable.Repeat((byte)200, 16)], 2, 2);

    readonly string home = Directory.CreateTempSubdirectory().FullName;
    readonly List<(string Path, Exception? Error)> told = [];

    public ScreenshotTests() => ScreenshotScript.Taken += (path, error) => told.Add((path, error));

    public override void Dispose()
    {
        PlayerFolder.Current?.Dispose();
        PlayerFolder.Current = null;
        ScreenshotScript.Taken.Clear();
        Directory.Delete(home, true);
        base.Dispose();
    }

    [Fact]
    public void Pictures_of_one_second_lie_side_by_side()
    {
        PlayerFolder.Current = PlayerFolder.Take(home);
        for (int i = 0; i < 3; i++) Finish(ScreenshotScript.Keep(seen));
        Assert.Equal(3, Directory.GetFiles(Path.Combine(home, "screenshots"), "screen_2x2_*.png").Length);
        Assert.All(told, news => Assert.True(news.Error is null && File.Exists(news.Path)));
    }

    [Fact]
    public void The_player_hears_why_there_is_none()
    {
        Finish(ScreenshotScript.Keep(seen));
        PlayerFolder.Current = PlayerFolder.Take(home);
        File.WriteAllText(Path.Combine(home, "screenshots"), "in the way");
        Finish(ScreenshotScript.Keep(seen));
        Assert.Equal(2, told.Count(news => news.Error is not null));
    }

    static void Finish(Task work)
    {
        Await(() => work.IsCompleted, () => World.Frame());
        work.GetAwaiter().GetResult();
    }
}
