using Quarv.Engine;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>What was changed and is not paid yet. Each row can be taken back; one button pays for all.</summary>
sealed class CartPanel : Widget
{
    const int MostRows = 7;
    const float Wide = 350, RowHeight = 62;

    static CarCustomizationMarketManager? Shop => CarCustomizationMarketManager.Instance;

    public CartPanel() => Contains(Live(() => Shop?.Changes, _ => Shop?.cartInfos.Count > 0 ? Full() : Gap()));

    static Card Full()
    {
        var (rows, gold, cash) = (Shop!.cartInfos, Shop.priceGold, Shop.priceCash);
        var list = Column(Space.XS, [.. rows.Select(Entry)]);
        // What costs nothing says so itself, and needs no sum.
        Widget[] sums = [.. gold > 0 ? [GoldTag(gold)] : (Widget[])[], .. cash > 0 ? [CashTag(cash)] : (Widget[])[]];
        return Panel([
            Row(Space.S, Picture(Icons.Cart, 30), Heading("Cart").Grow(), Strong($"{rows.Count}")),
            rows.Count <= MostRows ? list : Scroll(list).High(MostRows * (RowHeight + Space.XS)),
            .. sums.Length > 0 ? [Wrap(sums)] : (Widget[])[],
            sums.Length > 0 ? ActionButton("Buy").Named("BuyCart").Does(() => Shop?.PurchaseConfirmPanel()).Always(IsMeant)
                : ActionButton("Keep it").Named("KeepCart").Does(() => Shop?.Purchase()).Always(IsMeant)]).Named("Cart").Wide(Wide);
    }

    /// <summary>Whoever has a decal in his hand wants to stick it on first.</summary>
    static void IsMeant(Button pays) => pays.FocusFirst = CarDecalController.Instance?.decalName is null;

    static Widget Entry(CartInfo row) => Row(Space.S,
        [.. row.isDecal ? [new ImageBox(Decals.Sprite(row.specificName), 50, 50)] : (Widget[])[],
        Column(0, Strong(CartWords.NameOf(row)), CartWords.PriceOf(row)).Grow(),
        IconButton(Icons.Close, 46).Named($"Remove {row.key}").Hinted("Take it off again").Does(() =>
        {
            if (row.isDecal) Shop?.RemoveCartForDecal(row.key, row);
            else Shop?.RemoveCart(row.key, row);
        })]).High(RowHeight);
}
