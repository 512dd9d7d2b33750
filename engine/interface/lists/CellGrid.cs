using System.Numerics;

namespace Quarv.Engine;

/// <summary>
/// Cells of one size for objects that come and go. They fill a row and then the next, or a column and then the next,
/// and the content grows as they come.
/// </summary>
public sealed class CellGrid(Vector2 cell, Vector2 spacing, bool across, params Widget[] cells) : Widget(cells)
{
    /// <summary>A width or height of 0 takes all the room there is.</summary>
    public Vector2 Cell { get; set; } = cell;
    public Vector2 Spacing { get; set; } = spacing;

    /// <summary>The content's least length; where more cells need more, it is longer.</summary>
    public float Length
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Layout.Refit();
        }
    }

    protected override Vector2 Measure(Vector2 room)
    {
        var (beside, lines) = Divide(room);
        return across
            ? new(MathF.Max(Length, lines * Step(room).X - Spacing.X), room.Y < 1e5f ? room.Y : beside * Step(room).Y - Spacing.Y)
            : new(room.X, MathF.Max(Length, lines * Step(room).Y - Spacing.Y));
    }

    protected override void Arrange(Box box)
    {
        var (beside, _) = Divide(box.Size);
        var step = Step(box.Size);
        for (int i = 0; i < Parts.Count; i++)
        {
            var (line, place) = (i / beside, i % beside);
            var (x, y) = across ? (line, place) : (place, line);
            Parts[i].Place(new(box.X + x * step.X, box.Y + y * step.Y, step.X - Spacing.X, step.Y - Spacing.Y));
        }
    }

    Vector2 Step(Vector2 room) => Spacing + new Vector2(Cell.X > 0 ? Cell.X : room.X, Cell.Y > 0 ? Cell.Y : room.Y);

    (int Beside, int Lines) Divide(Vector2 room)
    {
        var (length, step) = across ? (room.Y + Spacing.Y, Step(room).Y) : (room.X + Spacing.X, Step(room).X);
        int beside = Math.Max(1, (int)((length + 0.5f) / step));
        return (beside, (Parts.Count + beside - 1) / beside);
    }
}
