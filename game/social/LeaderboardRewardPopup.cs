using Quarv.Engine;

namespace Quarv;

/// Hands over the prize of a finished week. It reads the prize when its object is shown.
public class LeaderboardRewardPopup : Component
{
    public Gift? gift { get; set; }
}

/// The same for the player's clan.
public sealed class ClanLeaderboardRewardPopup : LeaderboardRewardPopup;
