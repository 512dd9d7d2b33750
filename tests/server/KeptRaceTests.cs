using Quarv.Engine;

namespace Quarv.Tests;

public sealed class KeptRaceTests : GameTest
{
    /// <summary>Three were left or had no answer; one of them was won.</summary>
    [Fact]
    public void Races_that_the_server_does_not_know_are_told_when_the_menu_opens()
    {
        Install('a');
        string[] games = [.. Enumerable.Range(0, 3).Select(_ => $"{Guid.NewGuid()}")];
        (Save.MatchGuidsToSend, Save.MatchGuidsWon) = ([.. games], [games[1]]);
        new SceneObject("Menu").Add(new RankedRaceBotEarlyLeaveEmitter());
        Until(() => Save.MatchGuidsToSend.Count == 0);
        Assert.Equal((1, 2, 1800, 1), (ExternalDatabase.Instance.winCount, ExternalDatabase.Instance.loseCount, Save.RankPoint, Save.PlayerPlacementDone));
        Assert.Empty(Save.MatchGuidsWon);
    }

    /// <summary>A server that knows of no race has only just met him.</summary>
    [Theory]
    [InlineData(2, null), InlineData(0, 1800)]
    public void A_league_that_was_taken_back_goes_from_the_page(int wins, int? rating)
    {
        Install('a');
        Room.Support($"INSERT INTO rating VALUES ('{Save.IdNumber}', -1, {wins}, 0)");
        (Save.RankPoint, Save.PlayerPlacementDone) = (1800, 1);
        var page = new SceneObject("Page").Add(new RankSystemUI());
        Until(() => page.leagueRanking is not null);
        Assert.Equal((rating, wins), (RankSystemUI.Rating, RankSystemUI.Placing));
    }
}
