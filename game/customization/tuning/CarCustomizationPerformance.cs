using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Upgrades and suspension of a car: what its record tells becomes how it stands and drives.</summary>
public sealed class CarCustomizationPerformance : Component
{
    public required Wheel wColliderFL { get; init; }
    public required Wheel wColliderFR { get; init; }
    public required Wheel wColliderRL { get; init; }
    public required Wheel wColliderRR { get; init; }
    public required VHC_WheelCollider CamberFL { get; init; }
    public required VHC_WheelCollider CamberFR { get; init; }
    public required VHC_WheelCollider CamberRL { get; init; }
    public required VHC_WheelCollider CamberRR { get; init; }
    public SceneObject? curSpeed { get => field.Live(); set; }
    public string zerotoHundS1 = "", zerotoHundS2 = "", zerotoHundS3 = "";

    /// <summary>Metres that a wheel may move out below its arch, and so many more below that of a wide body.</summary>
    public float Room { get; init; } = 0.02f;
    public float KitRoom { get; init; }

    /// <summary>Skis stand as they came, also where an older save tells another stance: lower ones would sink into the road.</summary>
    public bool IsFixed { get; init; }

    /// <summary>By level; the first is the car as it came.</summary>
    public static readonly float[] nitroUpgradeLimit = [0, 100, 150, 250];
    public float[] PowerUpgrade = [], TopSpeedUpgrade = [], BrakeUpgrade = [], SteeringUpgrade = [];
    public int carCurrentPowerLvl, carCurrentBrakeLvl, carCurrentGripLvl, carCurrentNitroLvl;

    /// <summary>What the upgrades have made of the engine's strength.</summary>
    public float MorePower => PowerUpgrade[carCurrentPowerLvl] / PowerUpgrade[0];

    readonly record struct Stance(float Front, float Rear, float Camber, float Size, float SpacerFront, float SpacerRear, bool Wide);

    VHC_CarControllerV3 car = null!;
    Stance now;
    (Wheel Wheel, VHC_WheelCollider Lean, Vector3 Place, float Radius, float Height)[] wheels = [];

    protected override void OnCreated()
    {
        car = Object.Get<VHC_CarControllerV3>()!;
        wheels = [.. from wheel in (VHC_WheelCollider[])[CamberFL, CamberFR, CamberRL, CamberRR, .. car.ExtraRearWheelsCollider]
            select (wheel.wheelCollider, wheel, wheel.Object.LocalPosition, wheel.wheelCollider.Radius, wheel.wheelCollider.Rest)];
        now = new(wheels[0].Height, wheels[2].Height, CamberFL.camber, 1, 0, 0, false);
        PowerUpgrade = Levels(car.engineTorque, 1.03, 1.06, 1.1, whole: false);
        TopSpeedUpgrade = Levels(car.maxspeed, 1.02, 1.04, 1.07);
        BrakeUpgrade = Levels(car.brakeTorque, 1.03, 1.06, 1.1);
        SteeringUpgrade = [car.steerHelperLinearVelStrength, 0.41f, 0.63f, 0.8f];
    }

    /// <summary>Each level builds on the one before it.</summary>
    static float[] Levels(float stock, double first, double second, double third, bool whole = true)
    {
        float Next(float from, double factor) => whole ? (float)Math.Truncate(from * factor) : (float)(from * factor);
        float one = Next(stock, first), two = Next(one, second);
        return [stock, one, two, Next(two, third)];
    }

    /// <summary>The heights that the car came with; the limits follow from the first.</summary>
    public float StockFront => wheels[0].Height;
    public float StockRear => wheels[2].Height;

    /// <summary>The highest and the lowest setting of a spring.</summary>
    public static List<float> SuspensionDownLimitCreate(float StockTargetPos) => StockTargetPos switch
    {
        >= 0.7f => [0.82f, 0.25f],
        >= 0.6f => [0.77f, 0.22f],
        _ => [0.74f, 0.2f],
    };

    /// <summary>Takes over what a record tells.</summary>
    public void LoadPerformance(CarProperty look)
    {
        Upgrade(look);
        var limits = SuspensionDownLimitCreate(StockFront);
        float Height(float told, float stock) => told <= 0 ? stock : Math.Clamp(told, limits[1], limits[0]);
        Stance wanted = new(Height(look.carFrontSuspension, wheels[0].Height), Height(look.carRearSuspension, wheels[2].Height),
            look.carCamber < 0 ? 0 : MathF.Min(look.carCamber, TuningRange.MostCamber),
            look.carJantSize <= 0 ? 1 : Math.Clamp(look.carJantSize, TuningRange.SmallestRim, TuningRange.LargestRim(Name)),
            Spacer(look.carSpacerFront, TuningRange.SpacerFront(Name)), Spacer(look.carSpacerRear, TuningRange.SpacerRear(Name)),
            look.carBodyKit == 1);
        if (IsFixed || wanted == now) return;
        now = wanted;
        SceneObject[] rims = [.. Object.Get<CarCustomizationTools>()?.Rims ?? []];
        for (int i = 0; i < wheels.Length; i++) Place(i, rims.ElementAtOrDefault(i));
        // A car at rest would stand on as it stood.
        car.SleepingRigid = false;
        car.Rigid.Wake();
    }

    CarCustomization parts => field ??= Object.Get<CarCustomization>()!;
    string Name => parts.currentCarName;

    /// <summary>The widest setting, 1, takes all the room that there is.</summary>
    static float Spacer(float told, (float Least, float Most) range) =>
        told == -1 || range.Most == 0 ? 0 : Math.Clamp(told, range.Least, range.Most) / range.Most;

    void Place(int i, SceneObject? rim)
    {
        var (wheel, lean, place, radius, _) = wheels[i];
        float spacer = i < 2 ? now.SpacerFront : now.SpacerRear, out_ = spacer * Room + (now.Wide ? KitRoom : 0);
        wheel.Rest = i < 2 ? now.Front : now.Rear;
        wheel.Radius = radius * now.Size;
        wheel.Object.LocalPosition = place with { X = place.X + MathF.Sign(place.X) * out_ };
        lean.camber = now.Camber;
        rim?.LocalScale = new(now.Size);
    }

    /// <summary>Nitro adds to torque and speed while it burns, so only the difference between two levels is put on.</summary>
    void Upgrade(CarProperty look)
    {
        static void Raise(ref float value, ref int level, int to, float[] levels)
        {
            value += levels[to] - levels[level];
            level = to;
        }
        float speed = car.maxspeed, torque = car.engineTorque;
        int before = carCurrentPowerLvl;
        Raise(ref torque, ref before, look.carCurrentPowerLvl, PowerUpgrade);
        Raise(ref speed, ref carCurrentPowerLvl, look.carCurrentPowerLvl, TopSpeedUpgrade);
        (car.maxspeed, car.engineTorque) = (speed, torque);
        Raise(ref car.brakeTorque, ref carCurrentBrakeLvl, look.carCurrentBrakeLvl, BrakeUpgrade);
        car.brakeHold = BrakeUpgrade[carCurrentBrakeLvl] / BrakeUpgrade[0];
        Raise(ref car.steerHelperLinearVelStrength, ref carCurrentGripLvl, look.carCurrentGripLvl, SteeringUpgrade);
        carCurrentNitroLvl = look.carCurrentNitroLvl;
        car.maxNosSize = nitroUpgradeLimit[carCurrentNitroLvl];
    }

    public void ChangedFrontSuspension(float value) => Change(worn => worn.carFrontSuspension = value);
    public void ChangedRearSuspension(float value) => Change(worn => worn.carRearSuspension = value);
    public void ChangedCamber(float value) => Change(worn => worn.carCamber = value);
    public void ChangedJantSize(float value) => Change(worn => worn.carJantSize = value);
    public void ChangedSpacerFront(float value) => Change(worn => worn.carSpacerFront = value);
    public void ChangedSpacerRear(float value) => Change(worn => worn.carSpacerRear = value);

    public void DefaultFrontSuspension() => ChangedFrontSuspension(Saved.carFrontSuspension);
    public void DefaultRearSuspension() => ChangedRearSuspension(Saved.carRearSuspension);
    public void DefaultCamber() => ChangedCamber(Saved.carCamber);
    public void DefaultJantSize() => ChangedJantSize(Saved.carJantSize);
    public void DefaultSpacerFront() => ChangedSpacerFront(Saved.carSpacerFront);
    public void DefaultSpacerRear() => ChangedSpacerRear(Saved.carSpacerRear);

    CarProperty Saved => parts.currentCarProperty;
    void Change(Action<CarProperty> change) => parts.Change(change);

    public void SpeedometerOnOff(bool spdBool)
    {
        if (curSpeed is { } text) text.Active = spdBool;
    }
}
