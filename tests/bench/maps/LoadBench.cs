using System.Diagnostics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>How long it takes until one can drive in a scene, made anew and from the disk, and what the game then holds.</summary>
static class LoadBench
{
    public const string Word = "drive-once";

    public static void Run()
    {
        string cache = Directory.CreateTempSubdirectory("quarv-load").FullName;
        Console.WriteLine($"\nUntil one can drive in {BenchScene.Name}");
        foreach (string when in (string[])["made for the first time", "from the disk"])
        {
            using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [typeof(LoadBench).Assembly.Location, Word, cache, BenchScene.Name]) {
                RedirectStandardOutput = true })!;
            Console.WriteLine($"  {game.StandardOutput.ReadToEnd().Split('\n').First(line => line.StartsWith('=')),-85} {when}");
            game.WaitForExit();
        }
        Directory.Delete(cache, true);
    }

    /// <summary>One start in a process of its own.</summary>
    public static void Drive(string cache, string scene)
    {
        Catalogue.Cache = cache;
        using var window = new GameWindow(640, 360, "Bench");
        InputFrame still = new(new(-1, -1), false);
        Catalogue.Fill();
        World.Begin();
        // Whoever chooses a map stands in the menu, before the own car. By then the game has made what all worlds share.
        Task.WaitAll(Task.Run(SoundWorks.Prepare), Task.Run(MapWorks.PrepareCars), Task.Run(PeopleCatalogue.Prepare));
        _ = Scenes.Load(Constants.Menu);
        for (int i = 0; i < 30; i++) window.Frame(still, 1 / 60f);
        var watch = Stopwatch.StartNew();
        var before = Environment.CpuUsage.TotalTime;
        _ = Scenes.Load(scene);
        while (WorldMap.Instance is null || VHC_SceneManager.Instance?.activePlayerVehicle is null)
        {
            window.Frame(still, 1 / 60f, draws: false);
            Thread.Sleep(1);
        }
        double stands = watch.Elapsed.TotalSeconds, work = (Environment.CpuUsage.TotalTime - before).TotalSeconds;
        window.Frame(still, 1 / 60f);
        double seen = watch.Elapsed.TotalSeconds;
        // Some seconds of the game: the disk's copy is written beside it, and people and cars come.
        for (var played = Stopwatch.StartNew(); played.Elapsed.TotalSeconds < 20;) window.Frame(still, 1 / 60f);
        using var self = Process.GetCurrentProcess();
        Console.WriteLine($"= {stands:0.0} s ({work:0.0} s of processors), seen after {seen:0.0} s; {self.WorkingSet64 >> 20} MB, of them {GC.GetTotalMemory(true) >> 20} MB the game's own");
    }
}
