using Quarv.Engine;

namespace Quarv;

/// <summary>Fits the hall of all cars to the quality of the picture: what moves outside, and how the floor shines.</summary>
public sealed class GarageAllCarsManager : Component
{
    const int Highest = 5;

    /// <summary>Only where the machine has time for it.</summary>
    public SceneObject? videoObject { get => field.Live(); init; }

    public required Finishes allCarsPlane { get; init; }
    public required Finish low { get; init; }
    public required Finish normal { get; init; }
    public required Finish high { get; init; }

    protected override void OnCreated()
    {
        Quality();
        LevelLoader.QualityChanged += Quality;
    }

    protected override void OnDestroyed() => LevelLoader.QualityChanged -= Quality;

    public void Quality()
    {
        int quality = Database.Instance.QualityLevel;
        videoObject?.Active = quality >= 1;
        allCarsPlane.Set(0, quality switch { >= 1 and < Highest => normal, Highest => high, _ => low });
    }
}
