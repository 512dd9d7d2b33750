using Quarv.Engine;

namespace Quarv;

/// <summary>The season pass as the game server tells it. It outlives the menu, so that a ride's points count at once.</summary>
public static class PassBaseInfos
{
    /// <summary>Another season, other points, a claim.</summary>
    public static Signal Changed = new();

    static VXPassInfos? told;

    /// <summary>A record without a pass changes nothing.</summary>
    public static VXPassInfos? VxPassInfos
    {
        get => told;
        set
        {
            if (value is not { passLevelPoints.Count: > 1 }) return;
            told = value;
            GetLevelOtherPoint();
            if (playerInfos.isExclusive) PayGoldRow();
        }
    }

    /// <summary>Another account has its own points, and another server its own season.</summary>
    public static void Forget()
    {
        (told, level, prevLevelPoint, nextLevelPoint) = (null, 0, 0, 0);
        Tell();
    }

    public static string Season => VxPassInfos?.currSeasonName ?? "";
    public static PlayerVXPassInfos playerInfos => VxPassInfos?.playerPassInfos ?? new();
    public static int passPoint => playerInfos.currentPoints;

    /// <summary>How many levels are passed; gifts up to this number are his.</summary>
    public static int level { get; private set; }

    public static int nextLevelPoint { get; private set; }
    public static int prevLevelPoint { get; private set; }

    /// <summary>The set of gifts that this season has.</summary>
    public static PassSeason? Theme => int.TryParse(Season, out int number) && number >= 0 ? PassSeasons.Of(number) : null;

    /// <summary>None when there is no season, or when it is over.</summary>
    public static TimeSpan? Left => VxPassInfos is { } season && season.expireDate - SafeDateTime.Running is { Ticks: > 0 } left ? left : null;

    /// <summary>Of the way to the next level.</summary>
    public static float Part => nextLevelPoint == prevLevelPoint ? 0
        : Math.Clamp((passPoint - prevLevelPoint) / (float)(nextLevelPoint - prevLevelPoint), 0, 1);

    public static void GetLevelOtherPoint()
    {
        var steps = VxPassInfos!.passLevelPoints;
        int passed = steps.FindIndex(needed => passPoint < needed);
        level = passed < 0 ? steps.Count : passed;
        (prevLevelPoint, nextLevelPoint) = level == 0 ? (0, steps[0]) : level == steps.Count ? (steps[^2], steps[^1]) : (steps[level - 1], steps[level]);
        Tell();
    }

    /// <summary>The server has told a new sum.</summary>
    public static void TakePoints(int points)
    {
        if (VxPassInfos is null || points <= passPoint) return;
        playerInfos.currentPoints = points;
        GetLevelOtherPoint();
    }

    /// <summary>The gift of this number, as the server has sent it.</summary>
    public static PassGiftBaseInfo? RefreshGifts(int index, bool isGold) =>
        (isGold ? VxPassInfos?.goldGifts : VxPassInfos?.normalGifts)?.FindLast(gift => gift.no == index);

    /// <summary>The save alone knows it: gift and mark came in one. The server may have heard of a claim whose save was replaced.</summary>
    public static bool IsClaimed(PassGiftBaseInfo gift, bool isGold) => Database.Instance.HasClaimed(Season, isGold, gift.giftId);

    public static bool IsReached(PassGiftBaseInfo gift, bool isGold) => level >= gift.no && (!isGold || playerInfos.isExclusive);

    /// <summary>Points that are missing to a gift.</summary>
    public static int PointsTo(PassGiftBaseInfo gift) =>
        VxPassInfos?.passLevelPoints is { } steps && gift.no >= 1 && gift.no <= steps.Count ? Math.Max(0, steps[gift.no - 1] - passPoint) : 0;

    /// <summary>How many gifts wait to be taken.</summary>
    public static int Waiting { get; private set; }

    internal static void Tell()
    {
        Waiting = VxPassInfos is not { } season ? 0 : Waits(season.normalGifts, false) + Waits(season.goldGifts, true);
        Changed.Raise();
    }

    static int Waits(List<PassGiftBaseInfo> row, bool isGold) => row.Count(gift => IsReached(gift, isGold) && !IsClaimed(gift, isGold));

    /// <summary>The gold row is paid once a season, also when the answer that it is open came late.</summary>
    internal static void PayGoldRow()
    {
        var save = Database.Instance;
        if (save.VxPassExclusiveSeasons.Contains(Season)) return;
        save.Gold -= Math.Min(save.Gold, PassSeasons.GoldPrice);
        save.VxPassExclusiveSeasons = [.. save.VxPassExclusiveSeasons, Season];
        save.Save(true);
    }
}

/// <summary>Points of the season as an older game counted them. Nobody reads them.</summary>
public sealed class PlayerPassInfo : SingletonBehaviour<PlayerPassInfo>
{
    public int passPoint;
}
