using Quarv.Engine;

namespace Quarv;

/// <summary>Lets several parts of a panel open or close together.</summary>
public sealed class FlowtweenContainer : Component
{
    public Opening[] tweens { get; init; } = [];

    public void PlayAllTweens()
    {
        foreach (var tween in tweens) tween.Toggle();
    }
}

/// <summary>Hides what was said a while after it was shown.</summary>
public sealed class ChatTextCloser : Component
{
    const float Stays = 5;

    double shown;

    public void CloseObject() => Object.Active = false;

    protected override void OnEnabled() => shown = Clock.Time;

    protected override void OnFrame()
    {
        if (Clock.Time - shown >= Stays) CloseObject();
    }
}
