namespace Quarv;

/// <summary>What a match pays: its gold counts towards a daily limit, which the server keeps as well.</summary>
public sealed class QuizReward
{
    public const int MostGold = 60;

    public int Xp { get; private set; }
    public int Gold { get; private set; }

    /// <summary>The server has not answered yet.</summary>
    public bool IsOnItsWay { get; private set; }

    /// <summary>The player has had all the gold of this day.</summary>
    public bool IsAtLimit { get; private set; }

    public async void Give(int xp, int gold)
    {
        (Xp, Gold) = (xp, new DailyLimitHandler { mode = PlayMode.Quiz, goldMaxLimit = MostGold }.Open(gold));
        IsAtLimit = Gold < gold;
        if (Xp < 1 && Gold <= 0) return;
        IsOnItsWay = true;
        int before = Database.Instance.Gold;
        if (await ServerRewards.GiveExperience(Xp, Gold) is null) return;
        (Gold, IsOnItsWay) = (Math.Clamp(Database.Instance.Gold - before, 0, Gold), false);
    }
}
