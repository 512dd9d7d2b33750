using Quarv.Engine;

namespace Quarv;

/// <summary>The zoom: a handle that works for as long as it is held aside, and the mouse wheel.</summary>
public sealed class PhotoModeCameraSliderController : Component
{
    const float Notch = 0.92f;

    public float minFov = 8, maxFov = 75;

    /// <summary>How much smaller or larger the picture gets in a second at the end of the handle's way.</summary>
    public float zoomMultiple = 0.9f;

    public Camera? camera { get => field.Live(); set; }

    /// <summary>From -1, farther away, to 1, nearer.</summary>
    public float Handle { get; set; }

    public void Wheel(float notches) => Zoom(MathF.Pow(Notch, notches));

    void Zoom(float times)
    {
        if (camera is { } eye) eye.Fov = Math.Clamp(eye.Fov * times, minFov, maxFov);
    }

    protected override void OnFrame()
    {
        if (Handle != 0) Zoom(MathF.Exp(-Handle * zoomMultiple * Clock.RealDelta));
    }
}
