using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class GiftTests : WorldTest
{
    static readonly DateTime noon = new(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc);

    readonly ChestTimer chest = new() { hediyeler = [new() { Money = 700 }], reklamHediyeler = [new() { Gold = 9 }] };
    readonly PackVideoController video;

    static Database Save => Database.Instance;

    public GiftTests()
    {
        Prefstore.Store = new();
        Save.Defaults();
        video = new() { chest = chest, videoLength = 2 };
        SceneObject page = new("Chests");
        page.Add(chest);
        page.Add(video);
    }

    /// <summary>Other tests live today.</summary>
    public override void Dispose()
    {
        SafeDateTime.Trust(DateTime.UtcNow);
        base.Dispose();
    }

    static void At(float hours) => SafeDateTime.Trust(noon.AddHours(hours));

    void OpenFree()
    {
        video.VideoStart();
        World.Run(2.1f);
        chest.CloseRewards();
    }

    [Fact]
    public void The_free_chest_opens_every_eight_hours_by_the_trusted_clock()
    {
        At(0);
        OpenFree();
        OpenFree();
        At(7.9f);
        OpenFree();
        Assert.Equal((2700, false), (Save.Cash, MenuChestNotification.ChestNotification));
        At(8.1f);
        Assert.True(MenuChestNotification.ChestNotification);
        OpenFree();
        Assert.Equal(3400, Save.Cash);
    }

    [Fact]
    public void A_chest_that_was_opened_while_the_clock_was_years_ahead_opens_today()
    {
        Save.ReklamSandigiVerilmeGunleri = [noon.AddDays(900), noon.AddDays(900)];
        At(24 * 900);
        OpenFree();
        At(0);
        Assert.Equal((true, 2), (MenuChestNotification.ChestNotification, chest.Open));
        OpenFree();
        OpenFree();
        Assert.Equal(3400, Save.Cash);
    }

    [Fact]
    public void Whoever_leaves_while_it_opens_has_his_gift_at_once_and_its_time_with_it()
    {
        At(0);
        video.VideoStart();
        World.Frame();
        Assert.Equal(2000, Save.Cash);
        video.Object.Active = false;
        // The top bar shows it, too.
        Assert.Equal((2700, 0), (Save.Cash, ChestTimer.Untaken.Money));
        video.Object.Active = true;
        OpenFree();
        Assert.Equal(2700, Save.Cash);
    }

    [Fact]
    public void The_film_chest_has_two_slots_and_a_film_that_is_closed_early_uses_none()
    {
        bool sees = false;
        new SceneObject("Films").Add(new AdnexoManager { Projector = (_, ended) =>
        {
            ended(sees);
            return new("Film");
        } });
        void Open()
        {
            video.AdsWatchPack();
            World.Run(2.1f);
            chest.CloseRewards();
        }

        At(0);
        Open();
        Assert.Equal(50, Save.Gold);
        sees = true;
        Open();
        At(2);
        Open();
        At(3.9f);
        Open();
        Assert.Equal(68, Save.Gold);
        // The older one is over, the other one not yet.
        At(4.1f);
        Open();
        Open();
        Assert.Equal(77, Save.Gold);
    }

    [Theory]
    [InlineData(3, null, 3, 3)]
    [InlineData(50, 23.9, 40, 50)]
    [InlineData(50, 24.1, 0, 0)]
    [InlineData(12, -3.0, 12, 12)]
    public void A_day_of_gold_ends_before_it_is_shown(int had, double? hoursAgo, int shown, int kept)
    {
        At(0);
        (Save.QuizWinLimit, Save.QuizWinLimitTime) = (had, hoursAgo is { } hours ? noon.AddHours(-hours) : default);
        DailyLimitHandler day = new() { mode = PlayMode.Quiz };
        new SceneObject("Limit").Add(day);
        Assert.Equal((shown, kept), (day.Current, Save.QuizWinLimit));
    }

    [Fact]
    public void A_new_version_gives_a_present_once_and_a_new_player_gets_none()
    {
        UpdateGameManager.GiveGift();
        int saved = Save.LocalKayitVersiyon;
        UpdateGameManager.GiveGift();
        Assert.Equal((9000, 100, saved), (Save.Cash, Save.Gold, Save.LocalKayitVersiyon));
        Save.Defaults();
        UpdateGameManager.NoUserControl();
        UpdateGameManager.GiveGift();
        Assert.Equal((2000, 1), (Save.Cash, Save.RedeemedUpdateRewardVersions.Count));
    }

    [Fact]
    public void Films_and_votes_pay_once()
    {
        new SceneObject("Achievements").Add(new AchievementManager { Achievements = Feats.All() });
        VideoOdul[] shelf = [.. Enumerable.Range(0, 4).Select(i => new VideoOdul { VideoID = $"{i}" })];
        foreach (var film in shelf) new SceneObject("Film").Add(film);
        shelf[1].OdulVer();
        shelf[1].OdulVer();
        Assert.Equal((4500, 70, 25), (Save.Cash, Save.Gold, (int)AchievementManager.Instance.Find("WatchAllVideos")!.CurrentValue));
        WarningGift.Gift();
        WarningGift.Gift();
        Assert.Equal(7000, Save.Cash);
    }
}
