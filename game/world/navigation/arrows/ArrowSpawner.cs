using Quarv.Engine;

namespace Quarv;

/// <summary>Sends an arrow down a path every few seconds. The children of the path are its waypoints.</summary>
public sealed class ArrowSpawner : Component
{
    const float Least = 2, Spread = 1;

    public required Template arrowPool { get; init; }
    public required SceneObject path { get; init; }

    float arrowCreationTime = 1;

    protected override void OnFrame()
    {
        arrowCreationTime -= Clock.Delta;
        if (arrowCreationTime > 0) return;
        arrowCreationTime = Least + Spread * Random.Shared.NextSingle();
        arrowPool.Create(Object, arrow => arrow.Get<ArrowPathFollower>()!.waypoints = [.. path.Children]);
    }
}

/// <summary>Fills a path with arrows that run along it again and again.</summary>
public sealed class ArrowSpawnerNew : Component
{
    public required Template arrowPool { get; init; }
    public required SceneObject path { get; init; }

    public int arrowLimit = 20;
    int currentArrowCount;

    protected override void OnEnabled() => currentArrowCount = 0;

    /// <summary>One a frame, each a waypoint farther.</summary>
    protected override void OnLateFrame()
    {
        if (currentArrowCount >= Math.Min(arrowLimit, path.Children.Count - 1)) return;
        int start = currentArrowCount++;
        arrowPool.Create(Object, arrow =>
        {
            var follower = arrow.Get<ArrowFollowRepeatly>()!;
            (follower.startIndex, follower.waypoints) = (start, path.Children);
        });
    }

    protected override void OnDisabled()
    {
        foreach (var arrow in Object.Children) arrow.Destroy();
    }
}
