namespace Quarv;

/// <summary>What a design costs. Its key names it everywhere: a set, a slash and a number.</summary>
public sealed record DecalPriceInfo(string decalName, int decalPrice, bool isGold);

/// <summary>All designs that the workshop sells, set by set.</summary>
public static class WorkShopDecalPriceInfo
{
    /// <summary>How many of them a car carries.</summary>
    public const int Most = 10;

    /// <summary>These are white, and wear the colour that the player chooses.</summary>
    const string Tintable = "Siyah/";

    /// <summary>The sets with the number of their designs.</summary>
    public static readonly IReadOnlyList<(string Name, int Count)> Sets = [("Goriller/", 232), (Tintable, 146), ("Text/", 34)];

    static readonly (int Price, bool Gold, string Set, string Numbers)[] prices =
    [
        (0, false, "Siyah/", "98"),
        (5000, false, "Siyah/", "3-5 13 15 22-24 63-67"), (5000, false, "Text/", "1 7-8"),
        (5050, false, "Siyah/", "14"), (5100, false, "Siyah/", "10 36"), (5150, false, "Siyah/", "12 18"), (5200, false, "Siyah/", "25 35"),
        (5250, false, "Siyah/", "16"), (5300, false, "Siyah/", "8 20 37"), (5350, false, "Siyah/", "21 30"), (5400, false, "Siyah/", "6 19"),
        (5450, false, "Siyah/", "9 28"), (5500, false, "Goriller/", "89-105 107-108 114-115"), (5500, false, "Siyah/", "17 29 31 33-34 39 42 44"),
        (5600, false, "Siyah/", "43"), (5750, false, "Siyah/", "32 38 40-41 45"), (6000, false, "Siyah/", "68-77"), (6000, false, "Text/", "3 9"),
        (7000, false, "Text/", "5 10 27"), (7500, false, "Siyah/", "7 11 27 78-82"), (8000, false, "Text/", "6 11 26"),
        (9000, false, "Siyah/", "83-92"), (9000, false, "Text/", "22 30"),
        (10000, false, "Goriller/", "29-39 57 84-88 139-140 179-180"), (10000, false, "Siyah/", "93-97 99-100 110-119 122-131 134-135"),
        (10000, false, "Text/", "2 4 16-17 31-32"), (10500, false, "Text/", "25 33"), (11000, false, "Text/", "13"), (11500, false, "Text/", "14"),
        (12000, false, "Text/", "12 15"), (14000, false, "Text/", "20"), (15000, false, "Siyah/", "46-62"), (15000, false, "Text/", "18-19 21 23-24"),
        (0, true, "Goriller/", "1 18 28 161-162"), (0, true, "Siyah/", "26"), (100, true, "Siyah/", "1-2"),
        (200, true, "Goriller/", "2-17 19-27 52-56 58-62 76"), (200, true, "Text/", "29"), (300, true, "Goriller/", "42 46-49 121 126-128 132"),
        (320, true, "Goriller/", "41"), (350, true, "Goriller/", "40 50-51 83 137-138 141 177-178 211"), (350, true, "Siyah/", "140-143"),
        (375, true, "Goriller/", "44"), (380, true, "Goriller/", "45"), (400, true, "Goriller/", "43 113"), (400, true, "Text/", "28"),
        (10000, true, "Goriller/", "63-75 77-82 106 109-112 116-120 122-125 129-131 133-136 142-160 163-176 181-210 212-232"),
        (10000, true, "Siyah/", "101-109 120-121 132-133 136-139 144-146"), (10500, true, "Text/", "34"),
    ];

    public static IReadOnlyDictionary<string, DecalPriceInfo> DecalPrice { get; } = Build();

    public static bool IsTintable(string key) => key.StartsWith(Tintable, StringComparison.Ordinal);

    static Dictionary<string, DecalPriceInfo> Build()
    {
        Dictionary<string, (int Price, bool Gold)> told = [];
        foreach (var (price, gold, set, numbers) in prices)
            foreach (string part in numbers.Split(' '))
            {
                int[] ends = [.. part.Split('-').Select(int.Parse)];
                for (int i = ends[0]; i <= ends[^1]; i++) told.Add(set + i, (price, gold));
            }
        return Sets.SelectMany(set => Enumerable.Range(1, set.Count).Select(i => set.Name + i))
            .ToDictionary(key => key, key => new DecalPriceInfo(key, told[key].Price, told[key].Gold));
    }
}
