namespace Quarv.Tests;

public class CatalogueTests : WorldTest
{
    [Fact]
    public void Cars_keep_their_numbers_and_their_order_of_display()
    {
        Assert.Distinct(GameConfigs.carOrders);
        Assert.Equal(GameConfigs.Cars.Order(), GameConfigs.carOrders.Order());
        Assert.Equal([0, 164, 206, 2, -1, -1, -1],
            new[] { "golf", "308", "newrmcar12", "old car 1", "GOLF", "oldcar1", null }.Select(GameConfigs.GetCarID));
        Assert.Equal((0, 206), (GameConfigs.GetCarOrderID("308"), GameConfigs.GetCarOrderID("newrmcar12")));
        Assert.Equal((25, 11, -1), (GameConfigs.GetIconID("25"), GameConfigs.GetSteeringID("12"), GameConfigs.GetSteeringID("0")));
    }

    [Theory]
    [InlineData("golf", 22000, 0)]
    [InlineData("cla", 10, 4500)]
    [InlineData("m36", 188000, 6500)]
    [InlineData("s90s_hl", 1000000, 7000)]
    public void Prices_belong_to_their_cars(string car, int cash, int gold)
    {
        int number = GameConfigs.GetCarID(car);
        Assert.Equal((cash, gold), (GameConfigs.CarPrices[number], GameConfigs.CarPearlPrices[number]));
    }

    [Fact]
    public void Everything_for_sale_has_a_price_and_every_group_knows_its_cars()
    {
        Assert.All(GameConfigs.Cars, (_, i) => Assert.True(GameConfigs.CarPrices[i] + GameConfigs.CarPearlPrices[i] > 0));
        Assert.All(GameConfigs.SteeringWheels,
            (_, i) => Assert.True(GameConfigs.SteeringWheelPrices[i] == 0 != (GameConfigs.SteeringWheelGoldPrices[i] == 0)));
        Assert.All([.. GameConfigs.VXClub, .. GameConfigs.Elec, .. GameConfigs.VXPass, .. GameConfigs.HWcars, .. GameConfigs.Lcars,
            .. GameConfigs.InAppPackCars, .. GameConfigs.NotSellCars],
            car => Assert.Contains(car, GameConfigs.Cars));
        Assert.Equal((true, true, false), (GameConfigs.CheckVxPass("911new_hw"), GameConfigs.CheckHw("911new_hw"),
            GameConfigs.CheckVxClubIcon("3")));
        Assert.Equal((144, "st1", "ta10"), (GameConfigs.Levels.Count, GameConfigs.Levels[0], GameConfigs.Levels[^1]));
    }

    [Fact]
    public void Facts_of_every_car_are_there()
    {
        var asset = CarConfigs.Instance!;
        Assert.Equal(GameConfigs.Cars, asset.carList.Keys);
        Assert.All(asset.carList.Values, car =>
            Assert.True(car is { category.Length: > 0, scale: 0.4f, position.Y: > 0.4f } && int.Parse(car.year) >= 1940));
    }

    [Fact]
    public void The_data_asset_edits_the_car_that_is_searched_for()
    {
        CarConfigs asset = new() { carList = { ["a"] = new() { category = "SPORT", year = "1999" }, ["b"] = new() { category = "SPORT" } } };
        asset.FillCategories();
        asset.positions["SPORT"].scale = 1;
        asset.FillCategories();
        Assert.Equal(1, Assert.Single(asset.positions).Value.scale);
        asset.FindCar();
        Assert.Equal("", asset.year);
        (asset.searchText, asset.newPos) = ("a", new(1, 2, 3));
        asset.SavePosition();
        asset.newPos = default;
        asset.FindCar();
        Assert.Equal(("1999", new(1, 2, 3)), (asset.year, asset.newPos));
    }

    [Fact]
    public void Granted_cars_are_owned_and_keep_the_records_they_have()
    {
        Prefstore.Store = new();
        var save = Database.Instance;
        var records = save.CarCustomizationInfos;
        records["golf"] = new() { carName = "golf", matIndex = 3 };
        save.CarCustomizationInfos = records;
        InAppPurchaseProcess.GrantCars(["golf", "miata", "308"]);
        InAppPurchaseProcess.GrantCars(["miata"]);
        Assert.Equal(["308", "golf", "miata"], save.Cars.Order());
        Assert.Equal((3, 1f), (save.CarCustomizationInfos["golf"].matIndex, save.CarCustomizationInfos["miata"].carCurrentFuel));
    }
}
