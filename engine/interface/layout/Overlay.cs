using System.Numerics;

namespace Quarv.Engine;

/// <summary>Several widgets in one place, the last on top, with room around them.</summary>
public class Overlay(float padX, float padY, params Widget[] layers) : Widget(layers)
{
    protected override Vector2 Measure(Vector2 room) => base.Measure(room - new Vector2(2 * padX, 2 * padY)) + new Vector2(2 * padX, 2 * padY);

    protected override void Arrange(Box box) => base.Arrange(box.Inset(padX, padY));
}

/// <summary>Content on a surface.</summary>
public class Card(Pane surface, float padX, float padY, params Widget[] layers) : Overlay(padX, padY, layers)
{
    public Pane Pane { get; set; } = surface;

    public override bool Solid => Pane.Fill.A > 0 || base.Solid;
    protected internal override bool IsRead => Pane.Fill.A > 0;

    protected override void Draw(Painter painter)
    {
        painter.On(Pane, Box);
        DrawParts(painter);
        if (Pane.Ticked) painter.Tick(Box);
    }
}

/// <summary>Something drawn by a function, for one-off shapes.</summary>
public sealed class Drawing(float w, float h, Action<Painter, Box> draw) : Widget
{
    protected internal override bool IsRead => w > 0 && h > 0 && Name != "Gap";

    protected override Vector2 Measure(Vector2 room) => new(w, h);

    protected override void Draw(Painter painter) => draw(painter, Box);
}
