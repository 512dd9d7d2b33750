using Quarv.Engine;

namespace Quarv.Bench;

/// <summary>What a closed console costs while the game says a lot.</summary>
static class ConsoleRaces
{
    const int Threads = 8, Frames = 60, Lines = 1000 / Threads;

    public static void Run()
    {
        Log.Least = LogLevel.Warning;
        World.Begin();
        // A frame with some work in it: the lines come beside it.
        double[] work = new double[400_000];
        void Second(bool heard)
        {
            var talk = Enumerable.Range(0, Threads).Select(thread => Task.Run(() =>
            {
                for (int i = 0; i < Lines; i++)
                    if (heard) CConsole.Log($"{thread} {i} says something of the usual length to whoever builds the game");
            })).ToArray();
            for (int frame = 0; frame < Frames; frame++)
            {
                for (int i = 0; i < work.Length; i++) work[i] = Math.Sqrt(i + frame);
                World.Frame(1 / 60f);
            }
            Task.WaitAll(talk);
        }
        new SceneObject("Developer").Add(new CConsole());
        Race.Run("A second of frames", Frames, ("nobody talks", () => Second(false)), ("1,000 lines from eight threads, the sheet closed", () => Second(true)));
    }
}
