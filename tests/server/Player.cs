using System.Collections.Concurrent;
using System.Net;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quarv.Engine;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>An account server with a folder of its own, and players who speak to it without a game around them.</summary>
sealed class ServerRoom : IAsyncDisposable
{
    public const string Key = "1234567890123456";
    readonly SocketLimits limits;
    int port;

    public string Folder { get; } = Directory.CreateTempSubdirectory("accounts").FullName;
    public AccountServer Server { get; private set; }
    public HandClock Clock { get; } = new();

    /// <summary>Faults of the server's own; any that a test leaves here fail it.</summary>
    public ConcurrentQueue<string> Failures { get; } = [];

    /// <summary>What support would type into the database.</summary>
    public void Support(string statement)
    {
        using var db = new Db(Path.Combine(Folder, "accounts.db"), writes: true);
        db.RunScript(statement);
    }

    public string? Ask(string question)
    {
        using var db = new Db(Path.Combine(Folder, "accounts.db"), writes: false);
        return db.First(Plain(question), row => row.GetString(0));
    }

    static Sql Plain(string question)
    {
        var sql = new Sql(question.Length, 0);
        sql.AppendLiteral(question);
        return sql;
    }

    public ServerRoom(SocketLimits? limits = null)
    {
        this.limits = limits ?? new() { EventsPerSecond = 1000, EventBurst = 1000 };
        Server = Make();
        Server.Start(IPAddress.Loopback, 0).Wait();
    }

    AccountServer Make() => new(Folder, Key, limits, Clock) { Failed = Failures.Enqueue };

    public async Task Stop()
    {
        port = Server.Port;
        await Server.DisposeAsync();
    }

    public async Task Restart()
    {
        if (port == 0) await Stop();
        Server = Make();
        await Server.Start(IPAddress.Loopback, port);
        port = 0;
    }

    public Task<Player> Enter(char id, string name = "") => Player.Enter(Server.Port, new string(id, 32), name);

    public async ValueTask DisposeAsync()
    {
        await Server.DisposeAsync();
        Directory.Delete(Folder, recursive: true);
        Assert.True(Failures.IsEmpty, string.Join('\n', Failures));
    }
}

/// <summary>Stands until it is moved, and then goes on.</summary>
sealed class HandClock : TimeProvider
{
    public TimeSpan Ahead { get; set; }
    public override DateTimeOffset GetUtcNow() => DateTimeOffset.UtcNow + Ahead;
}

sealed class Player : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(5);

    readonly SocketClient client;
    readonly ConcurrentDictionary<string, BlockingCollection<object?>> heard = [];
    readonly TaskCompletionSource<Response> entered = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public string Id { get; private set; } = "";

    Player(int port, string platformId, string name, string key)
    {
        client = new(() => new($"ws://127.0.0.1:{port}"), work => work());
        client.On(Pushes.Test, async token =>
        {
            JObject claims = JObject.Parse(SignedToken.Read(token.jwt, ServerRoom.Key)!);
            claims["success"] = 1;
            var proof = new VerificationRequest(SignedToken.Create(claims.ToString(Formatting.None), key)) {
                GooglePlayId = SealedText.Seal(platformId, key, (string)claims["session"]!), Username = name };
            try { entered.TrySetResult(await Ask(SessionEvents.Verification, proof)); }
            catch (AnswerLost error) { entered.TrySetException(error); }
        });
        client.Start();
    }

    public static async Task<Player> Enter(int port, string platformId, string name = "", string key = ServerRoom.Key)
    {
        var player = new Player(port, platformId, name, key);
        var reply = await player.entered.Task.WaitAsync(patience);
        if (!reply.Success) throw new Refusal(reply.Desc ?? "");
        player.Id = (await player.GetUser(probe: true)).IdNumber ?? "";
        return player;
    }

    public async Task<TReply> Ask<TRequest, TReply>(Ask<TRequest, TReply> ask, TRequest request) where TReply : Response, new()
    {
        var (reply, _) = await client.Ask<TReply>(ask.Name, WireJson.WriteRequest(request));
        // The test may wait for a push now, so it must leave the thread that brings it.
        await Task.Yield();
        return reply;
    }

    public void Tell<T>(Tell<T> tell, T message) => client.Emit(tell.Name, WireJson.WriteRequest(message));

    public void Send(string name, string json) => client.Emit(name, json);

    public Task<GetDataResponse> GetUser(bool probe = false) => Ask(AccountEvents.GetUser, new(probe));

    public Task<Response> Save(int number, string data = "{}") => Ask(AccountEvents.SetUser, new(data) { LocalKayitVersiyon = number });

    /// <summary>Experience that the server itself gives.</summary>
    public Task<QuizResultResponse> Earn(int xp) => Ask(ResultEvents.Quiz, new(xp, 0, ""));

    /// <summary>From now on this push is kept for <see cref="Next"/>.</summary>
    public Player Listen<T>(Push<T> push)
    {
        var line = heard[push.Name] = [];
        client.On(push, message => line.Add(message));
        return this;
    }

    public T Next<T>(Push<T> push) => heard[push.Name].TryTake(out object? message, patience) ? (T)message!
        : throw new TimeoutException($"No {push.Name} came.");

    public bool Heard<T>(Push<T> push) => heard[push.Name].Count > 0;

    public void Dispose() => client.Dispose();
}
