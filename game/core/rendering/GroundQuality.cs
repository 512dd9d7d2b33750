using Quarv.Engine;

namespace Quarv;

/// <summary>Gives roads the finish that fits the chosen quality.</summary>
public sealed class LODMaterial : Component
{
    public required IReadOnlyList<Finishes> roads { get; init; }
    public required Finish lowRoadMaterial { get; init; }
    public required Finish mediumRoadMaterial { get; init; }
    public required Finish highRoadMaterial { get; init; }
    public required Finish ultraRoadMaterial { get; init; }

    protected override void OnEnabled()
    {
        MaterialControl();
        LevelLoader.qualityChangedButton += MaterialControl;
    }

    protected override void OnDisabled() => LevelLoader.qualityChangedButton -= MaterialControl;

    public void MaterialControl()
    {
        var finish = Database.Instance.QualityLevel switch { < 1 => lowRoadMaterial, < 4 => mediumRoadMaterial, 4 => highRoadMaterial, _ => ultraRoadMaterial };
        foreach (var road in roads) road.Set(0, finish);
    }
}

/// <summary>Lets the floor of a hall mirror, and grades its colours, as far as the chosen quality goes.</summary>
public sealed class PhysicsOpt : Component
{
    public required MirrorFloor Planar { get; init; }
    public Component? lut { get => field.Live(); init; }

    static int Quality => Database.Instance.QualityLevel;

    protected override void OnEnabled()
    {
        ApplyChosen();
        LevelLoader.QualityChanged += ApplyChosen;
    }

    protected override void OnDisabled() => LevelLoader.QualityChanged -= ApplyChosen;

    void ApplyChosen()
    {
        // The medium step leaves the floor as it is.
        if (Quality != 3) Apply(Quality);
    }

    /// <summary>As the next step of quality would, without choosing it.</summary>
    public void GetGraphicsIncrease() => Apply(Quality switch { < 3 => 0, < 5 => 4, _ => 5 });
    public void GetGraphicsDecrease()
    {
        if (Quality is not (1 or 2)) Apply(Quality < 5 ? 0 : 5);
    }

    void Apply(int quality)
    {
        Planar.Enabled = quality >= 4;
        lut?.Enabled = quality > 4;
    }
}
