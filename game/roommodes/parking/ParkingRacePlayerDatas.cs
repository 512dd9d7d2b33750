using _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;

namespace Quarv;

/// <summary>One of the two who race, as both see him.</summary>
public sealed class ParkingRacePlayerDatas(string nickname, string icon, PlayerBadgeSaveData badges)
{
    public string playerNickname => nickname;
    public string playerIcon { get; set; } = icon;

    /// <summary>Shown beside his name.</summary>
    public PlayerBadgeSaveData Badges => badges;

    public int playerScore { get; set; }
    public int faultCount { get; set; }

    /// <summary>His scene stands.</summary>
    public bool Ingame { get; set; }
}
