using Quarv.Content;
using Quarv.Engine;
using Quarv.Managers;

namespace Quarv.Tests;

/// <summary>The one car that the menu shows, and the question before a purchase.</summary>
public sealed class GarageTests : InterfaceTest
{
    public GarageTests()
    {
        Catalogue.Fill();
        _ = Scenes.Load(Constants.Menu);
        Player.Wait(1);
    }

    static GarageManager Garage => GarageManager.Instance!;
    static Database Save => Database.Instance;

    void Arrive() => Await(() => !Garage.IsChanging, () => Player.Wait(0.1f));

    [Fact]
    public void The_last_car_that_was_asked_for_stands_there_alone()
    {
        Assert.Equal(Save.CurrentCar, Garage.currentCar!.Name);
        Garage.ShowCar("golf");
        Garage.ShowCar("clio");
        Arrive();
        Assert.Equal(("clio", false), (Garage.currentCar!.Name, Garage.carBuyed));
        Assert.Equal("clio", VHC_SceneManager.Instance!.activePlayerVehicle!.Object.Name);
        Player.Wait(0.1f);
        Assert.Single(Scenes.FindAll<VHC_CarControllerV3>());
        Garage.ShowCar("no such car");
        Arrive();
        Assert.Equal((Database.StarterCar, true), (Garage.currentCar!.Name, Garage.carBuyed));
    }

    [Fact]
    public void Five_favourites_come_first_and_a_sixth_takes_the_place_of_the_oldest()
    {
        var list = Garage.carUIManager!;
        string[] cars = [.. list.garageCar.Take(6)];
        foreach (string car in cars) list.FavoriteCar(car);
        Assert.Equal(cars[1..], Save.FavoriteCarsInGarage);
        Assert.Equal(cars[1..].Reverse(), list.garageCar.Take(5));
        Assert.Equal(Save.Cars.Length, list.garageCar.Count);
    }

    [Fact]
    public void The_car_of_the_week_stays_in_the_strip_when_its_owner_likes_it()
    {
        ExternalDatabase.Instance.leaderboardCarName = Database.StarterCar;
        var list = Garage.carUIManager!;
        list.ShowCarUI(1);
        Await(() => list.carType == CarPlatformType.AllCar, () => Player.Wait(0.1f));
        list.CarCategory(CarUI.WeeksCar);
        list.FavoriteCar(Database.StarterCar);
        Assert.Equal([Database.StarterCar], list.shownCars);
    }

    [Theory]
    [InlineData("Buy", 1, 0)]
    [InlineData("Not now", 0, 1)]
    public void An_answer_to_the_price_counts_once(string answer, int yes, int no)
    {
        var (bought, refused) = (0, 0);
        CarPurchasePanelInfo.PriceInfo(500, false, () => bought++, () => refused++);
        Player.Wait();
        var button = Robot.Find<Button>(answer);
        button.Press();
        button.Press();
        Assert.Equal((yes, no), (bought, refused));
    }

    [Theory]
    [InlineData("all", 699, 699, 0, 0)]
    [InlineData("all", 700, 0, 1, 0)]
    [InlineData("cash1", 1000, 0, 0, 150_000)]
    public void The_store_takes_gold_only_for_what_it_gives(string pack, int gold, int left, int parts, int cash)
    {
        (Save.Gold, Save.Cash, Save.CarNitroParticle, Save.CarPowerParticle) = (gold, 0, 0, 0);
        Assert.Equal(left < gold, InAppDialogBox.Buy(pack));
        Assert.Equal((left, cash, parts, parts), (Save.Gold, Save.Cash, Save.CarNitroParticle, Save.CarPowerParticle));
    }

    [Fact]
    public void Wall_and_light_from_another_computer_stay()
    {
        Save.Defaults();
        Save.Gold = 1000;
        var room = GarageCustomizer.Instance!;
        room.SetDeafults();
        (Save.GarageBuyedWallpapers, Save.GarageCurrentWallpaperId, Save.GarageCurrentLightColor) = (["beton_30"], "beton_30", "RGBA(1.000, 0.000, 0.000, 1.000)");
        PlayerManager.OnUserServerDataReceived.Raise(true);
        Assert.Equal(("beton_30", new System.Numerics.Vector4(1, 0, 0, 1)), (room.selectedWallName, room.tempColor));
        room.PriceRefresh();
        Assert.Equal("beton_30", Save.GarageCurrentWallpaperId);
        room.ChangeMat("beton_31");
        Assert.True(room.Buy());
        Assert.Equal("RGBA(1.000, 0.000, 0.000, 1.000)", Save.GarageCurrentLightColor);
    }

    [Fact]
    public void Walls_and_light_are_paid_together_and_what_is_not_paid_goes_back()
    {
        Save.Defaults();
        Save.Gold = 699;
        var room = GarageCustomizer.Instance!;
        room.ChangeMat("beton_30");
        room.ChangeColor(new(1, 0.5f, 0, 1));
        Assert.Equal((600, 0), (room.goldTotal, room.cashTotal));
        room.SetDeafults();
        Assert.Equal(("beton_c", 699, System.Numerics.Vector4.One), (room.selectedWallName, Save.Gold, room.tempColor));

        // Nobody pays for a colour that he doesn't see.
        room.ChangeColor(new(1, 0.5f, 0, 1));
        room.ToggleLight();
        Assert.Equal(0, room.goldTotal);
        room.ToggleLight();
        Assert.Equal(System.Numerics.Vector4.One, room.tempColor);

        // What was won is free, the light is not.
        Save.LotteryEarnedData = new() { ownedRewards = [new() { rewardName = "beton_31" }] };
        room.ChangeColor(new(1, 0.5f, 0, 1));
        room.ChangeMat("beton_31");
        Assert.Equal((100, "beton_31"), (room.goldTotal, Save.GarageCurrentWallpaperId));
        Assert.True(room.Buy());
        Assert.Equal((599, "RGBA(1.000, 0.500, 0.000, 1.000)"), (Save.Gold, Save.GarageCurrentLightColor));
        Assert.False(room.isLightColorChanged);
        Assert.Equal(System.Numerics.Vector4.One, GarageCustomizer.StringToColor("RGBA(1, red)"));
    }

    [Fact]
    public void Upgrades_raise_the_figures_step_by_step()
    {
        var car = CarConfigs.Instance!.carList["golf"];
        (car.topSpeed, car.power, car.brake) = ("300 km/h", "450 hp", "100");
        var figures = CarFigures.Of("golf", new() { carCurrentPowerLvl = 3, carCurrentBrakeLvl = 2 });
        Assert.Equal((340, 539, 109), (figures.TopSpeed, figures.Power, figures.Brake));
    }
}
