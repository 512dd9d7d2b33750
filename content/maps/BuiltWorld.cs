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
        var lamps = city.Props.Copies.Where(copy => copy.Model is PropKind { Lamp: not null }).Select(Shining);
        var light = GroundMap.Paint(lamps.Concat(city.Lamps), city.Solids.Select(solid => solid.Outline));
        return new(layout, new([.. city.Mesh.Chunks, .. city.Detail.Chunks], light, facades.Result, plan.Size) { Cutouts = cutouts.Result, Copies = [.. city.Props.Copies] },
            [.. city.Mesh.Grounds.Values.AsParallel().AsOrdered().Select(ground => ((IReadOnlyList<CollisionMesh>)Weld(ground.Corners), ground.Kind))], city.Solids);
    }

    static Lamp Shining(Copy copy)
    {
        var lamp = ((PropKind)copy.Model).Lamp!.Value;
        return lamp with { Position = Vector3.Transform(lamp.Position, copy.Pose) };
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
