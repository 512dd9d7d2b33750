using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>Progress leans like the headline.</summary>
public sealed class Bar(Func<float> part, Color colour, float thick) : Widget
{
    Glide filled;

    /// <summary>Where it would go.</summary>
    public Func<float>? Ghost { get; set; }

    /// <summary>Whether it begins empty when it is shown.</summary>
    public bool Grows { get; init; } = true;

    /// <summary>Goes with a number that says the same, and must not lag behind it.</summary>
    public bool IsExact { get; init; }

    public override bool Gives => width is null;

    protected override Vector2 Measure(Vector2 room) => new(MathF.Min(room.X, 260), thick);

    protected override void OnEnabled() => filled.Jump(Grows ? 0 : part());
    protected override void OnFrame()
    {
        if (IsExact) filled.Jump(part());
        else filled.Follow(part(), Pace.Arrive * 2, Clock.RealDelta);
    }

    protected override void Draw(Painter painter)
    {
        float corner = MathF.Min(4, thick / 2);
        painter.Fill(Box, corner, Colours.White.At(0.13f), leans: true);
        if (Ghost?.Invoke() is { } ghost && ghost > filled.Value) painter.Fill(Box.Part(0, ghost), corner, colour.At(0.42f), leans: true);
        if (filled.Value > 0.01f) painter.Fill(Box.Part(0, filled.Value), corner, colour.Towards(Colours.White, 0.12f), colour, leans: true);
    }
}

/// <summary>A ring that fills clockwise from the top around its content.</summary>
public sealed class Ring(Func<float> filled, float thick, Color colour, Widget content) : Overlay(2 * thick, 2 * thick, content)
{
    public Ring(float part, float thick, Color colour, Widget content) : this(() => part, thick, colour, content) { }

    protected override void Draw(Painter painter)
    {
        DrawParts(painter);
        float radius = Box.W / 2 - thick / 2;
        painter.Arc(Box.Centre, radius, thick, 0, 360, Colours.White.At(0.16f));
        float part = filled();
        if (part > 0.01f) painter.Arc(Box.Centre, radius, thick, 0, 360 * part, colour);
    }
}

/// <summary>Puts a mark on the upper right corner of something.</summary>
public sealed class Mark(Widget content, Widget mark) : Widget(content, mark)
{
    protected override Vector2 Measure(Vector2 room) => content.Wants(room);

    protected override void Arrange(Box box)
    {
        content.Place(box);
        var size = mark.Wants(box.Size);
        // On a round button the corner is empty, so the mark moves in onto the rim.
        int inwards = MathF.Min(box.W, box.H) < 80 ? 9 : 4;
        mark.Place(new(box.Right - size.X / 2 - inwards, box.Y - size.Y / 2 + inwards, size.X, size.Y));
    }
}

public static partial class Build
{
    public static Bar Bar(float part, Color? colour = null, float thick = 10) => Bar(() => part, colour, thick);
    public static Bar Bar(Func<float> part, Color? colour = null, float thick = 10) => new(part, colour ?? Colours.White, thick);

    public static Widget Divider() => new Drawing(1, 2, (painter, box) => painter.Fill(box, 0, Colours.White.At(0.12f)));

    public static Line Setting(string name, Widget control) => Row(Space.M, Text(name).Grow(), control).High(54).Named(name);

    public static Widget Marked(Widget content, Widget mark) => new Mark(content, mark);

    /// <summary>A number that asks to be looked at.</summary>
    public static Widget Count(int number) =>
        Card(new Pane(Colours.Accent) { Corner = Corner.Round }, 9, 3, Say($"{number}", TextStyles.Tag with { Size = 19 }, align: 0.5f).Firm());

    public static Widget Dot() => new Drawing(14, 14, (painter, box) =>
    {
        painter.Fill(box.Inset(-3), Corner.Round, Colours.Night);
        painter.Fill(box, Corner.Round, Colours.Accent);
    });
}
