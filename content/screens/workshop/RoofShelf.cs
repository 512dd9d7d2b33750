using Quarv.Engine;

namespace Quarv.Content;

static class RoofShelf
{
    static readonly FamilyShelf roofs = new(PartFamily.Roofs, "Bare roof",
    [
        "Fin", "Whip", "Scoop", "Taxi sign", "Lamps", "Roof box", "Bicycle", "Surfboards", "Skis", "Ladder", "Spare wheel", "Suitcases", "Kayak",
        "Tent", "Canisters", "Bow", "Wind-up key", "Basket",
    ], (car, n) => car.ChangedCarRoof(n)) { Refuses = car => car.roofTransforms.Length == 0 ? "No roof for it" : "" };

    public static Widget Make() => ShownCar.Shelf((car, row) =>
        PartShelf.Of("Roof", roofs.For(car, (part, n) => part with { Picture = PartPictures.Roof(row, n) })));
}
