using System.Numerics;
using Quarv.Engine;

namespace Quarv;

public enum DriverMissionType { None, FindKey, Taxi, Package, Speed, Pursuit, FeedAnimal, RescueFriend }

/// <summary>What a mission is, and the objects that show it.</summary>
/// <param name="missionId">Decides what it pays.</param>
public sealed record DriverMissionInfo(int missionId, DriverMissionType driverMissionType)
{
    /// <summary>Its number within its kind.</summary>
    public int driverMissionIndex { get; init; }

    /// <summary>Who waits at the start.</summary>
    public SceneObject? npcObject { get => field.Live(); init; }

    /// <summary>Its first child is the zone in which one takes the mission.</summary>
    public required SceneObject startObject { get; init; }

    /// <summary>Shown before the last object, by kinds that have a task on the way.</summary>
    public SceneObject? endObject { get => field.Live(); init; }

    public required SceneObject completedObject { get; init; }
}

/// <summary>What a mission tells the player: when it is offered, at each step, and at its end.</summary>
public sealed record MissionTexts(Phrase Title, Phrase Offer, Phrase Done, params Phrase[] Steps);

/// <summary>An errand that waits somewhere in the city. It stands at the world's origin, and its objects below it where they are needed.</summary>
public sealed class DriverMission : Component
{
    public required DriverMissionInfo missionInfo { get; init; }

    /// <summary>What moves to the targets of a place, in their order.</summary>
    public IReadOnlyList<SceneObject> targets { get; init; } = [];

    public MissionTexts texts = new("", "", "");

    /// <summary>Makes it ready for the player's car; false when it is nothing for that.</summary>
    public Func<bool>? Suits { get; init; }

    /// <summary>Where the last placement has put it.</summary>
    public MissionPlace? place { get; private set; }

    /// <summary>It stands at another place; whoever belongs to it may change as well.</summary>
    public Signal Placed = new();

    /// <summary>This one of its targets is where it leads.</summary>
    public Signal<int> Drawn = new();

    /// <summary>Metres within which one sees who waits, and the part of a way after which one is held to be coming.</summary>
    const float InSight = 150, Begun = 0.3f;

    float farthest;

    /// <summary>The player sees it, has chosen it on the map, or has come a good way towards it since it is offered.</summary>
    public bool IsSought => Object.Active && (MapMark.Chosen?.Object == missionInfo.startObject
        || Away < MathF.Max(InSight, farthest * (1 - Begun)));

    float Away => Vector3.Distance(ThisPlayer.Position ?? default, missionInfo.startObject.Position);

    protected override void OnFrame() => farthest = MathF.Max(farthest, Away);

    public void Place(MissionPlace chosen)
    {
        place = chosen;
        missionInfo.startObject.WorldPose = missionInfo.completedObject.WorldPose = chosen.Start;
        if (chosen.Person is { } there) missionInfo.npcObject?.WorldPose = there;
        if (chosen.Targets.Count > 0) missionInfo.endObject?.WorldPose = chosen.Targets[0];
        foreach (var (target, pose) in targets.Zip(chosen.Targets)) target.WorldPose = pose;
        Placed.Raise();
    }

    public void Offer()
    {
        farthest = 0;
        missionInfo.startObject.Children[0].Active = missionInfo.startObject.Active = true;
        Object.Active = true;
    }

    /// <summary>The player has accepted.</summary>
    public void Begin()
    {
        missionInfo.startObject.Active = false;
        // A passenger has got in.
        if (missionInfo.driverMissionType == DriverMissionType.Taxi) missionInfo.npcObject?.Active = false;
        missionInfo.endObject?.Active = true;
        missionInfo.completedObject.Active = missionInfo.endObject is null;
    }

    /// <summary>Hides it, ready for the next offer.</summary>
    public void Reset()
    {
        Object.Active = missionInfo.startObject.Active = missionInfo.completedObject.Active = false;
        missionInfo.endObject?.Active = false;
        missionInfo.npcObject?.Active = true;
    }
}

/// <summary>The missions of one kind, and the places among which they choose.</summary>
public sealed record MissionPool(IReadOnlyList<DriverMission> Missions, IReadOnlyList<MissionPlace> Places);
