using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>F12 takes a picture. P frames one first.</summary>
sealed class PhotoKey : Widget
{
    public PhotoKey() => this.With(new HotKey(KeyboardKey.F12, Take)).With(new HotKey(KeyboardKey.P, Frame));

    protected override System.Numerics.Vector2 Measure(System.Numerics.Vector2 room) => default;

    public static void Frame()
    {
        if (DriverMovementSystem.instance is { isPassenger: true })
            Scenes.Find<Toasts>()?.Show(Icons.Camera, "Photo mode", "While you ride along, F12 takes the pictures");
        else Scenes.Find<PhotoModeController>()?.ChangeMode();
    }

    /// <summary>Whoever holds the phone before himself takes that picture.</summary>
    public static void Take()
    {
        if (CharacterPhotoModeSystem.Instance is { IsPosing: true } self) self.Screenshot();
        else VHC_SceneManager.Instance?.mainCamera?.Object.Get<ScreenshotScript>()?.TakeHiResShot();
    }

    protected override void OnEnabled() => ScreenshotScript.Taken += Tell;
    protected override void OnDisabled() => ScreenshotScript.Taken -= Tell;

    static void Tell(string path, Exception? error)
    {
        if (Scenes.Find<Toasts>() is not { } toasts) return;
        if (error is null) toasts.Show(Icons.Camera, "The picture is taken", "Saved in your pictures");
        else toasts.Show(Icons.Warning, "The picture could not be kept", $"{error.Message}", Colours.Warning);
    }
}
