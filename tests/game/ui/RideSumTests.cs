using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>What a free ride has brought stands in the menu after it.</summary>
public sealed class RideSumTests : InterfaceTest
{
    public RideSumTests() => Database.Instance.Defaults();

    bool Reads(string text) => Scenes.FindAll<Label>().Exists(label => label.Text.ToString() == text);

    [Fact]
    public void It_counts_what_was_earned_though_some_was_spent_again_and_is_told_once()
    {
        Show(new Toasts());
        RideSum.Begin();
        new Earnings(Cash: 1200, Gold: 2).Give();
        Database.Instance.Cash -= 1500;
        // Through another city.
        RideSum.Begin();
        new Earnings(Cash: 300).Give();
        RideSum.Tell();
        Player.Wait(1);
        Assert.True(Reads("1.500 cash, 2 gold"));
        Player.Wait(4);
        RideSum.Tell();
        Player.Wait(1);
        Assert.False(Reads("1.500 cash, 2 gold"));
    }

    [Fact]
    public void Gold_alone_stands_beside_a_coin_and_not_a_banknote()
    {
        Show(new Toasts());
        RideSum.Begin();
        new Earnings(Gold: 2).Give();
        RideSum.Tell();
        Player.Wait(1);
        Assert.Equal([Icons.Gold], Scenes.FindAll<Picture>().Select(picture => picture.Icon));
    }
}
