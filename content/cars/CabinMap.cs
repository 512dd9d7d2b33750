using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The screen in the middle of the player's car shows where he drives and the way to his target.</summary>
sealed class CabinMap(Vector2 size) : Component
{
    const float Sharp = 1250, Way = 6, Arrow = 30;

    readonly RenderTarget target = new((int)(size.X * Sharp), (int)(size.Y * Sharp));
    Sprite seen = null!;
    PaintedScreen screen = null!;

    protected override void OnCreated()
    {
        var glass = Object.AddChild("Glass");
        glass.LocalPosition = new(0, 0, -0.002f);
        seen = glass.Add(new Sprite { Seen = target, Size = size, FacesCamera = false });
        screen = glass.Add(new PaintedScreen(target, Draw));
    }

    /// <summary>Where there is no map, the car shows what it always does.</summary>
    protected override void OnFrame() => seen.Enabled = screen.Enabled = MiniMapCamera.Instance?.Target is not null && MapManager.Instance?.Picture is not null;

    static void Draw(Painter painter, Box box)
    {
        if (MiniMapCamera.Instance is not { } eye || MapManager.Instance?.Picture is not { } chart) return;
        MapPen pen = new(painter, new(eye.Sight, box));
        painter.Chart(chart, pen.View);
        if (DGraph.Instance is { } way) pen.Route(way.Line, Way);
        foreach (var arrow in MapArrow.Shown) pen.Car(arrow, arrow.IsOwn ? Arrow * 1.3f : Arrow);
    }
}
