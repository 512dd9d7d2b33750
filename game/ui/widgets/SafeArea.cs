using Quarv.Engine;

namespace Quarv;

/// <summary>Keeps its panel where the screen shows it whole.</summary>
public sealed class SafeArea : Component
{
    protected override void OnCreated() => SetSafeArea();

    public void SetSafeArea()
    {
        if (Object.Get<Widget>() is not { } panel) return;
        var (area, window) = (Canvas.SafeArea, Canvas.Window);
        panel.Anchor = Anchor.Between(area.X / window.X, area.Y / window.Y, area.Right / window.X, area.Bottom / window.Y);
    }
}
