using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Work in advance, beside the game. Where it fails, whoever needs its result tries again, and tells the player.</summary>
static class Beside
{
    public static void Begin(string name, Action work) => new Thread(() =>
    {
        try { work(); }
        catch (Exception error) { Log.Error($"{name} were not made in advance", error); }
    }) { IsBackground = true, Priority = ThreadPriority.Lowest, Name = name }.Start();
}
