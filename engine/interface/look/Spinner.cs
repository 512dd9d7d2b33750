using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>An arc that someone turns while the player waits.</summary>
public sealed class Spinner(float side, Color colour) : Widget
{
    /// <summary>Degrees clockwise.</summary>
    public float Angle { get; set; }

    protected override Vector2 Measure(Vector2 room) => new(side, side);

    protected override void Draw(Painter painter)
    {
        float thick = side * 0.13f;
        painter.Arc(Box.Centre, (side - thick) / 2, thick, 0, 360, colour.At(0.15f));
        painter.Arc(Box.Centre, (side - thick) / 2, thick, Angle, Angle + 250, colour.At(0), colour);
    }
}
