using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Turns to the camera, upright.</summary>
public sealed class CameraFacing : Component
{
    protected override void OnFrame()
    {
        if (VHC_SceneManager.Instance?.mainCamera is not { } seen) return;
        var way = (seen.Object.Position - Object.Position) with { Y = 0 };
        if (way.LengthSquared() > 1e-6f) Object.Rotation = Euler.Along(way);
    }
}

/// <summary>Looks north or south, to whichever side its target stands.</summary>
public sealed class LookAtCamera : Component
{
    public SceneObject? target { get => field.Live(); set; }

    protected override void OnFrame()
    {
        if (target is { } seen) Object.Rotation = seen.Position.Z < Object.Position.Z ? Euler.Along(-Vector3.UnitZ) : Quaternion.Identity;
    }
}
