using Quarv.Engine;

namespace Quarv;

/// <summary>Draws one of the places that a mission may lead to, and shows only that.</summary>
public sealed class DriverFindMissionRandomEndPoint : Component
{
    public required DriverMission mission { get; init; }

    /// <summary>The way is only told when the trailer hangs.</summary>
    public bool isTrailerMission { get; init; }

    protected override void OnEnabled()
    {
        if (!isTrailerMission) Draw();
    }

    protected override void OnDisabled() => Show(null);

    public void Draw()
    {
        if (mission.place is not { Targets.Count: > 0 and var count } place || DriverMissionSystem.Instance is not { } missions) return;
        int drawn = Random.Shared.Next(Math.Min(count, mission.targets.Count));
        Show(mission.targets[drawn]);
        mission.Drawn.Raise(drawn);
        if (place is TaxiPlace taxi) missions.missionDistanceState = taxi.Ends[drawn].Class;
        // One is led to the quarter of a key, not to the key.
        if (place is not FindKeyPlace) missions.destination = mission.targets[drawn];
    }

    void Show(SceneObject? chosen)
    {
        foreach (var target in mission.targets) target.Active = target == chosen;
    }
}
