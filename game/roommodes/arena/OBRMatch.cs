namespace Quarv;

/// <summary>The numbers travel.</summary>
public enum OBRGameStatus { None, Default, Waiting, Playing, Finish, TimeOut, Disconnect, Ready }

/// <summary>One car of a match and how it stands with it.</summary>
/// <param name="number">Of its player in the room.</param>
/// <param name="team">1 or 2; -1 when each drives for himself.</param>
/// <param name="icon">His face.</param>
public sealed class OBRPlayerInfo(int number, string name, int team, string icon = "0")
{
    public int Number => number;
    public string playerName => name;
    public string playerIconName => icon;
    public int teamID => team;
    public OBRGameStatus playerGameStatus { get; set; } = OBRGameStatus.Playing;

    /// <summary>Metres from the middle of the last ring, once he has said so.</summary>
    public float? Distance { get; set; }

    public bool IsIn => playerGameStatus == OBRGameStatus.Playing;

    /// <summary>Who wins with him.</summary>
    internal int Side => team < 0 ? number : team;
}

/// <summary>Who is out and who has won. Everybody hears the same in the same order, so all games come to the same end, and only once.</summary>
public sealed class OBRMatch(IReadOnlyList<OBRPlayerInfo> players)
{
    int? side;

    public IReadOnlyList<OBRPlayerInfo> Players => players;

    /// <summary>Before the rounds run nobody is out but who leaves.</summary>
    public bool HasBegun { get; set; }
    public bool IsOver { get; private set; }

    public OBRPlayerInfo? Find(int number) => players.FirstOrDefault(player => player.Number == number);
    public bool HasWon(int number) => IsOver && side is { } won && Find(number)?.Side == won;

    /// <summary>The winners first, then who held out longest.</summary>
    public IEnumerable<OBRPlayerInfo> Order => players.OrderByDescending(player => player.Side == side).ThenByDescending(player => player.IsIn).ThenByDescending(player => outs.IndexOf(player));

    readonly List<OBRPlayerInfo> outs = [];

    /// <summary>True when it is news.</summary>
    public bool Out(int number, OBRGameStatus why)
    {
        if (IsOver || !HasBegun && why != OBRGameStatus.Disconnect || Find(number) is not { IsIn: true } player) return false;
        player.playerGameStatus = why;
        outs.Add(player);
        int[] left = [.. players.Where(other => other.IsIn).Select(other => other.Side).Distinct()];
        if (left.Length < 2) End(left.Length == 0 ? null : left[0]);
        return true;
    }

    public void Tell(int number, float distance)
    {
        if (!IsOver && Find(number) is { IsIn: true, Distance: null } player && float.IsFinite(distance) && distance >= 0) player.Distance = distance;
    }

    /// <summary>All who are in have told their distance.</summary>
    public bool IsTold => players.All(player => !player.IsIn || player.Distance is not null);

    /// <summary>The last round is over: the nearest has won, with his team.</summary>
    public void Close()
    {
        if (!IsOver) End(players.Where(player => player is { IsIn: true, Distance: not null }).MinBy(player => player.Distance)?.Side);
    }

    void End(int? winner) => (side, IsOver) = (winner, true);
}
