/*
 * Loads an account server with simulated players and prints its speed, mostly as a ratio to a
 * rival or to a smaller load, so that the figures depend less on the machine. Run(int) puts it
 * beside a web socket echo, with both going through Measure. The other three benches look at the
 * end of a week, the search for near ratings, and the delay of pings while friends, clans or a
 * queue keep the server busy. Each server gets an empty temporary folder and is closed before that
 * folder is deleted. The benches run strictly one after the other.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Bench;

/// <summary>
/// The account server under many signed-in players who say that they are there and save, against a web server that sends the same
/// messages back unread.
/// </summary>
static class ServerRaces
{
    /// <summary>
    /// The server and the players are given the same key, since a player signs his greeting with it
    /// and the server has to accept that.
    /// </summary>
    const string Key = "1234567890123456";
    const int Players = 2000, EventsToASave = 30;
    static readonly TimeSpan length = TimeSpan.FromSeconds(5);

    static readonly string ping = WireJson.WriteRequest(new RedisExpireRequest(10, new() { state = PlayerState.MainMenu }));

    /// <summary>
    /// The notes are a filler of the given number of letters, so the message is slightly longer
    /// than bytes says.
    /// </summary>
    static string Save(int bytes) =>
        WireJson.WriteRequest(new SetDataRequest($$"""{"Xp":5,"Notes":"{{new string('n', bytes)}}"}""") { LocalKayitVersiyon = 1 });

    sealed record Result(double PerSecond, double Median, double Worst);

    public static void Run()
    {
        Run(20_000);
        Run(100_000);
        // Waiting here keeps the benches from overlapping, and a failure in one stops the rest.
        Task.Run(EndWeek).Wait();
        Task.Run(Neighbours).Wait();
        Task.Run(AmongFriends).Wait();
    }

    /// <summary>Who stands near somebody in his league, among few and among many.</summary>
    static async Task Neighbours()
    {
        const int looks = 400;
        double few = await Looks(1000), many = await Looks(100_000);
        Console.WriteLine($"\nThe nearest of 100000 ratings: {many / few:0.00} x the time of the nearest of 1000 ({many:0.00} ms)");

        static async Task<double> Looks(int players)
        {
            string folder = Directory.CreateTempSubdirectory("bench").FullName;
            double best = double.MaxValue;
            // The block ends before the folder is deleted, so the server has let go of its files
            // by then. The other benches with a folder keep to the same order.
            await using (var server = new AccountServer(folder, Key))
            {
                await server.Store.Write(db =>
                {
                    for (int i = 0; i < players; i++)
                    {
                        string id = $"{i}";
                        db.Run($"INSERT INTO account (idnumber, user_id, platform_id, username, created) VALUES ({id}, {id}, {id}, {id}, 0)");
                        db.Run($"INSERT INTO profile (idnumber) VALUES ({id})");
                        // Spreads the ratings over 1000 to 2999 without chance: player 1 gets 1000
                        // + 7919 % 2000 = 2919. As 7919 and 2000 share no factor, 1000 players
                        // have 1000 different ratings, and 100000 players stand 50 to a rating.
                        db.Run($"INSERT INTO rating (idnumber, points, wins, losses) VALUES ({id}, {1000 + i * 7919L % 2000}, 2, 2)");
                    }
                });
                for (int i = 0; i < looks; i++)
                {
                    long start = Stopwatch.GetTimestamp();
                    // The ids asked for are the even ones from 0 to 798, which exist in the small
                    // table as well as in the large one.
                    server.Store.Read(db => Matches.Near(db, $"{i * 2}"));
                    best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
                }
            }
            Directory.Delete(folder, recursive: true);
            return best;
        }
    }

    /// <summary>A tenth of all change their place within ten seconds, and each has friends who hear of it.</summary>
    static async Task AmongFriends()
    {
        double alone = await Usual(0), among = await Usual(50), talking = await Usual(0, clans: 40), waiting = await Usual(0, queued: 1000);
        Console.WriteLine($"\n{Players} players with 50 friends each: {among / alone:0.00} x the usual delay without friends ({among:0.0} ms)");
        Console.WriteLine($"  in 40 clans, one line a second in each: {talking / alone:0.00} x the usual delay without clans ({talking:0.0} ms)");
        Console.WriteLine($"  1000 of them in the queue: {waiting / alone:0.00} x the usual delay without it ({waiting:0.0} ms)");
    }

    /// <summary>As many talk as there are clans: a line a second in each, taken together.</summary>
    static void Gather(Db db, List<string> ids, int clans)
    {
        for (int clan = 1; clan <= clans; clan++) db.Run($"INSERT INTO clan (id, name) VALUES ({clan}, {$"Clan {clan}"})");
        // Members are dealt out in turn, so 2000 players in 40 clans make 50 each. With no clans
        // the condition ends the loop before the remainder by zero is reached.
        for (int i = 0; i < ids.Count && clans > 0; i++) db.Run($"INSERT INTO member (idnumber, clan) VALUES ({ids[i]}, {i % clans + 1})");
    }

    /// <summary>
    /// Gives the median delay in milliseconds of a ping from players who neither talk nor queue.
    /// The parameters add load beside them: friends for each player, clans with one talker each,
    /// and players waiting in the queue.
    /// </summary>
    static async Task<double> Usual(int friends, int clans = 0, int queued = 0)
    {
        const int tenth = 10;
        string folder = Directory.CreateTempSubdirectory("bench").FullName, elsewhere = WireJson.WriteRequest(new RedisExpireRequest(10, new() { state = PlayerState.Quiz }));
        double[] delays;
        await using (var server = new AccountServer(folder, Key, new()
        {
            EventsPerSecond = 1e9, EventBurst = 1e9, PingInterval = length * 10, Silent = Players, GreetingTime = length * 10, AccountBurst = 1e9,
        }))
        {
            await server.Start(IPAddress.Loopback, 0);
            LoadPlayer[] players = new LoadPlayer[Players];
            // The players enter before the tables are filled, because the folder starts empty and
            // the accounts read below come from their greetings. Each id is the number as 32
            // hexadecimal digits.
            await Parallel.ForAsync(0, Players, async (i, _) => players[i] = await LoadPlayer.Enter(server.Port, i.ToString("x32"), Key));
            await server.Store.Write(db =>
            {
                var ids = db.List($"SELECT idnumber FROM account", row => row.GetString(0));
                Gather(db, ids, clans);
                for (int i = 0; i < ids.Count; i++)
                    for (int step = 1; step <= friends / 2; step++)
                    {
                        // Each step makes a friendship in both directions, so half as many steps
                        // are enough. With 50 friends player 0 is tied to 37, 74 and on to 925,
                        // and as many reach him from the other side; 925 is below half of 2000, so
                        // the two sides do not meet.
                        string one = ids[i], other = ids[(i + step * 37) % ids.Count];
                        db.Run($"INSERT OR IGNORE INTO friend (a, b) VALUES ({one}, {other}), ({other}, {one})");
                    }
            });
            ConcurrentQueue<double> all = [];
            await Task.WhenAll(players.Select((player, i) => Task.Run(async () =>
            {
                for (int line = 0; i < clans && line < 11; line++)
                {
                    // The first lines are spread over a second, 25 ms apart with 40 clans. Eleven
                    // lines then last about ten seconds, as long as the measured pings go on.
                    await Task.Delay(line == 0 ? i * 1000 / clans : 1000);
                    await player.Ask(ClanEvents.SendMessage.Name, WireJson.WriteRequest(new SendClanMessageRequest("Who comes to the harbour?", Guid.NewGuid().ToString("N"))));
                }
                if (i < queued) await Queue(player, i);
                // Talkers and queuers are load and not part of the sample, so they leave before a
                // delay is recorded.
                if (i < Math.Max(clans, queued)) return;
                // As often as games do, each at a moment of its own.
                await Task.Delay(i * 5000 / Players);
                for (int turn = 0; turn < 2; turn++)
                {
                    long sent = Stopwatch.GetTimestamp();
                    // The first turn reports the main menu for everybody. In the second each tenth
                    // player reports the quiz instead, a real change of state that his friends can
                    // be told of, while the others repeat themselves.
                    await player.Ask(AccountEvents.RedisExpire.Name, turn == 1 && i % tenth == 0 ? elsewhere : ping);
                    all.Enqueue(Stopwatch.GetElapsedTime(sent).TotalMilliseconds);
                    await Task.Delay(5000);
                }
            })));
            foreach (var player in players) player.Dispose();
            delays = [.. all.Order()];
        }
        Directory.Delete(folder, recursive: true);
        // The middle of the sorted delays; with an even number of them it is the upper of the two
        // in the middle.
        return delays[delays.Length / 2];
    }

    /// <summary>Each waits alone, so that no match takes him out.</summary>
    static async Task Queue(LoadPlayer player, int number)
    {
        string wanted = WireJson.WriteRequest(new GenericRoomRequest("OBR", -1, false) { region = "eu", roomnetVersion = $"{number}" });
        // Player 0 starts at once and player 999 after 2497 ms, so the pulses of 1000 players fill
        // the 2500 ms between two heartbeats evenly.
        await Task.Delay(number * 5 / 2);
        // Five pulses of 2.5 s keep the queue occupied for 12.5 s, longer than the pings are
        // measured.
        for (int pulse = 0; pulse < 5; pulse++)
        {
            await player.Ask((pulse == 0 ? QueueEvents.FindRoom : QueueEvents.Heartbeat).Name, wanted);
            await Task.Delay(2500);
        }
    }

    /// <summary>Stands still until it is moved.</summary>
    sealed class Calendar : TimeProvider
    {
        public DateTimeOffset Now { get; set; } = DateTimeOffset.UtcNow;
        public override DateTimeOffset GetUtcNow() => Now;
    }

    /// <summary>Several weeks, each after as many saves: what the disk is busy with otherwise says little then.</summary>
    static async Task EndWeek()
    {
        const int members = 10_000, saves = 20, weeks = 9;
        string folder = Directory.CreateTempSubdirectory("bench").FullName, save = Save(20_000);
        Calendar calendar = new();
        List<(double Part, double Ended)> found = [];
        await using (var server = new AccountServer(folder, Key, new() { EventsPerSecond = 1e9, EventBurst = 1e9 }, calendar))
        {
            await server.Start(IPAddress.Loopback, 0);
            await server.Store.Write(db =>
            {
                for (int i = 0; i < members; i++)
                {
                    string id = $"{i}";
                    db.Run($"INSERT INTO account (idnumber, user_id, platform_id, username, created) VALUES ({id}, {id}, {id}, {id}, 0)");
                    db.Run($"INSERT INTO profile (idnumber) VALUES ({id})");
                    // Writes the points of all nine weeks ahead, one set for each round below. The
                    // calendar stands still meanwhile, so the weeks start from one fixed number.
                    // 7919 and 10000 share no factor, so no two members tie in a week: member 2
                    // gets 15838 % 10000 = 5838.
                    for (int week = 0; week < weeks; week++)
                        db.Run($"INSERT INTO weekly (week, idnumber, points) VALUES ({server.Week + week}, {id}, {i * 7919 % members})");
                }
            });
            using var player = await LoadPlayer.Enter(server.Port, new('a', 32), Key);
            // One save goes ahead untimed, so that the first round does not bear the cost of a
            // first save.
            await player.Ask(AccountEvents.SetUser.Name, save);
            for (int week = 0; week < weeks; week++)
            {
                long start = Stopwatch.GetTimestamp();
                for (int i = 0; i < saves; i++) await player.Ask(AccountEvents.SetUser.Name, save);
                double saved = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                // The clock has to move before EndPast is called, as the week just filled is past
                // only then. Doing it after the saves keeps the move out of their time.
                calendar.Now += TimeSpan.FromDays(7);
                start = Stopwatch.GetTimestamp();
                await server.Weeks.EndPast();
                double ended = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
                found.Add((ended / saved, ended));
            }
        }
        // The first week is taken in the order of measuring, the usual one from a sorted copy.
        // Pairs sort by Part first, so the fifth of nine is the median ratio together with its own
        // time.
        var (first, usual) = (found[0], found.Order().ElementAt(weeks / 2));
        Console.WriteLine($"\nThe end of a week of {members} players: {usual.Part:0.00} x the time of {saves} saves ({usual.Ended:0} ms), the first one {first.Part:0.00} x ({first.Ended:0} ms)");
        Directory.Delete(folder, recursive: true);
    }

    static void Run(int saved)
    {
        string save = Save(saved);
        Console.WriteLine($"\n{Players} players, one save of {saved / 1000} KB in {EventsToASave} events");
        Result bare = Task.Run(() => WithEcho(save)).Result, own = Task.Run(() => WithAccounts(save)).Result;
        Console.WriteLine($"  {own.PerSecond / bare.PerSecond,6:0.00} x the events of a bare echo ({own.PerSecond:0} a second)");
        Console.WriteLine($"  {own.Median / bare.Median,6:0.00} x its usual delay ({own.Median:0.0} ms), {own.Worst / bare.Worst:0.00} x that of the slowest hundredth ({own.Worst:0.0} ms)");
    }

    static async Task<Result> WithEcho(string save)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(options => options.Listen(IPAddress.Loopback, 0));
        await using var host = builder.Build();
        host.UseWebSockets();
        // Sends each message back as it came. The player takes an echo of his own event number as
        // the answer, so he can run against this host unchanged, but without a greeting, which
        // nothing here could answer.
        host.Run(async context =>
        {
            using var socket = await context.WebSockets.AcceptWebSocketAsync();
            using var pipe = new MessagePipe(socket, default) { LargestMessage = 1 << 20 };
            _ = pipe.Write();
            while (await pipe.Receive(length * 10) is { IsEmpty: false } message) pipe.Send(message.ToArray());
        });
        await host.StartAsync();
        // Port 0 lets the system choose, so the address holds the real port only after the start.
        return await Measure(new Uri(host.Urls.First()).Port, save, greets: false);
    }

    static async Task<Result> WithAccounts(string save)
    {
        string folder = Directory.CreateTempSubdirectory("bench").FullName;
        Result result;
        await using (var server = new AccountServer(folder, Key, new()
        {
            EventsPerSecond = 1e9, EventBurst = 1e9, PingInterval = length * 10, Silent = Players, GreetingTime = length * 10, AccountBurst = 1e9,
        }))
        {
            await server.Start(IPAddress.Loopback, 0);
            result = await Measure(server.Port, save, greets: true);
        }
        Directory.Delete(folder, recursive: true);
        return result;
    }

    static async Task<Result> Measure(int port, string save, bool greets)
    {
        LoadPlayer[] players = new LoadPlayer[Players];
        await Parallel.ForAsync(0, Players, async (i, _) => players[i] = await LoadPlayer.Enter(port, greets ? i.ToString("x32") : null, Key));
        var delays = new ConcurrentQueue<double>();
        // The clock starts when all players are in, so connecting and greeting are not counted.
        long start = Stopwatch.GetTimestamp();
        await Task.WhenAll(players.Select((player, i) => Task.Run(async () =>
        {
            // Starting at the player's own number spreads the saves: player 0 saves at once,
            // player 29 with his second ask. A player asks again only after his answer, so slower
            // answers also mean fewer events.
            for (int turn = i; Stopwatch.GetElapsedTime(start) < length; turn++)
            {
                long sent = Stopwatch.GetTimestamp();
                if (turn % EventsToASave == 0) await player.Ask(AccountEvents.SetUser.Name, save);
                else await player.Ask(AccountEvents.RedisExpire.Name, ping);
                delays.Enqueue(Stopwatch.GetElapsedTime(sent).TotalMilliseconds);
            }
        })));
        // Asks begun just before the end still finish and are counted, so the real time is divided
        // by and not the planned five seconds.
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        foreach (var player in players) player.Dispose();
        double[] sorted = [.. delays.Order()];
        // The last figure is the delay at 99 hundredths of the sorted list: of 50000 delays it is
        // number 49500, not the very longest.
        return new(sorted.Length / seconds, sorted[sorted.Length / 2], sorted[sorted.Length * 99 / 100]);
    }
}
