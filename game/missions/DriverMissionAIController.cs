using Quarv.Engine;

namespace Quarv;

/// <summary>Drives the car that the player has to catch.</summary>
public sealed class DriverMissionAIController : SingletonBehaviour<DriverMissionAIController>
{
    public void MissionClosed() { }
}
