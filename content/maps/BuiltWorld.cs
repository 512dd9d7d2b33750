using System.Numerics;
using System.Runtime.InteropServices;
using Quarv.Engine;

namespace Quarv.Content;

/// A world ready to be opened: what is seen, what wheels find, and what walls hold.
sealed record BuiltWorld(WorldLayout Layout, SceneryModel Scenery, IReadOnlyList<(IReadOnlyList<CollisionMesh> Pieces, GroundKind Kind)> Grounds, IReadOnlyList<Solid> Solids)
{
    public static BuiltWorld Build(WorldPlan plan, out Terrain terrain)
    {
        var signs = new SignBook(plan);
        var (facades, cutouts) = (Task.Run(() => PictureSheet.Paint(signs)), Task.Run(CutoutSheet.Paint));
        var graph = new RoadGraph(plan);
        terrain = new(plan, graph);
        var layout = new WorldLayout(plan, graph, terrain.Height);
        var city = CityBuilder.Build(new RoadNetwork(layout), signs);
        var lamps = city.Props.Copies.Select(copy => (copy.Model as PropKind)?.LampAt(copy.Pose)).OfType<Lamp>();
        var light = GroundMap.Paint(lamps.Concat(city.Lamps), city.Solids.Select(solid => solid.Outline));
        return new(layout, new([.. city.Mesh.Chunks, .. city.Detail.Chunks], light, facades.Result, plan.Size) { Cutouts = cutouts.Result, Copies = [.. city.Props.Copies] },
            [.. city.Mesh.Grounds.Values.AsParallel().AsOrdered().Select(ground => ((IReadOnlyList<CollisionMesh>)Weld(ground.Corners), ground.Kind))], city.Solids);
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
}
