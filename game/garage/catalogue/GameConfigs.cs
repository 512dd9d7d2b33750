namespace Quarv;

/// <summary>What the game has to offer: cars, profile icons, steering wheels and levels, with their prices and their order.</summary>
public static partial class GameConfigs
{
    public const string LimitedCarName = "newrmcar39", MainMenuScene = "0-ASIL MENU";

    /// <summary>The last level of each series.</summary>
    public const int StSonLevel = 30, TiSonLevel = 20, HaSonLevel = 20, CoSonLevel = 20, CnStSonLevel = 30, CdStSonLevel = 25,
        TdSonLevel = 10, TaSonLevel = 10;
    public const int parkingLevelCount = 30, timeAttackLevelCount = 50, racingLevelCount = 10, dayLevelCount = 25, nightLevelCount = 30;

    static readonly (int Cash, int Gold)[] icons =
    [
        (0, 0), (0, 0), (10000, 0), (0, 200), (10000, 0), (0, 300), (0, 300), (0, 200), (10000, 0), (10000, 0), (0, 300), (0, 300), (0, 300),
        (0, 300), (10000, 0), (0, 200), (10000, 0), (0, 300), (10000, 0), (10000, 0), (0, 200), (10000, 0), (10000, 0), (0, 150), (0, 150), (0, 150),
    ];

    static readonly (int Cash, int Gold)[] wheels =
    [
        (0, 300), (35000, 0), (0, 300), (35000, 0), (30000, 0), (25000, 0), (30000, 0), (0, 300), (35000, 0), (0, 500), (25000, 0), (40000, 0),
    ];

    /// <summary>Cars by their number, their prices, and the same cars in the order of display.</summary>
    public static readonly IReadOnlyList<string> Cars = [.. CarOffers.All.Select(offer => offer.Car)];
    public static readonly IReadOnlyList<int> CarPrices = [.. CarOffers.All.Select(offer => offer.Cash)], CarPearlPrices = [.. CarOffers.All.Select(offer => offer.Gold)];
    public static readonly IReadOnlyList<string> carOrders = [.. CarOffers.All.OrderBy(offer => offer.Shelf).Select(offer => offer.Car)];

    public static readonly IReadOnlyList<string> Profile = Numbers(0, icons.Length), VXClubIcon = [];
    public static readonly IReadOnlyList<int> ProfilePrices = [.. icons.Select(icon => icon.Cash)],
        ProfilePearlsPrices = [.. icons.Select(icon => icon.Gold)];

    public static readonly IReadOnlyList<string> SteeringWheels = Numbers(1, wheels.Length);
    public static readonly IReadOnlyList<int> SteeringWheelPrices = [.. wheels.Select(wheel => wheel.Cash)],
        SteeringWheelGoldPrices = [.. wheels.Select(wheel => wheel.Gold)];

    public static readonly IReadOnlyList<string> Levels =
    [
        .. Series("st", 24), .. Series("ti", 20), .. Series("ha", 20), .. Series("co", 20), .. Series("cnst", 20), .. Series("cdst", 20),
        .. Series("td", 10), .. Series("ta", 10),
    ];

    /// <summary>Levels after which the next one does not open by itself.</summary>
    public static readonly IReadOnlyList<string> DontOpenWithNext = ["1", "FunMap1", "FunMap4"];

    /// <summary>Places in the lists above; -1 for what is not there.</summary>
    public static int GetCarID(string? name) => PlaceOf(name, Cars);
    public static int GetCarOrderID(string? name) => PlaceOf(name, carOrders);
    public static int GetIconID(string? name) => PlaceOf(name, Profile);
    public static int GetSteeringID(string? name) => PlaceOf(name, SteeringWheels);
    public static bool CheckVxClubIcon(string? name) => PlaceOf(name, VXClubIcon) >= 0;

    static int PlaceOf(string? name, IReadOnlyList<string> list)
    {
        for (int i = 0; i < list.Count; i++)
            if (list[i] == name) return i;
        return -1;
    }

    static string[] Numbers(int first, int count) => [.. Enumerable.Range(first, count).Select(number => $"{number}")];

    static IEnumerable<string> Series(string name, int count) => Enumerable.Range(1, count).Select(number => $"{name}{number}");
}
