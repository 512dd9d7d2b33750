using Quarv.Engine;

namespace Quarv.Tests;

public class PrizeTests : GameTest
{
    LeaderboardRewardPopup Offer(string type, string value, int week)
    {
        Room.Support($"INSERT OR REPLACE INTO prize (idnumber, week, is_clan, type, value, ranking) VALUES ('{Save.IdNumber}', {week}, 0, '{type}', '{value}', 1)");
        var place = new SceneObject("Prize") { Active = false };
        var popup = place.Add(new LeaderboardRewardPopup());
        var account = Scenes.Find<Managers.PlayerManager>()!;
        account.LeaderboardReward = popup;
        account.LoadUserData();
        return popup;
    }

    [Fact]
    public void A_prize_and_its_mark_are_one_save_and_come_once()
    {
        Install('a', () => Save.Gold = 10);
        int week = LeaderboardRewardPopup.WeekOf(DateTime.UtcNow) - 1, number = Save.LocalKayitVersiyon;
        var popup = Offer("Gold", "1000", week);
        Until(() => popup.Object.Shown);
        var (first, second) = (popup.Claim(), popup.Claim());
        Assert.Null(Wait(second));
        Assert.Equal("1000", Wait(first)?.value);
        Assert.Equal((1010, number + 1, $"prize {week}", false), (Save.Gold, Save.LocalKayitVersiyon, Save.StoredCustomParams.Single(), popup.Object.Shown));
        Until(() => Room.Ask("SELECT claimed FROM prize") == "1");

        // The server may not know it yet: the save does.
        popup = Offer("Gold", "1000", week);
        for (int i = 0; i < 50; i++) Beside(() => Task.Delay(2));
        Assert.False(popup.Object.Shown);
    }

    [Fact]
    public void Who_has_the_car_of_the_week_gets_gold_for_it()
    {
        Install('a', () => (Save.Gold, Save.Cars) = (10, ["308", "f488"]));
        var popup = Offer("Car", "f488", LeaderboardRewardPopup.WeekOf(DateTime.UtcNow) - 1);
        Until(() => popup.Object.Shown);
        Wait(popup.Claim());
        Assert.Equal((510, 2), (Save.Gold, Save.Cars.Length));
    }

    [Fact]
    public void The_first_own_name_is_free_and_each_later_one_is_paid_once_when_the_server_gives_it()
    {
        Beside(async () => (await Room.Enter('b', "Bert")).Dispose());
        Install('a', () => Save.Gold = 2500);
        Assert.Equal((false, "You can't have an empty nickname."), Wait(UsernameChanger.ChangeUsername("  ")));
        Assert.Equal((false, "The name you specified is already being used."), Wait(UsernameChanger.ChangeUsername("bert")));
        Assert.Equal((false, "Your username can't exceed 15 characters."), Wait(UsernameChanger.ChangeUsername("A name that is far too long")));
        Assert.Equal(2500, Save.Gold);
        var (first, second) = (UsernameChanger.ChangeUsername("Anna"), UsernameChanger.ChangeUsername("Anna"));
        Assert.Equal((true, false), (Wait(first).Done, Wait(second).Done));
        Assert.Equal(("Anna", 2500), (Save.Username, Save.Gold));
        // It stands in the field when the dialog opens.
        Assert.False(Wait(UsernameChanger.ChangeUsername("Anna ")).Done);
        Wait(UsernameChanger.ChangeUsername("<Anna>"));
        foreach (string name in new[] { "Maria", "Hannah" }) Wait(UsernameChanger.ChangeUsername(name));
        Assert.False(Wait(UsernameChanger.ChangeUsername("Joanna")).Done);
        Assert.Equal(("Hannah", 500), (Save.Username, Save.Gold));
    }

    [Fact]
    public void Gold_that_is_spent_while_the_server_is_asked_leaves_no_debt()
    {
        Install('a', () => (Save.Gold, Save.Username) = (UsernameChanger.Price, "Ilse"));
        var name = UsernameChanger.ChangeUsername("Anna");
        Save.Gold -= 300;
        Assert.Equal((true, 0), (Wait(name).Done, Save.Gold));
        Save.Gold = CreateClan.Price;
        var clan = CreateClan.SendCreateClan("Night Shift");
        Save.Gold -= 300;
        Assert.Equal((true, 0), (Wait(clan).Done, Save.Gold));
    }

    [Fact]
    public void A_page_that_was_paid_stays_so_whatever_the_server_has_seen()
    {
        Install('a', () => Save.SocialRewards = ["Films"]);
        Start();
        Assert.Equal(["Films"], Save.SocialRewards);
    }
}
