using System.Collections.Concurrent;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Tests;

/// <summary>The worlds as plans, made once for all tests: nothing of them is built.</summary>
static class Worlds
{
    static readonly Dictionary<string, Lazy<WorldLayout>> all = MapCatalogue.Scenes.Select(scene => scene.Plan).Append(ArenaPlan.Create)
        .Select(create => create()).DistinctBy(plan => plan.Id).ToDictionary(plan => plan.Id, plan => new Lazy<WorldLayout>(() => Lay(plan)));

    /// <summary>Those that one can drive in.</summary>
    public static TheoryData<string> Names => With(MapFeatures.None);

    /// <summary>Those of which some scene offers this.</summary>
    public static TheoryData<string> With(MapFeatures feature) =>
        [.. MapCatalogue.Scenes.Where(scene => scene.Features.HasFlag(feature)).Select(scene => scene.World).Distinct()];

    public static WorldLayout Ocean => Of("ocean");

    public static WorldLayout Of(string id) => all[id].Value;

    /// <summary>All that stands in a world, built once.</summary>
    public static Copy[] PropsOf(string id) => props.GetOrAdd(id, _ => new(() =>
    {
        RoadNetwork network = new(Of(id));
        return [.. CityBuilder.Build(network, new(network.Plan), new Progress<float>()).Props.Copies];
    })).Value;

    static readonly ConcurrentDictionary<string, Lazy<Copy[]>> props = [];

    public static WorldLayout Lay(WorldPlan plan)
    {
        var graph = new RoadGraph(plan);
        return new(plan, graph, new Terrain(plan, graph).Height);
    }
}
