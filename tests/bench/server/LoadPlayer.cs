using System.Net.WebSockets;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quarv.Wire;

namespace Quarv.Bench;

/// <summary>One ask after the other over a web socket, with as little around it as possible.</summary>
sealed class LoadPlayer : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    readonly ClientWebSocket socket = new();
    MessagePipe pipe = null!;
    int asked;

    /// <summary>Without an id it says nothing before its first ask.</summary>
    public static async Task<LoadPlayer> Enter(int port, string? id, string key)
    {
        var player = new LoadPlayer();
        await player.socket.ConnectAsync(new($"ws://127.0.0.1:{port}/socket.io/?EIO=3&transport=websocket"), default);
        player.pipe = new(player.socket, default) { LargestMessage = 1 << 20 };
        _ = player.pipe.Write();
        if (id != null) await player.Greet(id, key);
        return player;
    }

    async Task Greet(string id, string key)
    {
        Incoming incoming = default;
        while (incoming.Name != Pushes.Test.Name) Frame.TryRead(await pipe.Receive(patience), out incoming);
        JObject claims = JObject.Parse(SignedToken.Read(incoming.Read<TestEmitResponse>()!.jwt, key)!);
        claims["success"] = 1;
        string proof = SignedToken.Create(claims.ToString(Formatting.None), key);
        await Ask(SessionEvents.Verification.Name, WireJson.WriteRequest(new VerificationRequest(proof) 
        {
            GooglePlayId = SealedText.Seal(id, key, (string)claims["session"]!),
        }));
    }

    public async Task Ask(string name, string json)
    {
        pipe.Send(Frame.Event(name, json, ++asked));
        // An echo comes back as the event itself, an answer as one; pushes have no number.
        while (true)
        {
            var message = await pipe.Receive(patience);
            if (message.IsEmpty) throw new InvalidOperationException(pipe.Ending);
            if (Frame.Is(message, $"43{asked}[") || Frame.Is(message, $"42{asked}[")) return;
        }
    }

    public void Dispose() => pipe.Dispose();
}
