using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>The screen in the middle of the player's car shows where he drives and the way to his target.</summary>
sealed class CabinMap(Vector2 size) : Component
{
    const float Sharp = 1250, Way = 6, Arrow = 30, Marks = 26;

    static CabinMap? last { get => field.Live(); set; }

    /// <summary>The driver sits before it and looks ahead: he has a map already.</summary>
    public static bool IsSeen => last is { Object.Shown: true, seen.Enabled: true } map && VHC_SceneManager.Instance?.activePlayerCamera is { cameraMode: CameraMode.FPS, cam.Object: { } eye }
        && Vector3.Dot(eye.Forward, map.Object.Forward) > 0.8f;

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

    protected override void OnEnabled() => last = this;

    /// <summary>Where there is no map, the car shows what it always does.</summary>
    protected override void OnFrame() => seen.Enabled = screen.Enabled = MiniMapCamera.Instance?.Target is not null && MapManager.Instance?.Picture is not null;

    static void Draw(Painter painter, Box box)
    {
        if (MiniMapCamera.Instance is not { } eye || MapManager.Instance?.Picture is not { } chart) return;
        MapPen pen = new(painter, new(eye.Sight, box));
        painter.Chart(chart, pen.View);
        if (DGraph.Instance is { } way) pen.Route(way.Line, Way);
        foreach (var mark in MapMark.Shown) pen.Place(mark, Marks);
        foreach (var arrow in MapArrow.Shown) pen.Car(arrow, arrow.IsOwn ? Arrow * 1.3f : Arrow);
        var half = new Vector2(box.W, box.H) / 2;
        Minimap.DrawBeyond(pen, Arrow, way => way * MathF.Min(half.X / MathF.Max(MathF.Abs(way.X), 0.001f), half.Y / MathF.Max(MathF.Abs(way.Y), 0.001f)));
    }
}
