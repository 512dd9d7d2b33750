/*
 * Compares the processor time that a room service and a plain relay spend on each state that
 * arrives. Measure starts this same program again as a child process, which runs Serve with the
 * kind "own" or "bare" and answers questions line by line over its standard input and output. Own
 * and Bare build the matching clients in the parent and hand back two functions, one that drives
 * the load and one that stops the clients. Both share Drive for the pace, and both read the static
 * field rooms, which must be set before Measure is called.
 */
using System.Diagnostics;
using System.Net;
using System.Numerics;
using LiteNetLib;
using Quarv.Engine;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Bench;

/// <summary>
/// Fifty rooms of ten cars that tell their state ten times a second. The service runs in a process of its own, so that only its work
/// counts; beside it the bare library passes the same bytes on unread, over the same sockets. Then as many players as the service lets in.
/// </summary>
static class RoomRaces
{
    public const string ServiceWord = "room-service";
    const string Port = "port", Work = "work";
    const int Cars = 10, Runs = 3, Warming = 10, Seconds = 6, StatesPerSecond = 10, Values = 58;

    static int rooms;

    sealed record Result(double Work, long Arrived)
    {
        public double Each => Work / Arrived;
    }

    public static void Run()
    {
        Run(50);
        Run(200);
    }

    static void Run(int count)
    {
        rooms = count;
        Console.WriteLine($"\n{rooms} rooms of {Cars} cars, {StatesPerSecond} states a second");
        List<Result> bare = [], own = [];
        // Other work of the machine can only make a run dearer.
        for (int i = 0; i < Runs; i++)
        {
            // The two kinds take turns, so a slow spell of the machine is less likely to fall on
            // one of them alone. The cheapest run of each kind is compared below.
            bare.Add(Measure("bare", Bare));
            own.Add(Measure("own", Own));
        }
        Result best = bare.MinBy(run => run.Each)!, mine = own.MinBy(run => run.Each)!;
        // Each car's state goes to the nine others of its room. With 50 rooms that is 50 x 10 x 9
        // x 6 seconds x 10 states, or 270000 arrivals.
        double expected = (double)rooms * Cars * (Cars - 1) * Seconds * StatesPerSecond;
        Console.WriteLine($"  {mine.Each / best.Each,6:0.00} x the processor time of a bare relay for each state; arrived {mine.Arrived / expected:0.0 %} and {best.Arrived / expected:0.0 %}");
    }

    static Result Measure(string kind, Func<Func<int>, (Func<int, long> Drive, Action Stop)> enter)
    {
        using var service = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [typeof(RoomRaces).Assembly.Location, ServiceWord, kind]) {
            RedirectStandardOutput = true, RedirectStandardInput = true })!;
        var (drive, stop) = enter(() => (int)Ask(Port));
        // Until the service's code is compiled for good.
        long early = drive(Warming);
        double before = Ask(Work);
        // The count that drive returns runs on from the warming, so the early arrivals are taken
        // off. The processor time is likewise a difference between two answers, which leaves out
        // start, joining and compiling.
        long arrived = drive(Seconds) - early;
        double work = Ask(Work) - before;
        stop();
        // The end of its input is what makes the child leave the loop in Answer. Without it the
        // wait below would not end.
        service.StandardInput.Close();
        service.WaitForExit();
        return new(work, arrived);

        double Ask(string question)
        {
            // Question and answer are one line each and strictly alternate; a further line written
            // by the child would be read as the next answer.
            service.StandardInput.WriteLine(question);
            return double.Parse(service.StandardOutput.ReadLine()!);
        }
    }

    /// <summary>Sends and polls from a few threads, as many machines would.</summary>
    static void Drive(int seconds, int players, Action<int> send, Action<int> poll)
    {
        // Players are dealt out by remainder: part 2 has players 2, 8, 14 and so on. No two parts
        // touch the same player, so a client is not used by two threads at once.
        Parallel.For(0, 6, new() { MaxDegreeOfParallelism = 6 }, part =>
        {
            var clock = Stopwatch.StartNew();
            for (int round = 0; round < seconds * StatesPerSecond; round++)
            {
                for (int player = part; player < players; player += 6) send(player);
                // The end of a round is reckoned from the start of the clock, not from the round
                // before, so delays do not add up: round 0 ends at 0.1 s, round 9 at 1 s.
                while (clock.Elapsed.TotalSeconds < (round + 1.0) / StatesPerSecond)
                {
                    for (int player = part; player < players; player += 6) poll(player);
                    Thread.Sleep(10);
                }
            }
        });
    }

    static (Func<int, long>, Action) Own(Func<int> port)
    {
        long arrived = 0;
        var clients = new List<RoomClient>();
        var cars = new List<RoomView>();
        for (int i = 0; i < rooms * Cars; i++)
        {
            string room = $"room {i / Cars}";
            var client = new RoomClient(new QuietLink(port()));
            // Attached before connecting, so that no car that appears during the joining is
            // missed. The counter is raised atomically because the parts of Drive poll at the same
            // time.
            client.Spawned += (view, _, _, _) => view.StateArrived += (ref WireReader _, double _) => Interlocked.Increment(ref arrived);
            client.Reached += () => client.JoinOrCreate(room, new(Cars));
            client.Connect("1", "local", $"player {i}");
            clients.Add(client);
            // Who is not polled for some seconds counts as gone.
            if (i % 50 == 49) PollUntil(clients, client => client.State == RoomState.InRoom);
        }
        // Cars are spawned in the order of the clients, so cars[n] belongs to clients[n]; the
        // sending and polling below rely on that.
        cars.AddRange(clients.Select(client => client.Spawn("golf", default, Quaternion.Identity)));
        PollUntil(clients, client => client.Players.Count == Cars);
        return (seconds =>
        {
            Drive(seconds, cars.Count, player => cars[player].SendState(values =>
            {
                for (int value = 0; value < Values; value++) values.Put(value * 0.5f);
            }), player => clients[player].Poll());
            return arrived;
        }, () => clients.ForEach(client => client.Dispose()));
    }

    static void PollUntil(List<RoomClient> clients, Func<RoomClient, bool> ready)
    {
        for (var clock = Stopwatch.StartNew(); !clients.TrueForAll(client => ready(client)); Thread.Sleep(1))
        {
            clients.ForEach(client => client.Poll());
            if (clock.Elapsed.TotalSeconds > 30) throw new TimeoutException("Some players do not get in.");
        }
    }

    static (Func<int, long>, Action) Bare(Func<int> port)
    {
        long arrived = 0;
        var clients = new List<QuietManager>();
        for (int i = 0; i < rooms * Cars; i++)
        {
            var events = new EventBasedNetListener();
            events.NetworkReceiveEvent += (_, _, _, _) => Interlocked.Increment(ref arrived);
            var client = new QuietManager(events);
            client.Net.Connect("127.0.0.1", port(), "");
            // Each client is fully connected before the next one is made. The relay numbers its
            // peers as they come, so this keeps the numbers in order and its count up to date when
            // the next port is asked for.
            for (; client.Net.FirstPeer is not { ConnectionState: ConnectionState.Connected }; Thread.Sleep(1)) client.Work();
            clients.Add(client);
        }
        byte[] state = new byte[Values * 5 + 20];
        return (seconds =>
        {
            Drive(seconds, clients.Count, player => clients[player].Net.FirstPeer?.Send(state.AsSpan(), DeliveryMethod.Unreliable),
                player => clients[player].Work());
            return arrived;
        }, () => clients.ForEach(client => client.Net.Stop()));
    }

    /// <summary>The other process: when it is asked it says where the next player goes, or its processor time.</summary>
    public static void Serve(string kind)
    {
        if (kind == "own")
        {
            using var server = new UdpRoomServer(new(RoomProtocol.Rules(), ticket => new(ticket, ticket)));
            server.Start(IPAddress.Loopback, 0);
            Answer(() => server.Port);
            return;
        }
        var peers = new List<NetPeer>();
        var events = new EventBasedNetListener();
        events.ConnectionRequestEvent += request =>
        {
            var peer = request.Accept();
            peer.Tag = peers.Count;
            peers.Add(peer);
        };
        events.NetworkReceiveEvent += (from, reader, _, _) =>
        {
            // Rooms are blocks of ten consecutive numbers: peer 37 gives first = 30, and its state
            // goes to 30 to 39 except 37. All ten must have connected before anybody sends, or the
            // index would run past the list.
            int me = (int)from.Tag, first = me / Cars * Cars;
            var state = reader.GetRemainingBytesSpan(); // Empty when it is asked again.
            for (int other = first; other < first + Cars; other++)
                if (other != me) peers[other].Send(state, DeliveryMethod.Unreliable);
        };
        var sockets = new List<NetManager>();
        Answer(() =>
        {
            // Asking for the port can open a socket. The first question finds 0 >= 0 and opens
            // one, so the list is not empty below; later ones open another when the existing
            // sockets have their full number of players.
            if (peers.Count >= sockets.Count * UdpRoomServer.PlayersEach)
            {
                sockets.Add(UdpRoomServer.NewSocket(events));
                sockets[^1].Start(IPAddress.Loopback, IPAddress.IPv6None, 0);
            }
            return sockets[^1].LocalPort;
        });
        sockets.ForEach(socket => socket.Stop());
    }

    static void Answer(Func<int> port)
    {
        using var process = Process.GetCurrentProcess();
        while (Console.ReadLine() is { } question)
        {
            // A Process object keeps the figures it has read once; without the refresh the second
            // answer would repeat the first.
            process.Refresh();
            Console.WriteLine(question == Port ? port() : process.TotalProcessorTime.TotalSeconds);
        }
    }
}
