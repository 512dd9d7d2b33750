using _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>One trophy of another driver, beside his name.</summary>
sealed class PlayerBadgeUIItem : Widget
{
    const float Side = 46;

    public PlayerBadgeUIItem(PlayerBadgeData badge, int count) =>
        Contains(new ImageBox(badge.PlayerBadgeImage, Side, Side).Faded(count > 0 ? 1 : 0.2f).With(new Hint(badge.PlayerBadgeName)));

    public static Line Row(PlayerBadgeSaveData? held) =>
        Build.Row(Space.XS, [.. Assets.All<PlayerBadgeData>(PlayerBadgeData.Folder).Select(badge => new PlayerBadgeUIItem(badge, held?.GetValueOrDefault(badge.PlayerBadgeID) ?? 0))]);
}
