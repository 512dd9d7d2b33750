using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>A lost key. It shows itself to whoever has been near it for a while; then one only has to touch it, by car or on foot.</summary>
public sealed class DriverFindMissionEndController : Component
{
    const float Near = 100, Patience = 5;

    public required DriverMission mission { get; init; }

    /// <summary>What is seen and heard of it, and what the car touches.</summary>
    public required SceneObject key { get; init; }

    /// <summary>Seconds near it, over all visits.</summary>
    public float timer { get; private set; }

    public bool isObjectFind => key.Active;

    protected override void OnCreated() => mission.Placed += Hide;
    protected override void OnEnabled() => key.Active = false;

    /// <summary>At another place nobody has looked yet.</summary>
    void Hide() => timer = 0;

    protected override void OnFrame()
    {
        if (isObjectFind || ThisPlayer.Position is not { } car || Vector3.Distance(car, Object.Position) >= Near) return;
        timer += Clock.Delta;
        if (timer > Patience) key.Active = true;
    }

    /// <summary>It may have shown itself where he stands.</summary>
    protected override void OnTriggerStayed(Collider other)
    {
        if (isObjectFind && Object.Shown && ThisPlayer.Reaches(other)) CompleteDriverFindMission();
    }

    /// <summary>It goes back to whoever misses it.</summary>
    void CompleteDriverFindMission()
    {
        if (DriverMissionSystem.Instance is not { } missions) return;
        var (start, end) = (mission.missionInfo.completedObject, mission.missionInfo.endObject);
        missions.driverMissionUI.ChangeMissionInfo(2);
        start.Active = true;
        missions.destination = start;
        end?.Active = false;
    }
}

/// <summary>The quarter in which a key was lost: whoever arrives there is told to look about.</summary>
public sealed class SearchArea : Component
{
    const float Near = 250;

    bool reached;

    protected override void OnEnabled() => reached = false;

    protected override void OnFrame()
    {
        if (reached || ThisPlayer.Position is not { } car || Vector3.Distance(car, Object.Position) >= Near) return;
        reached = true;
        DriverMissionSystem.Instance?.driverMissionUI.ChangeMissionInfo(1);
    }
}
