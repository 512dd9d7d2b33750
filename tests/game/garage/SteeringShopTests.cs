using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class SteeringShopTests : InterfaceTest
{
    static Database Save => Database.Instance;

    public SteeringShopTests()
    {
        Prefstore.Store = new();
        PriceQuestion.Fill();
        (Save.Gold, Save.Cash) = (500, 0);
    }

    [Fact]
    public void One_payment_buys_a_wheel_and_takes_it_and_the_standard_look_stays_everybodys()
    {
        Assert.True(SteeringWheelManager.IsSelected(SteeringWheelManager.Standard));
        int saves = Save.LocalKayitVersiyon;
        SteeringWheelManager.ShowDialogBox("10");
        Player.Wait(0.2f);
        var yes = Robot.Find<Button>("Buy");
        yes.Press();
        yes.Press();
        SteeringWheelManager.BuySteering();
        Assert.Equal((0, "10", saves + 1), (Save.Gold, Save.CurrentSteeringPedalId, Save.LocalKayitVersiyon));
        SteeringWheelManager.SelectSteering(SteeringWheelManager.Standard);
        SteeringWheelManager.SelectSteering("3");
        Assert.True(SteeringWheelManager.IsSelected(SteeringWheelManager.Standard));
        SteeringWheelManager.SelectSteering("10");
        Assert.True(SteeringWheelManager.IsSelected("10"));
    }

    [Fact]
    public void Too_little_money_changes_nothing()
    {
        SteeringWheelManager.ShowDialogBox("2");
        SteeringWheelManager.BuySteering();
        Assert.Equal((500, 0, "0", 0), (Save.Gold, Save.Cash, Save.CurrentSteeringPedalId, Save.ControlButtonsSteeringPedal.Length));
    }

    [Fact]
    public void Each_wheel_that_is_for_sale_has_its_pictures() => Assert.All(GameConfigs.SteeringWheels, id =>
    {
        foreach (string path in (ReadOnlySpan<string>)[SteeringSkins.Wheel, SteeringSkins.Gas, SteeringSkins.Brake]) Assert.NotNull(Assets.Load<Artwork>(path + id));
        Assert.NotEqual(SteeringWheels.NameOf("0"), SteeringWheels.NameOf(id));
    });
}
