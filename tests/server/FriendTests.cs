using Quarv.Wire;

namespace Quarv.Tests;

public sealed class FriendTests : IAsyncLifetime
{
    readonly ServerRoom room = new();
    Player anna = null!, bert = null!, carl = null!;

    public async Task InitializeAsync()
    {
        (anna, bert, carl) = (await room.Enter('a', "Anna"), await room.Enter('b', "Bert"), await room.Enter('c', "Carl"));
        foreach (var player in new[] { anna, bert, carl })
            await player.Save(1, """{"Xp":300,"CurrentIcon":"4","Cars":["308","golf"],"MostUsedCar":{"308":2,"golf":5},"PlayerBadgeData":{"Farmer":1}}""");
        bert.Listen(Pushes.FriendRequest).Listen(Pushes.FriendRemoved).Listen(Pushes.FreeRoom).Listen(Pushes.OnlineFriends);
        anna.Listen(Pushes.FriendReply).Listen(Pushes.FriendRemoved).Listen(Pushes.OnlineFriends).Listen(Pushes.HealthPing);
    }

    public async Task DisposeAsync()
    {
        foreach (var player in new[] { anna, bert, carl }) player.Dispose();
        await room.DisposeAsync();
    }

    void Befriend()
    {
        anna.Tell(FriendEvents.Request, new() { idnumber = "-1", username = "bert", Xp = 1_000_000 });
        var card = bert.Next(Pushes.FriendRequest).data;
        Assert.Equal((anna.Id, "Anna", 300, "4"), (card.idnumber, card.username, card.Xp, card.icon));
        bert.Tell(FriendEvents.Reply, new(true, anna.Id, "Anna"));
        Assert.Equal(("Bert", true), anna.Next(Pushes.FriendReply) is var reply ? (reply.username, reply.reply) : default);
    }

    [Fact]
    public async Task Friends_are_made_by_both_and_unmade_by_one()
    {
        bert.Tell(FriendEvents.Reply, new(true, anna.Id, "Anna")); // Nobody asked.
        await bert.GetUser();
        anna.Tell(FriendEvents.Request, new() { idnumber = bert.Id });
        bert.Next(Pushes.FriendRequest);
        Assert.Empty((await anna.Ask(FriendEvents.GetFriends, new(anna.Id))).friendInfos);
        Assert.Equal("Anna", Assert.Single((await bert.GetUser()).friendInfos).username);
        bert.Tell(FriendEvents.Reply, new(false, anna.Id, "Anna"));
        Assert.False(anna.Next(Pushes.FriendReply).reply);
        Befriend();
        Assert.Equal("Bert", Assert.Single((await anna.Ask(FriendEvents.GetFriends, new(bert.Id))).friendInfos).username);
        Assert.Empty((await bert.Ask(FriendEvents.GetRequests, new())).senderInfos);

        bert.Tell(FriendEvents.Remove, new(anna.Id, "Anna"));
        Assert.Equal(("Bert", bert.Id), anna.Next(Pushes.FriendRemoved) is var gone ? (gone.username, gone.Idnumber) : default);
        Assert.Equal("Anna", bert.Next(Pushes.FriendRemoved).username);
        Assert.Empty((await anna.Ask(FriendEvents.GetFriends, new())).friendInfos);
    }

    [Fact]
    public async Task Two_who_ask_each_other_are_friends_and_neither_is_asked_again()
    {
        bert.Listen(Pushes.FriendReply);
        anna.Tell(FriendEvents.Request, new() { idnumber = bert.Id });
        bert.Next(Pushes.FriendRequest);
        bert.Tell(FriendEvents.Request, new() { idnumber = anna.Id });
        Assert.Equal(("Bert", bert.Id, true), anna.Next(Pushes.FriendReply) is var asked ? (asked.username, asked.idnumber, asked.reply) : default);
        Assert.Equal(("Anna", anna.Id, true), bert.Next(Pushes.FriendReply) is var answered ? (answered.username, answered.idnumber, answered.reply) : default);
        foreach (var player in new[] { anna, bert })
        {
            Assert.Single((await player.Ask(FriendEvents.GetFriends, new())).friendInfos);
            Assert.Empty((await player.Ask(FriendEvents.GetRequests, new())).senderInfos);
        }
    }

    [Fact]
    public void Both_hear_whose_list_of_friends_is_full()
    {
        room.Support("PRAGMA foreign_keys = OFF;" + string.Concat(Enumerable.Range(0, 100).Select(i => $"INSERT INTO friend (a, b) VALUES ('{anna.Id}', 'x{i}');")));
        bert.Listen(Pushes.FriendReply);
        anna.Tell(FriendEvents.Request, new() { idnumber = bert.Id });
        bert.Next(Pushes.FriendRequest);
        bert.Tell(FriendEvents.Reply, new(true, anna.Id, "Anna"));
        Assert.Equal((false, anna.Id, bert.Id), anna.Next(Pushes.FriendReply) is var asked ? (asked.reply, asked.friend_list_full_id, asked.idnumber) : default);
        Assert.Equal((false, anna.Id, anna.Id), bert.Next(Pushes.FriendReply) is var answered ? (answered.reply, answered.friend_list_full_id, answered.idnumber) : default);
    }

    [Fact]
    public async Task Friends_see_where_one_is_until_his_game_is_silent()
    {
        Befriend();
        await bert.Ask(AccountEvents.RedisExpire,
            new(10, new() { state = PlayerState.OnlineGameplay, username = "Faker", roomInfo = new() { roomName = "<r>" } }));
        var seen = anna.Next(Pushes.OnlineFriends).onlineFriends[bert.Id];
        Assert.Equal((PlayerState.OnlineGameplay, "Bert", "r"), (seen.state!.Value, seen.username, seen.roomInfo!.roomName));
        Assert.Empty((await carl.Ask(FriendEvents.Online, new())).onlineFriends);
        Assert.Single((await anna.Ask(FriendEvents.Online, new())).onlineFriends);

        await anna.Ask(AccountEvents.RedisExpire, new(10, null));
        room.Clock.Ahead = TimeSpan.FromSeconds(12);
        anna.Next(Pushes.HealthPing);
        anna.Tell(SessionEvents.HealthPong, new());
        await anna.GetUser(probe: true);
        room.Clock.Ahead = TimeSpan.FromSeconds(20);
        Assert.Empty(anna.Next(Pushes.OnlineFriends).onlineFriends);
        Assert.Contains(anna.Id, (await bert.Ask(FriendEvents.Online, new())).onlineFriends.Keys);
    }

    [Fact]
    public async Task Invitations_carry_the_true_sender()
    {
        Befriend();
        anna.Tell(FriendEvents.FreeRoom, new(new("room 1", "Bert", bert.Id, "9", 5, true) { region = "eu" }));
        var invitation = bert.Next(Pushes.FreeRoom).data;
        Assert.Equal(("Anna", anna.Id, "room 1", "eu", 300),
            (invitation.username, invitation.idnumber, invitation.room, invitation.region, invitation.Xp));

        string code = (await anna.Ask(FriendEvents.NewInviteCode, new())).inviteCode;
        Assert.Equal(code, (await anna.Ask(FriendEvents.NewInviteCode, new())).inviteCode);
        async Task<bool> Redeem(Player player) => (await player.Ask(FriendEvents.ConfirmInvite, new(code))).Success;
        Assert.Equal((false, true, false), (await Redeem(anna), await Redeem(bert), await Redeem(bert)));
        // His save says what it likes.
        Assert.Equal(0, (await anna.GetUser()).inviteCompleteFriendCount);
        await bert.Earn(50);
        Assert.Equal(1, (await anna.GetUser()).inviteCompleteFriendCount);
        Assert.True((await bert.GetUser()).inviteRedeemed);
    }

    [Fact]
    public async Task Players_are_found_by_part_of_the_name_and_by_nothing_else()
    {
        async Task<int> Found(string text) => (await anna.Ask(FriendEvents.SearchPlayer, new(text))).searchDt.Count;
        Assert.Equal((1, 0, 0, 0), (await Found("ER"), await Found("%%"), await Found("' OR 1=1 --"), await Found("Anna")));
        Assert.Equal((1, 1), (await Found(carl.Id), await Found("#" + carl.Id)));
        room.Support($"UPDATE account SET username = '李' WHERE idnumber = '{carl.Id}'");
        Assert.Equal((1, 0, 0), (await Found("李"), await Found("e"), await Found("%")));
        var profile = await anna.Ask(FriendEvents.WhoIsThis, new(carl.Id));
        Assert.Equal((2, "4", 300, -1), (profile.carCount, profile.currentIcon, profile.totalXP, profile.rankScore));
        Assert.Equal(("golf", 5), (profile.mostUsedCar.Single().Key, profile.mostUsedCar["golf"]));
        Assert.Equal("Farmer", profile.badges.Single().Key);
        Assert.False((await anna.Ask(FriendEvents.WhoIsThis, new("0"))).Success);
    }
}
