using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Places by the road in which whoever wants to race stops, and rings that lead through the traffic.</summary>
sealed class StreetRacing : CityPlace
{
    /// <summary>A car is set down so many metres before the middle of its place.</summary>
    const float Before = 2;

    public override ModeType[] Modes => [ModeType.Online];

    public override void Build(SceneObject root, WorldMap map)
    {
        if (!map.Features.HasFlag(MapFeatures.Races) || StreetRace.In(map.Layout) is not { } race) return;
        var home = root.AddChild("Street races");
        home.Active = false;
        var places = home.AddChild("Places");
        home.Add(new RacingSystem
        {
            Places = places,
            raceSpots = [.. race.Spots.Select((spot, i) => AddSpot(places, spot, i))],
            levels = [.. race.Routes.Select(route => AddRoute(home, route))],
        });
        home.Add(new StreetRaceMusic());
        var middle = places.AddChild("Middle");
        middle.LocalPose = race.Spots[race.Spots.Count / 2] with { Position = race.Spots.Aggregate(default(System.Numerics.Vector3), (sum, spot) => sum + spot.Position) / race.Spots.Count };
        MissionMarks.Light(middle, Colours.Gold with { A = 150 }, 18, 60, 40);
        MissionMarks.AddSign(middle, Icons.Flag, Colours.Gold);
        middle.Add(new MapMark(MissionType.streetrace));
        home.Active = true;
    }

    public static RaceSpot AddSpot(SceneObject home, Pose pose, int number)
    {
        var place = home.AddChild($"Place {number + 1}");
        place.LocalPose = pose;
        place.Add(new BoxCollider { Center = new(0, 1, 0), Size = new(2.6f, 3, 5), Trigger = true });
        // Squares lie as high as kerbs.
        place.AddChild("Frame", new(0, RoadSizes.KerbHeight + 0.03f, 0)).Add(new Visible { Shape = LevelShapes.Bay.Value, Finishes = LevelShapes.Light(Colours.Gold), Glass = true, Mirrors = false });
        return place.Add(new RaceSpot(number) { Mark = pose with { Position = pose.Position - Before * pose.Forward } });
    }

    public static RaceCheckpointSystem AddRoute(SceneObject home, IReadOnlyList<Pose> route)
    {
        var rings = home.AddChild("Route");
        return rings.Add(new RaceCheckpointSystem
        {
            raceCheckpoints = [.. route.Select((ring, i) => AddRing(rings, ring, i + 1 == route.Count))],
        });
    }

    /// <summary>Between palms, lamps and lights one looks for it over the cars.</summary>
    static Checkpoint AddRing(SceneObject route, Pose pose, bool isFinish)
    {
        var ring = LevelBlueprint.AddRing(route, pose, isFinish, 0, Colours.Accent);
        var far = ring.Object.AddChild("Far");
        MissionMarks.Light(far, Colours.Accent, 25, 70);
        MissionMarks.AddSign(far, isFinish ? Icons.Flag : Icons.Wheel, Colours.White);
        ring.Object.Add(new Beacon(ring, far));
        return ring;
    }

    /// <summary>Seen over the open ring alone.</summary>
    sealed class Beacon(Checkpoint ring, SceneObject far) : Component
    {
        protected override void OnFrame()
        {
            if (ring.State == CheckpointState.Open != far.Active) far.Active = !far.Active;
        }
    }
}
