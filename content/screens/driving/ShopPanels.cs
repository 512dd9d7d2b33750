using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What the keeper of a shop says: its price to a stranger, what is in the tills to its owner.</summary>
sealed class ShopPanels : Widget
{
    const int Named = 3;

    public ShopPanels() => Contains(Live(() => EarningMoneyNPCTriggerController.Current, shop =>
        shop is null ? Gap() : Greeted(shop.isShopPurchased ? Tills(shop) : EarningMoneySystem.IsErrorSpecStore(shop.shopID) ? Closed(shop) : Offer(shop))));

    static Widget Greeted(Widget panel)
    {
        Sound.Play(Assets.Load<Clip>("Sounds/shop/door"));
        return panel;
    }

    static Widget Says(EarningMoneyNPCTriggerController shop, string line) =>
        Column(2, Small($"{Businesses.KeeperOf(shop.shopID).Name}:"), Story(line, Colours.Text));

    static Widget Offer(EarningMoneyNPCTriggerController shop) => RoadQuestion(shop.Name, Column(Space.M,
            Says(shop, Businesses.KeeperOf(shop.shopID).ToStranger),
            At(0, 0, CashTag(shop.Shop.shopPurchasePrice)),
            Small($"Earns {Words.Number(Named * shop.Shop.earningMoneyPrice)} in three minutes of driving")),
        "Not now", EarningMoneyNPCTriggerController.Close, "Buy", shop.ConfirmBuyShopButton);

    static Widget Closed(EarningMoneyNPCTriggerController shop) => RoadQuestion(shop.Name, Story("This shop is closed for now. Come back another day.", Colours.Text),
        "Later", EarningMoneyNPCTriggerController.Close, "All right", EarningMoneyNPCTriggerController.Close);

    /// <summary>Money may come while he stands there.</summary>
    static Widget Tills(EarningMoneyNPCTriggerController shop) =>
        Live(() => (EarningMoneySystem.Waiting == 0, EarningMoneySystem.Waiting == EarningMoneySystem.maxEarningMoney), tills => Tills(shop, tills.Item1, tills.Item2));

    static Widget Tills(EarningMoneyNPCTriggerController shop, bool isEmpty, bool isFull)
    {
        var keeper = Businesses.KeeperOf(shop.shopID);
        return RoadQuestion(shop.Name, Column(Space.M,
                Says(shop, isFull ? keeper.WhenFull : keeper.ToOwner),
                Live(() => EarningMoneySystem.Waiting, sum => At(0, 0, CashTag(sum))),
                EarningMoneySystem.IsErrorSpecStore(shop.shopID) ? Small("This shop is closed for now and earns nothing", Colours.Warning) : Gap(),
                Small(isEmpty ? "Nothing in the tills yet. Each minute of driving brings some" : "From the tills of all your shops")),
            "Later", EarningMoneyNPCTriggerController.Close, isEmpty ? "All right" : "Take it", Take);
    }

    static void Take()
    {
        EarningMoneyNPCTriggerController.Close();
        if (EarningMoneySystem.Instance.TakeAllEarningMoney() is > 0 and var sum)
        {
            Sound.Play(Assets.Load<Clip>("Sounds/shop/till"));
            Scenes.Find<Toasts>()?.Show(Icons.Cash, $"+ {Words.Number(sum)}", "Out of the tills of your shops", Colours.Cash);
        }
    }

    protected override void OnEnabled() => EarningMoneyNPCTriggerController.Bought += Celebrate;
    protected override void OnDisabled() => EarningMoneyNPCTriggerController.Bought -= Celebrate;

    static void Celebrate(EarningMoneyNPCTriggerController shop)
    {
        Sound.Play(Assets.Load<Clip>("Sounds/mission/reward"));
        Scenes.Find<Toasts>()?.Show(BadgeOf(shop.shopID), $"{(Phrase)shop.Name} is yours", "From now on its till fills while you drive", 1, NewsRank.Urgent);
    }

    static Artwork? BadgeOf(string shop) => Assets.Load<_Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData.PlayerBadgeData>(
        _Scripts.Systems.PlayerBadgeSystem.PlayerBadgeData.PlayerBadgeData.Folder
        + _Scripts.Systems.PlayerBadgeSystem.Managers.PlayerBadgeManager.CharacterOnlineShopIDs[shop])?.PlayerBadgeImage;
}

/// <summary>What waits in the tills, below the map, where they can be emptied. It grows with each minute.</summary>
sealed class ShopSum : Widget
{
    static bool IsOfUse => ModeManager.type == ModeType.Online && EarningMoneySystem.Instance.isOpen && Database.Instance.EarningMoneyInfo.Count > 0;

    public ShopSum() => Contains(Live(() => IsOfUse, isOfUse => !isOfUse ? Gap()
        : Screen(TopLeft(Column(Space.S, Gap().High(Minimap.Side), Card(Panes.Hud, 16, 8, Row(Space.S,
            Picture(Icons.Store, 26, Colours.Cash),
            new Counter(() => EarningMoneySystem.Waiting, TextStyles.Strong, Colours.Text),
            Live(() => EarningMoneySystem.Waiting == EarningMoneySystem.maxEarningMoney, full =>
                full ? Small("The tills are full", Colours.Gold) : Gap()))))))));
}
