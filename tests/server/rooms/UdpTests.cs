using System.Net;
using System.Net.Sockets;
using System.Numerics;
using Quarv.Engine;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Tests;

public sealed class UdpTests : IDisposable
{
    readonly FrameQueue frames = new();
    readonly UdpRoomServer server = new(new(RoomTable.Rules(), ticket => ticket == "stranger" ? null : new(ticket, ticket)));

    public UdpTests() => Assert.True(server.Start(IPAddress.Loopback, 0));

    public void Dispose() => server.Dispose();

    static RoomClient Player(IPEndPoint address, string name, string room = "ride")
    {
        var client = new RoomClient(new UdpLink(() => address));
        client.Reached += () => client.JoinOrCreate(room, new(32));
        client.Connect("1", "local", name);
        return client;
    }

    /// <summary>Two who answer it would never stop.</summary>
    [Fact]
    public void Neither_service_nor_game_answers_who_speaks_of_an_unknown_peer()
    {
        const byte unknown = 15, kinds = 31;
        using UdpClient stranger = new(new IPEndPoint(IPAddress.Loopback, 0));
        using var game = new UdpLink(() => (IPEndPoint)stranger.Client.LocalEndPoint!);
        game.Open("hello"u8);
        IPEndPoint? from = null;
        stranger.Receive(ref from);
        stranger.Send([unknown, 1], from);
        stranger.Send([unknown, 1], new IPEndPoint(IPAddress.Loopback, server.Port));
        Thread.Sleep(700);
        while (stranger.Available > 0) Assert.NotEqual(unknown, stranger.Receive(ref from)[0] & kinds);
    }

    [Fact]
    public void A_game_that_was_killed_leaves_before_one_that_stands_still()
    {
        BadNetwork killed = new(new(IPAddress.Loopback, server.Port), new()), still = new(new(IPAddress.Loopback, server.Port), new());
        using RoomClient anna = Player(new(IPAddress.Loopback, server.Port), "anna"), bert = Player(killed.Address, "bert"), carl = Player(still.Address, "carl");
        frames.RunUntil(() => anna.Players.Count == 3, frame: () =>
        {
            anna.Poll();
            bert.Poll();
            carl.Poll();
        });
        killed.Dispose();
        still.Dispose();
        server.Check("anna");
        server.Check("bert");
        frames.RunUntil(() => anna.Players.Count < 3, frame: anna.Poll);
        Assert.Equal(["anna", "carl"], anna.Players.Select(player => player.Name).Order());
    }

    [Fact]
    public void Nothing_reliable_is_lost_in_bad_weather()
    {
        using var proxy = new BadNetwork(new(IPAddress.Loopback, server.Port), new(delay: 0.05, jitter: 0.02, loss: 0.05));
        using var anna = Player(proxy.Address, "anna");
        frames.RunUntil(() => anna.State == RoomState.InRoom, frame: anna.Poll);
        using var bert = Player(proxy.Address, "bert");
        void Frame()
        {
            anna.Poll();
            bert.Poll();
        }
        frames.RunUntil(() => anna.Players.Count == 2 && bert.State == RoomState.InRoom, frame: Frame);

        int next = 0, states = 0;
        bert.On(RoomTable.Chat, (_, content) => Assert.Equal(next++, content[0]));
        bert.Spawned += (view, _, _, _) => view.StateArrived += (ref WireReader values, double _) => states += values.Int() == 5 ? 1 : 0;
        var car = anna.Spawn("car", default, Quaternion.Identity);
        anna.Raise(RoomTable.Chat, 0, new string('x', 15_000));
        int sent = 1;
        frames.RunUntil(() => next == 500, frame: () =>
        {
            Frame();
            if (sent == 500) return;
            anna.Raise(RoomTable.Chat, sent++);
            car.SendState(values => values.Put(5));
        });
        // The newest state wins: sent every millisecond, most are overtaken on their way.
        Assert.InRange(states, 10, 499);

        // Her farewell goes out once and may be lost: then the server learns of it as it does of a killed game.
        anna.Dispose();
        server.Check("anna");
        frames.RunUntil(() => bert.IsMaster, frame: bert.Poll);
    }

    [Fact]
    public void States_that_travel_together_arrive_one_by_one()
    {
        var address = new IPEndPoint(IPAddress.Loopback, server.Port);
        using var anna = Player(address, "anna");
        frames.RunUntil(() => anna.State == RoomState.InRoom, frame: anna.Poll);
        using var bert = Player(address, "bert");
        List<int> heard = [];
        int failed = 0;
        bert.Failed = _ => failed++;
        bert.Spawned += (view, _, _, _) => view.StateArrived += (ref WireReader values, double _) =>
        {
            int car = values.Int();
            if (car == 1) throw new InvalidOperationException();
            heard.Add(car);
        };
        frames.RunUntil(() => bert.State == RoomState.InRoom, frame: bert.Poll);
        List<RoomView> cars = [.. Enumerable.Range(0, 5).Select(_ => anna.Spawn("car", default, Quaternion.Identity))];
        for (int car = 0; car < cars.Count; car++) cars[car].SendState(values => values.Put(car).Put(new string('x', 300)));
        frames.RunUntil(() => heard.Count + failed == cars.Count, frame: bert.Poll);
        Assert.Equal((1, "0 2 3 4"), (failed, string.Join(' ', heard)));
    }

    [Fact]
    public void Who_has_no_ticket_is_turned_away()
    {
        using var stranger = Player(new(IPAddress.Loopback, server.Port), "stranger");
        string? why = null;
        stranger.Disconnected += reason => why = reason;
        frames.RunUntil(() => why != null, frame: stranger.Poll);
        Assert.Equal((RoomState.Offline, "refused"), (stranger.State, why));

        using var anna = Player(new(IPAddress.Loopback, server.Port), "anna");
        frames.RunUntil(() => anna.State == RoomState.InRoom, frame: anna.Poll);
        anna.Disconnected += reason => why = reason;
        using var again = Player(new(IPAddress.Loopback, server.Port), "anna");
        frames.RunUntil(() => anna.State == RoomState.Offline && again.State == RoomState.InRoom, frame: () =>
        {
            anna.Poll();
            again.Poll();
        });
        Assert.Equal("connected again", why);
    }

    [Fact]
    public void Noise_on_the_port_hurts_nobody()
    {
        var address = new IPEndPoint(IPAddress.Loopback, server.Port);
        using var anna = Player(address, "anna");
        frames.RunUntil(() => anna.State == RoomState.InRoom, frame: anna.Poll);
        using var socket = new UdpClient();
        socket.Connect(address);
        int sent = 0;
        foreach (byte[] packet in Noise.Of(20_000, new byte[40], new byte[1200], [5, 0, 0, 0, 0, 13, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 16]))
        {
            socket.Send(packet);
            if (++sent % 50 == 0) anna.Poll();
        }
        bool heard = false;
        anna.On(RoomTable.Chat, (_, _) => heard = true);
        anna.Raise(RoomTable.Chat);
        frames.RunUntil(() => heard, frame: anna.Poll);
    }

    [Fact]
    public void A_connection_can_be_given_up_while_it_is_made()
    {
        using var client = new RoomClient(new UdpLink(() => new(IPAddress.Loopback, server.Port)));
        for (int i = 0; i < 3; i++)
        {
            client.Connect("1", "local", "anna");
            client.Disconnect();
            frames.RunUntil(() => client.State == RoomState.Offline, frame: client.Poll);
        }
        client.Connect("1", "local", "anna");
        frames.RunUntil(() => client.State == RoomState.Lobby, frame: client.Poll);
    }

    [Fact]
    public void A_hundred_players_come_and_go()
    {
        var address = new IPEndPoint(IPAddress.Loopback, server.Port);
        Parallel.For(0, 8, thread =>
        {
            for (int round = 0; round < 12; round++)
            {
                using var client = Player(address, $"player {thread} {round}", "room " + round % 3);
                new FrameQueue().RunUntil(() => client.State == RoomState.InRoom, frame: client.Poll);
                for (int i = 0; i < 50; i++) client.Raise(RoomTable.Chat, i);
            }
        });
        using var last = Player(address, "last");
        frames.RunUntil(() => last.State == RoomState.InRoom, frame: last.Poll);
    }
}
