using Quarv.Engine;

namespace Quarv.Tests;

public class TimeAndLogTests : WorldTest
{
    [Fact]
    public void A_delayed_call_counts_real_time_and_never_comes_at_once()
    {
        var host = new SceneObject("Host").Add<TickerContainer>();
        Clock.Scale = 0;
        host.Invoke(() => Calls.Add("next"), 0);
        host.Invoke(() => Calls.Add("later"), 2);
        Assert.Empty(Calls);
        World.Frame();
        Expect("next");
        World.Run(2.1f);
        Expect("later");
    }

    [Fact]
    public void Stopping_routines_empties_their_slots()
    {
        var host = new SceneObject("Host").Add<TickerContainer>();
        RunningRoutine?[] slots = [host.Run(InvokeExt.InvokeCo(() => Calls.Add("never"), 1)), null];
        host.CheckAndStopRoutines(slots);
        Assert.All(slots, slot => Assert.Null(slot));
        World.Run(1.5f);
        Assert.Empty(Calls);
    }

    [Fact]
    public void Tagged_lines_are_written_for_added_types_only()
    {
        List<string> lines = [];
        void Hear(LogLevel level, string line) => lines.Add(line);
        Log.Written += Hear;
        GDebug.Log(this, "unseen");
        GDebug.Add(this);
        GDebug.Log(this, "seen");
        GDebug.FontSize = 14;
        GDebug.LogBold(this, "large");
        GDebug.IsEnabled = false;
        GDebug.LogFormat("{0}", "off");
        (GDebug.FontSize, GDebug.IsEnabled) = (12, true);
        GDebug.Remove(this);
        Log.Written -= Hear;
        string? name = typeof(TimeAndLogTests).FullName;
        Assert.Equal([$"[{name}]: seen\n", $"<size=14>[{name}]: <b>large</b></size>\n"], lines);
    }
}
