using Quarv.Wire;

namespace Quarv.Server;

/// <summary>The state of one room, and what is replayed to who enters.</summary>
sealed class Room(string name, RoomOptions options, RoomRules rules, Func<double> seconds)
{
    const string Spawned = "";

    readonly record struct Kept(int View, int Actor, string Call, byte[] Message);

    /// <summary>Seconds between the words of both that their race begins. A whole race takes longer, so nobody can wait how it ends.</summary>
    const double Together = 10;

    readonly double created = seconds();
    readonly List<Kept> kept = [];
    readonly Dictionary<string, (Member By, double Until)> expected = [];
    int lastActor;
    (int Actor, double Time) begun;

    public string Name => name;
    public RoomOptions Options { get; set; } = options;
    public Dictionary<string, object?> Properties { get; } = [];
    public List<Member> Members { get; } = [];

    /// <summary>Numbers of those whom each member has invited. Names would do for a namesake, too.</summary>
    readonly Dictionary<int, HashSet<string>> invited = [];

    /// <summary>
    /// Whose connection broke, or who has gone for a match, and how long he comes back without a password. Whoever went by himself knows only
    /// the one that held then.
    /// </summary>
    readonly Dictionary<string, (double Until, string? Knows)> lost = [];

    /// <summary>Whose room it is, and how long it stays his while he is not there.</summary>
    (string Number, double Until) owner = ("", double.NegativeInfinity);

    /// <summary>Hears whose it is from now on.</summary>
    public Action<Room, string>? Owned { get; init; }

    /// <summary>When an owner who has come back leads again.</summary>
    double leadsFrom = double.MaxValue;

    /// <summary>Numbers of those whom the master does not want any more.</summary>
    readonly HashSet<string> sentAway = [];

    /// <summary>What players brought into the room, with the template of each.</summary>
    public Dictionary<int, string> Views { get; } = [];

    /// <summary>Numbers of the two whose ranked race has begun here.</summary>
    public string[] Racers { get; private set; } = [];

    public double Clock => seconds() - created;
    public Member Master => Members[0];
    public int Mode => Properties.GetValueOrDefault(rules.ModeProperty) as int? ?? RoomEvent.AnyMode;
    public string Password => Properties.GetValueOrDefault(rules.PasswordProperty) as string ?? "";

    /// <summary>Members enter at the end, so that the next one leads when the first one goes.</summary>
    public void Enter(Member member)
    {
        (member.Room, member.Actor, member.Groups) = (this, ++lastActor, 1);
        Members.Add(member);
        expected.Remove(member.Name);
        PassOn();
        if (owner.Number == member.Number) owner.Until = double.NegativeInfinity;
    }

    /// <summary>While a line is broken another one leads, but the room is not his.</summary>
    string Owner
    {
        get
        {
            PassOn();
            return owner.Number;
        }
    }

    /// <summary>Whoever leaves and comes again is a guest.</summary>
    void PassOn()
    {
        if (HasOwner && owner.Until < seconds() && !Members.Exists(member => member.Number == owner.Number)) BelongTo(Master.Number, double.NegativeInfinity);
    }

    public void BelongTo(string number, double until)
    {
        owner = (number, until);
        Owned?.Invoke(this, number);
    }

    bool HasOwner => Mode == rules.OwnedMode && Members.Count > 0;

    /// <summary>Only who owns the room closes it to others.</summary>
    public bool MayClose(Member member) => member == Master && (!HasOwner || Owner == member.Number);

    /// <summary>An owner who has come back brings his car when his city stands.</summary>
    public void Look(Member member)
    {
        if (member != Master && leadsFrom == double.MaxValue && HasOwner && Owner == member.Number) leadsFrom = seconds() + rules.SecondsToLookRound;
    }

    /// <summary>Whether the owner leads from now on, after another one.</summary>
    public bool ChangesMaster()
    {
        if (leadsFrom > seconds()) return false;
        leadsFrom = double.MaxValue;
        if (!HasOwner || Members.Find(member => member.Number == Owner) is not { } back || back == Master) return false;
        Members.Remove(back);
        Members.Insert(0, back);
        return true;
    }

    public bool HasPlaceFor(Member member, int companions = 0)
    {
        bool isOwner = HasOwner && Owner == member.Number;
        int held = expected.Count(place => place.Key != member.Name && place.Value.Until > seconds());
        if (HasOwner && !isOwner && !Members.Exists(other => other.Number == Owner)) held++;
        return (Options.Open || isOwner) && Members.Count + held + companions < Options.Size;
    }

    /// <summary>Holds places for players who are on their way, until they are late or whoever asked for them leaves.</summary>
    public void Expect(IEnumerable<string> names, Member by, double time)
    {
        foreach (string name in names) expected[name] = (by, seconds() + time);
    }

    /// <summary>An invitation of the master takes back that he sent somebody away. False when a member has invited too many.</summary>
    public bool Invite(Member by, string[] numbers)
    {
        if (!invited.TryGetValue(by.Actor, out var guests)) invited[by.Actor] = guests = [];
        if (guests.Count + numbers.Length > rules.InvitationsEach) return false;
        guests.UnionWith(numbers);
        if (by == Master) sentAway.ExceptWith(numbers);
        return true;
    }

    public void SendAway(Member member)
    {
        sentAway.Add(member.Number);
        lost.Remove(member.Number);
        foreach (var guests in invited.Values) guests.Remove(member.Number);
    }

    public bool Wants(Member member) => !sentAway.Contains(member.Number);

    public bool Knows(Member member) => invited.Values.Any(guests => guests.Contains(member.Number))
        || lost.GetValueOrDefault(member.Number) is var (until, known) && until > seconds() && (known is null || known == Password);

    public void Remember(Member member, double howLong, string? password = null)
    {
        foreach (var (number, (until, _)) in lost.ToList())
            if (until < seconds()) lost.Remove(number);
        lost[member.Number] = (seconds() + howLong, password);
    }

    public void Lose(Member member)
    {
        Remember(member, rules.SecondsToReturn);
        if (HasOwner && Owner == member.Number) owner = (member.Number, lost[member.Number].Until);
    }

    /// <summary>True when the games of both have now said that their race begins: before that it costs nobody anything.</summary>
    public bool BeginRace(Member by)
    {
        if (Racers.Length > 0 || Options.Lobby != RoomProtocol.RatedLobby || Members.Count != 2) return false;
        if (begun.Actor != by.Actor && Find(begun.Actor) != null && seconds() - begun.Time < Together)
            Racers = [Members[0].Number, Members[1].Number];
        begun = (by.Actor, seconds());
        return Racers.Length > 0;
    }

    public Member? Find(int actor) => Members.Find(member => member.Actor == actor);

    public bool Owns(Member member, int view) =>
        view is > 0 and < ViewIds.Each ? member == Master : ViewIds.ActorOf(view) == member.Actor && Views.ContainsKey(view);

    public bool HasOf(Member member, string template) => Views.Any(view => ViewIds.ActorOf(view.Key) == member.Actor && view.Value == template);

    public bool Has(int view) => view is > 0 and < ViewIds.Each || Views.ContainsKey(view);

    /// <summary>False when the room keeps too many calls of this player already.</summary>
    public bool Remember(int view, int actor, string call, Keep keep, ReadOnlySpan<byte> message)
    {
        int replaced = keep == Keep.Last ? kept.FindIndex(old => old.View == view && old.Call == call) : -1;
        var (calls, bytes) = (1, message.Length);
        for (int i = 0; i < kept.Count; i++)
            if (i != replaced && kept[i].Actor == actor && kept[i].Call != Spawned)
                (calls, bytes) = (calls + 1, bytes + kept[i].Message.Length);
        if (calls > rules.CallsKeptEach || bytes > rules.BytesKeptEach) return false;
        if (replaced >= 0) kept.RemoveAt(replaced);
        kept.Add(new(view, actor, call, message.ToArray()));
        return true;
    }

    /// <summary>Objects are few for each player, so there is always room for them.</summary>
    public void RememberSpawn(int view, int actor, ReadOnlySpan<byte> message) => kept.Add(new(view, actor, Spawned, message.ToArray()));

    public void ForgetView(int view)
    {
        Views.Remove(view);
        kept.RemoveAll(old => old.View == view);
    }

    /// <summary>What the things of another map have said means nothing to those of this one.</summary>
    public void ForgetScene() => kept.RemoveAll(old => old.View < ViewIds.Each);

    public void ForgetPlayer(int actor)
    {
        foreach (int view in Views.Keys.Where(view => ViewIds.ActorOf(view) == actor).ToList()) Views.Remove(view);
        kept.RemoveAll(old => old.Actor == actor || ViewIds.ActorOf(old.View) == actor);
        invited.Remove(actor);
        PassOn();
        foreach (string name in expected.Where(place => place.Value.By.Actor == actor).Select(place => place.Key).ToList()) expected.Remove(name);
    }

    public void Replay(Member member)
    {
        foreach (var old in kept) member.Link.Send(old.Message, true);
    }

    /// <summary>The properties as others may see them: a password only as a star.</summary>
    public Dictionary<string, object?> Shown(IEnumerable<string>? only = null)
    {
        var shown = new Dictionary<string, object?>();
        foreach (string key in only ?? Properties.Keys)
            if (Properties.TryGetValue(key, out object? value))
                shown[key] = key == rules.PasswordProperty && value is string { Length: > 0 } ? "*" : value;
        return shown;
    }
}
