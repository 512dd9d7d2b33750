using System.Numerics;

namespace Quarv.Engine;

/// <summary>Parts side by side that go on in the next line where a row ends.</summary>
public sealed class Flow(float gap, Widget[] items) : Widget(items)
{
    public override bool Gives => true;

    protected override Vector2 Measure(Vector2 room) => Lay(room, null);

    protected override void Arrange(Box box) => Lay(box.Size, box);

    Vector2 Lay(Vector2 room, Box? box)
    {
        var (x, y, line, widest) = (0f, 0f, 0f, 0f);
        foreach (var part in Parts)
        {
            var size = part.Wants(room);
            // What takes no room begins no line, but is told so: it may have had some.
            if (size.X == 0)
            {
                if (box is { } none) part.Place(new(none.X, none.Y, 0, 0));
                continue;
            }
            if (x > 0 && x + size.X > room.X + 0.5f) (x, y, line) = (0, y + line + gap, 0);
            if (box is { } place) part.Place(new(place.X + x, place.Y + y, MathF.Min(size.X, room.X), size.Y));
            widest = MathF.Max(widest, x + size.X);
            (x, line) = (x + size.X + gap, MathF.Max(line, size.Y));
        }
        return new(widest, y + line);
    }
}

/// <summary>All labels within get as small as the one that has the least room, so that a row of buttons stays one row.</summary>
public sealed class Alike(Widget content) : Widget(content)
{
    protected override void Arrange(Box box)
    {
        var labels = content.Object.All<Label>();
        foreach (var label in labels) label.Most = 1;
        base.Arrange(box);
        float least = 1;
        foreach (var label in labels) least = MathF.Min(least, label.Fit);
        if (least == 1) return;
        foreach (var label in labels) label.Most = least;
        base.Arrange(box);
    }
}
