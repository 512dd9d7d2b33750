using System.Globalization;
using Quarv.Engine;

namespace Quarv;

/// <summary>Takes a picture of what its camera sees, without the controls, and puts it into the player's folder.</summary>
public sealed class ScreenshotScript : Component
{
    /// <summary>Where it lies, or why there is none.</summary>
    public static Signal<string, Exception?> Taken = new();

    /// <summary>Times as wide and high as the window.</summary>
    const int Finer = 2;

    bool takeHiResShot;

    public void TakeHiResShot() => takeHiResShot = true;

    /// <summary>None where nothing can be kept.</summary>
    public static string? ScreenShotName(int width, int height) => PlayerFolder.Current?.Path is not { } folder ? null
        : Path.Combine(folder, "screenshots", $"screen_{width}x{height}_{DateTime.Now.ToString("yyyy-MM-dd_HH-mm-ss", CultureInfo.InvariantCulture)}.png");

    protected override void OnLateFrame()
    {
        if (!takeHiResShot) return;
        takeHiResShot = false;
        var size = Canvas.Window * Canvas.Scale * Finer;
        if (Object.Get<Camera>() is { } camera && WorldPicture.Take(camera, (int)size.X, (int)size.Y) is { } seen) _ = Keep(seen);
    }

    public static async Task Keep(Pixels seen)
    {
        string path = ScreenShotName(seen.Width, seen.Height) ?? "";
        try
        {
            if (path == "") throw new IOException("There is no folder to keep it in");
            path = await Task.Run(() => Write(path, seen.ToPng()));
            Log.Info($"Took screenshot to: {path}");
            Taken.Raise(path, null);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Taken.Raise(path, error); }
    }

    /// <summary>Two of the same second lie side by side.</summary>
    static string Write(string path, byte[] png)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string free = path;
        for (int i = 2; File.Exists(free); i++) free = path.Replace(".png", $"_{i}.png");
        File.WriteAllBytes(free, png);
        return free;
    }
}
