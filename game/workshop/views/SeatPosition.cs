using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Something that the player places for himself in the seat of each car, by three numbers. It moves at once, and stays when it is kept.
/// </summary>
public abstract class SeatPosition
{
    CarBodyController? car { get => field.Live(); set; }

    /// <summary>Only from the seat, and only without a figure in it.</summary>
    public static bool ButtonCont() =>
        (VHC_Camera.IsSeatAlone || Database.Instance.CurrentCamera == 2) && !Database.Instance.UseDriver && ThisPlayer.Car is not null;

    /// <summary>As the car was built, as it is now, and how far it may go.</summary>
    protected Vector3 Built { get; private set; }
    public Vector3 Now { get; private set; }
    public (Vector3 From, Vector3 To) Range { get; private set; }

    /// <summary>Takes over how the player's car is set.</summary>
    public void GetValues()
    {
        if (ThisPlayer.Car?.Object.Get<CarBodyController>() is not { } driven) return;
        (car, Built) = (driven, BuiltIn(driven));
        (Now, Range) = (Told(driven), Reach(driven, Built));
    }

    public void Move(Vector3 to)
    {
        if (car is not { } moved) return;
        (moved.OnUpdateCam, Now) = (true, to);
        Place(moved, to);
    }

    /// <summary>Goes back to what was kept last.</summary>
    public void CloseHoodConfig()
    {
        if (car is not { } moved) return;
        moved.OnUpdateCam = false;
        moved.ChangedDriver();
    }

    public void SaveHoodConfig()
    {
        car?.Object.Get<CarCustomization>()?.Keep(record => Write(record, Now));
        CloseHoodConfig();
    }

    /// <summary>As the car was built.</summary>
    public void ResetHoodConfig()
    {
        Now = Built;
        SaveHoodConfig();
    }

    protected abstract Vector3 BuiltIn(CarBodyController car);
    protected abstract Vector3 Told(CarBodyController car);
    protected abstract (Vector3, Vector3) Reach(CarBodyController car, Vector3 built);
    protected abstract void Place(CarBodyController car, Vector3 to);
    protected abstract void Write(CarProperty record, Vector3 kept);
}

/// <summary>The driver's eye: to the side, up, and forward.</summary>
public sealed class HoodPositionController : SeatPosition
{
    protected override Vector3 BuiltIn(CarBodyController car) => car.RealBaseHood;
    protected override Vector3 Told(CarBodyController car) => car.hoodCam?.LocalPosition ?? car.BaseHood;

    protected override (Vector3, Vector3) Reach(CarBodyController car, Vector3 built) =>
        (new(built.X - 0.06f, car.yMin, car.zMax), new(built.X + 0.09f, car.yMax, car.zMin));

    protected override void Place(CarBodyController car, Vector3 to) => car.hoodCam?.LocalPosition = to;

    protected override void Write(CarProperty record, Vector3 kept) =>
        (record.carHoodXeight, record.carHoodHeight, record.carHoodWeight) = (kept.X, kept.Y, kept.Z);
}

/// <summary>The steering wheel: its tilt in degrees, up, and forward.</summary>
public sealed class SwheelPositionController : SeatPosition
{
    /// <summary>Some cars are steered by a bar, and one by nothing.</summary>
    public static bool HasWheel => ThisPlayer.Car?.Object.Get<CarBodyController>()?.m_SwheelHIGH?.Get<Visible>() is not null;

    protected override Vector3 BuiltIn(CarBodyController car) => car.BaseSWPos with { X = Degrees(car.BaseSWRot.X) };

    protected override Vector3 Told(CarBodyController car)
    {
        if (car.m_SwheelHIGH is not { } wheel) return Built;
        // The wheel itself may be turned for a bend.
        float tilt = car.Object.Get<CarCustomization>()?.currentCarProperty.carSWHeight is { } set and > -99 ? set : car.BaseSWRot.X;
        return wheel.LocalPosition with { X = Degrees(tilt) };
    }

    protected override (Vector3, Vector3) Reach(CarBodyController car, Vector3 built)
    {
        var (low, high) = car.ReverSW switch { 1 => (-9, 4), 2 => (-1, 2), _ => (-4, 9) };
        // Cars were built in different measures.
        var (up, from, to) = car.SwScale switch
        {
            0 => (7, -20, 0), 1 => (0.5f, -0.2f, 0), 2 => (0.5f, built.Z - 0.06f, built.Z), 3 => (0.5f, built.Z - 1.2f, built.Z),
            5 => (7, built.Z - 0.2f, built.Z), _ => (0.02f, built.Z - 0.04f, built.Z),
        };
        return (new(built.X + low, built.Y - up, from), new(built.X + high, built.Y + up, to));
    }

    protected override void Place(CarBodyController car, Vector3 to)
    {
        if (car.m_SwheelHIGH is not { } wheel) return;
        wheel.LocalPosition = to with { X = wheel.LocalPosition.X };
        wheel.LocalRotation = Euler.ToRotation(car.BaseSWRot with { X = to.X });
    }

    protected override void Write(CarProperty record, Vector3 kept) =>
        (record.carSWHeight, record.carSWJeight, record.carSWWeight) = (kept.X, kept.Y, kept.Z);

    /// <summary>Angles are read back as 0 to 360; one leans a little to either side.</summary>
    static float Degrees(float angle) => angle > 180 ? angle - 360 : angle;
}
