using System.Collections.Concurrent;
using System.Numerics;
using Quarv.Engine;
using Tesmar.SceneLoader;

namespace Quarv.Content;

/// Makes scenes from plans. The scenes of one world, by day and by night, share what was made.
static class MapMaker
{
    sealed record Made(WorldPlan Plan, RoadGraph Roads, Terrain Terrain, SceneryModel Scenery, List<(List<CollisionMesh> Pieces, GroundKind Kind)> Grounds, List<Vector2[]> Houses);

    static readonly ConcurrentDictionary<string, Lazy<Made>> worlds = [];

    public static void Define(kq_SceneLoaderInfo info, string world, Func<WorldPlan> plan, Look look)
    {
        Assets.Add("Sprites/Multiplayer/" + info.SceneName, () => MapPicture.Of(plan, look));
        GameScenes.Map(info, scene => Build(scene, world, plan, look), _ => Task.Run(() => Get(world, plan)));
    }

    static void Build(Scene scene, string world, Func<WorldPlan> plan, Look look)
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
    }

    static Made Get(string world, Func<WorldPlan> plan) => worlds.GetOrAdd(world, _ => new(() => Make(plan()))).Value;

    static Made Make(WorldPlan plan)
    {
        var roads = new RoadGraph(plan);
        var terrain = new Terrain(plan, roads);
        var city = CityBuilder.Build(plan, roads, terrain);
        var facades = new Pixels(PictureSheet.Paint(), PictureSheet.Width, PictureSheet.Height);
        var scenery = new SceneryModel(city.Chunks, city.Lamps, new(city.GroundMap, GroundMap.Size, GroundMap.Size), facades, plan.Size);
        return new(plan, roads, terrain, scenery, [(GroundOf(city.Land, true), GroundKind.Grass), (GroundOf(city.Land, false), GroundKind.Asphalt)], city.Footprints);
    }

    /// The drawn triangles that face up and lie at most a kerb above the land; only roads on bridges lie higher.
    static List<CollisionMesh> GroundOf(IEnumerable<Chunk> chunks, bool grass)
    {
        List<Vector3> vertices = [];
        List<int> corners = [];
        foreach (var chunk in chunks.Where(chunk => chunk.Kind == ChunkKind.Solid))
            for (int i = 0; i < chunk.Indexes.Count; i += 3)
            {
                Vertex a = chunk.Vertices[chunk.Indexes[i]], b = chunk.Vertices[chunk.Indexes[i + 1]], c = chunk.Vertices[chunk.Indexes[i + 2]];
                var matter = (Matter)(int)a.Parameters.X;
                if (matter == Matter.Grass != grass || a.Normal.Y < 0.7f || !(matter is Matter.Road or Matter.Asphalt or Matter.Grass || a.Colour.A <= 1)) continue;
                var face = Vector3.Cross(b.Position - a.Position, c.Position - a.Position);
                if (face.LengthSquared() < 1e-8f) continue;
                int first = vertices.Count;
                vertices.AddRange([a.Position, b.Position, c.Position]);
                corners.AddRange(face.Y > 0 ? [first, first + 1, first + 2] : [first, first + 2, first + 1]);
            }
        return CollisionMesh.Cut(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(vertices), System.Runtime.InteropServices.CollectionsMarshal.AsSpan(corners));
    }

    static void AddWalls(SceneObject walls, Made made)
    {
        const float thick = 0.5f, high = 12;
        foreach (var outline in made.Houses)
            for (int i = 0; i < outline.Length; i++)
            {
                Vector2 a = outline[i], b = outline[(i + 1) % outline.Length];
                float length = Vector2.Distance(a, b);
                if (length < 0.3f) continue;
                var along = (b - a) / length;
                var middle = (a + b) / 2 - new Vector2(along.Y, -along.X) * thick / 2;
                var wall = walls.AddChild("Wall");
                wall.LocalPose = new(new(middle.X, made.Terrain.Height(middle.X, middle.Y) + high / 2 - 1, middle.Y), Quaternion.CreateFromYawPitchRoll(MathF.Atan2(along.X, along.Y), 0, 0), Vector3.One);
                wall.Add(new BoxCollider { Size = new(thick, high, length) });
            }
    }
}
