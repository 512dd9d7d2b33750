using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// <summary>Draws what moves or comes and goes over a map: the way to the target, places, cars.</summary>
readonly ref struct MapPen(Painter painter, in ChartView view)
{
    const float Outline = 2.4f;

    /// <summary>Metres within which he sees it, and its sign would lie under his arrow.</summary>
    const float Beside = 15;

    readonly ChartView view = view;

    public ChartView View => view;

    public void Route(IReadOnlyList<Vector3> line, float width)
    {
        Span<Vector2> pair = stackalloc Vector2[2];
        for (int pass = 0; pass < 2; pass++)
            for (int i = 1; i < line.Count; i++)
                if (view.Line(new(line[i - 1].X, line[i - 1].Z), new(line[i].X, line[i].Z)) is { } part)
                {
                    (pair[0], pair[1]) = part;
                    var colour = pass == 0 ? Colours.AccentDeep : Colours.Accent;
                    float thick = pass == 0 ? width + 2 * Outline : width;
                    if (Vector2.DistanceSquared(pair[0], pair[1]) > 0.01f) painter.Stroke(pair, thick, colour, colour);
                    painter.Fill(Box.Around(pair[1], thick / 2), thick / 2, colour);
                }
    }

    public void Car(MapArrow arrow, float size)
    {
        var pose = arrow.Object.DrawnPose;
        Vector2 at = new(pose.Position.X, pose.Position.Z), ahead = Vector2.Normalize(new(pose.Forward.X, pose.Forward.Z));
        if (view.Of(at) is not { } seen || view.Of(at + ahead * 5) is not { } front) return;
        Arrow(seen, front - seen, size * arrow.Size, arrow.Colour);
    }

    public void NameOf(MapArrow arrow, float size)
    {
        if (!NameSyncer.NameTexts || arrow.Name is not { Length: > 0 } name || view.Of(arrow.Object.Position) is not { } at) return;
        Plate(painter, name, at + new Vector2(0, size * 0.7f), arrow.Colour);
    }

    /// <summary>A name right below a place.</summary>
    public static void Plate(Painter painter, string name, Vector2 below, Color colour)
    {
        float wide = Fonts.Width(name, TextStyles.Small);
        Box plate = new(below.X - wide / 2 - 12, below.Y, wide + 24, 34);
        painter.Fill(plate, Corner.S, Colours.Night.At(0.75f));
        painter.TextIn(plate, name, TextStyles.Small, colour, 0.5f);
    }

    public void Arrow(Vector2 at, Vector2 way, float size, Color colour)
    {
        using var turned = painter.Turn(at, MathF.Atan2(way.X, -way.Y) * 180 / MathF.PI);
        painter.Icon(Icons.MapArrow, Box.Around(at, size * 0.68f), Colours.Night);
        painter.Icon(Icons.MapArrow, Box.Around(at, size * 0.5f), colour);
    }

    public void Place(MapMark mark, float size)
    {
        if (view.Of(mark.Object.Position) is { } at) Badge(painter, MapSign.Of(mark.Kind), at, size);
    }

    /// <summary>Whoever has walked away from his car finds it again.</summary>
    /// <param name="beside">Metres within which it needs no sign.</param>
    public void ParkedCar(float size, float beside = Beside)
    {
        if (!ThisPlayer.IsOut || ThisPlayer.Car?.Object.Position is not { } car || ThisPlayer.Position is not { } here) return;
        if (Vector3.Distance(car, here) >= beside && view.Of(car) is { } at) Badge(painter, new(Icons.Car, "Your car", Colours.White), at, size);
    }

    public static void Badge(Painter painter, MapSign sign, Vector2 at, float size)
    {
        painter.Fill(Box.Around(at, size / 2 + 1.5f), Corner.Round, Colours.Night.At(0.75f));
        painter.Fill(Box.Around(at, size / 2), Corner.Round, sign.Colour);
        painter.Icon(sign.Icon, Box.Around(at, size * 0.36f), Colours.Night);
    }

    public void Target(Vector2 at, float size)
    {
        painter.Icon(Icons.MapPin, Box.Around(at - new Vector2(0, size * 0.46f), size * 0.56f), Colours.Night);
        painter.Icon(Icons.MapPin, Box.Around(at - new Vector2(0, size * 0.46f), size * 0.47f), Colours.Accent);
        painter.Fill(Box.Around(at - new Vector2(0, size * 0.6f), size * 0.14f), Corner.Round, Colours.White);
    }
}

/// <summary>How a kind of place is marked and what the legend calls it.</summary>
sealed record MapSign(Icon Icon, Phrase Name, Color Colour)
{
    static readonly Color errand = Colours.Hex(0xFFC545), race = Colours.Hex(0xFF8AAE), service = Colours.Hex(0xF5F7FF), treat = Colours.Hex(0x8FE3B8);

    static readonly Dictionary<MissionType, MapSign> signs = new()
    {
        [MissionType.vale] = new(Icons.Parking, "Valet", service),
        [MissionType.package] = new(Icons.Parcel, "Delivery", errand),
        [MissionType.key] = new(Icons.Key, "Something lost", errand),
        [MissionType.speed] = new(Icons.Stopwatch, "Speed line", race),
        [MissionType.thief] = new(Icons.Siren, "Chase", race),
        [MissionType.taxi] = new(Icons.Taxi, "Passenger", errand),
        [MissionType.drift] = new(Icons.Slide, "Drift", race),
        [MissionType.onlinestore] = new(Icons.Store, "Business", treat),
        [MissionType.house] = new(Icons.Home, "Home", treat),
        [MissionType.feedanimals] = new(Icons.Cow, "Hungry animals", errand),
        [MissionType.cardealer] = new(Icons.CarFront, "Car dealer", service),
        [MissionType.rescuefriend] = new(Icons.Person, "A friend waits", race),
        [MissionType.burger] = new(Icons.Burger, "Burgers", treat),
        [MissionType.cafe] = new(Icons.Cup, "Café", treat),
        [MissionType.carwash] = new(Icons.CarWash, "Car wash", service),
        [MissionType.dragrace] = new(Icons.Road, "Drag race", race),
        [MissionType.streetrace] = new(Icons.Flag, "Street race", race),
    };

    public static MapSign Of(MissionType kind) => signs[kind];

    /// <summary>What the player reads. A friend who waits for somebody else says so before he has come all the way.</summary>
    public static Phrase NameOf(MissionType kind) =>
        kind == MissionType.rescuefriend && !RescueFriendMissionStartController.WaitsForPlayer ? OfFriend : signs[kind].Name;

    public static Phrase OfFriend => $"The friend waits for {(Phrase)(CharacterCast.Find(RescueFriendMissionStartController.Friend)?.Name ?? "")}";
}
