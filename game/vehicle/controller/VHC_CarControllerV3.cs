using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Drives a car: takes its inputs, works out what engine, gearbox and helpers make of them, and lets its wheels do it.
/// The inputs come from the driving panel, or from whoever sets <see cref="externalController"/>.
/// </summary>
public sealed partial class VHC_CarControllerV3 : Component
{
    public enum IndicatorsOn { Off, Right, Left, All, American }
    public enum SteeringWheelRotateAround { XAxis, YAxis, ZAxis }

    /// <summary>The object of a car stands so high above the road.</summary>
    public const float RootHeight = 0.75f;

    /// <summary>Cars slide off each other and along walls.</summary>
    public static readonly Surface Bodywork = new("bodywork", 0.05f, 0.1f);

    public static Signal<VHC_CarControllerV3> OnVHCPlayerSpawned = new(), OnVHCPlayerDestroyed = new();
    public static Signal<VHC_CarControllerV3, Contact> OnVHCPlayerCollision = new();

    public RigidBody Rigid = null!;
    public VHC_WheelCollider FrontLeftWheelCollider = null!, FrontRightWheelCollider = null!, RearLeftWheelCollider = null!,
        RearRightWheelCollider = null!;
    public SceneObject FrontLeftWheelTransform = null!, FrontRightWheelTransform = null!, RearLeftWheelTransform = null!,
        RearRightWheelTransform = null!;
    public VHC_WheelCollider[] ExtraRearWheelsCollider = [], allWheelColliders = [];
    public SceneObject[] ExtraRearWheelsTransform = [];
    /// <summary>Half of how wide, high and long its body is.</summary>
    public Vector3 Half;

    public bool applyEngineTorqueToExtraRearWheelColliders = true;

    /// <summary>Marks the centre of mass, right below the car; it may be moved at any time.</summary>
    public SceneObject COM = null!;

    /// <summary>Leans on the springs with the load.</summary>
    public SceneObject? chassis { get => field.Live(); set; }

    /// <summary>How the four wheels lie, seen from the body that rolls on their springs.</summary>
    public Quaternion Stance { get; internal set; } = Quaternion.Identity;

    /// <summary>Metres a second squared by which it gets faster, or slower.</summary>
    public float Push { get; internal set; }
    public float chassisVerticalLean = 4, chassisHorizontalLean = 4;

    public SceneObject? SteeringWheel { get => field.Live(); set; }
    public SteeringWheelRotateAround steeringWheelRotateAround;
    public float steeringWheelAngleMultiplier = -12;

    public VHC_Camera? _carCamera { get => field.Live(); set; }
    public string sceneName = "";

    public bool canControl = true;

    /// <summary>Someone else than the player writes the inputs.</summary>
    public bool externalController;
    public bool AIController { get => externalController; set => externalController = value; }
    public bool engineRunning;
    public bool SemiAutomaticGear = true;
    public bool isRacingCar, tutorialMi, permanentGas, cutGas;

    public float gasInput, brakeInput, steerInput, handbrakeInput, idleInput, launched;
    public float clutchInput;
    public float boostInput = 1;

    /// <summary>Steering as the wheels get it.</summary>
    public float _steerInput;
    public bool steerAngleSensitivityAdjuster;

    public bool lowBeamHeadLightsOn, highBeamHeadLightsOn, aPark;
    public IndicatorsOn indicatorsOn;
    public float indicatorTimer;

    /// <summary>1 since an indicator was set, 2 once the driver has steered, 3 when he steers straight again.</summary>
    public int direkSignal;

    public VHC_Settings VhcSettings => field ??= VHC_Settings.Instance;
    public bool AutomaticGear => isRacingCar || VhcSettings.useAutomaticGear;
    public bool RunEngineAtAwake { get => runsAtOnce ?? VhcSettings.runEngineAtAwake; set => runsAtOnce = value; }
    bool? runsAtOnce;
    public bool AutoReverse => VhcSettings.autoReverse;

    /// <summary>The player has chosen his gearbox for his own car alone.</summary>
    bool PedalsSwap => (AutomaticGear || externalController) && !SemiAutomaticGear && !Held;

    /// <summary>The throttle as the engine gets it.</summary>
    public float _gasInput
    {
        get => !engineRunning || changingGear || cutGas ? 0 : Math.Clamp(PedalsSwap && direction < 0 ? brakeInput : gasInput, 0, 1);
        set => gasInput = value;
    }

    /// <summary>The brakes as the wheels get them.</summary>
    public float _brakeInput
    {
        get => PedalsSwap && cutGas ? 0 : Math.Clamp(PedalsSwap && direction < 0 ? gasInput : brakeInput, 0, 1);
        set => brakeInput = value;
    }

    public float _boostInput
    {
        get => useNos && nosAmount > 5 && _gasInput >= 0.5f ? boostInput : 1;
        set => boostInput = value;
    }
}
