using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Where in the world the player of this machine is, alone and in a room: in his car, on foot, or in the car of another.</summary>
public static class ThisPlayer
{
    static readonly List<Activity> activities = [];

    /// <summary>Whether he does nothing but drive or walk: only then he is asked for an errand or a race.</summary>
    public static bool IsFree => Doing(static _ => true) is null;

    public static bool IsMeasured => Doing(static what => what.IsMeasured) is not null;
    public static bool IsHeldInCar => Doing(static what => what.HoldsDriver) is not null;
    public static bool MayBeHunted => Doing(static what => what.KeepsPoliceAway) is null;

    /// <summary>What his activity wants him to reach.</summary>
    public static SceneObject? Goal => Doing(static what => what.Goal?.Invoke() is not null)?.Goal!();

    public static Action? Recover => Doing(static what => what.Recover is not null)?.Recover;
    public static Action? GiveUp => Doing(static what => what.GiveUp is not null)?.GiveUp;
    public static Action? GiveUpWithCar => Doing(static what => what.GiveUpWithCar is not null)?.GiveUpWithCar;

    /// <summary>In place of what the same owner has begun before.</summary>
    public static void Begin(Activity what)
    {
        End(what.Owner);
        activities.Add(what);
    }

    public static void End(Component owner) => activities.RemoveAll(what => what.Owner == owner);

    /// <summary>The last one counts first.</summary>
    static Activity? Doing(Predicate<Activity> asked)
    {
        activities.RemoveAll(static what => what.Owner.Live() is null);
        return activities.FindLast(asked);
    }

    /// <summary>His own, also while it is parked.</summary>
    public static VHC_CarControllerV3? Car => VHC_SceneManager.Instance?.activePlayerVehicle;

    /// <summary>Whether he has left it.</summary>
    public static bool IsOut => DriverMovementSystem.instance is { isCharacter: true };

    /// <summary>What carries him: his car, his feet, or another's car. None before his car is there.</summary>
    public static SceneObject? Place => DriverMovementSystem.instance is { isCharacter: true } feet
        ? (feet.isPassenger ? feet.followOtherCar : null) ?? feet.character ?? Car?.Object : Car?.Object;

    /// <summary>While he is in a house, the street before its door.</summary>
    public static Vector3? Position => CharacterHouseSystem.Instance?.Door ?? Place?.Position;

    /// <summary>Whether a collider is a part of the car that he drives. What the car feels with, and what it pulls, is none.</summary>
    public static bool Owns(Collider part) => !part.Trigger && !IsOut && Car is { } car && part.Body == car.Rigid;

    /// <summary>Whether it is a part of his car, or he himself on foot.</summary>
    public static bool Reaches(Collider part) => Owns(part) || IsOut && DriverMovementSystem.instance?.Walker is { } feet && part.Body == feet.Rigid;
}
