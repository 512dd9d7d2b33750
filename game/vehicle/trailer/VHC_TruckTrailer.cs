using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A trailer: hitched it rolls with its car, alone it stands on its legs and brakes.</summary>
public sealed class VHC_TruckTrailer : Component
{
    /// <summary>Seconds after hitching or letting go in which it is not hitched again.</summary>
    const float Pause = 1;

    /// <summary>Newton metres on every wheel of a trailer that stands alone.</summary>
    const float ParkingBrake = 5000;
    const float Rests = 0.01f, Far = 5;

    public VHC_CarControllerV3? carController { get => field.Live(); set; }
    public RigidBody rigid = null!;
    public Hitch joint = null!;
    public (Wheel wheelCollider, SceneObject wheelModel)[] trailerWheels = [];
    public SceneObject? COM { get => field.Live(); set; }
    public SceneObject? legs { get => field.Live(); set; }
    public SceneObject? legs2 { get => field.Live(); set; }

    public TrailerLights? lights { get => field.Live(); set; }

    /// <summary>The painted part; it takes the colour of the car's spoiler.</summary>
    public SceneObject? ColorObject { get => field.Live(); set; }

    /// <summary>Holds a trailer that waits to be fetched.</summary>
    public SceneObject? StopArea { get => field.Live(); set; }
    public bool isSleeping, attached;
    public float timer;

    /// <summary>Belongs to an offline level.</summary>
    public bool misO;

    BoxCollider hull = null!;

    /// <summary>How it hangs behind its car, as long as that only drives.</summary>
    Pose hung;
    bool isCarried;

    /// <summary>The box that it fills over its wheels.</summary>
    public Shelter Body => new(hull.Object.DrawnPose.Outward(Pose.Identity with { Position = hull.Center }), hull.Size / 2);

    protected override void OnCreated()
    {
        rigid = Object.Get<RigidBody>()!;
        hull = Object.GetBelow<BoxCollider>(hiddenToo: true)!;
        joint = Object.GetBelow<Hitch>(hiddenToo: true)!;
    }

    protected override void OnStarted()
    {
        if (joint.Other?.Object.Get<VHC_CarControllerV3>() is { } car) AttachTrailer(car);
        else if (carController is null) joint.Enabled = false;
    }

    public void AttachTrailer(VHC_CarControllerV3 vehicle)
    {
        if (timer > 0) return;
        (carController, timer) = (vehicle, Pause);
        // Where limits count from, it stands straight behind the car.
        var ball = vehicle.Object.WorldPose.Inward(Object.WorldPose.Outward(Pose.Identity with { Position = joint.Anchor })).Position;
        joint.Rest = hung = Pose.Identity with { Position = ball with { X = 0 } - joint.Anchor };
        (joint.Other, joint.Enabled) = (vehicle.Rigid, true);
        ShowLegs(false);
        vehicle.attachedTrailer = this;
        vehicle.Object.Get<TrailerConnect>()?.See(true);
        if (!misO || LevelLoader.Instance is not { dmsContBool: false } level) return;
        level.dmsContBool = true;
        level.AttackAfterMissionTrailer();
    }

    /// <summary>Behind another player's car, which may be put somewhere: the coupling would throw the trailer after it, right across the town.</summary>
    /// <param name="isWild">It moves as no car can.</param>
    public void Follow(VHC_CarControllerV3 car, bool isWild)
    {
        // Once more after it, so that both have the same speed.
        if (isWild || isCarried)
        {
            var place = car.Object.WorldPose.Outward(hung);
            // Whoever is put far away has it straight behind him.
            if (Vector3.Distance(place.Position, Object.Position) > Far) place = car.Object.WorldPose.Outward(hung = joint.Rest ?? hung);
            rigid.Teleport(place.Position, place.Rotation);
            (rigid.Velocity, rigid.AngularVelocity) = (car.Rigid.VelocityAt(place.Position), car.Rigid.AngularVelocity);
        }
        else hung = car.Object.WorldPose.Inward(Object.WorldPose);
        isCarried = isWild;
    }

    public void DetachTrailer()
    {
        if (carController is { } car)
        {
            car.attachedTrailer = null;
            car.Object.Get<TrailerConnect>()?.See(false);
        }
        (carController, timer) = (null, Pause);
        (joint.Enabled, joint.Other) = (false, null);
        ShowLegs(true);
    }

    void ShowLegs(bool stands)
    {
        if (legs is { } own) own.Active = stands;
        if (!stands && legs2 is { } others) others.Active = false;
    }

    protected override void OnStep()
    {
        attached = carController is not null && joint is { Enabled: true, Other: not null };
        if (COM is { } middle) rigid.CenterOfMass = middle.LocalPosition;
        foreach (var (wheel, _) in trailerWheels)
        {
            // The little torque keeps it awake while the car pulls.
            wheel.MotorTorque = attached ? carController!.gasInput : 0;
            wheel.BrakeTorque = attached ? 0 : ParkingBrake;
        }
    }

    protected override void OnFrame()
    {
        if (attached && StopArea is { } area)
        {
            rigid.Stop();
            area.Destroy();
        }
        isSleeping = rigid.Velocity.Length() < Rests && rigid.AngularVelocity.Length() < Rests;
        timer = Math.Clamp(timer - Clock.Delta, 0, Pause);
        if (isSleeping) return;
        foreach (var (wheel, model) in trailerWheels)
            model.WorldPose = Object.WorldPose.Outward(wheel.PoseOnBody) with { Scale = model.WorldPose.Scale };
    }
}
