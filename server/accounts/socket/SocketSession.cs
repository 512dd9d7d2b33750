using System.Net;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>One connected game. Its events are handled one after the other, those of different games side by side.</summary>
public sealed class SocketSession
{
    readonly SocketServer server;
    readonly MessagePipe pipe;
    readonly IPAddress address;
    DateTime verifiedUntil, greetingUntil;

    internal SocketSession(SocketServer server, MessagePipe pipe, IPAddress address) =>
        (this.server, this.pipe, this.address) = (server, pipe, address);

    /// <summary>Told once it is proven whose game it is.</summary>
    internal Action Greeted { get; init; } = () => { };

    public string Id { get; } = Guid.NewGuid().ToString("N");

    /// <summary>Whose game it is, as its greeting proved; no other message can change it. Empty before.</summary>
    public string Account { get; private set; } = "";

    /// <summary>It stopped answering. A game that has ended closes its connection.</summary>
    public bool WasSilent => pipe.Ending == "silent";

    /// <summary>Shared by all of a household.</summary>
    internal IPAddress Address => address;

    internal long Waiting => pipe.Waiting;

    bool Verified => Account != "" && DateTime.UtcNow < verifiedUntil;

    public void Push<T>(Push<T> push, T message) => Send(Frame.Event(push.Name, WireJson.Write(message)));

    internal void Send(byte[] frame)
    {
        pipe.Send(frame);
        server.Relieve(Account);
    }

    public void Close(string why) => pipe.Cut(why);

    internal void Answer(int? number, Response reply)
    {
        if (number is not int asked) return;
        byte[] frame = Frame.Answer(asked, WireJson.Write(reply));
        Owe(frame.Length / server.Limits.BytesOfEvent);
        Send(frame);
    }

    TimeSpan Owe(int events) => server.Events.Owe(Account == "" ? Id : Account, events);

    internal async Task Run()
    {
        var limits = server.Limits;
        _ = pipe.Write();
        pipe.Send(Encoding.UTF8.GetBytes("0" + JsonConvert.SerializeObject(new
        {
            sid = Id,
            upgrades = Array.Empty<string>(),
            pingInterval = (int)limits.PingInterval.TotalMilliseconds,
            pingTimeout = (int)limits.PingTimeout.TotalMilliseconds,
        })));
        pipe.Send(Frame.Connected);
        Challenge(Pushes.Test);

        using (new Timer(_ => { if (Account == "") Close("no greeting"); }, null, limits.GreetingTime, Timeout.InfiniteTimeSpan))
        {
            while (await pipe.Receive(limits.PingInterval + limits.PingTimeout) is { IsEmpty: false } message)
            {
                // Before it is heard: who connects anew for each message waits, too.
                var wait = Owe(1 + message.Length / limits.BytesOfEvent);
                if (wait > TimeSpan.Zero && !await pipe.Rest(wait)) continue;
                if (Frame.Is(message, "2")) pipe.Send(Frame.Pong);
                else if (await Handle(message) is { } wrong)
                {
                    pipe.Ending = wrong;
                    break;
                }
            }
        }
        await pipe.Close();
    }

    /// <summary>What is wrong with the message, if anything: then the connection ends.</summary>
    async ValueTask<string?> Handle(ReadOnlyMemory<byte> message)
    {
        if (Frame.Is(message, "41")) return "closed";
        if (!Frame.Is(message, "42") || !Frame.TryRead(message, out var incoming)) return "malformed message";
        if (incoming.Name == SessionEvents.Verification.Name) return await Verify(incoming);
        if (incoming.Name == SessionEvents.NewToken.Name) Challenge(Pushes.VerifyNewToken);
        else if (incoming.Name == SessionEvents.DeleteSession.Name)
        {
            verifiedUntil = default;
            Push(Pushes.SessionDeleted, null);
        }
        else if (Verified) await server.Handle(this, incoming);
        else Answer(incoming.Number, new() { Status = Response.SessionOver, Desc = "the session is not verified" });
        return null;
    }

    void Challenge(Push<TestEmitResponse> push)
    {
        greetingUntil = DateTime.UtcNow + server.Limits.GreetingTime;
        string claims = JsonConvert.SerializeObject(new { session = Id, exp = new DateTimeOffset(greetingUntil).ToUnixTimeSeconds() });
        Push(push, new() { Status = Response.Done, jwt = SignedToken.Create(claims, server.Key) });
    }

    async ValueTask<string?> Verify(Incoming incoming)
    {
        if (Read(incoming) is not { } request || !IsAnswer(request.encrypted)) return "greeting refused";
        request.GooglePlayId = SealedText.Open(request.GooglePlayId, server.Key, Id) ?? "";
        if (await server.Admit(request, address) is not { } account || Account != "" && Account != account)
        {
            Answer(incoming.Number, new() { Status = Response.Refused, Desc = "missing_information" });
            return null;
        }
        verifiedUntil = DateTime.UtcNow + server.Limits.VerifiedTime;
        pipe.LargestMessage = server.Limits.LargestMessage;
        if (Account == "")
        {
            Account = account;
            server.Enter(this);
            Greeted();
        }
        Answer(incoming.Number, new() { Status = Response.Done });
        return null;
    }

    static VerificationRequest? Read(Incoming incoming)
    {
        try { return incoming.Read<VerificationRequest>(); }
        catch (JsonException) { return null; }
    }

    bool IsAnswer(string? token)
    {
        if (DateTime.UtcNow > greetingUntil || SignedToken.Read(token, server.Key) is not { } text) return false;
        try
        {
            JObject claims = JObject.Parse(text);
            return (string?)claims["session"] == Id && (int?)claims["success"] == 1;
        }
        catch (Exception error) when (error is JsonException or ArgumentException or FormatException or OverflowException)
        {
            return false;
        }
    }
}
