using Quarv.Engine;

namespace Quarv;

/// <summary>The ring of whoever bets that one can't drift. It asks once each time the player comes.</summary>
public sealed class DriverDriftStartController : MissionZone
{
    public required Func<DriverDriftMissionInfo> mission { get; init; }

    bool isTrigger = true;

    protected override void OnCreated() => DriverDriftMissionSystem.Instance?.driftMissionReset += ResetNPC;

    public void ResetNPC() => isTrigger = true;

    protected override void OnStopped()
    {
        if (!isTrigger || !ThisPlayer.IsFree) return;
        isTrigger = false;
        DriverDriftMissionSystem.Instance?.DriftMissionConfirmPanel(mission());
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (ThisPlayer.Owns(other)) isTrigger = true;
    }
}

public sealed class DriverDriftMissionFinishController : Component
{
    protected override void OnTriggerEntered(Collider other)
    {
        if (ThisPlayer.Owns(other)) DriverDriftMissionSystem.Instance?.DriverMissionFinish();
    }
}

/// <summary>On the car while it runs: whatever is hit ends the slide. The road itself and kerbs are no crash.</summary>
public sealed class CarDriftMission : Component
{
    const float Felt = 1.5f;

    protected override void OnContactBegan(Contact contact)
    {
        if (contact.Other.Object.Layer != GameLayers.Road && contact.Speed > Felt) DriverDriftMissionSystem.Instance?.CarCrash();
    }
}
