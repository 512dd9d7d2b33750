using Quarv.Engine;

namespace Quarv;

/// <summary>Ground on which something happens when the player's own car stops there, however fast it came in.</summary>
public abstract class MissionZone : Component
{
    /// <summary>km/h up to which a car stands.</summary>
    const float Standing = 1;

    /// <summary>The player walks into one that waits for his car.</summary>
    public static Signal CameOnFoot = new();

    protected virtual bool NeedsCar => true;

    protected override void OnTriggerEntered(Collider other)
    {
        if (NeedsCar && ThisPlayer.IsOut && ThisPlayer.Reaches(other)) CameOnFoot.Raise();
    }

    protected override void OnTriggerStayed(Collider other)
    {
        if (ThisPlayer.Owns(other) && ThisPlayer.Car is { speed: <= Standing }) OnStopped();
    }

    protected abstract void OnStopped();
}

/// <summary>The ring in which one takes a mission. It closes when it has offered it, and waits for whoever is busy.</summary>
public class DriverMissionStartController : MissionZone
{
    protected override void OnStopped()
    {
        if (Object.GetAbove<DriverMission>() is not { } mission) return;
        if (DriverMissionSystem.Instance?.DriverMissionSelected(mission) == true) Object.Active = false;
    }
}

/// <summary>Where a mission ends.</summary>
public class DriverMissionCompletedController : MissionZone
{
    protected override void OnStopped()
    {
        // Its reset shows the ring again for the next time, so it closes first.
        Object.Active = false;
        DriverMissionSystem.Instance?.CompletedMission();
    }
}
