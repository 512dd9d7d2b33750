using Quarv.Wire;

namespace Quarv.Engine;

public delegate void StateReader(ref WireReader values, double clock);

/// <summary>One object that all players of a room have: calls and state streams find it by its number.</summary>
public sealed class RoomView
{
    readonly RoomClient client;
    readonly Dictionary<string, Action<RoomPlayer, object?[]>> calls = [];
    int sent, newest = -1;

    internal RoomView(RoomClient client, int id, RoomPlayer? spawner, string template) =>
        (this.client, Id, Spawner, Template) = (client, id, spawner, template);

    public int Id { get; }
    public string Template { get; }

    /// <summary>None for the scene's own views, which belong to whoever is master.</summary>
    public RoomPlayer? Spawner { get; }
    public RoomPlayer? Owner => Spawner ?? client.Master;
    public bool IsMine => Owner != null && Owner == client.Me;

    /// <summary>Who gets the states of this view: all for 0, else those who opened the group.</summary>
    public byte Group { get; set; }

    /// <summary>Read the values in the order in which the owner wrote them, and use them only if they are <c>Complete</c>.</summary>
    public event StateReader? StateArrived;

    /// <summary>One handler for each name. Check the content by its pattern: <c>if (content is [bool open])</c>.</summary>
    public void On(RoomCall call, Action<RoomPlayer, object?[]> handler) => calls[call.Name] = handler;

    public void Call(RoomCall call, params object?[] content) => client.SendCall(Id, call, call.To, 0, content);

    public void CallTo(RoomPlayer player, RoomCall call, params object?[] content) => client.SendCall(Id, call, To.One, player.Actor, content);

    /// <summary>Sends the whole state, unreliably; to be called about ten times a second by the owner.</summary>
    public void SendState(Action<WireWriter> write)
    {
        // A scene's view can have had another owner, whose count goes on.
        sent = Math.Max(sent, newest) + 1;
        client.SendState(Id, sent, Group, write);
    }

    internal void Receive(string call, RoomPlayer sender, object?[] content)
    {
        if (calls.TryGetValue(call, out var handler)) handler(sender, content);
    }

    internal void Receive(int number, double clock, ref WireReader values)
    {
        // A newer state went before: this one was overtaken on its way.
        if (number <= newest) return;
        newest = number;
        StateArrived?.Invoke(ref values, clock);
    }
}
