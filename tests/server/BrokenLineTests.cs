namespace Quarv.Tests;

/// <summary>A line that stands still for twenty seconds while the game reports.</summary>
public sealed class BrokenLineTests : GameTest
{
    [Theory]
    [InlineData(true), InlineData(false)]
    public void What_is_earned_and_bought_meanwhile_counts_and_costs_once(bool answersOnly)
    {
        using StallingLine line = new(Room.Server.Port) { StallsAnswersOnly = answersOnly };
        OtherServer = line.Address;
        Install('a', () => Database.WithoutEarning(() => (Save.Gold, Save.Username) = (20_000, "Ilse")));
        Room.Support("INSERT INTO promotion_code (code, cash) VALUES ('SUMMER', 500)");
        Assert.True(Wait(API.EmitSetUserData(new(Save.ToJson()))).Success);
        ServerRewards.GivePassPoints(10);
        Until(() => PassBaseInfos.passPoint == 10);
        int cash = Save.Cash;

        line.Stall();
        ServerRewards.GiveExperience(600);
        new PassSkipLevelSystem().GivePassPoint();
        Task[] asked = [RedeemCodeSystem.RedeemToken("summer"), UsernameChanger.ChangeUsername("Renamed"), CreateClan.SendCreateClan("Stallers")];
        Until(() => asked.All(ask => ask.IsCompleted) && !QVSocketManager.alreadyConnected);
        line.GoOn();
        Until(() => (Save.Xp, PassBaseInfos.passPoint, ExternalDatabase.Instance.emitQueue.Count) == (600, 21, 0));

        // What came through before it broke is there and paid, all else is neither.
        int owed = answersOnly ? UsernameChanger.Price + CreateClan.Price : 0;
        Until(() => Save.Gold == 20_000 - 100 - owed);
        Assert.Equal((answersOnly, answersOnly, answersOnly ? 500 : 0), (Save.Username == "Renamed", ExternalDatabase.Instance.clanName == "Stallers", Save.Cash - cash));
        Until(() => Room.Ask("SELECT CAST(xp AS TEXT) FROM profile") == "600");
        Assert.Equal(("21", "600"), (Room.Ask("SELECT CAST(points AS TEXT) FROM pass"), Room.Ask("SELECT CAST(xp AS TEXT) FROM profile")));
        Start();
        Assert.Equal((20_000 - 100 - owed, answersOnly ? 500 : 0), (Save.Gold, Save.Cash - cash));
    }
}
