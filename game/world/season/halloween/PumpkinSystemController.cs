using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Sets out pumpkins one by one, for the player to collect. Each player has his own.</summary>
public sealed class PumpkinSystemController : SingletonBehaviour<PumpkinSystemController>
{
    const int pumpkinLimit = 10;

    /// <summary>The free places.</summary>
    public required List<Vector3> nodes { get; init; }
    public required Template blueprint { get; init; }

    public int currentPumpkinCount { get; private set; }
    float pumpkinCreationTime = 1;

    protected override void OnFrame()
    {
        pumpkinCreationTime -= Clock.Delta;
        if (pumpkinCreationTime > 0 || currentPumpkinCount >= pumpkinLimit || nodes.Count == 0) return;
        pumpkinCreationTime = 3 + 2 * Random.Shared.NextSingle();
        // The last place is the one that was just cleared.
        int chosen = Random.Shared.Next(Math.Max(1, nodes.Count - 1));
        var node = nodes[chosen];
        nodes.RemoveAt(chosen);
        currentPumpkinCount++;
        blueprint.Create(Object, pumpkin => pumpkin.Position = node).Add(new PumpkinCollide { node = node });
    }

    public void DestroyPumpkin(PumpkinCollide pumpkin)
    {
        nodes.Add(pumpkin.node);
        currentPumpkinCount--;
        pumpkin.Object.Destroy();
    }
}

/// <summary>A pumpkin on its place.</summary>
public sealed class PumpkinCollide : Component
{
    public required Vector3 node { get; init; }

    /// <summary>One was collected there.</summary>
    public static Signal<Vector3> Collected = new();

    bool taken;

    protected override void OnTriggerEntered(Collider other)
    {
        // A car has many colliders.
        if (taken || !ThisPlayer.Owns(other)) return;
        taken = true;
        Collected.Raise(node);
        PumpkinSystemController.Instance?.DestroyPumpkin(this);
    }
}
