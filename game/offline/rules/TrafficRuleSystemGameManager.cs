namespace Quarv;

/// <summary>The referee of the road, who also knows the lanes of the scene.</summary>
public sealed class TrafficRuleSystemGameManager : SingletonBehaviour<TrafficRuleSystemGameManager>
{
    public LaneNet? laneManager;

    /// <summary>Points for keeping to the rules.</summary>
    public int PlayerScore { get; set; } = 50;
}
