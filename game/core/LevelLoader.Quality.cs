using Quarv.Engine;

namespace Quarv;

public sealed partial class LevelLoader
{
    /// The player chose another quality while he played.
    public static Signal qualityChangedButton = new();

    /// After every quality that was applied.
    public static Signal QualityChanged = new();

    public SceneObject? IlkLutPanel { get => field.Live(); set; }

    /// Switches the grading of colours.
    public void LutDurum(bool on) { }
}
