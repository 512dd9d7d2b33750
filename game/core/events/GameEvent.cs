using Quarv.Engine;

namespace Quarv;

/// <summary>A named signal between components that do not know each other. The last listener hears it first.</summary>
public sealed class GameEvent : DataAsset
{
    readonly List<GameEventListener> listeners = [];

    public void Raise()
    {
        // A response may add listeners, which wait for the next raise, and remove some that were still to come.
        GameEventListener[] present = [.. listeners];
        for (int i = present.Length - 1; i >= 0; i--)
            if (listeners.Contains(present[i]))
                present[i].OnEventRaised();
    }

    public void RegisterListener(GameEventListener listener)
    {
        if (!listeners.Contains(listener)) listeners.Add(listener);
    }

    public void UnRegisterListener(GameEventListener listener) => listeners.Remove(listener);
}

/// <summary>Answers an event while it is enabled.</summary>
public sealed class GameEventListener : Component
{
    public GameEvent? Event { get => field.Live(); set; }
    public Signal Response = new();

    public void OnEventRaised() => Response.Raise();

    protected override void OnEnabled() => Event?.RegisterListener(this);
    protected override void OnDisabled() => Event?.UnRegisterListener(this);
}
