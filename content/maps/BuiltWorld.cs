using Quarv.Engine;

namespace Quarv.Content;

/// <summary>All that a plan was made into: what is seen, what wheels find, and what walls hold. Whoever first needs the rest makes it.</summary>
/// <param name="Beyond">What is seen outside the borders, and the earth below all.</param>
sealed record BuiltWorld(float[] Heights, byte[] Open, Func<Pixels> GroundLight, Func<Pixels> Facades, Func<Pixels> Cutouts, IReadOnlyList<Chunk> Beyond,
    IReadOnlyList<CityTile> Tiles, Copy[] Copies,
    Func<IReadOnlyList<(IReadOnlyList<CollisionMesh> Pieces, GroundKind Kind)>> Grounds, Func<IReadOnlyList<Solid>> Solids)
{
    /// <summary>What begins higher takes no light from the street.</summary>
    const float Overhead = 4;

    public static BuiltWorld Build(WorldPlan plan, IProgress<float> progress)
    {
        var signs = new SignBook(plan);
        var (facades, cutouts) = (Task.Run(() => PictureSheet.Paint(signs)), Task.Run(CutoutSheet.Paint));
        var graph = new RoadGraph(plan);
        var districts = Task.Run(() => new Districts(plan, graph));
        var terrain = new Terrain(plan, graph);
        var layout = new WorldLayout(plan, graph, terrain.Height);
        var city = CityBuilder.Build(new RoadNetwork(layout, districts.Result), signs, progress);
        var lamps = city.Props.Copies.Select(copy => (copy.Model as PropKind)?.LampAt(copy.Pose)).OfType<Lamp>()
            .Concat(city.Props.Copies.Where(copy => copy.Model == StreetThings.Cafe).Select(StreetThings.CandleOn));
        Pixels Light() => GroundMap.Paint(plan, lamps.Concat(city.Lamps), city.Solids.Where(solid => solid.Low < layout.Ground(solid.Outline[0]) + Overhead).Select(solid => solid.Outline),
            city.Props.Copies.Where(copy => copy.Model is PropKind { HasCrown: true }).Select(copy => (copy.Position, copy.Pose.M22)));
        return new(terrain.Heights, city.Network.Open.Cells, Light, () => facades.Result, () => cutouts.Result, [.. city.Mesh.Beyond, .. city.Trim.Beyond, .. city.Detail.Beyond, .. city.Earth.Chunks, .. city.Earth.Beyond],
            CityTile.Cut([.. city.Mesh.Chunks, .. city.Trim.Chunks, .. city.Detail.Chunks], city.Network.Open), Copy.Sorted(city.Props.Copies),
            () => [.. city.Mesh.Grounds.Values.Select(ground => (CollisionMesh.Cut([.. ground.Corners]), ground.Kind))],
            () => [.. city.Solids.SelectMany(solid => Polygons.Convex(solid.Outline).Select(part => solid with { Outline = part }))]);
    }
}
