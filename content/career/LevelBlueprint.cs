using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Builds a level as it stands in the city: start, stops or rings, parked cars, and a rival.</summary>
static class LevelBlueprint
{
    const float Near = 30, RingHigh = 1.9f;

    /// <summary>Metres of a car that still fits between two parked ones.</summary>
    const double Longest = 7;

    static bool IsLong => CarList.All.Any(car => car.Id == Database.Instance.CurrentCar && car.Length > Longest);

    public static void Fill()
    {
        foreach (var level in OceanLevels.All()) Assets.Add(OpenLevel.Blueprints + level.Id, place => Build(place, level.Id));
    }

    static void Build(SceneObject root, string id)
    {
        if (WorldMap.Instance?.Layout.Level(id, IsLong) is not { } places) return;
        var (level, look) = (places.Level, SeriesLook.Of(id));
        var start = Child(root, "StartPoint", places.Start);
        var runner = new StartPointScript { life = level.Lives, isFreeMap = level.Flags.HasFlag(LevelFlags.Endless),
            IsJudged = level.Flags.HasFlag(LevelFlags.Judged), noTraffic = level.Flags.HasFlag(LevelFlags.NoTraffic),
            busStops = [.. places.Stops.Select(stop => AddStop(root, stop, look))] };
        if (places.Rings.Count > 0) AddRings(root, runner, places, look);
        else runner.time = places.Time;
        foreach (var (i, car) in places.ParkedCars.Index()) ParkedCar.Build(Child(root, "ParkedCar", car), id.Sum(letter => letter) + i);
        if (level.Rival > 0) runner.race = root.Add(AddRival(root, runner, places));
        start.Add(runner);
    }

    static SceneObject Child(SceneObject root, string name, Pose pose)
    {
        var place = root.AddChild(name);
        place.LocalPose = pose;
        return place;
    }

    static void AddRings(SceneObject root, StartPointScript runner, LevelPlaces places, SeriesLook look)
    {
        var controller = root.Add(new CheckpointController { startPointScript = runner, LevelTime = places.Time });
        controller.Checkpoints = [.. places.Rings.Select((ring, i) => AddRing(root, ring, i + 1 == places.Rings.Count, places.TimeGain, look.Colour))];
        runner.CController = controller;
    }

    public static Checkpoint AddRing(SceneObject root, Pose pose, bool isFinish, float gain, Color colour)
    {
        var place = Child(root, isFinish ? "Finish" : "Ring", pose);
        place.Layer = Layers.Number("Ignore Raycast");
        place.Add(new BoxCollider { Center = new(0, 2, 0), Size = new(10.5f, 5, Checkpoint.Depth), Trigger = true });
        var finishes = LevelShapes.Light(colour);
        var hoop = place.AddChild("Hoop", new(0, isFinish ? 0 : RingHigh, 0));
        if (isFinish) hoop.Add(new Visible { Shape = LevelShapes.Finish.Value, Finishes = finishes, Shadow = LevelShapes.Finish.Value });
        hoop.Add(Glass(isFinish ? LevelShapes.FinishFilm.Value : LevelShapes.Ring.Value, finishes));
        var strokes = hoop.AddChild("Strokes");
        if (!isFinish) strokes.Add(Glass(LevelShapes.Strokes.Value, finishes));
        var ring = place.Add(new Checkpoint { TimeGain = gain });
        place.Add(new RingView(ring, finishes, colour, AddBeam(place, finishes), strokes));
        return ring;
    }

    static BusStopScript AddStop(SceneObject root, LevelStop stop, SeriesLook look)
    {
        var place = Child(root, "Stop " + stop.Kind, stop.Car);
        return place.Add(new BusStopScript { area = AddBay(place, stop, new BusStopAreaScript(), look.Colour) });
    }

    /// <summary>A bay of light with a beam over it, which takes the player's car in.</summary>
    public static T AddBay<T>(SceneObject place, LevelStop stop, T area, Color colour) where T : StopArea
    {
        (area.tolarance, area.angleDifferenceTolarance, area.maxSpeed) = (stop.Tolerance, stop.Angle, stop.MaxSpeed);
        var ground = place.AddChild("Area");
        ground.WorldPose = stop.Area;
        ground.Layer = Layers.Number("Ignore Raycast");
        ground.Add(new BoxCollider { Center = new(0, 0.7f, 0), Size = new(2.6f, 1, 1.2f), Trigger = true });
        var finishes = LevelShapes.Light(colour);
        ground.AddChild("BusStopMarker", new(0, 2.1f, 0)).Add(Glass(LevelShapes.Pointer.Value, finishes));
        AddBeam(place, finishes);
        place.Add(Glass(LevelShapes.Bay.Value, finishes));
        place.Add(new BayView(area, finishes, colour));
        return ground.Add(area);
    }

    /// <summary>Whoever stands before it doesn't need it any more.</summary>
    static SceneObject AddBeam(SceneObject place, Finishes finishes)
    {
        var beam = place.AddChild("Beam");
        beam.Add(Glass(LevelShapes.Beam.Value, finishes)).From = Near;
        return beam;
    }

    static Visible Glass(Shape shape, Finishes finishes) => new() { Shape = shape, Finishes = finishes, Glass = true, Mirrors = false };

    static RacingManager AddRival(SceneObject root, StartPointScript runner, LevelPlaces places)
    {
        CourseDriver driver = new(places.Course) { limitSpeed = true, maximumSpeed = places.Level.Rival };
        Assets.Load<Template>("racingdemo")!.Create(root, car =>
        {
            car.LocalPose = places.RivalStart with { Position = places.RivalStart.Position + Vector3.UnitY * VHC_CarControllerV3.RootHeight };
            car.Add(driver);
        });
        return new() { startPointScript = runner, aiCarController = driver, xpReward = places.Level.Reward };
    }
}
