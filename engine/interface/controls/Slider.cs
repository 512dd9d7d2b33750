using System.Numerics;
using Raylib_cs;

namespace Quarv.Engine;

/// <summary>A value between two ends. The first end may be the larger one.</summary>
public sealed class Slider : Widget
{
    const float Knob = 15;

    public Signal<float> Changed = new();
    /// <summary>The hand let go: the moment to save or send.</summary>
    public Signal<float> Released = new();

    readonly Pointer pointer = new() { TakesDrags = true };
    Glide lit;
    float value;

    public Slider(float value = 0, float from = 0, float to = 1)
    {
        (this.value, From, To) = (value, from, to);
        Accompany(pointer);
        pointer.Down += touch => Follow(touch);
        pointer.Dragged += touch => Follow(touch);
        pointer.Up += _ => LetGo();
    }

    public float From { get; set; }
    public float To { get; set; }

    /// <summary>Length of one step; 0 moves freely.</summary>
    public float Step { get; set; }

    /// <summary>Goes back to the start when let go, like a stick.</summary>
    public float? Rest { get; set; }

    /// <summary>Where its light begins, if not at the start.</summary>
    public float? Middle { get; set; }

    /// <summary>Shows on a strip what each place would give.</summary>
    public Func<float, Color>? Colour { get; set; }

    /// <summary>Tells the listeners of every real change, also from code.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (Step > 0) value = From + MathF.Round((value - From) / Step) * Step;
            value = Math.Clamp(value, MathF.Min(From, To), MathF.Max(From, To));
            if (this.value == value) return;
            this.value = value;
            Changed.Raise(value);
        }
    }

    public void SetSilently(float value) => this.value = value;

    float PartOf(float value) => To == From ? 0 : (value - From) / (To - From);

    public override bool Gives => width is null;

    void Follow(Touch touch) => Value = From + (To - From) * Math.Clamp((touch.At.X - Box.X - Knob) / (Box.W - 2 * Knob), 0, 1);

    void LetGo()
    {
        if (Rest is { } rest) Value = rest;
        Released.Raise(value);
    }

    public override bool TakesFocus => true;

    protected internal override bool OnKey(KeyPress key)
    {
        int way = key.Key switch { KeyboardKey.Left => -1, KeyboardKey.Right => 1, _ => 0 };
        if (way == 0) return false;
        Value += way * (Step > 0 ? Step * MathF.Sign(To - From) : (To - From) / 20);
        Released.Raise(value);
        return true;
    }

    protected override Vector2 Measure(Vector2 room) => new(MathF.Min(room.X, 300), 40);

    protected override void OnFrame() => lit.Follow(pointer.Held || pointer.Over ? 1 : 0, Pace.Touch, Clock.RealDelta);

    protected override void Draw(Painter painter)
    {
        var at = new Vector2(Box.X + Knob + (Box.W - 2 * Knob) * PartOf(value), Box.Centre.Y);
        if (Colour is { } colour) DrawStrip(painter, colour);
        else DrawTrack(painter, at.X);
        painter.Shadow(Box.Around(at + new Vector2(0, 3), Knob), Corner.Round, 10, Colours.Black.At(0.5f));
        if (lit.Value > 0.01f) painter.Fill(Box.Around(at, Knob + 8 * lit.Value), Corner.Round, Colours.White.At(0.18f * lit.Value));
        painter.Fill(Box.Around(at, Knob), Corner.Round, Colours.White);
        if (Colour is { } inner) painter.Fill(Box.Around(at, Knob - 4), Corner.Round, inner(PartOf(value)));
        if (Focus.IsOn(this)) painter.Edge(Box.Around(at, Knob + 7), Corner.Round, Colours.White, width: 3);
    }

    void DrawTrack(Painter painter, float at)
    {
        var track = new Box(Box.X, Box.Centre.Y - 4, Box.W, 8);
        painter.Fill(track, Corner.Round, Colours.White.At(0.16f));
        float start = (Middle ?? Rest) is { } rest ? Box.X + Knob + (Box.W - 2 * Knob) * PartOf(rest) : Box.X;
        painter.Fill(track with { X = MathF.Min(start, at), W = MathF.Abs(at - start) }, Corner.Round, Colours.White.At(0.85f));
    }

    void DrawStrip(Painter painter, Func<float, Color> colour)
    {
        const int Steps = 24;
        var (left, right) = (new Vector2(Box.X + 9, Box.Centre.Y), new Vector2(Box.Right - 9, Box.Centre.Y));
        painter.Fill(Box.Around(left, 9), Corner.Round, colour(0));
        painter.Fill(Box.Around(right, 9), Corner.Round, colour(1));
        for (int i = 0; i < Steps; i++)
            painter.Stroke([Vector2.Lerp(left, right, i / (float)Steps), Vector2.Lerp(left, right, (i + 1f) / Steps)], 18, colour(i / (float)Steps),
                colour((i + 1f) / Steps));
    }
}
