using Quarv.Engine;

namespace Quarv;

/// <summary>Found or made on first use, and kept for the whole run from then on.</summary>
public abstract class PersistentSingleton<TSelfType> : Component where TSelfType : PersistentSingleton<TSelfType>, new()
{
    static TSelfType? Registered { get => field.Live(); set; }

    public static TSelfType Instance => Registered ?? Register();

    static TSelfType Register()
    {
        var found = Scenes.Find<TSelfType>() ?? new SceneObject(typeof(TSelfType).Name).Add<TSelfType>();
        found.Object.KeepAcrossScenes();
        return Registered = found;
    }

    protected override void OnDestroyed()
    {
        if (Registered == this) Registered = null;
    }
}

/// <summary>Runs what must not end when a panel closes or a scene goes.</summary>
public sealed class Background : PersistentSingleton<Background>;
