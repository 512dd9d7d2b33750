namespace Quarv;

/// <summary>What the two games tell each other of a racer.</summary>
public enum OnlineRankedRacePlayerState { Default, Waiting, Ready, Play, Finish, Disconnect, TimeOut }

/// <summary>One of the two, as the names before the race, the running order and the result show him.</summary>
/// <param name="IsPlaced">He has a league.</param>
public sealed record OnlineRankedRacePlayerInGameInfo(string playerName, string playerIcon, int RankPoint, string playerIDNumber = "-1", bool IsPlaced = true)
{
    public static OnlineRankedRacePlayerInGameInfo Own =>
        new(Database.Instance.Username, Database.Instance.CurrentIcon, Database.Instance.RankPoint, Database.Instance.IdNumber, RankSystemUI.Rating is not null);
}
