using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Leads to whatever the player's activity wants him to reach. Without any it leads to the place or the friend that he has chosen on the map.
/// </summary>
public sealed class RouteTarget : Component
{
    /// <summary>Metres that a target may move before the way to it is sought anew.</summary>
    const float Moved = 12;

    /// <summary>Metres from a chosen place from which on he sees it himself.</summary>
    const float Arrived = 20;

    Vector3? led;

    /// <summary>Of what is called for, a lit square lasts so short that one has to see at once where it is.</summary>
    public static SceneObject? Goal => ThisPlayer.Goal ?? MapMark.Chosen?.Object ?? MapArrow.Chosen?.Object
        ?? (ThisPlayer.IsFree ? OnlineQuestTimer.Instance?.Open?.areaObject : null);

    protected override void OnFrame()
    {
        if (ThisPlayer.Position is { } here && (MapMark.Chosen?.Object ?? MapArrow.Chosen?.Object) is { } chosen && Vector3.Distance(here, chosen.Position) < Arrived)
            (MapMark.Chosen, MapArrow.Chosen) = (null, null);
        var goal = Goal;
        if (led is null && goal is null || led is { } before && goal is not null && Vector3.Distance(before, goal.Position) < Moved) return;
        led = goal?.Position;
        DGraph.Instance?.SetNewEndNode(led ?? default);
        // The open map shows the way while the ride waits.
        if (DGraph.Instance is { endNode: { } end } way && ThisPlayer.Place is { } player) way.Lead(player.WorldPose, end);
        MinimapIndicator.instance?.targetPoint = goal;
        // Some levels switch their arrow off; an errand and a chosen place always have one.
        if (DriverMissionSystem.Instance?.destination is not null || MapMark.Chosen is not null || MapArrow.Chosen is not null) MinimapIndicator.instance?.Object.Active = true;
    }
}
