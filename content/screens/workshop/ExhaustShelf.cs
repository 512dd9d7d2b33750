using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Each pops with its own voice when it is chosen.</summary>
static class ExhaustShelf
{
    static readonly FamilyShelf exhausts = new(PartFamily.Exhausts, "Factory exhaust", ["Quick", "Sharp", "Thunder", "Boulevard"], (car, n) => car.ChangedCarExhaust(n))
        { Refuses = Refuses };

    /// <summary>Why a car can't have another one; nothing if it can.</summary>
    public static string Refuses(CarCustomizationTools car) =>
        CarList.Find(car.carCustomization.currentCarName).Electric || GameConfigs.Elec.Contains(car.carCustomization.currentCarName)
            ? "It burns nothing" : car.carCustomization.currentCarName == "formulacar" ? "No place for it" : "";

    public static Widget Make() => ShownCar.Shelf((car, row) =>
        PartShelf.Of("Exhaust", exhausts.For(car, (part, n) => part with { Picture = PartPictures.Exhaust(row, n) })));
}
