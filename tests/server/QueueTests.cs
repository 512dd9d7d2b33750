using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>The queue for players: who meets whom, and when a match begins.</summary>
public sealed class QueueTests : IAsyncLifetime
{
    readonly ServerRoom room = new();
    readonly List<Player> all = [];

    public async Task InitializeAsync()
    {
        foreach (string name in new[] { "Anna", "Bert", "Carl", "Dora", "Emil" })
            all.Add((await room.Enter(char.ToLowerInvariant(name[0]), name)).Listen(Pushes.InitiateGame).Listen(Pushes.RoomMessage).Listen(Pushes.ObrInvitation).Listen(Pushes.ObrInvitationReply));
        foreach (var player in all) await player.Save(1, """{"CurrentIcon":"4"}""");
    }

    public async Task DisposeAsync()
    {
        foreach (var player in all) player.Dispose();
        await room.DisposeAsync();
    }

    async Task<GenericRoomResponse.Room> Find(int who, string type, bool needsTwo = false, string version = "1") =>
        (await all[who].Ask(QueueEvents.FindRoom, new(type, -1, needsTwo) { region = "eu", roomnetVersion = version, roomnetID = "Faker" })).room!;

    GenericRoomResponse.Room Match(int who) => all[who].Next(Pushes.InitiateGame).room!;

    static string Names(GenericRoomResponse.Room room) => string.Join(' ', room.players.Select(player => player.username + (player.team > 0 ? $"{player.team}" : "") + (player.isMaster ? "!" : "")));

    [Fact]
    public async Task A_full_match_begins_for_all_with_the_same_list()
    {
        await Find(4, "OTD", version: "2");
        Assert.False((await all[0].Ask(QueueEvents.FindRoom, new("QUIZ", -1, false))).Success);
        int first = (await Find(0, "OTD")).name;
        Assert.Equal(first, (await Find(1, "OTD")).name);
        // A new entry takes the place of the old one.
        var again = await Find(1, "OTD");
        Assert.Equal((first, "Anna! Bert", "Anna", "4"), (again.name, Names(again), again.players[0].roomnetId, again.players[0].icon));
        await all[0].Ask(QueueEvents.LeaveRoom, new("OTD", -1, false));
        await Find(2, "OTD");
        await Find(3, "OTD");
        Assert.Equal("Bert! Carl Dora", Names((await all[1].Ask(QueueEvents.Heartbeat, new("OTD", first, false))).room!));
        await Find(0, "OTD");
        var told = Enumerable.Range(0, 4).Select(Match).ToList();
        Assert.Equal("Bert! Carl Dora Anna", Assert.Single(told.Select(Names).Distinct()));
        Assert.Equal((Response.Refused, 1), await all[1].Ask(QueueEvents.Heartbeat, new("OTD", first, false)) is var gone ? (gone.Status, gone.code) : default);
        Assert.False(all[4].Heard(Pushes.InitiateGame));
    }

    /// <summary>Each digit is a player, those in brackets are friends.</summary>
    [Theory]
    [InlineData("OBR", "0", 40, ""), InlineData("OBR", "012", 20, ""), InlineData("OBR", "012", 31, "Anna! Bert Carl")]
    [InlineData("OBR_2V2", "01", 31, "Anna1! Bert2"), InlineData("OBR_2V2", "012", 31, "Anna1! Bert2"), InlineData("OBR_2V2", "(01)2", 31, "")]
    [InlineData("OBR_2V2", "2(01)3", 0, "Bert1! Anna1 Carl2 Dora2")]
    public async Task After_a_while_it_begins_with_those_who_are_there(string type, string who, int seconds, string match)
    {
        for (int i = 0; i < who.Length; i++)
            if (who[i] == '(')
            {
                await Pair(who[++i] - '0', who[++i] - '0');
                await all[who[i++] - '0'].Ask(QueueEvents.UnlockRoom, new(type, -1, false));
            }
            else await Find(who[i] - '0', type);
        for (int passed = 0; passed < seconds; passed += 5)
        {
            room.Clock.Ahead = TimeSpan.FromSeconds(Math.Min(seconds, passed + 5));
            foreach (char digit in who.Where(char.IsDigit)) await all[digit - '0'].Ask(QueueEvents.Heartbeat, new(type, -1, false));
        }
        if (match != "") Assert.Equal(match, Names(Match(0)));
        else
        {
            await Task.Delay(700);
            Assert.False(all[0].Heard(Pushes.InitiateGame));
        }
    }

    [Fact]
    public async Task Two_wait_for_others_unless_two_are_enough()
    {
        await Find(0, "OBR");
        for (int passed = 5; passed <= 40; passed += 5)
        {
            room.Clock.Ahead = TimeSpan.FromSeconds(passed);
            await all[0].Ask(QueueEvents.Heartbeat, new("OBR", -1, false));
        }
        await Find(1, "OBR");
        await Task.Delay(700);
        Assert.False(all[0].Heard(Pushes.InitiateGame));
        await Find(1, "OBR", needsTwo: true);
        Assert.Equal("Anna! Bert", Names(Match(0)));
    }

    [Fact]
    public async Task Who_lets_a_match_wait_for_him_meets_nobody_for_a_minute()
    {
        int waited = (await Find(0, "ParkingRace")).name;
        await Find(1, "ParkingRace");
        var match = Match(0);
        // Nobody who has waited there knows the name of the room in which they meet.
        Assert.NotInRange(match.name, waited, waited + 1000);
        room.Server.Came(all[1].Id, $"{Match(1).name}");

        room.Clock.Ahead = TimeSpan.FromSeconds(21);
        await Find(0, "ParkingRace");
        Assert.Equal("Carl!", Names(await Find(2, "ParkingRace")));
        await Find(1, "ParkingRace");
        Assert.Equal("Carl! Bert", Names(Match(2)));
        Match(1);
        Assert.False(all[0].Heard(Pushes.InitiateGame));

        room.Clock.Ahead = TimeSpan.FromSeconds(61);
        await Find(0, "ParkingRace");
        await Find(3, "ParkingRace");
        Assert.Equal("Anna! Dora", Names(Match(3)));
    }

    [Theory]
    [InlineData(4, "Anna! Bert"), InlineData(12, "Bert! Carl")]
    public async Task Who_have_ended_a_short_match_together_meet_again_at_once(int seconds, string next)
    {
        await Find(0, "ParkingRace");
        await Find(1, "ParkingRace");
        string match = $"{Match(0).name}";
        Match(1);
        foreach (int who in (int[])[0, 1]) room.Server.Came(all[who].Id, match);
        room.Server.Went(all[0].Id, match);
        room.Clock.Ahead = TimeSpan.FromSeconds(seconds);
        room.Server.Went(all[1].Id, match);
        foreach (int who in (int[])[0, 1, 2]) await Find(who, "ParkingRace");
        Assert.Equal(next, Names(Match(1)));
    }

    [Fact]
    public async Task A_team_of_friends_is_one_again_after_its_match()
    {
        await Pair(0, 1);
        await all[0].Ask(QueueEvents.UnlockRoom, new("OBR_2V2", -1, false));
        await Find(2, "OBR_2V2");
        await Find(3, "OBR_2V2");
        int match = Match(0).name;
        room.Clock.Ahead = TimeSpan.FromSeconds(200);
        Task<GenericRoomResponse> Return(int who) => all[who].Ask(QueueEvents.JoinFriendsRoom, new("OBR_2V2", match, false) { region = "eu", roomnetVersion = "1" });
        Assert.False((await Return(2)).Success);
        Assert.Equal("Bert1", Names((await Return(1)).room!));
        Assert.Equal("Bert1 Anna1", Names((await Return(0)).room!));
    }

    async Task<int> Pair(int asks, int comes)
    {
        var (host, guest) = (all[asks], all[comes]);
        room.Support($"INSERT OR IGNORE INTO friend (a, b) VALUES ('{host.Id}', '{guest.Id}'), ('{guest.Id}', '{host.Id}')");
        host.Tell(QueueEvents.Invite, new(guest.Id));
        Assert.Equal(("eu", host.Id), guest.Next(Pushes.ObrInvitation) is var asked ? (asked.region, asked.sender.idnumber) : default);
        var opened = await guest.Ask(QueueEvents.ReplyInvite, new(true, host.Id, "") { region = "eu", roomnetVersion = "1" });
        var answer = host.Next(Pushes.ObrInvitationReply);
        Assert.Equal((true, guest.Id, opened.room!.name), (answer.reply, answer.friendId, answer.room!.name));
        Assert.False((await all[4].Ask(QueueEvents.JoinFriendsRoom, new("OBR_2V2", answer.room.name, false))).Success);
        Assert.Equal(2, (await host.Ask(QueueEvents.JoinFriendsRoom, new("OBR_2V2", answer.room.name, false))).room!.players.Count(player => player.team == 1));
        return answer.room.name;
    }

    [Fact]
    public async Task Friends_talk_in_their_room_until_one_is_silent()
    {
        Assert.False((await all[1].Ask(QueueEvents.ReplyInvite, new(true, all[0].Id, ""))).Success);
        int number = await Pair(0, 1);
        await Find(2, "OBR_2V2");
        Assert.Equal(2, (await all[0].Ask(QueueEvents.Heartbeat, new("OBR_2V2", number, false))).room!.players.Count);
        all[0].Tell(QueueEvents.SendMessage, new(number, " <b>Ready?</b> ", new('a', 32)));
        Assert.Equal(("<b>Ready?</b>", "Anna"), all[1].Next(Pushes.RoomMessage) is var heard ? (heard.message, heard.senderUsername) : default);
        all[0].Next(Pushes.RoomMessage);
        room.Support($"UPDATE account SET ban_type = 1 WHERE idnumber = '{all[0].Id}'");
        all[0].Tell(QueueEvents.SendMessage, new(number, "Muted", new('b', 32)));
        room.Clock.Ahead = TimeSpan.FromSeconds(6);
        await all[1].Ask(QueueEvents.Heartbeat, new("OBR_2V2", number, false));
        room.Clock.Ahead = TimeSpan.FromSeconds(12);
        await Task.Delay(1200);
        Assert.Equal("Bert1", Names((await all[1].Ask(QueueEvents.Heartbeat, new("OBR_2V2", number, false))).room!));
        Assert.False(all[1].Heard(Pushes.RoomMessage));
        Assert.False(all[2].Heard(Pushes.RoomMessage));
    }
}
