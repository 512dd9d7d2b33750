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
}
