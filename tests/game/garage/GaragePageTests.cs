using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>The garage as a player uses it.</summary>
public sealed class GaragePageTests : InterfaceTest
{
    public GaragePageTests()
    {
        Catalogue.Fill();
        Database.Instance.Defaults();
        _ = Scenes.Load(Constants.Menu);
        Player.Wait(1);
        Click("Garage");
    }

    static GarageManager Garage => GarageManager.Instance!;

    void Click(string button)
    {
        Press(button);
        Arrive();
    }

    void Press(string button)
    {
        // The way back opens a moment after the car has come.
        Await(() => Robot.Find<Button>(button).Interactable, () => Player.Wait(0.1f));
        Robot.Find<Button>(button).Press();
    }

    void Arrive()
    {
        Player.Wait(0.3f);
        Await(() => !Garage.IsChanging && !Garage.carUIManager!.IsChanging, () => Player.Wait(0.1f));
        // Pages that have waited for it act one frame later.
        Player.Wait(0.05f);
    }

    [Fact]
    public void Only_a_car_that_was_selected_stays_when_the_page_closes()
    {
        string[] cars = [.. Garage.carUIManager!.garageCar.Where(car => car != Database.StarterCar).Take(2)];
        Click(cars[0]);
        Click("Select");
        Click(cars[1]);
        Assert.Equal((cars[1], cars[0]), (Garage.currentCar!.Name, Database.Instance.CurrentCar));
        Click("Back");
        Await(() => Garage.carUIManager.carType == CarPlatformType.Menu && !Garage.IsChanging, () => Player.Wait(0.1f));
        Assert.Equal((cars[0], CarPlatformType.Menu), (Garage.currentCar!.Name, Garage.carUIManager.carType));
    }

    [Fact]
    public void The_camera_of_the_workshop_is_there_before_its_hall_is_seen()
    {
        AtolyeCamAnimations.Instance!.ShowTrailer();
        Assert.Equal(WorkShopCameraType.Default, AtolyeCamAnimations.Instance.currentCameraType);
    }

    [Fact]
    public void A_shelf_that_was_opened_before_the_car_came_fits_its_parts_to_that_car()
    {
        Click("Back");
        Click("Workshop");
        Click("Exhaust");
        Garage.FirstCarSpawn(true, "");
        Player.Wait(0.1f);
        Await(() => !Garage.IsChanging, () => Player.Wait(0.1f));
        Click("Thunder");
        Assert.Equal(2, Garage.currentCar!.Get<CarCustomizationTools>()!.currentCarExhaust);
    }

    void Customise(string car)
    {
        Click("Back");
        Database.Instance.CurrentCar = car;
        InAppPurchaseProcess.GrantCars([car]);
        Garage.FirstCarSpawn(true, "");
        Player.Wait(0.1f);
        Click("Workshop");
    }

    [Fact]
    public void Nobody_buys_rims_for_skis_or_another_stance_which_would_sink_them_into_the_road()
    {
        Customise(FindCarMenuController.Car);
        Click("Rims");
        Assert.Equal((true, false), (Robot.Find<Button>("Factory rims").Interactable, Robot.Find<Button>("Maker 1").Interactable));
        Assert.Empty(Scenes.FindAll<Slider>());
        Click("Stance");
        Assert.Empty(Scenes.FindAll<Slider>());
    }

    [Theory]
    [InlineData(FindCarMenuController.Car, "Wheels")]
    [InlineData("formulacar", "Windows")]
    public void Nobody_buys_paint_or_a_plate_for_what_his_car_has_not(string car, string missing)
    {
        Customise(car);
        Click("Plate");
        Assert.Empty(Scenes.FindAll<TextField>());
        Click("Paint");
        Click(missing);
        Assert.Empty(Scenes.FindAll<ColourPicker>());
    }

    [Fact]
    public void Whoever_letters_his_plate_sees_whether_the_car_wears_it()
    {
        Customise(Database.StarterCar);
        var parts = Garage.currentCar!.Get<CarCustomizationTools>()!;
        parts.ChangedPlateOff(0);
        Click("Plate");
        var worn = Robot.Find<Switch>("WearsPlates");
        Assert.False(worn.On);
        worn.On = true;
        Assert.Equal(-1, parts.curPlateOff);
    }

    [Fact]
    public void The_size_of_rims_tells_its_price_beside_them_too()
    {
        Customise(Database.StarterCar);
        Click("Rims");
        Assert.Contains(Scenes.FindAll<Label>(), line => line.Text.ToString() == "Rim size");
    }

    [Theory]
    [InlineData(FindCarMenuController.Car, "Spoiler")]
    [InlineData("formulacar", "Exhaust")]
    public void Nobody_is_sent_for_a_part_that_his_car_has_no_place_for(string car, string part)
    {
        Customise(car);
        Click("Paint");
        Click(part);
        Assert.Contains(Scenes.FindAll<Paragraph>(), line => line.Text.ToString() == "Not for this car");
    }

    [Fact]
    public void A_truck_shows_its_trailer_while_that_is_painted()
    {
        Customise("truck");
        Garage.currentCar!.Get<CarCustomizationTools>()!.BuyengedCarTruckTrailer(0);
        Click("Paint");
        bool Seen() => Garage.currentCar!.Get<TrailerConnect>()!.trailerObject!.Shown;
        Assert.False(Seen());
        Click("Trailer");
        Assert.True(Seen());
        Click("Body");
        Assert.False(Seen());
    }

    [Fact]
    public void What_the_factory_painted_can_only_be_had_where_it_is_seen()
    {
        Customise("gtr");
        Click("Paint");
        Assert.Single(Scenes.FindAll<Switch>());
        Click("Matte");
        Assert.Empty(Scenes.FindAll<Switch>());
        Click("Gloss");
        Assert.Single(Scenes.FindAll<Switch>());
    }

    [Fact]
    public void A_truck_is_seen_whole()
    {
        Click("Back");
        InAppPurchaseProcess.GrantCars(["truck"]);
        Garage.ShowCar("truck");
        Arrive();
        Player.Wait(2);
        var cab = Garage.currentCar!.Position + 1.5f * Garage.currentCar.Forward + 2.5f * Vector3.UnitY;
        Assert.InRange(Garage.currentCamera!.Get<MenuCamera>()!.Sight.Of(cab, Canvas.Window.X / Canvas.Window.Y).Place.Y, 0.05f, 0.5f);
    }

    [Fact]
    public void A_bus_is_seen_whole_in_the_workshop()
    {
        Customise("bus");
        Player.Wait(3);
        var (sight, bus) = (Garage.currentCamera!.Get<MenuCamera>()!.Sight, Garage.currentCar!);
        foreach (float end in (float[])[-5.5f, 5.5f])
            Assert.InRange(sight.Of(bus.Position + end * bus.Forward, Canvas.Window.X / Canvas.Window.Y).Place.X, MenuCamera.Free.X, MenuCamera.Free.Right);
    }

    [Fact]
    public void All_cars_begin_with_one_that_he_does_not_have_and_may_be_left_for_another_scene()
    {
        Click("All cars");
        Assert.False(Garage.carBuyed);
        Assert.Equal(Garage.carUIManager!.shownCars[0], Garage.currentCar!.Name);
        _ = Scenes.Load(Constants.Menu);
        Player.Wait(1);
        Assert.Equal((Database.StarterCar, false), (Garage.currentCar!.Name, HallPage.IsOpen));
    }

    [Fact]
    public void A_car_is_paid_once_and_stands_in_the_own_garage_after_its_celebration()
    {
        Click("All cars");
        string car = Garage.SelectedCar;
        int price = CarInfoUIManager.PriceOf(car).Amount;
        void Buy(string answer)
        {
            Robot.Find<Button>("BuyCar").Press();
            Player.Wait();
            Click(answer);
        }

        Database.Instance.Cash = price - 1;
        Buy("All right");
        Assert.Equal((price - 1, false), (Database.Instance.Cash, Database.Instance.CarControl(car)));

        Database.Instance.Cash = price + 5;
        using SaveWatch<(int Cash, bool HasCar)> watch = new(() => (Database.Instance.Cash, Database.Instance.CarControl(car)));
        Buy("Buy");
        Assert.All(watch.Written, state => Assert.Contains(state, ((int, bool)[])[(price + 5, false), (5, true)]));
        Assert.Equal((5, car), (Database.Instance.Cash, Database.Instance.CurrentCar));
        Assert.Contains(car, Database.Instance.Cars);
        Assert.Contains(car, Database.Instance.CarCustomizationInfos.Keys);
        Assert.True(Garage.garageStoreManager!.carPurchasedAnim!.Runs);
        Click("Skip");
        Assert.Equal((car, CarPlatformType.Garage, true), (Garage.currentCar!.Name, Garage.carUIManager!.carType, CashGoldSlider.Instance!.isAnim));
    }

    [Fact]
    public void A_test_drive_is_paid_when_it_begins_and_leads_back_to_the_car()
    {
        Click("All cars");
        string car = Garage.SelectedCar;
        (Database.Instance.Cash, Database.Instance.CurrentCamera) = (7500, 3);
        Robot.Find<Button>("TestDrive").Press();
        Assert.Equal(7500, Database.Instance.Cash);
        var drive = AllCarsTestDrive.Instance!;
        Await(() => drive.startedDriving, () => Player.Wait(0.1f));
        Assert.InRange(drive.testDuration, 59, 60);
        Assert.Equal((0, car), (Database.Instance.Cash, ThisPlayer.Car!.Object.Name.Replace("(Copy)", "")));
        Assert.True(ThisPlayer.Car.canControl);
        Assert.DoesNotContain(Scenes.FindAll<Widget>(), control => control.Name == "Sirens");
        Robot.Find<Button>("Console").Press();
        Player.Wait(0.3f);
        Robot.Find<Button>("Slow motion").Press();
        Assert.Equal(0.2f, Clock.Scale);
        Click("Finish");
        Assert.Equal(1, Clock.Scale);
        Assert.Equal((car, CarPlatformType.AllCar, 3), (Garage.currentCar!.Name, Garage.carUIManager!.carType, Database.Instance.CurrentCamera));
        Assert.Equal((50, true), TestDrive.GetPrice(car));
        Assert.False(ThisPlayer.Car!.canControl);
    }

    [Theory]
    [InlineData("snowmobile")]
    [InlineData("newrmcar21")]
    public void What_is_not_for_sale_can_be_driven_for_a_minute_too(string car)
    {
        Click("All cars");
        Database.Instance.Cash = 7500;
        Garage.ShowCar(car);
        Arrive();
        Robot.Find<Button>("TestDrive").Press();
        Await(() => AllCarsTestDrive.Instance!.startedDriving, () => Player.Wait(0.1f));
        Assert.Equal((0, car), (Database.Instance.Cash, ThisPlayer.Car!.Object.Name.Replace("(Copy)", "")));
        Click("Finish");
        Assert.False(Database.Instance.CarControl(car));
    }

    /// <summary>The last level that he played may have been one that is driven from the seat alone.</summary>
    [Fact]
    public void Whoever_tries_an_open_car_opens_its_roof_and_sees_it_from_outside()
    {
        LevelLaunch.Level("co1");
        Click("All cars");
        Database.Instance.Cash = 7500;
        Garage.ShowCar("miata");
        Arrive();
        Robot.Find<Button>("TestDrive").Press();
        Await(() => AllCarsTestDrive.Instance!.startedDriving, () => Player.Wait(0.1f));
        var camera = VHC_SceneManager.Instance!.activePlayerCamera!;
        Robot.Find<Button>("Console").Press();
        Player.Wait(0.3f);
        Robot.Find<Button>("Roof").Press();
        Assert.Equal((CameraMode.TPS, true, true), (camera.cameraMode, camera.CameraChangeButonu!.Active, ThisPlayer.Car!.Object.Get<MaterialLoader>()!.isOpenCab));
    }

    [Fact]
    public void On_the_way_to_a_test_drive_nothing_else_is_bought_and_the_page_stays()
    {
        Click("All cars");
        string car = Garage.SelectedCar;
        Database.Instance.Cash = CarInfoUIManager.PriceOf(car).Amount;
        Robot.Find<Button>("TestDrive").Press();
        Robot.Find<Button>("BuyCar").Press();
        Player.Wait();
        Assert.DoesNotContain(Scenes.FindAll<Button>(), button => button.Object.Name == "Buy");
        MenuPage.Top!.Close();
        Player.Wait();
        Assert.True(HallPage.IsOpen);
        // Another page can be opened over this one.
        Database.Instance.Cash = 7000;
        var drive = AllCarsTestDrive.Instance!;
        Await(() => !drive.avatarFlag, () => Player.Wait(0.1f));
        Assert.Equal((7000, car, false), (Database.Instance.Cash, Garage.SelectedCar, drive.avatarFlag));
    }

    [Fact]
    public void A_shelf_of_the_workshop_opens_before_its_hall_is_seen()
    {
        Click("Back");
        Robot.Find<Button>("Workshop").Press();
        Player.Wait(0.1f);
        Click("Plate");
        Player.Wait(0.5f);
        Assert.Equal(WorkShopCameraType.Plate, AtolyeCamAnimations.Instance!.currentCameraType);
    }

    [Fact]
    public void A_car_is_heard_from_where_it_is_seen()
    {
        Click("Back");
        Click("Workshop");
        Assert.InRange(Vector3.Distance(Sound.Ear.Place, Garage.currentCar!.Position), 1, 15);
    }

    [Fact]
    public void An_engine_runs_only_as_long_as_one_looks_at_the_car()
    {
        var car = Garage.currentCar!.Get<VHC_CarControllerV3>()!;
        Press("Engine");
        Player.Wait(1.5f);
        Assert.True(car.engineRunning);
        Press("Engine");
        Press("Engine");
        Click("Back");
        Player.Wait(1.5f);
        Assert.False(car.engineRunning);
    }

    [Fact]
    public void The_arrows_of_the_workshop_lead_round_the_car_in_whole_quarters()
    {
        Click("Back");
        Click("Workshop");
        Player.Wait(2.5f);
        var camera = Garage.currentCamera!.Get<MenuCamera>()!;
        float before = camera.Yaw;
        Press("TurnRight");
        Player.Wait(0.5f);
        Press("TurnRight");
        Player.Wait(1.5f);
        Assert.Equal(-90, camera.Yaw - before, 0.1f);
        // Also on the way to another view.
        AtolyeCamAnimations.Instance!.PlayAnimOrigin();
        Player.Wait(0.5f);
        Press("TurnRight");
        Player.Wait(1.5f);
        Assert.Equal(-90, camera.Yaw - before, 0.1f);
    }

    [Fact]
    public void Whoever_goes_from_the_workshop_to_his_characters_sees_them_and_then_his_car_in_the_workshop()
    {
        static void Sees(SceneObject? thing) =>
            Assert.Equal((thing, true), (Garage.currentCamera!.Get<MenuCamera>()!.target, thing!.Shown));
        Click("Back");
        Click("Workshop");
        Press("Back");
        Player.Wait(0.05f);
        Click("Characters");
        Sees(CharacterSystem.Instance!.idleParent);
        Click("Back");
        Click("Workshop");
        Sees(Garage.workshopTarget);
        // A gift of the season leads there without the menu between them.
        Scenes.Find<MainMenu>()!.Open("Characters");
        Arrive();
        Sees(CharacterSystem.Instance!.idleParent);
    }

    [Fact]
    public void Sparks_of_an_upgrade_end_when_one_leaves_the_workshop_meanwhile()
    {
        Click("Back");
        Click("Workshop");
        CarCustomizationMarketManager.upgradeLevel.Raise(Upgrade.Grip);
        Assert.NotNull(Scenes.FindObject("Sparks"));
        Click("Back");
        Click("Workshop");
        Assert.Null(Scenes.FindObject("Sparks"));
    }

    [Fact]
    public void The_filter_keeps_what_fits_and_leaves_the_list_when_nothing_does()
    {
        Click("All cars");
        var list = Garage.carUIManager!;
        AllCarsFilterSystem filter = new();
        void Reads(int cars)
        {
            Player.Wait(0.1f);
            Assert.Contains(Scenes.FindAll<Label>(), label => label.Text.Said == $"Found: {cars}");
        }

        Assert.All(list.allCar, car => Assert.True(filter.CarFilterControl(car)));
        filter.currentState.isCash = false;
        filter.currentState.minSpeed = 250;
        Assert.True(filter.SearchWithFilter());
        Assert.All(list.shownCars, car => Assert.True(CarInfoUIManager.PriceOf(car).IsGold && CarFigures.Of(car).TopSpeed >= 250));
        var found = list.shownCars;
        Reads(found.Count);
        filter.currentState.year = 3000;
        Assert.False(filter.SearchWithFilter());
        Assert.Same(found, list.shownCars);
        filter.CarCategory(AllCarsFilterSystem.carCategoryWithIndex.Count);
        Assert.True(filter.SearchWithFilter());
        Assert.All(list.shownCars, car => Assert.True(GameConfigs.CheckVxPass(car)));
        Reads(list.shownCars.Count);
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text.Said.StartsWith("Season pass, "));
        filter.RemoveFilter(false);
        (filter.currentState.isPurchasable, Database.Instance.Gold) = (true, 100_000);
        Assert.Equal((true, false), (filter.CarFilterControl("miata"), filter.CarFilterControl(FindCarMenuController.Car)));
    }

    [Theory]
    [InlineData("raptor", CarPlatformType.Garage)]
    [InlineData("i20", CarPlatformType.AllCar)]
    public void Who_is_led_to_a_car_sees_it(string car, CarPlatformType view)
    {
        Click("Back");
        Guide.To("Garage", $"7/{car}");
        Await(() => Garage.SelectedCar == car && !Garage.IsChanging, () => Player.Wait(0.1f));
        Assert.Equal((car, view), (Garage.currentCar!.Name, Garage.carUIManager!.carType));
    }

    [Fact]
    public void Whoever_lacks_money_is_led_to_the_cities_with_errands()
    {
        Database.Instance.Cash = 0;
        Click("All cars");
        Click("BuyCar");
        Click("To the errands");
        Assert.Equal("Maps", MenuPage.Top!.Object.Name);
        Assert.True(Guide.IsTo(MapPanel.Errands));
    }
}
