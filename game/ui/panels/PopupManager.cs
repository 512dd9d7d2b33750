using Quarv.Engine;

namespace Quarv;

/// Opens the menu's pop-ups. Each is made from the template named like the object that marks its place.
public sealed class PopupManager : Component
{
    public required BlueprintEvents PrefEvents { get; init; }
    public required SceneObject TopPanel { get; init; }

    public GameEvent? CloseTopPanel { get => field.Live(); set; }
    public GameEvent? OpenTopPanel { get => field.Live(); set; }
    public GameEvent? CloseOptionsButton { get => field.Live(); set; }
    public GameEvent? OpenOptionsButton { get => field.Live(); set; }

    /// Whether a new pop-up lies just below the top bar.
    public bool IsSetSibling { get; set; } = true;

    /// Address of the sister game's store page.
    public string VandrelPage { get; set; } = "";

    public int TopPanelIndex { get; private set; }

    /// The last one that was asked for.
    public string BlueprintName { get; private set; } = "";

    public void CreatePopup(SceneObject PopupPosition)
    {
        var member = PopupPosition.Get<PopupMember>();
        if (member is { HideTopPanel: true }) CloseTopPanel?.Raise();
        if (member is { HideSettingsButton: true }) CloseOptionsButton?.Raise();
        if (IsSetSibling) PopupPosition.Index = TopPanelIndex - 1;
        BlueprintName = PopupPosition.Name;
        PrefEvents.CreatePopup(BlueprintName, 1, PopupPosition);
    }

    /// The store page of the sister game.
    public void OpenVandrel()
    {
        WebPage.Open(VandrelPage);
        Prefstore.SetInt("VandrelPopup", 1);
        Prefstore.Save();
    }

    protected override void OnCreated() => TopPanelIndex = TopPanel.Index;
}

/// What a pop-up's place asks of the menu around it.
public sealed class PopupMember : Component
{
    public bool HideTopPanel { get; set; }
    public bool HideSettingsButton { get; set; }

    public void ActivatePopup()
    {
        Log.Info("Trying to activate popup");
        if (Object.Children is [var first, ..]) first.Active = true;
    }
}

/// Ends a pop-up together with the place that held it.
public sealed class PopupParentDisable : Component
{
    public void DisableMyParent()
    {
        if (Object.Parent is { } parent) parent.Active = false;
        Object.Destroy();
    }
}
