using Quarv.Engine;

namespace Quarv;

/// <summary>What a car's template sets, and what the car works out from it in every physics step.</summary>
public sealed partial class VHC_CarControllerV3
{
    public enum WheelType { FWD, RWD, AWD, BIASED }
    public enum AudioType { OneSource, TwoSource, ThreeSource, Off }

    public WheelType _wheelTypeChoise = WheelType.RWD;

    /// <summary>Per cent that a biased drive sends to the rear.</summary>
    public float biasedWheelTorque = 100;

    /// <summary>Newton metres a driven wheel, before the curve of the gear.</summary>
    public float engineTorque = 2000;
    public float brakeTorque = 2000;

    /// <summary>How much better than usual tyres hold while they brake: strong brakes alone would only lock them.</summary>
    public float brakeHold = 1;
    public float minEngineRPM = 1000, maxEngineRPM = 7000, engineInertia = 1;
    public bool useRevLimiter = true, useExhaustFlame = true, useClutchMarginAtFirstGear = true;

    /// <summary>Degrees of full lock at the present speed; at rest, and at a high speed in km/h.</summary>
    public float steerAngle = 40;
    public float _orgSteerAngle, highspeedsteerAngle = 15, highspeedsteerAngleAtspeed = 100;
    public float antiRollFrontHorizontal = 5000, antiRollRearHorizontal = 5000, antiRollVertical;
    public float maxspeed = 220, orgMaxSpeed;
    public int totalGears = 6;
    public float gearShiftingDelay = 0.35f, gearShiftingThreshold = 0.85f, _orgGearShiftingThreshold;
    public float clutchInertia = 0.25f;
    public bool autoGenerateGearCurves = true, autoGenerateTargetSpeedsForChangingGear = true;
    public Curve[] engineTorqueCurve = [];
    public float[] maxSpeedForGear = [], targetSpeedForGear = [];
    public float engineHeat = 15, engineCoolingWaterThreshold = 60, engineHeatRate = 1, engineCoolRate = 1;

    public bool ABS = true, TCS = true, ESP = true, steeringHelper = true, tractionHelper = true;
    public float ABSThreshold = 0.35f, TCSStrength = 1, ESPThreshold = 0.25f, ESPStrength = 0.25f;
    public float steerHelperLinearVelStrength = 0.1f, steerHelperAngularVelStrength = 0.1f, tractionHelperStrength = 0.1f;
    public bool applyCounterSteering = true;
    public float counterSteeringFactor = 1;

    public bool useTurbo;

    /// <summary>Nitro is on.</summary>
    public bool useNos;
    public float maxNosSize = 100, NoSConsumption = 25, nosAmount;

    public AudioType audioType = AudioType.OneSource;
    public bool autoCreateEngineOffSounds = true;
    public float minEngineSoundPitch = 0.75f, maxEngineSoundPitch = 1.75f, minEngineSoundVolume = 0.05f, maxEngineSoundVolume = 0.85f;
    public Clip? engineStartClip, engineClipIdle, engineClipLow, engineClipMed, engineClipHigh;

    /// <summary>km/h.</summary>
    public float speed;
    public float engineRPM, _rawEngineRpm;

    /// <summary>0 is the first gear; reverse is gear 0 with <see cref="direction"/> -1.</summary>
    public int currentGear;
    public int direction = 1;
    public bool changingGear, NGear, CanGoReverseNow, SleepingRigid;
    public float DriftAngle;
    public bool _driftingNow;
    public float frontSlip, rearSlip;
    public bool overSteering, underSteering, ESPAct, ABSAct, TCSAct;
    public float velocityAngle, _angle, _angularVelo, _oldRotation;
    public float turboBoost;
}
