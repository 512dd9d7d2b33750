using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Parts of which a car owns several and wears one.</summary>
/// <param name="Stock">How the car goes without any of them.</param>
/// <param name="Names">In the order of their numbers.</param>
sealed record FamilyShelf(PartFamily Family, string Stock, IReadOnlyList<string> Names, Action<CarCustomizationTools, int> Fit)
{
    /// <summary>Why a car can't wear them; nothing if it can.</summary>
    public Func<CarCustomizationTools, string> Refuses { get; init; } = _ => "";

    /// <param name="dress">Gives a part its picture; -1 is the car without any.</param>
    public IReadOnlyList<ShelfPart> For(CarCustomizationTools car, Func<ShelfPart, int, ShelfPart> dress) =>
        [.. Enumerable.Range(-1, Names.Count + 1).Select(n => dress(new(n < 0 ? Stock : Names[n], () => WorkshopPrice.Of(Family.CartKey, n) ?? default,
            () => StateOf(car, n), () => Choose(car, n)) { Prize = WorkshopPrice.PrizeOf(Family.CartKey, n), Key = PassLock.KeyOf(Family.Kind, n) }, n))];

    (Offer Offer, Phrase Note) StateOf(CarCustomizationTools car, int n)
    {
        if (n >= 0 && Refuses(car) is { Length: > 0 } reason) return (Offer.NotAvailable, reason);
        var body = car.carCustomization;
        bool owned = Family.IsOwned(body.currentCarProperty, n) || Family.IsGift(n), worn = Family.Fitted(body.Worn) == n;
        if (!owned && !worn && PassLock.Of(Family.Kind, n) is { } season) return (Offer.Locked, PassLock.Note(season));
        return (worn ? owned ? Offer.Chosen : Offer.InCart : owned ? Offer.Owned : Offer.ForSale, "");
    }

    /// <summary>What is in the cart goes back to the shelf with another click.</summary>
    void Choose(CarCustomizationTools car, int n)
    {
        var offer = StateOf(car, n).Offer;
        if (offer == Offer.Locked) PassLock.Open(Family.Kind, n);
        else Fit(car, offer == Offer.InCart ? Family.Fitted(car.carCustomization.currentCarProperty) : n);
    }
}
