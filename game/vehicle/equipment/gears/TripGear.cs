using Quarv.Engine;

namespace Quarv;

/// The switch between automatic and manual gears; each has a lever of its own.
public sealed class TripGear : Component
{
    const float InDrive = 0.1f;

    /// Where the automatic lever stands: 0 is drive.
    public required Func<float> otoGearScroll { get; init; }

    public bool IsManual { get; private set; }

    protected override void OnCreated() => VHC_Settings.Instance.useAutomaticGear = true;
    protected override void OnStarted() => LevelLoader.Instance?.tG = this;

    public void toMan()
    {
        if (IsManual || otoGearScroll() > InDrive) return;
        (IsManual, VHC_Settings.Instance.useAutomaticGear) = (true, false);
    }

    public void toOto()
    {
        if (IsManual) (IsManual, VHC_Settings.Instance.useAutomaticGear) = (false, true);
    }
}
