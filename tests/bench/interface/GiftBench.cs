/*
 * Times frames of the menu twice, first alone and then with the page "Gifts" opened over it, and
 * prints both with their ratio. Run lends its window to Best, which loads the menu anew, lets it
 * settle, opens the page if one is named, and returns the mean frame time of its fastest round.
 */
using System.Diagnostics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>The menu while a chest opens against the menu alone, in turns, and the first frame of the page.</summary>
static class GiftBench
{
    const int Rounds = 4, Frames = 16, Settles = 70;
    const float Frame = 1 / 6f;

    public static void Run()
    {
        using GameWindow window = new(640, 360, "Bench");
        Prefstore.Store = new();
        double alone = Best(window, null), opens = Best(window, "Gifts");
        Console.WriteLine($"\nThe menu, 640x360\n  {1,6:0.00} x  {alone,8:0.00} ms  alone\n  {opens / alone,6:0.00} x  {opens,8:0.00} ms  with a chest that opens");
    }

    static double Best(GameWindow window, string? page)
    {
        World.Begin();
        Prefstore.Store = new();
        _ = Scenes.Load(Constants.Menu);
        // Seventy pauses of 5 ms leave at least 350 ms of real time for work beside the frames, so
        // that less of it falls into the rounds.
        for (int i = 0; i < Settles; i++)
        {
            window.Frame(new(new(-1, -1)), Frame);
            Thread.Sleep(5);
        }
        if (page is not null)
        {
            long began = Stopwatch.GetTimestamp();
            Scenes.Find<MainMenu>()!.Open(page);
            window.Frame(new(new(-1, -1)), Frame);
            Console.WriteLine($"\nThe page opens in {Stopwatch.GetElapsedTime(began).TotalMilliseconds:0} ms");
        }
        double best = double.MaxValue;
        for (int round = 0; round < Rounds; round++)
        {
            SafeDateTime.Trust(DateTime.UtcNow);
            Database.Instance.HediyeSandigiSonVerilmeTarihi = default;
            Scenes.Find<ChestTimer>()?.CloseRewards();
            Scenes.Find<PackVideoController>()?.VideoStart();
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < Frames; i++) window.Frame(new(new(-1, -1)), Frame);
            // Sixteen steps of 1/6 s cover about 2.7 s of play, and the least of the four round
            // means counts.
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames);
        }
        return best;
    }
}
