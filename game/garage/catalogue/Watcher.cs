using Quarv.Engine;

namespace Quarv;

/// <summary>How often the player opens each kind of car, and how long he looks at it.</summary>
public sealed class Watcher : Component
{
    public sealed class CarCategory
    {
        public float WatchTime { get; internal set; }
        public short ClickTime { get; internal set; }
    }

    readonly Dictionary<string, CarCategory> categories = [];
    CarCategory? watched;

    public IReadOnlyDictionary<string, CarCategory> Categories => categories;

    /// <summary>Looks from now on at this kind and no other.</summary>
    public void CategoryClicked(string categoryName)
    {
        if (!categories.TryGetValue(categoryName, out watched)) categories[categoryName] = watched = new();
        watched.ClickTime++;
    }

    public void StoppedWatching() => watched = null;

    protected override void OnFrame() => watched?.WatchTime += Clock.RealDelta;
}
