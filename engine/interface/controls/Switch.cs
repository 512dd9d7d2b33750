using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

public sealed class Switch : Widget
{
    public Signal<bool> Changed = new();

    readonly Pointer pointer = new();
    Glide slid;
    bool on;

    public Switch(bool on = false)
    {
        this.on = on;
        slid.Jump(on ? 1 : 0);
        Accompany(pointer);
        pointer.Clicked += _ => Flip();
    }

    /// <summary>Setting it tells the listeners, as a click does.</summary>
    public bool On
    {
        get => on;
        set
        {
            if (on == value) return;
            on = value;
            Changed.Raise(on);
        }
    }

    public void SetSilently(bool value) => on = value;

    public override bool TakesFocus => true;

    protected internal override bool OnKey(KeyPress key)
    {
        if (key.Key is not (KeyboardKey.Enter or KeyboardKey.Space)) return false;
        Flip();
        return true;
    }

    void Flip()
    {
        On = !On;
        Cues.Heard(Cue.Move);
    }

    protected override Vector2 Measure(Vector2 room) => new(68, 38);

    protected override void OnFrame() => slid.Follow(on ? 1 : 0, Pace.Move, Clock.RealDelta);

    protected override void Draw(Painter painter)
    {
        if (Focus.IsOn(this)) painter.Edge(Box.Inset(-5), Corner.Round, Colours.White, width: 3);
        painter.Fill(Box, Corner.Round, Colours.White.At(0.16f + 0.74f * slid.Value));
        if (pointer.Over) painter.Fill(Box, Corner.Round, Colours.White.At(0.1f));
        var knob = new Vector2(Box.X + 19 + (Box.W - 38) * slid.Value, Box.Centre.Y);
        painter.Shadow(Box.Around(knob + new Vector2(0, 2), 14), Corner.Round, 8, Colours.Black.At(0.4f));
        painter.Fill(Box.Around(knob, 14), Corner.Round, Colours.White.Towards(Colours.Night, slid.Value));
    }
}
