using Quarv.Engine;

namespace Quarv;

/// <summary>Brings the player's car to the football pitch, on one side of the ball or the other.</summary>
public sealed class FootballCarsHelper : SingletonBehaviour<FootballCarsHelper>
{
    public required Pose pointS1 { get; init; }
    public required Pose pointS2 { get; init; }

    public static SceneObject? activeCar => ThisPlayer.Car?.Object;

    public void SendToStadium_1() => SendCarToStadium(pointS1);
    public void SendToStadium_2() => SendCarToStadium(pointS2);

    /// <summary>Only the new town has a pitch that one may be brought to. Whoever is on foot comes along, but nobody who sits in another's car.</summary>
    void SendCarToStadium(Pose point)
    {
        if (Scenes.Active.Name != Constants.NewCity2 || DriverMovementSystem.instance is { isPassenger: true }) return;
        if (ThisPlayer.Car is not { } car || ThisPlayer.GiveUp is not null || ThisPlayer.Recover is not null) return;
        car.Rigid.Frozen = Axes.None;
        if (LevelLoader.Instance is { } level) level.Run(level.RecoveryAsync(car, PlayerSpawner.OnWheels(point)));
    }
}
