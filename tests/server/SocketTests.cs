using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quarv.Engine;
using Quarv.Wire;

namespace Quarv.Tests;

public sealed class SocketTests : IAsyncLifetime
{
    const int Frames = 100_000, PerConnection = 200;
    static readonly Ask<Request, Response> never = new("NEVER"), fail = new("FAIL");

    readonly ServerRoom room = new(new() { EventsPerSecond = 1e6, EventBurst = 1e6 });

    public Task InitializeAsync() => Task.CompletedTask;
    public async Task DisposeAsync() => await room.DisposeAsync();

    Uri Address => new($"ws://127.0.0.1:{room.Server.Port}/socket.io/?EIO=3&transport=websocket");

    [Fact]
    public async Task Every_ask_ends_whatever_happens_to_the_server()
    {
        room.Server.Socket.On(never, async (_, _) =>
        {
            await Task.Delay(3000);
            return new Response();
        });
        room.Server.Socket.On(fail, Response (_, _) => throw new InvalidOperationException("secret"));
        using var player = await room.Enter('a');
        Assert.Equal("server error", (await player.Ask(fail, new())).Desc);
        Assert.DoesNotContain("secret", Assert.Single(room.Failures));
        room.Failures.Clear();
        Assert.Equal("unknown event", (await player.Ask(new Ask<Request, Response>("NOTHING"), new())).Desc);

        Task[] open = [.. Enumerable.Range(0, 50).Select(_ => player.Ask(never, new()))];
        await room.Restart();
        foreach (var asked in open) await Assert.ThrowsAsync<AnswerLost>(() => asked.WaitAsync(TimeSpan.FromMinutes(5)));
    }

    /// <summary>Whoever runs the server can make room.</summary>
    [Fact]
    public async Task The_log_says_that_the_disk_is_full()
    {
        room.Server.Socket.On(fail, Response (_, _) => throw new SqliteException("database or disk is full", 13));
        using var player = await room.Enter('a');
        Assert.Equal("server error", (await player.Ask(fail, new())).Desc);
        Assert.Contains("disk is full", Assert.Single(room.Failures));
        room.Failures.Clear();
    }

    /// <summary>Damaged copies of good frames: each may end its own connection and no other.</summary>
    [Fact]
    public async Task Noise_harms_only_its_own_connection()
    {
        using var player = await room.Enter('a');
        byte[][] good =
        [
            Frame.Event("GET_USER", WireJson.WriteRequest(new Request()), 5),
            Frame.Event("VERIFICATION", WireJson.WriteRequest(new VerificationRequest("a.b.c")), 7),
            Encoding.UTF8.GetBytes("42" + new string('[', 500)), "41"u8.ToArray(), "2"u8.ToArray(), "451-[\"x\"]"u8.ToArray(),
        ];
        var random = new Random(7);
        byte[][] noise = [.. Enumerable.Range(0, Frames).Select(_ => Damage(good[random.Next(good.Length)], random))];
        foreach (byte[] frame in noise)
            if (Frame.TryRead(frame, out var read)) Assert.NotNull(read.Name);

        int ended = 0;
        await Parallel.ForEachAsync(noise.Chunk(PerConnection), new ParallelOptions { MaxDegreeOfParallelism = 4 }, async (frames, stop) =>
        {
            using var socket = new ClientWebSocket();
            await socket.ConnectAsync(Address, stop);
            try
            {
                foreach (byte[] frame in frames) await socket.SendAsync(frame, WebSocketMessageType.Text, true, stop);
            }
            catch (WebSocketException) { Interlocked.Increment(ref ended); }
        });
        Assert.True(ended > 0);
        Assert.True((await player.Save(1)).Success);
    }

    static string[] EventNames => [.. typeof(AccountEvents).Assembly.GetTypes()
        .Where(type => type.Name.EndsWith("Events", StringComparison.Ordinal))
        .SelectMany(type => type.GetFields())
        .Where(entry => entry.FieldType.GetProperty("Name") is not null)
        .Select(entry => (string)entry.FieldType.GetProperty("Name")!.GetValue(entry.GetValue(null))!)];

    /// <summary>A game that lies about everything gets its refusals, and the server no fault of its own.</summary>
    [Fact]
    public async Task Every_event_bears_any_content()
    {
        using Player liar = await room.Enter('a'), player = await room.Enter('b');
        await liar.Save(1);
        string[] values = ["null", "5", "-1e300", "\"\"", "\"' OR 1=1 --\"", "\"\\ud800\"", "[]", "[null]", "{}", "true", "2147483648",
            $"\"{new string('x', 5000)}\"", $"\"{liar.Id}\""];
        string[] members = [.. typeof(Request).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Request)))
            .SelectMany(type => JObject.Parse(WireJson.WriteRequest(JsonConvert.DeserializeObject("{}", type))).Properties()
                .Select(member => member.Name)).Distinct()];
        var random = new Random(7);
        string Any(string[] list) => list[random.Next(list.Length)];
        string[] names = [.. EventNames.Except([SessionEvents.Verification.Name, SessionEvents.DeleteSession.Name])];
        Assert.Equal(92 - 2, names.Length);

        foreach (string name in names)
        {
            for (int i = 0; i < 60; i++)
                liar.Send(name, i < values.Length ? values[i]
                    : "{" + string.Join(',', members.Where(_ => random.Next(3) > 0).Select(member => $"\"{member}\":{Any(values)}")) + "}");
            Assert.True((await liar.GetUser(probe: true)).Status > 0);
        }
        Assert.True((await player.Save(1)).Success);
    }

    static byte[] Damage(byte[] good, Random random)
    {
        byte[] bad = [.. good[..random.Next(1, good.Length + 1)]];
        for (int i = random.Next(4); i > 0; i--) bad[random.Next(bad.Length)] = (byte)random.Next(32, 127);
        return bad;
    }

    [Fact]
    public async Task Who_asks_too_much_has_to_wait_and_others_do_not()
    {
        await using var slow = new ServerRoom(new() { EventsPerSecond = 50, EventBurst = 10 });
        using Player greedy = await slow.Enter('a'), again = await slow.Enter('a'), modest = await slow.Enter('b');
        await modest.Save(1);
        long start = Stopwatch.GetTimestamp();
        Task flood = Task.WhenAll(Enumerable.Range(0, 60).Select(i => (i % 2 == 0 ? greedy : again).Ask(AccountEvents.CheckConnection, null)));
        await modest.GetUser();
        Assert.False(flood.IsCompleted);
        await flood;
        Assert.True(Stopwatch.GetElapsedTime(start).TotalSeconds > 0.9);
    }

    [Fact]
    public async Task Web_pages_are_turned_away()
    {
        using var socket = new ClientWebSocket();
        socket.Options.SetRequestHeader("Origin", "http://a-page.example");
        await Assert.ThrowsAsync<WebSocketException>(() => socket.ConnectAsync(Address, default));
    }
}
