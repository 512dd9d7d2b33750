namespace Quarv.Content;

/// <summary>Parts of which a car owns several and wears one.</summary>
/// <param name="Stock">How the car goes without any of them.</param>
/// <param name="Names">In the order of their numbers.</param>
sealed record FamilyShelf(PartFamily Family, string Stock, IReadOnlyList<string> Names, IReadOnlyList<PartPrice> Prices, Action<CarCustomizationTools, int> Fit)
{
    /// <summary>It costs nothing, but goes through the cart.</summary>
    public int Free { get; init; } = -1;

    /// <summary>Why a car can't wear them; nothing if it can.</summary>
    public Func<CarCustomizationTools, string> Refuses { get; init; } = _ => "";

    /// <param name="dress">Gives a part its picture; -1 is the car without any.</param>
    public IReadOnlyList<ShelfPart> For(CarCustomizationTools car, Func<ShelfPart, int, ShelfPart> dress) =>
        [.. Enumerable.Range(-1, Names.Count + 1).Select(n => dress(new(n < 0 ? Stock : Names[n], n < 0 || n == Free ? default : Prices[n],
            () => StateOf(car, n), () => Choose(car, n)), n))];

    (Offer Offer, string Note) StateOf(CarCustomizationTools car, int n)
    {
        if (n >= 0 && Refuses(car) is { Length: > 0 } reason) return (Offer.NotAvailable, reason);
        var body = car.carCustomization;
        bool owned = Family.IsOwned(body.currentCarProperty, n) || Family.IsGift(n), worn = Family.Fitted(body.Worn) == n;
        return (worn ? owned ? Offer.Chosen : Offer.InCart : owned ? Offer.Owned : Offer.ForSale, "");
    }

    /// <summary>What is in the cart goes back to the shelf with another click.</summary>
    void Choose(CarCustomizationTools car, int n) =>
        Fit(car, StateOf(car, n).Offer == Offer.InCart ? Family.Fitted(car.carCustomization.currentCarProperty) : n);
}
