using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Keeps another object on the ground under this one.</summary>
public sealed class RayCastFollower : Component
{
    const float Below = 0.5f;

    public required SceneObject Following { get; init; }
    public Vector3 RayDirection = new(0, -20, 0), Offset = new(0, 0.2f, 0);

    protected override void OnLateFrame()
    {
        if (!Physics.Ray(Object.Position - Vector3.UnitY * Below, RayDirection, out var hit, mask: Layers.Mask(["Road"]))) return;
        Following.Position = hit.Point + Offset;
        // It lies as the ground does.
        var forward = Vector3.Normalize(Object.Forward - hit.Normal * Vector3.Dot(Object.Forward, hit.Normal));
        Following.Rotation = Euler.Along(forward);
    }
}
