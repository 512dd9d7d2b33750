using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class ShopTests : WorldTest
{
    const string Cafe = "EarningMoneyShop2", Bar = "EarningMoneyShop1";

    readonly SceneObject city;

    static Database Save => Database.Instance;
    static EarningMoneySystem Shops => EarningMoneySystem.Instance;

    public ShopTests()
    {
        Prefstore.Store = new();
        Save.Cash = 26_000_000;
        city = new("City");
        WorldPlan plan = new("shops", "Shops", 1, new(400, 400), (_, _) => 0, [new("Main Street", RoadKind.Street, 0, [new(-150, 0), new(150, 0)])],
            [], [], [[new(-200, -200), new(200, -200), new(200, 200), new(-200, 200)]], []);
        city.Add(new WorldMap(new(plan, new(plan), (_, _) => 0)) { Features = MapFeatures.Businesses });
        Assert.NotNull(Shops);
        World.Frame();
    }

    [Fact]
    public void A_shop_is_sold_once_for_one_save()
    {
        int number = Save.LocalKayitVersiyon;
        Assert.True(Shops.BuyShop(Cafe));
        Assert.Equal((16_000_000, number + 1, 0), (Save.Cash, Save.LocalKayitVersiyon, Save.EarningMoneyInfo[Cafe]));
        Assert.False(Shops.BuyShop(Cafe));
        Assert.True(Shops.BuyShop(Bar));
        Assert.False(Shops.BuyShop("EarningMoneyShop3"));
        Assert.Equal((1_000_000, 2), (Save.Cash, Save.EarningMoneyInfo.Count));
    }

    [Fact]
    public void A_shop_that_the_server_has_closed_anywhere_is_not_sold_and_earns_nothing()
    {
        Shops.BuyShop(Cafe);
        ExternalDatabase.Instance.infosFromServer = new() { ["earning_money_system"] = $$"""{"ocean_city_night":["{{Cafe}}","{{Bar}}"]}""" };
        // At once: a city is built before the first frame.
        Assert.True(EarningMoneySystem.IsErrorStore("ocean_city_night", Bar));
        Assert.False(Shops.BuyShop(Bar));
        World.Run(61);
        Assert.Equal((16_000_000, 0), (Save.Cash, EarningMoneySystem.Waiting));
        ExternalDatabase.Instance.infosFromServer = new() { ["earning_money_system"] = "{}" };
        Assert.True(Shops.BuyShop(Bar));
    }

    [Fact]
    public void Tills_fill_while_he_drives_in_a_city_and_pay_once()
    {
        Shops.BuyShop(Cafe);
        Shops.BuyShop(Bar);
        int number = Save.LocalKayitVersiyon;
        World.Run(121);
        Assert.Equal((2500, number), (EarningMoneySystem.Waiting, Save.LocalKayitVersiyon));
        city.DestroyNow();
        World.Run(121);
        Assert.Equal(2500, EarningMoneySystem.Waiting);
        Assert.Equal((2500, 0), (Shops.TakeAllEarningMoney(), Shops.TakeAllEarningMoney()));
        Assert.Equal((1_002_500, 2500), (Save.Cash, Save.TotalEarningMoneyByShop));
    }

    [Fact]
    public void All_tills_together_hold_no_more_than_their_limit()
    {
        Save.EarningMoneyInfo = new() { [Cafe] = 98_800, [Bar] = 0 };
        Shops.LoadEarningMoney();
        World.Run(121);
        Assert.Equal(99_000, Save.EarningMoneyInfo.Values.Sum());
    }

    [Fact]
    public void A_save_from_elsewhere_brings_its_shops_and_takes_the_others()
    {
        Shops.BuyShop(Cafe);
        Save.EarningMoneyInfo = new() { [Bar] = 100 };
        Shops.LoadEarningMoney();
        World.Run(61);
        Shops.TakeAllEarningMoney();
        Assert.Equal((Bar, 850), (Assert.Single(Save.EarningMoneyInfo).Key, Save.TotalEarningMoneyByShop));
    }

    /// <summary>Who buys and stays sees his first money come, and takes it.</summary>
    [Fact]
    public void The_keeper_notices_when_money_comes_into_an_empty_till()
    {
        Shops.BuyShop(Cafe);
        EarningMoneyNPCTriggerController ring = new() { shopID = Cafe, Name = "Café", Radius = 4 };
        city.AddChild("Ring").Add(ring);
        ring.Enabled = false;
        typeof(EarningMoneyNPCTriggerController).GetProperty(nameof(EarningMoneyNPCTriggerController.Current))!.SetValue(null, ring);
        new SceneObject("Canvas").Put(new Canvas(0, new ShopPanels()));
        Assert.Contains("All right", Answers());
        World.Run(61);
        Assert.Contains("Take it", Answers());
        EarningMoneyNPCTriggerController.Close();

        static IEnumerable<string> Answers()
        {
            new Robot().Wait(0.5f);
            return Scenes.FindAll<Label>().Select(label => label.Text.Key);
        }
    }

    [Fact]
    public void The_sum_of_the_tills_is_seen_only_where_there_are_shops()
    {
        Shops.BuyShop(Cafe);
        ModeManager.type = ModeType.Online;
        new SceneObject("Canvas").Put(new Canvas(0, new ShopSum()));
        new Robot().Wait(0.5f);
        Assert.Single(Scenes.FindAll<Counter>());
        city.DestroyNow();
        new Robot().Wait(0.5f);
        Assert.Empty(Scenes.FindAll<Counter>());
        ModeManager.type = ModeType.OfflineFree;
    }
}
