using System.Diagnostics;
using System.Diagnostics.Tracing;
using Quarv.Engine;

// There is one world, one hand and one focus.
[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Quarv.Tests;

/// <summary>Gives each test an empty world; what is logged as an error fails it, unless the test takes it away.</summary>
public abstract class WorldTest : IDisposable
{
    protected readonly List<string> Errors = [];
    protected readonly List<string> Calls = [];

    /// <summary>What else no test finds as another has left it.</summary>
    internal static Action BeginAnew { get; set; } = () => { };

    static readonly AsyncLocal<bool> hasWorld = new();
    static readonly TestStarts starts = new();

    readonly SynchronizationContext? outside = SynchronizationContext.Current;

    protected WorldTest()
    {
        hasWorld.Value = true;
        BeginAnew();
        World.Begin();
        WorldPicture.Snow = 0;
        Log.Least = LogLevel.Info;
        Log.Written += Hear;
    }

    public virtual void Dispose()
    {
        Log.Written -= Hear;
        World.Begin();
        SynchronizationContext.SetSynchronizationContext(outside);
        Assert.Empty(Errors);
        GC.SuppressFinalize(this);
    }

    void Hear(LogLevel level, string line)
    {
        if (level >= LogLevel.Error) Errors.Add(line);
    }

    protected void Expect(string calls)
    {
        Assert.Equal(calls, string.Join(' ', Calls));
        Calls.Clear();
    }

    /// <summary>Plays on until something is there that is made beside the game, on a busy machine for a while.</summary>
    protected static void Await(Func<bool> there, Action play)
    {
        for (var clock = Stopwatch.StartNew(); !there(); Thread.Sleep(5))
        {
            Assert.True(clock.Elapsed.TotalMinutes < 5, "It never came.");
            play();
        }
    }

    /// <summary>What was logged as an error since the last call.</summary>
    protected string[] TakeErrors()
    {
        string[] taken = [.. Errors];
        Errors.Clear();
        return taken;
    }

    /// <summary>
    /// The test runner gives each test a context of its own, and waits for ever for what is still awaited there at its end. So the world's takes its
    /// place before the first line.
    /// </summary>
    sealed class TestStarts : EventListener
    {
        protected override void OnEventSourceCreated(EventSource source)
        {
            if (source.Name == "xUnit.TestEventSource") EnableEvents(source, EventLevel.Informational);
        }

        protected override void OnEventWritten(EventWrittenEventArgs happened)
        {
            if (happened.EventName == "TestStart" && hasWorld.Value) MainThread.Enter();
        }
    }
}
