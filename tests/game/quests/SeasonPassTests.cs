using Quarv.Content;
using Quarv.Engine;
using static Quarv.PassGiftType;

namespace Quarv.Tests;

public sealed class SeasonPassTests : WorldTest
{
    static Database Save => Database.Instance;

    public SeasonPassTests()
    {
        Prefstore.Store = new();
        Save.Defaults();
    }

    public override void Dispose()
    {
        Prefstore.Store = new();
        base.Dispose();
    }

    static void Begin(int number, int points = 1400)
    {
        var season = PassSeasons.Describe(number);
        season.playerPassInfos = new() { currentPoints = points, isExclusive = true };
        Save.VxPassExclusiveSeasons = [season.currSeasonName];
        PassBaseInfos.VxPassInfos = season;
    }

    static List<PassGift> Gifts => [.. PassBaseInfos.VxPassInfos!.normalGifts.Select(gift => new PassGift(gift, false)),
        .. PassBaseInfos.VxPassInfos!.goldGifts.Select(gift => new PassGift(gift, true))];

    [Fact]
    public void Each_gift_is_something_new_that_its_shop_knows_and_shows()
    {
        for (int number = 0; number < PassSeasons.All.Count; number++)
        {
            Begin(number);
            Assert.Equal(60, Gifts.Select(place => place.giftInfos.giftId).Distinct().Count());
            foreach (var place in Gifts)
            {
                var gift = place.giftInfos;
                Assert.True(ResourceHandler.Get<Artwork>((RT)gift.assetType, gift.imageSprite) is not null, gift.title);
                if (gift.GiftType == car) Assert.Equal(CarNames.Of(gift.giftName), gift.title);
                if (gift.GiftType == carbodykit) Assert.True(BodyKits.Has(gift.giftName));
                // Nobody can wear what comes before its wearer.
                if (gift.GiftType is charactertshirt or characteremote) Assert.Contains(gift.giftName.Split('/')[0], Save.CharacterInfo.buyedCharacters);
                int saved = Save.LocalKayitVersiyon;
                Assert.True(place.ClaimGift() == PassClaim.Given, $"{gift.title} is his already, or unknown");
                Assert.True(Save.LocalKayitVersiyon > saved && place.IsClaimed);
                if (gift.GiftType == carbodykit)
                    Assert.Equal((gift.giftName, true, 1), (Save.CurrentCar, Save.CarControl(gift.giftName), Save.CarCustomizationInfos[gift.giftName].carBodyKit));
            }
        }
        Assert.Equal(27 + 1, GarageWallpaperPriceInfo.WallPapersPrices.Keys.Count(GarageCustomizer.Owns));
        Assert.All(CharacterEmoteGameplayUIManager.passDances, dance => Assert.Contains(dance, Save.CharacterRedeemPassDances));

        // Half a year later the first set comes again.
        Begin(PassSeasons.All.Count);
        var (sticker, last) = (Gifts[0], Gifts[^1]);
        Save.Gold = 0;
        Assert.Equal((PassClaim.Paid, PassClaim.Paid, 550), (sticker.ClaimGift(), last.ClaimGift(), Save.Gold));
    }

    [Fact]
    public void Whoever_gets_a_character_is_somebody_new()
    {
        Save.GooglePlayId = $"{Guid.NewGuid()}";
        Begin(Enumerable.Range(0, PassSeasons.All.Count).First(number => PassSeasons.All[number].All.Any(gift => gift.Kind == characteranditem)));
        Gifts.First(place => place.giftInfos.GiftType == characteranditem).ClaimGift();
        Assert.Equal(100, AchievementManager.Instance.Reached(PlatformIds.NewIdentity));
    }

    [Theory]
    [InlineData(car, "a car of tomorrow")]
    [InlineData(jant, "77")]
    [InlineData(charactertshirt, "CharacterShirt_2")]
    [InlineData(characteranditem, "Character_99/")]
    [InlineData((PassGiftType)77, "?")]
    public void What_this_game_does_not_know_waits_for_the_next_one(PassGiftType kind, string name)
    {
        Begin(0);
        (PassBaseInfos.VxPassInfos!.normalGifts[0].GiftType, PassBaseInfos.VxPassInfos.normalGifts[0].giftName) = (kind, name);
        string driven = Save.CurrentCar;
        Assert.Equal(PassClaim.Unknown, Gifts[0].ClaimGift());
        Assert.Equal((driven, true), (Save.CurrentCar, Gifts[0].Waits));
    }

    [Theory]
    [InlineData(0, 0, 0, 20, 0f)]
    [InlineData(20, 1, 20, 40, 0f)]
    [InlineData(30, 1, 20, 40, 0.5f)]
    [InlineData(1400, 30, 1340, 1400, 1f)]
    public void Levels_follow_from_the_points(int points, int level, int before, int next, float part)
    {
        Begin(0, points);
        Assert.Equal((level, before, next, part), (PassBaseInfos.level, PassBaseInfos.prevLevelPoint, PassBaseInfos.nextLevelPoint, PassBaseInfos.Part));
        Assert.Equal(2 * level, PassBaseInfos.Waiting);
    }

    [Fact]
    public void A_tile_says_when_its_season_comes()
    {
        int now = PassSeasons.NumberAt(SafeDateTime.Running);
        Begin(now);
        var (runs, comes, last) = (PassSeasons.Of(now), PassSeasons.Of(now + 1), PassSeasons.Of(now + 2));
        int left = (int)Math.Ceiling((PassSeasons.EndOf(now) - SafeDateTime.Running).TotalDays);
        Assert.Equal([0, left, left + 56], new[] { runs, comes, last }.Select(PassLock.DaysTo));
        Assert.Equal($"{runs.Name} pass", PassLock.Note(runs).ToString());
        Assert.Equal($"In {left + 56} days", PassLock.Note(last).ToString());
    }

    [Fact]
    public void What_only_the_pass_gives_is_locked_until_it_is_his()
    {
        var wrap = PassSeasons.All[0].All.First(gift => gift.Kind == carwrap);
        Assert.Equal(PassSeasons.All[0], PassLock.Of(ToolTypes.Wrap, int.Parse(wrap.Name)));
        WorkshopItemGifter.GiftItem(WorkshopItemType.Wrap, wrap.Name);
        Assert.Null(PassLock.Of(ToolTypes.Wrap, int.Parse(wrap.Name)));
        Assert.All(GarageWallpaperPriceInfo.WallPapersPrices.Values, wall => Assert.Equal(wall.isPass, PassLock.OfWall(wall.wallName) is not null));
        Assert.All((string[])["i20", "mustang", "chiron", "s2000", "fgt", "charger"], kit => Assert.NotNull(PassLock.OfKit(kit)));
        Assert.Equal(["Bram and his shirt", null], new[] { "Character_11", "Character_1" }.Select(who => PassLock.Bringing(who)?.Title));
    }
}
