using Quarv.Engine;

namespace Quarv;

/// <summary>A stretch of street with its footpaths, which are in use while the player's car is there.</summary>
public sealed class PathNode : Component
{
    public List<SceneObject> myPaths = [];
}

/// <summary>On the player's car, or on the one that takes him along: switches the footpaths round it on and off.</summary>
public sealed class NodeDetector : Component
{
    readonly List<PathNode> near = [];

    protected override void OnStarted() => Object.Active = Rooms.Owns(Object);

    protected override void OnTriggerEntered(Collider other)
    {
        if (other.Object.Get<PathNode>() is not { } node) return;
        near.Add(node);
        if (NPCSpawner.Instance is { } spawner) Use(spawner, node);
    }

    /// <summary>People begin to walk while the player drives.</summary>
    public void HandOver(NPCSpawner spawner)
    {
        foreach (var node in near.Live()) Use(spawner, node);
    }

    static void Use(NPCSpawner spawner, PathNode node)
    {
        spawner.activePaths.AddRange(node.myPaths);
        spawner.GetCurrentLimit();
    }

    /// <summary>The player took another car.</summary>
    protected override void OnDisabled()
    {
        foreach (var node in near.Live().ToArray()) Leave(node);
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (other.Object.Get<PathNode>() is { } node) Leave(node);
    }

    void Leave(PathNode node)
    {
        if (!near.Remove(node) || NPCSpawner.Instance is not { } spawner) return;
        for (int i = spawner.activePaths.Count - 1; i >= 0; i--)
            if (node.myPaths.Exists(path => path.Name == spawner.activePaths[i].Name)) spawner.RemovePath(i);
    }
}
