using Quarv.Managers;

namespace Quarv;

/// <summary>Experience against the list of thresholds: levels 1 to 200. A level is never stored, only the highest one seen.</summary>
public sealed class PlayerLevel : SingletonBehaviour<PlayerLevel>
{
    public const int Highest = 200;

    /// <summary>Entry i is the experience at which level i + 2 begins.</summary>
    public required List<int> expList { get; init; }

    /// <summary>Of the last experience that was asked about, anybody's.</summary>
    public int cLevel { get; private set; } = 1;
    public int requiredExp { get; private set; }

    // The player's own.
    public int level { get; private set; } = 1;
    public int playerExp { get; private set; }
    public int playerPrevLevel { get; private set; }

    /// <summary>Where the next level begins, and that entry of the list.</summary>
    public int nextLevel { get; private set; }
    public int nextIndex { get; private set; }

    /// <summary>How much of the present level is done, 0 to 1.</summary>
    public float Progress
    {
        get
        {
            if (level == Highest) return 1;
            int begins = nextIndex == 0 ? 0 : expList[nextIndex - 1];
            return Math.Clamp((playerExp - begins) / (float)(nextLevel - begins), 0, 1);
        }
    }

    public int CalculateLevel(int exp)
    {
        int next = IndexOfNext(exp);
        requiredExp = next < 0 ? 0 : expList[next] - exp;
        return cLevel = next < 0 ? Highest : next + 1;
    }

    int IndexOfNext(int exp) => expList.FindIndex(threshold => exp < threshold);

    protected override void OnCreated()
    {
        base.OnCreated();
        DoStuff();
        Database.XpChanged += DoStuff;
        PlayerManager.UserDataReceived += DoStuff;
    }

    /// <summary>Takes the player's experience from the save.</summary>
    public void DoStuff()
    {
        (playerExp, playerPrevLevel) = (Database.Instance.Xp, Database.Instance.PrevLevel);
        int next = IndexOfNext(playerExp);
        (level, nextIndex, nextLevel) = next < 0 ? (Highest, expList.Count, expList[^1]) : (next + 1, next, expList[next]);
        if (playerPrevLevel != 0 && playerPrevLevel < level) Database.Instance.PrevLevel = level;
    }

    public void GiveXP(int count = 500)
    {
        Database.Instance.Xp += count;
        Database.Instance.Save(true);
    }
}
