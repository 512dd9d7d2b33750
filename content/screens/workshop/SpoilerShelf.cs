using Quarv.Engine;

namespace Quarv.Content;

static class SpoilerShelf
{
    static readonly FamilyShelf spoilers = new(PartFamily.Spoilers, "No spoiler",
        ["Lip", "Low wing", "Street wing", "High carbon", "Double deck", "Swan neck", "Fine lip", "Duck tail", "Hoop", "Broad silver", "Slotted", "Giant"],
        (car, n) => car.ChangedCarSpoiler(n))
        { Refuses = car => car.spoilerTransforms.Length == 0 ? "No place for it" : "" };

    public static Widget Make() => ShownCar.Shelf((car, row) =>
        PartShelf.Of("Spoilers", spoilers.For(car, (part, n) => part with {
            Name = car.SpoilerOriginal && n == CarCustomizationTools.StockSpoiler ? "Factory spoiler" : part.Name, Picture = PartPictures.Spoiler(row, n) })));
}
