using Quarv.Engine;

namespace Quarv.Content;

/// <summary>What the garage says of kinds of cars, and of where a car comes from.</summary>
static class CarWords
{
    public static string Kind(string category) => category switch
    {
        "SUV" => "SUV",
        "SUPERSPORT" => "Super sport",
        { Length: > 0 } => category[0] + category[1..].ToLowerInvariant(),
        _ => "",
    };

    /// <summary>The badge of a car; empty for most.</summary>
    public static string Badge(string car) => CarIsSpecial.Of(car)?.CarType switch
    {
        SpecialCarType.VXClub => "Club",
        SpecialCarType.Halloween => "Halloween",
        SpecialCarType.LunarPack => "Lunar",
        SpecialCarType.LimitedEdition => "Limited",
        SpecialCarType.Lottery => "Lottery",
        >= SpecialCarType.VantorPassCar and <= SpecialCarType.VantorPassCar_37 => "Pass",
        _ => CarInfoUIManager.newCarName.Contains(car) ? "New" : "",
    };

    /// <summary>Why a car has no price.</summary>
    public static Phrase Reason(string car) => CarIsSpecial.Of(car)?.CarType switch
    {
        SpecialCarType.FindSnowman => "Not for sale: it waits in the snow",
        SpecialCarType.Lottery => "Not for sale: a prize of the lottery",
        SpecialCarType.VXClub => "Only for members of the club",
        SpecialCarType.LimitedEdition => GarageManager.Instance?.carInfoUIManager?.Stock is 0 ? "Sold out" : "Nobody can say now how many are left",
        _ => "Not for sale",
    };
}
