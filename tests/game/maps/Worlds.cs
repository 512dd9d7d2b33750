using Quarv.Content;

namespace Quarv.Tests;

/// <summary>The worlds as plans, made once for all tests: nothing of them is built.</summary>
static class Worlds
{
    static readonly Dictionary<string, Lazy<WorldLayout>> all = new Func<WorldPlan>[] { OceanPlan.Create, EldergatePlan.Create, ArenaPlan.Create }
        .Select(create => create()).ToDictionary(plan => plan.Id, plan => new Lazy<WorldLayout>(() => Lay(plan)));

    public static WorldLayout Ocean => Of("ocean");

    public static WorldLayout Of(string id) => all[id].Value;

    public static WorldLayout Lay(WorldPlan plan)
    {
        var graph = new RoadGraph(plan);
        return new(plan, graph, new Terrain(plan, graph).Height);
    }
}
