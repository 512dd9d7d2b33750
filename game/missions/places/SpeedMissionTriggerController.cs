using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A line that has to be crossed at speed. It judges only whoever has taken a run-up.</summary>
public sealed class SpeedMissionTriggerController : Component
{
    /// <summary>The slowest speed that one can be asked for, in km/h.</summary>
    public const int Least = 165;

    /// <summary>Metres that the car must have been away from it.</summary>
    const float distance = 50;

    /// <summary>km/h.</summary>
    public int speed { get; private set; } = 180;

    public bool isTrigger { get; private set; }
    public float finishSpeed { get; private set; }

    /// <summary>All of them. The streets between towers are short.</summary>
    public static int[] In(string scene) => scene switch
    {
        Constants.UrbanCityDay or Constants.UrbanCityNight => [Least, 185, 220, 280, 310],
        Constants.MetroCityMedium => [Least, 185, 220, 280],
        _ => [Least, 185, 220, 280, 315],
    };

    /// <summary>Asks for a speed that the player's car reaches; false when it reaches none.</summary>
    public bool Draw()
    {
        int[] reached = [.. In(Scenes.Active.Name).Where(wanted => wanted <= ThisPlayer.Car?.OwnTopSpeed)];
        if (reached.Length == 0) return false;
        speed = reached[Random.Shared.Next(reached.Length)];
        return true;
    }

    protected override void OnEnabled()
    {
        isTrigger = false;
        DriverMissionSystem.Instance?.destination = Object;
    }

    protected override void OnFrame()
    {
        if (isTrigger || ThisPlayer.Position is { } car && Vector3.Distance(car, Object.Position) < distance) return;
        isTrigger = true;
        Log.Info("Araçla Belli Bir Mesafe Var. Çizgi Aktif Ediliyor...");
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (!isTrigger || !ThisPlayer.Owns(other) || ThisPlayer.Car is not { } car || DriverMissionSystem.Instance is not { } missions) return;
        isTrigger = false;
        finishSpeed = car.speed;
        if (finishSpeed < speed)
        {
            missions.driverMissionUI.WhyFailed = (Phrase)$"You crossed the line at {(int)finishSpeed} km/h, not at {speed}";
            missions.FailedMission();
            return;
        }
        missions.driverMissionUI.finishSpeed = finishSpeed;
        missions.driverMissionUI.CarStop(car);
        missions.CompletedMission();
    }
}
