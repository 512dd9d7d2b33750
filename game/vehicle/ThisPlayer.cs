using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Where in the world the player of this machine is, alone and in a room: in his car.</summary>
public static class ThisPlayer
{
    public static VHC_CarControllerV3? Car => VHC_SceneManager.Instance?.activePlayerVehicle;

    /// <summary>None before his car is there.</summary>
    public static Vector3? Position => Car?.Object.Position;

    /// <summary>Whether a collider is a part of his car. What the car feels with, and what it pulls, is none.</summary>
    public static bool Owns(Collider part) => !part.Trigger && Car is { } car && part.Body == car.Rigid;
}
