using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The errands that wait in a city, and whoever needs them.</summary>
sealed class DriverMissions : CityPlace
{
    /// <summary>In the order in which they choose their places.</summary>
    public static readonly MissionKind[] Kinds =
    [
        new FindKeyMission(),
        new PackageMission(),
        new TaxiMission(),
        new FeedAnimalMission(),
        new SpeedMission(),
        new PursuitMission(),
        new RescueFriendMission(),
    ];

    static (WorldLayout World, IReadOnlyList<MissionPlace>[] Places)? known;

    public override ModeType[] Modes => FreeRides;

    public override void Prepare(WorldLayout world)
    {
        if (DriverMissionSystem.Wanted) _ = PlacesIn(world);
    }

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!DriverMissionSystem.Wanted || !map.Features.HasFlag(MapFeatures.DriverMissions)) return;
        var home = root.AddChild("Missions");
        home.Active = false;
        var places = PlacesIn(map.Layout);
        home.Add(new DriverMissionSystem { pools = [.. Kinds.Zip(places, (kind, own) => kind.Make(home, own))] });
        home.Add(new TrailerConnect());
        home.Add(new DriverMissionAIController());
        home.Add(new ChaseMusic());
        home.Active = true;
    }

    /// <summary>They are searched once for each world.</summary>
    static IReadOnlyList<MissionPlace>[] PlacesIn(WorldLayout world)
    {
        if (known is not { } before || before.World != world) known = before = (world, [.. Kinds.Select(kind => kind.PlacesIn(world))]);
        return before.Places;
    }
}
