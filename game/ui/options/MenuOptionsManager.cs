using Quarv.Engine;

namespace Quarv;

/// <summary>Holds the pages of the options together. They open on the first one, and read what is stored each time.</summary>
public sealed class MenuOptionsManager : SingletonBehaviour<MenuOptionsManager>
{
    public Signal optionsEnabled = new();

    /// <summary>Shows one page.</summary>
    public required Action<int> mainPanelChange { get; init; }

    /// <summary>None beside the road.</summary>
    public static MenuMuzik? menuMusic => MenuMuzik.Instance;

    public void MainPanelChange(int state) => mainPanelChange(state);

    protected override void OnEnabled()
    {
        MainPanelChange(0);
        optionsEnabled.Raise();
    }
}
