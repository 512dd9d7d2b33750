using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Makes a whole world from its plan, on all cores. The same seed gives the same world, however many there are.</summary>
public static class CityBuilder
{
    const float MostOfTheWork = 0.8f;

    public static Site Build(RoadNetwork network, SignBook signs, IProgress<float> progress)
    {
        List<Action<Site>> parts =
        [
            .. Roads.Parts(network),
            site => new Hills(site).Build(),
            site => new Waterfront(site).Build(),
            site => new CarPark(site).Build(),
            site => new Bridges(site).Build(),
            site => new TownWalls(site).Build(),
            Landmarks.Build,
            Premises.Build,
            site => new JunctionPaint(site).Build(),
            .. network.Blocks.Select(block => (Action<Site>)(site => new Blocks(site).Fill(block))),
            .. network.Strips.Select(strip => (Action<Site>)(site => new Streetside(site, strip).Build())),
        ];
        var sites = new Site[parts.Count];
        var clearings = network.Layout.Clearings;
        int done = 0;
        Parallel.For(0, parts.Count, i =>
        {
            parts[i](sites[i] = new(network, signs, i));
            sites[i].Props.Clear(clearings);
            progress.Report(MostOfTheWork * Interlocked.Increment(ref done) / parts.Count);
        });
        var all = new Site(network, signs, parts.Count);
        all.Take(sites);
        Sea(all);
        return all;
    }

    /// <summary>Still water down to the horizon; the plan's land rises out of it.</summary>
    static void Sea(Site site)
    {
        const float level = -1.5f, far = 5000;
        float north = site.Network.Quays().Max(q => MathF.Max(q.A.Y, q.B.Y)) + 5;
        site.Mesh.Quad(new(-far, level, -far), new(far, level, -far), new(far, level, north), new(-far, level, north), Vector3.UnitY, Vector3.UnitY,
            Vector3.UnitY, Vector3.UnitY, new(Matter.Water, Facing.Rgb(0x1E5266)));
    }
}
