using System.Diagnostics;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>A frame through the engine against the same written straight on the library, and what each level of quality costs.</summary>
static class FrameRaces
{
    const int Width = 160, Height = 90, Things = 400;

    public static void Run()
    {
        using var window = new GameWindow(960, 540, "Bench");
        int usual = WorldPicture.Quality;
        WorldPicture.Quality = 0;
        var shape = Solids.Pebble(default, new(0.8f), 2, 12, 8).ToShape();
        var finishes = new Finishes();
        finishes.Set(0, new(0.5f, 0.1f, 0.1f), coat: 1);
        var eye = new SceneObject("Eye") { Position = new(0, 12, -26), Rotation = Euler.ToRotation(new(25, 0, 0)) }.Add(new Camera());
        SceneObject[] things = [.. Enumerable.Range(0, Things).Select(i => new SceneObject("Thing") { Position = new(i % 20 - 9.5f, 0, i / 20) })];
        foreach (var thing in things) thing.Add(new Visible { Shape = shape, Finishes = finishes });
        var bare = new BareThings(shape, [.. things.Select(thing => thing.DrawnPose.ToMatrix())], Width, Height);
        Race.Run($"{Things} things on {Width} x {Height} points", Things,
            ("straight on the library", () => bare.Draw(eye.Sight)),
            ("engine: frame, culling, sorting, light, sky, drawing", () =>
            {
                World.Frame(1 / 60f);
                BareThings.Seen(WorldPicture.Draw(Width, Height)!.Value);
            }));
        RaceLevels();
        WorldPicture.Quality = usual;
    }

    /// <summary>A street with all that stands and shines there.</summary>
    static void RaceLevels()
    {
        const int rounds = 12;
        World.Begin();
        _ = Scenes.Load(Constants.MultiplayerSceneNight);
        while (Scenes.Active.Name != Constants.MultiplayerSceneNight)
        {
            World.Frame();
            Thread.Sleep(5);
        }
        var start = WorldMap.Instance!.Starts.First();
        new SceneObject("Eye") { Position = start.Position + new Vector3(0, 1.8f, 0), Rotation = start.Rotation }.Add(new Camera { Order = 100 });
        Console.WriteLine("\nA street at night on 640 x 360 points, by level of quality");
        double first = 0;
        for (int level = 0; level <= 5; level++)
        {
            WorldPicture.Quality = level;
            double best = double.MaxValue;
            long bytes = 0;
            for (int round = 0; round < rounds; round++)
            {
                long before = GC.GetAllocatedBytesForCurrentThread(), began = Stopwatch.GetTimestamp();
                BareThings.Seen(WorldPicture.Draw(640, 360)!.Value);
                if (round < 4) continue;
                best = Math.Min(best, Stopwatch.GetElapsedTime(began).TotalMilliseconds);
                bytes = GC.GetAllocatedBytesForCurrentThread() - before;
            }
            if (level == 0) first = best;
            Console.WriteLine($"  {best / first,6:0.00} x  {best,6:0.0} ms  {bytes,6} bytes  level {level}");
        }
    }
}
