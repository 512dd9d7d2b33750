using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Tests;

public sealed class WeekTests : IAsyncLifetime
{
    readonly ServerRoom room = new();

    public Task InitializeAsync() => Task.CompletedTask;
    public async Task DisposeAsync() => await room.DisposeAsync();

    int Now => int.Parse(room.Ask("SELECT (unixepoch() / 86400 + 3) / 7")!);

    string Prizes(int week, bool clan = false) => room.Ask($"""
        SELECT group_concat(idnumber || ' ' || type || ' ' || value || ' ' || ranking, ', ') FROM
            (SELECT * FROM prize WHERE week = {week} AND is_clan = {clan} ORDER BY ranking, idnumber)
        """) ?? "";

    void Play(int week, params (string Player, int Points)[] earned) => room.Support(string.Concat(earned.Select(each => $"""
        INSERT OR IGNORE INTO account (idnumber, user_id, platform_id, username, created) VALUES ('{each.Player}', '{each.Player}', '{each.Player}', '{each.Player}', 0);
        INSERT OR IGNORE INTO profile (idnumber) VALUES ('{each.Player}');
        INSERT INTO weekly (week, idnumber, points) VALUES ({week}, '{each.Player}', {each.Points});
        """)));

    [Fact]
    public async Task A_week_that_ended_while_nobody_played_is_ended_once_and_its_prize_waits_for_a_save()
    {
        using var anna = await room.Enter('a', "Anna");
        await anna.Save(1);
        int week = Now;
        Play(week, (anna.Id, 900), ("2", 0), ("3", 10));
        Play(week + 1, (anna.Id, 5));
        Assert.Null((await anna.GetUser()).gift);
        room.Clock.Ahead = TimeSpan.FromDays(21);
        Assert.Equal(("Money", "10000", 1, week), (await anna.GetUser()).gift is { } first ? (first.type, first.value, first.ranking, first.week) : default);
        Assert.Equal("3 Money 10000 2", Prizes(week).Split(", ")[1]);

        Assert.True((await anna.Ask(BoardEvents.ClaimReward, new(week))).Success);
        // The answer got lost, or the game was killed: it is still his.
        Assert.Equal(week, (await anna.GetUser()).gift!.week);
        await anna.Save(2, $$"""{"StoredCustomParams":["prize {{week}}","prize x","clan prize {{week + 1}}"]}""");
        Assert.Equal(week + 1, (await anna.GetUser()).gift!.week);
        Assert.False((await anna.Ask(BoardEvents.ClaimReward, new(week))).Success);
    }

    [Fact]
    public async Task A_week_ends_though_the_clock_was_years_ahead_before()
    {
        using var anna = await room.Enter('a', "Anna");
        await anna.Save(1);
        int week = Now;
        room.Clock.Ahead = TimeSpan.FromDays(900);
        await anna.GetUser();
        room.Clock.Ahead = default;
        await anna.GetUser();
        Play(week, (anna.Id, 900));
        room.Clock.Ahead = TimeSpan.FromDays(7);
        Assert.Equal(week, (await anna.GetUser()).gift?.week);
    }

    [Fact]
    public async Task The_best_wins_the_car_of_the_week_and_equal_points_are_the_same_place()
    {
        int week = Now;
        Play(week, [.. Enumerable.Range(1, 105).Select(i => ($"{i:000}", i is 4 or 5 ? 5000 : 10_000 - i))]);
        Play(week, ("200", 9999 + 1));
        room.Clock.Ahead = TimeSpan.FromDays(7);
        using var anna = await room.Enter('a', "Anna");
        var board = await anna.Ask(BoardEvents.Leaderboard, null);
        Assert.Equal((100, "200", 1, "Car", Weeks.CarOf(week)), board.last_week[0] is var best
            ? (board.last_week.Count, best.username, best.ranking, best.prize.type, best.prize.value) : default);
        Assert.Equal([("Gold", "1000"), ("Gold", "500"), ("Gold", "250")], board.last_week.Skip(1).Take(3).Select(winner => (winner.prize.type, winner.prize.value)));
        Assert.Equal(("Money", "25000"), board.last_week[^1].prize is var last ? (last.type, last.value) : default);
        // Both are the 105th.
        Assert.Equal("0", room.Ask("SELECT count(*) FROM prize WHERE idnumber IN ('004', '005')"));
        Assert.Empty(board.leaderboard);
    }

    [Fact]
    public async Task Members_win_for_what_they_did_for_the_clan_that_they_are_still_in()
    {
        int week = Now;
        Play(week, ("1", 1), ("2", 1), ("3", 1), ("4", 1), ("5", 1));
        room.Support($"""
            INSERT INTO clan (id, name) VALUES (1, 'a'), (2, 'b'), (3, 'c');
            INSERT INTO member (idnumber, clan) VALUES ('1', 1), ('2', 1), ('3', 2), ('4', 3), ('5', 3);
            INSERT INTO clan_weekly (week, clan, idnumber, points) VALUES ({week}, 1, '1', 50), ({week}, 1, '3', 50), ({week}, 2, '3', 70), ({week}, 3, '4', 60);
            """);
        room.Clock.Ahead = TimeSpan.FromDays(7);
        using var anna = await room.Enter('a', "Anna");
        Assert.All((await anna.Ask(ClanEvents.GetLeaderboard, new())).clans, clan => Assert.Equal(0, clan.weeklyXp));
        Assert.Equal("1 Gold 500 1, 3 Gold 300 2, 4 Gold 200 3", Prizes(week, clan: true));
    }

    [Fact]
    public void Every_car_of_the_week_is_one_that_players_buy() => Assert.All(Weeks.Cars, car =>
    {
        int number = GameConfigs.GetCarID(car);
        Assert.True(number >= 0 && GameConfigs.CarPrices[number] + GameConfigs.CarPearlPrices[number] > 0 && !GameConfigs.InAppPackCars.Contains(car), car);
    });

    [Fact]
    public async Task Reports_name_a_player_that_exists_and_end_for_today_at_twenty()
    {
        using var anna = await room.Enter('a', "Anna");
        using var bert = await room.Enter('b', "Bert");
        Task<SendChatReportResponse> Report(string id) => anna.Ask(BoardEvents.ReportPlayer, new(id, "Somebody else", "", "cheating", ""));
        Assert.False((await Report("nobody")).Success);
        for (int i = 0; i < 20; i++) Assert.NotEqual("", (await Report(bert.Id)).reportId);
        Assert.False((await Report(bert.Id)).Success);
        Assert.Equal("Bert", room.Ask("SELECT username FROM report LIMIT 1"));
        room.Clock.Ahead = TimeSpan.FromDays(1.1);
        Assert.True((await Report(bert.Id)).Success);
    }
}
