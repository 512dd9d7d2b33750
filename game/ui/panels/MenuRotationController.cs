using Quarv.Engine;

namespace Quarv;

/// <summary>The open pages of the menu. Only the last one is shown; when it closes, the one before it comes back.</summary>
public sealed class MenuRotationController : SingletonBehaviour<MenuRotationController>
{
    readonly List<SceneObject> open = [];

    /// <summary>From the lowest to the one that is shown.</summary>
    public IReadOnlyList<SceneObject> openObjects => [.. open.Live()];

    /// <summary>The caller shows the panel itself. One that lies further down comes up.</summary>
    public void OpenObject(SceneObject panel)
    {
        Forget();
        open.Remove(panel);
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

    /// <summary>A panel that was destroyed elsewhere is no longer open.</summary>
    void Forget() => open.RemoveAll(panel => panel.Live() is null);
}
