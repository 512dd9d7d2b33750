using System.Diagnostics;
using System.Net;
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Bench;

/// <summary>What a game receives of nine others who are spread over the ocean city, with areas and without.</summary>
static class AreaRaces
{
    const int Players = 10, StatesPerSecond = 10, Seconds = 4, Cities = 6, Values = 58;

    public static void Run()
    {
        var plan = OceanPlan.Create();
        var areas = RoomnetNetworkCulling.AreasOf(new(plan, new(plan), (_, _) => 0));
        using var server = new UdpRoomServer(new(RoomProtocol.Rules(), ticket => new(ticket, ticket)));
        server.Start(IPAddress.Loopback, 0);
        long all = Measure(server.Port, areas, divided: false), heard = Measure(server.Port, areas, divided: true);
        Console.WriteLine($"\n{Players} players spread over the ocean city, what each receives");
        Console.WriteLine($"  {heard / (double)all,5:0.00} x  {heard / 1024.0 / Players / Seconds / Cities,5:0.0} KB/s with areas, {all / 1024.0 / Players / Seconds / Cities:0.0} KB/s without");
    }

    static long Measure(int port, Vector3[] areas, bool divided)
    {
        long received = 0;
        Random dice = new(8);
        for (int city = 0; city < Cities; city++)
        {
            var clients = Enumerable.Range(0, Players).Select(i => new RoomClient(new QuietLink(port))).ToArray();
            for (int i = 0; i < Players; i++)
            {
                var client = clients[i];
                client.Reached += () => client.JoinOrCreate("city", new(Players));
                client.Spawned += (view, _, _, _) => view.StateArrived += (ref WireReader values, double _) => received += values.Rest.Length;
                client.Connect("1", "local", $"{(divided ? "near" : "all")} {i}");
            }
            Until(clients, () => Array.TrueForAll(clients, client => client.Players.Count == Players));
            var cars = Array.ConvertAll(clients, client => client.Spawn(Database.StarterCar, default, Quaternion.Identity));
            var ears = Array.ConvertAll(clients, _ => new SceneObject("Ears").Add(new RoomnetNetworkCulling { Areas = areas }));
            for (int i = 0; i < Players; i++)
            {
                ears[i].Move(areas[dice.Next(areas.Length)] + new Vector3(dice.Next(-150, 150), 0, dice.Next(-150, 150)));
                if (divided)
                    foreach (int area in ears[i].Heard) clients[i].SetGroup(area, true);
            }
            for (int round = 0; round < Seconds * StatesPerSecond; round++)
            {
                for (int i = 0; i < Players; i++)
                {
                    cars[i].Group = !divided || round % StatesPerSecond == 0 ? (byte)0 : (byte)ears[i].MyArea;
                    cars[i].SendState(values =>
                    {
                        for (int value = 0; value < Values; value++) values.Put(value * 0.5f);
                    });
                }
                var clock = Stopwatch.StartNew();
                Until(clients, () => clock.ElapsedMilliseconds > 30);
            }
            foreach (var client in clients) client.Dispose();
        }
        return received;
    }

    static void Until(RoomClient[] clients, Func<bool> done)
    {
        for (var clock = Stopwatch.StartNew(); !done(); Thread.Sleep(1))
        {
            foreach (var client in clients) client.Poll();
            if (clock.Elapsed.TotalSeconds > 30) throw new TimeoutException("The players do not meet.");
        }
    }
}
