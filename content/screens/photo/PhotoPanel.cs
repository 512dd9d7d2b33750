using Quarv.Engine;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>Frames the player's car.</summary>
sealed class PhotoPanel : PhotoFrame
{
    const float Degrees = 360, Leans = 60, Looks = 40;

    readonly Slider roll = Dial(0.5f, Leans), pitch = Dial(0, Looks), yaw = Dial(0, Looks);

    public PhotoPanel(PhotoModeController mode) : base(mode)
    {
        roll.Changed += value => Cars.DroneRotateCameraSlider(value);
        pitch.Changed += value => Cars.DroneRotateCameraSliderX(-value);
        yaw.Changed += value => Cars.DroneRotateCameraSliderY(value);
        Holds(
            [
                View(PhotoView.Follows, Icons.Car, "Follow"), View(PhotoView.Stands, Icons.Tripod, "Stand"), View(PhotoView.Flies, Icons.Drone, "Fly"),
                View(PhotoView.Rides, Icons.Lock, "Ride along"), View(PhotoView.Circles, Icons.Restart, "Circle"),
            ],
            Column(Space.XS, Dialled("Zoom", zoom), Dialled("Lean", roll), Dialled("Up and down", pitch), Dialled("Left and right", yaw),
                Gap(Space.XS), QuietButton("Straighten").Named("ResetRotate").Does(Level)),
            () => Cars.IsFree, () => Stick(() => Cars.isDroneMode, () => Cars.droneSpeedActive, Cars.DroneSpeed), PhotoKey.Take);
    }

    static Button View(PhotoView view, Icon icon, string name) => View(icon, name, () => Cars.View == view, () => Cars.Show(view));

    static Slider Dial(float middle, float degrees) => new(middle, middle - degrees / Degrees, middle + degrees / Degrees) { Middle = middle };

    void Level()
    {
        foreach (var dial in (ReadOnlySpan<Slider>)[roll, pitch, yaw]) dial.SetSilently(dial.Middle ?? 0);
        Cars.ResetRotate();
    }

    protected override void OnEnabled() => Level();
}
