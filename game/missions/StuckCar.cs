using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>Whose car can't get away from where it stands during an errand is put onto the road beside it, with what it pulls, and goes on.</summary>
public sealed class StuckCar : Component
{
    /// <summary>Seconds of gas, and metres within which they were in vain.</summary>
    const float Patience = 10, Moves = 4;

    const float Pressed = 0.5f, Beside = 12;

    /// <summary>It stands on a road again.</summary>
    public static Signal Freed = new();

    Vector3 stood;
    float pushed;

    static VHC_CarControllerV3? Car => !ThisPlayer.IsOut && DriverMissionSystem.Instance is { missionActive: true }
        && ThisPlayer.Car is { Held: false, resetting: false, handbrakeInput: < Pressed, Rigid: { Kinematic: false, Frozen: Axes.None } } car ? car : null;

    protected override void OnFrame()
    {
        if (Car is not { } car) return;
        if (Vector3.Distance(car.Object.Position, stood) > Moves) (stood, pushed) = (car.Object.Position, 0);
        if (car._gasInput >= Pressed) pushed += Clock.Delta;
        if (pushed >= Patience && WorldMap.Instance is not null) Free();
    }

    /// <summary>At once, because the player asks for it.</summary>
    public void Free()
    {
        pushed = 0;
        LevelLoader.Instance?.GoToRoad();
        Freed.Raise();
    }
}
