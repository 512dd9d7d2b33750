using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The first click hitches a trailer to look at it, the next one buys it.</summary>
static class TrailerShelf
{
    static readonly string[] names = ["Box", "Tank", "Container", "Timber"];

    public static Widget Make() => ShownCar.Shelf((car, _) =>
    {
        TrailerBuySystem shop = new(car);
        return PartShelf.Of("Trailers", [.. Enumerable.Range(-1, names.Length + 1).Select(n =>
            new ShelfPart(n < 0 ? "No trailer" : names[n], () => n < 0 ? default : CarCustomizationInfos.CarCustomizationsTrailerPrice[n],
                () => StateOf(shop, n), () =>
            {
                if (shop.selected == n) shop.PriceControl();
                else shop.TrailerDegis(n);
            }) { Picture = n < 0 ? null : PartPictures.Trailer(n), Icon = Icons.Trailer })]).With(new TrailerView(car, shop));
    });

    static (Offer, Phrase) StateOf(TrailerBuySystem shop, int n) => shop.IsOwned(n) ? (shop.selected == n ? Offer.Chosen : Offer.Owned, "")
        : (Offer.ForSale, shop.selected == n ? "Buy it" : "");
}

/// <summary>Shows the trailer behind the truck. Its shop takes one away again that was only looked at.</summary>
sealed class TrailerView(CarCustomizationTools truck, TrailerBuySystem? shop = null) : Component
{
    protected override void OnEnabled()
    {
        truck.Live()?.Object.Get<TrailerConnect>()?.WorkshopOn();
        AtolyeCamAnimations.Instance?.ShowTrailer();
    }

    protected override void OnDisabled()
    {
        if (truck.Live() is not { } car) return;
        shop?.GoDef();
        car.Object.Get<TrailerConnect>()?.WorkshopOff();
    }
}
