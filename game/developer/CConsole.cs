using System.Text.RegularExpressions;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv;

public sealed record ConsoleLine(string Text, Color Colour);

/// <summary>What the game says to whoever builds it, and a line for his commands. Only developers have one.</summary>
public sealed partial class CConsole : Component
{
    const int TruncateStringLength = 5000, MaxVisibleCmdCount = 200;

    public static readonly Color White = new(255, 255, 255), ErrorColor = new(255, 128, 0), ExceptionColor = new(255, 70, 70), WarningColor = new(255, 235, 4),
        Green = new(0, 255, 0), Cyan = new(0, 255, 255);

    /// <summary>By their names, in large or small letters.</summary>
    public static readonly Dictionary<string, Action> ActionsNoArg = new(StringComparer.OrdinalIgnoreCase);
    public static readonly Dictionary<string, Action<string>> ActionsWithArg = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Filled by any thread, the newest first.</summary>
    readonly LinkedList<ConsoleLine> CMDsToRun = [];

    volatile bool mustShow;

    public static CConsole? Instance { get => field.Live(); private set; }

    /// <summary>The sheet.</summary>
    public SceneObject? UIObject { get => field.Live(); set; }

    public bool ShowOnWarning, ShowOnError, ShowOnException = true;
    public string LastInput { get; private set; } = "";

    /// <summary>The newest last.</summary>
    public IReadOnlyList<ConsoleLine> Lines { get; private set; } = [];

    public static bool IsVisible => Instance?.UIObject is { Active: true };

    protected override void OnCreated()
    {
        if (Instance is not null)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        Quarv.Engine.Log.Written += Hear;
        ActionsNoArg["?"] = Help;
        Log("For Help: \"?\"", Green);
    }

    protected override void OnDestroyed() => Quarv.Engine.Log.Written -= Hear;

    /// <summary>Whoever logs waits for this, so it only takes the line.</summary>
    void Hear(LogLevel level, string line)
    {
        line = Tags.Replace(line, "");
        var (text, colour, shows) = level switch
        {
            LogLevel.Warning => ("Wrg: " + line, WarningColor, ShowOnWarning), LogLevel.Error => ("Err: " + line, ErrorColor, ShowOnError),
            LogLevel.Exception => ("Exc: " + line, ExceptionColor, ShowOnException), _ => (line, White, false),
        };
        Take(text, colour);
        if (shows) mustShow = true;
    }

    [GeneratedRegex("</?(color|b|i|size)[^>]*>")]
    private static partial Regex Tags { get; }

    void Take(string text, Color colour)
    {
        if (text.Length > TruncateStringLength)
            text = $"{text[..TruncateStringLength]}\n ---------- TRUNCATED ---------- (text > {TruncateStringLength})";
        lock (CMDsToRun)
        {
            CMDsToRun.AddFirst(new ConsoleLine(text, colour));
            if (CMDsToRun.Count > MaxVisibleCmdCount) CMDsToRun.RemoveLast();
        }
    }

    public static void Log(object? cmd) => Log(cmd, White);

    public static void Log(object? cmd, Color colour)
    {
        if (Instance is { } console && cmd?.ToString() is { Length: > 0 } text) console.Take(text, colour);
    }

    public static void LogError(object? cmd)
    {
        Log(cmd, ExceptionColor);
        if (Instance is { } console) console.mustShow = true;
    }

    public static void Show() => Instance?.UIObject?.Active = true;
    public static void Hide() => Instance?.UIObject?.Active = false;

    protected override void OnFrame()
    {
        if (mustShow) Show();
        mustShow = false;
        if (IsVisible) Drain();
    }

    void Drain()
    {
        lock (CMDsToRun)
        {
            if (CMDsToRun.Count == 0) return;
            Lines = [.. Lines.Concat(CMDsToRun.Reverse()).TakeLast(MaxVisibleCmdCount)];
            CMDsToRun.Clear();
        }
    }

    /// <summary>The first word names the command, all after the blank is told to it.</summary>
    public static void Send(string cmd)
    {
        if (Instance is not { } console || cmd == "") return;
        console.LastInput = cmd;
        int blank = cmd.IndexOf(' ');
        Log("< " + cmd);
        RunCmd(blank < 0 ? cmd : cmd[..blank], blank < 0 ? null : cmd[(blank + 1)..]);
    }

    /// <returns>Whether there is such a command.</returns>
    public static bool RunCmd(string key, string? arg)
    {
        if (arg is null && ActionsNoArg.TryGetValue(key, out var action)) action();
        else if (arg is not null && ActionsWithArg.TryGetValue(key, out var told)) told(arg);
        else
        {
            Log("> Cmd Not Found !!!", WarningColor);
            return false;
        }
        return true;
    }

    static void Help()
    {
        foreach (string name in ActionsNoArg.Keys.Order()) Log("  " + name, Cyan);
        foreach (string name in ActionsWithArg.Keys.Order()) Log($"  {name} ...", Cyan);
    }

    public static void Clear()
    {
        if (Instance is not { } console) return;
        console.Drain();
        console.Lines = [];
    }

    public static string GetCurrentLogs()
    {
        Instance?.Drain();
        return Utils.ToJson((Instance?.Lines ?? []).Index().ToDictionary(line => line.Index, line => line.Item.Text));
    }
}

/// <summary>Gives a command to the console as long as the game runs.</summary>
public sealed class CConsoleCommand : Component
{
    public string cmd { get; init; } = "";
    public Signal OnCalled = new();

    protected override void OnCreated()
    {
        if (cmd != "") CConsole.ActionsNoArg[cmd] = OnCalled.Raise;
    }
}
