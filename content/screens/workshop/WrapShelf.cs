using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Foils for the whole body. Of those that cost money a car owns only the one that it wears.</summary>
static class WrapShelf
{
    /// <summary>They were printed in the factory, or belong to a service.</summary>
    static readonly HashSet<string> unwrapped =
    [
        "miata", "evox", "sf90", "van", "911new_hw", "taycan_hw", "supranew_hw", "velar_hlwn", "s90s_hl", "gtr", "newoldmustang", "350z_rbff", "sky_tunff", "lancerff",
        "supraff", "ambulance_transit", "bus", "police_mustang",
    ];

    static readonly string[] names =
    [
        "Arrow", "Great wave", "Rally eight", "Chevrons", "Grey pixels", "Seventies", "Contours", "Comic", "Black and orange", "Brush", "Honeycomb",
        "Blue facets", "Zebra", "Forest", "Polka dots", "Galaxy", "Blossoms", "Squared", "Lightning", "Desert", "Endurance", "Grid sun", "Tiger",
        "Snow pixels", "Swoosh", "Circuit", "Drips", "Koi", "Palms", "Eighties", "Aurora", "Leopard", "Dragon", "Tartan", "Mountains", "Pop dots",
        "Blue fire", "Wings", "White and blue", "Cracks", "Stained glass", "Fish scales", "Skyline", "Dazzle", "Mud", "Marble", "Ink", "Patchwork",
        "Rainbow", "Gold leaf",
    ];

    public static Widget Make() => ShownCar.Shelf((car, row) => unwrapped.Contains(row.Id)
        ? Panel(Heading("Wraps"), Story("This car keeps the print that it came with.")).Named("Wraps")
        : PartShelf.Of("Wraps", [.. Enumerable.Range(-1, names.Length + 1).Select(n =>
            new ShelfPart(n < 0 ? "No wrap" : names[n], () => WorkshopPrice.Of("CarWrap", n) ?? default, () => StateOf(car, n), () => Choose(car, n))
                { Picture = PartPictures.Wrap(row, n), Prize = WorkshopPrice.PrizeOf("CarWrap", n), Key = PassLock.KeyOf(ToolTypes.Wrap, n) })]));

    static (Offer Offer, Phrase Note) StateOf(CarCustomizationTools car, int n)
    {
        if (n >= 0 && car.Object.Get<CarCustomizationMaterial>()?.matIndex == (int)Spesifications.Candy) return (Offer.NotAvailable, "Not over candy");
        var body = car.carCustomization;
        bool owned = n < 0 || n == body.currentCarProperty.currentWrap || WorkshopPrice.IsFree("CarWrap", n);
        if (!owned && n != body.Worn.currentWrap && PassLock.Of(ToolTypes.Wrap, n) is { } season) return (Offer.Locked, PassLock.Note(season));
        return (n == body.Worn.currentWrap ? owned ? Offer.Chosen : Offer.InCart : owned ? Offer.Owned : Offer.ForSale, "");
    }

    static void Choose(CarCustomizationTools car, int n)
    {
        int paid = car.carCustomization.currentCarProperty.currentWrap;
        var offer = StateOf(car, n).Offer;
        if (offer == Offer.Locked) PassLock.Open(ToolTypes.Wrap, n);
        else if (offer == Offer.InCart) car.ChangedCarWrap(paid);
        else if (offer != Offer.Owned || n == paid || paid < 0 || WorkshopPrice.IsFree("CarWrap", paid)) car.ChangedCarWrap(n);
        else
            Dialogs.Ask("Take the wrap off?", "It is gone for good: you would have to pay for it again.", QuietButton("Keep it").First(),
                WarningButton("Take it off").Does(() => car.ChangedCarWrap(n)));
    }
}
