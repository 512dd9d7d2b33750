using Quarv.Engine;

namespace _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;

/// <summary>What players see of one badge.</summary>
public sealed class PlayerBadgeData : DataAsset
{
    /// <summary>Where all badges are registered.</summary>
    public const string Folder = "Data/PlayerBadges/";

    public required string PlayerBadgeID { get; init; }
    public required string PlayerBadgeName { get; init; }

    /// <summary>How it is earned.</summary>
    public required string PlayerBadgeReason { get; init; }
    public required Artwork PlayerBadgeImage { get; init; }
}
