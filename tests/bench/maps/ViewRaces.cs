using System.Diagnostics;
using System.Numerics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>
/// What the far view from the highest place of a scene costs, as a ratio to the one over the ocean city. Both games run beside each other and draw in
/// turn, and processor time is counted, so that other work of the machine meets both alike.
/// </summary>
static class ViewRaces
{
    public const string Word = "look-far";
    const int Width = 640, Height = 360, Rounds = 12, Frames = 4;

    public static void Run()
    {
        string[] scenes = [Constants.MultiplayerSceneDay, BenchScene.Name == Constants.MultiplayerSceneDay ? Constants.CountryCityOpenWorldDay : BenchScene.Name];
        Process[] games = [.. scenes.Select(scene => Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [typeof(ViewRaces).Assembly.Location, Word, scene]) {
            RedirectStandardOutput = true, RedirectStandardInput = true })!)];
        Console.WriteLine($"\nA frame from the highest place of {scenes[1]}, against {scenes[0]}");
        foreach (int quality in (ReadOnlySpan<int>)[0, WorldPicture.Quality])
        {
            var costs = scenes.Select(_ => new List<double>()).ToArray();
            for (int round = 0; round < Rounds; round++)
                for (int i = 0; i < games.Length; i++) costs[i].Add(Ask(games[i], quality));
            double[] usual = [.. costs.Select(cost => cost.Order().ElementAt(Rounds / 4))];
            Console.WriteLine($"  {usual[1] / usual[0],6:0.00} x  {usual[1],6:0} ms of processors  {usual[0],6:0} ms  at quality {quality}");
        }
        foreach (var game in games)
        {
            game.StandardInput.Close();
            game.WaitForExit();
        }
    }

    static double Ask(Process game, int quality)
    {
        game.StandardInput.WriteLine(quality);
        while (game.StandardOutput.ReadLine() is { } line)
            if (line.StartsWith('=')) return double.Parse(line[1..]);
        throw new InvalidOperationException("The game has ended.");
    }

    /// <summary>The other process: draws some frames whenever it is asked, and tells what one costs.</summary>
    public static void Look(string scene)
    {
        using var window = new GameWindow(Width, Height, "Bench");
        Catalogue.Fill();
        World.Begin();
        _ = Scenes.Load(scene);
        for (; WorldMap.Instance is null || VHC_SceneManager.Instance?.activePlayerVehicle is null; Thread.Sleep(5)) World.Frame();
        foreach (var camera in Camera.Shown.ToArray()) camera.Enabled = false;
        var top = Highest(WorldMap.Instance.Layout);
        new SceneObject("Eye") { Position = top + Vector3.UnitY * 2, Rotation = Euler.ToRotation(new(6, MathF.Atan2(-top.X, -top.Z) * 180 / MathF.PI, 0)) }
            .Add(new Camera { Order = 100 });
        while (Console.ReadLine() is { } quality)
        {
            WorldPicture.Quality = int.Parse(quality);
            for (int i = 0; i < 2; i++) Draw();
            var before = Environment.CpuUsage.TotalTime;
            for (int i = 0; i < Frames; i++) Draw();
            Console.WriteLine($"={(Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Frames}");
        }
    }

    static void Draw() => BareThings.Seen(WorldPicture.Draw(Width, Height)!.Value);

    static Vector3 Highest(WorldLayout layout)
    {
        const int step = 20;
        var half = layout.Plan.Size * 0.48f;
        Vector3 best = default;
        for (float x = -half.X; x < half.X; x += step)
            for (float z = -half.Y; z < half.Y; z += step)
                if (layout.Ground(new(x, z)) is var high && high > best.Y) best = new(x, high, z);
        return best;
    }
}
