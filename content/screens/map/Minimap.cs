using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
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
            // No map shows the rooms of a house, and in his seat the driver has one before him.
            .Always(map => map.Opacity = CharacterHouseSystem.Instance is { Inside: not null } || CabinMap.IsSeen ? 0 : 1));
        this.With(new HotKey(KeyboardKey.T, zoom.MainMapOpen));
    }

    /// <summary>Friends and the target beyond the edge stay at it as arrows, so that one finds them again; a target within has a pin.</summary>
    /// <param name="cars">How large cars are drawn.</param>
    /// <param name="edge">How far off the middle the map ends in a direction.</param>
    public static void DrawBeyond(MapPen pen, float cars, Func<Vector2, Vector2> edge)
    {
        var middle = pen.View.Box.Centre;
        foreach (var arrow in MapArrow.Shown)
            if (arrow is { IsOwn: false, Name: not null } && pen.View.Towards(arrow.Object.DrawnPose.Position) is { } way && Aside(way.At, way.IsBehind) is { } aside)
                pen.Arrow(middle + edge(aside) - aside * 6, aside, cars * 0.75f, arrow.Colour);
        if (MinimapIndicator.instance is not { Object.Shown: true, targetPoint: { } target } || pen.View.Towards(target.Position) is not { } there) return;
        if (Aside(there.At, there.IsBehind) is { } beyond) pen.Arrow(middle + edge(beyond) - beyond * 4, beyond, cars * 1.1f, Colours.Accent);
        else pen.Target(there.At, cars * 1.4f);

        Vector2? Aside(Vector2 at, bool isBehind)
        {
            // He rides with that friend.
            if (at == middle) return null;
            var aside = Vector2.Normalize(at - middle) * (isBehind ? -1 : 1);
            return !isBehind && Vector2.Distance(at, middle) < edge(aside).Length() ? null : aside;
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
        DrawBeyond(new(painter, view), Cars, way => way * (glass.W / 2));
        painter.Edge(box, Corner.Round, Colours.White.At(0.16f));
        // The key that opens the whole map.
        var key = Box.Around(Painter.OnCircle(box.Centre, Side / 2 - 8, 225), 17);
        painter.On(Panes.Hud, key);
        painter.TextIn(key, "T", TextStyles.Tag, Colours.Text, 0.5f);
    }
}
