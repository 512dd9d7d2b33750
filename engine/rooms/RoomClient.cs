using System.Diagnostics;
using System.Numerics;
using Quarv.Wire;

namespace Quarv.Engine;

/// <summary>A room as it was last told.</summary>
/// <param name="Before">How many players would have led it before this one.</param>
public sealed record LostRoom(string Name, RoomOptions Options, IReadOnlyDictionary<string, object?> Properties, int Before);

public enum RoomState { Offline, Connecting, Lobby, Entering, InRoom, Leaving }

/// <summary>
/// The game's side of the room service. Everything happens on the main thread: events are raised during <see cref="Poll"/>.
/// </summary>
public sealed partial class RoomClient : IDisposable
{
    readonly IServiceLink link;
    readonly Func<double> seconds;
    readonly WireWriter message = new();
    readonly Dictionary<int, RoomView> views = [];
    int lastView, openGroups = 1;

    /// <summary>He has left before he was let in.</summary>
    bool turnsBack;

    public RoomClient(IServiceLink link, Func<double>? seconds = null)
    {
        this.link = link;
        this.seconds = seconds ?? (() => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency);
        link.Opened += SpeakUp;
        link.Arrived += Arrive;
        link.Closed += Lose;
    }

    public RoomState State { get; private set; }
    public string Name { get; private set; } = "";
    public int PlayersOnline { get; private set; }
    public Dictionary<string, RoomListing> Rooms { get; } = [];

    public string RoomName { get; private set; } = "";
    public RoomOptions Options { get; private set; } = new(0);
    public Dictionary<string, object?> Properties { get; private set; } = [];
    public List<RoomPlayer> Players { get; } = [];

    /// <summary>Where the player was when the connection broke, until he enters a room or leaves this one.</summary>
    public LostRoom? LostRoom { get; private set; }

    public RoomPlayer? Me { get; private set; }
    public RoomPlayer? Master { get; private set; }
    public bool IsMaster => Me != null && Me == Master;

    /// <summary>Seconds since the room was created, the same for all its players.</summary>
    public double Clock => seconds() + clockAhead;

    public void Connect(string version, string region, string ticket)
    {
        if (State != RoomState.Offline) return;
        State = RoomState.Connecting;
        new Hello(version, region, ticket).Write(message);
        link.Open(message.Written);
    }

    public void Disconnect()
    {
        if (State != RoomState.Offline) link.Close();
    }

    /// <summary>An empty name lets the service choose one.</summary>
    public void Create(string name, RoomOptions options, Dictionary<string, object?>? properties = null, params string[] expected) =>
        Create(name, false, options, properties, expected);

    /// <summary>For players who agreed on a name: the first one creates the room, whoever that is.</summary>
    public void JoinOrCreate(string name, RoomOptions options, Dictionary<string, object?>? properties = null, params string[] expected) =>
        Create(name, true, options, properties, expected);

    void Create(string name, bool enterExisting, RoomOptions options, Dictionary<string, object?>? properties, string[] expected)
    {
        Start(RoomCode.Create).Put(name).Put(enterExisting);
        options.Write(message).Put((object)(properties ?? [])).Put((object)expected);
        Enter(RoomCode.Create);
    }

    public void Join(string name, string password = "")
    {
        Start(RoomCode.Join).Put(name).Put(password);
        Enter(RoomCode.Join);
    }

    /// <summary>Asks from within a room whether another one would take the player; <see cref="Knocked"/> tells.</summary>
    public void Knock(string name, string password = "")
    {
        if (State == RoomState.InRoom) Send(Start(RoomCode.Join).Put(name).Put(password));
    }

    /// <summary>Any open room of the lobby that fits; the size counts unless it is 0.</summary>
    public void JoinRandom(string lobby, int size, Condition[] conditions, params string[] expected)
    {
        object?[] wanted = Array.ConvertAll(conditions, item => (object?)new object?[] { item.Property, (byte)item.Compare, item.Value });
        Start(RoomCode.JoinRandom).Put(lobby).Put(size).Put((object)wanted).Put((object)expected);
        Enter(RoomCode.JoinRandom);
    }

    /// <summary>The same, or else a room of one's own, in one step: two who come at once meet.</summary>
    public void JoinRandomOrCreate(string lobby, int size, Condition[] conditions, string name, RoomOptions options, Dictionary<string, object?> properties)
    {
        object?[] wanted = Array.ConvertAll(conditions, item => (object?)new object?[] { item.Property, (byte)item.Compare, item.Value });
        options.Write(Start(RoomCode.JoinRandom).Put(lobby).Put(size).Put((object)wanted).Put((object)Array.Empty<string>()).Put(name)).Put((object)properties);
        Enter(RoomCode.JoinRandom);
    }

    void Enter(RoomCode way)
    {
        if (State != RoomState.Lobby)
        {
            Refused.Raise(way, "not in the lobby");
            return;
        }
        (State, turnsBack) = (RoomState.Entering, false);
        Send();
    }

    /// <summary>Whoever waits to be let in goes as soon as he is.</summary>
    public void Leave()
    {
        LostRoom = null;
        turnsBack = State == RoomState.Entering;
        if (State != RoomState.InRoom) return;
        State = RoomState.Leaving;
        Start(RoomCode.Leave);
        Send();
    }

    public void SetOptions(bool open, bool visible, int size) => Send(Start(RoomCode.Options).Put(open).Put(visible).Put(size));

    /// <summary>Merged into the room's properties; a value of none removes one. They change here when the service says so.</summary>
    public void SetRoom(Dictionary<string, object?> changed) => Send(Start(RoomCode.RoomProperties).Put((object)changed));

    public void SetMe(Dictionary<string, object?> changed) => Send(Start(RoomCode.PlayerProperties).Put((object)changed));

    public void Kick(RoomPlayer player) => Send(Start(RoomCode.Kick).Put(player.Actor));

    /// <summary>Whoever has one of these numbers needs no password for this room.</summary>
    public void Invite(params string[] numbers) => Send(Start(RoomCode.Invite).Put((object)numbers));

    public void Raise(RoomEvent raised, params object?[] content) => SendEvent(raised, raised.To, 0, content);

    public void RaiseTo(RoomPlayer player, RoomEvent raised, params object?[] content) => SendEvent(raised, To.One, player.Actor, content);

    void SendEvent(RoomEvent raised, To to, int actor, object?[] content)
    {
        if (State == RoomState.InRoom) Send(Start(RoomCode.Event).Put(raised.Code).Put((byte)to).Put(actor).Put((object)content), raised.Reliable);
    }

    /// <summary>Makes an object known to all others, now and later. The own one is built by the caller.</summary>
    public RoomView Spawn(string template, Vector3 position, Quaternion rotation, params object?[] content)
    {
        if (Me == null) throw new InvalidOperationException("Objects are spawned in a room.");
        do lastView = (lastView + 1) % ViewIds.Each;
        while (views.ContainsKey(Me.Actor * ViewIds.Each + lastView));
        var view = new RoomView(this, Me.Actor * ViewIds.Each + lastView, Me, template);
        views[view.Id] = view;
        Send(Start(RoomCode.Spawn).Put(view.Id).Put(template).Put(position).Put(rotation).Put((object)content));
        return view;
    }

    public void Destroy(RoomView view)
    {
        if (views.Remove(view.Id)) Send(Start(RoomCode.Destroy).Put(view.Id));
    }

    /// <summary>A view that the scene itself has on every machine, numbered from 1 to 999.</summary>
    public RoomView SceneView(int id)
    {
        if (!views.TryGetValue(id, out var view)) views[id] = view = new(this, id, null, "");
        return view;
    }

    public RoomView? FindView(int id) => views.GetValueOrDefault(id);

    internal void SendCall(int view, RoomCall call, To to, int actor, object?[] content)
    {
        if (State != RoomState.InRoom) return;
        // Only the owner makes such calls, so their order is the same for all and the owner need not wait for the service.
        bool atOnce = to == To.All && call.Right == Right.Owner;
        Send(Start(RoomCode.Call).Put(view).Put(call.Name).Put((byte)(atOnce ? To.Others : to)).Put(actor).Put((object)content));
        if (atOnce) Call(Me, view, call.Name, content);
    }

    /// <summary>Opens or closes the state streams of a group, 1 to 20, both ways. Those of group 0 reach all.</summary>
    public void SetGroup(int group, bool open)
    {
        if (group is < 1 or > 20) throw new ArgumentOutOfRangeException(nameof(group));
        openGroups = open ? openGroups | 1 << group : openGroups & ~(1 << group);
        Send(Start(RoomCode.Groups).Put(openGroups));
    }

    /// <summary>Sends at once what would wait for the next few milliseconds, as before a frame that takes long.</summary>
    public void Flush() => link.Flush();

    internal void SendState(int view, int number, byte group, Action<WireWriter> write)
    {
        if (State != RoomState.InRoom || (openGroups & 1 << group) == 0) return;
        write(Start(RoomCode.State).Put(group).Put(view).Put(number).Put(Clock));
        Send(message, reliable: false);
    }

    WireWriter Start(RoomCode code) => message.Clear().Raw((byte)code);

    void Send() => Send(message);

    void Send(WireWriter written, bool reliable = true)
    {
        if (State is not (RoomState.Offline or RoomState.Connecting)) link.Send(written.Written, reliable);
    }

    public void Dispose() => link.Dispose();
}
