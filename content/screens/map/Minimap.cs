using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Content.Kit;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The round map that turns with the player's car. A click on it opens the whole city.</summary>
sealed class Minimap : Widget
{
    public const float Side = 272;

    const float Rim = 6, Marks = 32, Cars = 36, Way = 7;

    public Minimap(MinimapZoom zoom)
    {
        var picture = new Button(Panes.Bare, 0, 0, new Drawing(Side, Side, Draw)) { PressedSize = 0.97f }
            .Named("MapButton").Keyed("Map", "T").Does(zoom.MainMapOpen);
        Contains(Screen(TopLeft(Overlay(picture,
            Live(() => Rooms.Inside, shared => shared ? new AtHand(Column(4,
                IconButton(Icons.Plus, 40).Named("ZoomIn").Does(zoom.ZoomIn), IconButton(Icons.Minus, 40).Named("ZoomOut").Does(zoom.ZoomOut))) : Gap())
                .Anchored(Anchor.At(1, 1))).With(new UIProperty("Minimap"))))
            // No map shows the rooms of a house.
            .Always(map => map.Opacity = CharacterHouseSystem.Instance is { Inside: not null } ? 0 : 1));
        this.With(new HotKey(KeyboardKey.T, zoom.MainMapOpen));
    }

    /// <summary>Friends beyond the circle stay at its edge, so that one finds them again.</summary>
    static void DrawFriends(MapPen pen)
    {
        var (middle, radius) = (pen.View.Box.Centre, pen.View.Box.W / 2);
        foreach (var arrow in MapArrow.Shown)
        {
            if (arrow is not { IsOwn: false, Name: not null } || pen.View.Towards(arrow.Object.DrawnPose.Position) is not { } way) continue;
            if (!way.IsBehind && Vector2.Distance(way.At, middle) < radius) continue;
            var aside = Vector2.Normalize(way.At - middle) * (way.IsBehind ? -1 : 1);
            pen.Arrow(middle + aside * (radius - 6), aside, Cars * 0.75f, arrow.Colour);
        }
    }

    /// <summary>Within the circle a pin, and beyond it an arrow at the edge.</summary>
    static void DrawTarget(MapPen pen, Vector3 target)
    {
        var (middle, radius) = (pen.View.Box.Centre, pen.View.Box.W / 2);
        if (pen.View.Towards(target) is not { } way) return;
        if (!way.IsBehind && Vector2.Distance(way.At, middle) < radius) pen.Target(way.At, Cars * 1.4f);
        else
        {
            var aside = Vector2.Normalize(way.At - middle) * (way.IsBehind ? -1 : 1);
            pen.Arrow(middle + aside * (radius - 4), aside, Cars * 1.1f, Colours.Accent);
        }
    }

    /// <summary>Keeps clear of it in the same corner.</summary>
    public static Widget Beside(Widget panel) => Row(Space.M, Gap().Wide(Side), panel);

    static void Draw(Painter painter, Box box)
    {
        if (MiniMapCamera.Instance is not { } eye || MapManager.Instance?.Picture is not { } chart) return;
        painter.Shadow(box, Corner.Round, 16, Colours.Black.At(0.5f));
        painter.Fill(box, Corner.Round, Colours.Night.At(0.85f));
        var glass = box.Inset(Rim);
        ChartView view = new(eye.Sight, glass);
        using (painter.Within(glass))
        {
            painter.Chart(chart, view);
            MapPen pen = new(painter, view);
            if (DGraph.Instance is { } way) pen.Route(way.Line, Way);
            foreach (var mark in MapMark.Shown) pen.Place(mark, Marks);
            pen.ParkedCar(Marks);
            foreach (var arrow in MapArrow.Shown)
                if (!arrow.IsOwn) pen.Car(arrow, Cars);
            foreach (var arrow in MapArrow.Shown)
                if (arrow.IsOwn) pen.Car(arrow, Cars * 1.15f);
        }
        DrawFriends(new(painter, view));
        if (MinimapIndicator.instance is { Object.Shown: true, targetPoint: { } target }) DrawTarget(new(painter, view), target.Position);
        painter.Edge(box, Corner.Round, Colours.White.At(0.16f));
        // The key that opens the whole map.
        var key = Box.Around(Painter.OnCircle(box.Centre, Side / 2 - 8, 225), 17);
        painter.On(Panes.Hud, key);
        painter.TextIn(key, "T", TextStyles.Tag, Colours.Text, 0.5f);
    }
}
