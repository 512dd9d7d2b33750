namespace Quarv.Tests;

/// <summary>One rule says who has won in the arena, whatever comes in late.</summary>
public sealed class ArenaMatchTests
{
    static OBRMatch Of(params int[] teams)
    {
        OBRMatch match = new([.. teams.Select((team, i) => new OBRPlayerInfo(i + 1, $"{i + 1}", team))]) { HasBegun = true };
        return match;
    }

    static string Winners(OBRMatch match) => string.Concat(match.Players.Where(player => match.HasWon(player.Number)).Select(player => player.playerName));

    /// <summary>A number is out; "3:4.5" has told a distance, and ! closes the last round.</summary>
    [Theory]
    [InlineData("-1 -1 -1", "1 2", "3"), InlineData("-1 -1 -1", "1 2 3", "3"), InlineData("-1 -1 -1", "1", "")]
    // Both of a team win, also he who swims, and he who leaves later brings nothing more.
    [InlineData("1 1 2 2", "1 3 4 2", "12"), InlineData("1 1 2 2", "1 2", "34"), InlineData("1 1 2 2", "1 3", "")]
    [InlineData("-1 -1 -1", "1:5 2:3 3:9 !", "2"), InlineData("-1 -1 -1", "1:5 2:5 !", "1"), InlineData("-1 -1 -1", "1:5 2:-1 3 !", "1")]
    [InlineData("1 1 2 2", "1:9 3:2 2:8 !", "34"), InlineData("-1 -1", "!", ""), InlineData("-1 -1 -1", "1:1 ! 2 3", "1")]
    public void The_first_end_counts_for_all(string teams, string events, string winners)
    {
        var match = Of([.. teams.Split(' ').Select(int.Parse)]);
        foreach (string what in events.Split(' '))
            if (what == "!") match.Close();
            else if (what.Split(':') is [var who, var distance]) match.Tell(int.Parse(who), float.Parse(distance, System.Globalization.CultureInfo.InvariantCulture));
            else match.Out(int.Parse(what), OBRGameStatus.TimeOut);
        Assert.Equal(winners, Winners(match));
    }

    [Fact]
    public void Before_the_start_nobody_is_out_but_who_leaves()
    {
        var match = Of(-1, -1, -1);
        match.HasBegun = false;
        Assert.False(match.Out(1, OBRGameStatus.Finish));
        Assert.True(match.Out(1, OBRGameStatus.Disconnect) && match.Out(2, OBRGameStatus.Disconnect));
        Assert.Equal("3", Winners(match));
    }
}
