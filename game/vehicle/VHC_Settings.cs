using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

/// <summary>What all cars and the driving panel share. Features write to it while the game runs; each run has its own copy.</summary>
public sealed class VHC_Settings : DataAsset
{
    public const string Path = "VHC_Settings";

    public enum BehaviorType { Simulator, Racing, SemiArcade, Drift, Fun, Custom }
    public enum ControllerType { Keyboard, Mobile, Custom, Switch, SwitchButtonMode }
    public enum MobileController { TouchScreen, Gyro, SteeringWheel }
    public enum Units { KMH, MPH }
    public enum UIType { UI, Alternative, None }

    public static VHC_Settings Instance => Assets.Load<VHC_Settings>(Path)!;

    public bool overrideFixedTimeStep;
    public float fixedTimeStep = 0.02f;

    /// <summary>Radians a second.</summary>
    public float maxAngularVelocity = 6;
    public BehaviorType behaviorType;
    public bool useFixedWheelColliders;

    public ControllerType controllerType = ControllerType.Mobile;
    public MobileController mobileController = MobileController.SteeringWheel;
    public float gyroSensitivity = 2;

    /// <summary>How fast a pressed button rises and a released one falls, a second.</summary>
    public float UIButtonSensitivity = 3, UIButtonGravity = 5;

    public string verticalInput = "Vertical", horizontalInput = "Horizontal";
    public KeyboardKey handbrakeKB = KeyboardKey.Space, startEngineKB = KeyboardKey.I, boostKB = KeyboardKey.F;
    public KeyboardKey lowBeamHeadlightsKB = KeyboardKey.L, highBeamHeadlightsKB = KeyboardKey.K;
    public KeyboardKey rightIndicatorKB = KeyboardKey.E, leftIndicatorKB = KeyboardKey.Q, hazardIndicatorKB = KeyboardKey.Z;
    public KeyboardKey shiftGearUp = KeyboardKey.LeftShift, shiftGearDown = KeyboardKey.LeftControl, NGear = KeyboardKey.N;

    public bool useAutomaticGear = true, runEngineAtAwake = true, autoReverse = true, autoReset = true;
    public Units units;
    public UIType uiType;
    public bool useTelemetry;

    public bool dontUseSkidmarks, dontUseAnyParticleEffects, useSharedAudioSources = true;
    public Template? contactParticles, scratchParticles, steam, skidmarksManager, splash, foliage;

    public bool useLightProjectorForLightingEffect, useLightsAsVertexLights = true;

    public Clip[] gearShiftingClips = [], crashClips = [], blowoutClip = [];
    public Clip? reversingClip, windClip, brakeClip, scratchClip, NOSClip, turboClip, splashClip, indicatorClip, indicatorOffClip;
    public float maxGearShiftingSoundVolume = 0.25f, maxCrashSoundVolume = 1, maxWindSoundVolume = 0.3f, maxBrakeSoundVolume = 0.1f;
}
