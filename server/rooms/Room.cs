using Quarv.Wire;

namespace Quarv.Server;

/// <summary>The state of one room, and what is replayed to who enters.</summary>
sealed class Room(string name, RoomOptions options, RoomRules rules, Func<double> seconds)
{
    readonly record struct Kept(int View, int Actor, string Call, byte[] Message);

    readonly double created = seconds();
    readonly List<Kept> kept = [];
    int lastActor;

    public string Name => name;
    public RoomOptions Options { get; set; } = options;
    public Dictionary<string, object?> Properties { get; } = [];
    public List<Member> Members { get; } = [];
    public HashSet<string> Expected { get; } = [];

    /// <summary>What players brought into the room, with the template of each.</summary>
    public Dictionary<int, string> Views { get; } = [];

    public double Clock => seconds() - created;
    public Member Master => Members[0];
    public int Mode => Properties.GetValueOrDefault(rules.ModeProperty) as int? ?? RoomEvent.AnyMode;
    public string Password => Properties.GetValueOrDefault(rules.PasswordProperty) as string ?? "";

    /// <summary>Members enter at the end and numbers only rise, so the first one always has the lowest: the master.</summary>
    public void Enter(Member member)
    {
        (member.Room, member.Actor, member.Groups) = (this, ++lastActor, 1);
        Members.Add(member);
        Expected.Remove(member.Name);
    }

    public bool HasPlaceFor(Member member, int companions = 0)
    {
        int held = Expected.Contains(member.Name) ? Expected.Count - 1 : Expected.Count;
        return Options.Open && Members.Count + held + companions < Options.Size;
    }

    public Member? Find(int actor) => Members.Find(member => member.Actor == actor);

    public bool Owns(Member member, int view) =>
        view is > 0 and < ViewIds.Each ? member == Master : view / ViewIds.Each == member.Actor && Views.ContainsKey(view);

    public bool HasOf(Member member, string template) => Views.Any(view => view.Key / ViewIds.Each == member.Actor && view.Value == template);

    public bool Has(int view) => view is > 0 and < ViewIds.Each || Views.ContainsKey(view);

    /// <summary>False when the room keeps too much already.</summary>
    public bool Remember(int view, int actor, string call, Keep keep, ReadOnlySpan<byte> message)
    {
        if (keep == Keep.Last) kept.RemoveAll(old => old.View == view && old.Call == call);
        if (kept.Count >= rules.KeptMessages) return false;
        kept.Add(new(view, actor, call, message.ToArray()));
        return true;
    }

    public void ForgetView(int view)
    {
        Views.Remove(view);
        kept.RemoveAll(old => old.View == view);
    }

    public void ForgetPlayer(int actor)
    {
        foreach (int view in Views.Keys.Where(view => view / ViewIds.Each == actor).ToList()) Views.Remove(view);
        kept.RemoveAll(old => old.Actor == actor || old.View / ViewIds.Each == actor);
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
