using Quarv.Engine;

namespace Quarv;

public enum OTDPlayerStatus { Player_Playing, Player_Disconnect, Player_EXP, Player_TimeUp, Player_Finished }

/// <summary>One of a race through the traffic: his points and his place.</summary>
public sealed class OTD_PlayerInGameInfo(int actor, string name, string icon, bool isClub, int place)
{
    public int playerID => actor;
    public string playerName => name;
    public string playerIconName => icon;
    public bool isVxClub => isClub;

    public OTDPlayerStatus playerStatus { get; set; }

    /// <summary>Neither gone nor without points. Who has arrived still is.</summary>
    public bool isInGame { get; set; } = true;

    public int exp { get; set; } = TrafficRuleData.FirstScore;

    /// <summary>His place, from 1.</summary>
    public int order { get; set; } = place;

    public bool isFinishedGame => playerStatus == OTDPlayerStatus.Player_Finished;
}

/// <summary>All who race, in the order of their coming. The points decide their places.</summary>
public sealed class OTDPlayerManager
{
    readonly List<OTD_PlayerInGameInfo> players;

    public OTDPlayerManager(IEnumerable<RoomPlayer> racing) => players = [.. racing.OrderBy(player => player.Actor).Select((player, i) =>
        new OTD_PlayerInGameInfo(player.Actor, player.Name, ParkMeetingPData.IconOf(player.Get<string>("iconName")), player.Get<bool>("issub"), i + 1))];

    public IReadOnlyList<OTD_PlayerInGameInfo> All => players;
    public IEnumerable<OTD_PlayerInGameInfo> ByPlace => players.OrderBy(player => player.order);

    /// <summary>Whoever is still to arrive, or has.</summary>
    public int InGame => players.Count(player => player.isInGame);
    public int Finished => players.Count(player => player.isFinishedGame);

    public OTD_PlayerInGameInfo? Find(int actor) => players.Find(player => player.playerID == actor);

    /// <summary>Without points he is out.</summary>
    public void CalculatorForExp(int exp, int actor)
    {
        if (Find(actor) is { } changed)
        {
            changed.exp = exp;
            if (exp == 0) (changed.playerStatus, changed.isInGame) = (OTDPlayerStatus.Player_EXP, false);
        }
        // Among equals this order of exchanges decides, so that all games come to the same places.
        OTD_PlayerInGameInfo[] cal = [.. players];
        for (int i = 0; i < cal.Length; i++)
            for (int j = 0; j < cal.Length; j++)
                if (cal[i].exp > cal[j].exp) (cal[i], cal[j]) = (cal[j], cal[i]);
        for (int i = 0; i < cal.Length; i++) cal[i].order = i + 1;
    }

    public void Leave(int actor) => CalculatorForExp(0, actor);

    public void Arrive(int actor)
    {
        if (Find(actor) is { isInGame: true } player) player.playerStatus = OTDPlayerStatus.Player_Finished;
    }
}
