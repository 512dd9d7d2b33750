namespace Quarv;

/// <summary>The experience that each drive against the clock and each race of the career brings.</summary>
public static class LevelExperience
{
    /// <summary>By the first level for which it holds.</summary>
    static readonly (int From, int Xp)[] timeAttack =
        [(1, 80), (2, 100), (5, 150), (10, 180), (15, 250), (20, 300), (25, 350), (30, 400), (35, 450), (40, 530), (45, 650), (49, 750), (50, 1000)];

    static readonly int[] races = [300, 400, 500, 600, 650, 700, 750, 800, 850, 1000];

    /// <summary>None for a level that isn't there.</summary>
    public static int? OfTimeAttack(int level) => level is < 1 or > 50 ? null : timeAttack.Last(row => row.From <= level).Xp;

    public static int? OfRace(int level) => level >= 1 && level <= races.Length ? races[level - 1] : null;
}
