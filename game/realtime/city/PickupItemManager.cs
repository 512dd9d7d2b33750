using Quarv.Engine;
using Quarv.Wire;

namespace Quarv;

/// <summary>The cash that lies about in a shared city.</summary>
public sealed class PickupItemManager : SingletonBehaviour<PickupItemManager>
{
    readonly Random dice = new();

    public IReadOnlyList<SpawnPointPickupItem> spawnPoints { get; init; } = [];
    public IReadOnlyList<PickupItemRmn> goldObjects { get; init; } = [];
    public IReadOnlyList<PickupItemRmn> cashObjects { get; init; } = [];

    /// <summary>Seconds until a pickup shows at its new place.</summary>
    public float minRespawnTime = 10, maxRespawnTime = 20;

    /// <summary>What one of them may hold; what stands here twice is found more often.</summary>
    public static readonly int[] giftCashAmount = [2000, 2500, 3000, 3500, 4000, 4500, 5000, 3500, 2000, 3000];

    protected override void OnCreated()
    {
        base.OnCreated();
        for (int i = 0; i < spawnPoints.Count; i++) spawnPoints[i].spawnID = i;
        PickupItemTrigger.pickupItemEvent += PickUpItem;
        if (RoomSession.Current is not { } room) return;
        room.On(CityEvents.Pickup, SetPickupItem);
        // The first master may have left before he laid them out.
        room.MasterChanged += _ => InitializeItem();
    }

    protected override void OnStarted() => InitializeItem();

    void InitializeItem()
    {
        if (!Rooms.IsMaster) return;
        foreach (var item in cashObjects)
            if (item.spawnPoint is null) Place(item);
    }

    /// <summary>Sends it to a free place, to show there after a while.</summary>
    public void Place(PickupItemRmn item)
    {
        SpawnPointPickupItem[] free = [.. spawnPoints.Where(place => place.isEmpty)];
        if (free.Length == 0 || RoomSession.Current is not { } room) return;
        var chosen = free[dice.Next(free.Length)];
        chosen.isEmpty = false;
        item.Initialize(chosen.spawnID, (float)room.Clock + minRespawnTime + dice.NextSingle() * (maxRespawnTime - minRespawnTime));
    }

    public SpawnPointPickupItem? Find(int spawnID) => spawnID >= 0 && spawnID < spawnPoints.Count ? spawnPoints[spawnID] : null;

    /// <summary>The master tells a newcomer where everything lies.</summary>
    public void SendStateToNewPlayer(int actorID)
    {
        if (RoomSession.Current?.Players.Find(player => player.Actor == actorID) is not { } newcomer) return;
        foreach (var item in cashObjects) item.SendState(newcomer);
    }

    void SetPickupItem(RoomPlayer sender, object?[] content)
    {
        if (sender != RoomSession.Current?.Master || content is not [int index, bool gold, bool state, int place, float time]) return;
        (gold ? goldObjects : cashObjects).ElementAtOrDefault(index)?.SetState(state, place, time);
    }

    void PickUpItem(PickupItemTrigger item)
    {
        if (item.pickupItemInfo.pickupItemType != PickupItemType.Cash) return;
        int amount = giftCashAmount[dice.Next(giftCashAmount.Length)];
        new Earnings(amount).Give();
        PickupItemUISystem.Instance?.ShowGiftUI(amount);
    }
}
