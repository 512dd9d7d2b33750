using Quarv.Engine;

namespace Quarv;

/// <summary>Steers a wheel of a car in every frame. In every step it drives and brakes it, and gives it what the ground does.</summary>
public sealed partial class VHC_WheelCollider : Component
{
    const string ArenaScene = "OnlineBattleRoyale";

    /// <summary>Keeps the wheels of a resting car awake in the arena.</summary>
    const float SumoTorque = 0.0001f;

    public Wheel wheelCollider => field ??= Object.Get<Wheel>()!;
    public VHC_CarControllerV3 _carController = null!;
    public SceneObject? wheelModel { get => field.Live(); set; }

    /// <summary>Degrees that the visible wheel leans.</summary>
    public float camber;

    /// <summary>km/h.</summary>
    public float wheelRPMToSpeed;
    public float TractionHelpedSidewaysStiffness = 1;
    public float minForwardStiffness = 0.75f, maxForwardStiffness = 1, minSidewaysStiffness = 0.75f, maxSidewaysStiffness = 1;

    public bool isPolice, isDriftMissionActive, _isSumoMode;
    public float maxForwardExtrumumSlip = 0.2f, maxForwardExtrumumValue = 1, maxForwardExtrumumAsymSlip = 0.8f, maxForwardExtrumumAsymValue = 0.75f;
    public float maxSideExtrumumSlip = 0.25f, maxSideExtrumumValue = 1, maxSideExtrumumAsymSlip = 0.5f, maxSideExtrumumAsymValue = 0.75f;

    /// <summary>How much the car slides and turns; drift missions score it, and it refills the nitro.</summary>
    public float driftValue;

    public FrictionCurve ForwardFrictionCurve, _sidewaysFrictionCurve;

    VHC_Settings Settings => _carController.VhcSettings;
    bool IsFront => this == _carController.FrontLeftWheelCollider || this == _carController.FrontRightWheelCollider;
    bool IsRear => this == _carController.RearLeftWheelCollider || this == _carController.RearRightWheelCollider;

    protected override void OnCreated()
    {
        _isSumoMode = Scenes.Active.Name == ArenaScene;
        _carController = Object.GetAbove<VHC_CarControllerV3>()!;
        if (Settings.useFixedWheelColliders) wheelCollider.Mass = _carController.Object.Get<RigidBody>()!.Mass / 15;
        ChooseFriction();
        bool leavesTraces = Rooms.Owns(_carController.Object) && !(Rooms.Inside && _carController.externalController);
        if (leavesTraces && !Settings.dontUseSkidmarks) FindSkidmarks();
        if (leavesTraces && (!Settings.dontUseAnyParticleEffects || Scenes.Active.Name == "0-ASIL MENU")) CreateParticles();
    }

    void ChooseFriction()
    {
        (ForwardFrictionCurve, _sidewaysFrictionCurve) = (wheelCollider.Forward, wheelCollider.Sideways);
        switch (Settings.behaviorType)
        {
            case VHC_Settings.BehaviorType.Simulator:
                Curves(0.2f, 1, 0.8f, 0.75f, 0.25f, 1, 0.5f, 0.75f);
                if (isPolice) SetFrictionCurve(true);
                break;
            case VHC_Settings.BehaviorType.Racing:
                Curves(0.2f, 1, 0.8f, 0.75f, 0.3f, 1, 0.25f, 0.75f);
                break;
            case VHC_Settings.BehaviorType.SemiArcade or VHC_Settings.BehaviorType.Fun:
                Curves(0.2f, 2, 2, 2, 0.25f, 2, 2, 2);
                break;
            case VHC_Settings.BehaviorType.Drift:
                Curves(0.25f, 1, 0.8f, 0.75f, 0.4f, 1, 0.5f, 0.75f);
                if (_carController._wheelTypeChoise != VHC_CarControllerV3.WheelType.FWD) break;
                Log.Error($"Current behavior mode is ''Drift'', but your vehicle named {_carController.Object.Name} was FWD. You have to use RWD, AWD, or BIASED to rear wheels. Setting it to *RWD* now. ");
                _carController._wheelTypeChoise = VHC_CarControllerV3.WheelType.RWD;
                break;
        }
    }

    void Curves(float forwardSlip, float forward, float forwardSlide, float forwardSliding, float sideSlip, float side,
        float sideSlide, float sideSliding)
    {
        ForwardFrictionCurve = SetFrictionCurves(ForwardFrictionCurve, forwardSlip, forward, forwardSlide, forwardSliding);
        _sidewaysFrictionCurve = SetFrictionCurves(_sidewaysFrictionCurve, sideSlip, side, sideSlide, sideSliding);
    }

    public static FrictionCurve SetFrictionCurves(FrictionCurve curve, float extremumSlip, float extremumValue, float asymptoteSlip,
        float asymptoteValue) =>
        new(extremumSlip, extremumValue, asymptoteSlip, asymptoteValue, curve.Stiffness);

    /// <summary>The grip of police cars, or back to that of all others.</summary>
    public void SetFrictionCurve(bool state)
    {
        if (!(state && isPolice))
        {
            (maxForwardExtrumumSlip, maxForwardExtrumumValue, maxForwardExtrumumAsymSlip, maxForwardExtrumumAsymValue) = (0.2f, 1, 0.8f, 0.75f);
            (maxSideExtrumumSlip, maxSideExtrumumValue, maxSideExtrumumAsymSlip, maxSideExtrumumAsymValue) = (0.25f, 1, 0.5f, 0.75f);
        }
        Curves(maxForwardExtrumumSlip, maxForwardExtrumumValue, maxForwardExtrumumAsymSlip, maxForwardExtrumumAsymValue,
            maxSideExtrumumSlip, maxSideExtrumumValue, maxSideExtrumumAsymSlip, maxSideExtrumumAsymValue);
    }

    /// <summary>Holds the wheel for good, until its brakes are used again.</summary>
    public void ResetWheel()
    {
        wheelCollider.Enabled = true;
        wheelCollider.BrakeTorque = float.PositiveInfinity;
    }

    public void Trigger() => Log.Info($"{Object.Name} is a trigger: {Object.Get<Collider>()?.Trigger ?? false}");

    /// <summary>The visible wheel goes where the spring and the road put it.</summary>
    public void WheelAlign()
    {
        if (wheelModel is not { } model)
        {
            Log.Error($"{Object.Name} wheel of the {_carController.Object.Name} is missing wheel model. This wheel is disabled");
            Enabled = false;
            return;
        }
        if (_carController.SleepingRigid && aligned) return;
        aligned = true;
        wheelCollider.Camber = camber;
        var place = wheelCollider.PoseOnBody;
        // However the body rolls on its springs, a tyre stands flat on the road.
        model.WorldPose = _carController.Object.WorldPose.Outward(place with { Rotation = _carController.Stance * place.Rotation }) with { Scale = model.WorldPose.Scale };
    }

    bool aligned;
}
