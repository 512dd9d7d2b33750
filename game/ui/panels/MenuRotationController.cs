using Quarv.Engine;

namespace Quarv;

/// The open pages of the menu. Only the last one is shown; when it closes, the one before it comes back.
public sealed class MenuRotationController : SingletonBehaviour<MenuRotationController>
{
    readonly List<SceneObject> open = [];

    /// From the lowest to the one that is shown.
    public IReadOnlyList<SceneObject> openObjects => [.. open.Live()];

    /// The caller shows the panel itself.
    public void OpenObject(SceneObject panel)
    {
        Forget();
        if (open.Contains(panel)) return;
        if (open.Count > 0) open[^1].Active = false;
        open.Add(panel);
    }

    public void CloseObject(SceneObject panel)
    {
        panel.Active = false;
        open.Remove(panel);
        Forget();
        if (open.Count > 0) open[^1].Active = true;
        else if (panel.Get<ProfileView>() is not null) panel.Destroy();
    }

    /// A panel that was destroyed elsewhere is no longer open.
    void Forget() => open.RemoveAll(panel => panel.Live() is null);
}
