using System.Collections.Concurrent;
using System.Net;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>Answers the events of connected games. Handlers run on pool threads.</summary>
public sealed partial class SocketServer(string key, SocketLimits? limits = null) : IAsyncDisposable
{
    delegate ValueTask Handler(SocketSession session, Incoming incoming);

    readonly Dictionary<string, Handler> handlers = [];
    readonly ConcurrentDictionary<string, SocketSession[]> sessions = [];

    internal string Key => key;

    public SocketLimits Limits { get; } = limits ??= new();

    /// <summary>By account, and by session before its greeting.</summary>
    internal Allowances<string> Events { get; } = new(limits.EventsPerSecond, limits.EventBurst);

    /// <summary>The account behind a greeting from an address, or none when it may not enter.</summary>
    public Func<VerificationRequest, IPAddress, ValueTask<string?>> Admit { get; set; } =
        (request, _) => ValueTask.FromResult<string?>(request.GooglePlayId);

    /// <summary>Whether the account may do more than ask how it stands.</summary>
    public Func<string, bool> IsFree { get; set; } = _ => true;

    /// <summary>Hears of each who asked for more than that.</summary>
    public Action<string> Barred { get; set; } = _ => { };

    public Action<SocketSession> Left { get; set; } = _ => { };
    public Action<string> Failed { get; set; } = Console.Error.WriteLine;

    public IEnumerable<string> Accounts => sessions.Keys;

    /// <summary>The connected games of one account: several installations may be signed in to it.</summary>
    public IReadOnlyList<SocketSession> Of(string account) => sessions.GetValueOrDefault(account) ?? [];

    /// <summary>To all connected games of the account.</summary>
    public void Push<T>(string account, Push<T> push, T message)
    {
        var receivers = Of(account);
        if (receivers.Count == 0) return;
        byte[] frame = Frame.Event(push.Name, WireJson.Write(message));
        foreach (var session in receivers) session.Send(frame);
    }

    /// <summary>What the handler returns counts as done unless it says otherwise; it refuses by throwing a <see cref="Refusal"/>.</summary>
    public void On<TRequest, TReply>(Ask<TRequest, TReply> ask, Func<SocketSession, TRequest, Task<TReply>> answer) where TReply : Response, new() =>
        Answer(ask, (session, request) => new(answer(session, request)));

    public void On<TRequest, TReply>(Ask<TRequest, TReply> ask, Func<SocketSession, TRequest, TReply> answer) where TReply : Response, new() =>
        Answer(ask, (session, request) => new(answer(session, request)));

    void Answer<TRequest, TReply>(Ask<TRequest, TReply> ask, Func<SocketSession, TRequest, ValueTask<TReply>> answer) where TReply : Response,
        new() =>
        handlers.Add(ask.Name, async (session, incoming) =>
        {
            TReply reply;
            try
            {
                reply = await answer(session, Read<TRequest>(incoming));
                if (reply.Status == 0) reply.Status = Response.Done;
            }
            catch (Exception error)
            {
                reply = new() { Status = Response.Refused, Desc = "malformed request" };
                if (error is Refusal refusal) (reply.Desc, reply.code) = (refusal.Message, refusal.Code);
                else if (error is not JsonException) reply.Desc = Report(ask.Name, error);
            }
            session.Answer(incoming.Number, reply);
        });

    public void On<TMessage>(Tell<TMessage> tell, Func<SocketSession, TMessage, Task> handle) =>
        handlers.Add(tell.Name, async (session, incoming) =>
        {
            try { await handle(session, Read<TMessage>(incoming)); }
            catch (Exception error) when (error is Refusal or JsonException) { /* Nobody waits for an answer. */ }
            catch (Exception error) { Report(tell.Name, error); }
        });

    public void On<TMessage>(Tell<TMessage> tell, Action<SocketSession, TMessage> handle) => On(tell, (session, message) =>
    {
        handle(session, message);
        return Task.CompletedTask;
    });

    /// <summary>An event that some games send without waiting for an answer: they hear what it would be as a push.</summary>
    public void On<TRequest, TReply>(Ask<TRequest, TReply> ask, Push<TReply> unasked, Func<SocketSession, TReply> answer) where TReply : Response,
        new() =>
        handlers.Add(ask.Name, (session, incoming) =>
        {
            var reply = answer(session);
            reply.Status = Response.Done;
            if (incoming.Number == null) session.Push(unasked, reply);
            else session.Answer(incoming.Number, reply);
            return ValueTask.CompletedTask;
        });

    /// <summary>Without content it is a request that says nothing: handlers bear that anyway.</summary>
    static T Read<T>(Incoming incoming) => incoming.Read<T>() ?? WireJson.Read<T>("{}"u8)!;

    string Report(string name, Exception error)
    {
        // Messages of errors may quote what a player sent. The database's tell of a full disk, and of no value.
        Failed($"{name}: {(error is SqliteException ? error.Message : error.GetType().Name)}\n{error.StackTrace}");
        return "server error";
    }

    internal ValueTask Handle(SocketSession session, Incoming incoming)
    {
        if (incoming.Name != AccountEvents.GetUser.Name && !IsFree(session.Account))
        {
            Barred(session.Account);
            session.Answer(incoming.Number, new() { Status = Response.Refused, Desc = "banned", code = 2 });
            return ValueTask.CompletedTask;
        }
        if (handlers.TryGetValue(incoming.Name, out var handler)) return handler(session, incoming);
        session.Answer(incoming.Number, new() { Status = Response.Refused, Desc = "unknown event" });
        return ValueTask.CompletedTask;
    }

    /// <summary>Whoever comes back after his line broke is the last one, so the first ones make room.</summary>
    internal void Enter(SocketSession session)
    {
        var all = sessions.AddOrUpdate(session.Account, [session], (_, others) => [.. others, session]);
        for (int i = 0; i < all.Length - Limits.OfAccount; i++) all[i].Close("too many games of one account");
    }

    /// <summary>All games of an account may let as much wait as one. Those that came last are the most likely to read it.</summary>
    internal void Relieve(string account)
    {
        var games = Of(account);
        long waiting = 0;
        for (int i = games.Count - 1; i >= 0; i--)
        {
            long more = games[i].Waiting;
            if (more > 0 && waiting > 0 && waiting + more > MessagePipe.MostWaiting) games[i].Close("reads too slowly");
            waiting += more;
        }
    }

    void Leave(SocketSession session)
    {
        if (session.Account == "") return;
        var left = sessions.AddOrUpdate(session.Account, [], (_, all) => Array.FindAll(all, other => other != session));
        if (left.Length == 0) sessions.TryRemove(new(session.Account, left));
        Left(session);
    }
}

/// <summary>The server understood, and says no.</summary>
public sealed class Refusal(string why, int code = 0) : Exception(why)
{
    public int Code => code;
}
