using Quarv.Engine;

namespace Quarv.Tests;

public class CartTests : DrivingTest
{
    readonly CarCustomization body;
    readonly CarCustomizationTools parts;
    readonly CarCustomizationMaterial paint;
    readonly CarCustomizationMarketManager shop;

    public CartTests()
    {
        Database.Instance.CarCustomizationInfos = new() { ["308"] = new() { carName = "308" } };
        (Database.Instance.Cash, Database.Instance.Gold) = (100000, 1000);
        shop = new SceneObject("Workshop").Add(new CarCustomizationMarketManager());
        Run(0.1f);
        body = car.Object.Get<CarCustomization>()!;
        (parts, paint) = (car.Object.Get<CarCustomizationTools>()!, car.Object.Get<CarCustomizationMaterial>()!);
        shop.LoadCarProperties();
    }

    static CarProperty Saved => Database.Instance.CarCustomizationInfos["308"];

    void Paint(float red)
    {
        paint.ChangedColor(new(red, 0.2f, 0.1f, 1));
        shop.AddCart("CarBodyColor");
    }

    [Fact]
    public void A_purchase_saves_what_the_car_wears_and_takes_its_price_once()
    {
        Paint(0.7f);
        parts.ChangedCarJant(0);
        parts.ChangedCarJant(6);
        Assert.Equal((2, 350, 0), (shop.cartInfos.Count, shop.priceGold, shop.priceCash));
        shop.Purchase();
        shop.Purchase();
        Assert.Equal((650, 100000, 0), (Database.Instance.Gold, Database.Instance.Cash, shop.cartInfos.Count));
        Assert.Equal((6, 0.7f), (Saved.currentCarJant, Saved.carBodyColor![0]));
        Assert.Equal(6, body.Worn.currentCarJant);
    }

    [Fact]
    public void A_light_bar_is_an_achievement_when_it_is_paid_for()
    {
        Database.Instance.GooglePlayId = $"{Guid.NewGuid()}";
        static float Done() => AchievementManager.Instance.Reached(PlatformIds.PoliceLights);
        parts.PoliceLightsBuyed();
        Assert.Equal(0, Done());
        shop.Purchase();
        Assert.True(Done() > 0);
    }

    [Fact]
    public void Too_little_money_changes_nothing()
    {
        Database.Instance.Gold = 349;
        parts.ChangedCarJant(6);
        shop.Purchase();
        Assert.Equal((349, -1, 6, 1), (Database.Instance.Gold, Saved.currentCarJant, body.Worn.currentCarJant, shop.cartInfos.Count));
    }

    [Fact]
    public void What_is_taken_out_goes_back_and_all_else_stays()
    {
        Paint(0.7f);
        paint.ChangeMaterialProp((int)Spesifications.Mat);
        foreach (int n in (int[])[1, 4]) parts.ChangedCarSpoiler(n);
        paint.ChangedSpoilerColor(new(0, 0, 1, 1));
        shop.AddCart("CarSpoilerColor");
        TakeBack("CarBodyColor");
        Assert.Equal(((int)Spesifications.Mat, 4), (paint.matIndex, body.Worn.currentCarSpoiler));
        TakeBack("CarSpoiler");
        Assert.Equal((1, 1), (body.Worn.currentCarSpoiler, body.Worn.carSpoilerColor![2]));
        shop.RemovePartAll();
        Assert.Equal((0, 0, null), (shop.cartInfos.Count, paint.matIndex, body.Worn.carSpoilerColor));
    }

    /// <summary>No money goes for paint that the car doesn't wear.</summary>
    [Fact]
    public void The_paint_of_a_spoiler_is_paid_once_and_not_for_one_that_was_exchanged()
    {
        void PickPaint()
        {
            paint.ChangedSpoilerColor(new(0, 0, 1, 1));
            paint.ChangeSpoilerMaterialProp((int)Spesifications.Mat);
            shop.AddCart("CarSpoilerColor");
            shop.AddCart("SpoilerFinishColor");
        }
        parts.ChangedCarSpoiler(0);
        PickPaint();
        shop.Purchase();
        foreach (int n in (int[])[-1, 0]) parts.ChangedCarSpoiler(n);
        Assert.Equal((1, (int)Spesifications.Mat, 1), (Saved.carSpoilerColor![2], Saved.SpomatIndex, body.Worn.carSpoilerColor![2]));
        PickPaint();
        parts.ChangedCarSpoiler(3);
        Assert.Equal(("CarSpoiler", null), (Assert.Single(shop.cartInfos).key, body.Worn.carSpoilerColor));
        foreach (int n in (int[])[-1, 3]) parts.ChangedCarSpoiler(n);
        PickPaint();
        TakeBack("CarSpoiler");
        Assert.Empty(shop.cartInfos);
    }

    [Fact]
    public void The_colour_of_what_the_car_wears_no_more_costs_nothing()
    {
        void Pick(CustomColorTypes part)
        {
            ColorPickController.Pick(part, new(0, 0, 1, 1));
            Assert.Equal(ColorPickController.KeyOf(part), shop.cartInfos[^1].key);
        }
        parts.ChangedCarRing(0);
        Pick(CustomColorTypes.CTRing);
        parts.ChangedCarExhaust(1);
        Pick(CustomColorTypes.CTExhaust);
        TakeBack("CarRing");
        parts.ChangedCarExhaust(-1);
        Assert.Equal((0, null, null), (shop.cartInfos.Count, body.Worn.carRingColor, body.Worn.carExhaustColor));
        parts.BuyengedCarTruckTrailer(0);
        Pick(CustomColorTypes.CTSpoiler);
        parts.BuyengedCarTruckTrailer(-1);
        Assert.Empty(shop.cartInfos);
    }

    [Fact]
    public void Rims_that_another_machine_has_bought_meanwhile_stay()
    {
        parts.ChangedCarSpoiler(4);
        Database.Instance.CarCustomizationInfos = new() { ["308"] = new() { carName = "308", currentCarJant = 6 } };
        Managers.PlayerManager.OnUserServerDataReceived.Raise(true);
        Assert.Equal((6, -1, 0), (body.Worn.currentCarJant, body.Worn.currentCarSpoiler, shop.cartInfos.Count));
        Paint(0.7f);
        shop.Purchase();
        Assert.Equal((6, -1, 0.7f), (Saved.currentCarJant, Saved.currentCarSpoiler, Saved.carBodyColor![0]));
    }

    [Fact]
    public void Whoever_leaves_without_paying_keeps_what_is_free()
    {
        Paint(0.7f);
        parts.ChangedCarJant(6);
        paint.ChangeMaterialProp((int)Spesifications.Crome);
        Assert.True(shop.LeaveUnpaid());
        Assert.Equal((1000, 100000, 0), (Database.Instance.Gold, Database.Instance.Cash, shop.cartInfos.Count));
        Assert.Equal((0.7f, 0, -1), (Saved.carBodyColor![0], paint.matIndex, body.Worn.currentCarJant));
        Assert.False(shop.LeaveUnpaid());
    }

    [Fact]
    public void Nothing_of_one_car_is_bought_for_another()
    {
        parts.ChangedCarJant(6);
        shop.buyedCarProperty.carName = "golf";
        shop.Purchase();
        Assert.Equal((1000, -1), (Database.Instance.Gold, Saved.currentCarJant));
    }

    [Fact]
    public void An_upgrade_saves_its_level_and_nothing_that_is_not_paid()
    {
        Paint(0.7f);
        shop.BuyUpgrade(Upgrade.Power);
        shop.BuyUpgrade(Upgrade.Power);
        Assert.Equal((70000, 1, null), (Database.Instance.Cash, Saved.carCurrentPowerLvl, Saved.carBodyColor));
        Assert.Equal((1, 0.7f, true), (body.Worn.carCurrentPowerLvl, body.Worn.carBodyColor![0], shop.FindCart("CarBodyColor")));
        Run(CarCustomizationMarketManager.UpgradeSeconds + 0.5f);
        Assert.False(shop.isUpgrade);
    }

    [Fact]
    public void A_yes_to_an_upgrade_is_one_to_the_level_that_was_asked_about()
    {
        Action? yes = null;
        CarPurchasePanelInfo.Asks = (_, _, confirm, _, _, _) => yes = confirm;
        shop.UpgradeLevelConfirmPanel(Upgrade.Power);
        Database.Instance.CarCustomizationInfos = new() { ["308"] = new() { carName = "308", carCurrentPowerLvl = 1 } };
        Managers.PlayerManager.OnUserServerDataReceived.Raise(true);
        yes!();
        Assert.Equal((100000, 1), (Database.Instance.Cash, Saved.carCurrentPowerLvl));
        shop.UpgradeLevelConfirmPanel(Upgrade.Power);
        yes!();
        Assert.Equal(2, Saved.carCurrentPowerLvl);
    }

    [Fact]
    public void The_last_level_takes_parts_and_no_money()
    {
        body.Keep(record => record.carCurrentBrakeLvl = 2);
        Database.Instance.CarBrakeParticle = 2;
        shop.BuyUpgrade(Upgrade.Brakes);
        Assert.Equal((2, 2), (Saved.carCurrentBrakeLvl, Database.Instance.CarBrakeParticle));
        Database.Instance.CarBrakeParticle = 4;
        shop.BuyUpgrade(Upgrade.Brakes);
        Assert.Equal((3, 1, 100000), (Saved.carCurrentBrakeLvl, Database.Instance.CarBrakeParticle, Database.Instance.Cash));
    }

    [Fact]
    public void What_is_as_before_leaves_the_cart()
    {
        var tools = body.Object.Get<CarCustomizationTools>()!;
        tools.PlateNameTextChanged("ANNA");
        Assert.True(shop.FindCart("CarPlate"));
        tools.PlateNameTextChanged(Saved.carCurrentPlateName ?? "");
        Assert.False(shop.FindCart("CarPlate"));
        tools.ChangedCarWrap(2);
        Assert.True(shop.FindCart("CarWrap"));
        paint.ChangeMaterialProp((int)Spesifications.Candy);
        Assert.False(shop.FindCart("CarWrap"));
    }

    [Fact]
    public void A_picker_begins_with_the_colour_that_the_part_has_and_paints_only_that()
    {
        var rims = paint.ColourOf(CustomColorTypes.CTjant);
        Assert.True(rims.X > 0.2f);
        ColorPickController.Pick(CustomColorTypes.CTjant, rims with { X = 1 });
        Assert.Equal((1f, null), (body.Worn.carJantColor![0], body.Worn.carBodyColor));
        Assert.Equal("CarJantColor", Assert.Single(shop.cartInfos).key);
    }

    void TakeBack(string key) => shop.RemoveCart(key, shop.FindCartByName(key)!);
}
