using Quarv.Content;

namespace Quarv.Tests;

public class SignBookTests
{
    [Theory]
    [InlineData("BIKE LIFT", Wares.Wheels)]
    [InlineData("Pier Arcade", Wares.Pictures)]
    [InlineData("PANETTERIA LUME", Wares.Bread)]
    [InlineData("Surf & Turf", Wares.Meals)]
    [InlineData("Clockmaker", Wares.Wheels)]
    public void Windows_show_what_the_sign_says(string name, Wares sold) => Assert.Equal(sold, Trades.Of(name));

    [Fact]
    public void Neighbours_sell_different_things()
    {
        SignBook signs = new(BayPlan.Create());
        Random dice = new(7);
        Queue<int> last = [];
        Wares? before = null;
        for (int i = 0; i < 500; i++)
        {
            var now = signs.WaresOf(signs.Shop(dice, last));
            Assert.NotEqual(before, now);
            before = now;
        }
    }
}
