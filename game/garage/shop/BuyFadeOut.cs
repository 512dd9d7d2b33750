using Quarv.Engine;

namespace Quarv;

/// <summary>Uncovers slowly what lies behind its widget, once it is told to.</summary>
public sealed class BuyFadeOut : Component
{
    float part;

    public bool isBuy { get; set; }

    /// <summary>Seconds.</summary>
    public float duration { get; init; } = 5;

    protected override void OnFrame()
    {
        if (!isBuy) return;
        part += Clock.Delta / duration;
        Object.Get<Widget>()?.Opacity = 1 - Math.Min(part, 1);
        if (part < 1) return;
        (isBuy, part) = (false, 0);
        Object.Active = false;
        Object.Get<Widget>()?.Opacity = 1;
    }
}
