using Quarv.Engine;
using Quarv.Server;
using Quarv.Wire;

namespace Quarv.Tests;

/// <summary>A service and its players on one thread, with a clock that the test turns.</summary>
sealed class RoomTable
{
    public static readonly RoomEvent Chat = new(10, To.All), Whisper = new(14, To.One), Ready = new(15, To.Master);
    public static readonly RoomEvent Start = new(18, To.All, Right.Master);
    public static readonly RoomEvent RaceOnly = new(3, To.Others, Mode: 3);
    public static readonly RoomCall Door = new("OpenCloseDoorRPC", To.All, Keep.Last), Horn = new("SendHornPlayToNetwork", To.All);
    public static readonly RoomCall Name = new("PlayerNameSerializeee", To.All, Keep.All), Pickup = new("SendObjectActive", To.All, Keep.Last);

    public static RoomRules Rules() => new RoomRules
    {
        MessagesPerSecond = 1e6,
        Templates = { "car", "Character_0" },
        SharedProperties = { "MapVoting" },
    }.AddFrom(typeof(RoomTable));

    readonly List<RoomClient> clients = [];
    readonly Losses? losses;

    public RoomTable(Losses? losses = null, RoomRules? rules = null)
    {
        this.losses = losses;
        Service = new(rules ?? Rules(), ticket => new(ticket, ticket), () => Now) 
        {
            Dropped = Dropped.Add, RaceBegan = (a, b) => Races.Add($"{a} and {b}"), RaceLeft = (a, b) => Races.Add($"{a} left {b}"),
        };
    }

    public RoomService Service { get; }
    public List<string> Dropped { get; } = [];

    /// <summary>Whose ranked races have begun, and who has left them.</summary>
    public List<string> Races { get; } = [];
    public double Now { get; private set; }

    public RoomClient Player(string name, string version = "1")
    {
        var client = new RoomClient(new MemoryLink(Service, () => Now, losses), () => Now);
        client.Failed = error => throw new InvalidOperationException("A handler failed.", error);
        client.Connect(version, "local", name);
        clients.Add(client);
        Run();
        return client;
    }

    public RoomClient PlayerIn(string room, string name)
    {
        var client = Player(name);
        if (client.Rooms.ContainsKey(room)) client.Join(room);
        else client.Create(room, new(6));
        Run();
        Assert.Equal(RoomState.InRoom, client.State);
        return client;
    }

    /// <summary>Plays on, at 60 frames a second.</summary>
    public void Run(double seconds = 0.1, Action? frame = null)
    {
        for (double end = Now + seconds; Now < end; Now += 1 / 60.0)
        {
            Service.Tick();
            foreach (var client in clients) client.Poll();
            frame?.Invoke();
        }
    }
}
