using System.Diagnostics;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>What it costs to look at one group of objects, as a ratio to another. They are drawn in turn, so that a busy machine slows both.</summary>
static class FrameRace
{
    const int Rounds = 40, Settling = 12;

    public static double Ratio(GameWindow window, SceneObject bare, SceneObject rich)
    {
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < Settling;) Draw(window); // much is made beside the game
        double[] best = [double.MaxValue, double.MaxValue];
        for (int round = 0; round < 2 * Rounds; round++)
        {
            (bare.Active, rich.Active) = (round % 2 == 0, round % 2 == 1);
            Draw(window);
            var watch = Stopwatch.StartNew();
            window.Draw(false);
            best[round % 2] = Math.Min(best[round % 2], watch.Elapsed.TotalMilliseconds);
        }
        return best[1] / best[0];
    }

    static void Draw(GameWindow window)
    {
        World.Frame();
        window.Draw(false);
    }
}
