using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>What the dealer of a shared city pays, and what a sale leaves behind.</summary>
public sealed class DealerTests : InterfaceTest
{
    static Database Save => Database.Instance;

    public DealerTests()
    {
        Catalogue.Fill();
        Save.Defaults();
        ExternalDatabase.Instance.infosFromServer = new() { ["IsCarShopActive"] = "1" };
        InAppPurchaseProcess.GrantCars(["golf"]);
    }

    [Theory]
    [InlineData(0, 2, 5500)]
    [InlineData(3, 0, 7333)]
    [InlineData(1, 3, 7333)]
    public void A_complete_upgrade_raises_the_offer_from_a_quarter_to_a_third(int power, int nitro, int offer)
    {
        var records = Save.CarCustomizationInfos;
        (records["golf"].carCurrentPowerLvl, records["golf"].carCurrentNitroLvl) = (power, nitro);
        Save.CarCustomizationInfos = records;
        Assert.Equal((22000, offer, false), (OnlineCarShopSystem.GetCarInfo("golf").carBuyPrice, OnlineCarShopSystem.GetCarInfo("golf").carSellPrice,
            OnlineCarShopSystem.GetCarInfo("golf").isGold));
    }

    [Fact]
    public void The_valet_brings_the_driven_car_anew_too()
    {
        var valet = new SceneObject("Valet").Add(new OnlineCarSelectSystem());
        Save.CurrentCar = "golf";
        Assert.True(valet.SelectCar("golf"));
        Assert.False(valet.SelectCar("no car of his"));
    }

    [Fact]
    public void A_deleted_car_leaves_the_others_and_the_starter_car_stays()
    {
        InAppPurchaseProcess.GrantCars(["m4"]);
        Save.CurrentCar = "golf";
        var market = new SceneObject("Market").Add(new OnlineShopMarketSystem());
        for (int i = 0; i < 2; i++)
        {
            market.DeleteCarForDatabase();
            Assert.Equal((Database.StarterCar, true, false), (Save.CurrentCar, Save.CarCustomizationInfos.ContainsKey("m4"), Save.Cars.Contains("golf")));
            Assert.Contains(Database.StarterCar, Save.Cars);
        }
        foreach (var (value, open) in new[] { ("0", false), ("", true) })
        {
            ExternalDatabase.Instance.infosFromServer = new() { ["isOnlineShop"] = value };
            market.OnlineShopMarketControl();
            Assert.Equal(open, market.isOnlineShop);
        }
    }

    [Fact]
    public void A_sold_car_is_gone_with_its_record_and_its_mark_and_the_last_five_sales_are_kept()
    {
        var dealer = new SceneObject("Dealer").Add(new OnlineCarShopSystem());
        for (int i = 0; i < 6; i++)
        {
            InAppPurchaseProcess.GrantCars(["golf"]);
            (Save.CurrentCar, Save.FavoriteCarsInGarage) = ("golf", ["golf", "308"]);
            dealer.Sell("golf");
        }
        Assert.Equal(2000 + 6 * 5500, Save.Cash);
        Assert.Equal((Database.StarterCar, SaleObstacle.NotOwned), (Save.CurrentCar, OnlineCarShopSystem.ObstacleOf("golf")));
        Assert.DoesNotContain("golf", Save.CarCustomizationInfos.Keys);
        Assert.Equal(["308"], Save.FavoriteCarsInGarage);
        Assert.Equal(5, Save.CarSaleHistory["golf"].Count);
        Assert.Equal(SaleObstacle.StarterCar, OnlineCarShopSystem.ObstacleOf(Database.StarterCar));
    }

    [Fact]
    public void Cars_that_the_dealer_takes_come_first_and_the_first_of_them_is_chosen()
    {
        Save.CurrentCar = Database.StarterCar;
        var page = Show(new OwnCars("Which one?", car => Build.Text($"{car} is offered")) {
            Worth = car => OnlineCarShopSystem.ObstacleOf(car) == SaleObstacle.None ? Build.Text("5.500") : null });
        page.Open();
        Player.Wait(0.5f);
        Assert.Equal("golf", Scenes.FindAll<Button>().First(card => Save.Cars.Contains(card.Object.Name)).Object.Name);
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text.ToString() == "golf is offered");
    }
}
