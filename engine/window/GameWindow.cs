using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>The native window: reads the player's hand, runs the world and puts the interface over its picture.</summary>
public sealed class GameWindow : IDisposable
{
    /// <summary>No screen; no OpenGL, an older one, one that cannot draw what is asked for.</summary>
    static readonly string[] ends = ["GLFW: Failed to initialize", "GLFW: Error: 65542 ", "GLFW: Error: 65543 ", "GLFW: Error: 65545 "];
    const string NoWindow = "No window could be opened. Is there a screen, and OpenGL 3.3?";

    Backdrop backdrop = null!;
    Painter? painter;
    readonly Sheet sheet;
    int width, height;

    /// <summary>Pictures a second at most; 0 for as many as there can be.</summary>
    public static int FrameRate { get; set; } = 60;
    int frameRate = -1;

    /// <summary>Covers the screen that the window is on.</summary>
    public static bool IsFull { get; set; }
    bool isFull;

    /// <summary>Hertz of the screen that the window is on; not every screen tells.</summary>
    public static int RefreshRate => Raylib.IsWindowReady() && Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()) is > 0 and var hertz ? hertz : 60;

    public GameWindow(int width, int height, string title)
    {
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "") throw new InvalidOperationException("There is no screen to open the window on.");
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow);
        // F12 makes it save a picture of its own, in the folder in which it began.
        string started = Environment.CurrentDirectory;
        Environment.CurrentDirectory = Path.GetTempPath();
        unsafe { Raylib.SetTraceLogCallback(&Hear); }
        Raylib.InitWindow(width, height, title);
        unsafe { Raylib.SetTraceLogCallback(null); }
        Environment.CurrentDirectory = started;
        if (!Raylib.IsWindowReady()) throw new InvalidOperationException(NoWindow);
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(960, 540);
        Rlgl.SetClipPlanes(0.25, 6000);
        sheet = new();
        Fit(width, height);
        StickyKeys.Hold();
    }

    /// <summary>Where screen or OpenGL are missing, the drawing library tells so and then crashes.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static unsafe void Hear(int level, sbyte* text, sbyte* values)
    {
        string line = Logging.GetLogMessage((nint)text, (nint)values);
        Log.Warning(line);
        if (!Array.Exists(ends, end => line.StartsWith(end, StringComparison.Ordinal))) return;
        Console.Error.WriteLine(NoWindow);
        Environment.Exit(1);
    }

    /// <summary>Ends when the player closes the window or the game asks for it.</summary>
    public void Run()
    {
        while (!Raylib.WindowShouldClose() && !World.Ending)
        {
            if (frameRate != FrameRate) Raylib.SetTargetFPS(frameRate = FrameRate);
            if (isFull != IsFull)
            {
                Raylib.ToggleBorderlessWindowed();
                isFull = IsFull;
            }
            if (Raylib.IsWindowResized()) Fit(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
            HoldPointer(Hand.IsLooking && Raylib.IsWindowFocused());
            World.SetPaused(!Raylib.IsWindowFocused());
            World.IsMinimised = Raylib.IsWindowMinimized();
            float seconds = MathF.Min(Raylib.GetFrameTime(), 0.25f);
            WorldPicture.Follow(seconds, 1f / (FrameRate > 0 ? FrameRate : 1000));
            Frame(InputFrame.Read(), seconds);
        }
    }

    static void HoldPointer(bool held)
    {
        if (held == Raylib.IsCursorHidden()) return;
        if (held) Raylib.DisableCursor();
        else Raylib.EnableCursor();
    }

    public void Frame(InputFrame input, float seconds, bool draws = true)
    {
        Hand.Play(input);
        World.Frame(seconds);
        Canvas.FitAll();
        // A blur that is one picture old is not seen to be.
        if (draws) Draw(blurs: Clock.Frame % 2 == 0);
        SpareMemory.Follow();
    }

    public void Resize(int width, int height)
    {
        Raylib.SetWindowSize(width, height);
        Raylib.PollInputEvents();
        Fit(width, height);
    }

    void Fit(int width, int height)
    {
        (this.width, this.height) = (width, height);
        backdrop?.Dispose();
        backdrop = new(width, height);
        painter ??= new(sheet, backdrop);
        painter.Backdrop = backdrop;
        Canvas.SetWindow(width, height);
    }

    public void Draw(bool blurs = true)
    {
        if (!Blurred.HidesWorld)
        {
            PaintedScreen.PaintAll(painter!);
            DrawWorld(blurs && Canvas.Shown.Count > 0);
        }
        else WorldPicture.DrawOnPages();
        foreach (var canvas in Canvas.Shown)
        {
            if (canvas.Veils)
            {
                backdrop.Blur(2);
                Onto(() => backdrop.DrawBlurred());
            }
            Onto(() =>
            {
                painter!.Begin(Canvas.Scale);
                canvas.Paint(painter);
                painter.End();
            });
        }
        Raylib.BeginDrawing();
        backdrop.DrawSharp();
        Raylib.EndDrawing();
    }

    void DrawWorld(bool blurs)
    {
        var world = WorldPicture.Draw(width, height);
        Onto(() =>
        {
            if (world is { } picture) Stretch(picture);
            else Raylib.ClearBackground(Colours.Night);
        });
        if (!blurs) return;
        backdrop.Blur();
        backdrop.IsOfWorld = true;
    }

    /// <summary>Glass leaves the world's picture half transparent, so nothing is blended here.</summary>
    void Stretch(RenderTexture2D picture)
    {
        Rlgl.DisableColorBlend();
        Raylib.DrawTexturePro(picture.Texture, new(0, 0, picture.Texture.Width, -picture.Texture.Height), new(0, 0, width, height),
            default, 0, Color.White);
        Rlgl.DrawRenderBatchActive();
        Rlgl.EnableColorBlend();
    }

    public void Save(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var image = Raylib.LoadImageFromTexture(backdrop.Sharp.Texture);
        Raylib.ImageFlipVertical(ref image);
        Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8);
        Raylib.ExportImage(image, path);
        Raylib.UnloadImage(image);
    }

    void Onto(Action draw)
    {
        Raylib.BeginTextureMode(backdrop.Sharp);
        draw();
        Raylib.EndTextureMode();
    }

    public void Dispose()
    {
        StickyKeys.LetGo();
        Speaker.Close();
        WorldPicture.Close();
        Raylib.CloseWindow();
    }
}
