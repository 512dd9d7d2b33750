namespace Quarv.Engine;

/// <summary>The one running world. The program calls <see cref="Frame"/> for every picture, a test as often as it likes.</summary>
public static class World
{
    /// <summary>Physics moves here, between the step hooks and the routines that wait for a step.</summary>
    public static Signal Stepping = new();

    /// <summary>The picture is drawn here; what waits for the end of the frame follows.</summary>
    public static Signal Drawing = new();

    /// <summary>The window lost the player (true) or got him back (false).</summary>
    public static Signal<bool> Paused = new();

    /// <summary>The program ends; nothing runs after this.</summary>
    public static Signal Quitting = new();

    /// <summary>The game asked to end after this frame.</summary>
    public static bool Ending { get; private set; }
    static bool paused;

    /// <summary>The player has put the window away. Who only looks at another one has not.</summary>
    public static bool IsMinimised { get; set; }

    public static void Quit() => Ending = true;

    /// <summary>Lets everything save itself; last thing in the program.</summary>
    public static void End()
    {
        Quitting.Raise();
        Begin();
    }

    public static void SetPaused(bool now)
    {
        if (now == paused) return;
        paused = now;
        Paused.Raise(now);
    }

    public static void Frame(float seconds = 1 / 60f)
    {
        Clock.Advance(seconds);
        MainThread.Run();
        Scenes.FinishLoads();
        Component.StartNew();
        while (Clock.TakeStep())
        {
            Component.Steps.Run();
            Stepping.Raise();
            Routines.AfterStep();
        }
        Component.Frames.Run();
        Routines.AfterFrame();
        Component.LateFrames.Run();
        Sound.Frame(seconds);
        Drawing.Raise();
        Routines.AfterDrawing();
        Graveyard.Bury();
        Routines.FindForgotten();
    }

    /// <summary>Runs frames until so many seconds have passed.</summary>
    public static void Run(float seconds)
    {
        for (double end = Clock.RealTime + seconds - 1e-6; Clock.RealTime < end;) Frame();
    }

    /// <summary>Destroys what there is and begins anew with one empty scene: first thing in the program and in each test.</summary>
    public static void Begin()
    {
        Scenes.Begin();
        Graveyard.Bury();
        Routines.Reset();
        Assets.Forget();
        Clock.Reset();
        MainThread.Install();
        (Ending, paused, Log.Least) = (false, false, LogLevel.Info);
        (Stepping, Drawing, Paused, Quitting) = (new(), new(), new(), new());
        Physics.Begin();
        Sound.Begin();
        Hand.Begin();
    }
}
