using System.Numerics;
using Quarv.Engine;
using Raylib_cs;
using static Quarv.Engine.Build;

namespace Quarv.Content;

/// <summary>The whole city over the window, with a legend of all that can be done in it. Alone the ride waits meanwhile.</summary>
sealed class CityMap : Cover
{
    const float Sign = 34;

    bool opening;

    public CityMap(MinimapZoom zoom)
    {
        MainCameraZoomController eye = new();
        Contains(new MapSheet(eye).With(eye), Screen(
            TopLeft(Card(Panes.Float, Space.L, Space.L, Column(Space.M,
                Column(0, Title(CityName), Small("Drag to move, turn the wheel to come closer"), Small("Click a sign to be led there")),
                Live(() => string.Join(' ', MapMark.Kinds), _ => Legend()),
                Live(() => RouteTarget.Goal is { } goal && !eye.Sees(goal.Position), away => away
                    ? Button("Show where to go", Icons.MapPin).Named("ShowGoal").Does(() => eye.Show(RouteTarget.Goal!.Position)) : Gap()),
                MapSideChanges.Instance is { } sides ? Button("Other side", Icons.Map).Named("OtherSide").Does(() =>
                {
                    sides.changeSide();
                    eye.ShowAll();
                }) : Gap(),
                // It brings his own car, and him with it.
                Live(() => DriverMovementSystem.instance is { isPassenger: true } ? null : FootballCarsHelper.Instance, pitch => pitch is null ? Gap()
                    : Column(Space.S, Small("Play football"), Row(
                    SmallButton("Red side").Named("RedSide").Does(zoom.MainMapClose).Does(() => GivingUp.Before("Give the errand up and play?", pitch.SendToStadium_1)).Grow(),
                    SmallButton("Blue side").Named("BlueSide").Does(zoom.MainMapClose).Does(() => GivingUp.Before("Give the errand up and play?", pitch.SendToStadium_2)).Grow())))))),
            TopRight(IconButton(Icons.Close).Named("CloseMap").Keyed("Back", "T").Does(zoom.MainMapClose))));
        (StartsHidden, KeysDrive) = (true, true);
        this.With(new Back(zoom.MainMapClose)).With(new Always(() => Follow(zoom)));
    }

    static string CityName => MapCatalogue.Scenes.FirstOrDefault(map => map.Name == Scenes.Active.Name)?.Title ?? "";

    static Widget Legend() => Column(Space.S, [.. MapMark.Kinds.Select(kind =>
    {
        var sign = MapSign.Of(kind);
        return Row(Space.S, new Drawing(Sign, Sign, (painter, box) => MapPen.Badge(painter, sign, box.Centre, Sign)), Text(MapSign.NameOf(kind)),
            kind == MissionType.rescuefriend && VXReputationSystem.Instance is { } titles ? Renown(titles.Own) : Gap());
    })]);

    /// <summary>Friends in need talk about whoever helps them.</summary>
    static Widget Renown(VXReputationReference own) => Row(Space.XS, Rest(), new ImageBox(own.ReputationDetailIcon, Sign, Sign)).Grow();

    /// <summary>The key that has opened it closes it again.</summary>
    void Follow(MinimapZoom zoom)
    {
        bool held = Hand.HoldsOnPage(KeyboardKey.T);
        if (!held) opening = false;
        else if (!opening) zoom.MainMapClose();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        opening = true;
        LevelLoader.Instance?.Pause();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        LevelLoader.Instance?.Resume();
    }
}

/// <summary>The map itself, under the hand.</summary>
sealed class MapSheet : Widget
{
    const float Marks = 46, Cars = 40, Way = 8;

    readonly MainCameraZoomController eye;
    readonly MapNames names = new(Marks);
    readonly List<(MapMark Mark, Vector2 At)> signs = [];

    public MapSheet(MainCameraZoomController eye)
    {
        this.eye = eye;
        Pointer pointer = new() { TakesDrags = true, TakesWheel = true };
        pointer.Dragged += touch => eye.Move(View.Under(touch.At - touch.Step) - View.Under(touch.At));
        pointer.Clicked += touch => Choose(touch.At);
        pointer.Wheeled += notches => eye.Zoom(notches, View.Under(FromWindow(Hand.At)));
        this.With(pointer);
    }

    ChartView View => new(eye.Sight, Box, eye.Size);

    protected override Vector2 Measure(Vector2 room) => room;

    protected override void Draw(Painter painter)
    {
        eye.Aspect = Box.W / Box.H;
        var view = View;
        if (MapManager.Instance?.Picture is { } chart) painter.Chart(chart, view);
        MapPen pen = new(painter, view);
        if (DGraph.Instance is { } way) pen.Route(way.Line, Way);
        names.Draw(painter, view, Box.H / (2 * eye.Size));
        DrawSigns(painter, view);
        pen.ParkedCar(Marks, 0);
        foreach (var arrow in MapArrow.Shown)
        {
            if (!arrow.IsOwn) pen.Car(arrow, Cars);
            pen.NameOf(arrow, Cars);
        }
        foreach (var arrow in MapArrow.Shown)
            if (arrow.IsOwn) pen.Car(arrow, Cars);
        if (RouteTarget.Goal is { } goal && view.Of(goal.Position) is { } at) DrawGoal(pen, at, eye.Sees(goal.Position));
    }

    /// <summary>Where it lies beyond the map an arrow at the edge points there.</summary>
    void DrawGoal(MapPen pen, Vector2 at, bool seen)
    {
        if (seen)
        {
            pen.Target(at, Marks);
            return;
        }
        var room = Box.Part(MainCameraZoomController.Legend, 1).Inset(Marks);
        var way = at - room.Centre;
        var beyond = Vector2.Abs(way) / (room.Size / 2);
        pen.Arrow(room.Centre + way / MathF.Max(1, MathF.Max(beyond.X, beyond.Y)), way, Cars * 1.5f, Colours.Accent);
    }

    /// <summary>Those that would overlap make room for each other.</summary>
    void DrawSigns(Painter painter, in ChartView view)
    {
        signs.Clear();
        foreach (var mark in MapMark.Shown)
            if (view.Of(mark.Object.Position) is { } at) signs.Add((mark, at));
        for (int pass = 0; pass < 4; pass++)
            for (int i = 0; i < signs.Count; i++)
                for (int j = 0; j < i; j++)
                {
                    var apart = signs[i].At - signs[j].At;
                    float missing = Marks - apart.Length();
                    if (missing <= 0) continue;
                    var push = (apart.LengthSquared() < 1 ? Vector2.UnitX : Vector2.Normalize(apart)) * missing / 2;
                    (signs[i], signs[j]) = (signs[i] with { At = signs[i].At + push }, signs[j] with { At = signs[j].At - push });
                }
        foreach (var (mark, at) in signs) MapPen.Badge(painter, MapSign.Of(mark.Kind), at, Marks);
        var pointed = SignAt(FromWindow(Hand.At));
        foreach (var (mark, at) in signs)
            if (mark == pointed || mark == MapMark.Chosen) MapPen.Plate(painter, mark.Name ?? MapSign.NameOf(mark.Kind).Said, at + new Vector2(0, Marks * 0.6f), Colours.White);
    }

    /// <summary>Another click takes it back.</summary>
    void Choose(Vector2 at)
    {
        var friend = FriendAt(at);
        var sign = friend is null ? SignAt(at) : null;
        (MapMark.Chosen, MapArrow.Chosen) = (sign == MapMark.Chosen ? null : sign, friend == MapArrow.Chosen ? null : friend);
    }

    MapArrow? FriendAt(Vector2 hand)
    {
        var view = View;
        foreach (var arrow in MapArrow.Shown)
            if (arrow is { IsOwn: false, Name: not null } && view.Of(arrow.Object.Position) is { } at && Vector2.Distance(at, hand) < Cars / 2) return arrow;
        return null;
    }

    MapMark? SignAt(Vector2 hand) => signs.Find(sign => Vector2.Distance(sign.At, hand) < Marks / 2).Mark;
}
