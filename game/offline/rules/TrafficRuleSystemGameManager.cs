namespace Quarv;

/// <summary>The referee of the road, who also knows the lanes of the scene.</summary>
public sealed class TrafficRuleSystemGameManager : SingletonBehaviour<TrafficRuleSystemGameManager>
{
    public LaneNet? laneManager;
}
