using System.Numerics;
using Quarv.Content;
using Quarv.Engine;
using SkiaSharp;

namespace Quarv.Tests;

/// <summary>Whatever a scene promises, its world has enough room for.</summary>
public class SceneRowTests : WorldTest
{
    public static TheoryData<string> Names => [.. MapCatalogue.Scenes.Select(scene => scene.Name)];

    [Theory, MemberData(nameof(Names))]
    public void A_scene_holds_what_its_row_promises(string name)
    {
        var scene = MapCatalogue.Scenes.Single(scene => scene.Name == name);
        var world = Worlds.Of(scene.World);
        List<string> missing = [];
        void Need(string what, int found, int least) { if (found < least) missing.Add($"{found} {what}, not {least}"); }
        var map = new SceneObject("World").Add(new WorldMap(world, scene.Region) { Begins = scene.Shows });

        Need("choices of map", Constants.weatherStringCouple.Values.Count(other => other == name), 1);
        Need("pictures", Assets.Load<Artwork>($"Sprites/Multiplayer/{name}") is null ? 0 : 1, 1);
        Need("spawn points", map.SpawnPoints.Count, 24);
        Need("starts", map.Starts.Count(), 10);
        foreach (string kind in (string[])["Valet", "Dealer"]) Need(kind, map.Places(kind).Count(), 1);
        foreach (int snowman in FindCarController.HiddenIn(scene.Name)) Need("snowmen", map.Place("Snowman", $"{snowman}") is null ? 0 : 1, 1);
        foreach (var feature in Enum.GetValues<MapFeatures>().Where(feature => feature != MapFeatures.None && scene.Features.HasFlag(feature)))
            foreach (var (what, found, least) in Pools(feature, world, name)) Need(what, found, least);
        Assert.True(missing.Count == 0, string.Join('\n', missing));
    }

    /// <summary>The car asks its own list whether it can be asked for a race.</summary>
    [Fact]
    public void Cars_race_where_there_is_a_strip() => Assert.Equal(
        MapCatalogue.Scenes.Where(scene => scene.Features.HasFlag(MapFeatures.Races) && DragStrip.In(Worlds.Of(scene.World)) is not null).Select(scene => scene.Name).Order(),
        MaterialLoader.dragRaceContainScenes.Order());

    /// <summary>Also where its world ends within the picture.</summary>
    [Fact]
    public void The_map_of_a_snowy_track_is_white_to_its_edge()
    {
        using SKBitmap map = new(160, 90);
        using (SKCanvas canvas = new(map)) Assets.Load<Artwork>($"Sprites/Multiplayer/{Constants.OffroadTrack_02}")!.Onto(canvas, map.Width, map.Height);
        Assert.True(map.GetPixel(155, 30).Blue > 130);
    }

    static IEnumerable<(string What, int Found, int Least)> Pools(MapFeatures feature, WorldLayout world, string scene) => feature switch
    {
        MapFeatures.City => [("footpaths", world.Footpaths.Count, 60), ("pickups", world.Pickups.Count, 60), .. ((string[])["CarWash", "ChristmasTree"]).Select(kind => (kind, world.Plan.Anchors.Count(place => place.Kind == kind), 1))],
        MapFeatures.DriverMissions =>
        [
            ("keys", FindKeyPlace.In(world).Count(place => place.Hidden.Count == 4), 5), ("taxis", TaxiPlace.In(world).Count(place => place.Ends.Count == 4), 5),
            ("packages", PackagePlace.In(world).Count(place => place.Yards.Count == 4), 6), ("speed lines", SpeedPlace.In(world).Count, 4), ("pursuits", PursuitPlace.In(world).Count, 3),
            ("pastures", FeedAnimalPlace.In(world).Count(place => place.Animals.Count >= 3), 3), ("rescues", RescueFriendPlace.In(world).Count(place => place.Ends.Count == 4), 3),
        ],
        MapFeatures.Businesses => [.. Enumerable.Range(1, 10).Select(i => $"EarningMoneyShop{i}").Select(id => (id, world.Plan.Anchors.Count(place => place.Kind == "Business" && place.Id == id), 1))],
        MapFeatures.Houses => [.. ((string[])["CharacterHouseID1", "CharacterHouseID2", "CharacterHouseID3", "CharacterHouseID4", "CharacterHouseID5", "BurgerShop", "CaffeeShop"]).Select(id => (id, world.Plan.Anchors.Count(place => place.Kind == "House" && place.Id == id), 1))],
        MapFeatures.Races => [("drag strips", DragStrip.In(world) is null ? 0 : 1, 1), ("race spots", StreetRace.In(world)?.Spots.Count ?? 0, 8), ("race routes", StreetRace.In(world)?.Routes.Count ?? 0, 2), ("quest slots", ChaseQuest.In(world)?.Areas.Sum(area => area.Slots.Count) ?? 0, 18), ("quest areas", QuestArea.In(world).Count, 4)],
        MapFeatures.Drift => [("drift courses", DriftCourse.In(world).Count, 2)],
        MapFeatures.Border => [("borders", world.Plan.Anchors.Count(place => place.Kind == "Border"), 2)],
        MapFeatures.Career => [("kinds of bay", world.ParkingBays.Where(bay => !bay.Taken).GroupBy(bay => bay.Kind).Count(bays => bays.Count() >= 4), 8), ("round trips", world.Plan.Loops.Length, 3), ("speed traps", world.SpeedTraps.Count, 4)],
        MapFeatures.TrafficDriving => [("traffic levels", TrafficDrive.In(world).Count, 6), ("places to wait", world.Plan.Anchors.Count(place => place.Kind == "TrafficDriving"), 1)],
        MapFeatures.ParkingRace => [("halves of the car park", ParkingRace.In(world).Count(half => half.Stops.Count == 12), 2)],
        MapFeatures.RankedRace => [("ranked courses", RankedRace.In(world, scene) is null ? 0 : 1, 1)],
        MapFeatures.Pumpkins => [("pumpkins", world.Pumpkins.Distinct().Count(), 40)],
        MapFeatures.Football => [("football fields", FootballField.In(world).Count(field => field.Cars.Count == 2), 1)],
        MapFeatures.Winter or MapFeatures.Snow => [],
        _ => [($"test for {feature}", 0, 1)],
    };

    [Theory, MemberData(nameof(Worlds.Names), MemberType = typeof(Worlds))]
    public void Who_only_presses_the_pedal_passes_the_next_parked_car(string name)
    {
        const float wide = 1.8f, far = 30;
        var world = Worlds.Of(name);
        Vector3[] parked = [.. world.KerbBays.Where(bay => bay.Taken).Select(bay => bay.Pose.Position)];
        var map = new SceneObject("World").Add(new WorldMap(world));
        Assert.All(map.SpawnPoints.Where(start => !world.ParkingBays.Any(bay => bay.Pose == start.Pose)), start =>
        {
            var ahead = parked.Select(car => Vector3.Transform(car - start.Pose.Position, Quaternion.Conjugate(start.Pose.Rotation)))
                .Where(car => car.Z is > 4 and < far && MathF.Abs(car.Y) < 3);
            Assert.All(ahead, car => Assert.True(MathF.Abs(car.X) > wide, $"{start.Pose.Position}: {car}"));
        });
    }
}
