using Quarv.Wire;

namespace Quarv.Server;

/// <summary>Rooms: the list, entering, leaving, options and properties.</summary>
public sealed partial class RoomService
{
    /// <summary>Rooms in one message of the list, so that none grows beyond what the way carries in one go.</summary>
    const int RoomsTogether = 25, LongestNumber = 64;

    /// <summary>Between two times that a leader gives back an entry.</summary>
    const double SecondsToEnter = 5;

    /// <summary>Sends what changed in the list of rooms to all who look at it. To be called a few times a second.</summary>
    public void Tick()
    {
        lock (gate)
            foreach (var hall in halls.Values)
            {
                foreach (var room in hall.Rooms.Values)
                    if (room.ChangesMaster())
                    {
                        message.Clear().Raw((byte)RoomCode.Master).Put(room.Master.Actor);
                        Send(room, room.Master, To.All, 0, true);
                    }
                if (hall.Changed.Count == 0) continue;
                foreach (var member in hall.Members.Values)
                    if (member.Room == null && member.Answered)
                        SendRooms(member, hall.Changed);
                hall.Changed.Clear();
            }
    }

    void SendRooms(Member to, IEnumerable<string> names)
    {
        var list = new Dictionary<string, object?>();
        foreach (string name in names)
        {
            list[name] = to.Hall.Rooms.GetValueOrDefault(name) is { Options: { Visible: true } options } room
                ? new object?[] { room.Members.Count, options.Size, options.Open, options.Lobby, Listed(room) }
                : null;
            if (list.Count == RoomsTogether) Send();
        }
        Send();

        void Send()
        {
            message.Clear().Raw((byte)RoomCode.Rooms).Put((object)list).Put(Online);
            to.Link.Send(message.Written, true);
            list.Clear();
        }
    }

    /// <summary>It goes to everybody who looks for a room, again with each change.</summary>
    Dictionary<string, object?> Listed(Room room)
    {
        var shown = room.Shown(room.Options.Listed ?? []);
        return scratch.Clear().Put((object)shown).Written.Length <= rules.LargestListing ? shown : [];
    }

    string? Create(Member from, ref WireReader reader)
    {
        string name = reader.Text(64);
        bool enterExisting = reader.Bool();
        var options = RoomOptions.Read(ref reader);
        var properties = reader.Properties();
        string[]? expected = reader.Any() as string[];
        if (!reader.Complete) return "malformed";
        if (name == "") name = Guid.NewGuid().ToString();
        if (from.Room != null) return RoomRefusal.InAnother;
        if (enterExisting && from.Hall.Rooms.ContainsKey(name)) return Join(from, name, "");
        return Open(from, name, options, properties, expected ?? []);
    }

    string? Open(Member from, string name, RoomOptions options, Dictionary<string, object?> properties, string[] expected)
    {
        // In no hall: whose a ride is, is known by its name alone.
        if (halls.Values.Any(hall => hall.Rooms.ContainsKey(name))) return "a room of this name exists";
        var room = new Room(name, options, rules, seconds) { Owned = (ride, owner) => Owned?.Invoke(ride.Name, owner, ride.Options.Size) };
        if (options.Size < 1 || options.Size > rules.LargestRoom || !Fit(properties) || !Merge(room.Properties, properties))
            return "not allowed";
        if (!MayEnter(from.Number, name) || room.Mode != rules.OwnedMode && seconds() <= interruptedUntil && Interrupted.ContainsKey(name)) return "it is another's room";
        if (!from.May.Entries.Take()) return "too many tries";
        GiveBack(room, from);
        room.Expect(Companions(from, expected), from, rules.SecondsHeld);
        from.Hall.Rooms[name] = room;
        Enter(from, room, created: true);
        return null;
    }

    /// <summary>Whoever is back first opens the ride for all who were in it.</summary>
    void GiveBack(Room room, Member first)
    {
        if (room.Mode != rules.OwnedMode || seconds() > interruptedUntil || !Interrupted.TryGetValue(room.Name, out var before) || before.Owner == first.Number) return;
        room.Options = room.Options with { Open = true, Size = Math.Max(room.Options.Size, before.Size) };
        // Who looks for a ride without a lock asks for this one.
        room.Properties[rules.PasswordProperty] = "";
        room.BelongTo(before.Owner, interruptedUntil);
    }

    string? Join(Member from, ref WireReader reader)
    {
        string name = reader.Text(64), password = reader.Text(64);
        return reader.Complete ? Join(from, name, password) : "malformed";
    }

    string? Join(Member from, string name, string password)
    {
        if (from.Hall.Rooms.GetValueOrDefault(name) is not { } room) return "no such room";
        if (!MayEnter(from.Number, name)) return "closed";
        if (!room.Wants(from)) return Shut("sent away");
        if (!room.HasPlaceFor(from)) return Shut(room.Options.Open ? "full" : "closed");
        if (room.Password != "" && !room.Knows(from))
        {
            // Who says none asks whether he needs one.
            if (password != "" && !from.May.Tries.Take()) return "too many tries";
            if (room.Password != password) return Shut("wrong password");
        }
        if (from.Room != null) return RoomRefusal.InAnother;
        if (!from.May.Entries.Take()) return "too many tries";
        Enter(from, room, created: false);
        return null;

        string Shut(string why)
        {
            ShutOut?.Invoke(from.Number, name);
            return why;
        }
    }

    string? JoinRandom(Member from, ref WireReader reader)
    {
        string lobby = reader.Text(40);
        int size = reader.Int();
        object?[] wanted = reader.Content();
        string[] companions = reader.Any() as string[] ?? [];
        // Two who find nobody at the same moment must find each other, so the first one's own room is opened here.
        (string Name, RoomOptions Options, Dictionary<string, object?> Properties)? own =
            reader.Complete ? null : (reader.Text(64), RoomOptions.Read(ref reader), reader.Properties());
        if (!reader.Complete) return "malformed";
        if (from.Room != null) return RoomRefusal.InAnother;
        companions = own is null ? Companions(from, companions) : [];
        var conditions = new List<Condition>();
        foreach (object? item in wanted)
            if (item is object?[] and [string property, byte compare, var value]) conditions.Add(new(property, (Compare)compare, value));
            else return "malformed";
        bool Fits(Room room) =>
            room.Options.Visible && room.Options.Lobby == lobby && (size == 0 || room.Options.Size == size) &&
            room.Password == "" && room.Wants(from) && room.HasPlaceFor(from, companions.Length) &&
            conditions.TrueForAll(condition => condition.Fits(room.Properties.GetValueOrDefault(condition.Property))) && MayEnter(from.Number, room.Name);
        // Where guests may stay, and have.
        var found = from.Hall.Rooms.Values.Where(Fits).OrderBy(room => room.Master.May.SentAway).ThenByDescending(room => room.Members.Count).FirstOrDefault();
        if (found == null) return own is var (name, options, properties) ? Open(from, name, options, properties, []) : "no room fits";
        if (!from.May.Entries.Take()) return "too many tries";
        Enter(from, found, created: false);
        found.Expect(companions, from, rules.SecondsHeldByGuests);
        return null;
    }

    /// <summary>Whose places are held: friends or players of the same match who can come, and not again and again.</summary>
    string[] Companions(Member from, string[] names)
    {
        string[] friends = [.. names.Distinct().Where(name => name != from.Name && from.Hall.Members.ContainsKey(name)).Take(rules.LargestRoom)];
        if (friends.Length == 0) return friends;
        if (holds.Count >= rules.PlayersOnline)
            foreach (var (number, last) in holds.ToList())
                if (seconds() - last >= rules.SecondsBetweenHolds) holds.Remove(number);
        if (holds.TryGetValue(from.Number, out double before) && seconds() - before < rules.SecondsBetweenHolds) return [];
        holds[from.Number] = seconds();
        return [.. friends.Where(name => AreTogether(from.Number, from.Hall.Members[name].Number))];
    }

    /// <summary>Whoever wants to enter a room waits for an answer, so every reason is told.</summary>
    void Refuse(Member member, RoomCode operation, string why)
    {
        message.Clear().Raw((byte)RoomCode.Refused).Put((byte)operation).Put(why);
        member.Link.Send(message.Written, true);
    }

    void Enter(Member member, Room room, bool created)
    {
        room.Enter(member);
        Came?.Invoke(member.Number, room.Name);
        member.Hall.Changed.Add(room.Name);
        message.Clear().Raw((byte)RoomCode.PlayerEntered).Put(member.Actor).Put(member.Name).Put((object)member.Properties);
        Send(room, member, To.Others, 0, true);

        message.Clear().Raw((byte)RoomCode.Joined).Put(room.Name).Put(created).Put(member.Actor).Put(room.Master.Actor);
        room.Options.Write(message).Put(room.Clock).Put((object)room.Shown());
        message.Put((object)room.Members.ConvertAll(other => (object?)new object?[] { other.Actor, other.Name, other.Properties }).ToArray());
        member.Link.Send(message.Written, true);
        room.Replay(member);
    }

    /// <summary>Perhaps only for a match: he got into a locked room once, and gets in again for a while, if its password stays.</summary>
    string? GoOut(Member member, Room room)
    {
        if (room.Password != "") room.Remember(member, rules.SecondsAway, room.Password);
        return LeaveAndTell(member);
    }

    string? LeaveAndTell(Member member)
    {
        Leave(member);
        member.Link.Send([(byte)RoomCode.Left], true);
        SendRooms(member, member.Hall.Rooms.Keys);
        return null;
    }

    void Leave(Member member)
    {
        if (member.Room is not { } room) return;
        member.Room = null;
        Went?.Invoke(member.Number, room.Name);
        if (room.Racers.Contains(member.Number)) RaceLeft?.Invoke(member.Number, room.Racers.First(number => number != member.Number));
        member.Hall.Changed.Add(room.Name);
        room.Members.Remove(member);
        room.ForgetPlayer(member.Actor);
        if (room.Members.Count == 0)
        {
            member.Hall.Rooms.Remove(room.Name);
            if (room.Mode == rules.OwnedMode) Owned?.Invoke(room.Name, "", 0);
            return;
        }
        message.Clear().Raw((byte)RoomCode.PlayerLeft).Put(member.Actor).Put(room.Master.Actor);
        Send(room, member, To.All, 0, true);
    }

    string? Kick(Member from, Room room, ref WireReader reader)
    {
        var kicked = room.Find(reader.Int());
        // Who is sent away from a race or a match could not win it any more.
        if (!reader.Complete || kicked == null || !room.MayClose(from) || room.Racers.Length > 0 || rules.Matches.Contains(room.Mode)) return "not allowed";
        room.SendAway(kicked);
        // It was no ride for him. Two who play into each other's hands gain little by it.
        if (seconds() - from.May.SentAway > SecondsToEnter && !kicked.May.Entries.IsFull) kicked.May.Entries.Add(1);
        from.May.SentAway = seconds();
        Went?.Invoke(from.Number, room.Name);
        return LeaveAndTell(kicked);
    }

    string? Invite(Member from, Room room, ref WireReader reader)
    {
        string[]? numbers = reader.Any() as string[];
        if (!reader.Complete || numbers is null || numbers.Any(number => number.Length > LongestNumber)) return "malformed";
        return room.Invite(from, numbers) ? null : "too many invitations";
    }

    string? SetOptions(Member from, Room room, ref WireReader reader)
    {
        bool open = reader.Bool(), visible = reader.Bool();
        int size = reader.Int();
        if (!reader.Complete || from != room.Master || size < 1 || size > rules.LargestRoom) return "not allowed";
        if (!room.MayClose(from) && (!open || size < room.Options.Size)) return "it is another's room";
        if (room.Racers.Length > 0 && (open || size > room.Options.Size)) return "the race has begun";
        room.Options = room.Options with { Open = open, Visible = visible, Size = size };
        TellRoom(room, from, []);
        return null;
    }

    string? SetRoomProperties(Member from, Room room, ref WireReader reader)
    {
        var changed = reader.Properties();
        if (!reader.Complete || !Fit(changed)) return "malformed or too large";
        if (from != room.Master && !changed.Keys.All(rules.SharedProperties.Contains)) return "only the master may";
        if (!room.MayClose(from) && changed.ContainsKey(rules.PasswordProperty)) return "it is another's room";
        // What may be said and who may be sent away rests on it.
        if (changed.ContainsKey(rules.ModeProperty) && room.Mode != RoomEvent.AnyMode) return "the mode stays";
        object? map = room.Properties.GetValueOrDefault(rules.MapProperty);
        if (!Merge(room.Properties, changed)) return "too many properties";
        if (!Equals(map, room.Properties.GetValueOrDefault(rules.MapProperty))) room.ForgetScene();
        TellRoom(room, from, changed);
        return null;
    }

    void TellRoom(Room room, Member from, Dictionary<string, object?> changed)
    {
        from.Hall.Changed.Add(room.Name);
        if (changed.ContainsKey(rules.PasswordProperty)) changed[rules.PasswordProperty] = room.Password == "" ? "" : "*";
        message.Clear().Raw((byte)RoomCode.RoomChanged).Put(room.Options.Open).Put(room.Options.Visible).Put(room.Options.Size).Put((object)changed);
        Send(room, from, To.All, 0, true);
    }

    string? SetPlayerProperties(Member from, ref WireReader reader)
    {
        var changed = reader.Properties();
        if (!reader.Complete || !Fit(changed)) return "malformed or too large";
        foreach (string property in rules.NumberProperties)
            if (changed.ContainsKey(property)) changed[property] = from.Number;
        if (!Merge(from.Properties, changed)) return "too many properties";
        if (from.Room is not { } room) return null;
        message.Clear().Raw((byte)RoomCode.PlayerChanged).Put(from.Actor).Put((object)changed);
        Send(room, from, To.All, 0, true);
        return null;
    }

    string? TellTime(Member from, ref WireReader reader)
    {
        double asked = reader.Double();
        if (!reader.Complete) return "malformed";
        message.Clear().Raw((byte)RoomCode.Time).Put(asked).Put(from.Room?.Clock ?? 0);
        from.Link.Send(message.Written, false);
        return null;
    }

    bool Fit(Dictionary<string, object?> properties) =>
        properties.All(item => item.Key.Length <= 64 && scratch.Clear().Put(item.Value).Written.Length <= rules.LargestOf(item.Key));

    bool Merge(Dictionary<string, object?> into, Dictionary<string, object?> changed)
    {
        Dictionary<string, object?> merged = new(into);
        Put(merged);
        if (merged.Count > rules.PropertiesEach || scratch.Clear().Put((object)merged).Written.Length > rules.LargestProperties) return false;
        Put(into);
        return true;

        void Put(Dictionary<string, object?> properties)
        {
            foreach ((string key, object? value) in changed)
                if (value == null) properties.Remove(key);
                else properties[key] = value;
        }
    }
}
