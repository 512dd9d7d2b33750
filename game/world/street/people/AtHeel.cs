using Quarv.Engine;

namespace Quarv;

/// <summary>On a dog: it walks at its owner's left, and goes when he does.</summary>
public sealed class AtHeel : Component
{
    const float Beside = 0.74f, Ahead = 0.12f;

    public required SceneObject? Owner { get => field.Live(); init; }

    protected override void OnLateFrame()
    {
        if (Owner is { } owner) Object.WorldPose = owner.WorldPose with { Position = owner.Position + owner.Forward * Ahead - owner.Right * Beside, Scale = Object.WorldPose.Scale };
        else Object.Destroy();
    }
}
