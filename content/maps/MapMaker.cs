using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.InteropServices;
using Quarv.Engine;
using Tesmar.SceneLoader;

namespace Quarv.Content;

/// Makes scenes from plans. The scenes of one world, by day and by night, share what was made.
static class MapMaker
{
    sealed record Made(WorldPlan Plan, RoadGraph Roads, Terrain Terrain, SceneryModel Scenery, List<(List<CollisionMesh> Pieces, GroundKind Kind)> Grounds, List<Solid> Solids);

    static readonly ConcurrentDictionary<string, Lazy<Made>> worlds = [];

    public static void Define(kq_SceneLoaderInfo info, string world, Func<WorldPlan> plan, Look look) => GameScenes.Map(info, scene =>
    {
        var made = Get(world, plan);
        WorldPicture.Look = look;
        var root = scene.Add("World");
        root.Add(new WorldMap(made.Plan, made.Roads, made.Terrain.Height));
        root.Add(new Scenery(made.Scenery));
        foreach (var (pieces, kind) in made.Grounds)
        {
            var ground = root.AddChild("Ground " + kind.Name).Add(new Ground());
            ground.Take(pieces, kind);
            ground.Finish();
        }
        AddWalls(root.AddChild("Walls"), made);
    }, _ => Task.Run(() => Get(world, plan)));

    static Made Get(string world, Func<WorldPlan> plan) => worlds.GetOrAdd(world, _ => new(() => Make(plan()))).Value;

    static Made Make(WorldPlan plan)
    {
        var signs = new SignBook(plan);
        var (facades, cutouts) = (Task.Run(() => PictureSheet.Paint(signs)), Task.Run(CutoutSheet.Paint));
        var roads = new RoadGraph(plan);
        var terrain = new Terrain(plan, roads);
        var city = CityBuilder.Build(new RoadNetwork(plan, roads, terrain.Height), signs);
        var lamps = city.Props.Copies.Where(copy => copy.Model is PropKind { Lamp: not null }).Select(copy =>
        {
            var lamp = ((PropKind)copy.Model).Lamp!.Value;
            return lamp with { Position = Vector3.Transform(lamp.Position, copy.Pose) };
        }).ToList();
        var light = GroundMap.Paint(lamps.Concat(city.Lamps), city.Solids.Select(solid => solid.Outline));
        var scenery = new SceneryModel([.. city.Mesh.Chunks, .. city.Detail.Chunks], lamps, new(light, GroundMap.Size, GroundMap.Size), facades.Result, plan.Size) { Cutouts = cutouts.Result, Copies = [.. city.Props.Copies] };
        return new(plan, roads, terrain, scenery, [.. city.Mesh.Grounds.Values.AsParallel().AsOrdered().Select(ground => (Weld(ground.Corners), ground.Kind))], city.Solids);
    }

    /// Corners at one place become one, so that bodies slide over the seams.
    static List<CollisionMesh> Weld(List<Vector3> loose)
    {
        Dictionary<Vector3, int> known = [];
        List<Vector3> vertices = [];
        var corners = new int[loose.Count];
        for (int i = 0; i < corners.Length; i++)
            if (!known.TryGetValue(loose[i], out corners[i]))
            {
                known[loose[i]] = corners[i] = vertices.Count;
                vertices.Add(loose[i]);
            }
        return CollisionMesh.Cut(CollectionsMarshal.AsSpan(vertices), corners);
    }

    static void AddWalls(SceneObject walls, Made made)
    {
        foreach (var (outline, low, high) in made.Solids)
            walls.AddChild("House").Add(new ConvexCollider { Points = [.. outline.SelectMany(p => (Vector3[])[new(p.X, low, p.Y), new(p.X, high, p.Y)])] });
    }
}
