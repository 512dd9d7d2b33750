namespace Quarv;

/// Experience against the list of thresholds: levels 1 to 200.
public sealed class PlayerLevel : SingletonBehaviour<PlayerLevel>
{
    public const int Highest = 200;

    /// Entry i is the experience at which level i + 2 begins.
    public required List<int> expList { get; init; }

    public int cLevel { get; private set; } = 1;
    public int requiredExp { get; private set; }

    public int CalculateLevel(int exp)
    {
        int next = expList.FindIndex(threshold => exp < threshold);
        requiredExp = next < 0 ? 0 : expList[next] - exp;
        return cLevel = next < 0 ? Highest : next + 1;
    }
}
