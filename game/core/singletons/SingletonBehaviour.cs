using Quarv.Engine;

namespace Quarv;

/// <summary>The one manager of its kind in a scene. The last one constructed is registered.</summary>
public abstract class SingletonBehaviour<T> : Component where T : SingletonBehaviour<T>
{
    // Most scenes lack most managers, and a search of the scene at every request would cost whole frames.
    static readonly List<T> all = [];

    static T? Registered { get => field.Live(); set; }

    protected SingletonBehaviour()
    {
        all.RemoveAll(one => one.Live() is null);
        all.Add((T)this);
        Registered = (T)this;
    }

    /// <summary>None in a scene without one; it is never made on demand.</summary>
    public static T? Instance => Registered ??= all.Find(one => one.Live() is { Object.Shown: true });

    /// <summary>A copy that finds another one registered removes its own object; the rest of its hook still runs.</summary>
    protected override void OnCreated()
    {
        if (Registered is { } other && other != this) Object.Destroy();
        else Registered = (T)this;
    }

    protected override void OnDestroyed()
    {
        all.Remove((T)this);
        if (Registered == this) Registered = null;
    }
}
