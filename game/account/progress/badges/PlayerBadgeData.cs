using Quarv.Engine;

namespace _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;

/// What players see of one badge.
public sealed class PlayerBadgeData : DataAsset
{
    /// Where all badges are registered.
    public const string Folder = "Data/PlayerBadges/";

    public required string PlayerBadgeID { get; init; }
    public required string PlayerBadgeName { get; init; }

    /// How it is earned.
    public required string PlayerBadgeReason { get; init; }
    public required Artwork PlayerBadgeImage { get; init; }
}
