using Quarv.Engine;

namespace Quarv;

public sealed partial class VHC_CarControllerV3
{
    SceneObject sparks = null!, scratches = null!;

    protected override void OnCreated()
    {
        nosAmount = maxNosSize;
        _exhaustParticle = new();
        if (VhcSettings.overrideFixedTimeStep) Clock.Step = VhcSettings.fixedTimeStep;
        Rigid = Object.Get<RigidBody>()!;
        Rigid.MaxAngularSpeed = VhcSettings.maxAngularVelocity;
        sceneName = Scenes.Active.Name;
        allWheelColliders = [.. Object.All<VHC_WheelCollider>(hiddenToo: true)];
        HandOverWheelModels();
        _orgSteerAngle = steerAngle;
        sparks = Object.AddChild("All Contact Particles");
        scratches = Object.AddChild("All Contact Particles");
        TorqueCurves();
        CreateAudios();
        if (RunEngineAtAwake || externalController) StartEngine();
        if (chassis is { } body && body.Get<VHC_Chassis>() is null) body.Add(new VHC_Chassis { car = this });
        tK = Object.Get<CarCustomizationTools>() is not null;
        UsePreset(VhcSettings.behaviorType);
        FindRules();
        After(1.5f, FindRules);
    }

    void HandOverWheelModels()
    {
        FrontLeftWheelCollider.wheelModel = FrontLeftWheelTransform;
        FrontRightWheelCollider.wheelModel = FrontRightWheelTransform;
        RearLeftWheelCollider.wheelModel = RearLeftWheelTransform;
        RearRightWheelCollider.wheelModel = RearRightWheelTransform;
        for (int i = 0; i < Math.Min(ExtraRearWheelsCollider.Length, ExtraRearWheelsTransform.Length); i++)
            ExtraRearWheelsCollider[i].wheelModel = ExtraRearWheelsTransform[i];
    }

    protected override void OnEnabled()
    {
        _exhaustParticle.OnGearChange += ExhaustParticle_OnGearChange;
        if (!externalController) OnVHCPlayerSpawned.Raise(this);
        (currentGear, changingGear) = (0, false);
        SetExhaustGear(false);
    }

    protected override void OnDisabled()
    {
        _exhaustParticle.OnGearChange -= ExhaustParticle_OnGearChange;
        steam?.Emitting = false;
    }

    protected override void OnDestroyed() => OnVHCPlayerDestroyed.Raise(this);

    void UsePreset(VHC_Settings.BehaviorType preset)
    {
        switch (preset)
        {
            case VHC_Settings.BehaviorType.Simulator:
                AntiRollAtLeast(1000);
                break;
            case VHC_Settings.BehaviorType.Racing:
                (steeringHelper, tractionHelper) = (true, true);
                AntiRollAtLeast(10_000);
                steerHelperLinearVelStrength = Math.Clamp(steerHelperLinearVelStrength, 0.25f, 1);
                steerHelperAngularVelStrength = Math.Clamp(steerHelperAngularVelStrength, 0.25f, 1);
                tractionHelperStrength = Math.Clamp(tractionHelperStrength, 0.25f, 1);
                break;
            case VHC_Settings.BehaviorType.SemiArcade:
                HelpSteeringOnly();
                AntiRollAtLeast(10_000);
                tractionHelperStrength = Math.Clamp(tractionHelperStrength, 0.25f, 1);
                gearShiftingDelay = MathF.Min(gearShiftingDelay, 0.1f);
                break;
            case VHC_Settings.BehaviorType.Drift:
                highspeedsteerAngle = Math.Clamp(highspeedsteerAngle, 40, 50);
                highspeedsteerAngleAtspeed = Math.Clamp(highspeedsteerAngleAtspeed, 100, MathF.Max(100, maxspeed));
                engineTorque = MathF.Max(engineTorque, 2000);
                AntiRollAtLeast(2500);
                tractionHelperStrength = Math.Clamp(tractionHelperStrength, 0.1f, 1);
                gearShiftingDelay = MathF.Min(gearShiftingDelay, 0.15f);
                (ABS, TCS, ESP, steeringHelper, tractionHelper) = (false, false, false, false, true);
                break;
            case VHC_Settings.BehaviorType.Fun:
                HelpSteeringOnly();
                AntiRollAtLeast(20_000);
                highspeedsteerAngle = Math.Clamp(highspeedsteerAngle, 30, 50);
                highspeedsteerAngleAtspeed = Math.Clamp(highspeedsteerAngleAtspeed, 100, MathF.Max(100, maxspeed));
                gearShiftingDelay = MathF.Min(gearShiftingDelay, 0.1f);
                break;
        }
    }

    void HelpSteeringOnly()
    {
        steerHelperLinearVelStrength = Math.Clamp(steerHelperLinearVelStrength, 0.5f, 1);
        steerHelperAngularVelStrength = 1;
        (ABS, TCS, ESP, steeringHelper, tractionHelper) = (false, false, false, true, true);
    }

    void AntiRollAtLeast(float stiffness) =>
        (antiRollFrontHorizontal, antiRollRearHorizontal) = (MathF.Max(antiRollFrontHorizontal, stiffness),
            MathF.Max(antiRollRearHorizontal, stiffness));

    public void StartEngine()
    {
        if (tutorialMi) Scenes.Find<VHC_DashboardInputs>()?.NeedleKur(Object);
        Run(StartEngineDelayed());
    }

    public async Routine StartEngineDelayed()
    {
        engineRunning = false;
        CarSounds.NewAudioSource(Object, "Engine Start AudioSource", 5, 10, Volumes.Engines, engineStartClip, plays: true, removes: true);
        await Wait.Seconds(1);
        engineRunning = true;
    }

    public void KillEngine()
    {
        StopRoutines(nameof(StartEngineDelayed));
        engineRunning = false;
        Log.Info("Killing engine...");
    }

    /// <summary>By the driver's hand.</summary>
    public void KillOrStartEngine()
    {
        if (!engineRunning)
        {
            StartEngine();
            After(2, () => PlatformSocialExtension.AchievementProgress(PlatformIds.ColdStart, 100, false));
            return;
        }
        Log.Info("Killing engine...Kill Or Start");
        engineRunning = false;
    }

    public void SetEngine(bool runs)
    {
        if (runs) StartEngine();
        else KillEngine();
        if (cruiseControlEnabled) DisableCruiseController();
    }

    public void SetCanControl(bool can) => canControl = can;

    /// <summary>Shows the tyres smoking on a car that stands still.</summary>
    public void PreviewSmokeParticle(bool on)
    {
        canControl = permanentGas = on;
        Rigid.Kinematic = on;
    }
}
