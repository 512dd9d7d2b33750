using System.Numerics;
using Quarv.Engine;

namespace Quarv;

/// <summary>
/// Lets the player arrange the controls that he sees: where each stands, how large and how clear it is. He steps back as often as he likes,
/// and what he does not save was never done.
/// </summary>
public sealed class UIPropertiesSystem : SingletonBehaviour<UIPropertiesSystem>
{
    /// <summary>There could be more arrangements than one.</summary>
    public const string uiPropertyKey = "Profile0";

    /// <summary>There the glass has snow on it, or always stays clear.</summary>
    static readonly string[] snowSceneList = ["MetroCityMedium", "CountryCityOpenWorldDay", "sf_day", "sf_night"];

    readonly Stack<(UIProperty Control, ControlPlace Place)[]> uiBackInfo = [];
    readonly Dictionary<SceneObject, bool> uiAllActiveButtons = [];
    ControlPlace before;

    /// <summary>Where the hand has put it, whatever room its size needs.</summary>
    Vector2 put;

    /// <summary>Sliders and buttons for it.</summary>
    public SceneObject? uiPropertyPanel { get => field.Live(); set; }

    /// <summary>The control that the sliders belong to.</summary>
    public UIProperty? currentReference { get => field.Live(); private set; }

    /// <summary>Whether anything would be lost.</summary>
    public bool isChanging => uiBackInfo.Count > 0;

    public static bool IsOpen { get; private set; }

    /// <summary>Takes the places from the save. Each control goes to its own when it is laid out.</summary>
    public static void Load()
    {
        UIProperty.Saved = Database.Instance.GamePlayUIProperty.GetValueOrDefault(uiPropertyKey)?
            .ToDictionary(entry => entry.Key, entry => new SavedPlace(new(entry.Value.uiAnchoredPosition.X, entry.Value.uiAnchoredPosition.Y),
                entry.Value.uiScale.X, entry.Value.uiTransparentVal)) ?? [];
        foreach (var control in UIProperty.Shown) control.Load();
    }

    /// <summary>Alone the game stands still meanwhile.</summary>
    public void StartUIPropertySystem()
    {
        if (IsOpen || uiPropertyPanel is not { } panel) return;
        IsOpen = true;
        if (VHC_MobileButtons.Current?.sirenObj is { } sirens)
        {
            uiAllActiveButtons[sirens] = sirens.Active;
            sirens.Active = true;
        }
        LevelLoader.Instance?.Pause();
        panel.Active = true;
    }

    /// <summary>What was not saved goes back to where it was.</summary>
    public void StopUIPropertySystem()
    {
        if (!IsOpen) return;
        IsOpen = false;
        foreach (var (button, was) in uiAllActiveButtons)
            if (button.Live() is not null) button.Active = was;
        uiAllActiveButtons.Clear();
        uiBackInfo.Clear();
        currentReference = null;
        uiPropertyPanel?.Active = false;
        foreach (var control in UIProperty.Shown) control.Load();
        ResumeGame();
    }

    public void SetCurrentUI(UIProperty current) => (currentReference, before, put) = (current, current.Place, current.Place.Moved);

    /// <summary>What grows over the edge of the screen makes way from it until it shrinks: each size is there when one comes back.</summary>
    /// <param name="val">Percent of its own size.</param>
    public void SetCurrentUIScale(float val)
    {
        Change(place => place with { Moved = put, Zoom = val / 100 });
        currentReference?.MoveIn();
    }

    public void SetCurrentUIColorTransparent(float val) => Change(place => place with { Opacity = val });

    void Change(Func<ControlPlace, ControlPlace> change)
    {
        if (currentReference is { } control) control.Place = change(control.Place);
    }

    /// <summary>The hand has let go: from here one can step back.</summary>
    public void SaveProperty()
    {
        if (currentReference is not { } control || control.Place == before) return;
        uiBackInfo.Push([(control, before)]);
        before = control.Place;
    }

    public void BackProperty()
    {
        if (!uiBackInfo.TryPop(out var step)) return;
        foreach (var (control, place) in step) control.Place = place;
        SetCurrentUI(step.Length == 1 || currentReference is null ? step[0].Control : currentReference);
    }

    /// <summary>All to where the game has them. One can step back from it, too.</summary>
    public void Reset()
    {
        var moved = UIProperty.Shown.Where(control => control.Place != ControlPlace.Default).Select(control => (control, control.Place)).ToArray();
        if (moved.Length == 0) return;
        uiBackInfo.Push(moved);
        foreach (var (control, _) in moved) control.Place = ControlPlace.Default;
        if (currentReference is { } chosen) SetCurrentUI(chosen);
    }

    public void Save()
    {
        foreach (var control in uiBackInfo.SelectMany(step => step).Select(step => step.Control).Distinct()) control.Save();
        uiBackInfo.Clear();
        var (profiles, save) = (Database.Instance.GamePlayUIProperty, Database.Instance);
        profiles[uiPropertyKey] = UIProperty.Saved.ToDictionary(entry => entry.Key, entry => new UIPropertyInfo
        {
            uiAnchoredPosition = new(entry.Value.Centre, 0), uiScale = new(entry.Value.Zoom),
            uiTransparentVal = entry.Value.Opacity, uiIsActive = true,
        });
        save.GamePlayUIProperty = profiles;
        save.Save(true);
    }

    public static bool MayRain => !snowSceneList.Contains(Scenes.Active.Name);

    /// <summary>Drops on the lens, or none, in this ride and all others.</summary>
    public static void RainOnOff()
    {
        if (!MayRain) return;
        RealisticRainDrop.IsWanted = !RealisticRainDrop.IsWanted;
        VHC_SceneManager.Instance?.activePlayerCamera?.Object.GetBelow<RealisticRainDrop>()?.Enabled = RealisticRainDrop.IsWanted;
    }

    public void ResumeGame()
    {
        if (LevelLoader.Instance is { IsPaused: true } level) level.Resume();
    }

    protected override void OnDestroyed()
    {
        IsOpen = false;
        base.OnDestroyed();
    }
}
