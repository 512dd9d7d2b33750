using System.Net;
using System.Net.Sockets;
using System.Text;
using Newtonsoft.Json.Linq;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>Takes one game at a time, and writes down what it says. Each push is sent as soon as it is asked for.</summary>
sealed class RecordingServer : IDisposable
{
    readonly HttpListener listener = new();
    readonly Dictionary<string, JToken?> heard;
    MessagePipe? pipe;

    public RecordingServer(Dictionary<string, JToken?> heard)
    {
        this.heard = heard;
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Address = new($"ws://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}");
        }
        listener.Prefixes.Add($"http://127.0.0.1:{Address.Port}/");
        listener.Start();
        _ = Task.Run(Listen);
    }

    public Uri Address { get; }

    /// <summary>Answers by the event's name; what is missing stays unanswered.</summary>
    public Dictionary<string, Func<int, string>> Answers { get; } = [];

    public void Push(string name, string json) => pipe!.Send(Frame.Event(name, json));

    async Task Listen()
    {
        while (listener.IsListening)
        {
            var context = await listener.GetContextAsync();
            var socket = (await context.AcceptWebSocketAsync(null)).WebSocket;
            pipe = new(socket, default);
            _ = pipe.Write();
            pipe.Send("0{\"sid\":\"1\",\"upgrades\":[],\"pingInterval\":25000,\"pingTimeout\":5000}"u8.ToArray());
            pipe.Send(Frame.Connected);
            int times = 0;
            while (await pipe.Receive(TimeSpan.FromMinutes(1)) is { IsEmpty: false } message)
            {
                if (!Frame.Is(message, "42") || !Frame.TryRead(message, out var incoming)) continue;
                lock (heard) heard[incoming.Name] = JToken.Parse(Encoding.UTF8.GetString(incoming.Data.Span));
                if (incoming.Number is int number && Answers.TryGetValue(incoming.Name, out var answer))
                    pipe.Send(Frame.Answer(number, answer(++times)));
            }
        }
    }

    public void Dispose() => listener.Close();
}
