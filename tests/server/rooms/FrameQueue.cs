using System.Collections.Concurrent;
using System.Diagnostics;

namespace Quarv.Tests;

/// <summary>Stands in for the game's main thread.</summary>
sealed class FrameQueue
{
    readonly ConcurrentQueue<Action> waiting = new();

    public void Post(Action work) => waiting.Enqueue(work);

    public void RunUntil(Func<bool> reached, Action? frame = null)
    {
        long start = Stopwatch.GetTimestamp();
        while (!reached())
        {
            Assert.True(Stopwatch.GetElapsedTime(start).TotalMinutes < 5, "It took too long.");
            for (int left = waiting.Count; left > 0 && waiting.TryDequeue(out var work); left--) work();
            frame?.Invoke();
            Thread.Sleep(1);
        }
    }
}
