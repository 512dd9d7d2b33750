using Quarv.Engine;
using System.Numerics;

namespace Quarv.Content;

public sealed record BuiltCity(List<Chunk> Chunks, List<Lamp> Lamps, byte[] GroundMap, RoadNetwork Network, List<Chunk> Land, List<Vector2[]> Footprints);

/// <summary>Makes a whole world from its plan. The same seed gives the same world.</summary>
public static class CityBuilder
{
    public static BuiltCity Build(WorldPlan plan, RoadGraph graph, Terrain terrain)
    {
        var dice = new Random(plan.Seed);
        const float cell = 64, change = 75;
        CityMesh mesh = new(128, terrain.Height, plan.Size), props = new(cell, terrain.Height, plan.Size, to: 130);
        CityMesh near = new(cell, terrain.Height, plan.Size, to: change), far = new(cell, terrain.Height, plan.Size, change, 350);
        var network = new RoadNetwork(plan, graph, terrain.Height);
        var greenery = new Greenery(near, far, dice);
        var vehicles = new Vehicles(near, far, dice);
        var blocks = new Blocks(mesh, props, network, greenery, dice);
        var streetside = new Streetside(props, network, greenery, vehicles, new People(props, dice), dice);

        new Roads(mesh, network).Build();
        new Bridges(mesh, network).Build();
        blocks.Build();
        new Plazas(mesh, props, network, plan, greenery, dice).Build();
        new CarPark(mesh, plan.Bays, vehicles, dice).Build();
        streetside.Build();
        new Waterfront(mesh, props, network, plan, greenery, dice).Build();
        new TownWalls(mesh, plan, graph).Build();
        Landmarks.Build(mesh, plan);
        new Hills(mesh, plan, terrain, dice).Build();
        Sea(mesh, network.Quays().Max(q => MathF.Max(q.A.Y, q.B.Y)) + 5);
        return new BuiltCity([.. mesh.Chunks, .. props.Chunks, .. near.Chunks, .. far.Chunks], streetside.Lamps, GroundMap.Paint(streetside.Lamps.Concat(blocks.ShopLights), blocks.Footprints), network, mesh.Chunks, blocks.Footprints);
    }

    static void Sea(CityMesh mesh, float north)
    {
        const float level = -1.5f;
        var s = new Facing(Matter.Water, Facing.Rgb(0x1F6F86));
        var up = Vector3.UnitY;
        mesh.Quad(new(-4000, level, -4000), new(4000, level, -4000), new(4000, level, north), new(-4000, level, north), up, up, up, up, s, layer: ChunkKind.Water);
    }
}
