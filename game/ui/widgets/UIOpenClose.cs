using Quarv.Engine;

namespace Quarv;

/// <summary>Clears the view: hides parts of the driving display and looks out of the car.</summary>
public sealed class UIOpenClose : Component
{
    /// <summary>Come back when the display opens again.</summary>
    public List<SceneObject> closingItems { get; init; } = [];

    /// <summary>Stay hidden.</summary>
    public List<SceneObject> onlyClosing { get; init; } = [];

    public GameEvent? open { get => field.Live(); set; }
    public GameEvent? close { get => field.Live(); set; }

    VHC_Camera? vhcCam { get => field.Live(); set; }

    protected override void OnStarted() => vhcCam = Scenes.Find<VHC_Camera>();

    public void OpenCloseObjects(bool isOpen)
    {
        foreach (var item in closingItems.Live()) item.Active = isOpen;
        if (isOpen)
        {
            open?.Raise();
            vhcCam?.ShowChosen();
            return;
        }
        foreach (var item in onlyClosing.Live()) item.Active = false;
        close?.Raise();
        ChangeCameraFPS();
    }

    public void ChangeCameraFPS() => vhcCam?.ChangeCamera(CameraMode.FPS);
    public void ShowCurrentCam() => Log.Info($"cur cam : {Database.Instance.CurrentCamera}");
}
