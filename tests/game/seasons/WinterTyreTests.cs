using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class WinterTyreTests : InterfaceTest
{
    const string Car = Database.StarterCar;

    public WinterTyreTests()
    {
        Catalogue.Fill();
        Database.Instance.Defaults();
        _ = Scenes.Load(Constants.Menu);
        Player.Wait(1);
        Press("Garage");
    }

    static CarProperty Record => Database.Instance.CarCustomizationInfos[Car];

    void Press(string button)
    {
        Robot.Find<Button>(button).Press();
        Player.Wait(0.3f);
    }

    [Fact]
    public void They_are_paid_once_for_the_car_that_was_asked_for_and_keep_what_it_got_meanwhile()
    {
        Database.Instance.Cash = 10_000;
        Press("WinterTires");
        Assert.Contains(Scenes.FindAll<Label>(), line => line.Text.ToString() == "Buy winter tyres 2025/26?");
        // A gift arrives while the question is open.
        var records = Database.Instance.CarCustomizationInfos;
        (records[Car].currentWrap, records["m5e60"]) = (7, new() { carName = "m5e60" });
        Database.Instance.CarCustomizationInfos = records;
        Database.Instance.CurrentCar = "m5e60";
        Press("Buy");
        Assert.Equal((0, 7, 2025, true), (Database.Instance.Cash, Record.currentWrap, Record.winterTireYear, Record.winterTireEquipped));
        Assert.False(WinterTireGarageManager.HasWinterTiresEquippedThisYear("m5e60"));
        Assert.False(WinterTireGarageManager.HasWinterTiresEquippedThisYear("no such car"));
    }

    [Fact]
    public void Too_little_money_buys_none()
    {
        Database.Instance.Cash = 9_999;
        Press("WinterTires");
        Assert.DoesNotContain(Scenes.FindAll<Button>(), button => button.Name == "Buy");
        Assert.Equal((9_999, 0), (Database.Instance.Cash, Record.winterTireYear));
    }

    [Fact]
    public void They_go_on_and_off_until_the_winter_is_over()
    {
        Database.Instance.Cash = 10_000;
        Press("WinterTires");
        Press("Buy");
        Robot.Find<Switch>("WinterTires").On = false;
        Assert.Equal((2025, false), (Record.winterTireYear, Record.winterTireEquipped));
        Robot.Find<Switch>("WinterTires").On = true;
        Assert.True(WinterTireGarageManager.HasWinterTiresEquippedThisYear(Car));
        try
        {
            foreach (var (date, bought) in ((DateTime, bool)[])[(new(2025, 12, 1), true), (new(2026, 2, 28), true), (new(2026, 3, 1), false)])
            {
                Season.Date = () => date;
                Assert.Equal(bought, WinterTireGarageManager.AreBought(Record));
            }
            WinterTireGarageManager.OnEquipToggleChanged(Car, false);
            Assert.True(Record.winterTireEquipped);
        }
        finally { Season.Date = () => Season.Midsummer; }
    }
}
