using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Where in the world the player of this machine is, alone and in a room: in his car, on foot, or in the car of another.</summary>
public static class ThisPlayer
{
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
}
