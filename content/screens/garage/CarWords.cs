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

    /// <summary>The badges of a car, two at most and the short ones last; most cars have none.</summary>
    public static IEnumerable<string> Badges(string car)
    {
        if (GameConfigs.CheckVxClub(car)) yield return "Club";
        if (car == GameConfigs.LimitedCarName) yield return "Limited";
        if (LotteryController.LotteryCarsName.Contains(car)) yield return "Lottery";
        if (GameConfigs.CheckHw(car)) yield return "Halloween";
        if (GameConfigs.CheckL(car)) yield return "Lunar";
        if (GameConfigs.CheckVxPass(car)) yield return "Pass";
        if (CarInfoUIManager.newCarName.Contains(car)) yield return "New";
    }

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
