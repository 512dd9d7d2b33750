using Quarv.Engine;

namespace Quarv;

/// <summary>The drift courses of a city. Their givers wait while its other missions do.</summary>
public sealed class DriverDriftMissionSystem : SingletonBehaviour<DriverDriftMissionSystem>
{
    public void StartNPC() { }
    public void StopMissionForOldSystem() { }
}
