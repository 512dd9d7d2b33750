using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Rims, their size, and the rings that lie on them.</summary>
static class RimShelf
{
    static readonly FamilyShelf rims = new(PartFamily.Rims, "Factory rims",
    [
        "Maker 1", "Maker 2", "Maker 3", "Maker 4", "Five spokes", "Maker 5", "Maker 6", "Maker 7", "Maker 8", "Maker 9",
        "Forks", "Straight ten", "Deep star", "Mesh", "Open pairs", "Blades", "Petals", "Leaning", "Tripod", "Rays", "Trees", "Narrow pairs",
        "Heavy five", "Crowfoot", "Waves", "Ladders", "Spades", "Closed", "Swirl", "Tuning forks", "Strong and thin", "Dense", "Four hands",
        "Triangles", "Propeller", "Limousine", "Ring star", "Wire", "Steel", "Turbine", "Off road", "Eleven",
    ], (car, n) => car.ChangedCarJant(n)) { Refuses = Skis };

    static readonly FamilyShelf rings = new(PartFamily.Rings, "No rings",
        ["Red band", "White line", "Amber blocks", "Silver line", "Blue halves", "Black band", "Green glow", "Gold studs"],
        (car, n) => car.ChangedCarRing(n)) { Refuses = Skis };

    static string Skis(CarCustomizationTools car) => CarList.Find(car.carCustomization.currentCarName).BodyStyle == BodyStyle.Snowmobile ? "No place for it" : "";

    /// <summary>Built anew when the size goes back to what is paid for.</summary>
    static Widget Size()
    {
        CarPerformanceUI tuning = new();
        CarCustomizationManager.Instance.carPerformanceUI = tuning;
        tuning.GetSuspensionValue();
        return TuningPanel.Moved("CarJantSize", tuning.carJantSizeSlider);
    }

    public static Widget Make() => ShownCar.Shelf((car, row) =>
    {
        var kind = new Choice("Rims", "Rings").Starts(Enumerable.Range(0, rings.Names.Count).Any(n => Guide.IsTo(PassLock.KeyOf(ToolTypes.Ring, n))) ? 1 : 0);
        return Panel(Row(Tabs(kind)), ShownCar.Has(CarPiece.Wheel) ? Live(() => CarCustomizationMarketManager.Instance?.Returns, _ => Size()) : Gap(), Pages(kind,
            PartShelf.Grid(rims.For(car, (part, n) => part with { Picture = PartPictures.Rim(row, n) })),
            PartShelf.Grid(rings.For(car, (part, n) => part with { Picture = PartPictures.Ring(row, n) }))).Grow()).Named("Rims");
    });
}
