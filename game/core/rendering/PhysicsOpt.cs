using Quarv.Engine;

namespace Quarv;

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
