using System.Numerics;
using Quarv.Engine;
using Raylib_cs;

namespace Quarv.Content;

/// Turned by dragging it around its middle, or by two keys. Let go, it turns back.
public sealed class SteeringWheel : Widget
{
    const float Most = 140;

    readonly Pointer pointer = new() { TakesDrags = true };
    Glide turned;
    float pulled;

    public SteeringWheel()
    {
        this.With(pointer);
        pointer.Dragged += touch => pulled = Math.Clamp(pulled + Turn(touch.At - touch.Step, touch.At), -Most, Most);
    }

    /// -1 is full left, 1 full right.
    public float Steering => turned.Value / Most;

    float Turn(Vector2 from, Vector2 to)
    {
        var (a, b) = (from - Box.Centre, to - Box.Centre);
        return MathF.Atan2(a.X * b.Y - a.Y * b.X, Vector2.Dot(a, b)) * 180 / MathF.PI;
    }

    protected override void OnFrame()
    {
        if (!pointer.Held) pulled = 0;
        var keys = (Hand.Holds(KeyboardKey.D) ? 1 : 0) - (Hand.Holds(KeyboardKey.A) ? 1 : 0);
        turned.Follow(keys != 0 ? keys * Most : pulled, pointer.Held ? Pace.Touch : Pace.Arrive, Clock.Delta);
    }

    protected override Vector2 Measure(Vector2 room) => new(270, 270);

    protected override void Draw(Painter painter)
    {
        var (centre, radius) = (Box.Centre, Box.W / 2);
        var (leather, lit) = (Colours.Hex(0x1B2540, 0.97f), Colours.Hex(0x33415F, 0.97f));
        painter.Shadow(Box.Inset(10), Corner.Round, 40, Colours.Black.At(0.5f));
        using var turn = painter.Turn(centre, turned.Value);
        for (var side = -1; side <= 1; side += 2)
            painter.Stroke([centre + new Vector2(side * 20, 6), centre + new Vector2(side * (radius - 24), -6)], 38, lit, leather);
        painter.Stroke([centre + new Vector2(0, 20), centre + new Vector2(0, radius - 24)], 46, lit, leather);
        painter.Arc(centre, radius - 18, 36, 0, 360, leather, leather);
        painter.Arc(centre, radius - 18, 22, -90, 90, leather, lit);
        painter.Arc(centre, radius - 18, 22, 90, 270, lit, leather);
        painter.Arc(centre, radius - 2, 3, 0, 360, Colours.White.At(0.42f));
        painter.Arc(centre, radius - 18, 36, -4.5f, 4.5f, Colours.Accent);
        painter.Fill(Box.Around(centre, 44), 26, Colours.Hex(0x3A4968), Colours.Hex(0x1B2540));
        painter.Edge(Box.Around(centre, 44), 26, Colours.White.At(0.3f));
        painter.Icon(Icons.Horn, Box.Around(centre, 23), Colours.Text);
    }
}
