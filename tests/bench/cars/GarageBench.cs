using System.Diagnostics;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>Steps through all cars in the garage: what stays in memory, and how long the longest frame takes.</summary>
static class GarageBench
{
    public static void Run()
    {
        using GameWindow window = new(640, 360, "Bench");
        _ = Scenes.Load(Constants.Menu);
        WorldPicture.Scale = 0.25f;
        Frames(window, 60);
        // The first time makes what the cache lacks.
        (long first, _) = Walk(window);
        (long second, var frames) = Walk(window);
        Console.WriteLine($"\nAll {GameConfigs.Cars.Count} cars once more: {(second - first) / 1e6:+0;-0} MB on {first / 1e6:0} MB");
        Say("A frame on the way", [.. frames.Where(frame => !frame.Drawn).Select(frame => frame.Milliseconds)]);
        Say("The first with the new car, drawn", [.. frames.Where(frame => frame.Drawn).Select(frame => frame.Milliseconds)]);
    }

    static void Say(string what, List<double> times)
    {
        times.Sort();
        Console.WriteLine($"{what}: {times[times.Count / 2]:0} ms, one in a hundred {times[times.Count * 99 / 100]:0} ms, at most {times[^1]:0} ms");
    }

    static (long Bytes, List<(double Milliseconds, bool Drawn)> Frames) Walk(GameWindow window)
    {
        List<(double Milliseconds, bool Drawn)> frames = [];
        foreach (string car in GameConfigs.carOrders)
        {
            GarageManager.Instance!.ShowCar(car);
            while (GarageManager.Instance.IsChanging) frames.Add((Frames(window, 1, draws: false)[0], false));
            frames.Add((Frames(window, 1)[0], true));
        }
        GC.Collect();
        GC.WaitForPendingFinalizers();
        Frames(window, 10);
        using var process = Process.GetCurrentProcess();
        return (process.WorkingSet64, frames);
    }

    static List<double> Frames(GameWindow window, int count, bool draws = true)
    {
        List<double> times = [];
        for (int i = 0; i < count; i++)
        {
            var watch = Stopwatch.StartNew();
            // Long steps, so that the fades are over soon.
            window.Frame(new(new(-1, -1), false, 0, "", null, null), 0.1f, draws);
            times.Add(watch.Elapsed.TotalMilliseconds);
        }
        return times;
    }
}
