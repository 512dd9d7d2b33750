using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Gives a car its trailer: the bought one, which follows it everywhere, or one that a mission lends.</summary>
public sealed partial class TrailerConnect : Component
{
    const float Delivery = 1.5f;

    // Metres behind the truck, and above it: one looks over the trailer.
    const float UsualView = 9, ViewWithTrailer = 20, OverTrailer = 6.8f;

    /// <summary>It is set down a little high: the ground may rise.</summary>
    const float Lift = 0.45f;

    public string TrailerPath = "Trailers/";

    public SceneObject? trailerObject { get => field.Live(); set; }

    /// <summary>The bought trailer by its number.</summary>
    public string? rTname;

    RunningRoutine? delivery;
    bool isShown;

    public RigidBody? Body => trailerObject?.Get<RigidBody>();
    public Joint? Coupling => trailerObject?.GetBelow<Joint>(hiddenToo: true);

    static VHC_CarControllerV3? ActiveCar => ThisPlayer.Car;
    static VHC_Camera? View => VHC_SceneManager.Instance?.activePlayerCamera;

    protected override void OnDisabled()
    {
        EndDelivery();
        trailerObject?.Destroy();
    }

    /// <summary>Hitches a bought trailer.</summary>
    public void ConnectTruckTrailder(int tNumber)
    {
        EndDelivery();
        delivery = Run(Deliver(tNumber));
    }

    /// <summary>One that is still on its way turns back, and lets go of the car.</summary>
    void EndDelivery()
    {
        if (delivery is not { Running: true } way) return;
        way.Stop();
        Object.Get<RigidBody>()!.Kinematic = false;
    }

    public void DisJointTruckTrailer()
    {
        EndDelivery();
        See(false);
        trailerObject?.Destroy();
        trailerObject = null;
    }

    public void AgainConnect()
    {
        if (ActiveCar?.Object.Get<CarCustomization>() is { } car) ConnectTruckTrailder(car.currentCarProperty.currentTruckTrailer);
    }

    async Routine Deliver(int number)
    {
        rTname = $"{number}";
        if (GarageManager.Instance is null) await Wait.Seconds(Delivery);
        else await Wait.Frame;
        trailerObject?.Destroy();
        if (Assets.Load<Template>(TrailerPath + number) is not { } template) return;
        var trailer = trailerObject = template.Create(Object.Parent, place => place.LocalPose = Behind(Distance));
        Paint(trailer);
        See(true);
        if (GarageManager.Instance is not null) ShowInGarage(trailer);
        else await HitchUp(trailer);
    }

    /// <summary>Fits the player's view to what he pulls.</summary>
    public void See(bool trailer) => See(Object, trailer);

    static void See(SceneObject car, bool trailer)
    {
        if (!Rooms.Owns(car) || View is not { } view) return;
        var usual = car.Get<VHC_CameraConfig>();
        (view.TPSDistance, view.TPSHeight) = trailer ? (ViewWithTrailer, OverTrailer)
            : (usual?.distance ?? UsualView, usual?.height ?? view.TPSHeight);
    }

    void Paint(SceneObject trailer)
    {
        if (Object.Get<CarCustomizationTools>() is { } tools)
            (tools.currentTrailerObject, tools.currentSpoilerObject) = (trailer,
                trailer.Get<VHC_TruckTrailer>()?.ColorObject ?? trailer.Find("ColorObject"));
        Object.Get<CarCustomizationMaterial>()?.lSC();
    }

    /// <summary>It stands ready behind the truck. Nobody pushes it there, and it is only seen while trailers are chosen: a hall has little room.</summary>
    void ShowInGarage(SceneObject trailer)
    {
        trailer.Get<RigidBody>()!.Kinematic = true;
        trailer.Active = isShown;
    }

    /// <summary>Nothing moves while the trailer is put behind the car and the two are joined.</summary>
    async Routine HitchUp(SceneObject trailer)
    {
        RigidBody body = trailer.Get<RigidBody>()!, own = Object.Get<RigidBody>()!;
        bool fits = Fits(trailer, own);
        body.Kinematic = own.Kinematic = true;
        // By then it hangs on the truck, and both are put there as one.
        await Wait.Seconds(0.1f);
        if (!fits && WorldMap.Instance is not null && ThisPlayer.Car is { } car && car.Object == Object)
        {
            var road = PlayerSpawner.Roadside(Object.WorldPose, isStuck: false);
            car.StandAt(road.Position, road.Rotation);
        }
        await Wait.Seconds(2.9f);
        if (trailer.Live() is null) return;
        trailer.LocalPose = Behind(Distance);
        await Wait.Seconds(0.1f);
        body.Kinematic = false;
        await Wait.Seconds(0.1f);
        own.Kinematic = false;
        await Wait.Seconds(0.7f);
        if (trailer.GetBelow<Hitch>(hiddenToo: true) is { } joint) joint.Anchor = Ball;
    }

    /// <summary>Behind whoever stands in a bay are parked cars and trees, and they would push him away.</summary>
    static bool Fits(SceneObject trailer, RigidBody car)
    {
        var (pose, half) = trailer.Get<VHC_TruckTrailer>()!.Body;
        return !Physics.InBox(pose.Position, 2 * half, pose.Rotation, Layers.All, except: trailer.Get<RigidBody>()).Exists(other => other.Body != car);
    }

    Pose Behind(float distance) => Object.LocalPose with { Position = Object.LocalPosition - Object.Forward * distance };

    float Distance => rTname is "0" or "1" ? 6 : 5.972f;
    float DistanceAfterRecovery => rTname switch { "0" => 6.1f, "2" => 5.95f, _ => 6 };

    /// <summary>Of the hitch, in the space of the trailer.</summary>
    Vector3 Ball => new(0, rTname switch { "0" => 0.1f, "1" => -0.2f, _ => -0.3f }, 6.1f);

    public void WorkshopOn() => ShowInWorkshop(true);
    public void WorkshopOff() => ShowInWorkshop(false);

    void ShowInWorkshop(bool shown)
    {
        isShown = shown;
        trailerObject?.Active = shown;
    }

    /// <summary>Stands the trailer behind the car again, whichever way that looks now.</summary>
    public void RecoveryTrailer()
    {
        if (trailerObject is not { } trailer) return;
        bool lent = LevelLoader.Instance is { dmsBool: true };
        var car = lent && ActiveCar is { } active ? active.Object : Object;
        var heading = Euler.ToRotation(new(0, Euler.From(car.LocalRotation).Y, 0));
        Vector3 behind = lent ? new(0, 0, (carAP?.LocalPosition.Z ?? -1.7f) - (trailer.GetBelow<Hitch>(hiddenToo: true)?.Anchor.Z ?? 1.3f)) : new(0, Lift, -DistanceAfterRecovery);
        trailer.LocalPose = trailer.LocalPose with { Position = car.LocalPosition + Vector3.Transform(behind, heading), Rotation = heading };
        trailer.Get<RigidBody>()?.Stop();
    }
}
