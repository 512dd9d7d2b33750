using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>The two bodies of a car: one seen from outside, one from the driver's seat.</summary>
public sealed partial class CarBodyController : Component
{
    const float Unset = -99;

    public SceneObject? egzosSceneobj { get => field.Live(); set; }
    public required SceneObject m_CarBodyExterior { get; init; }
    public required SceneObject m_CarBodyInterior { get; init; }
    public SceneObject? m_SwheelLOW { get => field.Live(); set; }
    public SceneObject? m_SwheelHIGH { get => field.Live(); set; }

    /// <summary>The driver's eye: as built, and as the player has set it for a seat without a driver.</summary>
    public SceneObject? hoodCam { get => field.Live(); set; }
    public Vector3 tempHood, BaseHood, RealBaseHood, BaseSWPos, BaseSWRot;
    public float yMin, yMax, zMin, zMax;
    public int ReverSW, SwScale;

    /// <summary>Someone else places the driver's eye and the steering wheel.</summary>
    public bool OnUpdateCam;

    /// <summary>The eye of the player while he rides along here.</summary>
    public Vector3? PassengerEye { get; set; }

    /// <summary>Where the flames of another exhaust burn.</summary>
    public Vector3 exOne, exTwo;

    /// <summary>Its pipes end over the cab.</summary>
    public bool HasHighPipes => exOne.Y > 2;

    public string _carName = "";
    public SceneObject? goCarSprite { get => field.Live(); private set; }

    VHC_CarControllerV3? m_R { get => field.Live(); set; }
    AvatarHandler? avatar { get => field.Live(); set; }
    CarCustomization? parts { get => field.Live(); set; }
    MaterialLoader? _materialLoaderInParent { get => field.Live(); set; }
    readonly Dictionary<SceneObject, Quaternion> straight = [];

    bool IsInside => m_CarBodyInterior.Active;

    protected override void OnCreated()
    {
        _carName = Database.Instance.CurrentCar;
        (_materialLoaderInParent, parts, avatar) = (Object.Get<MaterialLoader>(), Object.Get<CarCustomization>(), Object.Get<AvatarHandler>());
        foreach (var wheel in (ReadOnlySpan<SceneObject?>)[m_SwheelLOW, m_SwheelHIGH])
            if (wheel is not null) straight[wheel] = wheel.LocalRotation;
        tempHood = RealBaseHood = BaseHood = hoodCam?.LocalPosition ?? default;
        if (m_SwheelHIGH is { } high) (BaseSWPos, BaseSWRot) = (high.LocalPosition, Euler.From(high.LocalRotation));
    }

    protected override void OnStarted()
    {
        m_R = Object.Get<VHC_CarControllerV3>();
        if (Rooms.Inside) ShowOnMap();
        if (IsOwn) VHC_SceneManager.Instance?.activePlayerCanvas?.NeedleKur(Object);
        Show(interior: false);
    }

    bool IsOwn => m_R is { externalController: false } && Rooms.Owns(Object);

    /// <summary>The icon of a car on the map of an online city; it has the colour of its player.</summary>
    void ShowOnMap()
    {
        if (!Assets.Has<Template>("carSprite")) return;
        goCarSprite = Assets.Load<Template>("carSprite")!.Create(Object);
        goCarSprite.Get<MapArrow>()?.IsOwn = IsOwn;
        goCarSprite.Get<MapArrow>()?.IsOfPolice = Object.Get<ChaseRhythm>() is not null;
        Object.Get<VHC_RoomnetNetwork>()?.minimapSprite = goCarSprite;
        DriverMovementInfoSystem.instance?.UpdateCarMinimapIcon(Rooms.ViewOf(Object)?.Id ?? 0);
    }

    protected override void OnFrame()
    {
        MoveSpoilers();
        var camera = VHC_SceneManager.Instance?.activePlayerCamera;
        bool inside = (IsOwn || PassengerEye is not null) && camera?.IsInSeatOf(m_R) == true;
        if (inside != IsInside) Show(inside);
        if (inside) ChangeMaterial();
    }

    public void InteriorON() => Show(interior: true);
    public void ExteriorON() => Show(interior: false);

    /// <summary>After the driver figure was switched on or off.</summary>
    public void ChangedDriver() => Show(IsInside);

    void Show(bool interior)
    {
        bool changes = IsInside != interior;
        (m_CarBodyInterior.Active, m_CarBodyExterior.Active) = (interior, !interior);
        if (m_R is { } car)
        {
            // The other wheel stayed as it was turned when the view changed.
            var wheel = interior ? m_SwheelHIGH : m_SwheelLOW;
            if (wheel is not null && car.SteeringWheel != wheel) wheel.LocalRotation = straight[wheel];
            car.SteeringWheel = wheel;
        }
        if (interior && !OnUpdateCam) PlaceEye();
        DriverOnOff(interior ? 0 : 1);
        if (changes) SettleRoof(interior);
    }

    CarProperty? Record => parts is { } body && Database.Instance.CurrentCar == body.currentCarName ? body.currentCarProperty : null;

    /// <summary>Without the driver figure the eye lies where the player has put it.</summary>
    void PlaceEye()
    {
        if (hoodCam is not { } eye) return;
        eye.LocalPosition = PassengerEye ?? tempHood;
        if (PassengerEye is not null || Database.Instance.UseDriver || Record is not { } set) return;
        BaseHood = eye.LocalPosition = new(Or(set.carHoodXeight, tempHood.X), Or(set.carHoodHeight, tempHood.Y), Or(set.carHoodWeight, tempHood.Z));
    }

    static float Or(float set, float built) => set == Unset ? built : set;

    /// <param name="ext">1 from outside; anything else from the seat, where the player may do without the figure.</param>
    public void DriverOnOff(int ext)
    {
        if (!IsOwn) return;
        bool seen = ext == 1 || Database.Instance.UseDriver;
        avatar?.driverObject?.Active = seen;
        avatar?.avatarWheelObject?.Active = seen;
        if (ext == 1)
        {
            avatar?.LowQualityWheel();
            return;
        }
        avatar?.HighQualityWheel();
        if (seen || m_SwheelHIGH is not { } wheel || Record is not { } set) return;
        wheel.LocalPosition = new(BaseSWPos.X, Or(set.carSWJeight, BaseSWPos.Y), Or(set.carSWWeight, BaseSWPos.Z));
        straight[wheel] = wheel.LocalRotation = Euler.ToRotation(BaseSWRot with { X = Or(set.carSWHeight, BaseSWRot.X) });
        m_R?.SettleSteeringWheel();
    }

    /// <summary>A body that was hidden takes over how the roof stands by now.</summary>
    void SettleRoof(bool interior)
    {
        if (_materialLoaderInParent is not { cabrioIntObject: not null } loader) return;
        (interior ? loader.cabrioIntObject : loader.ambulanceDoorObject)?.Get<Animator>()?.SetTrigger(loader.isOpenCab ? "Open" : "Close");
    }
}
