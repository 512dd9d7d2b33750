using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

public sealed partial class VHC_WheelCollider
{
    /// <summary>Smoke is at its thickest with so much more slip than it began at.</summary>
    const float ThickSmoke = 0.3f;

    /// <summary>In km/h that the tyre slides over the road: below the first it only squeals, from the second on it burns.</summary>
    const float Squeals = 18, Burns = 42;

    /// <summary>Slip beyond that of the ground before smoke shows.</summary>
    public float particleAmount = 0.25f;
    public float startSlipValue = 0.25f;
    public float _wheelSlipAmountForward, _wheelSlipAmountSideways, _totalSlip;
    public int _lastSkidmark = -1;
    public readonly List<Particles> AllWheelParticles = [];

    VHC_Skidmarks? _skidmarks { get => field.Live(); set; }

    /// <summary>Shared by all cars, unless its tyres are special.</summary>
    public VHC_GroundMaterials VhcGroundMaterials { get => field ??= VHC_GroundMaterials.Instance; set; }

    /// <summary>What the wheel stands on, or stood on last.</summary>
    public GroundKind Ground => WinterSeasonController.Cover(wheelCollider.Hit.Collider.Surface);

    protected override void OnStep()
    {
        if (!_carController.Enabled) return;
        // What the player does moves his car in the same picture.
        _carController.TakeInputs();
        if (IsFront) ApplySteering();
        // The engine feels its wheels a step late: where nothing holds them, that lets them spin.
        DriveAndBrake();
        wheelRPMToSpeed = wheelCollider.Rpm * wheelCollider.Radius * wheelCollider.Size / 2.9f;
        Frictions();
        SkidMarks();
    }

    public int GetGroundMaterialIndex() => wheelCollider.Grounded ? VhcGroundMaterials.IndexOf(Ground) : 0;

    /// <summary>The ground under the snow counts where nobody shall slide, and for tyres that reach down to it.</summary>
    int HoldingIndex => wheelCollider.Grounded && wheelCollider.Hit.Collider.Surface is var below
        && (below == GroundKind.RoughTyres || WinterSeasonController.Instance is { Lies: true, IsSlippery: false })
        ? VhcGroundMaterials.IndexOf(below) : GetGroundMaterialIndex();

    /// <summary>Steeper streets are gritted, so that nobody is stranded on a hill: how much a wheel holds there along its way.</summary>
    const float Steep = 0.992f, Grit = 1.1f;

    bool IsGritted => wheelCollider.Grounded && wheelCollider.Hit.Normal.Y < Steep && WinterSeasonController.Instance is { IsSlippery: true };

    void Frictions()
    {
        var friction = VhcGroundMaterials.frictions[HoldingIndex];
        float held = !IsFront && !_carController.externalController && Hand.Holds(Settings.handbrakeKB) ? 0.5f : 1;
        float forward = IsGritted ? MathF.Max(friction.forwardStiffness, Grit) : friction.forwardStiffness;
        ForwardFrictionCurve = ForwardFrictionCurve with { Stiffness = forward * (_carController._brakeInput > 0.1f ? _carController.brakeHold : 1) };
        _sidewaysFrictionCurve = _sidewaysFrictionCurve with {
            Stiffness = friction.sidewaysStiffness * held * TractionHelpedSidewaysStiffness * (IsFront ? 1 : _carController.driftHelp.RearGrip) };

        Vector3 right = _carController.Object.Right, up = _carController.Object.Up;
        float sideways = Vector3.Dot(_carController.Rigid.Velocity, right), turning = Vector3.Dot(_carController.Rigid.AngularVelocity, up);
        driftValue = (sideways * sideways + turning * turning) / 100;
        if (Settings.behaviorType == VHC_Settings.BehaviorType.Drift) Drift();

        (wheelCollider.Forward, wheelCollider.Sideways, wheelCollider.Damping) = (ForwardFrictionCurve, _sidewaysFrictionCurve,
            friction.damp + friction.groundMaterial.DragAt(_carController.speed) - friction.groundMaterial.Drag);
        if (!Settings.dontUseAnyParticleEffects) Smoke(GetGroundMaterialIndex(), friction.slip + particleAmount);
    }

    void Drift()
    {
        float strong = 1 - driftValue, weak = 0.75f - driftValue / 2;
        ForwardFrictionCurve = ForwardFrictionCurve with
        {
            ExtremumValue = Within(strong, IsFront ? 0.5f : 1, maxForwardStiffness),
            AsymptoteValue = Within(weak, IsFront ? 0.5f : 1.25f, minForwardStiffness),
        };
        _sidewaysFrictionCurve = _sidewaysFrictionCurve with
        {
            ExtremumValue = Within(strong, 0.35f, maxSidewaysStiffness), AsymptoteValue = Within(weak, 0.35f, minSidewaysStiffness),
        };
    }

    // The lower bound wins, also where it is the larger one.
    static float Within(float value, float low, float high) => value < low ? low : MathF.Min(value, high);

    /// <summary>A hot tyre smokes on for a moment, so that its trail never breaks: seconds until it does, and until it stops.</summary>
    const float Heats = 0.12f, Cools = 0.45f;

    /// <summary>Burnt rubber stays hot for so many seconds: until then it takes little to make it smoke again.</summary>
    const float StaysHot = 4;

    float smokes, hot;

    void Smoke(int ground, float from)
    {
        float slip = MathF.Max(MathF.Abs(wheelCollider.Hit.SidewaysSlip), MathF.Abs(wheelCollider.Hit.ForwardSlip));
        bool isRubber = AllWheelParticles.ElementAtOrDefault(ground) is { Look: ParticleLook.Smoke };
        hot = isRubber && smokes > 0.7f ? 1 : MathF.Max(hot - Clock.Step / StaysHot, 0);
        float eased = isRubber ? 1 - 0.7f * MathF.Sqrt(hot) : 1;
        from *= eased;
        bool slides = wheelCollider.Grounded && slip > from && Moves;
        float heat = isRubber ? Math.Clamp((Sliding / eased - Squeals) / (Burns - Squeals), 0, 1) : 1;
        bool may = Database.Instance.UseSmokeEffect && !(_isSumoMode && wheelCollider.MotorTorque <= SumoTorque);
        float wanted = slides && may ? MathF.Sqrt(Math.Clamp((slip - from) / ThickSmoke, 0.4f, 1) * heat) : 0;
        smokes = may ? smokes + Math.Clamp(wanted - smokes, -Clock.Step / Cools, Clock.Step / Heats) : 0;
        bool emits = smokes > 0.02f && wheelCollider.Grounded;
        for (int i = 0; i < AllWheelParticles.Count; i++) AllWheelParticles[i].Emitting = emits && i == ground;
        if (!emits || ground >= AllWheelParticles.Count) return;
        AllWheelParticles[ground].Object.Position = wheelCollider.Hit.Point;
        AllWheelParticles[ground].Strength = isRubber ? MathF.Sqrt(smokes) : smokes;
    }

    float Sliding => MathF.Max(MathF.Abs(MathF.Abs(wheelRPMToSpeed) - _carController.speed),
        MathF.Abs(Vector3.Dot(_carController.Rigid.Velocity, wheelCollider.Object.Right)) * 3.6f);

    /// <summary>Lets a wheel smoke that does not turn, to show its colour.</summary>
    public void Smoke(bool on)
    {
        if (AllWheelParticles.Find(source => source.Look == ParticleLook.Smoke) is not { } smoke) return;
        smoke.Emitting = on;
        smoke.Strength = 0.6f;
        if (on) smoke.Object.Position = wheelCollider.Hit.Point;
    }

    // Slips mean little on a car that crawls; a wheel that spins on the spot smokes all the same.
    bool Moves => _carController.speed > 4 || MathF.Abs(wheelRPMToSpeed) > 8;

    void FindSkidmarks() => _skidmarks = Scenes.Find<VHC_Skidmarks>() ?? Settings.skidmarksManager?.Create().Get<VHC_Skidmarks>();

    /// <summary>Of burning rubber; dust stays dust.</summary>
    public Color? SmokeColour
    {
        get;
        set
        {
            field = value;
            if (AllWheelParticles.Find(source => source.Look == ParticleLook.Smoke) is not { } smoke) return;
            smokeBefore ??= smoke.Colour;
            smoke.Colour = value ?? smokeBefore.Value;
        }
    }

    Color? smokeBefore;

    /// <summary>Degrees.</summary>
    const float Aside = 12;

    void CreateParticles()
    {
        foreach (var friction in VhcGroundMaterials.frictions)
        {
            if (friction.groundParticles?.Create(Object).Get<Particles>() is not { } particles) continue;
            particles.Emitting = false;
            // Smoke and dust go past the car, not over it.
            var aside = Euler.ToRotation(new(0, Object.LocalPosition.X < 0 ? Aside : -Aside, 0));
            particles.Object.LocalRotation = aside * particles.Object.LocalRotation;
            AllWheelParticles.Add(particles);
        }
        SmokeColour = SmokeColour;
    }

    /// <summary>How strongly a wheel that only rolls marks snow.</summary>
    const float Pressed = 0.34f;
    const float LongestGap = 0.3f;

    /// <summary>Walls and other cars that a wheel climbs on in a crash take no marks.</summary>
    const float Steepest = 0.6f;

    /// <summary>Of slip above the least that marks: from here on a mark is as dark as it gets.</summary>
    const float Full = 0.15f;

    float sinceSkid;

    void SkidMarks()
    {
        var hit = wheelCollider.Hit;
        _wheelSlipAmountSideways = wheelCollider.Grounded ? MathF.Abs(hit.SidewaysSlip) : 0;
        _wheelSlipAmountForward = wheelCollider.Grounded ? MathF.Abs(hit.ForwardSlip) : 0;
        _totalSlip = _wheelSlipAmountSideways + _wheelSlipAmountForward;
        if (_skidmarks is not { } marks) return;
        if (LeavesRubber(marks, hit)) return;
        bool soft = wheelCollider.Grounded && Ground == GroundKind.Snow;
        float slides = MathF.Max(_wheelSlipAmountSideways, _wheelSlipAmountForward) - startSlipValue;
        bool skids = (soft || slides > 0)
            && _carController.Rigid.Velocity.Length() > 1;
        if (!wheelCollider.Grounded || !skids || hit.Collider.Object.Tag is "Mountain" or "Sand" || hit.Normal.Y < Steepest)
        {
            // A wheel that grips for a moment leaves no gap.
            sinceSkid += Clock.Step;
            if (!wheelCollider.Grounded || sinceSkid > LongestGap) _lastSkidmark = -1;
            return;
        }
        sinceSkid = 0;
        var place = hit.Point + 2 * _carController.Rigid.Velocity * Clock.Step;
        // Rubber comes and goes softly.
        float strong = soft ? MathF.Max(_totalSlip / 2, Pressed) : (0.35f + _totalSlip / 2) * Math.Clamp(slides / Full, 0, 1);
        _lastSkidmark = marks.AddSkidMark(place, hit.Normal, strong, Ground, _lastSkidmark);
    }

    /// <summary>Metres of road behind a wheel that gets black while it spins on the spot, and how fast.</summary>
    const float Smear = 3.2f, SmearsAt = 2.4f;

    float smeared;
    int lastRubber = -1;

    /// <summary>A tyre that spins on the spot throws its rubber behind it.</summary>
    bool LeavesRubber(VHC_Skidmarks marks, in WheelHit hit)
    {
        if (_carController.speed > 4) smeared = 0;
        if (_carController.speed > 4 || smokes < 0.2f || !wheelCollider.Grounded || Ground.Dust is not null) return false;
        if (smeared > Smear) return true;
        smeared += SmearsAt * Clock.Step;
        var place = hit.Point - (Smear - smeared) * MathF.Sign(wheelRPMToSpeed) * _carController.Object.Forward;
        lastRubber = marks.AddSkidMark(place, hit.Normal, 1, Ground, smeared <= SmearsAt * Clock.Step ? -1 : lastRubber);
        return true;
    }

    /// <summary>Another wheel of the car slides more.</summary>
    public bool IsSkidding()
    {
        foreach (var other in _carController.allWheelColliders)
            if (other != this && other._totalSlip > _totalSlip)
                return true;
        return false;
    }
}
