using Quarv.Engine;

namespace Quarv.Tests;

public sealed class LotteryDayTests : GameTest
{
    /// <summary>With the machine's clock a wrong one would bring endless films, or none for a year.</summary>
    [Fact]
    public void A_new_day_begins_by_the_servers_clock()
    {
        Install('a');
        Start();
        var lottery = new SceneObject("Lottery").Add(new LotteryController());
        void Open(TimeSpan ahead, int tries)
        {
            Room.Clock.Ahead = ahead;
            var before = Save.LotteryData.lastDailyReset;
            lottery.ResetControl();
            if (tries == 0) Until(() => Save.LotteryData.lastDailyReset != before);
            else
            {
                var answered = API.EmitGetServerTime();
                Until(() => answered.IsCompleted);
            }
            Assert.Equal(tries, lottery.Tries);
        }

        Open(TimeSpan.Zero, 0);
        LotteryController.WatchAdForLottery();
        Open(TimeSpan.FromHours(20), 1);
        Open(TimeSpan.FromHours(25), 0);
    }
}
