using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>Names of quarters and streets, beside the signs of places. The more important one stays where two would overlap.</summary>
sealed class MapNames(float marks)
{
    /// <summary>Design units between two names of one street, and around each.</summary>
    const float Repeat = 520, Room = 7;

    /// <summary>They are placed anew when the view has grown or shrunk by so much.</summary>
    const float Noticed = 1.02f;

    /// <summary>Parts of a street's or a quarter's length by which a name may move away from its middle.</summary>
    static readonly float[] asides = [0, 0.12f, -0.12f, 0.24f, -0.24f];

    readonly record struct Name(string Text, Vector2 Place, float Degrees, TextStyle Style, bool IsQuarter);

    readonly List<Name> shown = [];
    readonly List<Box> taken = [];
    (string Name, Vector2 Middle, Vector2 Size)[]? quarters;
    float placedAt;
    int placedAround;

    public void Draw(Painter painter, in ChartView view, float unitsPerMetre)
    {
        HashCode places = new();
        foreach (var mark in MapMark.Shown) places.Add(mark.Object.Position);
        if (MathF.Max(placedAt / unitsPerMetre, unitsPerMetre / placedAt) is > Noticed or float.NaN || placedAround != places.ToHashCode())
        {
            placedAround = places.ToHashCode();
            Place(placedAt = unitsPerMetre);
        }
        foreach (var name in shown)
            if (view.Of(name.Place) is { } at && view.Box.Inset(-200).Holds(at)) Draw(painter, name, at);
    }

    static void Draw(Painter painter, in Name name, Vector2 at)
    {
        using var turned = painter.Turn(at, name.Degrees);
        float left = at.X - Fonts.Width(name.Text, name.Style) / 2;
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int y in (ReadOnlySpan<int>)[-1, 1])
                painter.Text(name.Text, left + x * 1.6f, at.Y + y * 1.6f, name.Style, Colours.Night.At(0.7f));
        painter.Text(name.Text, left, at.Y, name.Style, name.IsQuarter ? Colours.Gold : Colours.White);
    }

    void Place(float scale)
    {
        shown.Clear();
        taken.Clear();
        if (WorldMap.Instance?.Plan is not { } plan) return;
        foreach (var mark in MapMark.Shown) taken.Add(Box.Around(new Vector2(mark.Object.Position.X, -mark.Object.Position.Z) * scale, marks / 2));
        foreach (var (name, middle, size) in quarters ??= [.. Quarters(plan).OrderByDescending(quarter => quarter.Size.LengthSquared())])
        {
            var style = TextStyles.Tag;
            if (Fonts.Width(name, style) > size.X * scale) continue;
            foreach (float up in asides)
                if (Try(new(name, middle + new Vector2(0, up * size.Y), 0, style, true), scale)) break;
        }
        foreach (var way in plan.Ways.Where(way => way.Kind is not RoadKind.Slip).OrderBy(way => way.Kind)) PlaceAlong(way, scale);
    }

    /// <summary>Where one is in them: of those that lie on each other the first holds the ground.</summary>
    static IEnumerable<(string Name, Vector2 Middle, Vector2 Size)> Quarters(WorldPlan plan)
    {
        const int steps = 16;
        foreach (var district in plan.Districts.Where(district => district.Name != ""))
        {
            var bounds = Bounds.Of(district.Area);
            List<Vector2> own = [.. Enumerable.Range(0, steps * steps)
                .Select(i => Vector2.Lerp(bounds.Low, bounds.High, (i % steps + 0.5f) / steps) with { Y = float.Lerp(bounds.Low.Y, bounds.High.Y, (i / steps + 0.5f) / steps) })
                .Where(p => plan.Districts.First(other => other == district || Lines.Encloses(other.Area, p)) == district && Lines.Encloses(district.Area, p))];
            if (own.Count == 0) continue;
            var (mean, held) = (own.Aggregate(Vector2.Add) / own.Count, Bounds.Of([.. own]));
            yield return (district.Name, own.MinBy(p => Vector2.DistanceSquared(p, mean)), held.High - held.Low + (bounds.High - bounds.Low) / steps);
        }
    }

    void PlaceAlong(Way way, float scale)
    {
        var line = Lines.Rounded(way.Points, way.Bend);
        float length = Lines.Length(line), wide = Fonts.Width(way.Name, TextStyles.Small);
        if (wide * 1.15f > length * scale) return;
        int count = Math.Max(1, (int)(length * scale / Repeat));
        for (int i = 0; i < count; i++)
            // A little aside, where no other street crosses it.
            foreach (float aside in asides)
            {
                float middle = length * (i + 0.5f + aside) / count, half = wide / scale / 2;
                var (from, to) = (Lines.At(line, middle - half).Position, Lines.At(line, middle + half).Position);
                // Names do not bend.
                if (Vector2.Distance(from, to) < half * 1.96f) continue;
                var along = to.X < from.X - 0.1f ? from - to : to - from;
                if (Try(new(way.Name, (from + to) / 2, -MathF.Atan2(along.Y, along.X) * 180 / MathF.PI, TextStyles.Small, false), scale)) break;
            }
    }

    bool Try(in Name name, float scale)
    {
        var (sin, cos) = MathF.SinCos(name.Degrees * MathF.PI / 180);
        float w = Fonts.Width(name.Text, name.Style), h = name.Style.Size;
        var size = new Vector2(MathF.Abs(w * cos) + MathF.Abs(h * sin), MathF.Abs(w * sin) + MathF.Abs(h * cos)) + new Vector2(2 * Room);
        var at = name.Place * new Vector2(scale, -scale) - size / 2;
        Box box = new(at.X, at.Y, size.X, size.Y);
        foreach (var other in taken)
            if (box.X < other.Right && other.X < box.Right && box.Y < other.Bottom && other.Y < box.Bottom) return false;
        taken.Add(box);
        shown.Add(name);
        return true;
    }
}
