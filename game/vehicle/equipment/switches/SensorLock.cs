using Quarv.Engine;

namespace Quarv;

/// <summary>The switch of the parking sensor.</summary>
public sealed class SensorLock : Component
{
    public bool IsOn { get; private set; }

    protected override void OnStarted() => Up();

    public void Switch()
    {
        Database.Instance.Sensor = !Database.Instance.Sensor;
        Up();
    }

    public void Up() => IsOn = Database.Instance.Sensor;
}
