using System.Diagnostics;
using Quarv.Content;
using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>
/// What a frame costs with each of some groups of objects: the least processor time of all threads, as they take turns. How busy the machine
/// is changes little.
/// </summary>
static class FrameRace
{
    const int Rounds = 40, Settling = 12, Unseen = 5;
    const float Seconds = 1 / 30f;

    /// <summary>One group as a ratio to another, all that is drawn around them included.</summary>
    public static double Ratio(GameWindow window, SceneObject bare, SceneObject rich)
    {
        var costs = Costs(window, bare, rich);
        return costs[1].Drawn / costs[0].Drawn;
    }

    /// <returns>Milliseconds of whole frames, and of those that weren't drawn.</returns>
    public static (double Drawn, double Moved)[] Costs(GameWindow window, params SceneObject[] groups)
    {
        // Much is made beside the game.
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < Settling || FigureForm.Making > 0;) Frame(window);
        var best = new (double Drawn, double Moved)[groups.Length];
        Array.Fill(best, (double.MaxValue, double.MaxValue));
        for (int round = 0; round < Rounds * groups.Length; round++)
        {
            int now = round % groups.Length;
            for (int i = 0; i < groups.Length; i++) groups[i].Active = i == now;
            for (int i = 0; i < 2; i++) Frame(window);
            long start = Stopwatch.GetTimestamp();
            for (int i = 0; i < Unseen; i++) World.Frame(Seconds);
            double moved = Stopwatch.GetElapsedTime(start).TotalMilliseconds / Unseen;
            var before = Environment.CpuUsage.TotalTime;
            Frame(window);
            best[now] = (Math.Min(best[now].Drawn, (Environment.CpuUsage.TotalTime - before).TotalMilliseconds), Math.Min(best[now].Moved, moved));
        }
        return best;
    }

    static void Frame(GameWindow window)
    {
        World.Frame(Seconds);
        window.Draw(false);
    }
}
