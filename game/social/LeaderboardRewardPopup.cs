using Quarv.Engine;

namespace Quarv;

/// <summary>Hands over the prize of a finished week. It reads the prize when its object is shown.</summary>
public class LeaderboardRewardPopup : Component
{
    public Gift? gift { get; set; }
}

/// <summary>The same for the player's clan.</summary>
public sealed class ClanLeaderboardRewardPopup : LeaderboardRewardPopup;
