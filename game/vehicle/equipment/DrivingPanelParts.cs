using Quarv.Engine;

namespace Quarv;

/// The nitro button and its bar.
public sealed class NosController : Component
{
    public void OnNosValueDecreased(float nosAmount) { }
    public void DisableNos() { }
}

/// The button that holds the speed.
public sealed class CruiseController : Component
{
    public void ReflectUI() { }
}

/// The switch between automatic and manual gears.
public sealed class TripGear : Component
{
    public void toOto() => VHC_Settings.Instance.useAutomaticGear = true;
}
