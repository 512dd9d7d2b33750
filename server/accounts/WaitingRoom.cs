namespace Quarv.Server;

/// <summary>Who waits, as his card names him.</summary>
sealed class Seat(QVFriendPlayerData card)
{
    public string Id => card.idnumber;
    public string Name => card.username;
    public string Icon => card.icon;
    public long HeardAt { get; set; }
    public long Since { get; set; }

    /// <summary>When he came; <see cref="Since"/> begins anew with a search.</summary>
    public long SatAt { get; init; }

    /// <summary>He doesn't want to wait for more than one other.</summary>
    public bool NeedsTwo { get; set; }
    public WaitingRoom Room { get; set; } = null!;
}

/// <summary>Players of one mode who wait for a match. Two who came together stay together.</summary>
sealed class WaitingRoom(int number, (string Type, string Region, string Version) key)
{
    public const string Teams = "OBR_2V2";

    public int Number => number;
    public (string Type, string Region, string Version) Key => key;
    public int Size => SizeOf(key.Type);
    public List<List<Seat>> Parties { get; } = [];
    public IEnumerable<Seat> Seats => Parties.SelectMany(party => party);
    public int Count => Parties.Sum(party => party.Count);

    /// <summary>Whom a closed room still lets in; none once it is open to all.</summary>
    public string? Expected { get; set; }
    public bool IsLocked => Expected is not null;

    /// <summary>How many play a mode; 0 when it has no queue.</summary>
    public static int SizeOf(string? type) => type switch { "ParkingRace" => 2, "OTD" or "OBR" or Teams => 4, _ => 0 };

    public void Remove(Seat seat)
    {
        foreach (var party in Parties) party.Remove(seat);
        Parties.RemoveAll(party => party.Count == 0);
    }

    /// <summary>Those who can begin now; none while others may still come.</summary>
    /// <param name="patient">Whoever came later than this can wait. One alone has nobody to begin with, so two must have waited.</param>
    public IReadOnlyList<(Seat Seat, int Team)>? Match(long patient)
    {
        var players = InTeams();
        if (players.Count < Size && !Seats.Any(seat => seat.NeedsTwo) && Seats.Count(seat => seat.Since <= patient) < 2) return null;
        if (key.Type == Teams)
        {
            int each = Math.Min(players.Count(player => player.Team == 1), players.Count(player => player.Team == 2));
            // Of an uneven number the last one waits on, but nobody leaves his friend.
            if (each < 2 && Parties.Exists(party => party.Count > 1)) return null;
            players = [.. players.Where(player => player.Team == 1).Take(each), .. players.Where(player => player.Team == 2).Take(each)];
        }
        return players.Count < 2 ? null : players;
    }

    /// <summary>In the order in which they came, each with his team where there are two.</summary>
    public IReadOnlyList<(Seat Seat, int Team)> InTeams()
    {
        if (key.Type != Teams) return [.. Seats.Select(seat => (seat, 0))];
        int[] sizes = [0, 0];
        Dictionary<Seat, int> teams = [];
        foreach (var party in Parties.OrderByDescending(party => party.Count))
        {
            int team = sizes[0] <= sizes[1] ? 0 : 1;
            sizes[team] += party.Count;
            foreach (var seat in party) teams[seat] = team + 1;
        }
        return [.. Seats.Select(seat => (seat, teams[seat]))];
    }
}
