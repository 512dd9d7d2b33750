namespace Quarv.Content;

/// <summary>Cars that a wide body is made for.</summary>
static class BodyKits
{
    static readonly HashSet<string> cars =
    [
        "sf90", "fgt", "mustang", "m1", "918", "x5", "chiron", "minicooper", "viper", "impreza", "s2000", "ftype", "panamera", "passat", "m5e60",
        "clio", "scirocco", "c63", "i20", "pagani",
        "taycan", "charger", "etron", "e34", "camaro", "guilia", "a180", "golf", "rs6", "cher", "civic",
    ];

    public static bool Has(string car) => cars.Contains(car);
}
