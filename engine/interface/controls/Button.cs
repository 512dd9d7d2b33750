using Raylib_cs;

namespace Quarv.Engine;

/// <summary>A surface with content that can be clicked, by hand, by key or from code.</summary>
public sealed class Button : Card
{
    public Signal Pressed = new();

    readonly Pointer pointer = new();
    Glide lit, down;
    bool sinking;

    public Button(Pane surface, float padX, float padY, params Widget[] layers) : base(surface, padX, padY, layers)
    {
        Accompany(pointer);
        pointer.Clicked += _ => PressByHand();
        pointer.Down += _ => sinking = true;
    }

    public bool Interactable { get; set; } = true;

    /// <summary>How small it gets under the finger.</summary>
    public float PressedSize { get; set; } = 0.95f;

    /// <summary>Has no body that could light up under the pointer, only its content.</summary>
    public bool IsBodiless { get; set; }

    /// <summary>Looks the same while it is off: for those that say themselves what stands in the way.</summary>
    public bool StaysClear { get; set; }
    public bool IsOver => Interactable && pointer.Over;

    public override bool TakesFocus => Interactable;

    public void Press()
    {
        if (Interactable && Object.Shown) Pressed.Raise();
    }

    void PressByHand()
    {
        if (Object.Shown) Cues.Heard(!Interactable ? Cue.Error : Pane.Leans && Pane.Glow is not null ? Cue.Accept : Cue.Move);
        Press();
    }

    public Button Does(Action action)
    {
        Pressed += action;
        return this;
    }

    public Button Off()
    {
        Interactable = false;
        return this;
    }

    protected internal override bool OnKey(KeyPress key)
    {
        if (key.Key is not (KeyboardKey.Enter or KeyboardKey.Space or KeyboardKey.KpEnter)) return false;
        sinking = true;
        PressByHand();
        return true;
    }

    protected override void OnFrame()
    {
        lit.Follow(IsOver && !IsBodiless ? 1 : 0, Pace.Touch, Clock.RealDelta);
        // However short the touch, it is seen to go all the way down.
        if (down.Value > 0.9f || !Interactable) sinking = false;
        down.Follow(sinking || Interactable && pointer.Held ? 1 : 0, Pace.Touch, Clock.RealDelta);
    }

    protected override void Draw(Painter painter)
    {
        var (corner, leans) = (Pane.Corner, Pane.Leans);
        if (Focus.IsOn(this)) painter.Edge(Box.Inset(-4), corner + 4, Colours.White, leans, 3);
        using var pressed = painter.Zoom(Box.Centre, 1 - (1 - PressedSize) * down.Value);
        using var faded = painter.Fade(Interactable || StaysClear ? 1 : 0.38f);
        painter.On(Interactable || Pane.Glow is null ? Pane : Pane with { Glow = null }, Box);
        if (lit.Value > 0.01f) painter.Fill(Box, corner, Colours.White.At(0.12f * lit.Value), leans: leans);
        if (down.Value > 0.01f && !IsBodiless) painter.Fill(Box, corner, Colours.Black.At(0.22f * down.Value), leans: leans);
        DrawParts(painter);
        if (Pane.Ticked) painter.Tick(Box);
    }
}
