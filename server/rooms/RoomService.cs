using System.Diagnostics;
using Quarv.Wire;

namespace Quarv.Server;

/// <summary>
/// Holds rooms and passes messages on. It knows no sockets: a server calls it from any thread, one call runs at a time.
/// </summary>
public sealed partial class RoomService(RoomRules rules, Func<string, RoomPass?> readTicket, Func<double>? seconds = null)
{
    const int LargestMessage = 64 << 10;

    readonly Lock gate = new();
    readonly Dictionary<(string Version, string Region), Hall> halls = [];
    readonly Dictionary<string, Member> players = [];
    readonly Dictionary<string, RoomAllowances> allowances = [];
    readonly Dictionary<string, double> holds = [];
    readonly WireWriter message = new(), scratch = new();
    readonly Func<double> seconds = seconds ?? (() => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency);
    readonly double interruptedUntil;

    int Online => players.Count;

    /// <summary>Told what was dropped and why: the place to look when a new event or call does not arrive.</summary>
    public Action<string>? Dropped { get; set; }

    /// <summary>Hears the numbers of two whose ranked race begins.</summary>
    public Action<string, string>? RaceBegan { get; init; }

    /// <summary>Hears who leaves such a race, and whom.</summary>
    public Action<string, string>? RaceLeft { get; init; }

    /// <summary>Hears the number of who comes to a room, and its name.</summary>
    public Action<string, string>? Came { get; init; }

    /// <summary>The same for who finds it shut, and for who leaves it or sends another one away.</summary>
    public Action<string, string>? ShutOut { get; init; }
    public Action<string, string>? Went { get; init; }

    /// <summary>Hears the name of a ride, whose it is now, and how many it holds; of one that has ended no owner.</summary>
    public Action<string, string, int>? Owned { get; init; }

    /// <summary>Rides that the end of the last service has interrupted: for a while they are still their owners'.</summary>
    public IReadOnlyDictionary<string, (string Owner, int Size)> Interrupted
    {
        get;
        init => (field, interruptedUntil) = (value, seconds() + rules.SecondsToReturn);
    } = new Dictionary<string, (string, int)>();

    /// <summary>Whether a number may open or enter the room of a name.</summary>
    public Func<string, string, bool> MayEnter { get; init; } = (_, _) => true;

    /// <summary>Whether the first may keep a place for the second.</summary>
    public Func<string, string, bool> AreTogether { get; init; } = (_, _) => true;

    public bool IsFull => Online >= rules.PlayersOnline;

    /// <summary>Lets a game in; none when it is refused.</summary>
    public Member? Enter(ILink link, ReadOnlySpan<byte> greeting)
    {
        if (!Hello.TryRead(greeting, out var hello) || readTicket(hello.Ticket) is not { Name.Length: > 0 } pass) return null;
        lock (gate)
        {
            // The same player again: the old connection is a lost one that has not timed out yet, or another version's.
            if (players.TryGetValue(pass.Number, out var old))
            {
                Forget(old);
                old.Link.Close(RoomEnd.ConnectedAgain);
            }
            if (IsFull) return null;
            if (!halls.TryGetValue((hello.Version, hello.Region), out var hall)) halls[(hello.Version, hello.Region)] = hall = new();
            return hall.Members[pass.Name] = players[pass.Number] = new(link, hall, pass, rules, Of(pass.Number));
        }
    }

    void Welcome(Member member)
    {
        member.Answered = true;
        message.Clear().Raw((byte)RoomCode.Welcome).Put(member.Name).Put(Online);
        member.Link.Send(message.Written, true);
        SendRooms(member, member.Hall.Rooms.Keys);
    }

    public void Lose(Member member)
    {
        lock (gate) Forget(member);
    }

    /// <summary>Ends the connection of a player who may not come in any more.</summary>
    public void Expel(string number)
    {
        lock (gate)
        {
            if (!players.TryGetValue(number, out var member)) return;
            Forget(member);
            member.Link.Close(RoomEnd.Banned);
        }
    }

    void Forget(Member member)
    {
        if (players.GetValueOrDefault(member.Number) != member) return;
        member.Room?.Lose(member);
        Leave(member);
        players.Remove(member.Number);
        // Another may have taken the name meanwhile.
        if (member.Hall.Members.GetValueOrDefault(member.Name) == member) member.Hall.Members.Remove(member.Name);
        if (member.Hall.Members.Count > 0) return;
        foreach (var (key, _) in halls.Where(hall => hall.Value == member.Hall).ToList()) halls.Remove(key);
    }

    RoomAllowances Of(string number)
    {
        if (allowances.Count >= rules.PlayersOnline)
            foreach (var (other, old) in allowances.ToList())
                if (!players.ContainsKey(other) && old.AreFull) allowances.Remove(other);
        return allowances.TryGetValue(number, out var mine) ? mine : allowances[number] = new(rules);
    }

    public void Receive(Member from, ReadOnlySpan<byte> received)
    {
        lock (gate)
        {
            if (received.IsEmpty || players.GetValueOrDefault(from.Number) != from) return;
            if (!from.Answered) Welcome(from);
            var reader = new WireReader(received) { LargestMap = rules.LargestMap };
            string? wrong = received.Length > LargestMessage ? "too large"
                : !from.May.Messages.Take() || !from.May.Bytes.Take(received.Length) ? "too many messages" : Handle(from, ref reader);
            if (wrong == null && !reader.Failed) return;
            wrong ??= "malformed";
            var code = (RoomCode)received[0];
            if (code is RoomCode.Create or RoomCode.Join or RoomCode.JoinRandom) Refuse(from, code, wrong);
            else Dropped?.Invoke($"{code} of {from.Name}: {wrong}");
            // What the rules forbid can be a late message of an honest game, such as a former master's. Noise is not.
            if ((reader.Failed || wrong is "too large" or "too many messages") && !from.Mistakes.Take())
            {
                Forget(from);
                from.Link.Close(RoomEnd.Mistakes);
            }
        }
    }

    /// <summary>Why a message is dropped, if it is. Each case reads the whole message before it changes anything.</summary>
    string? Handle(Member from, ref WireReader reader)
    {
        var code = (RoomCode)reader.Raw();
        switch (code)
        {
            case RoomCode.Create: return Create(from, ref reader);
            case RoomCode.Join: return Join(from, ref reader);
            case RoomCode.JoinRandom: return JoinRandom(from, ref reader);
            case RoomCode.PlayerProperties: return SetPlayerProperties(from, ref reader);
            case RoomCode.Clock: return TellTime(from, ref reader);
        }
        if (from.Room is not { } room) return "not in a room";
        return code switch
        {
            RoomCode.Leave => GoOut(from, room),
            RoomCode.Options => SetOptions(from, room, ref reader),
            RoomCode.RoomProperties => SetRoomProperties(from, room, ref reader),
            RoomCode.Kick => Kick(from, room, ref reader),
            RoomCode.Event => Raise(from, room, ref reader),
            RoomCode.Call => Call(from, room, ref reader),
            RoomCode.Spawn => Spawn(from, room, ref reader),
            RoomCode.Destroy => Destroy(from, room, ref reader),
            RoomCode.State => State(from, room, ref reader),
            RoomCode.Groups => SetGroups(from, ref reader),
            RoomCode.Invite => Invite(from, room, ref reader),
            _ => "unknown message",
        };
    }

    void Send(Room room, Member from, To to, int actor, bool reliable)
    {
        foreach (var member in room.Members)
        {
            bool meant = to switch
            {
                To.All => true,
                To.Others => member != from,
                To.Master => member == room.Master,
                _ => member.Actor == actor,
            };
            if (meant) member.Link.Send(message.Written, reliable);
        }
    }
}
