using System.Numerics;
using Quarv.Wire;

namespace Quarv.Engine;

public delegate void Spawned(RoomView view, Vector3 position, Quaternion rotation, object?[] content);

/// <summary>What the service tells.</summary>
public sealed partial class RoomClient
{
    const int MostHeld = 20_000;

    readonly Queue<byte[]> held = [];
    readonly Dictionary<byte, Signal<RoomPlayer, object?[]>> events = [];
    double clockAhead, nextClock, shortestTrip = double.MaxValue;

    /// <summary>The lobby is reached: after connecting, and after each room.</summary>
    public Signal Reached = new();
    public Signal<string> Disconnected = new();
    public Signal RoomsChanged = new();
    /// <summary>A room was not created, joined or found, and why.</summary>
    public Signal<RoomCode, string> Refused = new();
    /// <summary>What keeps another room shut; nothing when it would open.</summary>
    public Signal<string> Knocked = new();
    /// <summary>True when the room was created by this entry.</summary>
    public Signal<bool> Joined = new();
    /// <summary>True when this player wanted to, false when he was sent away.</summary>
    public Signal<bool> Left = new();
    public Signal<RoomPlayer> PlayerEntered = new(), PlayerLeft = new(), MasterChanged = new();
    public Signal<RoomPlayer, IReadOnlyDictionary<string, object?>> PlayerChanged = new();
    public Signal<IReadOnlyDictionary<string, object?>> RoomChanged = new();
    public event Spawned? Spawned;
    public Signal<RoomView> Destroyed = new();

    /// <summary>A handler threw. The messages after it are still delivered.</summary>
    public Action<Exception> Failed { get; set; } = Console.Error.WriteLine;

    /// <summary>Seconds to the service and back for a word that nothing holds up.</summary>
    public double Trip => shortestTrip == double.MaxValue ? 0 : shortestTrip;

    /// <summary>
    /// While true, what the room says is kept and comes later in the same order, as while a scene loads. The connection lives on.
    /// </summary>
    public bool Paused { get; set; }

    /// <summary>
    /// All who listen to a code hear it, until their component is destroyed. Modes use the same codes for different things, so check the
    /// content by its pattern.
    /// </summary>
    public void On(RoomEvent raised, Action<RoomPlayer, object?[]> handler)
    {
        if (!events.TryGetValue(raised.Code, out var listeners)) events[raised.Code] = listeners = new();
        listeners += handler;
    }

    public void Off(RoomEvent raised, Action<RoomPlayer, object?[]> handler)
    {
        if (events.TryGetValue(raised.Code, out var listeners)) listeners -= handler;
    }

    public void Poll()
    {
        while (!Paused && held.TryDequeue(out byte[]? old)) Deliver(old);
        link.Poll();
        if (State is RoomState.Offline or RoomState.Connecting || seconds() < nextClock) return;
        nextClock = seconds() + (shortestTrip == double.MaxValue ? 0.1 : 1);
        Send(Start(RoomCode.Clock).Put(seconds()), reliable: false);
    }

    /// <summary>The service tells nothing before it has heard us.</summary>
    void SpeakUp() => link.Send(Start(RoomCode.Clock).Put(seconds()).Written, true);

    void Arrive(ReadOnlySpan<byte> received)
    {
        if (received.IsEmpty || (RoomCode)received[0] != RoomCode.Together)
        {
            Hear(received);
            return;
        }
        var reader = new WireReader(received[1..]);
        while (!reader.Rest.IsEmpty && !reader.Failed) Hear(reader.Bytes());
    }

    void Hear(ReadOnlySpan<byte> received)
    {
        if (received.IsEmpty) return;
        var code = (RoomCode)received[0];
        if (code == RoomCode.Time || !Paused && held.Count == 0) Deliver(received);
        else if (code == RoomCode.Stated) return;
        else if (held.Count < MostHeld) held.Enqueue(received.ToArray());
        else link.Close();
    }

    void Deliver(ReadOnlySpan<byte> received)
    {
        var reader = new WireReader(received);
        try { Handle((RoomCode)reader.Raw(), ref reader); }
        catch (Exception error) { Failed(error); }
    }

    void Handle(RoomCode code, ref WireReader reader)
    {
        switch (code)
        {
            case RoomCode.Welcome: Welcome(ref reader); break;
            case RoomCode.Rooms: ReadRooms(ref reader); break;
            case RoomCode.Refused: Refuse(ref reader); break;
            case RoomCode.Joined: Join(ref reader); break;
            case RoomCode.Left: BeLeft(); break;
            case RoomCode.Time: SetClock(reader.Double(), reader.Double()); break;
            case RoomCode.PlayerEntered: Enter(new(reader.Int(), reader.Text(), reader.Properties()), reader.Complete); break;
            case RoomCode.PlayerLeft: Leave(reader.Int(), reader.Int()); break;
            case RoomCode.Master: Follow(Player(reader.Int())); break;
            case RoomCode.PlayerChanged: Change(Player(reader.Int()), reader.Properties()); break;
            case RoomCode.RoomChanged: ChangeRoom(ref reader); break;
            case RoomCode.Raised: Raise(Player(reader.Int()), reader.Byte(), reader.Content()); break;
            case RoomCode.Called: Call(Player(reader.Int()), reader.Int(), reader.Text(), reader.Content()); break;
            case RoomCode.Spawned:
                Spawn(Player(reader.Int()), reader.Int(), reader.Text(), reader.Vector(), reader.Rotation(), reader.Content());
                break;
            case RoomCode.Destroyed: if (views.Remove(reader.Int(), out var gone)) Destroyed.Raise(gone); break;
            case RoomCode.Stated: views.GetValueOrDefault(reader.Int())?.Receive(reader.Int(), reader.Double(), ref reader); break;
        }
    }

    RoomPlayer? Player(int actor) => Players.Find(player => player.Actor == actor);

    void Welcome(ref WireReader reader)
    {
        (Name, PlayersOnline, State) = (reader.Text(), reader.Int(), RoomState.Lobby);
        Reached.Raise();
    }

    void ReadRooms(ref WireReader reader)
    {
        foreach ((string name, object? entry) in reader.Properties())
            if (RoomListing.Read(name, entry) is { } listing) Rooms[name] = listing;
            else Rooms.Remove(name);
        PlayersOnline = reader.Int();
        RoomsChanged.Raise();
    }

    void Refuse(ref WireReader reader)
    {
        var (asked, why) = ((RoomCode)reader.Byte(), reader.Text());
        if (State == RoomState.InRoom && asked == RoomCode.Join)
        {
            Knocked.Raise(why == RoomRefusal.InAnother ? "" : why);
            return;
        }
        if (State == RoomState.Entering) State = RoomState.Lobby;
        Refused.Raise(asked, why);
    }

    void Join(ref WireReader reader)
    {
        ForgetRoom();
        LostRoom = null;
        RoomName = reader.Text();
        bool created = reader.Bool();
        int me = reader.Int(), master = reader.Int();
        Options = RoomOptions.Read(ref reader);
        clockAhead = reader.Double() - seconds();
        Properties = reader.Properties();
        foreach (object? entry in reader.Content())
            if (entry is object?[] and [int actor, string name, Dictionary<string, object?> properties]) Players.Add(new(actor, name, properties));
        (Me, Master, State) = (Player(me), Player(master), RoomState.InRoom);
        if (turnsBack) Leave();
        else Joined.Raise(created);
    }

    void BeLeft()
    {
        bool wanted = State == RoomState.Leaving;
        LostRoom = null;
        ForgetRoom();
        State = RoomState.Lobby;
        Left.Raise(wanted);
        Reached.Raise();
    }

    void ForgetRoom()
    {
        Players.Clear();
        views.Clear();
        Rooms.Clear();
        (Me, Master, RoomName, Properties) = (null, null, "", []);
        (lastView, nextClock, shortestTrip, openGroups) = (0, 0, double.MaxValue, 1);
    }

    void Lose(string why)
    {
        if (State == RoomState.InRoom) LostRoom = new(RoomName, Options, Properties, Players.FindIndex(player => player == Me));
        ForgetRoom();
        held.Clear();
        Paused = false;
        State = RoomState.Offline;
        Disconnected.Raise(why);
    }

    // The answer with the shortest trip was delayed least, so it is the most exact one. It ages, as two clocks drift apart.
    void SetClock(double asked, double clock)
    {
        double trip = seconds() - asked;
        if (trip < 0) return;
        shortestTrip *= 1.01;
        if (trip > shortestTrip) return;
        shortestTrip = trip;
        clockAhead = clock + trip / 2 - seconds();
    }

    void Enter(RoomPlayer player, bool readable)
    {
        if (!readable) return;
        Players.Add(player);
        PlayerEntered.Raise(player);
    }

    void Leave(int actor, int master)
    {
        if (Player(actor) is not { } player) return;
        Players.Remove(player);
        var before = Master;
        Master = Player(master);
        foreach (var view in views.Values.Where(view => view.Spawner == player).ToList())
        {
            views.Remove(view.Id);
            Destroyed.Raise(view);
        }
        PlayerLeft.Raise(player);
        if (Master != before && Master != null) MasterChanged.Raise(Master);
    }

    /// <summary>The first in the list leads.</summary>
    void Follow(RoomPlayer? master)
    {
        if (master == null || master == Master) return;
        Players.Remove(master);
        Players.Insert(0, master);
        Master = master;
        MasterChanged.Raise(master);
    }

    void Change(RoomPlayer? player, Dictionary<string, object?> changed)
    {
        if (player == null) return;
        Merge(player.Properties, changed);
        PlayerChanged.Raise(player, changed);
    }

    void ChangeRoom(ref WireReader reader)
    {
        Options = Options with { Open = reader.Bool(), Visible = reader.Bool(), Size = reader.Int() };
        var changed = reader.Properties();
        Merge(Properties, changed);
        RoomChanged.Raise(changed);
    }

    static void Merge(Dictionary<string, object?> into, Dictionary<string, object?> changed)
    {
        foreach ((string key, object? value) in changed)
            if (value == null) into.Remove(key);
            else into[key] = value;
    }

    void Raise(RoomPlayer? sender, byte code, object?[] content)
    {
        if (sender != null && events.TryGetValue(code, out var listeners)) listeners.Raise(sender, content);
    }

    void Call(RoomPlayer? sender, int view, string name, object?[] content)
    {
        if (sender != null) FindView(view)?.Receive(name, sender, content);
    }

    void Spawn(RoomPlayer? owner, int id, string template, Vector3 position, Quaternion rotation, object?[] content)
    {
        if (owner == null || views.ContainsKey(id)) return;
        var view = new RoomView(this, id, owner, template);
        views[id] = view;
        Spawned?.Invoke(view, position, rotation, content);
    }
}
