using System.Numerics;
using Quarv.Engine;

namespace Quarv.Content;

/// <summary>A round control: the way it is pushed is the way that he goes.</summary>
sealed class Joystick : Widget
{
    const float Reach = 74, Knob = 40;

    Vector2 push;

    public Joystick()
    {
        Pointer pointer = new() { TakesDrags = true };
        pointer.Down += touch => Push(touch.At);
        pointer.Dragged += touch => Push(touch.At);
        pointer.Up += _ => Push(Box.Centre);
        this.With(pointer);
    }

    void Push(Vector2 at)
    {
        var way = (at - Box.Centre) / Reach;
        push = way.Length() > 1 ? Vector2.Normalize(way) : way;
        ThirdPersonInput.Joystick = new(push.X, -push.Y);
    }

    protected override void OnDisabled() => Push(Box.Centre);

    protected override Vector2 Measure(Vector2 room) => new(214, 214);

    protected override void Draw(Painter painter)
    {
        var centre = Box.Centre;
        painter.Glass(Box.Around(centre, 107), Corner.Round, Colours.Glass.At(0.5f));
        painter.Arc(centre, 105, 3, 0, 360, Colours.White.At(0.3f));
        painter.Fill(Box.Around(centre + push * Reach, Knob), Corner.Round, Colours.White.At(0.9f), Colours.White.At(0.6f));
    }
}
