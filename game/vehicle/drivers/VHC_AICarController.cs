using Quarv.Engine;

namespace Quarv;

/// <summary>Drives a car without a player: along a path, or after another car. Other kinds of driver replace single steps of it.</summary>
public partial class VHC_AICarController : Component
{
    public enum AIType { FollowWaypoints, ChaseTarget }

    const float Senses = 50;

    public static Signal<VHC_AICarController> OnVHCAISpawned = new(), OnVHCAIDestroyed = new();

    public VHC_CarControllerV3 carController = null!;
    public RigidBody rigid = null!;
    public RoadAgent navigator = null!;
    public VHC_AIWaypointsContainer? waypointsContainer { get => field.Live(); set; }
    public AIType _AIType;

    public int currentWaypoint, lap, totalWaypointPassed;

    /// <summary>Metres from a waypoint at which it counts as passed.</summary>
    public int nextWaypointPassRadius = 40;

    /// <summary>The waypoint at which a car that is hunted has got away.</summary>
    public int failedMissionWaypointIndex = 1000;

    /// <summary>Cars with this tag are targets when they come near.</summary>
    public string targetTag = "Untagged";
    public readonly List<VHC_CarControllerV3> targetsInZone = [];
    public SceneObject? detector { get => field.Live(); set; }
    public bool isSetupAICar;

    /// <summary>What the driver wants, before the car gets it.</summary>
    public float steerInput, gasInput, brakeInput;
    public bool smoothedSteer = true;

    /// <summary>Lets go of the gas near <see cref="maximumSpeed"/>, in km/h.</summary>
    public bool limitSpeed;
    public float maximumSpeed = 100, tempMaxSpeed;

    /// <summary>km/h that the zone asks for. The kind is 1 where it asks for 50, 2 for 80.</summary>
    public float maximumSpeedInBrakeZone;
    public bool inBrakeZone;
    public int brakeZone;

    /// <summary>km/h; in a chase the speed that it goes for.</summary>
    public float speed;

    /// <summary>Seconds for which it has been stuck; then it backs out.</summary>
    public float resetTime;
    public bool isGear;
    public float direction;

    // Kept for who owns the driver.
    public float brakeSpeed;
    public bool isFailed;

    public float MaximumSpeedInBrakeZone => maximumSpeedInBrakeZone;
    public RoadAgent Navigator => navigator;

    protected override void OnCreated()
    {
        carController = Object.Get<VHC_CarControllerV3>()!;
        rigid = Object.Get<RigidBody>()!;
        // Whatever gearbox the player has chosen for himself.
        (carController.externalController, carController.isRacingCar) = (true, true);
        navigator = Object.AddChild("Navigator").Add(new RoadAgent());
    }

    protected override void OnEnabled() => OnVHCAISpawned.Raise(this);
    protected override void OnDestroyed() => OnVHCAIDestroyed.Raise(this);

    /// <summary>Whoever gets out takes his foot off the gas.</summary>
    protected override void OnDisabled()
    {
        if (carController.Live() is { } car) (car.gasInput, car.steerInput) = (0, 0);
    }

    protected override void OnFrame()
    {
        // In the games of the others it only tells whom it is after.
        targetsInZone.RemoveAll(car => car.Live() is not { Object.Shown: true });
        targetChase = targetsInZone.Count > 0 ? GetClosestEnemy(targetsInZone) : null;
        if (!MayDrive()) return;
        navigator.Object.LocalPosition = new(0, 0, FrontAxle);
        if (_AIType != AIType.ChaseTarget) return;
        if (isRescueFriend) DistanceSpeedControlRescueFriend();
        else DistanceSpeedControl();
    }

    protected override void OnStep()
    {
        if (!MayDrive()) return;
        Navigation();
        FixedRaycasts();
        FeedVHC();
        Resetting();
        speed = carController.speed;
    }

    bool MayDrive()
    {
        if (!carController.canControl && Rooms.Owns(Object)) Log.Info("!carController.canControl");
        return carController.canControl;
    }

    float FrontAxle => carController.FrontLeftWheelCollider.Object.LocalPosition.Z;

    /// <summary>Lets the driver notice who is near; once for each car.</summary>
    public void DetectorControl()
    {
        if (isSetupAICar) return;
        detector = Object.AddChild("Detector");
        detector.Layer = Layers.Number("Ignore Raycast");
        detector.Add(new SphereCollider { Radius = Senses, Trigger = true });
        (isSetupAICar, tempMaxSpeed) = (true, maximumSpeed);
    }

    public void MissionFailedWaypoint() => failedMissionWaypointIndex = 2 * waypointsContainer!.Object.Children.Count / 3;

    protected override void OnTriggerEntered(Collider other)
    {
        if (_AIType == AIType.FollowWaypoints && CarOf(other) is { } car && car.Object.Tag == targetTag && !targetsInZone.Contains(car))
            targetsInZone.Add(car);
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (_AIType == AIType.FollowWaypoints && CarOf(other) is { } car) targetsInZone.Remove(car);
    }

    static VHC_CarControllerV3? CarOf(Collider part) => part.Object.GetAbove<VHC_CarControllerV3>();
}
