using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A lamp flares in the lens of whoever looks into it: the nearer and the straighter, the more.</summary>
public sealed class LensFlareToCam : Component
{
    /// <summary>In the sun nobody is blinded, and at dusk hardly anybody: the streaks would lie across the front of the car like bands of fog.</summary>
    const float ByDay = 0.25f;

    public float flareBrightness = 3, lightIntens = 3;

    Glow? lamp { get => field.Live(); set; }

    protected override void OnStarted() => lamp = Object.Get<Glow>();

    protected override void OnLateFrame()
    {
        if (lamp is not { } glow || VHC_SceneManager.Instance?.mainCamera is not { } camera) return;
        glow.Flare = glow.Power <= 0.01f ? 0 : MathF.Min(glow.Power, 1) * float.Lerp(ByDay, 1, Math.Clamp(WorldPicture.Look.Lamps - 1, 0, 1))
            * Brightness(camera.Object.Position - Object.Position, Object.Forward) / lightIntens;
    }

    /// <summary>From 0, beside and behind the lamp, to its full strength.</summary>
    public float Brightness(Vector3 to, Vector3 forward)
    {
        float away = MathF.Max(to.Length(), 0.01f);
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(to / away, forward), -1, 1)) * 180 / MathF.PI;
        float factor = (angle * -1.11f + 100) / 100 * (4 / away * flareBrightness) / 3;
        return Math.Clamp(lightIntens * factor, 0, lightIntens);
    }
}
