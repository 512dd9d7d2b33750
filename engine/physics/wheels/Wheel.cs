using System.Numerics;

namespace Quarv.Engine;

/// <summary>
/// A sprung wheel of the nearest body above. Its object is the upper end of the spring; the wheel hangs below it.
/// Torques and angle hold until they are changed.
/// </summary>
public sealed class Wheel : Component
{
    const float Radians = MathF.PI / 180;

    RunningGear? gear;

    internal Vector3 Mount;
    internal float Scale = 1, Spin, Turned, Compression, CompressionBefore, StandingLoad, PushForward, PushSideways;
    internal Vector2 Anchor;
    internal WheelHit Touch;

    /// <summary>Metres, times the scale of the object.</summary>
    public float Radius { get; set; } = 0.34f;

    /// <summary>Metres from the highest to the lowest place of the wheel.</summary>
    public float Travel { get; set; } = 0.24f;

    /// <summary>Where in its travel the wheel of a standing car lies: 0 at the top, so that the car lies low, 1 at the bottom.</summary>
    public float Rest { get; set; } = 0.6f;

    /// <summary>Newtons on it while the body stands level; null where the wheels alone carry the body.</summary>
    public float? Load { get; set; }

    /// <summary>Newtons a metre.</summary>
    public float Spring { get; set; } = 35_000;

    /// <summary>Newtons at a metre a second.</summary>
    public float Damper { get; set; } = 3500;

    /// <summary>Kilograms that turn with the wheel.</summary>
    public float Mass { get; set; } = 20;

    public FrictionCurve Forward { get; set; } = new(0.2f, 1, 0.8f, 0.75f);
    public FrictionCurve Sideways { get; set; } = new(0.25f, 1, 0.5f, 0.75f);

    /// <summary>How the tyre holds against a usual one.</summary>
    public float Grip { get; set; } = 1;

    /// <summary>Rolling resistance as a share of the load.</summary>
    public float Damping { get; set; } = 0.012f;

    /// <summary>Newton metres; negative drives backwards.</summary>
    public float MotorTorque { get; set; }
    public float BrakeTorque { get; set; }

    /// <summary>Degrees, to the right.</summary>
    public float SteerAngle { get; set; }

    /// <summary>Degrees that the upper end leans towards the car. It is only seen.</summary>
    public float Camber { get; set; }

    /// <summary>Turns a minute; negative backwards.</summary>
    public float Rpm => Spin * 60 / MathF.Tau;

    /// <summary>What the radius is multiplied by.</summary>
    public float Size => Scale;

    public bool Grounded { get; internal set; }

    /// <summary>0 where the wheel hangs freely, 1 at the top of its travel.</summary>
    public float Compressed => Grounded ? Compression / Travel : 0;

    /// <summary>How the wheel touches the ground; only its last slips are 0 and the rest is old while it is in the air.</summary>
    public WheelHit Hit => Touch;

    public RigidBody? Body => gear?.Body.Live();

    /// <summary>The middle of the wheel, steered and turned, in the space of the body's object and between the last two physics steps.</summary>
    public Pose PoseOnBody
    {
        get
        {
            float up = CompressionBefore + (Compression - CompressionBefore) * Clock.Blend;
            float turned = Turned + Spin * Clock.Step * (Clock.Blend - 1);
            float lean = Mount.X < 0 ? Camber : -Camber;
            var rotation = Quaternion.CreateFromYawPitchRoll(SteerAngle * Radians, 0, lean * Radians)
                * Quaternion.CreateFromAxisAngle(Vector3.UnitX, turned);
            return new(Mount - new Vector3(0, Travel - up, 0), rotation, Vector3.One);
        }
    }

    /// <summary>Lets the wheel roll with the road from the next step on.</summary>
    public void Roll(float metresPerSecond) => Spin = metresPerSecond / (Radius * Scale);

    protected override void OnEnabled()
    {
        Object.MarkSolid();
        if (Object.GetAbove<RigidBody>() is not { } body)
        {
            Log.Error($"The wheel '{Object.Name}' has no body above it.");
            return;
        }
        gear = RunningGear.Of(body);
        gear.Wheels.Add(this);
        FollowObject();
    }

    protected override void OnDisabled()
    {
        gear?.Remove(this);
        (gear, Grounded, Spin) = (null, false, 0);
    }

    /// <summary>The spring may be moved and scaled on the car at any time.</summary>
    internal void FollowObject()
    {
        if (gear is null) return;
        var pose = Pose.Identity;
        for (var place = Object; place != gear.Body.Object; place = place.Parent!) pose = place.LocalPose.Outward(pose);
        (Mount, Scale) = (pose.Position, MathF.Abs(pose.Scale.Y));
        gear.Unweighed = true;
    }

    internal float Inertia(float radius) => Mass * radius * radius / 2;
}
