using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>A pad whose knob follows the hand and springs back.</summary>
public sealed class VirtualJoystick : Widget
{
    const float Reach = 1 / 3f;

    readonly Pointer pointer = new() { TakesDrags = true };
    Vector2 pushed;
    Glide right, up;

    public VirtualJoystick()
    {
        Accompany(pointer);
        pointer.Down += Push;
        pointer.Dragged += Push;
        pointer.Up += _ => Release();
    }

    /// <summary>By the hand alone, and again with nothing when it lets go.</summary>
    public Signal<Vector2> Pushed = new();

    /// <summary>Letters and arrows push it, too.</summary>
    public bool TakesKeys { get; set; }

    /// <summary>Right and up, not longer than 1.</summary>
    public Vector2 Input
    {
        get
        {
            if (pushed != Vector2.Zero || !TakesKeys) return pushed;
            var keys = new Vector2(Axis(KeyboardKey.A, KeyboardKey.Left, KeyboardKey.D, KeyboardKey.Right),
                Axis(KeyboardKey.S, KeyboardKey.Down, KeyboardKey.W, KeyboardKey.Up));
            return keys == Vector2.Zero ? keys : Vector2.Normalize(keys);
        }
    }

    public float Horizontal() => Input.X;
    public float Vertical() => Input.Y;

    public VirtualJoystick Does(Action<Vector2> action)
    {
        Pushed += action;
        return this;
    }

    public void Release() => Push(default(Vector2));

    void Push(Touch touch)
    {
        var way = (touch.At - Box.Centre) / Box.Size * new Vector2(2, -2);
        Push(way.Length() > 1 ? Vector2.Normalize(way) : way);
    }

    void Push(Vector2 way)
    {
        if (way == pushed) return;
        pushed = way;
        Pushed.Raise(way);
    }

    static float Axis(KeyboardKey less, KeyboardKey lessToo, KeyboardKey more, KeyboardKey moreToo) =>
        (Hand.Holds(more) || Hand.Holds(moreToo) ? 1 : 0) - (Hand.Holds(less) || Hand.Holds(lessToo) ? 1 : 0);

    protected override void OnDisabled() => Release();

    protected override Vector2 Measure(Vector2 room) => new(220, 220);

    protected override void OnFrame()
    {
        right.Follow(Input.X, Pace.Touch, Clock.RealDelta);
        up.Follow(Input.Y, Pace.Touch, Clock.RealDelta);
    }

    protected override void Draw(Painter painter)
    {
        painter.On(Panes.Hud, Box);
        painter.Edge(Box.Inset(Box.W * 0.13f), Corner.Round, Colours.White.At(0.10f));
        var knob = Box.Centre + new Vector2(right.Value, -up.Value) * Box.Size * Reach;
        painter.Shadow(Box.Around(knob + new Vector2(0, 5), Box.W * 0.17f), Corner.Round, 16, Colours.Black.At(0.5f));
        painter.Fill(Box.Around(knob, Box.W * 0.18f), Corner.Round, Colours.White.At(pointer.Held ? 1 : 0.88f));
    }
}
