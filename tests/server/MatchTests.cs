using Quarv.Wire;

namespace Quarv.Tests;

public sealed class MatchTests : IAsyncDisposable
{
    readonly ServerRoom room = new();

    public ValueTask DisposeAsync() => room.DisposeAsync();

    static string Game(int number) => $"{number}".PadLeft(36, '0');

    async Task<Player> Enter(char id)
    {
        var player = await room.Enter(id);
        await player.Save(1);
        return player;
    }

    static async Task<int> Tell(Player player, int game, string rival, bool hasWon) =>
        await player.Ask(ResultEvents.Match, new(Game(game), rival, hasWon ? player.Id : rival)) is { Success: true } reply ? reply.rankedPoints : int.MinValue;

    static Task<int> TellAlone(Player player, int game, bool hasWon) => Tell(player, game, ResultEvents.SentRival, hasWon);

    [Theory]
    [InlineData(0, 1650), InlineData(1, 1800), InlineData(2, 2000), InlineData(3, 2150)]
    public async Task Three_races_place_a_player_and_then_each_counts_fifty(int wins, int points)
    {
        using var player = await Enter('a');
        Assert.Equal([-1, -1, points], [await TellAlone(player, 1, wins > 0), await TellAlone(player, 2, wins > 1), await TellAlone(player, 3, wins > 2)]);
        Assert.Equal([points + 50, points + 50, points], [await TellAlone(player, 4, true), await TellAlone(player, 4, true), await TellAlone(player, 5, false)]);
    }

    [Fact]
    public async Task Wins_over_the_game_come_no_faster_than_one_can_drive()
    {
        using var player = await Enter('a');
        for (int i = 0; i < 5; i++) await TellAlone(player, i, true);
        Assert.Equal(int.MinValue, await TellAlone(player, 6, true));
        Assert.NotEqual(int.MinValue, await TellAlone(player, 6, false));
    }

    void Rate(params Player[] players)
    {
        foreach (var player in players) room.Support($"INSERT INTO rating VALUES ('{player.Id}', 2000, 5, 5)");
    }

    void Race(Player a, Player b)
    {
        room.Clock.Ahead += TimeSpan.FromMinutes(1);
        room.Server.BeginRace(a.Id, b.Id);
        room.Clock.Ahead += TimeSpan.FromMinutes(2);
    }

    static async Task<List<int>> PointsOf(params Player[] players) => [.. (await Task.WhenAll(players.Select(player => player.GetUser()))).Select(user => user.rankedPoints)];

    [Fact]
    public async Task Only_who_has_raced_against_somebody_can_have_beaten_him_and_only_once()
    {
        using Player anna = await Enter('a'), bert = await Enter('b'), carl = await Enter('c');
        Rate(anna, bert, carl);
        room.Support($"UPDATE rating SET points = 20 WHERE idnumber = '{bert.Id}'");
        Assert.Equal(int.MinValue, await Tell(anna, 1, bert.Id, true));
        room.Server.BeginRace(anna.Id, bert.Id);
        Assert.Equal(int.MinValue, await Tell(anna, 1, bert.Id, true));
        room.Clock.Ahead += TimeSpan.FromMinutes(1);
        Assert.Equal((2050, 0), (await Tell(anna, 1, bert.Id, true), await Tell(bert, 1, anna.Id, false)));
        // The same race brings nothing more, and it is nobody else's.
        Assert.Equal((2050, int.MinValue), (await Tell(anna, 2, bert.Id, true), await Tell(carl, 1, anna.Id, true)));

        // Each says that he has won.
        Race(bert, anna);
        Assert.Equal((2100, 0), (await Tell(anna, 4, bert.Id, true), await Tell(bert, 4, anna.Id, true)));
        Assert.Equal([2050, 0], await PointsOf(anna, bert));
        Assert.Single((await anna.Ask(ResultEvents.GetLastMatches, new())).oldMatches);

        Race(anna, bert);
        room.Clock.Ahead += TimeSpan.FromMinutes(14);
        Assert.Equal(int.MinValue, await Tell(anna, 6, bert.Id, true));
    }

    [Fact]
    public async Task Wins_count_though_the_clock_was_years_ahead_in_earlier_races()
    {
        using Player anna = await Enter('a'), bert = await Enter('b');
        Rate(anna, bert);
        room.Clock.Ahead = TimeSpan.FromDays(900);
        for (int i = 0; i < 3; i++)
        {
            Race(anna, bert);
            await Tell(anna, i, bert.Id, true);
        }
        room.Clock.Ahead = default;
        Race(anna, bert);
        Assert.Equal(2200, await Tell(anna, 3, bert.Id, true));
    }

    [Fact]
    public async Task A_win_counts_although_the_loser_has_used_up_the_number_of_the_race()
    {
        using Player anna = await Enter('a'), bert = await Enter('b');
        Rate(anna, bert);
        Race(anna, bert);
        await TellAlone(bert, 1, false);
        Assert.Equal(2050, await Tell(anna, 1, bert.Id, true));
        Assert.Equal([2050, 1900], await PointsOf(anna, bert));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public async Task Nobody_has_beaten_who_drove_until_the_time_was_out(bool claimsFirst)
    {
        using Player anna = await Enter('a'), bert = await Enter('b');
        Rate(anna, bert);
        Race(anna, bert);
        if (claimsFirst) await Tell(bert, 1, anna.Id, true);
        Assert.True((await anna.Ask(ResultEvents.Match, new(Game(1), bert.Id, ResultEvents.Nobody))).Success);
        if (!claimsFirst) await Tell(bert, 1, anna.Id, true);
        Assert.Equal([2000, 2000], await PointsOf(anna, bert));
        Assert.Empty((await anna.Ask(ResultEvents.GetLastMatches, new())).oldMatches);
    }

    [Fact]
    public async Task Who_leaves_a_race_has_not_won_it()
    {
        using Player anna = await Enter('a'), bert = await Enter('b');
        Rate(anna, bert);
        room.Server.BeginRace(anna.Id, bert.Id);
        room.Clock.Ahead += TimeSpan.FromSeconds(20);
        Assert.Equal(int.MinValue, await Tell(bert, 1, anna.Id, true));
        room.Server.LeaveRace(bert.Id, anna.Id);
        Assert.Equal((2000, 2050), (await Tell(bert, 1, anna.Id, true), await Tell(anna, 1, bert.Id, true)));
        room.Server.LeaveRace(anna.Id, bert.Id);
        Assert.Equal([2050, 1950], await PointsOf(anna, bert));
    }

    [Fact]
    public async Task Two_who_play_into_each_others_hands_win_little()
    {
        using Player anna = await Enter('a'), bert = await Enter('b');
        Rate(anna, bert);
        // One leaves at once.
        room.Server.BeginRace(anna.Id, bert.Id);
        room.Server.LeaveRace(bert.Id, anna.Id);
        room.Clock.Ahead += TimeSpan.FromMinutes(1);
        await Tell(anna, 1, bert.Id, true);
        Assert.Equal([2000, 2000], await PointsOf(anna, bert));

        // Three wins a day count, then it counts for nobody, whoever claims it.
        room.Clock.Ahead += TimeSpan.FromDays(1) - room.Clock.GetUtcNow().TimeOfDay;
        for (int i = 0; i < 4; i++)
        {
            Race(anna, bert);
            var reply = await anna.Ask(ResultEvents.Match, new(Game(i), bert.Id, anna.Id));
            Assert.Equal(i < 3 ? 0 : ResultEvents.Enough, reply.code);
            await Tell(bert, i, anna.Id, i == 3);
        }
        Assert.Equal([2150, 1850], await PointsOf(anna, bert));
        room.Clock.Ahead += TimeSpan.FromDays(1);
        Race(anna, bert);
        Assert.Equal(2200, await Tell(anna, 9, bert.Id, true));
    }

    [Fact]
    public async Task Twenty_wins_a_day_count_against_the_game_itself()
    {
        using var anna = await Enter('a');
        Rate(anna);
        room.Clock.Ahead += TimeSpan.FromDays(1) - room.Clock.GetUtcNow().TimeOfDay;
        for (int i = 0; i < 22; i++)
        {
            // The allowance knows the true time only.
            if (i % 5 == 0) await room.Restart();
            using var again = await room.Enter('a');
            await TellAlone(again, i, i < 21);
        }
        using var last = await room.Enter('a');
        Assert.Equal([3000], await PointsOf(last));
        room.Clock.Ahead += TimeSpan.FromDays(1);
        Assert.Equal(2950, await TellAlone(last, 30, false));
    }

    [Fact]
    public async Task Who_disputes_with_three_rivals_in_a_week_is_believed_no_more()
    {
        using Player liar = await Enter('a'), bert = await Enter('b'), carl = await Enter('c'), dora = await Enter('d'), emil = await Enter('e');
        Rate(liar, bert, carl, dora, emil);
        room.Clock.Ahead += TimeSpan.FromDays(2);
        foreach (var honest in (Player[])[bert, carl, dora])
        {
            Race(honest, liar);
            await Tell(honest, 1, liar.Id, true);
            await Tell(liar, 1, honest.Id, true);
        }
        Assert.Equal([2000, 2000, 2000, 2000], await PointsOf(liar, bert, carl, dora));

        // Whether he speaks first or last, the others' word counts.
        Race(emil, liar);
        await Tell(liar, 1, emil.Id, true);
        await Tell(emil, 1, liar.Id, true);
        Race(liar, bert);
        await Tell(bert, 1, liar.Id, true);
        await liar.Ask(ResultEvents.Match, new(Game(1), bert.Id, ResultEvents.Nobody));
        Assert.Equal([1900, 2050, 2050], await PointsOf(liar, bert, emil));

        // What he has truly won he has won.
        Race(liar, carl);
        await Tell(liar, 1, carl.Id, true);
        await Tell(carl, 1, liar.Id, false);
        Assert.Equal([1950, 1950], await PointsOf(liar, carl));
    }

    [Fact]
    public async Task Accounts_that_were_made_for_it_make_nobody_a_liar()
    {
        using Player honest = await Enter('a'), thief = await Enter('e');
        Rate(honest, thief);
        room.Clock.Ahead += TimeSpan.FromDays(2);
        foreach (char id in "bcd")
        {
            using var puppet = await Enter(id);
            Race(puppet, honest);
            await Tell(puppet, 1, honest.Id, true);
            await Tell(honest, 1, puppet.Id, true);
        }
        Race(thief, honest);
        await Tell(thief, 1, honest.Id, true);
        await Tell(honest, 1, thief.Id, true);
        Assert.Equal([2000, 2000], await PointsOf(honest, thief));
    }

    [Fact]
    public async Task Nobody_takes_back_a_win_long_after_the_race()
    {
        using Player anna = await Enter('a'), bert = await Enter('b');
        Rate(anna, bert);
        Race(anna, bert);
        await Tell(anna, 1, bert.Id, true);
        room.Clock.Ahead += TimeSpan.FromMinutes(16);
        string race = Assert.Single((await bert.Ask(ResultEvents.GetLastMatches, new())).oldMatches).gameId;
        Assert.False((await bert.Ask(ResultEvents.Match, new(race, anna.Id, bert.Id))).Success);
        Assert.Equal([2050, 1950], await PointsOf(anna, bert));
    }

    [Fact]
    public async Task A_late_report_reaches_the_rival_whom_it_names_also_after_the_server_was_away()
    {
        using (Player anna = await Enter('a'), bert = await Enter('b'), carl = await Enter('c'))
        {
            Rate(anna, bert, carl);
            Race(anna, bert);
            Race(carl, anna);
        }
        await room.Restart();
        using Player again = await room.Enter('a'), first = await room.Enter('b'), second = await room.Enter('c');
        Assert.Equal(2050, await Tell(again, 1, first.Id, true));
        Assert.Equal([2050, 1950, 2000], await PointsOf(again, first, second));
        Assert.Equal(2050, await Tell(second, 2, again.Id, true));
        Assert.Equal([2000, 1950, 2050], await PointsOf(again, first, second));
    }

    [Fact]
    public async Task The_nearest_come_from_both_sides_best_first()
    {
        using var player = await Enter('a');
        List<Player> others = [];
        foreach (var (id, points) in ((char, int)[])[('b', 1500), ('c', 2100), ('d', -1)])
        {
            others.Add(await Enter(id));
            room.Support($"INSERT INTO rating VALUES ('{others[^1].Id}', {points}, 2, 1)");
        }
        room.Support($"INSERT INTO rating VALUES ('{player.Id}', 1700, 2, 1)");
        Assert.Equal([2100, 1700, 1500], (await player.Ask(ResultEvents.GetClosePlayers, new())).players.Select(near => near.rankedScore));
        // Whoever isn't placed yet learns how his races have ended.
        Assert.Equal((-1, 2, 1), (await others[2].Ask(ResultEvents.GetClosePlayers, new())).players.Find(near => near.playerId == others[2].Id) is { } own ? (own.rankedScore, own.winCount, own.loseCount) : default);
        others.ForEach(other => other.Dispose());
    }
}
