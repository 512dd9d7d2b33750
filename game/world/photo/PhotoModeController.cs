using Quarv.Engine;

namespace Quarv;

/// <summary>Switches the photo mode, in the car and on foot: the panels of the street give way to its own, and come back as they were.</summary>
public sealed class PhotoModeController : Component
{
    readonly List<SceneObject> hidden = [];

    /// <summary>Names the panels that give way. What steers the car stays.</summary>
    public Func<IEnumerable<SceneObject>> photoModeCarControllerUI = () => [];

    /// <summary>Shown while the car is framed, and while the player himself is.</summary>
    public SceneObject? photoModeObject { get => field.Live(); set; }
    public SceneObject? openUISystem { get => field.Live(); set; }

    /// <summary>All that stands when everything else is hidden.</summary>
    public Canvas? canvas { get => field.Live(); set; }

    /// <summary>False while only the picture is seen.</summary>
    public bool isUIActive { get; private set; } = true;

    /// <summary>The player frames his car or himself.</summary>
    public static bool IsOn => PhotoModeSystem.Instance is { isPhotoMode: true } || CharacterPhotoModeSystem.Instance is { isCharacterPhotoMode: true };

    static PhotoModeSystem Car => PhotoModeSystem.Instance!;
    static CharacterPhotoModeSystem Person => CharacterPhotoModeSystem.Instance!;

    public void ChangeMode()
    {
        bool photoMode = !IsOn, onFoot = photoMode ? ThisPlayer.IsOut : Person.isCharacterPhotoMode;
        if (onFoot) Person.CharacterPhotoModeOnOff();
        else Car.PhotoModeOnOff(photoMode);
        if (IsOn != photoMode) return;
        if (!isUIActive) PhotoModeUIClose();
        if (photoMode) hidden.AddRange(photoModeCarControllerUI().Where(panel => panel.Active));
        foreach (var panel in hidden.Live()) panel.Active = !photoMode;
        if (!photoMode) hidden.Clear();
        (onFoot ? openUISystem : photoModeObject)?.Active = photoMode;
    }

    /// <summary>Hides everything but the picture, or shows it again.</summary>
    public void PhotoModeUIClose()
    {
        isUIActive = !isUIActive;
        Canvas.Alone = isUIActive ? null : canvas;
    }

    /// <summary>What is framed may go away.</summary>
    protected override void OnFrame()
    {
        if (Car is { isPhotoMode: true, IsCarThere: false } || Person.isCharacterPhotoMode && !CharacterPhotoModeSystem.IsThere) ChangeMode();
    }

    protected override void OnDestroyed() => Canvas.Alone = null;
}
