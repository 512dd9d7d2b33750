using Quarv.Wire;

namespace Quarv.Server;

/// <summary>What players send each other. The content is checked and passed on as it came; the sender is the true one.</summary>
public sealed partial class RoomService
{
    const int MostAsked = 100, ShortAnswer = 200;

    string? Raise(Member from, Room room, ref WireReader reader)
    {
        byte code = reader.Byte();
        var to = (To)reader.Byte();
        int actor = reader.Int();
        var content = reader.Skip();
        if (!reader.Complete) return "malformed";
        if (content.Length > rules.LargestContent) return $"event {code} is too large";
        if (rules.Event(room.Mode, code) is not { } rule) return $"event {code} has no rule in mode {room.Mode}";
        if (rule.Right != Right.Anyone && from != room.Master) return $"event {code} is the master's";
        if (rules.Owners.TryGetValue(rule, out string? template) && from != room.Master && !room.HasOf(from, template))
            return $"event {code} belongs to the owner of {template}";
        if (to != To.One && rule.To == To.One) return $"event {code} is for one player";
        if (rule.IsTalk && !from.May.Talk.Take()) return "talks too fast";
        if (rule.Answers > 0 && Ask(from, room, $"{code}", to == To.One ? to : rule.To, actor, rule.Answers) is { } unasked) return unasked;
        if (rule == RankedEvents.Begun && room.BeginRace(from)) RaceBegan?.Invoke(room.Racers[0], room.Racers[1]);
        message.Clear().Raw((byte)RoomCode.Raised).Put(from.Actor).Put(code).Raw(content);
        Send(room, from, to == To.One ? to : rule.To, actor, rule.Reliable);
        return null;
    }

    string? Call(Member from, Room room, ref WireReader reader)
    {
        int view = reader.Int();
        string name = reader.Text(64);
        var to = (To)reader.Byte();
        int actor = reader.Int();
        var content = reader.Skip();
        if (!reader.Complete) return "malformed";
        if (content.Length > rules.LargestContent) return $"call {name} is too large";
        if (rules.Call(name) is not { } rule) return $"call {name} has no rule";
        if (!room.Has(view)) return $"call {name} on view {view}, which is gone";
        if (rule.Right == Right.Owner && !room.Owns(from, view) || rule.Right == Right.Master && from != room.Master)
            return $"call {name} on view {view} belongs to its {rule.Right}";
        if (to != To.One && rule.To == To.One) return $"call {name} is for one player";
        if (rule.IsTalk && !from.May.Talk.Take()) return "talks too fast";
        // An owner hears his own calls at once, without the service.
        if (to != To.One) to = rule.To == To.All && rule.Right == Right.Owner ? To.Others : rule.To;
        // What the master says to things of the scene he answers himself.
        bool asks = rule.Answers > 0 && !(from == room.Master && view < ViewIds.Each);
        if (asks && Ask(from, room, name, to, actor, rule.Answers) is { } unasked) return unasked;
        message.Clear().Raw((byte)RoomCode.Called).Put(from.Actor).Put(view).Put(name).Raw(content);
        if (rule.Keep != Keep.Nothing && to != To.One && !room.Remember(view, from.Actor, name, rule.Keep, message.Written))
            return "the room keeps too many calls of this player";
        Send(room, from, to, actor, true);
        return null;
    }

    /// <summary>Lets those who hear a question answer it without cost. Why it is not passed on, if it isn't.</summary>
    string? Ask(Member from, Room room, string what, To to, int actor, int answers)
    {
        if (!from.May.Talk.Take()) return "asks too fast";
        var asked = to == To.One ? room.Find(actor) : to == To.Master ? room.Master : null;
        if (asked != null)
        {
            double now = seconds();
            if (from.Asked.TryGetValue((what, asked), out double last) && now - last < rules.SecondsBetweenQuestions) return "asks again at once";
            if (from.Asked.Count > MostAsked) from.Asked.Clear();
            from.Asked[(what, asked)] = now;
        }
        foreach (var member in room.Members)
        {
            if (member == from || asked != null && member != asked) continue;
            if (member.May.Answers.Take()) Allow(member, answers, rules.LargestContent);
            else if (asked != null) return "asks whom too many ask";
        }
        return null;
    }

    static void Allow(Member member, int answers, int bytes)
    {
        member.May.Messages.Add(answers);
        member.May.Bytes.Add(bytes);
    }

    string? Spawn(Member from, Room room, ref WireReader reader)
    {
        int view = reader.Int();
        var rest = reader.Rest;
        string template = reader.Text(128);
        reader.Vector();
        reader.Rotation();
        reader.Skip();
        if (!reader.Complete) return "malformed";
        if (rest.Length > rules.LargestContent) return $"template {template} has too large content";
        if (!rules.Templates.Contains(template)) return $"template {template} has no rule";
        if (ViewIds.ActorOf(view) != from.Actor || room.Views.ContainsKey(view)) return $"view {view} is not free for {from.Actor}";
        if (room.Views.Keys.Count(other => ViewIds.ActorOf(other) == from.Actor) >= rules.ObjectsEach || !from.May.Spawns.Take()) return "too many objects";
        // All see it, and their games greet it: in any case, however many come.
        foreach (var member in room.Members)
            if (member != from) Allow(member, rules.AnswersToObject, rules.AnswersToObject * ShortAnswer);
        message.Clear().Raw((byte)RoomCode.Spawned).Put(from.Actor).Put(view).Raw(rest);
        room.RememberSpawn(view, from.Actor, message.Written);
        room.Views[view] = template;
        room.Look(from);
        Send(room, from, To.Others, 0, true);
        return null;
    }

    string? Destroy(Member from, Room room, ref WireReader reader)
    {
        int view = reader.Int();
        if (!reader.Complete) return "malformed";
        // What somebody brought goes with him, so there is nothing left for a master to clear away.
        if (!room.Views.ContainsKey(view) || !room.Owns(from, view)) return $"view {view} belongs to its owner";
        room.ForgetView(view);
        message.Clear().Raw((byte)RoomCode.Destroyed).Put(view);
        Send(room, from, To.Others, 0, true);
        return null;
    }

    string? State(Member from, Room room, ref WireReader reader)
    {
        byte group = reader.Byte();
        var all = reader.Rest;
        int view = reader.Int();
        reader.Int();
        reader.Double();
        while (!reader.Rest.IsEmpty && !reader.Failed) reader.Skip();
        if (reader.Failed || group > 20) return "malformed";
        if (all.Length > rules.LargestState) return "too large";
        if (!room.Owns(from, view)) return $"the state of view {view} belongs to its owner";
        message.Clear().Raw((byte)RoomCode.Stated).Raw(all);
        foreach (var member in room.Members)
            if (member != from && (group == 0 || (member.Groups & 1 << group) != 0))
                member.Link.Send(message.Written, false);
        return null;
    }

    static string? SetGroups(Member from, ref WireReader reader)
    {
        int groups = reader.Int();
        if (!reader.Complete) return "malformed";
        from.Groups = groups;
        return null;
    }
}
