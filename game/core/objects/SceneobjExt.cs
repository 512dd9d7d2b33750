using Quarv.Engine;

namespace Quarv;

public static class SceneobjExt
{
    public static void CloseIfOpen(this SceneObject go)
    {
        if (go.Active) go.Active = false;
    }

    public static void DestroyChildren(this SceneObject o)
    {
        foreach (var child in o.Children) child.Destroy();
    }

    /// <summary>Shows or hides all other children of its parent.</summary>
    public static void SetActiveNeighbours(this SceneObject obj, bool isActive)
    {
        foreach (var neighbour in obj.Parent!.Children.ToArray())
            if (neighbour != obj)
                neighbour.Active = isActive;
    }
}

public static class TransformExt
{
    /// <summary>Hidden ones too, in every loaded scene.</summary>
    public static T[] FindObjects<T>(this EngineObject _) where T : class => [.. Scenes.FindAll<T>(hiddenToo: true)];

    public static T[] FindObjectsInScene<T>(this EngineObject _, Scene s) where T : class =>
        [.. s.Roots.SelectMany(root => root.All<T>(hiddenToo: true))];
}

public static class RemoveComponentExtension
{
    public static void RemoveComponent<T>(this SceneObject obj, bool immedia) where T : Component
    {
        if (obj.Get<T>() is not { } component) Log.Error("Component is null");
        else if (immedia) component.DestroyNow();
        else component.Destroy();
    }
}
