using System.Diagnostics;
using System.Numerics;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>What pictures on cars cost: standing there, being moved, and arriving. Counted in processor time, so that other work does not disturb.</summary>
static class DecalBench
{
    const int Cars = 20, Rounds = 5, Frames = 40;

    public static void Run()
    {
        using GameWindow window = LookBench.Open();
        var cars = LookBench.Park(Cars);
        void Draw() => window.Draw(false);
        void Live() => window.Frame(new(default), 1 / 60f);
        for (int i = 0; i < Cars; i++) Wear(cars[i], i);
        // The pictures are painted beside the game, and come one after the other.
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < 20;) Live();
        var (plain, worn, moved) = (double.MaxValue, double.MaxValue, double.MaxValue);
        var dragged = cars[2].carDecalHandler!.decalList[0];
        float way = 0;
        for (int round = 0; round < Rounds; round++)
        {
            Show(false);
            plain = Math.Min(plain, Effort(Draw));
            Show(true);
            worn = Math.Min(worn, Effort(Draw));
            moved = Math.Min(moved, Effort(() =>
            {
                dragged.Change(decal => decal.decalPos.Z = 0.1f + MathF.Sin(way += 0.1f) * 0.2f);
                Draw();
            }));
        }
        Console.WriteLine($"\n{Cars} cars with ten decals each: {worn / plain:0.00} times {Cars} without");
        Console.WriteLine($"Moving one: {moved - worn:0.0} ms more in each frame");
        double usual = Longest(Live);
        Wear(cars[7], Cars + 1);
        Console.WriteLine($"While ten new designs arrive the longest frame takes {Longest(Live) - usual:0.0} ms more");

        void Show(bool decals)
        {
            Database.Instance.ShowDecals = decals;
            Live();
            Draw();
        }
    }

    static double Effort(Action frame)
    {
        using var game = Process.GetCurrentProcess();
        var before = game.TotalProcessorTime;
        for (int i = 0; i < Frames; i++) frame();
        game.Refresh();
        return (game.TotalProcessorTime - before).TotalMilliseconds / Frames;
    }

    static double Longest(Action frame)
    {
        double longest = 0;
        for (int i = 0; i < 3 * Frames; i++) longest = Math.Max(longest, LookBench.Best(frame, 1));
        return longest;
    }

    /// <summary>Five on each side, each car with designs of its own.</summary>
    static void Wear(CarCustomization car, int which) => car.LoadOnline(new()
    {
        carCurrentSticker = [.. Enumerable.Range(0, 10).Select(i => new Decal
        {
            decalName = $"Goriller/{which * 10 + i + 1}", decalPos = new(i % 2 == 0 ? -0.9f : 0.9f, -0.1f, i / 2 * 0.7f - 1.4f), decalRot = new(0, i % 2 == 0 ? 90 : 270, 0),
            decalScale = Vector3.One, decalSize = 0.3f, aspectRatio = 1, decalColor = Vector3.One,
        })],
    });
}
