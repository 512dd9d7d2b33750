using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class CareerTests : WorldTest
{
    static readonly CareerSeries parking = CareerSeries.Find("pa")!;

    [Theory]
    [InlineData("", "1 1 1 1 1")]
    [InlineData("0 7", "1 7 1 1 1")]
    [InlineData("x -3 2 99999999999 31 8", "1 1 2 1 31")]
    public void The_record_of_open_levels_is_sound_whatever_the_save_holds(string stored, string sound)
    {
        Database.Instance.OpenLevels = stored.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        _ = parking.Open;
        Assert.Equal(sound, string.Join(' ', Database.Instance.OpenLevels));
    }

    [Theory]
    [InlineData("5", 5, "6")]
    [InlineData("6", 3, "6")]
    [InlineData("3", 7, "4")]
    [InlineData("30", 30, "31")]
    [InlineData("31", 30, "31")]
    public void A_won_level_opens_one_more(string open, int won, string after)
    {
        Database.Instance.OpenLevels = [open, "1", "1", "1", "1"];
        parking.Pass(won);
        Assert.Equal(after, Database.Instance.OpenLevels[0]);
    }

    [Theory, InlineData("golf", true), InlineData("vxclub_limo", false), InlineData("bus", false)]
    public void A_level_parks_cars_only_beside_one_that_fits_between_them(string id, bool parks)
    {
        Database.Instance.CurrentCar = id;
        new SceneObject("World").Add(new WorldMap(Worlds.Ocean));
        var level = Assets.Load<Template>(OpenLevel.Blueprints + "pa25")!.Create();
        Assert.Equal(parks, level.Find("ParkedCar") is not null);
    }

    [Theory]
    [InlineData("cid4", "rl", 4)]
    [InlineData("cn30", "cn", 30)]
    [InlineData("pa31", null, 0)]
    [InlineData("cnst1", null, 0)]
    public void An_id_tells_the_series_and_the_number(string id, string? header, int number)
    {
        var found = CareerSeries.Of(id);
        Assert.Equal((header, number), (found?.Series.Header, found?.Number ?? 0));
    }

    [Theory]
    [InlineData("st1", "st2")]
    [InlineData("st30", "ti1")]
    [InlineData("ti20", "ha1")]
    [InlineData("ha20", "co1")]
    [InlineData("co20", null)]
    [InlineData("cnst9", "cnst10")]
    [InlineData("cdst25", null)]
    public void The_older_levels_follow_each_other(string level, string? next)
    {
        var (series, number) = ClassicSeries.Of(level)!.Value;
        Assert.Equal(next, series.After(number));
    }

    /// <summary>Until the menu has come, the button can still be clicked.</summary>
    [Fact]
    public void The_last_level_is_skipped_and_paid_once()
    {
        LevelLaunch.Level(parking.Id(parking.Levels));
        int cost = OpenLevel.SkipCost!.Value;
        Database.Instance.Gold = 3 * cost;
        var levels = new SceneObject("Levels").Add(new OpenLevel());
        World.Run(0.1f);
        Assert.Equal((true, false), (levels.SkipLevel(), levels.SkipLevel()));
        Assert.Equal(2 * cost, Database.Instance.Gold);
    }

    [Fact]
    public void A_free_drive_forgets_the_level()
    {
        LevelLaunch.Level("ta7");
        Assert.Equal((ModeType.Offline, "ta7", "ta", "7"),
            (ModeManager.type, Prefstore.GetString("LoadingLevel"), Prefstore.GetString("levelHeader"), Prefstore.GetString("levelCount")));
        LevelLaunch.FreeDrive();
        Assert.Equal((ModeType.OfflineFree, "", false), (ModeManager.type, LevelLaunch.Id, Prefstore.HasKey("LoadingLevel")));
    }

    [Fact]
    public void Each_stop_of_an_errand_says_what_one_comes_for()
    {
        for (int level = 1; level <= 30; level++)
            for (int stops = 2; stops <= 7; stops++)
                Assert.Equal(stops, Enumerable.Range(0, stops).Select(stop => ErrandWords.At(level, stop, stops)).Distinct().Count());
        Assert.Equal(["Fetch a parcel", "Bring the parcel to its owner", "All done: now park at home"], Enumerable.Range(0, 3).Select(stop => ErrandWords.At(1, stop, 3)));
    }
}
