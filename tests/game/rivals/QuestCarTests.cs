using Quarv.Engine;

namespace Quarv.Tests;

public sealed class QuestCarTests : DrivingTest
{
    [Theory]
    [InlineData(40.5f)]
    [InlineData(-40.5f)]
    public void A_car_that_a_city_chases_honks_now_and_then_where_it_is_held_up(float x)
    {
        car.Object.Position = car.Object.Position with { X = x };
        car.Object.Add(new MultiplayerQuestAICar());
        var horn = car.Object.Find("RES")!.Get<SoundSource>()!;
        int heard = 0, began = 0;
        for (int i = 0; i < 20 * 60; i++)
        {
            bool before = horn.Playing;
            Run(Frame);
            if (horn.Playing) heard++;
            if (horn.Playing && !before) began++;
        }
        Assert.InRange(began, 3, 7);
        Assert.InRange(heard, 60, 7 * 60);
    }
}
