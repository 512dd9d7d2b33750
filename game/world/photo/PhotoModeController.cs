using Quarv.Engine;

namespace Quarv;

/// <summary>Switches the photo mode: the panels of the drive give way to its own, and come back as they were.</summary>
public sealed class PhotoModeController : Component
{
    readonly List<SceneObject> hidden = [];

    /// <summary>Names the panels that give way. What steers the car stays.</summary>
    public Func<IEnumerable<SceneObject>> photoModeCarControllerUI = () => [];

    /// <summary>Shown in photo mode alone.</summary>
    public SceneObject? photoModeObject { get => field.Live(); set; }

    static PhotoModeSystem System => PhotoModeSystem.Instance!;

    public void ChangeMode()
    {
        bool photoMode = !System.isPhotoMode;
        System.PhotoModeOnOff(photoMode);
        if (System.isPhotoMode != photoMode) return;
        if (photoMode) hidden.AddRange(photoModeCarControllerUI().Where(panel => panel.Active));
        foreach (var panel in hidden.Live()) panel.Active = !photoMode;
        if (!photoMode) hidden.Clear();
        photoModeObject?.Active = photoMode;
    }

    protected override void OnFrame()
    {
        if (System is { isPhotoMode: true, IsCarThere: false }) ChangeMode();
    }
}
