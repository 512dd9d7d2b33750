using Quarv.Content;
using Quarv.Engine;
using Quarv.Objects;

namespace Quarv.Tests;

public sealed class AchievementTests : WorldTest
{
    readonly string folder = Directory.CreateTempSubdirectory("achievements").FullName;
    readonly List<string> told = [];

    static Database Save => Database.Instance;

    public AchievementTests()
    {
        Prefstore.Store = new();
        PlatformAccount.Folder = folder;
        AchievementManager.AchievementCompleted += Tell;
        Save.Defaults();
    }

    public override void Dispose()
    {
        AchievementManager.AchievementCompleted -= Tell;
        base.Dispose();
        PlatformAccount.Folder = null;
        Directory.Delete(folder, true);
    }

    void Tell(Achievement earned) => told.Add(earned.Name);

    /// <summary>The game starts, and its player is signed in.</summary>
    static AchievementManager Start()
    {
        World.Begin();
        SceneObject home = new("Services");
        home.Add(new ServisKontrol());
        AchievementManager feats = new() { Achievements = Feats.All() };
        home.Add(feats);
        World.Frame();
        return feats;
    }

    [Fact]
    public void What_was_reached_is_told_once_and_outlives_runs_resets_and_other_accounts()
    {
        string anna = new('a', 32);
        PlatformAccount.Take(anna);
        Start().Report(PlatformIds.HomeOwner, 100);
        Assert.Equal(["HomeOwner"], told);
        Save.Reset();
        Assert.Equal(100, Start().Reached(PlatformIds.HomeOwner));
        PlatformAccount.Take(new('b', 32));
        Assert.Equal(0, Start().Reached(PlatformIds.HomeOwner));
        PlatformAccount.Take(anna);
        var feats = Start();
        Assert.True(feats.Find("HomeOwner")!.IsCompleted);
        feats.Report(PlatformIds.HomeOwner, 100);
        Assert.Single(told);
        Assert.DoesNotContain(Directory.GetFiles(folder), file => file.Contains("aaaa"));
    }

    /// <summary>Cars beyond those that everybody has; cash; gold; and what is reached then.</summary>
    [Theory]
    [InlineData(0, 199_999, 199, 0, "")]
    [InlineData(3, 200_000, 50, 60, "Cash200k")]
    [InlineData(5, 1_000_000, 1000, 100, "Own5Car Cash200k Cash1m Gold200 Gold1000")]
    public void Possessions_count_when_they_change(int cars, int cash, int gold, float ofFive, string reached)
    {
        var feats = Start();
        InAppPurchaseProcess.GrantCars([.. GameConfigs.InAppPackCars, .. GameConfigs.Cars.Except(GameConfigs.InAppPackCars).Where(car => car != Database.StarterCar).Take(cars)]);
        (Save.Cash, Save.Gold) = (cash, gold);
        feats.OnInventoryChanged();
        Assert.Equal(ofFive, feats.Find("Own5Car")!.CurrentValue);
        Assert.Equal(reached, string.Join(' ', told));
    }

    [Fact]
    public void A_save_from_another_machine_is_no_news()
    {
        var feats = Start();
        Database.WithoutEarning(() => Save.Cash = 2_000_000);
        feats.OnInventoryChanged();
        Assert.Equal((100, 0), (feats.Reached(feats.Find("Cash1m")!.GooglePlayId), told.Count));
    }

    [Fact]
    public void Ten_cars_are_counted_and_unknown_names_harm_nobody()
    {
        var feats = Start();
        for (int i = 1; i <= 10; i++)
        {
            Assert.Empty(told);
            feats.Count(PlatformIds.CarsBought);
            Assert.Equal(i * 10, feats.Reached(PlatformIds.CarsBought));
        }
        Assert.Equal(["CarsBought"], told);
        feats.UpdateValue("Nobody knows it", 100);
        feats.AddValue("", 100);
    }

    [Fact]
    public void News_are_skipped_also_where_nothing_can_be_earned()
    {
        World.Begin();
        AchievementNews.Skip();
        Assert.Null(Scenes.Find<AchievementManager>());
    }

    [Fact]
    public void Twenty_levels_without_a_touch_also_one_after_the_other_in_one_scene()
    {
        var feats = Start();
        var level = new SceneObject("Level");
        AchTracker_CarpmadanBitir tracker = new() { AchevementName = "NoScratch", IncreaseProgressWhenPassed = 5 };
        level.Add(tracker);
        World.Frame();
        for (int i = 0; i < 21; i++)
        {
            feats.OnLevelStarted();
            // One of them is spoilt, and costs only itself.
            if (i == 3) tracker.Failed();
            feats.OnLevelCompleted();
            World.Frame();
        }
        Assert.Equal(["NoScratch"], told);
        Assert.Empty(feats.Trackers);
    }

    [Fact]
    public void Another_machine_brings_what_was_reached_there_without_news_and_takes_nothing()
    {
        PlatformAccount.Take(new('a', 32));
        Start().Report(PlatformIds.HomeOwner, 100);
        Start().Report(PlatformIds.LevelTen, 30);
        string there = Save.ToJson();
        PlatformAccount.Folder = Directory.CreateDirectory(Path.Combine(folder, "other")).FullName;
        PlatformAccount.Take(new('a', 32));
        var feats = Start();
        feats.Report(PlatformIds.LevelTen, 50);
        CloudCopy.Read(there)!.Apply(5);
        Assert.Equal((100, 50), (feats.Reached(PlatformIds.HomeOwner), feats.Reached(PlatformIds.LevelTen)));
        Assert.Equal(["HomeOwner"], told);
    }
}
