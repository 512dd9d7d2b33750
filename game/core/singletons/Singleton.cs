using Quarv.Engine;

namespace Quarv;

/// <summary>A plain object that is made on first use.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static T? registered;

    protected Singleton() => registered = (T)this;

    public static T Instance => registered ?? new T();
}

/// <summary>The one data asset of its kind.</summary>
public abstract class SingletonDataAsset<T> : DataAsset where T : SingletonDataAsset<T>
{
    static T? Registered { get => field.Live(); set; }

    public static T? Instance => Registered ??= Assets.All<T>().FirstOrDefault();
}

/// <summary>Keeps the set of all live components of its kind.</summary>
public abstract class MultipleBehaviour<T> : Component where T : MultipleBehaviour<T>
{
    public static readonly HashSet<T> Instances = [];

    protected override void OnCreated()
    {
        Instances.Add((T)this);
        Instances.RemoveWhere(one => one.Live() is null);
    }

    protected override void OnDestroyed() => Instances.Remove((T)this);
}
