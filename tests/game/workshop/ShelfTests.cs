using Quarv.Content;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Tests;

public class ShelfTests : DrivingTest
{
    readonly CarCustomizationTools tools;

    public ShelfTests()
    {
        Database.Instance.CarCustomizationInfos = new() { ["308"] = new() { carName = "308", currentCarHorn = 11 } };
        Run(0.1f);
        tools = car.Object.Get<CarCustomizationTools>()!;
        tools.carCustomization.CarSpawned();
    }

    static CarProperty Saved => Database.Instance.CarCustomizationInfos["308"];

    [Fact]
    public void A_part_goes_into_the_cart_with_one_click_and_back_with_the_next()
    {
        FamilyShelf horns = new(PartFamily.Horns, "Own", ["A", "B", "C"], (car, n) => car.ChangedCarHorn(n));
        var shelf = horns.For(tools, (part, _) => part);
        Assert.Equal(Offer.ForSale, shelf[3].State().Offer);
        shelf[3].Choose();
        Assert.Equal((Offer.InCart, 2, 11), (shelf[3].State().Offer, tools.carCustomization.Worn.currentCarHorn, Saved.currentCarHorn));
        shelf[3].Choose();
        Assert.Equal((Offer.ForSale, 11), (shelf[3].State().Offer, tools.carCustomization.Worn.currentCarHorn));
        shelf[0].Choose();
        Assert.Equal((Offer.Chosen, -1), (shelf[0].State().Offer, Saved.currentCarHorn));
    }

    [Fact]
    public void What_was_won_or_given_costs_nothing_and_stays_on_the_car_without_a_purchase()
    {
        var shop = new SceneObject("Workshop").Add(new CarCustomizationMarketManager());
        Run(0.1f);
        shop.buyedCarProperty = tools.carCustomization.Worn;
        Database.Instance.LotteryEarnedData = new() { ownedRewards = [new() { rewardName = "Horn_2" }, new() { rewardName = "Goriller/12" }] };
        WorkshopItemGifter.GiftItem(WorkshopItemType.Wrap, "5");
        WorkshopItemGifter.GiftItem(WorkshopItemType.Decal, "Goriller/13");
        FamilyShelf horns = new(PartFamily.Horns, "Own", ["A", "B", "C"], (car, n) => car.ChangedCarHorn(n));
        foreach (int n in (int[])[1, 2])
        {
            tools.ChangedCarHorn(n);
            int tile = horns.For(tools, (part, _) => part)[n + 1].Price().Price;
            Assert.Equal((n == 2 ? 0 : 25000, tile), (shop.priceCash, shop.priceCash));
        }
        WorkshopItemGifter.GiftItem(WorkshopItemType.CarBodyKit, "308");
        tools.ChangedCarWrap(5);
        tools.ChangedCarBodyKit(1);
        Assert.Empty(shop.cartInfos);
        shop.RemovePartAll();
        Assert.Equal((2, 5, 1), (Saved.currentCarHorn, Saved.currentWrap, Saved.carBodyKit));
        Assert.Equal([200, 0, 0], ((string[])["Goriller/11", "Goriller/12", "Goriller/13"]).Select(key => CarDecalController.PriceOf(WorkShopDecalPriceInfo.DecalPrice[key])));
    }

    [Fact]
    public void A_trailer_is_paid_once_at_the_price_that_was_shown()
    {
        (Database.Instance.Cash, Database.Instance.Gold) = (100000, 0);
        Action? yes = null;
        var (asks, refuses) = (CarPurchasePanelInfo.Asks, CarPurchasePanelInfo.Refuses);
        try
        {
            (CarPurchasePanelInfo.Asks, CarPurchasePanelInfo.Refuses) = ((_, _, confirm, _, _, _) => yes = confirm, _ => { });
            TrailerBuySystem shop = new(tools);
            shop.TrailerDegis(1);
            Assert.Equal((-1, 100000), (Saved.currentTruckTrailer, Database.Instance.Cash));
            shop.PriceControl();
            // Looking at another one meanwhile changes nothing of what was asked.
            shop.TrailerDegis(2);
            yes!();
            yes();
            Assert.Equal((1, 65000), (Saved.currentTruckTrailer, Database.Instance.Cash));
            Assert.Contains(1, Saved.trucktrailer);
            Assert.DoesNotContain(2, Saved.trucktrailer);
        }
        finally
        {
            (CarPurchasePanelInfo.Asks, CarPurchasePanelInfo.Refuses) = (asks, refuses);
        }
    }

    /// <summary>A picture that can't be painted would stay empty.</summary>
    [Fact]
    public void Each_shelf_has_its_pictures_also_for_a_snowmobile_which_has_no_wheels()
    {
        var sled = CarList.Find(FindCarMenuController.Car);
        using SKBitmap page = new(24, 24);
        using SKCanvas canvas = new(page);
        foreach (var picture in (Func<CarRow, int, Artwork>[])[PartPictures.Rim, PartPictures.Ring, PartPictures.Spoiler, PartPictures.Roof, PartPictures.Wrap])
            picture(sled, -1).Onto(canvas, 24, 24);
    }
}
