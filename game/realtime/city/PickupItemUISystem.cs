using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>What one sees of a found pickup: confetti over the road, and how much it was.</summary>
public sealed class PickupItemUISystem : SingletonBehaviour<PickupItemUISystem>
{
    readonly Queue<SceneObject> pool = [];

    /// <summary>One burst each; the one that was used longest ago is next.</summary>
    public required IReadOnlyList<SceneObject> confetti { get; init; }

    /// <summary>Tells the player how much he has found.</summary>
    public required Action<int> Banner { get; init; }

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (var burst in confetti) pool.Enqueue(burst);
    }

    public void ShowGiftUI(int amount) => Banner(amount);

    public void ShowConfetti(Vector3 position)
    {
        if (!pool.TryDequeue(out var burst)) return;
        pool.Enqueue(burst);
        burst.Position = position;
        foreach (var paper in burst.All<Particles>()) paper.Burst(30);
    }
}
