using Quarv.Wire;

namespace Quarv.Tests;

public sealed class ClanTests : IAsyncLifetime
{
    readonly ServerRoom room = new();
    Player anna = null!, bert = null!, carl = null!;
    Clan clan = null!;

    public async Task InitializeAsync()
    {
        (anna, bert, carl) = (await room.Enter('a', "Anna"), await room.Enter('b', "Bert"), await room.Enter('c', "Carl"));
        foreach (var player in new[] { anna, bert, carl }) await player.Save(1);
        clan = (await anna.Ask(ClanEvents.Create, new("Night Shift"))).clan!;
        anna.Listen(Pushes.NewMemberInClan).Listen(Pushes.ClanMessage).Listen(Pushes.ClanRank);
        bert.Listen(Pushes.ClanApplicationReply).Listen(Pushes.ClanMessage).Listen(Pushes.PinnedMessage).Listen(Pushes.ClanRank)
            .Listen(Pushes.ClanName).Listen(Pushes.MemberLeftClan);
    }

    public async Task DisposeAsync()
    {
        foreach (var player in new[] { anna, bert, carl }) player.Dispose();
        await room.DisposeAsync();
    }

    async Task TakeBertIn()
    {
        Assert.True((await bert.Ask(ClanEvents.Apply, new(clan.clanId))).Success);
        Assert.Equal(bert.Id, Assert.Single((await anna.Ask(ClanEvents.GetApplications, new(clan.clanId))).players).idnumber);
        Assert.Equal((null, 0), await anna.Ask(ClanEvents.ReplyApplication, new(bert.Id, clan.clanId, true)) is var reply
            ? (reply.Desc, reply.code) : default);
        Assert.Equal(clan.clanId, bert.Next(Pushes.ClanApplicationReply).clanId);
        anna.Next(Pushes.NewMemberInClan);
    }

    [Fact]
    public async Task A_clan_is_joined_by_application_and_by_invitation()
    {
        await TakeBertIn();
        Assert.True((await bert.Ask(ClanEvents.Invite, new("999", carl.Id))).Success);
        Assert.Equal("Night Shift", Assert.Single((await carl.Ask(ClanEvents.MyInvites, new())).clans).clanName);
        Assert.True((await carl.Ask(ClanEvents.ReplyInvite, new(clan.clanId, true))).Success);
        var info = await carl.Ask(ClanEvents.GetThis, new(""));
        Assert.Equal((3, 0, "Anna", 2), (info.clan!.playerCount, info.myClanRank, info.clan.players[0].username, info.clan.players[0].rank));
        Assert.Equal(clan.clanId, (await carl.GetUser()).clanId);
        using var dora = await room.Enter('d');
        Assert.Equal((true, 2), await dora.Ask(ClanEvents.Create, new("night shift")) is var second ? (second.Success, second.code) : default);
    }

    [Fact]
    public async Task Whoever_founds_clan_after_clan_does_not_call_somebody_all_the_time()
    {
        carl.Listen(Pushes.ClanInvitation);
        int calls = 0;
        for (int i = 0; i < 20; i++)
        {
            Assert.NotNull((await bert.Ask(ClanEvents.Create, new($"Clan {i}"))).clan);
            Assert.True((await bert.Ask(ClanEvents.Invite, new("", carl.Id))).Success);
            Assert.Single((await carl.Ask(ClanEvents.MyInvites, new())).clans);
            Assert.True((await bert.Ask(ClanEvents.Leave, new())).Success);
            if (!carl.Heard(Pushes.ClanInvitation)) continue;
            carl.Next(Pushes.ClanInvitation);
            calls++;
        }
        Assert.InRange(calls, 1, 15);
    }

    [Fact]
    public async Task Nobodys_rank_changes_all_the_time()
    {
        await TakeBertIn();
        int changes = 0;
        for (int i = 1; i <= 20; i++)
            if ((await anna.Ask(ClanEvents.ChangeRank, new(clan.clanId, bert.Id, i % 2))).Success) changes++;
        Assert.InRange(changes, 2, 15);
    }

    [Theory]
    [InlineData("N\u0456ght Shift"), InlineData("\uFF2Eight Shift"), InlineData("NIGHT SHIF\u03A4"), InlineData("Night Sh\u0131ft")]
    public async Task No_clan_takes_a_name_that_only_looks_like_anothers(string copy)
    {
        Assert.Equal((null, 2), await bert.Ask(ClanEvents.Create, new(copy)) is var founded ? (founded.clan, founded.code) : default);
        Assert.Equal(0, (await bert.Ask(ClanEvents.Create, new("\u041D\u043E\u0447\u044C GT"))).code);
        Assert.Equal((false, 2), await bert.Ask(ClanEvents.ChangeName, new("", copy)) is var renamed ? (renamed.Success, renamed.code) : default);
        // Its own name it may write as it likes.
        Assert.True((await anna.Ask(ClanEvents.ChangeName, new("", copy))).Success);
        Assert.Equal(2, (await carl.Ask(ClanEvents.Create, new("Night Shift"))).code);
    }

    [Fact]
    public async Task Ranks_decide_who_may_do_what()
    {
        await TakeBertIn();
        Assert.False((await bert.Ask(ClanEvents.ChangeName, new(clan.clanId, "Mine"))).Success);
        Assert.False((await bert.Ask(ClanEvents.Kick, new(clan.clanId, anna.Id))).Success);
        Assert.False((await bert.Ask(ClanEvents.ChangeRank, new(clan.clanId, bert.Id, 2))).Success);
        Assert.Equal(Response.Refused, (await anna.Ask(ClanEvents.Leave, new())).Status);
        Assert.True((await anna.Ask(ClanEvents.ChangeName, new(clan.clanId, "Day Shift"))).Success);
        Assert.Equal("Day Shift", bert.Next(Pushes.ClanName).clanName);
        Assert.True((await anna.Ask(ClanEvents.Boost, new(1))).Success);

        Assert.True((await anna.Ask(ClanEvents.ChangeRank, new(clan.clanId, bert.Id, 2))).Success);
        Assert.Equal((2, 1), (bert.Next(Pushes.ClanRank).rank, anna.Next(Pushes.ClanRank).rank));
        Assert.True((await bert.Ask(ClanEvents.Kick, new(clan.clanId, anna.Id))).Success);
        Assert.Equal(anna.Id, bert.Next(Pushes.MemberLeftClan).memberId);
        Assert.True((await bert.Ask(ClanEvents.Leave, new())).Success);
        Assert.Empty((await carl.Ask(ClanEvents.GetRandom, new())).clans);
    }

    [Fact]
    public async Task The_chat_reaches_all_members_and_knows_who_spoke()
    {
        await TakeBertIn();
        string id = Guid.NewGuid().ToString("N");
        Assert.True((await anna.Ask(ClanEvents.SendMessage, new("<3 hello " + new string('o', 300), id))).Success);
        var heard = bert.Next(Pushes.ClanMessage);
        Assert.Equal(("Anna", anna.Id, 2, 200), (heard.playerName, heard.playerId, heard.rank, heard.message.Length));
        anna.Next(Pushes.ClanMessage);
        Assert.False((await carl.Ask(ClanEvents.SendMessage, new("let me in", id))).Success);

        await anna.Ask(ClanEvents.PinMessage, new(new() { messageId = id, message = "forged", playerName = "Bert" }));
        Assert.StartsWith("<3 hello", bert.Next(Pushes.PinnedMessage).message);
        var all = await bert.Ask(ClanEvents.GetMessages, new());
        Assert.Equal((1, "Anna"), (all.clanMessages.Count, all.pinMessage!.playerName));

        room.Support("UPDATE account SET ban_type = 2");
        Assert.False((await anna.Ask(ClanEvents.SendMessage, new("again", Guid.NewGuid().ToString("N")))).Success);
        // All read the texts of a clan, too. Its doors are none.
        async Task<bool> Says(string text, bool open) => (await anna.Ask(ClanEvents.ChangeProperty, new(clan.clanId, text, "Japan", open, true))).Success;
        string motto = (await bert.Ask(ClanEvents.GetThis, new(""))).clan!.clanDescription;
        Assert.Equal((false, false, true), ((await anna.Ask(ClanEvents.ChangeName, new(clan.clanId, "Say it so"))).Success, await Says("again", true), await Says(motto, false)));
        bool[] flood = await Task.WhenAll(Enumerable.Range(0, 10)
            .Select(async _ => (await bert.Ask(ClanEvents.SendMessage, new("spam", Guid.NewGuid().ToString("N")))).Success));
        Assert.DoesNotContain(true, flood);
    }

    [Fact]
    public async Task What_members_earn_counts_for_their_clan_of_the_week()
    {
        await bert.Ask(ResultEvents.Race, new(1));
        await TakeBertIn();
        await bert.Ask(ResultEvents.Race, new(2));
        await anna.Ask(ResultEvents.TimeAttack, new(1));
        Assert.Equal(480, Assert.Single((await carl.Ask(ClanEvents.GetLeaderboard, new())).clans).weeklyXp);
    }

    [Fact]
    public async Task A_quiet_clan_keeps_its_lines_and_its_name_may_get_other_capitals()
    {
        Assert.True((await anna.Ask(ClanEvents.SendMessage, new("the first", Guid.NewGuid().ToString("N")))).Success);
        var other = (await bert.Ask(ClanEvents.Create, new("Loud ones"))).clan!;
        room.Support($"""
            WITH RECURSIVE line (i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM line WHERE i < 6000)
            INSERT INTO clan_message (clan, id, sender, rank, text, time) SELECT {other.clanId}, i, '{bert.Id}', 2, 'loud', 0 FROM line
            """);
        Assert.True((await bert.Ask(ClanEvents.SendMessage, new("and more", Guid.NewGuid().ToString("N")))).Success);
        Assert.True((await anna.Ask(ClanEvents.SendMessage, new("the second", Guid.NewGuid().ToString("N")))).Success);
        Assert.Equal(["the first", "the second"], (await anna.Ask(ClanEvents.GetMessages, new())).clanMessages.Select(said => said.message));
        Assert.Equal("200", room.Ask($"SELECT CAST(count(*) AS TEXT) FROM clan_message WHERE clan = {other.clanId}"));

        Assert.True((await anna.Ask(ClanEvents.ChangeName, new("", "NIGHT shift"))).Success);
        Assert.Equal(2, (await anna.Ask(ClanEvents.ChangeName, new("", "loud ONES"))).code);
    }

    /// <summary>Others who play the game, without a connection.</summary>
    void Settle(int many) => room.Support($"""
        WITH RECURSIVE other (i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM other WHERE i < {many})
        INSERT INTO account (idnumber, user_id, platform_id, username, created) SELECT 'x' || i, 'x' || i, 'x' || i, 'Other ' || i, 0 FROM other
        """);

    [Fact]
    public async Task Invitations_of_one_member_keep_nobody_out_and_go_with_him_or_with_time()
    {
        await TakeBertIn();
        Settle(201);
        for (int i = 1; i <= 200; i++) Assert.True((await bert.Ask(ClanEvents.Invite, new("", $"x{i}"))).Success);
        Assert.False((await bert.Ask(ClanEvents.Invite, new("", "x201"))).Success);
        Assert.True((await carl.Ask(ClanEvents.Apply, new(clan.clanId))).Success);
        Assert.True((await anna.Ask(ClanEvents.Invite, new("", carl.Id))).Success);
        Assert.Equal(carl.Id, Assert.Single((await anna.Ask(ClanEvents.GetApplications, new(clan.clanId))).players).idnumber);

        Assert.True((await anna.Ask(ClanEvents.Kick, new(clan.clanId, bert.Id))).Success);
        Assert.Equal($"{anna.Id}", room.Ask("SELECT group_concat(inviter) FROM clan_request WHERE inviter <> ''"));
        room.Clock.Ahead = TimeSpan.FromDays(15);
        Assert.Empty((await carl.Ask(ClanEvents.MyInvites, new())).clans);
        Assert.False((await carl.Ask(ClanEvents.ReplyInvite, new(clan.clanId, true))).Success);
        Assert.Single((await anna.Ask(ClanEvents.GetApplications, new(clan.clanId))).players);
    }

    [Fact]
    public async Task Two_hundred_strangers_who_apply_keep_no_player_out()
    {
        Settle(201);
        room.Support($"""
            INSERT INTO profile (idnumber, xp) SELECT idnumber, 99000000 FROM account WHERE idnumber LIKE 'x%';
            INSERT INTO clan_request (clan, idnumber, inviter, time) SELECT {clan.clanId}, idnumber, '', 5 FROM account WHERE idnumber LIKE 'x%' AND idnumber <> 'x201'
            """);
        async Task<List<string>> Waiting() => [.. (await anna.Ask(ClanEvents.GetApplications, new(clan.clanId))).players.Select(player => player.idnumber)];
        await bert.Earn(500);
        foreach (var player in (Player[])[bert, carl]) Assert.True((await player.Ask(ClanEvents.Apply, new(clan.clanId))).Success);
        var waiting = await Waiting();
        Assert.Equal((200, true, true), (waiting.Count, waiting.Contains(bert.Id), waiting.Contains(carl.Id)));

        // Who has driven a while stays, however many come after him.
        room.Support("UPDATE clan_request SET time = 4000000000 WHERE idnumber NOT LIKE 'x%'");
        using var dora = await room.Enter('d');
        Assert.True((await dora.Ask(ClanEvents.Apply, new(clan.clanId))).Success);
        waiting = await Waiting();
        Assert.Equal((200, true, true), (waiting.Count, waiting.Contains(bert.Id), waiting.Contains(dora.Id)));
    }

    [Fact]
    public async Task A_plain_member_and_his_guests_bring_three_in_a_day_and_leaders_as_many_as_they_like()
    {
        await TakeBertIn();
        List<Player> guests = [];
        async Task<bool> Bring(Player host, char id)
        {
            guests.Add(await room.Enter(id));
            Assert.True((await host.Ask(ClanEvents.Invite, new("", guests[^1].Id))).Success);
            return (await guests[^1].Ask(ClanEvents.ReplyInvite, new(clan.clanId, true))).Success;
        }
        Assert.Equal((true, true, true), (await Bring(bert, '1'), await Bring(guests[0], '2'), await Bring(guests[1], '3')));
        Assert.Equal((false, false, true), (await Bring(bert, '4'), await Bring(guests[2], '5'), await Bring(anna, '6')));
        // His invitation doesn't stand in the way of another's.
        Assert.True((await anna.Ask(ClanEvents.Invite, new("", guests[3].Id))).Success);
        Assert.True((await guests[3].Ask(ClanEvents.ReplyInvite, new(clan.clanId, true))).Success);
        room.Clock.Ahead = TimeSpan.FromDays(1.1);
        Assert.True((await guests[4].Ask(ClanEvents.ReplyInvite, new(clan.clanId, true))).Success);
        guests.ForEach(guest => guest.Dispose());
    }
}
