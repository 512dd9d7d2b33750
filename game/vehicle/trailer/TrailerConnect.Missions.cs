using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public sealed partial class TrailerConnect
{
    /// <summary>The road car of a mission pulls the first, in the desert the second.</summary>
    public string TrailerName = "m1", Trailer2Name = "m2";
    public string ConnectPointName = "a1";

    /// <summary>Metres by which the view draws back, so that the car is seen before its trailer.</summary>
    const float BehindTrailer = 3.5f, OverParcels = 1.8f;
    const float MostOverhang = 0.9f;

    /// <summary>The coupling that a mission lends, too.</summary>
    public SceneObject? carAP { get => field.Live(); set; }

    protected override void OnCreated() => DriverMissionSystem.TrailerConnectEvent += Control;
    protected override void OnDestroyed() => DriverMissionSystem.TrailerConnectEvent -= Control;

    public void Control(bool state)
    {
        // Where the missions have trailers of their own, the truck needs no second one.
        if (DriverMissionSystem.Instance?.Object.Get<TrailerConnect>() is { } lender && lender != this) return;
        if (ActiveCar is not { } car || car.Object.Get<CarCustomization>() is not { currentCarProperty.currentTruckTrailer: -1 }) return;
        if (state) ConnectTrailder(car);
        else DisJointTrailer();
    }

    /// <summary>Sets a trailer down beside the car, looking back: one drives round and reverses to it.</summary>
    void ConnectTrailder(VHC_CarControllerV3 car)
    {
        bool desert = Scenes.Active.Name == "offroad_desert";
        if (Assets.Load<Template>(TrailerPath + (desert ? Trailer2Name : TrailerName)) is not { } template) return;
        Vector3 beside = new(desert ? -2.3f : 2.3f, 0.1f, 1.95f);
        Quaternion heading = Euler.ToRotation(new(0, Euler.From(car.Object.LocalRotation).Y, 0)), back = Euler.ToRotation(new(0, 180, 0));
        trailerObject = template.Create(car.Object.Parent, place => place.LocalPose =
            new(car.Object.LocalPosition + Vector3.Transform(beside, heading), heading * back * place.LocalRotation, Vector3.One));
        carAP = Lend(car);
        if (View is { } view) (view.TPSDistance, view.OverLoad) = (view.TPSDistance + BehindTrailer, OverParcels);
    }

    /// <summary>A coupling behind the rear axle, and where a long body goes on behind that, within reach below its end.</summary>
    public SceneObject? Lend(VHC_CarControllerV3 car) => Assets.Load<Template>(TrailerPath + ConnectPointName)?.Create(car.Object, place =>
        place.LocalPosition = new(0, -0.45f, MathF.Min(car.RearLeftWheelCollider.Object.LocalPosition.Z - 0.2f, MostOverhang - car.Half.Z)));

    void DisJointTrailer()
    {
        if (trailerObject is null) return;
        View?.OverLoad = 0;
        if (ActiveCar is { } car) See(car.Object, false);
        trailerObject.Destroy();
        carAP?.Destroy();
    }
}
