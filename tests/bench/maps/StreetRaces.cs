using System.Diagnostics;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Bench;

/// What a street costs as the city grows: whole quarters are set beside it, and a frame should hardly notice.
static class StreetRaces
{
    const int Rounds = 16, Warm = 4;

    public static void Run()
    {
        using var window = new GameWindow(960, 540, "Bench");
        WorldPicture.Quality = 0;
        _ = Scenes.Load(Constants.MultiplayerSceneDay);
        while (Scenes.Active.Name != Constants.MultiplayerSceneDay)
        {
            World.Frame();
            Thread.Sleep(5);
        }
        var start = WorldMap.Instance!.Starts.First();
        new SceneObject("Eye") { Position = start.Position + new Vector3(0, 1.8f, 0), Rotation = start.Rotation }.Add(new Camera { Order = 100 });
        var city = Scenes.Find<Scenery>()!;
        Console.WriteLine("\nA street on 640 x 360 points at the lowest quality");
        double first = 0;
        foreach (int cities in (ReadOnlySpan<int>)[1, 2, 4])
        {
            var shown = cities == 1 ? null : new SceneObject("More").Add(new Scenery(More(city.Model, cities)));
            if (shown is not null) city.Enabled = false;
            double time = Measure();
            if (first == 0) first = time;
            Console.WriteLine($"  {time / first,6:0.00} x  {time,6:0.0} ms  {1000 / time,4:0} frames a second  {cities} times the buildings");
            shown?.Object.DestroyNow();
            city.Enabled = true;
        }
    }

    static double Measure()
    {
        double best = double.MaxValue;
        for (int round = 0; round < Rounds; round++)
        {
            long began = Stopwatch.GetTimestamp();
            BareThings.Seen(WorldPicture.Draw(640, 360)!.Value);
            if (round >= Warm) best = Math.Min(best, Stopwatch.GetElapsedTime(began).TotalMilliseconds);
        }
        return best;
    }

    /// The same city again, as often as wanted, one behind the other.
    static SceneryModel More(SceneryModel city, int times) => city with { Chunks = [.. Enumerable.Range(0, times).SelectMany(i => city.Chunks.Select(chunk => i == 0 ? chunk : Moved(chunk, new(0, 0, i * city.Size.Y)))) ] };

    static Chunk Moved(Chunk chunk, Vector3 by) => new(chunk.Matter, chunk.Centre + by, chunk.From, chunk.To)
    {
        Vertices = [.. chunk.Vertices.Select(corner => corner with { Position = corner.Position + by })], Indexes = chunk.Indexes,
    };
}
