using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public class PartTests : DrivingTest
{
    readonly CarCustomization body;
    readonly CarCustomizationTools tools;
    readonly CarCustomizationMarketManager shop;

    public PartTests()
    {
        Database.Instance.CarCustomizationInfos = new() { ["308"] = new() { carName = "308" } };
        shop = new SceneObject("Workshop").Add(new CarCustomizationMarketManager());
        Run(0.1f);
        (body, tools) = (car.Object.Get<CarCustomization>()!, car.Object.Get<CarCustomizationTools>()!);
        shop.buyedCarProperty = Saved;
    }

    static CarProperty Saved => Database.Instance.CarCustomizationInfos["308"];

    static VHC_CarControllerV3 Park(string id) =>
        Assets.Load<Template>(id)!.Create(null, place => place.LocalPosition = new(8, 0.75f, 0)).Get<VHC_CarControllerV3>()!;

    public static TheoryData<string, Action<CarCustomizationTools, int>, Action<CarCustomizationTools>, Func<CarProperty, int>, int> Families => new()
    {
        { "CarJant", (car, n) => car.ChangedCarJant(n), car => car.DefaultCarJant(), record => record.currentCarJant, 4 },
        { "CarRing", (car, n) => car.ChangedCarRing(n), car => car.DefaultCarRing(), record => record.currentCarRing, 5 },
        { "CarHorn", (car, n) => car.ChangedCarHorn(n), car => car.DefaultCarHorn(), record => record.currentCarHorn, 11 },
        { "CarSpoiler", (car, n) => car.ChangedCarSpoiler(n), car => car.DefaultCarSpoiler(), record => record.currentCarSpoiler, 1 },
        { "CarRoof", (car, n) => car.ChangedCarRoof(n), car => car.DefaultCarRoof(), record => record.currentCarRoof, -1 },
        { "CarExhaust", (car, n) => car.ChangedCarExhaust(n), car => car.DefaultCarExhaust(), record => record.currentExhaust, -1 },
    };

    [Theory]
    [MemberData(nameof(Families))]
    public void What_is_owned_is_saved_at_once_and_all_else_waits_in_the_cart(string key, Action<CarCustomizationTools, int> choose,
        Action<CarCustomizationTools> goBack, Func<CarProperty, int> fitted, int free)
    {
        choose(tools, free);
        Assert.Equal((free, free, false), (fitted(Saved), fitted(body.Worn), shop.FindCart(key)));
        choose(tools, 2);
        Assert.Equal((free, 2, true), (fitted(Saved), fitted(body.Worn), shop.FindCart(key)));
        goBack(tools);
        Assert.Equal((free, free), (fitted(Saved), fitted(body.Worn)));
        choose(tools, 2);
        choose(tools, -1);
        Assert.Equal((-1, -1, false), (fitted(Saved), fitted(body.Worn), shop.FindCart(key)));
        Assert.DoesNotContain(2, body.Worn.carJant.Concat(body.Worn.carRing).Concat(body.Worn.carHorn).Concat(body.Worn.carSpoiler)
            .Concat(body.Worn.carRoof).Concat(body.Worn.carExhaust));
    }

    [Fact]
    public void What_is_fitted_on_the_vans_roof_takes_the_place_of_its_boards()
    {
        var van = Park("van").Object.Get<CarCustomizationTools>()!;
        Run(0.1f);
        foreach (int part in (int[])[3, -1])
        {
            van.ChangedCarRoof(part);
            Assert.Equal(part < 0, van.carCustomization.extObject!.Active);
        }
    }

    [Fact]
    public void Another_rim_takes_the_place_of_the_old_one_in_all_four_wheels_and_a_ring_lies_on_each()
    {
        Visible[] Wheels() => [.. body.carJantObjects.Prepend(body.carJantObject!).Select(rim => rim.Get<Visible>()!)];
        var before = Wheels()[0].Shape;
        tools.ChangedCarJant(12);
        tools.ChangedCarRing(2);
        Assert.All(Wheels(), wheel => Assert.Single(wheel.Object.Children));
        Await(() => Wheels()[3].Shape != before, () => Run(0.05f));
        Assert.All(Wheels(), wheel => Assert.NotSame(before, wheel.Shape));
        tools.DefaultCarJant();
        tools.DefaultCarRing();
        Run(0.05f);
        Assert.All(Wheels(), wheel => Assert.Same(before, wheel.Shape));
    }

    [Fact]
    public void A_gift_is_owned_as_soon_as_it_is_chosen()
    {
        WorkshopItemGifter.GiftItem(WorkshopItemType.Spoiler, "3");
        tools.ChangedCarSpoiler(3);
        Assert.Equal((3, false), (Saved.currentCarSpoiler, shop.FindCart("CarSpoiler")));
        Assert.Contains(3, Saved.carSpoiler);
        tools.ChangedCarSpoiler(3);
        Assert.Equal(1, Saved.carSpoiler.Count(part => part == 3));
    }

    [Fact]
    public void A_light_bar_is_shown_before_it_is_bought_and_saved_only_afterwards()
    {
        tools.ChangedPoliceLight(1);
        Assert.Equal((true, -1), (body.cakar!.Active, Saved.carPoliceLight));
        tools.DefaultCakar();
        Assert.Equal((false, -1), (body.cakar!.Active, body.Worn.carPoliceLight));
        body.Keep(record => record.carPoliceLight = 0);
        tools.ChangedPoliceLight(1);
        Assert.Equal((true, 1), (body.cakar!.Active, Saved.carPoliceLight));
    }

    [Fact]
    public void No_two_cars_of_a_player_bear_the_same_plate() =>
        Assert.Equal(CarList.All.Length, CarList.All.Select(car => CarPictures.NumberOf(car)[3..]).Distinct().Count());

    [Theory]
    [InlineData("ab-12*c", "AB-12C")]
    [InlineData("ğüş 7 long text", " 7 LONG TE")]
    [InlineData("\n<b>x", "BX")]
    public void Plates_take_what_can_stand_on_them(string typed, string shown)
    {
        tools.PlateNameTextChanged(typed);
        Assert.Equal((shown, true), (body.Worn.carCurrentPlateName, shop.FindCart("CarPlate")));
        tools.DefaultPlate();
        Assert.Null(body.Worn.carCurrentPlateName);
    }

    [Fact]
    public void A_standing_car_takes_another_height_at_once_and_gives_it_back()
    {
        Run(2);
        float before = car.Object.Position.Y;
        var tuned = body.carPerformance!;
        tuned.ChangedFrontSuspension(0.22f);
        tuned.ChangedRearSuspension(0.22f);
        Run(2);
        Assert.InRange(before - car.Object.Position.Y, 0.04f, 0.12f);
        tuned.DefaultFrontSuspension();
        tuned.DefaultRearSuspension();
        Run(2);
        Assert.Equal(before, car.Object.Position.Y, 0.005f);
    }

    [Fact]
    public void Upgrades_build_on_each_other_and_loading_twice_adds_nothing()
    {
        var car = Park("golf");
        float torque = car.engineTorque, speed = car.maxspeed, brakes = car.brakeTorque;
        var tuned = car.Object.Get<CarCustomizationPerformance>()!;
        for (int i = 0; i < 2; i++) tuned.LoadPerformance(new() { carCurrentPowerLvl = 3, carCurrentBrakeLvl = 2, carCurrentGripLvl = 1 });
        Assert.Equal(torque * 1.03f * 1.06f * 1.1f, car.engineTorque, 0.1f);
        Assert.Equal(speed * 1.02f * 1.04f * 1.07f, car.maxspeed, 3f);
        Assert.Equal(brakes * 1.03f * 1.06f, car.brakeTorque, 3f);
        Assert.Equal(0.41f, car.steerHelperLinearVelStrength);
        tuned.LoadPerformance(new());
        Assert.Equal((torque, speed), (car.engineTorque, car.maxspeed));
    }

    [Fact]
    public void A_car_keeps_the_wing_and_the_nitro_that_it_was_sold_with_until_its_owner_takes_the_wing_off()
    {
        Database.Instance.CarCustomizationInfos = new() { ["308"] = new() { carName = "308" }, ["supraff"] = new() { carName = "supraff" } };
        var special = Park("supraff");
        Run(0.1f);
        var record = Database.Instance.CarCustomizationInfos["supraff"];
        Assert.Equal((2, 3, true), (record.currentCarSpoiler, record.carCurrentNitroLvl, special.Object.Get<CarCustomizationTools>()!.stockSpoiler!.Active));
        special.Object.Get<CarCustomizationTools>()!.ChangedCarSpoiler(-1);
        // It stays off when he takes the car out the next time.
        foreach (var taken in (VHC_CarControllerV3[])[special, Park("supraff")])
        {
            Run(0.1f);
            Assert.Equal((-1, false), (Database.Instance.CarCustomizationInfos["supraff"].currentCarSpoiler,
                taken.Object.Get<CarCustomizationTools>()!.stockSpoiler!.Active));
        }
    }
}
