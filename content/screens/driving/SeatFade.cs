using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Fades what the driver's seat has itself. A control comes back under the mouse.</summary>
sealed class SeatFade(Widget content, bool comesToHand = false) : Overlay(0, 0, content)
{
    const float Near = 50;

    Glide seen;

    protected override void OnEnabled() => seen.Jump(Opacity = IsNeeded ? 1 : 0);

    protected override void OnFrame()
    {
        seen.Follow(IsNeeded ? 1 : 0, Pace.Arrive, Clock.RealDelta);
        Opacity = seen.Value < 0.01f ? 0 : seen.Value;
    }

    static bool InSeat => VHC_SceneManager.Instance?.activePlayerCamera?.cameraMode == CameraMode.FPS;

    // While controls are arranged all of them are there.
    bool IsNeeded => !InSeat || UIPropertiesSystem.IsOpen || comesToHand && Box.Inset(-Near).Holds(Hand.At);
}
