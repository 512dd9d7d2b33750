using Quarv.Engine;
using Color = Raylib_cs.Color;

namespace Quarv.Content;

/// <summary>Ten shops that can be the player's. Their keepers wait on the forecourts of shared cities.</summary>
sealed class Businesses : CarTrader
{
    static readonly Color sale = Colours.Hex(0xFFC545), own = Colours.Hex(0x6FE39A), full = Colours.Hex(0xFF5E8A);

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!map.Features.HasFlag(MapFeatures.Businesses)) return;
        var home = root.AddChild("Businesses");
        foreach (var place in map.Places("Business"))
            if (!EarningMoneySystem.IsErrorStore(Scenes.Active.Name, place.Id)) Add(home, map, place);
    }

    public static void Add(SceneObject home, WorldMap map, Place place)
    {
        string name = Premises.NameOf(place);
        EarningMoneyNPCTriggerController trade = new() { shopID = place.Id, Name = name, Radius = Radius };
        var (ring, person) = AddZone(home, map, place, trade, new(MissionType.onlinestore) { Name = name }, Icons.Store, sale,
            KeeperOf(place.Id).Person.Name);
        ring.Add(new ShopRing(trade, person));
    }

    public static Keeper KeeperOf(string shop) => Keepers.All[int.Parse(shop["EarningMoneyShop".Length..]) - 1];

    /// <summary>Tells from afar whose it is, and whether its till is full. Its keeper bows to a new owner.</summary>
    sealed class ShopRing(EarningMoneyNPCTriggerController trade, SceneObject keeper) : Component
    {
        const float Every = 0.5f;

        Color shown = sale;
        double next;

        protected override void OnCreated() => EarningMoneyNPCTriggerController.Bought += Bow;
        protected override void OnDestroyed() => EarningMoneyNPCTriggerController.Bought -= Bow;

        void Bow(EarningMoneyNPCTriggerController bought)
        {
            if (bought == trade) keeper.GetBelow<Animator>()?.SetTrigger("Bowing");
        }

        protected override void OnFrame()
        {
            if (Clock.Time < next) return;
            next = Clock.Time + Every;
            var colour = !trade.isShopPurchased ? sale : EarningMoneySystem.Waiting == EarningMoneySystem.maxEarningMoney ? full : own;
            if (colour.Equals(shown)) return;
            shown = colour;
            foreach (var light in Object.All<Sprite>()) light.Colour = colour with { A = light.Colour.A };
        }
    }
}
