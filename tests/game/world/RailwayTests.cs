namespace Quarv.Tests;

/// <summary>The railway over the streets of the old city.</summary>
public sealed class RailwayTests
{
    static Railway Line => Worlds.Of("urban").Plan.Railway!;

    [Fact]
    public void A_train_stops_at_every_station_and_never_jumps()
    {
        float[] stops = [.. Line.Stations.Select(station => Lines.Nearest(Line.Path, station.At).Along).Order()];
        var table = new Timetable(Line.Length, stops);
        Assert.InRange(table.Round, 120, 400);
        HashSet<float> stood = [];
        var (before, _) = table.At(0);
        for (double t = 0.1; t < table.Round * 1.2; t += 0.1)
        {
            var (along, speed) = table.At(t);
            float step = (along - before + Line.Length) % Line.Length;
            Assert.InRange(MathF.Min(step, Line.Length - step), 0, 1.5f);
            Assert.InRange(speed, 0, 13.1f);
            if (speed == 0) stood.Add(stops.MinBy(stop => MathF.Abs(stop - along)));
            before = along;
        }
        Assert.Equal(stops.Length, stood.Count);
    }

    /// <summary>Its legs stand on pavements, and houses leave it room.</summary>
    [Fact]
    public void It_runs_over_streets_only()
    {
        var world = Worlds.Of("urban");
        for (float s = 0; s < Line.Length; s += 10)
            Assert.Contains(world.Graph.Edges, edge => edge.Over == Over.Ground && Lines.Nearest(edge.Path, Line.At(s).Position).Away < 12);
    }
}
