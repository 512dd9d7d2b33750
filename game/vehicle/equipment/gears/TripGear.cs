using Quarv.Engine;

namespace Quarv;

/// <summary>The switch between automatic and manual gears; each has a lever of its own.</summary>
public sealed class TripGear : Component
{
    const float InDrive = 0.1f;

    /// <summary>Where the automatic lever stands: 0 is drive.</summary>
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
        if (!IsManual) return;
        (IsManual, VHC_Settings.Instance.useAutomaticGear) = (false, true);
        // The other lever stands in drive.
        if (ThisPlayer.Car is { direction: < 0 } car) car.ChangingGearControl(0);
    }
}
