using System.Collections.Concurrent;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Makes scenes from plans. The scenes of one world, by day and by night, share what was made.</summary>
static class MapMaker
{
    static readonly ConcurrentDictionary<string, WorldWork> worlds = [];

    public static void Define(MapScene row) =>
        GameScenes.Map(new() { SceneName = row.Name, DisplayName = row.Title, IsNamed = true, Description = row.Description, Hour = row.Hour }, scene =>
    {
        var (made, streets) = Get(row.World, row.Plan).Made;
        WorldPicture.Look = row.Shown;
        var root = scene.Add("World");
        PropSquares squares = new(made.Scenery.Copies);
        var map = root.Add(new WorldMap(made.Layout, row.Region) { Begins = row.Shows, Features = row.Features, Rain = row.RainShown, Traffic = row.Traffic, Things = squares });
        root.Add(new MapManager(isSnowy => CityChart.Begin(made, row.Shown, isSnowy)));
        root.Add(new Scenery(made.Scenery));
        var solid = root.AddChild("Solid").Add(new SolidWorld());
        foreach (var (pieces, kind) in made.Grounds.Result)
            foreach (var piece in pieces) solid.Add(Middle(piece.Middle), place => AddGround(place, piece, kind));
        foreach (var low in made.Open.Result.Squares(SolidWorld.Side))
            solid.Add(low + new Vector2(SolidWorld.Side / 2), place =>
            {
                foreach (var (mesh, kind) in made.Open.Result.Hard(low, SolidWorld.Side)) AddGround(place, mesh, kind);
            });
        foreach (var house in made.Solids.Result) solid.Add(house.Outline[0], place => AddWalls(place, house));
        solid.Harden(Middle(map.Starts.FirstOrDefault(Pose.Identity).Position));
        PlaceCatalogue.Build(root, map);
        root.Add(new ClearSight(made.Scenery.Copies, squares));
        root.Add(new SolidProps(made.Scenery.Copies, squares));
        root.Add(new FootShades(made.Scenery.Copies, squares));
        root.Add(new StandingCars(made.Scenery.Copies, squares));
        var signals = root.Add(new TrafficSignals(made.Layout, made.Scenery.Copies));
        streets.Build(root.AddChild("Streets"), map, signals);
    }, progress => Task.WhenAll(Task.Run(() => SkyPicture.Prepare(row.Shown)), Fetch(row.World, row.Plan, progress)));

    /// <summary>One world at a time lies in memory; another is read anew.</summary>
    static Task Fetch(string world, Func<WorldPlan> plan, IProgress<float> progress)
    {
        foreach (var (other, work) in worlds)
            if (other != world || work.Failed) worlds.TryRemove(other, out _);
        return Get(world, plan).Follow(progress);
    }

    /// <summary>For a film that plays in it.</summary>
    public static Task<OpenedWorld> Open(string world, Func<WorldPlan> plan) => Task.Run(() => Get(world, plan).Made.World);

    public static void Prepare(string world, Func<WorldPlan> plan) => _ = Get(world, plan).Made;

    static WorldWork Get(string world, Func<WorldPlan> plan) => worlds.GetOrAdd(world, _ => new(plan));

    static Vector2 Middle(Vector3 place) => new(place.X, place.Z);

    static void AddGround(SceneObject place, CollisionMesh piece, GroundKind kind)
    {
        var ground = place.AddChild(kind.Name);
        ground.Layer = GameLayers.Road;
        ground.Add(new MeshCollider { Mesh = piece, Surface = kind });
        // Pieces grow hard one by one, so each has its own.
        if (kind.Rough is { } rough)
            ground.Add(new OffRoadCarController { roadArray = [ground], roadMat = rough });
    }

    static void AddWalls(SceneObject place, Solid house)
    {
        var walls = place.AddChild("House");
        walls.Layer = GameLayers.Solid;
        // Far from the middle of the world small things would lose their form.
        Vector3 foot = new(house.Outline[0].X, house.Low, house.Outline[0].Y);
        walls.Position = foot;
        walls.Add(new ConvexCollider { Points =
            [.. house.Outline.SelectMany(p => (Vector3[])[new Vector3(p.X, house.Low, p.Y) - foot, new Vector3(p.X, house.High, p.Y) - foot])] });
    }
}
