using Quarv.Engine;

namespace Quarv;

public enum PickupItemType { Gold, Cash }

public sealed record PickupItemInfo(PickupItemType pickupItemType);

/// <summary>The part of a pickup that one sees and drives through.</summary>
public sealed class PickupItemTrigger : Component
{
    /// <summary>This player has collected it.</summary>
    public static Signal<PickupItemTrigger> pickupItemEvent = new();

    public PickupItemInfo pickupItemInfo { get; init; } = new(PickupItemType.Cash);

    /// <summary>It pays once each time it is shown.</summary>
    public bool isTrigger = true;

    protected override void OnEnabled() => isTrigger = true;

    protected override void OnTriggerEntered(Collider other)
    {
        bool mine = ThisPlayer.Owns(other);
        if (!isTrigger || !mine && !IsAnothers(other)) return;
        PickupItemUISystem.Instance?.ShowConfetti(Object.Position);
        // What another one touches stays until his game says that he has it.
        if (!mine) return;
        isTrigger = false;
        pickupItemEvent.Raise(this);
        Object.GetAbove<PickupItemRmn>()?.SendActiveItem(false);
    }

    static bool IsAnothers(Collider part) =>
        !part.Trigger && part.Body?.Object is { } car && Players.All.Exists(player => player.playerObj == car);
}
