using System.Numerics;

namespace Quarv.Engine;

/// <summary>Puts its parts side by side or one below the other, in the order of their objects.</summary>
public sealed class Line(bool across, float gap, Widget[] items) : Widget(items)
{
    bool even = !across;
    float[] lengths = [];

    /// <summary>Parts of a row get the row's full height.</summary>
    public Line Even()
    {
        even = true;
        return this;
    }

    protected override Vector2 Measure(Vector2 room)
    {
        Divide(room, fill: false);
        var (side, along) = (0f, gap * Math.Max(0, Parts.Count - 1));
        for (int i = 0; i < Parts.Count; i++)
        {
            along += lengths[i];
            side = MathF.Max(side, Side(Parts[i].Wants(RoomOf(lengths[i], room))));
        }
        return Turned(along, side);
    }

    protected override void Arrange(Box box)
    {
        Divide(box.Size, fill: true);
        float side = Side(box.Size);
        float at = 0f;
        for (int i = 0; i < Parts.Count; i++)
        {
            float wanted = even ? side : MathF.Min(side, Side(Parts[i].Wants(RoomOf(lengths[i], box.Size))));
            var (offset, size) = (Turned(at, (side - wanted) / 2), Turned(lengths[i], wanted));
            Parts[i].Place(new(box.X + offset.X, box.Y + offset.Y, size.X, size.Y));
            at += lengths[i] + gap;
        }
    }

    void Divide(Vector2 room, bool fill)
    {
        if (lengths.Length < Parts.Count) lengths = new float[Parts.Count];
        var (free, shares, giving) = (Along(room) - gap * (Parts.Count - 1), 0f, 0f);
        for (int i = 0; i < Parts.Count; i++)
        {
            free -= lengths[i] = Along(Parts[i].Wants(room));
            shares += Parts[i].Share;
            if (Yields(Parts[i])) giving += lengths[i];
        }
        for (int i = 0; i < Parts.Count; i++)
            if (free > 0 && fill && shares > 0) lengths[i] += free * Parts[i].Share / shares;
            else if (free < 0 && giving > 0 && Yields(Parts[i])) lengths[i] = MathF.Max(0, lengths[i] + free * lengths[i] / giving);
    }

    bool Yields(Widget part) => across ? part.Gives : part.GivesHeight;
    Vector2 RoomOf(float length, Vector2 room) => Turned(length, Side(room));
    Vector2 Turned(float along, float side) => across ? new(along, side) : new(side, along);
    float Along(Vector2 size) => across ? size.X : size.Y;
    float Side(Vector2 size) => across ? size.Y : size.X;
}

/// <summary>Equal cells, row by row.</summary>
public sealed class Grid(int columns, float gap, Widget[] cells) : Widget(cells)
{
    protected override Vector2 Measure(Vector2 room)
    {
        var cell = base.Measure(room with { X = Cell(room.X) });
        return new(room.X, Rows * (cell.Y + gap) - gap);
    }

    protected override void Arrange(Box box)
    {
        var (w, h) = (Cell(box.W), (box.H + gap) / Math.Max(1, Rows) - gap);
        for (int i = 0; i < Parts.Count; i++)
            Parts[i].Place(new(box.X + i % columns * (w + gap), box.Y + i / columns * (h + gap), w, h));
    }

    int Rows => (Parts.Count + columns - 1) / columns;
    float Cell(float room) => (room + gap) / columns - gap;
}
