using System.Reflection;
using _Scripts.API;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class DatabaseTests : WorldTest
{
    static Database Save => Database.Instance;

    public DatabaseTests()
    {
        Prefstore.Store = new();
        new SceneObject("Levels").Add(new PlayerLevel { expList = [100, 250, 450] });
        DQManager.DaiyQuestSubEvent = new();
        DQManager.DaiyQuestSubEvent += (id, count) => Calls.Add($"{id}:{count}");
    }

    [Fact]
    public void A_fresh_save_has_its_defaults()
    {
        Assert.Equal((2000, 50, 0, 1650, "308"), (Save.Cash, Save.Gold, Save.Xp, Save.RankPoint, Save.CurrentCar));
        Assert.Equal(["308"], Save.Cars);
        Assert.Equal("[\"308\"]", QuarvPrefs.GetString("Cars", ""));
        Assert.Equal(10, Save.CarCustomizationInfos["308"].carCurrentFuel);
        Assert.Equal(Save.Username, Save.Username);
        Assert.StartsWith("Player", Save.Username);
        Assert.Equal("Character_0", Save.CharacterInfo.currentCharacter);
    }

    [Fact]
    public void Money_and_experience_tell_the_quests()
    {
        Save.Cash = 2500;
        Expect("DQSub_ID16:500 DQSub_ID18:500");
        Save.Cash = 2100;
        Save.Cash = 2100;
        Expect("DQSub_ID16:400 DQSub_ID16:0");
        Save.Xp = 1000;
        Save.Xp = 900;
        Expect("DQSub_ID47:1000 DQSub_ID47:-100");
        Assert.Equal(2500, Save.TotalEarnedCash);
    }

    [Fact]
    public void A_full_purse_stays_full()
    {
        (Save.Cash, Save.Gold) = (int.MaxValue - 10, int.MaxValue - 10);
        Save.Cash += 3000;
        Save.Gold += 50;
        Assert.Equal((int.MaxValue, int.MaxValue, int.MaxValue), (Save.Cash, Save.Gold, Save.TotalEarnedCash));
    }

    /// <summary>A caller changes his copy and sets it back; whoever forgets changes nothing.</summary>
    [Fact]
    public void Lists_and_records_are_copies()
    {
        Save.CarCustomizationInfos["308"].carJant[0] = 7;
        Assert.Equal(-1, Save.CarCustomizationInfos["308"].carJant[0]);
        var cars = Save.CarCustomizationInfos;
        cars["308"].carJant[0] = 7;
        cars["s2000"] = new() { carName = "s2000", carBodyColor = [1, 0, 0, 1] };
        Save.CarCustomizationInfos = cars;
        cars["s2000"].carBodyColor![0] = 0;
        Assert.Equal((7, 1f), (Save.CarCustomizationInfos["308"].carJant[0], Save.CarCustomizationInfos["s2000"].carBodyColor![0]));
    }

    [Fact]
    public void Car_records_are_stored_as_one_map_whatever_changed()
    {
        var cars = Save.CarCustomizationInfos;
        foreach (var change in (Action[])[() => cars["nsx"] = new() { carName = "a \"quoted\" name" }, () => cars["nsx"].carHorn[3] = 1,
            () => cars["308"].carCurrentFuel = 4.5f, () => cars.Remove("nsx"), cars.Clear])
        {
            change();
            Save.CarCustomizationInfos = cars;
            Assert.Equal(Utils.ToJson(cars), QuarvPrefs.GetString("CarCustomizationInfos", ""));
        }
        Assert.Equal(10, Save.CarCustomizationInfos["308"].carCurrentFuel);
    }

    [Fact]
    public void Records_survive_a_map_without_the_starter_car()
    {
        QuarvPrefs.SetString("CarCustomizationInfos", """{"nsx":{"carName":"nsx"},"club_f488":{"carName":"club_f488"}}""");
        Assert.Equal(["308", "f488", "nsx"], Save.CarCustomizationInfos.Keys.Order());
        Save.AddCar("miata");
        Assert.Equal("f488", Save.CarCustomizationInfos["f488"].carName);
    }

    [Theory]
    [InlineData("24.12.2025 18:30:05")]
    [InlineData("12/24/2025 6:30:05 PM")]
    [InlineData("2025-12-24T18:30:05.0000000")]
    public void Dates_of_every_language_are_read(string stored)
    {
        QuarvPrefs.SetString("LastDay", stored);
        Assert.Equal(new DateTime(2025, 12, 24, 18, 30, 5), Save.LastDay);
        Save.LastDay = Save.LastDay;
        Assert.Equal("2025-12-24T18:30:05.0000000", QuarvPrefs.GetString("LastDay", ""));
    }

    [Fact]
    public void The_cloud_copy_holds_all_but_the_key_to_the_account_and_sets_it_again()
    {
        Save.Cash = 77;
        Save.AddCar("nsx");
        Save.MultiplayerStats = new() { ["wins"] = 3 };
        var copy = Utils.ToJObj(Save);
        Assert.Equal([nameof(Save.GooglePlayId)],
            typeof(Database).GetProperties(BindingFlags.Instance | BindingFlags.Public).Select(member => member.Name)
            .Except(copy.Properties().Select(member => member.Name)));

        Prefstore.Store = new();
        Save.Gold = 5;
        copy.Remove("Gold");
        Utils.FromJson<Database>(copy.ToString());
        Assert.Equal((77, 5, 3), (Save.Cash, Save.Gold, Save.MultiplayerStats["wins"]));
        Assert.Equal(["308", "nsx"], Save.Cars);
    }

    [Fact]
    public void A_reset_keeps_only_the_platform_ids()
    {
        Save.GooglePlayId = "g1";
        Save.Cash = 9;
        ExternalDatabase.Instance.clanId = "c";
        Prefstore.SetInt("plain", 1);
        Save.Defaults();
        Assert.Equal(("g1", 2000, "", 2, false),
            (Save.GooglePlayId, Save.Cash, ExternalDatabase.Instance.clanId, Save.ControllerType, Prefstore.HasKey("plain")));
        Assert.Equal(5, Save.OpenLevels.Length);
    }
}
