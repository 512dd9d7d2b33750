using Quarv.Engine;

namespace Quarv;

public sealed partial class LevelLoader
{
    /// <summary>A stuck car was put onto a road.</summary>
    public static Signal CarRecovered = new();

    /// <summary>A mission that has lent the car a trailer.</summary>
    public DriverMissionSystem? dms { get => field.Live(); set; }

    /// <summary>The trailer was taken off by a recovery, and is put back in steps.</summary>
    public bool dmsContBool { get; set; }

    /// <summary>A mission's trailer is hitched.</summary>
    public bool dmsBool { get; set; }
    public bool romorkBool { get; set; }

    bool hitching;

    /// <summary>Puts the player's car where his activity wants it, or onto the nearest road. False while an errand keeps it, which <see cref="StuckCar"/> can free.</summary>
    public bool Recovery()
    {
        if (ThisPlayer.Recover is { } back)
        {
            back();
            return true;
        }
        if (ThisPlayer.GiveUp is not null)
        {
            Log.Info("Aktif görev var. Kurtarma işlemi devam etmiyor...");
            return false;
        }
        // A trailer that is hitched is put back with the car.
        if (GoToRoad() is { attachedTrailer: null } car && Trailer() is { } trailer && !hitching)
        {
            dmsContBool = true;
            Run(Rehitch(trailer, car, afterRelease: true));
        }
        return true;
    }

    /// <summary>To the side of the nearest road. Who is on foot comes back to his car, which stays if it stands on a road.</summary>
    /// <returns>The car that is put there.</returns>
    public VHC_CarControllerV3? GoToRoad()
    {
        if (activeCar?.Get<VHC_CarControllerV3>() is not { } car) return null;
        if (DriverMovementSystem.instance is { isCharacter: true, isPassenger: false } feet && PlayerSpawner.IsOnRoad(car.Object) && feet.StandBesideCar()) return null;
        Run(RecoveryAsync(car, PlayerSpawner.Roadside(car.Object.WorldPose)));
        return car;
    }

    public async Routine RecoveryAsync(VHC_CarControllerV3 car, Pose point)
    {
        await car.PutAt(point.Position, point.Rotation);
        CarRecovered.Raise();
    }

    TrailerConnect? Trailer() => new[] { activeCar, dms?.Object }.Select(place => place?.Get<TrailerConnect>())
        .FirstOrDefault(hitch => hitch?.trailerObject is not null);

    /// <summary>A mission's trailer has to follow the car that was taken away under it.</summary>
    public void AttackAfterMissionTrailer()
    {
        if (!hitching && dmsContBool && Trailer() is { } trailer && activeCar?.Get<VHC_CarControllerV3>() is { } car)
            Run(Rehitch(trailer, car, afterRelease: false));
    }

    /// <summary>Car and trailer cannot jump as one: it is let go, stands behind the car again, and is hitched when both have come to rest.</summary>
    async Routine Rehitch(TrailerConnect hitch, VHC_CarControllerV3 car, bool afterRelease)
    {
        if (hitch.Body is not { } trailer || hitch.Coupling is not { } joint) return;
        hitching = true;
        if (!afterRelease) await Wait.Seconds(1);
        joint.Enabled = false;
        trailer.Kinematic = true;
        await Wait.Seconds(afterRelease ? 1.8f : 0.8f);
        car.Rigid.Kinematic = true;
        hitch.RecoveryTrailer();
        await Wait.Seconds(0.4f);
        joint.Enabled = true;
        // One that was left somewhere would be tied to the ground.
        if (joint.Other is null) hitch.trailerObject?.Get<VHC_TruckTrailer>()?.AttachTrailer(car);
        trailer.Kinematic = false;
        await Wait.Seconds(0.4f);
        car.Rigid.Kinematic = false;
        hitching = false;
    }
}
