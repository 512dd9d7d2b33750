using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Tests;

public sealed class AccountTests : IAsyncLifetime
{
    readonly ServerRoom room = new();

    public Task InitializeAsync() => Task.CompletedTask;
    public async Task DisposeAsync() => await room.DisposeAsync();

    [Fact]
    public async Task A_second_installation_gets_the_cloud_copy_and_the_newer_save_wins()
    {
        using Player home = await room.Enter('a'), travel = await room.Enter('a');
        Assert.Equal(home.Id, travel.Id);
        Assert.Equal("no_user", (await home.GetUser()).Desc);
        Assert.Equal("new_user", (await home.Save(5, """{"Cash":7}""")).Desc);

        var loaded = await travel.GetUser();
        Assert.Equal(("""{"Cash":7}""", 5, true), (loaded.Data, loaded.LastSaveNo, loaded.Success));
        var refused = await travel.Save(4, """{"Cash":1}""");
        Assert.Equal(("found", """{"Cash":7}"""), (refused.Desc, refused.Data));
        Assert.Null((await travel.Save(6)).Desc);

        await room.Restart();
        using Player later = await room.Enter('a'), other = await room.Enter('b');
        Assert.Equal(6, (await later.GetUser()).LastSaveNo);
        Assert.Equal("no_user", (await other.GetUser()).Desc);
    }

    [Theory]
    [InlineData("not a save")]
    [InlineData("[1]")]
    [InlineData("")]
    public async Task What_is_no_save_replaces_none(string data)
    {
        using var player = await room.Enter('a');
        await player.Save(1);
        Assert.False((await player.Save(2, data)).Success);
        Assert.False((await player.Save(2, $$"""{"a":"{{new string('x', 2 << 20)}}"}""")).Success);
        Assert.Equal("{}", (await player.GetUser()).Data);
    }

    [Fact]
    public async Task Quests_are_renewed_once_a_day_and_a_probe_leaves_that_alone()
    {
        using var player = await room.Enter('a');
        await player.Save(1);
        Assert.False((await player.GetUser(probe: true)).isDailyMissionRefreshed);
        Assert.True((await player.GetUser()).isDailyMissionRefreshed);
        Assert.False((await player.GetUser()).isDailyMissionRefreshed);
        room.Clock.Ahead = TimeSpan.FromDays(1);
        Assert.True((await player.GetUser()).isDailyMissionRefreshed);
    }

    [Fact]
    public async Task A_code_pays_each_account_once_until_it_ends()
    {
        using Player anna = await room.Enter('a'), bert = await room.Enter('b'), carl = await room.Enter('c');
        foreach (var player in (Player[])[anna, bert, carl]) await player.Save(1);
        room.Support($"""
            INSERT INTO promotion_code (code, cash, cars, times) VALUES ('Summer-26', 500, '["golf"]', 2);
            INSERT INTO promotion_code (code, cash, until) VALUES ('OVER', 500, {room.Clock.GetUtcNow().ToUnixTimeSeconds() - 1});
            """);
        async Task<int> Redeem(Player player, string code) => (await player.Ask(AccountEvents.RedeemCode, new(code))).code;
        var first = await anna.Ask(AccountEvents.RedeemCode, new(" summer-26 "));
        Assert.Equal((1, 500, "golf"), (first.code, first.dataToRestore!.cash, first.dataToRestore.cars[0]));
        Assert.Equal((0, 1, -1, -1, -1), (await Redeem(anna, "SUMMER-26"), await Redeem(bert, "Summer-26"), await Redeem(carl, "Summer-26"), await Redeem(anna, "over"), await Redeem(anna, "' OR 1=1")));
        // The answer may have been lost: the gift comes with the account.
        Assert.Equal(first.dataToRestore.id, (await anna.GetUser()).dataToRestore!.id);
        await Redeem(anna, "guess");
        Assert.Equal("too many tries", (await anna.Ask(AccountEvents.RedeemCode, new("another guess"))).Desc);
    }

    [Fact]
    public async Task Support_gives_back_bans_and_resets()
    {
        using var player = await room.Enter('a');
        await player.Save(1, """{"Cash":7}""");
        room.Support($"INSERT INTO \"grant\" (idnumber, cars, cash) VALUES ('{player.Id}', '[\"f488\"]', 100)");
        var grant = (await player.GetUser()).dataToRestore!;
        Assert.Equal(("f488", 100), (grant.cars[0], grant.cash));
        // It is offered until the game has it.
        Assert.Equal(grant.id, (await player.GetUser()).dataToRestore!.id);
        Assert.False((await player.Ask(AccountEvents.DataRestore, new(grant.id + 1))).Success);
        Assert.True((await player.Ask(AccountEvents.DataRestore, new(grant.id))).Success);
        Assert.Equal(grant.id, (await player.GetUser()).dataToRestore!.id);
        await player.Save(2, $$"""{"Cash":7,"RestoredGifts":["x",{{grant.id}}]}""");
        Assert.False((await player.Ask(AccountEvents.DataRestore, new(grant.id))).Success);
        Assert.Null((await player.GetUser()).dataToRestore);

        room.Support("UPDATE account SET banned = 1");
        var banned = await player.GetUser();
        Assert.Equal((2, "banned", false), (banned.code, banned.Desc, banned.Success));
        Assert.False((await player.Save(9)).Success);
        Assert.Equal((false, 2), await player.Ask(ResultEvents.GetClosePlayers, new()) is var refused ? (refused.Success, refused.code) : default);
        Assert.False((await player.Ask(AccountEvents.ResetDatabase, new("{}", ""))).Success);
        room.Support("UPDATE account SET banned = 0");
        Assert.StartsWith("""{"Cash":7""", (await player.GetUser()).Data);

        room.Support("UPDATE account SET must_reset = 1");
        Assert.Equal((9, "RESET USER"), ((await player.GetUser()).code, (await player.GetUser()).Desc));
        Assert.True((await player.Ask(AccountEvents.ResetDatabase, new("{}", ""))).Success);
        Assert.Equal(("no_user", 3), (await player.GetUser()) is var begun ? (begun.Desc, begun.LastSaveNo) : default);
    }

    /// <summary>Numbers alone would let whoever saved more often win.</summary>
    [Theory]
    [InlineData("""{"desk":5}""", """{"desk":5,"laptop":9}""", true)]
    [InlineData("""{"desk":5}""", """{"desk":4,"laptop":9}""", false)]
    [InlineData("""{"desk":5,"laptop":2}""", """{"laptop":2}""", false)]
    [InlineData("""{"":3,"desk":4}""", """{"desk":3,"laptop":9}""", false)]
    [InlineData("""{"desk":5}""", "{}", true)]
    [InlineData("{}", """{"laptop":9}""", true)]
    public async Task A_machine_replaces_only_what_it_has_seen(string there, string sent, bool isTaken)
    {
        using var player = await room.Enter('a');
        Task<Response> Send(string device, int number, string trail) =>
            player.Ask(AccountEvents.SetUser, new($$"""{"Cash":1,"Trail":{{trail}}}""") { LocalKayitVersiyon = number, DeviceId = device });
        await Send("desk", 5, there);
        var reply = await Send("laptop", 9, sent);
        Assert.Equal(isTaken ? (null, 9) : ("found", 5), (reply.Desc, reply.LastSaveNo));
        Assert.Contains(isTaken ? sent : there, (await player.GetUser()).Data);
    }

    [Fact]
    public async Task What_another_installation_replaces_is_kept()
    {
        using var player = await room.Enter('a');
        foreach (var (device, cash) in new[] { ("desk", 1), ("desk", 2), ("laptop", 3), ("laptop", 4) })
            await player.Ask(AccountEvents.SetUser, new($$"""{"Cash":{{cash}}}""") { LocalKayitVersiyon = 5, DeviceId = device });
        Assert.Equal("""1 {"Cash":2}""", room.Ask("SELECT count(*) || ' ' || max(data) FROM backup"));
    }

    /// <summary>The sixth of September 2030 is a Friday.</summary>
    [Theory]
    [InlineData(6, 11, "0", 6, 12)]
    [InlineData(6, 13, "1", 9, 0)]
    [InlineData(8, 23, "1", 9, 0)]
    [InlineData(9, 1, "0", 13, 12)]
    public async Task The_event_lasts_from_Friday_noon_to_Monday(int day, int hour, string status, int untilDay, int untilHour)
    {
        room.Clock.Ahead = new DateTime(2030, 9, day, hour, 0, 0, DateTimeKind.Utc) - DateTime.UtcNow;
        using var player = await room.Enter('a');
        await player.Save(1, "{}");
        var infos = (await player.GetUser()).infos!;
        Assert.Equal((status, new DateTime(2030, 9, untilDay, untilHour, 0, 0)), (infos["event_status"], DateTimeOffset.Parse(infos["event_time"]).UtcDateTime));
    }

    [Theory]
    [InlineData(10, 23, "0", "0")]
    [InlineData(10, 24, "1", "2")]
    [InlineData(11, 2, "1", "2")]
    [InlineData(11, 3, "0", "0")]
    public async Task Halloween_comes_by_the_date_unless_the_settings_say_no(int month, int day, string status, string menu)
    {
        room.Clock.Ahead = new DateTime(2030, month, day, 12, 0, 0, DateTimeKind.Utc) - DateTime.UtcNow;
        using var player = await room.Enter('a');
        await player.Save(1, "{}");
        var infos = (await player.GetUser()).infos!;
        Assert.Equal((status, menu), (infos["HalloweenStatus"], infos["multi_menu_system_type"]));
        room.Support("INSERT INTO setting VALUES ('HalloweenStatus', '0')");
        Assert.Equal("0", (await player.GetUser()).infos!["HalloweenStatus"]);
    }

    [Fact]
    public async Task The_record_carries_what_was_claimed_and_the_settings()
    {
        using var player = await room.Enter('a');
        await player.Save(1, """{"SocialRewards":["page"]}""");
        player.Tell(AccountEvents.UpdateMissions, new(["one", "two"]));
        player.Tell(AccountEvents.ResetMissions, new(["three"]));
        await player.Ask(AccountEvents.UpdateRedeemedRewards, new(["1.2.0"]));
        room.Support("INSERT INTO setting VALUES ('OTD', '0')");
        var record = await player.GetUser();
        Assert.Equal(["three"], record.completedMissionKeys!);
        Assert.Equal(["1.2.0"], record.updateRewardRedeemedVersions!);
        Assert.Equal(["page"], record.social_rewards);
        Assert.Contains("event_time", record.infos!.Keys);
        Assert.Equal(("0", "1"), (record.infos["OTD"], record.infos["OBR"]));
        Assert.Equal(-1, record.rankedPoints);
    }

    [Fact]
    public async Task Names_are_plain_short_and_taken_once()
    {
        using Player anna = await room.Enter('a', "Anna"), second = await room.Enter('b', "anna"), tagged = await room.Enter('c', "<b>Carl\n</b>");
        foreach (var player in new[] { anna, second, tagged }) await player.Save(1);
        Assert.Equal("Anna", (await anna.GetUser()).username);
        Assert.Equal("Player" + second.Id, (await second.GetUser()).username);
        Assert.Equal("bCarl /b", (await tagged.GetUser()).username);

        async Task<(bool, int)> Rename(string name) => await second.Ask(AccountEvents.ChangeUsername, new(name)) is var reply
            ? (reply.Success, reply.code) : default;
        Assert.Equal((true, 2), await Rename("ANNA"));
        Assert.Equal((false, 1), await Rename("sixteen letters!"));
        Assert.Equal((false, 2), await Rename(" <> "));
        // Full-width, Greek, Cyrillic, with letters that have no picture or another one's, or nothing to see.
        foreach (string copy in (string[])["\uFF21nna", "\u0391\u039D\u039D\u0391", "Anna\u0307", "bCarI /b", "Anna\uFE0F", "\u3164Anna", "A\u034Fnna"]) Assert.Equal((true, 2), await Rename(copy));
        foreach (string odd in (string[])["\u0410nna", "\u3164\u3164"]) Assert.Equal((false, 2), await Rename(odd));
        Assert.Equal((true, 0), await Rename("\u041C\u0438\u0440\u0430"));
        Assert.Equal((true, 0), await Rename("Berta"));
        Assert.Equal("Berta", (await second.GetUser()).username);
    }

    [Fact]
    public async Task Only_games_with_the_key_and_an_account_enter()
    {
        await Assert.ThrowsAnyAsync<Exception>(() => Player.Enter(room.Server.Port, new('a', 32), key: "6543210987654321"));
        await Assert.ThrowsAsync<Refusal>(() => Player.Enter(room.Server.Port, "short"));
    }

    [Fact]
    public async Task A_session_that_ran_out_asks_for_a_new_greeting()
    {
        using var player = await room.Enter('a');
        player.Listen(Pushes.VerifyNewToken).Listen(Pushes.SessionDeleted);
        player.Tell(SessionEvents.DeleteSession, null);
        player.Next(Pushes.SessionDeleted);
        Assert.Equal(Response.SessionOver, (await player.GetUser()).Status);
        player.Tell(SessionEvents.NewToken, null);
        Assert.NotEmpty(player.Next(Pushes.VerifyNewToken).jwt);
    }
}
