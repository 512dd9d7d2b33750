using System.Collections.Concurrent;

namespace Quarv.Content;

/// <summary>Makes a whole world from its plan, on all cores. The same seed gives the same world, however many there are.</summary>
public static class CityBuilder
{
    const float MostOfTheWork = 0.8f;

    public static Site Build(RoadNetwork network, SignBook signs, IProgress<float> progress)
    {
        Action<Site>[] roads = [.. Roads.Parts(network)], parts =
        [
            .. roads,
            site => new Hills(site).Build(),
            site => new Waterfront(site).Build(),
            site => new CarPark(site).Build(),
            site => new Bridges(site).Build(),
            site => new Tunnels(site).Build(),
            Halls.Build,
            FootBridges.Build,
            site => new TownWalls(site).Build(),
            Landmarks.Build,
            Mesas.Build,
            DesertMarks.Build,
            site => new Tramway(site).Build(),
            site => new Viaduct(site).Build(),
            NeonThings.Shine,
            SteamThings.Build,
            Premises.Build,
            site => new JunctionPaint(site).Build(),
            .. network.Blocks.Select(block => (Action<Site>)(site => new Blocks(site).Fill(block))),
            .. network.Strips.Select(strip => (Action<Site>)(site => new Streetside(site, strip).Build())),
            site => new Waters(site).Build(),
            Roads.Below,
            .. network.Strips.Select(strip => (Action<Site>)(site => new RoadWear(site, strip).Build())),
        ];
        var sites = new Site[parts.Length];
        var clearings = network.Layout.Clearings;
        var spots = Task.Run(() => network.Layout.Spots);
        int done = 0;
        // Roads are the smallest parts: begun last, they fill the gaps.
        Parallel.ForEach(Partitioner.Create(Enumerable.Range(0, parts.Length).Select(i => (i + roads.Length) % parts.Length), EnumerablePartitionerOptions.NoBuffering), i =>
        {
            parts[i](sites[i] = new(network, signs, i));
            sites[i].Props.Clear(clearings);
            sites[i].Props.ClearSnowmen(network.Plan);
            sites[i].Props.ClearMeadows(network.Plan);
            progress.Report(MostOfTheWork * Interlocked.Increment(ref done) / parts.Length);
        });
        var yards = sites.SelectMany(site => site.Yards.Select(yard => (site, yard))).ToLookup(own => own.site, own => own.yard);
        Parallel.ForEach(sites, site =>
        {
            site.Props.Free(spots.Result);
            foreach (var other in yards)
                if (other.Key != site) site.Props.ClearYards(other);
        });
        var all = new Site(network, signs, parts.Length);
        all.Take(sites);
        HungLamps.Hang(all.Props, all.Solids);
        all.Props.Untangle(all.Solids, network.Layout.Ground);
        all.Props.CloseRows(network.IsRoad);
        Kerbside.Settle(all.Props, network);
        all.Props.Spread();
        Kerbside.KeepApart(all.Props, network.IsRoad);
        all.Props.ClearLookout(network.Layout.HighestHill());
        AdvertColumns.Settle(all.Props, network);
        return all;
    }
}
