using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// The two bodies of a car: one seen from outside, one from the driver's seat.
public sealed class CarBodyController : Component
{
    public SceneObject? egzosSceneobj { get => field.Live(); set; }
    public required SceneObject m_CarBodyExterior { get; init; }
    public required SceneObject m_CarBodyInterior { get; init; }
    public SceneObject? m_SwheelLOW { get => field.Live(); set; }
    public SceneObject? m_SwheelHIGH { get => field.Live(); set; }
    public SceneObject? spoVolan { get => field.Live(); set; }

    /// The driver's eye; without the driver figure it may lie elsewhere.
    public SceneObject? hoodCam { get => field.Live(); set; }
    public Vector3 driverLess;
    public bool samePosition = true;

    /// Someone else places the driver's eye and the steering wheel.
    public bool OnUpdateCam;

    /// Where the flames of another exhaust burn.
    public Vector3 exOne, exTwo;

    VHC_CarControllerV3? m_R { get => field.Live(); set; }

    protected override void OnStarted() => m_R = Object.Get<VHC_CarControllerV3>();

    protected override void OnFrame()
    {
        bool followed = VHC_SceneManager.Instance?.activePlayerCamera is { cameraMode: CameraMode.FPS } camera && camera.playerCar == m_R;
        if (followed && !m_CarBodyInterior.Active) InteriorON();
        else if (!followed && !m_CarBodyExterior.Active) ExteriorON();
    }

    public void InteriorON() => Show(true);
    public void ExteriorON() => Show(false);

    void Show(bool interior)
    {
        (m_CarBodyInterior.Active, m_CarBodyExterior.Active) = (interior, !interior);
        if (m_R is { } car) car.SteeringWheel = interior ? m_SwheelHIGH : m_SwheelLOW;
    }
}

/// On the needles of a car's own gauges: how many units turn them by a degree.
public sealed class DashBaglantiRPM : Component
{
    public float RPMGostergeHassasiyet = 50;
}

public sealed class DashBaglantiKMH : Component
{
    public float KMHGostergeHassasiyet = 50;
}

/// Where two flames or jets begin.
public sealed class ExtFireform : Component
{
    public required SceneObject transform1 { get; init; }
    public required SceneObject transform2 { get; init; }
    public Particles[] psObjects = [];
}
