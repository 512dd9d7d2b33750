using System.Collections.Concurrent;
using System.Numerics;
using Quarv.Engine;
using Tesmar.SceneLoader;

namespace Quarv.Content;

/// Makes scenes from plans. The scenes of one world, by day and by night, share what was made.
static class MapMaker
{
    static readonly ConcurrentDictionary<string, Lazy<(BuiltWorld World, StreetPlan Streets)>> worlds = [];

    public static void Define(kq_SceneLoaderInfo info, string world, Func<WorldPlan> plan, Look look, string? region = null) => GameScenes.Map(info, scene =>
    {
        var (made, streets) = Get(world, plan);
        WorldPicture.Look = look;
        var root = scene.Add("World");
        var map = root.Add(new WorldMap(made.Layout, region));
        root.Add(new Scenery(made.Scenery));
        foreach (var (pieces, kind) in made.Grounds)
        {
            var ground = root.AddChild("Ground " + kind.Name).Add(new Ground());
            ground.Take(pieces, kind);
            ground.Finish();
        }
        foreach (var tower in made.Layout.Plan.Anchors.Where(place => place.Kind == "Cathedral"))
            new SceneObject("Bells", root) { Position = map.OnGround(tower.Position) + Vector3.UnitY * 40 }.Add(new BellTower());
        AddWalls(root.AddChild("Walls"), made.Solids);
        root.Add(new SolidProps(made.Scenery.Copies));
        var signals = root.Add(new TrafficSignals(made.Layout, made.Scenery.Copies));
        streets.Build(root.AddChild("Streets"), map, signals);
    }, _ => Task.Run(() => Get(world, plan)));

    static (BuiltWorld World, StreetPlan Streets) Get(string world, Func<WorldPlan> plan) => worlds.GetOrAdd(world, _ => new(() =>
    {
        var built = WorldFile.Open(plan());
        return (built, new(built.Layout, built.Scenery.Copies));
    })).Value;

    static void AddWalls(SceneObject walls, IReadOnlyList<Solid> solids)
    {
        foreach (var (outline, low, high) in solids)
        {
            var house = walls.AddChild("House");
            house.Layer = GameLayers.Solid;
            foreach (var part in Polygons.Convex(outline))
                house.Add(new ConvexCollider { Points = [.. part.SelectMany(p => (Vector3[])[new(p.X, low, p.Y), new(p.X, high, p.Y)])] });
        }
    }
}
