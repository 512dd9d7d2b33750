using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

public static class InvokeExt
{
    /// <summary>Calls after real seconds, even while the game is paused; with 0 in the next frame.</summary>
    public static void Invoke(this Component bhv, Action a, float delay) => bhv.Run(InvokeCo(a, delay));

    public static async Routine InvokeCo(Action a, float delay)
    {
        await InvokeSystem.Delay(delay, realTime: true);
        a();
    }
}

public static class InvokeSystem
{
    public static void colorAndString(Label txt, Color color, string stInfo) => (txt.Colour, txt.Text) = (color, stInfo);

    /// <summary>Stops what runs and empties the slots.</summary>
    public static void CheckAndStopRoutines(this Component mono, IList<RunningRoutine?> routines)
    {
        for (int i = 0; i < routines.Count; i++)
        {
            routines[i]?.Stop();
            routines[i] = null;
        }
    }

    /// <summary>A wait for a routine; without seconds, until the next frame.</summary>
    public static Wait Delay(float seconds, bool realTime) =>
        seconds <= 0 ? Wait.Frame : realTime ? Wait.RealSeconds(seconds) : Wait.Seconds(seconds);

    /// <summary>Opens or closes a panel after some game seconds, or does it and then waits so long.</summary>
    public static async Routine WaitDelayAnim(Opening tw, float yieldTime, bool isBefore)
    {
        if (isBefore) await Wait.Seconds(yieldTime);
        tw.Toggle();
        if (!isBefore) await Wait.Seconds(yieldTime);
    }
}

/// <summary>A host in scenes for routines of others.</summary>
public sealed class TickerContainer : Component;
