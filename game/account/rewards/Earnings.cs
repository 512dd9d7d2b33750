namespace Quarv;

/// <summary>
/// What something pays. All of it comes in one save, in which experience and season points already wait for the server: a game that is
/// killed in between has lost nothing.
/// </summary>
public sealed record Earnings(int Cash = 0, int Gold = 0, int Experience = 0, int SeasonPoints = 0, int Reputation = 0)
{
    public void Give()
    {
        if (this == new Earnings()) return;
        var save = Database.Instance;
        if (Cash != 0) save.Cash += Cash;
        if (Gold != 0) save.Gold += Gold;
        if (Reputation != 0) save.ReputationPoint += Reputation;
        if (Experience > 0) ServerRewards.GiveExperience(Experience);
        if (SeasonPoints > 0) ServerRewards.GivePassPoints(SeasonPoints);
        save.Save(true);
    }
}
