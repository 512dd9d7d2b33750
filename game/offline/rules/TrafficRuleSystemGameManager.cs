namespace Quarv;

/// The referee of the road, who also knows the lanes of the scene.
public sealed class TrafficRuleSystemGameManager : SingletonBehaviour<TrafficRuleSystemGameManager>
{
    public LaneNet? laneManager;
}
