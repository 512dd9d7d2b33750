using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A control of something that not every car has; without it, it takes no room.</summary>
sealed class Fitted(Func<bool> has, Widget content) : Widget(content)
{
    bool had;

    protected override void OnFrame()
    {
        // While controls are arranged, all of them are there.
        if (had == (UIPropertiesSystem.IsOpen || has())) return;
        had = !had;
        Layout.Refit();
    }

    public override bool Solid => false;

    protected override Vector2 Measure(Vector2 room) => had ? base.Measure(room) : default;

    protected override void Arrange(Box box)
    {
        content.Opacity = had ? 1 : 0;
        base.Arrange(box);
    }
}
