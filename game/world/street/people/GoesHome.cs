using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Takes a dog off the street when it begins to pour, and a child when night falls: not right before the player's eyes.</summary>
public sealed class GoesHome(string kind) : Component
{
    const float Close = 16, Every = 1;

    protected override void OnStarted() => After(Every, Look, every: Every);

    void Look()
    {
        if (NPCSpawner.IsOut(kind) || ThisPlayer.Position is { } player && Vector3.Distance(player, Object.Position) < Close || NPCSpawner.IsSeen(Object.Position)) return;
        // Those of a footpath are counted when they come to its end.
        if (Object.Get<FollowPath>() is { } path) path.waypointIndex = path.waypoints.Count;
        else Object.Destroy();
    }
}
