namespace Quarv;

public enum VXReputationType { Rookie, Driver, MasterDriver, DriftCreator, Boss }

/// <summary>A title and the points it is for. Only the lower end counts.</summary>
public sealed record VXReputation(int minReputationPoint, int maxReputationPoint, VXReputationType reputationType);

public static class VXReputationInfo
{
    public static readonly IReadOnlyList<VXReputation> Reputations =
    [
        new(0, 999, VXReputationType.Rookie),
        new(1000, 2549, VXReputationType.Driver),
        new(2500, 4999, VXReputationType.MasterDriver),
        new(5000, 9999, VXReputationType.DriftCreator),
        new(10000, 99999, VXReputationType.Boss),
    ];

    public static VXReputation GetReputationInfo(int points) =>
        Reputations.LastOrDefault(title => title.minReputationPoint <= points) ?? Reputations[0];
}
