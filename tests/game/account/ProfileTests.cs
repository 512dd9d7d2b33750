using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

public sealed class ProfileTests : WorldTest
{
    [Theory]
    [InlineData("""{"308":3,"f488":3}""", "f488")]
    [InlineData("""{"308":5,"f488":3}""", "308")]
    [InlineData("""{"nobody's car":9,"308":1}""", "308")]
    [InlineData("{}", "")]
    public void A_card_shows_the_car_that_is_driven_most(string counts, string car) =>
        Assert.Equal(car, new ProfileInfos { mostUsedCarDict = Utils.FromJson<Dictionary<string, int>>(counts)! }.MostUsedCar);

    [Fact]
    public void Whom_one_has_silenced_can_be_heard_again_from_his_card()
    {
        Prefstore.Store = new();
        QVRealtimeChatManager.MutePlayer("17", true);
        new SceneObject("Card").Put(new Canvas(0, PlayerCard.Poster(new() { idnumber = "17", username = "Anna" })));
        Robot robot = new();
        robot.Wait(0.1f);
        robot.Click(Robot.Find<Button>("Hear again"));
        robot.Wait(0.1f);
        Assert.Empty(Database.Instance.MutedPlayers);
        Assert.DoesNotContain(Scenes.FindAll<Button>(), button => button.Object.Name == "Hear again");
    }

    [Fact]
    public void The_card_of_another_holds_only_what_can_be_shown()
    {
        new SceneObject("Leagues").Add(new RankLeaugeInfos { leauges = Leagues.All });
        WhoIsThisPersonResponse told = new() { username = "An\nna\u202E", rankScore = 1650, totalMatches = 2, hasClan = true, clanColor = [1, 7, 0] };
        var card = ProfileInfos.Of("1", told);
        Assert.Equal(("An na", false, null), (card.username, card.HasClanColour, card.League));
        told.totalMatches = 3;
        Assert.Equal("Silver", ProfileInfos.Of("1", told).League?.label);
    }
}
