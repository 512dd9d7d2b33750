using System.Net;
using System.Net.WebSockets;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>What one player can do to an account server by asking for too much, and what a full disk does.</summary>
public sealed class AccountLimitTests : IAsyncLifetime
{
    readonly ServerRoom room = new();
    Player anna = null!, bert = null!;

    public async Task InitializeAsync() => (anna, bert) = (await room.Enter('a', "Anna"), await room.Enter('b', "Bert"));

    public async Task DisposeAsync()
    {
        anna.Dispose();
        bert.Dispose();
        await room.DisposeAsync();
    }

    [Fact]
    public async Task Whoever_writes_while_a_transaction_breaks_is_told()
    {
        var store = room.Server.Store;
        await Assert.ThrowsAnyAsync<Exception>(() => store.Write(db => db.Run($"ROLLBACK")).WaitAsync(TimeSpan.FromMinutes(5)));
        Assert.True((await anna.Save(1)).Success);
    }

    [Fact]
    public async Task An_account_claims_a_thousand_missions_and_no_more()
    {
        for (int i = 0; i < 3; i++) anna.Tell(AccountEvents.UpdateMissions, new([.. Enumerable.Range(i * 900, 900).Select(key => $"{key}")]));
        await anna.Save(1);
        Assert.Equal(1000, (await anna.GetUser()).completedMissionKeys!.Count);
    }

    [Fact]
    public async Task A_ticket_lets_in_one_game()
    {
        room.Server.RoomTickets.Port = () => 1;
        string ticket = (await anna.Ask(AccountEvents.RoomTicket, new())).Ticket;
        string next = (await anna.Ask(AccountEvents.RoomTicket, new())).Ticket;
        RoomPass pass = new("Anna", anna.Id);
        Assert.Equal((pass, null, pass), (room.Server.RoomTickets.Read(ticket), room.Server.RoomTickets.Read(ticket), room.Server.RoomTickets.Read(next)));
        room.Support($"UPDATE account SET banned = 1 WHERE idnumber = '{anna.Id}'");
        Assert.Equal((false, 2), await anna.Ask(AccountEvents.RoomTicket, new()) is var refused ? (refused.Success, refused.code) : default);
    }

    [Fact]
    public async Task Nobody_buys_the_limited_car_twice_or_without_having_it()
    {
        int sold = 0;
        await anna.Earn(1000);
        await bert.Earn(1000);
        await anna.Save(1, """{"Cars":["first","newrmcar39"]}""");
        Assert.False((await bert.Ask(BoardEvents.IncrementLimitedCarSale, new())).Success);
        await bert.Save(1, """{"Gold":30000}""");
        Assert.False((await bert.Ask(BoardEvents.IncrementLimitedCarSale, new())).Success);
        await bert.Save(2, """{"Cars":["newrmcar39"]}""");
        foreach (var player in (Player[])[anna, anna, bert, anna]) sold = (await player.Ask(BoardEvents.IncrementLimitedCarSale, new())).currentSaledCount;
        Assert.Equal(2, sold);
        // Accounts that were only made would soon have bought them all.
        using var made = await room.Enter('c');
        await made.Save(1, """{"Cars":["newrmcar39"]}""");
        Assert.Equal((true, 2), await made.Ask(BoardEvents.IncrementLimitedCarSale, new()) is var bought ? (bought.Success, bought.currentSaledCount) : default);
    }

    [Fact]
    public async Task Who_looks_for_rivals_is_heard_however_many_others_call_all_the_time()
    {
        var callers = await Task.WhenAll("cdef01234567".Select(letter => room.Enter(letter)));
        async Task<bool> Calls(Player player) => (await player.Ask(QueueEvents.SendModeNotification, new("OTD", "eu"))).Success;
        int passed = 0;
        for (int minute = 0; minute < 4; minute++)
        {
            room.Clock.Ahead = TimeSpan.FromMinutes(minute);
            foreach (var caller in callers) passed += await Calls(caller) ? 1 : 0;
        }
        Assert.InRange(passed, 12, 24);
        Assert.Equal((true, false), (await Calls(anna), await Calls(anna)));
        foreach (var caller in callers) caller.Dispose();
    }

    [Fact]
    public async Task Two_games_of_one_account_have_a_code_once_however_they_ask()
    {
        room.Support("INSERT INTO promotion_code (code, cash) VALUES ('ONCE', 500)");
        using var second = await room.Enter('a');
        var replies = await Task.WhenAll(((Player[])[anna, second, anna, second]).Select(game => game.Ask(AccountEvents.RedeemCode, new("once"))));
        Assert.Equal([0, 0, 0, 1], replies.Select(reply => reply.code).Order());
        long gift = replies.Single(reply => reply.code == 1).dataToRestore!.id;
        await second.Save(5, $$"""{"RestoredGifts":[{{gift}}]}""");
        Assert.Null((await second.GetUser()).dataToRestore);
    }

    [Fact]
    public async Task A_friend_can_ask_though_a_hundred_strangers_did_and_keeps_his_place()
    {
        for (int i = 0; i < 100; i++)
            room.Support($"""
                INSERT INTO account (idnumber, user_id, platform_id, username, created) VALUES ('{i}', '{i}', '{i}', 'stranger {i}', 0);
                INSERT INTO profile (idnumber) VALUES ('{i}'); INSERT INTO friend_request VALUES ('{bert.Id}', '{i}', {i})
                """);
        bert.Listen(Pushes.FriendRequest);
        anna.Tell(FriendEvents.Request, new() { idnumber = bert.Id });
        bert.Next(Pushes.FriendRequest);
        var asked = (await bert.Ask(FriendEvents.GetRequests, new())).senderInfos;
        Assert.Equal((100, "stranger 0", "Anna"), (asked.Count, asked[0].username, asked[^1].username));

        // Whoever came first stays, however many follow.
        room.Support($"UPDATE friend_request SET time = 0 WHERE sender = '{anna.Id}'");
        using var carl = await room.Enter('c', "Carl");
        carl.Tell(FriendEvents.Request, new() { idnumber = bert.Id });
        bert.Next(Pushes.FriendRequest);
        asked = (await bert.Ask(FriendEvents.GetRequests, new())).senderInfos;
        Assert.Equal((100, 1, "Carl"), (asked.Count, asked.Count(player => player.username == "Anna"), asked[^1].username));

        // Who had to make room was seen, and may be answered.
        using var dora = await room.Enter('d', "Dora");
        dora.Tell(FriendEvents.Request, new() { idnumber = bert.Id });
        bert.Next(Pushes.FriendRequest);
        carl.Listen(Pushes.FriendReply);
        bert.Tell(FriendEvents.Reply, new(true, carl.Id, "Carl"));
        Assert.True(carl.Next(Pushes.FriendReply).reply);
    }

    [Fact]
    public async Task Small_writes_do_not_wait_for_large_ones_and_nobody_for_all_of_another()
    {
        var store = room.Server.Store;
        List<string> order = [];
        void Note(string what) { lock (order) order.Add(what); }
        var first = store.Write(_ => Thread.Sleep(100));
        Task[] all =
        [
            first, .. Enumerable.Range(0, 3).Select(i => store.Write(_ => { Note($"large {i}"); return i; }, large: "a")),
            store.Write(_ => { Note("other"); return 0; }, large: "b"), store.Write(_ => Note("small")),
        ];
        await Task.WhenAll(all);
        Assert.Equal(["small", "large 0", "other", "large 1", "large 2"], order);
    }

    [Fact]
    public async Task New_accounts_come_one_after_the_other_and_with_little()
    {
        await using var quiet = new ServerRoom(new() { AccountBurst = 1 });
        using var player = await quiet.Enter('a');
        await Assert.ThrowsAsync<Refusal>(() => quiet.Enter('b'));
        using var again = await quiet.Enter('a');
        string large = $$"""{"Notes":"{{new string('n', 600 << 10)}}"}""";
        Assert.False((await player.Save(1, large)).Success);
        quiet.Clock.Ahead = TimeSpan.FromDays(2);
        Assert.True((await player.Save(1, large)).Success);
    }

    [Fact]
    public async Task Whoever_makes_many_accounts_keeps_only_his_own_address_waiting()
    {
        int made = 0;
        async Task<bool> Comes(string address) => await room.Server.Socket.Admit(
            new("") { GooglePlayId = $"{++made:x32}" }, Household.Of(IPAddress.Parse(address))) != null;
        while (await Comes("192.0.2.1") || await Comes("2001:db8:1::1")) Assert.InRange(made, 0, 200);
        Assert.Equal((false, false), (await Comes("::ffff:192.0.2.1"), await Comes("2001:db8:1:ffff::2")));
        for (int i = 2; i < 200; i++) Assert.True(await Comes($"192.0.2.{i}"));
        Assert.True(await Comes("2001:db8:2::1"));
    }

    [Fact]
    public async Task Accounts_that_were_made_in_a_row_do_not_fill_the_list_of_the_week()
    {
        room.Support($"INSERT INTO weekly (week, idnumber, points) VALUES (1, '{anna.Id}', 20000)");
        await anna.Earn(3000);
        for (int i = 0; i < 25; i++)
        {
            using var made = await Player.Enter(room.Server.Port, $"{i:x32}");
            for (int each = 0; each < 3; each++) Assert.Equal(3000 * (each + 1), (await made.Earn(3000)).xp);
        }
        await anna.Earn(3000);
        var list = (await anna.Ask(BoardEvents.Leaderboard, null)).leaderboard;
        Assert.InRange(list.Count, 4, 8);
        Assert.Contains(list, row => row.username == "Anna" && row.puan == "6000");
    }

    [Fact]
    public async Task Of_friends_who_begin_behind_one_address_nobody_loses_what_he_has_earned()
    {
        await using ServerRoom party = new(new() { NewcomersPoints = 3100 });
        using Player first = await party.Enter('a'), last = await party.Enter('b');
        await first.Earn(3000);
        await last.Earn(2000);
        Assert.Equal((3000, 0), ((await first.Ask(BoardEvents.GetMyPosition, new())).points, (await last.Ask(BoardEvents.GetMyPosition, new())).points));
        // What waits needs more room than there is, what he earns now does not.
        await last.Earn(50);
        Assert.Equal(50, (await last.Ask(BoardEvents.GetMyPosition, new())).points);
        party.Support($"INSERT INTO weekly (week, idnumber, points) VALUES (1, '{last.Id}', 20000)");
        await last.Earn(100);
        Assert.Equal(2150, (await last.Ask(BoardEvents.GetMyPosition, new())).points);
    }

    [Fact]
    public async Task What_waits_for_the_list_of_a_week_does_not_count_in_the_next_one()
    {
        await using ServerRoom party = new(new() { NewcomersPoints = 3100 });
        using Player first = await party.Enter('a'), last = await party.Enter('b');
        await first.Earn(3000);
        await last.Earn(2000);
        party.Support($"INSERT INTO weekly (week, idnumber, points) VALUES (1, '{last.Id}', 20000)");
        party.Clock.Ahead = TimeSpan.FromDays(7);
        await last.Earn(100);
        Assert.Equal(100, (await last.Ask(BoardEvents.GetMyPosition, new())).points);
    }

    [Fact]
    public async Task Whoever_is_banned_takes_nobodys_place()
    {
        int week = int.Parse(room.Ask("SELECT (unixepoch() / 86400 + 3) / 7")!);
        await bert.Earn(3000);
        await anna.Earn(1000);
        await bert.Save(1, """{"Cars":["newrmcar39"]}""");
        Assert.Equal(1, (await bert.Ask(BoardEvents.IncrementLimitedCarSale, new())).currentSaledCount);
        room.Support($"UPDATE account SET banned = 1 WHERE idnumber = '{bert.Id}'; INSERT INTO rating (idnumber, points, wins) VALUES ('{bert.Id}', 9000, 9)");
        Assert.Equal("Anna", Assert.Single((await anna.Ask(BoardEvents.Leaderboard, null)).leaderboard).username);
        Assert.Equal(1, (await anna.Ask(BoardEvents.GetMyPosition, new())).pos);
        Assert.DoesNotContain((await anna.Ask(ResultEvents.GetClosePlayers, new())).players, other => other.playerId == bert.Id);
        Assert.Equal(0, (await anna.Ask(BoardEvents.LimitedCarSale, new())).currentSaledCount);
        room.Clock.Ahead = TimeSpan.FromDays(7);
        await anna.Ask(BoardEvents.Leaderboard, null);
        Assert.Equal($"{anna.Id} 1", room.Ask($"SELECT group_concat(idnumber || ' ' || ranking) FROM prize WHERE week = {week} AND NOT is_clan"));
    }

    [Fact]
    public async Task A_reset_account_begins_without_experience()
    {
        await anna.Save(1, """{"Xp":5000}""");
        Assert.True((await anna.Ask(AccountEvents.ResetDatabase, new("{}", ""))).Success);
        Assert.Equal(80, (await anna.Ask(ResultEvents.Quiz, new(80, 0))).xp);
    }

    [Theory]
    [InlineData("1", false), InlineData("1234567890123456", false), InlineData("8203917465018273", true)]
    public void A_key_that_can_be_guessed_guards_no_open_server(string key, bool isSafe) => Assert.Equal(isSafe, SharedKey.IsSafe(key));

    [Fact]
    public async Task A_stranger_asks_once_answers_only_what_was_asked_and_invites_nobody()
    {
        bert.Listen(Pushes.FriendRequest).Listen(Pushes.FreeRoom).Listen(Pushes.FreeRoomReply);
        for (int i = 0; i < 5; i++)
        {
            anna.Tell(FriendEvents.Request, new() { idnumber = bert.Id });
            anna.Tell(FriendEvents.FreeRoom, new(new("ride", "Bert", bert.Id, "1", 1, false)));
            anna.Tell(FriendEvents.FreeRoomReply, new(bert.Id, true, "Bert"));
        }
        await anna.GetUser(probe: true);
        bert.Next(Pushes.FriendRequest);
        Assert.False(bert.Heard(Pushes.FriendRequest) || bert.Heard(Pushes.FreeRoom) || bert.Heard(Pushes.FreeRoomReply));
    }

    [Fact]
    public async Task Friends_hear_of_each_other_again_after_the_database_failed()
    {
        room.Support($"INSERT INTO friend VALUES ('{anna.Id}', '{bert.Id}'), ('{bert.Id}', '{anna.Id}'); ALTER TABLE friend RENAME TO away");
        await bert.Ask(AccountEvents.RedisExpire, new(10, null));
        room.Clock.Ahead = TimeSpan.FromMinutes(2);
        bert.Dispose();
        SpinWait.SpinUntil(() => room.Failures.Any(why => why.StartsWith("presence")), TimeSpan.FromMinutes(5));
        Assert.NotEmpty(room.Failures);
        room.Support("ALTER TABLE away RENAME TO friend");
        room.Failures.Clear();
        anna.Listen(Pushes.OnlineFriends);
        bert = await room.Enter('b');
        await bert.Ask(AccountEvents.RedisExpire, new(10, null));
        Assert.Contains(bert.Id, anna.Next(Pushes.OnlineFriends).onlineFriends.Keys);
        room.Failures.Clear();
    }

    [Fact]
    public async Task Those_who_never_greet_lock_nobody_out()
    {
        List<ClientWebSocket> silent = [];
        for (int i = 0; i < 2 * new SocketLimits().Silent; i++)
        {
            silent.Add(new());
            await silent[^1].ConnectAsync(new($"ws://127.0.0.1:{room.Server.Port}/socket.io/?EIO=3&transport=websocket"), default);
        }
        using var carl = await room.Enter('c', "Carl");
        // The first ones had to make room, the last ones may still greet.
        static async Task<bool> IsOpen(ClientWebSocket socket)
        {
            byte[] heard = new byte[4096];
            using CancellationTokenSource soon = new(1000);
            try { while ((await socket.ReceiveAsync(heard, soon.Token)).MessageType != WebSocketMessageType.Close) { } }
            catch (OperationCanceledException) { return true; }
            catch (WebSocketException) { }
            return false;
        }
        Assert.Equal((false, true), (await IsOpen(silent[0]), await IsOpen(silent[^1])));
        foreach (var socket in silent) socket.Dispose();
    }

    /// <summary>Each line breaks as soon as its player is in, and nobody notices for a minute.</summary>
    static async Task<(Player Player, StallingLine Line)[]> Broken(ServerRoom room, int count)
    {
        var all = new (Player Player, StallingLine Line)[count];
        for (int i = 0; i < count; i++)
        {
            StallingLine line = new(room.Server.Port);
            all[i] = (await Player.Enter(line.Address.Port, new('a', 32)), line);
            line.Stall();
        }
        return all;
    }

    [Fact]
    public async Task Broken_lines_of_an_account_make_room_for_new_ones()
    {
        await using var patient = new ServerRoom(new() { PingInterval = TimeSpan.FromMinutes(1) });
        int most = patient.Server.Socket.Limits.OfAccount;
        var lines = await Broken(patient, most + 3);
        var games = patient.Server.Socket.Of(lines[0].Player.Id);
        Assert.True(SpinWait.SpinUntil(() => patient.Server.Socket.Of(lines[0].Player.Id).Count == most, TimeSpan.FromMinutes(5)));
        Assert.Equal(games[^1], patient.Server.Socket.Of(lines[0].Player.Id)[^1]);
        foreach (var (player, line) in lines) using (line) player.Dispose();
    }

    [Fact]
    public async Task All_games_of_an_account_that_read_nothing_cost_as_little_memory_as_one()
    {
        await using var patient = new ServerRoom(new() { PingInterval = TimeSpan.FromMinutes(1) });
        var lines = await Broken(patient, 3);
        IReadOnlyList<SocketSession> Games() => patient.Server.Socket.Of(lines[0].Player.Id);
        var last = Games()[^1];
        // More than the system takes over by itself.
        patient.Server.Socket.Push(lines[0].Player.Id, Pushes.NewMemberInClan, new() { Desc = new('x', 32 << 20) });
        Assert.True(SpinWait.SpinUntil(() => Games().Count == 1, TimeSpan.FromMinutes(5)));
        Assert.Equal(last, Games()[0]);
        foreach (var (player, line) in lines) using (line) player.Dispose();
    }

    [Fact]
    public async Task A_far_end_that_reads_nothing_costs_little_memory()
    {
        using var socket = WebSocket.CreateFromStream(new DeafStream(), new WebSocketCreationOptions { IsServer = true });
        using var pipe = new MessagePipe(socket, default);
        _ = pipe.Write();
        for (int i = 0; i < 8; i++) pipe.Send(new byte[1 << 20]);
        Assert.Equal("closed", pipe.Ending);
        pipe.Send(new byte[1]);
        Assert.Equal("reads too slowly", pipe.Ending);
        await Task.CompletedTask;
    }

    sealed class DeafStream : MemoryStream
    {
        public override async ValueTask WriteAsync(ReadOnlyMemory<byte> buffer, CancellationToken stop = default) =>
            await Task.Delay(Timeout.Infinite, stop);
    }
}
