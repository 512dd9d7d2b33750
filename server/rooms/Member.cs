using Quarv.Wire;

namespace Quarv.Server;

/// <summary>One connected game: its true name, and its place in a room if it has one.</summary>
public sealed class Member
{
    internal Member(ILink link, Hall hall, RoomPass pass, RoomRules rules, RoomAllowances may)
    {
        (Link, Hall, Name, Number, May) = (link, hall, pass.Name, pass.Number, may);
        foreach (string property in rules.NumberProperties) Properties[property] = pass.Number;
    }

    internal ILink Link { get; }
    internal Hall Hall { get; }
    internal RoomAllowances May { get; }

    /// <summary>When he last asked whom for what.</summary>
    internal Dictionary<(string What, Member Whom), double> Asked { get; } = [];
    internal Allowance Mistakes { get; } = new(perSecond: 1, burst: 100);

    /// <summary>Whoever has not said anything may be a forged address: it hears nothing.</summary>
    internal bool Answered { get; set; }
    internal Room? Room { get; set; }
    internal int Actor { get; set; }
    internal int Groups { get; set; } = 1;
    internal Dictionary<string, object?> Properties { get; } = [];

    public string Name { get; }
    public string Number { get; }
}
