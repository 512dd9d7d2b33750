using Quarv.Engine;

namespace Quarv;

/// <summary>Sets how many cars drive round the player in a level, and how far off: whoever is fast sees them from afar.</summary>
public sealed class TrafficLimit : Component
{
    const float Fast = 80, NearOffset = 30, NearDistance = 120;

    /// <summary>Metres at which cars come and go while the player is fast.</summary>
    public int Offset = 60, MaxDistance = 200;

    TrafficSpawner? spawner { get => field.Live(); set; }

    protected override void OnStarted()
    {
        spawner = Scenes.Find<TrafficSpawner>();
        spawner?.totalCars = Database.Instance.QualityLevel switch { 0 => 5, 2 or 4 => 8, 5 => 12, _ => spawner.totalCars };
    }

    protected override void OnFrame()
    {
        if (spawner is not { } traffic || ThisPlayer.Car is not { } car) return;
        (traffic.offset, traffic.maxDistance) = car.speed > Fast ? (Offset, MaxDistance) : (NearOffset, NearDistance);
    }
}
