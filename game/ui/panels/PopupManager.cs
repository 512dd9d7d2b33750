using Quarv.Engine;

namespace Quarv;

/// <summary>Opens the menu's pop-ups. Each is made from the template named like the object that marks its place.</summary>
public sealed class PopupManager : Component
{
    public required BlueprintEvents PrefEvents { get; init; }
    public required SceneObject TopPanel { get; init; }

    public GameEvent? CloseTopPanel { get => field.Live(); set; }
    public GameEvent? OpenTopPanel { get => field.Live(); set; }
    public GameEvent? CloseOptionsButton { get => field.Live(); set; }
    public GameEvent? OpenOptionsButton { get => field.Live(); set; }

    /// <summary>Whether a new pop-up lies just below the top bar.</summary>
    public bool IsSetSibling { get; set; } = true;

    /// <summary>Address of the sister game's store page.</summary>
    public string VandrelPage { get; set; } = "";

    public int TopPanelIndex { get; private set; }

    /// <summary>The last one that was asked for.</summary>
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

    /// <summary>The store page of the sister game.</summary>
    public void OpenVandrel()
    {
        WebPage.Open(VandrelPage);
        Prefstore.SetInt("VandrelPopup", 1);
        Prefstore.Save();
    }

    protected override void OnCreated() => TopPanelIndex = TopPanel.Index;
}

/// <summary>What a pop-up's place asks of the menu around it.</summary>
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

/// <summary>Ends a pop-up together with the place that held it.</summary>
public sealed class PopupParentDisable : Component
{
    public void DisableMyParent()
    {
        if (Object.Parent is { } parent) parent.Active = false;
        Object.Destroy();
    }
}
