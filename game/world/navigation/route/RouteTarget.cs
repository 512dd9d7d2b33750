using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Leads to whatever the player has to reach now: the destination of his errand, the finish of a drift, the next stop of a level, or the end of a lesson.</summary>
public sealed class RouteTarget : Component
{
    /// <summary>Metres that a target may move before the way to it is sought anew.</summary>
    const float Moved = 12;

    Vector3? led;

    public static SceneObject? Goal => DriverMissionSystem.Instance?.destination
        ?? (DriverDriftMissionSystem.Instance is { isMissionActive: true, currentMission: { } drift } ? drift.endObject : null)
        ?? (StartPointScript.Instance is { IsOver: false } level ? level.Goal : null)
        ?? TutorialManager.Instance?.Goal;

    protected override void OnFrame()
    {
        var goal = Goal;
        if (led is null && goal is null || led is { } before && goal is not null && Vector3.Distance(before, goal.Position) < Moved) return;
        led = goal?.Position;
        DGraph.Instance?.SetNewEndNode(led ?? default);
        MinimapIndicator.instance?.targetPoint = goal;
        // Some levels switch their arrow off, an errand always has one.
        if (DriverMissionSystem.Instance?.destination is not null) MinimapIndicator.instance?.Object.Active = true;
    }
}
