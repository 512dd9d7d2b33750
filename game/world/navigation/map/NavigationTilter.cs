using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>From 60 km/h on the map leans back and shows more of what lies ahead.</summary>
public sealed class NavigationTilter : SingletonBehaviour<NavigationTilter>
{
    const float FastFrom = 60, Upright = 50, Flattest = 20, Softness = 1.4f;

    /// <summary>How far the camera is tilted, and how far behind the car it hangs: at rest, and at speed.</summary>
    static readonly Vector2 slow = new(Upright, -90), fast = new(43, -122);

    float leaning;

    /// <summary>Degrees of one step by hand.</summary>
    public float _cameraRotationSpeed = 0.01f;

    public static bool isOnUp { get; private set; }

    public static SceneObject? car => ThisPlayer.Car?.Object;

    MiniMapCamera? Map => Object.Get<MiniMapCamera>();

    protected override void OnFrame()
    {
        if (Map is not { Target: not null } map) return;
        MinimapAcceleration();
        float before = leaning;
        leaning += ((isOnUp ? 1 : 0) - leaning) * (1 - MathF.Exp(-Softness * Clock.Delta));
        var step = (fast - slow) * (leaning - before);
        (map.localRot.X, map.localPos.Z) = (map.localRot.X + step.X, map.localPos.Z + step.Y);
    }

    public void MinimapAcceleration() => isOnUp = ThisPlayer.Car is { } driven && driven.speed >= FastFrom;

    public void TiltCamera(bool isDown)
    {
        if (Map is { } map) map.localRot.X = Math.Clamp(map.localRot.X + (isDown ? _cameraRotationSpeed : -_cameraRotationSpeed), Flattest, Upright);
    }
}
